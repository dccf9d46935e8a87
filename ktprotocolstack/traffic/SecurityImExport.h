// A device's security data, which leave it and come back in pieces.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

struct SecurityPrepareExportParam
{
    uint32_t dwSize;
    int32_t fileTypeMask;
    char key[1024];
};
void Fields(Io& io, SecurityPrepareExportParam& r);

struct SecurityExportParam
{
    uint32_t dwSize;
    char key[1024];
    int32_t fileTypeMask;
    int32_t offset;
    int32_t needLength;
};
void Fields(Io& io, SecurityExportParam& r);

struct SecurityExportResult
{
    uint32_t dwSize;
    uint8_t byReserved[20];
    int32_t totalLength;
    int32_t packLength;
};
void Fields(Io& io, SecurityExportResult& r);

struct SecurityImportParam
{
    uint32_t dwSize;
    char key[1024];
    BOOL isOverWrite;
    int32_t status;  // 1 begin, 2 append, 3 end
    uint8_t byReserved1[12];
    int32_t length;
    uint8_t byReserved2[4];
};
void Fields(Io& io, SecurityImportParam& r);

struct SecurityCaps
{
    uint32_t dwSize;
    int32_t typeCount;
    int32_t supportTypes[32];
};
void Fields(Io& io, SecurityCaps& r);

struct SecurityTaskStatus
{
    uint32_t dwSize;
    int32_t taskType;     // 1 none, 2 import, 3 export
    int32_t status;       // 1 running, 2 succeeded, 3 failed
    char errorCode[128];  // of a task that failed
    int32_t progress;
};
void Fields(Io& io, SecurityTaskStatus& r);

using CReqSecurityPrepareExportData =
    Request<"SecurityImExport.prepareExportData", SecurityPrepareExportParam, None, Answer::Result>;
using CReqSecurityExportDataEx = Request<"SecurityImExport.exportDataEx", SecurityExportParam, SecurityExportResult>;
using CReqSecurityImportDataEx = Request<"SecurityImExport.importDataEx", SecurityImportParam, None, Answer::Result>;
using CReqSecurityGetCpas = Request<"SecurityImExport.getCaps", None, SecurityCaps>;
using CReqSecurityGetTaskStatus =
    Request<"SecurityImExport.getTaskStatus", Member<"Type", int32_t>, SecurityTaskStatus>;

}  // namespace kt::traffic
