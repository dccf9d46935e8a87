// The record sets of access controllers and door stations: QX_RECORD_SET_... and the record of each.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixAccess.h"

void Fields(Qorlix::Json::Io& io, QX_AccessCardInfo& card);  // the record's number is only read
void Fields(Qorlix::Json::Io& io, QX_AccessPasswordInfo& password);
void Fields(Qorlix::Json::Io& io, QX_AccessRecordInfo& event);
void Fields(Qorlix::Json::Io& io, QX_HolidayInfo& holiday);
void Fields(Qorlix::Json::Io& io, QX_TalkContactInfo& contact);
void Fields(Qorlix::Json::Io& io, QX_TalkLogInfo& call);
void Fields(Qorlix::Json::Io& io, QX_RegisterUserStateInfo& user);
void Fields(Qorlix::Json::Io& io, QX_AnnouncementInfo& announcement);
void Fields(Qorlix::Json::Io& io, QX_AlarmRecordInfo& alarm);

namespace QX_QORLIX {

bool ParseCompactTimeText(const char* text, QX_TimeInfo* out);  // 20240105 030405; false unless all six are there
bool FormatCompactTimeText(Value& member, const QX_TimeInfo* in);

// What is not known is -1, but 0 among the methods of a record.
void MapCardStatus(int deviceValue, int* out);
void MapCardType(int deviceValue, int* out);
void MapOpenMethodFromDevice(int deviceValue, int* out);
int MapOpenMethodToDevice(const int* recordValue);

inline constexpr auto ParseAccessCardInfo = &ParseRecord<QX_AccessCardInfo>;
inline constexpr auto ParseAccessPasswordInfo = &ParseRecord<QX_AccessPasswordInfo>;
inline constexpr auto ParseAccessRecordInfo = &ParseRecord<QX_AccessRecordInfo>;
inline constexpr auto ParseHolidayInfo = &ParseRecord<QX_HolidayInfo>;
inline constexpr auto ParseTalkContactInfo = &ParseRecord<QX_TalkContactInfo>;
inline constexpr auto ParseTalkLogInfo = &ParsePresentRecord<QX_TalkLogInfo>;
inline constexpr auto ParseRegisterUserStateInfo = &ParsePresentRecord<QX_RegisterUserStateInfo>;
inline constexpr auto ParseAnnouncementInfo = &ParsePresentRecord<QX_AnnouncementInfo>;
inline constexpr auto ParseAlarmRecordInfo = &ParsePresentRecord<QX_AlarmRecordInfo>;

bool PackAccessCardInfo(Value& record, const QX_AccessCardInfo* in, bool withRecNo);
inline constexpr auto PackAccessPasswordInfo = &WriteRecord<QX_AccessPasswordInfo>;
inline constexpr auto PackAccessRecordInfo = &WriteRecord<QX_AccessRecordInfo>;
inline constexpr auto PackHolidayInfo = &WriteRecord<QX_HolidayInfo>;
inline constexpr auto PackAnnouncementInfo = &WriteRecord<QX_AnnouncementInfo>;

// One record set with what its records need; the functions take a record of the set's type.
struct RecordSet
{
    const char* szName;  // the device's
    size_t nRecordSize;
    void (*init)(void* record);  // sets the sizes, also of the records within
    // Before an application's record, which may end earlier, is copied and sent: what it lacks is no empty list.
    void (*forgetLists)(void* record);
    void (*read)(const Value& value, void* record);
    // Null: devices accept no such records. A change also has the number of a card, and the lists that are empty now.
    void (*write)(Value& value, const void* record, bool isChange);
    void (*copy)(const void* from, void* to);
};

// Null outside QX_RECORD_SET_CARD to QX_RECORD_SET_ALARM_RECORD.
const RecordSet* GetRecordSet(int recordSetType);

void CopyFingerprintPacketInfo(const QX_FingerprintPacketInfo* from, QX_FingerprintPacketInfo* to);
void CopyAccessCardInfo(const QX_AccessCardInfo* from, QX_AccessCardInfo* to);
void CopyAccessPasswordInfo(const QX_AccessPasswordInfo* from, QX_AccessPasswordInfo* to);
void CopyAccessRecordInfo(const QX_AccessRecordInfo* from, QX_AccessRecordInfo* to);
void CopyHolidayInfo(const QX_HolidayInfo* from, QX_HolidayInfo* to);
void CopyTalkContactInfo(const QX_TalkContactInfo* from, QX_TalkContactInfo* to);
void CopyTalkLogInfo(const QX_TalkLogInfo* from, QX_TalkLogInfo* to);
void CopyRegisterUserStateInfo(const QX_RegisterUserStateInfo* from, QX_RegisterUserStateInfo* to);
void CopyAnnouncementInfo(const QX_AnnouncementInfo* from, QX_AnnouncementInfo* to);
void CopyAlarmRecordInfo(const QX_AlarmRecordInfo* from, QX_AlarmRecordInfo* to);

}  // namespace QX_QORLIX
