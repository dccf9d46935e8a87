#include "ktprotocolstack/system/WorkDirectory.h"

namespace kt::system {

constexpr const char* kTypes[] = {"", "zov", "jpg", "mp4"};
constexpr const char* kEvents[] = {"", "*", "AlarmLocal", "VideoMotion", "FaceDetection"};

void Fields(Io& io, WorkDirectoryBitmapQuery& r)
{
    Io condition = io.At("condition");
    condition("Year", r.nYear)("Month", r.nMonth)("Channel", r.nChannel);
    if (io.reads || r.nTypeCount >= 0)
        condition("Types", ListOf<Names, NullWhenEmpty>(r.nTypeCount, r.emTypes, kTypes));
    if (io.reads) r.bEventsEnabled = io.Probing() || condition.In().isMember("Events");
    if (r.bEventsEnabled && (io.reads || r.nEventCount >= 0))
        condition("Events", ListOf<Names, NullWhenEmpty>(r.nEventCount, r.emEvents, kEvents));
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

}  // namespace kt::system
