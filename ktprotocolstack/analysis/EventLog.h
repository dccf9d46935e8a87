// The device's log of alarms and faults: a query and its answers.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"

namespace kt::analysis {

struct EventLogQueryKey
{
    uint32_t dwSize = sizeof(EventLogQueryKey);
    char szUUID[64];
    int32_t nQueryID;
};
void Fields(Io& io, EventLogQueryKey& key);

inline constexpr const char* kEventLogTypes[] = {
    "",          "Motion detect", "Input alarm", "Video loss",        "No disk",    "Disk error",
    "Disk full", "Net abort",     "IP conflict", "Temperature alarm", "Power fault"};
using EventLogType = Named<kEventLogTypes>;

struct EventLogItem
{
    EventLogType emEventType;
    int32_t nChannel;
    DateTime stuStartTime;
};
void Fields(Io& io, EventLogItem& item);

struct EventLogList
{
    uint32_t dwSize = sizeof(EventLogList);
    int32_t nItemNum;
    std::vector<EventLogItem> stuItems;
    char szDeviceName[64];
    int32_t nQueryID;
};
void Fields(Io& io, EventLogList& list);

bool PackEventLogUuid(const EventLogQueryKey* key, Value& params);  // without the query's number
inline constexpr auto PackEventLogQuery = &PackRecord<EventLogQueryKey>;
inline constexpr auto ParseEventLogList = &ParseRecord<EventLogList>;

}  // namespace kt::analysis
