// The analyser of a channel: its calibration and its options.
#pragma once

#include <vector>

#include "Utils/EventRow.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/servers/OperationRequest.h"

namespace kt::servers {

inline constexpr const char* kCalibrateLineTypes[] = {"Horizontal", "Vertical"};
using CalibrateLineType = Named<kCalibrateLineTypes>;

struct CalibrateScreenPointsParam
{
    uint32_t dwSize = sizeof(CalibrateScreenPointsParam);
    ShortPoint stuStart;
    ShortPoint stuEnd;
    CalibrateLineType emType;
};
void Fields(Io& io, CalibrateScreenPointsParam& r);

struct CalibrateScreenPointsResult
{
    uint32_t dwSize = sizeof(CalibrateScreenPointsResult);
    double dbLength;
};
void Fields(Io& io, CalibrateScreenPointsResult& r);

struct CalibrateMetricLengthParam
{
    uint32_t dwSize = sizeof(CalibrateMetricLengthParam);
    double dbLength;
    ShortPoint stuStart;
    ShortPoint stuDirection;
    CalibrateLineType emType;
};
void Fields(Io& io, CalibrateMetricLengthParam& r);

struct CalibrateMetricLengthResult
{
    uint32_t dwSize = sizeof(CalibrateMetricLengthResult);
    ShortPoint stuEnd;
};
void Fields(Io& io, CalibrateMetricLengthResult& r);

struct InternalOption
{
    int32_t nIndex;
    std::string strKey;
    int32_t nValue;
    int32_t nMinValue;
    int32_t nMaxValue;
};
void Fields(Io& io, InternalOption& r);

struct InternalOptionsInfo
{
    static constexpr auto Callers() { return std::tuple{&InternalOptionsInfo::nMaxCount}; }

    uint32_t dwSize = sizeof(InternalOptionsInfo);
    uint32_t nMaxCount = UINT32_MAX;  // no more are kept
    std::vector<InternalOption> stuOptions;
};
void Fields(Io& io, InternalOptionsInfo& r);

struct InternalOptionsParam
{
    uint32_t dwSize = sizeof(InternalOptionsParam);
    std::vector<InternalOption> stuOptions;
};
void Fields(Io& io, InternalOptionsParam& r);

struct ModuleStateParam
{
    uint32_t dwSize = sizeof(ModuleStateParam);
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

struct PtzPresetStatusParam
{
    uint32_t dwSize = sizeof(PtzPresetStatusParam);
    PtzPresetStatus stuStatus;
};
void Fields(Io& io, PtzPresetStatusParam& r);

// Each operation needs a record in both directions; where it has none, a None will do. Deserialize gives 1 also for an
// answer that says false: ask GetResult.
class CReqVideoAnalyse : public COperationRequest
{
public:
    enum Operation : uint32_t  // for requestType, with the records that they send and fill
    {
        TestCalibrateWithScreenPoints = 0xf0002,  // CalibrateScreenPointsParam, CalibrateScreenPointsResult
        TestCalibrateWithMetricLength = 0xf0003,  // CalibrateMetricLengthParam, CalibrateMetricLengthResult
        GetInternalOptions = 0xf0004,             // None, InternalOptionsInfo
        TuneInternalOptions = 0xf0005,            // InternalOptionsParam, None
        ResetInternalOptions = 0xf0006,           // None, None
        SetModuleState = 0xf0007,                 // ModuleStateParam, None
        SetPtzPresetStatus = 0xf0008,             // PtzPresetStatusParam, None
    };

    CReqVideoAnalyse() : COperationRequest(true) {}

protected:
    bool PackOperation(Io& params, const char*& method) override;
    int OnPacket(const char* text, int length) override;

private:
    struct Row;
    static const Row kRows[];
};

struct VideoAnalyseInstanceParam
{
    int32_t nChannel;
    std::string strService;
};
bool Fields(Io& io, VideoAnalyseInstanceParam& r);  // false: a negative channel

enum LastEventType : int32_t  // the rule types that can be asked for
{
    LastManStand = 525,
    LastManNum = 526,
    LastWriteOnTheBoard = 668,
    LastParkingLimit = 879,
    LastParkingStatusChange = 880,
};

struct LastEventInfoParam
{
    uint32_t dwSize = sizeof(LastEventInfoParam);
    SceneClass emSceneClass;
    LastEventType emEventType;
    BOOL bOnlySendFrame;
};
void Fields(Io& io, LastEventInfoParam& r);

struct LastEventInfoResult
{
    uint32_t dwSize = sizeof(LastEventInfoResult);
    int32_t nState;
    AnyRecord record;  // that of the event's type
};
void Fields(Io& io, LastEventInfoResult& r);

class CReqVideoAnalyseInstance : public Instance<"devVideoAnalyse.factory.instance", VideoAnalyseInstanceParam>
{
public:
    bool SetChannel(int32_t channel);  // false: it is negative, and the former stays
};

using CReqVideoAnalyseDestroy = Request<"devVideoAnalyse.destroy">;

class CReqVideoAnalyseGetLastEventInfo
    : public Request<"devVideoAnalyse.getLastEventInfo", LastEventInfoParam, LastEventInfoResult, Answer::Params>
{
protected:
    bool ParseResult(const Value& answer) override;  // false also for an event of another type
};

}  // namespace kt::servers
