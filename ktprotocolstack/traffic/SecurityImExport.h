// Exports and imports a device's security data, piece by piece.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

struct SecurityPrepareExportParam
{
    uint32_t dwSize = sizeof(SecurityPrepareExportParam);
    int32_t fileTypeMask;
    char key[1024];
};
void Fields(Io& io, SecurityPrepareExportParam& r);

struct SecurityExportParam
{
    uint32_t dwSize = sizeof(SecurityExportParam);
    char key[1024];
    int32_t fileTypeMask;
    int32_t offset;
    int32_t needLength;
};
void Fields(Io& io, SecurityExportParam& r);

struct SecurityExportResult
{
    uint32_t dwSize = sizeof(SecurityExportResult);
    uint8_t byReserved[20];
    int32_t totalLength;
    int32_t packLength;
};
void Fields(Io& io, SecurityExportResult& r);

inline constexpr const char* kSecurityImportPieces[] = {"", "Begin", "Append", "End"};
using SecurityImportPiece = Named<kSecurityImportPieces>;

struct SecurityImportParam
{
    uint32_t dwSize = sizeof(SecurityImportParam);
    char key[1024];
    BOOL isOverWrite;
    SecurityImportPiece status;
    uint8_t byReserved1[12];
    int32_t length;
    uint8_t byReserved2[4];
};
void Fields(Io& io, SecurityImportParam& r);

struct SecurityCaps
{
    uint32_t dwSize = sizeof(SecurityCaps);
    int32_t typeCount;
    int32_t supportTypes[32];
};
void Fields(Io& io, SecurityCaps& r);

inline constexpr const char* kSecurityTaskTypes[] = {"", "None", "Import", "Export"};
using SecurityTaskType = Named<kSecurityTaskTypes>;

inline constexpr const char* kSecurityTaskStates[] = {"", "Running", "Succeeded", "Failed"};
using SecurityTaskState = Named<kSecurityTaskStates>;

struct SecurityTaskStatus
{
    uint32_t dwSize = sizeof(SecurityTaskStatus);
    SecurityTaskType taskType;
    SecurityTaskState status;
    char errorCode[128];  // of a task that failed
    int32_t progress;
};
void Fields(Io& io, SecurityTaskStatus& r);

struct SecurityTaskStatusParam
{
    uint32_t dwSize = sizeof(SecurityTaskStatusParam);
    int32_t type;
};
void Fields(Io& io, SecurityTaskStatusParam& r);

using CReqSecurityPrepareExportData =
    Request<"SecurityImExport.prepareExportData", SecurityPrepareExportParam, None, Answer::Result>;
using CReqSecurityExportDataEx =
    Request<"SecurityImExport.exportDataEx", SecurityExportParam, SecurityExportResult, Answer::Result>;
using CReqSecurityImportDataEx = Request<"SecurityImExport.importDataEx", SecurityImportParam, None, Answer::Result>;
using CReqSecurityGetCpas = Request<"SecurityImExport.getCaps", None, SecurityCaps>;
using CReqSecurityGetTaskStatus =
    Request<"SecurityImExport.getTaskStatus", SecurityTaskStatusParam, SecurityTaskStatus, Answer::Result>;

}  // namespace kt::traffic
