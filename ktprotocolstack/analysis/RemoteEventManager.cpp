#include "ktprotocolstack/analysis/RemoteEventManager.h"

#include "Utils/EventNames.h"

namespace kt::analysis {

void Fields(Io& io, RemoteEventEntry& event)
{
    constexpr int32_t kFaceComparision = 640;
    io("Code", event.szCode);
    if (!io.reads) return;
    event.emRuleType = GetRuleTypeByName(event.szCode);
    event.emPushByGroup = PushByGroup::NotTold;
    const Value& caps = io.In()["CustomCaps"];
    if (event.emRuleType == kFaceComparision && !caps.isNull())
        event.emPushByGroup = caps["SupportPushByGroup"].asBool() ? PushByGroup::Supported : PushByGroup::NotSupported;
}

void Fields(Io& io, RemoteChannelEvents& channel)
{
    Convert(io, channel.events);
}

void Fields(Io& io, RemoteEventListQuery& query)
{
    io("Channel", List{query.nChannelNum, query.nChannels});
}

void Fields(Io& io, RemoteEventListResult& result)
{
    io("Info", result.channels);
}

}  // namespace kt::analysis
