// Jobs that write the recordings of channels onto discs, in one burner or several.
#pragma once

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/storage/Names.h"

namespace kt::storage {

inline constexpr const char* kPackFormats[] = {"KTAV", "PS", "ASF", "MP4", "TS"};
using PackFormat = Named<kPackFormats, 0, ElseFirst>;

inline constexpr const char* kWantedExtModes[] = {"", "Normal", "NoDisk"};
using WantedExtMode = Named<kWantedExtModes>;

struct BurnSessionStartParam
{
    uint32_t dwDevices;  // a bit for each burner that takes part
    int32_t nChannels[32];
    uint32_t nChannelCount;
    TargetMode emMode;
    PackFormat emPackFormat;
    WantedExtMode emExtMode;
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
    uint32_t dwSize = sizeof(BurnSubSessionInfo);
    int32_t nId;
    char szName[32];
    uint32_t nTotalSpace;
    uint32_t nRemainSpace;
    int32_t emState;
    int32_t emErrorCode;
    int32_t emDiskState;
};
void Fields(Io& io, BurnSubSessionInfo& info);

inline constexpr const char* kBurnSessionStates[] = {
    "BurnFileStop",     "Stopping",      "InitBurnDevice",  "Burning",     "BurnFilePause", "ChangeDisk",
    "PrepareExtraFile", "WaitExtraFile", "UploadFileStart", "ChekingDisk", "DiskReady"};
using BurnSessionState = Named<kBurnSessionStates>;

inline constexpr const char* kBurnSessionStateErrors[] = {"Normal",    "UnknownError", "SpaceFull", "StartError",
                                                          "StopError", "WriteError",   "Unknown"};
using BurnSessionStateError = Named<kBurnSessionStateErrors>;

inline constexpr const char* kExtModes[] = {"Unknown", "Normal", "NoDisk"};
using ExtMode = Named<kExtModes, 0, ElseSize>;

struct BurnSessionStateInfo
{
    uint32_t dwSize = sizeof(BurnSessionStateInfo);
    BurnSessionState emState;
    BurnSessionStateError emErrorCode;
    uint32_t dwDevices;
    int32_t nChannels[32];
    uint32_t nChannelCount;
    TargetMode emMode;
    PackFormat emPackFormat;
    int32_t nFileIndex;
    DateTime stuStartTime;
    BurnSubSessionInfo stuSubSessions[32];
    int32_t nRemainTime;  // -1: not known
    ExtMode emExtMode;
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
using CReqBurnSessionAttach = Attach<"BurnerSession.attach", "", None, None, Proc::None, AnyAnswer>;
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
