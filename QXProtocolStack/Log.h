// The log that the device keeps. A search is opened with a condition and named by its token from then on.
#pragma once

#include <vector>

#include "QXProtocolStack/Request.h"
#include "api/QorlixLogs.h"

void Fields(Qorlix::Json::Io& io, QX_LogQueryCondition& condition);
void Fields(Qorlix::Json::Io& io, QX_LogItemInfo& item);
void Fields(Qorlix::Json::Io& io, QX_LogCountInfo& count);

inline void InitRecord(QX_LogQueryCondition& condition)
{
    condition.dwSize = sizeof(condition);
    condition.stuStartTime.dwSize = condition.stuEndTime.dwSize = sizeof(QX_TimeInfo);
}

namespace QX_QORLIX {

struct LogCapsInfo
{
    uint32_t dwSize = sizeof(LogCapsInfo);
    int32_t nMaxSize;      // entries
    int32_t nMaxPageSize;  // entries of one answer
    int32_t bSupportStartNo;
    int32_t bSupportTypeFilter;
    int32_t bSupportTimeFilter;
};
static_assert(sizeof(LogCapsInfo) == 24);
void Fields(Io& io, LogCapsInfo& caps);

struct LogPage
{
    uint32_t nToken;
    int32_t nCount;  // entries wanted
};
void Fields(Io& io, LogPage& page);

struct LogItems
{
    std::vector<QX_LogItemInfo> items;
};
void Fields(Io& io, LogItems& items);

using CReqLogInstance = Instance<"log.factory.instance">;
using CReqLogDestroy = Request<"log.destroy">;
using CReqLogCap = Request<"log.getCaps", None, LogCapsInfo>;
using CReqLogClear = Request<"log.clear">;
using CReqQueryLogStart = Request<"log.startFind", QX_LogQueryCondition, Member<"token", uint32_t>>;
using CReqQueryLog = Request<"log.doFind", LogPage, LogItems>;
using CReqLogGetCount = Request<"log.getCount", Member<"token", uint32_t>, QX_LogCountInfo>;
using CReqQueryLogStop = Request<"log.stopFind", Member<"token", uint32_t>>;

void CopyLogCapsInfo(const LogCapsInfo* from, LogCapsInfo* to);
void CopyLogQueryCondition(const QX_LogQueryCondition* from, QX_LogQueryCondition* to);
void CopyLogDetailInfo(const QX_LogDetailInfo* from, QX_LogDetailInfo* to);
void CopyLogItemInfo(const QX_LogItemInfo* from, QX_LogItemInfo* to);
void CopyLogCountInfo(const QX_LogCountInfo* from, QX_LogCountInfo* to);

}  // namespace QX_QORLIX
