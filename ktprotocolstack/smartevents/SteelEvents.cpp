#include "ktprotocolstack/smartevents/SteelEvents.h"

namespace kt::smartevents {

void Fields(Io& io, NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io.IfPresent("Object", r.stuObject);
    io("DetectRegion", ListOf<Unchecked<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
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
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID);
    Io detectRegion = io.At("DetectRegion");
    detectRegion("value", ListOf<Unchecked<ShortPoint>>(r.nValueNum, r.stuValue));
    detectRegion("cross", r.emCross);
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
    Fields(io, static_cast<GroupedEvent&>(r));
    io.Also("GroupID", Unsigned{r.nGroupID}).Also("CountInGroup", Unsigned{r.nCountInGroup});
    io.Also("IndexInGroup", Unsigned{r.nIndexInGroup});
    if (!io.Has("UTCMS", Qorlix::Json::intValue) && !io.Has("UTCMS", Qorlix::Json::uintValue)) r.dwUTCMS = 0;
    if (!io.Has("EventID", Qorlix::Json::intValue)) r.dwEventID = 0;
    io.IfPresent("Object", r.stuObject);
    io("DetectRegion", UncheckedPoints{r.stuDetectRegion});
    if (io.Has("PresetID", Qorlix::Json::intValue) || io.Has("PresetID", Qorlix::Json::uintValue))
        io("PresetID", r.dwPresetID);
    io.IfInt("Sequence", r.nSequence);
    Io torpedoInfo = io.At("TorpedoInfo");
    torpedoInfo("TorpedoNumber", r.szTorpedoNumber)("Temp", r.fTemp).IfInt("TempUnit", r.nTempUnit);
    torpedoInfo.IfBool("IsOverTemp", r.bIsOverTemp)("AlarmState", r.dwAlarmState);
    Io box = torpedoInfo.At("BoundingBox");
    uint32_t place = 0;
    Rect& rect = r.stuBoundingBox;
    for (int32_t* side : {&rect.nLeft, &rect.nTop, &rect.nRight, &rect.nBottom}) {
        Io number = box.Element(place++);
        Convert(number, Unsigned{*side});
    }
}

void Fields(Io& io, DEV_EVENT_SILICON_FIRE_PUTTER_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("Sequence", r.dwSequence)("SceneImage", r.stuSceneImage);
    io("Object", List{r.nObjectNum, r.stuObject});
    io("DetectRegion", ListOf<Unchecked<ShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
}

void Fields(Io& io, TankEvent& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("ObjectID", r.dwObjectID)("RuleID", r.dwRuleID)("CurrentRatio", r.dwCurrentRatio);
}

void Fields(Io& io, DEV_EVENT_TANK_CAPACITY_DETECTION_INFO& r)
{
    Fields(io, static_cast<TankEvent&>(r));
    io("TankStatus", r.emTankStatus);
}

void Fields(Io& io, DEV_EVENT_GAS_TANK_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.nRuleID).IfPresent("Object", r.stuObject)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("Count", r.nCount);
    io("Level", Range{r.nLevel, 0, 2, -1})("PresetID", r.dwPresetID)("PresetName", r.szPresetName);
    io.IfPresent("GPS", r.stuGPS)("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_VEHICLE_STATE_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("ACK", r.dwACK)("Status", r.szStatus)("TaskID", r.szTaskID)("OilTankage", r.dwOilTankage);
    io("CurrentFuel", r.dwCurrentFuel)("ConsumptionOil", r.dwConsumptionOil)("TotalUsedFuel", r.dwTotalUsedFuel);
    io("TotalDistance", r.dwTotalDistance)("ServiceDistance", r.nServiceDistance);
    io.IfPresent("AlarmFlag", Range{r.nAlarmFlag, 0, 2, -1})("CurrentGear", Default{r.nCurrentGear, -1});
    io("Speed", r.dwSpeed).IfPresent("CoverStatus", Range{r.nCoverStatus, 1, 2, 0});
    io.IfPresent("LiftStatus", Range{r.nLiftStatus, 1, 2, 0}).IfPresent("LoadStatus", Range{r.nLoadStatus, 1, 2, 0});
    io.IfPresent("GPS", r.stuGPS);
}

static constexpr EventRow kRows[] = {
    EventOf<NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO>("SignalLightOnDetection"),
    EventOf<NET_DEV_EVENT_SIGNAL_LIGHT_FLASHYELLOW_DETECTION_INFO>("SignalLightFlashYellowDetection"),
    EventOf<NET_DEV_EVENT_SIGNAL_LIGHT_NOBRIGHT_DETECTION_INFO>("SignalLightNotBrightEnoughDetection"),
    EventOf<NET_DEV_EVENT_SIGNAL_LIGHT_BLOCKING_DETECTION_INFO>("SignalLightBlockingDetection"),
    EventOf<NET_DEV_EVENT_SIGNAL_LIGHT_ALWAYSON_DETECTION_INFO>("SingleColorLightAlwaysOnDetection"),
    EventOf<NET_DEV_EVENT_LEDSCREEN_NOTLIGHTUP_DETECTION_INFO>("LEDScreenNotLightUpDetection"),
    EventOf<NET_DEV_EVENT_SIGNAL_LIGHTOFF_DETECTION_INFO>("SignalLightOffDetection"),
    EventOf<DEV_EVENT_SCRAPSTEEL_DETECT_INFO>("ScrapsteelDetect"),
    EventOf<DEV_EVENT_SCRAPSTEEL_DANGER_DETECT_INFO>("ScrapsteelDangerDetect"),
    EventOf<DEV_EVENT_TORPEDO_DETECT_INFO>("TorpedoDetect"),
    EventOf<DEV_EVENT_SILICON_FIRE_PUTTER_DETECTION_INFO>("SiliconFirePutterDetection"),
    EventOf<DEV_EVENT_TANK_CAPACITY_DETECTION_INFO>("TankCapacityDetection"),
    EventOf<DEV_EVENT_TANK_DUMPING_DETECTION_INFO>("TankDumpingDetection"),
    EventOf<DEV_EVENT_TANK_OVERFLOW_DETECTION_INFO>("TankOverflowDetection"),
    EventOf<DEV_EVENT_GAS_TANK_DETECTION_INFO, &TakeObjects<DEV_EVENT_GAS_TANK_DETECTION_INFO>>("GasTankDetection"),
    EventOf<DEV_EVENT_VEHICLE_STATE_INFO>("VehicleState"),
};
const std::span<const EventRow> kSteelEvents = kRows;

}  // namespace kt::smartevents
