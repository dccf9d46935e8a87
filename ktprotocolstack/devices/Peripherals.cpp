#include "ktprotocolstack/devices/Peripherals.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::devices {

void Fields(Io& io, LightSpeakerControlCaps& r)
{
    Io caps = io.At("caps");
    caps("SupportControlLight", IsOne{r.bSupportControlLight})("SupportControlSpeaker",
                                                               IsOne{r.bSupportControlSpeaker});
    caps("SupportControlFullcolorLight", IsOne{r.bSupportControlFullcolorLight});
    caps("SupportControlSuperLight", IsOne{r.bSupportControlSuperLight});
    caps("SupportControlIntelliLight", IsOne{r.bSupportControlIntelliLight});
    caps("SupportControlIntelliSpeaker", IsOne{r.bSupportControlIntelliSpeaker});
    caps("SupportControlWhiteBlueLight", IsOne{r.bSupportControlWhiteBlueLight});
}

void Fields(Io& io, LightSpeakerStatus& r)
{
    static constexpr const char* kStates[] = {"", "On", "Off"};
    io.At("status")("WhiteLight", Names{r.emWhiteLight, kStates})("Speaker", Names{r.emSpeaker, kStates});
}

void Fields(Io& io, LightIOConfig& r)
{
    io.IfSet("Type", r.nType).IfSet("IO", r.nIO).IfSet("TriggerMode", r.nTriggerMode).IfSet("LightMode", r.nLightMode);
}

void Fields(Io& io, LightIOConfigParam& r)
{
    io("channel", r.nChannel)("info", List{r.nConfigNum, r.stuConfigs, NullWhenEmpty | NegativeIsNone});
}

void Fields(Io& io, AlarmSensorInfo& r)
{
    static constexpr const char* kMediaTypes[] = {"", "Coaxial", "433"};
    static constexpr const char* kSensorTypes[] = {
        "None", "HumiditySensor", "TempSensor",  "DoorMagnetism", "UrgencyButton",
        "PIR",  "CurtainSensor",  "WaterSensor", "SmokingSensor", "Ext"};
    static constexpr const char* kSensorClasses[] = {"", "Alarm", "AlarmOut", "Analogalarm"};
    Io id = io.At("SensorId");
    id("MediaType", Names{r.emMediaType, kMediaTypes})("APIndex", r.nAPIndex)("AlarmChannel", r.nAlarmChannel);
    id("DeviceType", Names{r.emDeviceType, kPanelDevices})("SensorType", Names{r.emSensorType, kSensorTypes});
    io("IsOnline", r.bIsOnline)("AlarmName", r.szAlarmName)("SensorClass", Names{r.emSensorClass, kSensorClasses});
    io("SN", r.szSN);
}

void Fields(Io& io, AlarmSensorInfoList& r)
{
    io("sensorInfo", List{r.nSensorNum, r.stuSensors});
}

}  // namespace kt::devices
