#include "ktprotocolstack/split/Player.h"

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/RuleType.h"
#include "ktprotocolstack/storage/RemoteDeviceRecord.h"

namespace kt::split {

void Fields(Io& io, SplitGetPlayerParam& r)
{
    io("type", r.emType)("window", r.nWindow);
}

void Fields(Io& io, PlayerSearchCondition& r)
{
    io("Channel", r.nChannel)("Device", r.szDevice)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
    io("VideoStream", Names{r.emVideoStream, 0});
    io("Events", ListOf<RuleType, NegativeIsNone>(r.nEventCount, r.emEvents));
}

void Fields(Io& io, PlayerOpenParam& r)
{
    Io condition = io.At("condition");
    condition("SearchCondition", r.stuCondition);
    if (io.reads) return;
    const bool pushes =
        r.emConnectMode == ConnectPush && (r.emPushProtocol == PushByTcp || r.emPushProtocol == PushByUdp);
    if (pushes) condition("PushStream", r.emPushStream);
    if (pushes || r.emConnectMode == ConnectPull)
        condition.Out()["ConnectingMethod"] = !pushes                         ? "Pull"
                                              : r.emPushProtocol == PushByUdp ? "UDP-Push"
                                                                              : "TCP-Push";
    if (r.bUseDeviceInfo == 1) {
        storage::KTRemoteDevice device;
        storage::ConvertParamToRemoteDevice(&r.stuDeviceInfo, &device);
        condition("DeviceInfo", device);
    } else {
        condition.At("Device");
        condition("Device", r.pszDevice);
    }
}

void Fields(Io& io, PlayerStateInfo& r)
{
    io("state", r.emState);
}

void Fields(Io& io, PlaylistParam& r)
{
    io("start", r.stuStart)("end", r.stuEnd)("limit", r.nLimit);
}

void Fields(Io& io, PlaylistItem& r)
{
    io("FilePath", r.szFilePath)("Url", r.szUrl)("UrlProtocol", r.nUrlProtocol);
    io("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
}

void Fields(Io& io, PlaylistTimeSectionItem& r)
{
    io("Event", RuleType{r.emEvent})("TimeSections", r.sections);
}

void Fields(Io& io, PlayerProcessNotice& r)
{
    io("process", r.dbProcess)("time", r.stuTime);
}

void Fields(Io& io, PlayerStateNotice& r)
{
    io("status", r.emStatus);
}

void Fields(Io& io, SplitGetPlayerInfo& r)
{
    if (io.reads)
        r.lPlayerID = io.In()["player"].asUInt();
    else
        io("player", r.lPlayerID);
}

void Fields(Io& io, PlayerStepFrameParam& r)
{
    io("forward", r.bForward);
}

void Fields(Io& io, PlayerSeekTimeParam& r)
{
    io("time", r.stuTime);
}

void Fields(Io& io, PlayerSpeedParam& r)
{
    io("speed", r.fSpeed);
}

void Fields(Io& io, PlayerVolumeParam& r)
{
    io("volume", r.nVolume);
}

void Fields(Io& io, PlayerTimeInfo& r)
{
    io("time", r.stuTime);
}

void Fields(Io& io, PlayerSpeedInfo& r)
{
    io("speed", r.fSpeed);
}

void Fields(Io& io, PlayerVolumeInfo& r)
{
    io("volume", r.nVolume);
}

void Fields(Io& io, PlaylistInfo& r)
{
    io("playlist", r.items);
}

void Fields(Io& io, PlaylistTimeSectionInfo& r)
{
    io("timeSection", r.items);
}

void Fields(Io& io, PlayerDetachParam& r)
{
    io.IfSet("SID", r.SID).IfSet("proc", r.proc);
}

void CopySplitGetPlayerParam(const SplitGetPlayerParam* from, SplitGetPlayerParam* to)
{
    using T = SplitGetPlayerParam;
    CopyFields(from, to, &T::nReserved, &T::lReserved, &T::emType, &T::nWindow);
}

void CopySplitGetPlayerInfo(const SplitGetPlayerInfo* from, SplitGetPlayerInfo* to)
{
    using T = SplitGetPlayerInfo;
    CopyFields(from, to, &T::lPlayerID);
}

void CopyPlayerSearchCondition(const PlayerSearchCondition* from, PlayerSearchCondition* to)
{
    using T = PlayerSearchCondition;
    CopyFields(from, to, &T::szDevice, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emVideoStream,
               &T::nEventCount, &T::emEvents);
}

void CopyPlayerOpenParam(const PlayerOpenParam* from, PlayerOpenParam* to)
{
    using T = PlayerOpenParam;
    CopyFields(from, to, &T::lPlayerID, &T::pszDevice, Nested(&T::stuCondition, CopyPlayerSearchCondition),
               &T::bUseDeviceInfo, Nested(&T::stuDeviceInfo, storage::CopyRemoteDeviceParam), &T::emConnectMode,
               &T::emPushProtocol, &T::emPushStream);
}

void CopyPlayerParam(const PlayerParam* from, PlayerParam* to)
{
    using T = PlayerParam;
    CopyFields(from, to, &T::lPlayerID);
}

void CopyPlayerPauseParam(const PlayerPauseParam* from, PlayerPauseParam* to)
{
    using T = PlayerPauseParam;
    CopyFields(from, to, &T::lPlayerID, &T::nReserved);
}

void CopyPlayerStepFrameParam(const PlayerStepFrameParam* from, PlayerStepFrameParam* to)
{
    using T = PlayerStepFrameParam;
    CopyFields(from, to, &T::lPlayerID, &T::bForward);
}

void CopyPlayerSeekTimeParam(const PlayerSeekTimeParam* from, PlayerSeekTimeParam* to)
{
    using T = PlayerSeekTimeParam;
    CopyFields(from, to, &T::lPlayerID, &T::stuTime);
}

void CopyPlayerSpeedParam(const PlayerSpeedParam* from, PlayerSpeedParam* to)
{
    using T = PlayerSpeedParam;
    CopyFields(from, to, &T::lPlayerID, &T::fSpeed);
}

void CopyPlayerVolumeParam(const PlayerVolumeParam* from, PlayerVolumeParam* to)
{
    using T = PlayerVolumeParam;
    CopyFields(from, to, &T::lPlayerID, &T::nVolume);
}

void CopyPlayerStateInfo(const PlayerStateInfo* from, PlayerStateInfo* to)
{
    using T = PlayerStateInfo;
    CopyFields(from, to, &T::emState);
}

void CopyPlayerTimeInfo(const PlayerTimeInfo* from, PlayerTimeInfo* to)
{
    using T = PlayerTimeInfo;
    CopyFields(from, to, &T::stuTime);
}

void CopyPlayerSpeedInfo(const PlayerSpeedInfo* from, PlayerSpeedInfo* to)
{
    using T = PlayerSpeedInfo;
    CopyFields(from, to, &T::fSpeed);
}

void CopyPlayerVolumeInfo(const PlayerVolumeInfo* from, PlayerVolumeInfo* to)
{
    using T = PlayerVolumeInfo;
    CopyFields(from, to, &T::nVolume);
}

void CopyPlaylistParam(const PlaylistParam* from, PlaylistParam* to)
{
    using T = PlaylistParam;
    CopyFields(from, to, &T::lPlayerID, &T::stuStart, &T::stuEnd, &T::nLimit);
}

void CopyPlaylistInfo(const PlaylistInfo* from, PlaylistInfo* to)
{
    using T = PlaylistInfo;
    CopyFields(from, to, &T::items);
}

void CopyPlaylistTimeSectionItem(const PlaylistTimeSectionItem* from, PlaylistTimeSectionItem* to)
{
    using T = PlaylistTimeSectionItem;
    CopyFields(from, to, &T::emEvent, &T::sections);
}

void CopyPlaylistTimeSectionInfo(const PlaylistTimeSectionInfo* from, PlaylistTimeSectionInfo* to)
{
    using T = PlaylistTimeSectionInfo;
    CopyFields(from, to, &T::items);
}

}  // namespace kt::split
