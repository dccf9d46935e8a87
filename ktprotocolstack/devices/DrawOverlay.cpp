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

void Fields(Io& io, DrawFileName& r)
{
    Convert(io, r.szName);
}

void Fields(Io& io, DrawLength& r)
{
    io("len", r.nLength);
}

}  // namespace kt::devices
