#include "ktprotocolstack/servers/DevVideoAnalyse.h"

#include <algorithm>

#include "ktprotocolstack/base/Packet.h"
#include "ktprotocolstack/base/RuleType.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/smartevents/RealPicture.h"

namespace kt::servers {

void Fields(Io& io, CalibrateScreenPointsParam& r)
{
    io("type", r.emType)("start", r.stuStart)("end", r.stuEnd);
}

void Fields(Io& io, CalibrateMetricLengthParam& r)
{
    io("type", r.emType)("length", r.dbLength)("start", r.stuStart)("direction", r.stuDirection);
}

void Fields(Io& io, InternalOption& r)
{
    io("Index", r.nIndex)("Key", r.strKey)("Value", r.nValue)("MinValue", r.nMinValue)("MaxValue", r.nMaxValue);
}

void Fields(Io& io, ModuleStateParam& r)
{
    io("state", r.nState)("index", r.nIndex);
}

void Fields(Io& io, PtzPresetStatus& r)
{
    io("PresetID", r.nPresetID)("ZoomStatus", r.emZoomStatus);
    io("MoveStatus", r.emMoveStatus)("Action", r.emAction);
    io.At("Focus")("Status", r.emFocusStatus)("FocusPosition", r.fFocusPosition);
    io("IsEffectiveInTimeSection", Flag{r.bEffectiveInTimeSection});
    if (io.reads) return;
    // Sent as fractions from -1 to 1, and as 0 when out of range.
    const bool isPan = r.nPan >= 0 && r.nPan <= 3600, isTilt = r.nTilt >= -1800 && r.nTilt <= 1800;
    Value& position = io.Out()["Postion"];
    position[0] = isPan ? Value(float(r.nPan > 1800 ? r.nPan - 3600 : r.nPan) / 1800) : Value(0);
    position[1] = isTilt ? Value(float(r.nTilt) / -1800) : Value(0);
    position[2] = r.nZoom >= 0 && r.nZoom <= 128 ? Value(float(r.nZoom) / 128) : Value(0);
}

bool Fields(Io& io, VideoAnalyseInstanceParam& r)
{
    io("channel", r.nChannel)("service", r.strService);
    return r.nChannel >= 0;
}

void Fields(Io& io, LastEventInfoParam& r)
{
    int32_t type = r.emEventType;
    io("ClassName", r.emSceneClass)("EventName", RuleType{type})("OnlySendFrame", r.bOnlySendFrame);
    if (io.reads) r.emEventType = LastEventType(type);
}

void Fields(Io& io, LastEventInfoResult& r)
{
    io("State", r.nState);
}

bool CReqVideoAnalyseGetLastEventInfo::ParseResult(const Value& answer)
{
    if (!Request::ParseResult(answer)) return false;
    const Value& event = answer["params"]["EventInfo"];  // without one, the state has been read all the same
    return smartevents::CReqRealPicture::ParseLastEvent(event, uint32_t(in.emEventType), &out.record) == 0;
}

void Fields(Io& io, CalibrateScreenPointsResult& r)
{
    io.IfPresent("length", r.dbLength);
}

void Fields(Io& io, CalibrateMetricLengthResult& r)
{
    io.IfPresent("end", Unchecked{r.stuEnd});
}

void Fields(Io& io, InternalOptionsInfo& r)
{
    io("options", r.stuOptions);
    if (io.reads && r.stuOptions.size() > r.nMaxCount) r.stuOptions.resize(r.nMaxCount);
}

void Fields(Io& io, InternalOptionsParam& r)
{
    io("options", r.stuOptions);
}

void Fields(Io& io, PtzPresetStatusParam& r)
{
    io("presetStatus", r.stuStatus);
}

struct CReqVideoAnalyse::Row
{
    Operation operation;
    const char* method;
    Step pack, read;
};

const CReqVideoAnalyse::Row CReqVideoAnalyse::kRows[] = {
    {TestCalibrateWithScreenPoints, "devVideoAnalyse.testCalibrateWithScreenPoints",
     &OwnList<CalibrateScreenPointsParam>, &OwnList<CalibrateScreenPointsResult>},
    {TestCalibrateWithMetricLength, "devVideoAnalyse.testCalibrateWithMetricLength",
     &OwnList<CalibrateMetricLengthParam>, &OwnList<CalibrateMetricLengthResult>},
    {GetInternalOptions, "devVideoAnalyse.getInternalOptions", &Nothing, &OwnList<InternalOptionsInfo>},
    {TuneInternalOptions, "devVideoAnalyse.tuneInternalOptions", &OwnList<InternalOptionsParam>, &Nothing},
    {ResetInternalOptions, "devVideoAnalyse.resetInternalOptions", &Nothing, &Nothing},
    {SetModuleState, "devVideoAnalyse.setModuleState", &OwnList<ModuleStateParam>, &Nothing},
    {SetPtzPresetStatus, "devVideoAnalyse.setPtzPresetStatus", &OwnList<PtzPresetStatusParam>, &Nothing},
};

bool CReqVideoAnalyse::PackOperation(Io& params, const char*& method)
{
    if (!record) return false;
    const Row* const row = std::ranges::find(kRows, requestType, &Row::operation);
    if (row == std::end(kRows)) return true;
    method = row->method;
    return row->pack(params, record);
}

int CReqVideoAnalyse::OnPacket(const char* text, int length)
{
    const Row* const row = std::ranges::find(kRows, requestType, &Row::operation);
    Value root;
    if (!record || row == std::end(kRows) || !ReadPacket(text, length, root)) return 0;
    const Value& answer = root;
    const Value& said = answer["result"];
    if (said.isNull()) return requestType != SetPtzPresetStatus;
    Io params = Io::Reader(answer["params"]);
    if (!row->read(params, record)) return 0;
    notifyFlag = 0;
    if (requestType != ResetInternalOptions || said.isBool())
        result = said.asBool();
    else if (said.isIntegral())
        result = said.asInt64() >= 0;
    return 1;
}

bool CReqVideoAnalyseInstance::SetChannel(int32_t channel)
{
    if (channel >= 0) in.nChannel = channel;
    return channel >= 0;
}

}  // namespace kt::servers
