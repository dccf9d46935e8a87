#include "Utils/UserTexts.h"

#include <climits>
#include <cstdint>

#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "Utils/StrParse.h"
#include "Utils/TextFields.h"
#include "api/QorlixErrors.h"

namespace Qorlix::Utils {
namespace {

// Gives the fields of one item in their order. A missing field gives a text that is too long for any memo.
class ItemReader
{
public:
    explicit ItemReader(const std::string& item, bool trim = false)
    {
        m_fields.SetTrim(trim);
        m_fields.ParseBytes(item);
    }

    int Size() const { return m_fields.Size(); }

    const std::string& Next() { return m_fields.GetWord(-1); }

    bool Number(int& value, size_t limit = SIZE_MAX)
    {
        const std::string& text = Next();
        if (text.size() > limit) return false;
        value = int(atol(text.c_str()));
        return true;
    }

    // Keeps what the field holds with its terminator. refusal takes the length and the limit.
    template <size_t N>
    bool Text(char (&field)[N], int limit, const char* refusal = nullptr)
    {
        const std::string& text = Next();
        if (int64_t(text.size()) > limit) {
            if (refusal) LOG_ERROR(refusal, int(text.size()), limit);
            return false;
        }
        StoreText(text, field);
        return true;
    }

    // May fill the field to its last byte.
    template <size_t N>
    bool FullText(char (&field)[N])
    {
        const std::string& text = Next();
        if (text.size() > N) return false;
        memset(field, 0, N);
        memcpy(field, text.data(), text.size());
        return true;
    }

    template <class Record>
    bool Rights(Record& record, int maxRights)
    {
        CStrParse ids(Next(), ",");
        record.nRightCount = std::clamp(maxRights, 0, std::min(ids.Size(), int(std::size(record.dwRightIds))));
        for (int i = 0; i < record.nRightCount; ++i) record.dwRightIds[i] = int(ids.GetInt(i));
        return ids.Size() > 0;
    }

private:
    CStrParse m_fields;
};

struct ListForm
{
    int nFailure;
    const char* szEmptyList;
    const char* szEmptyItem;  // takes the item's position
    bool bTrimFields = false;
};

template <class Record, class ReadItem>
int ReadList(const ListForm& form, const char* buf, Record* records, int* count, int maxItems, unsigned char* overflow,
             const ReadItem& readItem)
{
    CStrParse items(buf, "&&");
    if (items.Size() == 0) return LOG_FAIL(form.nFailure, "%s", form.szEmptyList);
    maxItems = std::max(maxItems, 0);
    if (overflow && items.Size() > maxItems) *overflow = uint8_t(std::min(items.Size() - maxItems, 255));
    *count = std::min(items.Size(), maxItems);
    for (int i = 0; i < *count; ++i) {
        ItemReader item(items.GetWord(i), form.bTrimFields);
        if (item.Size() == 0) return LOG_FAIL(form.nFailure, form.szEmptyItem, i);
        if (!readItem(item, records[i])) return form.nFailure;
        records[i].dwSize = sizeof(Record);
    }
    return 0;
}

template <class Record>
int ReadGroups(const char* buf, int bufLen, Record* records, int* count, int maxName, int maxRights, int maxItems,
               unsigned char* overflow, bool trimFields, const char* nameRefusal)
{
    if (bufLen <= 0) return LOG_FAIL(0, "bufLen invalid:%d", bufLen);
    if (!records || !buf || !count) return LOG_FAIL(-1, "gpIterm or buf is null");
    const ListForm form = {-1, "parse buf failed", "parse string(%d) failed", trimFields};
    return ReadList(form, buf, records, count, maxItems, overflow, [&](ItemReader& item, Record& record) {
        item.Number(record.dwId);
        if (!item.Text(record.szName, std::min(maxName, int(sizeof(record.szName)) - 1), nameRefusal)) return false;
        if (!item.Rights(record, maxRights)) return LOG_FAIL(false, "parse string(2) failed");
        return item.Text(record.szMemo, sizeof(record.szMemo),
                         "parse memo failed, string length is %d, memo length is %d");
    });
}

struct UserRefusals
{
    const char* szName;
    const char* szPassword;
    const char* szMemo;
};

constexpr UserRefusals kUserRefusals = {"parse string(1) failed, string length is %d, nMaxLength is %d",
                                        "parse string(2) failed, string length is %d, nMaxPWLen is %d",
                                        "parse string(5) failed, string length is %d, momo length is %d"};

template <class Record>
int ReadUsers(const char* buf, int bufLen, Record* records, int* count, int* special, int maxName, int maxPassword,
              int maxRights, int maxItems, unsigned char* overflow, const UserRefusals& refusals)
{
    if (bufLen <= 0) return LOG_FAIL(0, "bufLen invalid:%d", bufLen);
    if (!buf || !records || !count || !special) {
        return LOG_FAIL(-1, "buf or urItem or dwListLength or special is null!");
    }
    const ListForm form = {-1, "parse buf failed ", "parse string(%d) failed"};
    return ReadList(form, buf, records, count, maxItems, overflow, [&](ItemReader& item, Record& record) {
        constexpr int kLongest = sizeof(record.szName) - 1;
        item.Number(record.dwId);
        if (!item.Text(record.szName, std::min(maxName, kLongest), refusals.szName)) return false;
        if (!item.Text(record.szPassword, std::min(maxPassword, kLongest), refusals.szPassword)) return false;
        item.Number(record.dwGroupId);
        item.Rights(record, maxRights);
        if (!item.Text(record.szMemo, sizeof(record.szMemo), refusals.szMemo)) return false;
        *special = item.Size() > 6;
        record.nSpecialFlag = 0;
        return !*special || item.Number(record.nSpecialFlag);
    });
}

template <class Item, class ReadItem>
int ReadCompactList(std::string_view text, Item* items, size_t limit, int* count, const ReadItem& readItem)
{
    constexpr size_t kLongestItem = 1024;
    const std::vector<std::string_view> pieces = SplitText(text, "&&");
    int result = 0;
    for (size_t i = 0; i < pieces.size(); ++i) {
        if (i == limit || result < 0) return -1;
        result = readItem(pieces[i].data(), int(std::min(pieces[i].size(), kLongestItem)), &items[i]);
    }
    if (count) *count = int(pieces.size());
    return result;
}

void AppendRightIds(std::string& text, const int* ids, int count)
{
    for (int i = 0; i < count; ++i) text.append(i ? "," : "").append(std::to_string(ids[i]));
}

struct TextLimits
{
    int nRoom;
    int nName = INT_MAX;
    int nPassword = INT_MAX;
    bool bLog = false;
};

// Joins the fields of an operation with ":". The refusals take the length and the limit.
class OperationText
{
public:
    explicit OperationText(const TextLimits& limits) : m_limits(limits) {}

