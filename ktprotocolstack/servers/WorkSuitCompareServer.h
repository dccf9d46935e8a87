// Groups of pictures of work suits, with which channels compare what people wear.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::servers {

struct WorkSuitChannel
{
    int32_t nChannel;
    uint32_t nSimilarity;
};

inline constexpr const char* kWorkSuitCompareGroupTypes[] = {"", "BlockListDB"};
using WorkSuitCompareGroupType = Named<kWorkSuitCompareGroupTypes>;

struct WorkSuitCompareGroupInfo
{
    char szGroupID[64];
    char szGroupName[128];
    char szGroupDetail[256];
    int32_t nCutoutPolicy;  // -1: not set
    uint32_t nSimilarity;   // 0: not set
    WorkSuitCompareGroupType emGroupType;
    int32_t nGroupSize;
    WorkSuitChannel stuChannels[1024];
    int32_t nChannelNum;
};
void Fields(Io& io, WorkSuitCompareGroupInfo& r);  // as devices describe it

struct CreateWorkSuitCompareGroupParam
{
    uint32_t dwSize = sizeof(CreateWorkSuitCompareGroupParam);
    WorkSuitCompareGroupInfo stuGroup;
};
void Fields(Io& io, CreateWorkSuitCompareGroupParam& r);

struct CreateWorkSuitCompareGroupResult
{
    uint32_t dwSize = sizeof(CreateWorkSuitCompareGroupResult);
    char szGroupID[64];
};
void Fields(Io& io, CreateWorkSuitCompareGroupResult& r);

struct ModifyWorkSuitCompareGroupParam  // the group keeps what is not set here
{
    uint32_t dwSize = sizeof(ModifyWorkSuitCompareGroupParam);
    WorkSuitCompareGroupInfo stuGroup;
};
void Fields(Io& io, ModifyWorkSuitCompareGroupParam& r);

struct WorkSuitCompareGroupIdParam
{
    uint32_t dwSize = sizeof(WorkSuitCompareGroupIdParam);
    char szGroupID[64];
};
void Fields(Io& io, WorkSuitCompareGroupIdParam& r);

struct DeleteWorkSuitCompareGroupParam : WorkSuitCompareGroupIdParam
{
};
bool Fields(Io& io, DeleteWorkSuitCompareGroupParam& r);  // false without an id

struct FindWorkSuitCompareGroupResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(FindWorkSuitCompareGroupResult);
    uint32_t nMaxGroups;
    uint32_t nRetGroups;
    WorkSuitCompareGroupInfo* pstuGroups;  // allocated by the caller
};
bool Fields(Io& io, FindWorkSuitCompareGroupResult& r);  // false: no list

struct WorkSuitGroupThreshold
{
    char szGroupID[64];
    uint32_t nSimilarity;  // 0: not set
};
void Fields(Io& io, WorkSuitGroupThreshold& r);

struct SetWorkSuitCompareGroupToChannelParam  // all groups of the channel, or none
{
    uint32_t dwSize = sizeof(SetWorkSuitCompareGroupToChannelParam);
    int32_t nChannel;
    uint32_t nGroupNum;
    WorkSuitGroupThreshold stuGroups[128];
};
void Fields(Io& io, SetWorkSuitCompareGroupToChannelParam& r);

struct WorkSuitAppendTokenResult
{
    uint32_t dwSize = sizeof(WorkSuitAppendTokenResult);
    uint32_t nToken;
};
void Fields(Io& io, WorkSuitAppendTokenResult& r);

struct WorkSuitItem
{
    char szGroupID[64];
    char szGroupName[128];
    char szSourceUID[64];
    char szSourceFileName[64];
    uint32_t nOffset;
    uint32_t nLength;
    uint32_t nWidth;
    uint32_t nHeight;
    char szFilePath[2048];
};
void Fields(Io& io, WorkSuitItem& r);

struct MultiAppendWorkSuitParam
{
    uint32_t dwSize = sizeof(MultiAppendWorkSuitParam);
    std::vector<WorkSuitItem> stuItems;
    uint32_t nToken;
    BOOL bState;
};
void Fields(Io& io, MultiAppendWorkSuitParam& r);

struct MultiAppendWorkSuitResult
{
    uint32_t dwSize = sizeof(MultiAppendWorkSuitResult);
    uint32_t nErrCodeNum;
    int32_t nErrCodes[1000];  // 0 to 5, -1: not known
};
void Fields(Io& io, MultiAppendWorkSuitResult& r);

struct DeleteWorkSuitBySourceUIDParam
{
    uint32_t dwSize = sizeof(DeleteWorkSuitBySourceUIDParam);
    uint32_t nSourceUIDNum;
    char szSourceUIDs[64][64];
    char szGroupID[64];
};
bool Fields(Io& io, DeleteWorkSuitBySourceUIDParam& r);  // false without a UID

struct DeleteWorkSuitBySourceUIDResult
{
    uint32_t dwSize = sizeof(DeleteWorkSuitBySourceUIDResult);
    uint32_t nErrCodeNum;
    int32_t nErrCodes[64];  // 0 to 2, -1: not known
};
void Fields(Io& io, DeleteWorkSuitBySourceUIDResult& r);

using CReqCreateWorkSuitCompareGroup = Request<"WorkSuitCompareServer.createGroup", CreateWorkSuitCompareGroupParam,
                                               CreateWorkSuitCompareGroupResult, Answer::Always>;
using CReqDeleteWorkSuitCompareGroup = Request<"WorkSuitCompareServer.deleteGroup", DeleteWorkSuitCompareGroupParam>;
using CReqFindWorkSuitCompareGroup = Request<"WorkSuitCompareServer.findGroup", WorkSuitCompareGroupIdParam,
                                             FindWorkSuitCompareGroupResult, Answer::Always>;
using CReqModifyWorkSuitCompareGroup = Request<"WorkSuitCompareServer.modifyGroup", ModifyWorkSuitCompareGroupParam>;
using CReqSetWorkSuitCompareGroupToChannel =
    Request<"WorkSuitCompareServer.setGroup", SetWorkSuitCompareGroupToChannelParam>;
using CReqGetWorkSuitCompareGroupAppendToken =
    Request<"WorkSuitCompareServer.getAppendToken", None, WorkSuitAppendTokenResult, Answer::Always>;
using CReqMultiAppendToWorkSuitCompareGroup =
    Request<"WorkSuitCompareServer.multiAppend", MultiAppendWorkSuitParam, MultiAppendWorkSuitResult, Answer::Always>;
using CReqDeleteWorkSuitBySourceUID = Request<"WorkSuitCompareServer.deleteBySourceUID", DeleteWorkSuitBySourceUIDParam,
                                              DeleteWorkSuitBySourceUIDResult, Answer::Always>;

}  // namespace kt::servers
