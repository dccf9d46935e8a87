#include "ktprotocolstack/servers/DevVideoAnalyse.h"

#include "Utils/Log.h"
#include "ktprotocolstack/base/RuleType.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/servers/SingleEvent.h"

namespace kt::servers {

constexpr const char* kLineTypes[] = {"Horizontal", "Vertical"};

void Fields(Io& io, CalibrateScreenPointsParam& r)
{
    io("type", Names{r.emType, kLineTypes})("start", r.stuStart)("end", r.stuEnd);
}

void Fields(Io& io, CalibrateMetricLengthParam& r)
{
    io("type", Names{r.emType, kLineTypes})("length", r.dbLength)("start", r.stuStart)("direction", r.stuDirection);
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
    static constexpr const char* kZooms[] = {"Unknown", "Zooming", "Idle"};
    static constexpr const char* kMoves[] = {"Unknown", "Moving", "Idle"};
    static constexpr const char* kActions[] = {"Unknown", "Scan", "Tour", "Pattern", "Pan"};
    static constexpr const char* kFocuses[] = {"Unknown", "Focusing", "Idle"};
    io("PresetID", r.nPresetID)("ZoomStatus", Names{r.emZoomStatus, kZooms, 0, ElseFirst});
    io("MoveStatus", Names{r.emMoveStatus, kMoves, 0, ElseFirst})("Action", Names{r.emAction, kActions, 0, ElseFirst});
    io.At("Focus")("Status", Names{r.emFocusStatus, kFocuses, 0, ElseFirst})("FocusPosition", r.fFocusPosition);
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
    io("ClassName", Names{r.emSceneClass, kSceneClasses})("EventName", RuleType{r.emEventType});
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
