// Which functions of analysis a device can run, and which of them exclude each other.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

inline constexpr const char* kVariableCapsFuncTypes[] = {
    "",           "FaceDetection", "FaceAnalysis", "FaceAttribute", "FaceCompare",
    "Normal",     "ObjectDetect",  "SmartMotion",  "EncodeEnhance", "OneKeyExpand",
    "NumberStat", "Intelligent"};
using VariableCapsFuncType = Named<kVariableCapsFuncTypes>;

struct VariableCapsTableParam
{
    uint32_t dwSize = sizeof(VariableCapsTableParam);
    BOOL bEnable;
};
void Fields(Io& io, VariableCapsTableParam& r);

struct VariableCapsCheckStartParam
{
    uint32_t dwSize = sizeof(VariableCapsCheckStartParam);
    int32_t nChannel;
    uint32_t nPtzPresetIDs[256];
    uint32_t nPtzPresetNum;
    VariableCapsFuncType emFuncType;
    VariableCapsTableParam* pstuTable;  // allocated by the caller, or null; only for smart motion
};
void Fields(Io& io, VariableCapsCheckStartParam& r);

struct VariableCapsFunTypeInfo
{
    VariableCapsFuncType emExclusionTypes[1024];
    uint32_t nExclusionNum;
    uint32_t nPtzPresetID;
    uint32_t nOutofResourcesNum;
    int32_t nOutofResourcesTypes[32];  // 1 to 5, 0: not known
};
void Fields(Io& io, VariableCapsFunTypeInfo& r);

struct VariableCapsCheckStartResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(VariableCapsCheckStartResult);
    int32_t nReboot;  // 0 or 1, -1: not known
    uint32_t nMaxInfos;
    uint32_t nRetInfos;
    VariableCapsFunTypeInfo* pstuInfos;  // allocated by the caller
};
bool Fields(Io& io, VariableCapsCheckStartResult& r);  // false: no room

struct VariableCapsFuncTypeList
{
    uint32_t dwSize = sizeof(VariableCapsFuncTypeList);
    uint32_t nFuncTypeNum;
    VariableCapsFuncType emFuncTypes[1024];
};
void Fields(Io& io, VariableCapsFuncTypeList& r);

using CReqDevVariableCapsManagerCheckStart =
    Request<"DevVariableCapsManager.checkStart", VariableCapsCheckStartParam, VariableCapsCheckStartResult>;
using CReqDevVariableCapsManagerGetFuncTypeList =
    Request<"DevVariableCapsManager.getFuncTypeList", None, VariableCapsFuncTypeList>;

}  // namespace kt::devices
