// Doors, cards, intercoms, identity checks and accounts.
#pragma once

#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

struct DoorControlEventInfo : NamedEvent
{
    int32_t nMethod;
    int32_t nState;
    char szSourceID[32];
    uint8_t byReserved[1024];
};
static_assert(sizeof(DoorControlEventInfo) == 1248);
void Fields(Io& io, DoorControlEventInfo& r);

struct UnAuthorizedMaliciousSwipEventInfo : WithIndex, WithTime, WithName<>
{
    char szUserID[16];
    char szCardNo[64];
    uint8_t byReserved[476];
};
static_assert(sizeof(UnAuthorizedMaliciousSwipEventInfo) == 724);
void Fields(Io& io, UnAuthorizedMaliciousSwipEventInfo& r);

struct SwipCardStatusDevice
{
    int32_t nBusinessType;
    int32_t nStatus;
    uint8_t byReserved[1016];
};
static_assert(sizeof(SwipCardStatusDevice) == 1024);
void Fields(Io& io, SwipCardStatusDevice& r);

struct SwipCardStatusEventInfo : StreamEvent, WithEventID, WithName<>
{
    DateTime stuCurrentTime;
    SwipCardStatusDevice stuDevice[5];
    int32_t nDeviceNum;
    uint8_t byReserved[2044];
};
static_assert(sizeof(SwipCardStatusEventInfo) == 7368);
void Fields(Io& io, SwipCardStatusEventInfo& r);

using LockMode = int32_t;  // 0 or 1; 2: another

struct LockModeEventInfo : WithPts, WithTime, WithEventID
{
    char szSN[32];
    LockMode emMode;
    uint8_t byReserved[1020];
};
static_assert(sizeof(LockModeEventInfo) == 1104);
void Fields(Io& io, LockModeEventInfo& r);

struct LockRoomNumBindEventInfo : WithPts, WithTime, WithEventID, WithName<64>
{
    char szSN[32];
    uint32_t nTaskID;
    char szRoomNo[64];
    uint8_t byReserved[956];
};
static_assert(sizeof(LockRoomNumBindEventInfo) == 1168);
void Fields(Io& io, LockRoomNumBindEventInfo& r);

struct QRCodeCheckEventInfo : WithPts, WithIndex, WithTime, WithEventID
{
    char szQRCode[256];
    uint8_t byReserved[1020];
};
static_assert(sizeof(QRCodeCheckEventInfo) == 1328);
void Fields(Io& io, QRCodeCheckEventInfo& r);

inline constexpr const char* kEndlessValidity[] = {"", "Endless"};
using EndlessValidity = Named<kEndlessValidity>;

enum CitizenSex : int32_t
{
    kSexUnknown,
    kSexMale,
    kSexFemale,
    kSexOther,
};

struct CitizenPictureCompareEventInfo : WithIndex, WithTime, WithEventID
{
    int32_t bCompareResult;
    uint8_t nSimilarity;
    uint8_t nThreshold;
    CitizenSex emSex;
    uint32_t nEthnicity;
    char szCitizen[64];
    char szAddress[256];
    char szNumber[64];
    char szAuthority[256];
    DateTime stuBirth;
    DateTime stuStart;
    EndlessValidity bEndless;
    DateTime stuEnd;
    char szCardNo[32];
    char szCellPhone[32];
    uint32_t nEventType;
    char szUserID[32];
    uint32_t nFaceIndex;
    MaskState emMask;
    int32_t nScore;
    char szIDPhysicalNumber[20];
    uint8_t byReserved[956];
};
static_assert(sizeof(CitizenPictureCompareEventInfo) == 1864);
void Fields(Io& io, CitizenPictureCompareEventInfo& r);

using HospitalAlarmType = int32_t;  // 0 to 9

struct HospitalAlarmEventInfo : StreamEvent
{
    HospitalAlarmType emType;
    char szRoomNumber[16];
    char szBedNumber[8];
    char szDestPhone[16];
    char szSrcPhone[16];
    char szDestDevCode[64];
    char szSrcDevCode[64];
    uint32_t nUniqueID;
    QX_DateTimeEx stuDataUTC;
    char szUUID[64];
    uint8_t byReserved[920];
};
static_assert(sizeof(HospitalAlarmEventInfo) == 1256);
void Fields(Io& io, HospitalAlarmEventInfo& r);

struct SIPRegisterResultEventInfo : StreamEvent
{
    int32_t bSuccess;
    char szDate[32];
    char szID[32];
    char szIpAddr[32];
    uint32_t nPort;
    int32_t bOnline;
    char szDevType[32];
    char szVtoType[32];
    char szUserAgent[32];
    char szGroupNbr[32];
    uint8_t byReserved[1536];
};
static_assert(sizeof(SIPRegisterResultEventInfo) == 1816);
void Fields(Io& io, SIPRegisterResultEventInfo& r);

inline constexpr const char* kVideoTalkTypes[] = {"", "Invite", "Ring", "Answer", "Hangup"};
using VideoTalkType = Named<kVideoTalkTypes>;

struct VideoTalkEventInfo : NumberedEvent
{
    uint32_t nLocalID;
    uint32_t nRemoteID;
    VideoTalkType emType;
    DateTime stuTime;
    char szIP[40];
    uint8_t byReserved[524];
};
static_assert(sizeof(VideoTalkEventInfo) == 656);
void Fields(Io& io, VideoTalkEventInfo& r);

struct CancelCallEventInfo : WithTime
{
    char szCallID[32];
};
static_assert(sizeof(CancelCallEventInfo) == 68);
void Fields(Io& io, CancelCallEventInfo& r);

struct HomeSceneChangeEventInfo
{
    char szSceneID[32];
    char szName[128];
    int32_t bOnline;
    uint8_t byReserved[1024];
};
static_assert(sizeof(HomeSceneChangeEventInfo) == 1188);
void Fields(Io& io, HomeSceneChangeEventInfo& r);

// SecurityInspectorNotConfirmPackage, SecurityInspectorOverTimeOnDuty
struct SecurityInspectorNotConfirmPackageEventInfo : StreamEvent
{
    char szUserName[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(SecurityInspectorNotConfirmPackageEventInfo) == 1196);
void Fields(Io& io, SecurityInspectorNotConfirmPackageEventInfo& r);

struct UserLockEventInfo : WithPts, WithTime, WithEventID, RealTime
{
    char szUser[128];
    char szGroup[128];
    char szIP[40];
    uint8_t byReserved[2048];
};
static_assert(sizeof(UserLockEventInfo) == 2432);
void Fields(Io& io, UserLockEventInfo& r);

struct RecordScheduleChangeEventInfo : NumberedEvent
{
    char szUser[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(RecordScheduleChangeEventInfo) == 1208);
void Fields(Io& io, RecordScheduleChangeEventInfo& r);

struct NTPChangeEventInfo : ActionEvent, WithEventID, WithPts
{
    char szUser[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(NTPChangeEventInfo) == 1208);
void Fields(Io& io, NTPChangeEventInfo& r);

struct PublishInfoConfirmEventInfo : ActionEvent, RealTime
{
    char szDeviceIP[64];
    char szDeviceUserID[64];
    char szReadInfoID[256][32];
    int32_t nReadInfoIDNum;
    uint8_t byReserved[508];
};
static_assert(sizeof(PublishInfoConfirmEventInfo) == 8912);
void Fields(Io& io, PublishInfoConfirmEventInfo& r);
}  // namespace kt::events
