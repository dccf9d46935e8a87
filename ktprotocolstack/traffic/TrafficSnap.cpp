#include "ktprotocolstack/traffic/TrafficSnap.h"

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/BinaryPart.h"
#include "ktprotocolstack/base/RuleType.h"

namespace kt::traffic {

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
    Io info = io.At("info");
    if (io.reads && info.Has("TrafficCar")) r.trafficCar = {};  // nothing of the last car belongs to this one
    info.IfPresent("TrafficCar", r.trafficCar);
    return io.Has("info");
}

void Fields(Io& io, TrafficSnapLaneCondition& r)
{
    io.At("condition")("LaneNumber", r.laneNumber);
}

void Fields(Io& io, TrafficSnapLaneInfo& r)
{
    io.IfPresent("LaneNumber", r.laneNumber);
    if (io.Has("Direction", arrayValue)) io("Direction", List{r.directionCount, r.directions});
    io.IfPresent("JamState", r.jamState);
    io.At("Flow")
        .IfPresent("LargeVehicle", r.largeVehicles)
        .IfPresent("MediumVehicle", r.mediumVehicles)
        .IfPresent("SmallVehicle", r.smallVehicles)
        .IfPresent("Moto", r.motorcycles);
}

void Fields(Io& io, TrafficSnapLightInfo& r)
{
    io.IfPresent("Straight", r.straight).IfPresent("Left", r.left);
    io.IfPresent("Right", r.right).IfPresent("UTurn", r.uTurn);
}

void Fields(Io& io, TrafficSnapLanesState& r)
{
    if (io.Has("LaneInfo", arrayValue)) io("LaneInfo", List{r.laneCount, r.lanes});
    io("LightInfo", r.lights);
}

bool Fields(Io& io, TrafficSnapLanesAnswer& r)
{
    return io.Needs("state", r.state);
}

void Fields(Io& io, TrafficSnapRadarInfo& r)
{
    if (!io.At("info").Has("RadarInfo")) return;
    Io radar = io.At("info").At("RadarInfo");
    radar("SerialNo", r.serialNo)("Vendor", r.vendor)("Type", r.type);
    radar("WokingState", Range{r.workingState, 0, 2, -1})("MatchState", Range{r.matchState, 0, 2, -1});
    radar("FalseAlarmPointInfo", List{r.falseAlarmPointCount, r.falseAlarmPoints});
    radar("RelayWorkCount", r.relayWorkCount)("RunningState", Range{r.runningState, 0, 1, -1});
    radar("CommPort", r.commPort);
}

void Fields(Io& io, TrafficSnapStrobeInfo& r)
{
    if (!io.At("info").Has("StrobeInfo")) return;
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

void Fields(Io& io, ParkingSpaceDataAttachParam& r)
{
    io("pictureId", r.pictureId);
    SendNull(io, "proc");
}

void Fields(Io& io, ParkingSpaceDataDetachParam& r)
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
    m_packet = buf && len > 0 ? std::string_view(buf, size_t(len)) : std::string_view();
    const int status = AttachRequest::OnPacket(buf, len);
    m_packet = {};
    return status;
}

bool CAttachParkingSpaceData::ReadNotice(const Value& params)
{
    ParkingSpacePicture picture{};
    Read(params, picture);
    std::string_view data;
    if (!FindBinaryPart(m_packet.data(), int(m_packet.size()), picture.length, &data)) picture.length = 0;
    Allowance::Draw(picture.length, 1);
    picture.data = data;
    out = std::move(picture);
    return true;
}

void Fields(Io& io, LanesStateAttachParam& r)
{
    io.At("condition")("LaneNumber", r.laneNumber);
    SendNull(io, "proc");
}

void Fields(Io& io, CarPassInfoAttachParam&)
{
    SendNull(io, "condition");
}

