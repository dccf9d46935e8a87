// The countries that a device knows, with their languages and video standards.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

inline constexpr const char* kVideoStandards[] = {"", "PAL", "NTSC", "SECAM"};
using VideoStandard = Named<kVideoStandards>;

struct NationInfoEntry
{
    char szCountry[64];
    char szAbbreviation[4];
    VideoStandard emVideoStandard;
    char szTimeZoneDesc[80];
    char szLanguage[32];
};
void Fields(Io& io, NationInfoEntry& entry);

struct NationInfoList
{
    uint32_t dwSize = sizeof(NationInfoList);
    int32_t nCount;
    NationInfoEntry stuNations[300];
};
bool Fields(Io& io, NationInfoList& list);

struct LocaleTextList  // an array
{
    uint32_t dwSize = sizeof(LocaleTextList);
    int32_t nCount;
    char szTexts[50][24];
};
bool Convert(Io& at, LocaleTextList& list);

}  // namespace kt::devices
