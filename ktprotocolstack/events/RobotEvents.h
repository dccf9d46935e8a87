// Mobile robots.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

struct RobotFault
{
    int32_t emDev;
    int32_t nMotorModule;  // -1: not known, as for all that are preset so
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

struct RobotCameraAbnormalEventInfo : StreamEvent
{
    double dbPTS;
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

struct RobotSlipEventInfo : ActionEvent
{
    double dbPTS;
    uint8_t byReserved[1024];
};
static_assert(sizeof(RobotSlipEventInfo) == 1072);

struct RobotLoadHeightAlarmEventInfo : ActionEvent
{
    double dbPTS;
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotLoadHeightAlarmEventInfo) == 560);

struct RobotEmergencyStopExEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    int32_t nType;
    uint8_t byReserved[508];
};
static_assert(sizeof(RobotEmergencyStopExEventInfo) == 568);
void Fields(Io& io, RobotEmergencyStopExEventInfo& r);

inline constexpr const char* kRobotCollisionDirections[] = {"", "front", "back", "left", "right"};
using RobotCollisionDirection = Named<kRobotCollisionDirections>;

struct RobotCollisionEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    RobotCollisionDirection emDirection;
    uint8_t byReserved[508];
};
static_assert(sizeof(RobotCollisionEventInfo) == 568);
void Fields(Io& io, RobotCollisionEventInfo& r);

// RobotFallenDown, RobotWrong2DCode, RobotYawException, RobotBrake
struct RobotFallenDownEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotFallenDownEventInfo) == 568);
void Fields(Io& io, RobotFallenDownEventInfo& r);

struct RobotUnrecognized2DCodeEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    char szId[32];
    uint8_t byReserved[480];
};
static_assert(sizeof(RobotUnrecognized2DCodeEventInfo) == 568);
void Fields(Io& io, RobotUnrecognized2DCodeEventInfo& r);

inline constexpr const char* kBlockedDirections[] = {"Unknow", "Front", "Back"};
using BlockedDirection = Named<kBlockedDirections>;

struct RobotRoadBlockedEventInfo : ActionEvent
{
    double dbPTS;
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

struct RobotFaultEventInfo : ActionEvent
{
    double dbPTS;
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

struct RobotOverloadEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    int32_t nTaskId;
    int32_t nOverload;
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotOverloadEventInfo) == 576);
void Fields(Io& io, RobotOverloadEventInfo& r);

// RobotLoadTimeout, RobotUnLoadTimeout
struct RobotLoadTimeoutEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    char szTaskId[64];
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotLoadTimeoutEventInfo) == 632);
void Fields(Io& io, RobotLoadTimeoutEventInfo& r);

struct RobotEmergencyStopEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    int32_t emType;
    int32_t bPressed;
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotEmergencyStopEventInfo) == 576);
void Fields(Io& io, RobotEmergencyStopEventInfo& r);

inline constexpr const char* kRobotPathPlanFailedReasons[] = {"", "Stuck", "Unreachable"};
using RobotPathPlanFailedReason = Named<kRobotPathPlanFailedReasons>;

struct RobotPathPlanFailedEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    RobotPathPlanFailedReason emReason;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotPathPlanFailedEventInfo) == 576);
void Fields(Io& io, RobotPathPlanFailedEventInfo& r);

struct RobotDerailmentEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    uint32_t nReason;
    char szId[32];
    uint8_t byReserved[484];
};
static_assert(sizeof(RobotDerailmentEventInfo) == 576);
void Fields(Io& io, RobotDerailmentEventInfo& r);

inline constexpr const char* kRobotPreventFallingDirections[] = {"", "front", "back"};
using RobotPreventFallingDirection = Named<kRobotPreventFallingDirections>;

struct RobotPreventFallingEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    RobotPreventFallingDirection emDirection;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotPreventFallingEventInfo) == 576);
void Fields(Io& io, RobotPreventFallingEventInfo& r);

