// What crosses lines and regions, gathers, wanders, parks or is left behind, and what is wrong with the picture.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/Names.h"
#include "ktprotocolstack/smartevents/ReadMore.h"
#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct CrossHumanInfo
{
    uint32_t dwObjectID;
    int32_t nUniformStyle;
    Rect stuBoundingBox;
    Rect stuOriginalBoundingBox;
};
void Fields(Io& io, CrossHumanInfo& human);

struct EventTrack
{
    int32_t nPointNum;
    ShortPoint stuPoints[20];
};
void Convert(Io& at, EventTrack& track);

inline constexpr const char* kUpDownGoing[] = {"", "UpGoing", "DownGoing"};
using UpDownGoing = Named<kUpDownGoing, 0, ElseSize>;

struct CrossLineEvent : SmartEvent, WithGroupUnread
{
    ShortPoint stuDetectLine[20];
    int32_t nDetectLineNum;
    ShortPoint stuTrack[20];
    int32_t nTrackNum;
    LineDirection::Byte emDirection;
    SceneClass emClass;
    int32_t nPresetID;
    ImageInfo stuSceneImage;
    int32_t nHumansNum;
    CrossHumanInfo stuHumans[100];
    uint32_t dwRuleID;
    int32_t nLevel;
    int32_t nPosition[3];  // pan, tilt, zoom
    uint32_t dwVisibleHFOV;
    uint32_t dwVisibleVFOV;
    uint32_t dwCurChannelHFOV;
    uint32_t dwCurChannelVFOV;
    int32_t nCarMirrorStatus;
    int32_t nCarLightStatus;
    int32_t nBoatObjectsNum;
    BoatObject stuBoatObjects[100];
    UpDownGoing emUpDownGoing;
};
void Fields(Io& io, CrossLineEvent& r);

struct DEV_EVENT_CROSSLINE_INFO : CrossLineEvent
{
    KT_MSG_OBJECT stuObject;
    char szEventLongID[52];
};
void Fields(Io& io, DEV_EVENT_CROSSLINE_INFO& r);

struct DEV_EVENT_CROSSLINE_EX_INFO : CrossLineEvent, WithSize<DEV_EVENT_CROSSLINE_EX_INFO>
{
    EventObjectWithPerson stuObject;
    int32_t nObjectsNum;
    Owned<EventObjectWithPerson> pstuObjects;
};
void Fields(Io& io, DEV_EVENT_CROSSLINE_EX_INFO& r);

inline constexpr const char* kRegionDirections[] = {"Enter", "Leave", "Appear", "Disappear"};
using RegionDirection = Named<kRegionDirections, 0, NoCase>;

using CrossRegionAction = Named<kCrossRegionActions, 0, NoCase>;

struct DEV_EVENT_CROSSREGION_INFO : TrafficEvent, WithGroupUnread
{
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    ShortPoint stuTrack[20];
    int32_t nTrackNum;
    RegionDirection::Byte emDirection;
    CrossRegionAction::Byte emAction;
    int32_t nCargoChannelInfoNum;
    float fCargoChannelInfo[8];
    char szEventLongID[52];
    uint32_t dwRuleID;
    int32_t nPosition[3];  // pan, tilt, zoom
    uint32_t dwVisibleHFOV;
    uint32_t dwVisibleVFOV;
    uint32_t dwCurChannelHFOV;
    uint32_t dwCurChannelVFOV;
    char szRealEventType[32];
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[16];
    int32_t nTracksNum;
    EventTrack stuTracks[16];
    SceneClass emClass;
    int32_t nPresetID;
    ImageInfo stuSceneImage;
    int32_t nHumansNum;
    CrossHumanInfo stuHumans[100];
    int32_t nTriggerType;
    int32_t nAbsPosition[3];
    int32_t nHFovValue;
    double dbFocusPosition;
    int32_t nBoatObjectsNum;
    BoatObject stuBoatObjects[100];
    Owned<EventObjectEx> pstuObjectEx;
    Owned<EventObjectEx> pstuObjectsEx;  // as many as stuObjects
    Owned<EventObjectEx> pstuVehicleEx;
};
void Fields(Io& io, DEV_EVENT_CROSSREGION_INFO& r);

