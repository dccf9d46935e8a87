#include "ktprotocolstack/system/Log.h"

#include <strings.h>

#include <cstring>

#include "Json/Reader.h"
#include "Utils/Text.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::system {
namespace {

bool IsSet(const DateTime& time)
{
    return time != DateTime{};
}

// Each time that is set.
void Times(Io& condition, DateTime& start, DateTime& end)
{
    if (IsSet(start)) condition("StartTime", start);
    if (IsSet(end)) condition("EndTime", end);
}

}  // namespace

void Convert(Io& at, const StyledText& styled)
{
    if (at.Probing())
        ConvertText(at, styled.text, styled.size);
    else if (at.reads)
        CopyStringToBuffer(at.In().toStyledString(), styled.text, int(styled.size));
    else if (!Reader().parse(styled.text, styled.text + strnlen(styled.text, styled.size), at.Out()))
        ConvertText(at, styled.text, styled.size);
}

void Fields(Io& io, LogQueryCondition& r)
{
    if (io.reads) return;
    Io condition = io.At("condition");
    condition.Out()["Translate"] = true;
    if (!r.bUseRealUTC) {
        Times(condition, r.stuStartTime, r.stuEndTime);
    } else {
        if (IsSet(r.stuStartTimeRealUTC)) condition("StartTimeRealUTC", TimeText{r.stuStartTimeRealUTC, Iso});
        if (IsSet(r.stuEndTimeRealUTC)) condition("EndTimeRealUTC", TimeText{r.stuEndTimeRealUTC, Iso});
    }
    if (r.nStartNo) condition("StartNo", r.nStartNo);
    if (r.bUseTypeList == 1 && r.nTypeCount) {
        condition("Types", List{r.nTypeCount, r.szTypes});
    } else if (r.szType[0] && strncasecmp(r.szType, "All", sizeof r.szType) != 0) {
        Io types = condition.At("Types"), first = types.Element(0);
        Convert(first, r.szType);
    }
    if (r.emOrder) condition("Order", r.emOrder);
}

void Convert(Io& at, LogItemDetail& r)
{
    Convert(at, StyledText{r.szDetail, sizeof r.szDetail});
}

void Fields(Io& io, LogItem& r)
{
    io("Time", r.stuTime)("User", r.szUser)("Type", r.szType)("Detail", r.stuDetail);
    io("TimeRealUTC", TimeText{r.stuTimeRealUTC, Iso});
}

bool Fields(Io& io, LogItemBuffer& r)
{
    return io.In()["items"].isArray() && io.Accepts("items", r.items);  // a missing list is an empty one
}

void Fields(Io& io, LogFindParam& r)
{
    io("token", r.nToken)("count", r.nCount);
}

void Fields(Io& io, LogClearAuth& r)
{
    Io auth = io.At("authN");
    auth("password", r.szPassword);
    if (!io.reads) auth.Out()["mode"] = "pwd";
}

void Fields(Io& io, ThermLogCondition& r)
{
    if (io.reads) return;
    const bool hasType = r.emType > 0 && r.emType < int(std::size(kThermLogTypes));
    if (!hasType && !IsSet(r.stuStartTime) && !IsSet(r.stuEndTime)) return;
    Io condition = io.At("condition");
    Times(condition, r.stuStartTime, r.stuEndTime);
    if (hasType) condition.Out()["Types"][0u] = r.emType.Name();
}

void Fields(Io& io, ThermLogSeekParam& r)
{
    io("token", r.nToken)("count", r.nCount)("offset", r.nOffset);
}

void Fields(Io& io, ThermLogItem& r)
{
    io("Time", r.stuTime)("Type", r.emType)("Detail", StyledText{r.szDetail, sizeof r.szDetail});
}

void Fields(Io& io, ThermLogCount& r)
{
    io("count", r.nCount);
}

}  // namespace kt::system
