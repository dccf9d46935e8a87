#include "ktprotocolstack/events/PeripheralEvents.h"

#include <algorithm>

#include "Utils/Log.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {
namespace {

struct FlatPoints  // [x, y, x, y ...]; only read
{
    int32_t& count;
    ShortPoint (&points)[20];
};
void Convert(Io& at, const FlatPoints& flat)
{
    if (!at.reads) return;
    flat.count = int32_t(std::min<size_t>(at.In().isArray() ? at.In().size() / 2 : 0, std::size(flat.points)));
    for (int32_t i = 0; i < flat.count; ++i)
        flat.points[i] = {int16_t(at.In()[2 * i].asInt()), int16_t(at.In()[2 * i + 1].asInt())};
}

}  // namespace

void Fields(Io& io, AbnormalRestartEventInfo& r)
{
    io("AbnormalCode", r.nAbnormalCode);
}

void Fields(Io& io, LeFunctionStatusSyncEventInfo& r)
{
    io("Function", r.emFunction)("Status", Flag{r.bStatus});
}

void Fields(Io& io, ChannelCapsChangeEventInfo& r)
{
    io("Channel", r.nChannel)("OldCaps", List{r.nOldCapsNum, r.szOldCaps});
    io("NewCaps", List{r.nNewCapsNum, r.szNewCaps});
}

void Fields(Io& io, DevBoardHotPlugEventInfo& r)
{
    io("Action", r.emDataAction)("BoardSlot", r.nBoardSlot);
}

void Fields(Io& io, DeviceAbnormalEventInfo& r)
{
    io("PeripheralType", r.emPeripheralType);
    io("AbnormalPeripheralList", List{r.nAbnormalPeripheralListNum, r.emAbnormalPeripheralList});
    if (io.reads && io.In()["AbnormalPeripheralList"].type() != arrayValue)
        LOG_WARN("[AbnormalPeripheralList] field is not valid.");
}

void Fields(Io& io, RegulatorAbnormalEventInfo& r)
{
    io("Types", r.szTypes);
}

void Fields(Io& io, KtopCustomEventInfo& r)
{
    io("SourceIndex", r.nSourceIndex)("CustomData", r.szCustomData);
    Io appInfo = io.At("AppInfo");
    appInfo("AppName", r.szAppName)("AppVersion", r.szAppVersion);
}

void Fields(Io& io, PtzAbnormalEventInfo& r)
{
    io("Action", r.emDataAction)("Reason", Range{r.nReason, 1, 3, 0});
}

void Fields(Io& io, AppCmdStateEventInfo& r)
{
    io("Uuid", r.szUuid)("Type", r.emType);
    Io detail = io.At("Detail");
    detail("State", r.emState)("Progress", r.nProgress);
}

void Fields(Io& io, SolarcellSystemInfoEventInfo& r)
{
    Io batteryInfo = io.At("BatteryInfo");
    batteryInfo("Percent", r.nPercent)("Voltage", r.flVoltage)("Temperature", r.flTemperature);
    batteryInfo("ControllerTemper", r.flControllerTemper);
    Io solarPanel = io.At("SolarPanel");
    solarPanel("Voltage", r.flSolarPanelVoltage)("Current", r.flCurrent)("Power", r.flPower);
    Io historyInfo = io.At("HistoryInfo");
    historyInfo("TotalRunDay", r.nTotalRunDay)("OverDischargeTimes", r.nOverDischargeTimes);
    historyInfo("TotalChargeTimes", r.nTotalChargeTimes);
    io("WarningMessage", ListOf<Range>(r.nWarningMessageNum, r.nWarningMessage, 1, 15, 0));
}

void Fields(Io& io, SleepControlStatusEventInfo& r)
{
    io("DevStatus", Range{r.nDevStatus, 1, 2, 0})("SleepMode", r.emSleepMode);
}

void Fields(Io& io, ScreenSaverEventInfo& r)
{
    io("Status", r.emStatus)("ScreenOff", Flag{r.bScreenOff})("ClosePage", Flag{r.bClosePage});
}

void Fields(Io& io, ASGSelfCheckEventInfo& r)
{
    io("Result", r.nResult);
    Io infrared = io.At("Infrared");
    infrared("Errorcode", r.nErrorcode)("FaultNoList", List{r.nFaultNoListNum, r.nFaultNoList});
    io.At("Firmware")("Errorcode", r.nFirmwareErrorcode);
    io.At("Motor")("Errorcode", r.nMotorErrorcode);
}

void Fields(Io& io, RefrigeShutDownEventInfo& r)
{
    io("LeftTime", r.nLeftTime);
}

void Fields(Io& io, Aroud4GProbeSearchEventInfo& r)
{
    io("IMSI", r.szIMSI)("IMEI", r.szIMEI);
    if (io.reads) r.emAPN = -1;
    io.IfPresent("APN", r.emAPN)("Strength", r.nStrength)("Time", r.stuTime);
}

