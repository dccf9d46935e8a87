// What analysis finds out about a face, a body or their clothes.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Pictures.h"
#include "ktprotocolstack/base/Time.h"

namespace kt {

inline constexpr const char* kFoundSexes[] = {"", "Man", "Woman"};  // in search results
using FoundSex = Named<kFoundSexes>;
inline constexpr const char* kEmotions[] = {"",         "Normal",  "Smile", "Anger", "Sadness",  "Disgust", "Fear",
                                            "Surprise", "Neutral", "Laugh", "Happy", "Confused", "Scream",  "Calmness"};
using Emotion = Named<kEmotions>;
inline constexpr const char* kClothesColors[] = {"",     "White", "Orange", "Pink",   "Black", "Red",  "Yellow",
                                                 "Gray", "Blue",  "Green",  "Purple", "Brown", "Other"};
using ClothesColor = Named<kClothesColors>;
inline constexpr const char* kEventClothesColors[] = {
    "", "White", "Orange", "Pink", "Black", "Red", "Yellow", "Gray", "Blue", "Green", "Purple", "Brown", "Darkorange"};
using EventClothesColor = Named<kEventClothesColors>;
inline constexpr const char* kDetailedColors[] = {
    "",           "White",       "Orange",      "Pink",      "Black",       "Red",   "Yellow",    "Gray",
    "Blue",       "Green",       "Purple",      "Brown",     "Darkorange",  "Other", "Silver",    "Darkviolet",
    "Maroon",     "Dimgray",     "Whitesmoke",  "Mistyrose", "Tomato",      "Olive", "Gold",      "Darkolivegreen",
    "Chartreuse", "Greenyellow", "Forestgreen", "Seagreen",  "Deepskyblue", "Cyan",  "Lightgreen"};
using DetailedColor = Named<kDetailedColors>;

struct EventFaceAttributes
{
    Sex emSex;
    int32_t nAge;
    uint32_t dwReserved;
    int32_t nEye;  // eye, mouth, mask and beard: one above the device's number, 0: not given
    int32_t nMouth;
    int32_t nMask;
    int32_t nBeard;
    int32_t nAttractive;
    int32_t nGlass;
    Emotion emEmotion;
    LongRect stuBoundingBox;
    uint32_t dwReserved2;
    int32_t nStrabismus;
    int32_t nAngle[3];  // 180: not given
    UShortPoint stuCenter;
};
void Fields(Io& io, EventFaceAttributes& face);

struct FoundFaceAttributes
{
    FoundSex emSex;
    int32_t nAge;
    int32_t nGlasses;
    int32_t nBeard;  // as in events
    uint32_t dwReserved;
    int32_t nMask;     // as in events
    int32_t nEmotion;  // one above the device's number; 1: not given, or 0
    DateTimeMs stuSnapTime;
    uint8_t byReserved[8];
    int32_t nLiveness;
};
void Fields(Io& io, FoundFaceAttributes& face);

struct HumanAttributes
{
    FoundSex emSex;
    int32_t nAgeGroup;
    int32_t nCoatType;
    int32_t nTrousersType;
    int32_t nAngle;
    int32_t nUpperPattern;
    ClothesColor emTrousersColor;
    int32_t nUmbrella;
    ClothesColor emUmbrellaColor;
    int32_t nHold;
    int32_t nTrousersPattern;
    int32_t nHatType;
    ClothesColor emHatColor;
    int32_t nUpperType;
    ClothesColor emCoatColor;
    int32_t nHairStyle;
    ClothesColor emHairColor;
    int32_t nShoesType;
    ClothesColor emShoesColor;
    int32_t nBag;
    ClothesColor emBagColor;
    int32_t nMask;
    ClothesColor emMaskColor;
    DateTimeMs stuSnapTime;
};
void Fields(Io& io, HumanAttributes& human);

struct HumanAttributesExtra
{
    int32_t nRainCoat;
    EventClothesColor emMaskColor;
    int32_t nQeScore;
    int32_t nIntegrality;
    int32_t nExtRecordSource;  // -1: unknown
    DetailedColor emCapColor;
    int32_t nUniformStyle;
    int32_t nHumanClarity;
    int32_t nHumanCompleteScore;
    BOOL bIsRelatedFace;
    int32_t nCoatStyle;
    int32_t nShoesType;
    DetailedColor emShoesColor;
    int32_t nAgeSeg;
    int32_t nMask;  // -1: not given
};
void Fields(Io& io, HumanAttributesExtra& human);

struct HumanAttributesEx
{
    EventClothesColor emCoatColor;
    int32_t nCoatType;
    EventClothesColor emTrousersColor;
    int32_t nTrousersType;
    int32_t nHasHat;
    int32_t nHasBag;
    Rect stuBoundingBox;
    int32_t nAge;
    FoundSex emSex;
    int32_t nAngle;
    int32_t nHasUmbrella;
    int32_t nBag;
    int32_t nUpperPattern;
    int32_t nHairStyle;
    int32_t nCap;
    UShortPoint stuCenter;
    int32_t nHasVest;
    int32_t nHasBadge;
    int32_t nHasBabyCarriage;
    int32_t nIsErrorDetect;  // -1: unknown; likewise the next two
    int32_t nHasHead;
    int32_t nHasDownBody;
    int32_t nAngleConf;
    int32_t nUpColorConf;
    int32_t nDownColorConf;
    int32_t nGenderConf;
    int32_t nAgeConf;
    int32_t nHatTypeConf;
    int32_t nUpTypeConf;
    int32_t nDownTypeConf;
    int32_t nHairTypeConf;
    int32_t nHasHeadConf;
    int32_t nHasDownBodyConf;
    int32_t nUniformStyleConf;
    uint8_t byCoatTypeSent;
};
void Fields(Io& io, HumanAttributesEx& human);

struct HumanInfo  // of a matched face
{
    EventClothesColor emCoatColor;
    int32_t nCoatType;
    EventClothesColor emTrousersColor;
    int32_t nTrousersType;
    int32_t nHasHat;
    int32_t nHasBag;
    Rect stuBoundingBox;
    uint32_t dwAge;
    FoundSex emSex;
    uint32_t dwAngle;
    uint32_t dwHasUmbrella;
    uint32_t dwBag;
    uint32_t dwUpperPattern;
    uint32_t dwHairStyle;
    uint32_t dwCap;
    uint32_t dwBackBag;
    uint32_t dwCarrierBag;
    uint32_t dwShoulderBag;
    uint32_t dwMessengerBag;
    HumanImageInfo stuImage;
    HumanImageInfo stuFaceImage;
};
static_assert(sizeof(HumanInfo) == 632);
void Fields(Io& io, HumanInfo& human);

inline constexpr auto ParseEventFaceAttributes = &ParseRecord<EventFaceAttributes>;
inline constexpr auto ParseFaceAttributes = &ParseRecord<FoundFaceAttributes>;
inline constexpr auto ParseHumanAttributes = &ParseRecord<HumanAttributes>;
inline constexpr auto ParseHumanAttributesExtra = &ParseRecord<HumanAttributesExtra>;
inline constexpr auto ParseHumanAttributesEx = &ParseRecord<HumanAttributesEx>;
inline constexpr auto ParseHumanInfo = &ParseRecord<HumanInfo>;

}  // namespace kt
