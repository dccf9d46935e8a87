// Controllers of traffic lights.
#pragma once

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

struct SignalPhase
{
    int32_t nPhaseNum;
    int32_t nPhaseOrder;
    uint32_t nCarLamp;
    uint32_t nPsgLamp;
    int32_t nStatus;
    uint32_t nCntDown;
    uint8_t byReserved[512];
};
static_assert(sizeof(SignalPhase) == 536);
void Fields(Io& io, SignalPhase& r);

inline constexpr int32_t kSignalRunModes[] = {0,   1,   250, 251, 252, 253, 254, 255, 242,
                                              243, 245, 246, 247, 248, 249, 224, 225, 226};
using SignalRunMode = int32_t;  // the position of the device's number in this table

struct RtscPhaseRuningEventInfo : WithAction, WithIndex
{
    SignalRunMode emRunMode;
    int32_t nRunPhaseInfoNum;
    SignalPhase stuRunPhaseInfo[16];
    uint8_t byReserved[512];
};
static_assert(sizeof(RtscPhaseRuningEventInfo) == 9104);
void Fields(Io& io, RtscPhaseRuningEventInfo& r);

struct RunningLamp
{
    int32_t nLampNum;
    int32_t nStatus;
    int32_t nCntDown;
    uint8_t byReserved[256];
};
static_assert(sizeof(RunningLamp) == 268);
void Fields(Io& io, RunningLamp& r);

struct RtscLampRuningEventInfo : WithAction, WithIndex
{
    SignalRunMode emRunMode;
    int32_t nRunLampInfoNum;
    RunningLamp stuRunLampInfo[16];
    uint8_t byReserved[512];
};
static_assert(sizeof(RtscLampRuningEventInfo) == 4816);
void Fields(Io& io, RtscLampRuningEventInfo& r);

// Where the controller is; its events begin with this.
struct SignalPlace : WithAction, WithIndex
{
    uint32_t nType;
    int32_t nLongitudeNum;
    double dbLongitude[3];
    int32_t nLatitudeNum;
    uint8_t byReserved[4];
    double dbLatitude[3];
    double dbAltitude;
};
void Fields(Io& io, SignalPlace& r);

// ---- RtscRunningInfo: a short record and a long one ----

struct SignalLamp
{
    int32_t nLampNo;
    int32_t nLampType;
    int32_t nRemainTime;
    int32_t nLampColorNum;
    int32_t nLampColor[4];
};
void Fields(Io& io, SignalLamp& r);

struct SignalLampEx : SignalLamp
{
    uint8_t byReserved[128];
};

struct SignalEntrance
{
    int32_t nEnterDir;
    int32_t nLampNumber;
    int32_t nLampInfoNum;
    SignalLamp stuLampInfo[48];
};
static_assert(sizeof(SignalEntrance) == 1548);
void Fields(Io& io, SignalEntrance& r);

struct SignalEntranceEx
{
    int32_t nEnterDir;
    int32_t nLampNumber;
    int32_t nLampInfoNum;
    SignalLampEx stuLampInfo[48];
    uint8_t byReserved[64];
};
static_assert(sizeof(SignalEntranceEx) == 7756);
void Fields(Io& io, SignalEntranceEx& r);

struct RtscRunningInfoEventInfo : WithTime
{
    SignalPlace stuPlace;
    int32_t nStatus;
    int32_t nControlMode;
    int32_t nEnterNumber;
    int32_t nEnterInfoNum;
    SignalEntrance stuEnterInfo[8];
};
static_assert(sizeof(RtscRunningInfoEventInfo) == 12520);
void Fields(Io& io, RtscRunningInfoEventInfo& r);

struct SignalLane
{
    uint32_t nType;
    uint8_t byReserved[128];
};
void Fields(Io& io, SignalLane& r);

struct SignalLanes
{
    int32_t nEnterDir;
    int32_t nLaneNumber;
    int32_t nLaneInfoNum;
    SignalLane stuLaneInfo[8];
    uint8_t byReserved[128];
};
static_assert(sizeof(SignalLanes) == 1196);
void Fields(Io& io, SignalLanes& r);

struct LaneControl
{
    uint32_t nType;
    int32_t nNo;
    int32_t nDir;
    int32_t nStatus;
    uint8_t byReserved[128];
};
void Fields(Io& io, LaneControl& r);

