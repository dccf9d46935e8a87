#include "ktprotocolstack/face/VideoTalkPeer.h"

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Channel.h"

namespace kt::face {

void Fields(Io& io, TalkPeerChannel& channel)
{
    io("Channel", ChannelText{channel.nChannel});
}

void Fields(Io& io, TalkPeerInviteAckParam& param)
{
    io("Ack", param.emAck);
}

void Fields(Io& io, TalkPeerAttachStateInfo& info)
{
    io("CallID", info.szCallID);
}

void Fields(Io& io, TalkStateInfo& state)
{
    io("CallID", state.szCallID)("State", state.emState);
    io("Numbers", List{state.nNumberCount, state.szNumbers});
    if (!state.emState.Is("Answer")) return;
    Io talk = io.At("Talkback");
    talk.At("Audio")("AudioPort", state.nAudioPort);
    talk.At("Video")("VideoPort", state.nVideoPort);
    talk("MediaAddr", state.szMediaAddr);
}

void Fields(Io& io, TalkPeerControlParam& param)
{
    io("action", param.emAction)("callID", param.szCallID);
}

void Fields(Io& io, TalkPeerDeviceStateParam& param)
{
    io("callID", param.szCallID);
}

void Fields(Io& io, TalkPeerNodeState& node)
{
    io("State", node.emState)("ID", node.szID)("IpAddr", node.szIpAddr)("Port", node.nPort);
}

void Fields(Io& io, TalkPeerDeviceStateInfo& info)
{
    io.At("info")("Node", List{info.nCount, info.stuNodes});
}

void CopyTalkPeerAttachStateInfo(const TalkPeerAttachStateInfo* from, TalkPeerAttachStateInfo* to)
{
    CopyFields(from, to, &TalkPeerAttachStateInfo::szCallID);
}

void CopyTalkPeerExtraRecord(const TalkPeerExtraRecord* from, TalkPeerExtraRecord* to)
{
    using T = TalkPeerExtraRecord;
    CopyFields(from, to, &T::nValue, &T::nFirst, &T::nSecond);
}

}  // namespace kt::face
