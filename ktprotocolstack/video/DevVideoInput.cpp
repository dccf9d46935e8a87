#include "ktprotocolstack/video/DevVideoInput.h"

namespace kt::video {

constexpr const char* kSignalTypes[] = {"CVBS", "SDI", "VGA", "DVI", "HDMI", "YPBPR", "SFP", "ZORPA", "Dual-Link"};

void Fields(Io& io, VideoInStatusInfo& status)
{
    io("Gain", status.nGain)("Brightness", status.nBrightness)("ExposureValue", status.dbExposureValue);
}

void Fields(Io& io, RawFrameQuery& query)
{
    io("channel", query.nChannel)("sensorID", query.nSensorID)("rawFrameType", query.szRawFrameType);
}

void Fields(Io& io, RawFrameInfo& frame)
{
    io("height", frame.dwHeight)("width", frame.dwWidth)("dataLen", frame.dwDataLen);
}

void Fields(Io& io, VideoInLightOption& option)
{
    Io light = io.At("lightOpt");
    light("LightType", option.emLightType)("Type", option.emType);
}

void Fields(Io& io, DevVideoInCaps& r)
{
    Io caps = io.At("caps");
    caps.IfArray("SignalType", NameBits{r.dwSignalTypeMask, kSignalTypes});
    caps("AutofocusPeak", r.nAutofocusPeak)("ElectricFocus", r.nElectricFocus)("SyncFocus", r.nSyncFocus);
    caps("SetColor", r.nSetColor)("Gain", r.nGain)("Phase", r.nPhase);
    caps("SubAreas", Each(r.nSubAreaNum, r.stuSubAreas, [](Io& at, LongRect& rect) { at("Rect", rect); }));
    if (!caps.Has("SubAreas")) {
        r.nSubAreaNum = 1;
        r.stuSubAreas[0] = {0, 0, 8191, 8191};
    }
}

void Fields(Io& io, VideoInConflictPair& pair)
{
    if (!io.reads || io.Probing()) return;
    const Value& names = io.In();
    Read(names[0], pair.emFirst);
    Read(names[1], pair.emSecond);
}

void Fields(Io& io, VideoInConflictCaps& r)
{
    Io conflict = io.At("caps").At("VideoInConflict");
    r.bIsConflict = conflict.In()["IsConflict"].isBool() && conflict.In()["IsConflict"].asBool();
    r.nPairNum = 0;
    if (r.bIsConflict) conflict("ConflictTable", List{r.nPairNum, r.stuPairs});
}

// ---- fish-eye lenses ----

void Fields(Io& io, FishEyeEptzParam& param)
{
    if (!io.reads && param.emCmd == 0) return;
    io("winID", param.dwWinID)("arg1", param.dwArg1)("arg2", param.dwArg2)("arg3", param.dwArg3);
    io("arg4", param.dwArg4)("cmd", param.emCmd);
}

void Fields(Io& io, FishEyeWinQuery& query)
{
    io("winIdSet", List{query.dwWinIdNum, query.nWinIds});
}

void Fields(Io& io, FishEyeWinInfo& window)
{
    io("winID", window.nWinID)("focusX", window.nFocusX)("focusY", window.nFocusY);
    io("hAngle", window.nHAngle)("vAngle", window.nVAngle);
}

void Fields(Io& io, FishEyeWinInfoList& list)
{
    io("winInfo", List{list.nCount, list.stuWindows});
}

}  // namespace kt::video
