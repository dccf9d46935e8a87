// The values that a box collects from its sensors: channels, devices on them, and the tags of each.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct IotboxTag
{
    char szTagName[64];
    char szDescribe[64];
    double dbValue;
    char szUnity[32];
};
void Fields(Io& io, IotboxTag& tag);

struct IotboxDeviceInfo
{
    char szDeviceName[64];
    char szDeviceStatusName[128];
    double dbDeviceStatusValue;
    char szDeviceControlName[128];
    double dbDeviceControlValue;
    std::vector<IotboxTag> tags;
};
void Fields(Io& io, IotboxDeviceInfo& info);

struct IotboxChannelInfo
{
    char szChannelName[64];
    char szChannelStatusName[128];
    double dbChannelStatusValue;
    char szChannelControlName[128];
    double dbChannelControlValue;
    std::vector<IotboxDeviceInfo> devices;
};
void Fields(Io& io, IotboxChannelInfo& info);

struct IotboxRealData
{
    std::vector<IotboxChannelInfo> channels;
};
void Fields(Io& io, IotboxRealData& data);

class CAttachIotboxComm : public Attach<"IotboxComm.attach", "client.notifyIotboxRealdata", IotboxRealData, None,
                                        Proc::None, SignedSid, TakesSid>
{
public:
    int GetResultState() override { return m_noAnswer; }  // 1 after any packet without "result", also a refused one

protected:
    bool ParseResult(const Value& packet) override
    {
        m_noAnswer = packet["result"].isNull();
        return Attach::ParseResult(packet);
    }

private:
    bool m_noAnswer = false;
};

using CDetachIotboxComm = Request<"IotboxComm.detach", Member<"SID", int32_t>>;

}  // namespace kt::devices
