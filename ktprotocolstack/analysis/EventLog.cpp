#include "ktprotocolstack/analysis/EventLog.h"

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
    io("LogList", List{list.nItemNum, list.stuItems})("DeviceName", list.szDeviceName)("QueryID", list.nQueryID);
}

void PackEventLogUuid(const EventLogQueryKey& key, Value& params)
{
    Write(params["uuid"], key.szUUID);
}

}  // namespace kt::analysis
