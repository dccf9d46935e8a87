#include "QXProtocolStack/Texts.h"

#include <gtest/gtest.h>

#include "Json/Reader.h"
#include "tests/Echo.h"
#include "tests/Json/Parse.h"

using namespace QX_QORLIX;

namespace {

struct Stay
{
    QX_TimeInfo stuFrom;
    QX_TimeInfo stuBirthday;
};
void Fields(Io& io, Stay& stay)
{
    io("From", TimeText{stay.stuFrom})("BirthDay", DateText{stay.stuBirthday});
}

}  // namespace

TEST(Texts, Times)
{
    const struct
    {
        const char* text;
        bool whole;
        std::string again;
    } cases[] = {{"2024-01-05 03:04:05", true, "2024-1-5 3:4:5"},
                 {"2024-1-5 3:4:5", true, "2024-1-5 3:4:5"},
                 {"2024-01-05", false, "2024-1-5 0:0:0"},
                 {"20240105", false, "2024-0-0 0:0:0"},
                 {"", false, "0-0-0 0:0:0"}};
    for (const auto& c : cases) {
        QX_TimeInfo time{0, 0, 0, 0, 0, 0, 0, 7};
        EXPECT_EQ(ParseTimeInfoText(c.text, &time), c.whole) << c.text;
        EXPECT_EQ(FormatTimeInfoText(time), c.again);
        EXPECT_EQ(time.dwSize, 32u);
        EXPECT_EQ(time.nMillisecond, 0);
    }
    EXPECT_FALSE(ParseTimeInfoText(nullptr, nullptr));
}

TEST(Texts, TimesInLists)
{
    EXPECT_TRUE(Echo::Of<Stay>());
    Stay stay{{0, 1, 2, 3, 4, 5, 6, 7}, {0, 1, 2, 3, 4, 5, 6, 7}};
    Qorlix::Json::Read(Parse(R"({"From":5,"BirthDay":"1999-12-31"})"), stay);
    EXPECT_EQ(FormatTimeInfoText(stay.stuFrom), "1-2-3 4:5:6");
    EXPECT_EQ(stay.stuFrom.dwSize, 0u);
    EXPECT_EQ(FormatTimeInfoText(stay.stuBirthday), "1999-12-31 4:5:6");
}

TEST(Texts, DeviceClasses)
{
    const std::pair<const char*, int> cases[] = {{"arc", 12}, {"ARC", 12}, {"a", 12}, {"ipc", 3},
                                                 {"ZRP", 19}, {"xyz", 0},  {"", 0},   {nullptr, 0}};
    for (const auto& [text, number] : cases) EXPECT_EQ(ConvertStringToDeviceClass(text), number);
    std::string written;
    for (int i = -1; i < 21; ++i) written += ConvertDeviceClassToString(i) + ",";
    EXPECT_EQ(written, ",,DVR,NVS,IPC,NVR,SVR,,ITS,NVD,,MATRIX,,,,,,,,,,,");
}

TEST(Texts, NamesOfOneKind)
{
    EXPECT_EQ(ConvertStringToRemoteProtocol("VideoTrec"), 23);
    EXPECT_EQ(ConvertStringToRemoteProtocol("onvif"), 0);
    EXPECT_EQ(ConvertRemoteProtocolToString(4), "Onvif");
    EXPECT_EQ(ConvertRemoteProtocolToString(24), "");

    const std::pair<const char*, int> streams[] = {{"Auto", -1}, {"Main", 0}, {"Extra3", 3}, {"Extra4", 0}};
    for (const auto& [text, number] : streams) EXPECT_EQ(ConvertStringToStreamType(text), number);
    EXPECT_EQ(ConvertStreamTypeToString(-1) + ConvertStreamTypeToString(2) + ConvertStreamTypeToString(7),
              "AutoExtra2Main");

    EXPECT_EQ(ConvertStringToDefinition("High"), 1);
    EXPECT_EQ(ConvertStringToDefinition("high"), -1);
    EXPECT_EQ(ConvertDefinitionToString(1) + ConvertDefinitionToString(2), "High");

    const std::pair<const char*, int> codecs[] = {{"AAC", 8}, {"aac", 0}, {"G.711Mu", 3}};
    for (const auto& [text, number] : codecs) {
        int compression = 99;
        ConvertStringToAudioCompression(text, &compression);
        EXPECT_EQ(compression, number);
    }
    EXPECT_EQ(ConvertAudioCompressionToString(8) + ConvertAudioCompressionToString(9), "AACPCM");

    EXPECT_EQ(CJsonConvertHelper::SplitModeToText(1) + CJsonConvertHelper::SplitModeToText(2), "Split8Split1");
    EXPECT_EQ(CJsonConvertHelper::TextToSplitMode("Split8"), 1);
    EXPECT_EQ(CJsonConvertHelper::AtmModeToText(0) + CJsonConvertHelper::AtmModeToText(1) +
                  CJsonConvertHelper::AtmModeToText(-1),
              "ATMATMTxnTrafficCar");
    EXPECT_EQ(CJsonConvertHelper::TextToAtmMode("TrafficCar"), 2);
}

TEST(Texts, ConfigOptions)
{
    EXPECT_EQ(ParseConfigSetOptions(Parse(R"(["NeedReboot","ValidateFailed","Other",7])")), 0x12);
    EXPECT_EQ(ParseConfigSetOptions(Parse(R"({"a":"NeedReboot"})")), 0);
    EXPECT_EQ(ParseConfigSetOptions(Value::null), 0);
}

TEST(Texts, TimeSectionsAndSensorModes)
{
    TimeSection section{};
    EXPECT_TRUE(CJsonConvertHelper::JsonToTimeSection("1 08:00:00-18:30:05", &section));
    Value value;
    EXPECT_TRUE(CJsonConvertHelper::TimeSectionToJson(&section, value));
    EXPECT_EQ(value.asString(), "1 08:00:00-18:30:05");
    EXPECT_FALSE(CJsonConvertHelper::JsonToTimeSection(true, &section));
    EXPECT_FALSE(CJsonConvertHelper::JsonToTimeSection("1 08:00", nullptr));

    int mode = 5;
    EXPECT_FALSE(CJsonConvertHelper::JsonToSensorMode(Value::null, &mode));
    EXPECT_EQ(mode, 5);
    EXPECT_TRUE(CJsonConvertHelper::JsonToSensorMode("NO", &mode));
    EXPECT_EQ(mode, 1);
    CJsonConvertHelper::SensorModeToJson(&mode, value);
    EXPECT_EQ(value.asString(), "NO");
}

TEST(Texts, PiecesOfTexts)
{
    const char* source = "name=abc;";
    char out[] = "12345";
    EXPECT_EQ(ExtractTextBetween(source, "name=", ",", out, 4), nullptr);
    EXPECT_STREQ(out, "12345");
    EXPECT_EQ(ExtractTextBetween(source, "name=", ";", out, 4), source + 5);
    EXPECT_STREQ(out, "abc");
    EXPECT_EQ(ExtractTextBetween(source, "name=", ";", out, 3), nullptr);
    EXPECT_STREQ(out, "");

    const std::string request = R"({"object":77}{)";
    EXPECT_EQ(ParseObjectIdFromText(request.c_str(), int(request.size()) - 1), 77u);
    EXPECT_EQ(ParseObjectIdFromText("{", 1), 0u);
}
