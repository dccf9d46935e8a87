#include "ktprotocolstack/smartevents/FaceAttributes.h"

#include <algorithm>

#include "ktprotocolstack/base/Person.h"

namespace kt::smartevents {
namespace {

// 0 to 2 are stored as 1 to 3, anything else as 0.
void OneOfThree(Io& io, const char* key, int32_t& number)
{
    if (!io.reads) return (void)io.IfSet(key, PlusOne{number});
    static constexpr int32_t kNumbers[] = {INT32_MIN, 0, 1, 2};
    io(key, Lenient{Numbers{number, kNumbers}});
}

}  // namespace

void Fields(Io& io, FaceAttributes& face)
{
    if (io.reads) face.emSex = 0;
    io.IfString("Sex", face.emSex)("Age", Range{face.nAge, INT32_MIN, INT32_MAX, -1});
    io("Feature", List{face.nFeatureNum, face.emFeatures});
    OneOfThree(io, "Eye", face.nEye);
    OneOfThree(io, "Mouth", face.nMouth);
    OneOfThree(io, "Mask", face.nMask);
    OneOfThree(io, "Beard", face.nBeard);
    io("Attractive", Lenient{Range{face.nAttractive, 0, 100, -1}});
    if (io.Has("Angle", arrayValue)) io("Angle", face.nAngle);  // 999 stay where there is none
    io.IfPresent("FaceQuality", face.nFaceQuality)("FaceAlignScore", Default{face.nFaceAlignScore, -1});
    io("FaceClarity", Default{face.nFaceClarity, -1}).IfPresent("Temp", face.dbTemperature);
    if (io.reads) face.bTemperature = !io.In()["Temp"].isNull();
    io.IfPresent("TempUnit", Range{face.nTemperatureUnit, 0, 2, -1});
    io.IfPresent("IsOverTemp", face.bIsOverTemp).IfPresent("IsUnderTemp", face.bIsUnderTemp);
    io.At("OriginalSize")("Height", face.nOriginalHeight)("Width", face.nOriginalWidth);
    io.IfPresent("Glass", Range{face.nGlass, 1, 4, 0});
}

}  // namespace kt::smartevents
