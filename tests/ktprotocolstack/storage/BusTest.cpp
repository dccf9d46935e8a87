/*
 * Checks the bus requests: line, schedule and plan data going out, and event notices coming in. A
 * notice packet is split into entries; the code of an entry selects a parser, and the decoded
 * record is kept behind an untyped pointer beside its code and size. The later tests call the
 * parsers and name converters directly to pin down time handling and unknown values. Several
 * objects are reused, so later packets also show what is cleared.
 */
#include "ktprotocolstack/storage/Bus.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(Bus, ComesBack)
{
    Echo::ExpectAll<BusLinePoint, BusHttpsServersParam, BusCheckLineResult, SubOilTankInfo, BusPassengerSubtotal,
                    BusConfirmEventParam, BusEventInfoParam>();
}

TEST(Bus, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqBusCheckLineInfo>, "bus.checkLine",
         R"({"lineInfo":{"LineID":"l","Designation":"d","Direction":"Around","SiteCount":4,"DirectionName":"n",)"
         R"("Version":"v"}})",
         R"({"checkResult":{"DeviceID":"d","LineID":"l","RecvStatus":"Updated"}})"},
    });
    CReqBusInstance instance;
    EXPECT_EQ(Sent(instance), "bus.factory.instance null");
    ExpectPlain<CReqBusDestroy>("bus.destroy null", QX_ERROR_ANSWER);
    ExpectPlain<CReqBusDetach>(R"(bus.detach { "proc" : 1 })", QX_ERROR_ANSWER);

    CReqBusConfirmEvent confirm;
    EXPECT_EQ(Parse(TextOf(confirm))["params"], Parse(R"({"event":[]})"));
    // The count is far beyond the fixed array, so the list must be cut to its 8 items instead of
    // reading past the end.
    confirm.in.dwCount = UINT32_MAX;
    confirm.in.stuItems[0] = {.emCode = "CurOil", .nUTC = 5};
    const Value sent = Parse(TextOf(confirm))["params"]["event"];
    EXPECT_EQ(sent.size(), 8u);
    EXPECT_EQ(sent[0], Parse(R"({"Code":"CurOil","UTC":5})"));
    CReqDispatchEventInfo event;
    event.in.nChannel = 2;
    EXPECT_EQ(Parse(TextOf(event))["params"]["EventInfo"]["Channel"].asInt(), 2);

    CReqBusDispatchLineInfo lines;
    EXPECT_EQ(Parse(TextOf(lines))["params"], Parse(R"({"LinesiteInfos":null})"));
    // Both counts exceed their arrays: 40 lines are cut to 32 and 70 points to 64.
    lines.in.dwLineNum = 40;
    lines.in.stuLines[0].dwPointNum = 70;
    lines.in.stuLines[0].emDirection = 7;
    const Value all = Parse(TextOf(lines))["params"]["LinesiteInfos"];
    EXPECT_EQ(all.size(), 32u);
    EXPECT_EQ(all[0]["GPSPoint"].size(), 64u);
    // The key in GPSPoint ends with a space, unlike the "Latitude" in PointArray, and trimming it
    // would change the packet.
    EXPECT_TRUE(all[0]["GPSPoint"][0].isMember("Latitude "));
    // Direction 7 has no name and is sent as "Unknown", while the untouched area type is sent as
    // "Enclosure".
    EXPECT_EQ(all[0]["Direction"].asString(), "Unknown");
    EXPECT_EQ(all[0]["AreaType"].asString(), "Enclosure");
    EXPECT_EQ(all[0]["InflexionInfos"]["PointArray"], Parse("[]"));
    // A line without points leaves the GPSPoint member out instead of sending an empty list.
    EXPECT_FALSE(all[1].isMember("GPSPoint"));
    CReqBusDispatchLineInfoEx more;
    EXPECT_EQ(Parse(TextOf(more))["params"], Parse(R"({"LinesiteInfos":null})"));
    more.in.stuLines.resize(2);
    BusLineInfo& second = more.in.stuLines[1];
    // External points replace the built-in ones from the front: {1,2} takes the place of {3,4},
    // and {5,6} remains because the count is 2 and only one external point exists.
    second.stuInflexion = {.dwPointNum = 2, .stuPoints = {{3, 4}, {5, 6}}, .externalPoints = {{1, 2}}};
    // This flag makes SiteName come from the long buffer, hence the "l" below.
    second.bUseLongSiteName = 1;
    second.szLongSiteName[0] = 'l';
    const Value line = Parse(TextOf(more))["params"]["LinesiteInfos"][1];
    EXPECT_EQ(line["TimeScheduleEx"].size(), 8u);
    EXPECT_EQ(line["TimeScheduleEx"][0].size(), 36u);
    EXPECT_EQ(line["TimeSchedule"][7][5].asString(), "0 00:00:00-00:00:00");
    EXPECT_EQ(line["InflexionInfos"]["PointArray"],
              Parse(R"([{"Longitude":1,"Latitude":2},{"Longitude":5,"Latitude":6}])"));
    EXPECT_EQ(line["SiteName"].asString(), "l");
    // The extended time schedule belongs to the Ex request; the plain one does not send it.
    EXPECT_FALSE(all[0].isMember("TimeScheduleEx"));
    CReqBusDispatchHttpsServers servers;
    EXPECT_EQ(Parse(TextOf(servers))["params"], Parse(R"({"Token":""})"));

    CReqBusScheduleInfo schedule;
    schedule.in.emDirection = -1;
    // The seventh value follows the seconds after a dot, so 12 is written as ".12", without
    // padding to three digits.
    schedule.in.stuStartTime = {2024, 5, 6, 7, 8, 9, 12};
    EXPECT_EQ(Parse(TextOf(schedule))["params"],
              Parse(R"({"LineID":"","Direction":"Unknown","StartTime":"2024-05-06 07:08:09.12"})"));
    CReqBusDispatchWorkPlan plan;
    // The plan is a single record here but travels as an array of one.
    plan.in.emState = 2;
    EXPECT_EQ(Parse(TextOf(plan))["params"]["plan"][0]["State"].asString(), "Closure");
    CReqBusPushWeatherForecast weather;
    weather.in.value.nLowTemperature = -5;
    EXPECT_EQ(Parse(TextOf(weather))["params"]["info"]["LowTemperature"].asInt(), -5);
}

