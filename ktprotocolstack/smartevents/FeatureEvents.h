// What people and vehicles look like; roads that are blocked; readings.
#pragma once

#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct NearDistanceDetectionEventInfo : SmartEvent
{
    SceneClass emClass;
};
void Fields(Io& io, NearDistanceDetectionEventInfo& r);

struct PersonFeatureEventInfo : SmartEvent, WithGroupUnread, WithFilePath
{
    Sex emSex;
    uint8_t byAge;
    uint8_t byCall;
    uint8_t byHat;
    uint8_t byBag;
    uint8_t byUmbrella;
    uint8_t byGlasses;
    PersonEmotion emEmotion;
    Color stuUpperBodyColor;
    Color stuLowerBodyColor;
    Rect stuBoundingBox;
    char szImagePath[260];
    int32_t nWidth;
    int32_t nHeight;
};
void Fields(Io& io, PersonFeatureEventInfo& r);

struct NonMotorFeatureEventInfo : PersonFeatureEventInfo
{
    char szPlateNumber[32];
};
void Fields(Io& io, NonMotorFeatureEventInfo& r);

struct DEV_EVENT_TUMBLE_DETECTION_INFO : SmartEvent
{
    uint32_t dwUTCMS;
    SceneClass emClass;
    uint32_t dwObjectID;
    char szObjectType[16];
    Rect stuBoundingBox;
    char szSerialUUID[22];
    ImageBlock stuSceneImage;
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
};
void Fields(Io& io, DEV_EVENT_TUMBLE_DETECTION_INFO& r);

struct RoadConstructionEventInfo : SmartEvent
{
    SceneClass emClass;
    int64_t nBoundingBox[4];
};
void Fields(Io& io, RoadConstructionEventInfo& r);
using RoadBlockEventInfo = RoadConstructionEventInfo;

inline constexpr const char* kTriggerSources[] = {"", "PtzPreset", "FireWarning", "MoveAbsolutely"};
using TriggerSource = Named<kTriggerSources>;

struct PanoramaShotEventInfo : SmartEvent
{
    char szStationID[64];
    char szPictureID[128];
    QX_DateTimeEx stuTime;
    int32_t nPitch;
    int32_t nHeading;
    TriggerSource emTriggerSource;
    uint32_t dwFSID;
    Rect stuBoundingBox;
};
void Fields(Io& io, PanoramaShotEventInfo& r);

struct ShootingScoreRecognitionEventInfo : SmartEvent, WithGroupUnread
{
    ShortPoint stuDetectRegion;
    int32_t nBulletHolesNum;
    ScoredObject stuBulletHoles[10];
};
void Fields(Io& io, ShootingScoreRecognitionEventInfo& r);

inline constexpr const char* kFuelTypes[] = {"",   "98#", "97#",  "95#",  "93#",  "90#", "10#",
                                             "5#", "0#",  "-10#", "-20#", "-35#", "-50#"};
using FuelType = Named<kFuelTypes, 0, NoCase>;

struct TrafficFccEventInfo : SmartEvent
{
    int32_t nTriggerID;
    int32_t nNum;
    int32_t nLitre;
    FuelType emFuelType;
    int32_t nMoney;
    char szText[16];
    char szTime[32];
    int32_t nOffset;
    int32_t nLength;
    uint16_t wWidth;
    uint16_t wHeight;
};
void Fields(Io& io, TrafficFccEventInfo& r);

struct TransfiniteEventInfo : SmartEvent, WithGroupUnread
{
    char szText[16];
    char szTime[20];
    double dbLong;
    double dbWidth;
    double dbHeight;
    char szViolationCode[16];
    char szDescribe[132];
};
void Fields(Io& io, TransfiniteEventInfo& r);

struct TrafficEleTagInfoEventInfo : SmartEvent
{
    RfidEleTagInfo stuRFIDEleTagInfo;
    int32_t nLinkChannelNum;
    int32_t nLinkChannel[16];
};
void Fields(Io& io, TrafficEleTagInfoEventInfo& r);

}  // namespace kt::smartevents
