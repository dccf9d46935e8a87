// Searches the people and vehicles that a device has recorded: a search whose token goes with the following requests,
// pages of records, the end.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::system {

inline constexpr const char* kSmdFindOrders[] = {"", "ascOrder", "descOrder"};
using SmdFindOrder = Named<kSmdFindOrders>;

struct SmdFindCondition
{
    uint32_t dwSize = sizeof(SmdFindCondition);
    int32_t nChannel;  // used when nChannelCount is 0
    int32_t nChannelCount;
    int32_t nChannels[128];
    SmdType emSmdTypes[8];
    int32_t nTypeCount;
    SmdFindOrder emOrder;
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, SmdFindCondition& condition);

struct SmdFindStartResult
{
    uint32_t dwSize = sizeof(SmdFindStartResult);
    int32_t nToken;
    int32_t nCount;
};
void Fields(Io& io, SmdFindStartResult& result);

struct SmdFindDoInput
{
    uint32_t dwSize = sizeof(SmdFindDoInput);
    int32_t nToken;
    int32_t nOffset;
    int32_t nCount;
};
void Fields(Io& io, SmdFindDoInput& input);

struct SmdInfo
{
    int32_t nChannel;
    SmdType emType;  // as in the condition
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, SmdInfo& info);

struct SmdFindResults
{
    uint32_t dwSize = sizeof(SmdFindResults);
    int32_t nCount;  // by which one goes on: more may have been asked for than have room
    SmdInfo stuInfos[1024];
};
void Fields(Io& io, SmdFindResults& results);

struct SmdFindStopInput
{
    uint32_t dwSize = sizeof(SmdFindStopInput);
    int32_t nToken;
};
void Fields(Io& io, SmdFindStopInput& r);

using CStartFindSMDData = Request<"SmdDataFinder.startFind", SmdFindCondition, SmdFindStartResult>;
using CDoFindSMDData = Request<"SmdDataFinder.doFind", SmdFindDoInput, SmdFindResults>;
using CStopFindSMDData = Request<"SmdDataFinder.stopFind", SmdFindStopInput, None, Answer::Result>;

}  // namespace kt::system
