// What intercoms can do, and the numbers by which they call each other.
#pragma once

#include "ktprotocolstack/base/Geometry.h"

namespace kt::face {

inline constexpr const char* kTalkProtocols[] = {"", "SIP", "DVRIP", "RPC", "VideoTalk2Cloud"};
using TalkProtocol = Named<kTalkProtocols>;

inline constexpr const char* kTalkDeviceClasses[] = {"", "ZRQ", "ZRN", "ZRM", "ZRKX", "ZRA", "ZRP"};
using TalkDeviceClass = Named<kTalkDeviceClasses>;

struct TalkManagerCapsInfo
{
    uint32_t dwSize = sizeof(TalkManagerCapsInfo);
    BOOL bSupport;
    TalkDeviceClass emSIPClass;
    TalkDeviceClass emDVRIPClass;
    TalkDeviceClass emRPCClass;
    int32_t nProtocolCount;
    TalkProtocol emProtocols[16];
    BOOL bSupportIssuedZRAList;
    BOOL bSupportZRMBasicInfo;
    TalkDeviceClass emVideoTalk2CloudClass;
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

inline constexpr const char* kIntercomNumberTypes[] = {"", "Main", "Sub"};
using IntercomNumberType = Named<kIntercomNumberTypes>;

inline constexpr const char* kIntercomAppTypes[] = {"", "Common", "Manager"};
using IntercomAppType = Named<kIntercomAppTypes>;

struct IntercomNumberInfo
{
    char szShortNumber[32];
    char szMiddleNumber[32];
    char szVirtualNumber[32];
    IntercomNumberType emType;
    char szMainNumber[32];
    char szSubNumber[32];
    char szMainDeviceIP[64];
    IntercomAppType emAppType;
    int32_t nLockState;
    char szUsername[64];
    char szPassword[64];
    Original original;
};
void Fields(Io& io, IntercomNumberInfo& info);

using IntercomValuePair = UIntPair;

struct IntercomDisplayScreenInfo
{
    IntercomValuePair stuDisplay[3];
    IntercomValuePair stuScreen[3];
    Original original;
};
void Fields(Io& io, IntercomDisplayScreenInfo& info);

inline constexpr auto PackIntercomNumberInfo = &PackRecord<IntercomNumberInfo>;
inline constexpr auto ParseIntercomNumberInfo = &ParseRecord<IntercomNumberInfo>;
inline constexpr auto PackIntercomDisplayScreen = &PackRecord<IntercomDisplayScreenInfo>;
inline constexpr auto ParseIntercomDisplayScreen = &ParseRecord<IntercomDisplayScreenInfo>;

}  // namespace kt::face
