// Groups of channels whose counted people are added up: the groups, their sums as they come, and the search for
// stored ones.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::analysis {

struct NumberStatGroupInfo
{
    char szGroupID[64];
    char szName[128];
    int32_t nChannelNum;
    int32_t nChannels[1024];
    Original original;
};
void Fields(Io& io, NumberStatGroupInfo& group);

struct NumberStatSubtotal
{
    uint32_t nTotal;
    uint32_t nHour;
    uint32_t nToday;
    uint32_t nTotalInTimeSection;
};
void Fields(Io& io, NumberStatSubtotal& subtotal);

struct NumberStatGroupSummary
{
    char szGroupID[64];
    char szName[128];
    int32_t nChannelNum;
    int32_t nChannels[1024];
    QX_DateTimeEx stuUTC;
    int32_t nTimeZone;
    NumberStatSubtotal stuEnteredSubtotal;
    NumberStatSubtotal stuExitedSubtotal;
    uint32_t nInsideTotal;
};
void Fields(Io& io, NumberStatGroupSummary& summary);

inline constexpr const char* kNumberStatRuleTypes[] = {"", "NumberStat", "ManNumDetection"};
using NumberStatRuleType = Named<kNumberStatRuleTypes>;

struct NumberStatGroupFindItem
{
    char szGroupID[64];
    char szGroupName[128];
    int32_t nChannelNum;
    int32_t nChannels[1024];
    NumberStatRuleType emRuleName;
    QX_DateTimeEx stuStartTime;
    QX_DateTimeEx stuEndTime;
    uint32_t nEnteredSubtotal;
    uint32_t nExitedSubtotal;
    uint32_t nInsideSubtotal;
};
void Fields(Io& io, NumberStatGroupFindItem& item);

struct NumberStatGroupAddParam
{
    uint32_t dwSize = sizeof(NumberStatGroupAddParam);
    char szName[128];
    int32_t nChannelNum;
    int32_t nChannels[1024];
};
void Fields(Io& io, NumberStatGroupAddParam& param);

struct NumberStatGroupAddResult
{
    uint32_t dwSize = sizeof(NumberStatGroupAddResult);
    char szGroupID[64];
};
void Fields(Io& io, NumberStatGroupAddResult& result);

struct NumberStatGroupIdParam
{
    uint32_t dwSize = sizeof(NumberStatGroupIdParam);
    char szGroupID[64];
};
void Fields(Io& io, NumberStatGroupIdParam& param);

struct NumberStatGroupDeleteParam : NumberStatGroupIdParam
{
};
bool Fields(Io& io, NumberStatGroupDeleteParam& param);  // false without an id

struct NumberStatGroupModifyParam  // with all channels of the group, or none
{
    uint32_t dwSize = sizeof(NumberStatGroupModifyParam);
    NumberStatGroupInfo stuGroup;
};
void Fields(Io& io, NumberStatGroupModifyParam& param);

struct NumberStatGroupList
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(NumberStatGroupList);
    int32_t nRetNum;
    int32_t nMaxNum;
    NumberStatGroupInfo* pstuGroups;  // allocated by the caller
};
void Fields(Io& io, NumberStatGroupList& list);

struct NumberStatGroupSummaryResult
{
    uint32_t dwSize = sizeof(NumberStatGroupSummaryResult);
    NumberStatGroupSummary stuSummary;
};
void Fields(Io& io, NumberStatGroupSummaryResult& result);

struct NumberStatGroupNotice
{
    NumberStatGroupSummary stuSummary;
};
bool Fields(Io& io, NumberStatGroupNotice& notice);  // false: no summary

inline constexpr const char* kNumberStatGranularities[] = {"",     "Minute", "Hour",   "Day",
                                                           "Week", "Month",  "Season", "Year"};
using NumberStatGranularity = Named<kNumberStatGranularities>;

struct NumberStatGroupFindParam
{
    uint32_t dwSize = sizeof(NumberStatGroupFindParam);
    char szGroupID[64];
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    NumberStatRuleType emRuleType;        // none: "NumberStat"
    NumberStatGranularity emGranularity;  // none: "Minute"
    uint32_t nPlanID;
};
void Fields(Io& io, NumberStatGroupFindParam& param);

struct NumberStatGroupFindResult
{
    uint32_t dwSize = sizeof(NumberStatGroupFindResult);
    int32_t nTotalCount;
    int32_t nToken;
};
void Fields(Io& io, NumberStatGroupFindResult& result);

struct NumberStatGroupDoFindParam
{
    uint32_t dwSize = sizeof(NumberStatGroupDoFindParam);
    int32_t nBeginNumber;
    int32_t nCount;
    int32_t nToken;
};
void Fields(Io& io, NumberStatGroupDoFindParam& param);

struct NumberStatGroupFindPage
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(NumberStatGroupFindPage);
    int32_t nRetNum;
    int32_t nMaxNum;
    NumberStatGroupFindItem* pstuItems;  // allocated by the caller
};
void Fields(Io& io, NumberStatGroupFindPage& page);

// Reads seconds since 1970 with their fraction. What is no date gives the year 1900 and the day 0.
bool GetJsonUtcDateTime(const Value& seconds, QX_DateTimeEx* time);

namespace ReqNumberStatGroupManager {

using CAttach = Attach<"NumberStatGroupManager.attach", "client.notifyNumberStatGroupStream", NumberStatGroupSummary,
                       None, Proc::IdXorSession, From<"Summary">, Needs<"Summary">>;

using CNotify = Request<"client.notifyNumberStatGroupStream", None, NumberStatGroupNotice, Answer::Always>;
using CDetach = Detach<"NumberStatGroupManager.detach", Answer::Result, ProcAlways>;
using CAddGroup = Request<"NumberStatGroupManager.addGroup", NumberStatGroupAddParam, NumberStatGroupAddResult>;
using CDelGroup = Request<"NumberStatGroupManager.delGroup", NumberStatGroupDeleteParam, None, Answer::Result>;
using CModifyGroup = Request<"NumberStatGroupManager.modifyGroup", NumberStatGroupModifyParam, None, Answer::Result>;
using CGetGroups = Request<"NumberStatGroupManager.getGroups", NumberStatGroupIdParam, NumberStatGroupList>;
using CGetSummary = Request<"NumberStatGroupManager.getSummary", NumberStatGroupIdParam, NumberStatGroupSummaryResult>;
using CStartFind = Request<"NumberStatGroupManager.startFind", NumberStatGroupFindParam, NumberStatGroupFindResult>;
using CDoFind = Request<"NumberStatGroupManager.doFind", NumberStatGroupDoFindParam, NumberStatGroupFindPage>;
using CStopFind = Request<"NumberStatGroupManager.stopFind", Member<"token", int32_t>, None, Answer::Result>;

}  // namespace ReqNumberStatGroupManager

}  // namespace kt::analysis
