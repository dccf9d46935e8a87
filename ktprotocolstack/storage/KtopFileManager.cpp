#include "ktprotocolstack/storage/KtopFileManager.h"

namespace kt::storage {

void Fields(Io& io, Upload2AppStartParam& r)
{
    io("AppName", r.szAppName)("FileSize", r.llFileSize)("Md5Sum", r.szMd5Sum);
}

bool Fields(Io& io, Upload2AppTokenParam& r)
{
    return io.Targets("token", r.szToken);
}

void Fields(Io& io, Upload2AppDataParam& r)
{
    io("token", r.szToken);
    io.At("dataDesc")("Offset", r.llOffset)("Length", r.llLength);
}

void Fields(Io& io, UploadStateResult& r)
{
    io.At("state")("Type", r.szType)("Uuid", r.szUuid)("State", r.szState)("Progress", r.nProgress);
}

}  // namespace kt::storage
