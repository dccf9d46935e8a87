// Commands for drones, and what drones report.
#pragma once

#include <optional>
#include <variant>

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/robots/UavFrame.h"

namespace kt::robots {

// ---- commands ----

// Those with a remark are messages of their own and no steps of a mission; each of the others has a class below.
enum class UavCommandType : int32_t
{
    Unknown = -1,
    TakeOff,
    LoiterUnlimit,
    ReturnToLaunch,
    Land,
    ConditionYaw,
    ChangeSpeed,
    SetHome,
    FlightTermination,
    MissionStart,
    ComponentArmDisarm,
    RebootShutdown,
    SetRelay,
    RepeatRelay,
    FenceEnable,
    MountConfigure,  // the mode, an integer
    GetHomePosition,
    ImageStartCapture,
    ImageStopCapture,
    VideoStartCapture,
    VideoStopCapture,
    Waypoint,
    LoiterTurns,
    LoiterTime,
    SplineWaypoint,
    GuidedEnable,
    Jump,
    GuideLimits,
    ConditionDelay,
    ConditionDistance,
    SetRoi,
    DigicamControl,
    DoMountControl,
    SetCAMTriggDist,
    SetMode,     // a flight mode, an integer
    GuidedGoto,  // latitude, longitude, altitude as floats
    MissionPause,
    MissionStop,
    LoadControl,
    RcOverride,  // UAV_RC_OVERRIDE_PARAM
    Heartbeat,   // UAV_HEARTBEAT_PARAM
};

union UavValue
{
    int32_t n;
    uint32_t u;
    float f;
};

// What the values mean, and which of them are floats, depends on the command's type.
struct UAV_COMMAND_PARAM
{
    int32_t nTargetSystem;
    int32_t nTargetComponent;
    int32_t nConfirmation;
    int32_t nReserved;
    UavValue values[7];
};

struct UAV_COMMAND_LONG
{
    static constexpr UavMessage kMessage{76, 33};
    float fParam[7];
    int32_t nCommand;
    int32_t nTargetSystem;
    int32_t nTargetComponent;
    int32_t nConfirmation;
};
void Layout(UavPayload& at, UAV_COMMAND_LONG& r);

struct UAV_RC_OVERRIDE_PARAM
{
    static constexpr UavMessage kMessage{70, 38};
    uint16_t wChannels[18];
    uint8_t nTargetSystem;
    uint8_t nTargetComponent;
};
void Layout(UavPayload& at, UAV_RC_OVERRIDE_PARAM& r);

struct UAV_HEARTBEAT_PARAM
{
    static constexpr UavMessage kMessage{0, 9};
    uint32_t nCustomMode;
    uint8_t nVehicleType;
    uint8_t nAutopilot;
    uint8_t nBaseMode;
    uint8_t nSystemStatus;
    uint8_t nVersion;
};
void Layout(UavPayload& at, UAV_HEARTBEAT_PARAM& r);

// One step of a mission.
struct UAV_MISSION_ITEM
{
    static constexpr UavMessage kMessage{39, 37};
    float fParam[7];
    int32_t nSeq;
    int32_t nCommand;
    int32_t nTargetSystem;
    int32_t nTargetComponent;
    int32_t nFrame;
    int32_t nCurrent;
    int32_t nAutoContinue;
};
void Layout(UavPayload& at, UAV_MISSION_ITEM& r);
UAV_MISSION_ITEM MakeMissionItem(const UAV_COMMAND_LONG& command);

// Which of a message's seven parameters carries a value of the record, and in what way.
struct UavSlot
{
    enum Kind : uint8_t
    {
        Float,
        Int,
        Resolution,  // 5: 0.3 megapixels, 17: 1.3, 255: none of these
        Guided,      // 1: on
        RoiMode,     // 0 to 3
        Load,        // a load's type, 0 to 7; what follows depends on it
    };

    uint8_t param;  // from 1; 0: no value
    Kind kind;
};
template <uint8_t param>
inline constexpr UavSlot AsFloat{param, UavSlot::Float};
template <uint8_t param>
inline constexpr UavSlot AsInt{param, UavSlot::Int};
template <uint8_t param>
inline constexpr UavSlot AsResolution{param, UavSlot::Resolution};
template <uint8_t param>
inline constexpr UavSlot AsGuided{param, UavSlot::Guided};
template <uint8_t param>
inline constexpr UavSlot AsRoiMode{param, UavSlot::RoiMode};
template <uint8_t param>
inline constexpr UavSlot AsLoad{param, UavSlot::Load};

struct UavCommandRow
{
    UavCommandType type;
    int32_t command;   // the drone's number for it
    UavSlot slots[7];  // in the order of the record's values
};

// A command with its record, which it turns into the form that all commands travel in, and back.
class CUAVCommand
{
public:
    explicit CUAVCommand(const UavCommandRow& row) : m_row(&row) {}
    UavCommandType GetType() const { return m_row->type; }
    void SetParam(const UAV_COMMAND_PARAM& param) { m_param = param; }
    const UAV_COMMAND_PARAM& GetParam() const { return m_param; }

