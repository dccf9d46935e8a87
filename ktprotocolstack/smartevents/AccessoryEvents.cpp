/*
 * Converts the events of alarm panel accessories between records and messages. The four event
 * records share the class and serial number of AccessoryEvent, so their Fields first hand that
 * base part to its own overload and then add what is special to them. kRows links the event names
 * to the records.
 */
#include "ktprotocolstack/smartevents/AccessoryEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {

void Fields(Io& io, AccessoryEvent& r)
{
    io("Class", r.szClass)("SN", r.szSN);
}

void Fields(Io& io, DEV_EVENT_ALARM_ACCESSORY_INFO& r)
{
    // The cast selects the overload for the base; without it this function would call itself
    // without end.
    Fields(io, static_cast<AccessoryEvent&>(r));
    io.IfPresent("SenseMethod", SenseMethod{r.emSenseMethod})("Status", r.emStatus);
}

void Fields(Io& io, DEV_EVENT_WIRE_LESS_DEV_LOW_POWER_INFO& r)
{
    Fields(io, static_cast<AccessoryEvent&>(r));
    io("LowPower", r.bLowPower)("Type", r.emType);
    io.IfPresent("SenseMethod", SenseMethod{r.emSenseMethod})("Percent", r.fPercent);
    io("Status", r.emStatus);
}

void Fields(Io& io, DEV_EVENT_SENSOR_ABNORMAL_INFO& r)
{
    Fields(io, static_cast<AccessoryEvent&>(r));
    io("Status", r.emStatus);
    io("SenseMethod", SenseMethod{r.emSenseMethod});
}

void Fields(Io& io, DEV_EVENT_MODULE_LOST_INFO& r)
{
    Fields(io, static_cast<AccessoryEvent&>(r));
    io("ACK", r.dwACK)("Type", Names{r.emType, 0})("DevType", r.emDevType);
    // nAddrNum says how many of the 32 addresses are in use.
    io.IfPresent("SenseMethod", SenseMethod{r.emSenseMethod})("Addr", List{r.nAddrNum, r.nAddr});
    io("Online", r.bOnline);
}

// The names are those the device sends, so they must not change along with the structs.
static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_ALARM_ACCESSORY_INFO>("AlarmAccessory"),
    EventOf<DEV_EVENT_WIRE_LESS_DEV_LOW_POWER_INFO>("WireLessDevLowPower"),
    EventOf<DEV_EVENT_SENSOR_ABNORMAL_INFO>("SensorAbnormal"),
    EventOf<DEV_EVENT_MODULE_LOST_INFO>("ModuleLost"),
};
const std::span<const EventRow> kAccessoryEvents = kRows;

}  // namespace kt::smartevents
