#include "QXProtocolStack/RecordSets.h"

#include <algorithm>
#include <cstdio>

#include "QXProtocolStack/CopiedParts.h"
#include "QXProtocolStack/EmptiedList.h"
#include "QXProtocolStack/GlobalTime.h"
#include "QXProtocolStack/Texts.h"
#include "Utils/NameTables.h"
#include "Utils/Text.h"
#include "Utils/Time.h"

using namespace Qorlix::Json;
using namespace Qorlix::Utils;
using namespace QX_QORLIX;

namespace {

// Seconds since 1970.
struct UtcSeconds
{
    QX_TimeInfo& time;
};
void Convert(Io& at, const UtcSeconds& seconds)
{
    if (SampleDate(at, seconds.time)) return;
    if (at.reads) {
        ConvertUtcSecondsToTime(at.In().asUInt(), 0, &seconds.time);
    } else {
        const int64_t value = ConvertTimeToUtcSeconds(&seconds.time);
        at.Out() = value > 0 && value <= UINT32_MAX ? uint32_t(value) : 0;  // an empty time lies before 1970
    }
}

// A text as 20240105 030405.
struct CompactTime
{
    QX_TimeInfo& time;
};
void Convert(Io& at, const CompactTime& text)
{
    if (SampleDate(at, text.time)) return;
    if (at.reads)
        ParseCompactTimeText(at.In().asString().c_str(), &text.time);
    else
        FormatCompactTimeText(at.Out(), &text.time);
}

// A number for which the device has other values than the record. Without `toDevice` it is sent unchanged.
struct Mapped
{
    int32_t& field;
    void (*fromDevice)(int deviceValue, int* out);
    int (*toDevice)(const int* recordValue) = nullptr;
};
void Convert(Io& at, const Mapped& number)
{
    if (at.Sample(number.field, 1, 2)) return;
    if (at.reads)
        number.fromDevice(at.In().asInt(), &number.field);
    else
        at.Out() = number.toDevice ? number.toDevice(&number.field) : number.field;
}

// The older members hold the first 32 elements of a list, the newer ones the first 128.
template <class T>
void Lists(Io& io, T& record)
{
    const auto list = [&](const char* key, auto& count, auto& first, auto& countEx, auto& firstEx) {
        if (!io.Has(key, arrayValue)) return;
        if (io.reads || !record.bDoorsEx) io(key, List{count, first, NegativeIsNone});
        if (io.reads || record.bDoorsEx) io(key, List{countEx, firstEx, NegativeIsNone});
    };
    list("Doors", record.nDoorNum, record.nDoors, record.nDoorNumEx, record.nDoorsEx);
    list("TimeSections", record.nTimeSectionNum, record.nTimeSections, record.nTimeSectionNumEx,
         record.nTimeSectionsEx);
    const auto isLong = [&](const char* key) { return io.In()[key].isArray() && io.In()[key].size() > 32; };
    if (io.reads && (isLong("Doors") || isLong("TimeSections"))) record.bDoorsEx = 1;
}

void FingerprintPacket(Io& io, QX_AccessCardInfo& card)
{
    if (io.reads && io.In()["FingerprintPacket"].isNull()) return;
    Io packet = io.At("FingerprintPacket");
    if (!card.bFingerprintEx) {
        packet("Length", card.stuFingerprint.nLength);
        packet("Count", card.stuFingerprint.nCount);
        return;
    }
    QX_FingerprintDataBlock& block = card.stuFingerprintEx;
    packet("Length", block.nLength);
    packet("Count", block.nCount);
    packet("DuressIndex", block.nDuressIndex);
    if (!io.reads) return;
    const int64_t length = int64_t{block.nLength} * block.nCount;
    block.nRealLen = length > 0 && length <= INT32_MAX ? int32_t(length) : 0;
}

// The device's numbers; the index is the record's number.
constexpr int32_t kOpenMethods[] = {-1, 0, 1, 2, 3, 4, 5, 6, 7, -1, -1, 10, 11};

}  // namespace

