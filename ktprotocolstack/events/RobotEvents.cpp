#include "ktprotocolstack/events/RobotEvents.h"

#include <algorithm>

#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {
namespace {

struct FaultyPart
{
    int32_t RobotFault::* reason;
    int32_t nLowestReason, nHighestReason;
    int32_t RobotFault::* module;
    int32_t nLowestModule = INT32_MIN, nHighestModule = INT32_MAX;
};
// In the order of kRobotParts.
constexpr FaultyPart kFaultyParts[] = {
    {&RobotFault::nMotorReason, 0, 15, &RobotFault::nMotorModule, 0, 21},
    {&RobotFault::nLidarReason, 0, 255, &RobotFault::nLidarModule, 1, 255},
    {&RobotFault::nIMUReason, 0, 1, nullptr},
    {&RobotFault::nDMCameraReason, 0, 2, &RobotFault::nDMCameraModule, 0, 1},
    {&RobotFault::nMCUReason, 0, 4, &RobotFault::nMCUModule},
    {&RobotFault::nPartialDischargeReason, 0, 4, nullptr},
    {&RobotFault::nCameraReason, 0, 5, &RobotFault::nCameraModule, 0, 2},
    {&RobotFault::nTOFReason, 0, 1, &RobotFault::nTOFModule},
    {&RobotFault::nCanReason, 0, 1, &RobotFault::nCanModule, 1, 254},
    {&RobotFault::nLightReason, 0, 1, &RobotFault::nLightModule},
    {&RobotFault::nVoiceReason, 0, 2, &RobotFault::nVoiceModule},
    {&RobotFault::nI2CReason, 0, 6, &RobotFault::nI2CModule},
    {&RobotFault::nMCUConfigReason, 0, 1, &RobotFault::nMCUModule},
    {&RobotFault::nTransportStationReason, 0, 4, &RobotFault::nTransportStationModule},
    {&RobotFault::nWifiReason, -1, 0, &RobotFault::nWifiModule},
};

// "Module" and "Reason" belong to the part that "Dev" names.
void ReadFault(const Value& data, RobotFault& fault)
{
    fault.nMotorModule = fault.nMotorReason = fault.nDMCameraModule = fault.nCameraModule = fault.nLidarModule = -1;
    static_assert(std::size(kFaultyParts) + 1 == std::size(kRobotParts));
    Read(data["Dev"], fault.emDev);
    if (fault.emDev == 0) return;
    const FaultyPart* part = &kFaultyParts[fault.emDev - 1];
    const int32_t reason = data["Reason"].asInt();
    const int32_t module = fault.emDev.Is("MCU") ? data["Module"].asInt() : int32_t(data["Module"].asUInt());
    if (reason >= part->nLowestReason && reason <= part->nHighestReason) fault.*part->reason = reason;
    if (part->module && module >= part->nLowestModule && module <= part->nHighestModule) fault.*part->module = module;
}

void TakeTask(const StreamItem& item, RobotOverloadEventInfo& r)
{
    r.nTaskId = item.event["TaskId"].asInt();
    r.nOverload = item.event["Overload"].asInt();
}

}  // namespace

void Convert(Io& at, ErrorNumber& error)
{
    uint64_t number = at.reads ? at.In().asUInt64() : error.wNumber;
    for (int i = 0; i < 6; ++i) {
        if (at.reads)
            error.byParts[i] = uint8_t(number >> (56 - 8 * i));
        else
            number |= uint64_t(error.byParts[i]) << (56 - 8 * i);
    }
    if (at.reads)
        error.wNumber = uint16_t(number);
    else
        at.Out() = number;
}

void Convert(Io& at, ErrorReport& error)
{
    constexpr int32_t kHighestNumbers[] = {0, 3, 81, 81, 4, 9, 5, 2};  // of each class
    if (!at.reads) {
        at.Out() = uint32_t(error.nClass) << 24 | uint32_t(error.nLevel) << 16 | uint32_t(error.nNumber);
        return;
    }
    const uint32_t info = at.In().asUInt();
    const int32_t number = info & 0xFFFF, level = info >> 16 & 0xFF, group = int32_t(info >> 24);
    error.nLevel = level <= 3 ? level : 0;
    error.nClass = group <= 7 ? group : 0;
    error.nNumber = number <= kHighestNumbers[error.nClass] ? number : 0;
}

void Fields(Io& io, RobotCameraAbnormalEventInfo& r)
{
    io("Reason", r.emReason);
}

void Fields(Io& io, RobotInElevatorEventInfo& r)
{
    io("Confirm", Flag{r.bConfirm})("ID", r.szID)("Destination", r.szDestination);
}

void Fields(Io& io, CorrectLocationEventInfo& r)
{
    io("Status", r.emStatus);
}

