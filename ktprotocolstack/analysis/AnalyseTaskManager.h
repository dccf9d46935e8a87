// Runs tasks of analysis on a device: adds and removes them, pushes pictures into them and follows their state.
#pragma once

#include "ktprotocolstack/analysis/AnalyseTask.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::analysis {

// ---- many tasks at once ----

struct AnalyseTaskInfo
{
    AnalyseSourceType emSourceType;  // only "RemoteStream"; a task with another is sent as null
    char szTaskUserData[512];
    AnalyseRemoteStreamSource stuRemoteStream;
    AnalyseTaskGlobal stuGlobal;
    AnalyseTaskModule stuModule;
    AnalyseRuleList stuRules;
    BOOL bStart;
    BOOL bSaveIntelliFrame;
    int32_t nRepeat;
    char szTaskName[128];
};
void Fields(Io& io, AnalyseTaskInfo& r);

struct AddMultiAnalyseTaskInput
{
    uint32_t dwSize = sizeof(AddMultiAnalyseTaskInput);
    int32_t nTaskNum;
    AnalyseTaskInfo* pstuTaskInfo;  // allocated by the caller
};
bool Fields(Io& io, AddMultiAnalyseTaskInput& r);

struct RemoveMultiAnalyseTaskInput
{
    uint32_t dwSize = sizeof(RemoveMultiAnalyseTaskInput);
    int32_t nTaskIDNum;
    uint32_t nTaskIDs[128];
};
bool Fields(Io& io, RemoveMultiAnalyseTaskInput& r);  // false: none to remove

struct AnalyseTaskResult
{
    char szPath[128];
    BOOL bResult;
    uint32_t nTaskID;
    rules::Given<uint32_t> nVirtualChannel;
};
void Fields(Io& io, AnalyseTaskResult& r);

struct MultiAnalyseTaskOutput
{
    uint32_t dwSize = sizeof(MultiAnalyseTaskOutput);
    int32_t nResultNum;
    std::vector<AnalyseTaskResult> stuResults;  // one for each task
};
void Fields(Io& io, MultiAnalyseTaskOutput& r);
using RemoveMultiAnalyseTaskOutput = MultiAnalyseTaskOutput;  // without paths and channels

struct UpdateAnalyseTaskRulesInput  // all rules of the task, or none
{
    uint32_t dwSize = sizeof(UpdateAnalyseTaskRulesInput);
    uint32_t nTaskID;
    int32_t nRuleNum;
    AnalyseRuleUpdateInfo stuRules[16];
};
void Fields(Io& io, UpdateAnalyseTaskRulesInput& r);

// ---- pictures ----

struct AnalysePushPictureFile
{
    char szFileID[128];
    uint32_t nOffset;
    uint32_t nLength;
    int32_t nViewType;  // -1: none
    char szSerialNumber[128];
    char szUrl[512];
};
void Fields(Io& io, AnalysePushPictureFile& r);

struct AnalysePushPictureFileInput
{
    uint32_t dwSize = sizeof(AnalysePushPictureFileInput);
    uint32_t nTaskID;
    int32_t nFileNum;
    AnalysePushPictureFile stuFiles[32];
};
void Fields(Io& io, AnalysePushPictureFileInput& r);

struct AnalysePushRuleFile
{
    char szFileID[128];
    uint32_t nOffset;
    uint32_t nLength;
    AnalyseRuleList stuRules;
    char szUserDefineData[512];
    char szModelUrl[512];
    AnalyseStreamSource stuRemoteStream;
    uint32_t nDetectType;
    int32_t nPicUrlNum;
    char szPicUrls[64][512];
};
void Fields(Io& io, AnalysePushRuleFile& r);

struct AnalysePushPictureFileByRuleInput
{
    uint32_t dwSize = sizeof(AnalysePushPictureFileByRuleInput);
    uint32_t nTaskID;
    std::vector<AnalysePushRuleFile> files;
};
void Fields(Io& io, AnalysePushPictureFileByRuleInput& r);

// ---- states ----

inline constexpr const char* kAnalyseTaskStates[] = {"",      "Idle",    "Analysing",   "AnalysingWaitPush", "Finish",
                                                     "Error", "Removed", "RoundFinish", "Starting"};
