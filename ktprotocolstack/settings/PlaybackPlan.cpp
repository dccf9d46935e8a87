#include "ktprotocolstack/settings/PlaybackPlan.h"

#include <algorithm>

namespace kt::settings {

template <class File>
static void FileFields(Io& io, File& file)
{
    io("FileType", file.FileType)("Downloaded", file.Downloaded);
    io("URL", file.URL)("URL", file.URLEx)("LocalPath", file.LocalPath)("Sustain", file.Sustain);
}

void Fields(Io& io, PlanFile& file)
{
    FileFields(io, file);
}

void Fields(Io& io, PlanFileEx& file)
{
    FileFields(io, file);
    io("TimeSection", file.TimeSection)("Size", file.Size)("ID", file.ID);
}

void Fields(Io& io, PlaybackPlan& plan)
{
    io("Enable", plan.Enable)("StartTime", plan.StartTime)("EndTime", plan.EndTime);
    io("Mode", plan.Mode)("Mode", plan.ModeValue);
    io("Name", plan.Name)("Number", plan.Number)("TimeSection", plan.TimeSection);
    io("FileList", List{plan.FileCount, plan.Files})("FileList", List{plan.FileCountEx, plan.FilesEx});
}

bool Fields(Io& io, PlaybackPlanList& list)
{
    const Value& value = io.In();
    if (value.isNull() || !list.plans) return false;
    if (value.isObject()) {
        if (list.capacity <= 0) return false;
        list.returned = 1;
        Convert(io, list.plans[0]);
    } else if (value.isArray()) {
        Convert(io, List{list.returned, list.plans, list.capacity, 0});
    }
    return true;
}

}  // namespace kt::settings