TEST(Bus, Reports)
{
    const auto notify = [](const std::string& items) {
        return R"({"method":"client.notifyBusInfo","params":{"info":)" + items + "}}";
    };
    CReqBusAttach attach;
    attach.SetRequestInfo(RequestInfo{5, 3, 0});
    // The proc sent is 6 although RequestInfo starts with 5, so its values do not reach the packet
    // unchanged.
    EXPECT_EQ(Parse(TextOf(attach))["params"], Parse(R"({"proc":6,"event":["All"]})"));
    EXPECT_STREQ(attach.GetNotifyMethodName(), "client.notifyBusInfo");
    EXPECT_EQ(Receive(attach, R"({"result":false,"error":{"code":285409281}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    // Of the eight entries, the empty one and the one with code "x" are dropped, which leaves six
    // notices in the order sent. The indexes used below count only those kept.
    EXPECT_EQ(Receive(attach, notify(R"([{"Code":"curoil","Data":{"UTC":86400,"CurOil":5,"SubOilList":[{},{}]}},{},)"
                                     R"({"Code":"x"},{"Code":"PadShutdown","Data":{"DelayTime":4}},)"
                                     R"({"Code":"VehicleLiftAlarm","Action":"Stop","Data":{"EventConfirm":1}},)"
                                     R"({"Code":"AddOil","Action":"Stop","Data":{"DataType":"Realtime"}},)"
                                     R"({"Code":"PassengerCardCheck"},{"Code":"BusImportSite","Data":)"
                                     R"({"ImportTime":"2024-5-6 7:8:9","LineDirection":"disperse"}}])")),
              0);
    EXPECT_EQ(attach.GetResultState(), 2);
    ASSERT_EQ(attach.out.notices.size(), 6u);
    // The record is untyped and owned by its notice. The cast must match the code at that index,
    // and the pointer is good only until the notices are replaced.
    const auto record = [&](size_t i) { return attach.out.notices[i].record.get(); };
    // Codes are matched without regard to case: "curoil" is found as 7.
    EXPECT_EQ(attach.out.notices[0].code, 7u);
    EXPECT_EQ(attach.out.notices[0].recordSize, sizeof(CurOilInfo));
    const auto& oil = *static_cast<CurOilInfo*>(record(0));
    EXPECT_EQ(oil.dwSize, sizeof oil);
    EXPECT_EQ(oil.dwCurOil, 5u);
    EXPECT_EQ(oil.dwSubOilNum, 2u);
    // 86400 seconds is exactly one day after 1 January 1970, hence day 2.
    EXPECT_EQ(oil.stuTime.nDay, 2);
    EXPECT_EQ(oil.nUTC, 86400);
    EXPECT_EQ(static_cast<PadShutdownInfo*>(record(1))->stuTime.nYear, 1970);
    EXPECT_EQ(static_cast<VehicleBodyAlarmInfo*>(record(2))->bStopped, 1);
    // The number 1 is not taken as true for EventConfirm, which stays 0. The stopped flag comes
    // from the action "Stop".
    EXPECT_EQ(static_cast<VehicleBodyAlarmInfo*>(record(2))->bEventConfirm, 0);
    EXPECT_EQ(static_cast<AddOilInfo*>(record(3))->emAction, 2);
    EXPECT_EQ(static_cast<AddOilInfo*>(record(3))->emDataType, 1);
    EXPECT_STREQ(static_cast<PassengerCardCheckInfo*>(record(4))->szMac, "0000");
    // Times written without leading zeros are accepted: "7:8:9" gives minute 8.
    EXPECT_EQ(static_cast<BusImportSiteInfo*>(record(5))->stuTime.nMinute, 8);
    EXPECT_EQ(static_cast<BusImportSiteInfo*>(record(5))->emLineDirection, 4);
    // An object in place of the list is no error, but it clears the notices of the previous
    // packet.
    EXPECT_EQ(Receive(attach, notify("{}")), 0);
    EXPECT_TRUE(attach.out.notices.empty());
    EXPECT_NE(Receive(attach, R"({"method":"client.notifyBusInfos"})"), 0);

    // Every notice has its record, whatever the device sends.
    for (int32_t code = 1; code < int32_t(std::size(kBusNotifyCodes)); ++code) {
        EXPECT_TRUE(DecodeBusNotice(code, Parse(R"({"UTC":"x","GPS":5,"Time":[]})"), "")) << code;
    }
    // 22 lies past the table and gives no record.
    EXPECT_FALSE(DecodeBusNotice(22, Value(), ""));
    ExpectSturdy<CReqBusAttach>(notify(R"([{"Code":"CurOil","Action":"Stop","Data":{"UTC":5,"SubOilList":[{}]}}])"));
}

TEST(Bus, ConvertsNames)
{
    uint32_t code = 0;
    EXPECT_FALSE(ParseBusNotifyCode(nullptr, &code));
    EXPECT_TRUE(ParseBusNotifyCode("addoil", &code));
    // Holds three letters and the terminator, so "AddOil" is cut to "Add". An unknown code then
    // writes an empty string over it.
    char text[4];
    GetBusNotifyCodeText(int32_t(code), text, sizeof text);
    EXPECT_STREQ(text, "Add");
    GetBusNotifyCodeText(22, text, sizeof text);
    EXPECT_STREQ(text, "");
    EXPECT_STREQ(GetBusLineDirectionText(7), "Unknown");
    EXPECT_EQ(ParseBusLineDirection("disperse"), 4);
    // Only names are understood: 4 is the number of "disperse", yet passing it as a number gives
    // 0.
    EXPECT_EQ(ParseBusLineDirection(4), 0);
    EXPECT_EQ(ParseBusAbnormalType("help"), 20);
    EXPECT_EQ(ParseBusSiteState("legal"), 2);
    EXPECT_EQ(ParseBusSiteReportType("gps"), 2);
    EXPECT_EQ(ParseDriverCheckType("signout"), 2);
    EXPECT_EQ(ParseDriverCheckMethod("pos"), 1);
}

// Runs one parser on a zeroed record, taking the record type from the parser's signature. A failed
// parse is reported but does not end the test, and the record is returned anyway.
template <class T>
static T Parsed(bool (*parse)(const Value&, T*), const char* data)
{
    T record{};
    EXPECT_TRUE(parse(Parse(data), &record));
    return record;
}

TEST(Bus, ReadsTimes)
{
    // One day before 1970 is 31 December 1969. Both keys are present because the mileage record
    // takes its start time from StartUTC.
    const char* before = R"({"UTC":-86400,"StartUTC":-86400})";
    EXPECT_EQ(Parsed(ParseBusImportSite, before).stuTime.nYear, 1969);
    EXPECT_EQ(Parsed(ParseBusExportSite, before).stuTime.nYear, 1969);
    EXPECT_EQ(Parsed(ParseBusAbnormal, before).stuTime.nYear, 1969);
    EXPECT_EQ(Parsed(ParseVehicleDoorOpen, before).stuTime.nYear, 1969);
    EXPECT_EQ(Parsed(ParseCurOil, before).stuTime.nYear, 1969);
    EXPECT_EQ(Parsed(ParseLowOil, before).stuTime.nYear, 1969);
    EXPECT_EQ(Parsed(ParsePassengerCardCheck, before).stuTime.nYear, 1969);
    EXPECT_EQ(Parsed(ParseTiredDriveCheck, before).stuTime.nYear, 1969);
    EXPECT_EQ(Parsed(ParseStealOil, before).stuTime.nYear, 1969);
    EXPECT_EQ(Parsed(ParseCurMileage, before).stuStartTime.nDay, 31);

    // 4000000000 exceeds the signed 32-bit maximum of 2147483647 and falls in 2096. Together with
    // the negative time above it rules out both 32-bit types for these seconds.
    const char* late = R"({"UTC":4000000000,"StartUTC":4000000000,"Time":4000000000})";
    EXPECT_EQ(Parsed(ParseCurOil, late).stuTime.nYear, 2096);
    EXPECT_EQ(Parsed(ParseCurMileage, late).stuStartTime.nYear, 2096);
    EXPECT_EQ(Parsed(ParseBusAbnormal, late).stuTime.nYear, 2096);
    EXPECT_EQ(Parsed(ParseBusDriverCheck, late).stuTime.nYear, 2096);
    EXPECT_EQ(Parsed(ParseDriveAfterWork, late).stuTime.nYear, 2096);
    EXPECT_EQ(Parsed(ParseCircuitShift, late).stuTime.nYear, 2096);
    EXPECT_EQ(Parsed(ParseRouteOverTime, late).stuTime.nYear, 2096);
    EXPECT_EQ(Parsed(ParseVehicleBodyAlarm, late).stuTime.nYear, 2096);
    EXPECT_EQ(Parsed(ParseFirePressureAlarm, late).stuTime.nYear, 2096);
    EXPECT_EQ(Parsed(ParseAddOil, late).stuTime.nYear, 2096);

    // Missing seconds become 0: 7 * 10000 + 8 * 100 + 0 = 70800.
    const QX_DateTimeEx cut = Parsed(ParseVehicleStandingOverTime, R"({"Time":"2024-05-06 07:08"})").stuTime;
    EXPECT_EQ(cut.nHour * 10000 + cut.nMinute * 100 + cut.nSecond, 70800);
    // When both are given, UTC wins over ImportTime, so the result is five seconds into 1970.
    const QX_DateTimeEx both = Parsed(ParseBusImportSite, R"({"ImportTime":"2024-05-06 07:08:09","UTC":5})").stuTime;
    const QX_DateTimeEx expected{1970, 1, 1, 0, 0, 5};
    // Comparing bytes also requires the members not listed in expected to be zero, so nothing of
    // the text time may linger.
    EXPECT_EQ(std::memcmp(&both, &expected, sizeof both), 0);
}

TEST(Bus, CopiesBetweenVersions)
{
    ExpectCopies(CopyBusConfirmEventItem, CopyBusConfirmEventParam, CopyBusCheckLineParam, CopyBusCheckLineResult,
                 CopyBusLineInfo, CopyBusDispatchLineParam, CopyBusDispatchLineExParam, CopyBusScheduleParam,
                 CopyBusWorkPlanParam, CopyBusWorkPlanRecord);
}