void Fields(Io& io, CarPassInfo& r)
{
    io.IfInt("ID", r.id).IfInt("LaneNumber", r.laneNumber).IfInt("RoadwayNumber", r.roadwayNumber);
    io.IfInt("Speed", r.speed).IfString("Size", r.size);
    io.IfString("Action", r.action).IfString("Time", r.time);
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

void Fields(Io& io, ParkingSpaceStatusResult& r)
{
    io("status", r.spaces);
}

void Fields(Io& io, ParkingSpaceLight& r)
{
    io("color", r.color);
    if (io.reads || (r.state >= 0 && r.state <= 2)) io("state", Lenient{Range{r.state, 0, 2, 0}});
}

void Fields(Io& io, ParkingSpaceLightStatus& r)
{
    io("delayTime", r.delayTime)("keepTime", r.keepTime)("lights", List{r.lightCount, r.lights, NegativeIsNone});
}

void Fields(Io&, CarPortLightCondition&) {}

void Fields(Io& io, CarPortLightResult& r)
{
    if (!io.Has("status")) return;
    if (io.reads) r.status = {};
    io("status", r.status);
}

void Fields(Io& io, CarPortLightParam& r)
{
    io("status", r.status);
}

// ---- between versions ----

void CopyTrafficSnapJunctionCarCondition(const TrafficSnapJunctionCarCondition* from,
                                         TrafficSnapJunctionCarCondition* to)
{
    using T = TrafficSnapJunctionCarCondition;
    CopyFields(from, to, &T::reserved, &T::recency, &T::index);
}

void CopyTrafficSnapJunctionCarInfo(const TrafficSnapJunctionCarInfo* from, TrafficSnapJunctionCarInfo* to)
{
    using T = TrafficSnapJunctionCarInfo;
    CopyFields(from, to, &T::trafficCar);
}

void CopyTrafficSnapLaneCondition(const TrafficSnapLaneCondition* from, TrafficSnapLaneCondition* to)
{
    using T = TrafficSnapLaneCondition;
    CopyFields(from, to, &T::laneNumber);
}

void CopyTrafficSnapLaneInfo(const TrafficSnapLaneInfo* from, TrafficSnapLaneInfo* to)
{
    using T = TrafficSnapLaneInfo;
    CopyFields(from, to, &T::laneNumber, &T::directionCount, &T::directions, &T::jamState, &T::largeVehicles,
               &T::mediumVehicles, &T::smallVehicles, &T::motorcycles);
}

void CopyTrafficSnapLightInfo(const TrafficSnapLightInfo* from, TrafficSnapLightInfo* to)
{
    using T = TrafficSnapLightInfo;
    CopyFields(from, to, &T::straight, &T::left, &T::right, &T::uTurn);
}

void CopyTrafficSnapLanesState(const TrafficSnapLanesState* from, TrafficSnapLanesState* to)
{
    using T = TrafficSnapLanesState;
    CopyFields(from, to, &T::laneCount, Nested(&T::lights, CopyTrafficSnapLightInfo),
               Entries(&T::lanes, CopyTrafficSnapLaneInfo));
}

void CopyEmptyRecord(const EmptyRecord* from, EmptyRecord* to)
{
    CopyFieldList(from, to, nullptr, 0);  // no version has a member besides its size
}

void CopyParkingSpaceDataAttachParam(const ParkingSpaceDataAttachParam* from, ParkingSpaceDataAttachParam* to)
{
    using T = ParkingSpaceDataAttachParam;
    CopyFields(from, to, &T::reserved, &T::pictureId);
}

void CopyParkingSpaceDataDetachParam(const ParkingSpaceDataDetachParam* from, ParkingSpaceDataDetachParam* to)
{
    using T = ParkingSpaceDataDetachParam;
    CopyFields(from, to, &T::pictureId, &T::reserved);
}

void CopyLanesStateAttachParam(const LanesStateAttachParam* from, LanesStateAttachParam* to)
{
    using T = LanesStateAttachParam;
    CopyFields(from, to, &T::reserved, &T::laneNumber);
}

void CopyCarPassInfoAttachParam(const CarPassInfoAttachParam* from, CarPassInfoAttachParam* to)
{
    using T = CarPassInfoAttachParam;
    CopyFields(from, to, &T::reserved);
}

void CopyOpenStrobeParam(const OpenStrobeParam* from, OpenStrobeParam* to)
{
    using T = OpenStrobeParam;
    CopyFields(from, to, &T::reserved, &T::plateNumber, &T::openType, &T::location);
}

void CopyCloseStrobeParam(const CloseStrobeParam* from, CloseStrobeParam* to)
{
    using T = CloseStrobeParam;
    CopyFields(from, to, &T::reserved, &T::location);
}

void CopyForbidOpenStrobeParam(const ForbidOpenStrobeParam* from, ForbidOpenStrobeParam* to)
{
    using T = ForbidOpenStrobeParam;
    CopyFields(from, to, &T::reserved, &T::time);
}

void CopyForceBreakingParam(const ForceBreakingParam* from, ForceBreakingParam* to)
{
    using T = ForceBreakingParam;
    CopyFields(from, to, &T::reserved, &T::laneMask, &T::breakingType, &T::lastRecognized);
}

void CopyParkingSpaceStatusCondition(const ParkingSpaceStatusCondition* from, ParkingSpaceStatusCondition* to)
{
    using T = ParkingSpaceStatusCondition;
    CopyFields(from, to, &T::reserved, &T::lanes);
}

void CopyParkingSpaceStatus(const ParkingSpaceStatus* from, ParkingSpaceStatus* to)
{
    using T = ParkingSpaceStatus;
    CopyFields(from, to, &T::lane, &T::pictureId, &T::trafficCar);
}

void CopyParkingSpaceStatusResult(const ParkingSpaceStatusResult* from, ParkingSpaceStatusResult* to)
{
    using T = ParkingSpaceStatusResult;
    CopyFields(from, to, &T::spaces);
}

void CopyParkingSpaceLight(const ParkingSpaceLight* from, ParkingSpaceLight* to)
{
    using T = ParkingSpaceLight;
    CopyFields(from, to, &T::color, &T::state);
}

void CopyParkingSpaceLightStatus(const ParkingSpaceLightStatus* from, ParkingSpaceLightStatus* to)
{
    using T = ParkingSpaceLightStatus;
    CopyFields(from, to, &T::lightCount, &T::delayTime, &T::keepTime, Entries(&T::lights, CopyParkingSpaceLight));
}

void CopyCarPortLightCondition(const CarPortLightCondition* from, CarPortLightCondition* to)
{
    using T = CarPortLightCondition;
    CopyFields(from, to, &T::reserved);
}

void CopyCarPortLightResult(const CarPortLightResult* from, CarPortLightResult* to)
{
    using T = CarPortLightResult;
    CopyFields(from, to, Nested(&T::status, CopyParkingSpaceLightStatus));
}

void CopyCarPortLightParam(const CarPortLightParam* from, CarPortLightParam* to)
{
    using T = CarPortLightParam;
    CopyFields(from, to, &T::reserved, Nested(&T::status, CopyParkingSpaceLightStatus));
}

}  // namespace kt::traffic
