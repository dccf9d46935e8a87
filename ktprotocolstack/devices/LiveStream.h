// Has a device push live video to an address. An SSID, which the client chooses, names each push.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct PushLiveStreamParam
{
    uint32_t dwSize = sizeof(PushLiveStreamParam);
    int32_t nChannel;
    int32_t nStreamType;
    char szForcedSSID[80];
    char szClientIP[40];
    int32_t nClientPort;
};
void Fields(Io& io, PushLiveStreamParam& param);

struct PushLiveStreamTransport
{
    uint32_t dwSize = sizeof(PushLiveStreamTransport);
    char szClientIP[40];
    int32_t nClientPort;
};
bool Fields(Io& io, PushLiveStreamTransport& transport);

struct PushLiveStreamId
{
    uint32_t dwSize = sizeof(PushLiveStreamId);
    char szSSID[80];
};
bool Fields(Io& io, PushLiveStreamId& r);  // false: it names none

template <class Base>
class WithDeviceError : public ForService<"MSS", Base>
{
public:
    int32_t nDeviceError = 0;  // the device's own number for a refusal

protected:
    bool ParseResult(const Value& answer) override
    {
        nDeviceError = answer["result"].asBool() ? 0 : answer["error"]["code"].asInt();
        return ForService<"MSS", Base>::ParseResult(answer);
    }
};

using CRequestPushLiveStream = WithDeviceError<Request<"LiveStream.play", PushLiveStreamParam>>;
using CTeardownPushLiveStream = WithDeviceError<Request<"LiveStream.teardown", PushLiveStreamId>>;
using CQueryPushLiveStream =
    WithDeviceError<Request<"LiveStream.query", PushLiveStreamId, PushLiveStreamTransport, Answer::Always>>;

}  // namespace kt::devices
