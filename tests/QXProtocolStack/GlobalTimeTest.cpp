#include "QXProtocolStack/GlobalTime.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(DeviceTime, SetsAndReadsTheClock)
{
    CReqSetCurrentTime set;
    set.in.stuTime = {32, 2024, 3, 5, 7, 8, 9, 10};
    EXPECT_EQ(Sent(set), "global.setCurrentTime { \"time\" : \"2024-3-5 7:8:9\" }");
    EXPECT_EQ(Receive(set, "{}"), -1);

    const std::string good = R"({"result":true,"params":{"time":"2024-03-05 07:08:09"}})";
    CReqGetCurrentTime get;
    EXPECT_EQ(Sent(get), "global.getCurrentTime");
    EXPECT_EQ(Receive(get, good), 0);
    EXPECT_EQ(get.out.stuTime.nSecond, 9);
    EXPECT_EQ(Receive(get, R"({"result":false,"params":{"time":"2025-03-05 07:08:09"}})"), -1);
    EXPECT_EQ(get.out.stuTime.nYear, 2024);
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"time":"2024-03-05 07:08"}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(get, R"({"result":true})"), QX_ERROR_ANSWER);
    ExpectSturdy<CReqGetCurrentTime>(good);
}

TEST(DeviceTime, Copies)
{
    const QX_TimeInfo old{20, 2024, 3, 5, 7, 8, 9, 10};
    QX_TimeInfo time{32};
    CopyTimeInfo(&old, &time);
    EXPECT_EQ(time.nHour, 7);
    EXPECT_EQ(time.nMinute, 0);

    const QX_DeviceTimeParam from{36, {0, 2024, 3, 5, 7, 8, 9, 10}};
    QX_DeviceTimeParam to{36, {}}, older{32, {}};
    CopyDeviceTimeParam(&from, &to);
    CopyDeviceTimeParam(&from, &older);
    EXPECT_EQ(older.stuTime.nYear, 0);
    EXPECT_EQ(to.stuTime.nMillisecond, 10);
    EXPECT_EQ(to.stuTime.dwSize, 0u);
}

TEST(DeviceTime, BeginsWithBothSizes)
{
    EXPECT_EQ(CReqSetCurrentTime().in.stuTime.dwSize, sizeof(QX_TimeInfo));
}
