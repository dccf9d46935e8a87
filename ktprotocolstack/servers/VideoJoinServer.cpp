#include "ktprotocolstack/servers/VideoJoinServer.h"

namespace kt::servers {

void Fields(Io& io, VideoJoinStatusInfo& r)
{
    io("JoinStatus", r.emStatus);
}

void Fields(Io& io, VideoJoinPointPair& r)
{
    if (io.reads && !io.Probing() && !(io.In().isArray() && io.In().size() == 2)) return;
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
    if (io.reads || r.emMode == 2) io("pointGroups", List{r.nGroupNum, r.stuGroups});
}

}  // namespace kt::servers
