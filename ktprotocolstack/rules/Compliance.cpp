#include "ktprotocolstack/rules/Compliance.h"

#include <algorithm>

#include "ktprotocolstack/base/Geometry.h"

namespace kt::rules {

constexpr int64_t kEvery = INT64_MIN;  // no value is left out

// The values that are left out keep their places. False: the block is not enabled.
template <class T, size_t N>
static bool Block(Io& io, const char* key, AttributeBlock<T, N>& block, int64_t leftOut = 0)
{
    Io at = io.At(key);
    at("Enable", Flag{block.nEnable});
    if (block.nEnable != 1) return false;
    for (uint32_t i = 0; i < std::min<uint32_t>(block.nNum, N); ++i)
        if (block.values[i] != leftOut) Write(at.Out()["ShowList"][i], block.values[i]);
    return true;
}

void Fields(Io& io, HumanFeatureFilter& r)
{
    if (io.reads) return;
    if (Block(io, "Age", r.stuAge) && r.pstuAgeRanges) {
        for (uint32_t i = 0; i < std::min<size_t>(r.stuAge.nNum, std::size(r.stuAge.values)); ++i) {
            const AgeRangeDesc& range = r.pstuAgeRanges[i];
            Value& desc = io.Out()["Age"]["Desc"][i];
            Write(desc["Name"], range.emType);
            Write(desc["Range"], UIntPair{range.nLower, range.nUpper});
        }
    }
    Block(io, "Sex", r.stuSex);
    Block(io, "Emotion", r.stuEmotion);
    if (Block(io, "Glasses", r.stuGlasses, kEvery)) io.At("Glasses")("HasGlasses", Flag{r.bHasGlasses});
    Block(io, "Mask", r.stuMask);
    Block(io, "Beard", r.stuBeard);
    Block(io, "CoatType", r.stuCoatType);
    Block(io, "CoatColor", r.stuCoatColor, kEvery);
    Block(io, "TrousersType", r.stuTrousersType);
    Block(io, "TrousersColor", r.stuTrousersColor, kEvery);
    Block(io, "HasBag", r.stuHasBag);
    Block(io, "HasUmbrella", r.stuHasUmbrella);
    Block(io, "RainCoat", r.stuRainCoat);
    Block(io, "HasHat", r.stuHasHat);
    if (Block(io, "Helmet", r.stuHelmet, kEvery)) io.At("Helmet")("HasHelmet", Flag{r.bHasHelmet});
    Block(io, "Vest", r.stuVest, -1);
    Block(io, "HairStyle", r.stuHairStyle);
    Block(io, "Angle", r.stuAngle);
    Block(io, "HoldBaby", r.stuHoldBaby);
}

void Fields(Io& io, VehicleFeatureFilter& r)
{
    if (io.reads) return;
    Block(io, "VehicleColor", r.stuVehicleColor);
    Block(io, "Brand", r.stuBrand, kEvery);
    Block(io, "VehicleType", r.stuVehicleType);
    Block(io, "PlateColor", r.stuPlateColor, kEvery);
    Block(io, "Calling", r.stuCalling);
    Block(io, "SafeBelt", r.stuSafeBelt);
    Block(io, "Attachment", r.stuAttachment);
}

void Fields(Io& io, NonMotorFeatureFilter& r)
{
    if (io.reads) return;
    Block(io, "NonMotorColor", r.stuNonMotorColor);
    Io cycling = io.At("NumOfCycling");
    cycling("Enable", Flag{r.nNumOfCyclingEnable});
    if (r.nNumOfCyclingEnable == 1) cycling("ShowList", r.nNumOfCycling);
    Block(io, "Category", r.stuCategory);
}

void Fields(Io& io, BoatFeatureFilter& r)
{
    if (io.reads) return;
    Block(io, "BoatType", r.stuBoatType);
}

void Fields(Io& io, RuleObjectFeatureFilter& r)
{
    if (io.reads) return;
    if (r.nHumanEnable == 1) io("Human", r.stuHuman);
    if (r.nVehicleEnable == 1) io("Vehicle", r.stuVehicle);
    if (r.nNonMotorEnable == 1) io("NonMotor", r.stuNonMotor);
    io("Boat", r.stuBoat);
}

void Fields(Io& io, RuleCompliance& r)
{
    if (io.reads) return;
    io("CompliantType", r.nCompliantType)("CompliantEnable", Flag{r.nCompliantEnable});
    if (r.nCompliantEnable == 1) io("CompliantFormat", r.stuFormat);
}

}  // namespace kt::rules
