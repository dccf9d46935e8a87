#include "ktprotocolstack/system/Log.h"

#include "ktprotocolstack/system/LogOnlineBackup.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(CatalogueLog, SendsAndReads)
{
    Echo::ExpectAll<LogItem, LogFindParam, LogClearAuth, ThermLogSeekParam, ThermLogItem, LogOnlineBackupItem>();
    const char* items = R"({"items":[{"Time":"2024-02-03 04:05:06","User":"u","Type":"t","Detail":{"a":[1]},)"
                        R"("TimeRealUTC":"2024-02-03T04:05:06Z"},{"Detail":"abc"}]})";
    ExpectRequests({
        {Try<CReqLogInstance>, "log.factory.instance"},
        {Try<CReqLogGetCount>, "log.getCount", R"({"token":5})", R"({"count":9})"},
        {Try<CReqQueryLog>, "log.doFind", R"({"token":5,"count":9})", items},
        {Try<CReqQueryLogStop>, "log.stopFind", R"({"token":5})"},
        {Try<CReqLogClear>, "log.clear"},
        {Try<CReqLogDestroy>, "log.destroy"},
        {Try<CReqThermLogInstance>, "log.factory.instance", R"({"type":"ThermoLog"})"},
        {Try<CReqThermLogCount>, "log.getCount", R"({"token":5})", R"({"count":9})"},
        {Try<CReqDoSeekFindThermLog>, "log.doSeekFind", R"({"token":5,"count":9,"offset":-1})",
         R"({"items":[{"Type":"Ptz","Detail":"abc"}]})"},
        {Try<CReqLogOnlineBackUpCaps>, "LogOnlineBackup.getCaps", "null", R"({"SupportLogOnlineBackup":true})"},
    });
    CReqQueryLog find;
    find.in.nCount = 2;
    EXPECT_EQ(Receive(find, std::string(R"({"result":true,"params":)") + items + "}"), 0);
    EXPECT_STREQ(find.out.items[1].stuDetail.szDetail, "\"abc\"\n");
    EXPECT_EQ(Receive(find, R"({"result":true,"params":{}})"), 0);
    EXPECT_TRUE(find.out.items.empty());
    ExpectPacks(PackLogClearAuth, R"({"authN":{"mode":"pwd","password":"p"}})");
    EXPECT_EQ(Receive(find, R"({"result":true,"params":{"items":5}})"), QX_ERROR_ANSWER);
    ThermLogItem item;
    Read(Parse(R"({"Type":"Humidity"})"), item);
    EXPECT_EQ(item.emType, -1);
    EXPECT_STREQ(ConvertLogTypeToString(5), "All");
    EXPECT_STREQ(ConvertLogTypeToString(7), "Log.Clear");
    EXPECT_STREQ(ConvertLogTypeToString(9), "All");
}

TEST(CatalogueLog, SearchesByACondition)
{
    const auto sent = [](auto fill) {
        CReqQueryLogStart request;
        strcpy(request.in.szType, "all");
        fill(request.in);
        return Parse(TextOf(request))["params"]["condition"].toCompactString();
    };
    const auto text = [](const char* json) { return Parse(json).toCompactString(); };
    const DateTime time{2024, 2, 3, 4, 5, 6};
    EXPECT_EQ(sent([](auto&) {}), text(R"({"Translate":true})"));
    EXPECT_EQ(sent([](auto& in) { in.szType[0] = 0; }), text(R"({"Translate":true})"));
    EXPECT_EQ(sent([&](auto& in) { in.stuStartTime = time; }),
              text(R"({"Translate":true,"StartTime":"2024-02-03 04:05:06"})"));
    EXPECT_EQ(sent([&](auto& in) {
                  in.stuStartTime = in.stuEndTime = time;
                  in.nStartNo = 3;
                  in.emOrder = 3;
                  strcpy(in.szType, "System");
              }),
              text(R"({"Translate":true,"StartTime":"2024-02-03 04:05:06","EndTime":"2024-02-03 04:05:06",
                       "StartNo":3,"Order":"","Types":["System"]})"));
    EXPECT_EQ(sent([&](auto& in) {
                  in.bUseRealUTC = 1;
                  in.stuStartTimeRealUTC = in.stuEndTimeRealUTC = time;
                  strcpy(in.szType, "System");
                  in.bUseTypeList = 1;
                  in.nTypeCount = 2;
                  strcpy(in.szTypes[0], "Config");
                  strcpy(in.szTypes[1], "Storage");
              }),
              text(R"({"Translate":true,"StartTimeRealUTC":"2024-02-03T04:05:06Z",
                       "EndTimeRealUTC":"2024-02-03T04:05:06Z","Types":["Config","Storage"]})"));

    CReqStartFindThermLog therm;
    EXPECT_EQ(Sent(therm), "log.startFind null");
    therm.in.emType = 3;
    EXPECT_EQ(Sent(therm), R"(log.startFind { "condition" : { "Types" : [ "Ptz" ] } })");
    therm.in = {.stuEndTime = time};
    EXPECT_EQ(Sent(therm), R"(log.startFind { "condition" : { "EndTime" : "2024-02-03 04:05:06" } })");
}

TEST(LogOnlineBackup, SendsNewEntries)
{
    CReqAttachLogOnlineBackUp attach;
    attach.in.emType = 5;
    attach.in.nLevel = -1;
    EXPECT_EQ(Sent(attach), R"(LogOnlineBackup.attach { "Filter" : { "Type" : "All" } })");
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":17}})"), 0);
    EXPECT_EQ(attach.out.value, 17u);
    CReqDetachOnlineBackUp detach;
    detach.in.stuFilter = {0, 7, 2};
    detach.in.nSID = 17;
    EXPECT_EQ(Sent(detach),
              R"(LogOnlineBackup.detach { "Filter" : { "Level" : 2, "Type" : "Log.Clear" }, "SID" : 17 })");

    CReqLogOnlineBackUpNotify notify;
    const auto notice = [&](const std::string& method, const std::string& info) {
        return Receive(notify, R"({"method":")" + method + R"(","params":{"Info":)" + info + "}}");
    };
    const std::string method = notify.GetMethod();
    EXPECT_EQ(notice(method, R"([{"Type":"ClearLog","Time":2208988800},{"Type":"Log.Clear","Detail":[1]}])"), 0);
    ASSERT_EQ(notify.out.value.size(), 2u);
    EXPECT_EQ(notify.out.value[0].emType, 7);
    EXPECT_EQ(notify.out.value[0].stuTime, (DateTime{2040, 1, 1, 0, 0, 0}));
    EXPECT_EQ(notify.out.value[1].emType, 0);
    EXPECT_STREQ(notify.out.value[1].szDetail, "[ 1 ]\n");
    EXPECT_EQ(notice(method + "s", "[]"), QX_ERROR_ANSWER);
    EXPECT_EQ(notice(method, "null"), QX_ERROR_ANSWER);
    EXPECT_EQ(notice(method, "[]"), 0);
    EXPECT_TRUE(notify.out.value.empty());
}