    bool Number(int value)
    {
        Next() += std::to_string(value);
        return true;
    }

    template <size_t N>
    bool Name(const char (&field)[N], const char* refusal)
    {
        return Text(FieldText(field), m_limits.nName, refusal);
    }

    template <size_t N>
    bool Password(const char (&field)[N], const char* refusal)
    {
        return Text(FieldText(field), m_limits.nPassword, refusal);
    }

    template <size_t N>
    bool Memo(const char (&field)[N])
    {
        return Text(FieldText(field), INT_MAX, "");
    }

    template <class Record>
    bool Rights(const Record& record, const char* refusal)
    {
        AppendRightIds(Next(), record.dwRightIds, std::min(record.nRightCount, int(std::size(record.dwRightIds))));
        if (int64_t(m_text.size()) <= m_limits.nRoom) return true;
        if (m_limits.bLog) LOG_ERROR(refusal, -1, int(m_text.size()), m_limits.nRoom);
        return false;
    }

    int Deliver(char* buf, int* outLen) const
    {
        const int result = DeliverText(m_text, buf, m_limits.nRoom, outLen);
        if (result != 0 && m_limits.bLog)
            LOG_ERROR("no room for %d characters in %d", int(m_text.size()), m_limits.nRoom);
        return result;
    }

private:
    std::string& Next()
    {
        if (!m_bFirst) m_text += ':';
        m_bFirst = false;
        return m_text;
    }

