// What spoils a street: rubbish, goods, dirt.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct StreetEvent : SmartEvent, WithUnsignedGroup
{
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    KT_MSG_OBJECT stuObjects[200];
    int32_t nObjectsNum;
    SceneClass emClass;
    int32_t nPresetID;
    char szPresetName[64];
    uint32_t dwViolationDuration;
    char szSourceID[32];
    char szShopAddress[256];
};
void Fields(Io& io, StreetEvent& r);
using DEV_EVENT_HUDDLE_MATERIAL_INFO = StreetEvent;

struct DEV_EVENT_HOLD_UMBRELLA_INFO : StreetEvent
{
};

struct DEV_EVENT_GARBAGE_EXPOSURE_INFO : StreetEvent
{
};

struct DEV_EVENT_DUSTBIN_OVERFLOW_INFO : StreetEvent
{
    uint32_t dwRuleId;
    char szRuleName[128];
};
void Fields(Io& io, DEV_EVENT_DUSTBIN_OVERFLOW_INFO& r);

struct DEV_EVENT_DOOR_FRONT_DIRTY_INFO : StreetEvent
{
};

struct DEV_EVENT_STREET_SUNCURE_INFO : StreetEvent
{
};

struct DEV_EVENT_OUTDOOR_AD_INFO : StreetEvent
{
};

struct DEV_EVENT_FLOW_BUSINESS_INFO : SmartEvent, WithUnsignedGroup
{
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    char szPresetName[64];
    SceneClass emClass;
    uint32_t dwPresetID;
    uint32_t dwViolationDuration;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[200];
    char szSourceID[32];
};
void Fields(Io& io, DEV_EVENT_FLOW_BUSINESS_INFO& r);

struct DEV_EVENT_MATERIALS_STAY_INFO : SmartEvent, WithUnsignedGroup
{
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    char szPresetName[64];
    SceneClass emClass;
    uint32_t dwPresetID;
};
void Fields(Io& io, DEV_EVENT_MATERIALS_STAY_INFO& r);

}  // namespace kt::smartevents
