#include "ktprotocolstack/smartevents/NonMotorEvents.h"

namespace kt::smartevents {
namespace {

constexpr int32_t kTriggerTypes[] = {-1, 0, 1, 2};  // 0: another

}  // namespace

void Fields(Io& io, DEV_EVENT_TRAFFIC_RUN_YELLOW_LIGHT_INFO& r)
{
    io("LightState", r.nLightState).IfPresent("RedLightUTC", Utc{r.stuRedLightUTC});
    io.IfPresent("RedLightUTCMS", r.stuRedLightUTC.nMillisecond)("YellowLightPeriod", r.nYellowLightPeriod);
    io("RedLightMargin", Signed{r.byRedLightMargin});
    PlateFields(io, r, &r.stuGroup);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_IN_MOTOR_ROUTE_INFO& r)
{
    PlateFields(io, r, &r.stuGroup);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_VIDEO_ANALYSE_PRE_SNAP_INFO& r)
{
    io("ParkingSpaceStatus", PlusOne{r.nParkingSpaceStatus});
    io("CurrentParkingSpaceStatus", PlusOne{r.nCurrentParkingSpaceStatus});
    io.At("ParkingInfo")("FeaturePicArea", List{r.nFeaturePicAreaNum, r.stuFeaturePicArea});
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_OVERLOAD_INFO& r)
{
    io("Class", r.emClass)("PresetID", r.dwPresetID);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_HOLD_UMBRELLA_INFO& r)
{
    io("Class", r.emClass)("PresetID", r.dwPresetID)("Object", r.stuObject);
    io.IfPresent("NonMotor", r.stuNonMotor);
    io("Lane", r.nLane)("Sequence", r.nSequence)("CommInfo", r.stuCommInfo).IfPresent("TrafficCar", r.stuTrafficCar);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_JAM_STOP_ON_ZEBRA_CROSSING_INFO& r)
{
    io("Sequence", r.nSequence)("Lane", r.nLane)("Object", r.stuObject)("TrafficCar", r.stuTrafficCar);
    io("CommInfo", r.stuCommInfo)("Vehicle", r.stuVehicle);
}

void Fields(Io& io, DEV_EVENT_NON_MOTOR_ENTRYING_INFO& r)
{
    io("RuleID", r.nRuleID)("Sequence", r.nSequence)("Class", r.emClass);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_RUN_RED_LIGHT_INFO& r)
{
    io("Sequence", r.nSequence)("Lane", r.nLane)("NonMotor", r.stuNonMotor)("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_RETROGRADE_INFO& r)
{
    io("RuleID", r.dwRuleID);
    if (io.reads) r.nTriggerType = 1;
    io.IfPresent("TriggerType", Lenient{Numbers{r.nTriggerType, kTriggerTypes}});
    TrafficFields(io, r, ZeroOrOne);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_NON_MOTOR_OVER_STOP_LINE_INFO& r)
{
    TrafficFields(io, r, ZeroOrOne);
}

void Fields(Io& io, DEV_EVENT_FIRE_LANE_DETECTION_INFO& r)
{
    io("RuleID", r.nRuleID)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage})("MoveState", r.emMoveState);
    io("OilCapState", r.emOilCapState);
    TrafficFields(io, r);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_TRAFFIC_RUN_YELLOW_LIGHT_INFO>("TrafficRunYellowLight"),
    EventOf<DEV_EVENT_TRAFFIC_NON_MOTOR_IN_MOTOR_ROUTE_INFO>("TrafficNonMotorInMotorRoute"),
    EventOf<DEV_EVENT_TRAFFIC_VIDEO_ANALYSE_PRE_SNAP_INFO>("TrafficVideoAnalysePreSnap"),
    EventOf<DEV_EVENT_TRAFFIC_NON_MOTOR_OVERLOAD_INFO>("TrafficNonMotorOverload"),
    EventOf<DEV_EVENT_TRAFFIC_NON_MOTOR_WITHOUT_SAFEHAT_INFO>("TrafficNonMotorWithoutSafehat"),
    EventOf<DEV_EVENT_TRAFFIC_NON_MOTOR_HOLD_UMBRELLA_INFO>("TrafficNonMotorHoldUmbrella"),
    EventOf<DEV_EVENT_TRAFFIC_JAM_STOP_ON_ZEBRA_CROSSING_INFO>("TrafficJamStopOnZebraCrossing"),
    EventOf<DEV_EVENT_NON_MOTOR_ENTRYING_INFO>("NonMotorEntrying"),
    EventOf<DEV_EVENT_TRAFFIC_NON_MOTOR_RUN_RED_LIGHT_INFO>("TrafficNonMotorRunRedLight"),
    EventOf<DEV_EVENT_TRAFFIC_NON_MOTOR_RETROGRADE_INFO>("TrafficNonMotorRetrograde"),
    EventOf<DEV_EVENT_TRAFFIC_NON_MOTOR_OVER_STOP_LINE_INFO>("TrafficNonMotorOverStopLine"),
    EventOf<DEV_EVENT_FIRE_LANE_DETECTION_INFO>("FireLaneDetection"),
};
const std::span<const EventRow> kNonMotorEvents = kRows;

}  // namespace kt::smartevents
