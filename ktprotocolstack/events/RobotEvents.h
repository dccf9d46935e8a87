// Mobile robots.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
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

struct RobotCameraAbnormalEventInfo : StreamEvent
{
    double dbPTS;
    int32_t emReason;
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

struct CorrectLocationEventInfo : ActionEvent
{
    int32_t emStatus;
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

struct RobotCollisionEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    int32_t emDirection;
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

struct RobotRoadBlockedEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    int32_t nBlockPosition[2];
    int32_t nBlockSize[3];
    int32_t emDirection;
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

struct RobotPathPlanFailedEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    int32_t emReason;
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

struct RobotPreventFallingEventInfo : ActionEvent
{
    double dbPTS;
    int32_t nPosition[2];
    int32_t emDirection;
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

struct RobotMapUpdateEventInfo : ActionEvent
{
    double dbPTS;
    int32_t emState;
    uint32_t nProgress;
    char szVersion[8];
    char szName[32];
    uint8_t byReserved[512];
};
static_assert(sizeof(RobotMapUpdateEventInfo) == 608);
void Fields(Io& io, RobotMapUpdateEventInfo& r);

struct RobotManualInterventionEventInfo : ActionEvent
{
    double dbPTS;
    char szTaskId[64];
    int32_t emReason;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotManualInterventionEventInfo) == 632);
void Fields(Io& io, RobotManualInterventionEventInfo& r);

struct RobotLocalMapUploadEventInfo : ActionEvent
{
    double dbPTS;
    int32_t emState;
    uint32_t nProgress;
    uint8_t byReserved[520];
};
static_assert(sizeof(RobotLocalMapUploadEventInfo) == 576);
void Fields(Io& io, RobotLocalMapUploadEventInfo& r);

struct RobotShelfErrorEventInfo : ActionEvent
{
    double dbPTS;
    int32_t emError;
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

struct RobotSensorErrorEventInfo : ActionEvent
{
    double dbPTS;
    int32_t emError;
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

struct RobotChargingErrorEventInfo : ActionEvent
{
    double dbPTS;
    int32_t emError;
    uint8_t byReserved[516];
};
static_assert(sizeof(RobotChargingErrorEventInfo) == 568);
void Fields(Io& io, RobotChargingErrorEventInfo& r);

struct RobotStationChargingErrorEventInfo : ActionEvent
{
    double dbPTS;
    int32_t emError;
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
    int32_t emType;
    char szDoorId[32];
    uint8_t byReserved[988];
};
static_assert(sizeof(RobotDoorControlRequestEventInfo) == 1068);
void Fields(Io& io, RobotDoorControlRequestEventInfo& r);

struct FailedToControlChargingRoomDoorEventInfo : ActionEvent
{
    int32_t nDataIndex;
    int32_t emType;
    char szDoorId[32];
    uint8_t byReserved[992];
};
static_assert(sizeof(FailedToControlChargingRoomDoorEventInfo) == 1072);
void Fields(Io& io, FailedToControlChargingRoomDoorEventInfo& r);

struct Robot2DCodeAbnormalEventInfo : ActionEvent
{
    int32_t nPosition[2];
    int32_t emReason;
    int32_t emLevel;
    char szBadCode[64];
    char szStartCode[64];
    uint32_t nDelta;
    uint8_t byReserved[376];
};
static_assert(sizeof(Robot2DCodeAbnormalEventInfo) == 564);
void Fields(Io& io, Robot2DCodeAbnormalEventInfo& r);

struct RobotSecurityDogInvalidEventInfo : ActionEvent
{
    int32_t emName;
    int32_t emReason;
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

struct RobotShutdownEventInfo : ActionEvent
{
    int32_t bStartShutdown;
    int32_t emShutdownFailedReason;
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
