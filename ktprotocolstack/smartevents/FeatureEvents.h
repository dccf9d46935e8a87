// What people and vehicles look like; roads that are blocked; readings.
#pragma once

#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct NearDistanceDetectionEventInfo
{
    int32_t nChannelID;
    char szName[128];
    uint32_t dwReserved;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nAction;
    int32_t emClass;
    uint8_t byReserved2[2176];
};
void Fields(Io& io, NearDistanceDetectionEventInfo& r);

struct FeatureEvent
{
    int32_t nChannelID;
    char szName[128];
    uint32_t dwReserved;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    GroupUnread stuGroup;
    int32_t nAction;
    char szFilePath[260];
    int32_t emSex;
    uint8_t byAge;
    uint8_t byCall;
    uint8_t byHat;
    uint8_t byBag;
    uint8_t byUmbrella;
    uint8_t byGlasses;
    int32_t emEmotion;
    Color stuUpperBodyColor;
    Color stuLowerBodyColor;
    uint8_t byReserved2[256];
    Rect stuBoundingBox;
    char szImagePath[260];
    int32_t nWidth;
    int32_t nHeight;
    uint8_t byReserved3[256];
    int32_t nRepeat;
    uint32_t dwFlags;
    uint8_t byReserved4[1024];
};
void Fields(Io& io, FeatureEvent& r);

struct NonMotorFeatureEventInfo : FeatureEvent
{
    char szPlateNumber[32];
};
void Fields(Io& io, NonMotorFeatureEventInfo& r);

struct DEV_EVENT_TUMBLE_DETECTION_INFO
{
    int32_t nChannelID;
    char szName[128];
    int32_t nAction;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint32_t dwUTCMS;
    int32_t emClass;
    uint32_t dwObjectID;
    char szObjectType[16];
    Rect stuBoundingBox;
    char szSerialUUID[22];
    ImageBlock stuSceneImage;
    uint8_t byReserved[56];
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved2[1020];
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
    uint8_t byReserved3[840];
};
void Fields(Io& io, DEV_EVENT_TUMBLE_DETECTION_INFO& r);

struct RoadConstructionEventInfo
{
    int32_t nChannelID;
    char szName[128];
    uint32_t dwReserved;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nAction;
    int32_t emClass;
    int64_t nBoundingBox[4];
    uint8_t byReserved2[512];
};
void Fields(Io& io, RoadConstructionEventInfo& r);

struct PanoramaShotEventInfo
{
    int32_t nChannelID;
    char szStationID[64];
    char szPictureID[128];
    QX_DateTimeEx stuTime;
    int32_t nPitch;
    int32_t nHeading;
    int32_t emTriggerSource;
    uint32_t dwFSID;
    Rect stuBoundingBox;
    uint8_t byReserved[1024];
};
void Fields(Io& io, PanoramaShotEventInfo& r);

struct ShootingScoreRecognitionEventInfo : EventInfoHeader
{
    GroupUnread stuGroup;
    uint8_t nAction;
    ShortPoint stuDetectRegion;
    int32_t nBulletHolesNum;
    ScoredObject stuBulletHoles[10];
    uint8_t nRepeat;
    uint32_t dwFlags;
    uint8_t byReserved[1024];
};
void Fields(Io& io, ShootingScoreRecognitionEventInfo& r);

struct TrafficFccEventInfo
{
    int32_t nChannelID;
    char szName[128];
    int32_t nTriggerID;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nNum;
    int32_t nLitre;
    int32_t emFuelType;
    int32_t nMoney;
    char szText[16];
    char szTime[32];
    int32_t nOffset;
    int32_t nLength;
    uint16_t wWidth;
    uint16_t wHeight;
    uint8_t byReserved[1024];
};
void Fields(Io& io, TrafficFccEventInfo& r);

struct TransfiniteEventInfo : EventInfoHeader
{
    GroupUnread stuGroup;
    uint8_t nAction;
    char szText[16];
    char szTime[20];
    double dbLong;
    double dbWidth;
    double dbHeight;
    char szViolationCode[16];
    char szDescribe[132];
    uint8_t nRepeat;
    uint32_t dwFlags;
    uint8_t byReserved[4100];
};
void Fields(Io& io, TransfiniteEventInfo& r);

struct TrafficEleTagInfoEventInfo
{
    int32_t nChannelID;
    char szName[128];
    uint32_t dwReserved;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nAction;
    RfidEleTagInfo stuRFIDEleTagInfo;
    int32_t nLinkChannelNum;
    int32_t nLinkChannel[16];
    uint8_t byReserved2[960];
};
void Fields(Io& io, TrafficEleTagInfoEventInfo& r);

}  // namespace kt::smartevents
