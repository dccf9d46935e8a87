// Which detected objects raise an alarm: those whose looks are in the lists that a rule shows here.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::rules {

template <size_t N>
struct FeatureList  // values are sent only when enabled with 1
{
    int32_t nEnable;
    uint32_t nNum;
    int32_t nValues[N];
};

struct AgeRangeDesc
{
    int32_t emType;
    uint32_t nLower, nUpper;
};

struct HumanFeatureFilter
{
    FeatureList<16> stuAge;
    const AgeRangeDesc* pstuAgeRanges;  // the caller's, one for each value of stuAge; or null
    FeatureList<2> stuSex;
    FeatureList<32> stuEmotion;
    FeatureList<16> stuGlasses;
    int32_t bHasGlasses;
    FeatureList<2> stuMask;
    FeatureList<2> stuBeard;
    FeatureList<16> stuCoatType;
    FeatureList<32> stuCoatColor;
    FeatureList<16> stuTrousersType;
    FeatureList<32> stuTrousersColor;
    FeatureList<16> stuHasBag;
    FeatureList<2> stuHasUmbrella;
    FeatureList<2> stuRainCoat;
    FeatureList<16> stuHasHat;
    FeatureList<32> stuHelmet;
    int32_t bHasHelmet;
    FeatureList<2> stuVest;
    FeatureList<16> stuHairStyle;
    FeatureList<16> stuAngle;
    FeatureList<2> stuHoldBaby;
};
void PackHumanFeatureFilter(Value& filter, const HumanFeatureFilter& r);

struct VehicleFeatureFilter
{
    FeatureList<32> stuVehicleColor;
    FeatureList<256> stuBrand;
    FeatureList<64> stuVehicleType;
    FeatureList<16> stuPlateColor;
    FeatureList<2> stuCalling;
    FeatureList<2> stuSafeBelt;
    FeatureList<16> stuAttachment;
};
void PackVehicleFeatureFilter(Value& filter, const VehicleFeatureFilter& r);

struct NonMotorFeatureFilter
{
    FeatureList<32> stuNonMotorColor;
    int32_t nNumOfCyclingEnable;
    uint32_t nNumOfCycling;
    FeatureList<32> stuCategory;
};
void PackNonMotorFeatureFilter(Value& filter, const NonMotorFeatureFilter& r);

struct BoatFeatureFilter
{
    FeatureList<64> stuBoatType;
};
void PackBoatFeatureFilter(Value& filter, const BoatFeatureFilter& r);

struct RuleObjectFeatureFilter  // each kind but boats is sent only when enabled with 1
{
    int32_t nHumanEnable;
    HumanFeatureFilter stuHuman;
    int32_t nVehicleEnable;
    VehicleFeatureFilter stuVehicle;
    int32_t nNonMotorEnable;
    NonMotorFeatureFilter stuNonMotor;
    BoatFeatureFilter stuBoat;
};
void PackObjectFeatureFilter(Value& format, const RuleObjectFeatureFilter& r);

struct RuleCompliance
{
    uint32_t nCompliantType;
    int32_t nCompliantEnable;
    RuleObjectFeatureFilter stuFormat;  // sent only when enabled with 1
};
void PackRuleCompliance(Value& compliant, const RuleCompliance& r);
inline void Fields(Io& io, RuleCompliance& r)
{
    if (!io.reads) PackRuleCompliance(io.Out(), r);
}

}  // namespace kt::rules
