// The frequency, infrared sensors and filters that a security gate works with.
#pragma once

#include "ktprotocolstack/traffic/SecurityGate.h"

namespace kt::traffic {

struct SecurityGateSystemConfig
{
    uint32_t dwSize = sizeof(SecurityGateSystemConfig);
    uint32_t frequency;
    int32_t detectType;  // 0 to 2
    int32_t countType;   // 0 to 2
    uint32_t infraredTriggerEnable;
    uint32_t autoSetFreqEnable;
    int32_t infraredMode;       // 0 to 3
    int32_t digitalFilterType;  // 0 to 3
    Original original;
};
void Fields(Io& io, SecurityGateSystemConfig& r);

struct SecurityGateSystemCaps
{
    uint32_t dwSize = sizeof(SecurityGateSystemCaps);
    uint32_t frequencyMin;
    uint32_t frequencyMax;
    BOOL supportDetectType;
    BOOL supportInfraredMode;
    BOOL supportAutoSetFreqEnable;
    BOOL supportAutoSearchFreq;
    BOOL supportDigitalFilterType;
};
static_assert(sizeof(SecurityGateSystemCaps) == 32);
void Fields(Io& io, SecurityGateSystemCaps& r);

struct SecurityGateAutoSearchFreqResult
{
    uint32_t dwSize = sizeof(SecurityGateAutoSearchFreqResult);
    uint32_t frequency;
};
void Fields(Io& io, SecurityGateAutoSearchFreqResult& r);

using CAttachSecurityGateSystemManager =
    SecurityGateAttach<"SecurityGateSystemManager.attach", "client.notifySecurityGateSystemManager",
                       SecurityGateSystemConfig, "Config">;
using CDetachSecurityGateSystemManager = Detach<"SecurityGateSystemManager.detach">;
// These two serve the system manager in spite of their names.
using CSecurityGateSenvitityManagerGetConfig =
    Request<"SecurityGateSystemManager.getConfig", SecurityGateTimeoutParam, SecurityGateSystemConfig>;
using CSecurityGateSenvitityManagerSetConfig =
    Request<"SecurityGateSystemManager.setConfig", SecurityGateSystemConfig, None, Answer::Result>;
using CSecurityGateSystemManagerGetCaps =
    Request<"SecurityGateSystemManager.getCaps", SecurityGateTimeoutParam, SecurityGateSystemCaps>;
using CSecurityGateSystemManagerStartAutoSearchFreq =
    Request<"SecurityGateSystemManager.startAutoSearchFreq", None, SecurityGateAutoSearchFreqResult>;

}  // namespace kt::traffic
