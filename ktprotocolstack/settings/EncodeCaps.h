// What a camera's encoder can do, and lists of links.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

struct ColorMaskingCapsInfo
{
    BOOL Support;
    uint32_t MaxNum;
    int32_t nTypeNum;
    int32_t SupportType[8];  // 1: rectangle, 2: polygon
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
    int32_t SupportType[8];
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

struct EncodeCapsInfo
{
    uint32_t dwSize = sizeof(EncodeCapsInfo);
    int32_t nSvcTypeNum;
    char SvcEncodeTypes[32][32];
    int32_t nGopEncodeNum;
    char GOPCustomEncodes[32][32];
    int32_t MaxSVCTLevel;
    BOOL bMasking;
    int32_t emMaskingVersion;
    int32_t SupportMaskingNum;
    uint32_t MaxChipMaskingNum;
    ColorMaskingCapsInfo ColorMaskingCaps;
    MosaicMaskingCapsInfo MosaicMaskingCaps;
    ShieldZoomCapsInfo ShieldZoom;
};
static_assert(sizeof(EncodeCapsInfo) == 2488);
void Fields(Io& io, EncodeCapsInfo& caps);

struct LinkListInfo
{
    uint32_t dwSize = sizeof(LinkListInfo);
    int32_t count;
    int32_t ids[512];
};
static_assert(sizeof(LinkListInfo) == 2056);
void Fields(Io& io, LinkListInfo& links);

struct LinkListTable
{
    uint32_t dwSize = sizeof(LinkListTable);
    int32_t count;
    int32_t lengths[64];
    int32_t ids[64][512];
};
static_assert(sizeof(LinkListTable) == 131336);
void Fields(Io& io, LinkListTable& links);

}  // namespace kt::settings
