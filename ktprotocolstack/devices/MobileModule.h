// The modules with which a device joins mobile networks, and their SIM cards.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/devices/Names.h"

namespace kt::devices {

struct MobileModuleName
{
    uint32_t dwSize = sizeof(MobileModuleName);
    MobileRssiInterface emModule;
};
void Fields(Io& io, MobileModuleName& name);

struct SimIdentity
{
    uint32_t dwSize = sizeof(SimIdentity);
    char szIMSI[32];
    char szICCID[32];
};
void Fields(Io& io, SimIdentity& identity);

inline constexpr const char* kSimCardStates[] = {"Unknown", "Unexist", "Exist", "Unmatch", "Pinlock", "Puklock"};
using SimCardState = Named<kSimCardStates>;

struct SimState
{
    uint32_t dwSize = sizeof(SimState);
    SimCardState emState;
};
void Fields(Io& io, SimState& state);

struct MobileModuleState
{
    uint32_t dwSize = sizeof(MobileModuleState);
    int32_t nState;  // 0 to 3, -1: not known
};
void Fields(Io& io, MobileModuleState& state);

inline constexpr auto PackMobileModuleName = &PackRecord<MobileModuleName>;
inline constexpr auto ParseSimIdentity = &ParseRecord<SimIdentity>;
inline constexpr auto ParseSimState = &ParseRecord<SimState>;
inline constexpr auto ParseMobileModuleState = &ParseRecord<MobileModuleState>;

}  // namespace kt::devices
