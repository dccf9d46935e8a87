#include "ktprotocolstack/face/VideoTalkManager.h"

namespace kt::face {
namespace {

constexpr const char* kDeviceClasses[] = {"", "ZRQ", "ZRN", "ZRM", "ZRKX", "ZRA", "ZRP"};
constexpr const char* kProtocols[] = {"", "SIP", "DVRIP", "RPC", "VideoTalk2Cloud"};
constexpr const char* kNumberTypes[] = {"", "Main", "Sub"};
constexpr const char* kAppTypes[] = {"", "Common", "Manager"};

struct SixNumbers  // in a row
{
    UIntPair (&pairs)[3];
};
void Convert(Io& at, const SixNumbers& numbers)
{
    ConvertTuple(at, {numbers.pairs, 6, sizeof(uint32_t), true, 0});
}

}  // namespace

void Fields(Io& io, TalkManagerCapsInfo& caps)
{
    io("Support", caps.bSupport)("Protocol", ListOf<Names>(caps.nProtocolCount, caps.emProtocols, kProtocols));
    io.At("DVRIP")("Class", Names{caps.emDVRIPClass, kDeviceClasses});
    io.At("RPC")("Class", Names{caps.emRPCClass, kDeviceClasses});
    io.At("VideoTalk2Cloud")("Class", Names{caps.emVideoTalk2CloudClass, kDeviceClasses});
    io("SupportZRMBasicInfo", caps.bSupportZRMBasicInfo);
    Io sip = io.At("SIP");
    sip("Class", Names{caps.emSIPClass, kDeviceClasses})("SupportIssuedZRAList", caps.bSupportIssuedZRAList);
    sip("StreamSupportRUDP", caps.nStreamSupportRUDP);
    Io cascade = sip.At("SIPCascade");
    cascade("SupportSIPCascade", caps.bSupportSIPCascade);
    cascade.At("CascadeClientClass")("SecondaryZRQ", caps.bSecondaryZRQ)("All", caps.bAllCascadeClient);
}

void Fields(Io& io, IntercomNumberInfo& info)
{
    io("ShortNumber", info.szShortNumber)("MiddleNumber", info.szMiddleNumber)("VirtualNumber", info.szVirtualNumber);
    io("Type", Names{info.emType, kNumberTypes})("MainNumber", info.szMainNumber)("SubNumber", info.szSubNumber);
    io("MainDeviceIP", info.szMainDeviceIP)("AppType", Names{info.emAppType, kAppTypes});
    io("LockState", info.nLockState)("Username", info.szUsername)("Password", info.szPassword);
}

void Fields(Io& io, IntercomDisplayScreenInfo& info)
{
    io("Display", SixNumbers{info.stuDisplay})("Screen", SixNumbers{info.stuScreen});
}

}  // namespace kt::face
