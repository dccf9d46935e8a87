#include "ktprotocolstack/smartevents/WaterEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {
namespace {

constexpr const char* kDetectSenceTypes[] = {"", "Nomal", "Bubble"};
constexpr const char* kDirections[] = {"", "Enter", "Leave", "Appear", "Disappear"};
constexpr const char* kActions[] = {"", "Inside", "Cross", "Appear", "Disappear"};
constexpr const char* kAirPlaneStates[] = {"",           "Enter",       "Leave",    "ChockOn",   "ChockOff",
                                           "NearBridge", "LeaveBridge", "OpenDoor", "CloseDoor", "FuelStart",
                                           "FuelEnd",    "FoodStart",   "FoodEnd",  "BeltStart", "BeltEnd",
                                           "TractorIn",  "TractorOut",  "GuideIn",  "GuideOut"};
constexpr const char* kRulerColors[] = {"Other", "Blue", "Red"};

}  // namespace

void Fields(Io& io, DEV_EVENT_FLOATING_OBJECT_DETECTION_INFO& r)
{
    io("DetectRegion", ListOf<Leading<ShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
    io("Objects", List{r.nObjectsNum, r.stuObjects})("Class", Names{r.emClass, kSceneClasses});
    io("PresetID", r.nPresetID)("PresetName", r.szPresetName)("ExistFloatingObject", r.bExistFloatingObject);
    io("EventType", Names{r.emEventType, kRealOrAlarm})("CurrentRatio", r.fCurrentRatio);
    io("AlarmThreshold", r.fAlarmThreshold)("OriginalImage", r.stuOriginalImage)("SceneImage", r.stuSceneImage);
    io.At("Mask")("ColNum", r.dwColNum)("Offset", r.dwOffset)("Length", r.dwLength);
    io("DetectSenceType", Names{r.emDetectSenceType, kDetectSenceTypes});
}

void Fields(Io& io, DEV_EVENT_SHIP_DETECTION_INFO& r)
{
    io("DetectRegion", ListOf<Leading<ShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
    io("Direction", Names{r.emDirection, kDirections})("Action", Names{r.emShipAction, kActions});
    io("Track", ListOf<Leading<ShortPoint>>(r.nTrackNum, r.stuTrack))("Object", r.stuObject);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("Tracks", List{r.nTracksNum, r.stuTracks});
    io("Class", Names{r.emClass, kSceneClasses})("PresetID", r.nPresetID)("PresetName", r.szPresetName);
    io("ExistShip", r.bExistShip);
}

void Fields(Io& io, DEV_EVENT_AIRPLANE_DETECT_INFO& r)
{
    io("Class", Names{r.emClass, kSceneClasses})("PresetID", r.dwPresetID);
    io("GuideLine", r.stuGuideLine)("StopLine", List{r.nStopLineNum, r.stuStopLine});
    io("AirPlaneID", r.nAirPlaneID);
    io("AirPlaneStopLine", r.stuAirPlaneStopLine);
    io("Rect", r.stuRect)("AirPlaneState", Names{r.emAirPlaneState, kAirPlaneStates});
}

void Fields(Io& io, DEV_EVENT_WATER_LEVEL_DETECTION_INFO& r)
{
    io("Class", Names{r.emClass, kSceneClasses})("PresetID", r.dwPresetID)("PresetName", r.szPresetName);
    io("ObjectUUID", r.szObjectUUID)("EventType", Names{r.emEventType, kRealOrAlarm})("Status", r.nStatus);
    Io waterRuler = io.At("WaterRuler");
    waterRuler("RulerColor", Names{r.emRulerColor, kRulerColors})("RulerNum", r.szRulerNum);
    waterRuler("WaterLevel", r.fWaterLevel);
    io("OriginalImage", r.stuOriginalImage)("SceneImage", r.stuSceneImage)("Manual", r.bManual);
}

void Convert(Io& at, ShipTrack& track)
{
    Convert(at, ListOf<Leading<ShortPoint>>(track.nPointNum, track.stuPoints));
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_FLOATING_OBJECT_DETECTION_INFO>("FloatingObjectDetection"),
    EventOf<DEV_EVENT_SHIP_DETECTION_INFO>("ShipDetection"),
    EventOf<DEV_EVENT_AIRPLANE_DETECT_INFO>("AirplaneDetect"),
    EventOf<DEV_EVENT_WATER_LEVEL_DETECTION_INFO>("WaterLevelDetection"),
};
const std::span<const EventRow> kWaterEvents = kRows;

}  // namespace kt::smartevents
