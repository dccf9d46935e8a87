#include "ktprotocolstack/storage/BurnCase.h"

#include "Utils/ParamConvert.h"
#include "Utils/TextFields.h"

namespace kt::storage {
namespace {

struct People  // empty names are left out
{
    char (&names)[32][32];
};
void Convert(Io& at, const People& people)
{
    // A second list replaces only as many as it has.
    if (at.reads) return Convert(at, Room{people.names, std::ssize(people.names)});
    at.Out() = Value();
    for (const auto& name : people.names) {
        if (name[0]) at.Out().append(std::string(FieldText(name)));
    }
}

}  // namespace

void Fields(Io& io, BurnCaseInfo& info)
{
    const bool isOtherName = info.original && !(*info.original)["TitleInfo"]["ArgXYF"].isNull();
    ListBurnCase(io, info, !io.reads && isOtherName ? "ArgXYF" : "suspect");
}

void ListBurnCase(Io& io, BurnCaseInfo& r, const char* suspects)
{
    io("StartTime", r.stuStartTime)("EndTime", r.stuEndTime)("Channel", r.nChannel);
    Io title = io.At("TitleInfo");
    title("no", r.nNo)("num", r.nNum)("discNum", r.nDiscNum)("name", r.szName)("place", r.szPlace);
    title("police", People{r.szPolice})(io.reads ? "suspect" : suspects, People{r.szSuspect});
    title.Also("ArgXYF", People{r.szSuspect});
    title("memo", r.szMemo)("videoName", r.szVideoName)("clonePerson", r.szClonePerson);
}

bool ParseBurnCaseInfo(const Value& value, BurnCaseInfo* out)
{
    return !value.isNull() && ParseFreshRecord(value, out);
}

void CopyBurnCaseInfo(const BurnCaseInfo* from, BurnCaseInfo* to)
{
    using T = BurnCaseInfo;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::nNo, &T::nNum, &T::nDiscNum, &T::szName,
               &T::szPlace, &T::szPolice, &T::szSuspect, &T::szMemo, &T::szVideoName, &T::szClonePerson);
}

}  // namespace kt::storage
