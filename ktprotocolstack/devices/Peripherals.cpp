#include "ktprotocolstack/devices/Peripherals.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::devices {

void Fields(Io& io, LightSpeakerControlCaps& r)
{
    Io caps = io.At("caps");
    caps("SupportControlLight", IsOne{r.bSupportControlLight});
    caps("SupportControlSpeaker", IsOne{r.bSupportControlSpeaker});
    caps("SupportControlFullcolorLight", IsOne{r.bSupportControlFullcolorLight});
    caps("SupportControlSuperLight", IsOne{r.bSupportControlSuperLight});
    caps("SupportControlIntelliLight", IsOne{r.bSupportControlIntelliLight});
    caps("SupportControlIntelliSpeaker", IsOne{r.bSupportControlIntelliSpeaker});
    caps("SupportControlWhiteBlueLight", IsOne{r.bSupportControlWhiteBlueLight});
}

void Fields(Io& io, LightSpeakerStatus& r)
{
    io.At("status")("WhiteLight", r.emWhiteLight)("Speaker", r.emSpeaker);
}

void Fields(Io& io, LightIOConfig& r)
{
    io.IfSet("Type", r.nType).IfSet("IO", r.nIO).IfSet("TriggerMode", r.nTriggerMode).IfSet("LightMode", r.nLightMode);
}

void Fields(Io& io, LightIOConfigParam& r)
{
    io("channel", r.nChannel)("info", List{r.nConfigNum, r.stuConfigs, NegativeIsNone | OnlyWritten});
    io.At("info");  // null rather than missing
}

void Fields(Io& io, AlarmSensorInfo& r)
{
    Io id = io.At("SensorId");
    id("MediaType", r.emMediaType)("APIndex", r.nAPIndex)("AlarmChannel", r.nAlarmChannel);
    id("DeviceType", r.emDeviceType)("SensorType", r.emSensorType);
    io("IsOnline", r.bIsOnline)("AlarmName", r.szAlarmName)("SensorClass", r.emSensorClass);
    io("SN", r.szSN);
}

void Fields(Io& io, AlarmSensorInfoList& r)
{
    io("sensorInfo", List{r.nSensorNum, r.stuSensors});
}

void Fields(Io& io, PeripheralChannelParam& r)
{
    io("channel", r.nChannel);
}

bool PackLightSpeakerStatusParams(const PeripheralChannelParam* param, Value& params)
{
    if (param) params["channel"] = uint32_t(param->nChannel);
    return param != nullptr;
}

}  // namespace kt::devices
