// Doors, locks and intercoms.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

inline constexpr const char* kLockStates[] = {"", "Open", "Close", "Abnormal", "FakeLocked"};
using LockState = Named<kLockStates, 0, NoCase>;

struct LockStatusEventInfo : WithSize<LockStatusEventInfo>, WithIndex, WithDateTime
{
    LockState emStatus;
};
static_assert(sizeof(LockStatusEventInfo) == 36);
void Fields(Io& io, LockStatusEventInfo& r);

inline constexpr const char* kCardActions[] = {"", "Insert", "Update", "Remove"};
using CardAction = Named<kCardActions, 0, NoCase>;

using CardOperateResult = int32_t;  // 0: failed, 1: done, 2: unknown

struct AccessControlCardOperateEventInfo : WithSize<AccessControlCardOperateEventInfo>, WithIndex
{
    CardAction emActionType;
    char szCardNo[32];
    CardOperateResult emResult;
    char szCredentialHolder[16];
    int32_t nUserType;
    char szSN[32];
    int32_t nDataIndex;
    int32_t nTaskID;
    int32_t nErrorCode;
};
static_assert(sizeof(AccessControlCardOperateEventInfo) == 112);
void Fields(Io& io, AccessControlCardOperateEventInfo& r);

struct LockBreakEventInfo : WithNotStarted, WithIndex, WithTime
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(LockBreakEventInfo) == 1068);

struct AccessIdentifyEventInfo : WithTime
{
    char szZRQBuilding[8];
    char szZRQUnit[8];
    uint8_t byReserved[1024];
};
static_assert(sizeof(AccessIdentifyEventInfo) == 1076);
void Fields(Io& io, AccessIdentifyEventInfo& r);

inline constexpr const char* kMaliciousAccessControlMethods[] = {"", "Card", "PWD", "FingerPrint"};
using MaliciousAccessControlMethod = Named<kMaliciousAccessControlMethods>;

struct MaliciousAccessControlEventInfo : StreamEvent, RealTime
{
    MaliciousAccessControlMethod emMethod;
    char szSN[32];
    uint8_t byReserved[972];
};
static_assert(sizeof(MaliciousAccessControlEventInfo) == 1092);
void Fields(Io& io, MaliciousAccessControlEventInfo& r);

struct UserIDRegisterEventInfo : ActionEvent
{
    char szUserID[32];
    uint32_t nType;
    char szSN[32];
    uint8_t byReserved[1024];
};
static_assert(sizeof(UserIDRegisterEventInfo) == 1132);
void Fields(Io& io, UserIDRegisterEventInfo& r);

struct ReverseLockEventInfo : ActionEvent
{
    int32_t bStatus;
    uint32_t nLockType;
    char szSN[32];
    uint8_t byReserved[1024];
};
static_assert(sizeof(ReverseLockEventInfo) == 1104);
void Fields(Io& io, ReverseLockEventInfo& r);

struct UserIDDeleteEventInfo : ActionEvent
{
    uint32_t nType;
    char szSN[32];
    uint8_t byReserved[1024];
};
static_assert(sizeof(UserIDDeleteEventInfo) == 1100);
void Fields(Io& io, UserIDDeleteEventInfo& r);

struct DoorBellEventInfo : WithIndex, WithTime, WithName<16>
{
    char szSN[64];
    uint8_t byReserved[512];
};
static_assert(sizeof(DoorBellEventInfo) == 632);
void Fields(Io& io, DoorBellEventInfo& r);

struct WireLessDevFactoryResetEventInfo : WithTime
{
    char szSN[64];
    uint8_t byReserved[512];
};
static_assert(sizeof(WireLessDevFactoryResetEventInfo) == 612);
void Fields(Io& io, WireLessDevFactoryResetEventInfo& r);

inline constexpr const char* kLowPower[] = {"false", "true"};
using LowPower = Named<kLowPower, 2, NoCase>;

inline constexpr const char* kWirelessDevices[] = {"",           "RemoteControl", "Defence",  "KeyBoard",
                                                   "Magnetomer", "AlarmBell",     "SmartLock"};
using WirelessDevice = Named<kWirelessDevices, 0, NoCase>;

struct WireLessDevLowPowerEventInfo : WithIndex, WithDateTime, RealTime
{
    LowPower emLowPower;
    uint32_t nID;
    WirelessDevice emType;
    char szSN[32];
    float flPercent;
    uint8_t byReserved[2008];
};
static_assert(sizeof(WireLessDevLowPowerEventInfo) == 2124);
void Fields(Io& io, WireLessDevLowPowerEventInfo& r);

