// Banners, conveyors, fish, cigarettes and rubbish.
#pragma once

#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct BannerDetectionEventInfo : SmartEvent, WithGroupOrZero
{
    SceneClass emClass;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[32];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nCount;
    int32_t nPresetID;
    char szEventLongID[52];
    BOOL bSceneImage;
    Owned<SCENE_IMAGE_INFO_EX> pstuSceneImage;
};
void Fields(Io& io, BannerDetectionEventInfo& r);
using DEV_EVENT_BANNER_DETECTION_INFO = BannerDetectionEventInfo;  // as the result of an analysis

struct FishStateDetectionEventInfo : GroupedEvent
{
    int32_t nObjectsNum;
    BreedAnimalObject stuObjects[8];
    ImageInfo stuSceneImage;
    uint32_t dwPresetID;
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
    char szUserName[32];
    uint32_t dwCurrentQuantity;
    uint32_t dwAssessmentQuantity;
    int32_t nType;
    uint32_t dwActualQuantity;
    int32_t nLowFish;
};
void Fields(Io& io, FishStateDetectionEventInfo& r);

struct ConveyorPassageEvent : SmartEvent
{
    char szClass[16];
    uint32_t dwRuleID;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[32];
    ImageInfo stuSceneImage;
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
};
void Fields(Io& io, ConveyorPassageEvent& r);

struct ConveyorNthToSthDetectionEventInfo : ConveyorPassageEvent
{
};

struct ConveyorSthToNthDetectionEventInfo : ConveyorPassageEvent
{
};

inline constexpr const char* kConveyorBeltStatusRuleTypes[] = {"", "SthToNth", "NthToSth", "MoveToStop", "StopToMove"};
using ConveyorBeltStatusRuleType = Named<kConveyorBeltStatusRuleTypes>;

struct ConveyorBeltStatusEventInfo : SmartEvent
{
    char szClass[16];
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    float fCoalData;
    int32_t nStatusType;
    uint32_t dwObjectStatusType;
    ImageInfo stuSceneImage;
    int32_t nRuleTypeNum;
    ConveyorBeltStatusRuleType emRuleType[16];
    uint32_t dwStatusTypeObjRst;
};
void Fields(Io& io, ConveyorBeltStatusEventInfo& r);

struct GarbagePlasticbagEventInfo : GroupedEvent
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[64];
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    uint32_t dwPresetID;
    char szPresetName[64];
    char szSourceID[32];
};
void Fields(Io& io, GarbagePlasticbagEventInfo& r);

struct AntiCounterfeitEventInfo : GroupedEvent
{
    uint32_t dwRuleID;
    uint32_t dwSequence;
    int32_t nFrameSequence;
    int32_t nDetectRegionNum;
    UIntPair stuDetectRegion[20];
    char szDirection[16];
    char szAction[16];
    ImageBlock stuSceneImage;
    KT_MSG_OBJECT stuObject;
    int32_t nMark;
    int32_t nSource;
    uint32_t dwEventSeq;
};
void Fields(Io& io, AntiCounterfeitEventInfo& r);

struct CigaretteCase
{
    char szCigaretteType[128];
    uint32_t dwCigaretteNum;
    uint8_t byReserved[1020];
};
void Fields(Io& io, CigaretteCase& r);

struct CigaretteCaseDetectionEventInfo : GroupedEvent
{
    SceneClass emClass;
    int32_t nCigaretteCaseNum;
    CigaretteCase stuCigaretteCase[50];
};
void Fields(Io& io, CigaretteCaseDetectionEventInfo& r);

}  // namespace kt::smartevents
