/*
 * Checks the tables that turn stream types, device protocols and definitions into texts and back.
 * An unknown text gives a default instead of an error, so a caller can't tell it from the real
 * thing.
 */
#include "ktprotocolstack/base/SourceNames.h"

#include <gtest/gtest.h>

using namespace kt;

TEST(SourceNames, ReadAndWriteTexts)
{
    // Case matters: "extra2" is unknown and gives stream 0, which is also "Main". An unknown
    // protocol gives 100, the number of "Private".
    const struct
    {
        const char* text;
        int stream, protocol;
    } rows[] = {{"Auto", -1, 100}, {"Extra2", 2, 100}, {"@", 4, 100},       {"extra2", 0, 100}, {"Kelto3", 0, 1},
                {"Umbrix", 0, 5},  {"General", 0, 6},  {"Private", 0, 100}, {"nothing", 0, 100}};
    for (const auto& row : rows) {
        EXPECT_EQ(ConvertStringToSplitStreamType(row.text), row.stream) << row.text;
        EXPECT_EQ(ConvertStringToRemoteDeviceProtocol(row.text), row.protocol) << row.text;
    }
    // Stream numbers outside the table become "Auto", while protocol numbers outside it become
    // empty text.
    const struct
    {
        int number;
        const char *stream, *protocol;
    } numbers[] = {{-2, "Auto", ""}, {-1, "Auto", ""}, {0, "Main", "Kelto2"},   {6, "Multiplay", "General"},
                   {7, "Auto", ""},  {50, "Auto", ""}, {100, "Auto", "Private"}};
    for (const auto& row : numbers) {
        EXPECT_EQ(ConvertSplitStreamTypeToString(row.number), row.stream) << row.number;
        EXPECT_EQ(ConvertRemoteDeviceProtocolToString(row.number), row.protocol) << row.number;
    }
    const std::string vendor = ConvertRemoteDeviceProtocolToString(121);
    EXPECT_NE(vendor, "");
    EXPECT_EQ(ConvertStringToRemoteDeviceProtocol(vendor), 121);
    EXPECT_EQ(ConvertStringToRemoteDeviceDefinition("High"), 1);
    EXPECT_EQ(ConvertStringToRemoteDeviceDefinition("high"), 0);
    EXPECT_EQ(ConvertRemoteDeviceDefinitionToString(0), "Standard");
}
