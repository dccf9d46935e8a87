// Analyses recordings a second time, for faces.
#pragma once

#include <vector>

#include "Utils/EventRow.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::servers {

inline constexpr const char* kSecondaryAnalyseTaskProgressStates[] = {"",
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
using SecondaryAnalyseTaskProgressState = Named<kSecondaryAnalyseTaskProgressStates>;

struct SecondaryAnalyseTaskProgress
{
    uint32_t nTaskID;
    SecondaryAnalyseTaskProgressState emState;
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

struct SecondaryAnalyseRuleInfo
{
    SecondaryAnalyseRuleType emType;
    uint32_t nSimilarity;  // this and the groups only for the analysis of faces
    uint32_t nGroupNum;
    char szGroupIDs[8][64];
};
void Fields(Io& io, SecondaryAnalyseRuleInfo& r);

struct SecondaryAnalyseTaskInfo
{
    uint32_t nTaskID;
    char szName[256];
    char szPath[256];
    BOOL bNeedSave;
    char szLocalPath[256];
    SecondaryAnalyseTaskProgressState emState;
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

inline constexpr const char* kSecondaryAnalyseResultFilterEventTypes[] = {"", "All", "FaceDetection",
                                                                          "FaceRecognition"};
using SecondaryAnalyseResultFilterEventType = Named<kSecondaryAnalyseResultFilterEventTypes>;

struct SecondaryAnalyseResultFilter
{
    uint32_t dwSize = sizeof(SecondaryAnalyseResultFilter);
    SecondaryAnalyseTaskIdList stuTasks;
    uint32_t nEventNum;
    SecondaryAnalyseResultFilterEventType emEvents[32];
    BOOL bNeedData;
};
void Fields(Io& io, SecondaryAnalyseResultFilter& r);

struct SecondaryAnalyseDetachParam  // what the subscription was made with
{
    uint32_t nProc;
    SecondaryAnalyseResultFilter stuFilter;
};
void Fields(Io& io, SecondaryAnalyseDetachParam& r);

struct SecondaryAnalyseResultEvent
{
    SecondaryAnalyseResultFilterEventType emType;  // as in the filter
    AnyRecord record;
};
void Fields(Io& io, SecondaryAnalyseResultEvent& r);

struct SecondaryAnalyseResultInfo
{
    uint32_t nTaskID;
    DateTime stuTime;
    std::vector<SecondaryAnalyseResultEvent> stuEvents;
};
void Fields(Io& io, SecondaryAnalyseResultInfo& r);

using SecondaryAnalyseTaskAddParam = Member<"list", std::vector<SecondaryAnalyseNewTask>>;
using SecondaryAnalyseTaskAddResult = Member<"list", std::vector<SecondaryAnalyseAddedTask>>;

using CReqRecordSecondaryAnalyseAttachTaskState =
    Attach<"RecordSecondaryAnalyse.attachTaskState", "client.notifyRecordSecondaryAnalyseState",
           SecondaryAnalyseTaskStateInfo>;
using CDetachSecondaryAnalyseTaskState =
    Request<"RecordSecondaryAnalyse.detachTaskState", Member<"proc", uint32_t>>;  // the id of the attaching request
using CReqRecordSecondaryAnalyseFindTask =
    Request<"RecordSecondaryAnalyse.startFind", SecondaryAnalyseFindParam, SecondaryAnalyseFindToken>;

class CReqRecordSecondaryAnalyseDoFindTask
    : public Request<"RecordSecondaryAnalyse.doFind", SecondaryAnalyseDoFindParam, None, Answer::Result>
{
public:
    std::vector<SecondaryAnalyseTaskInfo> found;  // of all answers

protected:
    bool ParseResult(const Value& answer) override;
};

using CReqRecordSecondaryAnalyseStopFindTask =
    Request<"RecordSecondaryAnalyse.stopFind", Member<"token", uint32_t>, None, Answer::Result>;
using CAttachRecordSecondaryAnalyseResultStateCallinfo =
    Attach<"RecordSecondaryAnalyse.attachResultState", "client.notifyRecordSecondaryAnalyseResult",
           SecondaryAnalyseResultInfo, SecondaryAnalyseResultFilter, From<"info">>;
using CDetachRecordSecondaryAnalyseResultState =
    Request<"RecordSecondaryAnalyse.detachResultState", SecondaryAnalyseDetachParam>;

}  // namespace kt::servers
