#include "ktprotocolstack/system/RTMPManager.h"

#include "ktprotocolstack/base/Counted.h"

namespace kt::system {

void Fields(Io& io, RTMPErrCodeOutput& r)
{
    io("ErrCode", Range{r.nErrCode, 1, 3, 0});
}

void Fields(Io& io, RTMPStatusAttachOutput& r)
{
    io("SID", r.nSID)("ErrCode", Range{r.nErrCode, 1, 3, 0});
}

void Fields(Io& io, RTMPStatusNotify& r)
{
    io("SID", r.nSID);
    io.At("Info")("PushId", r.nPushId)("Status", Range{r.nStatus, 0, 4, -1})("ErrCode", Range{r.nErrCode, 1, 3, 0});
}

void Fields(Io& io, RTMPStatusDetachInput& r)
{
    io("SID", r.nSID)("PushId", r.nPushId);
}

void Fields(Io& io, RTMPCaps& r)
{
    io("MaxLive", r.nMaxLive)("MaxRecord", r.nMaxRecord);
}

void Fields(Io& io, RTMPAddInput& r)
{
    Io live = io.At("LiveStream"), record = io.At("RecordStream");
    io("Type", Default{r.nType, -1});
    live("StreamType", Default{r.nLiveStreamType, -1});
    record("StreamType", Default{r.nRecordStreamType, -1});
    live("Channel", r.nLiveChannel);
    record("FilePath", r.szFilePath)("StartTime", r.szStartTime)("EndTime", r.szEndTime)("Channel", r.nRecordChannel);
    io("Url", r.szUrl);
}

void Fields(Io& io, RTMPAddOutput& r)
{
    io("ErrCode", Range{r.nErrCode, 0, 5, -1})("PushId", r.nPushId);
}

void Fields(Io& io, RTMPSetSpeedInput& r)
{
    io("PushId", r.nPushId)("Speed", r.dbSpeed);
}

void Fields(Io& io, RTMPPushInfo& r)
{
    io("PushId", r.nPushId)("Type", Range{r.nType, 0, 1, -1})("Status", Range{r.nStatus, 0, 4, -1});
}

void Fields(Io& io, RTMPPushInfos& r)
{
    io("PushInfos", Counted{r.nCount, r.stuInfos});
}

bool CAttachRTMPManagerAttachStatusProc::ParseResult(const Value& packet)
{
    if (!Attach::ParseResult(packet)) return false;
    if (!IsNotified()) Read(packet["params"], answer);
    return true;
}

void Fields(Io& io, RTMPPushIdInput& r)
{
    io("PushId", r.nPushId);
}

void Fields(Io& io, RTMPStatusAttachInput& r)
{
    io("PushId", r.nPushId);
}

}  // namespace kt::system
