// What intercoms can do, and the numbers by which they call each other.
#pragma once

#include "ktprotocolstack/base/Geometry.h"

namespace kt::face {

inline constexpr const char* kTalkManagerCapsProtocols[] = {"", "SIP", "DVRIP", "RPC", "VideoTalk2Cloud"};
using TalkManagerCapsProtocol = Named<kTalkManagerCapsProtocols>;

inline constexpr const char* kTalkManagerCapsDeviceClasses[] = {"", "ZRQ", "ZRN", "ZRM", "ZRKX", "ZRA", "ZRP"};
using TalkManagerCapsDeviceClass = Named<kTalkManagerCapsDeviceClasses>;

struct TalkManagerCapsInfo
{
    uint32_t dwSize = sizeof(TalkManagerCapsInfo);
    BOOL bSupport;
    TalkManagerCapsDeviceClass emSIPClass;
    TalkManagerCapsDeviceClass emDVRIPClass;
    TalkManagerCapsDeviceClass emRPCClass;
    int32_t nProtocolCount;
    TalkManagerCapsProtocol emProtocols[16];
    BOOL bSupportIssuedZRAList;
    BOOL bSupportZRMBasicInfo;
    TalkManagerCapsDeviceClass emVideoTalk2CloudClass;
    uint32_t nStreamSupportRUDP;
    BOOL bSecondaryZRQ;
    BOOL bAllCascadeClient;
    uint8_t byReserved[128];
    BOOL bSupportSIPCascade;
    uint8_t byReserved2[124];
};
static_assert(sizeof(TalkManagerCapsInfo) == 368);
void Fields(Io& io, TalkManagerCapsInfo& caps);
using CReqVideoTalkManagerGetCaps =
    Request<"VideoTalkManager.getCaps", None, Member<"caps", TalkManagerCapsInfo>, Answer::Params>;

inline constexpr const char* kNumberTypes[] = {"", "Main", "Sub"};
using NumberType = Named<kNumberTypes>;

inline constexpr const char* kAppTypes[] = {"", "Common", "Manager"};
using AppType = Named<kAppTypes>;

struct IntercomNumberInfo
{
    char szShortNumber[32];
    char szMiddleNumber[32];
    char szVirtualNumber[32];
    NumberType emType;
    char szMainNumber[32];
    char szSubNumber[32];
    char szMainDeviceIP[64];
    AppType emAppType;
    int32_t nLockState;
    char szUsername[64];
    char szPassword[64];
};
void Fields(Io& io, IntercomNumberInfo& info);

struct IntercomDisplayScreenInfo
{
    UIntPair stuDisplay[3];
    UIntPair stuScreen[3];
};
void Fields(Io& io, IntercomDisplayScreenInfo& info);

}  // namespace kt::face
