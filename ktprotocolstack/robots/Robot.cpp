#include "ktprotocolstack/robots/Robot.h"

namespace kt::robots {

namespace {

// An array whose numbers are in another order than the device's.
template <size_t N>
struct Ordered
{
    int32_t (&numbers)[N];
    const uint32_t (&order)[N];
};
template <size_t N>
void Convert(Io& at, const Ordered<N>& ordered)
{
    for (size_t i = 0; i < N; ++i) {
        Io element = at.Element(ordered.order[i]);
        Convert(element, ordered.numbers[i]);
    }
}
constexpr uint32_t kSwapped[] = {1, 0};
constexpr uint32_t kMotors[] = {2, 1, 0, 3};

}  // namespace

// ---- what they can do ----

void Fields(Io& io, RobotWheelEncoder& r)
{
    io("Threshold", Ordered<2>{r.nThreshold, kSwapped})("ValuePerRound", r.nValuePerRound);
}

void Fields(Io& io, RobotSafetyCaps& r)
{
    io("UltraSonicCount", r.nUltraSonicCount)("IOLaserLidarCount", r.nIOLaserLidarCount);
    io("DataLaserLidarCount", r.nDataLaserLidarCount)("TOFCount", r.nTOFCount);
}

static void Accelerations(Io& io, RobotLoadMoveParams& r)
{
    io("VelAcclThreshold", r.nVelAcclThreshold);
    io("AngularAcclThreshold", r.nAngularAcclThreshold);
    io("ArcSpeed", r.nArcSpeed)("ArcAccSpeed", r.nArcAccSpeed);
}

void Fields(Io& io, RobotLoadMoveParams& r)
{
    io("VelocityThreshold", r.nVelocityThreshold);
    io("AngularVelThreshold", r.nAngularVelThreshold);
    Accelerations(io, r);
}

void Fields(Io& io, RobotMoveParams& r)
{
    io("VelocityThreshold", Ordered<2>{r.nVelocityThreshold, kSwapped});
    io("AngularVelThreshold", Ordered<2>{r.nAngularVelThreshold, kSwapped});
    Accelerations(io, r);
}

void Fields(Io& io, RobotBodyCapacity& r)
{
    io("Temperature", r.nTemperature)("Humiduty", r.nHumiduty);
    io("Pressure", r.nPressure)("Obstacle", r.nObstacle);
    io("Gradient", r.nGradient)("FordingDepth", r.nFordingDepth)("Size", r.nSize);
    io("SelfWeight", r.nSelfWeight);
    io("WheelSpace", r.nWheelSpace)("WheelDiameter", r.nWheelDiameter);
}

void Fields(Io& io, RobotDataAcquisitionCaps& r)
{
    io("InfraredCameraSupported", r.bInfraredCameraSupported);
    io("PartialDischargeSupported", r.bPartialDischargeSupported)("ColorCameraSupported", r.bColorCameraSupported);
    io("UVCameraSupported", r.bUVCameraSupported)("DepthCameraSupported", r.bDepthCameraSupported);
}

void Fields(Io& io, RobotNavigationCap& r)
{
    io("Mask", r.nMask)("SelfTrackingEnable", r.bSelfTrackingEnable);
    io("IdealDestinationEnable", r.bIdealDestinationEnable)("ArcMovementType", r.nArcMovementType);
    io("MoveModeType", r.nMoveModeType)("ArbitLoadAngle", r.nArbitLoadAngle);
}

void Fields(Io& io, RobotPeripheralEntry& r)
{
    io("Id", r.nId)("Type", r.nType);
}

void Fields(Io& io, RobotRollerEntry& r)
{
    io("Id", r.nId)("Type", r.nType)("PutterList", List{r.nPutterCount, r.nPutterList});
    io("ConnectLampList", r.nConnectLampList);
    if (io.Has("RollerLift")) io.At("RollerLift")("enable", r.bLiftEnable)("Id", r.nLiftId);
}

void Fields(Io& io, RobotForkEntry& r)
{
    io("Type", r.nType)("Turn", r.bTurn)("AngleRange", r.nAngleRange);
    io("StretchLength", r.nStretchLength);
    io("CheckShelfLabel", r.bCheckShelfLabel);
}

void Fields(Io& io, RobotShelfEntry& r)
{
    io("Id", r.nId)("Weight", r.nWeight)("MaxDimension", r.nMaxDimension);
    io("MinDimension", r.nMinDimension);
    io("TopHeight", r.nTopHeight)("BottomHeight", r.nBottomHeight);
}

void Fields(Io& io, RobotPalletEntry& r)
{
    io("Id", r.nId)("Type", r.nType)("MaxRotateControl", r.nMaxRotateControl);
}

void Fields(Io& io, RobotPeripheralDevice& r)
{
    io.IfPresent("Putter", List{r.nPutterCount, r.stuPutters});
    io.IfPresent("ConnectLamp", List{r.nConnectLampCount, r.stuConnectLamps});
    io.IfPresent("Tipper", List{r.nTipperCount, r.stuTippers});
    io.IfPresent("Hook", List{r.nHookCount, r.stuHooks});
    io.IfPresent("Lift", List{r.nLiftCount, r.stuLifts});
    io.IfPresent("Roller", List{r.nRollerCount, r.stuRollers});
    io.IfPresent("Fork", List{r.nForkCount, r.stuForks});
    io.IfPresent("Shelf", List{r.nShelfCount, r.stuShelves});
    io.IfPresent("Pallet", List{r.nPalletCount, r.stuPallets});
}

void Fields(Io& io, RobotLightCap& r)
{
    io("FlashlampSupported", r.bFlashlampSupported)("ClearanceLampSupported", r.bClearanceLampSupported);
}

void Fields(Io& io, RobotArmCap& r)
{
    io("Mask", r.nMask);
}

void Fields(Io& io, RobotChargingCaps& r)
{
    io("Type", r.nType);
}

void Fields(Io& io, RobotOptionalFunction& r)
{
    io("Enable", r.bEnable);
}

void Fields(Io& io, RobotMapManagementCaps& r)
{
    io("mapDistribution", r.nMapDistribution);
}

void Fields(Io& io, RobotCapsInfo& r)
{
    Io caps = io.At("caps");
    caps.IfPresent("WheelEncoder", r.stuWheelEncoder).IfPresent("SafetyCaps", r.stuSafetyCaps);
    caps.IfPresent("MoveParams", r.stuMoveParams).IfPresent("DevBodyCapacity", r.stuDevBodyCapacity);
    caps.IfPresent("DataAcquisition", r.stuDataAcquisition).IfPresent("ArmCap", r.stuArmCap);
    caps.IfPresent("NavigationCap", r.stuNavigationCap).IfPresent("LoadMoveParams", r.stuLoadMoveParams);
    caps.IfPresent("PeripheralDevice", r.stuPeripheralDevice).IfPresent("LightCap", r.stuLightCap);
    caps.IfPresent("ChargingCaps", r.stuChargingCaps).IfPresent("SetShelfAdjustCaps", r.stuSetShelfAdjustCaps);
    caps.IfPresent("RemoteRebootAndShutdownCap", r.stuRemoteRebootAndShutdownCap);
    if (caps.Has("SupportAlgorithmClassCap")) {
        Io algorithms = caps.At("SupportAlgorithmClassCap");
        algorithms("Algorithms", ListOf<Numbers>(r.nAlgorithmCount, r.emAlgorithms, kRobotAlgorithms));
    }
    caps.IfPresent("SetPalletAngleCaps", r.stuSetPalletAngleCaps);
    caps.IfPresent("SelfAdjustShelfAngleDeviation", r.stuSelfAdjustShelfAngleDeviation);
    caps.IfPresent("MapManagement", r.stuMapManagement);
}

// ---- how they are ----

void Fields(Io& io, RobotProcessor& r)
{
    io("Model", r.szModel)("Frequency", r.nFrequency)("DspNum", r.nDspNum);
}

void Fields(Io& io, RobotVersion& r)
{
    io("System", r.szSystem)("Software", r.szSoftware)("Hardware", r.szHardware);
    io("NavProtocal", r.szNavProtocal)("NavSoftware", r.szNavSoftware);
}

void Fields(Io& io, RobotDeviceInfo& r)
{
    io("Name", r.szName)("Class", r.szClass)("SubClass", r.szSubClass)("DeviceType", r.szDeviceType);
    io("SerialNumber", r.szSerialNumber)("Dimension", r.nDimension);
    io("ExternalDeviceType", r.szExternalDeviceType);
}

void Fields(Io& io, RobotSystemInfo& r)
{
    io.IfPresent("Processorinfo", r.stuProcessor).IfPresent("Version", r.stuVersion);
    io.IfPresent("DeviceInfo", r.stuDevice);
    io("Memory", r.nMemory)("RobotModules", r.nRobotModules)("Equipment", r.nEquipment)("Vendor", r.szVendor);
}

void Fields(Io& io, RobotState& r)
{
    io("TaskID", r.szTaskID)("State", r.emState)("Position", r.stuPosition)("Battery", r.nBattery);
    io("Oritation", r.nOritation)("Speed", r.nSpeed)("Odom", r.dbOdom)("PayLoad", r.dbPayLoad);
    io("MotorVoltage", r.dbMotorVoltage)("Last2DCode", r.szLast2DCode);
    Io temperature = io.At("Temperature");
    temperature("MainBoard", r.dbMainBoardTemperature)("Motor", r.dbMotorTemperature);
    temperature("Battery", r.dbBatteryTemperature);
    io.At("BatteryOutput")("Voltage", r.dbBatteryVoltage)("Current", r.dbBatteryCurrent);
    io("AngularVelocity", r.nAngularVelocity)("ExtraStateFirst", r.nExtraStateFirst);
    io("TotalRunningTime", r.nTotalRunningTime)("ExtraStateSecond", r.nExtraStateSecond);
    io("BatteryPerformance", r.nBatteryPerformance);
}

void Fields(Io& io, RobotSelfCheckingInfo& r)
{
    io("RobotModules", r.nRobotModules)("Equipment", r.nEquipment);
}

void Fields(Io& io, RobotStateNotice& r)
{
    io("State", r.stuState)("SelfCheckingInfo", r.stuSelfCheckingInfo)("SerialNumber", r.szSerialNumber);
}

void Fields(Io& io, RobotStateInfo& r)
{
    io("State", r.stuState)("SelfCheckingInfo", r.stuSelfCheckingInfo);
}

void Fields(Io& io, RobotBlockInfo& r)
{
    io("BlockInfos", List{r.nBlockCount, r.stuBlocks});
}

void Fields(Io& io, RobotNetDevice& r)
{
    io("Name", r.szName)("Class", r.szClass)("Type", r.szType)("IP", r.szIP)("Port", r.nPort);
    io("SerialNo", r.szSerialNo);
}

void Fields(Io& io, RobotEnvInfo& r)
{
    io.IfPresent("Humiture", r.dbHumiture).IfPresent("Temperature", r.dbTemperature);
}

void Fields(Io& io, RobotArmPoseInfo& r)
{
    io.IfPresent("x", r.x).IfPresent("y", r.y).IfPresent("z", r.z);
    io.IfPresent("rx", r.rx).IfPresent("ry", r.ry).IfPresent("rz", r.rz);
}

void Fields(Io& io, RobotSelfCheckResult& r)
{
    io("Reason", r.szReason);
}

bool CReqRobotSelfCheck::ParseResult(const Value& answer)
{
    const bool passed = Request::ParseResult(answer);
    out.bResult = passed;
    return passed;
}

// ---- control ----

void Fields(Io& io, RobotControlParam& r)
{
    io("Actions", List{r.nCommandCount, r.stuCommands});
}

bool Fields(Io& io, RobotWorkModeParam& r)
{
    if (!io.reads) {
        io("Mode", r.nMode);
        return true;
    }
    return io.Needs("Mode", Unsigned{r.nMode});
}

void Fields(Io& io, RobotUploadFileParam& r)
{
    io("localFileName", r.szLocalFileName)("url", r.szUrl);
}

void Fields(Io& io, RobotLightControlParam& r)
{
    io("LightType", r.nLightType)("Operation", r.emOperation);
}

void Fields(Io& io, RobotConfirmInElevatorParam& r)
{
    io("State", r.nState)("ID", r.szID);
}

void Fields(Io& io, RobotDownloadServerUrlParam& r)
{
    io("URL", r.szURL)("Version", r.nVersion);
}

void Fields(Io& io, RobotFileUrlParam& r)
{
    io("Size", r.nSize)("URL", r.szURL)("Md5", r.szMd5);
}

// ---- their mechanisms ----

void Fields(Io& io, RobotWorkModeInfo& r)
{
    io.IfPresent("Mode", r.nMode).IfPresent("SerialNumber", r.szSerialNumber);
}

void Fields(Io& io, RobotShelfState& r)
{
    io("Angle", r.nAngle)("ID", r.szID)("PosX", r.nPosX)("PosY", r.nPosY)("State", Range{r.nState, 0, 1, -1});
}

void Fields(Io& io, RobotShelfStateInfo& r)
{
    io("shelfState", r.stuShelfState)("SerialNumber", r.szSerialNumber);
}

void Fields(Io& io, RobotShelfStateResult& r)
{
    io("shelfState", r.stuShelfState);
}

void Fields(Io& io, RobotRollerStateInfo& r)
{
    io.At("rollerState").IfPresent("LoadState", r.nLoadState);
    io.IfPresent("SerialNumber", r.szSerialNumber);
}

void Fields(Io& io, RobotTipperStateInfo& r)
{
    io("TipperState", Lenient{Range{r.nTipperState, 0, 1, -1}})("LoadState", Lenient{Range{r.nLoadState, 0, 1, -1}});
    io.IfPresent("SerialNumber", r.szSerialNumber);
}

void Fields(Io& io, RobotForkStateInfo& r)
{
    io("SerialNumber", r.szSerialNumber);
    io.At("ForkState")("Hight", r.nHight)("Length", r.nLength)("Angle", r.nAngle);
}

void Fields(Io& io, RobotLockerLoad& r)
{
    io("ID", r.nID)("Load", r.nLoad);
}

void Fields(Io& io, RobotLockersStateInfo& r)
{
    io("SerialNumber", r.szSerialNumber).At("State")("LoadStatus", List{r.nLoadCount, r.stuLoads});
}

void Fields(Io& io, RobotDevStateInfo& r)
{
    io("SerialNumber", r.szSerialNumber);
    Io state = io.At("State");
    state.At("MotorStatus")("Speed", Ordered<4>{r.nMotorSpeeds, kMotors});
    state.At("NetStatus")("Connected", r.bNetConnected);
    state.At("CameraStatus")("Connected", r.bCameraConnected);
    state.At("LaserStatus")("Connected", r.bLaserConnected);
    state.At("PressureSensor")("Value", List{r.nPressureCount, r.nPressures});
}

void Fields(Io& io, RobotPalletInfo& r)
{
    io("SerialNumber", r.szSerialNumber)("angle", r.nAngle);
}

void Fields(Io& io, RobotPalletInfoResult& r)
{
    io.At("palletInfo")("angle", r.nAngle);
}

void Fields(Io& io, RobotLocationInfo& r)
{
    io("SID", r.SID).At("Location")("X", r.nX)("Y", r.nY)("Angle", r.nAngle);
}

void Fields(Io& io, RobotQRCalibParam& r)
{
    io("Direction", r.nDirection)("Id", r.szId);
}

void Fields(Io& io, RobotCalibQRInfo& r)
{
    io("SerialNumber", r.szSerialNumber);
    io.At("CalibQRInfo")("Id", r.szId)("X", r.nX)("Y", r.nY)("Angle", r.nAngle);
}

void Fields(Io& io, RobotProcParam& r)
{
    io("proc", r.proc);
}

void Fields(Io& io, RobotNetDeviceList& r)
{
    io("Devices", r.devices);
}

void Fields(Io& io, RobotServerUrlParam& r)
{
    io("URL", r.szURL);
}

}  // namespace kt::robots
