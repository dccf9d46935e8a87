#include "ktprotocolstack/traffic/RtscTask.h"

#include <algorithm>

namespace kt::traffic {

void Fields(Io& io, RtscBackupModeResult& r)
{
    if (!io.reads) return void(io("error", Numbers{r.error, kRtscBackupErrors}));
    const auto found = std::ranges::find(kRtscBackupErrors, io.In()["error"].asInt());
    r.error = io.Has("error") && found != std::end(kRtscBackupErrors) ? int32_t(found - kRtscBackupErrors) : -1;
}

void Fields(Io& io, RtscGlobalParameter& r)
{
    io("faultLevel", Range{r.faultLevel, 1, 5, 0})("countDownType", Range{r.countDownType, 1, 4, 0});
    io("pulseWidth", r.pulseWidth)("pulseTime", r.pulseTime)("baudRat", r.baudRate)("GATType", r.GATType);
    io("halfTime", r.halfTime)("defaultRunModel", r.defaultRunModel);
    io("varLaneCommunicationType", r.variableLaneCommunicationType);
    io("autoProtectEnable", r.autoProtectEnable)("autoProtectWeek", Range{r.autoProtectWeek, 1, 8, 0});
    io("autoProtectHour", r.autoProtectHour)("autoProtectMinute", r.autoProtectMinute);
    io("controlUnlockTime", r.controlUnlockTime)("faultReport", r.faultReport)("ratedVoltage", r.ratedVoltage);
    io("percentageVal", List{r.percentageValueCount, r.percentageValues});
    io("StartUpLamp", List{r.startUpLampCount, r.startUpLamps});
    io("StartUpTime", List{r.startUpTimeCount, r.startUpTimes})("platformCtrl", r.platformControl);
    io("platformCtrlVal", List{r.platformControlValueCount, r.platformControlValues});
}

void Fields(Io& io, RtscLaneInfo& r)
{
    io("Type", r.type);
}

void Fields(Io& io, RtscEnterLaneState& r)
{
    io("EnterDir", r.enterDir)("LaneNumber", r.laneNumber)("LaneInfo", List{r.laneCount, r.lanes});
}

void Fields(Io& io, RtscLaneState& r)
{
    io("EnterNumber", r.enterNumber)("EnterLaneState", List{r.enterLaneCount, r.enterLanes});
}

void Fields(Io& io, RtscCtrlInfo& r)
{
    io("Type", r.type)("No", r.number)("Dir", r.direction)("Status", r.status);
}

void Fields(Io& io, RtscLaneCtrlState& r)
{
    io("Number", r.number)("CtrlInfo", List{r.ctrlCount, r.ctrls});
}

void Fields(Io& io, RtscStepSequence& r)
{
    io("Color", List{r.colorCount, r.colors})("Time", r.time);
}

void Fields(Io& io, RtscLampInfo& r)
{
    io("Type", Range{r.type, 1, 15, 0})("No", r.number)("StepNumber", r.stepNumber);
    io("StepSequence", List{r.sequenceCount, r.sequence});
}

void Fields(Io& io, RtscStepInfo& r)
{
    io("EnterDir", r.enterDir)("EnterLampNumber", r.enterLampNumber)("LampInfo", List{r.lampCount, r.lamps});
}

void Fields(Io& io, RtscStepState& r)
{
    io("LampNumber", r.lampNumber)("EnterNumber", r.enterNumber)("StepInfo", List{r.stepCount, r.steps});
}

void Fields(Io& io, RtscRunningInfoResult& r)
{
    io("Type", r.type)("Longitude", List{r.longitudeCount, r.longitude})("Latitude", List{r.latitudeCount, r.latitude});
    io("Altitude", r.altitude).IfPresent("Time", Utc{r.time, AnyYear});
    io("Status", Range{r.status, 0, 3, -1})("ControlMode", Range{r.controlMode, 1, 9, 0});
    io("LaneState", r.laneState)("LaneCtrlState", r.laneCtrlState);
    io("CurStepInfo", r.currentStep)("NextStepInfo", r.nextStep);
}

void Fields(Io& io, RtscBackupModeParam& r)
{
    io("ctrl", r.ctrl);
}

void Fields(Io& io, RtscGlobalMode& r)
{
    io("mode", r.mode);
}

void Fields(Io& io, RtscRunningInfoParam& r)
{
    io("Type", r.type);
}

}  // namespace kt::traffic
