#include "ktprotocolstack/analysis/AnalyseTaskManager.h"

#include <algorithm>

#include "Utils/Log.h"

#include "ktprotocolstack/base/Counted.h"
#include "ktprotocolstack/base/RuleType.h"

namespace kt::analysis {

// Devices name only the first kinds of sources in states and in capabilities.
constexpr size_t kSourcesOfStates = AnalyseSourceType("OffLineVideoFile") + 1;
constexpr size_t kSourcesOfCaps = AnalyseSourceType("PushPictureFileByRule") + 1;

void Fields(Io& io, AnalyseTaskInfo& r)
{
    if (!io.reads && !r.emSourceType.Is("RemoteStream")) return;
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

bool Fields(Io& io, RemoveMultiAnalyseTaskInput& r)
{
    return io.Targets("TaskID", List{r.nTaskIDNum, r.nTaskIDs, NegativeIsNone});
}

void Fields(Io& io, AnalyseTaskResult& r)
{
    io("Path", r.szPath)("Result", r.bResult)("TaskID", r.nTaskID)("VirtualChannel", r.nVirtualChannel);
}

void Fields(Io& io, MultiAnalyseTaskOutput& r)
{
    io("TaskResult", Counted{r.nResultNum, r.stuResults});
}

void Fields(Io& io, UpdateAnalyseTaskRulesInput& r)
{
    io("TaskID", r.nTaskID)("Rules", List{r.nRuleNum, r.stuRules, ArrayWhenEmpty});
}

void Fields(Io& io, AnalysePushPictureFile& r)
{
    io("FileID", r.szFileID)("Url", r.szUrl)("Offset", r.nOffset)("Length", r.nLength);
    Io xray = io.At("XRayCustomInfo");
    xray("ViewType", Default{r.nViewType, -1});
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
    io("TaskUserData", r.szTaskUserData)("VideoAnalysisProcess", r.nVideoAnalysisProcess);
    io("Class", r.emClass)("SourceType", rules::FirstNames(r.emSourceType, kSourcesOfStates));
    io("Url", r.szUrl)("ChipId", r.nChipId);
}

void Fields(Io& io, AnalyseTaskStates& r)
{
    io("States", Counted{r.nStateNum, r.stuStates});
}

void Fields(Io& io, AttachAnalyseTaskStateInput& r)
{
    io("TaskID", List{r.nTaskIDNum, r.nTaskIDs});
}

void Fields(Io& io, AnalyseTaskList& r)
{
    io("Tasks", Counted{r.nTaskNum, r.stuTasks});
    if (!io.reads) return;
    for (AnalyseTaskStateInfo& task : r.stuTasks) {
        if (task.emState.Is("Removed")) task.emState = 0;  // no longer a task of the list
        if (task.nCode > 6) task.nCode = 1;
    }
}

void Fields(Io& io, AnalyseRuleCaps& r)
{
    io("Class", r.emClass)("Types", ListOf<RuleType>(r.nTypeNum, r.emTypes));
}

void Fields(Io& io, AnalyseTaskManagerCaps& r)
{
    Io caps = io.At("caps");
    caps("SourceTypes", Each(r.nSourceTypeNum, r.emSourceTypes, [](Io& at, AnalyseSourceType& type) {
             Convert(at, rules::FirstNames(type, kSourcesOfCaps));
         }));
    const auto takes = [&](AnalyseSourceType source) {
        return std::find(std::begin(r.emSourceTypes), std::end(r.emSourceTypes), source) != std::end(r.emSourceTypes);
    };
    if (takes("RemoteStream")) caps.At("RemoteStream")("Protocols", List{r.nStreamProtocolNum, r.emStreamProtocols});
    if (takes("PushPictureFile"))
        caps.At("RemotePictureFile")("Protocols", List{r.nPictureProtocolNum, r.emPictureProtocols});
    caps("Rules", List{r.nRuleNum, r.stuRules});
    caps("CompressionTypes", List{r.nCompressionNum, r.emCompressions});
}

}  // namespace kt::analysis