void Fields(Io& io, QX_AccessCardInfo& card)
{
    if (io.reads) io.IfPresent("RecNo", card.nRecNo);
    io.IfPresent("CreateTime", UtcSeconds{card.stuCreateTime});
    io("CardNo", card.szCardNo);
    io("UserID", card.szUserID);
    if (io.reads || card.emCardStatus != -1) io.IfPresent("CardStatus", Mapped{card.emCardStatus, MapCardStatus});
    if (io.reads || card.emCardType != -1) io.IfPresent("CardType", Mapped{card.emCardType, MapCardType});
    io("Password", card.szPassword);
    Lists(io, card);
    io.IfPresent("UseTime", card.nUseTime);
    io.IfString("ValidDateStart", CompactTime{card.stuValidDateStart});
    io.IfString("ValidDateEnd", CompactTime{card.stuValidDateEnd});
    io.IfPresent("IsValid", Flag{card.bIsValid});
    FingerprintPacket(io, card);
    io.IfPresent("FirstEnter", Flag{card.bFirstEnter});
    io("CardName", card.szCardName);
    io("ZRQPosition", card.szZRQPosition);
    io.IfPresent("Handicap", Flag{card.bHandicap});
    io("CitizenIDNo", card.szCitizenIDNo);
    io("Floors", List{card.nFloorNum, card.szFloors, NegativeIsNone});
    io("Section", card.szSection);
    io("WorkClass", card.szWorkClass);
    io.IfString("StartTimeInPeriodOfValidity", CompactTime{card.stuStartTimeInPeriodOfValidity});
    io("TestItems", Default{card.nTestItems, -1});
}

void Fields(Io& io, QX_AccessPasswordInfo& password)
{
    io.IfPresent("RecNo", password.nRecNo);
    io.IfPresent("CreateTime", UtcSeconds{password.stuCreateTime});
    io("UserID", password.szUserID);
    io("OpenDoorPassword", password.szOpenDoorPassword);
    io("AlarmPassword", password.szAlarmPassword);
    Lists(io, password);
    io.IfPresent("ZRQPosition", password.szZRQPosition);
    io.IfString("ValidDateStart", CompactTime{password.stuValidDateStart});
    io.IfString("ValidDateEnd", CompactTime{password.stuValidDateEnd});
}

void Fields(Io& io, QX_AccessRecordInfo& event)
{
    static constexpr const char* kTypes[] = {"", "Entry", "Exit"};
    io.IfPresent("RecNo", event.nRecNo);
    io("CardNo", event.szCardNo);
    io("Password", event.szPassword);
    // Older devices say DateTime.
    if (io.reads)
        io.Also("DateTime", UtcSeconds{event.stuCreateTime});
    else
        io("DateTime", UtcSeconds{event.stuCreateTime});
    io.IfPresent("CreateTime", UtcSeconds{event.stuCreateTime});
    io.IfPresent("Status", Flag{event.bStatus});
    io.IfPresent("Method", Mapped{event.emMethod, MapOpenMethodFromDevice, MapOpenMethodToDevice});
    io.IfPresent("Door", event.nDoor);
    io.IfPresent("UserID", event.szUserID);
    io.IfPresent("URL", event.szURL);
    if (io.reads) io.IfPresent("ReaderID", event.szReaderID);
    if (io.reads) event.emCardType = -1;
    if (io.reads || event.emCardType != -1) io.IfPresent("CardType", Mapped{event.emCardType, MapCardType});
    if (io.reads) io.IfPresent("ErrorCode", event.nErrorCode);
    io.IfPresent("Type", Names{event.emType, kTypes});
    io.IfString("ClassNumber", event.szClassNumber);
    io.IfString("PhoneNumber", event.szPhoneNumber);
    if (io.reads || !event.bCardNameEx) io.IfString("CardName", event.szCardName);
    if (io.reads || event.bCardNameEx) io.IfString("CardName", event.szCardNameEx);
    if (io.reads && io.In()["CardName"].isString()) event.bCardNameEx = 1;
    io.IfString("SN", event.szSN);
    io("Section", event.szSection);
    io("WorkClass", event.szWorkClass);
    io("TestItems", Range{event.nTestItems, 0, 4, -1});
    io("HandValue", event.nHandValue);
    io("LeftFootValue", event.nLeftFootValue);
    io("RightFootValue", event.nRightFootValue);
    io("ESDResult", Range{event.nESDResult, 0, 6, -1});
}

