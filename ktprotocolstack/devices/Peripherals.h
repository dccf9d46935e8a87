// The lights, the speaker, the ports and the alarm sensors of a channel.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct PeripheralChannelParam
{
    uint32_t dwSize = sizeof(PeripheralChannelParam);
    int32_t nChannel;
};
void Fields(Io& io, PeripheralChannelParam& r);

struct LightSpeakerControlCaps
{
    uint32_t dwSize = sizeof(LightSpeakerControlCaps);
    BOOL bSupportControlLight;
    BOOL bSupportControlSpeaker;
    BOOL bSupportControlFullcolorLight;
    BOOL bSupportControlSuperLight;
    BOOL bSupportControlIntelliLight;
    BOOL bSupportControlIntelliSpeaker;
    BOOL bSupportControlWhiteBlueLight;
};
void Fields(Io& io, LightSpeakerControlCaps& r);

inline constexpr const char* kLightSpeakerStates[] = {"", "On", "Off"};
using LightSpeakerState = Named<kLightSpeakerStates>;

struct LightSpeakerStatus
{
    uint32_t dwSize = sizeof(LightSpeakerStatus);
    LightSpeakerState emWhiteLight;
    LightSpeakerState emSpeaker;
};
void Fields(Io& io, LightSpeakerStatus& r);

struct LightIOConfig
{
    int32_t nType;
    int32_t nIO;
    int32_t nTriggerMode;
    int32_t nLightMode;
};
void Fields(Io& io, LightIOConfig& r);

struct LightIOConfigParam
{
    uint32_t dwSize = sizeof(LightIOConfigParam);
    int32_t nChannel;
    int32_t nConfigNum;
    LightIOConfig stuConfigs[8];
};
void Fields(Io& io, LightIOConfigParam& r);

inline constexpr const char* kAlarmSensorKinds[] = {
    "None", "HumiditySensor", "TempSensor",  "DoorMagnetism", "UrgencyButton",
    "PIR",  "CurtainSensor",  "WaterSensor", "SmokingSensor", "Ext"};
using AlarmSensorKind = Named<kAlarmSensorKinds>;

inline constexpr const char* kSensorClasses[] = {"", "Alarm", "AlarmOut", "Analogalarm"};
using SensorClass = Named<kSensorClasses>;

using SensorMediaType = AlarmSensorMediaType;

using SensorDeviceType = PanelDevice;

struct AlarmSensorInfo
{
    SensorMediaType emMediaType;
    uint32_t nAPIndex;
    uint32_t nAlarmChannel;
    SensorDeviceType emDeviceType;
    AlarmSensorKind emSensorType;
    BOOL bIsOnline;
    char szAlarmName[128];
    SensorClass emSensorClass;
    char szSN[32];
};
void Fields(Io& io, AlarmSensorInfo& r);

struct AlarmSensorInfoList
{
    uint32_t dwSize = sizeof(AlarmSensorInfoList);
    int32_t nSensorNum;
    AlarmSensorInfo stuSensors[256];
};
void Fields(Io& io, AlarmSensorInfoList& r);

inline constexpr auto PackLightSpeakerCapsParams = &PackRecord<PeripheralChannelParam>;
inline constexpr auto ParseLightSpeakerCaps = &ParseRecord<LightSpeakerControlCaps>;
inline constexpr auto ParseLightSpeakerStatus = &ParseRecord<LightSpeakerStatus>;
inline constexpr auto PackLightIOConfigParams = &PackRecord<LightIOConfigParam>;
inline constexpr auto PackAlarmSensorParams = &PackRecord<PeripheralChannelParam>;
inline constexpr auto ParseAlarmSensorInfo = &ParseRecord<AlarmSensorInfoList>;

bool PackLightSpeakerStatusParams(const PeripheralChannelParam* param, Value& params);  // the channel is sent unsigned

}  // namespace kt::devices
