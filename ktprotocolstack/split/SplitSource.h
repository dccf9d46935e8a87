// What the windows of a decoder's outputs show: a channel of its own, one of another device, or a stream that is
// pushed to it.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/split/Names.h"
#include "ktprotocolstack/split/SplitAddress.h"
#include "ktprotocolstack/storage/RemoteDevice.h"

namespace kt::split {

struct SplitCascadeAuth
{
    char szUserName[128];
    char szPassword[128];
    char szSerialNo[48];
};
void Fields(Io& io, SplitCascadeAuth& auth);

inline constexpr const char* kSplitSourceConnectingMethods[] = {"Pull", "TCP-Push", "UDP-Push"};
using SplitSourceConnectingMethod = Named<kSplitSourceConnectingMethods, 0, ElseKeep>;

struct SplitSourceRecord  // as devices report it
{
    BOOL bHasDevice;
    BOOL bEnable;
    int32_t emSourceType;  // 0 own input, 1 of a remote device, 2 unique channel
    char szDeviceID[128];
    int32_t nMapChannel;
    int32_t nVideoChannel;
    int32_t nVideoStream;  // of SourceNames.h
    int32_t nAudioChannel;
    int32_t nAudioStream;
    int32_t nRemoteChannel;
    storage::KTRemoteDevice stuDevice;
    BOOL bHasDeviceInfo;
    int32_t nUniqueChannel;
    SplitCascadeAuth stuCascadeAuth;
    SplitSourceConnectingMethod emConnectingMethod;
    int32_t nInterval;
    PushStream emPushStream;
    Rect rcSourceRect;
};
void Fields(Io& io, SplitSourceRecord& source);  // only reads

// As it is set. In this order: byConnectMode 1 lets the device push the stream; szDeviceID names a device that the
// decoder knows; else the address tells it. Without any the window has no source.
struct SplitSourceParam
{
    BOOL bEnable;
    char szShortAddress[16];  // the short texts count when their long ones are empty
    char szShortUserName[8];
    char szShortPassword[8];
    int32_t nPort;
    int32_t nVideoChannel;
    int32_t nVideoStream;
    int32_t emDefinition;
    int32_t nProtocolType;
    char szDeviceName[64];
    int32_t nVideoInputChannels;
    int32_t nAudioInputChannels;
    uint8_t byServiceType;  // 0 TCP, 1 UDP, 2 MCAST
    uint8_t byConnectMode;
    char szAddress[64];
    uint32_t nHttpPort;
    uint32_t nRtspPort;
    char szChannelName[64];
    char szDeviceID[128];
    char szDeviceClass[32];
    char szDeviceType[32];
    char szMainUrl[260];
    char szExtraUrl[260];
    SplitCascadeAuth stuCascadeAuth;
    int32_t emHint;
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
    BOOL bLongUrls;  // the next two count instead of szMainUrl and szExtraUrl
    char szLongMainUrl[1024];
    char szLongExtraUrl[1024];
};
void Fields(Io& io, SplitSourceParam& source);  // only writes

bool ParseSplitSource(const Value& source, SplitSourceRecord* out);  // false: there is none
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
    int32_t nWindow;  // -1: all, each with its source
    std::vector<SplitSourceParam> sources;
};
void Fields(Io& io, SplitSetSourceParam& param);

struct SplitWinSourceParam  // several sources for one window
{
    int32_t nWindow;
    std::vector<SplitSourceParam> sources;
};
bool Fields(Io& io, SplitWinSourceParam& param);

struct SplitPrepullParam  // sources that the decoder connects to before they are shown
{
    int32_t nWindow;
    std::vector<SplitSourceParam> sources;
};
void Fields(Io& io, SplitPrepullParam& param);

struct SplitPrepullResult
{
    BOOL bSuccess;
    int32_t nErrorCode;  // -1: one that the library does not know
};

struct SplitPrepullOutput
{
    std::vector<SplitPrepullResult> results;  // one for each source
};
void Fields(Io& io, SplitPrepullOutput& output);

struct SplitWindowSource
{
    int32_t nWindow;
    SplitSourceParam stuSource;
};

struct SplitMultiWindowSourceParam
{
    BOOL bModeValid;  // divides the output as well
    int32_t emSplitMode;
    int32_t nGroupID;
    std::vector<SplitWindowSource> windows;
};
bool Fields(Io& io, SplitMultiWindowSourceParam& param);

struct SplitBackupSourcesParam
{
    std::vector<SplitSourceParam> sources;
};
void Fields(Io& io, SplitBackupSourcesParam& param);

struct SplitSourceAttributeParam
{
    int32_t nWindow;
    uint8_t byBrightness;
    uint8_t byContrast;
    uint8_t bySaturation;
    uint8_t byEQ;
    int32_t nMargin[4];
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

struct WindowSourceChange
{
    int32_t nWindow;
    int32_t nCameraChannel;
    DateTime stuStartTime;
    SourceMode emMode;
};
void Fields(Io& io, WindowSourceChange& info);

using CReqSplitGetSource = ForOutput<Request<"split.getSource", Member<"window", int32_t>, SplitSourceInfo>>;
using CReqSplitGetSources =
    ForOutput<Request<"split.getSources", None, Member<"sources", std::vector<SplitSourceRecord>>>>;
using CReqSplitSaveSources = ForOutput<Request<"split.saveSources", None, None, Answer::Result>>;
using CReqSplitSetSource =
    ForOutput<Request<"split.setSource", SplitSetSourceParam, None, Answer::Result>, kSignedChannel>;
using CReqSplitSetWinSource = ForOutput<Request<"split.setWinSource", SplitWinSourceParam>, kSignedChannel>;
using CReqSplitSetPrepullSrc = ForOutput<Request<"split.setPrepullSource", SplitPrepullParam, SplitPrepullOutput>>;
using CReqSplitSetMulitWindowSource =
    ForOutput<Request<"split.setMultiWindowSource", SplitMultiWindowSourceParam>, kSignedChannel>;
using CReqSplitSetSourceAttribute =
    ForOutput<Request<"split.setSourceAttribute", SplitSourceAttributeParam, None, Answer::Result>>;
using CReqSplitExchangeSource =
    ForOutput<Request<"split.exchangeSource", SplitExchangeSourceParam, None, Answer::Result>>;
using CReqSetBackupSources = Request<"windowManager.setBackupSources", SplitBackupSourcesParam, None, Answer::Result>;
using CReqAttachWindowSource =
    ForOutput<Attach<"windowManager.attachWindowSource", "client.notifyWindowSource",
                     Member<"list", std::vector<WindowSourceChange>>, Member<"window", int32_t>, Proc::Session>>;

class CReqDetachWindowSource : public ForOutput<Request<"windowManager.detachWindowSource", Member<"window", int32_t>>>
{
protected:
    bool PackParams(Value& root) override;
};

// The sources of one window, or for window -1 those of all.
class CReqSplitGetWinSource : public ForOutput<Request<"split.getWinSource", Member<"window", int32_t>>, kSignedChannel>
{
public:
    std::vector<std::vector<SplitSourceRecord>> windows;

protected:
    bool ParseResult(const Value& answer) override;
};

}  // namespace kt::split
