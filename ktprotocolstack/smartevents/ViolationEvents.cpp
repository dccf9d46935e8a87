#include "ktprotocolstack/smartevents/ViolationEvents.h"

namespace kt::smartevents {
namespace {

// Always allocated; empty when the device does not send it.
template <class T>
void Block(Io& io, const char* key, Owned<T>& block)
{
    if (io.reads) InitRecord(*block.Make());
    if (block) io.IfPresent(key, *block);
}

}  // namespace

void Fields(Io& io, DEV_EVENT_TRAFFIC_VEHICLE_RACING_INFO& r)
{
    TrafficFields(io, r, WholeNumbers);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_PLATE_OCCLUSION_INFO& r)
{
    TrafficFields(io, r, WholeNumbers);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_ROAD_ALERT_INFO& r)
{
    TrafficFields(io, r, WholeNumbers);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_MOTOR_OVERLOAD_INFO& r)
{
    TrafficFields(io, r, WholeNumbers);
    io.At("Object").Also("Category", r.szCategory);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_WRONG_TURN_LIGHT_INFO& r)
{
    io("DriverID", r.szDriverID)("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    io.At("Custom").IfPresent("GPS", r.stuGPSInfo);
    TrafficFields(io, r, ZeroOrOne);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_REA_REND_ACCIDENT_INFO& r)
{
    io("Objects", List{r.nObjectsNum, r.stuObjects});
    TrafficFields(io, r, ZeroOrOne);
    io.Also("Lane", Unsigned{r.nLane});
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_WITHOUT_SAFE_BELT_INFO& r)
{
    io("TriggerType", r.nTriggerType)("MainSeat", Names{r.emMainSeat, 0});
    io("SlaveSeat", Names{r.emSlaveSeat, 0});
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_ASSISTANT_WITHOUT_SAFE_BELT_INFO& r)
{
    io("TriggerType", r.nTriggerType);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_CAR_DRIVING_IN_INFO& r)
{
    io("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    TrafficFields(io, r, ZeroOrOne);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_HEAD_LAMP_OFF_INFO& r)
{
    TrafficFields(io, r, ZeroOrOne);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_SPECIAL_VEHICLE_DETECT_INFO& r)
{
    io("RuleID", r.dwRuleID)("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_VEHICLE_CLEANLINESS_DETECT_INFO& r)
{
    io("RuleID", r.dwRuleID)("TriggerType", Range{r.nTriggerType, 0, 2, -1})("CleanValue", r.nCleanValue);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_NONMOTOR_DETECT_INFO& r)
{
    io("RuleID", r.dwRuleID)("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_VISIBILITY_DETECT_INFO& r)
{
    io("RuleID", r.dwRuleID)("TriggerType", Range{r.nTriggerType, 0, 2, -1})("Visibility", r.nVisibility);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_SPEED_CHANGE_DETECTION_INFO& r)
{
    io("RuleID", r.dwRuleID)("TriggerType", Range{r.nTriggerType, 0, 2, -1})("SpeedNew", r.nSpeedNew);
    io("SpeedOld", r.nSpeedOld);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_BRIGANDAGE_CAR_INFO& r)
{
    io("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_MOTOR_STRICTLY_PROHIBIT_MANNED_INFO& r)
{
    io("HumanNum", r.nHumanNum);
    TrafficFields(io, r);
}

void Fields(Io& io, ManualAlarmImage& r)
{
    io("Offset", r.dwOffset)("Length", r.dwLength)("Width", r.dwWidth)("Height", r.dwHeight);
}

void Fields(Io& io, DEV_EVENT_MANUAL_ALARM_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Image", List{r.nOwnImageNum, r.stuImage})("GPS", r.stuGPS)("ACK", r.dwACK)("Mark", r.nMark);
    io("FrameSequence", r.nFrameSequence)("Lane", r.nLane)("Sequence", r.nSequence);
    Block(io, "Vehicle", r.pstuVehicle);
    Block(io, "Object", r.pstuObject);
    Block(io, "TrafficCar", r.pstuTrafficCar);
    Block(io, "CommInfo", r.pstuCommInfo);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_TRAFFIC_VEHICLE_RACING_INFO>("TrafficVehicleRacing"),
    EventOf<DEV_EVENT_TRAFFIC_MOTOR_OVERLOAD_INFO>("TrafficMotorOverload"),
    EventOf<DEV_EVENT_TRAFFIC_PLATE_OCCLUSION_INFO>("TrafficPlateOcclusion"),
    EventOf<DEV_EVENT_TRAFFIC_ROAD_ALERT_INFO>("TrafficRoadAlert"),
    EventOf<DEV_EVENT_TRAFFIC_WRONG_TURN_LIGHT_INFO>("TrafficWrongTurnLight"),
    EventOf<DEV_EVENT_TRAFFIC_REA_REND_ACCIDENT_INFO>("TrafficRearendAccident"),
    EventOf<DEV_EVENT_TRAFFIC_WITHOUT_SAFE_BELT_INFO>("TrafficWithoutSafeBelt"),
    EventOf<DEV_EVENT_TRAFFIC_ASSISTANT_WITHOUT_SAFE_BELT_INFO>("TrafficAssistantWithoutSafeBelt"),
    EventOf<DEV_EVENT_CAR_DRIVING_IN_INFO>("CarDrivingIn"),
    EventOf<DEV_EVENT_CAR_DRIVING_OUT_INFO>("CarDrivingOut"),
    EventOf<DEV_EVENT_TRAFFIC_HEAD_LAMP_OFF_INFO>("TrafficHeadLampOff"),
    EventOf<DEV_EVENT_TRAFFIC_SPECIAL_VEHICLE_DETECT_INFO>("TrafficSpecialVehicleDetect"),
    EventOf<DEV_EVENT_TRAFFIC_BOARD_DETECT_INFO>("TrafficBoardDetect"),
    EventOf<DEV_EVENT_TRAFFIC_VEHICLE_CLEANLINESS_DETECT_INFO>("TrafficVehicleCleanlinessDetect"),
    EventOf<DEV_EVENT_TRAFFIC_NONMOTOR_DETECT_INFO>("TrafficNonmotorDetect"),
    EventOf<DEV_EVENT_TRAFFIC_VISIBILITY_DETECT_INFO>("TrafficVisibilityDetect"),
    EventOf<DEV_EVENT_TRAFFIC_SPEED_CHANGE_DETECTION_INFO>("TrafficSpeedChangeDetection"),
    EventOf<DEV_EVENT_TRAFFIC_BRIGANDAGE_CAR_INFO>("TrafficBrigandageCar"),
    EventOf<DEV_EVENT_TRAFFIC_COUNTERFEIT_PLATE_CAR_INFO>("TrafficCounterfeitPlateCar"),
    EventOf<DEV_EVENT_TRAFFIC_FAKE_PLATE_CAR_INFO>("TrafficFakePlateCar"),
    PlainEventOf<DEV_EVENT_TRAFFIC_MOTORCYCLE_FORBID_INFO>("TrafficMotorcycleForbid"),
    EventOf<DEV_EVENT_TRAFFIC_MOTOR_STRICTLY_PROHIBIT_MANNED_INFO>("TrafficMotorStrictlyProhibitManned"),
    EventOf<DEV_EVENT_MANUAL_ALARM_INFO>("ManualAlarm"),
};
const std::span<const EventRow> kViolationEvents = kRows;

}  // namespace kt::smartevents
