// Work, and what protects those who do it.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Vehicle.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_HELMET_DETECTION_INFO : SmartEvent, WithUnsignedGroup
{
    SceneClass emClass;
    uint32_t dwRuleID;
    int32_t nObjectID;
    int32_t nHelmetState;
    ImageBlock stuHumanImage;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_HELMET_DETECTION_INFO& r);

inline constexpr const char* kWorkActions[] = {"", "NoWorker", "SingleWorker", "NoRedVest"};
using WorkAction = Named<kWorkActions>;

inline constexpr const char* kWorkStatTypes[] = {
    "", "NoWorker", "SingleWorker", "NoWorkLeader", "HandDisinfection", "FootDip", "ShoesChange"};
using WorkStatType = Named<kWorkStatTypes>;

struct DEV_EVENT_WORK_STAT_DETECTION_INFO : SmartEvent
{
    SceneClass emClass;
    uint32_t dwRuleID;
    uint32_t dwObjectID;
    int32_t nActionNum;
    WorkAction emAction[32];
    ImageBlock stuSceneImage;
    WorkStatType emWorkState;
    Owned<EventObjectEx> pstuObjects;
    int32_t nObjectsNum;
};
void Fields(Io& io, DEV_EVENT_WORK_STAT_DETECTION_INFO& r);

struct WeighedFruit
{
    uint32_t dwSimilarity;
    int32_t nType;
};
void Fields(Io& io, WeighedFruit& r);

struct DEV_EVENT_WEIGHING_PLATFORM_DETECTION_INFO : SmartEvent
{
    SceneClass emClass;
    int32_t nPresetID;
    int32_t nCandidatesNum;
    WeighedFruit stuCandidates[100];
    ImageInfo stuImageInfo;
    ImageInfo stuFruitImage;
};
void Fields(Io& io, DEV_EVENT_WEIGHING_PLATFORM_DETECTION_INFO& r);

struct DEV_EVENT_DEPOSIT_DETECTION_INFO : SmartEvent, WithUnsignedGroup
{
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    char szRegionName[64];
    uint32_t dwStackThreshold;
    uint32_t dwGridState;
    ImageBlock stuImageInfo;
    ImageBlock stuDepositImageInfo;
    uint32_t dwOffset;
    uint32_t dwLength;
    int32_t nSceneType;
};
void Fields(Io& io, DEV_EVENT_DEPOSIT_DETECTION_INFO& r);

struct DEV_EVENT_DISTRESS_DETECTION_INFO : SmartEvent, WithGroupUnread
{
    SceneClass emClass;
    uint32_t dwSequence;
    uint32_t dwRuleID;
    KT_MSG_OBJECT stuObject;
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    uint32_t dwPresetID;
};
void Fields(Io& io, DEV_EVENT_DISTRESS_DETECTION_INFO& r);

struct LinkGroupEntry
{
    char szGroupID[128];
    char szFeatureName[128];
    uint32_t dwSimilarity;
    int32_t nSampleAttributes;
    char szGroupName[128];
};
void Fields(Io& io, LinkGroupEntry& r);

struct WornHelmet
{
    int32_t nHasHelmet;
    DetailedColor emHelmetColor;
    uint32_t dwHelmetFlag;
    int32_t nReportFlag;
    int32_t nHasLegalHat;
};
void Fields(Io& io, WornHelmet& r);

struct WornClothes
{
    int32_t nHasClothes;
    DetailedColor emClothesColor;
    int32_t nHasLegalClothes;
    int32_t nLinkGroupInfoNum;
    Owned<LinkGroupEntry> pstuLinkGroupInfo;
    DetailedColor emTrousersColor;
    int32_t nCutoutPolicy;
};
void Fields(Io& io, WornClothes& r);

struct WornPants
{
    int32_t nHasPants;
    DetailedColor emPantsColor;
};
void Fields(Io& io, WornPants& r);

struct WornHat
{
    int32_t nHasHat;
    int32_t nHasLegalHat;
};
void Fields(Io& io, WornHat& r);

struct WornMask
{
    int32_t nHasMask;
    int32_t nHasLegalMask;
};
void Fields(Io& io, WornMask& r);

struct WornApron
{
    int32_t nHasApron;
    int32_t nHasLegalApron;
};
void Fields(Io& io, WornApron& r);

