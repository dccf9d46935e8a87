// Junction and parking cameras with what is connected to them: barriers, lamps, radars and screens.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "ktprotocolstack/base/Channel.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/base/Vehicle.h"
#include "ktprotocolstack/traffic/TrafficFluxStat.h"
#include "ktprotocolstack/traffic/Untargeted.h"

namespace kt::traffic {

struct TrafficSnapChannel : ServiceChannel
{
};
bool Fields(Io& io, TrafficSnapChannel& r);  // refuses a channel below 0

using CReqTrafficSnapInstanceNew = Instance<"trafficSnap.factory.instance", TrafficSnapChannel>;
using CReqTrafficSnapDestroyNew = Request<"trafficSnap.destroy">;
using CReqTrafficSnapInstance =
    Untargeted<Instance<"trafficSnap.factory.instance", Member<"channel", uint32_t>, ObjectNever>>;
using CReqTrafficSnapDestroy = Untargeted<Request<"trafficSnap.destroy", None, None, Answer::Result, ObjectAlways>>;

template <Literal method, class In = None, class Out = None, unsigned options = 0>
using TrafficSnapRequest =
    Untargeted<Request<method, In, Out, Answer::Result, ObjectAlways | ParamsOptional | options>>;

// ---- what is there ----

using LaneJamState = Jam;
inline constexpr auto ParseLaneJamState = &ConvertRoadConditionState;

using TrafficLightState = SignalColor;
inline TrafficLightState ParseTrafficLightState(const std::string& text)
{
    return TrafficLightState::FromName(text);
}

inline constexpr const char* kTrafficSnapRecencies[] = {"", "Newest", "Oldest"};
using TrafficSnapRecency = Named<kTrafficSnapRecencies>;
inline const char* ConvertRecencyToString(TrafficSnapRecency recency)
{
    return recency.Name();
}

struct TrafficSnapJunctionCarCondition
{
    uint32_t dwSize = sizeof(TrafficSnapJunctionCarCondition);
    uint32_t reserved;
    TrafficSnapRecency recency;
    int32_t index;
};
void Fields(Io& io, TrafficSnapJunctionCarCondition& r);
void CopyTrafficSnapJunctionCarCondition(const TrafficSnapJunctionCarCondition* from,
                                         TrafficSnapJunctionCarCondition* to);

struct TrafficSnapJunctionCarInfo
{
    uint32_t dwSize = sizeof(TrafficSnapJunctionCarInfo);
    TrafficCarInfo trafficCar;
};
bool Fields(Io& io, TrafficSnapJunctionCarInfo& r);
void CopyTrafficSnapJunctionCarInfo(const TrafficSnapJunctionCarInfo* from, TrafficSnapJunctionCarInfo* to);

struct TrafficSnapLaneCondition
{
    uint32_t dwSize = sizeof(TrafficSnapLaneCondition);
    int32_t laneNumber = -1;
};
void Fields(Io& io, TrafficSnapLaneCondition& r);
void CopyTrafficSnapLaneCondition(const TrafficSnapLaneCondition* from, TrafficSnapLaneCondition* to);

inline constexpr const char* kLaneDirections[] = {"", "Straight", "Left", "Right", "UTurn"};
using LaneDirection = Named<kLaneDirections>;
inline LaneDirection ParseLaneDirection(const std::string& text)
{
    return LaneDirection::FromName(text);
}

struct TrafficSnapLaneInfo
{
    uint32_t dwSize = sizeof(TrafficSnapLaneInfo);
    uint32_t laneNumber;
    int32_t directionCount;
    LaneDirection directions[8];
    LaneJamState jamState;
    uint32_t largeVehicles;
    uint32_t mediumVehicles;
    uint32_t smallVehicles;
    uint32_t motorcycles;
};
void Fields(Io& io, TrafficSnapLaneInfo& r);
void CopyTrafficSnapLaneInfo(const TrafficSnapLaneInfo* from, TrafficSnapLaneInfo* to);
inline constexpr auto ParseLaneInfo = &ParsePresentRecord<TrafficSnapLaneInfo>;

struct TrafficSnapLightInfo
{
    uint32_t dwSize = sizeof(TrafficSnapLightInfo);
    TrafficLightState straight;
    TrafficLightState left;
    TrafficLightState right;
    TrafficLightState uTurn;
};
void Fields(Io& io, TrafficSnapLightInfo& r);
void CopyTrafficSnapLightInfo(const TrafficSnapLightInfo* from, TrafficSnapLightInfo* to);

struct TrafficSnapLanesState
{
    uint32_t dwSize = sizeof(TrafficSnapLanesState);
    int32_t laneCount;
    TrafficSnapLightInfo lights;
    TrafficSnapLaneInfo lanes[32];  // last: they may be of another version
};
void Fields(Io& io, TrafficSnapLanesState& r);
void CopyTrafficSnapLanesState(const TrafficSnapLanesState* from, TrafficSnapLanesState* to);
inline constexpr auto ParseLanesState = &ParsePresentRecord<TrafficSnapLanesState>;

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

using CReqTrafficSnapGetJunctionCarInfo = Request<"trafficSnap.getJunctionCarInfo", TrafficSnapJunctionCarCondition,
                                                  TrafficSnapJunctionCarInfo, Answer::Result>;
using CReqTrafficSnapQueryLaneInfo =
    Request<"trafficSnap.getLanesState", TrafficSnapLaneCondition, TrafficSnapLanesAnswer, Answer::Result>;
using CReqTrafficSnapRadarInfo =
    Request<"trafficSnap.getDeviceInfo", TrafficSnapDeviceType<"Radar">, TrafficSnapRadarInfo, Answer::Result>;
using CReqTrafficSnapStrobeInfo =
    Request<"trafficSnap.getDeviceInfo", TrafficSnapDeviceType<"Strobe">, TrafficSnapStrobeInfo, Answer::Result>;
using CReqTrafficSnapParkScreenInfo = Request<"trafficSnap.getDeviceInfo", TrafficSnapDeviceType<"ParkScreen">,
                                              TrafficSnapParkScreenInfo, Answer::Result>;

// ---- what changes ----

template <Literal method, Literal notification, class Notice, class In, void (*copy)(const In*, In*), auto... ways>
class TrafficSnapAttach
    : public Untargeted<Attach<method, notification, Notice, In, ObjectAlways, ParamsOptional, PlainRefusal, ways...>>
{
public:
    using IREQ::SetRequestInfo;
    // Takes `in` from a record of any version. Without one no parameters are sent.
    void SetRequestInfo(const RequestInfo& info, const In* param)
    {
        SetRequestInfo(info);
        m_hasParams = param != nullptr;
        this->in = {};
        copy(param, &this->in);
    }

protected:
    // False: the notification is empty. That is no error, but it is not delivered.
    virtual bool Tells(const Value&) const { return true; }

    bool PackParams(Value& root) override { return !m_hasParams || AttachRequest::PackParams(root); }
    bool ParseResult(const Value& packet) override
    {
        const bool pushed = packet["result"].isNull() && packet["method"].asString() == notification.text;
        return (pushed && !Tells(packet["params"])) || AttachRequest::ParseResult(packet);
    }

private:
    bool m_hasParams = true;
};

struct EmptyRecord  // the result of subscribing and of unsubscribing
{
    uint32_t dwSize = sizeof(EmptyRecord);
};
void CopyEmptyRecord(const EmptyRecord* from, EmptyRecord* to);

struct ParkingSpaceDataAttachParam
{
    uint32_t dwSize = sizeof(ParkingSpaceDataAttachParam);
    uint32_t reserved[2];
    uint32_t pictureId;
};
void Fields(Io& io, ParkingSpaceDataAttachParam& r);
void CopyParkingSpaceDataAttachParam(const ParkingSpaceDataAttachParam* from, ParkingSpaceDataAttachParam* to);

struct ParkingSpaceDataDetachParam
{
    uint32_t dwSize = sizeof(ParkingSpaceDataDetachParam);
    uint32_t pictureId;
    void* reserved;
};
void Fields(Io& io, ParkingSpaceDataDetachParam& r);
void CopyParkingSpaceDataDetachParam(const ParkingSpaceDataDetachParam* from, ParkingSpaceDataDetachParam* to);

struct ParkingSpacePicture
{
    uint32_t dwSize = sizeof(ParkingSpacePicture);
    uint32_t length;
    std::string data;  // the picture; empty when the packet is shorter than that
};
void Fields(Io& io, ParkingSpacePicture& r);

class CAttachParkingSpaceData
    : public TrafficSnapAttach<"trafficSnap.attachParkingSpaceData", "client.notifySnapData", ParkingSpacePicture,
                               ParkingSpaceDataAttachParam, CopyParkingSpaceDataAttachParam, Proc::None>
{
protected:
    int OnPacket(const char* buf, int len) override;
    bool ReadNotice(const Value& params) override;

private:
    std::string_view m_packet;  // while it is read
};
using CDetachParkingSpaceData = TrafficSnapRequest<"trafficSnap.detachParkingSpaceData", ParkingSpaceDataDetachParam>;

struct LanesStateAttachParam
{
    uint32_t dwSize = sizeof(LanesStateAttachParam);
    uint32_t reserved;
    int32_t laneNumber = -1;
};
void Fields(Io& io, LanesStateAttachParam& r);
void CopyLanesStateAttachParam(const LanesStateAttachParam* from, LanesStateAttachParam* to);

class CAttachLanesState
    : public TrafficSnapAttach<"trafficSnap.attachLanesState", "client.notifyLanesState", TrafficSnapLanesState,
                               LanesStateAttachParam, CopyLanesStateAttachParam, Proc::None, From<"state">>
{
protected:
    bool Tells(const Value& params) const override { return !params["state"].isNull(); }
};
using CDetachLanesState = TrafficSnapRequest<"trafficSnap.detachLanesState", LanesStateAttachParam>;

struct CarPassInfoAttachParam
{
    uint32_t dwSize = sizeof(CarPassInfoAttachParam);
    uint32_t reserved;
};
void Fields(Io& io, CarPassInfoAttachParam& r);
void CopyCarPassInfoAttachParam(const CarPassInfoAttachParam* from, CarPassInfoAttachParam* to);

inline constexpr const char* kCarPassSizes[] = {"", "Small", "Big"};
using CarPassSize = Named<kCarPassSizes, 0, NoCase>;
using CarPassAction = Named<kMoveStates, 0, NoCase>;

struct CarPassInfo
{
    uint32_t dwSize = sizeof(CarPassInfo);
    int32_t id;
    int32_t laneNumber;
    int32_t roadwayNumber;
    int32_t speed;
    CarPassSize size;
    CarPassAction action;
    DateTimeMs time;
};
void Fields(Io& io, CarPassInfo& r);

class CAttachCarPassInfo
    : public TrafficSnapAttach<"trafficSnap.attachCarPassInfo", "client.notifyCarPassInfo", std::vector<CarPassInfo>,
                               CarPassInfoAttachParam, CopyCarPassInfoAttachParam, Proc::Session, From<"info">,
                               MemoryError>
{
protected:
    bool Tells(const Value& params) const override { return !params.isNull() && params["info"].isArray(); }
};

class CDetachCarPassInfo : public TrafficSnapRequest<"trafficSnap.detachCarPassInfo", CarPassInfoAttachParam>
{
protected:
    bool PackParams(Value& root) override;
};

// ---- control ----

inline constexpr const char* kStrobeOpenTypes[] = {"", "Normal", "Test", "Manual"};
using StrobeOpenType = Named<kStrobeOpenTypes>;

struct OpenStrobeParam
{
    uint32_t dwSize = sizeof(OpenStrobeParam);
    uint32_t reserved;
    char plateNumber[64];
    StrobeOpenType openType;
    int32_t location;
};
void Fields(Io& io, OpenStrobeParam& r);
void CopyOpenStrobeParam(const OpenStrobeParam* from, OpenStrobeParam* to);

struct CloseStrobeParam
{
    uint32_t dwSize = sizeof(CloseStrobeParam);
    uint32_t reserved;
    int32_t location;
};
void Fields(Io& io, CloseStrobeParam& r);
void CopyCloseStrobeParam(const CloseStrobeParam* from, CloseStrobeParam* to);

struct ForbidOpenStrobeParam
{
    uint32_t dwSize = sizeof(ForbidOpenStrobeParam);
    uint32_t reserved;
    int32_t time;
};
void Fields(Io& io, ForbidOpenStrobeParam& r);
void CopyForbidOpenStrobeParam(const ForbidOpenStrobeParam* from, ForbidOpenStrobeParam* to);

struct ForceBreakingParam
{
    uint32_t dwSize = sizeof(ForceBreakingParam);
    uint32_t reserved;
    int32_t laneMask;
    int32_t breakingType;  // of an analysis rule
    BOOL lastRecognized;
};
void Fields(Io& io, ForceBreakingParam& r);
void CopyForceBreakingParam(const ForceBreakingParam* from, ForceBreakingParam* to);

inline constexpr const char* kForcedDirections[] = {"Straight", "TurnLeft", "TurnRight", "U-Turn"};

struct ForceLightStateParam
{
    uint32_t dwSize = sizeof(ForceLightStateParam);
    uint32_t directions;  // a bit for each of kForcedDirections, from bit 0
};
void Fields(Io& io, ForceLightStateParam& r);

struct ParkingSpaceStatusCondition
{
    uint32_t dwSize = sizeof(ParkingSpaceStatusCondition);
    uint32_t reserved[2];
    std::vector<int32_t> lanes;
};
void Fields(Io& io, ParkingSpaceStatusCondition& r);
void CopyParkingSpaceStatusCondition(const ParkingSpaceStatusCondition* from, ParkingSpaceStatusCondition* to);

struct ParkingSpaceStatus
{
    uint32_t dwSize = sizeof(ParkingSpaceStatus);
    int32_t lane;
    uint32_t pictureId;
    TrafficCarInfo trafficCar;
};
void Fields(Io& io, ParkingSpaceStatus& r);
void CopyParkingSpaceStatus(const ParkingSpaceStatus* from, ParkingSpaceStatus* to);

struct ParkingSpaceStatusResult
{
    uint32_t dwSize = sizeof(ParkingSpaceStatusResult);
    std::vector<ParkingSpaceStatus> spaces;
};
void Fields(Io& io, ParkingSpaceStatusResult& r);
void CopyParkingSpaceStatusResult(const ParkingSpaceStatusResult* from, ParkingSpaceStatusResult* to);

inline constexpr const char* kParkingSpaceLightColors[] = {"red", "green"};
using ParkingSpaceLightColor = Named<kParkingSpaceLightColors, 0, NoCase | ElseNothing>;

struct ParkingSpaceLight
{
    uint32_t dwSize = sizeof(ParkingSpaceLight);
    ParkingSpaceLightColor color;
    int32_t state;  // 0 to 2
    Original original;
};
void Fields(Io& io, ParkingSpaceLight& r);
void CopyParkingSpaceLight(const ParkingSpaceLight* from, ParkingSpaceLight* to);

struct ParkingSpaceLightStatus
{
    uint32_t dwSize = sizeof(ParkingSpaceLightStatus);
    int32_t lightCount;  // all lamps; negative: they stay as they are
    int32_t delayTime;
    int32_t keepTime;
    Original original;
    ParkingSpaceLight lights[4];  // last: they may be of another version
};
void Fields(Io& io, ParkingSpaceLightStatus& r);
void CopyParkingSpaceLightStatus(const ParkingSpaceLightStatus* from, ParkingSpaceLightStatus* to);

struct CarPortLightCondition
{
    uint32_t dwSize = sizeof(CarPortLightCondition);
    uint32_t reserved;
};
void Fields(Io& io, CarPortLightCondition& r);  // sends nothing
void CopyCarPortLightCondition(const CarPortLightCondition* from, CarPortLightCondition* to);

struct CarPortLightResult
{
    uint32_t dwSize = sizeof(CarPortLightResult);
    ParkingSpaceLightStatus status;
};
void Fields(Io& io, CarPortLightResult& r);
void CopyCarPortLightResult(const CarPortLightResult* from, CarPortLightResult* to);

struct CarPortLightParam
{
    uint32_t dwSize = sizeof(CarPortLightParam);
    uint32_t reserved;
    ParkingSpaceLightStatus status;
};
void Fields(Io& io, CarPortLightParam& r);
void CopyCarPortLightParam(const CarPortLightParam* from, CarPortLightParam* to);

using CReqForbidOpenStrobe = TrafficSnapRequest<"trafficSnap.forbidOpenStrobe", ForbidOpenStrobeParam>;
using CReqOpenStrobe = Untargeted<Request<"trafficSnap.openStrobe", OpenStrobeParam, None, Answer::Result>>;
using CReqCloseStrobe = TrafficSnapRequest<"trafficSnap.closeStrobe", CloseStrobeParam>;
using CReqForceBreaking = TrafficSnapRequest<"trafficSnap.forceBreaking", ForceBreakingParam>;
using CReqForceLightState = TrafficSnapRequest<"trafficSnap.forceTrafficLightState", ForceLightStateParam>;
using CGetParkingSpaceStatus = TrafficSnapRequest<"trafficSnap.getParkingSpaceStatus", ParkingSpaceStatusCondition,
                                                  ParkingSpaceStatusResult, PlainRefusal | MemoryError>;
using CReqGetCarPortLightStatus = Untargeted<Request<"trafficSnap.getParkingSpaceLightStatus", CarPortLightCondition,
                                                     CarPortLightResult, Answer::Result, ObjectAlways | PlainRefusal>>;
using CReqSetCarPortLightStatus =
    TrafficSnapRequest<"trafficSnap.setParkingSpaceLightStatus", CarPortLightParam, None, PlainRefusal>;

}  // namespace kt::traffic
