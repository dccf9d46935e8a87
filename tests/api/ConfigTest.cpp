#include "tests/api/LoggedIn.h"

using std::string;

namespace {

using Config = LoggedInTest;

QX_DeviceTimeParam Time(uint32_t size = sizeof(QX_DeviceTimeParam), uint32_t timeSize = sizeof(QX_TimeInfo))
{
    return {size, {timeSize}};
}

}  // namespace

TEST_F(Config, ReadsTheClock)
{
    const QX_SizeOnlyRecord in{sizeof(in)};
    QX_DeviceTimeParam time = Time();
    EXPECT_EQ(ErrorOf(QX_GetDeviceTime(session, &in, &time, 0)), QX_ERROR_NOT_SUPPORTED);
    EXPECT_EQ(device.CallCount("global.getCurrentTime"), 0);

    device.Answer("global.getCurrentTime", R"({"time":"2024-03-05 07:08:60"})");
    QX_Logout(session);
    session = Login();
    struct Case
    {
        uint32_t size, timeSize;
        int error, year, day, second;
    };
    for (const Case& c :
         {Case{36, 32, QX_OK, 2024, 5, 60}, Case{20, 32, QX_OK}, Case{20, 16, QX_OK, 2024, 5},
          Case{20, 12, QX_OK, 2024}, Case{4, 32, QX_ERROR_PARAMETER}, Case{36, 0, QX_ERROR_PARAMETER}}) {
        time = Time(c.size, c.timeSize);
        EXPECT_EQ(ErrorOf(QX_GetDeviceTime(session, &in, &time, 0)), c.error) << c.size << " " << c.timeSize;
        EXPECT_EQ(time.stuTime.nYear, c.year) << c.size << " " << c.timeSize;
        EXPECT_EQ(time.stuTime.nDay, c.day) << c.size << " " << c.timeSize;
        EXPECT_EQ(time.stuTime.nSecond, c.second) << c.size << " " << c.timeSize;
    }
    EXPECT_EQ(ErrorOf(QX_GetDeviceTime(session, nullptr, &time, 0)), QX_ERROR_PARAMETER);
    EXPECT_EQ(ErrorOf(QX_GetDeviceTime(session, &in, nullptr, 0)), QX_ERROR_PARAMETER);

    time = Time();
    device.Answer("global.getCurrentTime", R"({"time":"2024-03-05"})");
    EXPECT_EQ(ErrorOf(QX_GetDeviceTime(session, &in, &time, 0)), QX_ERROR_ANSWER);
    device.Refuse("global.getCurrentTime");
    EXPECT_EQ(ErrorOf(QX_GetDeviceTime(session, &in, &time, 0)), QX_ERROR_FAILED);
    EXPECT_EQ(time.stuTime.nYear, 0);
}

TEST_F(Config, SetsTheClock)
{
    device.Answer("global.setCurrentTime");
    const QX_DeviceTimeParam time{sizeof(time), {sizeof(QX_TimeInfo), 2024, 3, 5, 7, 8, 9, 10}};
    QX_SizeOnlyRecord out{sizeof(out)};
    EXPECT_TRUE(QX_SetDeviceTime(session, &time, &out, 0));
    EXPECT_EQ(device.LastCall("global.setCurrentTime").params["time"].asString(), "2024-3-5 7:8:9");

    device.Refuse("global.setCurrentTime");
    EXPECT_EQ(ErrorOf(QX_SetDeviceTime(session, &time, &out, 0)), QX_ERROR_FAILED);
    const QX_DeviceTimeParam none = Time(36, 0);
    EXPECT_EQ(ErrorOf(QX_SetDeviceTime(session, &none, &out, 0)), QX_ERROR_PARAMETER);
    EXPECT_EQ(ErrorOf(QX_SetDeviceTime(session, &time, nullptr, 0)), QX_ERROR_PARAMETER);
}
