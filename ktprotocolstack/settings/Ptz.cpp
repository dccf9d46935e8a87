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
    if (at.Sample(mosaic.grain, 1, kLast)) return;
    if (at.reads) {
        const int32_t sent = at.In().asInt();
        mosaic.grain = sent >= 0 && sent < kStep * kLast && sent % kStep == 0 ? sent / kStep + 1 : 0;
    } else if (mosaic.grain >= 1 && mosaic.grain <= kLast) {
        at.Out() = (mosaic.grain - 1) * kStep;
    }
}

}  // namespace

void Fields(Io& io, PtzFunctionInfo& info)
{
    io("Enable", info.Enable)("Function", info.Function)("PatternId", info.PatternId);
    io("PresetId", info.PresetId)("ScanId", info.ScanId)("TourId", info.TourId);
}

void Fields(Io& io, PrivacyShape& shape)
{
    io.IfBool("Enable", shape.Enable);
    if (io.HasElements("Postion", 3, 3)) io("Postion", shape.Position);  // the device's spelling
    if (io.reads || shape.ShapeType.Is("Rect") || shape.ShapeType.Is("Polygon"))
        io.IfPresent("ShapeType", shape.ShapeType);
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
    io("channel", command.channel);
    Io details = io.At("command");
    details.At("code");  // null for one that is not known
    details("code", command.code);
    details("arg1", command.argument1)("arg2", command.argument2)("arg3", command.argument3);
}

}  // namespace kt::settings
