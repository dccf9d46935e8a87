#include "ktprotocolstack/storage/PeopleFlow.h"

namespace kt::storage {

constexpr const char* kDirections[] = {"", "LeftToRight", "RightToLeft", "*"};
constexpr const char* kTimeKeys[] = {"", "Month", "Day", "Hour"};

void Fields(Io& io, PeopleFlowCountCondition& query)
{
    Io condition = io.At("Condition");
    condition("Channels", List{query.dwChannelNum, query.nChannels});
    condition("StartTime", query.stuStartTime)("EndTime", query.stuEndTime)("Channel", query.nChannel);
    condition("Direction", Names{query.emDirection, kDirections})("TimeKey", Names{query.emTimeKey, kTimeKeys});
}

void Fields(Io& io, PeopleFlowCountPeriod& period)
{
    io("StartTime", TimeText{period.stuStartTime, Milliseconds})("EndTime", TimeText{period.stuEndTime, Milliseconds});
    io("LeftToRightTotal", period.nLeftToRightTotal)("RightToLeftTotal", period.nRightToLeftTotal);
}

void Fields(Io& io, PeopleFlowCountResult& result)
{
    io("info", List{result.dwCount, result.stuPeriods});
}

}  // namespace kt::storage