    UAV_COMMAND_LONG Pack() const;
    bool Unpack(const UAV_COMMAND_LONG& command);  // false: a load that is not known; the record stays

private:
    const UavCommandRow* m_row;
    UAV_COMMAND_PARAM m_param{};
};

template <UavCommandType type, int32_t command, UavSlot... slots>
struct UavCommandOf : CUAVCommand
{
    static constexpr UavCommandRow kRow{type, command, {slots...}};
    UavCommandOf() : CUAVCommand(kRow) {}
};

// The comment above each command names its values in their order.

// Pitch, yaw, latitude, longitude, altitude.
using CUAVCmdTakeOff =
    UavCommandOf<UavCommandType::TakeOff, 22, AsFloat<1>, AsFloat<4>, AsFloat<5>, AsFloat<6>, AsFloat<7>>;
// Radius, yaw, latitude, longitude, altitude.
using CUAVCmdLoiterUnlimit =
    UavCommandOf<UavCommandType::LoiterUnlimit, 17, AsFloat<3>, AsFloat<4>, AsFloat<5>, AsFloat<6>, AsFloat<7>>;
using CUAVCmdReturnToLaunch = UavCommandOf<UavCommandType::ReturnToLaunch, 20>;
// Yaw, latitude, longitude, altitude.
using CUAVCmdLand = UavCommandOf<UavCommandType::Land, 21, AsFloat<4>, AsFloat<5>, AsFloat<6>, AsFloat<7>>;
// Target angle, angular speed, direction, relative or absolute.
using CUAVCmdConditionYaw =
    UavCommandOf<UavCommandType::ConditionYaw, 115, AsFloat<1>, AsFloat<2>, AsFloat<3>, AsFloat<4>>;
// Speed type, speed, throttle.
using CUAVCmdChangeSpeed = UavCommandOf<UavCommandType::ChangeSpeed, 178, AsFloat<1>, AsFloat<2>, AsFloat<3>>;
// Use current position (1) or the given one, latitude, longitude, altitude.
using CUAVCmdSetHome = UavCommandOf<UavCommandType::SetHome, 179, AsInt<1>, AsFloat<5>, AsFloat<6>, AsFloat<7>>;
// Terminate when above 0.5.
using CUAVCmdFlightTermination = UavCommandOf<UavCommandType::FlightTermination, 185, AsFloat<1>>;
// First and last mission item.
using CUAVCmdMissionStart = UavCommandOf<UavCommandType::MissionStart, 300, AsInt<1>, AsInt<2>>;
// 1 arm, 0 disarm.
using CUAVCmdComponentArmDiarm = UavCommandOf<UavCommandType::ComponentArmDisarm, 400, AsInt<1>>;
// Two actions.
using CUAVCmdRebootShutdown = UavCommandOf<UavCommandType::RebootShutdown, 248, AsInt<1>, AsInt<2>>;
// Relay number, setting.
using CUAVCmdSetRelay = UavCommandOf<UavCommandType::SetRelay, 181, AsInt<1>, AsInt<2>>;
// Relay number, cycle count, cycle time.
using CUAVCmdRepetRelay = UavCommandOf<UavCommandType::RepeatRelay, 182, AsInt<1>, AsInt<2>, AsInt<3>>;
// Fence setting.
using CUAVCmdFenceEnable = UavCommandOf<UavCommandType::FenceEnable, 207, AsInt<1>>;
using CUAVCmdGetHomePosition = UavCommandOf<UavCommandType::GetHomePosition, 410>;
// Interval, image count, resolution, width, height, camera id.
using CUAVCmdImageStartCapture = UavCommandOf<UavCommandType::ImageStartCapture, 2000, AsInt<1>, AsInt<2>,
                                              AsResolution<3>, AsInt<4>, AsInt<5>, AsInt<6>>;
using CUAVCmdImageStopCapture = UavCommandOf<UavCommandType::ImageStopCapture, 2001, AsInt<1>>;
// Camera id, frame rate, resolution, width, height.
using CUAVCmdVideoStartCapture =
    UavCommandOf<UavCommandType::VideoStartCapture, 2500, AsInt<1>, AsInt<2>, AsResolution<3>, AsInt<4>, AsInt<5>>;
using CUAVCmdVideoStopCapture = UavCommandOf<UavCommandType::VideoStopCapture, 2501, AsInt<1>>;
// Hold time, acceptance radius, latitude, longitude, altitude.
using CUAVCmdWaypoint =
    UavCommandOf<UavCommandType::Waypoint, 16, AsInt<1>, AsFloat<2>, AsFloat<5>, AsFloat<6>, AsFloat<7>>;
// Turns, radius, latitude, longitude, altitude.
using CUAVCmdLoiterTurns =
    UavCommandOf<UavCommandType::LoiterTurns, 18, AsInt<1>, AsFloat<3>, AsFloat<5>, AsFloat<6>, AsFloat<7>>;
// Time, radius, latitude, longitude, altitude.
using CUAVCmdLoiterTime =
    UavCommandOf<UavCommandType::LoiterTime, 19, AsInt<1>, AsFloat<3>, AsFloat<5>, AsFloat<6>, AsFloat<7>>;
// Hold time, latitude, longitude, altitude.
using CUAVCmdSplineWaypoint =
    UavCommandOf<UavCommandType::SplineWaypoint, 82, AsInt<1>, AsFloat<5>, AsFloat<6>, AsFloat<7>>;
// Guided mode on or off.
using CUAVCmdCuidedEnable = UavCommandOf<UavCommandType::GuidedEnable, 92, AsGuided<1>>;
// Item number, repeat count.
using CUAVCmdJump = UavCommandOf<UavCommandType::Jump, 177, AsInt<1>, AsInt<2>>;
// Timeout, minimum altitude, maximum altitude, horizontal limit.
using CUAVCmdGuideLimits = UavCommandOf<UavCommandType::GuideLimits, 222, AsInt<1>, AsFloat<2>, AsFloat<3>, AsFloat<4>>;
// Delay.
using CUAVCmdConditionDelay = UavCommandOf<UavCommandType::ConditionDelay, 112, AsInt<1>>;
// Distance.
using CUAVCmdConditionDistance = UavCommandOf<UavCommandType::ConditionDistance, 114, AsFloat<1>>;
// Region-of-interest mode, item or target id, region index.
using CUAVCmdSetRoi = UavCommandOf<UavCommandType::SetRoi, 201, AsRoiMode<1>, AsInt<2>, AsInt<3>>;
using CUAVCmdDigicamControl = UavCommandOf<UavCommandType::DigicamControl, 203>;
// Pitch, roll.
using CUAVCmdDoMountControl = UavCommandOf<UavCommandType::DoMountControl, 205, AsFloat<1>, AsFloat<2>>;
// Trigger distance.
using CUAVCmdSetCAMTriggDist = UavCommandOf<UavCommandType::SetCAMTriggDist, 206, AsFloat<1>>;
using CUAVCmdMissionPause = UavCommandOf<UavCommandType::MissionPause, 320>;
using CUAVCmdMissionStop = UavCommandOf<UavCommandType::MissionStop, 321>;
// The load's type; then for 1 a float, for 2, 4 and 5 an integer, for 6 and 7 two.
using CUAVCmdLoadControl = UavCommandOf<UavCommandType::LoadControl, 199, AsLoad<1>>;

UavCommandType ConvertCommandToType(int command);
// None for a type or a number without a class.
std::optional<CUAVCommand> CreateUAVCommand(UavCommandType type);
std::optional<CUAVCommand> CreateUAVCommandByParam(UavCommandType type, const UAV_COMMAND_PARAM& param);
std::optional<CUAVCommand> CreateUAVCommandByLong(const UAV_COMMAND_LONG& command);

class CReqUAVCommand : public UavFrameRequest
{
public:
    explicit CReqUAVCommand(UavCommandType type) : UavFrameRequest("uavService.command"), m_type(type) {}
    // False when the command has no such parameters; the request then carries no frame.
    bool SetParam(const UAV_COMMAND_PARAM& param);
    bool SetParam(const UAV_RC_OVERRIDE_PARAM& param);
    bool SetParam(const UAV_HEARTBEAT_PARAM& param);

private:
    const UavCommandType m_type;
};

// ---- reports ----

using UavVehicleType = int32_t;   // 0 to 27: 1 fixed wing, 2 four rotors, 10 on the ground, 13 six rotors
using UavFlightMode = int32_t;    // the drone's own mode, plus 0, 100, 200 or 300 for those four; 0: not known
using UavSystemStatus = int32_t;  // 0 to 7
using UavSeverity = int32_t;      // 0 to 7

UavFlightMode ConvertCustomModeToFlightMode(UavVehicleType vehicleType, int customMode);
int ConvertFlightModeToCustomMode(UavFlightMode flightMode);

struct NET_UAV_HEARTBEAT
{
    UavFlightMode emFlightMode;
    UavVehicleType emVehicleType;
    UavSystemStatus emSystemStatus;
    int32_t bArmed;
    int32_t bManualInput;
    int32_t bHardwareInLoop;
    int32_t bStabilize;
    int32_t bGuided;
    int32_t bAuto;
    int32_t bTest;
};
void Decode(const UavPayload& at, NET_UAV_HEARTBEAT& r);

struct UavSensor
{
    int32_t nSensor;  // from 1
    int32_t bEnabled;
    int32_t bHealthy;
};

struct NET_UAV_SYS_STATUS
{
    int32_t nSensorCount;
    UavSensor stuSensors[32];
    int32_t nVoltage;  // mV
    int32_t nCurrent;  // 10 mA
    int32_t nErrorsA;
    int32_t nErrorsB;
    int32_t nErrorsC;
    int32_t nBatteryRemaining;  // percent
};
void Decode(const UavPayload& at, NET_UAV_SYS_STATUS& r);

struct NET_UAV_SYS_TIME
{
    QX_DateTimeEx stuTime;
    int32_t nBootTime;  // ms
};
void Decode(const UavPayload& at, NET_UAV_SYS_TIME& r);

struct NET_UAV_GPS_RAW
{
    int32_t nHorizontalDilution;
    int32_t nGroundSpeed;
    int32_t nSatellites;
    int32_t nVerticalDilution;
    int32_t nCourse;
    int32_t nFixType;
};
void Decode(const UavPayload& at, NET_UAV_GPS_RAW& r);

struct UavSatellite
{
    int32_t bUsed;
    int32_t nPRN;
    int32_t nElevation;
    int32_t nAzimuth;
    int32_t nSignalToNoise;
};

struct NET_UAV_GPS_STATUS
{
    int32_t nVisible;
    UavSatellite stuSatellites[20];
};
void Decode(const UavPayload& at, NET_UAV_GPS_STATUS& r);

struct NET_UAV_ATTITUDE  // degrees
{
    float fRoll;
    float fPitch;
    float fYaw;
};
void Decode(const UavPayload& at, NET_UAV_ATTITUDE& r);

struct NET_UAV_GLOBAL_POSITION
{
    float fLatitude;
    float fLongitude;
    int32_t nAltitude;          // cm
    int32_t nRelativeAltitude;  // cm
    int32_t nVelocity[3];
    int32_t nBootTime;
    int32_t nHeading;
};
void Decode(const UavPayload& at, NET_UAV_GLOBAL_POSITION& r);

struct NET_UAV_MISSION_CURRENT
{
    int32_t nSeq;
};
void Decode(const UavPayload& at, NET_UAV_MISSION_CURRENT& r);

struct NET_UAV_MISSION_REACHED
{
    int32_t nSeq;
};
void Decode(const UavPayload& at, NET_UAV_MISSION_REACHED& r);

struct NET_UAV_RC_CHANNELS
{
    int32_t nSignalStrength;
};
void Decode(const UavPayload& at, NET_UAV_RC_CHANNELS& r);

struct NET_UAV_VFR_HUD
{
    float fGroundSpeed;
    float fAltitude;
    float fClimbRate;
};
void Decode(const UavPayload& at, NET_UAV_VFR_HUD& r);

struct NET_UAV_STATUSTEXT
{
    UavSeverity emSeverity;
    char szText[64];
};
void Decode(const UavPayload& at, NET_UAV_STATUSTEXT& r);

struct NET_UAV_COMMAND_ACK
{
    uint16_t wCommand;
    uint8_t nResult;
};
void Decode(const UavPayload& at, NET_UAV_COMMAND_ACK& r);

struct NET_UAV_BATTERY_STATUS
{
    int32_t nValues[25];
};
void Decode(const UavPayload& at, NET_UAV_BATTERY_STATUS& r);

struct NET_UAV_MOUNT_STATUS
{
    float fAngles[3];
    int32_t nValues[3];
};
void Decode(const UavPayload& at, NET_UAV_MOUNT_STATUS& r);

struct NET_UAV_HOME_POSITION
{
    float fLatitude;
    float fLongitude;
    int32_t nAltitude;  // cm
    float fPosition[3];
    float fApproach[3];
};
void Decode(const UavPayload& at, NET_UAV_HOME_POSITION& r);

enum class UavInfoType : int32_t
{
    NoRecord,
    Heartbeat,
    SysStatus,
    GpsStatus,
    Attitude,
    RcChannels,
    VfrHud,
    StatusText,
    GlobalPosition,
    GpsRaw,
    SysTime,
    MissionCurrent,
    MountStatus,
    HomePosition,
    MissionReached,
    CommandAck,
    BatteryStatus,
};

struct NET_UAV_INFO
{
    UavInfoType emType;
    const void* pInfo;  // the record of the report of that type
    int32_t nInfoSize;

