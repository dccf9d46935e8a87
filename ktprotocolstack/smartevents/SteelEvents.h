// Scrap steel, torpedo ladles, tanks, signal lights.
#pragma once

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

struct ScrapEvent
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    char szClass[16];
    uint32_t dwRuleID;
    uint32_t dwUTCMS;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nValueNum;
    ShortPoint stuValue[30];
    int32_t emCross;
    ScrapImage stuOrgImage;
    ScrapImage stuRenderImage;
    EventImageInfo stuImages[32];
    int32_t nImageNum;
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

struct DEV_EVENT_TORPEDO_DETECT_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    char szClass[128];
    uint32_t dwGroupID;
    uint32_t dwCountInGroup;
    uint32_t dwIndexInGroup;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwUTCMS;
    uint32_t dwEventID;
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
    uint32_t dwFlags;
    ImageInfoWithId stuSceneImage;
    KT_MSG_OBJECT stuObject[128];
    int32_t nObjectNum;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
};
void Fields(Io& io, DEV_EVENT_SILICON_FIRE_PUTTER_DETECTION_INFO& r);

struct TankEvent
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    char szClass[16];
    uint32_t dwObjectID;
    uint32_t dwRuleID;
    QX_DateTimeEx stuUTC;
    uint32_t dwUTCMS;
    double dbPTS;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t dwCurrentRatio;
};
void Fields(Io& io, TankEvent& r);

struct DEV_EVENT_TANK_CAPACITY_DETECTION_INFO : TankEvent
{
    int32_t emTankStatus;
};
void Fields(Io& io, DEV_EVENT_TANK_CAPACITY_DETECTION_INFO& r);

struct DEV_EVENT_GAS_TANK_DETECTION_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    char szClass[128];
    int32_t nRuleID;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwUTCMS;
    uint32_t dwEventID;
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

struct DEV_EVENT_VEHICLE_STATE_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    char szClass[16];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint32_t dwUTCMS;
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
