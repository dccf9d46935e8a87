#include "ktprotocolstack/events/SignalEvents.h"

#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {
namespace {

template <class Record>
void TakePlace(const StreamItem& item, Record& r)
{
    item.Fill(r.stuPlace);
}

template <class Record>
AnyRecord Decode(const StreamItem& item)
{
    return DecodeEvent<StreamItem, &ReadFields<Record>, &TakePlace<Record>>(item);
}

AnyRecord DecodeRunningInfo(const StreamItem& item)
{
    return GetEventRecordFormat(item.nCode) == 1 ? Decode<RtscRunningInfoEventInfo>(item)
                                                 : Decode<RtscRunningInfoExEventInfo>(item);
}

// What both records of running controllers begin with.
template <class Record>
void ListRunning(Io& io, Record& r)
{
    Fields(io, r.stuPlace);
    io("Status", r.nStatus)("ControlMode", r.nControlMode);
    Io lamps = io.At("LampState");
    lamps("EnterNumber", r.nEnterNumber)("EnterInfo", List{r.nEnterInfoNum, r.stuEnterInfo});
}

}  // namespace

void Fields(Io& io, SignalPhase& r)
{
    io("phaseNum", r.nPhaseNum)("phaseOrder", r.nPhaseOrder)("carLamp", r.nCarLamp)("psgLamp", r.nPsgLamp);
    io("status", r.nStatus)("cntDown", r.nCntDown);
}

void Fields(Io& io, RtscPhaseRuningEventInfo& r)
{
    io("runMode", Lenient{Numbers{r.emRunMode, kSignalRunModes}});
    io("runPhaseInfo", List{r.nRunPhaseInfoNum, r.stuRunPhaseInfo});
}

void Fields(Io& io, RunningLamp& r)
{
    io("lampNum", r.nLampNum)("status", r.nStatus)("cntDown", r.nCntDown);
}

void Fields(Io& io, RtscLampRuningEventInfo& r)
{
    io("runMode", Lenient{Numbers{r.emRunMode, kSignalRunModes}});
    io("runLampInfo", List{r.nRunLampInfoNum, r.stuRunLampInfo});
}

void Fields(Io& io, SignalPlace& r)
{
    io("Type", r.nType)("Longitude", List{r.nLongitudeNum, r.dbLongitude});
    io("Latitude", List{r.nLatitudeNum, r.dbLatitude})("Altitude", r.dbAltitude);
}

void Fields(Io& io, SignalLamp& r)
{
    io("LampNo", r.nLampNo)("LampType", r.nLampType)("RemainTime", r.nRemainTime);
    io("LampColor", List{r.nLampColorNum, r.nLampColor});
}

void Fields(Io& io, SignalEntrance& r)
{
    io("EnterDir", r.nEnterDir)("LampNumber", r.nLampNumber)("LampInfo", List{r.nLampInfoNum, r.stuLampInfo});
}

void Fields(Io& io, SignalEntranceEx& r)
{
    io("EnterDir", r.nEnterDir)("LampNumber", r.nLampNumber)("LampInfo", List{r.nLampInfoNum, r.stuLampInfo});
}

void Fields(Io& io, RtscRunningInfoEventInfo& r)
{
    ListRunning(io, r);
}

void Fields(Io& io, SignalLane& r)
{
    io("Type", r.nType);
}

void Fields(Io& io, SignalLanes& r)
{
    io("EnterDir", r.nEnterDir)("LaneNumber", r.nLaneNumber)("laneInfo", List{r.nLaneInfoNum, r.stuLaneInfo});
}

void Fields(Io& io, LaneControl& r)
{
    io("Type", r.nType)("No", r.nNo)("Dir", r.nDir)("Status", r.nStatus);
}

void Fields(Io& io, StepSequence& r)
{
    io("Color", List{r.nColorNum, r.nColor})("Time", r.nTime);
}

void Fields(Io& io, LampStep& r)
{
    io("Type", Range{r.nType, 1, 15, 0})("No", r.nNo)("StepNumber", r.nStepNumber);
    io("StepSequence", List{r.nStepSequenceNum, r.stuStepSequence});
}

