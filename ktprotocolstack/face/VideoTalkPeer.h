// An intercom's side of a video call.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::face {

struct TalkPeerChannel  // travels as a text
{
    int32_t nChannel;
};
void Fields(Io& io, TalkPeerChannel& channel);

inline constexpr const char* kTalkPeerInviteAcks[] = {"", "Busy"};
using TalkPeerInviteAck = Named<kTalkPeerInviteAcks>;

struct TalkPeerInviteAckParam
{
    uint32_t dwSize = sizeof(TalkPeerInviteAckParam);
    int32_t nReserved;
    TalkPeerInviteAck emAck;
};
static_assert(sizeof(TalkPeerInviteAckParam) == 12);
void Fields(Io& io, TalkPeerInviteAckParam& param);

struct TalkPeerAttachStateInfo
{
    uint32_t dwSize = sizeof(TalkPeerAttachStateInfo);
    char szCallID[64];
};
static_assert(sizeof(TalkPeerAttachStateInfo) == 68);
void Fields(Io& io, TalkPeerAttachStateInfo& info);

inline constexpr const char* kTalkStates[] = {"",       "Inviting", "Ringing", "Answer",
                                              "Refuse", "Hangup",   "Busying", "Cancel"};
using TalkState = Named<kTalkStates>;

struct TalkStateInfo
{
    uint32_t dwSize = sizeof(TalkStateInfo);
    char szCallID[64];
    int32_t nAudioPort;  // this and the next two only once the call is answered
    int32_t nVideoPort;
    char szMediaAddr[16];
    TalkState emState;
    int32_t nNumberCount;
    char szNumbers[128][32];
};
static_assert(sizeof(TalkStateInfo) == 4196);
void Fields(Io& io, TalkStateInfo& state);

inline constexpr const char* kTalkPeerActions[] = {"Invite", "Hangup", "Answer", "Refuse"};
using TalkPeerAction = Named<kTalkPeerActions>;

struct TalkPeerControlParam
{
    uint32_t dwSize = sizeof(TalkPeerControlParam);
    int32_t nReserved;
    TalkPeerAction emAction;
    int32_t nReserved2;
    char szCallID[32];
};
static_assert(sizeof(TalkPeerControlParam) == 48);
void Fields(Io& io, TalkPeerControlParam& param);

struct TalkPeerDeviceStateParam
{
    uint32_t dwSize = sizeof(TalkPeerDeviceStateParam);
    int32_t nReserved;
    char szCallID[32];
};
static_assert(sizeof(TalkPeerDeviceStateParam) == 40);
void Fields(Io& io, TalkPeerDeviceStateParam& param);

using TalkPeerNodeOnline = NodeState;

struct TalkPeerNodeState
{
    TalkPeerNodeOnline emState;
    char szID[32];
    char szIpAddr[32];
    uint32_t nPort;
    uint8_t byReserved[128];
};
static_assert(sizeof(TalkPeerNodeState) == 200);
void Fields(Io& io, TalkPeerNodeState& node);

struct TalkPeerDeviceStateInfo
{
    uint32_t dwSize = sizeof(TalkPeerDeviceStateInfo);
    int32_t nCount;
    TalkPeerNodeState stuNodes[200];
};
static_assert(sizeof(TalkPeerDeviceStateInfo) == 40008);
void Fields(Io& io, TalkPeerDeviceStateInfo& info);

using CReqVTPeerInstance = Instance<"VideoTalkPeer.factory.instance", TalkPeerChannel>;
using CReqVideoTalkPeerInstance = Instance<"VideoTalkPeer.factory.instance", Member<"Channel", int32_t>>;
using CReqVTPeerDestroy = Request<"VideoTalkPeer.destroy">;
using CReqVideoTalkPeerDestroy = CReqVTPeerDestroy;
using CReqVideoTalkPeerInviteAck = Request<"VideoTalkPeer.inviteAck", TalkPeerInviteAckParam, None, Answer::Result>;
using CReqVideoTalkPeerStateAttach =
    Request<"VideoTalkPeer.attachState", None, TalkPeerAttachStateInfo, Answer::Result, PlainRefusal>;
using CReqVideoTalkPeerStateDetach = DetachProc<"VideoTalkPeer.detachState", Proc::Session>;
using CReqVideoTalkPeerStateNotify =
    Notification<"client.notifyTalkState", TalkStateInfo, From<"state">, Needs<"state">>;
using CReqVideoTalkPeerRemoteTalkControl =
    Request<"VideoTalkPeer.remoteTalkControl", TalkPeerControlParam, None, Answer::Result>;
using CVideoTalkPeerGetDeviceState =
    Request<"VideoTalkPeer.getDeviceState", TalkPeerDeviceStateParam, TalkPeerDeviceStateInfo>;

struct TalkPeerExtraRecord  // for callers; no request reads it
{
    uint32_t dwSize = sizeof(TalkPeerExtraRecord);
    uint32_t nValue;
    uint64_t nFirst;
    uint64_t nSecond;
};

// Between versions of a record.
void CopyTalkPeerAttachStateInfo(const TalkPeerAttachStateInfo* from, TalkPeerAttachStateInfo* to);
void CopyTalkPeerExtraRecord(const TalkPeerExtraRecord* from, TalkPeerExtraRecord* to);

}  // namespace kt::face
