#include "ktprotocolstack/settings/Snapshots.h"

#include <iterator>

#include "ktprotocolstack/base/RuleType.h"

namespace kt::settings {

static bool HasFour(const Io& io, const char* key)
{
    return io.HasElements(key, 4, 4);
}

void Fields(Io& io, LevelSeparateInfo& level)
{
    io("Type", level.Type)("Time", level.Time)("Level", level.Level);
}

bool Fields(Io& io, LevelSettingInfo& setting)
{
    io("Enable", setting.Enable)("VideoEnable", setting.VideoEnable)("Level", setting.Level)("Mode", setting.Mode);
    if (!HasFour(io, "LevelSeparate")) return false;
    io("LevelSeparate", setting.LevelSeparate);
    return true;
}

void Fields(Io& io, SnapUploadInfo& upload)
{
    io("Enable", upload.Enable)("UploadNormalSnap", upload.UploadNormalSnap)("PicCompressRate", upload.PicCompressRate);
}

void Fields(Io& io, SnapRuleInfo& rule)
{
    io("RuleType", RuleType{rule.RuleType})("RepeatInterval", rule.RepeatInterval);
    io("SingleInterval", rule.SingleInterval);
    Io types = io.At("SnapShotType");
    for (uint32_t i = 0; i < std::size(rule.SnapShotType); ++i) {
        Io type = types.Element(i);
        Convert(type, rule.SnapShotType[i]);
    }
}

void Fields(Io& io, PresetSnapRule& preset)
{
    io("PresetID", preset.PresetID)("SnapShotWithRule", List{preset.nRuleNum, preset.SnapShotWithRule, NullWhenEmpty});
}

bool Fields(Io& io, PresetSnapRuleList& list)
{
    if (!io.In().isArray()) return false;
    Convert(io, List{list.count, list.presets});
    for (uint32_t i = 0; io.reads && i < list.count; ++i) {
        Io preset = io.Element(i), rules = preset.At("SnapShotWithRule");
        for (uint32_t j = 0; j < list.presets[i].nRuleNum; ++j) {
            const Io rule = rules.Element(j);
            if (!HasFour(rule, "SnapShotType") || !HasFour(rule, "SingleInterval")) return false;
        }
    }
    return true;
}

}  // namespace kt::settings