    template <class Report>
    const typename Report::Record* As() const  // info.As<CUAVHeartBeat>(); null when it is another report
    {
        return emType == Report::kType ? static_cast<const typename Report::Record*>(pInfo) : nullptr;
    }
};

// A report: the id of its message, its type, and the record that it holds.
template <int32_t messageId, UavInfoType type, class Decoded>
class UavReport
{
public:
    using Record = Decoded;
    static constexpr int32_t kMessageId = messageId;
    static constexpr UavInfoType kType = type;

    NET_UAV_INFO Unpack([[maybe_unused]] const UavPayload& payload)
    {
        if constexpr (std::is_same_v<Record, None>) {
            return {};
        } else {
            Decode(payload, m_record = {});
            return {type, &m_record, sizeof(Record)};
        }
    }

private:
    Record m_record{};
};

using CUAVRallyPoint = UavReport<175, UavInfoType::NoRecord, None>;
using CUAVHeartBeat = UavReport<0, UavInfoType::Heartbeat, NET_UAV_HEARTBEAT>;
using CUAVSysStatus = UavReport<1, UavInfoType::SysStatus, NET_UAV_SYS_STATUS>;
using CUAVGPStatus = UavReport<25, UavInfoType::GpsStatus, NET_UAV_GPS_STATUS>;
using CUAVAttitude = UavReport<30, UavInfoType::Attitude, NET_UAV_ATTITUDE>;
using CUAVRCChannels = UavReport<65, UavInfoType::RcChannels, NET_UAV_RC_CHANNELS>;
using CUAVVFRHUD = UavReport<74, UavInfoType::VfrHud, NET_UAV_VFR_HUD>;
using CUAVStatusText = UavReport<253, UavInfoType::StatusText, NET_UAV_STATUSTEXT>;
using CUAVGPSData = UavReport<33, UavInfoType::GlobalPosition, NET_UAV_GLOBAL_POSITION>;
using CUAVGPSRaw = UavReport<24, UavInfoType::GpsRaw, NET_UAV_GPS_RAW>;
using CUAVSYSTime = UavReport<2, UavInfoType::SysTime, NET_UAV_SYS_TIME>;
using CUAVMissonCurrent = UavReport<42, UavInfoType::MissionCurrent, NET_UAV_MISSION_CURRENT>;
using CUAVMountStatus = UavReport<158, UavInfoType::MountStatus, NET_UAV_MOUNT_STATUS>;
using CUAVHomePosition = UavReport<242, UavInfoType::HomePosition, NET_UAV_HOME_POSITION>;
using CUAVMissonReached = UavReport<46, UavInfoType::MissionReached, NET_UAV_MISSION_REACHED>;
using CUAVCommandAck = UavReport<77, UavInfoType::CommandAck, NET_UAV_COMMAND_ACK>;
using CUAVBatteryStatus = UavReport<147, UavInfoType::BatteryStatus, NET_UAV_BATTERY_STATUS>;

class CReqNotifyUAVInfo : public UavFrameNotification
{
public:
    CReqNotifyUAVInfo() : UavFrameNotification("client.notifyUAVInfo") {}
    // The bytes behind the text. False: they are damaged or no known report; the last report stays.
    bool ParseNotifyData(const char* data, int length);
    const NET_UAV_INFO& GetUAVInfo() const { return m_info; }  // its record lives until the next report

private:
    std::variant<CUAVRallyPoint, CUAVHeartBeat, CUAVSysStatus, CUAVGPStatus, CUAVAttitude, CUAVRCChannels, CUAVVFRHUD,
                 CUAVStatusText, CUAVGPSData, CUAVGPSRaw, CUAVSYSTime, CUAVMissonCurrent, CUAVMountStatus,
                 CUAVHomePosition, CUAVMissonReached, CUAVCommandAck, CUAVBatteryStatus>
        m_report;
    NET_UAV_INFO m_info{};
};

}  // namespace kt::robots
