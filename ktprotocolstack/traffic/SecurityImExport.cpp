#include "ktprotocolstack/traffic/SecurityImExport.h"

namespace kt::traffic {

static constexpr const char* kPieces[] = {"", "Begin", "Append", "End"};
static constexpr const char* kTasks[] = {"", "None", "Import", "Export"};
static constexpr const char* kStatuses[] = {"", "Running", "Succeeded", "Failed"};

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
    io("key", r.key)("isOverWrite", r.isOverWrite)("status", Names{r.status, kPieces})("length", r.length);
}

void Fields(Io& io, SecurityCaps& r)
{
    io("SupportTypes", List{r.typeCount, r.supportTypes});
}

void Fields(Io& io, SecurityTaskStatus& r)
{
    io.IfPresent("TaskType", Names{r.taskType, kTasks}).IfPresent("Status", Names{r.status, kStatuses});
    if (r.status == 3 || io.Probing()) io.IfPresent("ErrorCode", r.errorCode);
    io.IfPresent("Progress", r.progress);
}

}  // namespace kt::traffic
