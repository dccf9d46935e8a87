#include "ktprotocolstack/traffic/SecurityGateSenvitityManager.h"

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

}  // namespace kt::traffic
