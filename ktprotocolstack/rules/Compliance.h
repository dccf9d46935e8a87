// Which detected objects raise an alarm: those whose looks are in the lists that a rule shows here.
// These records are only written.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Vehicle.h"

namespace kt::rules {

inline constexpr const char* kSleeveTypes[] = {"", "LongSleeve", "ShortSleeve"};
using SleeveType = Named<kSleeveTypes>;
inline constexpr const char* kAgeGroups[] = {"", "Child", "Adult", "Elderly"};
using AgeGroup = Named<kAgeGroups>;
inline constexpr const char* kFilterBeards[] = {"", "None", "Beard"};
using FilterBeard = Named<kFilterBeards>;
inline constexpr const char* kFilterTrousers[] = {"", "ShortPants", "Pants", "Skirt"};
using FilterTrousers = Named<kFilterTrousers>;
inline constexpr const char* kFilterBags[] = {"", "Bag", "CarrierBag", "ShoulderBag", "None"};
using FilterBag = Named<kFilterBags>;
inline constexpr const char* kFilterUmbrellas[] = {"", "WithUmbrella", "NoUmbrella"};
using FilterUmbrella = Named<kFilterUmbrellas>;
inline constexpr const char* kFilterHats[] = {"", "WithHat", "WithHelmet", "NoHat"};
using FilterHat = Named<kFilterHats>;
inline constexpr const char* kFilterHairStyles[] = {"", "Long", "Short", "Ponytail", "Updo", "HeadCovered"};
using FilterHairStyle = Named<kFilterHairStyles>;
inline constexpr const char* kFilterAngles[] = {"", "Front", "Side", "Rear"};
using FilterAngle = Named<kFilterAngles>;
inline constexpr const char* kFilterBabies[] = {"", "Hold", "NoHold"};
using FilterBaby = Named<kFilterBabies>;
inline constexpr const char* kFilterCallings[] = {"", "Calling", "NoCall"};
using FilterCalling = Named<kFilterCallings>;
inline constexpr const char* kFilterAttachments[] = {"",           "Furniture", "Pendant", "TissueBox",
                                                     "PerfumeBox", "Danger",    "None",    "Card"};
using FilterAttachment = Named<kFilterAttachments>;
inline constexpr const char* kFilterVehicleTypes[] = {"",
                                                      "PassengerCar",
                                                      "LargeTrunk",
                                                      "MidTruck",
                                                      "MidPassengerCar",
                                                      "SaloonCar",
                                                      "Microbus",
                                                      "MicroTruck",
                                                      "SUV",
                                                      "SUVMPV",
                                                      "MPVPickup",
                                                      "MiniCarriage",
                                                      "TankCar",
                                                      "ConcreteMixerTruck",
                                                      "SuctionSewageTruck",
                                                      "NormalTankTrunk",
                                                      "Tractor",
                                                      "MachineshopTruck",
                                                      "DregsCar",
                                                      "Police",
                                                      "Ambulance",
                                                      "FireEngine",
                                                      "WateringCar",
                                                      "Taxi",
                                                      "PowerLotVehicle",
                                                      "SchoolBus",
                                                      "Bus",
                                                      "Escort",
                                                      "Other"};
using FilterVehicleType = Named<kFilterVehicleTypes>;
inline constexpr const char* kFilterNonMotorTypes[] = {
    "", "Bicycle", "VanTricycle", "Motorbike", "MannedConvertibleTricycle", "NoMannedConvertibleTricycle"};
using FilterNonMotorType = Named<kFilterNonMotorTypes>;
inline constexpr const char* kFilterBoatTypes[] = {"", "SandMiningShip"};
using FilterBoatType = Named<kFilterBoatTypes>;
using FilterPlateColor = Named<kPlateColors, 0, ZeroIsEmpty>;

template <class T, size_t N>
struct AttributeBlock  // values are sent only when enabled with 1
{
    int32_t nEnable;
    uint32_t nNum;
    T values[N];
};

struct AgeRangeDesc
{
    AgeGroup emType;
    uint32_t nLower, nUpper;
};

struct HumanFeatureFilter
{
    AttributeBlock<AgeGroup, 16> stuAge;
    const AgeRangeDesc* pstuAgeRanges;  // allocated by the caller, one for each value of stuAge; or null
    AttributeBlock<Sex, 2> stuSex;
    AttributeBlock<Emotion, 32> stuEmotion;
    AttributeBlock<int32_t, 16> stuGlasses;
    int32_t bHasGlasses;
    AttributeBlock<int32_t, 2> stuMask;
    AttributeBlock<FilterBeard, 2> stuBeard;
    AttributeBlock<SleeveType, 16> stuCoatType;
    AttributeBlock<DetailedColor, 32> stuCoatColor;
    AttributeBlock<FilterTrousers, 16> stuTrousersType;
    AttributeBlock<DetailedColor, 32> stuTrousersColor;
    AttributeBlock<FilterBag, 16> stuHasBag;
    AttributeBlock<FilterUmbrella, 2> stuHasUmbrella;
    AttributeBlock<YesOrNo, 2> stuRainCoat;
    AttributeBlock<FilterHat, 16> stuHasHat;
    AttributeBlock<DetailedColor, 32> stuHelmet;
    int32_t bHasHelmet;
    AttributeBlock<int32_t, 2> stuVest;
    AttributeBlock<FilterHairStyle, 16> stuHairStyle;
    AttributeBlock<FilterAngle, 16> stuAngle;
    AttributeBlock<FilterBaby, 2> stuHoldBaby;
};
void Fields(Io& io, HumanFeatureFilter& r);
inline constexpr auto PackHumanFeatureFilter = &WriteRecord<HumanFeatureFilter>;

struct VehicleFeatureFilter
{
    AttributeBlock<VehicleColorCode, 32> stuVehicleColor;
    AttributeBlock<int32_t, 256> stuBrand;
    AttributeBlock<FilterVehicleType, 64> stuVehicleType;
    AttributeBlock<FilterPlateColor, 16> stuPlateColor;
    AttributeBlock<FilterCalling, 2> stuCalling;
    AttributeBlock<SafeBeltState, 2> stuSafeBelt;
    AttributeBlock<FilterAttachment, 16> stuAttachment;
};
void Fields(Io& io, VehicleFeatureFilter& r);
inline constexpr auto PackVehicleFeatureFilter = &WriteRecord<VehicleFeatureFilter>;

struct NonMotorFeatureFilter
{
    AttributeBlock<VehicleColorCode, 32> stuNonMotorColor;
    int32_t nNumOfCyclingEnable;
    uint32_t nNumOfCycling;
    AttributeBlock<FilterNonMotorType, 32> stuCategory;
};
void Fields(Io& io, NonMotorFeatureFilter& r);
inline constexpr auto PackNonMotorFeatureFilter = &WriteRecord<NonMotorFeatureFilter>;

struct BoatFeatureFilter
{
    AttributeBlock<FilterBoatType, 64> stuBoatType;
};
void Fields(Io& io, BoatFeatureFilter& r);
inline constexpr auto PackBoatFeatureFilter = &WriteRecord<BoatFeatureFilter>;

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
void Fields(Io& io, RuleObjectFeatureFilter& r);
inline constexpr auto PackObjectFeatureFilter = &WriteRecord<RuleObjectFeatureFilter>;

struct RuleCompliance
{
    uint32_t nCompliantType;
    int32_t nCompliantEnable;
    RuleObjectFeatureFilter stuFormat;  // sent only when enabled with 1
};
void Fields(Io& io, RuleCompliance& r);
inline constexpr auto PackRuleCompliance = &WriteRecord<RuleCompliance>;

}  // namespace kt::rules
