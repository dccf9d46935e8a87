#include "ktprotocolstack/site/AccessoryDetail.h"

#include "Utils/NameTables.h"
#include "Utils/ParamConvert.h"

namespace kt::site {
namespace {

struct Resolution
{
    int32_t& field;
};
void Convert(Io& at, const Resolution& resolution)
{
    if (at.Sample(resolution.field, 0, 9)) return;
    std::string name = at.reads ? "" : GetResolutionName(resolution.field);
    Qorlix::Json::Convert(at, name);
    if (at.reads) resolution.field = GetResolutionType(name.c_str());
}

}  // namespace

void Fields(Io& io, AccessoryRelayInfo& r)
{
    io("Enable", Range{r.enableState, 0, 2, -1}).IfPresent("RelayIndex", r.relayIndex);
}

void Fields(Io& io, AccessoryArmingInfo& r)
{
    if (!io.Has()) return;
    io("Type", r.armingType);
    io.IfPresent("Enable", r.enable).IfPresent("DelayEnable", r.delayEnable);
}

void Fields(Io& io, AccessoryHeartbeatInfo& r)
{
    io.IfPresent("Interval", r.interval).IfPresent("OfflineTimes", r.offlineTimes);
}

void Fields(Io& io, AccessoryCapsInfo& r)
{
    io.IfPresent("SupportAlarmTone", r.supportAlarmTone).IfPresent("SupportCardReader", r.supportCardReader);
    io.IfPresent("SupportChime", r.supportChime).IfPresent("SupportExternalWifi", r.supportExternalWifi);
    io.IfPresent("SupportOverTemperatureAlarm", r.supportOverTemperatureAlarm);
    io.IfPresent("SupportWifiInfo", r.supportWifiInfo);
}

void Fields(Io& io, AccessoryLockInfo& r)
{
    io.IfPresent("LockLoginEnable", r.lockLoginEnable).IfPresent("LockLoginTimes", r.lockLoginTimes);
    io.IfPresent("LoginFailLockTime", r.loginFailLockTime);
}

void Fields(Io& io, AccessoryCardReaderInfo& r)
{
    io.IfPresent("Enable", r.enable).IfPresent("Encryption", r.encryption);
}

void Fields(Io& io, AccessoryImageInfo& r)
{
    constexpr int32_t kUnknown = 255;  // the device keeps its own
    if (!io.IsWhole() || r.resolutionType != kUnknown) io("ResolutionName", Resolution{r.resolutionType});
    io.IfPresent("SnapshotNumber", r.snapshotNumber).IfPresent("SnapshotTimes", r.snapshotTimes);
}

void Fields(Io& io, AccessoryExternalWifiInfo& r)
{
    io.IfPresent("Enable", r.enable).IfSet("Priority", Range{r.priority, 1, 3, 0});
}

void Fields(Io& io, AccessoryWifiInfo& r)
{
    io.IfPresent("SyncEnable", r.syncEnable).IfPresent("SSID", r.ssid).IfPresent("Password", r.password);
}

void Fields(Io& io, AccessoryOverTemperatureInfo& r)
{
    io.IfPresent("Enable", r.enable).IfPresent("LowerLimit", r.lowerLimit).IfPresent("UpperLimit", r.upperLimit);
}

void Fields(Io& io, AccessoryButtonInfo& r)
{
    if (!io.Has()) return;
    io.IfPresent("Enable", r.enable)("Type", r.buttonType);
    io("SirenLinkage", List{r.sirenLinkageCount, r.sirenLinkages, NullWhenEmpty});
}

void Fields(Io& io, AccessoryDetailInfo& r)
{
    io.IfPresent("RecordEnable", r.recordEnable).IfPresent("ExternalAlarmEnable", r.externalAlarmEnable);
    io.IfPresent("ArmingWithoutPassword", r.armingWithoutPassword);
    io.IfPresent("AlarmLedIndication", r.alarmLedIndication).IfPresent("ExPowerCheck", Signed{r.externalPowerCheck});
    io.IfPresent("Tamper", r.tamperSwitch).IfPresent("24HDefenceStatus", Signed{r.dayDefenceStatus});
    io.IfPresent("AlarmStatus", Signed{r.alarmStatus}).IfPresent("ExternalAlarmStatus", Signed{r.externalAlarmStatus});
    io.IfPresent("LedIndication", Signed{r.ledIndication}).IfPresent("BeepIndication", Signed{r.beepIndication});
    io.IfPresent("SosStatus", Signed{r.sosStatus}).IfPresent("ViaTrace", Signed{r.viaTrace});
    io.IfPresent("SensorType", r.contactType).IfPresent("LockState", r.lockState);
    io.IfPresent("SensorFailure", r.sensorFailure).IfPresent("SignalStrengthTest", r.signalStrengthTest);
    io.IfPresent("SensitivityTest", r.sensitivityTest).IfPresent("VolumeTest", r.volumeTest);
    io.IfPresent("SnapshotTest", r.snapshotTest).IfPresent("WifiTest", Signed{r.wifiTest});
    io.IfPresent("BlockState", r.blockState)("ShortAddr", r.shortAddress).IfPresent("Percent", r.percent);
    io.IfPresent("SignalLevel", r.signalLevel).IfPresent("EntryDelay", r.entryDelay);
    io.IfPresent("ExitDelay", r.exitDelay).IfPresent("AlarmDuring", r.alarmDuration);
    io.IfPresent("TriggerAlarmInterval", r.triggerAlarmInterval).IfSet("BeepVolume", Range{r.beepVolume, 1, 3, 0});
    io.IfSet("Sensentivity", Range{r.sensitivity, 1, 3, 0})("Online", Range{r.online, 1, 2, 0});
    io("AlarmType", r.alarmType)("InputType", r.inputType);
    io("OperationMode", r.operationMode);
    io.IfSet("AntiMispress", Range{r.antiMispress, 1, 3, 0})("ExPowerState", Range{r.externalPowerState, 0, 2, 2});
    io.IfSet("Volume", Range{r.volume, 1, 3, 0}).IfPresent("AmbientTemperature", r.ambientTemperature);
    io("SN", r.serialNumber)("Name", r.name).IfPresent("Version", r.version).IfPresent("Model", r.model);
    io.IfPresent("AlarmTone", r.alarmTone).IfPresent("RelayTran", r.relay);
    io("Type", r.sensorType).IfPresent("Heartbeat", r.heartbeat);
    io.IfPresent("Caps", r.capabilities).IfPresent("LockInfo", r.lockSettings).IfPresent("CardReader", r.cardReader);
    io.IfPresent("ImageInfo", r.imageSettings).IfPresent("ExternalWifi", r.externalWifi);
    io.IfPresent("WifiInfo", r.wifiSettings).IfPresent("OverTemperatureAlarm", r.overTemperatureAlarm);
    io.IfArray("AreaNumber", List{r.areaNumberCount, r.areaNumbers});
    io.IfArray("ControlAreaNum", List{r.controlAreaCount, r.controlAreaNumbers});
    io.IfArray("RecordChannels", List{r.recordChannelCount, r.recordChannels});
    io.IfArray("SirenLinkage", List{r.sirenLinkageCount, r.sirenLinkages});
    io.IfArray("ArmingInfo", List{r.armingEntryCount, r.armingEntries});
    io.IfArray("Button", List{r.buttonCount, r.buttons});
    io("State", Range{r.state, 0, 2, -1})("PowerRegulation", Range{r.powerRegulation, 0, 3, -1});
    io("LedBrightnessLevel", Range{r.ledBrightnessLevel, 0, 3, -1});
}

void CopyAccessoryDetailInfo(const AccessoryDetailInfo* from, AccessoryDetailInfo* to)
{
    using T = AccessoryDetailInfo;
    CopyFields(from, to, &T::recordEnable, &T::externalAlarmEnable, &T::armingWithoutPassword, &T::alarmLedIndication,
               &T::externalPowerCheck, &T::tamperSwitch, &T::dayDefenceStatus, &T::alarmStatus, &T::externalAlarmStatus,
               &T::ledIndication, &T::beepIndication, &T::sosStatus, &T::viaTrace, &T::contactType, &T::lockState,
               &T::sensorFailure, &T::signalStrengthTest, &T::sensitivityTest, &T::volumeTest, &T::snapshotTest,
               &T::wifiTest, &T::blockState, &T::shortAddress, &T::percent, &T::signalLevel, &T::entryDelay,
               &T::exitDelay, &T::alarmDuration, &T::triggerAlarmInterval, &T::state, &T::beepVolume, &T::sensitivity,
               &T::powerRegulation, &T::online, &T::alarmType, &T::inputType, &T::ledBrightnessLevel, &T::operationMode,
               &T::antiMispress, &T::externalPowerState, &T::volume, &T::ambientTemperature, &T::serialNumber, &T::name,
               &T::version, &T::model, &T::alarmTone, &T::relay, &T::sensorType, &T::heartbeat, &T::capabilities,
               &T::lockSettings, &T::cardReader, &T::imageSettings, &T::externalWifi, &T::wifiSettings,
               &T::overTemperatureAlarm, &T::areaNumberCount, &T::areaNumbers, &T::controlAreaCount,
               &T::controlAreaNumbers, &T::recordChannelCount, &T::recordChannels, &T::sirenLinkageCount,
               &T::sirenLinkages, &T::armingEntryCount, &T::armingEntries, &T::buttonCount, &T::buttons);
}

}  // namespace kt::site
