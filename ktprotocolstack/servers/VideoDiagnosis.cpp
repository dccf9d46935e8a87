#include "ktprotocolstack/servers/VideoDiagnosis.h"

#include <algorithm>

#include "Json/Reader.h"
#include "Utils/NameTables.h"
#include "Utils/ParamConvert.h"
#include "Utils/StrParse.h"
#include "Utils/TextFields.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt::servers {

bool ParseDiagnosisState(DiagnosisState* out, const char* text)
{
    return out && text && (*out = DiagnosisState::FromName(text)) != 0;
}

void Fields(Io& io, DiagnosisValueDetail& r)
{
    io("Value", r.nValue)("State", r.emState)("Duration", r.nDuration)("PicUrl", r.szPicUrl);
}

void Fields(Io& io, DiagnosisStateDetail& r)
{
    io("State", r.emState)("Duration", r.nDuration)("PicUrl", r.szPicUrl);
}

void Fields(Io& io, DiagnosisSignalDetail& r)
{
    io("Signal", r.nSignal)("Stream", r.nStream)("IFrame", r.nIFrame);
}

void Fields(Io& io, DiagnosisPtzMovingDetail& r)
{
    io("Up", r.emUp)("Down", r.emDown)("Left", r.emLeft)("Right", r.emRight);
    io("ZoomWide", r.emZoomWide)("ZoomTele", r.emZoomTele);
}

void Fields(Io& io, DiagnosisAlgorithmTypeDetail& r)
{
    io("FaceAlgorithm", r.bFaceAlgorithm)("FaceAlgorithmValue", r.nFaceAlgorithmValue);
    io("HumanBodyAlgorithm", r.bHumanBodyAlgorithm)("HumanBodyAlgorithmValue", r.nHumanBodyAlgorithmValue);
    io("VehicleAlgorithm", r.bVehicleAlgorithm)("VehicleAlgorithmValue", r.nVehicleAlgorithmValue);
    io("PlateNumAlgorithm", r.bPlateNumAlgorithm)("PlateNumAlgorithmValue", r.nPlateNumAlgorithmValue);
}

bool ParseDiagnosisDetail(const std::string& name, const Value& details, DiagnosisDetail* record)
{
    const Value& detail = details[name];
    if (!record || detail.isNull()) return false;
    StoreText(name, record->szTypeName);
    record->emType = DiagnosisType::FromName(name);
    auto& body = record->body;
    switch (record->emType) {
        case DiagnosisType(""):
            body = {};
            break;
        case DiagnosisType("VideoLossDetection"):
        case DiagnosisType("VideoFrozenDetection"):
            Read(detail, body.emplace<DiagnosisStateDetail>());
            break;
        case DiagnosisType("VideoDelay"):
        case DiagnosisType("VideoAvailability"):
            Read(detail, body.emplace<DiagnosisSignalDetail>());
            break;
        case DiagnosisType("PTZMoving"):
            Read(detail, body.emplace<DiagnosisPtzMovingDetail>());
            break;
        case DiagnosisType("VideoAlgorithmType"):
            Read(detail, body.emplace<DiagnosisAlgorithmTypeDetail>());
            break;
        default:
            Read(detail, body.emplace<DiagnosisValueDetail>());
    }
    return true;
}

