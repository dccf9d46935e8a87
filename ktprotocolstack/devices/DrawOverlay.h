// Texts and regions that a device draws over its pictures, in the lists that its services exchange.
#pragma once

#include <algorithm>
#include <vector>

#include "ktprotocolstack/base/Geometry.h"

namespace kt::devices {

struct DrawTextInfo
{
    char szText[256];
    ShortPoint stuPoint;
    Color stuColor;
    int32_t nFontSize;
    Original original;
};
void Fields(Io& io, DrawTextInfo& r);

inline constexpr const char* kDrawRegionTypes[] = {"", "headonFace", "sideFace", "map"};
using DrawRegionType = Named<kDrawRegionTypes>;

struct DrawRegionInfo
{
    DrawRegionType emType;
    Rect stuRect;
    Original original;
};
void Fields(Io& io, DrawRegionInfo& r);

struct DrawFileName
{
    char szName[260];
    Original original;
};
void Fields(Io& io, DrawFileName& r);

template <Literal key, class T>
struct DrawList
{
    std::vector<T> items;
};
template <Literal key, class T>
bool Fields(Io& io, DrawList<key, T>& r)  // false: no list to read, or nothing to write
{
    if (io.reads ? !io.In()[key.text].isArray() : r.items.empty()) return false;
    io(key.text, r.items);
    return true;
}

// Two lists whose items belong together.
template <Literal firstKey, class First, Literal secondKey, class Second>
struct DrawPairs
{
    std::vector<First> first;
    std::vector<Second> second;
};
template <Literal firstKey, class First, Literal secondKey, class Second>
bool Fields(Io& io, DrawPairs<firstKey, First, secondKey, Second>& r)  // the same
{
    if (io.reads ? !io.In()[firstKey.text].isArray() || !io.In()[secondKey.text].isArray()
                 : r.first.empty() || r.first.size() != r.second.size())
        return false;
    io(firstKey.text, r.first)(secondKey.text, r.second);
    const size_t pairs = std::min(r.first.size(), r.second.size());
    r.first.resize(pairs);
    r.second.resize(pairs);
    return true;
}

using DrawTextList = DrawList<"info", DrawTextInfo>;
using DrawIdList = DrawList<"id", int32_t>;
using DrawReturnCodes = DrawList<"returnCode", int32_t>;
using DrawFileNameList = DrawList<"fullFileName", DrawFileName>;
using DrawIdTextList = DrawPairs<"id", int32_t, "info", DrawTextInfo>;
using DrawIdResults = DrawPairs<"id", int32_t, "returnCode", int32_t>;
using DrawFileRegionList = DrawPairs<"fullFileName", DrawFileName, "info", DrawRegionInfo>;

struct DrawLength
{
    uint32_t dwSize = sizeof(DrawLength);
    int32_t nLength;
};
void Fields(Io& io, DrawLength& r);

inline constexpr auto PackDrawText = &PackRecord<DrawTextInfo>;
inline constexpr auto ParseDrawText = &ParseRecord<DrawTextInfo>;
inline constexpr auto PackDrawRegion = &PackRecord<DrawRegionInfo>;
inline constexpr auto ParseDrawRegion = &ParseRecord<DrawRegionInfo>;
inline constexpr auto PackDrawTextList = &PackRecord<DrawTextList>;
inline constexpr auto PackDrawIdList = &PackRecord<DrawIdList>;
inline constexpr auto PackDrawIdTextList = &PackRecord<DrawIdTextList>;
inline constexpr auto PackDrawFileRegionList = &PackRecord<DrawFileRegionList>;
inline constexpr auto PackDrawFileNameList = &PackRecord<DrawFileNameList>;
inline constexpr auto PackDrawLength = &PackRecord<DrawLength>;
inline constexpr auto ParseDrawTextList = &ParseRecord<DrawTextList>;
inline constexpr auto ParseDrawReturnCodes = &ParseRecord<DrawReturnCodes>;
inline constexpr auto ParseDrawIdResults = &ParseRecord<DrawIdResults>;
inline constexpr auto ParseDrawFileRegionList = &ParseRecord<DrawFileRegionList>;

}  // namespace kt::devices
