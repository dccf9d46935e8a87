#include "ktprotocolstack/analysis/ExternalSensorManager.h"

namespace kt::analysis {

void Fields(Io& io, ExternalSensorFindCondition& condition)
{
    io.IfSet("StartTime", condition.stuStartTime).IfSet("EndTime", condition.stuEndTime);
    io.IfSet("Granularity", condition.emGranularity)("VideoChannel", condition.nVideoChannel);
    io("Index", condition.nIndex)("RecordHour", condition.nRecordHour);
}

void Fields(Io& io, ExternalSensorFindResult& result)
{
    io.IfPresent("token", result.nToken).IfPresent("totalCount", result.nTotalCount);
}

void Fields(Io& io, ExternalSensorPageRequest& request)
{
    io("token", request.nToken)("begin", request.nBegin)("count", request.nCount);
}

void Fields(Io& io, ExternalSensorData& data)
{
    io("VideoChannel", data.nVideoChannel)("Index", data.nIndex)("RecordTime", data.stuRecordTime);
    io("Data", data.dbData);
}

bool Fields(Io& io, ExternalSensorPage& page)
{
    io("found", page.nFound);
    if (page.nFound == 0) return true;
    io("info", AtMost{page.readings, uint32_t(page.nFound)});
    return io.Has("info", arrayValue);
}

}  // namespace kt::analysis
