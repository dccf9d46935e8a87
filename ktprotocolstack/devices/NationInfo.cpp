#include "ktprotocolstack/devices/NationInfo.h"

namespace kt::devices {

void Fields(Io& io, NationInfoEntry& r)
{
    io("Country", r.szCountry)("Abbreviation", r.szAbbreviation)("Language", r.szLanguageEx);
    if (io.reads) io("Language", r.szLanguage);
    io("TimeZoneDesc", r.szTimeZoneDesc)("VideoStandard", r.emVideoStandard);
}

bool Fields(Io& io, NationInfoList& r)
{
    if (io.reads && !io.In()["NationInfo"].isArray()) return false;
    io("NationInfo", List{r.nCount, r.stuNations});
    return true;
}

bool Convert(Io& at, LocaleTextList& r)
{
    if (at.reads && !at.In().isArray()) return false;
    Convert(at, List{r.nLongCount, r.szLongTexts});
    if (at.reads) Convert(at, List{r.nShortCount, r.szShortTexts});
    return true;
}

}  // namespace kt::devices
