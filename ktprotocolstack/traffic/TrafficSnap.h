// Junction and parking cameras with what hangs on them: barriers, lamps, radars and screens.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Channel.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/base/Vehicle.h"
#include "ktprotocolstack/traffic/TrafficFluxStat.h"

namespace kt::traffic {

struct TrafficSnapChannel : ServiceChannel
{
};
bool Fields(Io& io, TrafficSnapChannel& r);  // refuses a channel below 0

using CReqTrafficSnapInstanceNew = Instance<"trafficSnap.factory.instance", TrafficSnapChannel>;
using CReqTrafficSnapDestroyNew = Request<"trafficSnap.destroy">;
using CReqTrafficSnapInstance = Instance<"trafficSnap.factory.instance", Member<"channel", uint32_t>, ObjectNever>;
using CReqTrafficSnapDestroy = Request<"trafficSnap.destroy", None, None, Answer::Result, ObjectAlways>;

template <Literal method, class In = None, class Out = None>
using TrafficSnapRequest = Request<method, In, Out, Answer::Result, ObjectAlways | ParamsOptional>;

// ---- what is there ----

inline constexpr auto ParseLaneJamState = &ConvertRoadConditionState;

inline constexpr const char* kTrafficSnapJunctionCarRecencies[] = {"", "Newest", "Oldest"};
using TrafficSnapJunctionCarRecency = Named<kTrafficSnapJunctionCarRecencies>;

struct TrafficSnapJunctionCarCondition
{
    uint32_t dwSize = sizeof(TrafficSnapJunctionCarCondition);
    TrafficSnapJunctionCarRecency recency;
    int32_t index;
};
void Fields(Io& io, TrafficSnapJunctionCarCondition& r);

struct TrafficSnapJunctionCarInfo
{
    uint32_t dwSize = sizeof(TrafficSnapJunctionCarInfo);
    TrafficCarInfo trafficCar;
};
bool Fields(Io& io, TrafficSnapJunctionCarInfo& r);

struct TrafficSnapLaneCondition
{
    int32_t laneNumber = -1;
};
void Fields(Io& io, TrafficSnapLaneCondition& r);

inline constexpr const char* kTrafficSnapLaneDirections[] = {"", "Straight", "Left", "Right", "UTurn"};
using TrafficSnapLaneDirection = Named<kTrafficSnapLaneDirections>;

struct TrafficSnapLaneInfo
{
    uint32_t dwSize = sizeof(TrafficSnapLaneInfo);
    uint32_t laneNumber;
    int32_t directionCount;
    TrafficSnapLaneDirection directions[8];
    Jam jamState;
    uint32_t largeVehicles;
    uint32_t mediumVehicles;
    uint32_t smallVehicles;
    uint32_t motorcycles;
};
void Fields(Io& io, TrafficSnapLaneInfo& r);

struct TrafficSnapLightInfo  // 1 red, 2 green, 3 yellow
{
    uint32_t dwSize = sizeof(TrafficSnapLightInfo);
    SignalColor straight;
    SignalColor left;
    SignalColor right;
    SignalColor uTurn;
};
void Fields(Io& io, TrafficSnapLightInfo& r);

struct TrafficSnapLanesState
{
    uint32_t dwSize = sizeof(TrafficSnapLanesState);
    int32_t laneCount;
    TrafficSnapLaneInfo lanes[32];
    TrafficSnapLightInfo lights;
};
void Fields(Io& io, TrafficSnapLanesState& r);

struct TrafficSnapLanesAnswer
{
    TrafficSnapLanesState state;
};
bool Fields(Io& io, TrafficSnapLanesAnswer& r);

template <Literal type>
struct TrafficSnapDeviceType
{
};
template <Literal type>
void Fields(Io& io, TrafficSnapDeviceType<type>&)
{
    if (!io.reads) io.Out()["type"][0] = type.text;
}

struct TrafficSnapRadarInfo
{
    uint32_t dwSize = sizeof(TrafficSnapRadarInfo);
    char serialNo[128];
    char vendor[32];
    char type[32];
    int32_t workingState;  // -1: not known, as for all states
    int32_t matchState;
    ShortPoint falseAlarmPoints[64];
    int32_t falseAlarmPointCount;
    uint32_t relayWorkCount;
    int32_t runningState;
    uint32_t commPort;
};
void Fields(Io& io, TrafficSnapRadarInfo& r);

struct TrafficSnapStrobeInfo
{
    uint32_t dwSize = sizeof(TrafficSnapStrobeInfo);
    char serialNo[128];
    char vendor[32];
    char type[32];
    int32_t workingState;
    int32_t faultCode;
    uint32_t runningTimes;
    int32_t runningState;
    int32_t actionReason;
    int32_t heavyCurrentRelayState;
    int32_t signalRelay1State;
    int32_t signalRelay2State;
    int32_t groundSenseInState;
    int32_t strobeInState;
    int32_t railState;
    uint32_t commPort;
};
void Fields(Io& io, TrafficSnapStrobeInfo& r);

struct TrafficSnapParkScreen
{
    int32_t workingState;
    uint32_t faultType;
    uint32_t faultScreenNo;
    int32_t envBrightness;
    double temperature;
    uint32_t runTimes;
    uint32_t commPort;
    char version[64];
    char lastSelfCheckFinishTime[24];
};
void Fields(Io& io, TrafficSnapParkScreen& r);

struct TrafficSnapParkScreenInfo
{
    uint32_t dwSize = sizeof(TrafficSnapParkScreenInfo);
    int32_t screenCount;
    TrafficSnapParkScreen screens[2];
};
void Fields(Io& io, TrafficSnapParkScreenInfo& r);

using CReqTrafficSnapGetJunctionCarInfo =
    Request<"trafficSnap.getJunctionCarInfo", TrafficSnapJunctionCarCondition, TrafficSnapJunctionCarInfo>;
using CReqTrafficSnapQueryLaneInfo =
    Request<"trafficSnap.getLanesState", TrafficSnapLaneCondition, TrafficSnapLanesAnswer>;
using CReqTrafficSnapRadarInfo =
    Request<"trafficSnap.getDeviceInfo", TrafficSnapDeviceType<"Radar">, TrafficSnapRadarInfo>;
using CReqTrafficSnapStrobeInfo =
    Request<"trafficSnap.getDeviceInfo", TrafficSnapDeviceType<"Strobe">, TrafficSnapStrobeInfo>;
using CReqTrafficSnapParkScreenInfo =
    Request<"trafficSnap.getDeviceInfo", TrafficSnapDeviceType<"ParkScreen">, TrafficSnapParkScreenInfo>;

// ---- what changes ----

struct ParkingSpacePictureId
{
    uint32_t pictureId;
};
void Fields(Io& io, ParkingSpacePictureId& r);

struct ParkingSpacePicture
{
    uint32_t length;
    std::string data;  // the picture; empty when the packet has not so much
};
void Fields(Io& io, ParkingSpacePicture& r);

class CAttachParkingSpaceData : public Attach<"trafficSnap.attachParkingSpaceData", "client.notifySnapData",
                                              ParkingSpacePicture, ParkingSpacePictureId, Proc::None>
{
protected:
    int OnPacket(const char* buf, int len) override;
};

struct LanesStateSubscription : TrafficSnapLaneCondition
{
};
void Fields(Io& io, LanesStateSubscription& r);

struct CarPassSubscription
{
};
void Fields(Io& io, CarPassSubscription& r);

inline constexpr const char* kCarSizes[] = {"", "Small", "Big"};
using CarSize = Named<kCarSizes, 0, NoCase>;

struct CarPassInfo
{
    int32_t id;
    int32_t laneNumber;
    int32_t roadwayNumber;
    int32_t speed;
    CarSize size;
    MoveState action;
    DateTimeMs time;
};
void Fields(Io& io, CarPassInfo& r);

using CDetachParkingSpaceData = TrafficSnapRequest<"trafficSnap.detachParkingSpaceData", ParkingSpacePictureId>;
using CAttachLanesState = Attach<"trafficSnap.attachLanesState", "client.notifyLanesState", TrafficSnapLanesState,
                                 LanesStateSubscription, Proc::None, From<"state">, Needs<"state">>;
using CDetachLanesState = TrafficSnapRequest<"trafficSnap.detachLanesState", LanesStateSubscription>;
using CAttachCarPassInfo = Attach<"trafficSnap.attachCarPassInfo", "client.notifyCarPassInfo", std::vector<CarPassInfo>,
                                  CarPassSubscription, Proc::Session, From<"info">>;

class CDetachCarPassInfo : public TrafficSnapRequest<"trafficSnap.detachCarPassInfo", CarPassSubscription>
{
protected:
    bool PackParams(Value& root) override;
};

// ---- control ----

inline constexpr const char* kOpenTypes[] = {"", "Normal", "Test", "Manual"};
using OpenType = Named<kOpenTypes>;

struct OpenStrobeParam
{
    char plateNumber[65];
    OpenType openType;
    int32_t location;
};
void Fields(Io& io, OpenStrobeParam& r);

struct CloseStrobeParam
{
    int32_t location;
};
void Fields(Io& io, CloseStrobeParam& r);

struct ForbidOpenStrobeParam
{
    int32_t time;
};
void Fields(Io& io, ForbidOpenStrobeParam& r);

struct ForceBreakingParam
{
    int32_t laneMask;
    int32_t breakingType;  // of an analysis rule
    BOOL lastRecognized;
};
void Fields(Io& io, ForceBreakingParam& r);

struct ForceLightStateParam
{
    uint32_t dwSize = sizeof(ForceLightStateParam);
    uint32_t directions;  // bits: straight, left, right, U-turn
};
void Fields(Io& io, ForceLightStateParam& r);

struct ParkingSpaceStatusCondition
{
    std::vector<int32_t> lanes;
};
void Fields(Io& io, ParkingSpaceStatusCondition& r);

struct ParkingSpaceStatus
{
    int32_t lane;
    uint32_t pictureId;
    TrafficCarInfo trafficCar;
};
void Fields(Io& io, ParkingSpaceStatus& r);

inline constexpr const char* kLightColors[] = {"red", "green"};
using LightColor = Named<kLightColors, 0, NoCase | ElseNothing>;

struct ParkingSpaceLight
{
    uint32_t dwSize = sizeof(ParkingSpaceLight);
    LightColor color;
    int32_t state;  // 0 to 2
};
void Fields(Io& io, ParkingSpaceLight& r);

struct ParkingSpaceLightStatus
{
    uint32_t dwSize = sizeof(ParkingSpaceLightStatus);
    int32_t lightCount;
    ParkingSpaceLight lights[4];
    int32_t delayTime;
    int32_t keepTime;
};
void Fields(Io& io, ParkingSpaceLightStatus& r);

struct CarPortLightParam
{
    ParkingSpaceLightStatus status;
};
void Fields(Io& io, CarPortLightParam& r);

using CReqForbidOpenStrobe = TrafficSnapRequest<"trafficSnap.forbidOpenStrobe", ForbidOpenStrobeParam>;
using CReqOpenStrobe = Request<"trafficSnap.openStrobe", OpenStrobeParam, None, Answer::Result>;
using CReqCloseStrobe = TrafficSnapRequest<"trafficSnap.closeStrobe", CloseStrobeParam>;
using CReqForceBreaking = TrafficSnapRequest<"trafficSnap.forceBreaking", ForceBreakingParam>;
using CReqForceLightState = TrafficSnapRequest<"trafficSnap.forceTrafficLightState", ForceLightStateParam>;
using CGetParkingSpaceStatus = TrafficSnapRequest<"trafficSnap.getParkingSpaceStatus", ParkingSpaceStatusCondition,
                                                  Member<"status", std::vector<ParkingSpaceStatus>>>;
using CReqGetCarPortLightStatus =
    Request<"trafficSnap.getParkingSpaceLightStatus", None, CarPortLightParam, Answer::Result, ObjectAlways>;
using CReqSetCarPortLightStatus = TrafficSnapRequest<"trafficSnap.setParkingSpaceLightStatus", CarPortLightParam>;

}  // namespace kt::traffic
