#include "tests/Json/Parse.h"
#include "tests/api/LoggedIn.h"

using Qorlix::Json::Value;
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
    for (const QX_DeviceTimeParam& none : {Time(36, 0), Time(20, 32)})
        EXPECT_EQ(ErrorOf(QX_SetDeviceTime(session, &none, &out, 0)), QX_ERROR_PARAMETER);
    EXPECT_EQ(ErrorOf(QX_SetDeviceTime(session, &time, nullptr, 0)), QX_ERROR_PARAMETER);
}

TEST_F(Config, ReadsTables)
{
    device.Answer("configManager.getMemberNames", R"({"names":["General","Encode"]})");
    string buffer(4096, 'x');
    const auto query = [&](const char* name, int channel, int size, int* length = nullptr) {
        const QX_QueryConfigParam in{sizeof(in), name, channel};
        QX_QueryConfigResult out{sizeof(out), buffer.data(), size, -5};
        const int error = ErrorOf(QX_QueryConfig(session, &in, &out, 0));
        if (length) *length = out.nReturnedLength;
        return error;
    };

    int length = 0;
    device.Answer("configManager.getConfig", R"({"table":{"a":1}})");
    EXPECT_EQ(query("Encode", 2, 4096, &length), QX_OK);
    EXPECT_EQ(length, int(strlen(buffer.c_str())));
    EXPECT_EQ(Parse(buffer.c_str())["params"]["table"]["a"].asInt(), 1);
    EXPECT_EQ(Parse(buffer.c_str())["params"]["channel"].asInt(), 2);
    EXPECT_EQ(device.LastCall("configManager.getConfig").params["channel"].asInt(), 2);
    EXPECT_NE(device.LastCall("configManager.getConfig").object, 0u);
    EXPECT_TRUE(device.WaitForCall("configManager.destroy"));
    // The device's text fits, but not with the channel.
    EXPECT_EQ(query("Encode", 2, length), QX_ERROR_BUFFER_TOO_SMALL);
    EXPECT_EQ(buffer[0], 0);
    EXPECT_EQ(query("Encode", 2, length + 1), QX_OK);

    EXPECT_EQ(query("General", -1, 4096), QX_OK);
    EXPECT_FALSE(device.LastCall("configManager.getConfig").params.isMember("channel"));
    EXPECT_TRUE(Parse(buffer.c_str())["params"].isMember("channel"));

    device.Answer("configManager.getConfig", R"({"channel":2,"table":{}})");
    EXPECT_EQ(query("Encode", 2, 4096, &length), QX_OK);
    for (const int size : {length, 10}) {
        EXPECT_EQ(query("Encode", 2, size), QX_ERROR_BUFFER_TOO_SMALL);
        EXPECT_EQ(buffer[0], 0);
    }

    device.Refuse("configManager.getConfig");
    EXPECT_EQ(query("Encode", 2, 4096, &length), QX_ERROR_ANSWER);
    EXPECT_EQ(length, -5);
    device.ClearCalls();
    EXPECT_EQ(query("Unknown", 0, 4096), QX_ERROR_NOT_SUPPORTED);
    EXPECT_EQ(query("", 0, 4096), QX_ERROR_PARAMETER);
    EXPECT_EQ(query(nullptr, 0, 4096), QX_ERROR_PARAMETER);
    EXPECT_EQ(query("Encode", 0, 0), QX_ERROR_PARAMETER);
    EXPECT_EQ(device.CallCount("configManager.factory.instance"), 0);
    device.Answer("configManager.factory.instance", DeviceReply::Result(0));
    EXPECT_EQ(query("Encode", 0, 4096), QX_ERROR_INSTANCE);
    EXPECT_EQ(device.CallCount("configManager.getConfig"), 0);
}

TEST_F(Config, ReadsTablesForOlderCallers)
{
    device.Answer("configManager.getMemberNames", R"({"names":["General"]})");
    device.Answer("configManager.getConfig", R"({"table":1})");
    char buffer[1000];
    const QX_QueryConfigParam in{sizeof(in), "General", -1};
    QX_QueryConfigResult out{20, buffer, sizeof(buffer), -5};
    EXPECT_TRUE(QX_QueryConfig(session, &in, &out, 0));
    EXPECT_EQ(out.nReturnedLength, -5);
    out.dwSize = 16;
    EXPECT_EQ(ErrorOf(QX_QueryConfig(session, &in, &out, 0)), QX_ERROR_PARAMETER);
    EXPECT_EQ(ErrorOf(QX_QueryConfig(session, nullptr, &out, 0)), QX_ERROR_PARAMETER);
    EXPECT_EQ(ErrorOf(QX_QueryConfig(session, &in, nullptr, 0)), QX_ERROR_PARAMETER);
}

