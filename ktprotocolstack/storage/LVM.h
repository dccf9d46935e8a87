// The logical volumes of a device.
#pragma once

#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

inline constexpr const char* kLvmStates[] = {"", "Normal", "Ruined", "Error"};
using LvmState = Named<kLvmStates>;

struct LvmInfoResult
{
    uint32_t dwSize = sizeof(LvmInfoResult);
    double dFreeSpace;
    double dTotalSpace;
    LvmState emState;
};
void Fields(Io& io, LvmInfoResult& result);

using CReqLVMGetInfo = Request<"LVM.getInfo", Member<"name", std::string>, Member<"info", LvmInfoResult>>;

}  // namespace kt::storage
