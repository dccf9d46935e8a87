// Things that only some events tell of.
#pragma once

#include "ktprotocolstack/base/Objects.h"

namespace kt::smartevents {

struct BreedAnimalObject
{
    uint32_t dwObjectID;
    int32_t emCategory;  // 1: pig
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

inline constexpr auto ParseBreedAnimalObject = &ReadInto<BreedAnimalObject>;

}  // namespace kt::smartevents
