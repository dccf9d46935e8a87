#include "ktprotocolstack/video/Ptz.h"

#include <cmath>

#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "Utils/TextFields.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt::video {

void Fields(Io& io, PtzChannelParam& r)
{
    io("channel", r.nChannel);
}

// ---- moves ----

void Fields(Io& io, PtzAbsoluteMoveParam& param)
{
    if (io.reads) return;
    const int32_t pan = param.nPan, tilt = param.nTilt, zoom = param.nZoom;
    float position[3]{};
    if (pan >= 0 && pan <= 3600) position[0] = float(pan < 1800 ? pan : pan - 3600) / 1800.0f;
    if (tilt >= -1800 && tilt <= 1800) position[1] = float(tilt) / -1800.0f;
    if (zoom >= 1 && zoom <= 128) position[2] = float(zoom) / 128.0f;
    io("position", position)("speed", param.fSpeed);
}

void Fields(Io& io, PtzContinuousMoveParam& param)
{
    io("timeout", param.nTimeout)("speed", param.fSpeed);
}

// As a part of `most`.
static float Share(uint32_t value, uint32_t most)
{
    if (value <= most) return float(value) * (1.0f / float(most));
    LOG_ERROR("Invalid param.");
    return 0;
}

void Fields(Io& io, PtzFocusAbsolutelyParam& param)
{
    if (io.reads) return;
    float value = Share(param.dwValue, 8191), speed = Share(param.dwSpeed, 7);
    io("value", value)("speed", speed);
}

void Fields(Io& io, PtzMoveDirectlyParam& param)
{
    io("screen", param.fScreen)("speed", param.fSpeed);
}

void Fields(Io& io, PtzStartStopParam& param)
{
    io("code", param.szCode)("arg1", param.nArg1)("arg2", param.nArg2)("arg3", param.nArg3)("arg4", param.nArg4);
}

void Fields(Io& io, PtzZoomValueInfo& r)
{
    io("value", r.nValue);
}

void Fields(Io& io, PtzAuxControlParam& param)
{
    io("open", param.bOpen)("function", param.szFunction);
}

void Fields(Io& io, PtzRelativeMoveParam& param)
{
    if (io.reads) {
        io("translation", param.fTranslation)("speed", param.fSpeed);
        return;
    }
    for (int i = 0; i < 3; ++i) {
        if (IsFloatInRange(-1, 1, param.fTranslation[i])) io.Out()["translation"][i] = double(param.fTranslation[i]);
    }
    for (int i = 0; i < 3; ++i) {
        if (IsFloatInRange(0, 1, param.fSpeed[i])) io.Out()["speed"][i] = double(param.fSpeed[i]);
    }
}

void Fields(Io& io, PtzChannelModeParam& param)
{
    io("channel", param.nChannel)("mode", param.nMode);
}

void Fields(Io& io, PtzDirectionParam& param)
{
    io("direction", param.emDirection);
}

// ---- presets, tours and patterns ----

static void ListName(Io& io, const char* key, PtzPresetInfo& preset)
{
    const bool isLong =
        preset.bLongName || io.Prefers(preset.szLongName, preset.szName, IsCut(preset.szName, preset.szLongName));
    if (io.reads || !isLong) io(key, preset.szName);
    if (io.reads || isLong) io(key, preset.szLongName);
}

void Fields(Io& io, PtzPresetInfo& preset)
{
    io("Index", preset.nIndex)("Position", preset.nPosition);
    ListName(io, "Name", preset);
}

void Fields(Io& io, PtzSetPresetParam& param)
{
    io("index", param.stuPreset.nIndex);
    if (io.reads) return ListName(io, "name", param.stuPreset);
    Value preset;  // with the name that was changed
    Write(preset, param.stuPreset);
    io("name", preset["Name"]);
}

void Fields(Io& io, PtzGotoPresetParam& param)
{
    io("index", param.nIndex)("speed", param.fSpeed);
}

