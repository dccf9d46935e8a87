// Arm modes of an alarm panel, and the sensors behind it.
#pragma once

#include "api/QorlixAlarm.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

void Fields(Qorlix::Json::Io& io, QX_DefenceArmModeQuery& query);
void Fields(Qorlix::Json::Io& io, QX_DefenceArmState& state);
void Fields(Qorlix::Json::Io& io, QX_SubsystemArmState& state);

namespace kt::site {

void PackDefenceArmModeQuery(const QX_DefenceArmModeQuery& query, Value& params);
void ParseDefenceArmModeStates(const Value& params, QX_DefenceArmState& state);
void ParseSubsystemArmStates(const Value& params, QX_SubsystemArmState& state);

// With a digest of the password that does not depend on the login.
void PackDefenceArmModeParams(const QX_DefenceArmModeParam& arm, Value& params);

using ArmModeType = DefenceMode;

struct ArmModeInfo
{
    uint32_t dwSize = sizeof(ArmModeInfo);
    int32_t delay;
    ArmModeType mode;
};
void Fields(Io& io, ArmModeInfo& info);

void PackArmModeInfoQuery(Value& params);
void ParseArmModeInfo(const Value& params, ArmModeInfo& info);

inline constexpr const char* kAlarmSensorTypes[] = {"None",          "HumiditySensor", "TempSensor",
                                                    "DoorMagnetism", "UrgencyButton",  "PIR",
                                                    "CurtainSensor", "WaterSensor",    "SmokingSensor"};
using AlarmSensorType = Named<kAlarmSensorTypes>;

using AlarmSensorDeviceType = PanelDevice;

struct AlarmSensorItem
{
    AlarmSensorMediaType mediaType;
    uint32_t apIndex;
    uint32_t alarmChannel;
    AlarmSensorDeviceType deviceType;
    AlarmSensorType sensorType;
    char reserved[128];
};
void Fields(Io& io, AlarmSensorItem& sensor);

struct AlarmSensorListInfo
{
    uint32_t dwSize = sizeof(AlarmSensorListInfo);
    int32_t count;
    AlarmSensorItem sensors[256];
};
void Fields(Io& io, AlarmSensorListInfo& list);

void ParseAlarmSensorList(const Value& params, AlarmSensorListInfo& list);

}  // namespace kt::site
