// Calls between this host and a device, and with them talk and audio broadcast. A peer stands for one channel.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixControl.h"
#include "api/QorlixTalk.h"

namespace QX_QORLIX {

struct TalkChannel
{
    int32_t nChannel;
};
void Fields(Io& io, TalkChannel& channel);

enum TalkType : int32_t
{
    TalkTypeTalk = 0,
    TalkTypeBroadcast = 1
};

struct TalkInviteInfo
{
    int32_t nNumber;          // whom to call, or the channel
    int32_t nAudioPort;       // of this host; video uses the next one
    char szMediaAddress[48];  // of this host
    TalkType emTalkType;
    QX_TalkAudioFormat stuAudioFormat;
    QX_TalkVideoFormat stuVideoFormat;
};
void Fields(Io& io, TalkInviteInfo& invite);

enum TalkState : int32_t
{
    TalkStateUnknown = 0,
    TalkStateInviting,
    TalkStateRinging,
    TalkStateAnswer,
    TalkStateRefuse,
    TalkStateHangup,
    TalkStateBusying,
    TalkStateCancel
};

struct TalkStateInfo
{
    int32_t nAudioPort;  // of the device, like all that concerns media only in TalkStateAnswer
    int32_t nVideoPort;
    char szMediaAddress[48];
    TalkState emState;
    int32_t nNumberNum;
    char szNumbers[128][32];  // who takes part
    QX_TalkAudioFormat stuAudioFormat;
};
void Fields(Io& io, TalkStateInfo& state);
int ParseTalkState(const Value& state, TalkStateInfo* out);  // QX_ERROR_ANSWER, and nothing read, for null

using CReqVideoTalkPeerInstance = Instance<"VideoTalkPeer.factory.instance", TalkChannel>;
using CReqVideoTalkPeerDestroy = Request<"VideoTalkPeer.destroy", None, None, QX_ERROR_ANSWER>;
using CReqVideoTalkPeerAnswer = Request<"VideoTalkPeer.answer", Member<"Talkback", NullParams>>;
using CReqVideoTalkPeerHangup = Request<"VideoTalkPeer.hangup", NullParams>;
using CReqVideoTalkPeerRefuse = Request<"VideoTalkPeer.refuse", NullParams>;
using CReqVideoTalkPeerCancel = Request<"VideoTalkPeer.cancel", NullParams>;

// A device may answer an invitation with the peer's state at once.
class CReqVideoTalkPeerInvite : public Request<"VideoTalkPeer.invite", TalkInviteInfo, TalkStateInfo>
{
protected:
    int ParseResult(Value& root) override;
};

// `in.value` marks the notifications of the peer's state. The instance is also one of the parameters.
template <Literal method>
class TalkStateRequest : public Request<method, Member<"proc", uint32_t>, None, QX_ERROR_ANSWER>
{
protected:
    bool PackParams(Value& root) override
    {
        root["params"]["object"] = this->GetObject();
        return TalkStateRequest::Request::PackParams(root);
    }
};

class CReqVideoTalkPeerAttachState : public TalkStateRequest<"VideoTalkPeer.attachState">
{
protected:
    bool PackParams(Value& root) override { return in.value != 0 && TalkStateRequest::PackParams(root); }
};

using CReqVideoTalkPeerDetachState = TalkStateRequest<"VideoTalkPeer.detachState">;

// Never sent: reads the notification.
class CReqVideoTalkPeerNotifyState : public Request<"client.notifyTalkState", None, TalkStateInfo>
{
protected:
    int ParseResult(Value& root) override;
};

void CopyTalkStartParam(const QX_TalkStartParam* from, QX_TalkStartParam* to);
void CopyTalkDataParam(const QX_TalkDataParam* from, QX_TalkDataParam* to);
void CopyTalkRefuseParam(const QX_TalkRefuseParam* from, QX_TalkRefuseParam* to);

}  // namespace QX_QORLIX
