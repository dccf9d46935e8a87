// The audio encoder of a channel.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixState.h"

void Fields(Qorlix::Json::Io& io, QX_AudioFormatInfo& format);

namespace QX_QORLIX {

struct AudioEncoder
{
    int32_t nChannel;
    int32_t nStreamType;  // as ConvertStreamTypeToString takes it
};
void Fields(Io& io, AudioEncoder& encoder);
using CReqAudioEncDevInstance = Instance<"devAudioEncode.factory.instance", AudioEncoder>;
using CReqAudioEncDevDestroy = Request<"devAudioEncode.destroy">;
using CReqAudioEncDevFormatCaps =
    Request<"devAudioEncode.getFormatCaps", None, Member<"formats", std::vector<QX_AudioFormatInfo>>>;

void CopyAudioFormatInfo(const QX_AudioFormatInfo* from, QX_AudioFormatInfo* to);
void CopyAudioFormatList(const QX_AudioFormatList* from, QX_AudioFormatList* to);

}  // namespace QX_QORLIX
