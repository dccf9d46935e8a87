#include "ktprotocolstack/events/SensorEvents.h"

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {

void Fields(Io& io, FireWarningInfo& r)
{
    io("PresetId", r.nPresetId)("BoundingBox", r.stuBoundingBox);
    io("TemperatureUnit", r.emTemperatureUnit)("Temperature", r.flTemperature);
    io("Distance", r.nDistance)("IsLeaveFireDetect", Flag{r.bIsLeaveFireDetect});
    Io gps = io.At("GPS");
    gps("Longitude", r.nLongitude)("Latitude", r.nLatitude);
}

void Fields(Io& io, POSManageEventInfo& r)
{
    io("Type", r.emType)("PosID", r.nPosID);
    io("LinkChannel", List{r.nLinkChannelNum, r.nLinkChannel});
    io("Protocol", r.emProtocol);
}

void Fields(Io& io, RemoteControlStatusEventInfo& r)
{
    io.IfPresent("UTC", Utc{r.stuDataUTC})("ID", r.nID)("User", r.szUser)("Mode", r.emMode);
}

void Fields(Io& io, SoundAlarmEventInfo& r)
{
    io.IfPresent("UTC", Utc{r.stuDataUTC});
}

void Fields(Io& io, FlowMeterInfoEventInfo& r)
{
    io("InstantRate", r.flInstantRate)("InstantFlow", r.flInstantFlow)("TotalFlow", r.flTotalFlow);
    io("CurDayFlow", r.flCurDayFlow)("CurDayWorkingTime", r.nCurDayWorkingTime);
    io("TotalWorktingTime", r.nTotalWorktingTime)("GPS", r.stuGPS)("CurTemp", r.flCurTemp);
}

void Fields(Io& io, RFIDInfoEventInfo& r)
{
    io("RFID", List{r.nRFIDNum, r.szRFID});
}

void Fields(Io& io, BetweenRulesTemperDiffAlarmEventInfo& r)
{
    io("Channel", r.nChannel)("AlarmCondition", r.emAlarmCondition);
    io("RuleId1", r.nRuleId1)("RuleId2", r.nRuleId2)("DiffValue", r.flDiffValue);
    io("TemperatureUnit", r.emTemperatureUnit)("PresetID", r.nPresetID);
}

void Fields(Io& io, HotSpotWarningEventInfo& r)
{
    io("Point", r.stuPoint)("HotSpotValue", r.flHotSpotValue);
    io("TemperatureUnit", r.emTemperatureUnit);
}

void Fields(Io& io, ColdSpotWarningEventInfo& r)
{
    io("Point", r.stuPoint)("ColdSpotValue", r.flColdSpotValue);
    io("TemperatureUnit", r.emTemperatureUnit);
}

void Fields(Io& io, FireSpot& r)
{
    io("PresetId", r.nPresetId)("BoundingBox", r.stuBoundingBox);
    io("TemperatureUnit", r.emTemperatureUnit)("Temperature", r.flTemperature);
    io("Distance", r.nDistance)("Postion", r.nPosition)("ThermoHFOV", r.nThermoHFOV)("ThermoVFOV", r.nThermoVFOV);
    io("FSID", r.nFSID)("FireType", Range{r.nFireType, 0, 2, -1});
    Io gps = io.At("GPS");
    gps("Longitude", r.nLongitude)("Latitude", r.nLatitude)("Altitude", r.flAltitude);
    Io firingGPS = io.At("FiringGPS");
    firingGPS("Longitude", r.nFiringGPSLongitude)("Latitude", r.nFiringGPSLatitude)("Altitude", r.dbAltitude);
}

void Fields(Io& io, FireWarningInfoEventInfo& r)
{
    io("Info", List{r.nInfoNum, r.stuInfo});
}

void Fields(Io& io, FaceOverHeatingEventInfo& r)
{
    io("RelativeID", r.nRelativeID)("TemperatureUnit", r.emTemperatureUnit);
    io("TemperatureValue", r.flTemperatureValue);
}

void Fields(Io& io, SensorAbnormalEventInfo& r)
{
    io("Status", r.emStatus)("SenseMethod", SenseMethod{r.emSenseMethod});
}

void Fields(Io& io, PollingAlarmEventInfo& r)
{
    io("UTC", Utc{r.stuDataUTC})("PollingID", r.szPollingID)("SN", r.szSN);
    Io deviceState = io.At("DeviceState");
    deviceState("SupplyLight", Range{r.nSupplyLight, 0, 2, -1})("Keyboard", Range{r.nKeyboard, 0, 2, -1});
    deviceState("Card", Range{r.nCard, 0, 2, -1})("Screen", Range{r.nScreen, 0, 2, -1});
    deviceState("Voice", Range{r.nVoice, 0, 2, -1})("Camera", Range{r.nCamera, 0, 2, -1});
}

void Fields(Io& io, PowerSwitcherAlarmEventInfo& r)
{
    io("PowerVoltage", r.nPowerVoltage)("PowerCurrent", r.nPowerCurrent)("PowerValue", r.nPowerValue);
    io("SwitchOn", r.nSwitchOn)("PowerState", r.nPowerState);
    io("InterfaceType", r.emInterfaceType);
}

void Fields(Io& io, LabelInfoAlarmEventInfo& r)
{
    io("IndexIs", r.szIndexIs)("VideoIndex", r.nVideoIndex)("ACK", r.nACK)("ReceiverID", r.szReceiverID);
    io("LabelID", r.szLabelID).IfPresent("DateTime", Utc{r.stuDateTime, AnyYear})("State", r.emState);
}

void Fields(Io& io, ProfileAlarmTransmitEventInfo& r)
{
    io.IfString("SenseMethod", SenseMethod{r.emSenseMethod})("UserID", r.szUserID);
    io("DevSrcType", r.emDevSrcType);
    io("AlarmType", r.emAlarmType)("SN", r.szSN)("SnapURL", r.szSnapURL);
    if (io.reads) r.bRealUTC2 = r.bRealUTC;
    if (io.reads) r.stuRealUTC2 = r.stuRealUTC;
    io.At("AlarmInfo").At("LowerPower")("Percent", r.nPercent);
    io.At("AlarmInfo").At("AlarmIn")("Channel", r.nChannel);
    Io sensorValue = io.At("AlarmInfo").At("SensorValue");
    sensorValue("Value", r.dbValue)("Unit", r.szUnit);
    io.At("AlarmInfo").At("CloudInfo")("VideoLinkChannel", r.nVideoLinkChannel);
}

void Fields(Io& io, AlarmClearEventInfo& r)
{
    io("Type", r.emType)("Areas", List{r.nAreasNum, r.nAreas});
    io("Zones", List{r.nZonesNum, r.nZones});
}

void Fields(Io& io, ModuleLostEventInfo& r)
{
    io("Type", r.emType)("Addr", List{r.nAddrNum, r.nAddr});
    io("DevType", r.szDevType)("Online", Flag{r.bOnline})("SN", r.szSN);
}

void Fields(Io& io, BatteryPowerEventInfo& r)
{
    io("Percent", r.nPercent)("Voltage", r.flVoltage)("Charging", Flag{r.bCharging});
}

void Fields(Io& io, NoGSMFieldEventInfo& r)
{
    io("FaultType", r.emFaultType);
}

void Fields(Io& io, AlarmBoxAlarmEventInfo& r)
{
    io("AlarmBoxIndex", r.nAlarmBoxIndex)("AlarmIndex", r.nAlarmIndex);
}

void Fields(Io& io, WireLessDevBatteryLossEventInfo& r)
{
    io("AreaName", r.szAreaName)("Model", r.szModel)("SN", r.szSN);
}

void Fields(Io& io, AlarmNetEventInfo& r)
{
    io("Trigger", r.szTrigger)("Desc", r.szDesc);
}

void Fields(Io& io, PicUploadAlarmEventInfo& r)
{
    io("Protocol", r.szProtocol)("PicDirectory", r.szPicDirectory);
}

void Fields(Io& io, UserPassConfirmEventInfo& r)
{
    io("Count", r.nCount)("Type", r.emType);
}

void Fields(Io& io, SIAEventInfo& r)
{
    io("Format", Range{r.nFormat, 1, 2, 0})("MessageData", r.szMessageData)("URL", r.szURL);
    io("AreaName", r.szAreaName);
    Io userInfo = io.At("UserInfo");
    userInfo("ID", r.szID)("Name", r.szName);
}

void Fields(Io& io, APConnectEventInfo& r)
{
    io("MAC", r.szMAC);
}

void Fields(Io& io, DGSErrorReportEventInfo& r)
{
    io("ErrorCode", r.nErrorCode);
}

void Fields(Io& io, ResidentAlarmEventInfo& r)
{
    io("Time", r.nTime)("TriggerType", Default{r.nTriggerType, -1})("Mac", r.szMac);
}

static constexpr EventRow kRows[] = {
    EventOf<FireWarningInfo>("FireWarning"),
    EventOf<POSManageEventInfo>("POSManage"),
    EventOf<RemoteControlStatusEventInfo>("RemoteControlStatus"),
    EventOf<SoundAlarmEventInfo>("SoundAlarm"),
    EventOf<FlowMeterInfoEventInfo>("FlowMeterInfo"),
    EventOf<RFIDInfoEventInfo>("RFIDInfo"),
    EventOf<BetweenRulesTemperDiffAlarmEventInfo>("BetweenRulesTemperDiffAlarm"),
    EventOf<HotSpotWarningEventInfo>("HotSpotWarning"),
    EventOf<ColdSpotWarningEventInfo>("ColdSpotWarning"),
    EventOf<FireWarningInfoEventInfo>("FireWarningInfo"),
    EventOf<FaceOverHeatingEventInfo>("FaceOverHeating"),
    EventOf<SensorAbnormalEventInfo>("SensorAbnormal"),
    EventOf<PollingAlarmEventInfo>("PollingAlarm"),
    EventOf<PowerSwitcherAlarmEventInfo>("PowerSwitcherAlarm"),
    EventOf<LabelInfoAlarmEventInfo>("LabelInfoAlarm"),
    PlainEventOf<AlarmExtendedEventInfo>("AlarmExtended"),
    PlainEventOf<AlarmInputSourceSignalEventInfo>("AlarmInputSourceSignal"),
    PlainEventOf<AlarmInputSourceSignalEventInfo>("PSTNBreakLine"),
    EventOf<ProfileAlarmTransmitEventInfo>("ProfileAlarmTransmit"),
    EventOf<AlarmClearEventInfo>("AlarmClear"),
    EventOf<ModuleLostEventInfo>("ModuleLost"),
    EventOf<BatteryPowerEventInfo>("BatteryPower"),
    PlainEventOf<AlarmOutputEventInfo>("AlarmOutput"),
    PlainEventOf<PSTNReportFailureEventInfo>("PSTNReportFailure"),
    EventOf<NoGSMFieldEventInfo>("NoGSMField"),
    EventOf<AlarmBoxAlarmEventInfo>("AlarmBoxAlarm"),
    PlainEventOf<KeypadTamperEventInfo>("KeypadTamper"),
    PlainEventOf<KeypadTamperEventInfo>("KeypadFailure"),
    PlainEventOf<KeypadTamperEventInfo>("SirenTamper"),
    PlainEventOf<KeypadTamperEventInfo>("KeypadLock"),
    EventOf<WireLessDevBatteryLossEventInfo>("WireLessDevBatteryLoss"),
    EventOf<AlarmNetEventInfo>("AlarmNet"),
    EventOf<PicUploadAlarmEventInfo>("PicUploadAlarm"),
    EventOf<UserPassConfirmEventInfo>("UserPassConfirm"),
    EventOf<SIAEventInfo>("SIAEvent"),
    EventOf<APConnectEventInfo>("APConnect"),
    EventOf<DGSErrorReportEventInfo>("DGSErrorReport"),
    EventOf<ResidentAlarmEventInfo>("ResidentAlarm"),
};
const std::span<const EventRow> kSensorEvents = kRows;

}  // namespace kt::events
