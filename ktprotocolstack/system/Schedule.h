// Schedules of days and weeks that a device keeps under numbers.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::system {

struct ScheduleItem
{
    char szName[64];
    int32_t emType;  // 1 "Day", 2 "Week"
    QX_TimeSection stuDays[7][6];
};
void Fields(Io& io, ScheduleItem& item);

struct ScheduleRecord
{
    uint32_t nID;
    ScheduleItem stuItem;
};
void Fields(Io& io, ScheduleRecord& record);

struct ScheduleList  // new ones
{
    uint32_t dwSize;
    int32_t nCount;
    ScheduleItem stuItems[32];
};
void Fields(Io& io, ScheduleList& list);

struct ScheduleIdList
{
    uint32_t dwSize;
    int32_t nCount;
    int32_t nIDs[32];
};
void Fields(Io& io, ScheduleIdList& list);

struct ScheduleUpdateList
{
    uint32_t dwSize;
    int32_t nCount;
    int32_t nIDs[32];
    ScheduleItem stuItems[32];
};
void Fields(Io& io, ScheduleUpdateList& list);

struct ScheduleRecordList
{
    uint32_t dwSize;
    int32_t nCount;
    ScheduleRecord stuRecords[32];
};
void Fields(Io& io, ScheduleRecordList& list);

struct ScheduleTypeQuery
{
    uint32_t dwSize;
    int32_t emType;  // 1 "Day", 2 "Week", 3 "ALL"
};
void Fields(Io& io, ScheduleTypeQuery& query);

}  // namespace kt::system
