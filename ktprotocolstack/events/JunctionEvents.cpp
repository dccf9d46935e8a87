/*
 * Maps the junction event between its JSON members and its record, and offers it to the event
 * lookup as a table of one row. One Fields function serves both reading and writing; io.reads
 * tells the two apart where they must differ. The order of the calls matters, since the car is
 * handled with the help of the plate, vehicle and group that come before it.
 */
#include "ktprotocolstack/events/JunctionEvents.h"

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"
#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::events {
namespace {

void ListGroup(Io& io, smartevents::EventGroupInfo& group)
{
    io.IfPresent("GroupID", group.dwGroupID).IfPresent("CountInGroup", Signed{group.byCountInGroup});
    io.IfPresent("IndexInGroup", Signed{group.byIndexInGroup});
}

}  // namespace

void Fields(Io& io, TrafficJunctionEventInfo& r)
{
    ListGroup(io, r.stuGroup);
    io("LightState", r.byLightState).IfPresent("Object", r.stuObject)("Lane", r.nLane)("Sequence", r.nSequence);
    io("Speed", r.nSpeed)("Breaking", NameBits{r.dwBreaking, kBreakings, NoCase});
    io.IfPresent("RedLightUTC", Utc{r.stuRedLightUTC})("RedLightUTCMS", r.stuRedLightUTC.nMillisecond);
    // TrafficCar is given the addresses of the plate, the vehicle and the group, so those three
    // have to be handled first.
    io.IfPresent("Vehicle", r.stuVehicle)
        .IfPresent("TrafficCar", smartevents::CarWithPlate{r.stuTrafficCar, &r.stuObject, &r.stuVehicle, &r.stuGroup});
    io("CardInfo", List{r.byCardInfoNum, r.stuCardInfo});
    io("JunctionDirection", r.emJunctionDirection);
    io("OpenStrobeState", r.emOpenStrobeState);
    io("VehicleDirection", r.emVehicleDirection);
    io("MainSeat", r.emMainSeat);
    io("SlaveSeat", r.emSlaveSeat).IfPresent("CommInfo", r.stuCommInfo);
    // GPS lies inside the Custom object of the message but has a field of its own in the record,
    // next to stuCustom.
    io.IfPresent("Custom", r.stuCustom).At("Custom")("GPS", r.stuGPS);
    io.IfInt("TriggerType", r.nTriggerType)("TextSource", r.byTextSource);
    io.IfPresent("NonMotorFeature", r.stuNonMotorFeature);
    Io feature = io.At("CbirFeature");
    feature("Offset", r.dwCbirFeatureOffset)("Length", r.dwCbirFeatureLength);
    io("VehicleHeadDirection", r.dwVehicleHeadDirection);
    // On reading, the flag records whether the object was sent; on writing, the caller's flag
    // decides whether it is written.
    if (io.reads) r.bNonMotor = io.Has("NonMotor");
    if (r.bNonMotor) io("NonMotor", r.stuNonMotor);
    // 0, 1 and 2 are kept as they are; another number, such as 3, becomes 0.
    io("TrackStatus", Lenient{Range{r.emTrackStatus, 0, 2, 0}})("SerialNo", r.szSerialNo);
}

static constexpr EventRow kRows[] = {
    EventOf<TrafficJunctionEventInfo>("TrafficJunction"),
};
const std::span<const EventRow> kJunctionEvents = kRows;

}  // namespace kt::events
