#include "ktprotocolstack/records/TrafficRecords.h"

#include <algorithm>

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/base/TwoForms.h"
#include "ktprotocolstack/base/Vehicle.h"

namespace kt::records {
namespace {

// One object {"OpenGate": true}, or a list of them.
void ReadAuthorities(const Value& list, TrafficListRecord& r)
{
    r.nAuthorityListNum = 0;
    const bool several = list.type() == arrayValue;
    for (uint32_t i = 0; i < (several ? list.size() : 1); ++i) {
        const Value& gate = (several ? list[i] : list)["OpenGate"];
        if (gate.isNull() || r.nAuthorityListNum >= int32_t(std::size(r.stuAuthorityList))) continue;
        r.stuAuthorityList[r.nAuthorityListNum++] = {sizeof(TrafficAuthorityEntry), "OpenGate", gate.asBool()};
    }
}

void WriteAuthorities(Io& io, const TrafficListRecord& r)
{
    if (io.IsWhole()) io.At("AuthorityList").IfSet("OpenGate", BOOL(0));  // a right that was removed
    for (int32_t i = 0; i < std::min<int32_t>(r.nAuthorityListNum, int32_t(std::size(r.stuAuthorityList))); ++i) {
        const TrafficAuthorityEntry& entry = r.stuAuthorityList[i];
        if (entry.emType == 0 || entry.emType == 1)
            io.Out()["AuthorityList"][entry.emType.Name()] = entry.bAuthority != 0;
    }
}

}  // namespace

void ListTrafficRecord(Io& io, TrafficListRecord& r, int32_t listType)
{
    Convert(io, r);
    if (io.reads) return;
    const auto leaveOut = [&](auto... names) {
        for (const char* name : {names...}) {
            if (!r.original || !r.original->isMember(name)) Rename(io.Out(), name, nullptr);
        }
    };
    if (listType != RedList) leaveOut("AuthorityList", "Location", "CustomParkNo");
    if (listType != BlackList) leaveOut("ControlledType", "ControlledRouteID");
}

void Fields(Io& io, TrafficListRecord& r)
{
    if (io.reads) io.IfPresent("RecNo", r.nRecNo);
    io.IfPresent("MasterOfCar", r.szMasterOfCar).IfPresent("PlateNumber", r.szPlateNumber);
    io.IfPresent("BeginTime", r.stuBeginTime).IfPresent("CancelTime", r.stuCancelTime);
    io.IfString("PlateColor", r.emPlateColor).IfPresent("Province", r.szProvince);
    io.IfPresent("PlateType", r.emPlateType);
    io.IfPresent("VehicleType", r.emVehicleType);
    io.IfPresent("VehicleColor", r.emVehicleColor);
    if (!io.reads && r.emPlateType == 0) io.Out()["PlateType"] = "Unknown";
    if (!io.reads && r.emVehicleType == 0) io.Out()["VehicleType"] = "Other";
    if (!io.reads)
        WriteAuthorities(io, r);
    else if (!io.In()["AuthorityList"].isNull())
        ReadAuthorities(io.In()["AuthorityList"], r);
    if (io.reads && !io.In()["Location"].isNull()) r.bLocationEnable = 1;
    if (r.bLocationEnable == 1) io.IfPresent("Location", r.nLocation);
    io.IfPresent("CustomParkNo", r.szCustomParkNo).IfPresent("ControlledType", Names{r.emControlledType, 0, ElseKeep});
    io("ControlledRouteID", r.nControlledRouteID);
}

bool ParseTrafficListRecord(const Value& value, TrafficListRecord* record, int32_t)
{
    return ParseSizedRecord(value, record);
}

void PackTrafficListRecord(Value& value, const TrafficListRecord* record, int32_t listType)
{
    if (!record) return;
    Io io = Io::Writer(value);
    ListTrafficRecord(io, const_cast<TrafficListRecord&>(*record), listType);
}

void Fields(Io& io, TrafficFlowRecord& r)
{
    io.IfPresent("Channel", r.nChannel).IfPresent("Lane", r.nLane).IfPresent("Vehicles", r.nVehicles);
    io.IfPresent("AverageSpeed", r.fAverageSpeed).IfPresent("TimeOccupyRatio", r.fTimeOccupyRatio);
    io.IfPresent("SpaceOccupyRatio", r.fSpaceOccupyRatio).IfPresent("SpaceHeadway", r.fSpaceHeadway);
    io.IfPresent("TimeHeadway", r.fTimeHeadway).IfPresent("LargeVehicles", r.nLargeVehicles);
    io.IfPresent("MediumVehicles", r.nMediumVehicles).IfPresent("SmallVehicles", r.nSmallVehicles);
    io.IfPresent("BackOfQueue", r.fBackOfQueue);
    if (io.reads) io.IfPresent("RecNo", r.nRecNo).IfPresent("PasserbyVehicles", r.nPasserbyVehicles);
}

bool ParseTrafficFlowRecord(const Value& value, TrafficFlowRecord* record)
{
    if (record) record->dwSize = sizeof *record;
    return ParseRecord(value, record);
}

void Fields(Io& io, GpsLocationRecord& r)
{
    io("Longitude", r.dLongitude)("Latitude", r.dLatitude)("PlaceName", r.szPlaceName)("Radius", r.szRadius);
}

void Fields(Io& io, TrafficTagRecord& r)
{
    if (io.reads)
        io.IfPresent("RecNo", r.nRecNo).IfPresent("Match", IsOne{r.bMatch}).IfPresent("DevID", r.nDevID);
    else
        io("DevID", Unsigned{r.nDevID}).Out()["Match"] = int32_t(r.bMatch == 1);
    io.IfPresent("CardID", Shortened{r.szCardID, 14})
        .IfPresent("CardType", r.nCardType)
        .IfPresent("CardProvince", r.nCardProvince);
    io.IfPresent("PlateNumber", Shortened{r.szPlateNumber, 30})
        .IfPresent("ProductionDate", Shortened{r.szProductionDate, 14});
    io.IfPresent("CarType", r.nCarType).IfPresent("Power", r.nPower).IfPresent("Displacement", r.nDisplacement);
    io.IfPresent("AntennaID", r.nAntennaID).IfPresent("PlateType", r.nPlateType);
    io.IfPresent("InspectionValidity", Shortened{r.szInspectionValidity, 14})
        .IfPresent("InspectionFlag", r.nInspectionFlag);
    io.IfPresent("MandatoryRetirement", r.nMandatoryRetirement).IfPresent("CarColor", r.nCarColor);
    io.IfPresent("ApprovedCapacity", r.nApprovedCapacity).IfPresent("ApprovedTotalQuality", r.nApprovedTotalQuality);
    io.IfPresent("ThroughTime", SignedRecordTime{{r.stuThroughTime}}).IfPresent("UseProperty", r.nUseProperty);
    io.IfPresent("PlateCode", r.szPlateCode).IfPresent("PlateSN", r.szPlateSN);
}

void CopyTrafficAuthorityEntry(const TrafficAuthorityEntry* from, TrafficAuthorityEntry* to)
{
    using T = TrafficAuthorityEntry;
    CopyFields(from, to, &T::emType, &T::bAuthority);
}

void CopyTrafficListRecord(const TrafficListRecord* from, TrafficListRecord* to)
{
    using T = TrafficListRecord;
    CopyFields(from, to, &T::nRecNo, &T::szMasterOfCar, &T::szPlateNumber, &T::emPlateType, &T::emPlateColor,
               &T::emVehicleType, &T::emVehicleColor, &T::stuBeginTime, &T::stuCancelTime, &T::nAuthorityListNum,
               Entries(&T::stuAuthorityList, CopyTrafficAuthorityEntry), &T::emControlledType, &T::nControlledRouteID,
               &T::nLocation, &T::bLocationEnable, &T::szCustomParkNo, &T::szProvince);
}

void CopyTrafficFlowRecord(const TrafficFlowRecord* from, TrafficFlowRecord* to)
{
    using T = TrafficFlowRecord;
    CopyFields(from, to, &T::nRecNo, &T::nChannel, &T::nLane, &T::nVehicles, &T::fAverageSpeed, &T::fTimeOccupyRatio,
               &T::fSpaceOccupyRatio, &T::fSpaceHeadway, &T::fTimeHeadway, &T::nLargeVehicles, &T::nMediumVehicles,
               &T::nSmallVehicles, &T::fBackOfQueue, &T::nPasserbyVehicles);
}

}  // namespace kt::records
