// How a door station rings.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::access {

struct RingSetting
{
    BOOL bSilenceEnable;
    uint32_t nRingVolume;
    char szRingFile[64];
    Original original;
};
void Fields(Io& io, RingSetting& r);
inline constexpr auto PackRingSetting = &PackRecord<RingSetting>;
inline constexpr auto ParseRingSetting = &ParseRecord<RingSetting>;

struct RingFileList
{
    uint32_t dwSize = sizeof(RingFileList);
    int32_t nRingFileNum;
    char szRingFile[64][64];
};
bool Fields(Io& io, RingFileList& r);
inline constexpr auto ParseRingFileList = &ParseRecord<RingFileList>;

}  // namespace kt::access
