#include "ktprotocolstack/storage/AIOManager.h"

#include "Utils/ParamConvert.h"

namespace kt::storage {

void Fields(Io& io, AioFileNotifyInfo& r)
{
    io.IfPresent("status", r.emStatus)("type", r.emType)("length", r.nLength);
}

void Fields(Io& io, AioAdbParam& r)
{
    io("Enable", r.bEnable);
}

void Fields(Io& io, AioScreenInfo& r)
{
    io("name", r.szName);
}

void Fields(Io& io, AioAdvertParam& r)
{
    io("action", r.emAction)("speed", r.dwSpeed)("Position", r.emPosition);
}

bool Fields(Io& io, AioUploadParam& r)
{
    io("length", r.dwLength)("status", r.emStatus)("type", r.emType);
    return io.reads || !r.strFile.empty();
}

void CopyAioScreenInfo(const AioScreenInfo* from, AioScreenInfo* to)
{
    CopyFields(from, to, &AioScreenInfo::szName);
}

void CopyAioAdvertParam(const AioAdvertParam* from, AioAdvertParam* to)
{
    using T = AioAdvertParam;
    CopyFields(from, to, &T::emAction, &T::dwSpeed, &T::emPosition);
}

void CopyAioUploadParam(const AioUploadParam* from, AioUploadParam* to)
{
    using T = AioUploadParam;
    CopyFields(from, to, &T::strFile, &T::dwLength, &T::emType, &T::pReserved1, &T::pReserved2, &T::emStatus);
}

}  // namespace kt::storage
