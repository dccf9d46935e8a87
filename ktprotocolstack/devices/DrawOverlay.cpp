#include "ktprotocolstack/devices/DrawOverlay.h"

namespace kt::devices {

void Fields(Io& io, DrawTextInfo& r)
{
    io("text", r.szText)("point", r.stuPoint)("color", r.stuColor)("fontSize", r.nFontSize);
}

void Fields(Io& io, DrawRegionInfo& r)
{
    io("type", r.emType)("rect", r.stuRect);
}

}  // namespace kt::devices
