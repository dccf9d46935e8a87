// Mobile robots.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

inline constexpr const char* kRobotParts[] = {
    "",    "Motor", "Lidar", "IMU",   "DMCamera", "MCU",       "PartialDischarge", "Camera",
    "TOF", "Can",   "Light", "Voice", "I2C",      "MCUConfig", "TransportStation", "Wifi"};
using RobotPart = Named<kRobotParts>;

struct RobotFault
{
    RobotPart emDev;
    int32_t nMotorModule;  // -1: not known, like the modules of the DM camera, the camera and the lidar
    int32_t nMotorReason;
    int32_t nLidarReason;
    int32_t nIMUReason;
    int32_t nDMCameraModule;
    int32_t nDMCameraReason;
    int32_t nMCUModule;
    int32_t nMCUReason;
    int32_t nPartialDischargeReason;
    int32_t nCameraModule;
    int32_t nCameraReason;
    int32_t nLidarModule;
    int32_t nTOFModule;
    int32_t nTOFReason;
    int32_t nCanModule;
    int32_t nCanReason;
    int32_t nLightReason;
    int32_t nLightModule;
    int32_t nVoiceReason;
    int32_t nVoiceModule;
    int32_t nI2CReason;
    int32_t nI2CModule;
    int32_t nMCUConfigReason;
    int32_t nReserved;
    int32_t nTransportStationReason;
    int32_t nTransportStationModule;
    int32_t nWifiReason;
    int32_t nWifiModule;
};

struct ErrorNumber
{
    uint8_t byParts[6];
    uint16_t wNumber;
};
void Convert(Io& at, ErrorNumber& error);  // one number, its highest byte first

struct ErrorReport
{
    int32_t nLevel;
    int32_t nClass;
    int32_t nNumber;
};
void Convert(Io& at, ErrorReport& error);  // one number

inline constexpr const char* kRobotCameraAbnormalReasons[] = {"", "Disconnected", "Restart", "DevNotFound",
                                                              "SecurityDogNotFound"};
using RobotCameraAbnormalReason = Named<kRobotCameraAbnormalReasons>;

struct RobotCameraAbnormalEventInfo : StreamEvent, WithPts
{
    RobotCameraAbnormalReason emReason;
    uint8_t byReserved[508];
};
static_assert(sizeof(RobotCameraAbnormalEventInfo) == 568);
void Fields(Io& io, RobotCameraAbnormalEventInfo& r);

// RobotForkBlocked, RobotUntrack
struct RobotForkBlockedEventInfo : ActionEvent
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(RobotForkBlockedEventInfo) == 1064);

struct RobotInElevatorEventInfo : StreamEvent
{
    int32_t bConfirm;
    char szID[16];
    char szDestination[32];
    uint8_t byReserved[1024];
};
static_assert(sizeof(RobotInElevatorEventInfo) == 1120);
void Fields(Io& io, RobotInElevatorEventInfo& r);

inline constexpr const char* kCorrectLocationStatuses[] = {"", "RelocationStart", "RelocationSucceed",
                                                           "RelocationFailed"};
using CorrectLocationStatus = Named<kCorrectLocationStatuses>;

struct CorrectLocationEventInfo : ActionEvent
{
    CorrectLocationStatus emStatus;
    uint8_t byReserved[1020];
};
static_assert(sizeof(CorrectLocationEventInfo) == 1064);
void Fields(Io& io, CorrectLocationEventInfo& r);

struct RobotSlipEventInfo : ActionEvent, WithPts
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(RobotSlipEventInfo) == 1072);

struct RobotLoadHeightAlarmEventInfo : ActionEvent, WithPts
{
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotLoadHeightAlarmEventInfo) == 560);

struct RobotEmergencyStopExEventInfo : ActionEvent, WithPts
{
    int32_t nPosition[2];
    int32_t nType;
    uint8_t byReserved[508];
};
static_assert(sizeof(RobotEmergencyStopExEventInfo) == 568);
void Fields(Io& io, RobotEmergencyStopExEventInfo& r);

inline constexpr const char* kRobotCollisionDirections[] = {"", "front", "back", "left", "right"};
using RobotCollisionDirection = Named<kRobotCollisionDirections>;

struct RobotCollisionEventInfo : ActionEvent, WithPts
{
    int32_t nPosition[2];
    RobotCollisionDirection emDirection;
    uint8_t byReserved[508];
};
static_assert(sizeof(RobotCollisionEventInfo) == 568);
void Fields(Io& io, RobotCollisionEventInfo& r);

