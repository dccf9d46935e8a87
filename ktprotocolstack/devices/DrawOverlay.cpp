#include "ktprotocolstack/devices/DrawOverlay.h"

namespace kt::devices {

void Fields(Io& io, DrawTextInfo& r)
{
    io("text", r.szText)("point", r.stuPoint)("color", r.stuColor)("fontSize", r.nFontSize);
}

void Fields(Io& io, DrawRegionInfo& r)
{
    static constexpr const char* kTypes[] = {"", "headonFace", "sideFace", "map"};
    io("type", Names{r.emType, kTypes})("rect", r.stuRect);
}

}  // namespace kt::devices
