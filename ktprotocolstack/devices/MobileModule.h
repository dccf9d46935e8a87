// The modules with which a device joins mobile networks, and their SIM cards.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct MobileModuleName
{
    uint32_t dwSize;
    int32_t emModule;  // 1 "3G", 2 "3G1", 3 "3G2", 4 "3G3"
};
void Fields(Io& io, MobileModuleName& name);

struct SimIdentity
{
    uint32_t dwSize;
    char szIMSI[32];
    char szICCID[32];
};
void Fields(Io& io, SimIdentity& identity);

struct SimState
{
    uint32_t dwSize;
    int32_t emState;  // 0 "Unknown", 1 "Unexist", 2 "Exist", 3 "Unmatch", 4 "Pinlock", 5 "Puklock"
};
void Fields(Io& io, SimState& state);

struct MobileModuleState
{
    uint32_t dwSize;
    int32_t nState;  // 0 to 3, -1: not known
};
void Fields(Io& io, MobileModuleState& state);

}  // namespace kt::devices