void Fields(Io& io, QX_HolidayInfo& holiday)
{
    io.IfPresent("RecNo", holiday.nRecNo);
    if (io.Has("Doors", arrayValue)) io("Doors", List{holiday.nDoorNum, holiday.nDoors, NegativeIsNone});
    io.IfString("DateStart", CompactTime{holiday.stuDateStart});
    io.IfString("DateEnd", CompactTime{holiday.stuDateEnd});
    io.IfPresent("Enable", Flag{holiday.bEnable});
    io.IfPresent("HolidayNo", holiday.szHolidayNo);
}

void Fields(Io& io, QX_TalkContactInfo& contact)
{
    static constexpr int32_t kBindModes[] = {-1, 0, 1};
    static constexpr const char* kTypes[] = {"", "ZRN", "ZRQ"};
    static constexpr const char* kRegisterTypes[] = {"", "public", "local"};
    io.IfPresent("RecNo", contact.nRecNo);
    io.IfPresent("CreateTime", UtcSeconds{contact.stuCreateTime});
    io("FirstName", contact.szFirstName);
    io("FamilyName", contact.szFamilyName);
    io("VTShortNumber", contact.szVTShortNumber);
    io("VTMiddleNumber", contact.szVTMiddleNumber);
    io("VTLongNumber", contact.szVTLongNumber);
    io("VTNetAddress", contact.szVTNetAddress);
    io("ZRQPosition", contact.szZRQPosition);
    io("VTSlaveBindMode", Lenient{Numbers{contact.emVTSlaveBindMode, kBindModes}});
    io("VTSlaveAddress", contact.szVTSlaveAddress);
    io.Also("Nickname", contact.szNickName);
    io.IfPresent("NickName", contact.szNickName);
    io("Notes", contact.szNotes);
    io("Type", Names{contact.emType, kTypes});
    io("RegisterType", Names{contact.emRegisterType, kRegisterTypes});
    io("ZRNPassword", contact.szZRNPassword);
    io("ZRQBuilding", contact.szZRQBuilding);
    io("ZRQUnit", contact.szZRQUnit);
    io("GroupNumber", contact.szGroupNumber);
    io.IfPresent("VTSlaveId", contact.nVTSlaveId);
    io.IfPresent("VTSlavePort", contact.nVTSlavePort);
}

void Fields(Io& io, QX_TalkLogInfo& call)
{
    static constexpr const char* kCallTypes[] = {"", "Incoming", "Outgoing"};
    static constexpr const char* kEndStates[] = {"", "Missed", "Received"};
    static constexpr const char* kPeerTypes[] = {"", "ZRQ", "ZRN", "ZRM"};
    io.IfPresent("RecNo", call.nRecNo);
    io.IfPresent("CreateTime", UtcSeconds{call.stuCreateTime});
    io("CallType", Names{call.emCallType, kCallTypes, 0, NoCase});
    io("EndState", Names{call.emEndState, kEndStates, 0, NoCase});
    io.IfPresent("PeerNumber", call.szPeerNumber);
    io("PeerType", Names{call.emPeerType, kPeerTypes, 0, NoCase});
    io.IfPresent("LocalNumber", call.szLocalNumber);
    io.IfPresent("TalkTime", call.nTalkTime);
    io.IfPresent("MessageTime", call.nMessageTime);
    io.IfPresent("PicturePath", call.szPicturePath);
}

