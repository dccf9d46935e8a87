#include "ktprotocolstack/smartevents/WaterEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {

void Fields(Io& io, DEV_EVENT_FLOATING_OBJECT_DETECTION_INFO& r)
{
    io("DetectRegion", ListOf<Unchecked<ShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
    io("Objects", List{r.nObjectsNum, r.stuObjects})("Class", r.emClass);
    io("PresetID", r.nPresetID)("PresetName", r.szPresetName)("ExistFloatingObject", r.bExistFloatingObject);
    io("EventType", r.emEventType)("CurrentRatio", r.fCurrentRatio);
    io("AlarmThreshold", r.fAlarmThreshold)("OriginalImage", r.stuOriginalImage)("SceneImage", r.stuSceneImage);
    io.At("Mask")("ColNum", r.dwColNum)("Offset", r.dwOffset)("Length", r.dwLength);
    io("DetectSenceType", r.emDetectSenceType);
}

void Fields(Io& io, DEV_EVENT_SHIP_DETECTION_INFO& r)
{
    io("DetectRegion", ListOf<Unchecked<ShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
    io("Direction", r.emDirection)("Action", r.emShipAction);
    io("Track", ListOf<Unchecked<ShortPoint>>(r.nTrackNum, r.stuTrack))("Object", r.stuObject);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("Tracks", List{r.nTracksNum, r.stuTracks});
    io("Class", r.emClass)("PresetID", r.nPresetID)("PresetName", r.szPresetName);
    io("ExistShip", r.bExistShip);
}

void Fields(Io& io, DEV_EVENT_AIRPLANE_DETECT_INFO& r)
{
    io("Class", r.emClass)("PresetID", r.dwPresetID);
    io("GuideLine", r.stuGuideLine)("StopLine", List{r.nStopLineNum, r.stuStopLine});
    io("AirPlaneID", r.nAirPlaneID);
    io("AirPlaneStopLine", r.stuAirPlaneStopLine);
    io("Rect", r.stuRect)("AirPlaneState", r.emAirPlaneState);
}

void Fields(Io& io, DEV_EVENT_WATER_LEVEL_DETECTION_INFO& r)
{
    io("Class", r.emClass)("PresetID", r.dwPresetID)("PresetName", r.szPresetName);
    io("ObjectUUID", r.szObjectUUID)("EventType", r.emEventType)("Status", r.nStatus);
    Io waterRuler = io.At("WaterRuler");
    waterRuler("RulerColor", r.emRulerColor)("RulerNum", r.szRulerNum);
    waterRuler("WaterLevel", r.fWaterLevel);
    io("OriginalImage", r.stuOriginalImage)("SceneImage", r.stuSceneImage)("Manual", r.bManual);
}

void Convert(Io& at, ShipTrack& track)
{
    Convert(at, ListOf<Unchecked<ShortPoint>>(track.nPointNum, track.stuPoints));
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_FLOATING_OBJECT_DETECTION_INFO>("FloatingObjectDetection"),
    EventOf<DEV_EVENT_SHIP_DETECTION_INFO>("ShipDetection"),
    EventOf<DEV_EVENT_AIRPLANE_DETECT_INFO>("AirplaneDetect"),
    EventOf<DEV_EVENT_WATER_LEVEL_DETECTION_INFO>("WaterLevelDetection"),
};
const std::span<const EventRow> kWaterEvents = kRows;

}  // namespace kt::smartevents
