// A face as smart events describe it.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::smartevents {

struct FaceAttributes
{
    FoundSex emSex;
    int32_t nAge;  // -1: unknown
    int32_t nFeatureNum;
    PersonEmotion emFeatures[32];
    uint32_t dwReserved;
    int32_t nEye;  // eye, mouth, mask and beard: one above the device's number, 0: not given
    int32_t nMouth;
    int32_t nMask;
    int32_t nBeard;
    int32_t nAttractive;  // -1: unknown
    uint32_t dwReserved2;
    int32_t nAngle[3];
    uint32_t nFaceQuality;
    int32_t nFaceAlignScore;  // -1: unknown, as the next one
    int32_t nFaceClarity;
    double dbTemperature;
    int32_t bTemperature;
    int32_t nTemperatureUnit;  // -1: unknown
    BOOL bIsOverTemp;
    BOOL bIsUnderTemp;
    int32_t nOriginalWidth;
    int32_t nOriginalHeight;
    int32_t nGlass;
};
void Fields(Io& io, FaceAttributes& face);

inline constexpr auto ParseFaceDetectAttributes = &ParseRecord<FaceAttributes>;

}  // namespace kt::smartevents
