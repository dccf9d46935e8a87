#include "ktprotocolstack/settings/Snapshots.h"

#include <iterator>

#include "ktprotocolstack/base/RuleType.h"

namespace kt::settings {

static bool HasFour(const Value& list)
{
    return list.isArray() && list.size() == 4;
}

void Fields(Io& io, LevelSeparateInfo& level)
{
    static constexpr const char* kTypes[] = {"", "Video", "Picture"};
    static constexpr const char* kTimes[] = {"", "Day", "Night"};
    io("Type", Names{level.Type, kTypes})("Time", Names{level.Time, kTimes})("Level", level.Level);
}

bool Fields(Io& io, LevelSettingInfo& setting)
{
    io("Enable", setting.Enable)("VideoEnable", setting.VideoEnable)("Level", setting.Level)("Mode", setting.Mode);
    if (io.reads && !io.Probing() && !HasFour(io.In()["LevelSeparate"])) return false;
    io("LevelSeparate", setting.LevelSeparate);
    return true;
}

void Fields(Io& io, SnapUploadInfo& upload)
{
    io("Enable", upload.Enable)("UploadNormalSnap", upload.UploadNormalSnap)("PicCompressRate", upload.PicCompressRate);
}

void Fields(Io& io, SnapRuleInfo& rule)
{
    static constexpr const char* kTypes[] = {"", "Near", "Far"};
    io("RuleType", RuleType{rule.RuleType})("RepeatInterval", rule.RepeatInterval);
    io("SingleInterval", rule.SingleInterval);
    Io types = io.At("SnapShotType");
    for (uint32_t i = 0; i < std::size(rule.SnapShotType); ++i) {
        Io type = types.Element(i);
        Convert(type, Names{rule.SnapShotType[i], kTypes});
    }
}

void Fields(Io& io, PresetSnapRule& preset)
{
    io("PresetID", preset.PresetID)("SnapShotWithRule", List{preset.nRuleNum, preset.SnapShotWithRule, NullWhenEmpty});
}

bool Fields(Io& io, PresetSnapRuleList& list)
{
    const Value& presets = io.In();
    if (!presets.isArray()) return false;
    Convert(io, List{list.count, list.presets});
    if (!io.reads || io.Probing()) return true;
    for (uint32_t i = 0; i < list.count; ++i) {
        for (uint32_t j = 0; j < list.presets[i].nRuleNum; ++j) {
            const Value& rule = presets[i]["SnapShotWithRule"][j];
            if (!HasFour(rule["SnapShotType"]) || !HasFour(rule["SingleInterval"])) return false;
        }
    }
    return true;
}

}  // namespace kt::settings
