// The lights, the speaker, the ports and the alarm sensors of a channel.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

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

inline constexpr const char* kLightSpeakerStatusStates[] = {"", "On", "Off"};
using LightSpeakerStatusState = Named<kLightSpeakerStatusStates>;

struct LightSpeakerStatus
{
    uint32_t dwSize = sizeof(LightSpeakerStatus);
    LightSpeakerStatusState emWhiteLight;
    LightSpeakerStatusState emSpeaker;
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

inline constexpr const char* kSensorTypes[] = {
    "None", "HumiditySensor", "TempSensor",  "DoorMagnetism", "UrgencyButton",
    "PIR",  "CurtainSensor",  "WaterSensor", "SmokingSensor", "Ext"};
using SensorType = Named<kSensorTypes>;

inline constexpr const char* kSensorClasses[] = {"", "Alarm", "AlarmOut", "Analogalarm"};
using SensorClass = Named<kSensorClasses>;

struct AlarmSensorInfo
{
    AlarmSensorMediaType emMediaType;
    uint32_t nAPIndex;
    uint32_t nAlarmChannel;
    PanelDevice emDeviceType;
    SensorType emSensorType;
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

using LightSpeakerCapsParam = Member<"channel", int32_t>;
using LightSpeakerStatusParam = Member<"channel", uint32_t>;
using AlarmSensorParam = Member<"channel", int32_t>;

}  // namespace kt::devices
