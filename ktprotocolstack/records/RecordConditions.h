// What a search of a record set looks for. A member is used if the flag before it is set; one without a flag, unless it
// is empty.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/records/TalkRecords.h"

namespace kt::records {

struct TrafficListCondition
{
    uint32_t dwSize = sizeof(TrafficListCondition);
    char szPlateNumber[32];
    char szPlateNumberVague[32];
    int32_t nQueryResultBegin;
    BOOL bRapidQuery;
};
void CopyTrafficListCondition(const TrafficListCondition* from, TrafficListCondition* to);

struct BurnCaseCondition
{
    uint32_t dwSize = sizeof(BurnCaseCondition);
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void CopyBurnCaseCondition(const BurnCaseCondition* from, BurnCaseCondition* to);

struct AccessCardCondition
{
    uint32_t dwSize = sizeof(AccessCardCondition);
    char szCardNo[32];
    char szUserID[32];
    BOOL bIsValid;
    BOOL bCardNoEnable;
    BOOL bUserIDEnable;
    BOOL bIsValidEnable;
};
void CopyAccessCardCondition(const AccessCardCondition* from, AccessCardCondition* to);

struct AccessPasswordCondition
{
    uint32_t dwSize = sizeof(AccessPasswordCondition);
    char szUserID[32];
};
void CopyAccessPasswordCondition(const AccessPasswordCondition* from, AccessPasswordCondition* to);

struct AccessHolidayCondition
{
    uint32_t dwSize = sizeof(AccessHolidayCondition);
    char szHolidayNo[32];
};

struct TrafficFlowCondition
{
    uint32_t dwSize = sizeof(TrafficFlowCondition);
    BOOL bChannelEnable;
    int32_t nChannel;
    BOOL bLaneEnable;
    int32_t nLane;
    BOOL bStartTimeEnable;
    DateTime stuStartTime;
    BOOL bEndTimeEnable;
    DateTime stuEndTime;
    BOOL bStatisticsTime;  // both times as one range of the statistics
};
void CopyTrafficFlowCondition(const TrafficFlowCondition* from, TrafficFlowCondition* to);

struct VideoTalkLogCondition
{
    uint32_t dwSize = sizeof(VideoTalkLogCondition);
    BOOL bCallTypeEnable;
    int32_t nCallTypeNum;
    CallType emCallType[16];
    BOOL bEndStateEnable;
    int32_t nEndStateNum;
    EndState emEndState[16];
    uint8_t byReserved[52];
};
void CopyVideoTalkLogCondition(const VideoTalkLogCondition* from, VideoTalkLogCondition* to);

struct RegisterUserStateCondition
{
    uint32_t dwSize = sizeof(RegisterUserStateCondition);
    BOOL bUserIDEnable;
    char szUserID[32];
    BOOL bOnlineEnable;
    int32_t nOnline;
    BOOL bVideoTalkStateEnable;
    VideoTalkState emVideoTalkState;
};
void CopyRegisterUserStateCondition(const RegisterUserStateCondition* from, RegisterUserStateCondition* to);

struct VideoTalkContactCondition
{
    uint32_t dwSize = sizeof(VideoTalkContactCondition);
    BOOL bShortNumberEnable;
    char szShortNumber[32];
    BOOL bLongNumberEnable;
    char szLongNumber[64];
};
void CopyVideoTalkContactCondition(const VideoTalkContactCondition* from, VideoTalkContactCondition* to);

struct NoticeCondition  // of commodities and of health care
{
    uint32_t dwSize = sizeof(NoticeCondition);
    BOOL bIDEnable;
    char szID[64];
};
void CopyNoticeCondition(const NoticeCondition* from, NoticeCondition* to);

using CommodityNoticeCondition = NoticeCondition;
using HealthCareNoticeCondition = NoticeCondition;

inline constexpr const char* kOrderFields[] = {"", "RecNo", "CreateTime"};
using OrderField = Named<kOrderFields>;

struct RecordOrder
{
    OrderField emField;
    SortOrder emOrderType;
    uint8_t byReserved[64];
};
void Fields(Io& io, RecordOrder& order);

struct AccessCardEventCondition
{
    uint32_t dwSize = sizeof(AccessCardEventCondition);
    BOOL bCardNoEnable;
    char szCardNo[32];
    BOOL bTimeEnable;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nOrderNum;
    RecordOrder stuOrders[6];
    BOOL bRealUTCEnable;  // these seconds instead of the times above
    uint32_t nRealUTCStart;
    uint32_t nRealUTCEnd;
    uint8_t byReserved[40];
};

struct ResidentInfoCondition
{
    uint32_t dwSize = sizeof(ResidentInfoCondition);
    char szIC[32];
};

struct SensorStateCondition
{
    uint32_t dwSize = sizeof(SensorStateCondition);
    DateTime stuStartTime;  // UTC
    DateTime stuEndTime;
    uint32_t nID;  // 0xFFFFFFFF: any
    BOOL bIDEnable;
    BOOL bStatusEnable;
    uint8_t byStatus;  // 255: any
};

struct TrafficTagCondition
{
    uint32_t dwSize = sizeof(TrafficTagCondition);
    DateTime stuStartTime;  // UTC
    DateTime stuEndTime;
    BOOL bDevIDEnable;
    uint32_t nDevID;
    BOOL bMatchEnable;
    BOOL bMatch;
    BOOL bPlateNumberEnable;
    char szPlateNumber[32];
};

struct AccessBluetoothCondition
{
    uint32_t dwSize = sizeof(AccessBluetoothCondition);
    char szUserName[128];
};

struct AccessAlarmCondition
{
    uint32_t dwSize = sizeof(AccessAlarmCondition);
    char szUserID[128];
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint32_t nRealUTCStart;
    uint32_t nRealUTCEnd;
    BOOL bRealUTCEnable;  // these seconds instead of the times above
    uint8_t byReserved[44];
};

struct AccessDoorStatusCondition
{
    uint32_t dwSize = sizeof(AccessDoorStatusCondition);
    AccessDoorState emStatus;
    DateTime stuStartTime;
    DateTime stuEndTime;
};

struct AccessCommonPasswordCondition
{
    uint32_t dwSize = sizeof(AccessCommonPasswordCondition);
    char szZRQNumber[16];
    char szUserID[256];
};

enum PushCodeFilter : int32_t
{
    AnyPushCode = 1,
    OnlyFirstPushCode,
    OnlyOtherPushCodes,
};

struct MobilePushCondition
{
    uint32_t dwSize = sizeof(MobilePushCondition);
    BOOL bChannelEnable;
    int32_t nChannel;
    BOOL bTimeEnable;
    uint32_t nStartTime;  // seconds since 1970
    uint32_t nEndTime;
    PushCodeFilter emCodeFilter;
};

struct HospitalUserCondition
{
    uint32_t dwSize = sizeof(HospitalUserCondition);
    char szID[32];
};

struct HospitalDeviceCondition
{
    uint32_t dwSize = sizeof(HospitalDeviceCondition);
    char szDeviceCode[64];
};

struct ConsumptionCondition
{
    uint32_t dwSize = sizeof(ConsumptionCondition);
    BOOL bUserIDEnable;
    char szUserID[256];
    BOOL bCardNoEnable;
    char szCardNo[32];
    BOOL bTimeEnable;
    DateTime stuStartTime;
    DateTime stuEndTime;
};

// False: sets of this type cannot be searched so.
bool WriteRecordCondition(Io& io, int32_t type, const void* condition);

}  // namespace kt::records
