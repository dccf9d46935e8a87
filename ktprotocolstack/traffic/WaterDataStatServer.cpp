#include "ktprotocolstack/traffic/WaterDataStatServer.h"

#include "ktprotocolstack/base/Counted.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::traffic {
namespace {

constexpr size_t kFirstMeasured = 2;
static_assert(std::size(kWaterMeasures) == 18);

}  // namespace

void Fields(Io& io, WaterDataCapsInfo& r)
{
    io("Support", Range{r.support, 0, 1, -1})("SupportLocalDataStore", Range{r.supportLocalDataStore, 0, 1, -1});
}

void Fields(Io& io, WaterDataQueryParam& r)
{
    io("Type", List{r.typeCount, r.types});
}

void Fields(Io& io, WaterMeasurements& r)
{
    for (size_t i = 0; i < std::size(r.values); ++i) io(kWaterMeasures[kFirstMeasured + i], r.values[i]);
    io("BlackSmellyLevel", r.blackSmellyLevel);
}

void Fields(Io& io, WaterDataInfo& r)
{
    io("Quality", Range{r.quality, 1, 5, 0})("UploadInfo", r.measurements);
    io("FlunkType", List{r.flunkTypeCount, r.flunkTypes});
}

void Fields(Io& io, WaterDataFindCondition& r)
{
    Io condition = io.At("condition");
    if (io.reads || r.startTime.nYear != 0) condition("StartTime", TimeText{r.startTime, Milliseconds});
    if (io.reads || r.endTime.nYear != 0) condition("EndTime", TimeText{r.endTime, Milliseconds});
    condition("Type", List{r.typeCount, r.types})("PresetID", List{r.presetIdCount, r.presetIds});
}

void Fields(Io& io, WaterDataStartFindResult& r)
{
    io("token", r.token)("totalCount", r.totalCount);
}

void Fields(Io& io, WaterDataDoFindParam& r)
{
    io("token", r.token)("beginNumber", r.beginNumber)("count", r.count);
}

void Fields(Io& io, WaterDataRecord& r)
{
    io("StartTime", TimeText{r.startTime, Milliseconds});
    Fields(io, r.measurements);
}

void Fields(Io& io, WaterDataFindResult& r)
{
    io("found", r.found)("info", Counted{r.count, r.records});
    if (!io.reads) return;
    for (WaterDataRecord& record : r.records) io("Quality", Range{record.quality, 1, 5, 0});  // that of the page
}

void Fields(Io& io, WaterDataStopFindParam& r)
{
    io("token", r.token);
}

}  // namespace kt::traffic
