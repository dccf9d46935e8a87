// What a camera's encoder can do, and lists of links.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/settings/Ptz.h"

namespace kt::settings {

struct ColorMaskingCapsInfo
{
    BOOL Support;
    uint32_t MaxNum;
    int32_t nTypeNum;
    MaskShape SupportType[8];
    uint32_t MaxPolygonPoints;
    BOOL SetColorSupport;
    BOOL SetColorIndependent;
    uint32_t dwReserved[32];
};
static_assert(sizeof(ColorMaskingCapsInfo) == 46 * 4);
void Fields(Io& io, ColorMaskingCapsInfo& caps);

struct MosaicMaskingCapsInfo
{
    BOOL Support;
    uint32_t MaxNum;
    int32_t nTypeNum;
    MaskShape SupportType[8];
    uint32_t MaxPolygonPoints;
    int32_t nMosaicTypeNum;
    int32_t SupportMosaicType[8];
    uint32_t dwReserved[32];
};
static_assert(sizeof(MosaicMaskingCapsInfo) == 53 * 4);
void Fields(Io& io, MosaicMaskingCapsInfo& caps);

struct ShieldZoomCapsInfo
{
    BOOL Support;
    int32_t ShieldZoomMin;
    int32_t ShieldZoomMax;
};
void Fields(Io& io, ShieldZoomCapsInfo& caps);

inline constexpr const char* kMaskingVersions[] = {"", "V1", "V2", "V3"};
using MaskingVersion = Named<kMaskingVersions>;

struct EncodeCapsInfo
{
    uint32_t dwSize = sizeof(EncodeCapsInfo);
    int32_t nSvcTypeNum;
    char SvcEncodeTypes[32][32];
    int32_t nGopEncodeNum;
    char GOPCustomEncodes[32][32];
    int32_t MaxSVCTLevel;
    BOOL bMasking;
    MaskingVersion emMaskingVersion;
    int32_t SupportMaskingNum;
    uint32_t MaxChipMaskingNum;
    ColorMaskingCapsInfo ColorMaskingCaps;
    MosaicMaskingCapsInfo MosaicMaskingCaps;
    ShieldZoomCapsInfo ShieldZoom;
};
static_assert(sizeof(EncodeCapsInfo) == 2488);
void Fields(Io& io, EncodeCapsInfo& caps);
inline constexpr auto ParseEncodeCaps = &ParseRecord<EncodeCapsInfo>;

struct LinkListInfo
{
    uint32_t dwSize = sizeof(LinkListInfo);
    int32_t count;
    int32_t ids[512];
};
static_assert(sizeof(LinkListInfo) == 2056);
void Fields(Io& io, LinkListInfo& links);
inline constexpr auto ParseLinkList = &ParseRecord<LinkListInfo>;

struct LinkListTable
{
    uint32_t dwSize = sizeof(LinkListTable);
    int32_t count;
    int32_t lengths[64];
    int32_t ids[64][512];
};
static_assert(sizeof(LinkListTable) == 131336);
void Fields(Io& io, LinkListTable& links);
inline constexpr auto ParseLinkLists = &ParseRecord<LinkListTable>;

}  // namespace kt::settings