struct RobotLocationExceptionEventInfo : ActionEvent
{
    double dbPTS;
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

struct RobotMapUpdateEventInfo : ActionEvent
{
    double dbPTS;
    RobotMapUpdateState emState;
    uint32_t nProgress;
    char szVersion[8];
    char szName[32];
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

struct RobotManualInterventionEventInfo : ActionEvent
{
    double dbPTS;
    char szTaskId[64];
    RobotManualInterventionReason emReason;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotManualInterventionEventInfo) == 632);
void Fields(Io& io, RobotManualInterventionEventInfo& r);

inline constexpr const char* kRobotLocalMapUploadStates[] = {"", "Uploading", "UploadFailed", "Succeeded"};
using RobotLocalMapUploadState = Named<kRobotLocalMapUploadStates>;

struct RobotLocalMapUploadEventInfo : ActionEvent
{
    double dbPTS;
    RobotLocalMapUploadState emState;
    uint32_t nProgress;
    uint8_t byReserved[520];
};
static_assert(sizeof(RobotLocalMapUploadEventInfo) == 576);
void Fields(Io& io, RobotLocalMapUploadEventInfo& r);

inline constexpr const char* kRobotShelfErrors[] = {
    "", "MisMatch", "LableNotFound", "OverShifting", "AdjustFailed", "AngleOverShifting"};
using RobotShelfError = Named<kRobotShelfErrors>;

struct RobotShelfErrorEventInfo : ActionEvent
{
    double dbPTS;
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

inline constexpr const char* kRobotSensorErrorErrors[] = {"", "ImuHop", "ImuNonPeroidic", "WheelEncoderHop",
                                                          "WheelEncoderNonPeroidic"};
using RobotSensorErrorError = Named<kRobotSensorErrorErrors>;

struct RobotSensorErrorEventInfo : ActionEvent
{
    double dbPTS;
    RobotSensorErrorError emError;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotSensorErrorEventInfo) == 568);
void Fields(Io& io, RobotSensorErrorEventInfo& r);

struct RobotMotorUninitEventInfo : ActionEvent
{
    double dbPTS;
    uint8_t byReserved[520];
};
static_assert(sizeof(RobotMotorUninitEventInfo) == 568);

struct RobotUpgraderFailEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nType;
    int32_t emErrCode;
    uint8_t byReserved[520];
};
static_assert(sizeof(RobotUpgraderFailEventInfo) == 576);
void Fields(Io& io, RobotUpgraderFailEventInfo& r);

inline constexpr const char* kRobotChargingErrorErrors[] = {"",
                                                            "OverCurrent",
                                                            "UnderCurrent",
                                                            "OverVoltage",
                                                            "UnderVoltage",
                                                            "QuantityNotChange",
                                                            "StationCanotConnected",
                                                            "OverTemp",
                                                            "UnderTemp",
                                                            "WirelessChargingAbnormal"};
using RobotChargingErrorError = Named<kRobotChargingErrorErrors>;

struct RobotChargingErrorEventInfo : ActionEvent
{
    double dbPTS;
    RobotChargingErrorError emError;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotChargingErrorEventInfo) == 568);
void Fields(Io& io, RobotChargingErrorEventInfo& r);

inline constexpr const char* kRobotStationChargingErrorErrors[] = {"", "OverCurrent", "UnderCurrent", "OverVoltage",
                                                                   "UnderVoltage"};
using RobotStationChargingErrorError = Named<kRobotStationChargingErrorErrors>;

struct RobotStationChargingErrorEventInfo : ActionEvent
{
    double dbPTS;
    RobotStationChargingErrorError emError;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotStationChargingErrorEventInfo) == 568);
void Fields(Io& io, RobotStationChargingErrorEventInfo& r);

struct RobotErrorReportEventInfo : ActionEvent
{
    double dbPTS;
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

inline constexpr const char* kFailedToControlChargingRoomDoorTypes[] = {"", "OpenDoor", "CloseDoor"};
using FailedToControlChargingRoomDoorType = Named<kFailedToControlChargingRoomDoorTypes>;

struct FailedToControlChargingRoomDoorEventInfo : ActionEvent
{
    int32_t nDataIndex;
    FailedToControlChargingRoomDoorType emType;
    char szDoorId[32];
    uint8_t byReserved[992];
};
static_assert(sizeof(FailedToControlChargingRoomDoorEventInfo) == 1072);
void Fields(Io& io, FailedToControlChargingRoomDoorEventInfo& r);

inline constexpr const char* kRobot2DCodeAbnormalReasons[] = {"", "Invalid2DCode", "Blur2DCode", "DistanceError",
                                                              "AngleError"};
using Robot2DCodeAbnormalReason = Named<kRobot2DCodeAbnormalReasons>;

struct Robot2DCodeAbnormalEventInfo : ActionEvent
{
    int32_t nPosition[2];
    Robot2DCodeAbnormalReason emReason;
    int32_t emLevel;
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
