#include "ktprotocolstack/events/ArmingEvents.h"

#include "Utils/EventHandler.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {
namespace {

void TakeHandler(const StreamItem& item, AlarmLocalEventInfo& r)
{
    const Value& handler = item.event["EventHandler"];
    if (!handler.isNull()) ParseEventHandler(handler, &r.stuEventHandler);
}

}  // namespace

void Fields(Io& io, DefenceArmModeChangeEventInfo& r)
{
    io("Mode", r.emMode)("TriggerMode", r.emTriggerMode);
    io("DefenceAreaType", r.emDefenceAreaType);
    io("ID", r.nID)("AlarmSubSystem", r.nAlarmSubSystem)("NetClientAddr", r.szNetClientAddr);
    io.IfPresent("UTC", Utc{r.stuDataUTC});
}

void Fields(Io& io, AlarmSubSystemStatusEventInfo& r)
{
    io("Status", r.emStatus)("ID", r.nID);
    io("NetClientAddr", r.szNetClientAddr)("TriggerMode", r.emTriggerMode);
    io.IfPresent("UTC", Utc{r.stuDataUTC});
}

void Fields(Io& io, AlarmLocalEventInfo& r)
{
    io.IfPresent("SenseMethod", SenseMethod{r.emSenseMethod})("Count", r.nCount);
    io("DefenceAreaType", r.emDefenceAreaType)("GPS", r.stuGPS);
    io("UserID", r.szUserID)("UserName", r.szUserName)("SN", r.szSN)("ExAlarmIn", Flag{r.bExAlarmIn});
    io("Areas", List{r.nAreasNum, r.nAreas})("DelayUploadSeq", r.szDelayUploadSeq);
}

void Fields(Io& io, AnalogAlarmEventInfo& r)
{
    io.IfPresent("SenseMethod", SenseMethod{r.emSenseMethod})("value", r.flValue);
    io("status", r.emStatus)("IsValid", Flag{r.bIsValid});
    if (io.reads && io.In()["IsValid"].isNull()) r.bIsValid = -1;
    io.IfPresent("time", Utc{r.stuTime, AnyYear}).IfPresent("GPS", r.stuGPS)("unit", r.emUnit);
}

void Fields(Io& io, AnalogPulseEventInfo& r)
{
    io.IfPresent("SenseMethod", SenseMethod{r.emSenseMethod})("value", r.flValue);
    io("status", r.emStatus);
    io.IfPresent("time", Utc{r.stuTime, AnyYear}).IfPresent("GPS", r.stuGPS)("Tempture", r.flTempture);
    io("Humidity", r.flHumidity)("Voltage", r.flVoltage)("Current", r.flCurrent)("ActivePower", r.flActivePower);
    io("EImp", r.flEImp)("EExp", r.flEExp)("ComEp", r.flComEp)("ComEq", r.flComEq);
}

void Fields(Io& io, RCEmergencyCallEventInfo& r)
{
    io("AlarmType", r.emAlarmType)("Mode", r.emMode);
    io("ID", r.nID)("DelayUploadSeq", r.szDelayUploadSeq);
}

void Fields(Io& io, ArmModeChangeEventInfo& r)
{
    io.IfPresent("Mode", r.emMode);
    io("Profile", r.emProfile)("ID", r.nID)("NetClientAddr", r.szNetClientAddr);
    io("UserCode", r.nUserCode);
    io("TriggerMode", Names{r.emTriggerMode, 0, NoCase});
}

void Fields(Io& io, BypassModeChangeEventInfo& r)
{
    io("Type", r.emType)("Extended", Flag{r.bExtended});
    io("Mode", r.emMode)("ID", r.nID);
    io("TriggerMode", Names{r.emTriggerMode, 0, NoCase});
}

void Fields(Io& io, SubSystemStatusChangeEventInfo& r)
{
    io("Status", r.emStatus);
}

void Fields(Io& io, PowerFaultEventInfo& r)
{
    io.IfPresent("PowerType", r.emPowerType);
    io("Fault", r.emFault);
}

void Fields(Io& io, ChassisIntrudedEventInfo& r)
{
    io("ReaderID", r.szReaderID)("SN", r.szSN)("DevType", r.emDevType);
}

void Fields(Io& io, AlarmExInfo& r)
{
    io("RealUTC", r.dwRealUTC)("UserID", r.szUserID)("SenseMethod", SenseMethod{r.emSenseMethod});
    io("DevSrcType", Names{r.emDevSrcType, 0})("AlarmType", r.emAlarmType)("SN", r.szSN)("SnapURL", r.szSnapURL);
    Io info = io.At("AlarmInfo");
    info.At("LowerPower")("Percent", r.nPercent);
    info.At("AlarmIn")("Channel", r.nAlarmInChannel);
    info.At("CloudInfo")("VideoLinkChannel", r.nVideoLinkChannel);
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
