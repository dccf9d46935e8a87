#include "ktprotocolstack/site/FireControlManager.h"

namespace kt::site {

void Fields(Io& io, FireControlCapsParam& r)
{
    io("SN", r.serialNumber);
}

void Fields(Io& io, FireControlCapsInfo& r)
{
    Io caps = io.At("caps"), settings = caps("Reboot", r.reboot)("Erasure", r.erasure).At("ConfigDistribute");
    settings("AnalogAlarm", r.configDistribute.analogAlarm)("SmokeCfg", r.configDistribute.smokeCfg);
    settings("TempCfg", r.configDistribute.tempCfg)("HumidityCfg", r.configDistribute.humidityCfg);
}

}  // namespace kt::site
