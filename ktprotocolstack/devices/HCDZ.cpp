#include "ktprotocolstack/devices/HCDZ.h"

namespace kt::devices {

void Fields(Io& io, HCDZInfoQuery& r)
{
    io("index", List{r.nCount, r.nIndexes});
}

void Fields(Io& io, HCDZInfo& r)
{
    io("index", r.nIndex)("AI_MODE", r.nAIMode)("AIO", r.nAIO)("AI", List{r.nAICount, r.nAI});
    io("DI", List{r.nDICount, r.nDI})("DO", List{r.nDOCount, r.nDO});
}

bool Fields(Io& io, HCDZInfoList& r)
{
    io("info", List{r.nCount, r.stuInfos});
    return !io.reads || io.In()["info"].isArray();
}

bool Fields(Io& io, HCDZCaps& r)
{
    Io caps = io.At("caps");
    caps("Mod", r.szMod)("Ver", r.nVer)("Analogs", r.nAnalogs)("DI", r.nDI)("DO", r.nDO);
    return !io.reads || !caps.In().isNull();
}

void Fields(Io& io, RegulatorAlarmCaps& r)
{
    io.At("regulatorAlarm")("Support", r.bSupport);
}

}  // namespace kt::devices