void Fields(Io& io, IMSICheckEventInfo& r)
{
    io("IMSI", r.szIMSI);
}

void Fields(Io& io, CoaxialAlarmLocalEventInfo& r)
{
    io("alarmChannel", r.nAlarmChannel).IfPresent("SenseMethod", SenseMethod{r.emSenseMethod});
}

void Fields(Io& io, CoaxialHighTemperatureAlarmEventInfo& r)
{
    io("alarmChannel", r.nAlarmChannel)("Value", r.flValue);
}

void Fields(Io& io, HumidityAlarmEventInfo& r)
{
    io("CurrentValue", r.flCurrentValue)("LimitValue", r.flLimitValue)("GPS", r.stuGPS);
}

void Fields(Io& io, RainFallMsgEventInfo& r)
{
    io.IfString("Class", r.emClass)("EventType", r.emEventType);
    io("RainLevel", r.flRainLevel)("Status", Range{r.nStatus, 1, 2, 0});
}

void Fields(Io& io, TemperatureAlarmEventInfo& r)
{
    io("Current", r.flCurrent)("GPS", r.stuGPS);
}

void Fields(Io& io, FanSpeedAlarmEventInfo& r)
{
    io("Current", r.nCurrent);
}

void Fields(Io& io, HeatImagingTemperInfo& r)
{
    io("AlarmId", r.nAlarmId)("Result", r.emResult);
    io("AlarmCondition", r.emAlarmCondition)("Value", r.flValue);
    io("TemperatureUnit", r.emTemperatureUnit);
    io("Coordinate", r.stuCoordinate)("PresetID", r.nPresetID)("Channel", r.nChannel);
    io("Coordinate", FlatPoints{r.nPointNum, r.stuPoints})("MaxValue", r.dbMaxValue)("MinValue", r.dbMinValue);
}

void Fields(Io& io, Oil4GFlowRateEventInfo& r)
{
    io("FlowRate", r.nFlowRate);
}

void Fields(Io& io, BatteryLowPowerEventInfo& r)
{
    io("Percent", r.nPercent).IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, GyroAbnormalAttitudeEventInfo& r)
{
    io("GyroCurRoll", r.dbGyroCurRoll)("GyroCurPitch", r.dbGyroCurPitch)("GyroCurAccel", r.dbGyroCurAccel);
}

static constexpr EventRow kRows[] = {
    EventOf<AbnormalRestartEventInfo>("AbnormalRestart"),
    EventOf<LeFunctionStatusSyncEventInfo>("LeFunctionStatusSync"),
    EventOf<ChannelCapsChangeEventInfo>("ChannelCapsChange"),
    EventOf<DevBoardHotPlugEventInfo>("DevBoardHotPlug"),
    EventOf<DeviceAbnormalEventInfo>("DeviceAbnormal"),
    EventOf<RegulatorAbnormalEventInfo>("RegulatorAbnormal"),
    EventOf<KtopCustomEventInfo>("KtopCustom"),
    EventOf<KtopCustomEventInfo>("KtopCustomOnce"),
    EventOf<PtzAbnormalEventInfo>("PtzAbnormal"),
    EventOf<AppCmdStateEventInfo>("AppCmdState"),
    EventOf<SolarcellSystemInfoEventInfo>("SolarcellSystemInfo"),
    EventOf<SleepControlStatusEventInfo>("SleepControlStatus"),
    EventOf<ScreenSaverEventInfo>("ScreenSaver"),
    EventOf<ASGSelfCheckEventInfo>("ASGSelfCheck"),
    EventOf<RefrigeShutDownEventInfo>("RefrigeShutDown"),
    EventOf<Aroud4GProbeSearchEventInfo>("Aroud4GProbeSearch"),
    EventOf<IMSICheckEventInfo>("IMSICheck"),
    EventOf<CoaxialAlarmLocalEventInfo>("CoaxialAlarmLocal"),
    EventOf<CoaxialHighTemperatureAlarmEventInfo>("CoaxialHighTemperatureAlarm"),
    EventOf<CoaxialHighTemperatureAlarmEventInfo>("CoaxialLowTemperatureAlarm"),
    EventOf<HumidityAlarmEventInfo>("HumidityAlarm"),
    EventOf<RainFallMsgEventInfo>("RainFallMsg"),
    EventOf<TemperatureAlarmEventInfo>("TemperatureAlarm"),
    EventOf<FanSpeedAlarmEventInfo>("FanSpeedAlarm"),
    EventOf<HeatImagingTemperInfo>("HeatImagingTemper"),
    EventOf<Oil4GFlowRateEventInfo>("Oil4GFlowRate"),
    EventOf<BatteryLowPowerEventInfo>("BatteryLowPower"),
    EventOf<GyroAbnormalAttitudeEventInfo>("GyroAbnormalAttitude"),
};
const std::span<const EventRow> kPeripheralEvents = kRows;

}  // namespace kt::events
