// What devices report about their disks.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

struct DiskHealthItem
{
    int32_t nID;
    int32_t nCurrent;
    char szName[64];
    int32_t nWorst;
    int32_t nThreshold;
    char szRaw[32];
    int32_t nPredict;
    int32_t nSync;  // -1: unknown
};
static_assert(sizeof(DiskHealthItem) == 120);
void Fields(Io& io, DiskHealthItem& item);
inline constexpr auto ParseDiskHealthItem = &ParseRecord<DiskHealthItem>;

}  // namespace kt
