#include "ktprotocolstack/events/ArmingEvents.h"

#include "Utils/EventHandler.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {
namespace {

constexpr const char* kAlarmTypes[] = {"", "Fire", "Duress", "Robber", "Medical", "Emergency", "Panic"};
constexpr const char* kModes[] = {"", "Keyboard", "WirelessControl"};
constexpr NamedNumber kArmModeChangeModes[] = {{"Disarming", 0}, {"Arming", 1}, {"PartArming", 3}};
constexpr const char* kProfiles[] = {"", "Outdoor", "AtHome", "Whole", "RightNow"};
constexpr const char* kTypes[] = {"", "Alarm", "AnalogAlarm"};
constexpr const char* kBypassModeChangeModes[] = {"", "Bypass", "Normal", "Isolated"};
constexpr const char* kStatuses[] = {"", "Active", "Inactive"};
constexpr const char* kPowerTypes[] = {"Main", "Backup"};
constexpr const char* kDevTypes[] = {"",         "Controller", "RS485ExpansionModule", "MBUSExpansionModule",
                                     "Keyboard", "Siren"};

constexpr const char* kTriggerModes[] = {"", "Net", "Keyboard", "RemoteControl"};
constexpr const char* kDefenceModes[] = {"", "Arming", "Disarming"};
constexpr NamedNumber kSubSystemStatuses[] = {{"AllArming", 4}, {"AllDisarming", 5}, {"PartArming", 6}};
constexpr const char* kDefenceArmAreaTypes[] = {
    "",        "Intime",       "Delay",         "Fullday",   "Follow",    "MedicalPanic",
    "Fire",    "FulldaySound", "FulldaySlient", "Entrance1", "Entrance2", "Inside",
    "Outside", "PeopleDetect"};
constexpr const char* kPowerFaults[] = {"Lost",
                                        "LostAdapter",
                                        "LowBattery",
                                        "LowAdapter",
                                        "LowAdapterLostBattery",
                                        "LessAdapterLowBattery",
                                        "LessAdapterLostBattery",
                                        "LostAdapterLostBattery",
                                        "LowAdapterLowBattery",
                                        "LessAdapter",
                                        "LostAdapterLowBattery"};

void TakeHandler(const StreamItem& item, AlarmLocalEventInfo& r)
{
    const Value& handler = item.event["EventHandler"];
    if (!handler.isNull()) ParseEventHandler(handler, &r.stuEventHandler);
}

}  // namespace

void Fields(Io& io, DefenceArmModeChangeEventInfo& r)
{
    io("Mode", Names{r.emMode, kDefenceModes})("TriggerMode", Names{r.emTriggerMode, kTriggerModes});
    io("DefenceAreaType", Names{r.emDefenceAreaType, kDefenceArmAreaTypes});
    io("ID", r.nID)("AlarmSubSystem", r.nAlarmSubSystem)("NetClientAddr", r.szNetClientAddr);
    io.IfPresent("UTC", Utc{r.stuDataUTC});
}

void Fields(Io& io, AlarmSubSystemStatusEventInfo& r)
{
    io("Status", Names{r.emStatus, kSubSystemStatuses, 0, NoCase})("ID", r.nID);
    io("NetClientAddr", r.szNetClientAddr)("TriggerMode", Names{r.emTriggerMode, kTriggerModes});
    io.IfPresent("UTC", Utc{r.stuDataUTC});
}

void Fields(Io& io, AlarmLocalEventInfo& r)
{
    io.IfPresent("SenseMethod", SenseMethod{r.emSenseMethod})("Count", r.nCount);
    io("DefenceAreaType", Names{r.emDefenceAreaType, kDefenceAreaTypes})("GPS", r.stuGPS);
    io("UserID", r.szUserID)("UserName", r.szUserName)("SN", r.szSN)("ExAlarmIn", Flag{r.bExAlarmIn});
    io("Areas", List{r.nAreasNum, r.nAreas})("DelayUploadSeq", r.szDelayUploadSeq);
}

