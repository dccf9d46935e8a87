// Things and people that are where they should not be.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_IVS_CLIMB_INFO : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    EventGroupInfo stuGroup;
    Resolution stuResolution;
    int32_t nDetectLineNum;
    ShortPoint stuDetectLine[20];
    uint8_t nAction;
    uint8_t nRepeat;
    uint32_t dwEventCount;
    int32_t emClass;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, DEV_EVENT_IVS_CLIMB_INFO& r);

struct DEV_EVENT_LEAVE_DETECTION_INFO : EventInfoHeader
{
    KT_MSG_OBJECT stuObject;
    EventGroupInfo stuGroup;
    Resolution stuResolution;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint8_t nAction;
    uint8_t nRepeat;
    int32_t emClass;
    uint32_t dwPresetID;
    int32_t emTriggerMode;
    int32_t nState;
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
    char szUserName[32];
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
};
void Fields(Io& io, DEV_EVENT_LEAVE_DETECTION_INFO& r);

struct DEV_EVENT_NON_MOTOR_DETECT_INFO
{
    int32_t nChannelID;
    uint32_t dwEventID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    int32_t emClass;
    uint32_t dwFlags;
    Resolution stuResolution;
    int32_t nOffset;
    int32_t nLength;
    int32_t nNumOfCycling;
    int32_t emNonMotorColor;
    int32_t emSex;
    int32_t nAge;
    int32_t nHelmet;
    int32_t nCall;
    int32_t nHat;
    int32_t nBag;
    int32_t nCarrierBag;
    int32_t nUmbrella;
    int32_t nGlasses;
    int32_t emMask;
    int32_t emEmotion;
    int32_t nUpClothes;
    int32_t nDownClothes;
    int32_t emUpperBodyColor;
    int32_t emLowerBodyColor;
    int32_t emCategory;
};
void Fields(Io& io, DEV_EVENT_NON_MOTOR_DETECT_INFO& r);

struct ShopEvent
{
    int32_t nChannelID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    GroupOrZeroUnsigned stuGroup;
    uint8_t nAction;
    uint8_t nRepeat;
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    uint32_t dwPresetID;
    char szPresetName[64];
    int32_t nLevel;
};
void Fields(Io& io, ShopEvent& r);

struct DEV_EVENT_SHOP_PRESENCE_INFO : ShopEvent
{
    char szShopAddress[256];
    uint32_t dwViolationDuration;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[200];
    char szSourceID[32];
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
};
void Fields(Io& io, DEV_EVENT_SHOP_PRESENCE_INFO& r);

struct DEV_EVENT_WASTE_DUMPED_INFO : ShopEvent
{
    int32_t nImageNum;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
};
void Fields(Io& io, DEV_EVENT_WASTE_DUMPED_INFO& r);

struct DEV_EVENT_SPILLED_MATERIAL_DETECTION_INFO
{
    int32_t nChannelID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    EventObjectWithPerson stuObjects[100];
    int32_t nObjectsNum;
    GroupOrZeroUnsigned stuGroup;
    ShortPoint stuDetectLine[20];
    int32_t nDetectLineNum;
    ShortPoint stuTrack[20];
    int32_t nTrackNum;
    uint8_t nAction;
    int32_t emDirection;
    int32_t nRepeat;
    uint32_t dwFlags;
    int32_t nSourceIndex;
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t emClass;
    uint32_t dwPresetID;
    char szEventLongID[52];
};
void Fields(Io& io, DEV_EVENT_SPILLED_MATERIAL_DETECTION_INFO& r);

}  // namespace kt::smartevents
