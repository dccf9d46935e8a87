#include "ktprotocolstack/analysis/EventLog.h"

namespace kt::analysis {

constexpr const char* kEventTypes[] = {"",           "Motion detect", "Input alarm", "Video loss",  "No disk",
                                       "Disk error", "Disk full",     "Net abort",   "IP conflict", "Temperature alarm",
                                       "Power fault"};

void Fields(Io& io, EventLogQueryKey& key)
{
    io("uuid", key.szUUID)("QueryID", key.nQueryID);
}

void Fields(Io& io, EventLogItem& item)
{
    io("EventType", Names{item.emEventType, kEventTypes})("Channel", item.nChannel)("StartTime", item.stuStartTime);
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