void Fields(Io& io, QX_RegisterUserStateInfo& user)
{
    static constexpr int32_t kTalkStates[] = {-1, 0, 1, 2, 3, 4, 5};
    static constexpr int32_t kSupportLock[] = {-1, 1, 0};
    static constexpr const char* kDevTypes[] = {"", "DigitZRN", "AnalogZRN", "DigitZRQ", "AnalogZRQ"};
    // A text from some devices, seconds from others.
    const auto time = [&](const char* key, QX_TimeInfo& field) {
        if (io.reads && io.In()[key].isString())
            io(key, TimeText{field});
        else
            io.IfPresent(key, UtcSeconds{field});
    };
    io.IfPresent("RecNo", user.nRecNo);
    io.IfPresent("CreateTime", UtcSeconds{user.stuCreateTime});
    io.IfPresent("UserID", user.szUserID);
    io.IfIntegral("Online", user.nOnline);
    io.IfPresent("Address", user.szAddress);
    io.IfPresent("Port", user.nPort);
    io("VideoTalkState", Numbers{user.emVideoTalkState, kTalkStates});
    time("OnlineTime", user.stuOnlineTime);
    time("OfflineTime", user.stuOfflineTime);
    io("DevType", Names{user.emDevType, kDevTypes, 0, NoCase});
    io("SupportLock", Numbers{user.emSupportLock, kSupportLock});
    io("MonitorState", Range{user.emMonitorState, 0, 2, 3});
}

void Fields(Io& io, QX_AnnouncementInfo& announcement)
{
    if (io.reads) io.IfPresent("RecNo", announcement.nRecNo);
    io.IfPresent("CreateTime", UtcSeconds{announcement.stuCreateTime});
    io("IssueTime", TimeText{announcement.stuIssueTime});
    io.IfPresent("Title", announcement.szTitle);
    io.IfPresent("Content", announcement.szContent);
    io.IfPresent("User", announcement.szUser);
    io("ExpirTime", TimeText{announcement.stuExpirTime});
    io("State", Lenient{Range{announcement.emState, 0, 2, 3}});
    io("ReadFlag", Lenient{Range{announcement.emReadFlag, 0, 1, 2}});
}

void Fields(Io& io, QX_AlarmRecordInfo& alarm)
{
    io.IfPresent("RecNo", alarm.nRecNo);
    io.IfPresent("CreateTime", UtcSeconds{alarm.stuCreateTime});
    io.IfPresent("Channel", alarm.nChannel);
    if (io.In()["SenseMethod"].isString()) {
        GetSensorTypeIndex(io.In()["SenseMethod"].asString().c_str(), &alarm.emSenseMethod);
    }
    io.IfPresent("RoomNumber", alarm.szRoomNumber);
    io("ReadFlag", Lenient{Range{alarm.emReadFlag, 0, 1, 2}});
}

