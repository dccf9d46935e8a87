// Gloves, ladders, curtains, fences, signs and belts on electric sites.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

inline constexpr const char* kPlainCategories[] = {"", "General"};
using PlainCategory = Named<kPlainCategories>;

inline constexpr const char* kInsulationCategories[] = {"", "General", "Insulated"};
using InsulationCategory = Named<kInsulationCategories>;

inline constexpr const char* kFenceCategories[] = {"", "General", "Columnar", "Grid"};
using FenceCategory = Named<kFenceCategories>;

inline constexpr const char* kSignboardCategories[] = {"", "General", "Warning", "Nameplate"};
using SignboardCategory = Named<kSignboardCategories>;

template <class Category>
struct SiteObject
{
    uint32_t dwObjectID;
    Category emCategory;
    ClothesColor emColor;  // of a curtain
    WearType emWearType;   // of a belt
    Rect stuBoundingBox;
    ImageInfo stuImageData;
};
template <class Category>
void Fields(Io& io, SiteObject<Category>& r)
{
    io("ObjectID", r.dwObjectID)("Category", r.emCategory)("Color", r.emColor);
    io("WearType", r.emWearType)("BoundingBox", r.stuBoundingBox);
    io(KeyOf(io, "ImageData", "BeltImage"), r.stuImageData);
}

template <class Category>
struct ElectricSiteEvent : SmartEvent
{
    uint32_t dwRuleID;
    uint32_t dwSequence;
    SceneClass emClass;
    int32_t nObjectsNum;
    SiteObject<Category> stuObjects[32];
    ImageInfo stuSceneImage;
};
template <class Category>
void Fields(Io& io, ElectricSiteEvent<Category>& r)
{
    io("RuleID", r.dwRuleID)("Sequence", r.dwSequence)("Class", r.emClass);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", r.stuSceneImage);
}

using DEV_EVENT_ELECTRIC_GLOVE_DETECTION_INFO = ElectricSiteEvent<InsulationCategory>;
using DEV_EVENT_ELECTRIC_LADDER_DETECTION_INFO = ElectricSiteEvent<InsulationCategory>;
using DEV_EVENT_ELECTRIC_CURTAIN_DETECTION_INFO = ElectricSiteEvent<PlainCategory>;
using DEV_EVENT_ELECTRIC_FENCE_DETECTION_INFO = ElectricSiteEvent<FenceCategory>;
using DEV_EVENT_ELECTRIC_SIGNBOARD_DETECTION_INFO = ElectricSiteEvent<SignboardCategory>;
using DEV_EVENT_ELECTRIC_BELT_DETECTION_INFO = ElectricSiteEvent<PlainCategory>;

}  // namespace kt::smartevents
