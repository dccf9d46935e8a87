// X-ray machines, detectors, gates and homes.
#pragma once

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

// XRayPIPCommunicationAbnormity, XRayAcquisitionSystemAbnormity, XRayEmergencyStop, XRayDetectorProtectionOpen,
// XRayKeyboardAbnormity
struct XRayPIPCommunicationAbnormityEventInfo : NamedEvent, RealTime
{
    uint8_t byReserved[2048];
};
// NamedEvent takes 184 bytes and RealTime 40, so 224 + 2048 = 2272. The check pins the record's
// size: a new member has to take its bytes from byReserved, or the build stops.
static_assert(sizeof(XRayPIPCommunicationAbnormityEventInfo) == 2272);

struct XRayMachineShellOpenEventInfo : NamedEvent, RealTime
{
    // Room for 32 positions; nPositionNum tells how many of them are in use.
    int32_t nPosition[32];
    int32_t nPositionNum;
    uint8_t byReserved[2044];
};
static_assert(sizeof(XRayMachineShellOpenEventInfo) == 2400);
void Fields(Io& io, XRayMachineShellOpenEventInfo& r);

struct XRaySourceAbnormityEventInfo : NamedEvent, RealTime
{
    int32_t nAbnormalDetail[32];
    int32_t nAbnormalDetailNum;
    uint8_t byReserved[2044];
};
// Laid out like the shell event above: 224 + 32 * 4 + 4 + 2044 = 2400.
static_assert(sizeof(XRaySourceAbnormityEventInfo) == 2400);
void Fields(Io& io, XRaySourceAbnormityEventInfo& r);

// XRayTransmissionBeltAbnormity, PowerGroundDetectionAbnormal
struct XRayTransmissionBeltAbnormityEventInfo : NamedEvent
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(XRayTransmissionBeltAbnormityEventInfo) == 1208);

struct XRayEmergencyAlarmEventInfo : StreamEvent, RealTime
{
    uint8_t byReserved[2048];
};
static_assert(sizeof(XRayEmergencyAlarmEventInfo) == 2132);

// After the leading 0 come the powers of two, so 2^k stands at position k + 1: 1 at 1, 4 at 3,
// 1024 at 11. Reordering or inserting entries would change the values that records carry.
inline constexpr int32_t kGateAlarms[] = {0, 1, 2, 4, 8, 16, 32, 64, 128, 256, 512, 1024};
using GateAlarm = int32_t;  // the position of the device's number in this table

struct ASGAlarmEventInfo : StreamEvent
{
    // A position from the table, not the device's own number: a device that sends 64 gives 7 here.
    GateAlarm emAlarmType;
    uint8_t byReserved[1024];
};
static_assert(sizeof(ASGAlarmEventInfo) == 1072);
void Fields(Io& io, ASGAlarmEventInfo& r);

// ASGStay, ASGFollowing, ASGClimbOver
struct ASGStayEventInfo : StreamEvent, RealTime
{
    uint8_t byReserved[2044];
};
static_assert(sizeof(ASGStayEventInfo) == 2128);

struct ASGBreakDownEventInfo : StreamEvent, RealTime
{
    int32_t nAlarmType;
    // Four bytes fewer than in ASGStayEventInfo, because nAlarmType took them; both records stay
    // at 2128.
    uint8_t byReserved[2040];
};
static_assert(sizeof(ASGBreakDownEventInfo) == 2128);
void Fields(Io& io, ASGBreakDownEventInfo& r);

struct ASGIntrudedEventInfo : ActionEvent, RealTime
{
    uint32_t nASGChannel;
    // The device's 0 becomes 1 and its 1 becomes 2. Another number, such as 5, becomes 0, so a
    // role of 0 from the device can be told from none.
    PlusOneUpTo<1> emASGRole;
    uint8_t byReserved[2048];
};
static_assert(sizeof(ASGIntrudedEventInfo) == 2136);
void Fields(Io& io, ASGIntrudedEventInfo& r);

struct ASGAntiPinchEventInfo : StreamEvent
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(ASGAntiPinchEventInfo) == 1068);

struct SmartHomeGetAuthorizedEventInfo : ActionEvent
{
    int32_t bIsTest;
    uint8_t byReserved[1020];
};
static_assert(sizeof(SmartHomeGetAuthorizedEventInfo) == 1064);
void Fields(Io& io, SmartHomeGetAuthorizedEventInfo& r);

struct ReqSmartHomeSceneUpdateEventInfo : ActionEvent
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(ReqSmartHomeSceneUpdateEventInfo) == 1064);

// An element of stuObjects below. Its size is multiplied by 16 there, so growing it by 4 bytes
// would move nObjectsNum by 64.
struct DangerousSubstance
{
    char szName[128];
    uint32_t nConcentration;
    uint8_t byReserved[892];
};
static_assert(sizeof(DangerousSubstance) == 1024);
void Fields(Io& io, DangerousSubstance& r);

struct DrugExplosiveDetectionEventInfo : StreamEvent
{
    char szUserName[128];
    uint32_t nGrade;
    DangerousSubstance stuObjects[16];
    int32_t nObjectsNum;
    uint8_t byReserved[4];
};
// 44 for StreamEvent, 128 + 4 for user and grade, 16 * 1024 for the objects, then 4 + 4: 16568.
static_assert(sizeof(DrugExplosiveDetectionEventInfo) == 16568);
void Fields(Io& io, DrugExplosiveDetectionEventInfo& r);

struct DetectedLiquid
{
    uint32_t nType;
    uint32_t nGrade;
    uint8_t byReserved[892];
};
// 4 + 4 + 892 = 900, so the 16 elements in LiquidDetectionEventInfo take 14400 of its 14456 bytes.
static_assert(sizeof(DetectedLiquid) == 900);
void Fields(Io& io, DetectedLiquid& r);

struct LiquidDetectionEventInfo : StreamEvent
{
    uint32_t nGrade;
    DetectedLiquid stuObjects[16];
    int32_t nObjectsNum;
    uint8_t byReserved[4];
};
static_assert(sizeof(LiquidDetectionEventInfo) == 14456);
void Fields(Io& io, LiquidDetectionEventInfo& r);

}  // namespace kt::events
