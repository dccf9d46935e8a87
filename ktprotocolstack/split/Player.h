// Players: files and playlists that a decoder shows in one of its windows. "split.getPlayer" gives the player, to which
// all other requests go (RequestInfo::object). The lPlayerID of their records is for the application, and not sent.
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
    uint32_t dwSize = sizeof(SplitGetPlayerParam);
    int32_t nReserved;
    int64_t lReserved;
    PlayerType emType;
    int32_t nWindow;
};
void Fields(Io& io, SplitGetPlayerParam& param);
void CopySplitGetPlayerParam(const SplitGetPlayerParam* from, SplitGetPlayerParam* to);

struct SplitGetPlayerInfo
{
    uint32_t dwSize = sizeof(SplitGetPlayerInfo);
    int64_t lPlayerID;
};
void Fields(Io& io, SplitGetPlayerInfo& record);
void CopySplitGetPlayerInfo(const SplitGetPlayerInfo* from, SplitGetPlayerInfo* to);

using PlayerRuleType = int32_t;  // an analysis rule; GetRuleTypeByName gives it

struct PlayerSearchCondition
{
    uint32_t dwSize = sizeof(PlayerSearchCondition);
    char szDevice[128];
    int32_t nChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
    MediaFileStreamName emVideoStream;
    int32_t nEventCount;
    PlayerRuleType emEvents[256];
};
void Fields(Io& io, PlayerSearchCondition& condition);
void CopyPlayerSearchCondition(const PlayerSearchCondition* from, PlayerSearchCondition* to);

enum PlayerConnectMode : int32_t
{
    ConnectPull,
    ConnectPush,
};

enum PlayerPushProtocol : int32_t
{
    PushByTcp,
    PushByUdp,
};

struct PlayerOpenParam
{
    uint32_t dwSize = sizeof(PlayerOpenParam);
    int64_t lPlayerID;
    const char* pszDevice;  // or null
    PlayerSearchCondition stuCondition;
    BOOL bUseDeviceInfo;  // 1: the next member describes the device instead
    storage::RemoteDeviceParam stuDeviceInfo;
    PlayerConnectMode emConnectMode;
    PlayerPushProtocol emPushProtocol;
    PushStream emPushStream;
};
void Fields(Io& io, PlayerOpenParam& param);
void CopyPlayerOpenParam(const PlayerOpenParam* from, PlayerOpenParam* to);

struct PlayerParam
{
    uint32_t dwSize = sizeof(PlayerParam);
    int64_t lPlayerID;
};
void CopyPlayerParam(const PlayerParam* from, PlayerParam* to);
inline void Fields(Io&, PlayerParam&) {}

struct PlayerPauseParam
{
    uint32_t dwSize = sizeof(PlayerPauseParam);
    int64_t lPlayerID;
    int32_t nReserved;
};
void CopyPlayerPauseParam(const PlayerPauseParam* from, PlayerPauseParam* to);
inline void Fields(Io&, PlayerPauseParam&) {}

struct PlayerStepFrameParam
{
    uint32_t dwSize = sizeof(PlayerStepFrameParam);
    int64_t lPlayerID;
    BOOL bForward;
};
void Fields(Io& io, PlayerStepFrameParam& record);
void CopyPlayerStepFrameParam(const PlayerStepFrameParam* from, PlayerStepFrameParam* to);

struct PlayerSeekTimeParam
{
    uint32_t dwSize = sizeof(PlayerSeekTimeParam);
    int64_t lPlayerID;
    DateTime stuTime;
};
void Fields(Io& io, PlayerSeekTimeParam& record);
void CopyPlayerSeekTimeParam(const PlayerSeekTimeParam* from, PlayerSeekTimeParam* to);

struct PlayerSpeedParam
{
    uint32_t dwSize = sizeof(PlayerSpeedParam);
    int64_t lPlayerID;
    float fSpeed;
};
void Fields(Io& io, PlayerSpeedParam& record);
void CopyPlayerSpeedParam(const PlayerSpeedParam* from, PlayerSpeedParam* to);

struct PlayerVolumeParam
{
    uint32_t dwSize = sizeof(PlayerVolumeParam);
    int64_t lPlayerID;
    int32_t nVolume;
};
void Fields(Io& io, PlayerVolumeParam& record);
void CopyPlayerVolumeParam(const PlayerVolumeParam* from, PlayerVolumeParam* to);

struct PlayerTimeInfo
{
    uint32_t dwSize = sizeof(PlayerTimeInfo);
    DateTime stuTime;
};
void Fields(Io& io, PlayerTimeInfo& record);
void CopyPlayerTimeInfo(const PlayerTimeInfo* from, PlayerTimeInfo* to);

struct PlayerSpeedInfo
{
    uint32_t dwSize = sizeof(PlayerSpeedInfo);
    float fSpeed;
};
void Fields(Io& io, PlayerSpeedInfo& record);
void CopyPlayerSpeedInfo(const PlayerSpeedInfo* from, PlayerSpeedInfo* to);

struct PlayerVolumeInfo
{
    uint32_t dwSize = sizeof(PlayerVolumeInfo);
    int32_t nVolume;
};
void Fields(Io& io, PlayerVolumeInfo& record);
void CopyPlayerVolumeInfo(const PlayerVolumeInfo* from, PlayerVolumeInfo* to);

inline constexpr const char* kPlayerStates[] = {"", "Error", "Reading", "Standby", "Running", "Paused", "Closed"};
using PlayerState = Named<kPlayerStates>;

struct PlayerStateInfo
{
    uint32_t dwSize = sizeof(PlayerStateInfo);
    PlayerState emState;
};
void Fields(Io& io, PlayerStateInfo& info);
void CopyPlayerStateInfo(const PlayerStateInfo* from, PlayerStateInfo* to);

