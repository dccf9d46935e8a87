#include "ktprotocolstack/traffic/SecurityImExport.h"

namespace kt::traffic {

void Fields(Io& io, SecurityPrepareExportParam& r)
{
    io("fileTypeMask", r.fileTypeMask)("key", r.key);
}

void Fields(Io& io, SecurityExportParam& r)
{
    io("key", r.key)("fileTypeMask", r.fileTypeMask)("offset", r.offset)("needLength", r.needLength);
}

void Fields(Io& io, SecurityExportResult& r)
{
    io.IfPresent("totalLength", r.totalLength).IfPresent("packLength", r.packLength);
}

void Fields(Io& io, SecurityImportParam& r)
{
    io("key", r.key)("isOverWrite", r.isOverWrite)("status", r.status)("length", r.length);
}

void Fields(Io& io, SecurityCaps& r)
{
    io("SupportTypes", List{r.typeCount, r.supportTypes});
}

void Fields(Io& io, SecurityTaskStatus& r)
{
    io.IfPresent("TaskType", r.taskType).IfPresent("Status", r.status);
    if (r.status.Is("Failed")) io.IfPresent("ErrorCode", r.errorCode);
    io.IfPresent("Progress", r.progress);
}

void Fields(Io& io, SecurityTaskStatusParam& r)
{
    io("Type", r.type);
}

}  // namespace kt::traffic
