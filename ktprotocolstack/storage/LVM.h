// The logical volumes of a device.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

struct LvmInfoParam
{
    uint32_t dwSize = sizeof(LvmInfoParam);
    char szName[32];
};
void Fields(Io& io, LvmInfoParam& param);

inline constexpr const char* kLvmStates[] = {"", "Normal", "Ruined", "Error"};
using LvmState = Named<kLvmStates>;

struct LvmInfoResult  // all 0 if the device reports nothing about the volume
{
    uint32_t dwSize = sizeof(LvmInfoResult);
    double dFreeSpace;
    double dTotalSpace;
    LvmState emState;
};
void Fields(Io& io, LvmInfoResult& result);

using CReqLVMGetInfo = Request<"LVM.getInfo", LvmInfoParam, LvmInfoResult, Answer::Result>;

}  // namespace kt::storage
