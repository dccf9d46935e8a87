// How many people passed, in which direction, during each period.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::storage {

inline constexpr const char* kPeopleFlowCountDirections[] = {"", "LeftToRight", "RightToLeft", "*"};
using PeopleFlowCountDirection = Named<kPeopleFlowCountDirections>;

inline constexpr const char* kTimeKeys[] = {"", "Month", "Day", "Hour"};
using TimeKey = Named<kTimeKeys>;

struct PeopleFlowCountCondition
{
    uint32_t dwSize = sizeof(PeopleFlowCountCondition);
    uint32_t dwChannelNum;
    int32_t nChannels[512];
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nChannel;
    PeopleFlowCountDirection emDirection;
    TimeKey emTimeKey;
};
void Fields(Io& io, PeopleFlowCountCondition& query);

using PeopleFlowCountToken = Member<"Token", uint32_t>;

struct PeopleFlowCountPeriod
{
    QX_DateTimeEx stuStartTime;
    QX_DateTimeEx stuEndTime;
    int32_t nLeftToRightTotal;
    int32_t nRightToLeftTotal;
};
void Fields(Io& io, PeopleFlowCountPeriod& period);

struct PeopleFlowCountResult
{
    uint32_t dwCount;
    PeopleFlowCountPeriod stuPeriods[32];
};
void Fields(Io& io, PeopleFlowCountResult& result);

}  // namespace kt::storage
