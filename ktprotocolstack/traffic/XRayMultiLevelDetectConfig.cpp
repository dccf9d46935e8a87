#include "ktprotocolstack/traffic/XRayMultiLevelDetectConfig.h"

namespace kt::traffic {

void Fields(Io& io, XRayGroupEventHandler& r)
{
    io("AlarmOutChannels", List{r.channelCount, r.alarmOutChannels})("AlarmOutEnable", r.alarmOutEnable);
    io("AlarmOutLatch", r.alarmOutLatch)("MessageEnable", r.messageEnable)("VoiceEnable", r.voiceEnable);
    io("MoveStop", r.moveStop)("BeepEnable", r.beepEnable).At("Voice")("AudioFileName", r.audioFileName);
}

void Fields(Io& io, XRayDetectObject& r)
{
    io("Type", XRayTypeOrName{r.type, r.typeName})("DetectThreshold", r.detectThreshold)("Enable", r.enable);
}

void Fields(Io& io, XRayObjectGroup& r)
{
    io("GroupType", XRayTypeOrName{r.groupType, r.groupTypeName})("GroupEnable", r.groupEnable);
    io("GroupGrade", Range{r.groupGrade, 0, 2, -1})("GroupColor", Range{r.groupColor, 0, 7, -1});
    io("GroupEventHandler", r.groupEventHandler)("Objects", List{r.objectCount, r.objects});
}

void Fields(Io& io, XRayDetectLevelCfg& r)
{
    io("Level", Range{r.level, 0, 7, -1})("DefaultReferenceLevel", Range{r.defaultReferenceLevel, 0, 7, -1});
    io("Name", r.name)("ObjectGroups", List{r.groupCount, r.objectGroups});
    io("SlaveViewObjectGroups", List{r.slaveGroupCount, r.slaveViewObjectGroups});
}

void Fields(Io& io, XRayMultiLevelDetectCfgInfo& r)
{
    io("CurrentLevel", Range{r.currentLevel, 0, 7, -1})("MultiLevelConfig", Room{r.levels, r.levelCount});
    if (!io.reads) return;
    r.retLevelCount = int32_t(CountElements(io.At("MultiLevelConfig"), INT32_MAX, 0));
    for (int32_t i = r.retLevelCount; r.levels && i < r.levelCount; ++i) Renew(r.levels[i]);  // or they would be sent
}

}  // namespace kt::traffic
