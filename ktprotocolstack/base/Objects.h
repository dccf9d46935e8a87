// The things that events, searches and analysis results report: people, vehicles, faces, plates, animals.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Pictures.h"
#include "ktprotocolstack/base/Time.h"

namespace kt {

struct ColorSimilar
{
    uint8_t byRed, byYellow, byGreen, byCyan, byBlue, byPurple, byBlack, byWhite;
};
void Fields(Io& io, ColorSimilar& similar);

inline constexpr const char* kObjectTimeTypes[] = {"Absolute", "Relative"};
using ObjectTimeType = Named<kObjectTimeTypes, 0, NoCase>;

// The detected objects have no gaps before 8-byte numbers. Their parts:
struct ObjectHead
{
    int32_t nObjectID;
    char szObjectType[128];
    int32_t nConfidence;
    ObjectAction emAction;
    LongRectAlign4 stuBoundingBox;
    ShortPoint stuCenter;
    int32_t nContourNum;
    ShortPoint stuContour[16];
    uint32_t dwMainColor;  // red is the highest byte; 0xFEFEFC00: unknown
    char szText[128];
};

struct ObjectBody
{
    PersonImageInfo stuImage;
    uint8_t bShotFrame;
    uint8_t bMainColor;
    uint8_t bLowerBodyColor;  // only with a person
    ObjectTimeType::Byte byTimeType;
    QX_DateTimeEx stuCurrentTimeStamp;
    QX_DateTimeEx stuStartTimeStamp;
    QX_DateTimeEx stuEndTimeStamp;
    LongRectAlign4 stuOriginalBoundingBox;
    LongRectAlign4 stuSignBoundingBox;
    uint32_t dwCurrentSequence;
    uint32_t dwBeginSequence;
    uint32_t dwEndSequence;
    QX_Int64Align4 nBeginFileOffset;
    QX_Int64Align4 nEndFileOffset;
    ColorSimilar stuColorSimilar;
    ColorSimilar stuUpperBodyColorSimilar;
    ColorSimilar stuLowerBodyColorSimilar;
    int32_t nRelativeID;
    char szSubText[20];
};

struct ObjectMark
{
    char szCategory[62];
    uint16_t wCarLogoIndex;
    uint16_t wSubBrand;
    uint8_t byReserved;
    uint8_t bImage;
};

struct ObjectCategory
{
    char szCategory[64];
    uint8_t byReserved[3];
    uint8_t bImage;
};

struct KT_MSG_OBJECT : ObjectHead, ObjectMark, ObjectBody
{
    uint16_t wBrandYear;
};
void Fields(Io& io, KT_MSG_OBJECT& object);

// The first base of a versioned record that has others.
template <class Record>
struct WithSize
{
    uint32_t dwSize = sizeof(Record);
};

struct ObjectWithPerson : ObjectHead, ObjectCategory, ObjectBody
{
    int32_t nStature;
    SidewaysDirection emDirection;
    uint32_t dwLowerBodyColor;
};

struct EventObjectWithPerson : WithSize<EventObjectWithPerson>, ObjectWithPerson
{
};
void Fields(Io& io, EventObjectWithPerson& object);

struct EventObjectEx : WithSize<EventObjectEx>, ObjectWithPerson
{
    int32_t nSynopsisSpeed;
    int32_t nSynopsisSize;
    int32_t bSynopsisDirection;
    ShortPoint stuSynopsisStart;
    ShortPoint stuSynopsisEnd;
    char szSerialUUID[22];
    int32_t nCategoryType;  // one above the device's number, 0: not given
    char szInductiveVehicleType[32];
    char szTextDirection[32];
    uint8_t byReserved2[1956];
};
void Fields(Io& io, EventObjectEx& object);

struct GeObject  // of general events
{
    uint32_t dwObjectID;
    uint32_t dwTypeIndex;
    char szTypeName[32];
    uint32_t dwConfidence;
    ObjectAction emAction;
    Rect stuBoundingBox;
    Rect stuOriginalBoundingBox;
    ShortPoint stuCenter;
    int32_t bMainColor;
    uint8_t byMainColor[4];
    int32_t nImageOffset;
    int32_t nImageLength;
    int32_t nImageWidth;
    int32_t nImageHeight;
    char szImageFilePath[260];
    QX_DateTimeEx stuCurrentTimeStamp;
    uint8_t byReserved[1024];
};
void Fields(Io& io, GeObject& object);

inline constexpr const char* kAnimalCategories[] = {"Unknown",          "Pig", "Cat", "Dog", "Bird", "GoldenMonkey",
                                                    "BlackBeckedCrane", "Rat"};
using AnimalCategory = Named<kAnimalCategories>;

struct AnimalObject
{
    uint32_t dwObjectID;
    AnimalCategory emCategory;
    Rect stuBoundingBox;
    uint32_t dwObjectWeight;
    ImageInfo stuImage;
    uint8_t byReserved[504];
    uint32_t dwMotionStatus;
    uint32_t dwInoutRegion;
    uint32_t dwResultType;
    uint8_t byReserved2[1024];
};
static_assert(sizeof(AnimalObject) == 1848);
void Fields(Io& io, AnimalObject& object);

struct TypedObject
{
    uint32_t dwObjectID;
    DetectedObject emObjectType;
    Rect stuBoundingBox;
    ShortPoint stuCenter;
};
void Fields(Io& io, TypedObject& object);

struct ScoredObject
{
    int32_t nObjectID;
    char szObjectType[128];
    LongRect stuBoundingBox;
    ShortPoint stuCenter;
    int32_t nSequence;
    int32_t nScore;
    uint8_t byReserved[516];
};
void Fields(Io& io, ScoredObject& object);

struct ObjectBoxes
{
    uint32_t dwObjectID;
    uint32_t dwRelativeID;
    char szObjectType[128];
    Rect stuBoundingBox;
    Rect stuOriginalBoundingBox;
};
void Fields(Io& io, ObjectBoxes& boxes);

struct BelongBox
{
    UShortPoint stuBelongBox[4];
    char szBoxInfo[64];
    UShortPoint stuPoint;
};
void Fields(Io& io, BelongBox& box);

struct SourceEventInfo  // the event that a linked one came from
{
    char szSrcEvent[32];
    QX_DateTimeEx stuSrcTime;
    int32_t nSrcChannel;
};
void Fields(Io& io, SourceEventInfo& event);

int ParseEventObject(const Value& value, KT_MSG_OBJECT* object);  // these two: 0, or -1 without a record
int ParseEventObjectWithPerson(const Value& value, EventObjectWithPerson* object);
inline constexpr auto ParseEventObjectEx = &ParseRecord<EventObjectEx>;
inline constexpr auto ParseGeObject = &ParseRecord<GeObject>;
inline constexpr auto ParseAnimalObject = &ParseRecord<AnimalObject>;
inline constexpr auto ParseTypedObject = &ParseRecord<TypedObject>;
inline constexpr auto ParseScoredObject = &ParseRecord<ScoredObject>;
inline constexpr auto ParseObjectBoxes = &ParseRecord<ObjectBoxes>;
inline constexpr auto ParseBelongBox = &ParseRecord<BelongBox>;
inline constexpr auto ParseSourceEvent = &ParseRecord<SourceEventInfo>;

}  // namespace kt
