#include "ktprotocolstack/servers/DevVideoAnalyse.h"

#include "Utils/Log.h"
#include "ktprotocolstack/base/RuleType.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/servers/SingleEvent.h"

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
    // Each from -1 to 1; what is out of its range counts as 0.
    const bool isPan = r.nPan >= 0 && r.nPan <= 3600, isTilt = r.nTilt >= -1800 && r.nTilt <= 1800;
    Value& position = io.Out()["Postion"];
    position[0] = isPan ? Value(float(r.nPan > 1800 ? r.nPan - 3600 : r.nPan) / 1800) : Value(0);
    position[1] = isTilt ? Value(float(r.nTilt) / -1800) : Value(0);
    position[2] = r.nZoom >= 0 && r.nZoom <= 128 ? Value(float(r.nZoom) / 128) : Value(0);
}

void Fields(Io& io, VideoAnalyseInstanceParam& r)
{
    io("channel", r.nChannel)("service", r.strService);
}

void Fields(Io& io, LastEventInfoParam& r)
{
    io("ClassName", r.emSceneClass)("EventName", RuleType{r.emEventType});
    io("OnlySendFrame", r.bOnlySendFrame);
}

void Fields(Io& io, LastEventInfoResult& r)
{
    io("State", r.nState);
}

bool CReqVideoAnalyseGetLastEventInfo::ParseResult(const Value& answer)
{
    if (!Request::ParseResult(answer)) return false;
    const Value& event = answer["params"]["EventInfo"];
    const int code = GetRuleTypeByName(event["Code"].asCString());
    if (code != in.emEventType || event["Data"].isNull())
        return LOG_FAIL(false, "The last event is of type %d, not %d, or without data", code, in.emEventType);
    out.record = DecodeSingleEvent(event);
    return out.record != nullptr;
}

}  // namespace kt::servers
