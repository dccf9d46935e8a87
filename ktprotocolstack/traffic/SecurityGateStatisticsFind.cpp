#include "ktprotocolstack/traffic/SecurityGateStatisticsFind.h"

#include "ktprotocolstack/base/Counted.h"

namespace kt::traffic {

void Fields(Io& io, SecurityGateStatisticsFindParam& r)
{
    io.At("Condition").IfSet("StartTime", r.startTime).IfSet("EndTime", r.endTime)("Granularity", r.granularity);
}

void Fields(Io& io, SecurityGateStatisticsFindResult& r)
{
    io("Token", r.token)("Total", r.total);
}

void Fields(Io& io, SecurityGateStatisticsNextParam& r)
{
    io("Token", r.token)("Count", r.count);
}

void Fields(Io& io, SecurityGateStatisticsPeriod& r)
{
    io("StartTime", r.startTime)("EndTime", r.endTime);
    Fields(io, r.counts);
    io("ClassifyResultStatistics", List{r.classCount, r.classes});
}

void Fields(Io& io, SecurityGateStatisticsNextResult& r)
{
    io("Found", r.found)("StatisticsList", Counted{r.periodCount, r.periods});
}

void Fields(Io& io, SecurityGateStatisticsStopParam& r)
{
    io("Token", r.token);
}

}  // namespace kt::traffic
