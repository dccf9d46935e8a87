#include "ktprotocolstack/face/VideoTalkManager.h"

namespace kt::face {
namespace {

struct SixNumbers  // in a row
{
    IntercomValuePair (&pairs)[3];
};
void Convert(Io& at, const SixNumbers& numbers)
{
    ConvertTuple(at, {numbers.pairs, 6, sizeof(uint32_t), true, 0});
}

}  // namespace

void Fields(Io& io, TalkManagerCapsInfo& caps)
{
    io("Support", caps.bSupport)("Protocol", List{caps.nProtocolCount, caps.emProtocols});
    io.At("DVRIP")("Class", caps.emDVRIPClass);
    io.At("RPC")("Class", caps.emRPCClass);
    io.At("VideoTalk2Cloud")("Class", caps.emVideoTalk2CloudClass);
    io("SupportZRMBasicInfo", caps.bSupportZRMBasicInfo);
    Io sip = io.At("SIP");
    sip("Class", caps.emSIPClass)("SupportIssuedZRAList", caps.bSupportIssuedZRAList);
    sip("StreamSupportRUDP", caps.nStreamSupportRUDP);
    Io cascade = sip.At("SIPCascade");
    cascade("SupportSIPCascade", caps.bSupportSIPCascade);
    cascade.At("CascadeClientClass")("SecondaryZRQ", caps.bSecondaryZRQ)("All", caps.bAllCascadeClient);
}

void Fields(Io& io, IntercomNumberInfo& info)
{
    io("ShortNumber", info.szShortNumber)("MiddleNumber", info.szMiddleNumber)("VirtualNumber", info.szVirtualNumber);
    io("Type", info.emType)("MainNumber", info.szMainNumber)("SubNumber", info.szSubNumber);
    io("MainDeviceIP", info.szMainDeviceIP)("AppType", info.emAppType);
    io("LockState", info.nLockState)("Username", info.szUsername)("Password", info.szPassword);
}

void Fields(Io& io, IntercomDisplayScreenInfo& info)
{
    io("Display", SixNumbers{info.stuDisplay})("Screen", SixNumbers{info.stuScreen});
}

}  // namespace kt::face
