#include "ktprotocolstack/settings/EncodeCaps.h"

namespace kt::settings {

template <class Caps>
static void MaskFields(Io& io, Caps& caps)
{
    io("Support", caps.Support)("MaxNum", caps.MaxNum);
    io("SupportType", List{caps.nTypeNum, caps.SupportType});
    io("MaxPolygonPoints", caps.MaxPolygonPoints);
}

void Fields(Io& io, ColorMaskingCapsInfo& caps)
{
    MaskFields(io, caps);
    io("SetColorSupport", caps.SetColorSupport)("SetColorIndependent", caps.SetColorIndependent);
}

void Fields(Io& io, MosaicMaskingCapsInfo& caps)
{
    MaskFields(io, caps);
    io("SupportMosaicType", List{caps.nMosaicTypeNum, caps.SupportMosaicType});
}

void Fields(Io& io, ShieldZoomCapsInfo& caps)
{
    io("Support", caps.Support)("ShieldZoomMin", caps.ShieldZoomMin)("ShieldZoomMax", caps.ShieldZoomMax);
}

void Fields(Io& io, EncodeCapsInfo& info)
{
    Io caps = io.At("caps");
    caps.IfPresent("SvcEncodeTypes", List{info.nSvcTypeNum, info.SvcEncodeTypes});
    caps.IfPresent("GOPCustomEncodes", List{info.nGopEncodeNum, info.GOPCustomEncodes});
    caps.IfPresent("MaxSVCTLevel", info.MaxSVCTLevel);

    Io masking = caps.At("PrivacyMasking");
    if (!masking.Has()) return;
    masking("Support", info.bMasking)("Version", info.emMaskingVersion);
    masking("SupportMaskingNum", info.SupportMaskingNum)("MaxChipMaskingNum", info.MaxChipMaskingNum);
    masking("ColorMaskingCaps", info.ColorMaskingCaps)("MosaicMaskingCaps", info.MosaicMaskingCaps);
    masking("ShieldZoom", info.ShieldZoom);
}

void Fields(Io& io, LinkListInfo& links)
{
    io("linkList", List{links.count, links.ids});
}

void Fields(Io& io, LinkListTable& links)
{
    io("linkList", Rows<int32_t, int32_t, 64, 512>{links.count, links.lengths, links.ids});
}

}  // namespace kt::settings
