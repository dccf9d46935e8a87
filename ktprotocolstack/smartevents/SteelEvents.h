// Scrap steel, torpedo ladles, tanks, signal lights.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO : GroupedEvent
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
    int32_t nIndexInData;
    char szChannelId[260];
};
void Fields(Io& io, NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO& r);
using NET_DEV_EVENT_LEDSCREEN_NOTLIGHTUP_DETECTION_INFO = NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO;
using NET_DEV_EVENT_SIGNAL_LIGHTOFF_DETECTION_INFO = NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO;
using NET_DEV_EVENT_SIGNAL_LIGHT_ALWAYSON_DETECTION_INFO = NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO;
using NET_DEV_EVENT_SIGNAL_LIGHT_BLOCKING_DETECTION_INFO = NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO;
using NET_DEV_EVENT_SIGNAL_LIGHT_FLASHYELLOW_DETECTION_INFO = NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO;
using NET_DEV_EVENT_SIGNAL_LIGHT_NOBRIGHT_DETECTION_INFO = NET_DEV_EVENT_SIGNAL_LIGHT_ON_DETECTION_INFO;

struct ScrapImage
{
    int32_t nIndexInData;
    int32_t nWidth;
    int32_t nHeight;
    char szImageID[42];
};
void Fields(Io& io, ScrapImage& r);

struct SteelStatistics
{
    int32_t nType;
    int32_t nSubType;
    int32_t nNum;
    float fNumRatio;
    float fAreaRatio;
    int32_t nArea;
};
void Fields(Io& io, SteelStatistics& r);

inline constexpr const char* kScrapCrossings[] = {"", "null", "Enter", "Leave", "Both"};
using ScrapCrossing = Named<kScrapCrossings>;

struct ScrapEvent : GroupedEvent
{
    uint32_t dwRuleID;
    int32_t nValueNum;
    ShortPoint stuValue[30];
    ScrapCrossing emCross;
    ScrapImage stuOrgImage;
    ScrapImage stuRenderImage;
};
void Fields(Io& io, ScrapEvent& r);

struct DEV_EVENT_SCRAPSTEEL_DETECT_INFO : ScrapEvent
{
    uint32_t dwSequence;
    char szPlateNum[32];
    char szPlateChannelCode[48];
    int32_t nScrapsteelState;
    float fConsistConfidence;
    float fSimilarity;
    int32_t nScrapsteelType;
    int32_t nStatisticsNum;
    SteelStatistics stuStatistics[32];
};
void Fields(Io& io, DEV_EVENT_SCRAPSTEEL_DETECT_INFO& r);

struct DEV_EVENT_SCRAPSTEEL_DANGER_DETECT_INFO : ScrapEvent
{
    EventObjectEx stuObjects[128];
    int32_t nObjectsNum;
};
void Fields(Io& io, DEV_EVENT_SCRAPSTEEL_DANGER_DETECT_INFO& r);

struct DEV_EVENT_TORPEDO_DETECT_INFO : GroupedEvent
{
    EventObjectEx stuObject;
    UIntPair stuDetectRegion[20];
    uint32_t dwPresetID;
    int32_t nSequence;
    char szTorpedoNumber[128];
    float fTemp;
    int32_t nTempUnit;
    BOOL bIsOverTemp;
    Rect stuBoundingBox;
    uint32_t dwAlarmState;
};
void Fields(Io& io, DEV_EVENT_TORPEDO_DETECT_INFO& r);

struct DEV_EVENT_SILICON_FIRE_PUTTER_DETECTION_INFO : GroupedEvent
{
    uint32_t dwRuleID;
    uint32_t dwSequence;
    ImageInfoWithId stuSceneImage;
    KT_MSG_OBJECT stuObject[128];
    int32_t nObjectNum;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
};
void Fields(Io& io, DEV_EVENT_SILICON_FIRE_PUTTER_DETECTION_INFO& r);

struct TankEvent : GroupedEvent
{
    uint32_t dwObjectID;
    uint32_t dwRuleID;
    uint32_t dwCurrentRatio;
};
void Fields(Io& io, TankEvent& r);
using DEV_EVENT_TANK_DUMPING_DETECTION_INFO = TankEvent;
using DEV_EVENT_TANK_OVERFLOW_DETECTION_INFO = TankEvent;

struct DEV_EVENT_TANK_CAPACITY_DETECTION_INFO : TankEvent
{
    TankStatus emTankStatus;
};
void Fields(Io& io, DEV_EVENT_TANK_CAPACITY_DETECTION_INFO& r);

struct DEV_EVENT_GAS_TANK_DETECTION_INFO : GroupedEvent
{
    int32_t nRuleID;
    EventObjectEx stuObject;
    EventObjectEx stuObjects[100];
    int32_t nObjectsNum;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nCount;
    int32_t nLevel;
    uint32_t dwPresetID;
    char szPresetName[64];
    GpsInfo stuGPS;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_GAS_TANK_DETECTION_INFO& r);

struct DEV_EVENT_VEHICLE_STATE_INFO : GroupedEvent
{
    uint32_t dwACK;
    char szStatus[32];
    char szTaskID[64];
    uint32_t dwOilTankage;
    uint32_t dwCurrentFuel;
    uint32_t dwConsumptionOil;
    uint32_t dwTotalUsedFuel;
    uint32_t dwTotalDistance;
    int32_t nServiceDistance;
    int32_t nAlarmFlag;
    int32_t nCurrentGear;
    uint32_t dwSpeed;
    int32_t nCoverStatus;
    int32_t nLiftStatus;
    int32_t nLoadStatus;
    GpsInfo stuGPS;
};
void Fields(Io& io, DEV_EVENT_VEHICLE_STATE_INFO& r);

}  // namespace kt::smartevents