struct WireLessNotConnectedEventInfo : ActionEvent
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(WireLessNotConnectedEventInfo) == 1064);

struct AccessControlBlacklistEventInfo : WithIndex, WithTime, WithName<64>, RealTime
{
    char szUserID[32];
    char szCardNo[64];
    char szCitizenIDNo[20];
    uint8_t byReserved[416];
};
static_assert(sizeof(AccessControlBlacklistEventInfo) == 676);
void Fields(Io& io, AccessControlBlacklistEventInfo& r);

struct NumberConflict
{
    char szSlaveMac[32];
    int32_t nSlaveId;
    int32_t nSlavePort;
    uint8_t byReserved[64];
};
static_assert(sizeof(NumberConflict) == 104);
void Fields(Io& io, NumberConflict& r);

struct ZRNConflictEventInfo : ActionEvent, WithEventID, WithPts
{
    int32_t nConflictInfoNum;
    NumberConflict stuConflictInfo[16];
    char szZRKXNum[32];
    char szZRNNum[32];
    uint8_t byReserved[508];
};
static_assert(sizeof(ZRNConflictEventInfo) == 2296);
void Fields(Io& io, ZRNConflictEventInfo& r);

inline constexpr const char* kVTUpdateStates[] = {"", "Busy", "Idle"};
using VTUpdateState = Named<kVTUpdateStates>;

struct VTStateUpdateEventInfo : WithIndex, WithDateTime
{
    VTUpdateState emState;
    char szLongNumber[24];
    uint8_t byReserved[1024];
};
static_assert(sizeof(VTStateUpdateEventInfo) == 1080);
void Fields(Io& io, VTStateUpdateEventInfo& r);

struct CallNoAnsweredEventInfo : StreamEvent
{
    char szCallID[64];
    uint8_t byReserved[1016];
};
static_assert(sizeof(CallNoAnsweredEventInfo) == 1124);
void Fields(Io& io, CallNoAnsweredEventInfo& r);

