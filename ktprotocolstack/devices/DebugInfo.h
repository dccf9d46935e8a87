// What a device writes about its own work: live, and as encrypted files.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct DebugInfoAttachParam
{
    uint32_t dwSize = sizeof(DebugInfoAttachParam);
    int32_t nLevel;
};
void Fields(Io& io, DebugInfoAttachParam& r);

struct DebugFilePath
{
    char szPath[260];
};
void Fields(Io& io, DebugFilePath& r);

struct PrepareExportParam
{
    uint32_t dwSize = sizeof(PrepareExportParam);
    DebugFilePath stuFiles[256];
    uint32_t nFileCount;
};
void Fields(Io& io, PrepareExportParam& r);

struct PrepareExportResult
{
    uint32_t dwSize = sizeof(PrepareExportResult);
    uint32_t nToken;
};
void Fields(Io& io, PrepareExportResult& r);

struct ExportDebugFilesParam
{
    uint32_t dwSize = sizeof(ExportDebugFilesParam);
    uint32_t nToken;
    uint32_t nRequestLength;
};
void Fields(Io& io, ExportDebugFilesParam& r);

struct ExportDebugFilesResult
{
    uint32_t dwSize = sizeof(ExportDebugFilesResult);
    int32_t nDataLength;
};
void Fields(Io& io, ExportDebugFilesResult& r);

struct DebugExportStreamData
{
    char szDestFile[70];
    char szDestPath[128];
    char szDestFileName[128];
    uint32_t nIndex;
    BOOL bEOF;
    uint32_t nProgress;
};
void Fields(Io& io, DebugExportStreamData& r);

struct DebugFileInfo
{
    char szPath[128];
    uint32_t nFileSize;
};
void Fields(Io& io, DebugFileInfo& r);

inline constexpr const char* kDebugRedirectStatuses[] = {"", "NoRedir", "RedirLocal", "RedirProc"};
using DebugRedirectStatus = Named<kDebugRedirectStatuses>;

struct DebugInfoState
{
    uint32_t dwSize = sizeof(DebugInfoState);
    DebugRedirectStatus emStatus;
    DebugFileInfo stuFiles[10];
    int32_t nFileCount;
};
void Fields(Io& io, DebugInfoState& r);

struct DebugInfoCaps
{
    uint32_t dwSize = sizeof(DebugInfoCaps);
    BOOL bSupportDebugInfoRedir;
};
void Fields(Io& io, DebugInfoCaps& r);

using CReqDebugInfoAttach = Request<"DebugInfo.attach", DebugInfoAttachParam>;
using CReqDebugInfoNotity = Notification<"client.notifyDebugInfo", Member<"DataLen", int32_t>, IgnoresOthers>;
using CReqDebugInfoDetach = Detach<"DebugInfo.detach">;
using CReqPrepareExport = Request<"DebugInfo.prepareExport", PrepareExportParam, PrepareExportResult>;
using CReqExportEncrypedDebugFiles =
    Request<"DebugInfo.exportEncrypedDebugFiles", ExportDebugFilesParam, ExportDebugFilesResult>;
using CAttachDebugInfoStartStreamData = Attach<"DebugInfo.attachStartStreamData", "client.notifyExportStreamData",
                                               DebugExportStreamData, None, Proc::None, TakesSid>;
using CDetachDebugInfoStopStreamData = Detach<"DebugInfo.detachStopStreamData">;

inline constexpr auto ParseDebugInfoState = &ParseRecord<DebugInfoState>;
inline constexpr auto ParseDebugInfoCaps = &ParseRecord<DebugInfoCaps>;

}  // namespace kt::devices
