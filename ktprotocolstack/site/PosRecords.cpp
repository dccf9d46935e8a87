#include "ktprotocolstack/site/PosRecords.h"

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
    io("Time", r.time)("PosID", r.posId)("detail", Bytes{r.detail, r.detailLength, sizeof r.detail});
}

void Fields(Io& io, PosFindNextResult& r)
{
    io("found", r.found)("info", r.records);
}

}  // namespace kt::site
