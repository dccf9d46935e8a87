#include "ktprotocolstack/servers/VideoJoinServer.h"

#include "Utils/ParamConvert.h"

namespace kt::servers {

void Fields(Io& io, VideoJoinStatusInfo& r)
{
    io("JoinStatus", r.emStatus);
}

void Fields(Io& io, VideoJoinPointPair& r)
{
    if (!io.In().isNull() && !(io.In().isArray() && io.In().size() == 2)) return;
    Io first = io.Element(0), second = io.Element(1);
    Convert(first, r.stuFirst);
    Convert(second, r.stuSecond);
}

void Fields(Io& io, VideoJoinPointGroup& r)
{
    Io set = io.At("pointSet");
    if (set.HasElements("channelID", 2, 2)) set("channelID", r.nChannelIDs);
    set("pointPair", List{r.nPairNum, r.stuPairs});
}

void Fields(Io& io, VideoJoinCalibrateInfo& r)
{
    io("mode", r.emMode);
    if (io.reads || r.emMode.Is("Manual")) io("pointGroups", List{r.nGroupNum, r.stuGroups});
}

void CopyVideoJoinStatusInfo(const VideoJoinStatusInfo* from, VideoJoinStatusInfo* to)
{
    using T = VideoJoinStatusInfo;
    CopyFields(from, to, &T::emStatus);
}

void CopyVideoJoinPointGroup(const VideoJoinPointGroup* from, VideoJoinPointGroup* to)
{
    using T = VideoJoinPointGroup;
    CopyFields(from, to, &T::nPairNum, &T::stuPairs, &T::nChannelIDs);
}

void CopyVideoJoinCalibrateInfo(const VideoJoinCalibrateInfo* from, VideoJoinCalibrateInfo* to)
{
    using T = VideoJoinCalibrateInfo;
    CopyFields(from, to, &T::emMode, &T::nGroupNum, Entries(&T::stuGroups, CopyVideoJoinPointGroup));
}

}  // namespace kt::servers
