#include "ktprotocolstack/settings/Ptz.h"

#include <iterator>

namespace kt::settings {
namespace {

struct Grain  // 1 to 5 travel as 0, 8, 16, 24, 32; others are not written
{
    int32_t& grain;
};
void Convert(Io& at, const Grain& mosaic)
{
    constexpr int32_t kStep = 8, kLast = 5;
    if (at.Probing()) {
        mosaic.grain = int32_t(at.Probing()->Number(&mosaic.grain, sizeof(mosaic.grain), 1, kLast));
    } else if (at.reads) {
        const int32_t sent = at.In().asInt();
        mosaic.grain = sent >= 0 && sent < kStep * kLast && sent % kStep == 0 ? sent / kStep + 1 : 0;
    } else if (mosaic.grain >= 1 && mosaic.grain <= kLast) {
        at.Out() = (mosaic.grain - 1) * kStep;
    }
}

}  // namespace

void Fields(Io& io, PtzFunctionInfo& info)
{
    static constexpr NamedNumber kFunctions[] = {{"Auto", -1}, {"Scan", 1}, {"Preset", 2}, {"Pattern", 3}, {"Tour", 4}};
    io("Enable", info.Enable)("Function", Names{info.Function, kFunctions})("PatternId", info.PatternId);
    io("PresetId", info.PresetId)("ScanId", info.ScanId)("TourId", info.TourId);
}

void Fields(Io& io, PrivacyShape& shape)
{
    static constexpr const char* kShapes[] = {"", "Rect", "Polygon"};
    if (io.reads) shape.Enable = 0;
    io.IfBool("Enable", shape.Enable);
    const Value& position = io.In()["Postion"];  // the device's spelling
    if (!io.reads || io.Probing() || (position.isArray() && position.size() == std::size(shape.Position)))
        io("Postion", shape.Position);
    if (io.reads || shape.ShapeType == 1 || shape.ShapeType == 2)
        io.IfPresent("ShapeType", Names{shape.ShapeType, kShapes});
    io("Rect", shape.Rect);
    if (io.reads || shape.PointCount > 0)
        io.IfPresent("Polygon", Points{shape.PointCount, shape.Points});
    else
        io.At("Polygon");
    io("Color", shape.Color).IfPresent("Mosaic", Grain{shape.Mosaic});
}

bool Fields(Io& io, PrivacyShapeList& list)
{
    if (io.reads && (!io.In().isArray() || io.In().size() > std::size(list.shapes))) return false;
    Convert(io, List{list.count, list.shapes});
    return true;
}

void Fields(Io& io, PtzCommand& command)
{
    static constexpr const char* kCodes[] = {"Up", "Down", "Left", "Right", "SetPreset", "ClearPreset", "GotoPreset"};
    io("channel", command.channel);
    Io details = io.At("command");
    if (io.reads || uint32_t(command.code) < std::size(kCodes))
        details("code", Names{command.code, kCodes});
    else
        details.At("code");
    details("arg1", command.argument1)("arg2", command.argument2)("arg3", command.argument3);
}

}  // namespace kt::settings
