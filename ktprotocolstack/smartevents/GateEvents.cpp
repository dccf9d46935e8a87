#include "ktprotocolstack/smartevents/GateEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {

void Fields(Io& io, CarCandidate& r)
{
    Io vehicle = io.At("Vehicle");
    vehicle("UID", r.dwUID)("GroupID", r.szGroupID)("GroupName", r.szGroupName)("PlateNumber", r.szPlateNumber);
    vehicle("PlateCountry", r.szPlateCountry)("PlateType", r.dwPlateType)("Type", r.dwType)("Brand", r.dwBrand);
    vehicle("Serie", r.dwSerie)("CarSeriesModelYearIndex", r.dwCarSeriesModelYearIndex);
    vehicle("VehicleColor", r.stuVehicleColor)("PlateColor", r.stuPlateColor)("Name", r.szName)("ID", r.szID);
    vehicle("Country", r.szCountry)("Province", r.szProvince)("City", r.szCity)("HomeAddress", r.szHomeAddress);
    vehicle("Email", r.szEmail)("PhoneNo", r.szPhoneNo)("VehicleColorState", r.dwVehicleColorState);
    vehicle("PlateColorState", r.dwPlateColorState);
    io.At("Vehicle")("Sex", r.emSex);
    io.At("Vehicle")("CertificateType", r.emCertificateType);
    io("DifferentAttributres", List{r.nDifferentAttributresNum, r.emDifferentAttributres});
    io("GroupType", r.emGroupType);
}

void Fields(Io& io, TrafficAccidentEventInfo& r)
{
    io("Objects", List{r.nObjectsNum, r.stuObjects});
    Io car = io.At("TrafficCar");
    car("MachineName", r.szMachineName)("RoadwayNo", r.szRoadwayNo);
    car("PlateNumber", r.szPlateNumber)("Category", r.szCategory);
    io("Lane", r.dwLane).IfPresent("CommInfo", OnHeap{r.pstuCommInfo});
}

void Fields(Io& io, GateCard& r)
{
    io("CardNumber", r.szCardNumber);
}