// RobotFallenDown, RobotWrong2DCode, RobotYawException, RobotBrake
struct RobotFallenDownEventInfo : ActionEvent, WithPts
{
    int32_t nPosition[2];
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotFallenDownEventInfo) == 568);
void Fields(Io& io, RobotFallenDownEventInfo& r);

struct RobotUnrecognized2DCodeEventInfo : ActionEvent, WithPts
{
    int32_t nPosition[2];
    char szId[32];
    uint8_t byReserved[480];
};
static_assert(sizeof(RobotUnrecognized2DCodeEventInfo) == 568);
void Fields(Io& io, RobotUnrecognized2DCodeEventInfo& r);

inline constexpr const char* kBlockedDirections[] = {"Unknow", "Front", "Back"};
using BlockedDirection = Named<kBlockedDirections>;

struct RobotRoadBlockedEventInfo : ActionEvent, WithPts
{
    int32_t nPosition[2];
    int32_t nBlockPosition[2];
    int32_t nBlockSize[3];
    BlockedDirection emDirection;
    char szDev[32];
    int32_t nModule;
    uint8_t byReserved[476];
};
static_assert(sizeof(RobotRoadBlockedEventInfo) == 592);
void Fields(Io& io, RobotRoadBlockedEventInfo& r);

struct RobotFaultEventInfo : ActionEvent, WithPts
{
    int32_t nPosition[2];
    RobotFault stuFault;
    uint32_t nVersion;
    ErrorNumber stuErrorNo;
    int32_t nFaultLevel;
    char szReMarks[128];
    uint8_t byReserved[276];
};
static_assert(sizeof(RobotFaultEventInfo) == 592);
void Fields(Io& io, RobotFaultEventInfo& r);

struct RobotOverloadEventInfo : ActionEvent, WithPts
{
    int32_t nPosition[2];
    int32_t nTaskId;
    int32_t nOverload;
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotOverloadEventInfo) == 576);
void Fields(Io& io, RobotOverloadEventInfo& r);

// RobotLoadTimeout, RobotUnLoadTimeout
struct RobotLoadTimeoutEventInfo : ActionEvent, WithPts
{
    int32_t nPosition[2];
    char szTaskId[64];
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotLoadTimeoutEventInfo) == 632);
void Fields(Io& io, RobotLoadTimeoutEventInfo& r);

struct RobotEmergencyStopEventInfo : ActionEvent, WithPts
{
    int32_t nPosition[2];
    PlusOneUpTo<1> emType;
    int32_t bPressed;
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotEmergencyStopEventInfo) == 576);
void Fields(Io& io, RobotEmergencyStopEventInfo& r);

inline constexpr const char* kRobotPathPlanFailedReasons[] = {"", "Stuck", "Unreachable"};
using RobotPathPlanFailedReason = Named<kRobotPathPlanFailedReasons>;

struct RobotPathPlanFailedEventInfo : ActionEvent, WithPts
{
    int32_t nPosition[2];
    RobotPathPlanFailedReason emReason;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotPathPlanFailedEventInfo) == 576);
void Fields(Io& io, RobotPathPlanFailedEventInfo& r);

struct RobotDerailmentEventInfo : ActionEvent, WithPts
{
    int32_t nPosition[2];
    uint32_t nReason;
    char szId[32];
    uint8_t byReserved[484];
};
static_assert(sizeof(RobotDerailmentEventInfo) == 576);
void Fields(Io& io, RobotDerailmentEventInfo& r);

inline constexpr const char* kRobotPreventFallingDirections[] = {"", "front", "back"};
using RobotPreventFallingDirection = Named<kRobotPreventFallingDirections>;

struct RobotPreventFallingEventInfo : ActionEvent, WithPts
{
    int32_t nPosition[2];
    RobotPreventFallingDirection emDirection;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotPreventFallingEventInfo) == 576);
void Fields(Io& io, RobotPreventFallingEventInfo& r);

struct RobotLocationExceptionEventInfo : ActionEvent, WithPts
{
    int32_t nPosition[2];
    int32_t nReason;
    uint8_t byReserved[500];
};
static_assert(sizeof(RobotLocationExceptionEventInfo) == 560);
void Fields(Io& io, RobotLocationExceptionEventInfo& r);

inline constexpr const char* kRobotMapUpdateStates[] = {
    "",          "Downloading", "DownloadFailed",   "Upgrading",    "Failed",
    "Succeeded", "FileUnmatch", "MapFileNotExists", "MapContentErr"};
using RobotMapUpdateState = Named<kRobotMapUpdateStates>;

struct RobotMapUpdateEventInfo : ActionEvent, WithName<32>, WithPts
{
    RobotMapUpdateState emState;
    uint32_t nProgress;
    char szVersion[8];
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotMapUpdateEventInfo) == 608);
void Fields(Io& io, RobotMapUpdateEventInfo& r);

