// Dustbins and bags, delivery windows, doors, changes, and how many people or things there are.
#pragma once

#include "ktprotocolstack/smartevents/EventObjects.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_DUSTBIN_RETREAT_INFO : GroupedEvent
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[64];
    UShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    uint32_t dwPresetID;
    char szPresetName[64];
    uint32_t dwViolationDuration;
    uint32_t dwPictureType;
    char szSourceID[32];
    uint32_t dwRuleId;
    char szRuleName[128];
    int32_t nAlarmType;
};
void Fields(Io& io, DEV_EVENT_DUSTBIN_RETREAT_INFO& r);

struct DEV_EVENT_WASTE_MIXED_INVEST_INFO : GroupedEvent
{
    uint32_t dwRuleId;
    uint32_t dwPresetID;
    char szPresetName[64];
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[64];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    char szSourceID[32];
    char szRuleName[128];
    uint32_t dwViolationDuration;
};
void Fields(Io& io, DEV_EVENT_WASTE_MIXED_INVEST_INFO& r);
using DEV_EVENT_PERSON_CARRY_TRASH_BAG_INFO = DEV_EVENT_WASTE_MIXED_INVEST_INFO;
using DEV_EVENT_UNBROKEN_TRASH_BAG_INFO = DEV_EVENT_WASTE_MIXED_INVEST_INFO;

struct DEV_EVENT_PASS_WINDOW_DELIVERY_INFO : GroupedEvent
{
    uint32_t dwRuleID;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[128];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nDeliveryRegionNum;
    ShortPoint stuDeliveryRegion[20];
    int32_t nIndexInData;
};
void Fields(Io& io, DEV_EVENT_PASS_WINDOW_DELIVERY_INFO& r);

struct DEV_EVENT_DOOR_STATE_DETECTION_INFO : GroupedEvent
{
    int32_t nRuleId;
    uint32_t dwPresetID;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    ImageBlock stuSceneImage;
    char szAlarmType[32];
    QX_WeekSchedule stuDSTimeSection;
    QX_WeekSchedule stuODTimeSection;
    uint32_t dwDoorState;
    uint32_t dwLongTime;
    Owned<KT_MSG_OBJECT> pstuObjects;
    int32_t nObjectsNum;
};
void Fields(Io& io, DEV_EVENT_DOOR_STATE_DETECTION_INFO& r);

struct DEV_EVENT_CHANGE_DETECTION_INFO : GroupedEvent
{
    Owned<KT_MSG_OBJECT> pstuObjects;
    int32_t nObjectsNum;
};
void Fields(Io& io, DEV_EVENT_CHANGE_DETECTION_INFO& r);

struct DEV_EVENT_DROP_DETECTION_INFO : GroupedEvent
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[128];
    int32_t nIndexInData;
};
void Fields(Io& io, DEV_EVENT_DROP_DETECTION_INFO& r);

struct CountingRegion
{
    int32_t nDetectRegionNum;
    UShortPoint stuDetectRegion[20];
};
void Fields(Io& io, CountingRegion& r);

struct DEV_EVENT_MULTI_MAN_NUM_DETECTION_INFO : SmartEvent
{
    char szClass[16];
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[128];
    Owned<CountingRegion> pstuInfo;
    int32_t nInfoNum;
};
void Fields(Io& io, DEV_EVENT_MULTI_MAN_NUM_DETECTION_INFO& r);

struct DEV_EVENT_OBJECT_QUANTITY_DETECTION_INFO : SmartEvent
{
    char szClass[16];
    KT_MSG_OBJECT stuObjects[128];
    int32_t nObjectsNum;
    int32_t nDetectRegionNum;
    UIntPair stuDetectRegion[20];
};
void Fields(Io& io, DEV_EVENT_OBJECT_QUANTITY_DETECTION_INFO& r);

struct DEV_EVENT_PERSON_TRANS_DETECTION_INFO : GroupedEvent
{
    int32_t nViolationNum;
    char szViolation[10][32];
};
void Fields(Io& io, DEV_EVENT_PERSON_TRANS_DETECTION_INFO& r);

struct ComparePicture
{
    int32_t nIndexInData;
    uint32_t dwPicType;
    uint32_t dwOffset;
    uint32_t dwLength;
    char szFilePath[256];
    Rect stuBoundingBox;
};
void Fields(Io& io, ComparePicture& r);

struct DEV_EVENT_PIC_COMPARE_DETECTION_INFO : GroupedEvent
{
    uint32_t dwPresetID;
    char szTaskID[64];
    BOOL bIsAlarm;
    int32_t nImageInfoNum;
    ComparePicture stuImageInfo[64];
};
void Fields(Io& io, DEV_EVENT_PIC_COMPARE_DETECTION_INFO& r);

struct UserPicture
{
    uint32_t dwOffset;
    uint32_t dwLength;
    uint16_t wWidth;
    uint16_t wHeight;
    int32_t nType;
};
void Fields(Io& io, UserPicture& r);

struct DEV_EVENT_USER_MANAGER_FOR_PN_SDK_INFO : SmartEvent
{
    char szUserID[9];
    char szUserName[64];
    int32_t nUserType;
    int32_t nUseTime;
    int32_t nAuthority;
    int32_t nTimeSectionsNum;
    uint32_t dwTimeSections[64];
    DateTime stuValidTo;
    uint32_t dwSpecialDaysSchedule[64];
    int32_t nSpecialDaysScheduleNum;
    int32_t nType;
    char szPassword[9];
    char szFaceList[5][2048];
    int32_t nFaceListNum;
    int32_t nCardListNum;
    char szCardList[5][32];
    char szFingerList[5][256];
    int32_t nFingerListNum;
    BOOL bDelAllUser;
    DateTime stuValidFrom;
    char szSN[32];
    uint32_t dwUserCount;
    uint32_t dwFingerCount;
    uint32_t dwFaceCount;
    uint32_t dwCardCount;
    UserPicture stuImageInfo[5];
    int32_t nImageInfoNum;
};
void Fields(Io& io, DEV_EVENT_USER_MANAGER_FOR_PN_SDK_INFO& r);

}  // namespace kt::smartevents
