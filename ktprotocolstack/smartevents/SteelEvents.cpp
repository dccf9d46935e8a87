#include "ktprotocolstack/smartevents/SteelEvents.h"

namespace kt::smartevents {
namespace {

constexpr const char* kTankStatuses[] = {"", "Discharging", "Charging", "Idle"};

constexpr const char* kCrossings[] = {"", "null", "Enter", "Leave", "Both"};

}  // namespace

void Fields(Io& io, NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io.IfPresent("Object", r.stuObject);
    io("DetectRegion", ListOf<Leading<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
    io.At("SceneImage")("IndexInData", Default{r.nIndexInData, -1});
    io("ChannelId", r.szChannelId);
}

void Fields(Io& io, ScrapImage& r)
{
    io("IndexInData", Default{r.nIndexInData, -1})("Width", r.nWidth)("Height", r.nHeight)("ImageID", r.szImageID);
}

void Fields(Io& io, SteelStatistics& r)
{
    io("Type", r.nType)("SubType", r.nSubType)("Num", r.nNum)("NumRatio", r.fNumRatio)("AreaRatio", r.fAreaRatio);
    io("Area", r.nArea);
}

void Fields(Io& io, ScrapEvent& r)
{
    io("Class", r.szClass)("RuleID", r.dwRuleID)("UTCMS", r.dwUTCMS);
    Io detectRegion = io.At("DetectRegion");
    detectRegion("value", ListOf<Leading<ShortPoint>>(r.nValueNum, r.stuValue));
    detectRegion("cross", Names{r.emCross, kCrossings});
    io("OrgImage", r.stuOrgImage)("RenderImage", r.stuRenderImage);
}

void Fields(Io& io, DEV_EVENT_SCRAPSTEEL_DETECT_INFO& r)
{
    Fields(io, static_cast<ScrapEvent&>(r));
    io("Sequence", r.dwSequence)("PlateNum", r.szPlateNum)("PlateChannelCode", r.szPlateChannelCode);
    Io scrapsteelResult = io.At("ScrapsteelResult");
    scrapsteelResult("ScrapsteelState", r.nScrapsteelState)("ConsistConfidence", r.fConsistConfidence);
    scrapsteelResult("Similarity", r.fSimilarity)("ScrapsteelType", r.nScrapsteelType);
    scrapsteelResult("Statistics", List{r.nStatisticsNum, r.stuStatistics});
}

void Fields(Io& io, DEV_EVENT_SCRAPSTEEL_DANGER_DETECT_INFO& r)
{
    Fields(io, static_cast<ScrapEvent&>(r));
    io("Objects", List{r.nObjectsNum, r.stuObjects});
}

void Fields(Io& io, DEV_EVENT_TORPEDO_DETECT_INFO& r)
{
    io("Class", r.szClass)("GroupID", r.dwGroupID)("CountInGroup", r.dwCountInGroup);
    io("IndexInGroup", r.dwIndexInGroup)("UTCMS", r.dwUTCMS);
    io.IfPresent("Object", r.stuObject);
    io("DetectRegion", r.stuDetectRegion);
    io.IfInt("PresetID", r.dwPresetID).IfInt("Sequence", r.nSequence);
    Io torpedoInfo = io.At("TorpedoInfo");
    torpedoInfo("TorpedoNumber", r.szTorpedoNumber)("Temp", r.fTemp).IfInt("TempUnit", r.nTempUnit);
    torpedoInfo("IsOverTemp", r.bIsOverTemp)("BoundingBox", Leading{r.stuBoundingBox})("AlarmState", r.dwAlarmState);
}

void Fields(Io& io, DEV_EVENT_SILICON_FIRE_PUTTER_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("Sequence", r.dwSequence)("SceneImage", r.stuSceneImage);
    io("Object", List{r.nObjectNum, r.stuObject});
    io("DetectRegion", ListOf<Leading<ShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
}

void Fields(Io& io, TankEvent& r)
{
    io("Class", r.szClass)("ObjectID", r.dwObjectID)("RuleID", r.dwRuleID)("UTCMS", r.dwUTCMS);
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("CurrentRatio", r.dwCurrentRatio);
}

void Fields(Io& io, DEV_EVENT_TANK_CAPACITY_DETECTION_INFO& r)
{
    Fields(io, static_cast<TankEvent&>(r));
    io("TankStatus", Names{r.emTankStatus, kTankStatuses});
}

void Fields(Io& io, DEV_EVENT_GAS_TANK_DETECTION_INFO& r)
{
    io("Class", r.szClass)("RuleID", r.nRuleID)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup);
    io("IndexInGroup", r.nIndexInGroup)("UTCMS", r.dwUTCMS);
    io.IfPresent("Object", r.stuObject);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("Count", r.nCount)("Level", Range{r.nLevel, 0, 2, -1})("PresetID", r.dwPresetID);
    io("PresetName", r.szPresetName).IfPresent("GPS", r.stuGPS)("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_VEHICLE_STATE_INFO& r)
{
    io("Class", r.szClass)("UTCMS", r.dwUTCMS)("ACK", r.dwACK)("Status", r.szStatus)("TaskID", r.szTaskID);
    io("OilTankage", r.dwOilTankage)("CurrentFuel", r.dwCurrentFuel)("ConsumptionOil", r.dwConsumptionOil);
    io("TotalUsedFuel", r.dwTotalUsedFuel)("TotalDistance", r.dwTotalDistance);
    io("ServiceDistance", r.nServiceDistance).IfPresent("AlarmFlag", Range{r.nAlarmFlag, 0, 2, -1});
    io("CurrentGear", Default{r.nCurrentGear, -1})("Speed", r.dwSpeed);
    io.IfPresent("CoverStatus", Range{r.nCoverStatus, 1, 2, 0});
    io.IfPresent("LiftStatus", Range{r.nLiftStatus, 1, 2, 0}).IfPresent("LoadStatus", Range{r.nLoadStatus, 1, 2, 0});
    io.IfPresent("GPS", r.stuGPS);
}

// One thing stands in both places, whichever of them the device used.
static void TakeTankObjects(const SmartItem& item, DEV_EVENT_GAS_TANK_DETECTION_INFO& r)
{
    const Value &one = item.data["Object"], &all = item.data["Objects"];
    if (one.isNull() && r.nObjectsNum) Read(all[0], r.stuObject);
    if (!all.isNull() || one.isNull()) return;
    Read(one, r.stuObjects[0]);
    r.nObjectsNum = 1;
}

static constexpr EventRow kRows[] = {
    EventOf<NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO>("SignalLightOnDetection"),
    EventOf<NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO>("SignalLightFlashYellowDetection"),
    EventOf<NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO>("SignalLightNotBrightEnoughDetection"),
    EventOf<NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO>("SignalLightBlockingDetection"),
    EventOf<NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO>("SingleColorLightAlwaysOnDetection"),
    EventOf<NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO>("LEDScreenNotLightUpDetection"),
    EventOf<NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO>("SignalLightOffDetection"),
    EventOf<DEV_EVENT_SCRAPSTEEL_DETECT_INFO>("ScrapsteelDetect"),
    EventOf<DEV_EVENT_SCRAPSTEEL_DANGER_DETECT_INFO>("ScrapsteelDangerDetect"),
    EventOf<DEV_EVENT_TORPEDO_DETECT_INFO>("TorpedoDetect"),
    EventOf<DEV_EVENT_SILICON_FIRE_PUTTER_DETECTION_INFO>("SiliconFirePutterDetection"),
    EventOf<DEV_EVENT_TANK_CAPACITY_DETECTION_INFO>("TankCapacityDetection"),
    EventOf<TankEvent>("TankDumpingDetection"),
    EventOf<TankEvent>("TankOverflowDetection"),
    EventOf<DEV_EVENT_GAS_TANK_DETECTION_INFO, &TakeTankObjects>("GasTankDetection"),
    EventOf<DEV_EVENT_VEHICLE_STATE_INFO>("VehicleState"),
};
const std::span<const EventRow> kSteelEvents = kRows;

}  // namespace kt::smartevents
