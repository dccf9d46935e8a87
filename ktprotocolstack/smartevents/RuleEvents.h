// What crosses lines and regions, gathers, wanders, parks or is left behind, and what is wrong with the picture.
#pragma once

#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"
#include "ktprotocolstack/smartevents/ReadMore.h"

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

struct DEV_EVENT_CROSSLINE_INFO : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    GroupUnread stuGroup;
    ShortPoint stuDetectLine[20];
    int32_t nDetectLineNum;
    ShortPoint stuTrack[20];
    int32_t nTrackNum;
    uint8_t nAction;
    uint8_t emDirection;
    uint8_t nRepeat;
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    int32_t nPresetID;
    char szEventLongID[52];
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
    int32_t nImageNum;
    Owned<EventImageInfo> pstuImages;
    int32_t nCarMirrorStatus;
    int32_t nCarLightStatus;
    int32_t nBoatObjectsNum;
    BoatObject stuBoatObjects[100];
    int32_t emUpDownGoing;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[8];
};
void Fields(Io& io, DEV_EVENT_CROSSLINE_INFO& r);

struct DEV_EVENT_CROSSLINE_EX_INFO
{
    uint32_t dwSize;
    int32_t nChannelID;
    char szName[128];
    float dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    EventObjectWithPerson stuObject;
    GroupUnread stuGroup;
    ShortPoint stuDetectLine[20];
    int32_t nDetectLineNum;
    ShortPoint stuTrack[20];
    int32_t nTrackNum;
    uint8_t nAction;
    uint8_t emDirection;
    uint8_t nRepeat;
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t nObjectsNum;
    Owned<EventObjectWithPerson> pstuObjects;
    int32_t emClass;
    int32_t nPresetID;
    ImageInfo stuSceneImage;
    int32_t nHumansNum;
    CrossHumanInfo stuHumans[100];
    uint32_t dwRuleID;
    int32_t nLevel;
    int32_t nPosition[3];
    uint32_t dwVisibleHFOV;
    uint32_t dwVisibleVFOV;
    uint32_t dwCurChannelHFOV;
    uint32_t dwCurChannelVFOV;
    int32_t nImageNum;
    Owned<EventImageInfo> pstuImages;
    int32_t nCarMirrorStatus;
    int32_t nCarLightStatus;
    int32_t nBoatObjectsNum;
    BoatObject stuBoatObjects[100];
    int32_t emUpDownGoing;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[8];
};
void Fields(Io& io, DEV_EVENT_CROSSLINE_EX_INFO& r);

struct DEV_EVENT_CROSSREGION_INFO : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    GroupUnread stuGroup;
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    ShortPoint stuTrack[20];
    int32_t nTrackNum;
    uint8_t nAction;
    uint8_t emDirection;
    uint8_t emAction;
    uint8_t nRepeat;
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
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
    int32_t emClass;
    int32_t nPresetID;
    ImageInfo stuSceneImage;
    int32_t nHumansNum;
    CrossHumanInfo stuHumans[100];
    KT_MSG_OBJECT stuVehicle;
    int32_t nTriggerType;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nSequence;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    int32_t nAbsPosition[3];
    int32_t nHFovValue;
    double dbFocusPosition;
    int32_t nBoatObjectsNum;
    BoatObject stuBoatObjects[100];
    int32_t nImageNum;
    Owned<EventImageInfo> pstuImages;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[8];
    Owned<EventObjectEx> pstuObjectEx;
    Owned<EventObjectEx> pstuObjectsEx;  // as many as stuObjects
    Owned<EventObjectEx> pstuVehicleEx;
};
void Fields(Io& io, DEV_EVENT_CROSSREGION_INFO& r);

struct DEV_EVENT_RIOTER_DETECTION_INFO : EventInfoHeader
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[16];
    GroupUnread stuGroup;
    uint8_t nAction;
    uint8_t nRepeat;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    char szEventLongID[52];
    char szSourceID[32];
    EventImageInfo stuImages[32];
    int32_t nImageNum;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[8];
    BOOL bSceneImage;
    Owned<SCENE_IMAGE_INFO_EX> pstuSceneImage;
};
void Fields(Io& io, DEV_EVENT_RIOTER_DETECTION_INFO& r);

struct DEV_EVENT_LEFT_DETECTION_INFO : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    GroupUnread stuGroup;
    uint8_t nAction;
    uint8_t nRepeat;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    int16_t nPresetID;
    char szPresetName[64];
    char szEventLongID[52];
    GpsPosition stuGPS;
    char szVideoPath[256];
    SCENE_IMAGE_INFO_EX stuSceneImage;
    EventImageInfo stuImages[32];
    int32_t nImageNum;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[8];
};
void Fields(Io& io, DEV_EVENT_LEFT_DETECTION_INFO& r);

struct DEV_EVENT_PARKING_DETECTION_INFO : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    GroupUnread stuGroup;
    uint8_t nAction;
    uint8_t nRepeat;
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    char szEventLongID[52];
    char szCustomParkNo[64];
    int32_t nPosition[3];  // pan, tilt, zoom
    uint32_t dwCurChannelHFOV;
    uint32_t dwCurChannelVFOV;
    SCENE_IMAGE_INFO_EX stuSceneImage;
    EventImageInfo stuImages[32];
    int32_t nImageNum;
    int32_t nBoatObjectsNum;
    BoatObject stuBoatObjects[100];
    uint8_t byReserved[8];
};
void Fields(Io& io, DEV_EVENT_PARKING_DETECTION_INFO& r);

struct DEV_EVENT_WANDER_DETECTION_INFO : EventInfoHeader
{
    GroupUnread stuGroup;
    uint8_t nAction;
    uint8_t nRepeat;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[16];
    int32_t nTracksNum;
    EventTrack stuTracks[16];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    int16_t nPresetID;
    char szPresetName[64];
    char szEventLongID[52];
    PtzPosition stuPostion;
    uint32_t dwCurChannelHFOV;
    uint32_t dwCurChannelVFOV;
    EventImageInfo stuImages[32];
    int32_t nImageNum;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[8];
    BOOL bSceneImage;
    Owned<SCENE_IMAGE_INFO_EX> pstuSceneImage;
};
void Fields(Io& io, DEV_EVENT_WANDER_DETECTION_INFO& r);

struct DEV_EVENT_VIDEO_ABNORMAL_DETECTION_INFO : EventInfoHeader
{
    GroupUnread stuGroup;
    uint8_t nAction;
    uint8_t emType;  // 255: not given
    uint8_t nRepeat;
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    SCENE_IMAGE_INFO_EX stuSceneImage;
    EventImageInfo stuImages[32];
    int32_t nImageNum;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, DEV_EVENT_VIDEO_ABNORMAL_DETECTION_INFO& r);

struct DEV_EVENT_MOVE_DETECTION_INFO : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    GroupUnread stuGroup;
    uint8_t nAction;
    uint8_t nRepeat;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    int32_t nTrackNum;
    ShortPoint stuTrack[20];
    uint32_t dwEventCount;
    int32_t emClass;
    char szEventLongID[52];
    int32_t nAnimalsNum;
    Owned<AnimalObject> pstuAnimals;
    int32_t nObjectsNum;
    Owned<EventObjectWithPerson> pstuObjects;
    int32_t nImageNum;
    Owned<EventImageInfo> pstuImages;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[8];
};
void Fields(Io& io, DEV_EVENT_MOVE_DETECTION_INFO& r);

constexpr int32_t kCrossLineEx = 337;  // such a crossing is an event of its own
bool IsCrossLineWithPersons(const Value& data);

}  // namespace kt::smartevents
