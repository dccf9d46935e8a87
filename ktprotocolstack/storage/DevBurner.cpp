#include "ktprotocolstack/storage/DevBurner.h"

#include "Utils/ParamConvert.h"

namespace kt::storage {

void Fields(Io& io, DevBurnerInstanceParam& r)
{
    if (!io.reads) io.Out()["name"] = Value();  // stays null without a name
    io("name", r.pszName);
}

void Fields(Io& io, BurnStateNotifyInfo& r)
{
    io("type", r.strType);
    Io info = io.At("info");
    info("filename", r.strFileName)("name", r.strName)("totalSpace", r.nTotalSpace)("remainSpace", r.nRemainSpace);
    ListRemainTime(info, r.nRemainTime);
}

void Fields(Io& io, BurnerEjectInfo& r)
{
    io("isEjected", Flag{r.bIsEjected});
}

void Fields(Io& io, ProcParam& r)
{
    int32_t proc = int32_t(r.llProc);
    io("proc", proc);
    if (io.reads) r.llProc = proc;
}

void Fields(Io& io, BurnDataCheckInfo& r)
{
    io("state", r.szState)("Percent", r.nPercent);
}

void Fields(Io& io, BurnUploadState& r)
{
    io("state", r.emState);
}

bool CReqDevBurner::PackParams(Value& root)
{
    constexpr size_t kLongestName = 1023;
    if (!Request::PackParams(root)) return false;
    Value& name = root["params"]["filename"];
    if (name.isString()) {
        const std::string path = name.asString();
        name = path.substr(path.find_last_of("/\\") + 1, kLongestName);  // the whole text without a folder
    }
    return true;
}

const char* CReqDevBurnerUpload::ReadNextChunk(FILE* file, uint32_t fileLength, uint32_t* offset)
{
    in.value = 0;
    if (!file || !offset || fileLength < *offset || fseeko(file, *offset, SEEK_SET) != 0) return nullptr;
    if (!WithinAllowance([&] { m_chunk.assign(kBurnChunk, 0); })) return nullptr;
    in.value = uint32_t(fread(m_chunk.data(), 1, m_chunk.size(), file));
    *offset += in.value;
    return in.value > 0 ? m_chunk.data() : nullptr;
}

void CopyBurnerEjectInfo(const BurnerEjectInfo* from, BurnerEjectInfo* to)
{
    using T = BurnerEjectInfo;
    CopyFields(from, to, &T::pReserved, &T::bIsEjected, &T::byReserved);
}

void CopyBurnDataCheckInfo(const BurnDataCheckInfo* from, BurnDataCheckInfo* to)
{
    using T = BurnDataCheckInfo;
    CopyFields(from, to, &T::pReserved, &T::szState, &T::nPercent);
}

}  // namespace kt::storage
