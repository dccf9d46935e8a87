// Heads that pan, tilt and zoom: moves, presets, tours, patterns, where they point, and how they follow a target.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"

namespace kt::video {

using CReqPtzControlInstance = Instance<"ptz.factory.instance", Member<"channel", int32_t>>;
using CReqPtzControlDestroy = Request<"ptz.destroy", None, None, Answer::Result, ObjectAlways>;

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

struct PtzAuxControlParam
{
    uint32_t dwSize = sizeof(PtzAuxControlParam);
    char szFunction[32];
    BOOL bOpen;
};
void Fields(Io& io, PtzAuxControlParam& param);

struct PtzRelativeMoveParam
{
    uint32_t dwSize = sizeof(PtzRelativeMoveParam);
    float fTranslation[3];  // -1 to 1; what lies outside is not sent
    float fSpeed[3];        // 0 to 1
};
void Fields(Io& io, PtzRelativeMoveParam& param);

struct PtzChannelModeParam
{
    uint32_t dwSize = sizeof(PtzChannelModeParam);
    int32_t nChannel;
    int32_t nMode;
};
void Fields(Io& io, PtzChannelModeParam& param);

inline constexpr const char* kPtzDirections[] = {"", "East", "South", "West", "North"};
using PtzDirection = Named<kPtzDirections>;

struct PtzDirectionParam
{
    uint32_t dwSize = sizeof(PtzDirectionParam);
    PtzDirection emDirection;
};
void Fields(Io& io, PtzDirectionParam& param);

using CReqPtzControlAbsolutely =
    Request<"ptz.moveAbsolutely", PtzAbsoluteMoveParam, None, Answer::Result, ObjectAlways>;
using CReqPtzControlContinuously =
    Request<"ptz.moveContinuously", PtzContinuousMoveParam, None, Answer::Result, ObjectAlways>;
using CReqPtzFocusAbsolutely =
    Request<"ptz.focusAbsolutely", PtzFocusAbsolutelyParam, None, Answer::Result, ObjectAlways>;
using CReqPtzMoveDirectly = Request<"ptz.moveDirectly", PtzMoveDirectlyParam, None, Answer::Result>;
using CReqPtzStopMove = Request<"ptz.stopMove", None, None, Answer::Result>;
using CReqPtzStart = Request<"ptz.start", PtzStartStopParam, None, Answer::Result>;
using CReqPtzStop = Request<"ptz.stop", PtzStartStopParam, None, Answer::Result>;
using CReqPtzControlZoomInfo_Get =
    Request<"ptz.getZoomValue", None, Member<"value", int32_t>, Answer::Params, ObjectAlways>;
using CReqPtzReset = Request<"ptz.reset">;
using CReqPtzControlAuxiliary = Request<"ptz.auxControl", PtzAuxControlParam, None, Answer::Result>;

// ---- presets ----

struct PtzPresetInfo
{
    int32_t nIndex;
    char szName[64];
    int32_t nPosition[3];  // only read, like all of a device's list
    BOOL bLongName;        // szLongName is sent rather than szName
    char szLongName[256];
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

using CReqPtzGetPreset =
    Request<"ptz.getPresets", None, Member<"presets", std::vector<PtzPresetInfo>>, Answer::Result, ObjectAlways>;
using CReqPtzSetPreset = Request<"ptz.setPreset", PtzSetPresetParam, None, Answer::Result, ObjectAlways>;
using CReqPtzGotoPreset = Request<"ptz.gotoPreset", PtzGotoPresetParam, None, Answer::Result, ObjectAlways>;
using CReqPtzRemovePreset = Request<"ptz.removePreset", Member<"index", int32_t>, None, Answer::Result, ObjectAlways>;

// ---- tours and patterns ----

struct PtzTourInfo
{
    int32_t nIndex;
    char szName[64];
    int32_t nPresetNum;
    PtzPosition stuPresets[64];  // three numbers of the device's own meaning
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
};
void Fields(Io& io, PtzSetTourParam& param);

struct PtzPatternRecordParam
{
    uint32_t dwSize = sizeof(PtzPatternRecordParam);
    char szName[64];
    int32_t nIndex;
};
void Fields(Io& io, PtzPatternRecordParam& param);

using PtzIndexParam = Member<"index", int32_t>;
using CReqPtzGetTours = Request<"ptz.getTours", None, Member<"tours", std::vector<PtzTourInfo>>>;
using CReqGetTourPoints = Request<"ptz.getTourPoints", PtzIndexParam, PtzTourPoints, Answer::Result, ObjectAlways>;
using CPTZStartTour = Request<"ptz.startTour", PtzIndexParam, None, Answer::Result, ObjectAlways>;
using CPTZStopTour = Request<"ptz.stopTour", PtzIndexParam, None, Answer::Result, ObjectAlways>;
using CPTZSetTour = Request<"ptz.setTour", PtzSetTourParam, None, Answer::Result, ObjectAlways>;
using CReqPtzStartPatternRecord = Request<"ptz.startPatternRecord", PtzPatternRecordParam, None, Answer::Result>;
using CReqPtzStopPatternRecord = Request<"ptz.stopPatternRecord", PtzIndexParam, None, Answer::Result>;
using CReqPtzStartPatternReplay = Request<"ptz.startPatternReplay", PtzIndexParam, None, Answer::Result>;
using CReqPtzStopPatternReplay = Request<"ptz.stopPatternReplay", PtzIndexParam, None, Answer::Result>;

// ---- where the head points ----

inline constexpr const char* kPtzStatusActions[] = {"Preset",
                                                    "Scan",
                                                    "Tour",
                                                    "Pattern",
                                                    "Pan",
                                                    "GeneralMove",
                                                    "PatternRecord",
                                                    "WideViewScan",
                                                    "HeatMap",
                                                    "AbsoluteMove",
                                                    "CheckDeviceOffset",
                                                    "IntelliConfigure",
                                                    "Restart"};
using PtzStatusAction = Named<kPtzStatusActions, 255>;

inline constexpr const char* kPresetStates[] = {"", "Reach", "Unreach"};
using PresetState = Named<kPresetStates>;

struct PtzStatusInfo
{
    uint32_t dwSize = sizeof(PtzStatusInfo);
    int32_t nPan;          // tenths of a degree, 0 to 3600
    int32_t nTilt;         // tenths of a degree, -1800 to 1800
    int32_t nZoom;         // 0 to 128
    uint8_t byMoveStatus;  // 1: moving, 2: idle
    PtzStatusAction::Byte byAction;
    uint8_t byFocusStatus;  // 1: focusing, 2: idle
    uint8_t byEffectiveInTimeSection;
    int32_t nReserved;
    uint32_t dwPresetID;
    float fFocusPosition;
    uint8_t byZoomStatus;  // 1: zooming, 2: idle
    uint32_t dwSequence;
    uint32_t dwUTC;
    PresetState emPresetStatus;
    int32_t nZoomValue;
    PtzPosition stuAbsPosition;
    uint8_t byReserved1[52];
    int32_t nFocusMapValue;
    int32_t nZoomMapValue;
    int32_t emPanTiltStatus;  // 1: idle, 2: moving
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

struct PtzStatusAnswer
{
    PtzStatusInfo stuStatus;
};
bool Fields(Io& io, PtzStatusAnswer& answer);  // false: no status

// Subscriptions end under the number with which they began: their id XOR session.
template <Literal method>
using PtzDetach = Request<method, Member<"proc", uint32_t>, None, Answer::Result, ObjectAlways>;

using CReqPtzStatusProcAttach = Attach<"ptz.attachStatusProc", "client.notifyPtzStream", PtzStatusInfo, None,
                                       Proc::IdXorSession, From<"status">, Needs<"status">>;
using CReqPtzStatus = Request<"ptz.getStatus", None, PtzStatusAnswer, Answer::Always, ObjectAlways>;
using CReqPtzStatusProcDetach = PtzDetach<"ptz.detachStatusProc">;
using CReqPtzViewRangeAttach = Attach<"ptz.attachViewRangeStatus", "client.notifyViewRangeStream", PtzViewRangeStatus,
                                      None, Proc::IdXorSession, From<"status">>;
using CReqPtzViewRangeDetach = PtzDetach<"ptz.detachViewRangeStatus">;
using CReqGetPtzViewRangeState =
    Request<"ptz.getViewRangeStatus", None, Member<"status", PtzViewRangeStatus>, Answer::Result, ObjectAlways>;
using CReqPtzSetViewRange = Request<"ptz.setViewRange", PtzSetViewRangeParam, None, Answer::Result, ObjectAlways>;
using CReqPtzWeatherInfoAttach =
    Attach<"ptz.attachWeatherInfo", "client.notifyWeatherInfo", PtzWeatherInfo, None, Proc::IdXorSession, From<"info">>;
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

struct PtzTrackObjectInfo  // only what is marked is sent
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

struct PtzFocusValueParam
{
    uint32_t dwSize = sizeof(PtzFocusValueParam);
    int32_t nChannel;
    int32_t nValue;
};
void Fields(Io& io, PtzFocusValueParam& param);

using CReqPtzControlGetTrackMoveInfo =
    Request<"PtzIntelli.getTrackMoveStatus", Member<"Channel", int32_t>, PtzTrackMoveStatus, Answer::Params>;
using CReqPtzControlIntelliTrackMove = Request<"PtzIntelli.trackMove", PtzTrackMoveParam, None, Answer::Result>;
using CReqPtzControlIntelliSetLensWisdomState =
    Request<"PtzIntelli.setLensWisdomState", PtzLensWisdomStateParam, None, Answer::Result>;
using CReqPtzControlIntelliSetFocusArea = Request<"PtzIntelli.setFocusArea", PtzFocusAreaParam, None, Answer::Result>;
using CPTZIntelliSetTrackObjectInfo =
    Request<"PtzIntelli.setTrackObjectInfo", PtzTrackObjectInfo, None, Answer::Result>;
using CPTZSetZoomValue = Request<"ptz.setZoomValue", Member<"value", int32_t>, None, Answer::Result, ObjectAlways>;
using CPTZSetFocusValue = Request<"ptzBase.setFocusValue", PtzFocusValueParam, None, Answer::Result>;
using CPTZAdjustIris = Request<"ptz.adjustIris", Member<"change", float>, None, Answer::Result, ObjectAlways>;
using CPTZLensInit = Request<"ptz.lensInit", None, None, Answer::Result, ObjectAlways>;

}  // namespace kt::video
