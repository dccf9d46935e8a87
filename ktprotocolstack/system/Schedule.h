// Schedules of days and weeks that a device keeps under numbers.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::system {

inline constexpr const char* kScheduleTypes[] = {"", "Day", "Week"};
using ScheduleType = Named<kScheduleTypes>;

struct ScheduleItem
{
    char szName[64];
    ScheduleType emType;
    QX_TimeSection stuDays[7][6];
    Original original;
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
    uint32_t dwSize = sizeof(ScheduleList);
    int32_t nCount;
    ScheduleItem stuItems[32];
};
void Fields(Io& io, ScheduleList& list);

struct ScheduleIdList
{
    uint32_t dwSize = sizeof(ScheduleIdList);
    int32_t nCount;
    int32_t nIDs[32];
};
bool Fields(Io& io, ScheduleIdList& list);  // false: it names no schedule

struct ScheduleUpdateList
{
    uint32_t dwSize = sizeof(ScheduleUpdateList);
    int32_t nCount;
    int32_t nIDs[32];
    ScheduleItem stuItems[32];
};
void Fields(Io& io, ScheduleUpdateList& list);

struct ScheduleRecordList
{
    uint32_t dwSize = sizeof(ScheduleRecordList);
    int32_t nCount;
    std::vector<ScheduleRecord> stuRecords;
};
void Fields(Io& io, ScheduleRecordList& list);

inline constexpr const char* kScheduleQueryTypes[] = {"", "Day", "Week", "ALL"};
using ScheduleQueryType = Named<kScheduleQueryTypes>;

struct ScheduleTypeQuery
{
    uint32_t dwSize = sizeof(ScheduleTypeQuery);
    ScheduleQueryType emType;
};
void Fields(Io& io, ScheduleTypeQuery& query);

inline constexpr auto PackSchedule = &WriteRecord<ScheduleItem>;
inline constexpr auto ParseSchedule = &ParseRecord<ScheduleRecord>;
inline constexpr auto PackScheduleList = &PackRecord<ScheduleList>;
inline constexpr auto ParseScheduleList = &ParseRecord<ScheduleRecordList>;
inline constexpr auto PackScheduleIdList = &PackRecord<ScheduleIdList>;
inline constexpr auto ParseScheduleIdList = &ParseRecord<ScheduleIdList>;
inline constexpr auto PackScheduleIdsAndList = &PackRecord<ScheduleUpdateList>;
inline constexpr auto PackScheduleType = &PackRecord<ScheduleTypeQuery>;

}  // namespace kt::system
