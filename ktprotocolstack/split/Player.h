// Players: files and playlists that a decoder shows in one of its windows. "split.getPlayer" gives the player, to which
// all other requests go (RequestInfo::object).
#pragma once

#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/split/Names.h"
#include "ktprotocolstack/split/SplitAddress.h"
#include "ktprotocolstack/storage/RemoteDeviceParam.h"

namespace kt::split {

inline constexpr const char* kPlayerTypes[] = {"", "fileListPlayer", "filePlayer"};
using PlayerType = Named<kPlayerTypes>;

struct SplitGetPlayerParam
{
    PlayerType emType;
    int32_t nWindow;
};
void Fields(Io& io, SplitGetPlayerParam& param);

struct PlayerSearchCondition
{
    char szDevice[128];
    int32_t nChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
    MediaFileStreamName emVideoStream;
    int32_t nEventCount;
    int32_t emEvents[256];
};
void Fields(Io& io, PlayerSearchCondition& condition);

struct PlayerOpenParam
{
    const char* pszDevice;  // or null
    PlayerSearchCondition stuCondition;
    BOOL bUseDeviceInfo;  // 1: the next member tells the device instead
    storage::RemoteDeviceParam stuDeviceInfo;
    int32_t emConnectMode;   // 0 pull, 1 push
    int32_t emPushProtocol;  // 0 TCP, 1 UDP
    PushStream emPushStream;
};
void Fields(Io& io, PlayerOpenParam& param);

inline constexpr const char* kPlayerStates[] = {"", "Error", "Reading", "Standby", "Running", "Paused", "Closed"};
using PlayerState = Named<kPlayerStates>;

struct PlayerStateInfo
{
    PlayerState emState;
};
void Fields(Io& io, PlayerStateInfo& info);

struct PlaylistParam
{
    DateTime stuStart;
    DateTime stuEnd;
    int32_t nLimit;
};
void Fields(Io& io, PlaylistParam& param);

inline constexpr NamedNumber kUrlProtocols[] = {{"Private", 100}, {"Onvif", 2}, {"General", 148}};
using UrlProtocol = Named<kUrlProtocols, 148>;

struct PlaylistItem
{
    char szFilePath[260];
    char szUrl[260];
    UrlProtocol nUrlProtocol;
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, PlaylistItem& item);

struct PlaylistTimeSectionItem
{
    int32_t emEvent;
    std::vector<QX_TimeSection> sections;
};
void Fields(Io& io, PlaylistTimeSectionItem& item);

struct PlayerProcessNotice
{
    double dbProcess;
    DateTime stuTime;
};
void Fields(Io& io, PlayerProcessNotice& notice);

inline constexpr const char* kNoticeStates[] = {"", "FileChanged", "StateChanged", "FileListChanged"};
using NoticeState = Named<kNoticeStates>;

struct PlayerStateNotice
{
    NoticeState emStatus;
};
void Fields(Io& io, PlayerStateNotice& notice);

using CReqSplitGetPlayer = ForOutput<Request<"split.getPlayer", SplitGetPlayerParam, Member<"player", uint32_t>>>;
using CReqSplitPlayerOperateOpen = Request<"player.open", PlayerOpenParam, None, Answer::Result>;
using CReqSplitPlayerOperateClose = Request<"player.close", None, None, Answer::Result>;
using CReqSplitPlayerOperateStart = Request<"player.start", None, None, Answer::Result>;
using CReqSplitPlayerOperateStop = Request<"player.stop", None, None, Answer::Result>;
using CReqSplitPlayerOperatePause = Request<"player.pause", None, None, Answer::Result>;
using CReqSplitPlayerOperateResume = Request<"player.resume", None, None, Answer::Result>;
using CReqSplitPlayerOperateSeekTime = Request<"player.seekTime", Member<"time", DateTime>, None, Answer::Result>;
using CReqSplitPlayerOperateStepFrame = Request<"player.stepFrame", Member<"forward", BOOL>, None, Answer::Result>;
using CReqSplitPlayerOperateGetState = Request<"player.getState", None, PlayerStateInfo>;
using CReqSplitPlayerOperateGetTime = Request<"player.getTime", None, Member<"time", DateTime>>;
using CReqSplitPlayerOperateGetSpeed = Request<"player.getSpeed", None, Member<"speed", float>>;
using CReqSplitPlayerOperateSetSpeed = Request<"player.setSpeed", Member<"speed", float>, None, Answer::Result>;
using CReqSplitPlayerOperateGetVolume = Request<"player.getVolume", None, Member<"volume", int32_t>>;
using CReqSplitPlayerOperateSetVolume = Request<"player.setVolume", Member<"volume", int32_t>, None, Answer::Result>;
using CReqSplitPlayerOperateGetPlayList =
    Request<"player.getPlaylist", PlaylistParam, Member<"playlist", std::vector<PlaylistItem>>>;
using CReqSplitPlayerOperateGetPlayListTS =
    Request<"player.getPlaylistTimeSection", None, Member<"timeSection", std::vector<PlaylistTimeSectionItem>>>;

using CReqSplitPlayerProcessAttach =
    Attach<"player.attachProcess", "client.notifyPlayerProcess", PlayerProcessNotice, None, From<"info">>;
using CReqSplitPlayerProcessDetach = Detach<"player.detachProcess">;
using CReqSplitPlayerStateAttach = Attach<"player.attachNotice", "player.notify", PlayerStateNotice>;
using CReqSplitPlayerStateDetach = Detach<"player.detachNotice">;

}  // namespace kt::split
