#include "ktprotocolstack/system/RemoteFileManager.h"

#include <cstring>

#include "ktprotocolstack/base/Names.h"

namespace kt::system {

void Fields(Io& io, RemoteUploadFileParam& r)
{
    io("Channel", r.nChannel)("fileName", r.szFileName)("Status", r.emStatus);
    io.IfSet("Path", r.szPath);
    if (io.reads || r.emStatus.Is("Uploading"))
        io("fileLength", r.nFileLength);
    else
        io.Out()["fileLength"] = 0;
}

void Fields(Io& io, RemotePreUploadParam& r)
{
    if (io.reads) return;
    constexpr size_t kLongest = sizeof r.szFolder - 1;
    std::string path(r.szFolder, strnlen(r.szFolder, kLongest));
    if (!path.empty() && path.back() != '/') path += '/';
    path.append(r.szFileName, strnlen(r.szFileName, sizeof r.szFileName));
    io("Channel", r.nChannel)("fileLength", r.nFileLength);
    io.Out()["filePath"] = path.substr(0, kLongest);
}

bool Fields(Io& io, RemotePreUploadResult& r)
{
    if (io.reads && io.In().size() == 0) return false;
    io("Continue2Upload", r.bContinue2Upload);
    io.At("Details")("Reason", Lenient{Range{r.nReason, 0, 8, 0}});
    return true;
}

void Fields(Io& io, RemoteListParam& r)
{
    io("Channel", r.nChannel)("Path", r.szPath);
}

void Fields(Io& io, RemoteFileInfo& r)
{
    io("Path", r.szPath)("Size", r.nSize);
}

void Fields(Io& io, RemoteRenameParam& r)
{
    io("Channel", r.nChannel)("OldName", r.szOldName)("NewName", r.szNewName);
}

bool Fields(Io& io, RemoteRemoveFilesParam& r)
{
    return io("Channel", r.nChannel).Targets("FileName", r.names);
}

}  // namespace kt::system
