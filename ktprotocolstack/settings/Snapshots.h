// Pictures that a camera takes by itself: which rules trigger them, how they are uploaded, and levels by day and night.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

inline constexpr const char* kLevelSeparateTypes[] = {"", "Video", "Picture"};
using LevelSeparateType = Named<kLevelSeparateTypes>;

using LevelSeparateTime = Named<kDayOrNight>;

struct LevelSeparateInfo
{
    LevelSeparateType Type;
    LevelSeparateTime Time;
    int32_t Level;
    Original original;
};
void Fields(Io& io, LevelSeparateInfo& level);

struct LevelSettingInfo
{
    int32_t Mode;
    BOOL Enable;
    int32_t Level;
    BOOL VideoEnable;
    LevelSeparateInfo LevelSeparate[4];
    Original original;
};
bool Fields(Io& io, LevelSettingInfo& setting);  // false: not four separate levels, which are then not read
inline constexpr auto PackLevelSetting = &PackRecord<LevelSettingInfo>;
inline constexpr auto ParseLevelSetting = &ParseRecord<LevelSettingInfo>;
inline constexpr auto ParseLevelSettingEx = &ParseRecord<LevelSettingInfo>;

struct SnapUploadInfo
{
    BOOL Enable;
    int32_t PicCompressRate;
    BOOL UploadNormalSnap;
    Original original;
};
void Fields(Io& io, SnapUploadInfo& upload);
inline constexpr auto PackSnapUploadInfo = &PackRecord<SnapUploadInfo>;
inline constexpr auto ParseSnapUploadInfo = &ParseRecord<SnapUploadInfo>;

inline constexpr const char* kSnapShotKinds[] = {"", "Near", "Far"};
using SnapShotKind = Named<kSnapShotKinds>;

struct SnapRuleInfo
{
    int32_t RuleType;
    int32_t RepeatInterval;
    SnapShotKind SnapShotType[4];
    int32_t SingleInterval[4];
    Original original;
};
void Fields(Io& io, SnapRuleInfo& rule);

struct PresetSnapRule
{
    int32_t PresetID;
    uint32_t nRuleNum;
    SnapRuleInfo SnapShotWithRule[32];
    Original original;
};
void Fields(Io& io, PresetSnapRule& preset);

struct PresetSnapRuleList  // travels as an array
{
    uint32_t count;
    PresetSnapRule presets[32];
    Original original;
};
bool Fields(Io& io, PresetSnapRuleList& list);  // false: no array, or a rule without its four pictures
inline constexpr auto PackPresetSnapRules = &PackRecord<PresetSnapRuleList>;
inline constexpr auto ParsePresetSnapRules = &ParseRecord<PresetSnapRuleList>;

}  // namespace kt::settings
