#include "Utils/UserTexts.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstring>
#include <memory>
#include <string>
#include <vector>

#include "api/QorlixErrors.h"

using namespace Qorlix::Utils;

namespace {

using Ids = std::vector<int>;

template <class Record>
Ids RightsOf(const Record& record)
{
    return Ids(record.dwRightIds, record.dwRightIds + record.nRightCount);
}

std::string Repeated(const std::string& item, int count)
{
    std::string list = item;
    while (--count > 0) list += "&&" + item;
    return list;
}

TEST(UserTexts, RightLists)
{
    const struct
    {
        std::string text;
        int result;
        int count;
        const char* name;  // of the last item
        const char* memo;
    } cases[] = {
        {"1:Live:watch live video&&2:Playback:", 0, 2, "Playback", ""},
        {" 3:Talk:two-way audio ", 0, 1, "Talk", "two-way audio"},
        {"3 : Talk : audio", 0, 1, " Talk ", " audio"},
        {"3:12345678901234567890123456789012:m", 0, 1, "1234567890123456789012345678901", "m"},
        {"3:123456789012345678901234567890123:m", QX_ERROR_ANSWER, 1, "", ""},
        {"4:Config", QX_ERROR_ANSWER, 1, "Config", ""},
        {"1:a:b&&&&2:c:d", QX_ERROR_ANSWER, 3, "", ""},
        {"", QX_ERROR_ANSWER, -1, nullptr, nullptr},
    };
    for (const auto& c : cases) {
        RightItemEx items[8]{};
        int count = -1;
        EXPECT_EQ(ParseRightItemEx(c.text.c_str(), 1, items, &count, 0, 8, nullptr), c.result) << c.text;
        EXPECT_EQ(count, c.count) << c.text;
        if (count < 1) continue;
        EXPECT_EQ(items[count - 1].dwSize, c.result == 0 ? 72u : 0u);
        EXPECT_STREQ(items[count - 1].szName, c.name);
        EXPECT_STREQ(items[count - 1].szMemo, c.memo);
    }

    RightItemEx items[10]{};
    int count = 0;
    unsigned char overflow = 7;
    EXPECT_EQ(ParseRightItemEx(Repeated("1:a:b", 10).c_str(), 1, items, &count, 0, 10, &overflow), 0);
    EXPECT_EQ(overflow, 7);
    EXPECT_EQ(ParseRightItemEx(Repeated("1:a:b", 12).c_str(), 1, items, &count, 0, 10, &overflow), 0);
    EXPECT_EQ(overflow, 2);
    EXPECT_EQ(ParseRightItemEx(Repeated("1:a:b", 300).c_str(), 1, items, &count, 0, 10, &overflow), 0);
    EXPECT_EQ(overflow, 255);
    EXPECT_EQ(count, 10);
    EXPECT_EQ(ParseRightItemEx(nullptr, 0, nullptr, nullptr, 0, 0, nullptr), 0);
    EXPECT_EQ(ParseRightItemEx("1:a:b", 1, items, nullptr, 0, 1, nullptr), QX_ERROR_PARAMETER);
}

TEST(UserTexts, OneRight)
{
    const std::string full(32, 'n');
    const struct
    {
        std::string text;
        int result;
    } cases[] = {
        {"12:Backup:nightly", 0},
        {"12:" + full + ":" + full, 0},
        {"12:" + full + "n:m", QX_ERROR_ANSWER},
        {"12:n:" + full + "m", QX_ERROR_ANSWER},
        {std::string(31, '0') + ":n:m", 0},
        {std::string(32, '0') + ":n:m", QX_ERROR_ANSWER},
        {"12:Backup", QX_ERROR_ANSWER},
        {"1:2:3:4", QX_ERROR_ANSWER},
    };
    for (const auto& c : cases) {
        RightItem item{};
        EXPECT_EQ(ParseRightItem(c.text.data(), int(c.text.size()), &item), c.result) << c.text;
    }
    RightItem item{};
    EXPECT_EQ(ParseRightItem(cases[1].text.data(), int(cases[1].text.size()), &item), 0);
    EXPECT_EQ(item.dwId, 12);
    EXPECT_EQ(std::string(item.szName, 32), full);
    EXPECT_EQ(ParseRightItem(nullptr, 3, &item), QX_ERROR_PARAMETER);
}

TEST(UserTexts, GroupLists)
{
    const struct
    {
        const char* text;
        int result;
        Ids rights;
        const char* name;
    } cases[] = {
        {"5:operators:1,2,3:night shift", 0, {1, 2, 3}, "operators"},
        {"5:operators: 1, 2 ,x:night shift", 0, {1, 2, 0}, "operators"},
        {"5: operators :1,2,:night shift", 0, {1, 2, 0}, " operators "},
        {"5:operators:1,2,3,4,5:night shift", 0, {1, 2, 3, 4}, "operators"},
        {"6:guests::x", -1, {}, "guests"},
        {"5:operators:1", -1, {1}, "operators"},
        {"5:eleven chars:1:", -1, {}, ""},
        {"5:operators:1:night shift&&", -1, {1}, "operators"},
        {"", -1, {}, ""},
    };
    for (const auto& c : cases) {
        auto groups = std::make_unique<GroupRecord1024[]>(4);
        int count = 0;
        EXPECT_EQ(ParseGroupList1024(c.text, 1, groups.get(), &count, 11, 4, nullptr, 4), c.result) << c.text;
        EXPECT_EQ(RightsOf(groups[0]), c.rights) << c.text;
        EXPECT_STREQ(groups[0].szName, c.name);
        if (c.result != 0) continue;
        EXPECT_EQ(groups[0].dwSize, 4268u);
        EXPECT_EQ(groups[0].dwId, 5);
        EXPECT_STREQ(groups[0].szMemo, "night shift");
    }

    auto groups = std::make_unique<GroupRecord320[]>(20);
    int count = 0;
    EXPECT_EQ(ParseGroupList320(Repeated(" 9 : viewers : 3 : memo ", 25).c_str(), 1, groups.get(), &count, 127, 320),
              0);
    EXPECT_EQ(count, 20);
    EXPECT_STREQ(groups[19].szName, "viewers");
    EXPECT_STREQ(groups[19].szMemo, "memo");
    EXPECT_EQ(groups[19].dwSize, 1452u);
    EXPECT_EQ(ParseGroupList320("9:v:3:m", 1, groups.get(), nullptr, 127, 320), -1);
    EXPECT_EQ(ParseGroupList320("9:v:3:m", 0, nullptr, nullptr, 127, 320), 0);

    // However much the caller allows, the record's own fields end it.
    auto large = std::make_unique<GroupRecord3072>();
    const std::string ids = "1:g:" + std::string(2 * 4000, ',') + ":";
    EXPECT_EQ(ParseGroupList3072(ids.c_str(), 1, large.get(), &count, 9999, 9999, nullptr, 1), 0);
    EXPECT_EQ(large->nRightCount, 3072);
    EXPECT_STREQ(large->szMemo, "");
}

TEST(UserTexts, UserLists)
{
    const struct
    {
        const char* text;
        int result;
        int flag;
        int special;
    } cases[] = {
        {"7:guard::2:1,4:desk", 0, 0, 0},
        {"7:guard::2:1,4:desk:1", 0, 1, 1},
        {"7:guard::2:1,4:desk:x", 0, 0, 1},
        {"7:guard::2:1,4:desk:", 0, 0, 1},
        {"8:clerk", -1, 0, 9},
        {"7:guard:secret:2:1,4:desk", -1, 0, 9},
    };
    for (const auto& c : cases) {
        auto user = std::make_unique<UserRecord1024>();
        int count = 0, special = 9;
        EXPECT_EQ(ParseUserList1024(c.text, 1, user.get(), &count, &special, 127, 5, 1024, nullptr, 1), c.result)
            << c.text;
        EXPECT_EQ(special, c.special) << c.text;
        if (c.result != 0) continue;
        EXPECT_EQ(user->dwSize, 4436u);
        EXPECT_EQ(user->dwId, 7);
        EXPECT_EQ(user->dwGroupId, 2);
        EXPECT_STREQ(user->szName, "guard");
        EXPECT_STREQ(user->szPassword, "");
        EXPECT_STREQ(user->szMemo, "desk");
        EXPECT_EQ(RightsOf(*user), (Ids{1, 4}));
        EXPECT_EQ(user->nSpecialFlag, c.flag);
    }

    auto users = std::make_unique<UserRecord320[]>(200);
    int count = 0, special = 0;
    EXPECT_EQ(ParseUserList320(Repeated("7:u:p:2::m", 250).c_str(), 1, users.get(), &count, &special, 127, 127, 320),
              0);
    EXPECT_EQ(count, 200);
    EXPECT_EQ(users[199].nRightCount, 0);
    const std::string password(300, 'p');
    const std::string text = "7:u:" + password + ":2:1:m";
    EXPECT_EQ(ParseUserList320(text.c_str(), 1, users.get(), &count, &special, 127, 4000, 320), -1);
}

TEST(UserTexts, CompactLists)
{
    GroupItem groups[20]{};
    int count = 0;
    const auto read = [&](const std::string& text) {
        count = -1;
        return ParseCompactItemList(1, text.data(), int(text.size()), groups, &count, nullptr);
    };
    EXPECT_EQ(read("3:ops:1,2:day&&4:net::"), 0);
    EXPECT_EQ(count, 2);
    EXPECT_STREQ(groups[0].szName, "ops");
    EXPECT_EQ(RightsOf(groups[0]), (Ids{1, 2}));
    EXPECT_STREQ(groups[0].szMemo, "day");
    EXPECT_EQ(groups[1].dwId, 4);
    EXPECT_EQ(RightsOf(groups[1]), Ids{});
    EXPECT_EQ(read("3:12345678:1:"), 0);
    EXPECT_STREQ(groups[0].szName, "1234567");
    EXPECT_EQ(read("3:123456789:1:"), -1);
    EXPECT_EQ(count, 1);  // the last item counts, refused or not
    EXPECT_EQ(read("3:a:1:&&"), 0);
    EXPECT_EQ(count, 2);
    EXPECT_EQ(read("3:a:1&&3:a:1:"), -1);
    EXPECT_EQ(read(Repeated("3:a:1:", 20)), 0);
    EXPECT_EQ(read(Repeated("3:a:1:", 21)), -1);
    EXPECT_EQ(count, -1);

    RightItem rights[2]{};
    EXPECT_EQ(ParseCompactItemList(0, "1:a:b&&2:c", 10, rights, &count, nullptr), QX_ERROR_ANSWER);
    EXPECT_EQ(count, 2);
    EXPECT_EQ(ParseCompactItemList(3, "1:a:b", 5, rights, nullptr, nullptr), -1);

    const struct
    {
        std::string text;
        int result;
        int flag;
        int special;
    } users[] = {
        {"7:u:12345678:2:1,,x:m", 0, 0, 0},     {"7:u:12345678:2:1,,x:m:0", 0, 0, 1},
        {"7:u:12345678:2:1,,x:m:Y", 0, 1, 1},   {"7:u:12345678:2:1,,x:m:", 0, 1, 1},
        {"7:u:12345678:2:1,,x:m:10", -1, 0, 0}, {"7:u:12345678:2:1,,x:m:0:", -1, 0, 0},
        {"7:u:123456789:2:1:m", -1, 0, 0},      {"7:u:p:2:1", -1, 0, 0},
    };
    for (const auto& c : users) {
        UserItem user{};
        int special = 0;
        EXPECT_EQ(ParseUserItem(c.text.data(), int(c.text.size()), &user, &special), c.result) << c.text;
        if (c.result != 0) continue;
        EXPECT_EQ(std::string(user.szPassword, 8), "12345678");
        EXPECT_EQ(RightsOf(user), (Ids{1, 0, 0}));
        EXPECT_EQ(user.nSpecialFlag, c.flag) << c.text;
        EXPECT_EQ(special, c.special) << c.text;
    }

    int ids[100];
    const std::string commas(100, ',');
    EXPECT_EQ(ParseRightIdList(commas.data(), 99, ids, &count), 0);
    EXPECT_EQ(count, 100);
    EXPECT_EQ(ParseRightIdList(commas.data(), 100, ids, &count), -1);
    EXPECT_EQ(ParseRightIdList("12345678", 8, ids, &count), -1);
}

std::string Operation(int op, const void* now, const void* old, int version, long long special = 0, int room = 200,
                      int longest = 127)
{
    std::string buffer(size_t(room) + 1, '#');
    int length = -1;
    if (BuildUserOperationText(op, now, old, buffer.data(), &length, room, longest, longest, special, version) != 0) {
        EXPECT_EQ(length, -1);
        return "refused";
    }
    EXPECT_EQ(buffer[size_t(length)], '#');
    return buffer.substr(0, size_t(length));
}

TEST(UserTexts, OperationsOnGroups)
{
    GroupRecord old = {5, "ops", 2, {1, 2}, "day"};
    GroupRecord now = {5, "operators", 3, {1, 2, 3}, "night"};
    EXPECT_EQ(Operation(0, &old, nullptr, 0), "5:ops:1,2:day");
    EXPECT_EQ(Operation(1, &old, nullptr, 0), "ops");
    EXPECT_EQ(Operation(2, &now, &old, 0), "ops:5:operators:1,2,3:night");
    EXPECT_EQ(Operation(2, &now, nullptr, 0), "refused");
    EXPECT_EQ(Operation(7, &now, &old, 0), "refused");
    EXPECT_EQ(Operation(-1, &now, &old, 0), "refused");

    // Neither a field without a terminator nor a wrong count is read past its end.
    memset(now.szMemo, 'm', sizeof(now.szMemo));
    now.nRightCount = 0;
    EXPECT_EQ(Operation(0, &now, nullptr, 0), "5:operators::" + std::string(32, 'm'));
    now.nRightCount = 5000;
    const std::string hundred = Operation(0, &now, nullptr, 0, 0, 1000);
    EXPECT_EQ(std::count(hundred.begin(), hundred.end(), ','), 99);

    auto extended = std::make_unique<GroupRecordEx>(GroupRecordEx{0, 6, "ex", 1, {9}, "m"});
    auto middle = std::make_unique<GroupRecord1024>(GroupRecord1024{0, 6, "middle", 1, {9}, "m"});
    auto newest = std::make_unique<GroupRecord3072>(GroupRecord3072{{0, 6, "newest", 1, {9}, "m"}, {}});
    EXPECT_EQ(Operation(0, extended.get(), nullptr, 1), "6:ex:9:m");
    EXPECT_EQ(Operation(0, middle.get(), nullptr, 2), "6:middle:9:m");
    EXPECT_EQ(Operation(0, newest.get(), nullptr, 3), "6:newest:9:m");

    memset(newest->szName, 'n', sizeof(newest->szName));
    newest->szName[20] = 0;
    EXPECT_EQ(Operation(1, newest.get(), nullptr, 3, 0, 20, 20), std::string(20, 'n'));
    EXPECT_EQ(Operation(1, newest.get(), nullptr, 3, 0, 20, 19), "refused");
    EXPECT_EQ(Operation(1, newest.get(), nullptr, 3, 0, 8), "refused");
    EXPECT_EQ(Operation(0, newest.get(), nullptr, 3, 0, 23), "refused");
}

TEST(UserTexts, OperationsOnUsers)
{
    const UserRecord old = {7, 2, "guard", "old", 1, {1}, "desk", 0};
    const UserRecord now = {8, 3, "porter", "new", 2, {1, 4}, "gate", 7};
    EXPECT_EQ(Operation(3, &now, nullptr, 2), "8:porter:new:3:1,4:gate");
    EXPECT_EQ(Operation(3, &now, nullptr, 2, 2), "8:porter:new:3:1,4:gate");
    EXPECT_EQ(Operation(3, &now, nullptr, 0, 1), "8:porter:new:3:1,4:gate:1");
    EXPECT_EQ(Operation(3, &old, nullptr, 0, 1), "7:guard:old:2:1:desk:0");
    EXPECT_EQ(Operation(4, &now, nullptr, 0), "porter");
    EXPECT_EQ(Operation(5, &now, &old, 0, 1), "guard:7:porter:old:3:1,4:gate:1");
    EXPECT_EQ(Operation(6, &now, &old, 0), "guard:old:new:new");

    auto middle = std::make_unique<UserRecord1024>(UserRecord1024{0, 7, 2, "middle", "pw", 1, {1}, "m", 0, {}});
    EXPECT_EQ(Operation(3, middle.get(), nullptr, 1), "7:middle:pw:2:1:m");
    auto newest = std::make_unique<UserRecord3072>(UserRecord3072{0, 7, 2, "newest", "pw", 1, {1}, "m", 0, {}});
    EXPECT_EQ(Operation(3, newest.get(), nullptr, 3), "refused");
    newest->dwSize = sizeof(*newest);
    EXPECT_EQ(Operation(3, newest.get(), nullptr, 3), "7:newest:pw:2:1:m");
    EXPECT_EQ(Operation(3, newest.get(), nullptr, 3, 0, 200, 1), "refused");
}

TEST(UserTexts, CompactOperationsAndRightIds)
{
    GroupItem group = {5, "", 2, {1, 2}, "day"};
    memcpy(group.szName, "operator", 8);
    const UserItem old = {7, 2, "guard", "old", 1, {1}, "desk", 0};
    const UserItem now = {8, 3, "porter", "new", 2, {1, 4}, "gate", 7};
    const auto build = [](int op, const void* param, const void* sub, int room) {
        std::string text(size_t(room) + 1, '#');
        int length = 0;
        return BuildCompactUserOperationText(op, param, sub, text.data(), &length, room, 1) == 0
                   ? text.substr(0, size_t(length))
                   : text.substr(size_t(room));
    };
    EXPECT_EQ(build(0, &group, nullptr, 18), "5:operator:1,2:day");
    EXPECT_EQ(build(0, &group, nullptr, 17), "#");
    EXPECT_EQ(build(5, &now, &old, 99), "guard:7:porter:old:3:1,4:gate:1");
    EXPECT_EQ(build(6, &now, nullptr, 99), "#");

    const int ids[] = {12, 7, 300};
    char out[9] = "########";
    int length = 0;
    EXPECT_EQ(FormatRightIdList(out, ids, 3, &length, 7), -1);
    EXPECT_EQ(FormatRightIdList(out, ids, 3, &length, 8), 0);
    EXPECT_STREQ(out, "12,7,300");
    EXPECT_EQ(length, 8);
    EXPECT_EQ(FormatRightIdList(out, ids, 0, &length, 0), 0);
    EXPECT_EQ(length, 0);
}

TEST(UserTexts, CopiesWhatBothVersionsOfAGroupHave)
{
    auto from = std::make_unique<GroupRecord1024>(GroupRecord1024{140, 5, "ops", 2, {1, 2}, "day"});
    auto to = std::make_unique<GroupRecord1024>(GroupRecord1024{sizeof(GroupRecord1024), 1, "", 0, {9, 9}, "old"});
    CopyGroupRecord1024(from.get(), to.get());
    EXPECT_EQ(to->dwSize, sizeof(GroupRecord1024));
    EXPECT_EQ(to->dwId, 5);
    EXPECT_STREQ(to->szName, "ops");
    EXPECT_EQ(RightsOf(*to), (Ids{9, 9}));
    EXPECT_STREQ(to->szMemo, "old");
    from->dwSize = sizeof(GroupRecord1024);
    CopyGroupRecord1024(from.get(), to.get());
    EXPECT_EQ(RightsOf(*to), (Ids{1, 2}));
    EXPECT_STREQ(to->szMemo, "day");
    from->dwSize = 0;
    from->dwId = 77;
    CopyGroupRecord1024(from.get(), to.get());
    CopyGroupRecord1024(nullptr, to.get());
    EXPECT_EQ(to->dwId, 5);
}

}  // namespace

TEST(UserTexts, AZeroByteDoesNotEndAnItem)
{
    GroupItem group{};
    ASSERT_EQ(ParseGroupItem("3:op\0:1,2:day", 13, &group), 0);
    EXPECT_STREQ(group.szName, "op");
    EXPECT_STREQ(group.szMemo, "day");
}
