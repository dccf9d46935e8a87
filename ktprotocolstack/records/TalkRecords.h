// What door stations and indoor stations keep: calls, contacts, announcements, alarms.
#pragma once

#include "ktprotocolstack/records/RecordTime.h"

namespace kt::records {

struct VideoTalkLogRecord
{
    uint32_t dwSize;
    int32_t nRecNo;
    DateTime stuCreateTime;
    int32_t emCallType;
    int32_t emEndState;
    char szPeerNumber[64];
    int32_t emPeerType;
    char szLocalNumber[64];
    int32_t nTalkTime;
    int32_t nMessageTime;
    char szPicturePath[128];
    int32_t emOfflineCall;
    QX_DateTimeEx stuCreateTimeRealUTC;
};
void Fields(Io& io, VideoTalkLogRecord& record);

struct RegisterUserStateRecord
{
    uint32_t dwSize;
    int32_t nRecNo;
    DateTime stuCreateTime;
    char szUserID[32];
    int32_t bOnline;
    char szAddress[64];
    int32_t nPort;
    int32_t emVideoTalkState;
    DateTime stuOnlineTime;
    DateTime stuOfflineTime;
    int32_t emDevType;
    int32_t emSupportLock;
    int32_t emMonitorState;
};
void Fields(Io& io, RegisterUserStateRecord& record);

struct VideoTalkContactRecord
{
    uint32_t dwSize;
    int32_t nRecNo;
    DateTime stuCreateTime;
    char szFirstName[32];
    char szFamilyName[32];
    char szVTShortNumber[16];
    char szVTMiddleNumber[32];
    char szVTLongNumber[64];
    char szVTNetAddress[40];
    char szZRQPosition[64];
    int32_t emVTSlaveBindMode;
    char szContactText1[32];
    char szContactText2[32];
    char szVTSlaveAddress[64];
    char szNickname[64];
    char szNotes[64];
    int32_t emType;
    int32_t emRegisterType;
    char szZRNPassword[64];
    char szZRQBuilding[64];
    char szZRQUnit[64];
    char szGroupNumber[64];
    int32_t nVTSlaveId;
    int32_t nVTSlavePort;
};
void Fields(Io& io, VideoTalkContactRecord& record);

struct AnnouncementRecord
{
    uint32_t dwSize;
    int32_t nRecNo;
    DateTime stuCreateTime;
    DateTime stuIssueTime;
    char szTitle[64];
    char szContent[256];
    char szUser[16];
    DateTime stuExpirTime;
    int32_t emState;
    int32_t emReadFlag;
    uint32_t nBackgroundPicture;
    BOOL bUseTitleContentEx;
    char szTitleEx[256];
    char szContentEx[1024];
    QX_DateTimeEx stuCreateTimeRealUTC;
    DateTime stuIssueTimeRealUTC;
    DateTime stuExpirTimeRealUTC;
};
void Fields(Io& io, AnnouncementRecord& record);

struct AlarmLogRecord
{
    uint32_t dwSize;
    int32_t nRecNo;
    DateTime stuCreateTime;
    int32_t nChannel;
    int32_t emSenseMethod;  // of Utils/SensorNames.h; -1: unknown
    char szRoomNumber[32];
    int32_t emReadFlag;  // 0 unread, 1 read, 2 unknown
    char szNotes[128];
};
void Fields(Io& io, AlarmLogRecord& record);

struct MobilePushRecord
{
    uint32_t dwSize;
    uint32_t nRecNo;
    uint32_t nCreateTime;
    int32_t emServerType;
    char szEventName[32];
    int32_t emCode;
    int32_t nChannel;
    char szAppRegisterID[256];
    char szAppID[256];
    char szDevName[64];
};
void Fields(Io& io, MobilePushRecord& record);

}  // namespace kt::records
