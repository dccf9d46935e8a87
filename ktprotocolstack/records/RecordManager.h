// What a device is recording: its channels' states, deleting recordings, plans for examinations.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::records {

struct ChannelRecordState  // of each stream; 0: it is not recorded
{
    uint32_t dwSize = sizeof(ChannelRecordState);
    int32_t nMainState;
    int32_t nExtra1State;
    int32_t nExtra2State;
    int32_t nExtra3State;

    bool IsRecording() const { return nMainState || nExtra1State || nExtra2State || nExtra3State; }
};
void Fields(Io& io, ChannelRecordState& state);
void CopyChannelRecordState(const ChannelRecordState* from, ChannelRecordState* to);

struct RecordStateQuery
{
    uint32_t dwSize = sizeof(RecordStateQuery);
    int32_t nChannel;
};
void Fields(Io& io, RecordStateQuery& record);

struct RecordStateResult
{
    uint32_t dwSize = sizeof(RecordStateResult);
    BOOL bState;
};
void Fields(Io& io, RecordStateResult& record);

struct RecordStateNotify
{
    int32_t nChannel;
    MediaFileStreamName emStreamType;
    BOOL bState;
    uint8_t byReserved[128];
};
void Fields(Io& io, RecordStateNotify& state);

struct RecordFileDeleteCondition
{
    uint32_t dwSize = sizeof(RecordFileDeleteCondition);
    int32_t nReserved1;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nChannelCount;  // 0: of all channels
    int32_t nChannels[64];
    StreamNameOrAny emVideoStream;
    uint8_t byReserved[1024];
};
bool Fields(Io& io, RecordFileDeleteCondition& condition);  // false: says nothing of what to delete

struct ExamRecordingPlan
{
    char szName[64];
    char szNumber[64];
    int32_t nCameraIPCount;
    char szCameraIP[8][32];
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint8_t byReserved[256];
};
void Fields(Io& io, ExamRecordingPlan& plan);
using ExamRecordingPlans = Member<"plans", std::vector<ExamRecordingPlan>>;  // replace those of the device
void Fields(Io& io, ExamRecordingPlans& plans);

using CReqRecordManagerInstance = Instance<"recordManager.factory.instance">;
using CReqRecordManagerDestroy = Request<"recordManager.destroy">;
using CReqRecordGetWholeState = Request<"recordManager.getWholeState", None, Member<"state", int32_t>, Answer::Always>;
using CReqRecordState = Request<"recordManager.getStateAll", None, Member<"state", std::vector<ChannelRecordState>>>;
using CReqGetRecordState = Request<"recordManager.getState", RecordStateQuery, RecordStateResult>;
using CReqRecordManagerAttach =
    Attach<"recordManager.attachState", "client.notifyRecordState", std::vector<RecordStateNotify>, None, NeedsParams>;
using CReqRecordManagerDetach = Request<"recordManager.detachState", Member<"proc", int32_t>>;
using CReqRecordManagerDeleteFile =
    Request<"recordManager.deleteFile", RecordFileDeleteCondition, None, Answer::Result>;
using CReqRecordManagerSetExamRecordingPlans = Request<"recordManager.setExamRecordingPlans", ExamRecordingPlans>;

}  // namespace kt::records
