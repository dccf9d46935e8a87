#include "ktprotocolstack/base/ParamsTable.h"

#include <gtest/gtest.h>

using namespace kt;

namespace {

struct Item
{
    int32_t nNumber;
    int32_t nMore[9];
};

int Read(const char* table, bool isArray, int depth, Item (&items)[3], int room = 100)
{
    int32_t written = 0;
    const std::string answer = std::string(R"({"result":true,"params":{"table":)") + table + "}}";
    const bool read = ParseParamsTable(
        answer.c_str(), items, room, &written,
        [](const Value& element, void* item) { static_cast<Item*>(item)->nNumber = element["n"].asInt(); },
        sizeof(Item), depth, isArray, true);
    return read ? written : -1;
}

std::string Pack(const Item* items, int length, int room, bool forceArray)
{
    std::string text(size_t(room), 'x');
    const bool packed = PackParamsTable(
        items, length, text.data(), room,
        [](const void* item, Value& element) { element = static_cast<const Item*>(item)->nNumber; }, sizeof(Item), 0,
        true, forceArray);
    return packed ? text.c_str() : "-";
}

}  // namespace

TEST(ParamsTable, ReadsAndWritesCallersRecords)
{
    Item items[3];
    EXPECT_EQ(Read(R"([{"n":1},{"n":2},{"n":3}])", true, 0, items), 80);  // two fit
    EXPECT_EQ(items[1].nNumber, 2);
    EXPECT_EQ(Read(R"([null,{"n":2}])", true, 0, items), 40);
    EXPECT_EQ(items[0].nNumber, 0);
    EXPECT_EQ(Read(R"({"n":5})", true, 0, items), 40);
    EXPECT_EQ(items[0].nNumber, 5);
    EXPECT_EQ(Read("[[1]]", true, 0, items), 40);
    EXPECT_EQ(Read("{}", true, 0, items, 39), -1);
    EXPECT_FALSE(ParseParamsTable("{}", items, 100, nullptr, nullptr, 0, 0, true, false));

    items[0].nNumber = 7;
    const std::string one = Pack(items, sizeof(Item), 100, false), list = Pack(items, sizeof(Item), 100, true);
    EXPECT_EQ(one.front(), '7');
    EXPECT_EQ(list.front(), '[');
    EXPECT_EQ(Pack(items, sizeof(Item), int(list.size()) + 1, true), list);
    EXPECT_EQ(Pack(items, sizeof(Item), int(list.size()), true), "-");

    std::map<std::string_view, ConfigNameValues> names;
    EXPECT_TRUE(BuildConfigNameMap(&names));
    EXPECT_EQ(names.size(), 25u);
    EXPECT_EQ(names["AudioMatrixSilence"].nSecond, 2);
}
