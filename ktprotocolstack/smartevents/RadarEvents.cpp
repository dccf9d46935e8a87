#include "ktprotocolstack/smartevents/RadarEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {
namespace {

constexpr int32_t kWaterScenes[] = {0, 1, 2, 3, 4};

}  // namespace

void Fields(Io& io, RadarTarget& r)
{
    io("ObjectID", r.dwObjectID)("ObjectType", r.emObjectType);
}

void Fields(Io& io, RadarCard& r)
{
    io("CardId", r.szCardId);
}

void Fields(Io& io, DEV_EVENT_RADAR_LINE_DETECTION_INFO& r)
{
    io("RuleID", r.dwRuleID)("Class", r.emClass)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("PresetID", r.dwPresetID)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("SceneImage", r.stuSceneImage)("AlarmLevel", r.szAlarmLevel)("AlarmChannel", r.nAlarmChannel);
    io("SceneImageEx", List{r.nSceneImageExNum, r.stuSceneImageEx});
    io("AlarmType", r.emAlarmType);
}

void Fields(Io& io, DEV_EVENT_RADAR_REGION_DETECTION_INFO& r)
{
    Fields(io, static_cast<DEV_EVENT_RADAR_LINE_DETECTION_INFO&>(r));
    io("RFIDCardInfo", List{r.nRFIDCardInfoNum, r.stuRFIDCardInfo})("Speed", r.nSpeed)("TrackID", r.nTrackID);
    io("ObjectType", r.nObjectType)("AlarmFlag", r.nAlarmFlag)("Longitude", r.nLongitude)("Latitude", r.nLatitude);
    io("UpDownGoing", r.nUpDownGoing)("Distance", r.nDistance)("Angle", r.nAngle)("TargetUUID", r.szTargetUUID);
}

void Fields(Io& io, DEV_EVENT_AUDIO_INTENSITY_INFO& r)
{
    io.At("BrivanoAudioIntensity")("Type", r.szType)("Msg", r.szMsg);
}

void Fields(Io& io, DEV_EVENT_FOG_DETECTION_INFO& r)
{
    IntegerGroupFields(io, r);
    io("Class", r.emClass)("PresetID", r.nPresetID)("PresetName", r.szPresetName);
    io("EventType", r.emEventType);
    io.At("Fog")("FogLevel", r.emFogLevel);
}

void Fields(Io& io, DEV_EVENT_WATER_STAGE_MONITOR_INFO& r)
{
    io("RuleID", r.dwRuleID)("Class", r.emClass);
    io("SceneType", Lenient{Numbers{r.nSceneType, kWaterScenes}});
    io("Mark", r.dbMark)("CrossPoint", r.stuCrossPoint);
    io.At("Mask")("ColNum", r.nColNum)("Offset", r.nOffset)("Length", r.nLength);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_RADAR_LINE_DETECTION_INFO>("RadarLineDetection"),
    EventOf<DEV_EVENT_RADAR_REGION_DETECTION_INFO>("RadarRegionDetection"),
    EventOf<DEV_EVENT_AUDIO_INTENSITY_INFO>("AudioIntensity"),
    EventOf<DEV_EVENT_FOG_DETECTION_INFO>("FogDetection"),
    EventOf<DEV_EVENT_WATER_STAGE_MONITOR_INFO>("WaterStageMonitor"),
};
const std::span<const EventRow> kRadarEvents = kRows;

}  // namespace kt::smartevents
