#include "ktprotocolstack/devices/DebugInfo.h"

namespace kt::devices {

void Fields(Io& io, DebugInfoAttachParam& r)
{
    io.At("Filter")("Level", r.nLevel);
}

void Fields(Io& io, DebugFilePath& r)
{
    io("Path", r.szPath);
}

void Fields(Io& io, PrepareExportParam& r)
{
    io.At("Info")("FileInfo", List{r.nFileCount, r.stuFiles});
}

void Fields(Io& io, PrepareExportResult& r)
{
    io("Token", r.nToken);
}

void Fields(Io& io, ExportDebugFilesParam& r)
{
    io("Token", r.nToken).At("Condition")("RequestLength", r.nRequestLength);
}

void Fields(Io& io, ExportDebugFilesResult& r)
{
    io.At("Info")("DataLength", r.nDataLength);
}

void Fields(Io& io, DebugExportStreamData& r)
{
    Io fileInfo = io.At("FileInfo");
    fileInfo("DestFile", r.szDestFile)("DestPath", r.szDestPath)("DestFileName", r.szDestFileName)("Index", r.nIndex);
    io("EOF", r.bEOF)("Progress", r.nProgress);
}

void Fields(Io& io, DebugFileInfo& r)
{
    io("Path", r.szPath)("FileSize", r.nFileSize);
}

void Fields(Io& io, DebugInfoState& r)
{
    io.At("Info")("Status", r.emStatus).IfArray("FileInfo", List{r.nFileCount, r.stuFiles});
}

void Fields(Io& io, DebugInfoCaps& r)
{
    io.At("Caps")("SupportDebugInfoRedir", r.bSupportDebugInfoRedir);
}

}  // namespace kt::devices
