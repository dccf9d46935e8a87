// What door stations and indoor stations keep: calls, contacts, announcements, alarms.
// Times of creation are read as UTC, and a changed one is sent as local time.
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

using OfflineCallState = int32_t;  // 0 or 1; 255: another; -1: not given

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
    char szPicturePath[260];
    OfflineCallState emOfflineCall;
    QX_DateTimeEx stuCreateTimeRealUTC;
    Original original;
};
void Fields(Io& io, VideoTalkLogRecord& record);
void CopyVideoTalkLogRecord(const VideoTalkLogRecord* from, VideoTalkLogRecord* to);
inline constexpr auto ParseVideoTalkLogRecord = &ParseSizedRecord<VideoTalkLogRecord>;
inline constexpr auto PackVideoTalkLogRecord = &WriteRecord<VideoTalkLogRecord>;

inline constexpr const char* kRegisterUserStateDevTypes[] = {"Unknown", "DigitZRN", "AnalogZRN", "DigitZRQ",
                                                             "AnalogZRQ"};
using RegisterUserStateDevType = Named<kRegisterUserStateDevTypes, 0, NoCase | ElseNothing>;

inline constexpr const char* kVideoTalkStates[] = {"Unknown",    "Idle",           "Calling", "Ringing",
                                                   "Previewing", "LeavingMessage", "Talking"};
using VideoTalkState = Named<kVideoTalkStates, 0, ElseNothing>;

using TalkMonitorState = int32_t;  // 0 to 2; 3: not given

struct RegisterUserStateRecord
{
    uint32_t dwSize = sizeof(RegisterUserStateRecord);
    int32_t nRecNo;
    DateTime stuCreateTime;
    char szUserID[32];
    int32_t bOnline;
    char szAddress[64];
    int32_t nPort;
    VideoTalkState emVideoTalkState;
    DateTime stuOnlineTime;
    DateTime stuOfflineTime;
    RegisterUserStateDevType emDevType;
    Told emSupportLock;
    TalkMonitorState emMonitorState;
    Original original;
};
void Fields(Io& io, RegisterUserStateRecord& record);
void CopyRegisterUserStateRecord(const RegisterUserStateRecord* from, RegisterUserStateRecord* to);
inline constexpr auto ParseRegisterUserStateRecord = &ParseSizedRecord<RegisterUserStateRecord>;
inline constexpr auto PackRegisterUserStateRecord = &WriteRecord<RegisterUserStateRecord>;

inline constexpr const char* kContactTypes[] = {"Unknown", "ZRN", "ZRQ"};
using ContactType = Named<kContactTypes, 0, ElseFirst>;

inline constexpr const char* kRegisterTypes[] = {"Unknown", "public", "local"};
using RegisterType = Named<kRegisterTypes, 0, ElseFirst>;

using SlaveBindMode = int32_t;  // 1 or 2, one above the device's; 0: not given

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
    SlaveBindMode emVTSlaveBindMode;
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
    Original original;
};
void Fields(Io& io, VideoTalkContactRecord& record);
void CopyVideoTalkContactRecord(const VideoTalkContactRecord* from, VideoTalkContactRecord* to);
inline constexpr auto ParseVideoTalkContactRecord = &ParseSizedRecord<VideoTalkContactRecord>;
inline constexpr auto PackVideoTalkContactRecord = &WriteRecord<VideoTalkContactRecord>;

using AnnouncementState = int32_t;  // 0 to 2; 3: not given

enum RecordReadFlag : int32_t
{
    RecordUnread,
    RecordRead,
    RecordReadUnknown,
};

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
    AnnouncementState emState;
    RecordReadFlag emReadFlag;
    uint32_t nBackgroundPicture;
    BOOL bUseTitleContentEx;  // set by reading: the next two are sent, unless only the short text was changed
    char szTitleEx[256];
    char szContentEx[1024];
    QX_DateTimeEx stuCreateTimeRealUTC;
    DateTime stuIssueTimeRealUTC;
    DateTime stuExpirTimeRealUTC;
    Original original;
};
void Fields(Io& io, AnnouncementRecord& record);
void CopyAnnouncementRecord(const AnnouncementRecord* from, AnnouncementRecord* to);
inline constexpr auto ParseAnnouncementRecord = &ParseSizedRecord<AnnouncementRecord>;
inline constexpr auto PackAnnouncementRecord = &WriteRecord<AnnouncementRecord>;

struct AlarmLogRecord
{
    uint32_t dwSize = sizeof(AlarmLogRecord);
    int32_t nRecNo;
    DateTime stuCreateTime;
    int32_t nChannel;
    SensorType emSenseMethod;
    char szRoomNumber[32];
    RecordReadFlag emReadFlag;
    char szNotes[128];
    Original original;
};
void Fields(Io& io, AlarmLogRecord& record);
void CopyAlarmLogRecord(const AlarmLogRecord* from, AlarmLogRecord* to);
inline constexpr auto ParseAlarmLogRecord = &ParseSizedRecord<AlarmLogRecord>;
inline constexpr auto PackAlarmLogRecord = &WriteRecord<AlarmLogRecord>;

inline constexpr int32_t kMobilePushCodes[] = {
    0,          0x13090000, 0x13090001, 0x13090002, 0x13090003, 0x13090004, 0x13090005, 0x13090006, 0x13090007,
    0x13090021, 0x13090022, 0x13090023, 0x13090041, 0x13090042, 0x13090043, 0x13090044, 0x13090045, 0x13090046,
    0x1309005F, 0x13090061, 0x13090062, 0x13090063, 0x13090064, 0x13090081, 0x13090082, 0x130900FF};
using MobilePushKind = int32_t;  // the position of the device's code there; 0: another
void ConvertMobilePushCode(const int32_t* code, MobilePushKind* kind);

struct MobilePushRecord
{
    uint32_t dwSize = sizeof(MobilePushRecord);
    uint32_t nRecNo;
    uint32_t nCreateTime;
    ServerType emServerType;
    char szEventName[32];
    MobilePushKind emCode;
    int32_t nChannel;
    char szAppRegisterID[256];
    char szAppID[256];
    char szDevName[64];
};
void Fields(Io& io, MobilePushRecord& record);
inline constexpr auto ParseMobilePushRecord = &ParseRecord<MobilePushRecord>;

}  // namespace kt::records