void Fields(Io& io, PtzTourInfo& tour)
{
    io("Index", tour.nIndex)("Name", tour.szName);
    io("Presets", ListOf<Leading<PtzTourPresetEntry>>(tour.nPresetNum, tour.stuPresets));
}

void Fields(Io& io, PtzTourPoints& points)
{
    io("points", List{points.nPointNum, points.nPoints});
}

void Fields(Io& io, PtzSetTourParam& param)
{
    io("index", param.dwIndex)("name", param.szName);
}

void Fields(Io& io, PtzPatternRecordParam& param)
{
    io("index", param.nIndex)("name", param.szName);
}

void Fields(Io& io, PtzTourIndexParam& r)
{
    io("index", r.nIndex);
}

void Fields(Io& io, PtzPatternIndexParam& r)
{
    io("index", r.nIndex);
}

// ---- where the head points ----

static int32_t Rounded(double number)
{
    return std::abs(number) < INT32_MAX ? int32_t(std::lround(number)) : 0;
}

// Half a turn is 1; what lies to the left is negative.
static int32_t Azimuth(double turn)
{
    if (!(std::abs(turn) <= 1)) return 0;
    return turn < 0 ? Rounded(1800 * turn + 3600) : Rounded(1800 * turn);
}

static double Within(double value, double lowest, double highest)
{
    return value >= lowest && value <= highest ? value : 0;
}

static uint8_t StateOf(const Value& text, const char* const (&names)[3])
{
    const std::string state = text.isString() ? text.asString() : "";
    return state.starts_with(names[1]) ? 1 : state.starts_with(names[2]) ? 2 : 0;
}

void Fields(Io& io, PtzStatusInfo& status)
{
    if (!io.reads) return;
    const Value& in = io.In();
    const Value& position = in["Postion"];
    if (position.isArray() && position.size() == 3) {
        const double pan = Within(position[0].asDouble(), -1, 1);
        status.nPan = Rounded(1800 * pan) + (pan < 0 ? 3600 : 0);
        status.nTilt = Rounded(-1800 * Within(position[1].asDouble(), -1, 1));
        status.nZoom = Rounded(128 * Within(position[2].asDouble(), 0, 1));
    }
    status.byMoveStatus = StateOf(in["MoveStatus"], kPtzMoveStates);
    status.byZoomStatus = StateOf(in["ZoomStatus"], kPtzZoomStates);
    status.emPanTiltStatus = StateOf(in["PanTiltStatus"], kPtzPanTiltStates);
    io("Action", status.byAction);
    io("IsEffectiveInTimeSection", Flag{status.byEffectiveInTimeSection})("PresetID", status.dwPresetID);
    io("Sequence", status.dwSequence)("UTC", status.dwUTC)("ZoomValue", status.nZoomValue);
    io("PresetStatus", status.emPresetStatus)("AbsPosition", status.stuAbsPosition);
    io("FocusMapValue", status.nFocusMapValue)("ZoomMapValue", status.nZoomMapValue);
    status.byFocusStatus = StateOf(in["Focus"]["Status"], kPtzFocusStates);
    io.At("Focus")("FocusPosition", status.fFocusPosition);
}

int CReqPtzStatus::OnPacket(const char* buf, int len)
{
    out = {};
    Value answer;
    if (buf && !ReadPacket(buf, len, answer)) return errorCode = QX_ERROR_ANSWER;
    const Value& status = std::as_const(answer)["params"]["status"];
    return errorCode = !status.isNull() && ReadOut(status) ? 0 : -1;
}

void Fields(Io& io, PtzViewRangeStatus& status)
{
    if (!io.reads) return;
    const Value& in = io.In();
    io("Distance", status.dbDistance);
    status.nAngelH = Rounded(10 * in["AngelH"].asDouble());
    status.nAngelV = Rounded(10 * in["AngelV"].asDouble());
    status.nAzimuthH = Azimuth(in["AzimuthH"].asDouble());
    status.nAzimuthV = Azimuth(in["AzimuthV"].asDouble());
    status.nInclinationH = Rounded(900 * Within(in["InclinationH"].asDouble(), -1, 1));
}

