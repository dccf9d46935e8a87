// The analyser of a channel: its calibration and its options.
#pragma once

#include <vector>

#include "Utils/EventRow.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/SceneNames.h"

namespace kt::servers {

inline constexpr const char* kCalibrateScreenPointsLineTypes[] = {"Horizontal", "Vertical"};
using CalibrateScreenPointsLineType = Named<kCalibrateScreenPointsLineTypes>;

struct CalibrateScreenPointsParam
{
    ShortPoint stuStart;
    ShortPoint stuEnd;
    CalibrateScreenPointsLineType emType;
};
void Fields(Io& io, CalibrateScreenPointsParam& r);

struct CalibrateMetricLengthParam
{
    double dbLength;
    ShortPoint stuStart;
    ShortPoint stuDirection;
    CalibrateScreenPointsLineType emType;  // as above
};
void Fields(Io& io, CalibrateMetricLengthParam& r);

struct InternalOption
{
    int32_t nIndex;
    std::string strKey;
    int32_t nValue;
    int32_t nMinValue;
    int32_t nMaxValue;
};
void Fields(Io& io, InternalOption& r);

struct ModuleStateParam
{
    int32_t nState;
    int32_t nIndex;
};
void Fields(Io& io, ModuleStateParam& r);

inline constexpr const char* kPtzPresetStatusZooms[] = {"Unknown", "Zooming", "Idle"};
using PtzPresetStatusZoom = Named<kPtzPresetStatusZooms, 0, ElseFirst>;

inline constexpr const char* kPtzPresetStatusMoves[] = {"Unknown", "Moving", "Idle"};
using PtzPresetStatusMove = Named<kPtzPresetStatusMoves, 0, ElseFirst>;

inline constexpr const char* kPtzPresetStatusActions[] = {"Unknown", "Scan", "Tour", "Pattern", "Pan"};
using PtzPresetStatusAction = Named<kPtzPresetStatusActions, 0, ElseFirst>;

inline constexpr const char* kPtzPresetStatusFocuses[] = {"Unknown", "Focusing", "Idle"};
using PtzPresetStatusFocus = Named<kPtzPresetStatusFocuses, 0, ElseFirst>;

struct PtzPresetStatus
{
    int32_t nPan;   // 0 to 3600
    int32_t nTilt;  // -1800 to 1800
    int32_t nZoom;  // 0 to 128
    PtzPresetStatusMove::Byte emMoveStatus;
    PtzPresetStatusAction::Byte emAction;
    PtzPresetStatusFocus::Byte emFocusStatus;
    uint8_t bEffectiveInTimeSection;
    uint32_t nPresetID;
    float fFocusPosition;
    PtzPresetStatusZoom::Byte emZoomStatus;
};
void Fields(Io& io, PtzPresetStatus& r);

struct CReqVideoAnalyse
{
    template <Literal method, class In = None, class Out = None>
    using Call = Request<method, In, Out, Answer::Result, ObjectAlways>;
    using Options = Member<"options", std::vector<InternalOption>>;

    using TestCalibrateWithScreenPoints =
        Call<"devVideoAnalyse.testCalibrateWithScreenPoints", CalibrateScreenPointsParam, Member<"length", double>>;
    using TestCalibrateWithMetricLength =
        Call<"devVideoAnalyse.testCalibrateWithMetricLength", CalibrateMetricLengthParam, Member<"end", ShortPoint>>;
    using GetInternalOptions = Call<"devVideoAnalyse.getInternalOptions", None, Options>;
    using TuneInternalOptions = Call<"devVideoAnalyse.tuneInternalOptions", Options>;
    using SetModuleState = Call<"devVideoAnalyse.setModuleState", ModuleStateParam>;
    using SetPtzPresetStatus = Call<"devVideoAnalyse.setPtzPresetStatus", Member<"presetStatus", PtzPresetStatus>>;

    class ResetInternalOptions : public Call<"devVideoAnalyse.resetInternalOptions">
    {
        bool ParseResult(const Value& answer) override
        {
            const Value& result = answer["result"];
            return result.isBool() ? result.asBool() : result.isIntegral() && result.asInt() >= 0;
        }
    };
};

struct VideoAnalyseInstanceParam
{
    int32_t nChannel;
    std::string strService;
};
void Fields(Io& io, VideoAnalyseInstanceParam& r);

struct LastEventInfoParam
{
    uint32_t dwSize = sizeof(LastEventInfoParam);
    SceneClass emSceneClass;
    int32_t emEventType;  // a rule type
    BOOL bOnlySendFrame;
};
void Fields(Io& io, LastEventInfoParam& r);

struct LastEventInfoResult
{
    int32_t nState;
    AnyRecord record;  // that of the event's type
};
void Fields(Io& io, LastEventInfoResult& r);

using CReqVideoAnalyseInstance = Instance<"devVideoAnalyse.factory.instance", VideoAnalyseInstanceParam>;
using CReqVideoAnalyseDestroy = Request<"devVideoAnalyse.destroy">;

class CReqVideoAnalyseGetLastEventInfo
    : public Request<"devVideoAnalyse.getLastEventInfo", LastEventInfoParam, LastEventInfoResult, Answer::Params>
{
protected:
    bool ParseResult(const Value& answer) override;  // false also for an event of another type
};

}  // namespace kt::servers
