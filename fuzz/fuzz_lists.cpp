// Lists of rights, groups and users, and setting records, as devices send them.
#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <memory>
#include <string>

#include "Utils/SettingTexts.h"
#include "Utils/StrParse.h"
#include "Utils/UserTexts.h"

using namespace Qorlix::Utils;

extern const char* const kSamples[];
const char* const kSamples[] = {
    "1:Live:watch live video&&2:Playback:",
    "5:operators:1,2,3:night shift&&6:guests:4:x",
    "7:guard:secret:2:1,4:desk:1&&8:clerk::2::",
    "1&&1&&two&&three&&4&&five&&six&&seven&&eight&&9&&ten&&Default&&twelve::1&&0&&2&&3&&4&&5&&6&&7&&8",
    "1::1::two::65535::4000::five::six::::::nine",
    "1::Fluency-First",
    "1920x1080.3.4",
    nullptr,
};

namespace {

// Exactly as many records as the reader is given, so that the sanitizer finds one more.
template <class Record, int nCount>
Record* Room()
{
    static const auto records = std::make_unique<Record[]>(nCount);
    return records.get();
}

void ReadVersionedLists(const char* text)
{
    constexpr int kItems = 3;
    int count = 0, special = 0;
    unsigned char overflow = 0;
    ParseRightItemEx(text, 1, Room<RightItemEx, kItems>(), &count, 0, kItems, &overflow);
    ParseGroupList320(text, 1, Room<GroupRecord320, 20>(), &count, 999, 9999);
    ParseGroupList1024(text, 1, Room<GroupRecord1024, kItems>(), &count, 999, 9999, &overflow, kItems);
    ParseUserList320(text, 1, Room<UserRecord320, 200>(), &count, &special, 999, 999, 9999);
    UserRecord3072* users = Room<UserRecord3072, kItems>();
    if (ParseUserList3072(text, 1, users, &count, &special, 999, 999, 9999, &overflow, kItems) == 0 && count > 0) {
        char out[300];
        int length = 0;
        if (BuildUserOperationText(3, users, nullptr, out, &length, sizeof(out), 127, 127, 1, 3) == 0 &&
            (length < 0 || length > int(sizeof(out)))) {
            abort();
        }
    }
}

void ReadCompactLists(const char* text, int length)
{
    int count = 0, special = 0;
    ParseCompactItemList(0, text, length, Room<RightItem, 100>(), &count, &special);
    ParseCompactItemList(1, text, length, Room<GroupItem, 20>(), &count, &special);
    ParseCompactItemList(2, text, length, Room<UserItem, 200>(), &count, &special);
}

void ReadSettings(const char* text, int length)
{
    int flags = 0, pair = 0;
    auto list = std::make_unique<AmpersandRecordList>();
    if (ParseAmpersandRecordList(text, length, list.get(), &flags) == 0) {
        constexpr int kRoom = 600;
        int length = kRoom;
        PackAmpersandRecordList(list.get(), Room<char, kRoom>(), &length, flags);
    }
    ColonRecord colon{};
    if (ParseColonRecord(text, length, &colon) == 0) PackColonRecord(&colon, Room<char, 364>(), &pair);
    PriorityRecord priority{};
    ParsePriorityRecord(text, length, &priority);
    EnableRecord enable{};
    ParseEnableRecord(text, length, &enable);
    SplitDoubleAmpersandList(text, length, Room<char, 30>(), 30, 7);
    ParseDottedPair(text, length, &pair);
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const char* bytes = reinterpret_cast<const char*>(data);
    const std::string text(bytes, size);
    ReadVersionedLists(text.c_str());
    ReadCompactLists(bytes, int(size));
    ReadSettings(bytes, int(size));
    for (const char* separator : {":", "&&", "x"}) {
        CStrParse parser(text, separator);
        for (int i = 0; i <= parser.Size(); ++i) parser.GetInt(-1);
    }
    return 0;
}
