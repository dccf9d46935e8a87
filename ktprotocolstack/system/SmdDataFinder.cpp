#include "ktprotocolstack/system/SmdDataFinder.h"

namespace kt::system {

void Fields(Io& io, SmdFindCondition& r)
{
    Io condition = io.At("Condition");
    condition("Channels", List{r.nChannelCount, r.nChannels});
    if (r.nChannelCount == 0) condition("Channel", r.nChannel);
    condition("SmdType", List{r.nTypeCount, r.emSmdTypes})("StartTime", r.stuStartTime);
    condition("EndTime", r.stuEndTime)("Order", r.emOrder);
}

void Fields(Io& io, SmdFindStartResult& r)
{
    io("Token", r.nToken)("Count", r.nCount);
}

void Fields(Io& io, SmdFindDoInput& r)
{
    io("Token", r.nToken)("Offset", r.nOffset)("Count", r.nCount);
}

void Fields(Io& io, SmdInfo& r)
{
    io("Channel", r.nChannel)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
    io("Type", r.emType);
}

void Fields(Io& io, SmdFindResults& r)
{
    io("SmdInfo", List{r.nCount, r.stuInfos});
}

void Fields(Io& io, SmdFindStopInput& r)
{
    io("Token", r.nToken);
}

}  // namespace kt::system
