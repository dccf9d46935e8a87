#include "ktprotocolstack/devices/DevVariableCapsManager.h"

namespace kt::devices {

void Fields(Io& io, VariableCapsCheckStartParam& r)
{
    io("Channel", r.nChannel)("PtzPresetID", List{r.nPtzPresetNum, r.nPtzPresetIDs});
    io("FuncType", r.emFuncType);
    if (r.emFuncType.Is("SmartMotion") && r.pstuTable) io("Table", *r.pstuTable);
}

void Fields(Io& io, VariableCapsFunTypeInfo& r)
{
    io("ExclusionType", List{r.nExclusionNum, r.emExclusionTypes})("PtzPresetID", r.nPtzPresetID);
    io("OutofResourcesType", ListOf<Range>(r.nOutofResourcesNum, r.nOutofResourcesTypes, 1, 5, 0));
}

bool Fields(Io& io, VariableCapsCheckStartResult& r)
{
    if (!r.pstuInfos) return false;
    io("FunTypes", List{r.nRetInfos, r.pstuInfos, r.nMaxInfos, 0})("Reboot", Range{r.nReboot, 0, 1, -1});
    return true;
}

void Fields(Io& io, VariableCapsFuncTypeList& r)
{
    io("FuncTypeList", List{r.nFuncTypeNum, r.emFuncTypes});
}

void Fields(Io& io, VariableCapsTableParam& r)
{
    io("Enable", r.bEnable);
}

}  // namespace kt::devices