    bool Text(std::string_view text, int limit, const char* refusal)
    {
        if (int64_t(text.size()) > limit) {
            if (m_limits.bLog) LOG_ERROR(refusal, int(text.size()), limit);
            return false;
        }
        Next() += text;
        return true;
    }

    const TextLimits m_limits;
    std::string m_text;
    bool m_bFirst = true;
};

enum Operation
{
    AddGroup,
    DeleteGroup,
    ChangeGroup,
    AddUser,
    DeleteUser,
    ChangeUser,
    ChangePassword
};

bool NeedsOldState(int op)
{
    return op == ChangeGroup || op == ChangeUser || op == ChangePassword;
}

template <class Group>
bool WriteGroup(OperationText& text, int op, const Group& now, const Group* old)
{
    switch (op) {
        case AddGroup:
            return text.Number(now.dwId) && text.Name(now.szName, "group name too long, sublen = %d nMaxLength = %d") &&
                   text.Rights(now, "parse group right list error, return %d and pos + sublen = %d maxlen = %d") &&
                   text.Memo(now.szMemo);
        case DeleteGroup:
            return text.Name(now.szName, "user group name length too long, subLen = %d nMaxLength = %d");
        default:
            return text.Name(old->szName, "old group name length too long, subLen = %d nMaxLength = %d") &&
                   text.Number(old->dwId) &&
                   text.Name(now.szName, "new group name too long, subLen = %d nMaxLength = %d") &&
                   text.Rights(now, "parse group rights error, ret = %d pos + subLen = %d maxlen = %d") &&
                   text.Memo(now.szMemo);
    }
}

template <class User>
bool WriteUser(OperationText& text, int op, const User& now, const User* old, bool special)
{
    const auto flag = [&] { return !special || text.Number(now.nSpecialFlag != 0); };
    switch (op) {
        case AddUser:
            return text.Number(now.dwId) &&
                   text.Name(now.szName, "user name is too long, sublen = %d max length = %d") &&
                   text.Password(now.szPassword, "password is too long, sublen = %d max password length = %d") &&
                   text.Number(now.dwGroupId) &&
                   text.Rights(now, "parse user right list error, ret = %d pos + subLen = %d maxlen = %d") &&
                   text.Memo(now.szMemo) && flag();
        case DeleteUser:
            return text.Name(now.szName, "user name is too long, sublen = %d max length = %d");
        case ChangeUser:
            return text.Name(old->szName, "old user name is too long, sublen = %d max length = %d") &&
                   text.Number(old->dwId) &&
                   text.Name(now.szName, "new user name is too long, sublen = %d max length = %d") &&
                   text.Password(old->szPassword, "old password is too long, sublen = %d max length = %d") &&
                   text.Number(now.dwGroupId) &&
                   text.Rights(now, "new user right list parse error, ret = %d pos + subLen = %d maxlen = %d") &&
                   text.Memo(now.szMemo) && flag();
        default: {
            const char* refusal = "new user password is too long, subLen = %d max length = %d";
            return text.Name(old->szName, "old user name is too long, subLen = %d max length = %d") &&
                   text.Password(old->szPassword, "old user password is too long, subLen = %d max length = %d") &&
                   text.Password(now.szPassword, refusal) && text.Password(now.szPassword, refusal);
        }
    }
}

template <class To, class From>
void CopyForm(void* out, const void* in)
{
    To& to = *static_cast<To*>(out);
    const From& from = *static_cast<const From*>(in);
    to.dwSize = sizeof(To);
    to.dwId = from.dwId;
    memcpy(to.szName, from.szName, sizeof(from.szName));
    to.nRightCount = std::min(from.nRightCount, int(std::size(from.dwRightIds)));
    memcpy(to.dwRightIds, from.dwRightIds, sizeof(from.dwRightIds));
    memcpy(to.szMemo, from.szMemo, sizeof(from.szMemo));
    if constexpr (requires { from.szPassword; }) {
        to.dwGroupId = from.dwGroupId;
        memcpy(to.szPassword, from.szPassword, sizeof(from.szPassword));
        to.nSpecialFlag = from.nSpecialFlag;
    }
}

// The record in its newest form: itself, or converted into room.
template <class Newest>
const Newest* NewestForm(int kind, const void* record, Newest& room)
{
    if (!record || kind == 0) return static_cast<const Newest*>(record);
    ConvertUserGroupRecord(kind, &room, record);
    return &room;
}

bool WriteNewestGroup(OperationText& text, int op, const void* now, const void* old, int recordVersion)
{
    const int kind = recordVersion == 1 ? 3 : recordVersion == 2 ? 4 : recordVersion == 3 ? 0 : 1;
    GroupRecord3072 nowRoom{}, oldRoom{};
    return WriteGroup(text, op, *NewestForm(kind, now, nowRoom), NewestForm(kind, old, oldRoom));
}

bool WriteNewestUser(OperationText& text, int op, const void* now, const void* old, int recordVersion, bool special)
{
    const int kind = recordVersion == 1 ? 5 : recordVersion == 3 ? 0 : 2;
    UserRecord3072 nowRoom{}, oldRoom{};
    const UserRecord3072* newUser = NewestForm(kind, now, nowRoom);
    const UserRecord3072* oldUser = NewestForm(kind, old, oldRoom);
    if (newUser->dwSize == 0 || (oldUser && oldUser->dwSize == 0)) {
        return LOG_FAIL(false, "%s",
                        op == ChangePassword ? "dwSize error, dwSize is null" : "dwsize error, dwsize is 0");
    }
    return WriteUser(text, op, *newUser, oldUser, special);
}

template <int nRights>
void CopyGroupRecord(const GroupRecordOf<nRights>* src, GroupRecordOf<nRights>* dst)
{
    using T = GroupRecordOf<nRights>;
    CopyFields(src, dst, &T::dwId, &T::szName, &T::nRightCount, &T::dwRightIds, &T::szMemo);
}

}  // namespace

int ParseRightItemEx(const char* buf, int bufLen, RightItemEx* rItem, int* dwListLength, int, int maxCount,
                     unsigned char* overflow)
{
    if (bufLen == 0) return 0;
    if (!buf || !rItem || !dwListLength) {
        return LOG_FAIL(QX_ERROR_PARAMETER,
                        "ParseRightItemEx: invaild parameter, input buf = %p, rItem = %p, dwListLength = %p",
                        static_cast<const void*>(buf), static_cast<void*>(rItem), static_cast<void*>(dwListLength));
    }
    const ListForm form = {QX_ERROR_ANSWER, "ParseRightItemEx: parse data error!",
                           "ParseRightItemEx: parse %dth element failed!"};
    return ReadList(form, buf, rItem, dwListLength, maxCount, overflow, [](ItemReader& item, RightItemEx& right) {
        item.Number(right.dwId);
        if (!item.Text(right.szName, 32)) return LOG_FAIL(false, "ParseRightItemEx: name's length is max then %d!", 32);
        if (!item.Text(right.szMemo, 32)) return LOG_FAIL(false, "ParseRightItemEx: MEMO's length is max then %d!", 32);
        return true;
    });
}

int ParseRightItem(const char* text, int len, RightItem* rItem)
{
    if (len == 0) return 0;
    if (!rItem || !text) {
        return LOG_FAIL(QX_ERROR_PARAMETER, "ParseRightItem: invaild parameter, input buf = %p, rItem = %p",
                        static_cast<const void*>(text), static_cast<void*>(rItem));
    }
    ItemReader item(std::string(text, size_t(std::max(len, 0))));
    if (item.Size() < 3) return LOG_FAIL(QX_ERROR_ANSWER, "ParseRightItem: parse data error!");
    if (!item.Number(rItem->dwId, 31)) {
        return LOG_FAIL(QX_ERROR_ANSWER, "ParseRightItem: return id length is max than %d", 32);
    }
    if (!item.FullText(rItem->szName)) {
        return LOG_FAIL(QX_ERROR_ANSWER, "ParseRightItem: name's length is max then %d!", 32);
    }
    if (item.Size() > 3) return LOG_FAIL(QX_ERROR_ANSWER, "ParseRightItem: unkonw item index %d", 2);
    if (!item.FullText(rItem->szMemo)) {
        return LOG_FAIL(QX_ERROR_ANSWER, "ParseRightItem: memo's length is max then %d!", 32);
    }
    return 0;
}

int ParseGroupList320(const char* buf, int bufLen, GroupRecord320* gpIterm, int* dwListLength, int nMaxLength,
                      int maxRights)
{
    return ReadGroups(buf, bufLen, gpIterm, dwListLength, nMaxLength, maxRights, 20, nullptr, true,
                      "parse name failed, nstrLen = %d nMaxLength = %d");
}

int ParseGroupList1024(const char* buf, int bufLen, GroupRecord1024* gpIterm, int* dwListLength, int nMaxPWLen,
                       int maxRights, unsigned char* overflow, int maxItems)
{
    return ReadGroups(buf, bufLen, gpIterm, dwListLength, nMaxPWLen, maxRights, maxItems, overflow, false,
                      "parse name failed, string length is %d, nMaxPWLen is %d");
}

int ParseGroupList3072(const char* buf, int bufLen, GroupRecord3072* gpIterm, int* dwListLength, int nMaxPWLen,
                       int maxRights, unsigned char* overflow, int maxItems)
{
    return ReadGroups(buf, bufLen, gpIterm, dwListLength, nMaxPWLen, maxRights, maxItems, overflow, false,
                      "parse name failed, string length is %d, nMaxPWLen is %d");
}

int ParseUserList320(const char* buf, int bufLen, UserRecord320* urItem, int* dwListLength, int* special,
                     int nMaxLength, int nMaxPWLen, int maxRights)
{
    return ReadUsers(buf, bufLen, urItem, dwListLength, special, nMaxLength, nMaxPWLen, maxRights, 200, nullptr,
                     {"parse name failed, string length is %d, nMaxLength is %d",
                      "parse password failed, string length is %d, nMaxPWLen is %d",
                      "parse memo failed, string length is %d, momo length is %d"});
}

int ParseUserList1024(const char* buf, int bufLen, UserRecord1024* urItem, int* dwListLength, int* special,
                      int nMaxLength, int nMaxPWLen, int maxRights, unsigned char* overflow, int maxItems)
{
    return ReadUsers(buf, bufLen, urItem, dwListLength, special, nMaxLength, nMaxPWLen, maxRights, maxItems, overflow,
                     kUserRefusals);
}

int ParseUserList3072(const char* buf, int bufLen, UserRecord3072* urItem, int* dwListLength, int* special,
                      int nMaxLength, int nMaxPWLen, int maxRights, unsigned char* overflow, int maxItems)
{
    return ReadUsers(buf, bufLen, urItem, dwListLength, special, nMaxLength, nMaxPWLen, maxRights, maxItems, overflow,
                     kUserRefusals);
}

int ParseCompactItemList(int kind, const char* buf, int bufLen, void* items, int* count, int* special)
{
    if (bufLen == 0) return 0;
    if (!items || !buf || bufLen < 0) return -1;
    const std::string_view text(buf, size_t(bufLen));
    switch (kind) {
        case 0:
            return ReadCompactList(text, static_cast<RightItem*>(items), 100, count, ParseRightItem);
        case 1:
            return ReadCompactList(text, static_cast<GroupItem*>(items), 20, count, ParseGroupItem);
        case 2:
            return ReadCompactList(
                text, static_cast<UserItem*>(items), 200, count,
                [&](const char* item, int len, UserItem* user) { return ParseUserItem(item, len, user, special); });
        default:
            return -1;
    }
}

int ParseGroupItem(const char* text, int len, GroupItem* item)
{
    if (len == 0) return 0;
    if (!item || !text || len < 0) return -1;
    ItemReader fields(std::string(text, size_t(len)));
    if (fields.Size() != 4 || !fields.Number(item->dwId, 32) || !fields.Text(item->szName, 8)) return -1;
    const std::string& rights = fields.Next();
    if (ParseRightIdList(rights.data(), int(rights.size()), item->dwRightIds, &item->nRightCount) < 0) return -1;
    return fields.Text(item->szMemo, 32) ? 0 : -1;
}

int ParseUserItem(const char* text, int len, UserItem* item, int* special)
{
    if (len == 0) return 0;
    if (!special || !item || !text || len < 0) return -1;
    ItemReader fields(std::string(text, size_t(len)));
    if (fields.Size() != 6 && fields.Size() != 7) return -1;
    if (!fields.Number(item->dwId, 32) || !fields.Text(item->szName, 8) || !fields.FullText(item->szPassword))
        return -1;
    if (!fields.Number(item->dwGroupId, 32)) return -1;
    const std::string& rights = fields.Next();
    if (rights.size() > 800) return -1;
    if (ParseRightIdList(rights.data(), int(rights.size()), item->dwRightIds, &item->nRightCount) < 0) return -1;
    if (!fields.Text(item->szMemo, 32)) return -1;
    if (fields.Size() == 7) {
        const std::string& flag = fields.Next();
        if (flag.size() > 1) return -1;
        item->nSpecialFlag = flag != "0";
    } else {
        item->nSpecialFlag = 0;
    }
    *special = fields.Size() == 7;
    return 0;
}

int ParseRightIdList(const char* text, int len, int* ids, int* count)
{
    if (len == 0) return 0;
    if (!ids || !text || len < 0) return -1;
    const std::vector<std::string_view> numbers = SplitText({text, size_t(len)}, ",");
    for (size_t i = 0; i < numbers.size(); ++i) {
        if (i == 100 || numbers[i].size() > 7) return -1;
        ids[i] = atoi(std::string(numbers[i]).c_str());
    }
    if (count) *count = int(numbers.size());
    return 0;
}

int BuildUserOperationText(int op, const void* opParam, const void* subParam, char* buf, int* outLen, int bufLen,
                           int nMaxLength, int nMaxPWLen, long long special, int recordVersion)
{
    if (!opParam || !buf || !outLen) return LOG_FAIL(-1, "opParam or buf is null or buflen is 0");
    if (op < AddGroup || op > ChangePassword) return LOG_FAIL(-1, "invalid type, ant return -1");
    if (!NeedsOldState(op)) {
        subParam = nullptr;
    } else if (!subParam) {
        return LOG_FAIL(-1, "%s", op == ChangeGroup ? "subParam NULL" : "subParam error, subParam is null");
    }
    OperationText text({bufLen, nMaxLength, nMaxPWLen, true});
    const bool written = op <= ChangeGroup ? WriteNewestGroup(text, op, opParam, subParam, recordVersion)
                                           : WriteNewestUser(text, op, opParam, subParam, recordVersion, special == 1);
    return written ? text.Deliver(buf, outLen) : -1;
}

int BuildCompactUserOperationText(int op, const void* opParam, const void* subParam, char* buf, int* outLen, int bufLen,
                                  long long special)
{
    if (!opParam || !buf || !outLen || op < AddGroup || op > ChangePassword) return -1;
    if (NeedsOldState(op) && !subParam) return -1;
    OperationText text({bufLen});
    const bool written = op <= ChangeGroup ? WriteGroup(text, op, *static_cast<const GroupItem*>(opParam),
                                                        static_cast<const GroupItem*>(subParam))
                                           : WriteUser(text, op, *static_cast<const UserItem*>(opParam),
                                                       static_cast<const UserItem*>(subParam), special == 1);
    return written ? text.Deliver(buf, outLen) : -1;
}

int FormatRightIdList(char* out, const int* ids, int count, int* outLen, int capacity)
{
    if (!out || !ids || !outLen) return -1;
    std::string text;
    AppendRightIds(text, ids, count);
    return DeliverText(text, out, std::max(capacity, 0), outLen);
}

void ConvertUserGroupRecord(int kind, void* out, const void* in)
{
    if (!out || !in) return;
    switch (kind) {
        case 1:
            return CopyForm<GroupRecord3072, GroupRecord>(out, in);
        case 2:
            return CopyForm<UserRecord3072, UserRecord>(out, in);
        case 3:
            return CopyForm<GroupRecord3072, GroupRecordEx>(out, in);
        case 4:
            return CopyForm<GroupRecord3072, GroupRecord1024>(out, in);
        case 5:
            return CopyForm<UserRecord3072, UserRecord1024>(out, in);
    }
}

void CopyGroupRecord1024(const GroupRecord1024* src, GroupRecord1024* dst)
{
    CopyGroupRecord(src, dst);
}

void CopyGroupRecord320(const GroupRecord320* src, GroupRecord320* dst)
{
    CopyGroupRecord(src, dst);
}

}  // namespace Qorlix::Utils
