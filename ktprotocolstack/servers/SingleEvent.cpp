#include "ktprotocolstack/servers/SingleEvent.h"

#include "Utils/EventNames.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::servers {

AnyRecord DecodeSingleEvent(const Value& event)
{
    static const smartevents::RealPictureNotifyInfo kNoNotice{};
    const smartevents::EventRow* row = smartevents::FindEvent(GetRuleTypeByName(event["Code"].asCString()));
    if (!row || !row->read) return {};
    smartevents::EventGroupInfo group{};
    uint8_t action = 0;
    Read(event["Action"], Names{action, smartevents::kEventActions, 0, NoCase});
    return row->Decode({event["Data"], event, group, kNoNotice, event["Index"].asInt(), action});
}

}  // namespace kt::servers
