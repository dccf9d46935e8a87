#include "ktprotocolstack/traffic/SecurityGateManagers.h"

namespace kt::traffic {

void Fields(Io& io, SecurityGateSensitivityConfig& r)
{
    io("Scence", Range{r.scene, 0, 101, -1})("SecurityLevel", r.securityLevel);  // the device spells it so
    io("Sensitivity", List{r.sensitivityCount, r.sensitivities})("RateType", Range{r.rateType, 0, 1, -1});
    io("ExcludeSmallMetal", Range{r.excludeSmallMetal, 0, 2, -1});
}

void Fields(Io& io, SecurityGateSensitivityCaps& r)
{
    io("SensitivityMinValue", r.sensitivityMinValue)("SensitivityMaxValue", r.sensitivityMaxValue);
    io("SupportRateType", r.supportRateType)("SupportRecurityLevel", r.supportSecurityLevel);  // the device's spelling
    io("SensitivityMode", List{r.sensitivityModeCount, r.sensitivityModes});
}

void Fields(Io& io, SecurityGateSystemConfig& r)
{
    io("Frequency", r.frequency)("DetectType", Range{r.detectType, 0, 2, -1});
    io("CountType", Range{r.countType, 0, 2, -1})("InfraredTriggerEnable", r.infraredTriggerEnable);
    io("AutoSetFreqEnable", r.autoSetFreqEnable)("InfraredMode", Range{r.infraredMode, 0, 3, -1});
    io("DigitalFilterType", Range{r.digitalFilterType, 0, 3, -1});
}

void Fields(Io& io, SecurityGateSystemCaps& r)
{
    io("FrequencyMin", r.frequencyMin)("FrequencyMax", r.frequencyMax)("SupportDetectType", r.supportDetectType);
    io("SupportInfraredMode", r.supportInfraredMode)("SupportAutoSetFreqEnable", r.supportAutoSetFreqEnable);
    io("SupportAutoSearchFreq", r.supportAutoSearchFreq)("SupportDigitalFilterType", r.supportDigitalFilterType);
}

void Fields(Io& io, SecurityGateSensorDataInfo& r)
{
    io("Channel", r.channel)("ElectricalLevel", Range{r.electricalLevel, 0, 1, -1});
}

void Fields(Io& io, SecurityGateSensorLevelResult& r)
{
    io("ElectricalLevel", Range{r.electricalLevel, 0, 1, -1});
}

void Fields(Io& io, SecurityGateKeyCodeInfo& r)
{
    io("KeyCode", Range{r.keyCode, 0, 9, -1});
}

void Fields(Io& io, SecurityGatePeripheralPowerParam& r)
{
    io("PeripheralType", r.peripheralType)("SwitchPower", r.switchPower);
}

void Fields(Io& io, SecurityGatePeripheralInfo& r)
{
    io("TrafficLightState", Range{r.trafficLightState, 0, 3, -1});
}

}  // namespace kt::traffic
