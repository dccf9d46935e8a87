// The lights, the speaker, the ports and the alarm sensors of a channel.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct LightSpeakerControlCaps
{
    uint32_t dwSize;
    BOOL bSupportControlLight;
    BOOL bSupportControlSpeaker;
    BOOL bSupportControlFullcolorLight;
    BOOL bSupportControlSuperLight;
    BOOL bSupportControlIntelliLight;
    BOOL bSupportControlIntelliSpeaker;
    BOOL bSupportControlWhiteBlueLight;
};
void Fields(Io& io, LightSpeakerControlCaps& r);

struct LightSpeakerStatus
{
    uint32_t dwSize;
    int32_t emWhiteLight;  // 1: on, 2: off, as the next
    int32_t emSpeaker;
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
    uint32_t dwSize;
    int32_t nChannel;
    int32_t nConfigNum;
    LightIOConfig stuConfigs[8];
};
void Fields(Io& io, LightIOConfigParam& r);

struct AlarmSensorInfo
{
    int32_t emMediaType;
    uint32_t nAPIndex;
    uint32_t nAlarmChannel;
    int32_t emDeviceType;
    int32_t emSensorType;
    BOOL bIsOnline;
    char szAlarmName[128];
    int32_t emSensorClass;
    char szSN[32];
};
void Fields(Io& io, AlarmSensorInfo& r);

struct AlarmSensorInfoList
{
    uint32_t dwSize;
    int32_t nSensorNum;
    AlarmSensorInfo stuSensors[256];
};
void Fields(Io& io, AlarmSensorInfoList& r);

using LightSpeakerCapsParam = Member<"channel", int32_t>;
using LightSpeakerStatusParam = Member<"channel", uint32_t>;
using AlarmSensorParam = Member<"channel", int32_t>;

}  // namespace kt::devices
