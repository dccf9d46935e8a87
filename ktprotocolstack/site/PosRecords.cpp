#include "ktprotocolstack/site/PosRecords.h"

#include <algorithm>

#include "Utils/Base64.h"
#include "Utils/TextFields.h"
#include "ktprotocolstack/base/Bytes.h"

namespace kt::site {

void Fields(Io& io, PosFindCondition& r)
{
    Io condition = io.At("condition");
    condition("StartTime", TimeText{r.startTime, Standard})("EndTime", TimeText{r.endTime, Standard});
    condition("Channel", r.channel)("PosID", r.posId);
    if (io.reads) return;
    Value& out = condition.Out();
    out["FuzzyPattern"];  // null when all names must match
    for (size_t i = 0; i < std::size(r.goods); ++i) {
        if (r.goods[i][0]) out["Goods"].append(std::string(FieldText(r.goods[i])));
        if (r.goodsFuzzy[i] == 1) out["FuzzyPattern"].append("Goods");
    }
}

void Fields(Io& io, PosFindStartResult& r)
{
    io("token", r.token)("totalCount", r.totalCount);
}

void Fields(Io& io, PosFindNextParam& r)
{
    io("token", r.token)("beginNumber", r.beginNumber)("count", r.count);
}

void Fields(Io& io, PosRecordInfo& r)
{
    io("PosID", r.posId);
    if (!io.reads) return void(io("detail", Bytes{r.detail, r.detailLength, sizeof r.detail}));
    const char* const text = io.In()["detail"].asCString();
    if (!text || Base64DecodedSize(text) > int(sizeof r.detail)) return;
    r.detailLength = Base64Decode(reinterpret_cast<char*>(r.detail), text);
    r.detail[r.detailLength] = 0;
}

void Fields(Io& io, PosFindNextResult& r)
{
    Io list = io("found", r.found).At("info");
    for (uint32_t i = 0; i < std::min<size_t>(uint32_t(r.found), std::size(r.records)); ++i) {
        Io element = list.Element(i);
        Fields(element("Time", r.times[i]), r.records[i]);
    }
}

void Fields(Io& io, PosFindStopParam& r)
{
    io("token", r.token);
}

}  // namespace kt::site