void Fields(Io& io, AnalogAlarmEventInfo& r)
{
    io.IfPresent("SenseMethod", SenseMethod{r.emSenseMethod})("value", r.flValue);
    io("status", Names{r.emStatus, kAnalogStates, -1, NoCase})("IsValid", Flag{r.bIsValid});
    if (io.reads && io.In()["IsValid"].isNull()) r.bIsValid = -1;
    io.IfPresent("time", Utc{r.stuTime}).IfPresent("GPS", r.stuGPS)("unit", Names{r.emUnit, kTemperatureScales});
}

void Fields(Io& io, AnalogPulseEventInfo& r)
{
    io.IfPresent("SenseMethod", SenseMethod{r.emSenseMethod})("value", r.flValue);
    io("status", Names{r.emStatus, kAnalogStates, -1, NoCase});
    io.IfPresent("time", Utc{r.stuTime}).IfPresent("GPS", r.stuGPS)("Tempture", r.flTempture);
    io("Humidity", r.flHumidity)("Voltage", r.flVoltage)("Current", r.flCurrent)("ActivePower", r.flActivePower);
    io("EImp", r.flEImp)("EExp", r.flEExp)("ComEp", r.flComEp)("ComEq", r.flComEq);
}

void Fields(Io& io, RCEmergencyCallEventInfo& r)
{
    io("AlarmType", Names{r.emAlarmType, kAlarmTypes, 0, NoCase})("Mode", Names{r.emMode, kModes, 0, NoCase});
    io("ID", r.nID)("DelayUploadSeq", r.szDelayUploadSeq);
}

void Fields(Io& io, ArmModeChangeEventInfo& r)
{
    io.IfPresent("Mode", Names{r.emMode, kArmModeChangeModes, -1, NoCase});
    io("Profile", Names{r.emProfile, kProfiles, 0, NoCase})("ID", r.nID)("NetClientAddr", r.szNetClientAddr);
    io("UserCode", r.nUserCode);
    io("TriggerMode", Names{r.emTriggerMode, kTriggerModes, 0, NoCase});
}

void Fields(Io& io, BypassModeChangeEventInfo& r)
{
    io("Type", Names{r.emType, kTypes})("Extended", Flag{r.bExtended});
    io("Mode", Names{r.emMode, kBypassModeChangeModes})("ID", r.nID);
    io("TriggerMode", Names{r.emTriggerMode, kTriggerModes, 0, NoCase});
}

void Fields(Io& io, SubSystemStatusChangeEventInfo& r)
{
    io("Status", Names{r.emStatus, kStatuses, 0, NoCase});
}

void Fields(Io& io, PowerFaultEventInfo& r)
{
    io.IfPresent("PowerType", Names{r.emPowerType, kPowerTypes, 0, NoCase | ElseKeep});
    io("Fault", Names{r.emFault, kPowerFaults, -1});
}

void Fields(Io& io, ChassisIntrudedEventInfo& r)
{
    io("ReaderID", r.szReaderID)("SN", r.szSN)("DevType", Names{r.emDevType, kDevTypes});
}

static constexpr EventRow kRows[] = {
    EventOf<DefenceArmModeChangeEventInfo>("DefenceArmModeChange"),
    EventOf<AlarmSubSystemStatusEventInfo>("AlarmSubSystemStatus"),
    EventOf<AlarmLocalEventInfo, &TakeHandler>("AlarmLocal"),
    EventOf<AnalogAlarmEventInfo>("AnalogAlarm"),
    EventOf<AnalogPulseEventInfo>("AnalogPulse"),
    EventOf<RCEmergencyCallEventInfo>("RCEmergencyCall"),
    EventOf<ArmModeChangeEventInfo>("ArmModeChange"),
    EventOf<BypassModeChangeEventInfo>("BypassModeChange"),
    EventOf<SubSystemStatusChangeEventInfo>("SubSystemStatusChange"),
    EventOf<PowerFaultEventInfo>("PowerFault"),
    EventOf<ChassisIntrudedEventInfo>("ChassisIntruded"),
};
const std::span<const EventRow> kArmingEvents = kRows;

}  // namespace kt::events
