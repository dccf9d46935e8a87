#include "ktprotocolstack/analysis/AnalyseTaskResult.h"

#include "ktprotocolstack/base/RuleType.h"

namespace kt::analysis {

void Fields(Io& io, AnalyseResultAttachParam& param)
{
    io("TaskID", List{param.nTaskIDNum, param.nTaskIDs});
    Io filters = io.At("Filters");
    filters("Events", ListOf<RuleType>(param.nEventTypeNum, param.emEventTypes));
    filters("ImageDataFlag", param.nImageDataFlag);
    filters("ImageDataType", param.imageDataTypes);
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
}

bool CReqAttachAnalyseTaskResult::ReadNotice(const Value& params)
{
    const Value& infos = params["Infos"];
    if (!infos.isArray()) return false;
    AnalyseResultNotifyInfo notice;
    Read(params, notice);
    for (size_t i = 0; i < notice.taskResults.size(); ++i) {
        if (!ReadEvents(infos[i]["Events"], notice.taskResults[i])) return false;
    }
    out = std::move(notice);
    return true;
}

bool CReqAttachAnalyseTaskResult::ReadEvents(const Value& events, AnalyseTaskResultInfo& result) const
{
    if (!events.isArray()) return false;
    result.events.resize(ListSize<AnalyseResultEventInfo>(events));
    for (size_t i = 0; i < result.events.size(); ++i) {
        AnalyseResultEventInfo& event = result.events[i];
        uint32_t type = 0;
        event.record = smartevents::DecodeAnalyseResultEvent(events[i], type, m_binaryLength);
        event.emType = int32_t(type);
    }
    return true;
}

}  // namespace kt::analysis
