// Jobs that write the recordings of channels onto discs, in one burner or several.
#pragma once

#include "ktprotocolstack/base/Notification.h"
#include "ktprotocolstack/base/Subscription.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::storage {

struct BurnSessionStartParam
{
    uint32_t dwDevices;  // a bit for each burner that takes part
    int32_t nChannels[32];
    uint32_t nChannelCount;
    int32_t emMode;
    int32_t emPackFormat;
    int32_t emExtMode;
};
void Fields(Io& io, BurnSessionStartParam& param);

struct BurnSessionMarkTagParam
{
    const char* pszDescInfo;
};
void Fields(Io& io, BurnSessionMarkTagParam& param);

struct BurnSessionChangeDiskParam
{
    BOOL bEnd;  // else the change begins
};
void Fields(Io& io, BurnSessionChangeDiskParam& param);

struct BurnSubSessionInfo  // one burner; all zero when the device tells nothing of it
{
    uint32_t dwSize;
    int32_t nId;
    char szName[32];
    uint32_t nTotalSpace;
    uint32_t nRemainSpace;
    int32_t emState;
    int32_t emErrorCode;
    int32_t emDiskState;
};
void Fields(Io& io, BurnSubSessionInfo& info);

struct BurnSessionStateInfo
{
    uint32_t dwSize;
    int32_t emState;
    int32_t emErrorCode;
    uint32_t dwDevices;
    int32_t nChannels[32];
    uint32_t nChannelCount;
    int32_t emMode;
    int32_t emPackFormat;
    int32_t nFileIndex;
    DateTime stuStartTime;
    BurnSubSessionInfo stuSubSessions[32];
    int32_t nRemainTime;  // -1: not known
    int32_t emExtMode;
};
void Fields(Io& io, BurnSessionStateInfo& info);
void ListRemainTime(Io& io, int32_t& time);

struct BurnSessionDetachParam
{
    uint32_t SID;  // 0: the device gave none, and none is sent
};
void Fields(Io& io, BurnSessionDetachParam& param);

struct BurnFileUploadStartParam
{
    const char* pszMode;  // null: "append"
    const char* pszFileName;
    uint32_t nFileLength;
};
void Fields(Io& io, BurnFileUploadStartParam& param);

struct BurnFileUploadStateInfo
{
    char szState[16];
};
void Fields(Io& io, BurnFileUploadStateInfo& info);

constexpr uint32_t kBurnChunk = 32768;

struct BurnFileChunk
{
    uint32_t nLength;
};
bool Fields(Io& io, BurnFileChunk& chunk);

using CReqBurnSessionInstance = Instance<"BurnerSession.factory.instance", Member<"channel", int32_t>>;
using CReqBurnSessionDestroy = Request<"BurnerSession.destroy">;
using CReqBurnSessionStart = Request<"BurnerSession.start", BurnSessionStartParam>;
using CReqBurnSessionStop = Request<"BurnerSession.stop">;
using CReqBurnSessionPause = Request<"BurnerSession.pause">;
using CReqBurnSessionResume = Request<"BurnerSession.resume">;
using CReqBurnSessionMarkTag = Request<"BurnerSession.markTag", BurnSessionMarkTagParam>;
using CReqBurnSessionChangeDisk = Request<"BurnerSession.changeDisk", BurnSessionChangeDiskParam>;
using CReqBurnSessionGetState = Request<"BurnerSession.getState", None, Member<"Info", BurnSessionStateInfo>>;
using CReqBurnSessionAttach = Subscription<"BurnerSession.attach">;
using CReqBurnSessionDetach = Request<"BurnerSession.detach", BurnSessionDetachParam>;
using CReqBurnSessionNotityState =
    Notification<"client.notifyBurnerSessionState", Member<"Info", BurnSessionStateInfo>>;

class CReqBurnSessionFileUploadStart
    : public Request<"BurnerSession.fileUploadStart", BurnFileUploadStartParam, BurnFileUploadStateInfo>
{
protected:
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& answer) override;  // the state stands beside "params"
};
using CReqBurnSessionFileUpload = Request<"BurnerSession.fileUpload", BurnFileChunk>;
using CReqBurnSessionFileUploadStop = Request<"BurnerSession.fileUploadStop">;

}  // namespace kt::storage
