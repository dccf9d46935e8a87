// Alarm inputs, cameras, locks and doors, and what a vehicle's own recorder notices.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct VideoMotionEventInfo : SmartEvent, WithGroup, WithCommPaths
{
    EventCommInfo stuCommInfo;
    int32_t emSenseMethod;  // of Utils/SensorNames.h; -1: unknown
    DefenceAreaType emDefenceAreaType;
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

struct VideoBlindEventInfo : SmartEvent, WithGroupTime, WithVideoPath, WithRelatedVideos
{
    char szDriverID[32];
    GpsInfo stuGPS;
    BlindImage stuImageInfo[6];
    int32_t nImageInfoNum;
};
void Fields(Io& io, VideoBlindEventInfo& r);

inline constexpr NamedNumber kIgnitionStates[] = {{"On", 1}};
using IgnitionState = Named<kIgnitionStates, 2>;

struct VehicleACCEventInfo : SmartEvent
{
    GpsInfo stuGPS;
    IgnitionState emStatus;
    IgnitionState::Byte emConstantElectricStatus;
};
void Fields(Io& io, VehicleACCEventInfo& r);

struct VehicleTurnoverEventInfo : SmartEvent, WithGroupUnread
{
    GpsInfo stuGPS;
};
void Fields(Io& io, VehicleTurnoverEventInfo& r);

struct DoorStatusEventInfo : SmartEvent
{
    char szSN[256];
    AccessDoorState emDoorStatus;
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

inline constexpr const char* kIRCUTSwitchModes[] = {"", "Auto", "Day", "Night"};
using IRCUTSwitchMode = Named<kIRCUTSwitchModes>;

using IRCUTState = Named<kDayOrNight>;

struct IRCUTModeSwitchEventInfo : SmartEvent
{
    IRCUTSwitchMode emMode;
    IRCUTState emState;
};
void Fields(Io& io, IRCUTModeSwitchEventInfo& r);

inline constexpr const char* kVideoNormalDetectionTypes[] = {
    "",          "Loss",    "Cover",        "Frozen",         "Light",      "Dark",     "SceneChange",
    "Striation", "Noise",   "Unbalance",    "Blur",           "Contrast",   "Motion",   "Filckering",
    "Color",     "UnFocus", "OverExposure", "DramaticChange", "BlackWhite", "SnowNoise"};
using VideoNormalDetectionType = Named<kVideoNormalDetectionTypes>;

struct VideoNormalDetectionEventInfo : SmartEvent
{
    VideoNormalDetectionType emPictureFault;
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

struct TimeChangeForTwSDKEventInfo : SmartEvent
{
    DateTime stuBeforeModifyTime;
    DateTime stuModifiedTime;
    char szSN[32];
};
void Fields(Io& io, TimeChangeForTwSDKEventInfo& r);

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
using PersonPeccancyEventInfo = WorkCheckEventInfo;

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
inline constexpr auto ParsePosItem = &ParseRecord<PosItem>;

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
