// What door stations and indoor stations keep: calls, contacts, announcements, alarms.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/records/RecordTime.h"

namespace kt::records {

inline constexpr const char* kCallTypes[] = {"Unknown", "Incoming", "Outgoing"};
using CallType = Named<kCallTypes, 0, NoCase | ElseFirst>;

inline constexpr const char* kEndStates[] = {"Unknown", "Missed", "Received"};
using EndState = Named<kEndStates, 0, NoCase | ElseFirst>;

inline constexpr const char* kPeerTypes[] = {"Unknown", "ZRQ", "ZRN", "ZRM"};
using PeerType = Named<kPeerTypes, 0, NoCase | ElseFirst>;

struct VideoTalkLogRecord
{
    uint32_t dwSize = sizeof(VideoTalkLogRecord);
    int32_t nRecNo;
    DateTime stuCreateTime;
    CallType emCallType;
    EndState emEndState;
    char szPeerNumber[64];
    PeerType emPeerType;
    char szLocalNumber[64];
    int32_t nTalkTime;
    int32_t nMessageTime;
    char szPicturePath[128];
    int32_t emOfflineCall;
    QX_DateTimeEx stuCreateTimeRealUTC;
};
void Fields(Io& io, VideoTalkLogRecord& record);

inline constexpr const char* kRegisterUserStateDevTypes[] = {"Unknown", "DigitZRN", "AnalogZRN", "DigitZRQ",
                                                             "AnalogZRQ"};
using RegisterUserStateDevType = Named<kRegisterUserStateDevTypes, 0, NoCase | ElseNothing>;

inline constexpr const char* kTalkStates[] = {"Unknown",    "Idle",           "Calling", "Ringing",
                                              "Previewing", "LeavingMessage", "Talking"};
using TalkState = Named<kTalkStates, 0, ElseNothing>;

struct RegisterUserStateRecord
{
    uint32_t dwSize = sizeof(RegisterUserStateRecord);
    int32_t nRecNo;
    DateTime stuCreateTime;
    char szUserID[32];
    int32_t bOnline;
    char szAddress[64];
    int32_t nPort;
    TalkState emVideoTalkState;
    DateTime stuOnlineTime;
    DateTime stuOfflineTime;
    RegisterUserStateDevType emDevType;
    int32_t emSupportLock;
    int32_t emMonitorState;
};
void Fields(Io& io, RegisterUserStateRecord& record);

inline constexpr const char* kContactTypes[] = {"Unknown", "ZRN", "ZRQ"};
using ContactType = Named<kContactTypes, 0, ElseFirst>;

inline constexpr const char* kRegisterTypes[] = {"Unknown", "public", "local"};
using RegisterType = Named<kRegisterTypes, 0, ElseFirst>;

struct VideoTalkContactRecord
{
    uint32_t dwSize = sizeof(VideoTalkContactRecord);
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
    ContactType emType;
    RegisterType emRegisterType;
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
    uint32_t dwSize = sizeof(AnnouncementRecord);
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
    uint32_t dwSize = sizeof(AlarmLogRecord);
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
    uint32_t dwSize = sizeof(MobilePushRecord);
    uint32_t nRecNo;
    uint32_t nCreateTime;
    ServerType emServerType;
    char szEventName[32];
    int32_t emCode;
    int32_t nChannel;
    char szAppRegisterID[256];
    char szAppID[256];
    char szDevName[64];
};
void Fields(Io& io, MobilePushRecord& record);

}  // namespace kt::records
