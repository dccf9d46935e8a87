// The motors of a lens: focus, zoom, angle and depth of field.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::site {

struct LensFocusRelParam
{
    uint32_t dwSize = sizeof(LensFocusRelParam);
    uint32_t channel;
    int32_t zoom;
    int32_t focus;
    int32_t action;
    uint8_t byReserved[1024];
};
static_assert(sizeof(LensFocusRelParam) == 1044);
void Fields(Io& io, LensFocusRelParam& r);

struct LensTypeParam
{
    uint32_t dwSize = sizeof(LensTypeParam);
    int32_t channel;
};
void Fields(Io& io, LensTypeParam& r);

struct LensTypeInfo
{
    uint32_t dwSize = sizeof(LensTypeInfo);
    int32_t type;
};
void Fields(Io& io, LensTypeInfo& r);

struct LensChannelParam
{
    uint32_t dwSize = sizeof(LensChannelParam);
    int32_t channel;
};
void Fields(Io& io, LensChannelParam& r);

struct LensAngleAdjustParam
{
    uint32_t dwSize = sizeof(LensAngleAdjustParam);
    int32_t channel;
    int32_t direction;  // from 1
    uint32_t velocity;
};
void Fields(Io& io, LensAngleAdjustParam& r);

struct LensDepthFieldParam
{
    uint32_t dwSize = sizeof(LensDepthFieldParam);
    uint32_t channel;
    float depthField;
};
void Fields(Io& io, LensDepthFieldParam& r);

struct LensDepthFieldSpeedParam
{
    uint32_t dwSize = sizeof(LensDepthFieldSpeedParam);
    uint32_t channel;
    float depthFieldSpeed;
};
void Fields(Io& io, LensDepthFieldSpeedParam& r);

struct LensStepParam
{
    uint32_t dwSize = sizeof(LensStepParam);
    uint32_t channel;
    int32_t type;
    int32_t direction;
    uint32_t step;
    int32_t mode;
};
void Fields(Io& io, LensStepParam& r);

using LensSceneCorrectionMode = ManualOrAuto;

struct LensCapsInfo
{
    uint32_t dwSize = sizeof(LensCapsInfo);
    int32_t depthField;
    uint32_t angleAdjustSupport;  // one above the device's number, 0: not given
    uint32_t maxVelocity;
    BOOL sceneCorrectionSupport;
    int32_t modeCount;
    LensSceneCorrectionMode modes[32];
};
void Fields(Io& io, LensCapsInfo& r);

inline constexpr const char* kLensDepthFieldStatuses[] = {"", "Normal", "AutoDepthField"};
using LensDepthFieldStatus = Named<kLensDepthFieldStatuses>;

struct LensDepthFieldStatusInfo
{
    uint32_t dwSize = sizeof(LensDepthFieldStatusInfo);
    float depthField;
    uint32_t totalDepthFieldSteps;
    LensDepthFieldStatus status;
};
void Fields(Io& io, LensDepthFieldStatusInfo& r);

using CReqLensFuncAdjustFocusRel = Request<"LensFunc.adjustFocusRel", LensFocusRelParam, None, Answer::Result>;

using CReqLensFuncGetLensInfo = Request<"LensFunc.getLensInfo", LensTypeParam, LensTypeInfo, Answer::IfTrue>;

bool PackLensChannelUInt(const LensChannelParam* lens, Value& params);
inline constexpr auto PackLensDepthFieldStatusQuery = &PackLensChannelUInt;

inline constexpr auto PackLensChannelInt = &PackRecord<LensChannelParam>;
inline constexpr auto PackLensCapsQuery = &PackRecord<LensChannelParam>;
inline constexpr auto PackLensAngleAdjust = &PackRecord<LensAngleAdjustParam>;
inline constexpr auto PackLensDepthField = &PackRecord<LensDepthFieldParam>;
inline constexpr auto PackLensDepthFieldSpeed = &PackRecord<LensDepthFieldSpeedParam>;
inline constexpr auto PackLensStep = &PackRecord<LensStepParam>;
inline constexpr auto ParseLensCaps = &ParseRecord<LensCapsInfo>;
inline constexpr auto ParseLensDepthFieldStatus = &ParseRecord<LensDepthFieldStatusInfo>;

}  // namespace kt::site