TEST_F(Config, WritesTables)
{
    device.Answer("configManager.getMemberNames", R"({"names":["General"]})");
    device.Answer("configManager.setConfig", R"({"options":["NeedReboot","Unheard","WriteFileError"]})");
    QX_SetupConfigResult out{sizeof(out)};
    const auto setup = [&](const char* name, const char* table) {
        const QX_SetupConfigParam in{sizeof(in), name, 1, table};
        return ErrorOf(QX_SetupConfig(session, &in, &out, 0));
    };
    EXPECT_EQ(setup("General", R"([{"a":1}])"), QX_OK);
    EXPECT_EQ(out.dwOptions, uint32_t(QX_CONFIG_NEED_REBOOT | QX_CONFIG_WRITE_FILE_ERROR));
    const Value sent = device.LastCall("configManager.setConfig").params;
    EXPECT_EQ(sent["name"].asString(), "General");
    EXPECT_EQ(sent["channel"].asInt(), 1);
    EXPECT_EQ(sent["table"][0u]["a"].asInt(), 1);

    EXPECT_EQ(setup("General", "no json"), QX_ERROR_FAILED);
    EXPECT_TRUE(device.WaitForCall("configManager.destroy", 2));
    EXPECT_EQ(device.CallCount("configManager.setConfig"), 1);
    EXPECT_EQ(setup("Unknown", "{}"), QX_ERROR_NOT_SUPPORTED);
    EXPECT_EQ(setup("General", nullptr), QX_ERROR_PARAMETER);
    EXPECT_EQ(ErrorOf(QX_SetupConfig(session, nullptr, &out, 0)), QX_ERROR_PARAMETER);
    device.Refuse("configManager.setConfig");
    EXPECT_EQ(setup("General", "{}"), QX_ERROR_FAILED);
}

TEST_F(Config, TellsWhatServicesCanDo)
{
    string buffer(4096, 'x');
    const auto query = [&](const char* method, int size = 4096) {
        QX_SystemInfoQuery in{sizeof(in), method, 2, buffer.data(), size, 0};
        return ErrorOf(QX_QueryNewSystemInfo(session, &in));
    };
    const string longest = string(259, 's');
    struct Case
    {
        string method, open, sent;
        bool opensChannel = false, asksChannel = false;
    } const cases[] = {
        {"devVideoAnalyse.getCapsEx", "devVideoAnalyse.factory.instance", "devVideoAnalyse.getCaps", true},
        {"devVideoInput.getCaps", "devVideoInput.factory.instance", "devVideoInput.getCaps", true},
        {"alarm.getExAlarmBoxCaps", "alarm.factory.instance", "alarm.getExAlarmBoxCaps", false, true},
        {"BurnerSession.getCaps", "BurnerSession.factory.create", "BurnerSession.getCaps"},
        {"recordFinder.getcaps", "", "recordFinder.getcaps"},
        {longest + ".getCaps", longest + ".factory.instance", longest + ".getCaps"}};
    for (const Case& c : cases) {
        SCOPED_TRACE(c.method);
        device.Answer("BurnerSession.factory.create", DeviceReply::Result(9));
        device.Answer(c.sent, R"({"caps":{"n":5}})");
        device.ClearCalls();
        EXPECT_EQ(query(c.method.c_str()), QX_OK);
        EXPECT_EQ(Parse(buffer.c_str())["params"]["caps"]["n"].asInt(), 5);
        const int lists = c.method == "devVideoInput.getCaps" ? 0 : 1;  // the login has asked for that one
        EXPECT_EQ(device.CallCount(c.sent.substr(0, c.sent.find('.')) + ".listMethod"), lists);
        const DeviceCall asked = device.LastCall(c.sent);
        EXPECT_EQ(asked.params.isMember("channel"), c.asksChannel);
        EXPECT_EQ(asked.object != 0, !c.open.empty());
        if (c.open.empty()) continue;
        EXPECT_EQ(device.LastCall(c.open).params["channel"].asInt(), c.opensChannel ? 2 : 0);
        EXPECT_TRUE(device.WaitForCall(c.sent.substr(0, c.sent.find('.')) + ".destroy"));
    }
    EXPECT_EQ(query("alarm.getExAlarmBoxCaps", 10), QX_ERROR_BUFFER_TOO_SMALL);
    EXPECT_EQ(buffer[0], 0);
    device.Refuse("alarm.getExAlarmBoxCaps");
    EXPECT_EQ(query("alarm.getExAlarmBoxCaps"), QX_ERROR_ANSWER);
    device.Answer("alarm.factory.instance", DeviceReply::Result(0));
    EXPECT_EQ(query("alarm.getExAlarmBoxCaps"), QX_ERROR_FAILED);
    EXPECT_EQ(query("getCaps"), QX_ERROR_TYPE);
    EXPECT_EQ(query(".getCaps"), QX_ERROR_TYPE);
    device.ClearCalls();
    EXPECT_EQ(query(""), QX_ERROR_PARAMETER);
    EXPECT_EQ(query("alarm.getCaps", 0), QX_ERROR_PARAMETER);
    EXPECT_EQ(ErrorOf(QX_QueryNewSystemInfo(session, nullptr)), QX_ERROR_PARAMETER);
    EXPECT_EQ(device.Calls().size(), 0u);
}
