#include "frontend/Include/Frame.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <cstring>
#include <numeric>
#include <vector>

using namespace QX_QORLIX;

using Bytes = std::vector<uint8_t>;

static Bytes Build(KTAVFrameBuilder& builder, const Bytes& payload)
{
    int offset = 0;
    Bytes frame(builder.ComputeLengths(int(payload.size()), &offset));
    std::copy(payload.begin(), payload.end(), frame.begin() + offset);
    EXPECT_EQ(builder.WriteHeader(frame.data()), offset);
    return frame;
}

TEST(Frame, Layout)
{
    const struct
    {
        char type;
        uint16_t width, height;
        int payload;
        Bytes items;  // without the check item
    } cases[] = {
        {'I', 1920, 1080, 100, {0x81, 0, 8, 25, 0x80, 3, 240, 135}},
        {'I', 704, 576, 3, {0x81, 0, 8, 25, 0x80, 3, 88, 72}},
        {'J', 2560, 1440, 100, {0x81, 0, 8, 25, 0x82, 3, 0, 0, 0x00, 0x0A, 0xA0, 0x05}},
        {'I', 1366, 768, 100, {0x81, 0, 8, 25, 0x82, 3, 0, 0, 0x56, 0x05, 0x00, 0x03}},
        {'A', 0, 0, 320, {0x83, 1, 8, 2}},
        {'P', 704, 576, 1000, {}},
    };
    for (const auto& c : cases) {
        KTAVFrameBuilder builder;
        builder.SetFrameType(c.type);
        builder.SetEncodeType(8);
        builder.SetRate(25);
        builder.SetPictureByte(3);
        builder.SetResolution(c.width, c.height);
        builder.SetAudioInfo(1, 2);
        builder.SetSequence(0x01020304);
        const Bytes frame = Build(builder, Bytes(c.payload, 0x11));

        const size_t extension = c.items.size() + 8;
        ASSERT_EQ(frame.size(), 24 + extension + c.payload + 8) << c.type;
        EXPECT_EQ(memcmp(frame.data(), "KTAV", 4), 0);
        EXPECT_EQ(frame[8], 4);
        EXPECT_EQ(frame[22], extension);
        EXPECT_EQ(frame[23], uint8_t(std::accumulate(frame.begin(), frame.begin() + 23, 0)));
        EXPECT_EQ(Bytes(frame.begin() + 24, frame.begin() + 24 + c.items.size()), c.items) << c.type;
        EXPECT_EQ(frame[24 + c.items.size()], 0x88);
        EXPECT_EQ(memcmp(&frame[frame.size() - 8], "ktav", 4), 0);
        EXPECT_EQ(memcmp(&frame[frame.size() - 4], &frame[12], 4), 0);
        int payload = 0;
        EXPECT_EQ(builder.GetPayloadOffset(int(frame.size()), &payload), 24 + extension);
        EXPECT_EQ(payload, c.payload);
    }
}

TEST(Frame, CheckItemAndTime)
{
    setenv("TZ", "CET-1CEST", 1);
    tzset();
    KTAVFrameBuilder builder;
    builder.SetFrameType('P');
    builder.SetDateTime(1709644029);  // 2024-03-05 14:07:09
    EXPECT_EQ(builder.GetDateTime(), 1709644029);
    EXPECT_EQ(builder.GetFrameType(), 'P');
    const Bytes frame = Build(builder, {1, 0, 0, 0xFF, 7});
    EXPECT_EQ(Bytes(&frame[16], &frame[20]), (Bytes{0xC9, 0xE1, 0xCA, 0x60}));
    EXPECT_EQ(Bytes(&frame[24], &frame[32]), (Bytes{0x88, 8, 0, 0, 0xFF, 0, 0, 0}));
    unsetenv("TZ");
    tzset();
}

TEST(Frame, Readers)
{
    KTAVFrameBuilder builder;
    builder.SetFrameType('A');
    builder.SetEncodeType(14);
    Bytes frame = Build(builder, Bytes(4));
    EXPECT_EQ(parser_video_info(frame.data(), int(frame.size())), 14);
    EXPECT_EQ(parser_video_info(frame.data(), 20), -1);
    EXPECT_EQ(parser_video_info(frame.data(), 35), -1);
    EXPECT_EQ(KTAVFrame::GetAssistSubType(frame.data()), -1);
    frame[24] = 0x84;  // an item that tells its own length
    frame[26] = 0;
    frame[27] = 0;
    EXPECT_EQ(parser_video_info(frame.data(), int(frame.size())), -1);

    builder.SetFrameType('W');
    builder.SetSubType(6);
    frame = Build(builder, {});
    EXPECT_EQ(KTAVFrame::GetAssistSubType(frame.data()), 6);
    EXPECT_EQ(parser_video_info(frame.data(), int(frame.size())), -1);
    EXPECT_EQ(KTAVFrame::GetAssistSubType(nullptr), -1);
}

TEST(Frame, TellsWhatWasSet)
{
    KTAVFrameBuilder builder;
    builder.SetFrameType('I');
    builder.SetSubType(1);
    builder.SetChannel(2);
    builder.SetSequence(3);
    builder.SetMilliseconds(4);
    builder.SetEncodeType(5);
    builder.SetPictureByte(6);
    builder.SetResolution(7, 8);
    builder.SetRate(9);
    builder.SetAudioInfo(10, 11);
    const std::vector<unsigned> told = {
        builder.GetSubType(),          builder.GetChannel(),           builder.GetSequence(),
        builder.GetMilliseconds(),     builder.GetEncodeType(),        builder.GetPictureByte(),
        builder.GetResolution().first, builder.GetResolution().second, builder.GetRate(),
        builder.GetAudioInfo().first,  builder.GetAudioInfo().second};
    EXPECT_EQ(told, (std::vector<unsigned>{1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11}));
    builder.SetFrameType('A');
    EXPECT_EQ(builder.GetEncodeType(), 0);
}

TEST(Frame, Crc32)
{
    EXPECT_EQ(KTAVFrame::Crc32(reinterpret_cast<const uint8_t*>("123456789"), 9), 0xCBF43926);
}