void Fields(Io& io, EntranceStep& r)
{
    io("EnterDir", r.nEnterDir)("EnterLampNumber", r.nEnterLampNumber);
    io("LampInfo", List{r.nLampInfoNum, r.stuLampInfo});
}

void Fields(Io& io, SignalSteps& r)
{
    io("LampNumber", r.nLampNumber)("EnterNumber", r.nEnterNumber)("StepInfo", List{r.nStepInfoNum, r.stuStepInfo});
}

void Fields(Io& io, RtscRunningInfoExEventInfo& r)
{
    ListRunning(io, r);
    Io lanes = io.At("LaneState"), control = io.At("LaneCtrlState");
    lanes("EnterNumber", r.nLaneEnterNumber)("EnterLaneState", List{r.nEnterLaneStateNum, r.stuEnterLaneState});
    control("Number", r.nCtrlNumber)("CtrlInfo", List{r.nCtrlInfoNum, r.stuCtrlInfo});
    io("CurStepInfo", r.stuCurStepInfo)("NextStepInfo", r.stuNextStepInfo);
}

void Fields(Io& io, LaneTraffic& r)
{
    io("Period", r.nPeriod)("LaneType", r.nLaneType)("TrafficFlux", r.nTrafficFlux)("AverageSpeed", r.nAverageSpeed);
    io("IntervalAverageSpeed", r.nIntervalAverageSpeed)("TimeOccupyRatio", r.nTimeOccupyRatio);
    io("SpaceOccupyRatio", r.nSpaceOccupyRatio)("QueueLen", r.nQueueLen);
}

void Fields(Io& io, EntranceTraffic& r)
{
    io("EnterDir", r.nEnterDir)("EnterLaneNumbner", r.nEnterLaneNumber);
    io("LanTrafficInfo", List{r.nLaneTrafficInfoNum, r.stuLaneTrafficInfo});
}

void Fields(Io& io, LaneState& r)
{
    io("Type", r.nType)("State", r.nState);
}

void Fields(Io& io, EntranceState& r)
{
    io("EnterDir", r.nEnterDir)("LaneNumber", r.nLaneNumber);
    io("LaneStateInfo", List{r.nLaneStateInfoNum, r.stuLaneStateInfo});
}

void Fields(Io& io, RtscTrafficInfoEventInfo& r)
{
    Fields(io, r.stuPlace);
    Io traffic = io.At("TrafficInfo"), state = io.At("TrafficState");
    traffic("EnterNumber", r.nEnterNumber)("EnterTrafficInfo", List{r.nEnterTrafficInfoNum, r.stuEnterTrafficInfo});
    state("EnterNumber", r.nStateEnterNumber)("EnterStateInfo", List{r.nEnterStateInfoNum, r.stuEnterStateInfo});
    state("Period", r.nPeriod);
    Io car = io.At("CarInfo"), event = io.At("TrafficEvent");
    car("CarId", r.szCarId)("PlateNumber", r.szPlateNumber)("CarType", r.nCarType)("Speed", r.nSpeed);
    car("Acceleration", r.nAcceleration)("HeadDirAngle", r.nHeadDirAngle)("Alarm", r.nAlarm);
    event("CarId", r.szEventCarId)("PlateNumber", r.szEventPlateNumber)("DrivingDir", r.nDrivingDir);
    event("Event", r.nEvent);
}

static constexpr EventRow kRows[] = {
    EventOf<RtscPhaseRuningEventInfo>("RtscPhaseRuning"),
    EventOf<RtscLampRuningEventInfo>("RtscLampRuning"),
    {"RtscRunningInfo", StreamItem::NumberOf("RtscRunningInfo"), sizeof(RtscRunningInfoExEventInfo),
     &DecodeRunningInfo},
    EventOf<RtscTrafficInfoEventInfo, &TakePlace<RtscTrafficInfoEventInfo>>("RtscTrafficInfo"),
};
const std::span<const EventRow> kSignalEvents = kRows;

}  // namespace kt::events
