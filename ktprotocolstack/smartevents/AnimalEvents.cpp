/*
 * Converts the records of animal, breed, dregs and kitchen clothes detection and of custom
 * applications between structs and messages. The Fields overloads flatten nested objects such as
 * "SceneImage" or "Vehicle" where the record has no struct for them. kRows connects the event
 * names with the records, and analysis results use the kitchen record too.
 */
#include "ktprotocolstack/smartevents/AnimalEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {
void Fields(Io& io, ListedObject& r)
{
    io("BoundingBox", r.stuBoundingBox)("Point", r.stuPoint)("ObjectID", r.nObjectID);
    io("ObjectNumber", r.nObjectNumber);
}

void Fields(Io& io, DEV_EVENT_ANIMAL_DETECTION_INFO& r)
{
    io("RuleID", r.dwRuleID)("Sequence", r.nSequence);
    // -1 marks a missing index, because 0 is a valid one.
    io.At("SceneImage")("Offset", r.dwOffset)("Length", r.dwLength)("IndexInData", Default{r.nIndexInData, -1});
    Io statistics = io.At("ObjectsStatistics");
    // The amount has to be converted before the loop below, which takes its bound from it.
    statistics("AnimalsAmount", r.dwAnimalsAmount);
    Io animals = statistics.At("AnimalTypes");
    // Stops at the end of the array, but dwAnimalsAmount keeps the number sent. Code that walks
    // stuAnimalTypes must apply the same limit.
    for (uint32_t i = 0; i < r.dwAnimalsAmount && i < std::size(r.stuAnimalTypes); ++i) {
        Io animal = animals.Element(i);
        Convert(animal, r.stuAnimalTypes[i]);
    }
    io("Class", r.emClass);
    io("DetectionSceneType", r.emDetectionSceneType);
    io("ObjectList", List{r.nObjectListNum, r.stuObjectList});
}

void Fields(Io& io, DEV_EVENT_BREED_DETECTION_INFO& r)
{
    io("RuleID", r.dwRuleID)("Sequence", r.dwSequence)("Class", r.emClass);
    io("SceneImage", r.stuSceneImage)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("BreedStallTemp", r.dbBreedStallTemp)("BreedStallNum", r.dwBreedStallNum);
}

void Fields(Io& io, DEV_EVENT_DREGS_UNCOVERED_DETECTION_INFO& r)
{
    io("Class", r.emClass)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    // Plate and box belong to the vehicle in the message but sit directly in the record.
    io.At("Vehicle")("PlateNumber", r.szPlateNumber)("BoundingBox", r.stuBoundingBox);
    io("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_SMART_KITCHEN_CLOTHES_DETECTION_INFO& r)
{
    io("RuleID", r.dwRuleID)("Class", r.emClass)("ClassAlias", r.szClassAlias);
    io("HumanImage", r.stuHumanImage)("SceneImage", r.stuSceneImage)("FaceImage", r.stuFaceImage);
    // The fallback 0 is also a valid number here, so a value outside 0 to 2 can't be told from a
    // sent 0.
    io("ObjectID", r.dwObjectID)("HasMask", Range{r.nHasMask, 0, 2, 0})("HasChefHat", Range{r.nHasChefHat, 0, 2, 0});
    io("HasChefClothes", Range{r.nHasChefClothes, 0, 2, 0});
    io("ChefClothesColor", r.emChefClothesColor);
}

void Fields(Io& io, DEV_EVENT_KTOP_CUSTOM_INFO& r)
{
    io("SourceIndex", r.nSource);
    io.At("AppInfo")("AppName", r.szAppName)("AppVersion", r.szAppVersion);
    io("CustomData", r.szCustomData)("Class", r.szClass);
}

// "KtopCustom" and "KtopCustomOnce" share one record, so a change to its Fields affects both
// events.
static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_ANIMAL_DETECTION_INFO>("AnimalDetection"),
    EventOf<DEV_EVENT_BREED_DETECTION_INFO>("BreedDetection"),
    EventOf<DEV_EVENT_DREGS_UNCOVERED_DETECTION_INFO>("DregsUncoveredDetection"),
    EventOf<DEV_EVENT_SMART_KITCHEN_CLOTHES_DETECTION_INFO>("SmartKitchenClothesDetection"),
    EventOf<DEV_EVENT_KTOP_CUSTOM_INFO>("KtopCustom"),
    EventOf<DEV_EVENT_KTOP_CUSTOM_INFO>("KtopCustomOnce"),
};
const std::span<const EventRow> kAnimalEvents = kRows;

}  // namespace kt::smartevents
