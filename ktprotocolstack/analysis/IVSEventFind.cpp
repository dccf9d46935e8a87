#include "ktprotocolstack/analysis/IVSEventFind.h"

#include "ktprotocolstack/base/Channel.h"
#include "ktprotocolstack/base/RuleType.h"
#include "ktprotocolstack/smartevents/RealPicture.h"

namespace kt::analysis {

void Fields(Io& io, IvsEventFindCondition& condition)
{
    io.IfSet("startTime", condition.stuStartTime).IfSet("endTime", condition.stuEndTime)("vaild", condition.nVaild);
    io("channels", ListOf<ChannelText>(condition.nChannelNum, condition.nChannels));
    io("eventCode", ListOf<RuleType>(condition.nEventTypeNum, condition.emEventTypes));
}

void Fields(Io& io, IvsEventFindResult& result)
{
    io.IfPresent("token", result.nToken).IfPresent("size", result.nTotal);
}

void Fields(Io& io, IvsEventNextFindCondition& condition)
{
    io("token", condition.nToken);
    io.At("condition")("limit", condition.nLimit)("startIndex", condition.nStartIndex);
}

void Fields(Io& io, IvsEventInfo& event)
{
    io("id", event.nID)("channel", ChannelText{event.nChannel})("vaild", event.nVaild);
    io.IfPresent("time", Utc{event.stuTime})("eventCode", RuleType{event.emEventType});
}

void Fields(Io& io, IvsEventNextFindResult& result)
{
    if (io.HasElements("data", 1)) io("data", result.events);
}

void Fields(Io& io, IvsEventCloseParam& param)
{
    io("token", param.nToken);
}

void Fields(Io& io, IvsEventDetailInput& input)
{
    io("id", List{input.nIDNum, input.nIDs});
}

void Fields(Io& io, NET_IVSEVENT_DETAIL_INFO& detail)
{
    if (io.reads) {
        smartevents::CReqRealPicture decoder;
        const Value& events = io.In()["eventInfo"];
        detail.nEventNum = int32_t(CountElements(Io::Reader(events), INT32_MAX, 0));
        decoder.ParseEvents(events);
        detail.events = decoder.TakeResults();
    }
    io("image", List{detail.nImageNum, detail.stuImages});
    Io video = io.At("videoInfo");
    video("videoRtsp", detail.szVideoRtsp)("videoDownload", detail.szVideoDownload);
    video("iotDownload", detail.szIotDownload);
    io.At("audioInfo")("audioRtsp", detail.szAudioRtsp)("audioDownload", detail.szAudioDownload);
}

void Fields(Io& io, NET_NOTIFY_IVSEVENT_DETAIL_INFO& answer)
{
    io("data", answer.details);
}

}  // namespace kt::analysis