struct StepSequence
{
    int32_t nColorNum;
    int32_t nColor[4];
    int32_t nTime;
    uint8_t byReserved[128];
};
void Fields(Io& io, StepSequence& r);

struct LampStep
{
    int32_t nType;
    int32_t nNo;
    int32_t nStepNumber;
    int32_t nStepSequenceNum;
    StepSequence stuStepSequence[10];
    uint8_t byReserved[256];
};
static_assert(sizeof(LampStep) == 1792);
void Fields(Io& io, LampStep& r);

struct EntranceStep
{
    int32_t nEnterDir;
    int32_t nEnterLampNumber;
    int32_t nLampInfoNum;
    LampStep stuLampInfo[10];
    uint8_t byReserved[128];
};
static_assert(sizeof(EntranceStep) == 18060);
void Fields(Io& io, EntranceStep& r);

struct SignalSteps
{
    int32_t nLampNumber;
    int32_t nEnterNumber;
    int32_t nStepInfoNum;
    EntranceStep stuStepInfo[8];
    uint8_t byReserved[128];
};
void Fields(Io& io, SignalSteps& r);

struct RtscRunningInfoExEventInfo : WithTime
{
    SignalPlace stuPlace;
    int32_t nStatus;
    int32_t nControlMode;
    int32_t nEnterNumber;
    int32_t nEnterInfoNum;
    SignalEntranceEx stuEnterInfo[8];
    int32_t nLaneEnterNumber;
    int32_t nEnterLaneStateNum;
    SignalLanes stuEnterLaneState[8];
    int32_t nCtrlNumber;
    int32_t nCtrlInfoNum;
    LaneControl stuCtrlInfo[64];
    SignalSteps stuCurStepInfo;
    SignalSteps stuNextStepInfo;
    uint8_t byReserved[636];
};
static_assert(sizeof(RtscRunningInfoExEventInfo) == 370864);
void Fields(Io& io, RtscRunningInfoExEventInfo& r);

// ---- RtscTrafficInfo ----

struct LaneTraffic
{
    int32_t nPeriod;
    int32_t nLaneType;
    int32_t nTrafficFlux;
    int32_t nAverageSpeed;
    int32_t nIntervalAverageSpeed;
    int32_t nTimeOccupyRatio;
    int32_t nSpaceOccupyRatio;
    int32_t nQueueLen;
    uint8_t byReserved[128];
};
void Fields(Io& io, LaneTraffic& r);

struct EntranceTraffic
{
    int32_t nEnterDir;
    int32_t nEnterLaneNumber;
    int32_t nLaneTrafficInfoNum;
    LaneTraffic stuLaneTrafficInfo[8];
    uint8_t byReserved[128];
};
static_assert(sizeof(EntranceTraffic) == 1420);
void Fields(Io& io, EntranceTraffic& r);

struct LaneState
{
    int32_t nType;
    int32_t nState;
    uint8_t byReserved[128];
};
void Fields(Io& io, LaneState& r);

struct EntranceState
{
    int32_t nEnterDir;
    int32_t nLaneNumber;
    int32_t nLaneStateInfoNum;
    LaneState stuLaneStateInfo[8];
    uint8_t byReserved[128];
};
static_assert(sizeof(EntranceState) == 1228);
void Fields(Io& io, EntranceState& r);

struct RtscTrafficInfoEventInfo : WithTime
{
    SignalPlace stuPlace;
    int32_t nEnterNumber;
    int32_t nEnterTrafficInfoNum;
    EntranceTraffic stuEnterTrafficInfo[8];
    int32_t nStateEnterNumber;
    int32_t nEnterStateInfoNum;
    EntranceState stuEnterStateInfo[8];
    int32_t nPeriod;
    char szCarId[128];
    char szPlateNumber[128];
    int32_t nCarType;
    int32_t nSpeed;
    int32_t nAcceleration;
    int32_t nHeadDirAngle;
    int32_t nAlarm;
    char szEventCarId[128];
    char szEventPlateNumber[128];
    int32_t nDrivingDir;
    int32_t nEvent;
    uint8_t byReserved[884];
};
static_assert(sizeof(RtscTrafficInfoEventInfo) == 22752);
void Fields(Io& io, RtscTrafficInfoEventInfo& r);

}  // namespace kt::events
