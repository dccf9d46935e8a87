// Gloves, ladders, curtains, fences, signs and belts on electric sites.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct SiteObject
{
    uint32_t dwObjectID;
    int32_t emCategory;
    ClothesColor emColor;
    WearType emWearType;
    Rect stuBoundingBox;
    ImageInfo stuImageData;
};
void Fields(Io& io, SiteObject& r);

struct DEV_EVENT_ELECTRIC_SITE_INFO : SmartEvent
{
    uint32_t dwRuleID;
    uint32_t dwSequence;
    SceneClass emClass;
    int32_t nObjectsNum;
    SiteObject stuObjects[32];
    ImageInfo stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_ELECTRIC_SITE_INFO& r);

}  // namespace kt::smartevents