inline constexpr const char* kRobotManualInterventionReasons[] = {"",
                                                                  "ShelfMisMatch",
                                                                  "ShelfLableNotFound",
                                                                  "ShelfOverShifting",
                                                                  "CollisionOcurred",
                                                                  "NavDerailment",
                                                                  "EmergencyStop",
                                                                  "MotorUninit",
                                                                  "RobotDockFailed",
                                                                  "RobotUntrack"};
using RobotManualInterventionReason = Named<kRobotManualInterventionReasons>;

struct RobotManualInterventionEventInfo : ActionEvent, WithPts
{
    char szTaskId[64];
    RobotManualInterventionReason emReason;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotManualInterventionEventInfo) == 632);
void Fields(Io& io, RobotManualInterventionEventInfo& r);

inline constexpr const char* kRobotLocalMapUploadStates[] = {"", "Uploading", "UploadFailed", "Succeeded"};
using RobotLocalMapUploadState = Named<kRobotLocalMapUploadStates>;

struct RobotLocalMapUploadEventInfo : ActionEvent, WithPts
{
    RobotLocalMapUploadState emState;
    uint32_t nProgress;
    uint8_t byReserved[520];
};
static_assert(sizeof(RobotLocalMapUploadEventInfo) == 576);
void Fields(Io& io, RobotLocalMapUploadEventInfo& r);

inline constexpr const char* kRobotShelfErrors[] = {
    "", "MisMatch", "LableNotFound", "OverShifting", "AdjustFailed", "AngleOverShifting"};
using RobotShelfError = Named<kRobotShelfErrors>;

struct RobotShelfErrorEventInfo : ActionEvent, WithPts
{
    RobotShelfError emError;
    uint32_t nShelfTranslation;
    char szShelfNo[64];
    uint32_t nShelfRotation;
    char szId[32];
    int32_t nShelfCoordinates[2];
    int32_t nShelfTargetAngle;
    uint8_t byReserved[400];
};
static_assert(sizeof(RobotShelfErrorEventInfo) == 568);
void Fields(Io& io, RobotShelfErrorEventInfo& r);

inline constexpr const char* kRobotSensorFaults[] = {"", "ImuHop", "ImuNonPeroidic", "WheelEncoderHop",
                                                     "WheelEncoderNonPeroidic"};
using RobotSensorFault = Named<kRobotSensorFaults>;

struct RobotSensorErrorEventInfo : ActionEvent, WithPts
{
    RobotSensorFault emError;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotSensorErrorEventInfo) == 568);
void Fields(Io& io, RobotSensorErrorEventInfo& r);

struct RobotMotorUninitEventInfo : ActionEvent, WithPts
{
    uint8_t byReserved[520];
};
static_assert(sizeof(RobotMotorUninitEventInfo) == 568);

inline constexpr int32_t kUpgradeErrors[] = {0x0,    0x100,  0x101,  0x102,  0x103,  0x104,  0x105,  0x106,  0x107,
                                             0x108,  0x109,  0x205,  0x206,  0x209,  0x210,  0x211,  0x3800, 0x3801,
                                             0x3802, 0x3803, 0x3804, 0x3805, 0x3806, 0x4000, 0x4001, 0x4002, 0x4003,
                                             0x4004, 0x4005, 0x4006, 0x4007, 0x4008, 0x4009, 0x4010, 0x4011};
using UpgradeError = int32_t;  // the position of the device's number in this table

struct RobotUpgraderFailEventInfo : ActionEvent, WithPts
{
    int32_t nType;
    UpgradeError emErrCode;
    uint8_t byReserved[520];
};
static_assert(sizeof(RobotUpgraderFailEventInfo) == 576);
void Fields(Io& io, RobotUpgraderFailEventInfo& r);

inline constexpr const char* kRobotChargingFaults[] = {"",
                                                       "OverCurrent",
                                                       "UnderCurrent",
                                                       "OverVoltage",
                                                       "UnderVoltage",
                                                       "QuantityNotChange",
                                                       "StationCanotConnected",
                                                       "OverTemp",
                                                       "UnderTemp",
                                                       "WirelessChargingAbnormal"};
using RobotChargingFault = Named<kRobotChargingFaults>;

struct RobotChargingErrorEventInfo : ActionEvent, WithPts
{
    RobotChargingFault emError;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotChargingErrorEventInfo) == 568);
void Fields(Io& io, RobotChargingErrorEventInfo& r);

inline constexpr const char* kStationChargingFaults[] = {"", "OverCurrent", "UnderCurrent", "OverVoltage",
                                                         "UnderVoltage"};
