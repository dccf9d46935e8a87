// The bells and lamps of a security gate.
#pragma once

#include "ktprotocolstack/base/Versioned.h"
#include "ktprotocolstack/traffic/SecurityGate.h"

namespace kt::traffic {

struct SecurityGateAcoustoOpticAlarmConfig
{
    uint32_t dwSize = sizeof(SecurityGateAcoustoOpticAlarmConfig);
    int32_t doorRegion;  // 0 to 18, -1: another
    uint32_t alarmTime;
    int32_t bellMode;  // 0 or 1, -1: another
    int32_t bellType;  // 1 to 9, 0: another
    uint32_t setVolume;
    int32_t alarmRegion;  // 0 to 2, -1: another
    Original original;
};
void Fields(Io& io, SecurityGateAcoustoOpticAlarmConfig& r);

struct SecurityGateAcoustoOpticAlarmNotifyInfo
    : Sized<SecurityGateAcoustoOpticAlarmNotifyInfo, SecurityGateAcoustoOpticAlarmConfig>
{
    uint8_t byReserved[236];
};

struct SecurityGateAcoustoOpticAlarmCaps
{
    uint32_t dwSize = sizeof(SecurityGateAcoustoOpticAlarmCaps);
    uint32_t volumeMin;
    uint32_t volumeMax;
    uint32_t alarmTimeMax;
    BOOL supportBellMode;
    BOOL supportAuditionBell;
};
static_assert(sizeof(SecurityGateAcoustoOpticAlarmCaps) == 24);
void Fields(Io& io, SecurityGateAcoustoOpticAlarmCaps& r);

struct SecurityGateAuditionBellParam
{
    uint32_t dwSize = sizeof(SecurityGateAuditionBellParam);
    int32_t bellMode;
    int32_t bellType;
    uint32_t volume;
};
static_assert(sizeof(SecurityGateAuditionBellParam) == 16);
void Fields(Io& io, SecurityGateAuditionBellParam& r);

using CAttachSecurityGateAcoustoOpticAlarm =
    SecurityGateAttach<"SecurityGateAcoustoOpticAlarm.attachConfig", "client.notifySecurityGateAcoustoOpticAlarm",
                       SecurityGateAcoustoOpticAlarmNotifyInfo>;
using CDetachSecurityGateAcoustoOpticAlarm = Detach<"SecurityGateAcoustoOpticAlarm.detachConfig">;
using CGetSecurityGateAcoustoOpticAlarmConfig =
    Request<"SecurityGateAcoustoOpticAlarm.getConfig", SecurityGateTimeoutParam, SecurityGateAcoustoOpticAlarmConfig>;
using CSetSecurityGateAcoustoOpticAlarmConfig =
    Request<"SecurityGateAcoustoOpticAlarm.setConfig", SecurityGateAcoustoOpticAlarmConfig>;
using CSecurityGateAcoustoOpticAlarmGetCaps =
    Request<"SecurityGateAcoustoOpticAlarm.getCaps", SecurityGateTimeoutParam, SecurityGateAcoustoOpticAlarmCaps>;
using CSecurityGateAcoustoOpticAlarmAuditionBell =
    Request<"SecurityGateAcoustoOpticAlarm.auditionBell", SecurityGateAuditionBellParam>;

}  // namespace kt::traffic
