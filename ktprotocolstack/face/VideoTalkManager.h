// What intercoms can do, and the numbers by which they call each other.
#pragma once

#include "ktprotocolstack/base/Geometry.h"

namespace kt::face {

struct TalkManagerCapsInfo
{
    uint32_t dwSize;
    BOOL bSupport;
    int32_t emSIPClass;  // classes: kDeviceClasses in VideoTalkManager.cpp
    int32_t emDVRIPClass;
    int32_t emRPCClass;
    int32_t nProtocolCount;
    int32_t emProtocols[16];
    BOOL bSupportIssuedZRAList;
    BOOL bSupportZRMBasicInfo;
    int32_t emVideoTalk2CloudClass;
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

struct IntercomNumberInfo
{
    char szShortNumber[32];
    char szMiddleNumber[32];
    char szVirtualNumber[32];
    int32_t emType;  // 1: main, 2: sub
    char szMainNumber[32];
    char szSubNumber[32];
    char szMainDeviceIP[64];
    int32_t emAppType;  // 1: common, 2: manager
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
