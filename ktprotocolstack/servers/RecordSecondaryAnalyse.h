// Analyses recordings a second time, for faces.
#pragma once

#include <vector>

#include "Utils/EventRow.h"
#include "ktprotocolstack/base/AddsRecords.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/smartevents/EventBases.h"

namespace kt::servers {

inline constexpr const char* kSecondaryAnalyseStates[] = {"",
                                                          "WaitDownload",
                                                          "Downloading",
                                                          "WaitAnalyse",
                                                          "Analysing",
                                                          "FinishAnalyse",
                                                          "DownloadFailed",
                                                          "Cancelled",
                                                          "NotEnoughAnalyser",
                                                          "AnalyserError",
                                                          "PauseDownload",
                                                          "PauseAnalyse"};
using SecondaryAnalyseState = Named<kSecondaryAnalyseStates>;

struct SecondaryAnalyseTaskProgress
{
    uint32_t nTaskID;
    SecondaryAnalyseState emState;
    char szName[128];
    uint32_t nProgress;
};
void Fields(Io& io, SecondaryAnalyseTaskProgress& r);

struct SecondaryAnalyseTaskStateInfo
{
    int32_t nTaskNum;
    SecondaryAnalyseTaskProgress stuTasks[32];
};
void Fields(Io& io, SecondaryAnalyseTaskStateInfo& r);

struct SecondaryAnalyseTaskIdList
{
    uint32_t dwSize = sizeof(SecondaryAnalyseTaskIdList);
    uint32_t nTaskNum;  // 0: all
    uint32_t nTaskIDs[32];
};
void Fields(Io& io, SecondaryAnalyseTaskIdList& r);
inline constexpr auto PackSecondaryAnalyseTaskIds = &WriteRecord<SecondaryAnalyseTaskIdList>;
bool PackSecondaryAnalyseTaskIdsNoDefault(Value& params, const SecondaryAnalyseTaskIdList* ids);  // nothing without ids

struct SecondaryAnalyseFindParam
{
    uint32_t dwSize = sizeof(SecondaryAnalyseFindParam);
    SecondaryAnalyseTaskIdList stuTasks;
};
void Fields(Io& io, SecondaryAnalyseFindParam& r);

struct SecondaryAnalyseFindToken
{
    uint32_t nToken;
    uint32_t nTotalCount;
};
void Fields(Io& io, SecondaryAnalyseFindToken& r);

struct SecondaryAnalyseDoFindParam
{
    uint32_t dwSize = sizeof(SecondaryAnalyseDoFindParam);
    uint32_t nToken;
    uint32_t nBeginNumber;
    uint32_t nCount;
};
void Fields(Io& io, SecondaryAnalyseDoFindParam& r);

inline constexpr const char* kSecondaryAnalyseRuleTypes[] = {"", "FaceAnalysis", "FaceAttribute"};
using SecondaryAnalyseRuleType = Named<kSecondaryAnalyseRuleTypes>;

struct SecondaryAnalyseFaceConfig
{
    uint32_t nSimilarity;
    uint32_t nGroupNum;
    char szGroupIDs[8][64];
    Original original;
};
void Fields(Io& io, SecondaryAnalyseFaceConfig& r);

struct SecondaryAnalyseRuleInfo
{
    SecondaryAnalyseRuleType emType;       // of a found task "FaceAnalysis" or none
    SecondaryAnalyseFaceConfig stuConfig;  // only for "FaceAnalysis"
    Original original;
};
void Fields(Io& io, SecondaryAnalyseRuleInfo& r);

struct SecondaryAnalyseTaskInfo
{
    uint32_t nTaskID;
    char szName[256];
    char szPath[256];
    BOOL bNeedSave;
    char szLocalPath[256];
    SecondaryAnalyseState emState;
    DateTime stuStartTime;
    DateTime stuFinishTime;
    uint32_t nProgress;
    int32_t nRuleNum;
    SecondaryAnalyseRuleInfo stuRules[8];
};
void Fields(Io& io, SecondaryAnalyseTaskInfo& r);

struct SecondaryAnalyseNewTask
{
    char szPath[256];
    int32_t nRuleNum;
    SecondaryAnalyseRuleInfo stuRules[8];
    char szName[128];
    BOOL bNeedSave;
};
void Fields(Io& io, SecondaryAnalyseNewTask& r);

struct SecondaryAnalyseAddedTask
{
    uint32_t nTaskID;
    char szLocalPath[256];
};
void Fields(Io& io, SecondaryAnalyseAddedTask& r);

struct SecondaryAnalyseTaskAddParam
{
    uint32_t dwSize = sizeof(SecondaryAnalyseTaskAddParam);
    uint32_t nTaskNum;
    SecondaryAnalyseNewTask stuTasks[32];
};
void Fields(Io& io, SecondaryAnalyseTaskAddParam& r);

struct SecondaryAnalyseTaskAddResult
{
    uint32_t dwSize = sizeof(SecondaryAnalyseTaskAddResult);
    uint32_t nTaskNum;
    SecondaryAnalyseAddedTask stuTasks[32];
};
void Fields(Io& io, SecondaryAnalyseTaskAddResult& r);

inline constexpr const char* kSecondaryAnalyseEventTypes[] = {"", "All", "FaceDetection", "FaceRecognition"};
using SecondaryAnalyseEventType = Named<kSecondaryAnalyseEventTypes>;

struct SecondaryAnalyseResultFilter
{
    uint32_t dwSize = sizeof(SecondaryAnalyseResultFilter);
    SecondaryAnalyseTaskIdList stuTasks;
    uint32_t nEventNum;
    SecondaryAnalyseEventType emEvents[32];
    BOOL bNeedData;
};
void Fields(Io& io, SecondaryAnalyseResultFilter& r);

struct SecondaryAnalyseDetachParam  // what the subscription was made with
{
    uint32_t nProc;
    SecondaryAnalyseResultFilter stuFilter;
};
void Fields(Io& io, SecondaryAnalyseDetachParam& r);

using EventHeader = smartevents::EventInfoHeader;  // with which both records of events begin; the channel stays 0

struct SecondaryAnalyseResultEvent
{
    SecondaryAnalyseEventType emType;
    AnyRecord record;  // a FaceDetectionEventInfo or FaceRecognitionEventInfo (smartevents/FaceEvents.h); else null
};
void Fields(Io& io, SecondaryAnalyseResultEvent& r);

struct SecondaryAnalyseResultInfo
{
    uint32_t nTaskID;
    DateTime stuTime;
    std::vector<SecondaryAnalyseResultEvent> stuEvents;
};
void Fields(Io& io, SecondaryAnalyseResultInfo& r);

using CReqRecordSecondaryAnalyseAttachTaskState =
    Attach<"RecordSecondaryAnalyse.attachTaskState", "client.notifyRecordSecondaryAnalyseState",
           SecondaryAnalyseTaskStateInfo>;
using CDetachSecondaryAnalyseTaskState =
    Request<"RecordSecondaryAnalyse.detachTaskState", Member<"proc", uint32_t>>;  // the id of the attaching request
using CReqRecordSecondaryAnalyseFindTask =
    Request<"RecordSecondaryAnalyse.startFind", SecondaryAnalyseFindParam, SecondaryAnalyseFindToken, Answer::Details>;

using CReqRecordSecondaryAnalyseDoFindTask =
    AddsRecords<"list", SecondaryAnalyseTaskInfo,
                Request<"RecordSecondaryAnalyse.doFind", SecondaryAnalyseDoFindParam, None, Answer::Result>,
                PageList::Optional>;
using CReqRecordSecondaryAnalyseStopFindTask =
    Request<"RecordSecondaryAnalyse.stopFind", Member<"token", uint32_t>, None, Answer::Result>;
using CAttachRecordSecondaryAnalyseResultStateCallinfo =
    Attach<"RecordSecondaryAnalyse.attachResultState", "client.notifyRecordSecondaryAnalyseResult",
           SecondaryAnalyseResultInfo, SecondaryAnalyseResultFilter, From<"info">>;
using CDetachRecordSecondaryAnalyseResultState =
    Request<"RecordSecondaryAnalyse.detachResultState", SecondaryAnalyseDetachParam>;

inline constexpr auto PackSecondaryAnalyseTaskList = &WriteRecord<SecondaryAnalyseTaskAddParam>;
inline constexpr auto ParseSecondaryAnalyseTaskAddResult = &ParseRecord<SecondaryAnalyseTaskAddResult>;

}  // namespace kt::servers
