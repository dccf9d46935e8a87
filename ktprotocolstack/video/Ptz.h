// Heads that pan, tilt and zoom: moves, presets, tours, patterns, where they point, and how they follow a target.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"

namespace kt::video {

using CReqPtzControlInstance = Instance<"ptz.factory.instance", Member<"channel", int32_t>>;
using CReqPtzControlDestroy = Request<"ptz.destroy", None, None, Answer::Result, ObjectAlways>;

// Requests whose "session" and "id" travel signed, while their "object" does not.
template <Literal method, class In, class Out = None>
class PtzSignedRequest : public Request<method, In, Out, Answer::Result, SignedIds | ObjectNever>
{
protected:
    bool PackParams(Value& root) override
    {
        root["object"] = this->GetObject();
        return RecordRequest::PackParams(root);
    }
};

struct PtzChannelParam
{
    uint32_t dwSize = sizeof(PtzChannelParam);
    int32_t nChannel;
};
void Fields(Io& io, PtzChannelParam& r);
inline constexpr auto PackPtzControlChannel = &PackRecord<PtzChannelParam>;

// ---- moves ----

struct PtzAbsoluteMoveParam
{
    int32_t nPan;   // tenths of a degree, 0 to 3600
    int32_t nTilt;  // tenths of a degree, -1800 to 1800
    int32_t nZoom;  // 1 to 128
    float fSpeed[3];
};
void Fields(Io& io, PtzAbsoluteMoveParam& param);

struct PtzContinuousMoveParam
{
    float fSpeed[3];
    int32_t nTimeout;
};
void Fields(Io& io, PtzContinuousMoveParam& param);

struct PtzFocusAbsolutelyParam
{
    uint32_t dwValue;  // 0 to 8191
    uint32_t dwSpeed;  // 0 to 7
};
void Fields(Io& io, PtzFocusAbsolutelyParam& param);

struct PtzMoveDirectlyParam
{
    uint32_t dwSize = sizeof(PtzMoveDirectlyParam);
    float fScreen[3];
    float fSpeed[3];
};
void Fields(Io& io, PtzMoveDirectlyParam& param);

struct PtzStartStopParam
{
    uint32_t dwSize = sizeof(PtzStartStopParam);
    char szCode[32];
    int32_t nArg1;
    int32_t nArg2;
    int32_t nArg3;
    int32_t nArg4;
};
void Fields(Io& io, PtzStartStopParam& param);

struct PtzZoomValueInfo
{
    uint32_t dwSize = sizeof(PtzZoomValueInfo);
    int32_t nValue;
};
void Fields(Io& io, PtzZoomValueInfo& r);
void CopyPtzZoomValueInfo(const PtzZoomValueInfo* from, PtzZoomValueInfo* to);

struct PtzAuxControlParam
{
    uint32_t dwSize = sizeof(PtzAuxControlParam);
    char szFunction[32];
    BOOL bOpen;
};
void Fields(Io& io, PtzAuxControlParam& param);
void CopyPtzAuxControlParam(const PtzAuxControlParam* from, PtzAuxControlParam* to);

constexpr bool IsFloatInRange(float lowest, float highest, float value)
{
    return value >= lowest && value <= highest;
}

struct PtzRelativeMoveParam
{
    uint32_t dwSize = sizeof(PtzRelativeMoveParam);
    float fTranslation[3];  // -1 to 1; what lies outside is not sent
    float fSpeed[3];        // 0 to 1
};
void Fields(Io& io, PtzRelativeMoveParam& param);
inline constexpr auto PackPtzRelativeMove = &PackRecord<PtzRelativeMoveParam>;

struct PtzChannelModeParam
{
    uint32_t dwSize = sizeof(PtzChannelModeParam);
    int32_t nChannel;
    int32_t nMode;
};
void Fields(Io& io, PtzChannelModeParam& param);
inline constexpr auto PackPtzChannelMode = &PackRecord<PtzChannelModeParam>;

inline constexpr const char* PtzDirectionNames[] = {"", "East", "South", "West", "North"};
using PtzDirection = Named<PtzDirectionNames>;

struct PtzDirectionParam
{
    uint32_t dwSize = sizeof(PtzDirectionParam);
    PtzDirection emDirection;
};
void Fields(Io& io, PtzDirectionParam& param);
inline constexpr auto PackPtzDirection = &PackRecord<PtzDirectionParam>;

using CReqPtzControlAbsolutely = PtzSignedRequest<"ptz.moveAbsolutely", PtzAbsoluteMoveParam>;
using CReqPtzControlContinuously = PtzSignedRequest<"ptz.moveContinuously", PtzContinuousMoveParam>;
using CReqPtzFocusAbsolutely = PtzSignedRequest<"ptz.focusAbsolutely", PtzFocusAbsolutelyParam>;
using CReqPtzMoveDirectly = Request<"ptz.moveDirectly", PtzMoveDirectlyParam, None, Answer::Result>;
using CReqPtzStopMove = Request<"ptz.stopMove", None, None, Answer::Result>;
using CReqPtzStart = Request<"ptz.start", PtzStartStopParam, None, Answer::Result>;
using CReqPtzStop = Request<"ptz.stop", PtzStartStopParam, None, Answer::Result>;
using CReqPtzControlZoomInfo_Get = Request<"ptz.getZoomValue", None, PtzZoomValueInfo, Answer::Params, ObjectAlways>;
using CReqPtzReset = Request<"ptz.reset">;
using CReqPtzControlAuxiliary = Request<"ptz.auxControl", PtzAuxControlParam, None, Answer::Result>;

// ---- presets ----

struct PtzPresetInfo
{
    int32_t nIndex;
    char szName[64];
    int32_t nPosition[3];  // only read, like all of a device's list
    BOOL bLongName;        // send szLongName
    char szLongName[256];  // the same name with more room; of one that was read, the changed member is sent
    Original original;
};
void Fields(Io& io, PtzPresetInfo& preset);

struct PtzSetPresetParam
{
    PtzPresetInfo stuPreset;
};
void Fields(Io& io, PtzSetPresetParam& param);

struct PtzGotoPresetParam
{
    int32_t nIndex;
    float fSpeed[3];
};
void Fields(Io& io, PtzGotoPresetParam& param);

inline constexpr int32_t kNoMemoryForPresets = int32_t(0x90000002);  // this request has a code of its own

class CReqPtzGetPreset : public Request<"ptz.getPresets", None, Member<"presets", std::vector<PtzPresetInfo>>,
                                        Answer::Result, ObjectAlways>
{
public:
    CReqPtzGetPreset() { noMemoryStatus = kNoMemoryForPresets; }
};
using CReqPtzSetPreset = Request<"ptz.setPreset", PtzSetPresetParam, None, Answer::Result, ObjectAlways>;
using CReqPtzGotoPreset = PtzSignedRequest<"ptz.gotoPreset", PtzGotoPresetParam>;
using CReqPtzRemovePreset = PtzSignedRequest<"ptz.removePreset", Member<"index", int32_t>>;

// ---- tours and patterns ----

struct PtzTourPresetEntry  // three numbers of the device's own meaning
{
    using Number = int32_t;
    Number nFirst, nSecond, nThird;
};

struct PtzTourInfo
{
    int32_t nIndex;
    char szName[64];
    int32_t nPresetNum;
    PtzTourPresetEntry stuPresets[64];
};
void Fields(Io& io, PtzTourInfo& tour);

struct PtzTourPoints
{
    uint32_t dwSize = sizeof(PtzTourPoints);
    int32_t nPointNum;
    int32_t nPoints[128][3];
};
void Fields(Io& io, PtzTourPoints& points);

struct PtzSetTourParam
{
    uint32_t dwSize = sizeof(PtzSetTourParam);
    uint32_t dwIndex;
    char szName[64];
    int32_t nReserved;  // not sent
};
void Fields(Io& io, PtzSetTourParam& param);

struct PtzPatternRecordParam
{
    uint32_t dwSize = sizeof(PtzPatternRecordParam);
    char szName[64];
    int32_t nIndex;
};
void Fields(Io& io, PtzPatternRecordParam& param);

struct PtzTourIndexParam
{
    uint32_t dwSize = sizeof(PtzTourIndexParam);
    int32_t nChannel;  // not sent: the instance was opened for it
    int32_t nIndex;
};
void Fields(Io& io, PtzTourIndexParam& r);
using PtzTourPointsParam = PtzTourIndexParam;

struct PtzPatternIndexParam
{
    uint32_t dwSize = sizeof(PtzPatternIndexParam);
    int32_t nIndex;
};
void Fields(Io& io, PtzPatternIndexParam& r);

using CReqPtzGetTours = Request<"ptz.getTours", None, Member<"tours", std::vector<PtzTourInfo>>>;
using CReqGetTourPoints = Request<"ptz.getTourPoints", PtzTourPointsParam, PtzTourPoints, Answer::Result, ObjectAlways>;
using CPTZStartTour = Request<"ptz.startTour", PtzTourIndexParam, None, Answer::Result, ObjectAlways>;
using CPTZStopTour = Request<"ptz.stopTour", PtzTourIndexParam, None, Answer::Result, ObjectAlways>;
using CPTZSetTour = Request<"ptz.setTour", PtzSetTourParam, None, Answer::Result, ObjectAlways>;
using CReqPtzStartPatternRecord = Request<"ptz.startPatternRecord", PtzPatternRecordParam, None, Answer::Result>;
using CReqPtzStopPatternRecord = Request<"ptz.stopPatternRecord", PtzPatternIndexParam, None, Answer::Result>;
using CReqPtzStartPatternReplay = Request<"ptz.startPatternReplay", PtzPatternIndexParam, None, Answer::Result>;
using CReqPtzStopPatternReplay = Request<"ptz.stopPatternReplay", PtzPatternIndexParam, None, Answer::Result>;

// ---- where the head points ----

inline constexpr NamedNumber PtzStatusActionNames[] = {
    {"Unknown", 255},         {"Preset", 0},  {"Scan", 1},         {"Tour", 2},
    {"Pattern", 3},           {"Pan", 4},     {"GeneralMove", 5},  {"PatternRecord", 6},
    {"WideViewScan", 7},      {"HeatMap", 8}, {"AbsoluteMove", 9}, {"CheckDeviceOffset", 10},
    {"IntelliConfigure", 11}, {"Restart", 12}};
using PtzStatusAction = Named<PtzStatusActionNames, 255>;

// Devices may send more text after the names of these four.
inline constexpr const char* kPtzMoveStates[] = {"", "Moving", "Idle"};
using PtzMoveState = Named<kPtzMoveStates>;
inline constexpr const char* kPtzZoomStates[] = {"", "Zooming", "Idle"};
using PtzZoomState = Named<kPtzZoomStates>;
inline constexpr const char* kPtzFocusStates[] = {"", "Focusing", "Idle"};
using PtzFocusState = Named<kPtzFocusStates>;
inline constexpr const char* kPtzPanTiltStates[] = {"", "Idle", "Moving"};
using PtzPanTiltState = Named<kPtzPanTiltStates>;

inline constexpr const char* kPtzPresetStates[] = {"", "Reach", "Unreach"};
using PtzPresetState = Named<kPtzPresetStates>;

struct PtzStatusInfo
{
    uint32_t dwSize = sizeof(PtzStatusInfo);
    int32_t nPan;   // tenths of a degree, 0 to 3600
    int32_t nTilt;  // tenths of a degree, -1800 to 1800
    int32_t nZoom;  // 0 to 128
    PtzMoveState::Byte byMoveStatus;
    PtzStatusAction::Byte byAction;
    PtzFocusState::Byte byFocusStatus;
    uint8_t byEffectiveInTimeSection;
    int32_t nReserved;
    uint32_t dwPresetID;
    float fFocusPosition;
    PtzZoomState::Byte byZoomStatus;
    uint32_t dwSequence;
    uint32_t dwUTC;
    PtzPresetState emPresetStatus;
    int32_t nZoomValue;
    PtzPosition stuAbsPosition;
    uint8_t byReserved1[52];
    int32_t nFocusMapValue;
    int32_t nZoomMapValue;
    PtzPanTiltState emPanTiltStatus;
    uint8_t byReserved[1760];
};
static_assert(sizeof(PtzStatusInfo) == 1888);
void Fields(Io& io, PtzStatusInfo& status);  // only read

struct PtzViewRangeStatus
{
    uint32_t dwSize = sizeof(PtzViewRangeStatus);
    double dbDistance;
    int32_t nAngelH;  // angles in tenths of a degree
    int32_t nAzimuthH;
    int32_t nInclinationH;  // -900 to 900
    int32_t nAngelV;
    int32_t nAzimuthV;
};
static_assert(sizeof(PtzViewRangeStatus) == 40);
void Fields(Io& io, PtzViewRangeStatus& status);  // only read
void CopyPtzViewRangeStatus(const PtzViewRangeStatus* from, PtzViewRangeStatus* to);

struct PtzWeatherInfo
{
    float fWindSpeed;
    float fTemperature;
    float fHumidity;
    uint32_t dwLight;
    float fWindDirection;
    float fAirPressure;
    int32_t nRainfall;
    uint8_t byReserved[2044];
};
static_assert(sizeof(PtzWeatherInfo) == 2072);
void Fields(Io& io, PtzWeatherInfo& weather);

struct PtzSetViewRangeParam
{
    uint32_t dwSize = sizeof(PtzSetViewRangeParam);
    int32_t nAzimuthH;  // tenths of a degree, 0 to 3600
};
void Fields(Io& io, PtzSetViewRangeParam& param);

// Deserialize does not look at "result"; it gives -1 for an answer without a status.
class CReqPtzStatus : public PtzSignedRequest<"ptz.getStatus", None, PtzStatusInfo>
{
protected:
    int OnPacket(const char* buf, int len) override;
};
using CReqGetPtzViewRangeState =
    Request<"ptz.getViewRangeStatus", None, Member<"status", PtzViewRangeStatus, SizedWhenSent>, Answer::Details,
            ObjectAlways>;
using CReqPtzSetViewRange =
    Request<"ptz.setViewRange", PtzSetViewRangeParam, None, Answer::Result, ObjectAlways | SignedIds>;

template <Literal method, Literal notification, class Notice, auto... ways>
using PtzAttach =
    Attach<method, notification, Notice, None, Proc::IdXorSession, SignedProc | ObjectAlways | PlainRefusal, ways...>;
using CReqPtzStatusProcAttach =
    PtzAttach<"ptz.attachStatusProc", "client.notifyPtzStream", PtzStatusInfo, From<"status">, Needs<"status">>;
using CReqPtzViewRangeAttach =
    PtzAttach<"ptz.attachViewRangeStatus", "client.notifyViewRangeStream", PtzViewRangeStatus, From<"status">>;
using CReqPtzWeatherInfoAttach =
    PtzAttach<"ptz.attachWeatherInfo", "client.notifyWeatherInfo", PtzWeatherInfo, From<"info">>;

// This one is given the GetProc of its subscription.
using CReqPtzStatusProcDetach =
    Request<"ptz.detachStatusProc", Member<"proc", int32_t>, None, Answer::Result, ObjectAlways>;
template <Literal method>
using PtzDetach = DetachProc<method, Proc::IdXorSession, Answer::Result, SignedProc | ObjectAlways>;
using CReqPtzViewRangeDetach = PtzDetach<"ptz.detachViewRangeStatus">;
using CReqPtzWeatherInfoDetach = PtzDetach<"ptz.detachWeatherInfo">;

// ---- lens, and targets to follow ----

struct PtzTrackMoveStatus
{
    uint32_t dwSize = sizeof(PtzTrackMoveStatus);
    char szControlSource[64];
    int32_t nTrackStatus;  // 0 to 2; -1: not known
};
void Fields(Io& io, PtzTrackMoveStatus& status);

struct PtzTrackMoveParam
{
    uint32_t dwSize = sizeof(PtzTrackMoveParam);
    int32_t nChannel;
    int32_t nFlag;
    int32_t nPosition[3];
    int32_t nSpeed[2];
};
void Fields(Io& io, PtzTrackMoveParam& param);
void CopyPtzTrackMoveParam(const PtzTrackMoveParam* from, PtzTrackMoveParam* to);

struct PtzLensWisdomStateParam
{
    uint32_t dwSize = sizeof(PtzLensWisdomStateParam);
    int32_t nChannel;
    int32_t nMode;
};
void Fields(Io& io, PtzLensWisdomStateParam& param);

struct PtzFocusAreaParam
{
    uint32_t dwSize = sizeof(PtzFocusAreaParam);
    int32_t nChannel;
    int32_t nState;
    Rect stuRect;
};
void Fields(Io& io, PtzFocusAreaParam& param);

struct PtzTrackObjectInfo  // each value is sent only when the flag before it is set
{
    uint32_t dwSize = sizeof(PtzTrackObjectInfo);
    BOOL bSpeed;
    int32_t nSpeed;
    BOOL bAzimuth;
    int32_t nAzimuth;
    BOOL bAction;
    int32_t nAction;
    BOOL bLongitude;
    uint32_t dwLongitude;
    BOOL bLatitude;
    uint32_t dwLatitude;
    BOOL bDistance;
    int32_t nDistance;
    BOOL bChannel;
    int32_t nChannel;
    BOOL bTime;
    uint32_t dwTime;
};
void Fields(Io& io, PtzTrackObjectInfo& object);

struct PtzLensValueParam
{
    uint32_t dwSize = sizeof(PtzLensValueParam);
    int32_t nChannel;
    int32_t nValue;
};
void Fields(Io& io, PtzLensValueParam& param);

struct PtzZoomValueParam : PtzLensValueParam  // the channel is not sent: the instance was opened for it
{
};
void Fields(Io& io, PtzZoomValueParam& param);

struct PtzIrisChangeParam
{
    uint32_t dwSize = sizeof(PtzIrisChangeParam);
    int32_t nChannel;  // not sent
    float fChange;
};
void Fields(Io& io, PtzIrisChangeParam& param);

using CReqPtzControlGetTrackMoveInfo =
    Request<"PtzIntelli.getTrackMoveStatus", Member<"Channel", int32_t>, PtzTrackMoveStatus, Answer::Params>;
using CReqPtzControlIntelliTrackMove = Request<"PtzIntelli.trackMove", PtzTrackMoveParam, None, Answer::Result>;
using CReqPtzControlIntelliSetLensWisdomState =
    Request<"PtzIntelli.setLensWisdomState", PtzLensWisdomStateParam, None, Answer::Result>;
using CReqPtzControlIntelliSetFocusArea = Request<"PtzIntelli.setFocusArea", PtzFocusAreaParam, None, Answer::Result>;
using CPTZIntelliSetTrackObjectInfo =
    Request<"PtzIntelli.setTrackObjectInfo", PtzTrackObjectInfo, None, Answer::Result>;
using CPTZSetZoomValue = Request<"ptz.setZoomValue", PtzZoomValueParam, None, Answer::Result, ObjectAlways>;
using CPTZSetFocusValue = Request<"ptzBase.setFocusValue", PtzLensValueParam, None, Answer::Result>;
using CPTZAdjustIris = Request<"ptz.adjustIris", PtzIrisChangeParam, None, Answer::Result, ObjectAlways>;
using CPTZLensInit = Request<"ptz.lensInit", None, None, Answer::Result, ObjectAlways>;

}  // namespace kt::video
