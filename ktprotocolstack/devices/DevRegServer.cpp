#include "ktprotocolstack/devices/DevRegServer.h"

#include "Utils/ParamConvert.h"

namespace kt::devices {

void Fields(Io& io, RegServerNetParam& r)
{
    io("RegID", r.szRegID);
}

bool Fields(Io& io, RegServerNetInfo& r)
{
    if (!io.Has("info")) return false;
    io.At("info")("Celluar", Lenient{Range{r.nCellular, 0, 1, -1}});
    return true;
}

void CopyRegServerNetParam(const RegServerNetParam* from, RegServerNetParam* to)
{
    using T = RegServerNetParam;
    CopyFields(from, to, &T::szRegID);
}

void CopyRegServerNetInfo(const RegServerNetInfo* from, RegServerNetInfo* to)
{
    using T = RegServerNetInfo;
    CopyFields(from, to, &T::nCellular);
}

}  // namespace kt::devices
