#include "ktprotocolstack/system/RecordStream.h"

#include "ktprotocolstack/files/FindFields.h"

namespace kt::system {

void Fields(Io& io, RecordStreamPlayParam& r)
{
    if (io.reads) return;
    Io record = io.At("RecordDesc");
    record("Channel", r.nChannel)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime)("Direction", r.nDirection);
    record("PlayFramerate", r.nPlayFramerate);
    record.Out()["StreamType"] = int64_t(r.nStreamType) - 1;
    if (r.nFlagCount > 0) {
        record("Flag", List{r.nFlagCount, r.nFlags});
    } else {
        record.Out()["Flag"][0u] = "*";
    }
    record("Event", ListOf<files::AnyRule, NegativeIsNone>(r.nEventCount, r.nEvents));
    Value& transport = io.Out()["TransportDesc"];
    transport["Type"] = "tcp";
    transport["Mode"] = "pasv";
}

void Fields(Io& io, RecordStreamPlayAnswer& r)
{
    io("SSID", r.SSID);
    io.At("RecordDesc")("DataSize", r.nDataSize);
    io.At("TransportDesc")("ServerIP", r.serverIP)("ServerPort", r.nServerPort)("Timeout", r.nTimeout);
}

void Fields(Io& io, RecordStreamSeekParam& r)
{
    io("SSID", r.SSID)("SeekTime", r.seekTime);
}

void Fields(Io& io, RecordStreamSpeedParam& r)
{
    io("SSID", r.SSID)("Speed", r.nSpeed)("Mode", r.nMode)("Direction", r.nDirection);
}

bool CReqRecordStreamPlay::ParseResult(const Value& answer)
{
    if (!ForService::ParseResult(answer)) return false;
    if (out.serverIP == "0.0.0.0") out.serverIP = defaultServerIP;
    if (out.nServerPort == 0) out.nServerPort = nDefaultServerPort;
    return true;
}

}  // namespace kt::system
