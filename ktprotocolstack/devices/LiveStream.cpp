#include "ktprotocolstack/devices/LiveStream.h"

namespace kt::devices {

void Fields(Io& io, PushLiveStreamParam& r)
{
    Io transport = io.At("TransportDesc");
    io("ForcedSSID", r.szForcedSSID);
    io.At("LiveDesc")("Channel", r.nChannel)("StreamType", r.nStreamType);
    transport("ClientIP", r.szClientIP)("ClientPort", r.nClientPort);
    if (io.reads) return;
    transport.Out()["Type"] = "tcp";
    transport.Out()["Mode"] = "port";
}

bool Fields(Io& io, PushLiveStreamTransport& r)
{
    Io transport = io.At("TransportDesc");
    if (!transport.Has("ClientIP", stringValue)) return false;
    transport("ClientIP", r.szClientIP)("ClientPort", r.nClientPort);
    return true;
}

bool Fields(Io& io, PushLiveStreamId& r)
{
    return io.Targets("SSID", r.szSSID);
}

}  // namespace kt::devices