using AnalyseTaskState = Named<kAnalyseTaskStates>;

struct AnalyseTaskStateInfo
{
    uint32_t nTaskID;
    AnalyseTaskState emState;
    int32_t nCode;  // 1 to 8
    char szTaskUserData[256];
    int32_t nVideoAnalysisProcess;
    char szUrl[256];  // only in a list of tasks
    AnalyseClassType emClass;
    AnalyseSourceType emSourceType;  // up to "OffLineVideoFile"
    int32_t nChipId;                 // only in a notification
};
void Fields(Io& io, AnalyseTaskStateInfo& r);

struct AnalyseTaskStates
{
    int32_t nStateNum;
    std::vector<AnalyseTaskStateInfo> stuStates;
};
void Fields(Io& io, AnalyseTaskStates& r);

struct AttachAnalyseTaskStateInput
{
    uint32_t dwSize = sizeof(AttachAnalyseTaskStateInput);
    int32_t nTaskIDNum;
    uint32_t nTaskIDs[64];
};
void Fields(Io& io, AttachAnalyseTaskStateInput& r);

struct AnalyseTaskList
{
    int32_t nTaskNum;
    std::vector<AnalyseTaskStateInfo> stuTasks;
};
void Fields(Io& io, AnalyseTaskList& r);
inline constexpr auto ReadAnalyseTaskList = &ParseRecord<AnalyseTaskList>;

// ---- capabilities ----

struct AnalyseRuleCaps
{
    AnalyseClassType emClass;
    int32_t nTypeNum;
    AnalyseRuleType emTypes[32];
};
void Fields(Io& io, AnalyseRuleCaps& r);

inline constexpr const char* kAnalysePictureProtocols[] = {"", "RabbitMQ"};
using AnalysePictureProtocol = Named<kAnalysePictureProtocols>;

using AnalyseCompressionType = Named<kVideoCompressions>;  // an unknown one reads as "MPEG4"

struct AnalyseTaskManagerCaps
{
    uint32_t dwSize = sizeof(AnalyseTaskManagerCaps);
    int32_t nSourceTypeNum;
    AnalyseSourceType emSourceTypes[32];  // up to "PushPictureFileByRule"
    int32_t nStreamProtocolNum;
    AnalyseStreamProtocol emStreamProtocols[32];
    int32_t nRuleNum;
    AnalyseRuleCaps stuRules[64];
    int32_t nCompressionNum;
    AnalyseCompressionType emCompressions[64];
    int32_t nPictureProtocolNum;
    AnalysePictureProtocol emPictureProtocols[32];
};
void Fields(Io& io, AnalyseTaskManagerCaps& r);

using CAddMultiAnalyseTask =
    Request<"analyseTaskManager.addMulti", AddMultiAnalyseTaskInput, MultiAnalyseTaskOutput, Answer::Always>;
using CRemoveMultiAnalyseTask = Request<"analyseTaskManager.removeMulti", RemoveMultiAnalyseTaskInput,
                                        RemoveMultiAnalyseTaskOutput, Answer::Always>;
using CReqUpdateAnalyseTaskRules =
    Request<"analyseTaskManager.updateRules", UpdateAnalyseTaskRulesInput, None, Answer::Result>;
using CReqPushAnalysePictureFile =
    Request<"analyseTaskManager.analysePushPictureFile", AnalysePushPictureFileInput, None, Answer::Result>;
using CReqPushAnalysePictureFileByRule =
    Request<"analyseTaskManager.analysePushPictureFileByRule", AnalysePushPictureFileByRuleInput, None, Answer::Result>;
using CReqAttachAnalyseTaskState = Attach<"analyseTaskManager.attachTaskState", "client.notifyTaskState",
                                          AnalyseTaskStates, AttachAnalyseTaskStateInput, Proc::None, TakesSid>;
using CReqDetachAnalyseTaskState = Detach<"analyseTaskManager.detachTaskState">;
using CReqAnalyseTaskManagerCaps = Request<"analyseTaskManager.getCaps", None, AnalyseTaskManagerCaps, Answer::Params>;

}  // namespace kt::analysis
