// Objects that only some events have.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/base/Vehicle.h"

namespace kt::smartevents {

inline constexpr const char* kLivestock[] = {"", "Pig"};
using Livestock = Named<kLivestock>;

struct BreedAnimalObject
{
    uint32_t dwObjectID;
    Livestock emCategory;
    Rect stuBoundingBox;
    uint32_t dwObjectWeight;
    ImageInfo stuImage;
    uint8_t byReserved[496];
    uint32_t dwMotionStatus;
    uint32_t dwInoutRegion;
    uint32_t dwResultType;
    uint8_t byReserved2[1024];
};
static_assert(sizeof(BreedAnimalObject) == 1840);
void Fields(Io& io, BreedAnimalObject& animal);

struct BoatObject
{
    uint32_t dwObjectID;
    int32_t nDistance;
    uint32_t dwHeight;
    uint32_t dwWidth;
    uint32_t dwSpeed;
    ObjectAction emAction;
    Rect stuBoundingBox;
    Rect stuOriginalBoundingBox;
    int32_t nDirection;
    char szBoatCode[64];
    uint32_t dwBoatType;
};
void Fields(Io& io, BoatObject& boat);

struct LinkInfo  // the object that another camera handed over
{
    uint32_t dwLinkObjectID;
    uint32_t dwLinkEventID;
    uint32_t dwSpeedValue;
    uint32_t dwAlarmType;
    uint32_t dwLongitude;
    uint32_t dwLatitude;
    uint32_t dwDistance;
    char szObjectType[16];
    QX_DateTimeEx stuLinkRealUTC;
    char szLinkTargetUUID[32];
};
void Fields(Io& io, LinkInfo& link);

struct SpeedLimit  // travels as [lower, upper]
{
    int32_t nUpper;
    int32_t nLower;
};
void Convert(Io& at, SpeedLimit& limit);

struct FrontBackPlateInfo
{
    char szFrontPlateNumber[32];
    PlateColor emFrontPlateColor;
    char szBackPlateNumber[32];
    PlateColor emBackPlateColor;
};
void Fields(Io& io, FrontBackPlateInfo& plates);

inline constexpr auto ParsePlateInfo = &ParseRecord<FrontBackPlateInfo>;
inline constexpr auto ParseBreedAnimalObject = &ParseRecord<BreedAnimalObject>;

}  // namespace kt::smartevents
