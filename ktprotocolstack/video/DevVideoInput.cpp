#include "ktprotocolstack/video/DevVideoInput.h"
#include "Utils/ParamConvert.h"

namespace kt::video {

void Fields(Io& io, VideoInChannelQuery& r)
{
    io("channel", r.nChannel);
}

void Fields(Io& io, VideoInCollectInfo& r)
{
    io("channels", r.dwChannels);
}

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
    caps.IfArray("SignalType", NameBits{r.dwSignalTypeMask, kVideoInSignalTypes});
    caps("AutofocusPeak", r.nAutofocusPeak)("ElectricFocus", r.nElectricFocus)("SyncFocus", r.nSyncFocus);
    caps("SetColor", r.nSetColor)("Gain", r.nGain)("Phase", r.nPhase);
    caps("SubAreas", Each(r.nSubAreaNum, r.stuSubAreas, [](Io& at, LongRect& rect) { at("Rect", rect); }));
    if (!caps.Has("SubAreas")) {
        r.nSubAreaNum = 1;
        r.stuSubAreas[0] = {0, 0, 8191, 8191};
    }
}

void Fields(Io& io, VideoInConflictQuery& r)
{
    io("name", r.emKind);
}

void Fields(Io& io, VideoInConflictPair& pair)
{
    if (!io.reads) return;
    const Value& names = io.In();
    Read(names[0], pair.emFirst);
    Read(names[1], pair.emSecond);
}

void Fields(Io& io, VideoInConflictCaps& r)
{
    Io conflict = io.At("caps").At("VideoInConflict");
    r.bIsConflict = conflict.In()["IsConflict"].isBool() && conflict.In()["IsConflict"].asBool();
    if (r.bIsConflict) conflict("ConflictTable", List{r.nPairNum, r.stuPairs});
}

// ---- fish-eye lenses ----

void PackFishEyeEptzCommand(FishEyeEptzCommand command, Value& value)
{
    if (command != 0) Write(value, command);
}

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

// ---- copies ----

void CopyVideoInChannelQuery(const VideoInChannelQuery* from, VideoInChannelQuery* to)
{
    CopyFields(from, to, &VideoInChannelQuery::nChannel);
}

void CopyVideoInStatusInfo(const VideoInStatusInfo* from, VideoInStatusInfo* to)
{
    using T = VideoInStatusInfo;
    CopyFields(from, to, &T::nGain, &T::nBrightness, &T::dbExposureValue);
}

void CopyDevVideoInCaps(const DevVideoInCaps* from, DevVideoInCaps* to)
{
    using T = DevVideoInCaps;
    CopyFields(from, to, &T::dwSignalTypeMask, &T::nAutofocusPeak, &T::nElectricFocus, &T::nSyncFocus, &T::nSetColor,
               &T::nGain, &T::nPhase, &T::nSubAreaNum, &T::stuSubAreas);
}

void CopyDevVideoInCapsAnswer(const DevVideoInCapsAnswer* from, DevVideoInCapsAnswer* to)
{
    CopyFields(from, to, Nested(&DevVideoInCapsAnswer::stuCaps, CopyDevVideoInCaps));
}

void CopyFishEyeEptzParam(const FishEyeEptzParam* from, FishEyeEptzParam* to)
{
    using T = FishEyeEptzParam;
    CopyFields(from, to, &T::dwWinID, &T::emCmd, &T::dwArg1, &T::dwArg2, &T::dwArg3, &T::dwArg4);
}

void CopyFishEyeWinQuery(const FishEyeWinQuery* from, FishEyeWinQuery* to)
{
    using T = FishEyeWinQuery;
    CopyFields(from, to, &T::nReserved, &T::dwWinIdNum, &T::nWinIds);
}

void CopyFishEyeWinInfo(const FishEyeWinInfo* from, FishEyeWinInfo* to)
{
    using T = FishEyeWinInfo;
    CopyFields(from, to, &T::nWinID, &T::nFocusX, &T::nFocusY, &T::nHAngle, &T::nVAngle);
}

void CopyFishEyeWinInfoList(const FishEyeWinInfoList* from, FishEyeWinInfoList* to)
{
    using T = FishEyeWinInfoList;
    CopyFields(from, to, &T::nCount, Entries(&T::stuWindows, CopyFishEyeWinInfo));
}

}  // namespace kt::video