void Fields(Io& io, PtzWeatherInfo& weather)
{
    io("WindSpeed", weather.fWindSpeed)("Temperature", weather.fTemperature)("Humidity", weather.fHumidity);
    io("Light", weather.dwLight)("WindDirection", weather.fWindDirection)("AirPressure", weather.fAirPressure);
    io("Rainfall", weather.nRainfall);
}

void Fields(Io& io, PtzSetViewRangeParam& param)
{
    if (io.reads) return;
    const int32_t azimuth = param.nAzimuthH;
    Value& out = io.Out()["viewRange"]["AzimuthH"];
    if (azimuth < 0 || azimuth > 3600)
        out = 0;
    else
        out = (azimuth <= 1800 ? azimuth : azimuth - 3600) / 1800.0;
}

// ---- lens, and targets to follow ----

void Fields(Io& io, PtzTrackMoveStatus& status)
{
    io("TrackStatus", Range{status.nTrackStatus, 0, 2, -1})("ControlSource", status.szControlSource);
}

void Fields(Io& io, PtzTrackMoveParam& param)
{
    io("channel", param.nChannel)("flag", param.nFlag)("position", param.nPosition)("speed", param.nSpeed);
}

void Fields(Io& io, PtzLensWisdomStateParam& param)
{
    io("Channel", param.nChannel)("Mode", param.nMode);
}

void Fields(Io& io, PtzFocusAreaParam& param)
{
    io("Channel", param.nChannel)("State", param.nState)("Rect", param.stuRect);
}

void Fields(Io& io, PtzTrackObjectInfo& object)
{
    const auto marked = [&](const char* key, BOOL& mark, auto& value) {
        if (io.reads) mark = io.Has(key);
        if (mark) io(key, value);
    };
    marked("Speed", object.bSpeed, object.nSpeed);
    marked("Azimuth", object.bAzimuth, object.nAzimuth);
    marked("Action", object.bAction, object.nAction);
    marked("Longitude", object.bLongitude, object.dwLongitude);
    marked("Latitude", object.bLatitude, object.dwLatitude);
    marked("Distance", object.bDistance, object.nDistance);
    marked("Channel", object.bChannel, object.nChannel);
    marked("Time", object.bTime, object.dwTime);
}

void Fields(Io& io, PtzLensValueParam& param)
{
    io("channel", param.nChannel)("value", param.nValue);
}

void Fields(Io& io, PtzZoomValueParam& param)
{
    io("value", param.nValue);
}

void Fields(Io& io, PtzIrisChangeParam& param)
{
    io("change", param.fChange);
}

// ---- copies ----

void CopyPtzZoomValueInfo(const PtzZoomValueInfo* from, PtzZoomValueInfo* to)
{
    CopyFields(from, to, &PtzZoomValueInfo::nValue);
}

void CopyPtzAuxControlParam(const PtzAuxControlParam* from, PtzAuxControlParam* to)
{
    using T = PtzAuxControlParam;
    CopyFields(from, to, &T::szFunction, &T::bOpen);
}

void CopyPtzTrackMoveParam(const PtzTrackMoveParam* from, PtzTrackMoveParam* to)
{
    using T = PtzTrackMoveParam;
    CopyFields(from, to, &T::nChannel, &T::nFlag, &T::nPosition, &T::nSpeed);
}

void CopyPtzViewRangeStatus(const PtzViewRangeStatus* from, PtzViewRangeStatus* to)
{
    using T = PtzViewRangeStatus;
    CopyFields(from, to, &T::dbDistance, &T::nAngelH, &T::nAzimuthH, &T::nInclinationH, &T::nAngelV, &T::nAzimuthV);
}

}  // namespace kt::video
