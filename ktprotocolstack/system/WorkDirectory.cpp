#include "ktprotocolstack/system/WorkDirectory.h"

namespace kt::system {

void Fields(Io& io, WorkDirectoryBitmapQuery& r)
{
    Io condition = io.At("condition");
    condition("Year", r.nYear)("Month", r.nMonth)("Channel", r.nChannel);
    if (io.reads || r.nTypeCount >= 0) condition("Types", List{r.nTypeCount, r.emTypes, NullWhenEmpty});
    if (io.reads) r.bEventsEnabled = condition.Has("Events");
    if (r.bEventsEnabled && (io.reads || r.nEventCount >= 0))
        condition("Events", List{r.nEventCount, r.emEvents, NullWhenEmpty});
}

void Fields(Io& io, KindChannelList& r)
{
    io("kind", r.nKind)("channel", List{r.nChannelCount, r.nChannels});
}

bool CWorkDirectoryInstance::PackParams(Value& root)
{
    Io::Writer(root)("subClassID", szSubClassID);
    return Request::PackParams(root);
}

void Fields(Io& io, WorkDirectoryBitmap& r)
{
    io("bitmap", r.nBitmap);
}

void Fields(Io& io, WorkDirectoryGroupInput& r)
{
    io("group", r.szGroup);
}

}  // namespace kt::system
