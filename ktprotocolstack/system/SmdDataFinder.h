// Searches the people and vehicles that a device has recorded: a search whose token goes with the following requests,
// pages of records, the end.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::system {

struct SmdFindCondition
{
    uint32_t dwSize;
    int32_t nChannel;  // counts without the next two
    int32_t nChannelCount;
    int32_t nChannels[128];
    int32_t emSmdTypes[8];  // 1 "smdTypeHuman", 2 "smdTypeVehicle", 3 "smdTypeHumanAndVehicle"
    int32_t nTypeCount;
    int32_t emOrder;  // 1 "ascOrder", 2 "descOrder"
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, SmdFindCondition& condition);

struct SmdFindStartResult
{
    uint32_t dwSize;
    int32_t nToken;
    int32_t nCount;
};
void Fields(Io& io, SmdFindStartResult& result);

struct SmdFindDoInput
{
    uint32_t dwSize;
    int32_t nToken;
    int32_t nOffset;
    int32_t nCount;
};
void Fields(Io& io, SmdFindDoInput& input);

struct SmdInfo
{
    int32_t nChannel;
    int32_t emType;  // as in the condition
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, SmdInfo& info);

struct SmdFindResults
{
    uint32_t dwSize;
    int32_t nCount;
    SmdInfo stuInfos[1024];
};
void Fields(Io& io, SmdFindResults& results);

using CStartFindSMDData = Request<"SmdDataFinder.startFind", SmdFindCondition, SmdFindStartResult>;
using CDoFindSMDData = Request<"SmdDataFinder.doFind", SmdFindDoInput, SmdFindResults>;
using CStopFindSMDData = Request<"SmdDataFinder.stopFind", Member<"Token", int32_t>, None, Answer::Result>;

}  // namespace kt::system
