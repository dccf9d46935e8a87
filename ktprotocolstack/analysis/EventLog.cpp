#include "ktprotocolstack/analysis/EventLog.h"

#include "ktprotocolstack/base/Counted.h"

namespace kt::analysis {

void Fields(Io& io, EventLogQueryKey& key)
{
    io("uuid", key.szUUID)("QueryID", key.nQueryID);
}

void Fields(Io& io, EventLogItem& item)
{
    io("EventType", item.emEventType)("Channel", item.nChannel)("StartTime", item.stuStartTime);
}

void Fields(Io& io, EventLogList& list)
{
    io("LogList", Counted{list.nItemNum, list.stuItems})("DeviceName", list.szDeviceName)("QueryID", list.nQueryID);
}

bool PackEventLogUuid(const EventLogQueryKey* key, Value& params)
{
    if (key) Write(params["uuid"], key->szUUID);
    return key != nullptr;
}

}  // namespace kt::analysis
