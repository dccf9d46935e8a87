// Layouts of windows that a device keeps under numbers.
#pragma once

#include "ktprotocolstack/base/Geometry.h"

namespace kt::devices {

struct SplitLayoutWindow
{
    LongRect stuRect;
    int32_t nLogicChannel;
    int32_t nZOrder;
    Original original;
};
void Fields(Io& io, SplitLayoutWindow& window);

struct SplitLayoutInfo
{
    char szName[128];
    int32_t nWindowCount;
    SplitLayoutWindow stuWindows[64];
    Original original;
};
void Fields(Io& io, SplitLayoutInfo& info);

struct SplitLayoutInfoList
{
    int32_t nCount;
    SplitLayoutInfo stuLayouts[64];
};
void Fields(Io& io, SplitLayoutInfoList& list);

struct SplitLayoutModeResult
{
    int32_t nMode;
    int32_t nReturnCode;
};
void Fields(Io& io, SplitLayoutModeResult& result);

struct SplitLayoutModeResultList
{
    int32_t nCount;
    SplitLayoutModeResult stuResults[64];
};
void Fields(Io& io, SplitLayoutModeResultList& list);

struct SplitLayoutModeList
{
    int32_t nCount;
    int32_t nModes[64];
};
bool Fields(Io& io, SplitLayoutModeList& list);  // false: it names none

struct SplitLayoutReturnCode
{
    int32_t nReturnCode;
};
void Fields(Io& io, SplitLayoutReturnCode& code);

struct SplitLayoutReturnCodeList
{
    int32_t nCount;
    SplitLayoutReturnCode stuCodes[64];
};
void Fields(Io& io, SplitLayoutReturnCodeList& list);

struct SplitLayoutModeInfo
{
    int32_t nMode;
    SplitLayoutInfo stuInfo;
};
void Fields(Io& io, SplitLayoutModeInfo& info);

struct SplitLayoutModeInfoList  // is written as two lists, and read from one
{
    int32_t nCount;
    SplitLayoutModeInfo stuInfos[64];
};
void Fields(Io& io, SplitLayoutModeInfoList& list);

using SplitLayoutCountQuery = Member<"count", int32_t>;

inline constexpr auto PackSplitLayoutInfos = &PackRecord<SplitLayoutInfoList>;
inline constexpr auto ParseSplitLayoutModeResults = &ParseRecord<SplitLayoutModeResultList>;
inline constexpr auto PackSplitLayoutModes = &PackRecord<SplitLayoutModeList>;
inline constexpr auto ParseSplitLayoutReturnCodes = &ParseRecord<SplitLayoutReturnCodeList>;
inline constexpr auto PackSplitLayoutModeInfos = &PackRecord<SplitLayoutModeInfoList>;
inline constexpr auto PackSplitLayoutCount = &PackRecord<SplitLayoutCountQuery>;
inline constexpr auto ParseSplitLayoutModeInfos = &ParseRecord<SplitLayoutModeInfoList>;

}  // namespace kt::devices
