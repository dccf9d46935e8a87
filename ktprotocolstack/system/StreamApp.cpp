#include "ktprotocolstack/system/StreamApp.h"

namespace kt::system {

void Fields(Io& io, StreamUrlQuery& r)
{
    Io channels = io.At("channels"), channel = channels.Element(0);
    Convert(channel, r.nChannel);
}

void Fields(Io& io, StreamUrlList& r)
{
    if (!io.Has() || !io.In()["channels"].isArray()) return;
    Io channels = io.At("channels"), channel = channels.Element(0);
    channel.IfPresent("channel", r.nChannel)("URLList", List{r.nCount, r.szUrls});
}

}  // namespace kt::system
