#include "ktprotocolstack/access/CommunityInfoManager.h"

namespace kt::access {

void Fields(Io& io, CommunityChannel& r)
{
    io("ChannelCode", r.szChannelCode)("ChannelName", r.szChannelName);
}

void Fields(Io& io, CommunityInfo& r)
{
    io("CommunityId", r.szCommunityId)("CommunityAddr", r.szCommunityAddr)("CommunityName", r.szCommunityName);
    io("ChannelList", List{r.nChannelNum, r.stuChannel, ArrayWhenEmpty});
}

bool Fields(Io& io, CommunityInfoParam& r)
{
    io("CommunityInfo", List{r.nCommunityNum, r.pstuCommunity, 128, NegativeIsNone | ArrayWhenEmpty});
    return r.pstuCommunity || r.nCommunityNum <= 0;
}

}  // namespace kt::access
