// Searches the device's log, or the operations of a thermal camera: an instance, a search whose token goes with the
// following requests, blocks of entries, the end of the search and of the instance.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Says.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::system {

inline constexpr const char* kLogTypes[] = {"All", "System",  "Config",    "Storage", "Event",
                                            "All", "Account", "Log.Clear", "Play"};
using LogType = Named<kLogTypes, 0, ElseFirst>;
inline const char* ConvertLogTypeToString(int type)
{
    return LogType(type).Name();
}

struct StyledText  // any JSON value, as text
{
    char* text;
    size_t size;
};
void Convert(Io& at, const StyledText& styled);

struct LogQueryCondition
{
    DateTime stuStartTime;  // this and the next: all zeros is no limit
    DateTime stuEndTime;
    char szType[128];  // "" or "All": any
    uint32_t nStartNo;
    BOOL bUseTypeList;
    uint32_t nTypeCount;
    char szTypes[64][128];
    SortOrder emOrder;
    BOOL bUseRealUTC;  // use the next two instead of the first two
    DateTime stuStartTimeRealUTC;
    DateTime stuEndTimeRealUTC;
};
void Fields(Io& io, LogQueryCondition& condition);  // only writes

struct LogItemDetail
{
    uint32_t dwSize = sizeof(LogItemDetail);
    char szDetail[1024];
};
static_assert(sizeof(LogItemDetail) == 1028);
void Convert(Io& at, LogItemDetail& detail);

struct LogItem
{
    uint32_t dwSize = sizeof(LogItem);
    DateTime stuTime;
    char szUser[32];
    char szType[128];
    LogItemDetail stuDetail;
    DateTime stuTimeRealUTC;
};
void Fields(Io& io, LogItem& item);

struct LogItemBuffer
{
    uint32_t dwSize = sizeof(LogItemBuffer);
    std::vector<LogItem> items;
};
bool Fields(Io& io, LogItemBuffer& list);

struct LogFindParam
{
    uint32_t nToken;
    uint32_t nCount;
};
void Fields(Io& io, LogFindParam& param);

struct LogClearAuth
{
    uint32_t dwSize = sizeof(LogClearAuth);
    char szPassword[128];
};
void Fields(Io& io, LogClearAuth& auth);

inline constexpr const char* kThermLogTypes[] = {
    "", "CoreOp", "Laser", "Ptz", "VisualZoom", "VisualFocus", "ThermZoom", "ThermFocus", "ClearLog", "Temperature"};
using ThermLogType = Named<kThermLogTypes, -1>;

struct ThermLogCondition
{
    uint32_t dwSize = sizeof(ThermLogCondition);
    ThermLogType emType;  // 0: any
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, ThermLogCondition& condition);  // only writes

struct ThermLogSeekParam
{
    uint32_t dwSize = sizeof(ThermLogSeekParam);
    uint32_t nToken;
    int32_t nOffset;
    int32_t nCount;
};
void Fields(Io& io, ThermLogSeekParam& param);

struct ThermLogItem
{
    DateTime stuTime;
    ThermLogType emType;
    char szDetail[512];
};
void Fields(Io& io, ThermLogItem& item);

using LogToken = Member<"token", uint32_t>;

struct ThermLogCount
{
    uint32_t dwSize = sizeof(ThermLogCount);
    uint32_t nCount;
};
void Fields(Io& io, ThermLogCount& r);

using CReqLogInstance = Instance<"log.factory.instance">;
using CReqQueryLogStart = Request<"log.startFind", LogQueryCondition, LogToken>;
using CReqLogGetCount = Request<"log.getCount", LogToken, Member<"count", uint32_t>>;
using CReqQueryLogStop = Request<"log.stopFind", LogToken, None, Answer::Result>;
using CReqLogClear = Request<"log.clear", None, None, Answer::Result>;
using CReqLogDestroy = Request<"log.destroy", None, None, Answer::Result>;

using CReqQueryLog = Request<"log.doFind", LogFindParam, LogItemBuffer>;

using CReqThermLogInstance = Instance<"log.factory.instance", Says<"type", "ThermoLog">>;
using CReqStartFindThermLog = Request<"log.startFind", ThermLogCondition, LogToken>;
using CReqThermLogCount = Request<"log.getCount", LogToken, ThermLogCount, Answer::Params>;
using CReqDoSeekFindThermLog =
    Request<"log.doSeekFind", ThermLogSeekParam, Member<"items", std::vector<ThermLogItem>>, Answer::Params>;
using CReqStopFindThermLog = CReqQueryLogStop;
using CReqThermLogDestroy = CReqLogDestroy;

inline constexpr auto PackLogClearAuth = &PackRecord<LogClearAuth>;

}  // namespace kt::system
