// Pushes live streams and recordings to RTMP servers. Each push has a number by which the other requests name it.
// A device may accept a request and refuse its push: then only `out` has an error, and Deserialize gives 0.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct RTMPPushIdInput
{
    uint32_t dwSize = sizeof(RTMPPushIdInput);
    uint32_t nPushId;
};
void Fields(Io& io, RTMPPushIdInput& r);

struct RTMPStatusAttachInput
{
    uint32_t dwSize = sizeof(RTMPStatusAttachInput);
    uint32_t nPushId;
    uint64_t nWords[2];  // for the caller's own use; not sent
};
void Fields(Io& io, RTMPStatusAttachInput& r);

struct RTMPErrCodeOutput
{
    uint32_t dwSize = sizeof(RTMPErrCodeOutput);
    int32_t nErrCode;  // 1 to 3
};
void Fields(Io& io, RTMPErrCodeOutput& output);

struct RTMPStatusAttachOutput
{
    uint32_t dwSize = sizeof(RTMPStatusAttachOutput);
    uint32_t nSID;
    int32_t nErrCode;  // 1 to 3
};
void Fields(Io& io, RTMPStatusAttachOutput& output);

struct RTMPStatusNotify
{
    uint32_t nSID;
    uint32_t nPushId;
    int32_t nStatus;   // 0 to 4, -1: not known
    int32_t nErrCode;  // 1 to 3
};
void Fields(Io& io, RTMPStatusNotify& notice);

struct RTMPStatusDetachInput
{
    uint32_t nSID;
    uint32_t nPushId;
};
void Fields(Io& io, RTMPStatusDetachInput& input);

struct RTMPCaps
{
    uint32_t dwSize = sizeof(RTMPCaps);
    uint32_t nMaxLive;
    uint32_t nMaxRecord;
};
void Fields(Io& io, RTMPCaps& caps);

struct RTMPAddInput
{
    uint32_t dwSize = sizeof(RTMPAddInput);
    int32_t nType;  // this and both types of stream: -1: not sent
    int32_t nLiveChannel;
    int32_t nLiveStreamType;
    char szFilePath[260];
    char szStartTime[20];
    char szEndTime[20];
    int32_t nRecordChannel;
    int32_t nRecordStreamType;
    char szUrl[512];
};
void Fields(Io& io, RTMPAddInput& input);

struct RTMPAddOutput
{
    uint32_t dwSize = sizeof(RTMPAddOutput);
    uint32_t nPushId;
    int32_t nErrCode;  // 0 to 5, -1: not known
};
void Fields(Io& io, RTMPAddOutput& output);

struct RTMPSetSpeedInput
{
    uint32_t dwSize = sizeof(RTMPSetSpeedInput);
    uint32_t nPushId;
    double dbSpeed;
};
void Fields(Io& io, RTMPSetSpeedInput& input);

struct RTMPPushInfo
{
    uint32_t nPushId;
    int32_t nType;    // 0 or 1, -1: not known
    int32_t nStatus;  // 0 to 4, -1: not known
};
void Fields(Io& io, RTMPPushInfo& info);

struct RTMPPushInfos
{
    uint32_t dwSize = sizeof(RTMPPushInfos);
    int32_t nCount;
    std::vector<RTMPPushInfo> stuInfos;
};
void Fields(Io& io, RTMPPushInfos& infos);

class CAttachRTMPManagerAttachStatusProc : public Attach<"RTMPManager.attachStatus", "client.notifyRTMPStatus",
                                                         RTMPStatusNotify, RTMPStatusAttachInput, Proc::None, TakesSid>
{
public:
    RTMPStatusAttachOutput answer{};

protected:
    bool ParseResult(const Value& packet) override;
};

using CDetachRTMPManagerDetachStatus = Request<"RTMPManager.detachStatus", RTMPStatusDetachInput>;
using ReqRTMPManagerGetCaps = Request<"RTMPManager.getCaps", None, RTMPCaps, Answer::Always>;
using ReqRTMPManagerAdd = Request<"RTMPManager.add", RTMPAddInput, RTMPAddOutput, Answer::Always>;
using ReqRTMPManagerRemove = Request<"RTMPManager.remove", RTMPPushIdInput, RTMPErrCodeOutput, Answer::Always>;
using ReqRTMPManagerStart = Request<"RTMPManager.start", RTMPPushIdInput, RTMPErrCodeOutput, Answer::Always>;
using ReqRTMPManagerStop = Request<"RTMPManager.stop", RTMPPushIdInput, RTMPErrCodeOutput, Answer::Always>;
using ReqRTMPManagerPause = Request<"RTMPManager.pause", RTMPPushIdInput, RTMPErrCodeOutput, Answer::Always>;
using ReqRTMPManagerResume = Request<"RTMPManager.resume", RTMPPushIdInput, RTMPErrCodeOutput, Answer::Always>;
using ReqRTMPManagerSetSpeed = Request<"RTMPManager.setSpeed", RTMPSetSpeedInput, RTMPErrCodeOutput, Answer::Always>;
using ReqRTMPManagerGetPushInfos = Request<"RTMPManager.getPushInfos", None, RTMPPushInfos>;

}  // namespace kt::system
