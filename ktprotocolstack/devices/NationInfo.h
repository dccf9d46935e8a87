// The countries that a device knows, with their languages and video standards.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

inline constexpr const char* kNationVideoStandards[] = {"", "PAL", "NTSC", "SECAM"};
using NationVideoStandard = Named<kNationVideoStandards>;

struct NationInfoEntry
{
    char szCountry[64];
    char szAbbreviation[4];
    char szLanguage[12];
    NationVideoStandard emVideoStandard;
    char szTimeZoneDesc[80];
    char szLanguageEx[32];  // the same, with more room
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
    int32_t nShortCount;
    char szShortTexts[50][12];
    int32_t nLongCount;
    char szLongTexts[50][24];  // the same, with more room
};
bool Convert(Io& at, LocaleTextList& list);

inline constexpr auto ParseNationInfo = &ParseRecord<NationInfoList>;
inline constexpr auto ParseLocaleTextList = &ParseRecord<LocaleTextList>;

}  // namespace kt::devices
