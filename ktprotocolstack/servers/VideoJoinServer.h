// Joins the pictures of several channels into one.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::servers {

inline constexpr const char* kVideoJoinStatuses[] = {"", "NotStart", "Doing", "Finish"};
using VideoJoinStatus = Named<kVideoJoinStatuses>;

struct VideoJoinStatusInfo
{
    uint32_t dwSize = sizeof(VideoJoinStatusInfo);
    VideoJoinStatus emStatus;
};
void Fields(Io& io, VideoJoinStatusInfo& r);
void CopyVideoJoinStatusInfo(const VideoJoinStatusInfo* from, VideoJoinStatusInfo* to);

struct VideoJoinPointPair
{
    ShortPoint stuFirst;
    ShortPoint stuSecond;
    Original original;
};
void Fields(Io& io, VideoJoinPointPair& r);

struct VideoJoinPointGroup
{
    uint32_t dwSize = sizeof(VideoJoinPointGroup);
    uint32_t nPairNum;
    VideoJoinPointPair stuPairs[128];
    int32_t nChannelIDs[2];
    Original original;
};
void Fields(Io& io, VideoJoinPointGroup& r);
void CopyVideoJoinPointGroup(const VideoJoinPointGroup* from, VideoJoinPointGroup* to);

using VideoJoinMode = AutoOrManual;

struct VideoJoinCalibrateInfo
{
    uint32_t dwSize = sizeof(VideoJoinCalibrateInfo);
    VideoJoinMode emMode;
    uint32_t nGroupNum;
    VideoJoinPointGroup stuGroups[32];
    Original original;
};
void Fields(Io& io, VideoJoinCalibrateInfo& r);
void CopyVideoJoinCalibrateInfo(const VideoJoinCalibrateInfo* from, VideoJoinCalibrateInfo* to);

using CReqVideoJoinServerInstance = Instance<"VideoJoinServer.factory.instance">;
using CReqVideoJoinServerDestroy = Request<"VideoJoinServer.destroy">;
using CReqVideoJoinServerGetJoinStatus = Request<"VideoJoinServer.getJoinStatus", None, VideoJoinStatusInfo>;
using CReqVideoJoinServerGetCalibratePoints =
    Request<"VideoJoinServer.getCalibratePoints", None, VideoJoinCalibrateInfo>;
using CReqVideoJoinServerCalibrate = Request<"VideoJoinServer.calibrate", VideoJoinCalibrateInfo>;

}  // namespace kt::servers
