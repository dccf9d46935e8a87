// The logical volumes of a device.
#pragma once

#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

struct LvmInfoResult
{
    uint32_t dwSize;
    double dFreeSpace;
    double dTotalSpace;
    int32_t emState;  // 0: unknown, normal, ruined, error
};
void Fields(Io& io, LvmInfoResult& result);

using CReqLVMGetInfo = Request<"LVM.getInfo", Member<"name", std::string>, Member<"info", LvmInfoResult>>;

}  // namespace kt::storage
