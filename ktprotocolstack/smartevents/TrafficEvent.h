// What events of traffic have in common: the vehicle, its plate, and what the camera knows of both.
#pragma once

#include "ktprotocolstack/base/NonMotor.h"
#include "ktprotocolstack/base/Vehicle.h"
#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct TrafficEvent : GroupedEvent, WithAlarmRecord
{
    int32_t nLane;
    int32_t nSequence;
    int32_t nSpeed;
    int32_t nMark;
    int32_t nSource;
    int32_t nFrameSequence;
    KT_MSG_OBJECT stuObject;  // the plate
    KT_MSG_OBJECT stuVehicle;
    TrafficCarInfo stuTrafficCar;
    EventCommInfo stuCommInfo;
    GpsPosition stuGPS;
};
void Fields(Io& io, TrafficEvent& r);

struct NonMotorTrafficEvent : TrafficEvent  // with a bicycle or the like
{
    BOOL bNonMotor;  // whether stuNonMotor was sent
    NonMotorObject stuNonMotor;
};
void Fields(Io& io, NonMotorTrafficEvent& r);

// The same, for the lists of records with further members; `rule` says how they read numbers.
enum NumberRule
{
    AnyNumber,
    WholeNumbers,  // a lane, a sequence or a number of the group such as 2.0 is ignored
    ZeroOrOne,     // other sequences read as -1
};
void TrafficFields(Io& io, TrafficEvent& r, NumberRule rule = AnyNumber);
void TrafficFields(Io& io, NonMotorTrafficEvent& r, NumberRule rule = AnyNumber);

enum GroupIDRule
{
    UnsignedGroupID,  // a negative one reads as 0
    SignedGroupID,    // a negative one keeps its bits
};
// The same, but the plate, the colours and the group in "TrafficCar" are also stored in stuObject, stuVehicle and
// `group`; null: no group.
void PlateFields(Io& io, TrafficEvent& r, EventGroupInfo* group, GroupIDRule rule = UnsignedGroupID);
void PlateFields(Io& io, NonMotorTrafficEvent& r, EventGroupInfo* group, GroupIDRule rule = UnsignedGroupID);

// "TrafficCar" with its plate, as above; any of the records beside the car may be null.
struct CarWithPlate
{
    TrafficCarInfo& car;
    KT_MSG_OBJECT* plate;
    KT_MSG_OBJECT* vehicle;
    EventGroupInfo* group;
    GroupIDRule rule = UnsignedGroupID;
};
void Convert(Io& at, const CarWithPlate& all);
// The same from the value of "TrafficCar", without the number of the plate.
void TakePlate(const Value& car, KT_MSG_OBJECT* plate, KT_MSG_OBJECT* vehicle, EventGroupInfo* group, GroupIDRule rule);

// Events of parking have one more type of lane than the car's own list. `car` is the value of "TrafficCar".
inline constexpr const char* kParkingLaneTypes[] = {"Unknown", "Normal",    "NonMotor",  "Light-duty",
                                                    "Bus",     "Emergency", "Dangerous", "TidalLane"};
void TakeLaneType(const Value& car, TrafficCarInfo& out);

}  // namespace kt::smartevents