void Fields(Io& io, DiagnosisResultInfo& r)
{
    io.IfPresent("Channel", r.nChannel).IfPresent("Project", r.szProject).IfPresent("Task", r.szTask);
    io.IfPresent("Profile", r.szProfile).IfPresent("Device", r.szDevice).IfPresent("VideoChannel", r.nVideoChannel);
    io("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
    io("ResultAddress", r.szResultAddress)("ResultAddress", r.szResultAddressEx);
    io.IfInt("FrameRate", r.nFrameRate).IfInt("FrameWidth", r.nFrameWidth).IfInt("FrameHeight", r.nFrameHeight);
    if (io.Has("BackPicAddress", arrayValue)) io("BackPicAddress", List{r.nBackPicNum, r.szBackPicAddresses});
    io("StreamStartTime", r.stuStreamStartTime)("StreamEndTime", r.stuStreamEndTime);
    if (!io.reads) return;
    const auto text = [&](const char* key) { return io.In()[key].asString(); };
    r.emVideoStream = GetStreamTypeIndex(text("VideoStream").c_str());
    r.emResultType = DiagnosisResultType(GetPlayModeType(text("ResultType").c_str()));
    r.bSuccess = IsSuccessText(text("CollectivityState").c_str());
    r.emFailedCause = r.bSuccess ? 0 : GetDisconnectReason(text("FailedCause").c_str());
    if (!r.bSuccess) io.IfPresent("FailedCause", r.szFailedCause);
}

void Fields(Io& io, DiagnosisFindCondition& r)
{
    Io condition = io.At("condition");
    if (!io.reads) {  // null: any
        condition.At("Device");
        condition.At("Detection");
    }
    condition.IfSet("Device", r.strDevice);
    condition.IfSet("StartTime", r.stuStartTime).IfSet("EndTime", r.stuEndTime)("VideoChannel", r.nVideoChannel);
    condition("Detection", r.strDetections).IfSet("Project", r.szProject);
    condition("CollectivityState", List{r.nStateNum, r.emStates, NegativeIsNone});
}

void Fields(Io& io, DiagnosisFindStartInfo& r)
{
    io.IfPresent("totalCount", r.nTotalCount);
}

void Fields(Io& io, DiagnosisFindParam& r)
{
    io("count", r.nCount)("beginNumber", r.nBeginNumber);
}

void Fields(Io& io, DiagnosisFindEntry& r)
{
    if (!io.Has()) return;
    Fields(io, r.stuResult);
    const Value& details = io.In()["Detail"];
    for (const char* type : kDiagnosisTypes) {
        if (*type && !details[type].isNull()) ParseDiagnosisDetail(type, details, &Append(r.stuDetails));
    }
}

void Fields(Io& io, DiagnosisFindResult& r)
{
    io("results", r.stuEntries);
    if (io.reads && r.stuEntries.size() > r.nMaxCount) r.stuEntries.resize(r.nMaxCount);
}

namespace {

struct DiagnosisMethod
{
    CReqVideoDiagnosis::Operation operation, kind;  // the kind is the server's own operation
    const char* name;
};

using D = CReqVideoDiagnosis;
constexpr DiagnosisMethod kMethods[] = {
    {D::Attach, D::Attach, "videoDiagnosisServer.attach"},
    {D::StartFind, D::StartFind, "videoDiagnosisServer.startFind"},
    {D::DoFind, D::DoFind, "videoDiagnosisServer.doFind"},
    {D::StopFind, D::StopFind, "videoDiagnosisServer.stopFind"},
    {D::Detach, D::Detach, "videoDiagnosisServer.detach"},
    {D::ManagerAttach, D::Attach, "videoDiagnosisServerManager.attach"},
    {D::ManagerStartFind, D::StartFind, "videoDiagnosisServerManager.startFind"},
    {D::ManagerDoFind, D::DoFind, "videoDiagnosisServerManager.doFind"},
    {D::ManagerStopFind, D::StopFind, "videoDiagnosisServerManager.stopFind"},
    {D::ManagerDetach, D::Detach, "videoDiagnosisServerManager.detach"},
};

}  // namespace

bool CReqVideoDiagnosis::PackOperation(Io& params, const char*& method)
{
    const DiagnosisMethod* const row = std::ranges::find(kMethods, requestType, &DiagnosisMethod::operation);
    if (row == std::end(kMethods)) return true;
    method = row->name;
    if (row->kind == Attach || row->kind == Detach) {
        params("object", serviceObject)("proc", proc);
    } else if (row->kind == StartFind) {
        if (record.IsOther<DiagnosisFindCondition>()) return false;
        params.At("condition");  // null without a record
        OwnList<DiagnosisFindCondition>(params, record);
    } else {
        if (row->kind == DoFind && record.IsOther<DiagnosisFindParam>()) return false;
        params("token", token);
        if (row->kind == DoFind) OwnList<DiagnosisFindParam>(params, record);
    }
    return true;
}

int CReqVideoDiagnosis::OnPacket(const char* text, int length)
{
    const DiagnosisMethod* const row = std::ranges::find(kMethods, requestType, &DiagnosisMethod::operation);
    Value root;
    if (row == std::end(kMethods) || row->kind == Detach || !ReadPacket(text, length, root)) return 0;
    const Value& packet = root;
    Io params = Io::Reader(packet["params"]);
    if (packet["result"].isNull()) {
        if (row->kind != Attach) return 1;
        QueueResult(params.In()["result"]);
        notifyFlag = 1;
        return 1;
    }
    if (row->kind == StartFind) {
        if (record.IsOther<DiagnosisFindStartInfo>()) return 0;
        if (!OwnList<DiagnosisFindStartInfo>(params, record)) return 1;
        params.IfPresent("token", token);
    }
    if (row->kind == DoFind) {
        if (record.IsOther<DiagnosisFindResult>()) return 0;
        OwnList<DiagnosisFindResult>(params, record);
    }
    notifyFlag = row->kind == DoFind;
    result = packet["result"].asBool();
    return 1;
}

void CReqVideoDiagnosis::QueueResult(const Value& found)
{
    AnyRecord made = MakeAnyRecord<RealDiagnosisResult>();
    auto& diagnosis = *static_cast<RealDiagnosisResult*>(made.get());
    ParseDiagnosisResult(found, &diagnosis.stuResult);
    if (const Value& details = found["Detail"]; details.isObject()) {
        for (const std::string& name : details.getMemberNames()) {
            DiagnosisDetail& detail = Append(diagnosis.stuDetails);
            if (!ParseDiagnosisDetail(name, details, &detail)) StoreText(name, detail.szTypeName);
        }
    }
    AddResult({.code = kRealDiagnosisResult, .record = std::move(made), .recordSize = sizeof diagnosis});
}

bool Fields(Io& io, RealTimeProjectParam& r)
{
    Value project;
    if (!io.reads && r.pszText && Reader().parse(r.pszText, project, false)) io("projectInfo", project);
    return io.reads || r.pszText;
}

bool CReqStopRealTimeProject::PackParams(Value& root)
{
    if (!in.pszText) return false;
    CStrParse names(in.pszText, ",");
    Value& projects = root["params"]["projectInfo"] = Value(arrayValue);
    for (int i = 0; i < names.Size(); ++i) {
        if (!names.GetWord(i).empty()) projects[projects.size()]["Project"] = names.GetWord(i);
    }
    return projects.size() > 0;
}

void Fields(Io& io, VideoDiagnosisPlatformInfo& r)
{
    Io info = io.At("Info");
    info("Type", Range{r.nType, 1, 3, 0})("IP", r.szIP)("Port", r.nPort)("UserName", r.szUserName);
    info("PassWord", r.szPassword);
}

void Fields(Io& io, DiagnosisProjectPlan& r)
{
    io("Project", r.szProject)("Task", r.szTask)("StartTime", r.stuStartTime)("IsCycle", r.bIsCycle);
}

void Fields(Io& io, DiagnosisTask& r)
{
    io("VideoChannel", r.nVideoChannel)("Project", r.szProject)("Task", r.szTask)("Device", r.szDevice);
}

void Fields(Io& io, DiagnosisProjectName& r)
{
    io("Project", r.szProject);
}

void Fields(Io& io, DiagnosisProjectCount& r)
{
    io("Count", r.nCount);
}

void CopyRealTimeProjectParam(const RealTimeProjectParam* from, RealTimeProjectParam* to)
{
    using T = RealTimeProjectParam;
    CopyFields(from, to, &T::pszText);
}

}  // namespace kt::servers
