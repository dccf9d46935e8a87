/*
 * Maps the messages of railway carriages, map fences, tickets and missions onto their structs. The
 * table connects event names to structs, and two names may share one: SubWayDeraObst uses the
 * struct of SubWayEmerHandle. One list of keys serves both reading and writing, and the enclosure
 * overload asks io.reads where the two differ. It is also the one that creates a separate object,
 * for a position that may be absent.
 */
#include "ktprotocolstack/events/TransitEvents.h"

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {

void Fields(Io& io, SubWayDoorStateEventInfo& r)
{
    io("State", r.emState)("CarriageNumber", r.nCarriageNumber);
}

void Fields(Io& io, SubWayPECESwitchEventInfo& r)
{
    // Names adds -1 to what this state can be given, here and in the cab cover event, so code that
    // branches on a SwitchState has to expect a value beside the named ones. The door state is
    // passed without it.
    io("State", Names{r.emState, -1})("CarriageNumber", r.nCarriageNumber);
}

void Fields(Io& io, SubWayFireAlarmEventInfo& r)
{
    io("State", Flag{r.bState});
}

void Fields(Io& io, SubWayEmerHandleEventInfo& r)
{
    io("State", Flag{r.bState})("CarriageNumber", r.nCarriageNumber);
}

void Fields(Io& io, SubWayCabCoverEventInfo& r)
{
    io("State", Names{r.emState, -1})("CarriageNumber", r.nCarriageNumber);
}

void Fields(Io& io, SubWayPECUCallEventInfo& r)
{
    io("State", Flag{r.bState})("CarriageNumber", r.nCarriageNumber);
}

void Fields(Io& io, AlarmBoxEventInfo& r)
{
    io("AlarmBoxIndex", r.nAlarmBoxIndex)("AlarmIndex", r.nAlarmIndex);
}

void Fields(Io& io, EnclosureEventInfo& r)
{
    // No key carries this count. The message describes a single enclosure, so reading sets it to
    // 1, and writing leaves it alone.
    if (io.reads) r.nEnclosureNum = 1;
    io("Type", r.emType)("Action", List{r.nDataActionNum, r.emDataAction});
    io("DriverNo", r.nDriverNo)("EnclosureID", r.nEnclosureID)("Longitude", Dms{r.nLongitude});
    io("Latitude", Dms{r.nLatitude})("LimitSpeed", r.nLimitSpeed)("Speed", r.nSpeed)("DeviceID", r.szDeviceID);
    io("MultiType", List{r.nMultiTypeNum, r.szMultiType});
    Io dvrMileageUnit = io.At("DvrMileageUnit");
    dvrMileageUnit("StartEnclosureID", r.nStartEnclosureID)("EndEnclosureID", r.nEndEnclosureID);
    dvrMileageUnit("StartTime", TimeText{r.stuStartTime, Milliseconds});
    dvrMileageUnit("EndTime", TimeText{r.stuEndTime, Milliseconds})("Mileage", r.nMileage);
    dvrMileageUnit("TriggerCount", r.nTriggerCount);
    // Reading creates the position when GPS is there and not null. The pointer test below then
    // works in both directions: an event without a position leaves the key out when written, and
    // nothing is dereferenced.
    if (io.reads && !io.In()["GPS"].isNull()) r.pstuGPS.Make();
    if (r.pstuGPS) io("GPS", *r.pstuGPS);
}

void Fields(Io& io, TicketStatisticEventInfo& r)
{
    // IfPresent applies to GPS alone; Time follows with the ordinary call.
    io.IfPresent("GPS", r.stuGPS)("Time", r.stuTime);
    Io count = io.At("Count");
    // Normal, Discount and Subsidy occur under both Count and Price, so the nested objects keep
    // the numbers apart from the prices. Driver has a count but no price.
    count("Normal", r.nNormal)("Discount", r.nDiscount)("Subsidy", r.nSubsidy)("Driver", r.nDriver);
    Io price = io.At("Price");
    price("Normal", r.nPriceNormal)("Discount", r.nPriceDiscount)("Subsidy", r.nPriceSubsidy);
}

void Fields(Io& io, MissionConfirmEventInfo& r)
{
    io("Title", r.szTitle)("ID", r.szID)("Comment", r.szComment).IfPresent("GPS", r.stuGPS);
    io("Action", r.emDataAction);
}

void Fields(Io& io, DeviceMsgNotifyEventInfo& r)
{
    io("Msg", r.szMsg).IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, TresvikVehicleProhibitedEventInfo& r)
{
    io("VehicleProhibitedStartTime", r.stuVehicleProhibitedStartTime);
    io("VehicleProhibitedEndTime", r.stuVehicleProhibitedEndTime).IfPresent("GPS", r.stuGPS);
}

static constexpr EventRow kRows[] = {
    EventOf<SubWayDoorStateEventInfo>("SubWayDoorState"),
    EventOf<SubWayPECESwitchEventInfo>("SubWayPECESwitch"),
    EventOf<SubWayFireAlarmEventInfo>("SubWayFireAlarm"),
    EventOf<SubWayEmerHandleEventInfo>("SubWayEmerHandle"),
    EventOf<SubWayEmerHandleEventInfo>("SubWayDeraObst"),
    EventOf<SubWayCabCoverEventInfo>("SubWayCabCover"),
    EventOf<SubWayPECUCallEventInfo>("SubWayPECUCall"),
    EventOf<AlarmBoxEventInfo>("AlarmBox"),
    PlainEventOf<DoorClosedManuallyEventInfo>("DoorClosedManually"),
    PlainEventOf<DoorClosedManuallyEventInfo>("DoorNotClosedLongTime"),
    PlainEventOf<UnderVoltageEventInfo>("UnderVoltage"),
    PlainEventOf<OverVoltageEventInfo>("OverVoltage"),
    PlainEventOf<WideViewRegionEventInfo>("WideViewRegion"),
    PlainEventOf<FibreOpticAbortEventInfo>("FibreOpticAbort"),
    EventOf<EnclosureEventInfo>("EnclosureEvent"),
    EventOf<TicketStatisticEventInfo>("TicketStatistic"),
    EventOf<MissionConfirmEventInfo>("MissionConfirm"),
    EventOf<DeviceMsgNotifyEventInfo>("DeviceMsgNotify"),
    EventOf<TresvikVehicleProhibitedEventInfo>("TresvikVehicleProhibited"),
};
const std::span<const EventRow> kTransitEvents = kRows;

}  // namespace kt::events
