#include "ktprotocolstack/analysis/AnalyseTaskResult.h"

#include "ktprotocolstack/base/RuleType.h"
#include "ktprotocolstack/smartevents/AnalysisResults.h"

namespace kt::analysis {

constexpr uint32_t kMostResults = 64;

void Fields(Io& io, AnalyseResultAttachParam& param)
{
    io("TaskID", List{param.nTaskIDNum, param.nTaskIDs});
    Io filters = io.At("Filters");
    filters("Events", ListOf<RuleType>(param.nEventTypeNum, param.emEventTypes));
    filters("ImageDataFlag", param.nImageDataFlag);
    filters("ImageDataType", List{param.nImageDataTypeNum, param.emImageDataTypes, NegativeIsNone});
}

void Fields(Io& io, AnalyseActiveMqInfo& info)
{
    io("ip", info.szIP)("port", info.nPort)("channelSeq", Default{info.nChannelSeq, -1});
    io("deviceCode", info.szDeviceCode)("imgUrl", info.szImgUrl)("sceneImgUrl", info.szSceneImgUrl);
    io("beginTime", Utc{info.stuBeginTime})("endTime", Utc{info.stuEndTime})("captureTime", Utc{info.stuCaptureTime});
    io("taskCode", info.szTaskCode)("plateImgUrl", info.szPlateImgUrl)("humanFaceUrl", info.szHumanFaceUrl);
}

void Fields(Io& io, AnalyseTaskResultInfo& result)
{
    io("TaskID", result.nTaskID)("FileID", result.szFileID)("FileState", Range{result.nFileState, 0, 2, -1});
    io("FileAnalyseMsg", result.szFileAnalyseMsg)("UserData", result.szUserData);
    io("TaskUserData", result.szTaskUserData)("UserDefineData", result.szUserDefineData);
    io("FailedFileSize", result.nFailedFileSize);
    Io custom = io.At("TaskCustomData");
    custom("ClientIP", result.szClientIP)("DeviceID", result.szDeviceID);
    custom.At("ActiveMqInfo")("info", result.stuActiveMqInfo);
}

void Fields(Io& io, AnalyseResultNotifyInfo& notice)
{
    io("Infos", notice.taskResults);
    if (io.reads && notice.taskResults.size() > kMostResults) notice.taskResults.resize(kMostResults);
}

bool CReqAttachAnalyseTaskResult::ParseResult(const Value& packet)
{
    if (!Attach::ParseResult(packet)) return false;
    if (!IsNotified()) return true;
    const Value& infos = packet["params"]["Infos"];
    if (!infos.isArray()) return false;
    for (size_t i = 0; i < out.taskResults.size(); ++i) {
        if (!ReadEvents(infos[i]["Events"], out.taskResults[i])) return false;
    }
    return true;
}

bool CReqAttachAnalyseTaskResult::ReadEvents(const Value& events, AnalyseTaskResultInfo& result) const
{
    if (!events.isArray()) return false;
    result.events.resize(ListSize<AnalyseResultEventInfo>(events));
    for (size_t i = 0; i < result.events.size(); ++i) {
        AnalyseResultEventInfo& event = result.events[i];
        event.record = smartevents::DecodeAnalyseResultEvent(events[i], event.emType, m_binaryLength);
    }
    return true;
}

}  // namespace kt::analysis