using StationChargingFault = Named<kStationChargingFaults>;

struct RobotStationChargingErrorEventInfo : ActionEvent, WithPts
{
    StationChargingFault emError;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotStationChargingErrorEventInfo) == 568);
void Fields(Io& io, RobotStationChargingErrorEventInfo& r);

struct RobotErrorReportEventInfo : ActionEvent, WithPts
{
    ErrorReport stuErrorInfo;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotErrorReportEventInfo) == 576);
void Fields(Io& io, RobotErrorReportEventInfo& r);

struct RobotDoorControlRequestEventInfo : StreamEvent
{
    OpenOrClose emType;
    char szDoorId[32];
    uint8_t byReserved[988];
};
static_assert(sizeof(RobotDoorControlRequestEventInfo) == 1068);
void Fields(Io& io, RobotDoorControlRequestEventInfo& r);

inline constexpr const char* kRoomDoorCommands[] = {"", "OpenDoor", "CloseDoor"};
using RoomDoorCommand = Named<kRoomDoorCommands>;

struct FailedToControlChargingRoomDoorEventInfo : ActionEvent
{
    int32_t nDataIndex;
    RoomDoorCommand emType;
    char szDoorId[32];
    uint8_t byReserved[992];
};
static_assert(sizeof(FailedToControlChargingRoomDoorEventInfo) == 1072);
void Fields(Io& io, FailedToControlChargingRoomDoorEventInfo& r);

inline constexpr const char* kRobot2DCodeAbnormalReasons[] = {"", "Invalid2DCode", "Blur2DCode", "DistanceError",
                                                              "AngleError"};
using Robot2DCodeAbnormalReason = Named<kRobot2DCodeAbnormalReasons>;

using BadCodeLevel = int32_t;  // 0 to 2

struct Robot2DCodeAbnormalEventInfo : ActionEvent
{
    int32_t nPosition[2];
    Robot2DCodeAbnormalReason emReason;
    BadCodeLevel emLevel;
    char szBadCode[64];
    char szStartCode[64];
    uint32_t nDelta;
    uint8_t byReserved[376];
};
static_assert(sizeof(Robot2DCodeAbnormalEventInfo) == 564);
void Fields(Io& io, Robot2DCodeAbnormalEventInfo& r);

inline constexpr const char* kDogNames[] = {"", "PathPlan", "AnalysisPicture"};
using DogName = Named<kDogNames>;

inline constexpr const char* kRobotSecurityDogInvalidReasons[] = {"", "SecurityDogNotFound", "SecurityDogExpired"};
using RobotSecurityDogInvalidReason = Named<kRobotSecurityDogInvalidReasons>;

struct RobotSecurityDogInvalidEventInfo : ActionEvent
{
    DogName emName;
    RobotSecurityDogInvalidReason emReason;
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotSecurityDogInvalidEventInfo) == 560);
void Fields(Io& io, RobotSecurityDogInvalidEventInfo& r);

struct PathPoint
{
    int32_t nPosition[2];
    uint32_t nDestAngle;
    int32_t nLoadAngle;
    uint8_t byReserved[508];
};
static_assert(sizeof(PathPoint) == 524);
void Fields(Io& io, PathPoint& r);

struct RobotLockAreaBlockedEventInfo : ActionEvent
{
    int32_t nPosition[2];
    int32_t nLocalPathNum;
    PathPoint stuLocalPath[128];
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotLockAreaBlockedEventInfo) == 67636);
void Fields(Io& io, RobotLockAreaBlockedEventInfo& r);

struct RobotRequestCancleTaskEventInfo : ActionEvent
{
    char szTaskId[64];
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotRequestCancleTaskEventInfo) == 616);
void Fields(Io& io, RobotRequestCancleTaskEventInfo& r);

inline constexpr const char* kShutdownFailedReasons[] = {"", "InUpgrading", "InCharging", "InTask", "InMaintenance"};
using ShutdownFailedReason = Named<kShutdownFailedReasons>;

struct RobotShutdownEventInfo : ActionEvent
{
    int32_t bStartShutdown;
    ShutdownFailedReason emShutdownFailedReason;
    uint8_t byReserved[1024];
};
static_assert(sizeof(RobotShutdownEventInfo) == 1072);
void Fields(Io& io, RobotShutdownEventInfo& r);

struct RobotLaserHeadDirtyEventInfo : StreamEvent
{
    Point stuPosition;
    uint8_t byReserved[1024];
};
static_assert(sizeof(RobotLaserHeadDirtyEventInfo) == 1076);
void Fields(Io& io, RobotLaserHeadDirtyEventInfo& r);

}  // namespace kt::events