struct WornGlove
{
    int32_t nHasGlove;
    int32_t nHasLegalGlove;
};
void Fields(Io& io, WornGlove& r);

struct WornBoot
{
    int32_t nHasBoot;
    int32_t nHasLegalBoot;
};
void Fields(Io& io, WornBoot& r);

struct WornCover
{
    int32_t nHasCover;
    int32_t nHasLegalCover;
};
void Fields(Io& io, WornCover& r);

struct WornProhelmet
{
    int32_t nHasHat;
    DetailedColor emHatColor;
};
void Fields(Io& io, WornProhelmet& r);

struct FireProofClothes
{
    int32_t nHasFireProofClothes;
    DetailedColor emFireProofClothesColor;
};
void Fields(Io& io, FireProofClothes& r);

struct WornGlasses
{
    int32_t nGlassesType;
    int32_t nGlassesLegalMask;
};
void Fields(Io& io, WornGlasses& r);

inline constexpr const char* kWorkEquipment[] = {
    "",           "Helmet",     "Clothes",       "WorkPants", "ProtectiveSuit",
    "ShoesCover", "SafetyRope", "NormalHat",     "Mask",      "Apron",
    "Glove",      "Boot",       "NoHat",         "Prohelmet", "FireProofClothes",
    "Uniform",    "Multimeter", "BreathingMask", "Glasses",   "Vest",
    "WristGuard", "SafetyShoes"};
using WorkEquipment = Named<kWorkEquipment>;

struct DEV_EVENT_WORK_CLOTHES_DETECTION_INFO : GroupedEvent
{
    SceneClass emClass;
    uint32_t dwRuleID;
    uint32_t dwObjectID;
    ImageBlock stuSceneImage;
    ImageBlock stuHumanImage;
    WornHelmet stuHelmet;
    WornClothes stuClothes;
    WornPants stuWorkPants;
    WornHat stuNormalHat;
    WornMask stuMask;
    WornApron stuApron;
    WornGlove stuGlove;
    WornBoot stuBoot;
    WornCover stuShoesCover;
    WornHat stuNoHat;
    WornProhelmet stuProhelmet;
    FireProofClothes stuFireProofClothes;
    WornGlasses stuGlasses;
    BOOL bHelmet, bClothes, bWorkPants, bNormalHat, bMask, bApron, bGlove, bBoot, bShoesCover, bNoHat, bProhelmet;
    BOOL bFireProofClothes, bGlasses, bBreathingMask, bProtectiveSuit, bUniform, bSafetyRope, bSafeBelt, bVest;
    BOOL bSafetyShoes, bWristGuard;  // these flags: whether the device sent that piece at all
    int32_t nAlarmType;
    char szSourceID[32];
    WorkEquipment emEquipment;
    Owned<EventObjectEx> pstuObjects;
    int32_t nObjectsNum;
    int32_t nHasLegalBreathingMask;
    int32_t nHasBreathingMask;
    int32_t nHasProtectiveSuit;
    DetailedColor emProtectiveSuitColor;
    int32_t nHasUniform;
    DetailedColor emUniformColor;
    int32_t nCompliantType;
    int32_t nHasSafeBelt;
    int32_t nHasLegalSafeBelt;
    int32_t nHasVest;
    int32_t nHasLegalVest;
    int32_t nHasSafetyShoes;
    int32_t nHasLegalSafetyShoes;
    int32_t nHasWristGuard;
    int32_t nHasLegalWristGuard;
    int32_t nLegalAlarmType;
};
void Fields(Io& io, DEV_EVENT_WORK_CLOTHES_DETECTION_INFO& r);

struct DEV_EVENT_FIRE_LINE_DETECTION_INFO : SmartEvent
{
    SceneClass emClass;
    uint32_t dwSequence;
    uint32_t dwRuleID;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[32];
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_FIRE_LINE_DETECTION_INFO& r);

struct LaneImage
{
    uint32_t dwOffset;
    uint32_t dwLength;
    int32_t nType;
};
void Fields(Io& io, LaneImage& r);

struct DEV_EVENT_OCCUPY_BUS_LANE_INFO : SmartEvent
{
    GpsInfo stuGPS;
    TrafficCarInfo stuTrafficCar;
    LaneImage stuImage[8];
    int32_t nOwnImageNum;
};
void Fields(Io& io, DEV_EVENT_OCCUPY_BUS_LANE_INFO& r);

}  // namespace kt::smartevents
