// Jobs that write the recordings of channels onto discs, in one burner or several.
#pragma once

#include <string>

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/storage/Names.h"

namespace kt::storage {

struct BurnSessionInstanceParam
{
    uint32_t dwSize = sizeof(BurnSessionInstanceParam);
    int32_t nChannel;
};
void Fields(Io& io, BurnSessionInstanceParam& param);
void CopyBurnSessionInstanceParam(const BurnSessionInstanceParam* from, BurnSessionInstanceParam* to);

using BurnMode = Named<kTargetModes, 0, ElseFirst>;
inline BurnMode BurnModeFromText(const std::string& text)
{
    return BurnMode::FromName(text);
}
inline std::string BurnModeToText(BurnMode value)
{
    return value.Name();
}

inline constexpr const char* kBurnPackFormats[] = {"KTAV", "PS", "ASF", "MP4", "TS"};
using BurnPackFormat = Named<kBurnPackFormats, 0, ElseFirst>;
inline BurnPackFormat BurnPackFormatFromText(const std::string& text)
{
    return BurnPackFormat::FromName(text);
}
inline std::string BurnPackFormatToText(BurnPackFormat value)
{
    return value.Name();
}

inline constexpr const char* kWantedBurnExtModes[] = {"", "Normal", "NoDisk"};
using WantedBurnExtMode = Named<kWantedBurnExtModes>;

struct BurnSessionStartParam
{
    uint32_t dwSize = sizeof(BurnSessionStartParam);
    uint32_t dwDevices;  // a bit for each burner that takes part
    int32_t nChannels[32];
    uint32_t nChannelCount;
    BurnMode emMode;
    BurnPackFormat emPackFormat;
    WantedBurnExtMode emExtMode;
};
bool Fields(Io& io, BurnSessionStartParam& param);  // false: the count is negative
void CopyBurnSessionStartParam(const BurnSessionStartParam* from, BurnSessionStartParam* to);

struct BurnSessionMarkTagParam
{
    uint32_t dwSize = sizeof(BurnSessionMarkTagParam);
    const char* pszDescInfo;
};
void Fields(Io& io, BurnSessionMarkTagParam& param);
void CopyBurnSessionMarkTagParam(const BurnSessionMarkTagParam* from, BurnSessionMarkTagParam* to);

struct BurnSessionChangeDiskParam
{
    uint32_t dwSize = sizeof(BurnSessionChangeDiskParam);
    BOOL bEnd;  // else the change begins
};
void Fields(Io& io, BurnSessionChangeDiskParam& param);
void CopyBurnSessionChangeDiskParam(const BurnSessionChangeDiskParam* from, BurnSessionChangeDiskParam* to);

inline constexpr const char* kBurnErrorCodes[] = {"Normal",    "UnknownError", "SpaceFull", "StartError",
                                                  "StopError", "WriteError",   "Unknown"};
using BurnErrorCode = Named<kBurnErrorCodes, 0, ElseSize>;  // 7: another error
inline BurnErrorCode BurnErrorCodeFromText(const std::string& text)
{
    return BurnErrorCode::FromName(text);
}

inline constexpr const char* kBurnSubSessionStates[] = {"Unknown", "Stop", "Burning"};
using BurnSubSessionState = Named<kBurnSubSessionStates, 0, ElseSize>;

inline constexpr const char* kBurnDiskStates[] = {"", "ExistDisk", "NoDisk", "NeedChangeDisk"};
using BurnDiskState = Named<kBurnDiskStates>;

struct BurnSubSessionInfo  // one burner; all zero if the device reports nothing about it
{
    uint32_t dwSize = sizeof(BurnSubSessionInfo);
    int32_t nId;
    char szName[32];
    uint32_t nTotalSpace;
    uint32_t nRemainSpace;
    BurnSubSessionState emState;
    BurnErrorCode emErrorCode;
    BurnDiskState emDiskState;
};
void Fields(Io& io, BurnSubSessionInfo& info);
void CopyBurnSubSessionInfo(const BurnSubSessionInfo* from, BurnSubSessionInfo* to);

inline constexpr const char* kBurnSessionStates[] = {
    "BurnFileStop",     "Stopping",      "InitBurnDevice",  "Burning",     "BurnFilePause", "ChangeDisk",
    "PrepareExtraFile", "WaitExtraFile", "UploadFileStart", "ChekingDisk", "DiskReady"};
using BurnSessionState = Named<kBurnSessionStates, 0, ElseSize>;  // 11: another state, which need not be the last
inline BurnSessionState BurnSessionStateFromText(const std::string& text)
{
    return BurnSessionState::FromName(text);
}

inline constexpr const char* kBurnExtModes[] = {"Unknown", "Normal", "NoDisk"};
using BurnExtMode = Named<kBurnExtModes, 0, ElseSize>;

struct BurnSessionStateInfo
{
    uint32_t dwSize = sizeof(BurnSessionStateInfo);
    BurnSessionState emState;
    BurnErrorCode emErrorCode;
    uint32_t dwDevices;
    int32_t nChannels[32];
    uint32_t nChannelCount;
    BurnMode emMode;
    BurnPackFormat emPackFormat;
    int32_t nFileIndex;
    DateTime stuStartTime;
    BurnSubSessionInfo stuSubSessions[32];
    int32_t nRemainTime;  // -1: not known
    BurnExtMode emExtMode;
};
void Fields(Io& io, BurnSessionStateInfo& info);
void CopyBurnSessionStateInfo(const BurnSessionStateInfo* from, BurnSessionStateInfo* to);
void ListRemainTime(Io& io, int32_t& time);

struct BurnSessionDetachParam
{
    uint32_t SID;  // 0: the device gave none, and none is sent
};
void Fields(Io& io, BurnSessionDetachParam& param);

struct BurnFileUploadStartParam
{
    uint32_t dwSize = sizeof(BurnFileUploadStartParam);
    const char* pszMode;  // null: "append"
    void* pReserved;
    const char* pszFileName;
    void* pReserved2[3];
    uint32_t nFileLength;
};
void Fields(Io& io, BurnFileUploadStartParam& param);
void CopyBurnFileUploadStartParam(const BurnFileUploadStartParam* from, BurnFileUploadStartParam* to);

struct BurnFileUploadStateInfo
{
    uint32_t dwSize = sizeof(BurnFileUploadStateInfo);
    char szState[16];
};
void Fields(Io& io, BurnFileUploadStateInfo& info);
void CopyBurnFileUploadStateInfo(const BurnFileUploadStateInfo* from, BurnFileUploadStateInfo* to);

constexpr uint32_t kBurnChunk = 32768;

struct BurnFileChunk
{
    uint32_t nLength;
};
bool Fields(Io& io, BurnFileChunk& chunk);

using CReqBurnSessionInstance = Instance<"BurnerSession.factory.instance", BurnSessionInstanceParam>;
using CReqBurnSessionDestroy = Request<"BurnerSession.destroy">;
using CReqBurnSessionStart = Request<"BurnerSession.start", BurnSessionStartParam>;
using CReqBurnSessionStop = Request<"BurnerSession.stop">;
using CReqBurnSessionPause = Request<"BurnerSession.pause">;
using CReqBurnSessionResume = Request<"BurnerSession.resume">;
using CReqBurnSessionMarkTag = Request<"BurnerSession.markTag", BurnSessionMarkTagParam>;
using CReqBurnSessionChangeDisk = Request<"BurnerSession.changeDisk", BurnSessionChangeDiskParam>;
using CReqBurnSessionGetState = Request<"BurnerSession.getState", None, BurnSessionStateInfo>;

class CReqBurnSessionAttach : public Request<"BurnerSession.attach", None, Member<"SID", uint32_t>, Answer::Always>
{
public:
    uint32_t GetSID() const { return out.value; }  // 0: the device gave none
};
using CReqBurnSessionDetach = Request<"BurnerSession.detach", BurnSessionDetachParam>;
using CReqBurnSessionNotityState = Notification<"client.notifyBurnerSessionState", BurnSessionStateInfo>;

class CReqBurnSessionFileUploadStart
    : public Request<"BurnerSession.fileUploadStart", BurnFileUploadStartParam, BurnFileUploadStateInfo>
{
protected:
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& answer) override;  // the state is beside "params"
};
using CReqBurnSessionFileUpload = Request<"BurnerSession.fileUpload", BurnFileChunk>;
using CReqBurnSessionFileUploadStop = Request<"BurnerSession.fileUploadStop">;

}  // namespace kt::storage
