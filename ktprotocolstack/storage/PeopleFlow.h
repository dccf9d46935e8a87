// How many people passed, in which direction, during each period.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"

namespace kt::storage {

// "*" is a text like the others here and has its own place, 3, apart from the empty one at 0.
inline constexpr const char* kPeopleFlowDirections[] = {"", "LeftToRight", "RightToLeft", "*"};
using PeopleFlowDirection = Named<kPeopleFlowDirections>;

inline constexpr const char* kPeopleFlowTimeKeys[] = {"", "Month", "Day", "Hour"};
using PeopleFlowTimeKey = Named<kPeopleFlowTimeKeys>;

// The query for a count. It is only packed here, so it has no parse function and keeps no
// original.
struct PeopleFlowCountCondition
{
    uint32_t dwSize = sizeof(PeopleFlowCountCondition);
    // How many entries of nChannels are to be sent; the array has room for 512.
    uint32_t dwChannelNum;
    int32_t nChannels[512];
    DateTime stuStartTime;
    DateTime stuEndTime;
    // Sent as "Channel" beside the list "Channels"; neither is derived from the other.
    int32_t nChannel;
    PeopleFlowDirection emDirection;
    PeopleFlowTimeKey emTimeKey;
};
void Fields(Io& io, PeopleFlowCountCondition& query);
inline constexpr auto PackPeopleFlowCountCondition = &PackRecord<PeopleFlowCountCondition>;

struct PeopleFlowCountToken
{
    uint32_t dwSize = sizeof(PeopleFlowCountToken);
    uint32_t dwToken;
    // The token is parsed and packed again, unlike the query, which has no such member.
    Original original;
};
void Fields(Io& io, PeopleFlowCountToken& r);
inline constexpr auto ParsePeopleFlowCountToken = &ParseRecord<PeopleFlowCountToken>;
inline constexpr auto PackPeopleFlowCountToken = &PackRecord<PeopleFlowCountToken>;

struct PeopleFlowCountPeriod
{
    // Both times are read and written as text with milliseconds, unlike those of the query.
    QX_DateTimeEx stuStartTime;
    QX_DateTimeEx stuEndTime;
    int32_t nLeftToRightTotal;
    int32_t nRightToLeftTotal;
};
void Fields(Io& io, PeopleFlowCountPeriod& period);

struct PeopleFlowCountResult
{
    uint32_t dwReserved;  // not read
    // Set from the size of stuPeriods when reading. Code that changes the vector later must keep
    // the two in step.
    uint32_t dwCount;
    std::vector<PeopleFlowCountPeriod> stuPeriods;
};
void Fields(Io& io, PeopleFlowCountResult& result);
inline constexpr auto ParsePeopleFlowCountResult = &ParseRecord<PeopleFlowCountResult>;

}  // namespace kt::storage
