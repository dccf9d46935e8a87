// How a security gate detects: SecurityGateSenvitityManager (the device spells it so) and SecurityGateSystemManager;
// its sensors, keys and peripherals: SecurityGateInfraredManager, SecurityGateKeyManager and SecurityGateManager.
#pragma once

#include "ktprotocolstack/traffic/SecurityGate.h"

namespace kt::traffic {

// ---- sensitivity ----

struct SecurityGateSensitivityConfig
{
    uint32_t dwSize;
    int32_t scene;  // 0 to 101, -1: another; the codes below likewise
    uint32_t securityLevel;
    uint32_t sensitivities[32];
    int32_t sensitivityCount;
    int32_t rateType;           // 0 or 1
    int32_t excludeSmallMetal;  // 0 to 2
    uint8_t byReserved[256];
};
static_assert(sizeof(SecurityGateSensitivityConfig) == 408);
void Fields(Io& io, SecurityGateSensitivityConfig& r);

struct SecurityGateSensitivityCaps
{
    uint32_t dwSize;
    uint32_t sensitivityMinValue;
    uint32_t sensitivityMaxValue;
    BOOL supportRateType;
    BOOL supportSecurityLevel;
    int32_t sensitivityModeCount;
    uint32_t sensitivityModes[128];
};
static_assert(sizeof(SecurityGateSensitivityCaps) == 536);
void Fields(Io& io, SecurityGateSensitivityCaps& r);

using CAttachSecurityGateSenvitityManager =
    SecurityGateAttach<"SecurityGateSenvitityManager.attachConfig", "client.notifySecurityGateSenvitityManager",
                       SecurityGateSensitivityConfig, "Config">;
using CDetachSecurityGateSenvitityManager = Detach<"SecurityGateSenvitityManager.detachConfig">;
using CGetSecurityGateSenvitityManagerConfig =
    Request<"SecurityGateSenvitityManager.getConfig", SecurityGateTimeoutParam, SecurityGateSensitivityConfig>;
using CSetSecurityGateSenvitityManagerConfig =
    Request<"SecurityGateSenvitityManager.setConfig", SecurityGateSensitivityConfig, None, Answer::Result>;
using CSecurityGateSenvitityManagerGetSensitivityCaps =
    Request<"SecurityGateSenvitityManager.getSensitivityCaps", None, SecurityGateSensitivityCaps>;

// ---- system ----

struct SecurityGateSystemConfig
{
    uint32_t dwSize;
    uint32_t frequency;
    int32_t detectType;  // 0 to 2
    int32_t countType;   // 0 to 2
    uint32_t infraredTriggerEnable;
    uint32_t autoSetFreqEnable;
    int32_t infraredMode;       // 0 to 3
    int32_t digitalFilterType;  // 0 to 3
};
static_assert(sizeof(SecurityGateSystemConfig) == 32);
void Fields(Io& io, SecurityGateSystemConfig& r);

struct SecurityGateSystemCaps
{
    uint32_t dwSize;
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
    Request<"SecurityGateSystemManager.startAutoSearchFreq", None, Member<"Frequency", uint32_t>>;

// ---- sensors and keys ----

struct SecurityGateSensorDataInfo
{
    uint32_t dwSize;
    uint32_t channel;
    int32_t electricalLevel;  // 0 or 1
};
static_assert(sizeof(SecurityGateSensorDataInfo) == 12);
void Fields(Io& io, SecurityGateSensorDataInfo& r);

struct SecurityGateSensorLevelResult
{
    uint32_t dwSize;
    int32_t electricalLevel;
};
static_assert(sizeof(SecurityGateSensorLevelResult) == 8);
void Fields(Io& io, SecurityGateSensorLevelResult& r);

struct SecurityGateKeyCodeInfo
{
    uint32_t dwSize;
    int32_t keyCode;  // 0 to 9
};
static_assert(sizeof(SecurityGateKeyCodeInfo) == 8);
void Fields(Io& io, SecurityGateKeyCodeInfo& r);

using CAttachSecurityGateSensorData =
    SecurityGateAttach<"SecurityGateInfraredManager.attachSensorData", "client.notifySecurityGateInfraredManager",
                       SecurityGateSensorDataInfo, "Data">;
using CDetachSecurityGateSensorData = Detach<"SecurityGateInfraredManager.detachSensorData">;
using CGetSecurityGateSensorData =
    Request<"SecurityGateInfraredManager.getSensorData", Member<"Channel", uint32_t>, SecurityGateSensorLevelResult>;
using CAttachSecurityGateKeyCode =
    SecurityGateAttach<"SecurityGateKeyManager.attachKeyCode", "client.notifySecurityGateKeyManager",
                       SecurityGateKeyCodeInfo, "KeyMessage">;
using CDetachSecurityGateKeyCode = Detach<"SecurityGateKeyManager.detachKeyCode">;

// ---- peripherals ----

struct SecurityGatePeripheralPowerParam
{
    uint32_t dwSize;
    int32_t peripheralType;
    uint32_t switchPower;
};
static_assert(sizeof(SecurityGatePeripheralPowerParam) == 12);
void Fields(Io& io, SecurityGatePeripheralPowerParam& r);

struct SecurityGatePeripheralInfo
{
    uint32_t dwSize;
    int32_t trafficLightState;  // 0 to 3
};
static_assert(sizeof(SecurityGatePeripheralInfo) == 8);
void Fields(Io& io, SecurityGatePeripheralInfo& r);

using CReqSecurityGateSwitchPeripheralPower =
    Request<"SecurityGateManager.switchPeripheralPower", SecurityGatePeripheralPowerParam, None, Answer::Result>;
using CAttachSecurityGateManager =
    SecurityGateAttach<"SecurityGateManager.attachPeripheralInfo", "client.notifySecurityGateManagerPeripheralInfo",
                       SecurityGatePeripheralInfo, "PeripheralInfo">;
using CDetachSecurityGateManager = Detach<"SecurityGateManager.detachPeripheralInfo">;
using CGetSecurityGateManagerInfo =
    Request<"SecurityGateManager.getPeripheralInfo", SecurityGateTimeoutParam, SecurityGatePeripheralInfo>;

}  // namespace kt::traffic
