// Plays recordings: "RecordStream.play" names the server from which the stream is fetched, and an SSID by which the
// other requests steer it.
#pragma once

#include <string>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::system {

struct RecordStreamPlayParam
{
    int32_t nChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nDirection;
    int32_t nReserved;
    int32_t nStreamType;  // 1: main
    MediaFileFlag nFlags[128];
    int32_t nFlagCount;    // 0: all
    int32_t nEvents[256];  // analysis rule types
    int32_t nEventCount;
    int32_t nPlayFramerate;
};
void Fields(Io& io, RecordStreamPlayParam& param);  // only writes

struct RecordStreamPlayAnswer
{
    std::string SSID;
    uint32_t nDataSize;
    std::string serverIP;
    uint32_t nServerPort;
    uint32_t nTimeout;
};
void Fields(Io& io, RecordStreamPlayAnswer& answer);

using RecordStreamSSID = Member<"SSID", std::string>;

struct RecordStreamSeekParam
{
    std::string SSID;
    std::string seekTime;
};
void Fields(Io& io, RecordStreamSeekParam& param);

struct RecordStreamSpeedParam
{
    std::string SSID;
    int32_t nSpeed;
    int32_t nMode;
    int32_t nDirection;
};
void Fields(Io& io, RecordStreamSpeedParam& param);

class CReqRecordStreamPlay
    : public ForService<"MSS",
                        Request<"RecordStream.play", RecordStreamPlayParam, RecordStreamPlayAnswer, Answer::Always>>
{
public:
    // Used if the device answers with the address 0.0.0.0 or the port 0.
    std::string defaultServerIP;
    uint32_t nDefaultServerPort = 0;

protected:
    bool ParseResult(const Value& answer) override;
};

using CReqRecordStreamPause = ForService<"MSS", Request<"RecordStream.pause", RecordStreamSSID>>;
using CReqRecordStreamResume = ForService<"MSS", Request<"RecordStream.resume", RecordStreamSSID>>;
using CReqRecordStreamSeek =
    ForService<"MSS",
               Request<"RecordStream.seek", RecordStreamSeekParam, Member<"DataSize", uint32_t>, Answer::Always>>;
using CReqRecordStreamSetSpeed = ForService<"MSS", Request<"RecordStream.setSpeed", RecordStreamSpeedParam>>;
using CReqRecordStreamTearDown = ForService<"MSS", Request<"RecordStream.teardown", RecordStreamSSID>>;

}  // namespace kt::system
