#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {
namespace {

void ColorObject(KT_MSG_OBJECT* object, const Value& name)
{
    bool known = object && object->bMainColor;
    if (!object || name.isNull()) return;
    ConvertColorNameToRgba(&object->dwMainColor, name.asString().c_str(), &known);
    object->bMainColor = known;
}

// All but "TrafficCar".
void SceneFields(Io& io, TrafficEvent& r, NumberRule rule)
{
    if (rule == WholeNumbers)
        IntegerGroupFields(io, r);
    else
        Fields(io, static_cast<GroupedEvent&>(r));
    if (rule == WholeNumbers)
        io.IfInt("Lane", r.nLane).IfInt("Sequence", r.nSequence);
    else if (rule == ZeroOrOne)
        io("Lane", r.nLane)("Sequence", Range{r.nSequence, 0, 1, -1});
    else
        io("Lane", r.nLane)("Sequence", r.nSequence);
    io("Speed", r.nSpeed)("Mark", r.nMark)("Source", r.nSource)("FrameSequence", r.nFrameSequence);
    io.IfPresent("Object", r.stuObject).IfPresent("Vehicle", r.stuVehicle).IfPresent("CommInfo", r.stuCommInfo);
    io.At("Custom")("GPS", r.stuGPS);
}

}  // namespace

void Fields(Io& io, TrafficEvent& r)
{
    TrafficFields(io, r);
}

void Fields(Io& io, NonMotorTrafficEvent& r)
{
    TrafficFields(io, r);
}

void TrafficFields(Io& io, TrafficEvent& r, NumberRule rule)
{
    SceneFields(io, r, rule);
    io.IfPresent("TrafficCar", r.stuTrafficCar);
}

void TrafficFields(Io& io, NonMotorTrafficEvent& r, NumberRule rule)
{
    TrafficFields(io, static_cast<TrafficEvent&>(r), rule);
    io.IfPresent("NonMotor", Flagged{r.bNonMotor, r.stuNonMotor});
}

void PlateFields(Io& io, TrafficEvent& r, EventGroupInfo* group, GroupIDRule rule)
{
    SceneFields(io, r, AnyNumber);
    io.IfPresent("TrafficCar", CarWithPlate{r.stuTrafficCar, &r.stuObject, &r.stuVehicle, group, rule});
}

void PlateFields(Io& io, NonMotorTrafficEvent& r, EventGroupInfo* group, GroupIDRule rule)
{
    PlateFields(io, static_cast<TrafficEvent&>(r), group, rule);
    io.IfPresent("NonMotor", Flagged{r.bNonMotor, r.stuNonMotor});
}

void Convert(Io& at, const CarWithPlate& all)
{
    Fields(at, all.car);
    if (!at.reads) return;
    const Value& car = at.In();
    if (all.plate && at.Has("PlateNumber")) StoreText(FieldText(all.car.szPlateNumber), all.plate->szText);
    if (all.plate && at.Has("PlateType")) StoreText(FieldText(all.car.szPlateType), all.plate->szCategory);
    TakePlate(car, all.plate, all.vehicle, all.group, all.rule);
}

void TakePlate(const Value& car, KT_MSG_OBJECT* plate, KT_MSG_OBJECT* vehicle, EventGroupInfo* group, GroupIDRule rule)
{
    if (plate && !car["PlateType"].isNull()) StoreText(car["PlateType"].asString(), plate->szCategory);
    ColorObject(plate, car["PlateColor"]);
    ColorObject(vehicle, car["VehicleColor"]);
    if (!group) return;
    ReadGroup(car, *group);
    if (rule == UnsignedGroupID) Io::Reader(car).IfPresent("GroupID", group->dwGroupID);
}

void TakeLaneType(const Value& car, TrafficCarInfo& out)
{
    if (!car.isNull()) Read(car["LaneType"], Names{out.emLaneType, kParkingLaneTypes});
}

}  // namespace kt::smartevents
