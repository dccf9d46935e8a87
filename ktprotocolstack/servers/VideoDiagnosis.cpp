#include "ktprotocolstack/servers/VideoDiagnosis.h"

#include "Json/Reader.h"
#include "Utils/NameTables.h"
#include "Utils/StrParse.h"
#include "Utils/TextFields.h"

namespace kt::servers {

void Fields(Io& io, DiagnosisDetail& r)
{
    io("Value", r.nValue)("State", r.emState)("Duration", r.nDuration);
    io("PicUrl", r.szPicUrl)("Signal", r.nSignal)("Stream", r.nStream)("IFrame", r.nIFrame);
    io("Up", r.emUp)("Down", r.emDown)("Left", r.emLeft);
    io("Right", r.emRight)("ZoomWide", r.emZoomWide);
    io("ZoomTele", r.emZoomTele);
    io("FaceAlgorithm", r.bFaceAlgorithm)("FaceAlgorithmValue", r.nFaceAlgorithmValue);
    io("HumanBodyAlgorithm", r.bHumanBodyAlgorithm)("HumanBodyAlgorithmValue", r.nHumanBodyAlgorithmValue);
    io("VehicleAlgorithm", r.bVehicleAlgorithm)("VehicleAlgorithmValue", r.nVehicleAlgorithmValue);
    io("PlateNumAlgorithm", r.bPlateNumAlgorithm)("PlateNumAlgorithmValue", r.nPlateNumAlgorithmValue);
}

void Fields(Io& io, DiagnosisResultInfo& r)
{
    io("Channel", r.nChannel)("Project", r.szProject)("Task", r.szTask)("Profile", r.szProfile)("Device", r.szDevice);
    io("StartTime", r.stuStartTime)("EndTime", r.stuEndTime)("VideoChannel", r.nVideoChannel);
    io("ResultAddress", r.szResultAddress)
        .IfIntegral("FrameRate", r.nFrameRate)
        .IfIntegral("FrameWidth", r.nFrameWidth);
    io.IfIntegral("FrameHeight", r.nFrameHeight)("BackPicAddress", List{r.nBackPicNum, r.szBackPicAddresses});
    io("StreamStartTime", r.stuStreamStartTime)("StreamEndTime", r.stuStreamEndTime);
    if (!io.reads || io.Probing()) return;

    const Value& in = io.In();
    const auto text = [&](const char* key) { return in[key].asString(); };
    r.emVideoStream = GetStreamTypeIndex(text("VideoStream").c_str());
    r.emResultType = GetPlayModeType(text("ResultType").c_str());
    r.bSuccess = IsSuccessText(text("CollectivityState").c_str());
    if (!r.bSuccess) {
        r.emFailedCause = GetDisconnectReason(text("FailedCause").c_str());
        StoreText(text("FailedCause"), r.szFailedCause);
    }
    const Value& details = in["Detail"];
    if (!details.isObject()) return;
    for (const std::string& type : details.getMemberNames()) {
        DiagnosisDetail& detail = r.stuDetails.emplace_back();
        Read(details[type], detail);
        Read(Value(type), detail.emType);
    }
}

void Fields(Io& io, DiagnosisSubscription& r)
{
    io("object", r.nObject)("proc", r.nProc);
}

void Fields(Io& io, DiagnosisFindCondition& r)
{
    Io condition = io.At("condition");
    if (!io.reads) {  // null: any
        condition.At("Device");
        condition.At("Detection");
    }
    if (io.reads || !r.strDevice.empty()) condition("Device", r.strDevice);
    condition("StartTime", r.stuStartTime)("EndTime", r.stuEndTime)("VideoChannel", r.nVideoChannel);
    condition("Detection", r.strDetections)("Project", r.szProject);
    condition("CollectivityState", List{r.nStateNum, r.emStates, NegativeIsNone});
}

void Fields(Io& io, DiagnosisFindStartInfo& r)
{
    io("token", r.nToken)("totalCount", r.nTotalCount);
}

void Fields(Io& io, DiagnosisFindParam& r)
{
    io("token", r.nToken)("count", r.nCount)("beginNumber", r.nBeginNumber);
}

void Fields(Io& io, DiagnosisFindResult& r)
{
    io("found", r.nFound)("results", r.stuResults);
}

bool Fields(Io& io, StartRealTimeProjectParam& r)
{
    Value project;
    if (io.reads) return false;
    if (Reader().parse(r.strProject, project, false)) io.Out()["projectInfo"] = project;
    return !r.strProject.empty();
}

bool Fields(Io& io, StopRealTimeProjectParam& r)
{
    if (io.reads) return false;
    CStrParse names(r.strProjects, ",");
    for (int i = 0; i < names.Size(); ++i) io.Out()["projectInfo"][i]["Project"] = names.GetWord(i);
    return !r.strProjects.empty();
}

void Fields(Io& io, VideoDiagnosisPlatformInfo& r)
{
    io.At("Info")("Type", Range{r.nType, 1, 3, 0})("IP", r.szIP)("Port", r.nPort)("UserName", r.szUserName)(
        "PassWord", r.szPassword);
}

void Fields(Io& io, DiagnosisProjectPlan& r)
{
    io("Project", r.szProject)("Task", r.szTask)("StartTime", r.stuStartTime)("IsCycle", r.bIsCycle);
}

void Fields(Io& io, DiagnosisTask& r)
{
    io("VideoChannel", r.nVideoChannel)("Project", r.szProject)("Task", r.szTask)("Device", r.szDevice);
}

}  // namespace kt::servers
