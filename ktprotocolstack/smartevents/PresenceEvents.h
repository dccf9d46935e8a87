// Things and people that are where they should not be.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Vehicle.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_IVS_CLIMB_INFO : SmartEvent, WithGroup
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectLineNum;
    ShortPoint stuDetectLine[20];
    SceneClass emClass;
};
void Fields(Io& io, DEV_EVENT_IVS_CLIMB_INFO& r);

inline constexpr const char* kLeaveTriggerModes[] = {"",         "NoPerson", "Leave", "Static", "OutPersonLimit",
                                                     "NoMoving", "OnTable"};
using LeaveTriggerMode = Named<kLeaveTriggerModes>;

struct DEV_EVENT_LEAVE_DETECTION_INFO : SmartEvent, WithGroup
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    uint32_t dwPresetID;
    LeaveTriggerMode emTriggerMode;
    int32_t nState;
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
    char szUserName[32];
};
void Fields(Io& io, DEV_EVENT_LEAVE_DETECTION_INFO& r);

inline constexpr const char* kRiderMasks[] = {"", "Unwear", "Wear"};
using RiderMask = Named<kRiderMasks>;

inline constexpr const char* kNonMotorKinds[] = {"", "Tricycle", "Motorcycle"};
using NonMotorKind = Named<kNonMotorKinds>;

struct DEV_EVENT_NON_MOTOR_DETECT_INFO : SmartEvent
{
    SceneClass emClass;
    int32_t nOffset;
    int32_t nLength;
    int32_t nNumOfCycling;
    VehicleColorCode emNonMotorColor;
    Sex emSex;
    int32_t nAge;
    int32_t nHelmet;
    int32_t nCall;
    int32_t nHat;
    int32_t nBag;
    int32_t nCarrierBag;
    int32_t nUmbrella;
    int32_t nGlasses;
    RiderMask emMask;
    Emotion emEmotion;
    int32_t nUpClothes;
    int32_t nDownClothes;
    VehicleColorCode emUpperBodyColor;
    VehicleColorCode emLowerBodyColor;
    NonMotorKind emCategory;
};
void Fields(Io& io, DEV_EVENT_NON_MOTOR_DETECT_INFO& r);

struct ShopEvent : SmartEvent, WithUnsignedGroup
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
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
};
void Fields(Io& io, DEV_EVENT_SHOP_PRESENCE_INFO& r);

struct DEV_EVENT_WASTE_DUMPED_INFO : ShopEvent
{
};
void Fields(Io& io, DEV_EVENT_WASTE_DUMPED_INFO& r);

struct DEV_EVENT_SPILLED_MATERIAL_DETECTION_INFO : SmartEvent, WithUnsignedGroup
{
    EventObjectWithPerson stuObjects[100];
    int32_t nObjectsNum;
    ShortPoint stuDetectLine[20];
    int32_t nDetectLineNum;
    ShortPoint stuTrack[20];
    int32_t nTrackNum;
    LineCrossing emDirection;
    SceneClass emClass;
    uint32_t dwPresetID;
    char szEventLongID[52];
};
void Fields(Io& io, DEV_EVENT_SPILLED_MATERIAL_DETECTION_INFO& r);

}  // namespace kt::smartevents
