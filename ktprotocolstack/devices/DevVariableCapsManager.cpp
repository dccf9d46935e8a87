#include "ktprotocolstack/devices/DevVariableCapsManager.h"

namespace kt::devices {

constexpr const char* kFuncTypes[] = {"",           "FaceDetection", "FaceAnalysis", "FaceAttribute", "FaceCompare",
                                      "Normal",     "ObjectDetect",  "SmartMotion",  "EncodeEnhance", "OneKeyExpand",
                                      "NumberStat", "Intelligent"};

void Fields(Io& io, VariableCapsCheckStartParam& r)
{
    constexpr int32_t kSmartMotion = 7;
    io("Channel", r.nChannel)("PtzPresetID", List{r.nPtzPresetNum, r.nPtzPresetIDs});
    io("FuncType", Names{r.emFuncType, kFuncTypes});
    if (r.emFuncType == kSmartMotion && r.bTable) io.At("Table")("Enable", r.bTableEnable);
}

void Fields(Io& io, VariableCapsFunTypeInfo& r)
{
    io("ExclusionType", ListOf<Names>(r.nExclusionNum, r.emExclusionTypes, kFuncTypes))("PtzPresetID", r.nPtzPresetID);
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
    io("FuncTypeList", ListOf<Names>(r.nFuncTypeNum, r.emFuncTypes, kFuncTypes));
}

}  // namespace kt::devices
