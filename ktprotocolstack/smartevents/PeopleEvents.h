// People who smoke, phone, walk or carry.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct HabitEvent : GroupedEvent
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    uint32_t dwPresetID;
};
void Fields(Io& io, HabitEvent& r);

struct PhoneCallDetectEventInfo : HabitEvent
{
    uint32_t dwRuleID;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[128];
    int32_t nSerialNum;  // of "Objects", or else of "Object"
    char szSerialUUID[128][22];
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
    char szUserName[32];
};
void Fields(Io& io, PhoneCallDetectEventInfo& r);
using DEV_EVENT_PHONECALL_DETECT_INFO = PhoneCallDetectEventInfo;  // as the result of an analysis

struct SmokingDetectEventInfo : HabitEvent
{
    char szSerialUUID[22];
    ImageBlock stuSceneImage;
    char szUserName[32];
};
void Fields(Io& io, SmokingDetectEventInfo& r);
using DEV_EVENT_SMOKING_DETECT_INFO = SmokingDetectEventInfo;  // as the result of an analysis

struct WalkEvent : SmartEvent
{
    SceneClass emClass;
    int32_t nPresetID;
};
void Fields(Io& io, WalkEvent& r);

struct WalkDetectionEventInfo : WalkEvent
{
};

struct BackToDetectionEventInfo : WalkEvent
{
};

struct LeHeadDetectionEventInfo : SmartEvent
{
};

struct PramDetectionEventInfo : GroupedEvent
{
    SceneClass emClass;
    uint32_t dwRuleID;
    uint32_t dwPresetID;
    KT_MSG_OBJECT stuObjects[128];
    int32_t nObjectsNum;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
};
void Fields(Io& io, PramDetectionEventInfo& r);
using BigBaggageDetectionEventInfo = PramDetectionEventInfo;
using TicketEvadeDetectionEventInfo = PramDetectionEventInfo;

}  // namespace kt::smartevents
