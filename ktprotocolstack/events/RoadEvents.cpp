#include "ktprotocolstack/events/RoadEvents.h"

#include <algorithm>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {
namespace {

// Takes as many spaces as the device counts, even if it describes fewer.
void ListSpaces(Io& io, ParkingOverloadEventInfo& r)
{
    io("ParkingCapacity", Unsigned{r.nParkingCapacity});
    if (io.reads) r.nParkingCapacity = int32_t(std::min<uint32_t>(uint32_t(r.nParkingCapacity), 64));
    Io spaces = io.At("ParkingInfo");
    for (int32_t i = 0; i < std::min<int32_t>(r.nParkingCapacity, 64); ++i) {
        Io space = spaces.Element(uint32_t(i));
        Convert(space, r.stuParkingInfo[i]);
    }
}

void ListSuspect(Io& io, records::TrafficListRecord& car)
{
    if (io.reads) car.dwSize = sizeof car;
    ListTrafficRecord(io, car, records::BlackList);
}

void TakePulse(const StreamItem& item, TrafficSuspiciousCarEventInfo& r)
{
    r.nPulse = item.emAction == Pulse ? 2 : -1;
}

void TakeHeader(const StreamItem& item, TrafficFlowInfoEventInfo& r)
{
    item.Fill(r.stuHeader);
}

}  // namespace

void Fields(Io& io, EventHeaderBlock& r)
{
    io("Name", r.szName)("PTS", r.dbPTS)("EventID", r.dwEventID);
}

void Convert(Io& at, SpeedLimits& limits)
{
    Io lower = at.Element(0), upper = at.Element(1);
    Convert(lower, limits.nLower);
    Convert(upper, limits.nUpper);
}

void Convert(Io& at, LightFaults& light)
{
    uint32_t mask = at.reads ? at.In().asUInt() : 0;
    for (int i = 0; i < 3; ++i) {
        if (at.reads)
            light.bFaults[i] = mask >> i & 1;
        else
            mask |= uint32_t(light.bFaults[i] != 0) << i;
    }
    if (!at.reads) at.Out() = mask;
}

