// Robots themselves: what they can do, how they are, and direct control.
#pragma once

#include "ktprotocolstack/robots/RobotTaskManager.h"

namespace kt::robots {

// ---- what they can do ----

struct RobotWheelEncoder
{
    int32_t nThreshold[2];  // the device's second number first
    int32_t nValuePerRound[2];
};
void Fields(Io& io, RobotWheelEncoder& r);

struct RobotSafetyCaps
{
    int32_t nUltraSonicCount[4];
    int32_t nIOLaserLidarCount[4];
    int32_t nDataLaserLidarCount[4];
    int32_t nTOFCount[4];
};
void Fields(Io& io, RobotSafetyCaps& r);

struct RobotLoadMoveParams
{
    int32_t nVelocityThreshold[2];
    int32_t nAngularVelThreshold[2];
    int32_t nVelAcclThreshold[2];
    int32_t nAngularAcclThreshold[2];
    int32_t nArcSpeed[2];
    int32_t nArcAccSpeed[2];
};
void Fields(Io& io, RobotLoadMoveParams& r);

struct RobotMoveParams : RobotLoadMoveParams  // of the first two pairs, the device's second number first
{
};
void Fields(Io& io, RobotMoveParams& r);

struct RobotBodyCapacity
{
    int32_t nTemperature[2];
    int32_t nHumiduty[2];
    int32_t nPressure[2];
    int32_t nObstacle;
    int32_t nGradient;
    int32_t nFordingDepth;
    int32_t nSize[3];
    int32_t nSelfWeight;
    int32_t nWheelSpace;
    int32_t nWheelDiameter;
};
void Fields(Io& io, RobotBodyCapacity& r);

struct RobotDataAcquisitionCaps
{
    BOOL bInfraredCameraSupported;
    BOOL bPartialDischargeSupported;
    BOOL bColorCameraSupported;
    BOOL bUVCameraSupported;
    BOOL bDepthCameraSupported;
};
void Fields(Io& io, RobotDataAcquisitionCaps& r);

struct RobotNavigationCap
{
    uint32_t nMask;
    BOOL bSelfTrackingEnable;
    BOOL bIdealDestinationEnable;
    uint32_t nArcMovementType;
    uint32_t nMoveModeType;
    uint32_t nArbitLoadAngle;
};
void Fields(Io& io, RobotNavigationCap& r);

struct RobotPeripheralEntry
{
    int32_t nId;
    int32_t nType;
};
void Fields(Io& io, RobotPeripheralEntry& r);

struct RobotRollerEntry
{
    int32_t nId;
    int32_t nType;
    int32_t nPutterCount;
    int32_t nPutterList[8];
    int32_t nConnectLampList[4];
    BOOL bLiftEnable;
    int32_t nLiftId;
};
void Fields(Io& io, RobotRollerEntry& r);

struct RobotForkEntry
{
    int32_t nType;
    BOOL bTurn;
    int32_t nAngleRange[2];
    int32_t nStretchLength[2];
    BOOL bCheckShelfLabel;
};
void Fields(Io& io, RobotForkEntry& r);

struct RobotShelfEntry
{
    int32_t nId;
    int32_t nWeight;
    int32_t nMaxDimension[3];
    int32_t nMinDimension[3];
    int32_t nTopHeight;
    int32_t nBottomHeight;
};
void Fields(Io& io, RobotShelfEntry& r);

struct RobotPalletEntry
{
    int32_t nId;
    int32_t nType;
    uint32_t nMaxRotateControl[3];
};
void Fields(Io& io, RobotPalletEntry& r);

struct RobotPeripheralDevice
{
    int32_t nPutterCount;
    RobotPeripheralEntry stuPutters[8];
    int32_t nConnectLampCount;
    RobotPeripheralEntry stuConnectLamps[8];
    int32_t nTipperCount;
    RobotPeripheralEntry stuTippers[8];
    int32_t nHookCount;
    RobotPeripheralEntry stuHooks[8];
    int32_t nLiftCount;
    RobotPeripheralEntry stuLifts[8];
    int32_t nRollerCount;
    RobotRollerEntry stuRollers[8];
    int32_t nForkCount;
    RobotForkEntry stuForks[8];
    int32_t nShelfCount;
    RobotShelfEntry stuShelves[8];
    int32_t nPalletCount;
    RobotPalletEntry stuPallets[8];
};
void Fields(Io& io, RobotPeripheralDevice& r);

struct RobotLightCap
{
    BOOL bFlashlampSupported;
    BOOL bClearanceLampSupported;
};
void Fields(Io& io, RobotLightCap& r);

inline constexpr int32_t kRobotAlgorithms[] = {0, 0x1001, 0x1002, 0x1003};
using RobotAlgorithm = int32_t;  // its place in kRobotAlgorithms; 0 also for one that is not there

struct RobotArmCap
{
    uint32_t nMask;
};
void Fields(Io& io, RobotArmCap& r);

struct RobotChargingCaps
{
    int32_t nType;
};
void Fields(Io& io, RobotChargingCaps& r);

struct RobotOptionalFunction
{
    BOOL bEnable;
};
void Fields(Io& io, RobotOptionalFunction& r);

struct RobotMapManagementCaps
{
    uint32_t nMapDistribution;
};
void Fields(Io& io, RobotMapManagementCaps& r);

struct RobotCapsInfo
{
    uint32_t dwSize = sizeof(RobotCapsInfo);
    RobotWheelEncoder stuWheelEncoder;
    RobotSafetyCaps stuSafetyCaps;
    RobotMoveParams stuMoveParams;
    RobotBodyCapacity stuDevBodyCapacity;
    RobotDataAcquisitionCaps stuDataAcquisition;
    RobotArmCap stuArmCap;
    RobotNavigationCap stuNavigationCap;
    RobotLoadMoveParams stuLoadMoveParams;
    RobotPeripheralDevice stuPeripheralDevice;
    RobotLightCap stuLightCap;
    RobotChargingCaps stuChargingCaps;
    RobotOptionalFunction stuSetShelfAdjustCaps;
    RobotOptionalFunction stuRemoteRebootAndShutdownCap;
    RobotAlgorithm emAlgorithms[64];
    int32_t nAlgorithmCount;
    RobotOptionalFunction stuSetPalletAngleCaps;
    RobotOptionalFunction stuSelfAdjustShelfAngleDeviation;
    RobotMapManagementCaps stuMapManagement;
};
void Fields(Io& io, RobotCapsInfo& r);

using CReqRobotGetCaps = Request<"Robot.getCaps", None, RobotCapsInfo, Answer::Params>;

// ---- how they are ----

struct RobotProcessor
{
    char szModel[64];
    uint32_t nFrequency;
    uint32_t nDspNum;
    uint8_t byReserved[1024];
};
void Fields(Io& io, RobotProcessor& r);

struct RobotVersion
{
    char szSystem[64];
    char szSoftware[64];
    char szHardware[32];
    char szNavProtocal[32];
    char szNavSoftware[32];
    uint8_t byReserved[992];
};
void Fields(Io& io, RobotVersion& r);

struct RobotDeviceInfo
{
    char szName[64];
    char szClass[32];
    char szSubClass[32];
    char szDeviceType[32];
    char szSerialNumber[32];
    int32_t nDimension[3];
    char szExternalDeviceType[32];
    uint8_t byReserved[980];
};
void Fields(Io& io, RobotDeviceInfo& r);

struct RobotSystemInfo
{
    uint32_t dwSize = sizeof(RobotSystemInfo);
    RobotProcessor stuProcessor;
    uint32_t nMemory;
    RobotVersion stuVersion;
    RobotDeviceInfo stuDevice;
    uint32_t nRobotModules;
    uint32_t nEquipment;
    char szVendor[64];
};
void Fields(Io& io, RobotSystemInfo& r);

inline constexpr const char* kRobotStateTypes[] = {"",        "Idle",       "InTask",       "Fault",
                                                   "Offline", "InCharging", "Initializing", "InUpgrading"};
using RobotStateType = Named<kRobotStateTypes>;

struct RobotState
{
    char szTaskID[64];
    RobotStateType emState;
    RobotPosition stuPosition;
    uint32_t nBattery;
    int32_t nOritation;
    int32_t nSpeed;
    double dbOdom;
    double dbPayLoad;
    double dbMotorVoltage;
    char szLast2DCode[64];
    double dbMainBoardTemperature;
    double dbMotorTemperature;
    double dbBatteryTemperature;
    uint8_t byReserved1[128];
    double dbBatteryVoltage;
    double dbBatteryCurrent;
    uint8_t byReserved2[64];
    int32_t nAngularVelocity;
    uint32_t nExtraStateFirst;
    uint32_t nTotalRunningTime;
    uint32_t nExtraStateSecond;
    int32_t nBatteryPerformance;
    uint8_t byReserved3[428];
};
void Fields(Io& io, RobotState& r);

struct RobotSelfCheckingInfo
{
    uint32_t nRobotModules;
    uint32_t nEquipment;
};
void Fields(Io& io, RobotSelfCheckingInfo& r);

struct RobotStateNotice
{
    RobotState stuState;
    RobotSelfCheckingInfo stuSelfCheckingInfo;
    uint8_t byReserved1[512];
    char szSerialNumber[32];
    uint8_t byReserved2[480];
};
void Fields(Io& io, RobotStateNotice& r);

struct RobotStateInfo
{
    uint32_t dwSize = sizeof(RobotStateInfo);
    RobotState stuState;
    RobotSelfCheckingInfo stuSelfCheckingInfo;
    uint8_t byReserved[1024];
};
void Fields(Io& io, RobotStateInfo& r);

struct RobotBlockInfo
{
    uint32_t dwSize = sizeof(RobotBlockInfo);
    int32_t nBlockCount;
    RobotPosition stuBlocks[8];
};
void Fields(Io& io, RobotBlockInfo& r);

struct RobotNetDevice
{
    char szName[64];
    char szClass[64];
    char szType[64];
    char szIP[64];
    uint32_t nPort;
    char szSerialNo[32];
    uint8_t byReserved[476];
};
void Fields(Io& io, RobotNetDevice& r);

struct RobotNetDeviceList
{
    uint32_t dwSize = sizeof(RobotNetDeviceList);
    std::vector<RobotNetDevice> devices;
};
void Fields(Io& io, RobotNetDeviceList& r);

struct RobotEnvInfo
{
    uint32_t dwSize = sizeof(RobotEnvInfo);
    double dbHumiture;
    double dbTemperature;
    uint8_t byReserved[512];
};
void Fields(Io& io, RobotEnvInfo& r);

struct RobotArmPoseInfo
{
    uint32_t dwSize = sizeof(RobotArmPoseInfo);
    double x, y, z, rx, ry, rz;
};
void Fields(Io& io, RobotArmPoseInfo& r);

using CReqRobotGetSystemInfo = Request<"Robot.getSystemInfo", None, RobotSystemInfo, Answer::Params>;
using CReqRobotStateAttach = Attach<"Robot.attachState", "client.notifyRobotState", RobotStateNotice>;
using CReqRobotGetState = Request<"Robot.getState", None, RobotStateInfo, Answer::Params>;
using CReqRobotGetBlockInfo = Request<"Robot.getBlockInfo", None, RobotBlockInfo, Answer::Params>;
using CReqRobot_GetNetDevices = Request<"Robot.getNetDevices", None, RobotNetDeviceList, Answer::Always>;
using CReqRobotGetEnvInfo = Request<"Robot.getEnvInfo", None, RobotEnvInfo, Answer::Params>;
using CReqRobotGetArmPoseInfo = Request<"Robot.getArmPoseInfo", None, RobotArmPoseInfo, Answer::Params>;

struct RobotSelfCheckResult
{
    uint32_t dwSize = sizeof(RobotSelfCheckResult);
    BOOL bResult;  // whether the check was passed
    char szReason[256];
};
void Fields(Io& io, RobotSelfCheckResult& r);

// A failed check is a refusal, and `out` has the reason.
class CReqRobotSelfCheck : public Request<"Robot.selfCheck", None, RobotSelfCheckResult, Answer::Details>
{
protected:
    bool ParseResult(const Value& answer) override;
};

// ---- control ----

struct RobotControlParam
{
    uint32_t dwSize = sizeof(RobotControlParam);
    int32_t nCommandCount;
    RobotActionCommand stuCommands[8];
};
void Fields(Io& io, RobotControlParam& r);

struct RobotWorkModeParam
{
    uint32_t dwSize = sizeof(RobotWorkModeParam);
    int32_t nMode;
    Original original;
};
bool Fields(Io& io, RobotWorkModeParam& r);

struct RobotUploadFileParam
{
    uint32_t dwSize = sizeof(RobotUploadFileParam);
    char szLocalFileName[256];
    char szUrl[256];
};
void Fields(Io& io, RobotUploadFileParam& r);

inline constexpr const char* kRobotLightOperations[] = {"", "On", "Off", "Flicker"};
using RobotLightOperation = Named<kRobotLightOperations>;

struct RobotLightControlParam
{
    uint32_t dwSize = sizeof(RobotLightControlParam);
    uint32_t nLightType;
    RobotLightOperation emOperation;
};
void Fields(Io& io, RobotLightControlParam& r);

struct RobotConfirmInElevatorParam
{
    uint32_t dwSize = sizeof(RobotConfirmInElevatorParam);
    int32_t nState;
    char szID[32];
};
void Fields(Io& io, RobotConfirmInElevatorParam& r);

struct RobotServerUrlParam
{
    uint32_t dwSize = sizeof(RobotServerUrlParam);
    char szURL[256];
};
void Fields(Io& io, RobotServerUrlParam& r);

struct RobotDownloadServerUrlParam
{
    uint32_t dwSize = sizeof(RobotDownloadServerUrlParam);
    char szURL[256];
    int32_t nVersion;
};
void Fields(Io& io, RobotDownloadServerUrlParam& r);

struct RobotFileUrlParam
{
    uint32_t dwSize = sizeof(RobotFileUrlParam);
    uint32_t nSize;
    char szURL[256];
    char szMd5[40];
};
void Fields(Io& io, RobotFileUrlParam& r);

using CReqRobotControlRobot = Request<"Robot.control", RobotControlParam>;
using CReqRobotSetWorkMode = Request<"Robot.setWorkMode", RobotWorkModeParam, None, Answer::Result>;
using CReqRobotGetWorkMode = Request<"Robot.getWorkMode", None, RobotWorkModeParam>;
using CReqRobotLeaveWorkMode = Request<"Robot.leaveWorkMode", RobotWorkModeParam, None, Answer::Result>;
using CReqRobotUploadFile = Request<"RobotDebug.uploadFile", RobotUploadFileParam>;
using CReqLightControl = Request<"Robot.lightControl", RobotLightControlParam, None, Answer::Result>;
using CReqRobotConfirmInElevator =
    Request<"Robot.confirmInElevator", RobotConfirmInElevatorParam, None, Answer::Result>;
using CReqRobotSetUploadServerURL = Request<"Robot.setUploadServerUrl", RobotServerUrlParam, None, Answer::Result>;
using CReqRobotSetDownloadServerURL =
    Request<"Robot.setDownloadServerUrl", RobotDownloadServerUrlParam, None, Answer::Result>;
using CReqRobotSetLoadModelUrl = Request<"Robot.setLoadModelUrl", RobotFileUrlParam, None, Answer::Result>;
using CReqSetSecurityConfigUrl = Request<"Robot.setSecurityConfigUrl", RobotFileUrlParam, None, Answer::Result>;

// ---- their mechanisms ----

struct RobotWorkModeInfo
{
    uint32_t nMode;
    char szSerialNumber[32];
};
void Fields(Io& io, RobotWorkModeInfo& r);

struct RobotShelfState
{
    int32_t nAngle;
    char szID[64];
    int32_t nPosX;
    int32_t nPosY;
    int32_t nState;  // -1: not known
};
void Fields(Io& io, RobotShelfState& r);

struct RobotShelfStateInfo
{
    RobotShelfState stuShelfState;
    char szSerialNumber[32];
};
void Fields(Io& io, RobotShelfStateInfo& r);

struct RobotShelfStateResult
{
    uint32_t dwSize = sizeof(RobotShelfStateResult);
    RobotShelfState stuShelfState;
};
void Fields(Io& io, RobotShelfStateResult& r);

struct RobotRollerStateInfo
{
    uint32_t nLoadState;
    char szSerialNumber[32];
};
void Fields(Io& io, RobotRollerStateInfo& r);

struct RobotTipperStateInfo
{
    int32_t nTipperState;  // -1: not known, as below
    int32_t nLoadState;
    char szSerialNumber[32];
};
void Fields(Io& io, RobotTipperStateInfo& r);

struct RobotForkStateInfo
{
    char szSerialNumber[32];
    int32_t nHight;
    int32_t nLength;
    int32_t nAngle;
};
void Fields(Io& io, RobotForkStateInfo& r);

struct RobotLockerLoad
{
    uint32_t nID;
    uint32_t nLoad;
};
void Fields(Io& io, RobotLockerLoad& r);

struct RobotLockersStateInfo
{
    char szSerialNumber[32];
    RobotLockerLoad stuLoads[64];
    int32_t nLoadCount;
};
void Fields(Io& io, RobotLockersStateInfo& r);

struct RobotDevStateInfo
{
    char szSerialNumber[32];
    int32_t nMotorSpeeds[4];  // the device's third, second, first and fourth
    BOOL bNetConnected;
    BOOL bCameraConnected;
    BOOL bLaserConnected;
    int32_t nPressureCount;
    int32_t nPressures[8];
};
void Fields(Io& io, RobotDevStateInfo& r);

struct RobotPalletInfo
{
    char szSerialNumber[32];
    int32_t nAngle;
};
void Fields(Io& io, RobotPalletInfo& r);

struct RobotPalletInfoResult
{
    uint32_t dwSize = sizeof(RobotPalletInfoResult);
    int32_t nAngle;
};
void Fields(Io& io, RobotPalletInfoResult& r);

struct RobotLocationInfo
{
    uint32_t SID;
    int32_t nX;
    int32_t nY;
    int32_t nAngle;
};
void Fields(Io& io, RobotLocationInfo& r);

struct RobotQRCalibParam
{
    uint32_t dwSize = sizeof(RobotQRCalibParam);
    int32_t nDirection;
    char szId[64];
};
void Fields(Io& io, RobotQRCalibParam& r);

struct RobotCalibQRInfo
{
    char szSerialNumber[32];
    char szId[64];
    int32_t nX;
    int32_t nY;
    int32_t nAngle;
};
void Fields(Io& io, RobotCalibQRInfo& r);

using CReqRobotWorkModeAttach = Attach<"Robot.attachWorkMode", "client.notifyRobotWorkMode", RobotWorkModeInfo, None>;
using CReqRobotShelfStateAttach = Attach<"Robot.attachShelfState", "client.notifyShelfState", RobotShelfStateInfo>;
using CReqGetShelfState = Request<"Robot.getShelfState", None, RobotShelfStateResult, Answer::Params>;
using CReqRobotRollerStateManagerAttach =
    Attach<"Robot.attachRollerState", "client.notifyRollerState", RobotRollerStateInfo, None, NeedsParams>;
using CReqRobotTipperStateManagerAttach =
    Attach<"Robot.attachTipperState", "client.notifyTipperState", RobotTipperStateInfo, None, NeedsParams>;
using CReqRobotForkStateAttach =
    Attach<"Robot.attachForkState", "client.notifyForkState", RobotForkStateInfo, None, NeedsParams>;
using CReqRobotLockersStateAttach =
    Attach<"Robot.attachLockersState", "client.notifyLockersState", RobotLockersStateInfo, None, NeedsParams>;
using CReqRobotDevStateAttach =
    Attach<"Robot.attachDevState", "client.notifyRobotDevState", RobotDevStateInfo, None, NeedsParams>;
using CReqGetPalletInfo = Request<"Robot.getPalletInfo", None, RobotPalletInfoResult, Answer::Params>;
using CReqPalletInfoAttach =
    Attach<"Robot.attachPalletInfo", "client.notifyPalletInfo", RobotPalletInfo, None, Proc::None, NeedsParams>;
using CReqDetachPalletInfo = Detach<"Robot.detachPalletInfo", Answer::Result>;
using CReqAttachLocation =
    Attach<"MountedRobot.attachLocation", "client.notifyLocation", RobotLocationInfo, None, Proc::None>;
using CReqDetachLocation = Detach<"MountedRobot.detachLocation", Answer::Result>;
using CReqSetQRCalibParam = Request<"Robot.setQRClibParam", RobotQRCalibParam, None, Answer::Result>;
using CReqAttachQRCalib =
    Attach<"Robot.attachCalibQRInfo", "client.notifyCalibQRInfo", RobotCalibQRInfo, None, Proc::None>;
using CReqDetachQRCalib = Detach<"Robot.detachCalibQRInfo", Answer::Result>;

// Names a subscription in a request of the application's own.
struct RobotProcParam
{
    uint32_t dwSize = sizeof(RobotProcParam);
    uint32_t proc;
};
void Fields(Io& io, RobotProcParam& r);
inline constexpr auto PackProc = &PackRecord<RobotProcParam>;

}  // namespace kt::robots