void Fields(Io& io, TrafficGateEventInfo& r)
{
    io("OpenStrobeState", r.emOpenStrobeState);
    io("Lane", r.nLane)("Speed", r.nSpeed)("SpeedLimit", r.stuSpeedLimit);
    io.At("ManualSnap")("SerialNo", r.szSerialNo);
    io("Sequence", r.nSequence)("SnapFlag", r.szSnapFlag);
    Io trafficCar = io.At("TrafficCar");
    trafficCar("SnapshotMode", r.bySnapshotMode)("RoadwayNo", r.szRoadwayNo)("ViolationCode", r.szViolationCode);
    trafficCar("ViolationDesc", r.szViolationDesc)("VehicleSize", r.szVehicleSize);
    trafficCar("VehicleLength", r.byVehicleLength)("OverSpeedMargin", r.nOverSpeedMargin);
    trafficCar("UnderSpeedMargin", r.nUnderSpeedMargin)("MachineName", r.szMachineName);
    trafficCar("MachineAddress", r.szMachineAddress)("MachineGroup", r.szMachineGroup);
    trafficCar("ActualShutter", r.fActualShutter)("ActualGain", r.byActualGain)("DefendCode", r.szDefendCode);
    trafficCar("TrafficBlackListID", r.nTrafficBlackListID);
    io("SpeedingPercentage", Signed{r.bySpeedingPercentage});
    io("UnderSpeedingPercentage", Signed{r.byUnderSpeedingPercentage})("RedLightMargin", Signed{r.byRedLightMargin});
    io("LightState", Signed{r.byLightState});
    io.At("TrafficCar")("DrivingDirection", r.szDrivingDirection)("Redundance", r.byRedundance);
    io.IfPresent("RedLightUTC", Utc{r.stuRedLightUTC}).IfPresent("RedLightUTCMS", r.stuRedLightUTC.nMillisecond);
    io.At("TrafficCar")("DeviceAddress", r.szDeviceAddress);
    io("CardInfo", List{r.byCardNum, r.stuCardInfo});
    io("VehicleDirection", r.emVehicleDirection);
    io.IfPresent("Object", r.stuObject).IfPresent("Vehicle", r.stuVehicle).IfPresent("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, LaneSignal& r)
{
    io("Speed", r.nSpeed)("CarLength", r.nCarLength)("RedTime", r.fRedTime)("CapTime", r.fCapTime);
    io("SigSequence", r.bySigSequence)("Type", r.byType)("Direction", r.byDirection)("LightColor", r.byLightColor);
    io("SnapFlag", r.szSnapFlag);
}

void Fields(Io& io, TrafficSnapshotEventInfo& r)
{
    io.IfPresent("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, SnapTimes& r)
{
    io("FrontUTC", Utc{r.stuFrontUTC}).IfPresent("FrontUTCMS", r.stuFrontUTC.nMillisecond);
    io("BackUTC", Utc{r.stuBackUTC}).IfPresent("BackUTCMS", r.stuBackUTC.nMillisecond);
}

void Fields(Io& io, TrafficComparePlateEventInfo& r)
{
    io("TriggerType", r.nTriggerType)("PlateInfo", r.stuPlateInfo).IfPresent("SnapTimeInfo", r.stuSnapTimeInfo);
    TrafficFields(io, r);
}

void Fields(Io& io, VehicleSeat& r)
{
    io("SunShade", r.bySunShade)("DriverCalling", r.byDriverCalling)("DriverSmoking", r.byDriverSmoking);
    io("SafeBelt", r.bySafeBelt);
}

void Fields(Io& io, VehicleAttachment& r)
{
    io("Type", r.emType)("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, VehicleRecognitionEventInfo& r)
{
    Io vehicle = io.At("Vehicle");
    vehicle("Action", r.emVehicleAction)("MainFace", r.stuMainFace)("MainSeat", r.stuMainSeat);
    vehicle("SlaveFace", r.stuSlaveFace)("SlaveSeat", r.stuSlaveSeat);
    vehicle("VehicleAttachs", List{r.nVehicleAttachsNum, r.stuVehicleAttachs});
    io.At("Object")("Country", r.szCountry);
    io("CarCandidate", List{r.nCarCandidateNum, r.stuCarCandidate});
    TrafficFields(io, r);
}

// What "TrafficCar" has replaces what the event itself has.
static void TakeGateCar(const SmartItem& item, TrafficGateEventInfo& r)
{
    const Value &breaking = item.data["Breaking"], &car = item.data["TrafficCar"];
    for (uint32_t i = 0; i < breaking.size(); ++i) {
        uint32_t violation = 0;
        Read(breaking[i], Names{violation, kGateViolations, 0, NoCase});
        r.dwBreaking |= violation;
    }
    Io data = Io::Reader(item.data), io = Io::Reader(car);
    data.IfPresent("SnapTimes", Signed{r.stuGroup.byCountInGroup});
    if (car.isNull()) return;
    io.IfPresent("Lane", r.nLane).IfPresent("UpperSpeedLimit", r.stuSpeedLimit.nUpper);
    io.IfPresent("LowerSpeedLimit", r.stuSpeedLimit.nLower).IfPresent("PlateNumber", r.stuObject.szText);
    io("Direction", Default{r.byDirection, 8});
    if (car["VehicleSize"].isNull()) StoreText(FieldText(r.stuVehicle.szCategory), r.szVehicleSize);
    TakePlate(car, &r.stuObject, &r.stuVehicle, &r.stuGroup, SignedGroupID);
}

// Lanes without a signal are left out.
static void TakeLanes(const SmartItem& item, TrafficSnapshotEventInfo& r)
{
    const Value& lanes = item.data["CarWayInfo"];
    for (uint32_t i = 0; i < std::min<uint32_t>(lanes.size(), uint32_t(std::size(r.stuLanes))); ++i) {
        SnapshotLane lane{uint8_t(i)};
        Read(lanes[i]["SigInfo"], Packed{lane.bySignalNum, lane.stuSignals});
        if (lane.bySignalNum) r.stuLanes[r.byLaneNum++] = lane;
    }
}

static constexpr EventRow kRows[] = {
    PlainEventOf<TrafficControlEventInfo>("TrafficControl"),
    EventOf<TrafficAccidentEventInfo>("TrafficAccident"),
    EventOf<TrafficGateEventInfo, &TakeGateCar>("TrafficGate"),
    EventOf<TrafficSnapshotEventInfo, &TakeLanes>("TrafficSnapshot"),
    EventOf<TrafficComparePlateEventInfo>("TrafficComparePlate"),
    EventOf<VehicleRecognitionEventInfo>("VehicleRecognition"),
};
const std::span<const EventRow> kGateEvents = kRows;

}  // namespace kt::smartevents
