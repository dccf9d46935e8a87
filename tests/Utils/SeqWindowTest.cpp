#include "Utils/SeqWindow.h"

#include <gtest/gtest.h>

#include <thread>

using namespace KTTools;

namespace {

std::unique_ptr<CSeqPacket> Packet(int number)
{
    return std::make_unique<CSeqPacket>(CSeqPacket{{1}, number});
}

// The packet's number, or an invalid one.
CSeqNum Pop(CSeqWindow& window)
{
    auto packet = window.Pop();
    return packet ? packet->seq : CSeqNum();
}

}  // namespace

TEST(SeqNum, CountsAcrossTheWrap)
{
    CSeqNum number = 65535;
    EXPECT_EQ(CSeqNum(0), ++number);
    EXPECT_EQ(CSeqNum(65535), --number);
    EXPECT_EQ(CSeqNum(65534), --number);
    EXPECT_EQ(CSeqNum(9), CSeqNum(65530) + 15);
    EXPECT_EQ(CSeqNum(65530), CSeqNum(9) - 15);
    EXPECT_TRUE(CSeqNum().IsInvalid());
    EXPECT_TRUE(CSeqNum(65536).IsInvalid());

    const struct
    {
        int newer, older;
        uint32_t distance;
    } kCases[] = {{0, 65535, 1}, {900, 100, 800}, {0, 57345, 8191}, {57344, 0, 57344}};
    for (const auto& c : kCases) {
        CSeqNum newer = c.newer, older = c.older;
        EXPECT_TRUE(newer > older && newer >= older && older < newer && older <= newer) << c.newer;
        EXPECT_FALSE(older > newer || older >= newer || newer < older || newer <= older) << c.newer;
        EXPECT_EQ(c.distance, newer.Distance(older));
        EXPECT_EQ(c.distance, older.Distance(newer));
    }
}

TEST(SeqMark, HasANumberOnlyWhenGivenOne)
{
    EXPECT_TRUE(CSeqMark().seq.IsInvalid());
    const CSeqMark mark(7, 65535);
    EXPECT_EQ(std::tuple(mark.nValue, mark.nSecondValue, mark.seq), std::tuple(7, 0, CSeqNum(65535)));
}

TEST(SeqRangeList, JoinsRuns)
{
    CSeqRangeList list;
    for (CSeqNum number : {CSeqNum(5), CSeqNum(6), CSeqNum(7), CSeqNum(9), CSeqNum(), CSeqNum(65535), CSeqNum(0)})
        list.Add(number);
    list.Add(0);
    EXPECT_EQ((std::vector<CSeqNum>{5, 7, 9, 9, 65535, 0, 0, 0}), std::vector(list.Begin(), list.End()));
    EXPECT_EQ(8u, list.Count());
    EXPECT_EQ(CSeqNum(0), list.Back());
}

TEST(SeqWindow, HandsOutInOrder)
{
    CSeqWindow window;
    EXPECT_TRUE(window.Insert(Packet(10)));
    EXPECT_TRUE(Pop(window).IsInvalid());

    for (int start : {10, 65535, 65534}) {
        CSeqWindow fresh;
        EXPECT_TRUE(fresh.Accept(start));
        EXPECT_FALSE(fresh.Accept(start));
        CSeqNum first = CSeqNum(start) + 1, second = first + 1;
        for (CSeqNum number : {second, first}) {
            auto packet = Packet(0);
            packet->seq = number;
            EXPECT_TRUE(fresh.Insert(std::move(packet)));
        }
        EXPECT_EQ(first, Pop(fresh));
        EXPECT_EQ(second, Pop(fresh));
        EXPECT_TRUE(Pop(fresh).IsInvalid());
    }
}

TEST(SeqWindow, RefusedPacketStaysWithTheCaller)
{
    CSeqWindow window;
    window.Accept(10);
    EXPECT_TRUE(window.Insert(Packet(12)));
    for (int number : {10, 12, 65536}) {
        auto packet = Packet(number);
        EXPECT_FALSE(window.Insert(std::move(packet))) << number;
        EXPECT_NE(nullptr, packet);
    }
    EXPECT_FALSE(window.Insert(nullptr));
    EXPECT_FALSE(window.Insert(std::make_unique<CSeqPacket>(CSeqPacket{{}, 11})));
}

TEST(SeqWindow, GivesUpOnAMissingPacket)
{
    CSeqWindow window;
    window.Accept(10);
    for (int number = 13; number < 42; ++number) window.Insert(Packet(number));
    EXPECT_TRUE(Pop(window).IsInvalid());
    window.Insert(Packet(42));
    EXPECT_EQ(CSeqNum(13), Pop(window));
    EXPECT_EQ(CSeqNum(14), Pop(window));
    EXPECT_FALSE(window.Insert(Packet(12)));
}

TEST(SeqWindow, StartsAnewAfterAJump)
{
    for (bool jumps : {false, true}) {
        CSeqWindow window;
        window.Insert(Packet(100));
        EXPECT_TRUE(window.Insert(Packet(jumps ? 8292 : 8291)));
        EXPECT_EQ(jumps ? CSeqNum(8292) : CSeqNum(), Pop(window));
        EXPECT_EQ(!jumps, window.Insert(Packet(99)));
    }
}

TEST(SeqWindow, SharedByTwoThreads)
{
    CSeqWindow window;
    window.Accept(65000);
    std::thread writer([&] {
        CSeqNum number = 65001;
        for (int i = 0; i < 5000; ++i, ++number) {
            auto packet = Packet(0);
            packet->seq = number;
            window.Insert(std::move(packet));
        }
    });
    CSeqNum expected = 65001;
    for (int i = 0; i < 5000;) {
        auto packet = window.Pop();
        if (!packet) continue;
        ASSERT_EQ(expected, packet->seq);
        ++expected;
        ++i;
    }
    writer.join();
}
