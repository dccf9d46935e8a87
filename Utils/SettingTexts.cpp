#include "Utils/SettingTexts.h"

#include <climits>

#include "Utils/NameTables.h"
#include "Utils/TextFields.h"
#include "api/QorlixErrors.h"

namespace Qorlix::Utils {
namespace {

constexpr NumberedName kPriorities[] = {{0, "ImgQlty-First"}, {1, "Fluency-First"}, {2, "Auto"}};

constexpr size_t kLongestNumber = 31;

template <class Integer>
bool ReadNumber(std::string_view text, Integer& value)
{
    if (text.size() > kLongestNumber) return false;
    value = Integer(atoi(std::string(text).c_str()));
    return true;
}

bool ReadFlag(std::string_view text, uint32_t& flag)
{
    if (!ReadNumber(text, flag)) return false;
    flag = flag != 0;
    return true;
}

template <size_t N>
bool ReadText(std::string_view text, char (&field)[N])
{
    if (text.size() >= N) return false;
    StoreText(text, field);
    return true;
}

bool ReadAmpersandField(size_t index, std::string_view text, AmpersandRecord& record, int& flags)
{
    switch (index) {
        case 0:
            return ReadNumber(text, record.dwField0);
        case 1:
            return ReadFlag(text, record.bField1);
        case 2:
            return ReadText(text, record.szField2);
        case 3:
            return ReadText(text, record.szField3);
        case 4:
            return ReadNumber(text, record.dwField4);
        case 5:
            return ReadText(text, record.szField5);
        case 6:
            return ReadText(text, record.szField6);
        case 7:
            return ReadText(text, record.szField7);
        case 8:
            return ReadText(text, record.szField8);
        case 9:
            flags |= HasField9;
            return ReadNumber(text, record.dwField9);
        case 10:
            flags |= HasField10;
            StoreText(text, record.szField10);
            return true;
        case 11:
            if (text.size() < 32) record.byField11 = CompareStringNoCase(std::string(text).c_str(), "Default") == 0;
            return true;
        case 12:
            flags |= HasFields11And12;
            StoreText(text, record.szField12);
            return true;
        default:
            return true;
    }
}

std::string AmpersandText(const AmpersandRecord& record, int flags)
{
    std::string text = std::to_string(record.dwField0);
    const auto add = [&](std::string_view field) { text.append("&&").append(field); };
    add(record.bField1 ? "1" : "0");
    add(FieldText(record.szField2));
    add(FieldText(record.szField3));
    add(std::to_string(record.dwField4));
    add(FieldText(record.szField5));
    add(FieldText(record.szField6));
    add(FieldText(record.szField7));
    add(FieldText(record.szField8));
    if (flags & HasField9) add(std::to_string(record.dwField9));
    if (flags & HasField10) add(FieldText(record.szField10));
    if (flags & HasFields11And12) {
        add(record.byField11 == 1 ? "Default" : "Manual");
        add(FieldText(record.szField12));
    }
    return text;
}

}  // namespace

int ParseAmpersandRecord(const char* text, int textLen, AmpersandRecord* record, int* flags)
{
    if (textLen <= 0 || !text || !record || !flags) return -1;
    *flags = 0;
    const std::vector<std::string_view> fields = SplitText({text, size_t(textLen)}, "&&");
    const size_t last = fields.size() - 1;
    for (size_t i = 0; i < last; ++i) {
        if (!ReadAmpersandField(i, fields[i], *record, *flags)) return -1;
    }
    // Devices end a record with one of these three; any other last field is incomplete.
    if (last == 8) {
        StoreText(fields[last], record->szField8);
    } else if (last == 9 || last == 12) {
        return ReadAmpersandField(last, fields[last], *record, *flags) ? 0 : -1;
    }
    return 0;
}

int ParseAmpersandRecordList(const char* text, int textLen, AmpersandRecordList* list, int* flags)
{
    if (textLen <= 0 || !text || !list || !flags) return -1;
    *list = {};
    list->dwSize = sizeof(*list);
    for (std::string_view record : SplitText({text, size_t(textLen)}, "::")) {
        if (list->nCount == int(std::size(list->stuRecords))) break;
        int present = 0;
        if (ParseAmpersandRecord(record.data(), int(record.size()), &list->stuRecords[list->nCount], &present) != 0) {
            return -1;
        }
        *flags |= present;
        ++list->nCount;
    }
    return 0;
}

int PackAmpersandRecord(const AmpersandRecord* record, char* out, int* outLen, int flags)
{
    if (!record || !out || !outLen) return -1;
    return DeliverText(AmpersandText(*record, flags), out, INT_MAX, outLen);
}

int PackAmpersandRecordList(const AmpersandRecordList* list, char* out, int* outLen, int flags)
{
    if (!list || !out || !outLen || list->nCount > int(std::size(list->stuRecords))) return -1;
    const int room = *outLen;
    int result = 0;
    std::string text;
    for (int i = 0; i < list->nCount && result == 0; ++i) {
        const std::string record = (i ? "::" : "") + AmpersandText(list->stuRecords[i], flags);
        // Callers rely on room for a separator after the last record too.
        if (int64_t(text.size() + record.size() + 2) > room) {
            result = -1;
        } else {
            text += record;
        }
    }
    DeliverText(text, out, INT_MAX, outLen);
    return result;
}

int ParseColonRecord(const char* text, int textLen, ColonRecord* record)
{
    if (textLen <= 0 || !text || !record) return -1;
    const std::vector<std::string_view> fields = SplitText({text, size_t(textLen)}, "::");
    const auto read = [&](size_t index) {
        switch (index) {
            case 0:
                return ReadFlag(fields[index], record->bField0);
            case 1:
                return ReadNumber(fields[index], record->dwField1);
            case 2:
                return ReadText(fields[index], record->szField2);
            case 3:
                return ReadNumber(fields[index], record->wField3);
            case 4:
                return ReadNumber(fields[index], record->dwField4);
            case 5:
                return ReadText(fields[index], record->szField5);
            case 6:
                return ReadText(fields[index], record->szField6);
            default:
                return index < 9;
        }
    };
    for (size_t i = 0; i + 1 < fields.size(); ++i) {
        if (!read(i)) return -1;
    }
    if (fields.size() == 10) StoreText(fields[9], record->szField9);
    return 0;
}

int PackColonRecord(const ColonRecord* record, char* out, int* outLen)
{
    if (!record || !out || !outLen) return QX_ERROR_PARAMETER;
    std::string text = record->bField0 ? "1" : "0";
    const auto add = [&](std::string_view field) { text.append("::").append(field); };
    add(std::to_string(record->dwField1));
    add(FieldText(record->szField2));
    add(std::to_string(record->wField3));
    add(std::to_string(record->dwField4));
    add(FieldText(record->szField5));
    add(FieldText(record->szField6));
    add("");
    add("");
    add(FieldText(record->szField9));
    return DeliverText(text, out, INT_MAX, outLen);
}

int ParsePriorityRecord(const char* text, int textLen, PriorityRecord* record)
{
    if (textLen <= 0 || !text || !record) return -1;
    const std::vector<std::string_view> fields = SplitText({text, size_t(textLen)}, "::");
    if (fields.size() < 2) return 0;
    if (!ReadFlag(fields[0], record->bEnable) || fields[1].size() > kLongestNumber) return -1;
    record->dwPriority = uint32_t(NumberOf(kPriorities, std::string(fields[1]).c_str(), int(record->dwPriority)));
    return 0;
}

int PackPriorityRecord(const PriorityRecord* record, char* out, int* outLen)
{
    if (!record || !out || !outLen) return -1;
    const std::string text = record->bEnable ? "1::" : "0::";
    return DeliverText(text + NameOf(kPriorities, int(record->dwPriority), kPriorities[0].szName), out, INT_MAX,
                       outLen);
}

int ParseEnableRecord(const char* text, int textLen, EnableRecord* record)
{
    if (textLen <= 0 || !text || !record) return -1;
    return ReadFlag(SplitText({text, size_t(textLen)}, "::")[0], record->bEnable) ? 0 : -1;
}

int PackEnableRecord(const EnableRecord* record, char* out, int* outLen)
{
    if (!record || !out || !outLen) return -1;
    return DeliverText(record->bEnable ? "1" : "0", out, INT_MAX, outLen);
}

int SplitDoubleAmpersandList(const char* text, int textLen, char* out, int outLen, int slotSize)
{
    if (textLen <= 0 || !text || !out || slotSize <= 0) return -1;
    int slots = 0;
    for (std::string_view piece : SplitText({text, size_t(textLen)}, "&&")) {
        if ((int64_t(slots) + 1) * slotSize > outLen) break;
        CopyTextToBuffer(std::string(piece).c_str(), out + int64_t(slots) * slotSize, slotSize);
        ++slots;
    }
    return slots;
}

int ParseDottedPair(const char* text, int textLen, int* out)
{
    if (textLen <= 0 || !text || !out) return -1;
    *out = 0;
    const std::vector<std::string_view> numbers = SplitText({text, size_t(textLen)}, ".");
    if (numbers.size() < 2) return 0;
    uint32_t high = 0, low = 0;
    if (!ReadNumber(numbers[0], high) || !ReadNumber(numbers[1], low)) return -1;
    *out = int(high << 16 | low);
    return 0;
}

}  // namespace Qorlix::Utils
