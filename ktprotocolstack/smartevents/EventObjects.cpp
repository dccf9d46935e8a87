#include "ktprotocolstack/smartevents/EventObjects.h"

namespace kt::smartevents {
namespace {

constexpr const char* kBreeds[] = {"", "Pig"};

}  // namespace

void Fields(Io& io, BreedAnimalObject& animal)
{
    io("ObjectID", animal.dwObjectID)("ObjectWeight", animal.dwObjectWeight);
    io("Category", Names{animal.emCategory, kBreeds})("BoundingBox", animal.stuBoundingBox);
    io("ImageData", animal.stuImage)("MotionStatus", animal.dwMotionStatus)("InoutRegion", animal.dwInoutRegion);
    io("ResultType", animal.dwResultType);
}

}  // namespace kt::smartevents