void Fields(Io& io, RobotEmergencyStopExEventInfo& r)
{
    io("Position", r.nPosition)("Type", r.nType);
}

void Fields(Io& io, RobotCollisionEventInfo& r)
{
    io("Position", r.nPosition)("Direction", r.emDirection);
}

void Fields(Io& io, RobotFallenDownEventInfo& r)
{
    io("Position", r.nPosition);
}

void Fields(Io& io, RobotUnrecognized2DCodeEventInfo& r)
{
    io("Position", r.nPosition)("Id", r.szId);
}

void Fields(Io& io, RobotRoadBlockedEventInfo& r)
{
    io("Position", r.nPosition)("BlockPosition", r.nBlockPosition)("BlockSize", r.nBlockSize);
    io("Direction", r.emDirection)("Dev", r.szDev)("Module", r.nModule);
}

void Fields(Io& io, RobotFaultEventInfo& r)
{
    io("Position", r.nPosition);
    if (io.reads) ReadFault(io.In(), r.stuFault);
    io("Version", r.nVersion)("ErrorNo", r.stuErrorNo)("FaultLevel", Range{r.nFaultLevel, 0, 3, -1});
    io("ReMarks", r.szReMarks);
}

void Fields(Io& io, RobotOverloadEventInfo& r)
{
    io("Position", r.nPosition);
}

void Fields(Io& io, RobotLoadTimeoutEventInfo& r)
{
    io("Position", r.nPosition)("TaskId", r.szTaskId);
}

void Fields(Io& io, RobotEmergencyStopEventInfo& r)
{
    io("Position", r.nPosition)("Type", r.emType)("Pressed", Flag{r.bPressed});
}

void Fields(Io& io, RobotPathPlanFailedEventInfo& r)
{
    io("Position", r.nPosition)("Reason", r.emReason);
}

void Fields(Io& io, RobotDerailmentEventInfo& r)
{
    io("Position", r.nPosition)("Reason", r.nReason)("Id", r.szId);
}

void Fields(Io& io, RobotPreventFallingEventInfo& r)
{
    io("Position", r.nPosition)("Direction", r.emDirection);
}

void Fields(Io& io, RobotLocationExceptionEventInfo& r)
{
    io("Position", r.nPosition)("Reason", r.nReason);
}

void Fields(Io& io, RobotMapUpdateEventInfo& r)
{
    io("State", r.emState)("Progress", r.nProgress)("Version", r.szVersion);
}

void Fields(Io& io, RobotManualInterventionEventInfo& r)
{
    io("TaskId", r.szTaskId)("Reason", r.emReason);
}

void Fields(Io& io, RobotLocalMapUploadEventInfo& r)
{
    io("State", r.emState)("Progress", r.nProgress);
}

void Fields(Io& io, RobotShelfErrorEventInfo& r)
{
    io("Error", r.emError)("ShelfTranslation", r.nShelfTranslation)("ShelfNo", r.szShelfNo);
    io("ShelfRotation", r.nShelfRotation)("Id", r.szId)("ShelfCoordinates", r.nShelfCoordinates);
    io("ShelfTargetAngle", r.nShelfTargetAngle);
}

void Fields(Io& io, RobotSensorErrorEventInfo& r)
{
    io("Error", r.emError);
}

void Fields(Io& io, RobotUpgraderFailEventInfo& r)
{
    io("Type", Unsigned{r.nType});
    if (io.reads && uint32_t(r.nType) > 2) r.nType = -1;
    io("ErrCode", Lenient{Numbers{r.emErrCode, kUpgradeErrors}});
}

void Fields(Io& io, RobotChargingErrorEventInfo& r)
{
    io("Error", r.emError);
}

void Fields(Io& io, RobotStationChargingErrorEventInfo& r)
{
    io("Error", r.emError);
}

void Fields(Io& io, RobotErrorReportEventInfo& r)
{
    io("ErrorInfo", r.stuErrorInfo);
}

void Fields(Io& io, RobotDoorControlRequestEventInfo& r)
{
    io("Type", r.emType)("DoorId", r.szDoorId);
}

void Fields(Io& io, FailedToControlChargingRoomDoorEventInfo& r)
{
    io("Index", r.nDataIndex)("Type", r.emType);
    io("DoorId", r.szDoorId);
}

void Fields(Io& io, Robot2DCodeAbnormalEventInfo& r)
{
    io("Position", r.nPosition)("Reason", r.emReason);
    io("Level", Lenient{Range{r.emLevel, 0, 2, 0}})("BadCode", r.szBadCode)("StartCode", r.szStartCode);
    io("Delta", r.nDelta);
}

void Fields(Io& io, RobotSecurityDogInvalidEventInfo& r)
{
    io("Name", r.emName)("Reason", r.emReason);
}

