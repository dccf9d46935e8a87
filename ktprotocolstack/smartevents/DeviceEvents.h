// Alarm inputs, cameras, locks and doors, and what a vehicle's own recorder notices.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct VideoMotionEventInfo : SmartEvent
{
    EventGroupInfo stuGroup;
    EventCommInfo stuCommInfo;
    int32_t emSenseMethod;
    int32_t emDefenceAreaType;
    GpsInfo stuGPS;
    char szUserID[32];
    char szUserName[128];
    char szSN[32];
    BOOL bExAlarmIn;
};
void Fields(Io& io, VideoMotionEventInfo& r);

struct BlindImage
{
    int32_t nIndexInData;
    uint32_t dwOffset;
    uint32_t dwLength;
    int32_t nType;
};
void Fields(Io& io, BlindImage& r);

struct VideoBlindEventInfo : SmartEvent
{
    QX_DateTimeEx stuGroupTime;
    char szDriverID[32];
    GpsInfo stuGPS;
    char szVideoPath[256];
    BlindImage stuImageInfo[6];
    int32_t nImageInfoNum;
    int32_t nRelatedVideoNum;
    RelatedVideo stuRelatedVideos[16];
};
void Fields(Io& io, VideoBlindEventInfo& r);

struct VehicleACCEventInfo : SmartEvent
{
    GpsInfo stuGPS;
    int32_t emStatus;  // 0: not given, 1: on, 2: off, like the next
    uint8_t emConstantElectricStatus;
};
void Fields(Io& io, VehicleACCEventInfo& r);

struct VehicleTurnoverEventInfo : SmartEvent
{
    GpsInfo stuGPS;
    GroupUnread stuGroup;
};
void Fields(Io& io, VehicleTurnoverEventInfo& r);

struct DoorStatusEventInfo : SmartEvent
{
    char szSN[256];
    int32_t emDoorStatus;
};
void Fields(Io& io, DoorStatusEventInfo& r);

struct BoxDoor
{
    int32_t nNumber;
    int32_t nStatus;
    uint8_t byReserved[64];
};
void Fields(Io& io, BoxDoor& r);

struct DoorStatusForBoxEventInfo : SmartEvent
{
    BoxDoor stuDoorStatus[256];
    int32_t nDoorStatusNum;
};
void Fields(Io& io, DoorStatusForBoxEventInfo& r);

struct IRCUTModeSwitchEventInfo : SmartEvent
{
    int32_t emMode;
    int32_t emState;
};
void Fields(Io& io, IRCUTModeSwitchEventInfo& r);

struct VideoNormalDetectionEventInfo : SmartEvent
{
    int32_t emPictureFault;
};
void Fields(Io& io, VideoNormalDetectionEventInfo& r);

struct VideoUnFocusEventInfo : SmartEvent
{
};

struct RemoteApprovalEventInfo : SmartEvent
{
    int32_t nApprovalNo;
    int32_t nType;
    int32_t nTimeout;
    int32_t nCabinListNum;
    int32_t nCabinList[32];
    char szAccessorID[64];
    char szAccessorName[64];
    char szReviewerID[64];
    char szReviewerName[64];
};
void Fields(Io& io, RemoteApprovalEventInfo& r);

struct TimeChangeForZbSDKEventInfo : SmartEvent
{
    DateTime stuBeforeModifyTime;
    DateTime stuModifiedTime;
    char szSN[32];
};
void Fields(Io& io, TimeChangeForZbSDKEventInfo& r);

struct PatientImage
{
    uint32_t dwOffset;
    uint32_t dwLength;
    uint16_t wWidth;
    uint16_t wHeight;
    int32_t nType;
    uint8_t byReserved[64];
};
void Fields(Io& io, PatientImage& r);

struct HospitalTalkControlEventInfo : SmartEvent
{
    char szCitizenName[128];
    char szCitizenIDNo[20];
    char szPatientIdentity[20];
    uint32_t dwMode;
    uint32_t dwStatus;
    uint32_t dwCardType;
    int32_t nImageInfoNum;
    PatientImage stuImageInfo[6];
};
void Fields(Io& io, HospitalTalkControlEventInfo& r);

struct WorkCheckEventInfo : SmartEvent
{
};

struct PosItem
{
    char szItemName[32];
    double dbPrice;
    double dbQuantity;
    double dbAmount;
    char szUnit[8];
    uint8_t byReserved[256];
};
void Fields(Io& io, PosItem& r);

struct POSExchangeEventInfo : SmartEvent
{
    char szDealNum[16];
    char szCardID[16];
    int32_t nItemListNum;
    Owned<PosItem> pstuItemList;
    Rect stuRect;
    Color stuFrontColor;
    uint32_t dwFontSize;
};
void Fields(Io& io, POSExchangeEventInfo& r);

}  // namespace kt::smartevents
