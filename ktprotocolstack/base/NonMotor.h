// Bicycles, motorcycles and tricycles with their riders.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Vehicle.h"

namespace kt {

// The 13 digits of a feature's version as a small number; 0: unknown.
inline constexpr NamedNumber kCategoryCodes[] = {
    {"1003001001001", 1},   {"1003001002001", 2},   {"1003001003001", 3},   {"1003001004001", 4},
    {"1003001001002", 31},  {"1003001002002", 32},  {"1003001003002", 33},  {"1003001004002", 34},
    {"1003001001003", 61},  {"1003001002003", 62},  {"1005000000001", 91},  {"1005001000001", 92},
    {"1006001000001", 93},  {"1005001001000", 94},  {"1006001001000", 95},  {"1007000000001", 121},
    {"1007000000002", 122}, {"1007001000001", 123}, {"1008001000001", 124}, {"1007001000002", 125},
    {"1008001000002", 126}, {"1102001005000", 151}, {"1102001008001", 152}, {"1102002001003", 153},
    {"1102002039006", 154}, {"1102002039007", 155}, {"1102002039008", 156}, {"1102000000239", 157},
    {"1102000000242", 158}, {"1102000000244", 159}, {"1102000000245", 160}, {"1204002004002", 181},
    {"1204002005007", 182}, {"1005001001001", 96},  {"1006001001001", 97},  {"2005001001003", 98},
    {"2006001001003", 99},  {"1003001009002", 39}};
using CategoryCode = Named<kCategoryCodes>;
void GetJsonCategoryCode(const Value& text, int32_t* code);

struct FeatureVector
{
    uint32_t dwOffset;
    uint32_t dwLength;
    BOOL bFeatureEnc;
    uint8_t byReserved[28];
};
void Fields(Io& io, FeatureVector& feature);

struct RiderInfo
{
    BOOL bFeatureValid;
    Sex emSex;
    int32_t nAge;
    int32_t nHelmet;
    int32_t nCall;
    int32_t nBag;
    int32_t nCarrierBag;
    int32_t nUmbrella;
    int32_t nGlasses;
    int32_t nMask;
    Emotion emEmotion;
    int32_t nUpClothes;
    int32_t nDownClothes;
    VehicleColorCode emUpperBodyColor;
    VehicleColorCode emLowerBodyColor;
    int32_t bFaceImage;
    ImageBlock stuFaceImage;
    uint8_t byReserved[44];
    int32_t bFaceAttributes;
    EventFaceAttributes stuFaceAttributes;
    uint8_t byReserved2[48];
    int32_t nHasHat;
    int32_t nCap;
    int32_t nHairStyle;
    FeatureVector stuFaceFeatureVector;
    CategoryCode nFaceFeatureVersion;
    FeatureVector stuHumanFeatureVector;
    CategoryCode nHumanFeatureVersion;
    uint32_t dwAgeConf;
    uint32_t dwUpColorConf;
    uint32_t dwDownColorConf;
    uint32_t dwUpTypeConf;
    uint32_t dwDownTypeConf;
    uint32_t dwHatTypeConf;
    uint32_t dwHairTypeConf;
    uint32_t dwUpperPattern;
    uint32_t dwUpClothesType;
    uint32_t dwUniformStyle;
    uint32_t dwRainCoat;
    int32_t nCoatStyle;
    int32_t nAgeSeg;
    uint32_t dwShoulderBag;
    uint32_t dwMessengerBag;
    int32_t bNewUpClothes;
    int32_t nNewUpClothes;
    int32_t bNewDownClothes;
    int32_t nNewDownClothes;
    uint8_t byReserved3[144];
};
void Fields(Io& io, RiderInfo& rider);

inline constexpr const char* kNonMotorPlateColors[] = {"Unknown", "Other", "Blue",  "Yellow",      "White",
                                                       "Black",   "Red",   "Green", "ShadowGreen", "YellowGreen"};
using NonMotorPlateColor = Named<kNonMotorPlateColors>;

struct PlateInfo
{
    char szText[128];
    Rect stuBoundingBox;
    Rect stuOriginalBoundingBox;
    ImageBlock stuPlateImage;
    uint8_t byReserved[508];
    NonMotorPlateColor emPlateColor;
};
void Fields(Io& io, PlateInfo& plate);

inline constexpr const char* kNonMotorObjectCategories[] = {"",
                                                            "Tricycle",
                                                            "Motorcycle",
                                                            "Non-Motor",
                                                            "Bicycle",
                                                            "DualTriWheelMotorcycle",
                                                            "LightMotorcycle",
                                                            "EmbassyMotorcycle",
                                                            "MarginalMotorcycle",
                                                            "AreaoutMotorcycle",
                                                            "ForeignMotorcycle",
                                                            "TrialMotorcycle",
                                                            "CoachMotorcycle",
                                                            "Passerby",
                                                            "VanTricycle",
                                                            "MannedConvertibleTricycle",
                                                            "NoMannedConvertibleTricycle",
                                                            "Electricbike",
                                                            "FourWheelerNonMotor",
                                                            "Scooter"};
using NonMotorObjectCategory = Named<kNonMotorObjectCategories>;

struct NonMotorObject
{
    int32_t nObjectID;
    NonMotorObjectCategory emCategory;
    LongRect stuBoundingBox;
    LongRect stuOriginalBoundingBox;
    uint32_t dwMainColor[4];
    VehicleColorCode emColor;
    int32_t bImage;
    ImageInfo stuImage;
    uint8_t byReserved[508];
    int32_t nNumOfCycling;  // may exceed the riders when the device lists none
    RiderInfo stuRiderList[16];
    ImageBlock stuSceneImage;
    uint8_t byReserved2[52];
    ImageBlock stuFaceSceneImage;
    uint8_t byReserved3[52];
    int32_t nNumOfFace;
    float fSpeed;
    FeatureVector stuFeatureVector;
    CategoryCode nFeatureVersion;
    PlateInfo stuPlate;
    uint8_t byReserved4[132];
    UShortPoint stuCenter;
    uint8_t byReserved5[44];
    uint32_t dwCategoryConf;
    char szFeatureVersion[32];
    int32_t nNonMotorAngle;
    int32_t nBasket;
    int32_t nStoragebox;
    uint32_t dwCompleteScore;
    uint32_t dwClarityScore;
    uint32_t dwStartSequence;
    uint32_t dwEndSequence;
    BOOL bIsErrorDetect;
    uint32_t dwImageLightType;
    uint32_t dwAbsScore;
    int32_t nRainShedType;  // -1: not given
    char szSerialUUID[22];
    uint32_t dwHumanFeatureExtractSingle;
    uint8_t byReserved6[2920];
};
static_assert(sizeof(NonMotorObject) == 14584);
void Fields(Io& io, NonMotorObject& object);

struct NonMotorInfo  // of a search result
{
    char szUID[64];
    Rect stuBoundingBox;
    uint32_t dwHelmet;
    char szCapColor[16];
    char szCategory[32];
    char szColor[16];
    uint32_t dwBasket;
    uint32_t dwStoragebox;
    uint32_t dwNumOfCycling;
    ObjectImageInfo stuImage;
};
void Fields(Io& io, NonMotorInfo& vehicle);

inline constexpr auto ParseNonMotorObject = &ParseRecord<NonMotorObject>;
inline constexpr auto ParseNonMotorInfo = &ParseRecord<NonMotorInfo>;

}  // namespace kt
