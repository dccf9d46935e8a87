// Building sites, foreign objects on power lines and roads, and calls for help.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

// The objects are an inline array, so a record takes up room for all 128 of them even when
// nObjectsNum is 2. Pass it by reference, and stop at nObjectsNum when walking the array.
struct DEV_EVENT_BREAK_RULE_BUILDING_DETECTION_INFO : SmartEvent
{
    SceneClass emClass;
    ImageBlock stuSceneImage;
    PtzPosition stuPosition;
    uint32_t dwAngelH;
    uint32_t dwAngelV;
    Rect stuBoundingBox;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[128];
};
void Fields(Io& io, DEV_EVENT_BREAK_RULE_BUILDING_DETECTION_INFO& r);

struct ForeignMatterObject
{
    uint32_t dwObjectID;
    ObjectAction emAction;
    Rect stuBoundingBox;
};
void Fields(Io& io, ForeignMatterObject& r);

struct DEV_EVENT_POWER_LINE_FOREIGN_DETECTION_INFO : SmartEvent
{
    SceneClass emClass;
    int32_t nRuleID;
    int32_t nCount;
    int32_t nPresetID;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nForeignMatterObjectsNum;
    // Unlike stuDetectRegion, whose 20 points are part of the record, these objects sit behind an
    // owning handle whose type states no length. nForeignMatterObjectsNum is the bound to loop to.
    Owned<ForeignMatterObject> pstuForeignMatterObjects;
};
void Fields(Io& io, DEV_EVENT_POWER_LINE_FOREIGN_DETECTION_INFO& r);

struct DEV_EVENT_TRAFFIC_FLOW_OVER_INFO : SmartEvent, WithGroupUnread
{
    SceneClass emClass;
    uint32_t dwSequence;
    int32_t nLane;
    int32_t nVehicleNums;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_FLOW_OVER_INFO& r);

struct DEV_EVENT_TRUCK_NOT_CLEAN_FOR_VOTL_INFO : SmartEvent, WithGroupUnread
{
    SceneClass emClass;
    uint32_t dwSequence;
    KT_MSG_OBJECT stuObject;
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_TRUCK_NOT_CLEAN_FOR_VOTL_INFO& r);

struct DEV_EVENT_ROAD_OCCUPATION_BY_FOREIGN_OBJECT_INFO : SmartEvent, WithGroupUnread
{
    SceneClass emClass;
    uint32_t dwSequence;
};
void Fields(Io& io, DEV_EVENT_ROAD_OCCUPATION_BY_FOREIGN_OBJECT_INFO& r);

// Position matters: Invite is entry 1 and Hangup entry 2. Append new names at the end, so that the
// entries already there keep their index.
inline constexpr const char* kDoTalkActions[] = {"", "Invite", "Hangup"};
using DoTalkAction = Named<kDoTalkActions>;

// A table of its own, so equal positions mean different things: entry 1 is AnswerByZRN here but
// Invite in kDoTalkActions. Do not compare or copy the two by number.
inline constexpr const char* kHangupReasons[] = {"", "AnswerByZRN", "RefuseByZRN", "HangupByZRQ"};
using HangupReason = Named<kHangupReasons>;

struct DEV_EVENT_DO_TALK_ACTION_INFO : SmartEvent
{
    char szCallID[64];
    DoTalkAction emCallAction;
    int32_t nCallSrc;
    HangupReason emHangupReason;
};
void Fields(Io& io, DEV_EVENT_DO_TALK_ACTION_INFO& r);

}  // namespace kt::smartevents
