/*
 * Maps the events of alarm panels, their zones and accessories to records, and lists them for the
 * lookup by event code. Each Fields function handles a record's own members, with names turned
 * into enumerations and lists into a count and an array. DefenseState is a nested element with its
 * own Fields function, which the list in AlarmDefenseChangeEventInfo relies on.
 */
#include "ktprotocolstack/events/PanelEvents.h"

#include "ktprotocolstack/base/ArmNames.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {

void Fields(Io& io, AreaArmModeChangeEventInfo& r)
{
    io("TriggerMode", r.emTriggerMode)("User", r.emUser)("ID", r.nID);
    io("Mode", r.emMode);
}

void Fields(Io& io, ZoneModuleLostEventInfo& r)
{
    // The array has room for 72 zones. bOnline is a single byte, hence the Flag wrapper.
    io("Type", r.emType)("Zones", List{r.nZonesNum, r.nZones})("Online", Flag{r.bOnline});
}

void Fields(Io& io, AreaAlarmEventInfo& r)
{
    io("DefenceAreaType", r.emDefenceAreaType)("Means", r.emMeans);
    // This Index is a member of the event's data. It is kept apart from the index of the event
    // itself, which the WithIndex base holds.
    io("Index", r.nDataIndex);
}

void Fields(Io& io, ZoneOpenEventInfo& r)
{
    io("Areas", List{r.nAreasNum, r.nAreas});
}

void Fields(Io& io, PatrolStatusEventInfo& r)
{
    io("Status", r.emStatus);
}

// Handles one element of the DefenseState list below.
void Fields(Io& io, DefenseState& r)
{
    io("State", r.emState)("DefenseID", r.nDefenseID);
}

void Fields(Io& io, AlarmDefenseChangeEventInfo& r)
{
    // Room for 10 states; nDefenseStateNum holds how many there are.
    io("Class", r.szClass)("DefenseState", List{r.nDefenseStateNum, r.stuDefenseState});
    io("SourceFlag", r.nSourceFlag);
}

void Fields(Io& io, ArmStateEventInfo& r)
{
    io("Status", r.emStatus);
}

void Fields(Io& io, JablotronAlarmEventInfo& r)
{
    io("AlarmType", r.emAlarmType)("DefenceZone", r.nDefenceZone);
    io("JablotronTimestamp", r.stuJablotronTimestamp);
}

void Fields(Io& io, AlarmDoubleDoorEventInfo& r)
{
    // 0 to 2 are kept unchanged and anything else becomes -1: 2 stays 2, 3 gives -1. So 0 is a
    // real status here and not a sign of an unknown one.
    io("DoubleDoorStatus", Range{r.nDoubleDoorStatus, 0, 2, -1});
}

void Fields(Io& io, AlarmAudioStateEventInfo& r)
{
    io("Channel", r.nChannel)("State", r.nState);
}

void Fields(Io& io, DisassemblyAlarmEventInfo& r)
{
    io("GPS", r.stuGPS);
}

void Fields(Io& io, RemoteDisassemblyAlarmEventInfo& r)
{
    io("GPS", r.stuGPS);
}

void Fields(Io& io, WireLessDevPowerLossEventInfo& r)
{
    io("Model", r.szModel)("SN", r.szSN)("AreaName", r.szAreaName);
}

void Fields(Io& io, BlueToothHeadsetAlarmEventInfo& r)
{
    io("SN", r.szSN);
}

// The three plain rows, SystemTamper, AlarmOpenOutTimeSection and AlarmCutLine, are records
// without a Fields function. Giving a record a field of its own to read means writing that
// function and changing its row to EventOf.
static constexpr EventRow kRows[] = {
    EventOf<AreaArmModeChangeEventInfo>("AreaArmModeChange"),
    EventOf<ZoneModuleLostEventInfo>("ZoneModuleLost"),
    EventOf<AreaAlarmEventInfo>("AreaAlarm"),
    EventOf<ZoneOpenEventInfo>("ZoneOpen"),
    PlainEventOf<SystemTamperEventInfo>("SystemTamper"),
    EventOf<PatrolStatusEventInfo>("PatrolStatus"),
    EventOf<AlarmDefenseChangeEventInfo>("AlarmDefenseChange"),
    EventOf<ArmStateEventInfo>("ArmState"),
    EventOf<JablotronAlarmEventInfo>("JablotronAlarm"),
    EventOf<AlarmDoubleDoorEventInfo>("AlarmDoubleDoor"),
    PlainEventOf<AlarmOpenOutTimeSectionEventInfo>("AlarmOpenOutTimeSection"),
    EventOf<AlarmAudioStateEventInfo>("AlarmAudioState"),
    PlainEventOf<AlarmCutLineEventInfo>("AlarmCutLine"),
    EventOf<DisassemblyAlarmEventInfo>("DisassemblyAlarm"),
    EventOf<RemoteDisassemblyAlarmEventInfo>("RemoteDisassemblyAlarm"),
    EventOf<WireLessDevPowerLossEventInfo>("WireLessDevPowerLoss"),
    EventOf<BlueToothHeadsetAlarmEventInfo>("BlueToothHeadsetAlarm"),
};
// The lookup sees only this span. kRows itself is static, so other event files can use the same
// name for their tables.
const std::span<const EventRow> kPanelEvents = kRows;

}  // namespace kt::events
