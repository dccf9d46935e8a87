#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::site {

struct FireControlCapsParam
{
    uint32_t dwSize = sizeof(FireControlCapsParam);
    char serialNumber[64];
};
static_assert(sizeof(FireControlCapsParam) == 68);
void Fields(Io& io, FireControlCapsParam& r);

struct FireControlCapsInfo
{
    uint32_t dwSize = sizeof(FireControlCapsInfo);
    BOOL reboot;
    struct
    {
        BOOL analogAlarm;
        BOOL smokeCfg;
        BOOL tempCfg;
        BOOL humidityCfg;
        uint8_t byReserved[1012];
    } configDistribute;  // the settings that the manager can hand on
    BOOL erasure;
};
static_assert(sizeof(FireControlCapsInfo) == 1040);
void Fields(Io& io, FireControlCapsInfo& r);

using CFireControlManager = Request<"FireControlManager.getCaps", FireControlCapsParam, FireControlCapsInfo>;

}  // namespace kt::site