struct DEV_EVENT_RIOTER_DETECTION_INFO : SmartEvent, WithGroupUnread
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[16];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    char szEventLongID[52];
    char szSourceID[32];
    BOOL bSceneImage;
    Owned<SCENE_IMAGE_INFO_EX> pstuSceneImage;
};
void Fields(Io& io, DEV_EVENT_RIOTER_DETECTION_INFO& r);

struct DEV_EVENT_LEFT_DETECTION_INFO : SmartEvent, WithGroupUnread, WithVideoPath
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    int16_t nPresetID;
    char szPresetName[64];
    char szEventLongID[52];
    GpsPosition stuGPS;
    SCENE_IMAGE_INFO_EX stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_LEFT_DETECTION_INFO& r);

struct DEV_EVENT_PARKING_DETECTION_INFO : SmartEvent, WithGroupUnread
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    char szEventLongID[52];
    char szCustomParkNo[64];
    int32_t nPosition[3];  // pan, tilt, zoom
    uint32_t dwCurChannelHFOV;
    uint32_t dwCurChannelVFOV;
    SCENE_IMAGE_INFO_EX stuSceneImage;
    int32_t nBoatObjectsNum;
    BoatObject stuBoatObjects[100];
};
void Fields(Io& io, DEV_EVENT_PARKING_DETECTION_INFO& r);

struct DEV_EVENT_WANDER_DETECTION_INFO : SmartEvent, WithGroupUnread
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[16];
    int32_t nTracksNum;
    EventTrack stuTracks[16];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    int16_t nPresetID;
    char szPresetName[64];
    char szEventLongID[52];
    PtzPosition stuPostion;
    uint32_t dwCurChannelHFOV;
    uint32_t dwCurChannelVFOV;
    BOOL bSceneImage;
    Owned<SCENE_IMAGE_INFO_EX> pstuSceneImage;
};
void Fields(Io& io, DEV_EVENT_WANDER_DETECTION_INFO& r);

inline constexpr NamedNumber kAbnormalTypes[] = {
    {"Loss", 0},          {"Frozen", 1},          {"Blind", 2},       {"SceneChange", 3},  {"Dark", 4},
    {"Light", 5},         {"Unbalance", 6},       {"Noise", 7},       {"Striation", 8},    {"Blur", 9},
    {"Contrast", 10},     {"Motion", 11},         {"Filckering", 12}, {"Color", 13},       {"UnFocus", 14},
    {"OverExposure", 15}, {"DramaticChange", 16}, {"SnowNoise", 17},  {"NoVideoData", 18}, {"Cover", 2}};
using AbnormalType = Named<kAbnormalTypes>;

struct DEV_EVENT_VIDEO_ABNORMAL_DETECTION_INFO : SmartEvent, WithGroupUnread
{
    AbnormalType::Byte emType;
    SceneClass emClass;
    SCENE_IMAGE_INFO_EX stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_VIDEO_ABNORMAL_DETECTION_INFO& r);

struct DEV_EVENT_MOVE_DETECTION_INFO : SmartEvent, WithGroupUnread
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nTrackNum;
    ShortPoint stuTrack[20];
    SceneClass emClass;
    char szEventLongID[52];
    int32_t nAnimalsNum;
    Owned<AnimalObject> pstuAnimals;
    int32_t nObjectsNum;
    Owned<EventObjectWithPerson> pstuObjects;
};
void Fields(Io& io, DEV_EVENT_MOVE_DETECTION_INFO& r);

constexpr int32_t kCrossLineEx = 337;  // the code of "CrossLineDetection" with persons
bool IsCrossLineWithPersons(const Value& data);

}  // namespace kt::smartevents
