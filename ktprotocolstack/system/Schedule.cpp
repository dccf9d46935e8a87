#include "ktprotocolstack/system/Schedule.h"

#include "ktprotocolstack/base/Counted.h"

namespace kt::system {

void Fields(Io& io, ScheduleItem& r)
{
    io("Name", r.szName)("Type", r.emType)("Days", r.stuDays);
}

void Fields(Io& io, ScheduleRecord& r)
{
    io("ID", r.nID);
    Convert(io, r.stuItem);
}

void Fields(Io& io, ScheduleList& r)
{
    io("ScheduleList", List{r.nCount, r.stuItems});
}

bool Fields(Io& io, ScheduleIdList& r)
{
    return io.reads ? io.Accepts("ID", ListOf<Unsigned>(r.nCount, r.nIDs)) : io.Targets("ID", List{r.nCount, r.nIDs});
}

void Fields(Io& io, ScheduleUpdateList& r)
{
    io("ID", List{r.nCount, r.nIDs})("ScheduleList", List{r.nCount, r.stuItems});
}

void Fields(Io& io, ScheduleRecordList& r)
{
    io("ScheduleList", Counted{r.nCount, r.stuRecords});
}

void Fields(Io& io, ScheduleTypeQuery& r)
{
    io("Type", r.emType);
}

}  // namespace kt::system
