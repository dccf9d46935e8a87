// Alarm inputs, cameras, locks and doors, and what a vehicle's own recorder notices.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct VideoMotionEventInfo : EventInfoHeader
{
    EventGroupInfo stuGroup;
    uint32_t dwReserved;
    CommInfoWithPaths stuCommInfo;
    uint8_t nAction;
    uint8_t byReserved2[3];
    int32_t emSenseMethod;
    int32_t emDefenceAreaType;
    uint32_t dwReserved3;
    GpsInfo stuGPS;
    char szUserID[32];
    char szUserName[128];
    char szSN[32];
    BOOL bExAlarmIn;
    EventImageInfo stuImages[32];
    int32_t nImageNum;
    uint8_t byReserved4[7172];
    BOOL bRealUTC;
    uint32_t dwReserved5;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved6[1536];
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

struct VideoBlindEventInfo : EventInfoHeader
{
    QX_DateTimeEx stuGroupTime;
    char szDriverID[32];
    uint32_t dwReserved;
    GpsInfo stuGPS;
    char szVideoPath[256];
    BlindImage stuImageInfo[6];
    int32_t nImageInfoNum;
    EventImageInfo stuImages[32];
    int32_t nImageNum;
    int32_t nRelatedVideoNum;
    RelatedVideo stuRelatedVideos[16];
    uint8_t nAction;
    uint8_t byReserved2[1027];
};
void Fields(Io& io, VideoBlindEventInfo& r);

struct VehicleACCEventInfo : EventInfoHeader
{
    GpsInfo stuGPS;
    int32_t emStatus;  // 0: not given, 1: on, 2: off, like the next
    uint8_t nAction;
    uint8_t emConstantElectricStatus;
    uint8_t byReserved[1026];
};
void Fields(Io& io, VehicleACCEventInfo& r);

struct VehicleTurnoverEventInfo : EventInfoHeader
{
    GpsInfo stuGPS;
    GroupUnread stuGroup;
    uint8_t nAction;
    uint8_t byReserved[2];
    uint8_t nRepeat;
    uint32_t dwFlags;
    Resolution stuResolution;
    uint8_t byReserved2[1024];
};
void Fields(Io& io, VehicleTurnoverEventInfo& r);

struct DoorStatusEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    char szSN[256];
    int32_t emDoorStatus;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[972];
};
void Fields(Io& io, DoorStatusEventInfo& r);

struct BoxDoor
{
    int32_t nNumber;
    int32_t nStatus;
    uint8_t byReserved[64];
};
void Fields(Io& io, BoxDoor& r);

struct DoorStatusForBoxEventInfo : ActionHeader
{
    QX_DateTimeEx stuUTC;
    BoxDoor stuDoorStatus[256];
    int32_t nDoorStatusNum;
    uint8_t byReserved[1020];
};
void Fields(Io& io, DoorStatusForBoxEventInfo& r);

struct IRCUTModeSwitchEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    uint8_t byReserved[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t emMode;
    int32_t emState;
    uint8_t byReserved2[512];
};
void Fields(Io& io, IRCUTModeSwitchEventInfo& r);

struct VideoNormalDetectionEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    uint32_t dwEventID;
    QX_DateTimeEx stuUTC;
    double dbPTS;
    int32_t emPictureFault;
    uint8_t byReserved[260];
};
void Fields(Io& io, VideoNormalDetectionEventInfo& r);

struct VideoUnFocusEventInfo
{
    int32_t nChannelID;
    uint32_t dwEventID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    int32_t nAction;
    uint8_t byReserved[4096];
};

struct RemoteApprovalEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    uint8_t byReserved[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nApprovalNo;
    int32_t nType;
    int32_t nTimeout;
    int32_t nCabinListNum;
    int32_t nCabinList[32];
    char szAccessorID[64];
    char szAccessorName[64];
    char szReviewerID[64];
    char szReviewerName[64];
    EventImageInfo stuImages[32];
    int32_t nImageNum;
    uint8_t byReserved2[508];
};
void Fields(Io& io, RemoteApprovalEventInfo& r);

struct TimeChangeForZbSDKEventInfo : ActionHeader
{
    DateTime stuBeforeModifyTime;
    DateTime stuModifiedTime;
    char szSN[32];
    QX_DateTimeEx stuUTC;
    uint8_t byReserved[1020];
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

struct HospitalTalkControlEventInfo : ActionHeader
{
    QX_DateTimeEx stuUTC;
    char szCitizenName[128];
    char szCitizenIDNo[20];
    char szPatientIdentity[20];
    uint32_t dwMode;
    uint32_t dwStatus;
    uint32_t dwCardType;
    int32_t nImageInfoNum;
    PatientImage stuImageInfo[6];
    uint8_t byReserved[1024];
};
void Fields(Io& io, HospitalTalkControlEventInfo& r);

struct WorkCheckEventInfo : ActionHeader
{
    QX_DateTimeEx stuUTC;
    uint8_t byReserved[1020];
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

struct POSExchangeEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    char szDealNum[16];
    char szCardID[16];
    uint32_t dwReserved;
    int32_t nItemListNum;
    Owned<PosItem> pstuItemList;
    Rect stuRect;
    Color stuFrontColor;
    uint32_t dwFontSize;
    uint8_t byReserved2[1020];
};
void Fields(Io& io, POSExchangeEventInfo& r);

}  // namespace kt::smartevents
