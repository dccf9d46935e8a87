#include "ktprotocolstack/devices/Nas.h"

namespace kt::devices {

void Fields(Io& io, NasDirectoryParam& r)
{
    io.IfSet("name", r.strName);
}

void Fields(Io& io, NasDirectoryInfo& r)
{
    Io info = io.At("info");
    info.IfPresent("FreeSpace", r.nFreeSpace).IfPresent("TotalSpace", r.nTotalSpace);
    info.IfPresent("State", r.emState);
}

void Fields(Io& io, NasFileFinderParam& r)
{
    io("key", r.szKey)("findPaths", List{r.nFindPathNum, r.szFindPaths})("offset", r.nOffset)("counts", r.nCounts);
}

void Fields(Io& io, NasFileFinderInfo& r)
{
    io("finished", r.bFinished)("fileList", r.szFileList);
    if (io.reads) r.nFileNum = uint32_t(r.szFileList.size());
}

void Fields(Io& io, NasRepairStateInfo& r)
{
    io("status", Lenient{Range{r.nStatus, 0, 1, -1}});
    io("lvName", List{r.nLvNameNum, r.szLvNames});
}

void Fields(Io& io, NasFileTransferParam& r)
{
    io("ID", r.szID)("srcList", List{r.nSrcNum, r.szSrcList})("dstPath", r.szDstPath);
    io("option", r.emOption);
}

void Fields(Io& io, NasFileListParam& r)
{
    io("ID", r.szID)("fileName", List{r.nFileNum, r.szFileNames});
}

void Fields(Io& io, NasFileFinderCondition& r)
{
    io("proc", r.nProc)("key", r.szKey)("findPaths", List{r.nFindPathNum, r.szFindPaths, NegativeIsNone});
    io("offset", r.nOffset)("counts", r.nCounts);
}

void Fields(Io& io, NasRepairStateNotice& r)
{
    io("status", Lenient{Range{r.nStatus, 0, 3, -1}});
    io("lvName", List{r.nLvNameNum, r.szLvNames});
}

void Fields(Io& io, NasRepairStateProc& r)
{
    io("proc", r.nProc);
}

}  // namespace kt::devices
