#include "ktprotocolstack/smartevents/FireSafetyEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {

void Fields(Io& io, SmokeOrFireEvent& r)
{
    io("PresetID", r.dwPresetID)("Class", r.emClass);
    io("TriggerType", Range{r.nTriggerType, 0, 2, -1})("Count", r.dwCount);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage});
}

void Fields(Io& io, DEV_EVENT_QV_FIRE_DETECTION_INFO& r)
{
    Fields(io, static_cast<SmokeOrFireEvent&>(r));
    io("PtzPosition", r.stuPtzPosition);
    if (io.HasElements("Distance", 2, 2)) io("Distance", r.fDistance);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_QV_SMOG_DETECTION_INFO& r)
{
    Fields(io, static_cast<SmokeOrFireEvent&>(r));
    io("RuleID", r.nRuleID);
    TrafficFields(io, r);
}

void Fields(Io& io, FirePassageEvent& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("PresetID", r.dwPresetID);
    if (r.dwPresetID) io("PresetName", r.szPresetName);
    io("Class", r.emClass)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("Count", r.nCount);
}

void Fields(Io& io, DEV_EVENT_IN_FIRE_PASSAGE_DETECTION_INFO& r)
{
    Fields(io, static_cast<FirePassageEvent&>(r));
    io("RuleID", r.nRuleID)("Level", Range{r.nLevel, 0, 2, -1}).IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, DEV_EVENT_OUT_FIRE_PASSAGE_DETECTION_INFO& r)
{
    Fields(io, static_cast<FirePassageEvent&>(r));
    io("AlarmNum", r.nAlarmNum)("PreAlarm", Range{r.nPreAlarm, 0, 1, -1})("ParkingDuration", r.dwParkingDuration);
    io("SourceID", r.szSourceID);
    io("Position", r.stuPosition);
    io("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_FIRE_DOOR_DETECTION_INFO& r)
{
    io("Class", r.emClass);
    io("FireDoorStatus", Range{r.nFireDoorStatus, 1, 2, 0}).IfPresent("Object", r.stuObject);
    io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage});
}

void Fields(Io& io, ExtinguisherCategory& r)
{
    io("Category", r.emCategory)("Num", r.nNum);
}

void Fields(Io& io, DEV_EVENT_FIRE_EXTINGUISHER_DETECTION_INFO& r)
{
    io("Class", r.emClass);
    io.IfPresent("Object", r.stuObject)("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage});
    io.At("ObjectInfo")("AlertNum", r.dwAlertNum)("CategoryInfo", List{r.nCategoryInfoNum, r.stuCategoryInfo});
}

void Fields(Io& io, DEV_EVENT_HEAT_IMAGING_TEMPER_INFO& r)
{
    io("Name", r.szShortName)("AlarmId", r.nAlarmId)("Result", r.emResult);
    io("AlarmCondition", r.emAlarmCondition)("Value", r.fValue);
    io("TemperatureUnit", r.emTemperatureUnit)("PresetID", r.dwPresetID)("Channel", r.dwChannel);
    io("Threshold", r.fThreshold)("SlopePeriod", r.nSlopePeriod)("SlopeMutation", r.fSlopeMutation);
}

void Fields(Io& io, TouchEvent& r)
{
    io("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_TOUCH_ELECTROSTATIC_BALL_INFO& r)
{
    Fields(io, static_cast<TouchEvent&>(r));
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("UpstairsLine", List{r.nUpstairsLineNum, r.stuUpstairsLine});
    io("DownstairsLine", List{r.nDownstairsLineNum, r.stuDownstairsLine}).IfPresent("Object", r.stuObject);
}

void Fields(Io& io, DEV_EVENT_OXYGEN_CYLINDER_DETECTION_INFO& r)
{
    Fields(io, static_cast<TouchEvent&>(r));
    io.IfPresent("Object", r.stuObject);
}

// The points come as one row of numbers.
static void TakeCoordinates(const SmartItem& item, DEV_EVENT_HEAT_IMAGING_TEMPER_INFO& r)
{
    const Value& row = item.data["Coordinate"];
    r.bFilled = 1;
    Read(row, r.stuCoordinate);
    r.nCoordinateNum = int32_t(std::min<size_t>(row.size() / 2, std::size(r.stuCoordinates)));
    for (int32_t i = 0; i < r.nCoordinateNum; ++i)
        r.stuCoordinates[i] = {int16_t(row[2 * i].asInt()), int16_t(row[2 * i + 1].asInt())};
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_QV_FIRE_DETECTION_INFO>(16777217),
    EventOf<DEV_EVENT_QV_SMOG_DETECTION_INFO>(16777218),
    EventOf<DEV_EVENT_IN_FIRE_PASSAGE_DETECTION_INFO>("InFirePassageDetection"),
    EventOf<DEV_EVENT_OUT_FIRE_PASSAGE_DETECTION_INFO>("OutFirePassageDetection"),
    EventOf<DEV_EVENT_FIRE_DOOR_DETECTION_INFO>("FireDoorDetection"),
    EventOf<DEV_EVENT_FIRE_EXTINGUISHER_DETECTION_INFO>("FireExtinguisherDetection"),
    EventOf<DEV_EVENT_HEAT_IMAGING_TEMPER_INFO, &TakeCoordinates>("HeatImagingTemper"),
    EventOf<DEV_EVENT_TOUCH_ELECTROSTATIC_BALL_INFO>("TouchElectrostaticBall"),
    EventOf<DEV_EVENT_OXYGEN_CYLINDER_DETECTION_INFO>("OxygenCylinderDetection"),
};
const std::span<const EventRow> kFireSafetyEvents = kRows;

}  // namespace kt::smartevents
