#include "ktprotocolstack/traffic/TrafficSnap.h"

#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/base/RuleType.h"

namespace kt::traffic {

static constexpr const char* kForcedDirections[] = {"Straight", "TurnLeft", "TurnRight", "U-Turn"};

bool Fields(Io& io, TrafficSnapChannel& r)
{
    io("channel", r.nChannel);
    return io.reads || r.nChannel >= 0;
}

// ---- what is there ----

void Fields(Io& io, TrafficSnapJunctionCarCondition& r)
{
    io.At("condition")("Recency", r.recency)("Index", r.index);
}

bool Fields(Io& io, TrafficSnapJunctionCarInfo& r)
{
    io.At("info").IfPresent("TrafficCar", r.trafficCar);
    return io.Has("info");
}

void Fields(Io& io, TrafficSnapLaneCondition& r)
{
    io.At("condition")("LaneNumber", r.laneNumber);
}

void Fields(Io& io, TrafficSnapLaneInfo& r)
{
    io("LaneNumber", r.laneNumber)("Direction", List{r.directionCount, r.directions});
    io("JamState", r.jamState);
    io.At("Flow")("LargeVehicle", r.largeVehicles)("MediumVehicle", r.mediumVehicles)("SmallVehicle", r.smallVehicles)(
        "Moto", r.motorcycles);
}

void Fields(Io& io, TrafficSnapLightInfo& r)
{
    io("Straight", r.straight)("Left", r.left);
    io("Right", r.right)("UTurn", r.uTurn);
}

void Fields(Io& io, TrafficSnapLanesState& r)
{
    io("LaneInfo", List{r.laneCount, r.lanes})("LightInfo", r.lights);
}

bool Fields(Io& io, TrafficSnapLanesAnswer& r)
{
    return io.Needs("state", r.state);
}

void Fields(Io& io, TrafficSnapRadarInfo& r)
{
    if (io.reads && !io.Probing() && io.In()["info"]["RadarInfo"].isNull()) return;
    Io radar = io.At("info").At("RadarInfo");
    radar("SerialNo", r.serialNo)("Vendor", r.vendor)("Type", r.type);
    radar("WokingState", Range{r.workingState, 0, 2, -1})("MatchState", Range{r.matchState, 0, 2, -1});
    radar("FalseAlarmPointInfo", List{r.falseAlarmPointCount, r.falseAlarmPoints});
    radar("RelayWorkCount", r.relayWorkCount)("RunningState", Range{r.runningState, 0, 1, -1});
    radar("CommPort", r.commPort);
}

void Fields(Io& io, TrafficSnapStrobeInfo& r)
{
    if (io.reads && !io.Probing() && io.In()["info"]["StrobeInfo"].isNull()) return;
    Io strobe = io.At("info").At("StrobeInfo");
    strobe("SerialNo", r.serialNo)("Vendor", r.vendor)("Type", r.type);
    strobe("WokingState", Range{r.workingState, 0, 2, -1})("FalseCode", Range{r.faultCode, 1, 31, 0});
    strobe("RunningTimes", r.runningTimes)("RunningState", Range{r.runningState, 0, 4, -1});
    strobe("StrobeActionReason", Range{r.actionReason, 0, 15, 0});
    strobe("HeavyCurrentRelayState", Range{r.heavyCurrentRelayState, 0, 255, -1});
    strobe("SignalRelay1State", Range{r.signalRelay1State, 0, 255, -1});
    strobe("SignalRelay2State", Range{r.signalRelay2State, 0, 255, -1});
    strobe("GroundSenseInState", Range{r.groundSenseInState, 0, 255, -1});
    strobe("StrobeInState", Range{r.strobeInState, 0, 255, -1})("RailState", Range{r.railState, 0, 255, -1});
    strobe("CommPort", r.commPort);
}

void Fields(Io& io, TrafficSnapParkScreen& r)
{
    io("WokingState", Range{r.workingState, 0, 2, -1})("FaultType", r.faultType)("FaultScreenNo", r.faultScreenNo);
    io("EnvBrightness", r.envBrightness)("Temperature", r.temperature)("RunTimes", r.runTimes);
    io("CommPort", r.commPort)("Version", r.version)("LastSelfCheckFinishTime", r.lastSelfCheckFinishTime);
}

void Fields(Io& io, TrafficSnapParkScreenInfo& r)
{
    io.At("info").IfPresent("ParkScreen", List{r.screenCount, r.screens});
}

// ---- what changes ----

// Cameras want to see these members, though there is nothing in them.
static void SendNull(Io& io, const char* key)
{
    if (!io.reads) io.Out()[key];
}

void Fields(Io& io, ParkingSpacePictureId& r)
{
    io("pictureId", r.pictureId);
    SendNull(io, "proc");
}

void Fields(Io& io, ParkingSpacePicture& r)
{
    io("length", r.length);
}

int CAttachParkingSpaceData::OnPacket(const char* buf, int len)
{
    const int result = IREQ::OnPacket(buf, len);
    if (result != 0 || !IsNotified()) return result;
    if (len < 0 || out.length > uint32_t(len)) out.length = 0;
    out.data.assign(buf + (len - int(out.length)), out.length);
    return result;
}

void Fields(Io& io, LanesStateSubscription& r)
{
    io.At("condition")("LaneNumber", r.laneNumber);
    SendNull(io, "proc");
}

void Fields(Io& io, CarPassSubscription&)
{
    SendNull(io, "condition");
}

void Fields(Io& io, CarPassInfo& r)
{
    io.IfIntegral("ID", r.id).IfIntegral("LaneNumber", r.laneNumber).IfIntegral("RoadwayNumber", r.roadwayNumber);
    io.IfIntegral("Speed", r.speed).IfString("Size", r.size);
    io.IfString("Action", Names{r.action, 0, NoCase}).IfString("Time", r.time);
}

bool CDetachCarPassInfo::PackParams(Value& root)
{
    root["params"]["proc"] = GetSession();
    return RecordRequest::PackParams(root);
}

// ---- control ----

void Fields(Io& io, OpenStrobeParam& r)
{
    io.At("info")("plateNumber", r.plateNumber)("openType", r.openType)("location", r.location);
}

void Fields(Io& io, CloseStrobeParam& r)
{
    io.At("info")("location", r.location);
}

void Fields(Io& io, ForbidOpenStrobeParam& r)
{
    io.At("info")("time", r.time);
}

void Fields(Io& io, ForceBreakingParam& r)
{
    Io info = io.At("info");
    info("laneMask", r.laneMask)("lastRecognized", r.lastRecognized)("breakingType", NewRuleType{r.breakingType});
}

void Fields(Io& io, ForceLightStateParam& r)
{
    io("direction", NameBits{r.directions, kForcedDirections});
}

void Fields(Io& io, ParkingSpaceStatusCondition& r)
{
    io.At("condition")("Lane", r.lanes);
}

void Fields(Io& io, ParkingSpaceStatus& r)
{
    io.IfPresent("Lane", r.lane).IfPresent("PictureId", r.pictureId).IfPresent("TrafficCar", r.trafficCar);
}

void Fields(Io& io, ParkingSpaceLight& r)
{
    io("color", r.color);
    if (io.reads || (r.state >= 0 && r.state <= 2)) io("state", Range{r.state, 0, 2, 0});
}

void Fields(Io& io, ParkingSpaceLightStatus& r)
{
    io("delayTime", r.delayTime)("keepTime", r.keepTime)("lights", List{r.lightCount, r.lights, NegativeIsNone});
}

void Fields(Io& io, CarPortLightParam& r)
{
    io.IfPresent("status", r.status);
}

}  // namespace kt::traffic
