// What the windows of a decoder's outputs show: a channel of its own, one of another device, or a stream that is
// pushed to it.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/SourceNames.h"
#include "ktprotocolstack/base/SplitMode.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/split/Names.h"
#include "ktprotocolstack/split/SplitAddress.h"
#include "ktprotocolstack/storage/RemoteDevice.h"

namespace kt::split {

struct SplitCascadeAuth
{
    uint32_t dwSize = sizeof(SplitCascadeAuth);
    char szUserName[128];
    char szPassword[128];
    char szSerialNo[48];
    Original original;
};
void Fields(Io& io, SplitCascadeAuth& auth);
void CopySplitCascadeAuth(const SplitCascadeAuth* from, SplitCascadeAuth* to);

inline constexpr const char* kSplitSourceConnectingMethods[] = {"Pull", "TCP-Push", "UDP-Push"};
using SplitSourceConnectingMethod = Named<kSplitSourceConnectingMethods, 0, ElseKeep>;

enum SplitSourceType : int32_t
{
    SourceLocal,
    SourceRemote,
    SourceUnique,
};

struct SplitSourceRecord  // as devices report it
{
    BOOL bHasDevice;
    BOOL bEnable;
    SplitSourceType emSourceType;
    char szDeviceID[128];
    int32_t nMapChannel;
    int32_t nVideoChannel;
    SplitStreamType nVideoStream;
    int32_t nAudioChannel;
    SplitStreamType nAudioStream;
    int32_t nRemoteChannel;
    storage::KTRemoteDevice stuDevice;
    BOOL bHasDeviceInfo;
    int32_t nUniqueChannel;
    SplitCascadeAuth stuCascadeAuth{0, {}, {}, {}, {}};  // has its size when the device sent one
    SplitSourceConnectingMethod emConnectingMethod;
    int32_t nInterval;
    PushStream emPushStream;
    Rect rcSourceRect;
};
void Fields(Io& io, SplitSourceRecord& source);  // only reads

// As it is set. In this order: byConnectMode 1 lets the device push the stream; szDeviceID names a device that the
// decoder knows; else the address names it. Without any the window has no source.
struct SplitSourceParam
{
    uint32_t dwSize = sizeof(SplitSourceParam);
    BOOL bEnable;
    char szShortAddress[16];  // the short texts are used when their long ones are empty
    char szShortUserName[8];
    char szShortPassword[8];
    int32_t nPort;
    int32_t nVideoChannel;
    SplitStreamType nVideoStream;
    RemoteDeviceDefinition emDefinition;
    RemoteDeviceProtocol nProtocolType;
    char szDeviceName[64];
    int32_t nVideoInputChannels;
    int32_t nAudioInputChannels;
    int32_t nReserved1;
    uint8_t byServiceType;  // 0 TCP, 1 UDP, 2 MCAST
    uint8_t byConnectMode;
    uint16_t wReserved;
    char szAddress[64];
    uint8_t byReserved[4];
    uint32_t nHttpPort;
    uint32_t nRtspPort;
    char szChannelName[64];
    char szReserved[16];
    char szDeviceID[128];
    int32_t nReserved2;
    int32_t nReserved3;
    char szDeviceClass[32];
    char szDeviceType[32];
    char szMainUrl[260];
    char szExtraUrl[260];
    int32_t nReserved4;
    SplitCascadeAuth stuCascadeAuth;
    storage::RemoteDeviceHint emHint;
    int32_t nOptionalMainUrlCount;
    char szOptionalMainUrls[8][260];
    int32_t nOptionalExtraUrlCount;
    char szOptionalExtraUrls[8][260];
    int32_t nInterval;
    char szUserName[128];
    char szPassword[128];
    PushStream emPushStream;
    Rect rcSourceRect;
    EncryptLevel emEncryptLevel;
    EncryptAlgorithm emEncryptAlgorithm;
    KeyExchange emKeyExchange;
    int32_t nUnvarnished;
    char szPsk[2056];
    char szSerialNo[48];
    char szCaption[128];
    BOOL bLongUrls;  // the next two are used instead of szMainUrl and szExtraUrl
    char szLongMainUrl[1024];
    char szLongExtraUrl[1024];
};
void Fields(Io& io, SplitSourceParam& source);  // only writes
void CopySplitSourceParam(const SplitSourceParam* from, SplitSourceParam* to);

inline constexpr auto ParseSplitSource = &ParsePresentRecord<SplitSourceRecord>;
void PackSplitSource(Value& target, const SplitSourceParam* param);

// ---- requests ----

struct SplitSourceInfo
{
    SplitSourceRecord stuSource;
};
void InitRecord(SplitSourceInfo& info);
void Fields(Io& io, SplitSourceInfo& info);

struct SplitSetSourceParam
{
    uint32_t dwSize = sizeof(SplitSetSourceParam);
    int32_t nChannel;
    int32_t nWindow;  // -1: all, each with its source
    std::vector<SplitSourceParam> sources;
    int64_t lReserved;
    int32_t nReserved;
};
void Fields(Io& io, SplitSetSourceParam& param);
void CopySplitSetSourceParam(const SplitSetSourceParam* from, SplitSetSourceParam* to);

// What applications keep of the sources that they have set; the answer itself has none of it.
struct SplitSetSourceResult
{
    uint32_t dwSize = sizeof(SplitSetSourceResult);
    int32_t nResult;
};
void CopySplitSetSourceResult(const SplitSetSourceResult* from, SplitSetSourceResult* to);

struct SplitSetSourceInfo
{
    uint32_t dwSize = sizeof(SplitSetSourceInfo);
    std::vector<SplitSetSourceResult> results;
};
void CopySplitSetSourceInfo(const SplitSetSourceInfo* from, SplitSetSourceInfo* to);

struct SplitWinSourceParam  // several sources for one window
{
    uint32_t dwSize = sizeof(SplitWinSourceParam);
    int32_t nChannel;
    int32_t nWindow;
    std::vector<SplitSourceParam> sources;
};
bool Fields(Io& io, SplitWinSourceParam& param);
void CopySplitWinSourceParam(const SplitWinSourceParam* from, SplitWinSourceParam* to);

struct SplitPrepullParam  // sources that the decoder connects to before they are shown
{
    uint32_t dwSize = sizeof(SplitPrepullParam);
    int32_t nChannel;
    int32_t nWindow;
    std::vector<SplitSourceParam> sources;
};
void Fields(Io& io, SplitPrepullParam& param);
void CopySplitPrepullParam(const SplitPrepullParam* from, SplitPrepullParam* to);

struct SplitPrepullResult
{
    uint32_t dwSize = sizeof(SplitPrepullResult);
    BOOL bSuccess;
    int32_t nErrorCode;  // -1: one that the library does not know
};
void CopySplitPrepullResult(const SplitPrepullResult* from, SplitPrepullResult* to);

struct SplitPrepullInfo
{
    std::vector<SplitPrepullResult> results;  // one for each source; dwSize 0: the device has not named it
};
void Fields(Io& io, SplitPrepullInfo& record);

struct SplitPrepullOutput
{
    uint32_t dwSize = sizeof(SplitPrepullOutput);
    int32_t nCount;                // the room of pResults; afterwards how many were filled
    SplitPrepullResult* pResults;  // allocated by the application
};
void CopySplitPrepullOutput(const SplitPrepullOutput* from, SplitPrepullOutput* to);

struct SplitWindowSource
{
    int32_t nWindow;
    SplitSourceParam stuSource;
};

struct SplitMultiWindowSourceParam
{
    uint32_t dwSize = sizeof(SplitMultiWindowSourceParam);
    int32_t nChannel;
    char szCompositeID[64];
    BOOL bModeValid;  // divides the output as well
    SplitModeNumber emSplitMode;
    int32_t nGroupID;
    std::vector<SplitWindowSource> windows;
};
bool Fields(Io& io, SplitMultiWindowSourceParam& param);
void CopySplitMultiWindowSourceParam(const SplitMultiWindowSourceParam* from, SplitMultiWindowSourceParam* to);

struct SplitBackupSourcesParam
{
    uint32_t dwSize = sizeof(SplitBackupSourcesParam);
    std::vector<SplitSourceParam> sources;
};
void Fields(Io& io, SplitBackupSourcesParam& param);

struct SplitSourceAttributeParam
{
    uint32_t dwSize = sizeof(SplitSourceAttributeParam);
    uint8_t byReserved1[68];
    int32_t nWindow;
    uint8_t byBrightness;
    uint8_t byContrast;
    uint8_t bySaturation;
    uint8_t byEQ;
    uint8_t byReserved2[4];
    int32_t nMargin[4];
    uint8_t byReserved3[512];
};
void Fields(Io& io, SplitSourceAttributeParam& param);

struct SplitExchangeSourceParam
{
    int32_t nWindow1 = -1;
    int32_t nWindow2 = -1;
};
void Fields(Io& io, SplitExchangeSourceParam& param);

inline constexpr const char* kSourceModes[] = {"Display", "Replay"};
using SourceMode = Named<kSourceModes, 0, ElseSize>;

// CReqNotifyWindowSource calls it WindowSourceInfo; outside that class, this is the record of CompositeScreen.h.
struct WindowSourceChange
{
    int32_t nWindow;
    int32_t nCameraChannel;
    DateTime stuStartTime;
    SourceMode emMode;  // 2: another
    uint8_t byReserved[128];
};
void Fields(Io& io, WindowSourceChange& info);

struct WindowSourceNotice
{
    uint32_t dwSize = sizeof(WindowSourceNotice);
    std::vector<WindowSourceChange> infos;
};
void Fields(Io& io, WindowSourceNotice& record);

struct WindowSourceAttachParam
{
    uint32_t dwSize = sizeof(WindowSourceAttachParam);
    int32_t nChannel;
    int32_t nWindow;
    int64_t lReserved[3];
};
void Fields(Io& io, WindowSourceAttachParam& record);
void CopyWindowSourceAttachParam(const WindowSourceAttachParam* from, WindowSourceAttachParam* to);

struct SplitWinSourceInfo
{
    uint32_t dwSize = sizeof(SplitWinSourceInfo);
    std::vector<std::vector<SplitSourceRecord>> windows;  // the sources of each
};
void Fields(Io& io, SplitWinSourceInfo& record);
void CopySplitWinSourceInfo(const SplitWinSourceInfo* from, SplitWinSourceInfo* to);

using CReqSplitGetSource =
    ForOutput<Request<"split.getSource", SplitWindowParam, SplitSourceInfo, Answer::Result, ClearsOut>>;
using CReqSplitGetSources = ForOutput<
    Request<"split.getSources", None, Member<"sources", std::vector<SplitSourceRecord>>, Answer::Result, ClearsOut>>;
using CReqSplitSaveSources = ForOutput<Request<"split.saveSources", None, None, Answer::Result>>;
using CReqSplitSetSource =
    ForOutput<Request<"split.setSource", SplitSetSourceParam, None, Answer::Result>, kSignedChannel>;
using CReqSplitSetWinSource = ForOutput<Request<"split.setWinSource", SplitWinSourceParam>, kSignedChannel>;
using CReqSplitSetMulitWindowSource =
    ForOutput<Request<"split.setMultiWindowSource", SplitMultiWindowSourceParam>, kSignedChannel>;
using CReqSplitSetSourceAttribute =
    ForOutput<Request<"split.setSourceAttribute", SplitSourceAttributeParam, None, Answer::Result>>;
using CReqSplitExchangeSource =
    ForOutput<Request<"split.exchangeSource", SplitExchangeSourceParam, None, Answer::Result>>;
using CReqSetBackupSources = Request<"windowManager.setBackupSources", SplitBackupSourcesParam, None, Answer::Result>;
using CReqAttachWindowSource =
    ForOutput<Attach<"windowManager.attachWindowSource", "", None, WindowSourceAttachParam, Proc::Session, AnyAnswer>>;

class CReqDetachWindowSource : public ForOutput<Request<"windowManager.detachWindowSource", SplitWindowParam>>
{
protected:
    bool PackParams(Value& root) override;
};

// The sources of one window, or for window -1 those of all.
class CReqSplitGetWinSource
    : public ForOutput<Request<"split.getWinSource", SplitWindowParam, SplitWinSourceInfo>, kSignedChannel>
{
protected:
    bool ParseResult(const Value& answer) override;
};

// A refusal also says which sources failed.
class CReqSplitSetPrepullSrc
    : public ForOutput<Request<"split.setPrepullSource", SplitPrepullParam, SplitPrepullInfo, Answer::Details>>
{
public:
    bool GetResults(SplitPrepullOutput* output) const;
};

class CReqNotifyWindowSource : public Notification<"client.notifyWindowSource", WindowSourceNotice>
{
public:
    using WindowSourceInfo = WindowSourceChange;

    // -1 takes every entry. Else there is one: the packet's first if that is of this window, or the bare number.
    int32_t nWindowFilter = 0;

protected:
    bool ReadNotice(const Value& params) override;
};

}  // namespace kt::split
