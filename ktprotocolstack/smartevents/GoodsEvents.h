// Banners, conveyors, fish, cigarettes and rubbish.
#pragma once

#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct BannerDetectionEventInfo
{
    int32_t nChannelID;
    uint32_t dwEventID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    int32_t nAction;
    int32_t emClass;
    GroupOrZero stuGroup;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[32];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nCount;
    int32_t nPresetID;
    char szEventLongID[52];
    uint8_t byReserved[84];
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
    BOOL bSceneImage;
    Owned<SCENE_IMAGE_INFO_EX> pstuSceneImage;
    uint8_t byReserved2[1008];
};
void Fields(Io& io, BannerDetectionEventInfo& r);

struct FishStateDetectionEventInfo : ActionHeader
{
    char szName[128];
    char szClass[16];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    QX_DateTimeEx stuUTC;
    double dbPTS;
    uint32_t dwEventID;
    int32_t nObjectsNum;
    BreedAnimalObject stuObjects[8];
    ImageInfo stuSceneImage;
    uint8_t byReserved[504];
    uint32_t dwPresetID;
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
    char szUserName[32];
    uint32_t dwCurrentQuantity;
    uint32_t dwAssessmentQuantity;
    int32_t nType;
    uint32_t dwActualQuantity;
    int32_t nLowFish;
    uint8_t byReserved2[1020];
};
void Fields(Io& io, FishStateDetectionEventInfo& r);

struct ConveyorNthToSthDetectionEventInfo : ActionHeader
{
    char szName[128];
    char szClass[16];
    uint32_t dwEventID;
    QX_DateTimeEx stuUTC;
    double dbPTS;
    uint32_t dwRuleID;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[32];
    ImageInfo stuSceneImage;
    uint8_t byReserved[504];
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    uint8_t byReserved2[1020];
};
void Fields(Io& io, ConveyorNthToSthDetectionEventInfo& r);

struct ConveyorSthToNthDetectionEventInfo : ActionHeader
{
    char szName[128];
    char szClass[16];
    QX_DateTimeEx stuUTC;
    double dbPTS;
    uint32_t dwRuleID;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[32];
    ImageInfo stuSceneImage;
    uint8_t byReserved[504];
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    uint8_t byReserved2[1028];
};
void Fields(Io& io, ConveyorSthToNthDetectionEventInfo& r);

struct ConveyorBeltStatusEventInfo : ActionHeader
{
    char szName[128];
    char szClass[16];
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    float fCoalData;
    int32_t nStatusType;
    uint32_t dwObjectStatusType;
    ImageInfo stuSceneImage;
    uint8_t byReserved[504];
    int32_t nRuleTypeNum;
    int32_t emRuleType[16];
    uint32_t dwStatusTypeObjRst;
    uint8_t byReserved2[1020];
};
void Fields(Io& io, ConveyorBeltStatusEventInfo& r);

struct GarbagePlasticbagEventInfo : ActionHeader
{
    char szName[128];
    char szClass[16];
    QX_DateTimeEx stuUTC;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    double dbPTS;
    uint32_t dwEventID;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[64];
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    uint32_t dwPresetID;
    char szPresetName[64];
    char szSourceID[32];
    uint8_t byReserved[1024];
};
void Fields(Io& io, GarbagePlasticbagEventInfo& r);

struct AntiCounterfeitEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    char szClass[16];
    uint32_t dwRuleID;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    int32_t nUTCMS;
    uint32_t dwEventID;
    uint32_t dwSequence;
    int32_t nFrameSequence;
    int32_t nDetectRegionNum;
    UIntPair stuDetectRegion[20];
    char szDirection[16];
    char szAction[16];
    ImageBlock stuSceneImage;
    uint8_t byReserved[52];
    KT_MSG_OBJECT stuObject;
    int32_t nMark;
    int32_t nSource;
    uint32_t dwEventSeq;
    uint8_t byReserved2[1024];
};
void Fields(Io& io, AntiCounterfeitEventInfo& r);

struct CigaretteCase
{
    char szCigaretteType[128];
    uint32_t dwCigaretteNum;
    uint8_t byReserved[1020];
};
void Fields(Io& io, CigaretteCase& r);

struct CigaretteCaseDetectionEventInfo : ActionHeader
{
    QX_DateTimeEx stuUTC;
    char szName[128];
    double dbPTS;
    int32_t emClass;
    int32_t nUTCMS;
    uint32_t dwEventID;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    int32_t nCigaretteCaseNum;
    CigaretteCase stuCigaretteCase[50];
    uint8_t byReserved[1028];
};
void Fields(Io& io, CigaretteCaseDetectionEventInfo& r);

}  // namespace kt::smartevents
