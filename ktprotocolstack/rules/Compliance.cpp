#include "ktprotocolstack/rules/Compliance.h"

#include <algorithm>

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Vehicle.h"

namespace kt::rules {

constexpr const char* kAges[] = {"", "Child", "Adult", "Elderly"};
constexpr const char* kBeards[] = {"", "None", "Beard"};
constexpr const char* kCoats[] = {"", "LongSleeve", "ShortSleeve"};
constexpr const char* kTrousers[] = {"", "ShortPants", "Pants", "Skirt"};
constexpr const char* kBags[] = {"", "Bag", "CarrierBag", "ShoulderBag", "None"};
constexpr const char* kUmbrellas[] = {"", "WithUmbrella", "NoUmbrella"};
constexpr const char* kHats[] = {"", "WithHat", "WithHelmet", "NoHat"};
constexpr const char* kHairStyles[] = {"", "Long", "Short", "Ponytail", "Updo", "HeadCovered"};
constexpr const char* kAngles[] = {"", "Front", "Side", "Rear"};
constexpr const char* kBabies[] = {"", "Hold", "NoHold"};
constexpr const char* kCallings[] = {"", "Calling", "NoCall"};
constexpr const char* kAttachments[] = {"",           "Furniture", "Pendant", "TissueBox",
                                        "PerfumeBox", "Danger",    "None",    "Card"};
constexpr const char* kVehicleTypes[] = {"",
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
constexpr const char* kCategories[] = {
    "", "Bicycle", "VanTricycle", "Motorbike", "MannedConvertibleTricycle", "NoMannedConvertibleTricycle"};
constexpr const char* kBoats[] = {"", "SandMiningShip"};
constexpr int64_t kEvery = INT64_MIN;  // no value is left out

struct NamesOf
{
    const char* const* names = nullptr;  // null: numbers travel
    int32_t size = 0;
    int64_t leftOut = 0;
};
template <size_t N>
static NamesOf From(const char* const (&names)[N], int64_t leftOut = 0)
{
    return {names, int32_t(N), leftOut};
}
static const char* NameIn(const NamesOf& names, int32_t value)
{
    return value > 0 && value < names.size ? names.names[value] : "";
}

// The values that are left out keep their places.
template <size_t N>
static Value& Pack(Value& feature, const FeatureList<N>& list, const NamesOf& names)
{
    feature["Enable"] = list.nEnable != 0;
    if (list.nEnable != 1) return feature;
    for (uint32_t i = 0; i < std::min<uint32_t>(list.nNum, N); ++i) {
        const int32_t value = list.nValues[i];
        if (value == names.leftOut) continue;
        feature["ShowList"][i] = names.names ? Value(NameIn(names, value)) : Value(value);
    }
    return feature;
}

void PackHumanFeatureFilter(Value& filter, const HumanFeatureFilter& r)
{
    Value& age = Pack(filter["Age"], r.stuAge, From(kAges));
    if (r.stuAge.nEnable == 1 && r.pstuAgeRanges) {
        for (uint32_t i = 0; i < std::min(r.stuAge.nNum, 16u); ++i) {
            const AgeRangeDesc& range = r.pstuAgeRanges[i];
            Value& desc = age["Desc"][i];
            desc["Name"] = NameIn(From(kAges), range.emType);
            desc["Range"][0] = range.nLower;
            desc["Range"][1] = range.nUpper;
        }
    }
    Pack(filter["Sex"], r.stuSex, From(kSexes));
    Pack(filter["Emotion"], r.stuEmotion, From(kEmotions));
    Value& glasses = Pack(filter["Glasses"], r.stuGlasses, {nullptr, 0, kEvery});
    if (r.stuGlasses.nEnable == 1) glasses["HasGlasses"] = r.bHasGlasses != 0;
    Pack(filter["Mask"], r.stuMask, {});
    Pack(filter["Beard"], r.stuBeard, From(kBeards));
    Pack(filter["CoatType"], r.stuCoatType, From(kCoats));
    Pack(filter["CoatColor"], r.stuCoatColor, From(kDetailedColors, kEvery));
    Pack(filter["TrousersType"], r.stuTrousersType, From(kTrousers));
    Pack(filter["TrousersColor"], r.stuTrousersColor, From(kDetailedColors, kEvery));
    Pack(filter["HasBag"], r.stuHasBag, From(kBags));
    Pack(filter["HasUmbrella"], r.stuHasUmbrella, From(kUmbrellas));
    Pack(filter["RainCoat"], r.stuRainCoat, From(kYesNo));
    Pack(filter["HasHat"], r.stuHasHat, From(kHats));
    Value& helmet = Pack(filter["Helmet"], r.stuHelmet, From(kDetailedColors, kEvery));
    if (r.stuHelmet.nEnable == 1) helmet["HasHelmet"] = r.bHasHelmet != 0;
    Pack(filter["Vest"], r.stuVest, {nullptr, 0, -1});
    Pack(filter["HairStyle"], r.stuHairStyle, From(kHairStyles));
    Pack(filter["Angle"], r.stuAngle, From(kAngles));
    Pack(filter["HoldBaby"], r.stuHoldBaby, From(kBabies));
}

void PackVehicleFeatureFilter(Value& filter, const VehicleFeatureFilter& r)
{
    Pack(filter["VehicleColor"], r.stuVehicleColor, From(kVehicleColorCodes));
    Pack(filter["Brand"], r.stuBrand, {nullptr, 0, kEvery});
    Pack(filter["VehicleType"], r.stuVehicleType, From(kVehicleTypes));
    Pack(filter["PlateColor"], r.stuPlateColor, From(kPlateColors, kEvery));
    Pack(filter["Calling"], r.stuCalling, From(kCallings));
    Pack(filter["SafeBelt"], r.stuSafeBelt, From(kSafeBeltStates));
    Pack(filter["Attachment"], r.stuAttachment, From(kAttachments));
}

void PackNonMotorFeatureFilter(Value& filter, const NonMotorFeatureFilter& r)
{
    Pack(filter["NonMotorColor"], r.stuNonMotorColor, From(kVehicleColorCodes));
    Value& cycling = filter["NumOfCycling"];
    cycling["Enable"] = r.nNumOfCyclingEnable != 0;
    if (r.nNumOfCyclingEnable == 1) cycling["ShowList"] = r.nNumOfCycling;
    Pack(filter["Category"], r.stuCategory, From(kCategories));
}

void PackBoatFeatureFilter(Value& filter, const BoatFeatureFilter& r)
{
    Pack(filter["BoatType"], r.stuBoatType, From(kBoats));
}

void PackObjectFeatureFilter(Value& format, const RuleObjectFeatureFilter& r)
{
    if (r.nHumanEnable == 1) PackHumanFeatureFilter(format["Human"], r.stuHuman);
    if (r.nVehicleEnable == 1) PackVehicleFeatureFilter(format["Vehicle"], r.stuVehicle);
    if (r.nNonMotorEnable == 1) PackNonMotorFeatureFilter(format["NonMotor"], r.stuNonMotor);
    PackBoatFeatureFilter(format["Boat"], r.stuBoat);
}

void PackRuleCompliance(Value& compliant, const RuleCompliance& r)
{
    compliant["CompliantType"] = r.nCompliantType;
    compliant["CompliantEnable"] = r.nCompliantEnable != 0;
    if (r.nCompliantEnable == 1) PackObjectFeatureFilter(compliant["CompliantFormat"], r.stuFormat);
}

}  // namespace kt::rules
