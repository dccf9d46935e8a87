#include "ktprotocolstack/settings/DeviceState.h"

namespace kt::settings {

void Fields(Io& io, BoardState& board)
{
    static constexpr const char* kStates[] = {"", "Master", "Slave"};
    io("target", board.target)("state", Names{board.state, kStates})("BoardSlot", board.BoardSlot);
}

void Fields(Io& io, BoardStateList& boards)
{
    io("statelist", List{boards.count, boards.statelist});
}

void Fields(Io& io, SensorModeValue& mode)
{
    static constexpr const char* kModes[] = {"", "TwoState", "FourState"};
    io("SensorMode", Names{mode.SensorMode, kModes});
}

void Fields(Io& io, KeyValidity& key)
{
    io("Key", key.Key)("KeyValid", key.KeyValid);
}

void Fields(Io& io, NetworkCardParam& param)
{
    static constexpr const char* kCards[] = {"3G", "3G1", "3G2", "3G3"};
    io("card", Names{param.card, kCards});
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
    if (io.reads && !io.Probing() && !GetJsonTime(info.In()["Time"], flux.Time)) return false;
    info.IfArray("Record", List{flux.RecordCount, flux.Days});
    const Value& days = info.In()["Record"];
    if (io.reads && !io.Probing() && days.isArray()) flux.RecordCount = int32_t(days.size());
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

void PackVideoMosaicCapsName(Io& io, CapsNameParam&)
{
    if (!io.reads) io.Out()["name"][0] = "VideoMosaic";
}

void Fields(Io& io, SensorDetailCaps& detail)
{
    static constexpr const char* kTypes[] = {"Normal", "Lepton", "Tau"};
    io("Type", Names{detail.Type, kTypes, 0, ElseSize})("Channels", List{detail.ChannelCount, detail.Channels});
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
    mosaic.IfPresent("Support", List{caps.SupportCount, caps.Support}).IfPresent("RectMax", caps.RectMax);
    mosaic.IfPresent("RectMin", caps.RectMin).IfPresent("Mosaic", List{caps.MosaicCount, caps.Mosaic});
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
