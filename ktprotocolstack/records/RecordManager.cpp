#include "ktprotocolstack/records/RecordManager.h"

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Blank.h"

namespace kt::records {

void Fields(Io& io, ChannelRecordState& r)
{
    io.At("Main")("State", r.nMainState);
    io.At("Extra1")("State", r.nExtra1State);
    io.At("Extra2")("State", r.nExtra2State);
    io.At("Extra3")("State", r.nExtra3State);
}

void CopyChannelRecordState(const ChannelRecordState* from, ChannelRecordState* to)
{
    using T = ChannelRecordState;
    CopyFields(from, to, &T::nMainState, &T::nExtra1State, &T::nExtra2State, &T::nExtra3State);
}

void Fields(Io& io, RecordStateNotify& r)
{
    io("channel", r.nChannel)("state", r.bState)("streamType", Names{r.emStreamType, 0});
}

static void Criteria(Io& io, RecordFileDeleteCondition& r)
{
    Io at = io.At("Condition");
    at("Channels", List{r.nChannelCount, r.nChannels})("VideoStream", Names{r.emVideoStream, 0});
    at("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
}

bool Fields(Io& io, RecordFileDeleteCondition& r)
{
    Criteria(io, r);
    if (io.reads) return true;
    return r.nChannelCount >= 0 && !IsBlank(r, *MakeRecord<RecordFileDeleteCondition>(), &Criteria);
}

void Fields(Io& io, ExamRecordingPlan& r)
{
    io("Name", r.szName)("Number", r.szNumber)("CameraIP", List{r.nCameraIPCount, r.szCameraIP, ArrayWhenEmpty});
    io("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
}

void Fields(Io& io, ExamRecordingPlans& r)
{
    io("plans", AtMost{r.value, UINT32_MAX, ArrayWhenEmpty});
}

void Fields(Io& io, RecordStateQuery& r)
{
    io("channel", r.nChannel);
}

void Fields(Io& io, RecordStateResult& r)
{
    io("state", r.bState);
}

}  // namespace kt::records
