// Alarm panels and their peripherals.
#include "QXProtocolStack/EventRows.h"

namespace QX_QORLIX {
namespace {

constexpr NamedNumber kArmModes[] = {{"Disarming", 0}, {"Arming", 1}, {"PartArming", 3}};

void ParseArmModeChangeInfo(Io& io, QX_ArmModeChangeInfo& record)
{
    io("Mode", Names{record.emMode, kArmModes, -1, NoCase});
    io("ID", record.nID);
    io("TriggerMode", Names{record.emTriggerMode, kTriggerModes, 0, NoCase});
    io("UserCode", record.nUserCode);
}

constexpr const char* kBypassModes[] = {"", "Bypass", "Normal", "Isolated"};

void ParseBypassModeChangeInfo(Io& io, QX_BypassModeChangeInfo& record)
{
    io("Extended", Flag{record.bExtended});
    io("Mode", Names{record.emMode, kBypassModes, 0, NoCase});
    io("ID", record.nID);
    io("TriggerMode", Names{record.emTriggerMode, kTriggerModes, 0, NoCase});
}

constexpr const char* kDefenceStates[] = {"", "Bypass", "Open", "Close", "Alarming"};

void ParseDefenceStatusChangeInfo(Io& io, QX_DefenceStatusChangeInfo& record)
{
    io("Status", Names{record.emStatus, kDefenceStates, 0, NoCase});
}

void ParseCIDEventInfo(Io& io, QX_CIDEventInfo& record)
{
    io("CID", record.szCID);
}

constexpr const char* kEmergencies[] = {"", "Fire", "Duress", "Robber", "Medical", "Emergency"};
constexpr const char* kEmergencyModes[] = {"", "Keyboard", "WirelessControl"};

void ParseRCEmergencyCallInfo(Io& io, QX_RCEmergencyCallInfo& record)
{
    io("AlarmType", Names{record.emAlarmType, kEmergencies, 0, NoCase});
    io("Mode", Names{record.emMode, kEmergencyModes, 0, NoCase});
    io("ID", record.nID);
}

constexpr const char* kAlarmSources[] = {"", "Digit", "Analog", "SmartLock"};
constexpr const char* kProfileAlarms[] = {"", "PreventRemove", "LowerPower", "Key", "Duress"};

void ParseProfileAlarmTransmitInfo(Io& io, QX_ProfileAlarmTransmitInfo& record)
{
    io.IfString("SenseMethod", SenseMethod{record.emSenseMethod});
    io("UserID", record.szUserID);
    io("DevSrcType", Names{record.emDevSrcType, kAlarmSources, 0, NoCase});
    io("AlarmType", Names{record.emAlarmType, kProfileAlarms, 0, NoCase});
}

constexpr const char* kBusTypes[] = {"", "M-BUS", "RS-485", "CAN", "NET"};

void ParseModuleLostInfo(Io& io, QX_ModuleLostInfo& record)
{
    io("Type", Names{record.emBusType, kBusTypes, 0, NoCase});
    io("Addr", List{record.nAddressNum, record.nAddresses});
    io("DevType", record.szDevType);
    io("Online", Flag{record.bOnline});
    io("SN", record.szSN);
}

constexpr const char* kLowPower[] = {"false", "true"};
constexpr const char* kLowPowerDevices[] = {"",           "RemoteControl", "Defence",  "KeyBoard",
                                            "Magnetomer", "AlarmBell",     "SmartLock"};

void ParseWirelessDevLowPowerInfo(Io& io, QX_WirelessDevLowPowerInfo& record)
{
    io.IfPresent("LowPower", Names{record.nLowPower, kLowPower, 2, NoCase});  // true reads as "true"
    io("ID", record.nID);
    io("Type", Names{record.emDevType, kLowPowerDevices, 0, NoCase});
    io("SN", record.szSN);
    io("Percent", record.fPercent);
}

constexpr const char* kDefenceArmModes[] = {"", "Arming", "Disarming"};

void ParseDefenceArmModeChangeInfo(Io& io, QX_DefenceArmModeChangeInfo& record)
{
    io("Mode", Names{record.emMode, kDefenceArmModes});
}

constexpr NamedNumber kSubSystemStates[] = {{"AllArming", 4}, {"AllDisarming", 5}, {"PartArming", 6}};

void ParseSubSystemStatusInfo(Io& io, QX_SubSystemStatusInfo& record)
{
    io("Status", Names{record.emStatus, kSubSystemStates, 0, NoCase});
    io("TriggerMode", Names{record.emTriggerMode, kTriggerModes});
}

constexpr const char* kSensorStates[] = {"",       "Short",   "Break", "Intruded", "Mask",
                                         "Normal", "Offline", "Alarm", "Fault"};

void ParseSensorAbnormalInfo(Io& io, QX_SensorAbnormalInfo& record)
{
    io("Status", Names{record.emStatus, kSensorStates});
    io("SenseMethod", SenseMethod{record.emSenseMethod});
}

void TakeSensorState(const StreamItem& item, QX_SensorAbnormalInfo& record)
{
    record.nState = item.emAction != QX_EVENT_ACTION_START;
}

void ParseCutLineInfo(Io&, QX_CutLineInfo&) {}

void ParseWirelessLogEventInfo(Io& io, QX_WirelessLogEventInfo& record)
{
    io("Type", Range{record.nType, 1, 2, 0});
    io("BinaryData", record.szBinaryData);
    io("LogInfo", record.szLogInfo);
}

void TakeWirelessLogAction(const StreamItem& item, QX_WirelessLogEventInfo& record)
{
    record.nAction = item.emAction == QX_EVENT_ACTION_PULSE ? 0 : -1;
}

constexpr EventRow kRows[] = {
    Event<&ParseArmModeChangeInfo>("ArmModeChange", kUtc),
    Event<&ParseBypassModeChangeInfo>("BypassModeChange", kUtc),
    Event<&ParseDefenceStatusChangeInfo>("DefenceStatusChange", kUtc),
    Event<&ParseCIDEventInfo>("CIDEvent", kUtc),
    Event<&ParseRCEmergencyCallInfo>("RCEmergencyCall", kUtc),
    Event<&ParseProfileAlarmTransmitInfo>("ProfileAlarmTransmit", kUtc | kRealUtc),
    Event<&ParseModuleLostInfo>("ModuleLost", kIndex | kUtc),
    Event<&ParseWirelessDevLowPowerInfo>(0x31C8, kUtc),
    Event<&ParseDefenceArmModeChangeInfo>(0x31D2, kIndex | kUtc),
    Event<&ParseSubSystemStatusInfo>(0x31D3, kName | kIndex | kUtc),
    Event<&ParseSensorAbnormalInfo, &TakeSensorState>(0x31DC, kIndex | kUtc),
    Event<&ParseCutLineInfo>(0x320B, kIndex | kAction | kUtc),
    Event<&ParseCutLineInfo>(0x348B, kIndex | kAction | kUtc),  // the number that "AlarmCutLine" has
    Event<&ParseWirelessLogEventInfo, &TakeWirelessLogAction>(0x3463, kIndex | kUtc),
};

}  // namespace

const std::span<const EventRow> kPanelEvents = kRows;

}  // namespace QX_QORLIX
