#include "ktprotocolstack/analysis/AnalyseTaskManager.h"

#include <algorithm>

#include "Utils/Log.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/RuleType.h"
#include "ktprotocolstack/base/SceneNames.h"

namespace kt::analysis {

constexpr int32_t kRemoved = 6;

// Devices name only the first kinds of sources here.
static Names FirstSources(int32_t& type, size_t known)
{
    Names names{type, kAnalyseSources};
    names.table.size = known;
    return names;
}

void Fields(Io& io, AnalyseTaskInfo& r)
{
    if (!io.reads && r.emSourceType != kRemoteStream) return;
    io("SourceType", r.emSourceType)("TaskUserData", r.szTaskUserData);
    io("RemoteStream", r.stuRemoteStream)("Global", r.stuGlobal)("Module", r.stuModule)("Rules", r.stuRules);
    io("IsStart", r.bStart)("SaveIntelliFrame", r.bSaveIntelliFrame)("IsRepeat", r.nRepeat)("TaskName", r.szTaskName);
}

bool Fields(Io& io, AddMultiAnalyseTaskInput& r)
{
    if (!r.pstuTaskInfo) return LOG_FAIL(false, "m_stuInParam.pstuTaskInfo is NULL");
    io("Task", List{r.nTaskNum, r.pstuTaskInfo, r.nTaskNum, 0});
    return true;
}

void Fields(Io& io, RemoveMultiAnalyseTaskInput& r)
{
    io("TaskID", List{r.nTaskIDNum, r.nTaskIDs});
}

void Fields(Io& io, AnalyseTaskResult& r)
{
    io("Path", r.szPath)("Result", r.bResult)("TaskID", r.nTaskID)("VirtualChannel", r.nVirtualChannel);
}

void Fields(Io& io, MultiAnalyseTaskOutput& r)
{
    io("TaskResult", List{r.nResultNum, r.stuResults});
}

void Fields(Io& io, UpdateAnalyseTaskRulesInput& r)
{
    io("TaskID", r.nTaskID)("Rules", List{r.nRuleNum, r.stuRules});
}

void Fields(Io& io, AnalysePushPictureFile& r)
{
    io("FileID", r.szFileID)("Url", r.szUrl)("Offset", r.nOffset)("Length", r.nLength);
    Io xray = io.At("XRayCustomInfo");
    if (io.reads || r.nViewType != -1) xray("ViewType", Default{r.nViewType, -1});
    xray("SerialNumber", r.szSerialNumber);
}

void Fields(Io& io, AnalysePushPictureFileInput& r)
{
    io("TaskID", r.nTaskID)("Files", List{r.nFileNum, r.stuFiles});
}

void Fields(Io& io, AnalysePushRuleFile& r)
{
    io("RemoteStream", r.stuRemoteStream)("FileID", r.szFileID)("UserDefineData", r.szUserDefineData);
    io("ModelUrl", r.szModelUrl)("Offset", r.nOffset)("Length", r.nLength)("DetectType", r.nDetectType);
    io("PicUrl", List{r.nPicUrlNum, r.szPicUrls})("Rules", r.stuRules);
}

void Fields(Io& io, AnalysePushPictureFileByRuleInput& r)
{
    io("TaskID", r.nTaskID)("Files", r.files);
}

void Fields(Io& io, AnalyseTaskStateInfo& r)
{
    io("TaskID", r.nTaskID)("State", r.emState)("Code", Range{r.nCode, 1, 8, 1});
    io("TaskUserData", r.szTaskUserData)("VideoAnalysisProcess", r.nVideoAnalysisProcess)("Url", r.szUrl);
    io("Class", r.emClass)("SourceType", FirstSources(r.emSourceType, 6));
    io("ChipId", r.nChipId);
}

void Fields(Io& io, AnalyseTaskStates& r)
{
    io("States", List{r.nStateNum, r.stuStates});
}

void Fields(Io& io, AttachAnalyseTaskStateInput& r)
{
    io("TaskID", List{r.nTaskIDNum, r.nTaskIDs});
}

void Fields(Io& io, AnalyseTaskList& r)
{
    io("Tasks", Each(r.nTaskNum, r.stuTasks, [](Io& at, AnalyseTaskStateInfo& task) {
           Fields(at, task);
           if (!at.reads) return;
           if (task.emState == kRemoved) task.emState = 0;  // no longer a task of the list
           if (task.nCode > 6) task.nCode = 1;
       }));
}

void Fields(Io& io, AnalyseRuleCaps& r)
{
    io("Class", r.emClass)("Types", ListOf<RuleType>(r.nTypeNum, r.emTypes));
}

void Fields(Io& io, AnalyseTaskManagerCaps& r)
{
    Io caps = io.At("caps");
    caps("SourceTypes",
         Each(r.nSourceTypeNum, r.emSourceTypes, [](Io& at, int32_t& type) { Convert(at, FirstSources(type, 7)); }));
    const auto takes = [&](int32_t source) {
        return std::find(std::begin(r.emSourceTypes), std::end(r.emSourceTypes), source) != std::end(r.emSourceTypes);
    };
    if (takes(kRemoteStream)) caps.At("RemoteStream")("Protocols", List{r.nStreamProtocolNum, r.emStreamProtocols});
    if (takes(kPushPictureFile))
        caps.At("RemotePictureFile")("Protocols", List{r.nPictureProtocolNum, r.emPictureProtocols});
    caps("Rules", List{r.nRuleNum, r.stuRules});
    caps("CompressionTypes", ListOf<Names>(r.nCompressionNum, r.emCompressions, 0));
}

}  // namespace kt::analysis
