#include "QXProtocolStack/WorkDirectory.h"

#include "Utils/ParamConvert.h"

using namespace Qorlix::Json;

// Devices send sizes as real numbers.
static uint64_t SizeOf(const Value& value)
{
    const double size = value.asDouble();
    return size >= 0 && size < 0x1p64 ? uint64_t(size) : 0;
}

void Fields(Io& io, QX_WorkDirectoryInfo& directory)
{
    io("Path", directory.szPath);
    io("Group", directory.szGroup);
    io("IsCurrent", Flag{directory.bCurrent});
    io("IsError", Flag{directory.bError});
    directory.nFreeSpace = SizeOf(io.In()["FreeSpace"]);
    directory.nTotalSpace = SizeOf(io.In()["TotalSpace"]);
}

namespace QX_QORLIX {

void CopyWorkDirectoryInfo(const QX_WorkDirectoryInfo* from, QX_WorkDirectoryInfo* to)
{
    using T = QX_WorkDirectoryInfo;
    CopyFields(from, to, &T::szPath, &T::szGroup, &T::bCurrent, &T::bError, &T::nFreeSpace, &T::nTotalSpace);
}

void CopyWorkDirectoryList(const QX_WorkDirectoryList* from, QX_WorkDirectoryList* to)
{
    using T = QX_WorkDirectoryList;
    CopyFields(from, to, &T::nDirectoryNum, Entries(&T::stuDirectories, CopyWorkDirectoryInfo));
}

}  // namespace QX_QORLIX
