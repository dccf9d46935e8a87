#include "ktprotocolstack/devices/PrivacyMask.h"

namespace kt::devices {

void Fields(Io& io, PrivacyMask& r)
{
    io("Index", r.nIndex)("Enable", r.nEnable)("Name", r.szName)("ShapeType", r.emShapeType);
    io("Rect", r.stuRect)("Polygon", List{r.nPointCount, r.stuPolygon})("Color", r.stuColor)("Mosaic", r.nMosaic);
    io("ShieldZoom", r.nShieldZoom);
}

void Fields(Io& io, PrivacyMaskPageQuery& r)
{
    io("channel", r.nChannel)("offset", r.nOffset)("limit", r.nLimit);
}

void Fields(Io& io, PrivacyMaskPage& r)
{
    io("total", r.nTotal)("PrivacyMasking", List{r.nCount, r.stuMasks});
}

void Fields(Io& io, PrivacyMaskSetInput& r)
{
    io("channel", r.nChannel)("PrivacyMasking", r.stuMask);
}

void Fields(Io& io, PrivacyMaskEnableInput& r)
{
    io("channel", r.nChannel)("Enable", r.bEnable);
}

void Fields(Io& io, PrivacyMaskIndexInput& r)
{
    io("channel", r.nChannel)("index", r.nIndex);
}

}  // namespace kt::devices
