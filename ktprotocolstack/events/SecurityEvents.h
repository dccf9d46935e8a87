// Approvals, locks with changing passwords, shop alarms.
#pragma once

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

struct RemoteApprovalEventInfo : StreamEvent
{
    uint32_t nUTCMS;
    int32_t nApprovalNo;
    int32_t nType;
    int32_t nCabinIndex;
    char szAccessorID[64];
    char szAccessorName[64];
    char szReviewerID[64];
    char szReviewerName[64];
    int32_t nCabinListNum;
    int32_t nCabinList[32];
    uint8_t byReserved[888];
};
static_assert(sizeof(RemoteApprovalEventInfo) == 1336);
void Fields(Io& io, RemoteApprovalEventInfo& r);

// DynamicPwdLockForInit, DynamicPwdLockForOpen
struct DynamicPwdLockForInitEventInfo : StreamEvent
{
    uint32_t nUTCMS;
    char szID[32];
    uint8_t byReserved[1024];
};
static_assert(sizeof(DynamicPwdLockForInitEventInfo) == 1104);
void Fields(Io& io, DynamicPwdLockForInitEventInfo& r);

struct DynamicPwdLockUploadRandomCodeEventInfo : StreamEvent
{
    uint32_t nUTCMS;
    char szID[32];
    char szRandCode[512];
    char szOpenKeyVer[64];
    uint8_t byReserved[1024];
};
static_assert(sizeof(DynamicPwdLockUploadRandomCodeEventInfo) == 1680);
void Fields(Io& io, DynamicPwdLockUploadRandomCodeEventInfo& r);

struct DynamicPwdLockCloseEventInfo : StreamEvent
{
    uint32_t nUTCMS;
    char szID[32];
    char szCloseCode[512];
    uint8_t byReserved[576];
};
static_assert(sizeof(DynamicPwdLockCloseEventInfo) == 1168);
void Fields(Io& io, DynamicPwdLockCloseEventInfo& r);

inline constexpr const char* kSyncUserInfoTypes[] = {"Add", "Update", "Remove"};
using SyncUserInfoType = Named<kSyncUserInfoTypes, -1>;

struct SyncUserInfoEventInfo : StreamEvent
{
    uint32_t nUTCMS;
    char szUserID[32];
    SyncUserInfoType emType;
    uint8_t byReserved[1020];
};
static_assert(sizeof(SyncUserInfoEventInfo) == 1104);
void Fields(Io& io, SyncUserInfoEventInfo& r);

struct TalkImage
{
    uint32_t nOffset;
    uint32_t nLength;
    uint16_t nWidth;
    uint16_t nHeight;
    int32_t nType;
    uint8_t byReserved[64];
};
static_assert(sizeof(TalkImage) == 80);
void Fields(Io& io, TalkImage& r);

struct HospitalTalkControlEventInfo : StreamEvent, RealTime
{
    char szCitizenIDNo[20];
    char szCitizenName[128];
    char szPatientIdentity[20];
    uint32_t nMode;
    uint32_t nStatus;
    int32_t nImageInfoNum;
    TalkImage stuImageInfo[6];
    uint32_t nCardType;
    uint8_t byReserved[1028];
};
static_assert(sizeof(HospitalTalkControlEventInfo) == 1776);
void Fields(Io& io, HospitalTalkControlEventInfo& r);

struct BlueToothEventInfo : StreamEvent, RealTime
{
    int32_t nStatus;
    int32_t nPower;
    int32_t nResult;
    uint8_t byReserved[2048];
};
static_assert(sizeof(BlueToothEventInfo) == 2144);
void Fields(Io& io, BlueToothEventInfo& r);

inline constexpr const char* kSafetyExceptions[] = {"",
                                                    "NotAllowedIPLogin",
                                                    "NotAllowedTimeLogin",
                                                    "URLErrorOverLimit",
                                                    "SessionNumOverLimit",
                                                    "SessionIDErrorOverLimit",
                                                    "FDExhaustion",
                                                    "ExceptionProgramRun",
                                                    "AccountOrPwdErrorOverLimit",
                                                    "RootKitDetection",
                                                    "HideProcessDetection"};
using SafetyException = Named<kSafetyExceptions>;

struct SafetyAbnormalEventInfo : StreamEvent
{
    SafetyException emExceptionType;
    char szAddress[64];
    DateTime stuAbnormalTime;
    char szUser[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(SafetyAbnormalEventInfo) == 1288);
void Fields(Io& io, SafetyAbnormalEventInfo& r);

// EASAntiTheft, EASTransmitCoil, EASReceiveCoil, EASTagResident
struct EASAntiTheftEventInfo : StreamEvent, WithName<>, RealTime
{
    uint32_t nAlarmChannel;
    uint8_t byReserved[2044];
};
static_assert(sizeof(EASAntiTheftEventInfo) == 2260);
void Fields(Io& io, EASAntiTheftEventInfo& r);

struct EASAntennaPowerFaultEventInfo : StreamEvent, RealTime
{
    uint8_t byReserved[2048];
};
static_assert(sizeof(EASAntennaPowerFaultEventInfo) == 2132);

}  // namespace kt::events