namespace QX_QORLIX {
namespace {

template <class T>
void WriteEmptiedLists(Value& value, const T& record)
{
    if constexpr (requires { record.bDoorsEx; }) {
        const int32_t doors = record.bDoorsEx ? record.nDoorNumEx : record.nDoorNum;
        WriteEmptied(value, "Doors", doors);
        // A record may have been added with doors alone: that it has no time sections is then no change.
        if (doors == 0)
            WriteEmptied(value, "TimeSections", record.bDoorsEx ? record.nTimeSectionNumEx : record.nTimeSectionNum);
    } else if constexpr (requires { record.nDoorNum; }) {
        WriteEmptied(value, "Doors", record.nDoorNum);
    }
    if constexpr (requires { record.nFloorNum; }) WriteEmptied(value, "Floors", record.nFloorNum);
}

template <class T, auto parse, auto pack, auto copyRecord, auto... nested>
constexpr RecordSet Row(const char* name)
{
    RecordSet set{name, sizeof(T)};
    set.init = [](void* record) {
        T& made = *static_cast<T*>(record);
        made.dwSize = sizeof(T);
        (((made.*nested).dwSize = sizeof(made.*nested)), ...);
    };
    set.forgetLists = [](void* record) {
        [[maybe_unused]] T& made = *static_cast<T*>(record);
        if constexpr (requires { made.nDoorNum; }) made.nDoorNum = kNotGiven;
        if constexpr (requires { made.bDoorsEx; })
            made.nTimeSectionNum = made.nDoorNumEx = made.nTimeSectionNumEx = kNotGiven;
        if constexpr (requires { made.nFloorNum; }) made.nFloorNum = kNotGiven;
    };
    set.read = [](const Value& value, void* record) { parse(value, static_cast<T*>(record)); };
    if constexpr (!std::is_null_pointer_v<decltype(pack)>) {
        set.write = [](Value& value, const void* record, bool isChange) {
            const T& given = *static_cast<const T*>(record);
            if constexpr (std::is_same_v<T, QX_AccessCardInfo>)
                pack(value, &given, isChange);
            else
                pack(value, &given);
            if (isChange) WriteEmptiedLists(value, given);
        };
    }
    set.copy = [](const void* from, void* to) { copyRecord(static_cast<const T*>(from), static_cast<T*>(to)); };
    return set;
}

}  // namespace

bool ParseCompactTimeText(const char* text, QX_TimeInfo* out)
{
    if (!text || !out) return false;
    out->dwSize = sizeof(*out);
    return sscanf(text, "%4d%2d%2d %2d%2d%2d", &out->nYear, &out->nMonth, &out->nDay, &out->nHour, &out->nMinute,
                  &out->nSecond) == 6;
}

bool FormatCompactTimeText(Value& member, const QX_TimeInfo* in)
{
    if (!in) return false;
    char text[80];
    FormatToBuffer(text, sizeof(text), "%04d%02d%02d %02d%02d%02d", in->nYear, in->nMonth, in->nDay, in->nHour,
                   in->nMinute, in->nSecond);
    member = text;
    return true;
}

void MapCardStatus(int deviceValue, int* out)
{
    *out = (deviceValue >= 0 && deviceValue <= 2) || deviceValue == 4 ? deviceValue : -1;
}

void MapCardType(int deviceValue, int* out)
{
    *out = (deviceValue >= 0 && deviceValue <= 18) || deviceValue == 255 ? deviceValue : -1;
}

void MapOpenMethodFromDevice(int deviceValue, int* out)
{
    const int32_t* const found = std::find(std::begin(kOpenMethods), std::end(kOpenMethods), deviceValue);
    *out = found == std::end(kOpenMethods) ? 0 : int(found - kOpenMethods);
}

int MapOpenMethodToDevice(const int* recordValue)
{
    return size_t(*recordValue) < std::size(kOpenMethods) ? kOpenMethods[*recordValue] : -1;
}

bool PackAccessCardInfo(Value& record, const QX_AccessCardInfo* in, bool withRecNo)
{
    if (!WriteRecord(record, in)) return false;
    if (withRecNo) record["RecNo"] = in->nRecNo;
    return true;
}

const RecordSet* GetRecordSet(int recordSetType)
{
    using Card = QX_AccessCardInfo;
    using Password = QX_AccessPasswordInfo;
    using Event = QX_AccessRecordInfo;
    using Holiday = QX_HolidayInfo;
    using Contact = QX_TalkContactInfo;
    using Call = QX_TalkLogInfo;
    using User = QX_RegisterUserStateInfo;
    using Announcement = QX_AnnouncementInfo;
    using Alarm = QX_AlarmRecordInfo;
    static constexpr RecordSet kSets[] = {
        Row<Card, ParseAccessCardInfo, PackAccessCardInfo, CopyAccessCardInfo, &Card::stuCreateTime,
            &Card::stuValidDateStart, &Card::stuValidDateEnd, &Card::stuFingerprint,
            &Card::stuStartTimeInPeriodOfValidity>("AccessControlCard"),
        Row<Password, ParseAccessPasswordInfo, PackAccessPasswordInfo, CopyAccessPasswordInfo, &Password::stuCreateTime,
            &Password::stuValidDateStart, &Password::stuValidDateEnd>("AccessControlCustomPassword"),
        Row<Event, ParseAccessRecordInfo, PackAccessRecordInfo, CopyAccessRecordInfo, &Event::stuCreateTime>(
            "AccessControlCardRec"),
        Row<Holiday, ParseHolidayInfo, PackHolidayInfo, CopyHolidayInfo, &Holiday::stuDateStart, &Holiday::stuDateEnd>(
            "Holiday"),
        Row<Contact, ParseTalkContactInfo, nullptr, CopyTalkContactInfo, &Contact::stuCreateTime>("VideoTalkContact"),
        Row<Call, ParseTalkLogInfo, nullptr, CopyTalkLogInfo, &Call::stuCreateTime>("VideoTalkLog"),
        Row<User, ParseRegisterUserStateInfo, nullptr, CopyRegisterUserStateInfo, &User::stuCreateTime,
            &User::stuOnlineTime, &User::stuOfflineTime>("RegistarUserState"),
        Row<Announcement, ParseAnnouncementInfo, PackAnnouncementInfo, CopyAnnouncementInfo,
            &Announcement::stuCreateTime, &Announcement::stuIssueTime, &Announcement::stuExpirTime>("Announcement"),
        Row<Alarm, ParseAlarmRecordInfo, nullptr, CopyAlarmRecordInfo, &Alarm::stuCreateTime>("AlarmRecord")};
    return recordSetType >= QX_RECORD_SET_CARD && recordSetType <= QX_RECORD_SET_ALARM_RECORD
               ? &kSets[recordSetType - QX_RECORD_SET_CARD]
               : nullptr;
}

void CopyFingerprintPacketInfo(const QX_FingerprintPacketInfo* from, QX_FingerprintPacketInfo* to)
{
    using T = QX_FingerprintPacketInfo;
    CopyFields(from, to, &T::nLength, &T::nCount, &T::pPacketData);
}

// Also copy what the application has filled in but given no size.
static constexpr auto CopyTime = &CopyFilled<CopyTimeInfo, QX_TimeInfo>;
static constexpr auto CopyFingerprints = &CopyFilled<CopyFingerprintPacketInfo, QX_FingerprintPacketInfo>;

void CopyAccessCardInfo(const QX_AccessCardInfo* from, QX_AccessCardInfo* to)
{
    using T = QX_AccessCardInfo;
    CopyFields(from, to, &T::nRecNo, Nested(&T::stuCreateTime, CopyTime), &T::szCardNo, &T::szUserID, &T::emCardStatus,
               &T::emCardType, &T::szPassword, &T::nDoorNum, &T::nDoors, &T::nTimeSectionNum, &T::nTimeSections,
               &T::nUseTime, Nested(&T::stuValidDateStart, CopyTime), Nested(&T::stuValidDateEnd, CopyTime),
               &T::bIsValid, Nested(&T::stuFingerprint, CopyFingerprints), &T::bFirstEnter, &T::szCardName,
               &T::szZRQPosition, &T::bHandicap, &T::bFingerprintEx, &T::stuFingerprintEx, &T::szReserved,
               &T::szCitizenIDNo, &T::nFloorNum, &T::szFloors, &T::bDoorsEx, &T::nDoorNumEx, &T::nDoorsEx,
               &T::nTimeSectionNumEx, &T::nTimeSectionsEx, &T::szSection, &T::szWorkClass,
               Nested(&T::stuStartTimeInPeriodOfValidity, CopyTime), &T::nTestItems);
}

void CopyAccessPasswordInfo(const QX_AccessPasswordInfo* from, QX_AccessPasswordInfo* to)
{
    using T = QX_AccessPasswordInfo;
    CopyFields(from, to, &T::nRecNo, Nested(&T::stuCreateTime, CopyTime), &T::szUserID, &T::szOpenDoorPassword,
               &T::szAlarmPassword, &T::nDoorNum, &T::nDoors, &T::szZRQPosition, &T::nTimeSectionNum, &T::nTimeSections,
               &T::bDoorsEx, &T::nDoorNumEx, &T::nDoorsEx, &T::nTimeSectionNumEx, &T::nTimeSectionsEx,
               Nested(&T::stuValidDateStart, CopyTime), Nested(&T::stuValidDateEnd, CopyTime));
}

void CopyAccessRecordInfo(const QX_AccessRecordInfo* from, QX_AccessRecordInfo* to)
{
    using T = QX_AccessRecordInfo;
    CopyFields(from, to, &T::nRecNo, &T::szCardNo, &T::szPassword, Nested(&T::stuCreateTime, CopyTime), &T::bStatus,
               &T::emMethod, &T::nDoor, &T::szUserID, &T::szURL, &T::szReaderID, &T::emCardType, &T::nErrorCode,
               &T::emType, &T::szClassNumber, &T::szPhoneNumber, &T::szCardName, &T::szSN, &T::bCardNameEx,
               &T::szCardNameEx, &T::szSection, &T::szWorkClass, &T::nTestItems, &T::nHandValue, &T::nLeftFootValue,
               &T::nRightFootValue, &T::nESDResult, &T::byReserved);
}

void CopyHolidayInfo(const QX_HolidayInfo* from, QX_HolidayInfo* to)
{
    using T = QX_HolidayInfo;
    CopyFields(from, to, &T::nRecNo, &T::nDoorNum, &T::nDoors, Nested(&T::stuDateStart, CopyTime),
               Nested(&T::stuDateEnd, CopyTime), &T::bEnable, &T::szHolidayNo);
}

void CopyTalkContactInfo(const QX_TalkContactInfo* from, QX_TalkContactInfo* to)
{
    using T = QX_TalkContactInfo;
    CopyFields(from, to, &T::nRecNo, Nested(&T::stuCreateTime, CopyTime), &T::szFirstName, &T::szFamilyName,
               &T::szVTShortNumber, &T::szVTMiddleNumber, &T::szVTLongNumber, &T::szVTNetAddress, &T::szZRQPosition,
               &T::emVTSlaveBindMode, &T::szReserved1, &T::szReserved2, &T::szVTSlaveAddress, &T::szNickName,
               &T::szNotes, &T::emType, &T::emRegisterType, &T::szZRNPassword, &T::szZRQBuilding, &T::szZRQUnit,
               &T::szGroupNumber, &T::nVTSlaveId, &T::nVTSlavePort);
}

void CopyTalkLogInfo(const QX_TalkLogInfo* from, QX_TalkLogInfo* to)
{
    using T = QX_TalkLogInfo;
    CopyFields(from, to, &T::nRecNo, Nested(&T::stuCreateTime, CopyTime), &T::emCallType, &T::emEndState,
               &T::szPeerNumber, &T::emPeerType, &T::szLocalNumber, &T::nTalkTime, &T::nMessageTime, &T::szPicturePath);
}

void CopyRegisterUserStateInfo(const QX_RegisterUserStateInfo* from, QX_RegisterUserStateInfo* to)
{
    using T = QX_RegisterUserStateInfo;
    CopyFields(from, to, &T::nRecNo, Nested(&T::stuCreateTime, CopyTime), &T::szUserID, &T::nOnline, &T::szAddress,
               &T::nPort, &T::emVideoTalkState, Nested(&T::stuOnlineTime, CopyTime),
               Nested(&T::stuOfflineTime, CopyTime), &T::emDevType, &T::emSupportLock, &T::emMonitorState);
}

// The times of these two have always been copied as a whole, with their size.
void CopyAnnouncementInfo(const QX_AnnouncementInfo* from, QX_AnnouncementInfo* to)
{
    using T = QX_AnnouncementInfo;
    CopyFields(from, to, &T::nRecNo, Whole(&T::stuCreateTime), Whole(&T::stuIssueTime), &T::szTitle, &T::szContent,
               &T::szUser, Whole(&T::stuExpirTime), &T::emState, &T::emReadFlag);
}

void CopyAlarmRecordInfo(const QX_AlarmRecordInfo* from, QX_AlarmRecordInfo* to)
{
    using T = QX_AlarmRecordInfo;
    CopyFields(from, to, &T::nRecNo, Whole(&T::stuCreateTime), &T::nChannel, &T::emSenseMethod, &T::szRoomNumber,
               &T::emReadFlag);
}

}  // namespace QX_QORLIX