void Fields(Io& io, PictureAnalysis& r)
{
    io.IfPresent("Object", r.stuObject).IfPresent("Vehicle", r.stuVehicle).IfPresent("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, VehicleCrowdEvent& r)
{
    io("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup)("GroupID", r.nGroupID);
    io("Class", r.emClass)("RuleID", r.nRuleID)("PresetID", r.nPresetID);
    io("PresetName", r.szPresetName)("VehicleQuantity", r.nVehicleQuantity);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
}

void Fields(Io& io, CongestionDetectionEventInfo& r)
{
    Fields(io, static_cast<VehicleCrowdEvent&>(r));
    io("AlarmMask", r.nAlarmMask)("QueueLength", r.nQueueLength);
}

void Fields(Io& io, ParkingArea& r)
{
    io("Name", r.szName)("Count", r.nCount)("SpaceType", Range{r.nSpaceType, 0, 5, -1});
    io("RemainCnt", r.nRemainCnt);
}

void Fields(Io& io, VehicleLimitDetectionEventInfo& r)
{
    Fields(io, static_cast<VehicleCrowdEvent&>(r));
    io("AreaModeInfo", List{r.nAreaModeInfoNum, r.stuAreaModeInfo});
}

void Fields(Io& io, TrafficParkingTimeoutEventInfo& r)
{
    io("InParkTime", Utc{r.stuInParkTime})("OutParkTime", Utc{r.stuOutParkTime})("ParkingTime", r.nParkingTime);
    io("TrafficCar", r.stuTrafficCar);
}

void Fields(Io& io, TrafficLinkageAlarmEventInfo& r)
{
    io("code", r.szCode);
}

void Fields(Io& io, LaneQueue& r)
{
    io("QueueLen", r.nQueueLen)("Lane", r.nLane)("RoadwayNumber", r.nRoadwayNumber);
}

void Fields(Io& io, TrafficRXWNQueueEventInfo& r)
{
    io("PeriodByMs", r.nPeriodByMs)("Info", r.stuInfo);
}

void Fields(Io& io, TrafficVehicleInOutEventInfo& r)
{
    io("Lane", r.nLane)("RoadwayNumber", r.nRoadwayNumber)("VehicleInOut", r.nVehicleInOut);
}

void Fields(Io& io, LightPeriod& r)
{
    io("Type", r.emType)("Straight", r.nStraight)("TurnLeft", r.nTurnLeft);
    io("TurnRight", r.nTurnRight)("U-Turn", r.nUTurn);
}

void Fields(Io& io, LightState& r)
{
    io("StraightLightState", Lenient{Numbers{r.emStraight, kLightPhases}});
    io("TurnLeftLightState", Lenient{Numbers{r.emTurnLeft, kLightPhases}});
    io("TurnRightLightState", Lenient{Numbers{r.emTurnRight, kLightPhases}});
    io("U-TurnLightState", Lenient{Numbers{r.emUTurn, kLightPhases}});
}

void Fields(Io& io, TrafficLightStateEventInfo& r)
{
    io("Source", r.nSource)("FrameSequence", r.nFrameSequence);
    io("LightSource", r.emLightSource);
    io("LightPeriods", List{r.nLightPeriodsNum, r.stuLightPeriods});
    io("LightStates", List{r.nLightStatesNum, r.stuLightStates});
}

void Fields(Io& io, TrafficLightFaultEventInfo& r)
{
    io("DetectSource", Range{r.nDetectSource, 1, 2, 0}).IfPresent("CommInfo", r.stuCommInfo);
    Io faultStates = io.At("FaultStates");
    faultStates("StraightLightMask", r.stuStraight)("TurnLeftLightMask", r.stuTurnLeft);
    faultStates("TurnRightLightMask", r.stuTurnRight)("U-TurnLightMask", r.stuUTurn);
}

void Fields(Io& io, ParkingLockStateEventInfo& r)
{
    io("Lane", r.nLane)("State", r.emState)("TriggerSource", r.nTriggerSource);
}

void Fields(Io& io, RegionParkingTimeoutEventInfo& r)
{
    io.IfPresent("InParkTime", Utc{r.stuInParkTime})("PlateNumber", r.szPlateNumber);
    io("InParkRegion", r.szInParkRegion);
}

void Fields(Io& io, RegionParkingNoEntryRecordEventInfo& r)
{
    io.IfPresent("OutParkTime", Utc{r.stuOutParkTime})("PlateNumber", r.szPlateNumber);
    io("InParkRegion", r.szInParkRegion);
}

void Fields(Io& io, ParkingLotStatus& r)
{
    io("Name", r.szName)("ID", r.nID)("ParkedNumber", r.nParkedNumber);
    io("ChangeStatus", Range{r.nChangeStatus, 0, 2, -1});
}

void Fields(Io& io, ParkingLotStatusDetectionEventInfo& r)
{
    io("Class", r.emClass)("RuleID", r.nRuleID)("Sequence", r.nSequence);
    io("ParkingStatus", List{r.nParkingStatusNum, r.stuParkingStatus});
}

void Fields(Io& io, CityMotorParkingEventInfo& r)
{
    io.IfString("Class", r.emClass)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("PresetName", r.szPresetName)("PresetID", r.nPresetID);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("SourceID", r.szSourceID);
    io("ParkingDuration", r.nParkingDuration);
    if (io.reads) r.bPtzPosition = io.HasElements("PtzPosition", 3);
    if (r.bPtzPosition) io("PtzPosition", r.dbPtzPosition);
    io("Status", UnsignedPlusOne{r.nStatus});
}

void Fields(Io& io, VehicleDetentionEventInfo& r)
{
    io("DetentionStartTime", r.stuDetentionStartTime)("PlateNumber", r.szPlateNumber);
}

void Fields(Io& io, TrafficOverSpeedEventInfo& r)
{
    io("Speed", r.nSpeed)("SpeedLimit", r.stuSpeedLimit)("Lane", r.nLane);
}

void Fields(Io& io, TrafficUnderSpeedEventInfo& r)
{
    io("Speed", r.nSpeed)("SpeedLimit", r.stuSpeedLimit)("Lane", r.nLane);
}

void Fields(Io& io, TrafficPedestrainEventInfo& r)
{
    io("Lane", r.nLane);
}

void Fields(Io& io, TrafficParkingEventInfo& r)
{
    io("Lane", r.nLane);
}

void Fields(Io& io, RetrogradeDetectionEventInfo& r)
{
    io("Count", r.nCount);
}

void Fields(Io& io, TailDetectionEventInfo& r)
{
    io("SourceID", r.szSourceID);
}

void Fields(Io& io, RadarHighSpeedEventInfo& r)
{
    io("UTC", Utc{r.stuDataUTC, AnyYear})("Speed", r.flSpeed)("Plate", r.szPlate);
}

void Fields(Io& io, TrafficStrobeStateEventInfo& r)
{
    io("State", r.emState);
    io("StrobeActionReason", Range{r.nStrobeActionReason, 0, 15, 0});
}

void Fields(Io& io, FlashLightFaultEventInfo& r)
{
    io("DevID", List{r.nDevIDNum, r.nDevID})("Lane", r.nLane);
}

void Fields(Io& io, TrafficVehiclePositionEventInfo& r)
{
    io("ObjectID", r.nObjectID)("PlateNumber", r.szPlateNumber)("Position", r.nPosition);
    io("OpenStrobeState", r.emOpenStrobeState);
    io("PlateConfidence", r.nPlateConfidence)("PlateColor", r.szPlateColor)("PlateType", r.szPlateType);
    io("VehicleConfidence", r.nVehicleConfidence)("VehicleHeadDirection", r.nVehicleHeadDirection);
    io("VehicleDirection", r.emVehicleDirection);
    io("JunctionDirection", Names{r.emJunctionDirection, 0});
}

void Fields(Io& io, RadarConnectStateEventInfo& r)
{
    io("ConnectState", r.emConnectState);
}

void Fields(Io& io, TrafficPictureAnalyseEventInfo& r)
{
    io.IfPresent("Object", r.stuObject).IfPresent("Vehicle", r.stuVehicle)("GroupID", r.nGroupID);
    io("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup)("FilePath", r.szFilePath);
    io.IfPresent("CommInfo", r.stuCommInfo).IfPresent("AnalyseInfo", r.stuAnalyseInfo);
}

void Fields(Io& io, TrafficFlowInfoEventInfo& r)
{
    Fields(io, r.stuHeader);
    io("Lane", r.nLane)("Count", r.nCount)("Speed", r.nSpeed)("OverPercent", r.nOverPercent);
    io("MetersUints", r.nMetersUints);
}

void Fields(Io& io, PLMRInfoEventInfo& r)
{
    io("GoodsWeight", r.nGoodsWeight)("SelfWeight", r.nSelfWeight)("TotalWeight", r.nTotalWeight);
    io("StandardWeight", r.nStandardWeight)("WeightScale", r.nWeightScale)("CardNO", r.szCardNO);
}

void Fields(Io& io, PLMRAlarmEventInfo& r)
{
    io("AlarmType", r.emAlarmType)("GoodsWeight", r.nGoodsWeight);
    io("SelfWeight", r.nSelfWeight)("TotalWeight", r.nTotalWeight)("StandardWeight", r.nStandardWeight);
    io("WeightScale", r.nWeightScale)("MaxGoodsWeight", r.nMaxGoodsWeight)("MinGoodsWeight", r.nMinGoodsWeight);
    io("AlarmWeight", r.nAlarmWeight)("WeightChange", r.nWeightChange)("CheckTime", r.nCheckTime);
}

void Fields(Io& io, ParkingCardEventInfo& r)
{
    io("Type", r.emType)("CardNo", r.nCardNo)("Plate", r.szPlate);
}

void Fields(Io& io, TrafficSuspiciousCarEventInfo& r)
{
    io.IfPresent("Vehicle", r.stuVehicle).IfPresent("CarInfo", As<&ListSuspect>(r.stuCarInfo));
    io.IfPresent("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, EntranceCarStatInfoEventInfo& r)
{
    io("StartTime", r.stuStartTime)("EndTime", r.stuEndTime)("CarCount", r.nCarCount);
    io("StatDeviceType", r.emStatDeviceType);
}

void Fields(Io& io, ParkingSpace& r)
{
    io("ParkingNo", r.szParkingNo)("PlateNumber", List{r.nPlateNumberNum, r.szPlateNumber});
}

void Fields(Io& io, ParkingOverloadEventInfo& r)
{
    io("TotalParkingCount", r.nTotalParkingCount);
    ListSpaces(io, r);
}

static constexpr EventRow kRows[] = {
    EventOf<CongestionDetectionEventInfo>("CongestionDetection"),
    EventOf<VehicleLimitDetectionEventInfo>("VehicleLimitDetection"),
    EventOf<TrafficParkingTimeoutEventInfo>("TrafficParkingTimeout"),
    EventOf<TrafficLinkageAlarmEventInfo>("TrafficLinkageAlarm"),
    EventOf<TrafficRXWNQueueEventInfo>("TrafficRXWNQueue"),
    EventOf<TrafficVehicleInOutEventInfo>("TrafficVehicleInOut"),
    EventOf<TrafficLightStateEventInfo>("TrafficLightState"),
    EventOf<TrafficLightFaultEventInfo>("TrafficLightFault"),
    EventOf<ParkingLockStateEventInfo>("ParkingLockState"),
    EventOf<RegionParkingTimeoutEventInfo>("RegionParkingTimeout"),
    EventOf<RegionParkingNoEntryRecordEventInfo>("RegionParkingNoEntryRecord"),
    EventOf<ParkingLotStatusDetectionEventInfo>("ParkingLotStatusDetection"),
    EventOf<CityMotorParkingEventInfo>("CityMotorParking"),
    EventOf<VehicleDetentionEventInfo>("VehicleDetention"),
    PlainEventOf<TrafficPedestrianRunRedLightEventInfo>("TrafficPedestrianRunRedLight"),
    PlainEventOf<TrafficPedestrianRunRedLightEventInfo>("TrafficThrow"),
    EventOf<TrafficOverSpeedEventInfo>("TrafficOverSpeed"),
    EventOf<TrafficUnderSpeedEventInfo>("TrafficUnderSpeed"),
    EventOf<TrafficPedestrainEventInfo>("TrafficPedestrain"),
    EventOf<TrafficPedestrainEventInfo>("TrafficJam"),
    EventOf<TrafficPedestrainEventInfo>("TrafficRetrograde"),
    EventOf<TrafficParkingEventInfo>("TrafficParking"),
    EventOf<RetrogradeDetectionEventInfo>("RetrogradeDetection"),
    EventOf<TailDetectionEventInfo>("TailDetection"),
    EventOf<RadarHighSpeedEventInfo>("RadarHighSpeed"),
    EventOf<TrafficStrobeStateEventInfo>("TrafficStrobeState"),
    EventOf<FlashLightFaultEventInfo>("FlashLightFault"),
    EventOf<FlashLightFaultEventInfo>("StroboscopicLightFault"),
    EventOf<TrafficVehiclePositionEventInfo>("TrafficVehiclePosition"),
    EventOf<RadarConnectStateEventInfo>("RadarConnectState"),
    EventOf<TrafficPictureAnalyseEventInfo>("TrafficPictureAnalyse"),
    EventOf<TrafficFlowInfoEventInfo, &TakeHeader>("TrafficFlowInfo"),
    PlainEventOf<NorveskLightingStateEventInfo>("NorveskLightingState"),
    EventOf<PLMRInfoEventInfo>("PLMRInfo"),
    EventOf<PLMRAlarmEventInfo>("PLMRAlarm"),
    EventOf<ParkingCardEventInfo>("ParkingCard"),
    EventOf<TrafficSuspiciousCarEventInfo, &TakePulse>("TrafficSuspiciousCar"),
    EventOf<EntranceCarStatInfoEventInfo>("EntranceCarStatInfo"),
    EventOf<ParkingOverloadEventInfo>("ParkingOverload"),
    PlainEventOf<NotClearCarEventInfo>("NotClearCar"),
};
const std::span<const EventRow> kRoadEvents = kRows;

}  // namespace kt::events
