// What people and things do within a region.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct CrossFenceDetectionEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    int32_t nUpstairsLineNum;
    ShortPoint stuUpstairsLine[20];
    int32_t nDownstairsLineNum;
    ShortPoint stuDownstairsLine[20];
    int32_t nTrackNum;
    ShortPoint stuTrack[20];
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t emDirection;
    uint8_t byReserved[1];
    uint8_t nRepeat;
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    int32_t nPresetID;
    uint8_t byReserved2[124];
    EventImageInfo stuImages[32];
    int32_t nImageNum;
    BOOL bRealUTC;
    uint32_t dwReserved3;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved4[1636];
};
void Fields(Io& io, CrossFenceDetectionEventInfo& r);

struct RunDetectionEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    uint32_t dwReserved;
    double dbSpeed;
    double dbTriggerSpeed;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nTrackNum;
    ShortPoint stuTrack[20];
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t emRunType;
    uint8_t byReserved2[1];
    uint8_t nRepeat;
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    uint8_t byReserved3[132];
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    BOOL bRealUTC;
    uint32_t dwReserved4;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved5[1624];
};
void Fields(Io& io, RunDetectionEventInfo& r);

struct RetrogradeDetectionEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    int32_t nTrackNum;
    ShortPoint stuTrack[20];
    int32_t nDirectionNum;
    ShortPoint stuDirection[20];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    uint8_t byReserved2[132];
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    BOOL bRealUTC;
    uint32_t dwReserved3;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved4[1624];
};
void Fields(Io& io, RetrogradeDetectionEventInfo& r);

struct DEV_EVENT_DENSITYDETECTION_INFO : EventInfoHeader
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[16];
    uint8_t byReserved[48];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint8_t byReserved2[272];
    int32_t emClass;
    uint8_t byReserved3[128];
    int32_t nUnit;
    int32_t nValue;
    uint32_t dwReserved4;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    uint8_t byReserved5[604];
};
void Fields(Io& io, DEV_EVENT_DENSITYDETECTION_INFO& r);

struct ObjectTrack
{
    int32_t nPointNum;
    ShortPoint stuPoints[20];
};

void Convert(Io& at, ObjectTrack& track);

struct InRegionDetectionEventInfo : EventInfoHeader
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[16];
    int32_t nTracksNum;
    ObjectTrack stuTracks[16];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    uint32_t dwFlags;
    uint8_t byReserved2[1016];
};
void Fields(Io& io, InRegionDetectionEventInfo& r);

struct TakenAwayDetectionEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    uint8_t byReserved2[128];
    int16_t nPresetID;
    char szPresetName[64];
    char szEventLongID[52];
    uint8_t byReserved3[82];
    EventImageInfo stuImages[32];
    int32_t nImageNum;
    BOOL bRealUTC;
    uint32_t dwReserved4;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved5[1444];
};
void Fields(Io& io, TakenAwayDetectionEventInfo& r);

struct PrisonerRiseDetectionEventInfo : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    EventGroupInfo stuGroup;
    uint32_t dwReserved;
    double dbInitialUTC;
    uint8_t nAction;
    uint8_t byReserved2[2];
    uint8_t nRepeat;
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    uint8_t byReserved3[128];
    char szSerialUUID[22];
    uint8_t byReserved4[2];
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    uint8_t byReserved5[580];
};
void Fields(Io& io, PrisonerRiseDetectionEventInfo& r);

struct QueueDetectionEventInfo : EventInfoHeader
{
    EventGroupInfo stuGroup;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    ShortPoint stuDetectLine[2];
    uint32_t dwEventCount;
    uint8_t byReserved2[1012];
};
void Fields(Io& io, QueueDetectionEventInfo& r);

struct AudioAbnormalDetectionEventInfo : EventInfoHeader
{
    EventGroupInfo stuGroup;
    int32_t nDecibel;
    int32_t nFrequency;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    uint32_t dwFlags;
    Resolution stuResolution;
    uint8_t byReserved2[1024];
};
void Fields(Io& io, AudioAbnormalDetectionEventInfo& r);

}  // namespace kt::smartevents