void Fields(Io& io, PathPoint& r)
{
    io("Position", r.nPosition)("DestAngle", r.nDestAngle)("LoadAngle", r.nLoadAngle);
}

void Fields(Io& io, RobotLockAreaBlockedEventInfo& r)
{
    io("Position", r.nPosition)("localPath", List{r.nLocalPathNum, r.stuLocalPath});
}

void Fields(Io& io, RobotRequestCancleTaskEventInfo& r)
{
    io("TaskId", r.szTaskId);
}

void Fields(Io& io, RobotShutdownEventInfo& r)
{
    io("StartShutdown", Flag{r.bStartShutdown});
    io("ShutdownFailedReason", r.emShutdownFailedReason);
}

void Fields(Io& io, RobotLaserHeadDirtyEventInfo& r)
{
    io("Position", r.stuPosition);
}

static constexpr EventRow kRows[] = {
    EventOf<RobotCameraAbnormalEventInfo>("RobotCameraAbnormal"),
    PlainEventOf<RobotForkBlockedEventInfo>("RobotForkBlocked"),
    PlainEventOf<RobotForkBlockedEventInfo>("RobotUntrack"),
    EventOf<RobotInElevatorEventInfo>("RobotInElevator"),
    EventOf<CorrectLocationEventInfo>("CorrectLocationEvent"),
    PlainEventOf<RobotSlipEventInfo>("RobotSlip"),
    PlainEventOf<RobotLoadHeightAlarmEventInfo>("RobotLoadHeightAlarm"),
    EventOf<RobotEmergencyStopExEventInfo>("RobotEmergencyStopEx"),
    EventOf<RobotCollisionEventInfo>("RobotCollision"),
    EventOf<RobotFallenDownEventInfo>("RobotFallenDown"),
    EventOf<RobotFallenDownEventInfo>("RobotWrong2DCode"),
    EventOf<RobotFallenDownEventInfo>("RobotYawException"),
    EventOf<RobotFallenDownEventInfo>("RobotBrake"),
    EventOf<RobotUnrecognized2DCodeEventInfo>("RobotUnrecognized2DCode"),
    EventOf<RobotRoadBlockedEventInfo>("RobotRoadBlocked"),
    EventOf<RobotFaultEventInfo>("RobotFault"),
    EventOf<RobotOverloadEventInfo, &TakeTask>("RobotOverload"),
    EventOf<RobotLoadTimeoutEventInfo>("RobotLoadTimeout"),
    EventOf<RobotLoadTimeoutEventInfo>("RobotUnLoadTimeout"),
    EventOf<RobotEmergencyStopEventInfo>("RobotEmergencyStop"),
    EventOf<RobotPathPlanFailedEventInfo>("RobotPathPlanFailed"),
    EventOf<RobotDerailmentEventInfo>("RobotDerailment"),
    EventOf<RobotPreventFallingEventInfo>("RobotPreventFalling"),
    EventOf<RobotLocationExceptionEventInfo>("RobotLocationException"),
    EventOf<RobotMapUpdateEventInfo>("RobotMapUpdate"),
    EventOf<RobotManualInterventionEventInfo>("RobotManualIntervention"),
    EventOf<RobotLocalMapUploadEventInfo>("RobotLocalMapUpload"),
    EventOf<RobotShelfErrorEventInfo>("RobotShelfError"),
    EventOf<RobotSensorErrorEventInfo>("RobotSensorError"),
    PlainEventOf<RobotMotorUninitEventInfo>("RobotMotorUninit"),
    EventOf<RobotUpgraderFailEventInfo>("RobotUpgraderFail"),
    EventOf<RobotChargingErrorEventInfo>("RobotChargingError"),
    EventOf<RobotStationChargingErrorEventInfo>("RobotStationChargingError"),
    EventOf<RobotErrorReportEventInfo>("RobotErrorReport"),
    EventOf<RobotDoorControlRequestEventInfo>("RobotDoorControlRequest"),
    EventOf<FailedToControlChargingRoomDoorEventInfo>("FailedToControlChargingRoomDoor"),
    EventOf<Robot2DCodeAbnormalEventInfo>("Robot2DCodeAbnormal"),
    EventOf<RobotSecurityDogInvalidEventInfo>("RobotSecurityDogInvalid"),
    EventOf<RobotLockAreaBlockedEventInfo>("RobotLockAreaBlocked"),
    EventOf<RobotRequestCancleTaskEventInfo>("RobotRequestCancleTask"),
    EventOf<RobotShutdownEventInfo>("RobotShutdown"),
    EventOf<RobotLaserHeadDirtyEventInfo>("RobotLaserHeadDirty"),
};
const std::span<const EventRow> kRobotEvents = kRows;

}  // namespace kt::events
