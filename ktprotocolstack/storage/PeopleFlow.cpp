/*
 * Maps the people counting query, its token and the counted periods to messages. The query puts
 * all its members in a nested "Condition", while the token and the periods stand at the level they
 * are given.
 */
#include "ktprotocolstack/storage/PeopleFlow.h"

namespace kt::storage {

void Fields(Io& io, PeopleFlowCountCondition& query)
{
    Io condition = io.At("Condition");
    condition("Channels", List{query.dwChannelNum, query.nChannels});
    condition("StartTime", query.stuStartTime)("EndTime", query.stuEndTime)("Channel", query.nChannel);
    condition("Direction", query.emDirection)("TimeKey", query.emTimeKey);
}

void Fields(Io& io, PeopleFlowCountToken& r)
{
    io("Token", r.dwToken);
}

void Fields(Io& io, PeopleFlowCountPeriod& period)
{
    io("StartTime", TimeText{period.stuStartTime, Milliseconds})("EndTime", TimeText{period.stuEndTime, Milliseconds});
    io("LeftToRightTotal", period.nLeftToRightTotal)("RightToLeftTotal", period.nRightToLeftTotal);
}

void Fields(Io& io, PeopleFlowCountResult& result)
{
    io("info", result.stuPeriods);
    // The message has no count of its own, so it is taken from the vector, after the periods were
    // read; writing leaves dwCount as it is.
    if (io.reads) result.dwCount = uint32_t(result.stuPeriods.size());
}

}  // namespace kt::storage
