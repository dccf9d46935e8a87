// Pictures that a camera takes by itself: which rules trigger them, how they are uploaded, and levels by day and night.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

struct LevelSeparateInfo
{
    int32_t Type;  // 1: video, 2: picture
    int32_t Time;  // 1: day, 2: night
    int32_t Level;
};
void Fields(Io& io, LevelSeparateInfo& level);

struct LevelSettingInfo
{
    int32_t Mode;
    BOOL Enable;
    int32_t Level;
    BOOL VideoEnable;
    LevelSeparateInfo LevelSeparate[4];
};
static_assert(sizeof(LevelSettingInfo) == 64);
bool Fields(Io& io, LevelSettingInfo& setting);  // false: not four separate levels, which then stay as they were

struct SnapUploadInfo
{
    BOOL Enable;
    int32_t PicCompressRate;
    BOOL UploadNormalSnap;
};
static_assert(sizeof(SnapUploadInfo) == 12);
void Fields(Io& io, SnapUploadInfo& upload);

struct SnapRuleInfo
{
    int32_t RuleType;
    int32_t RepeatInterval;
    int32_t SnapShotType[4];  // 1: near, 2: far
    int32_t SingleInterval[4];
};
static_assert(sizeof(SnapRuleInfo) == 40);
void Fields(Io& io, SnapRuleInfo& rule);

struct PresetSnapRule
{
    int32_t PresetID;
    uint32_t nRuleNum;
    SnapRuleInfo SnapShotWithRule[32];
};
static_assert(sizeof(PresetSnapRule) == 1288);
void Fields(Io& io, PresetSnapRule& preset);

struct PresetSnapRuleList  // travels as an array
{
    uint32_t count;
    PresetSnapRule presets[32];
};
static_assert(sizeof(PresetSnapRuleList) == 41220);
bool Fields(Io& io, PresetSnapRuleList& list);  // false: no array, or a rule without its four pictures

}  // namespace kt::settings
