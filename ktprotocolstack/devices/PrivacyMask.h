// Parts of a picture that a device hides.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::devices {

using PrivacyMaskShape = Named<kMaskShapes>;

struct PrivacyMask
{
    int32_t nIndex;
    int32_t nEnable;
    char szName[64];
    PrivacyMaskShape emShapeType;
    LongRect stuRect;
    UIntPair stuPolygon[64];
    int32_t nPointCount;
    Color stuColor;
    int32_t nMosaic;
    int32_t nShieldZoom;
    Original original;
};
void Fields(Io& io, PrivacyMask& mask);

struct PrivacyMaskPageQuery
{
    int32_t nChannel;
    int32_t nOffset;
    int32_t nLimit;
};
void Fields(Io& io, PrivacyMaskPageQuery& query);

struct PrivacyMaskPage
{
    int32_t nTotal;
    PrivacyMask stuMasks[24];
    int32_t nCount;
};
void Fields(Io& io, PrivacyMaskPage& page);

struct PrivacyMaskSetInput
{
    int32_t nChannel;
    PrivacyMask stuMask;
};
void Fields(Io& io, PrivacyMaskSetInput& input);

struct PrivacyMaskEnableInput
{
    int32_t nChannel;
    BOOL bEnable;
};
void Fields(Io& io, PrivacyMaskEnableInput& input);

struct PrivacyMaskIndexInput
{
    int32_t nChannel;
    int32_t nIndex;
};
void Fields(Io& io, PrivacyMaskIndexInput& input);

using PrivacyMaskChannelInput = Member<"channel", int32_t>;
using PrivacyMaskEnableResult = Member<"Enable", BOOL>;

inline constexpr auto PackPrivacyMaskPageQuery = &PackRecord<PrivacyMaskPageQuery>;
inline constexpr auto ParsePrivacyMaskPage = &ParseRecord<PrivacyMaskPage>;
inline constexpr auto PackPrivacyMaskSet = &PackRecord<PrivacyMaskSetInput>;
inline constexpr auto PackPrivacyMaskEnable = &PackRecord<PrivacyMaskEnableInput>;
inline constexpr auto PackPrivacyMaskChannel = &PackRecord<PrivacyMaskChannelInput>;
inline constexpr auto ParsePrivacyMaskEnable = &ParseFreshRecord<PrivacyMaskEnableResult>;
inline constexpr auto PackPrivacyMaskIndex = &PackRecord<PrivacyMaskIndexInput>;

}  // namespace kt::devices
