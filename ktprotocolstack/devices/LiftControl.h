// Calling lifts, and the modules that a device drives them with.
#pragma once

#include "api/QorlixControl.h"
#include "ktprotocolstack/base/Request.h"

void Fields(Qorlix::Json::Io& io, QX_CallLiftParam& call);
void Fields(Qorlix::Json::Io& io, QX_ControlLiftParam& control);

namespace kt::devices {

struct LiftFloorsParam
{
    uint32_t dwSize = sizeof(LiftFloorsParam);
    int32_t count;
    char floors[32][8];
};
void Fields(Io& io, LiftFloorsParam& param);

struct LiftModuleInfo
{
    char Floor[16];
    uint32_t ControlModuleToken;
    uint32_t ControlModulePort;
    uint32_t CallLiftModuleToken;
    uint32_t CallLiftModulePort;
    uint8_t byReserved[256];
};
void Fields(Io& io, LiftModuleInfo& module);

struct LiftModuleInfoList
{
    uint32_t dwSize = sizeof(LiftModuleInfoList);
    uint32_t count;
    LiftModuleInfo info[128];
};
void Fields(Io& io, LiftModuleInfoList& modules);

inline constexpr auto PackCallLiftParams = &PackRecord<QX_CallLiftParam>;
inline constexpr auto PackControlLiftParams = &PackRecord<QX_ControlLiftParam>;
inline constexpr auto PackLiftFloorsParams = &PackRecord<LiftFloorsParam>;
inline constexpr auto ParseLiftModuleInfo = &ParseRecord<LiftModuleInfoList>;

}  // namespace kt::devices
