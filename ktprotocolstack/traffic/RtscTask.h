// Controllers of traffic lights: their modes, settings and what they are doing.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::traffic {

inline constexpr int32_t kRtscBackupErrors[] = {0,   1,   2,   4,    8,    16,   32,   64,
                                                128, 256, 512, 1024, 2048, 4096, 8192, 16384};

struct RtscBackupModeResult
{
    uint32_t dwSize = sizeof(RtscBackupModeResult);
    int32_t error;  // its place in kRtscBackupErrors; -1: not known
};
void Fields(Io& io, RtscBackupModeResult& r);

struct RtscGlobalParameter
{
    uint32_t dwSize = sizeof(RtscGlobalParameter);
    int32_t faultLevel;
    int32_t countDownType;
    int32_t pulseWidth;
    int32_t pulseTime;
    int32_t baudRate;
    int32_t GATType;
    int32_t halfTime;
    int32_t defaultRunModel;
    int32_t variableLaneCommunicationType;
    int32_t autoProtectEnable;
    int32_t autoProtectWeek;
    int32_t autoProtectHour;
    int32_t autoProtectMinute;
    int32_t controlUnlockTime;
    int32_t faultReport;
    int32_t ratedVoltage;
    int32_t percentageValueCount;
    int32_t percentageValues[4];
    int32_t startUpLampCount;
    int32_t startUpLamps[3];
    int32_t startUpTimeCount;
    int32_t startUpTimes[3];
    int32_t platformControl;
    int32_t platformControlValueCount;
    int32_t platformControlValues[16];
    uint8_t byReserved[952];
    Original original;
};
void Fields(Io& io, RtscGlobalParameter& r);

struct RtscBackupModeParam
{
    uint32_t dwSize = sizeof(RtscBackupModeParam);
    int32_t ctrl;
};
void Fields(Io& io, RtscBackupModeParam& r);

struct RtscGlobalMode
{
    uint32_t dwSize = sizeof(RtscGlobalMode);
    int32_t mode;
    Original original;
};
void Fields(Io& io, RtscGlobalMode& r);

using CReqSetBackupMode = Request<"RtscTask.setBackupMode", RtscBackupModeParam, RtscBackupModeResult, Answer::Params>;
using CReqSetGlobalMode = Request<"RtscTask.setGlobalMode", RtscGlobalMode, None, Answer::Result>;
using CReqGetGlobalMode = Request<"RtscTask.getGlobalMode", None, RtscGlobalMode>;
using CReqGetGlobalParameter = Request<"RtscTask.getGlobalParameter", None, RtscGlobalParameter, Answer::Result>;
using CReqSetGlobalParameter = Request<"RtscTask.setGlobalParameter", RtscGlobalParameter, None, Answer::Result>;

struct RtscLaneInfo
{
    uint32_t type;
    uint8_t byReserved[128];
};
void Fields(Io& io, RtscLaneInfo& r);

struct RtscEnterLaneState
{
    int32_t enterDir;
    int32_t laneNumber;
    int32_t laneCount;
    RtscLaneInfo lanes[8];
    uint8_t byReserved[128];
};
void Fields(Io& io, RtscEnterLaneState& r);

struct RtscLaneState
{
    int32_t enterNumber;
    int32_t enterLaneCount;
    RtscEnterLaneState enterLanes[8];
    uint8_t byReserved[128];
};
void Fields(Io& io, RtscLaneState& r);

struct RtscCtrlInfo
{
    int32_t type;
    int32_t number;
    int32_t direction;
    int32_t status;
    uint8_t byReserved[128];
};
void Fields(Io& io, RtscCtrlInfo& r);

struct RtscLaneCtrlState
{
    int32_t number;
    int32_t ctrlCount;
    RtscCtrlInfo ctrls[64];
    uint8_t byReserved[128];
};
void Fields(Io& io, RtscLaneCtrlState& r);

struct RtscStepSequence
{
    int32_t colorCount;
    int32_t colors[4];
    int32_t time;
    uint8_t byReserved[128];
};
void Fields(Io& io, RtscStepSequence& r);

struct RtscLampInfo
{
    int32_t type;  // 1 to 15, 0: another
    int32_t number;
    int32_t stepNumber;
    int32_t sequenceCount;
    RtscStepSequence sequence[10];
    uint8_t byReserved[256];
};
void Fields(Io& io, RtscLampInfo& r);

struct RtscStepInfo
{
    int32_t enterDir;
    int32_t enterLampNumber;
    int32_t lampCount;
    RtscLampInfo lamps[10];
    uint8_t byReserved[128];
};
void Fields(Io& io, RtscStepInfo& r);

struct RtscStepState
{
    int32_t lampNumber;
    int32_t enterNumber;
    int32_t stepCount;
    RtscStepInfo steps[8];
    uint8_t byReserved[128];
};
void Fields(Io& io, RtscStepState& r);

struct RtscRunningInfoResult
{
    uint32_t dwSize = sizeof(RtscRunningInfoResult);
    uint32_t type;
    int32_t longitudeCount;
    double longitude[3];
    int32_t latitudeCount;
    double latitude[3];
    double altitude;
    QX_DateTimeEx time;
    int32_t status;       // 0 to 3, -1: another
    int32_t controlMode;  // 1 to 9, 0: another
    RtscLaneState laneState;
    RtscLaneCtrlState laneCtrlState;
    RtscStepState currentStep;
    RtscStepState nextStep;
};
void Fields(Io& io, RtscRunningInfoResult& r);

struct RtscRunningInfoParam
{
    uint32_t dwSize = sizeof(RtscRunningInfoParam);
    uint32_t type;
};
void Fields(Io& io, RtscRunningInfoParam& r);

using CReqGetRunningInfo =
    Request<"RtscTask.getRunningInfo", RtscRunningInfoParam, RtscRunningInfoResult, Answer::Result>;

}  // namespace kt::traffic
