#include "ktprotocolstack/analysis/NumberStatCluster.h"

#include <algorithm>
#include <cstring>
#include <string_view>

#include "ktprotocolstack/base/Counted.h"

namespace kt::analysis {

void Fields(Io& io, ClusterInfoItem& item)
{
    io("StartTime", item.stuStartTime)("EndTime", item.stuEndTime)("TotalNum", item.nTotalNum);
}

void Fields(Io& io, ClusterResultDetail& detail)
{
    io("AreaName", detail.szAreaName)("AreaID", detail.nAreaID);
    io("ClusterInfo", List{detail.nClusterInfoNum, detail.stuClusterInfo});
}

void Fields(Io& io, NET_CLUSTER_RESULT_DETAIL_EXTERN& extension)
{
    io("ClusterInfo", Each(extension.nClusterInfoNum, extension.nTotalBatchNum,
                           [](Io& at, int32_t& total) { at("TotalBatchNum", total); }));
}

void Fields(Io& io, ClusterResultInfo& info)
{
    io("RuleType", info.szRuleType)("Detail", List{info.nDetailNum, info.stuDetail});
    if (io.reads) io("Detail", AtMost{info.extensions, uint32_t(info.nDetailNum)});
    io("CustomerBatchTotal", info.nCustomerBatchTotal)("BatchNo", info.nBatchNo)("Total", info.nTotal);
    io("Index", info.nIndex);
}

void Fields(Io& io, ClusterAreaInfo& area)
{
    io("AreaID", area.nAreaID)("Channels", List{area.nChannelNum, area.nChannels})("AreaName", area.szAreaName);
}

void Fields(Io& io, ClusterChannelRule& rule)
{
    io("ChannelID", rule.nChannelID)("ClusterRule", rule.nClusterRule)("BatchRule", rule.nBatchRule);
}

void Fields(Io& io, ClusterDuplicateTime& time)
{
    io("DuplicateStartHour", time.nDuplicateStartHour)("DuplicateEndHour", time.nDuplicateEndHour);
    io("DuplicateStartMinute", time.nDuplicateStartMinute)("DuplicateEndMinute", time.nDuplicateEndMinute);
}

void Fields(Io& io, ClusterBatchRule& rule)
{
    io("AppearTimes", rule.nAppearTimes)("AppearInterval", rule.nAppearInterval);
}

void Fields(Io& io, ClusterBusinessHour& hour)
{
    io("BusinessStart", hour.nBusinessStart)("BusinessEnd", hour.nBusinessEnd);
    io("BusinessStartMinute", hour.nBusinessStartMinute)("BusinessEndMinute", hour.nBusinessEndMinute);
}

void Fields(Io& io, ClusterGranularityInfo& info)
{
    io("Granularity", info.emGranularity)("Cycle", info.nCycle);
}

void Fields(Io& io, ClusterFilter& filter)
{
    io("ChannelRules", List{filter.nChannelRuleNum, filter.stuChannelRules, ArrayWhenEmpty});
}

void Fields(Io& io, ClusterLocal& local)
{
    io("Enable", local.bEnable);
}

static void KeepOtherAreas(const Value& told, ClusterRuleGetResult& result)
{
    Value others;
    for (uint32_t i = uint32_t(result.nRetAreaNum); told.isArray() && i < told.size(); ++i) others.append(told[i]);
    const Original kept = OriginalOf(others);
    for (int32_t i = 0; i < result.nRetAreaNum; ++i) result.pstuAreas[i].others = kept;
}

static void SendOtherAreas(Io& io, const ClusterRuleSetParam& param)
{
    for (int32_t i = 0; param.pstuAreas && i < param.nAreaNum; ++i) {
        if (!param.pstuAreas[i].others) continue;
        for (const Value& area : *param.pstuAreas[i].others) io.Out()["AreaInfo"].append(area);
        return;
    }
}

void Fields(Io& io, ClusterRuleSetParam& param)
{
    io("RuleType", param.szRuleType);
    const std::string_view type(param.szRuleType, strnlen(param.szRuleType, sizeof param.szRuleType));
    const auto section = [&](const char* key, auto&& field) {
        if (type == key) io(key, field);
    };
    const unsigned isNone = param.nAreaNum == 0 ? unsigned(ArrayWhenEmpty) : 0;  // and no array that was forgotten
    section("AreaInfo", List{param.nAreaNum, param.pstuAreas, param.nAreaNum, isNone});
    if (!io.reads && type == "AreaInfo") SendOtherAreas(io, param);
    section("BatchRule", param.stuBatchRule);
    section("BusinessHour", param.stuBusinessHour);
    section("GranularityInfo", param.stuGranularityInfo);
    section("Filter", param.stuFilter);
    section("Local", param.stuLocal);
    section("DuplicateTime", List{param.nDuplicateTimeNum, param.stuDuplicateTime, ArrayWhenEmpty});
}

void Fields(Io& io, ClusterRuleSetResult& result)
{
    io("State", result.nState);
}

void Fields(Io& io, ClusterRuleGetParam& param)
{
    const bool filter = param.nFilterSelector == 1;
    if (filter || param.nRuleTypeSelector == 1) io("RuleType", param.szRuleType);
    if (filter && param.nChannelNum != 0) io.At("Filter")("Channels", List{param.nChannelNum, param.nChannels});
}

void Fields(Io& io, ClusterRuleGetResult& result)
{
    io("AreaInfo", List{result.nRetAreaNum, result.pstuAreas, result.nMaxAreaNum, 0});
    if (io.reads) KeepOtherAreas(io.In()["AreaInfo"], result);
    io("BatchRule", result.stuBatchRule)("BusinessHour", result.stuBusinessHour);
    io("GranularityInfo", result.stuGranularityInfo)("Filter", result.stuFilter)("Local", result.stuLocal);
    io("DuplicateTime", List{result.nDuplicateTimeNum, result.stuDuplicateTime});
}

void Fields(Io& io, ClusterStateParam& param)
{
    if (io.reads || param.nClusterDate != 0) io.At("Condition")("ClusterDate", param.nClusterDate);
}

void Fields(Io& io, ClusterStateInfo& info)
{
    io("ClusterState", info.nClusterState)("DealTime", TimeText{info.stuDealTime, Milliseconds});
    io("ClusterDate", info.nClusterDate)("ClusterType", info.nClusterType);
}

void Fields(Io& io, ClusterFindParam& param)
{
    Io condition = io.At("Condition");
    condition.IfSet("Date", param.stuDate).IfSet("RuleType", param.szRuleType);
    condition("AreaID", List{param.nAreaNum, param.nAreaID});
}

void Fields(Io& io, ClusterFindResult& result)
{
    io("Token", result.nToken)("TotalCount", result.nTotalCount);
}

void Fields(Io& io, ClusterDoFindParam& param)
{
    io("Token", param.nToken)("BeginNumber", param.nBeginNumber)("Count", param.nCount);
}

void Fields(Io& io, ClusterDoFindResult& result)
{
    io("RuleType", result.szRuleType)("Found", result.nFound)("BatchTotal", result.nBatchTotal);
    io("Info", List{result.nRetNum, result.pstuInfo, result.nMaxNum, 0});
}

void Fields(Io& io, ClusterStopFindParam& param)
{
    io("Token", param.nToken);
}

void Fields(Io& io, ClusterDetailFindParam& param)
{
    Io condition = io.At("Condition");
    condition("ClusterDate", param.nClusterDate);
    if (param.bProfileID) condition("ProfileID", param.nProfileID);
    condition("BatchID", param.nBatchID)("StaffType", param.nStaffType)("AreadID", param.nAreaID);
}

void Fields(Io& io, ClusterDetailFindResult& result)
{
    io("Token", result.nToken)("count", result.nCount);
    Io info = io.At("ClusterInfo");
    info("ClusterBeginTime", TimeText{result.stuClusterBeginTime, Milliseconds});
    info("ClusterEndTime", TimeText{result.stuClusterEndTime, Milliseconds});
}

void Fields(Io& io, ClusterDetailDoFindParam& param)
{
    io("Token", param.nToken)("StartIndex", param.nStartIndex)("Count", param.nCount);
}

void Fields(Io& io, ClusterDetailEntry& entry)
{
    io("RcNo", entry.nRcNo)("TrackID", entry.szTrackID)("ProfileID", entry.nProfileID)("Channel", entry.nChannel);
    io("Age", entry.nAge)("Gender", entry.nGender)("StaffType", entry.nStaffType);
    io("EventTime", TimeText{entry.stuEventTime, Milliseconds})("HumanState", entry.nHumanState);
    io("Emotion", entry.szEmotion)("BatchID", entry.nBatchID);
}

void Fields(Io& io, ClusterDetailDoFindResult& result)
{
    io("found", result.nFound)("ClusterDetail", Counted{result.nTotal, result.stuEntries});
}

}  // namespace kt::analysis
