#include "ktprotocolstack/settings/DeviceState.h"

namespace kt::settings {

void Fields(Io& io, BoardState& board)
{
    io("target", board.target)("state", board.state)("BoardSlot", board.BoardSlot);
}

void Fields(Io& io, BoardStateList& boards)
{
    io("statelist", List{boards.count, boards.statelist});
}

void Fields(Io& io, KeyValidity& key)
{
    io("Key", key.Key)("KeyValid", key.KeyValid);
}

void Fields(Io& io, NetworkCardParam& param)
{
    io("card", param.card);
}

void Fields(Io& io, NetworkDayFlux& day)
{
    io("DaySendFlux", day.DaySendFlux)("DayRecvFlux", day.DayRecvFlux)("Date", TimeText{day.Date, Date});
}

bool Fields(Io& io, NetworkFluxInfo& flux)
{
    Io info = io.At("info");
    info("TotalFlux", flux.TotalFlux)("RecvFlux", flux.RecvFlux)("SendFlux", flux.SendFlux);
    info("LastMonthTotalFlux", flux.LastMonthTotalFlux)("Time", flux.Time);
    const Value& time = info.In()["Time"];
    if (!info.Has("Time") || (!time.isNull() && !GetJsonTime(time, flux.Time))) return false;
    info.IfArray("Record", List{flux.RecordCount, flux.Days});
    const Value& days = info.In()["Record"];
    if (days.type() == arrayValue) flux.RecordCount = int32_t(days.size());
    return true;
}

void Fields(Io& io, LiftSignalInfo& lift)
{
    Io info = io.At("info");
    info("LevelSignal1", lift.LevelSignal1)("LevelSignal2", lift.LevelSignal2)("LevelSignal3", lift.LevelSignal3);
    info("LiftStatus", lift.LiftStatus);
}

void Fields(Io& io, CapsNameParam& param)
{
    if (!io.reads) io.Out()["name"][0] = param.index == 0 ? "SensorInfo" : "";
}

bool PackVideoMosaicCapsName(const CapsNameParam*, Value& params)
{
    params["name"][0] = "VideoMosaic";
    return true;
}

void Fields(Io& io, SensorDetailCaps& detail)
{
    io("Type", detail.Type)("Channels", List{detail.ChannelCount, detail.Channels});
}

void Fields(Io& io, SensorInfoCaps& caps)
{
    Io sensors = io.At("caps").At("SensorInfo");
    sensors("Support", caps.Support);
    if (caps.Support) sensors("Detail", List{caps.DetailCount, caps.Detail});
}

void Fields(Io& io, AudioInputCapsInfo& caps)
{
    io.At("caps").IfPresent("Mic", caps.Mic).IfPresent("LineIn", caps.LineIn);
}

void Fields(Io& io, VideoMosaicCaps& caps)
{
    Io mosaic = io.At("caps").At("VideoMosaic");
    if (mosaic.Has("Support", arrayValue)) mosaic("Support", List{caps.SupportCount, caps.Support});
    if (mosaic.Has("Mosaic", arrayValue)) mosaic("Mosaic", List{caps.MosaicCount, caps.Mosaic});
    mosaic.IfArray("RectMax", caps.RectMax).IfArray("RectMin", caps.RectMin);
}

void Fields(Io& io, ActionCode& action)
{
    io("Action", action.Action)("Code", action.Code);
}

void Fields(Io& io, SwitchStateInfo& info)
{
    const auto turned = [](int32_t state) { return state == 0 ? 1 : state == 1 ? 0 : 2; };
    int32_t sent = turned(info.state);
    io("state", sent);
    if (io.reads) info.state = turned(sent);
}

}  // namespace kt::settings
