// What spoils a street: rubbish, goods, dirt.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct StreetEvent
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    GroupOrZeroUnsigned stuGroup;
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    KT_MSG_OBJECT stuObjects[200];
    int32_t nObjectsNum;
    int32_t emClass;
    int32_t nPresetID;
    char szPresetName[64];
    uint32_t dwViolationDuration;
    char szSourceID[32];
    uint32_t dwFlags;
};
void Fields(Io& io, StreetEvent& r);

struct DEV_EVENT_HOLD_UMBRELLA_INFO : StreetEvent
{
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, DEV_EVENT_HOLD_UMBRELLA_INFO& r);

struct DEV_EVENT_GARBAGE_EXPOSURE_INFO : StreetEvent
{
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, DEV_EVENT_GARBAGE_EXPOSURE_INFO& r);

struct DEV_EVENT_DUSTBIN_OVERFLOW_INFO : StreetEvent
{
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    uint32_t dwRuleId;
    char szRuleName[128];
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, DEV_EVENT_DUSTBIN_OVERFLOW_INFO& r);

struct DEV_EVENT_DOOR_FRONT_DIRTY_INFO : StreetEvent
{
    char szShopAddress[256];
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, DEV_EVENT_DOOR_FRONT_DIRTY_INFO& r);

struct DEV_EVENT_STREET_SUNCURE_INFO : StreetEvent
{
    char szShopAddress[64];
};
void Fields(Io& io, DEV_EVENT_STREET_SUNCURE_INFO& r);

struct DEV_EVENT_OUTDOOR_AD_INFO : StreetEvent
{
    char szShopAddress[64];
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, DEV_EVENT_OUTDOOR_AD_INFO& r);

struct DEV_EVENT_FLOW_BUSINESS_INFO
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    GroupOrZeroUnsigned stuGroup;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    char szPresetName[64];
    int32_t emClass;
    uint32_t dwPresetID;
    uint32_t dwViolationDuration;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[200];
    char szSourceID[32];
    uint32_t dwFlags;
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, DEV_EVENT_FLOW_BUSINESS_INFO& r);

struct DEV_EVENT_MATERIALS_STAY_INFO
{
    int32_t nChannelID;
    uint32_t dwEventID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    GroupOrZeroUnsigned stuGroup;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    char szPresetName[64];
    int32_t emClass;
    uint32_t dwPresetID;
};
void Fields(Io& io, DEV_EVENT_MATERIALS_STAY_INFO& r);

}  // namespace kt::smartevents