struct PlaylistParam
{
    uint32_t dwSize = sizeof(PlaylistParam);
    int64_t lPlayerID;
    DateTime stuStart;
    DateTime stuEnd;
    int32_t nLimit;
};
void Fields(Io& io, PlaylistParam& param);
void CopyPlaylistParam(const PlaylistParam* from, PlaylistParam* to);

inline constexpr NamedNumber kUrlProtocols[] = {{"Private", 100}, {"Onvif", 2}, {"General", 148}};
using UrlProtocol = Named<kUrlProtocols, 148>;

struct PlaylistItem
{
    uint32_t dwReserved;
    char szFilePath[260];
    char szUrl[260];
    UrlProtocol nUrlProtocol;
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, PlaylistItem& item);

struct PlaylistInfo
{
    uint32_t dwSize = sizeof(PlaylistInfo);
    std::vector<PlaylistItem> items;
};
void Fields(Io& io, PlaylistInfo& record);
void CopyPlaylistInfo(const PlaylistInfo* from, PlaylistInfo* to);

struct PlaylistTimeSectionItem
{
    uint32_t dwSize = sizeof(PlaylistTimeSectionItem);
    PlayerRuleType emEvent;
    std::vector<QX_TimeSection> sections;
};
void Fields(Io& io, PlaylistTimeSectionItem& item);
void CopyPlaylistTimeSectionItem(const PlaylistTimeSectionItem* from, PlaylistTimeSectionItem* to);

struct PlaylistTimeSectionInfo
{
    uint32_t dwSize = sizeof(PlaylistTimeSectionInfo);
    std::vector<PlaylistTimeSectionItem> items;
};
void Fields(Io& io, PlaylistTimeSectionInfo& record);
void CopyPlaylistTimeSectionInfo(const PlaylistTimeSectionInfo* from, PlaylistTimeSectionInfo* to);

struct PlayerProcessNotice
{
    double dbProcess;
    DateTime stuTime;
    uint8_t byReserved[512];
};
void Fields(Io& io, PlayerProcessNotice& notice);

inline constexpr const char* kPlayerNoticeStatuses[] = {"", "FileChanged", "StateChanged", "FileListChanged"};
using PlayerNoticeStatus = Named<kPlayerNoticeStatuses>;

struct PlayerStateNotice
{
    PlayerNoticeStatus emStatus;
    uint8_t byReserved[508];
};
void Fields(Io& io, PlayerStateNotice& notice);

struct PlayerDetachParam  // the subscription's GetSID and GetProc
{
    uint32_t SID;
    uint32_t proc;
};
void Fields(Io& io, PlayerDetachParam& record);

using CReqSplitGetPlayer = ForOutput<Request<"split.getPlayer", SplitGetPlayerParam, SplitGetPlayerInfo>>;
using CReqSplitPlayerOperateOpen = Request<"player.open", PlayerOpenParam, None, Answer::Result>;
using CReqSplitPlayerOperateClose = Request<"player.close", PlayerParam, None, Answer::Result>;
using CReqSplitPlayerOperateStart = Request<"player.start", PlayerParam, None, Answer::Result>;
using CReqSplitPlayerOperateStop = Request<"player.stop", PlayerParam, None, Answer::Result>;
using CReqSplitPlayerOperatePause = Request<"player.pause", PlayerPauseParam, None, Answer::Result>;
using CReqSplitPlayerOperateResume = Request<"player.resume", PlayerPauseParam, None, Answer::Result>;
using CReqSplitPlayerOperateSeekTime = Request<"player.seekTime", PlayerSeekTimeParam, None, Answer::Result>;
using CReqSplitPlayerOperateStepFrame = Request<"player.stepFrame", PlayerStepFrameParam, None, Answer::Result>;
using CReqSplitPlayerOperateGetState = Request<"player.getState", PlayerParam, PlayerStateInfo>;
using CReqSplitPlayerOperateGetTime = Request<"player.getTime", PlayerParam, PlayerTimeInfo>;
using CReqSplitPlayerOperateGetSpeed = Request<"player.getSpeed", PlayerParam, PlayerSpeedInfo>;
using CReqSplitPlayerOperateSetSpeed = Request<"player.setSpeed", PlayerSpeedParam, None, Answer::Result>;
using CReqSplitPlayerOperateGetVolume = Request<"player.getVolume", PlayerParam, PlayerVolumeInfo>;
using CReqSplitPlayerOperateSetVolume = Request<"player.setVolume", PlayerVolumeParam, None, Answer::Result>;
using CReqSplitPlayerOperateGetPlayList = Request<"player.getPlaylist", PlaylistParam, PlaylistInfo>;
using CReqSplitPlayerOperateGetPlayListTS = Request<"player.getPlaylistTimeSection", None, PlaylistTimeSectionInfo>;

using CReqSplitPlayerProcessAttach = Attach<"player.attachProcess", "", None, None, AnyAnswer, SidOfRefusal>;
using CReqSplitPlayerProcessNotify = Notification<"client.notifyPlayerProcess", PlayerProcessNotice, From<"info">>;
using CReqSplitPlayerProcessDetach = Request<"player.detachProcess", PlayerDetachParam, None, Answer::Result>;
using CReqSplitPlayerStateAttach = Attach<"player.attachNotice", "", None, None, AnyAnswer, SidOfRefusal>;
using CReqSplitPlayerStateNotify = Notification<"player.notify", PlayerStateNotice>;
using CReqSplitPlayerStateDetach = Request<"player.detachNotice", PlayerDetachParam, None, Answer::Result>;

}  // namespace kt::split
