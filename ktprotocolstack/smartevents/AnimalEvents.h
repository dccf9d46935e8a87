// Animals, kitchens, muck trucks, and events that applications define.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Vehicle.h"
#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct ListedObject
{
    Rect stuBoundingBox;
    ShortPoint stuPoint;
    int32_t nObjectID;
    int32_t nObjectNumber;
};
void Fields(Io& io, ListedObject& r);

struct DEV_EVENT_ANIMAL_DETECTION_INFO : SmartEvent
{
    uint32_t dwRuleID;
    int32_t nSequence;
    uint32_t dwOffset;
    uint32_t dwLength;
    int32_t nIndexInData;
    uint32_t dwAnimalsAmount;  // as the device says; there is room for 32
    AnimalObject stuAnimalTypes[32];
    SceneClass emClass;
    AnimalScene emDetectionSceneType;
    int32_t nObjectListNum;
    ListedObject stuObjectList[64];
};
void Fields(Io& io, DEV_EVENT_ANIMAL_DETECTION_INFO& r);

struct DEV_EVENT_BREED_DETECTION_INFO : SmartEvent
{
    uint32_t dwRuleID;
    uint32_t dwSequence;
    SceneClass emClass;
    ImageInfo stuSceneImage;
    int32_t nObjectsNum;
    BreedAnimalObject stuObjects[64];
    double dbBreedStallTemp;
    uint32_t dwBreedStallNum;
};
void Fields(Io& io, DEV_EVENT_BREED_DETECTION_INFO& r);

struct DEV_EVENT_DREGS_UNCOVERED_DETECTION_INFO : SmartEvent
{
    SceneClass emClass;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    char szPlateNumber[64];
    Rect stuBoundingBox;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_DREGS_UNCOVERED_DETECTION_INFO& r);

struct DEV_EVENT_SMART_KITCHEN_CLOTHES_DETECTION_INFO : SmartEvent
{
    uint32_t dwRuleID;
    SceneClass emClass;
    char szClassAlias[16];
    ImageBlock stuHumanImage;
    ImageBlock stuSceneImage;
    ImageBlock stuFaceImage;
    uint32_t dwObjectID;
    int32_t nHasMask;
    int32_t nHasChefHat;
    int32_t nHasChefClothes;
    VehicleColorCode emChefClothesColor;
};
void Fields(Io& io, DEV_EVENT_SMART_KITCHEN_CLOTHES_DETECTION_INFO& r);

struct DEV_EVENT_KTOP_CUSTOM_INFO : SmartEvent
{
    int32_t nSource;
    char szAppName[128];
    char szAppVersion[64];
    char szCustomData[4096];
    char szClass[32];
};
void Fields(Io& io, DEV_EVENT_KTOP_CUSTOM_INFO& r);

}  // namespace kt::smartevents