struct VideoTalkPathEventInfo : StreamEvent, WithPts
{
    char szSrcDevID[128];
    char szDstDevID[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(VideoTalkPathEventInfo) == 1336);
void Fields(Io& io, VideoTalkPathEventInfo& r);

struct VerifiedPerson
{
    int32_t bCheckResult;
    char szName[32];
    char szSnapURL[128];
    uint8_t byReserved[512];
};
static_assert(sizeof(VerifiedPerson) == 676);
void Fields(Io& io, VerifiedPerson& r);

struct VerifiedGoods
{
    char szCode[64];
    char szSnapURL[128];
    uint8_t byReserved[512];
};
static_assert(sizeof(VerifiedGoods) == 704);
void Fields(Io& io, VerifiedGoods& r);

inline constexpr const char* kVerifiedOperations[] = {"", "Fetch", "Store", "Exchange", "Check"};
using VerifiedOperation = Named<kVerifiedOperations>;

struct FaceVerificationAccessSnapEventInfo : WithPts, WithTime, WithEventID
{
    int32_t nRecNo;
    DoorDirection emType;
    VerifiedPerson stuPersonInfo[4];
    int32_t nPersonInfoNum;
    VerifiedGoods stuGoodInfo[128];
    int32_t nGoodInfoNum;
    VerifiedOperation emOperation;
    uint8_t byReserved[1020];
};
static_assert(sizeof(FaceVerificationAccessSnapEventInfo) == 93904);
void Fields(Io& io, FaceVerificationAccessSnapEventInfo& r);

struct CabinetEventInfo : ActionEvent
{
    OpenOrClose emType;
    char szSerialNo[32];
    int32_t nLinkChannelNum;
    int32_t nLinkChannel[272];
};
static_assert(sizeof(CabinetEventInfo) == 1168);
void Fields(Io& io, CabinetEventInfo& r);

inline constexpr const char* kTelephoneCheckActions[] = {"", "ComeIn", "ComeOut"};
using TelephoneCheckAction = Named<kTelephoneCheckActions>;

struct TelephoneCheckEventInfo
{
    uint8_t byReserved[4];
    TelephoneCheckAction emDataAction;
    char szTelephone[32];
};
static_assert(sizeof(TelephoneCheckEventInfo) == 40);
void Fields(Io& io, TelephoneCheckEventInfo& r);

using DoorOpenMethod = int32_t;  // one above the device's number, two above its 8 and 9; 0: unknown

struct AccessControlEventInfo : WithSize<AccessControlEventInfo>, WithIndex, WithDateTime, WithName<>, RealTime
{
    DoorDirection emType;
    int32_t bStatus;
    int32_t nCardType;
    DoorOpenMethod emMethod;
    char szCardNo[32];
    char szPassword[64];
    char szReaderID[32];
    char szUserID[64];
    char szSnapURL[256];
    int32_t nErrorCode;
    int32_t nRecNo;
    int32_t nNumbers;
    int32_t nCardStatus;
    char szSN[32];
    int32_t nAttendanceState;
    char szQRCode[512];
    uint32_t nReadCardState;
    char szCitizenIDNo[20];
    char szCompanionCards[6][32];
    int32_t nCompanionCardsNum;
    int32_t nHatType;
    HatColor emHatColor;
    int32_t nLiftCaller;
    int32_t bManTemperatureInfo;
    float flCurrentTemperature;
    int32_t nTemperatureUnit;
    int32_t bIsOverTemperature;
    int32_t nTempType;
    char szCitizenName[256];
    MaskState emMask;
    char szCardName[64];
    uint32_t nFaceIndex;
    int32_t nUserType;
    char szCompanyName[200];
    int32_t nScore;
    int32_t nLiftNo;
    int32_t nQRCodeIsExpired;
    QRCodeState emQRCodeState;
    DateTime stuQRCodeValidTo;
    char szDynPWD[32];
    uint32_t nBlockId;
    char szSection[64];
    char szWorkClass[256];
    int32_t nTestItems;
    uint32_t nHandValue;
    uint32_t nLeftFootValue;
    uint32_t nRightFootValue;
    int32_t nESDResult;
    char szDeviceID[128];
    char szUserUniqueID[128];
    int32_t bCardNameEx;
    char szCardNameEx[128];
    char szTempPassword[64];
    char szNote[512];
    int32_t nHSJCResult;
    int32_t nVaccinateFlag;
    char szVaccineName[128];
    int32_t nVaccinateDateNum;
    char szVaccinateDate[8][32];
    TravelColor emTravelCodeColor;
    int32_t nPassingCityNum;
    char szPassingCity[16][128];
    char szQRCodeEx[2048];
    char szHSJCReportDate[32];
    int32_t nHSJCExpiresIn;
    int32_t nHSJCInfoResult;
    char szAntigenReportDate[32];
    int32_t nAntigenStatus;
    int32_t nAntigenExpiresIn;
    char szHealthGreenStatus[20];
    int32_t nAge;
    char szCheckOutType[32];
    char szCheckOutCause[512];
    int32_t nRedScarfResult;
    uint8_t byReserved[5224];
};
static_assert(sizeof(AccessControlEventInfo) == 13768);
void Fields(Io& io, AccessControlEventInfo& r);

struct DoorNotClosedEventInfo : WithSize<DoorNotClosedEventInfo>,
                                WithNotStarted,
                                WithIndex,
                                WithDateTime,
                                WithEventID,
                                WithName<>,
                                RealTime
{
};
static_assert(sizeof(DoorNotClosedEventInfo) == 208);

struct BreakInEventInfo : WithSize<BreakInEventInfo>, WithIndex, WithDateTime, WithEventID, WithName<>
{
    int32_t nMethod;
    uint8_t byReserved[44];
};
static_assert(sizeof(BreakInEventInfo) == 212);
void Fields(Io& io, BreakInEventInfo& r);

struct RepeatEnterEventInfo : WithSize<RepeatEnterEventInfo>, WithIndex, WithDateTime, WithEventID, WithName<>
{
    char szCardNo[32];
};
static_assert(sizeof(RepeatEnterEventInfo) == 196);
void Fields(Io& io, RepeatEnterEventInfo& r);

struct DuressEventInfo : WithSize<DuressEventInfo>, WithIndex, WithDateTime, WithEventID, WithName<>
{
    char szCardNo[32];
    char szSN[32];
    char szUserID[12];
    uint8_t byReserved[40];
    char szUserIDEx[32];
};
static_assert(sizeof(DuressEventInfo) == 312);
void Fields(Io& io, DuressEventInfo& r);

inline constexpr NamedNumber kDoorEventStatuses[] = {
    {"Open", 1}, {"Close", 2}, {"CloseAlways", 5}, {"OpenAlways", 6}, {"Normal", 7}};
using DoorEventStatus = Named<kDoorEventStatuses, 0, NoCase>;

struct DoorStatusEventInfo : WithSize<DoorStatusEventInfo>, WithIndex, WithDateTime, RealTime
{
    DoorEventStatus emStatus;
    char szSN[256];
};
static_assert(sizeof(DoorStatusEventInfo) == 332);
void Fields(Io& io, DoorStatusEventInfo& r);

inline constexpr const char* kAccessSnapTypes[] = {"",       "Card",      "Password", "Remote", "Button", "FingerPrint",
                                                   "QRCode", "BlueTooth", "Face"};
using AccessSnapType = Named<kAccessSnapTypes>;

struct AccessSnapEventInfo : WithSize<AccessSnapEventInfo>, WithDateTime, RealTime
{
    AccessSnapType emType;
    char szCardNo[32];
    char szPassword[64];
    char szFtpUrl[260];
    int32_t nNumbers;
};
static_assert(sizeof(AccessSnapEventInfo) == 432);
void Fields(Io& io, AccessSnapEventInfo& r);

struct OpenDoorGroupEventInfo : WithSize<OpenDoorGroupEventInfo>, WithIndex, WithDateTime
{
};
static_assert(sizeof(OpenDoorGroupEventInfo) == 32);

struct FingerprintEventInfo : WithSize<FingerprintEventInfo>, WithIndex, WithDateTime
{
    char szReaderID[32];
    int32_t nLength;
    int32_t nCount;
    Owned<uint8_t> pFingerprintData;
    int32_t bCollectResult;
    char szCardNo[32];
    char szUserID[32];
    uint8_t byReserved[4];
};
static_assert(sizeof(FingerprintEventInfo) == 152);
void Fields(Io& io, FingerprintEventInfo& r);

inline constexpr const char* kInviteProtocols[] = {"", "HIKVISION"};
using InviteProtocol = Named<kInviteProtocols, 0, NoCase>;

struct InviteEventInfo : WithSize<InviteEventInfo>, WithDateTime, RealTime
{
    CallerRole emCaller;
    char szCallID[64];
    int32_t nLevel;
    char szAddress[128];
    int32_t nPort;
    InviteProtocol emProtocolType;
    char szUserName[128];
    char szPassword[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(InviteEventInfo) == 1556);
void Fields(Io& io, InviteEventInfo& r);

struct IgnoreInviteEventInfo : WithSize<IgnoreInviteEventInfo>, WithTime, RealTime
{
};
static_assert(sizeof(IgnoreInviteEventInfo) == 80);

struct HangupEventInfo : WithSize<HangupEventInfo>, WithDateTime, RealTime
{
    char szRoomNo[128];
    char szCaller[32];
};
static_assert(sizeof(HangupEventInfo) == 228);
void Fields(Io& io, HangupEventInfo& r);

inline constexpr const char* kZRMCallStates[] = {"", "Answer", "HangUp", "Missed"};
using ZRMCallState = Named<kZRMCallStates>;

struct ZRMCallingStateEventInfo : WithPts, WithAction, WithIndex, WithName<>
{
    QX_DateTimeEx stuTime;
    ZRMCallState emState;
    char szDevID[32];
    char szDevIP[64];
    uint8_t byReserved[896];
};
static_assert(sizeof(ZRMCallingStateEventInfo) == 1176);
void Fields(Io& io, ZRMCallingStateEventInfo& r);

struct RequestAppointmentInfoEventInfo : StreamEvent
{
    uint32_t nProofType;
    char szProofInfo[64];
    uint32_t nUniqueID;
};
static_assert(sizeof(RequestAppointmentInfoEventInfo) == 116);
void Fields(Io& io, RequestAppointmentInfoEventInfo& r);

struct BankCardInsertEventInfo : WithSize<BankCardInsertEventInfo>, WithStartStop
{
};
static_assert(sizeof(BankCardInsertEventInfo) == 8);

struct GuardDetectEventInfo : WithSize<GuardDetectEventInfo>, WithNotStarted, WithDateTime
{
    uint8_t byReserved[4];
    int32_t nIDNum;
    int32_t nID[64];
};
static_assert(sizeof(GuardDetectEventInfo) == 296);
void Fields(Io& io, GuardDetectEventInfo& r);

inline constexpr const char* kGuardDuties[] = {"", "OnGuard", "OffGuard"};
using GuardDuty = Named<kGuardDuties, 0, NoCase>;

struct GuardInfoUpdateEventInfo : WithSize<GuardInfoUpdateEventInfo>, WithDateTime
{
    GuardDuty emType;
    int32_t nIDNum;
    int32_t nID[64];
};
static_assert(sizeof(GuardInfoUpdateEventInfo) == 292);
void Fields(Io& io, GuardInfoUpdateEventInfo& r);

}  // namespace kt::events
