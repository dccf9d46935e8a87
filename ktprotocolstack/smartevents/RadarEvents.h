// What radars, microphones and gauges find: targets, loud sounds, fog and water.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct RadarTarget
{
    uint32_t dwObjectID;
    RadarObjectType emObjectType;
};
void Fields(Io& io, RadarTarget& r);

struct RadarCard
{
    char szCardId[24];
};
void Fields(Io& io, RadarCard& r);

struct DEV_EVENT_RADAR_LINE_DETECTION_INFO : SmartEvent, WithUnsignedGroup
{
    uint32_t dwRuleID;
    SceneClass emClass;
    int32_t nObjectsNum;
    RadarTarget stuObjects[100];
    uint32_t dwPresetID;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    ImageInfo stuSceneImage;
    char szAlarmLevel[16];
    int32_t nAlarmChannel;
    SCENE_IMAGE_INFO_EX stuSceneImageEx[10];
    int32_t nSceneImageExNum;
    RadarAlarmType emAlarmType;
};
void Fields(Io& io, DEV_EVENT_RADAR_LINE_DETECTION_INFO& r);

struct DEV_EVENT_RADAR_REGION_DETECTION_INFO : DEV_EVENT_RADAR_LINE_DETECTION_INFO
{
    int32_t nRFIDCardInfoNum;
    RadarCard stuRFIDCardInfo[256];
    int32_t nSpeed;
    int32_t nTrackID;
    int32_t nObjectType;
    int32_t nAlarmFlag;
    int32_t nLongitude;
    int32_t nLatitude;
    int32_t nUpDownGoing;
    int32_t nDistance;
    int32_t nAngle;
    char szTargetUUID[32];
};
void Fields(Io& io, DEV_EVENT_RADAR_REGION_DETECTION_INFO& r);

struct DEV_EVENT_AUDIO_INTENSITY_INFO : SmartEvent
{
    char szType[128];
    char szMsg[128];
};
void Fields(Io& io, DEV_EVENT_AUDIO_INTENSITY_INFO& r);

struct DEV_EVENT_FOG_DETECTION_INFO : GroupedEvent, WithIntegerGroup
{
    SceneClass emClass;
    int32_t nPresetID;
    char szPresetName[128];
    RealOrAlarm emEventType;
    FogLevel emFogLevel;
};
void Fields(Io& io, DEV_EVENT_FOG_DETECTION_INFO& r);

struct DEV_EVENT_WATER_STAGE_MONITOR_INFO : SmartEvent
{
    uint32_t dwRuleID;
    SceneClass emClass;
    int32_t nSceneType;
    double dbMark;
    ShortPoint stuCrossPoint;
    int32_t nColNum;
    int32_t nOffset;
    int32_t nLength;
};
void Fields(Io& io, DEV_EVENT_WATER_STAGE_MONITOR_INFO& r);

}  // namespace kt::smartevents
