// How a device is connected to the server at which it registers.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct RegServerNetParam
{
    uint32_t dwSize = sizeof(RegServerNetParam);
    char szRegID[48];
};
void Fields(Io& io, RegServerNetParam& r);
void CopyRegServerNetParam(const RegServerNetParam* from, RegServerNetParam* to);

struct RegServerNetInfo
{
    uint32_t dwSize = sizeof(RegServerNetInfo);
    int32_t nCellular;  // 0 or 1, -1: not known
};
bool Fields(Io& io, RegServerNetInfo& r);  // false: the answer has none
void CopyRegServerNetInfo(const RegServerNetInfo* from, RegServerNetInfo* to);

using CReqDevRegServer = Request<"DevRegServer.queryNet", RegServerNetParam, RegServerNetInfo>;

}  // namespace kt::devices
