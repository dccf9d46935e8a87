// What X-ray machines look for at each of their levels, and what they do when they find it.
#pragma once

#include "ktprotocolstack/traffic/XRayTypes.h"

namespace kt::traffic {

struct XRayGroupEventHandler
{
    int32_t alarmOutChannels[64];
    int32_t channelCount;
    BOOL alarmOutEnable;
    int32_t alarmOutLatch;
    BOOL messageEnable;
    BOOL voiceEnable;
    char audioFileName[256];
    BOOL moveStop;
    BOOL beepEnable;
};
void Fields(Io& io, XRayGroupEventHandler& r);

struct XRayDetectObject
{
    XRayObjectType type;
    BOOL enable;
    uint32_t detectThreshold;
    char typeName[32];  // of an unknown type
    Original original;
};
void Fields(Io& io, XRayDetectObject& r);

struct XRayObjectGroup
{
    XRayObjectType groupType;
    BOOL groupEnable;
    int32_t groupGrade;  // 0 to 2, -1: another
    int32_t groupColor;  // 0 to 7, -1: another
    XRayGroupEventHandler groupEventHandler;
    XRayDetectObject objects[64];
    int32_t objectCount;
    char groupTypeName[32];  // of an unknown type
    Original original;
};
void Fields(Io& io, XRayObjectGroup& r);

struct XRayDetectLevelCfg
{
    int32_t level;  // 0 to 7, -1: another
    int32_t defaultReferenceLevel;
    char name[128];
    XRayObjectGroup objectGroups[64];
    int32_t groupCount;
    int32_t slaveGroupCount;
    XRayObjectGroup slaveViewObjectGroups[64];
    Original original;
};
void Fields(Io& io, XRayDetectLevelCfg& r);

struct XRayMultiLevelDetectCfgInfo
{
    static constexpr bool kCallers = true;
    static constexpr auto Callers()
    {
        return std::tuple{&XRayMultiLevelDetectCfgInfo::levels, &XRayMultiLevelDetectCfgInfo::levelCount};
    }

    uint32_t dwSize = sizeof(XRayMultiLevelDetectCfgInfo);
    int32_t currentLevel;        // 0 to 7, -1: another
    int32_t levelCount;          // to send, or room for so many; room that was not filled is not sent back
    int32_t retLevelCount;       // that the device has, whatever the room
    XRayDetectLevelCfg* levels;  // allocated by the caller; half a megabyte each
    Original original;
};
void Fields(Io& io, XRayMultiLevelDetectCfgInfo& r);

using CGetXRayMultiLevelDetectCfg =
    Request<"XRayMultiLevelDetectConfig.getConfig", None, XRayMultiLevelDetectCfgInfo, Answer::Params>;
using CSetXRayMultiLevelDetectCfg = Request<"XRayMultiLevelDetectConfig.setConfig", XRayMultiLevelDetectCfgInfo>;

}  // namespace kt::traffic
