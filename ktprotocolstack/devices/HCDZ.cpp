#include "ktprotocolstack/devices/HCDZ.h"

#include "Utils/ParamConvert.h"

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
    if (!io.In()["info"].isArray()) return false;  // a missing list is an empty one
    io("info", List{r.nCount, r.stuInfos});
    return true;
}

bool Fields(Io& io, HCDZCaps& r)
{
    Io caps = io.At("caps");
    if (!caps.Has()) return false;
    caps("Mod", r.szMod)("Ver", r.nVer)("Analogs", r.nAnalogs)("DI", r.nDI)("DO", r.nDO);
    return true;
}

void Fields(Io& io, RegulatorAlarmCaps& r)
{
    io.At("regulatorAlarm")("Support", r.bSupport);
}

void CopyHCDZInfoQuery(const HCDZInfoQuery* from, HCDZInfoQuery* to)
{
    using T = HCDZInfoQuery;
    CopyFields(from, to, &T::nCount, &T::nIndexes);
}

void CopyHCDZInfoList(const HCDZInfoList* from, HCDZInfoList* to)
{
    using T = HCDZInfoList;
    CopyFields(from, to, &T::nCount, &T::stuInfos);
}

void CopyHCDZCaps(const HCDZCaps* from, HCDZCaps* to)
{
    using T = HCDZCaps;
    CopyFields(from, to, &T::szMod, &T::nVer, &T::nAnalogs, &T::nDI, &T::nDO);
}

void Fields(Io& io, RegulatorAlarmCapsQuery& r)
{
    io("channel", r.nChannel);
}

}  // namespace kt::devices
