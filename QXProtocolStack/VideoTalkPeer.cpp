#include "QXProtocolStack/VideoTalkPeer.h"

#include "QXProtocolStack/Texts.h"
#include "Utils/ParamConvert.h"

namespace QX_QORLIX {

void Fields(Io& io, TalkChannel& channel)
{
    io.Out()["Channel"] = std::to_string(channel.nChannel);
}

void Fields(Io& io, TalkInviteInfo& invite)
{
    static constexpr const char* kVideoCompressions[] = {"MPEG4", "MPEG2", "MPEG1", "MJPG",
                                                         "H.263", "H.264", "H.265", "SVAC"};
    io.Out()["Number"] = std::to_string(invite.nNumber);
    Io talkback = io.At("Talkback");
    talkback.Out()["Pack"] = "RTP";
    talkback.Out()["Protocol"] = "UDP";
    talkback.Out()["Type"] = invite.emTalkType == TalkTypeBroadcast ? "Broadcast" : "Talk";
    talkback("MediaAddr", invite.szMediaAddress);

    Io audio = talkback.At("Audio"), audioFormats = audio.At("Format"), audioFormat = audioFormats.Element(0);
    audio("AudioPort", invite.nAudioPort);
    audioFormat.Out()["Compression"] = ConvertAudioCompressionToString(invite.stuAudioFormat.emCompression);
    audioFormat("Frequency", invite.stuAudioFormat.nFrequency);
    audioFormat("Depth", invite.stuAudioFormat.nDepth);
    audioFormat("PacketPeriod", invite.stuAudioFormat.nPacketPeriod);

    Io video = talkback.At("Video"), videoFormats = video.At("Format"), videoFormat = videoFormats.Element(0);
    video.Out()["VideoPort"] = invite.nAudioPort + 1;
    videoFormat("Compression", Names{invite.stuVideoFormat.emCompression, kVideoCompressions});
    videoFormat("Frequency", invite.stuVideoFormat.nFrequency);
}

void Fields(Io& io, TalkStateInfo& state)
{
    static constexpr const char* kStates[] = {"",       "Inviting", "Ringing", "Answer",
                                              "Refuse", "Hangup",   "Busying", "Cancel"};
    io("State", Names{state.emState, kStates});
    io("Numbers", List{state.nNumberNum, state.szNumbers});
    if (state.emState != TalkStateAnswer) return;

    Io talkback = io.At("Talkback"), audio = talkback.At("Audio"), formats = audio.At("Format");
    Io format = formats.Element(0);
    audio("AudioPort", state.nAudioPort);
    talkback.At("Video")("VideoPort", state.nVideoPort);
    talkback("MediaAddr", state.szMediaAddress);
    format("Compression", Names{state.stuAudioFormat.emCompression, kAudioCompressions});
    format("Frequency", state.stuAudioFormat.nFrequency);
    format("Depth", state.stuAudioFormat.nDepth);
}

int ParseTalkState(const Value& state, TalkStateInfo* out)
{
    return !state.isNull() && ParseFreshRecord(state, out) ? 0 : QX_ERROR_ANSWER;
}

static constexpr char kNotifyState[] = "client.notifyTalkState";

int CReqVideoTalkPeerInvite::ParseResult(Value& root)
{
    const Value& answer = root;
    const std::string method = answer["method"].asString();
    if (method.empty()) return answer["result"].asBool() ? 0 : -1;
    return method == kNotifyState ? ParseTalkState(answer["params"]["state"], &out) : -1;
}

int CReqVideoTalkPeerNotifyState::ParseResult(Value& root)
{
    const Value& message = root;
    if (message["method"].asString() != kNotifyState) return QX_ERROR_ANSWER;
    return ParseTalkState(message["params"]["state"], &out);
}

void CopyTalkStartParam(const QX_TalkStartParam* from, QX_TalkStartParam* to)
{
    using T = QX_TalkStartParam;
    CopyFields(from, to, &T::nChannel, &T::szReserved, &T::szMediaAddress, &T::nAudioPort, &T::cbTalkData, &T::dwUser,
               &T::nWaitTime, &T::hWnd);
}

void CopyTalkDataParam(const QX_TalkDataParam* from, QX_TalkDataParam* to)
{
    using T = QX_TalkDataParam;
    CopyFields(from, to, &T::pData, &T::nLength);
}

void CopyTalkRefuseParam(const QX_TalkRefuseParam* from, QX_TalkRefuseParam* to)
{
    using T = QX_TalkRefuseParam;
    CopyFields(from, to, &T::nChannel);
}

}  // namespace QX_QORLIX
