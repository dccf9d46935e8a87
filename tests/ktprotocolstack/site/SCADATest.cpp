/*
 * Checks the SCADA requests in both directions: the JSON each one sends, and the record it fills
 * from an answer or a notice. Tables of rows cover the ordinary exchanges, and separate tests then
 * keep one request alive over several answers, because what an earlier answer left in `out`
 * decides what the next one may add, replace or clear. Notices go through the same Receive call as
 * answers and are told apart by their "method". The last test covers the versioned copies, where a
 * record's own size says how much of it is there.
 */
#include "ktprotocolstack/site/SCADA.h"

#include "ktprotocolstack/site/SCADADevices.h"
#include "ktprotocolstack/site/SCADANotices.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::site;

TEST(SCADA, ComesBack)
{
    Echo::ExpectAll<SCADAPointListParam, SCADAPointListInfo, SCADAInfoParam, SCADAInfoResult, SCADAGetByIdParam,
                    SCADAPointValue, SCADAFindParam, SCADAStartFindInfo, SCADAPageParam, SCADAFoundPoint,
                    SCADAThresholdParam, SCADAThresholdInfo, SCADASetPointInfo, SCADASetResult, SCADACapsParam,
                    SCADACapsInfo, SCADADeviceInfo, SCADADeviceStatusInfo, SCADAAttributeParam, SCADAAttributeInfo,
                    SCADAPointInfoAttachParam, SCADAPointInfoList, SCADAAlarmNotifyInfo, SCADADataNotifyInfo>();
}

TEST(SCADA, SendsAndReads)
{
    // A row names the request, its method, the params it sends and the answer it reads. A further
    // string is given where the record, written out again, differs from the answer. In
    // "SCADA.get", "yc" comes back as "YC", the whole number 5 as 5.0, and a Status of 7 as null
    // while 3 stays. In "SCADA.doFind" the same Status of 7 is kept, yet "yc" becomes an empty
    // Type, so type names are matched by case there and not in "SCADA.get".
    ExpectRequests({
        {Try<CReqSCADAGetPointList>, "SCADA.getPointList", R"({"type":"t"})",
         R"({"info":[{"Index":[1,2],"Path":"p"}]})"},
        {Try<CReqSCADAGetInfo>, "SCADA.getInfo", R"({"type":"YX"})",
         R"({"info":[{"DevName":"d","YX":[1,0],"YC":[2.5]}]})"},
        {Try<CReqSCADAGetInfo>, "SCADA.getInfo", R"({"type":null})", "{}"},
        {Try<CReqSCADAGetByID>, "SCADA.get", R"({"condition":{"DeviceId":"d","ID":["a","b"],"IsHandle":true}})",
         R"({"info":[{"Type":"yc","MeasuredVal":2.5,"Status":7},{"Type":"YX","MeasuredVal":5,"Status":3}]})",
         R"({"info":[{"Type":"YC","MeasuredVal":2.5,"Status":null},{"Type":"YX","MeasuredVal":5.0,"Status":3}]})"},
        {Try<CReqStartFindSCADA>, "SCADA.startFind",
         R"({"condition":{"StartTime":"2023-01-02 03:04:05","EndTime":null,"DeviceId":"d","ID":"i","IDs":["a"]}})",
         R"({"token":3,"totalCount":9})"},
        {Try<CReqDoFindSCADA>, "SCADA.doFind", R"({"count":10,"token":3,"beginNumber":0})",
         R"({"found":10,"info":[{"Type":"YC","MeasuredVal":1.5,"Status":7},{"Type":"yc"}]})",
         R"({"found":10,"info":[{"Type":"YC","MeasuredVal":1.5,"Status":7},{"Type":""}]})"},
        {Try<CReqStopFindSCADA>, "SCADA.stopFind", R"({"token":3})"},
        {Try<CReqSCADAGetThreshold>, "SCADA.getThreshold", R"({"condition":{"DeviceId":"d","ID":["a"]}})",
         R"({"info":[{"ID":"a","Threshold":1.5,"Status":2}]})"},
        {Try<CReqSCADASetThreshold>, "SCADA.setThreshold",
         R"({"DeviceId":"d","points":[{"ID":"a","Threshold":1.5,"AbsoluteVal":2.5,"RelativeVal":3.5,"Status":1}]})",
         R"({"state":{"Success":["a"],"Fail":["b","c"]}})"},
        {Try<CReqSCADASetByID>, "SCADA.set",
         R"({"DeviceId":"d","points":[{"ID":"a","Type":"YT","SetupVal":1.5},{"ID":"b","Type":"YK","SetupVal":2},
             {"ID":"c","Type":"YC","SetupVal":null}]})",
         R"({"state":{"Success":["a"]}})"},
        {Try<CReqSCADAGetCaps>, "SCADA.getCaps", R"({"name":"DevInfo"})",
         R"({"caps":{"DevInfo":[{"DevType":"t","DevName":["a","b"]}]}})"},
        {Try<CReqSCADAGetCaps>, "SCADA.getCaps", "null", "{}"},
        {Try<CReqSCADAGetDeviceList>, "SCADA.getDeviceList", "null", R"({"devices":[null,{"DeviceId":"d","Slot":3}]})",
         R"({"devices":[{"DeviceId":"d","Slot":3}]})"},
        {Try<CReqSCADAGetDeviceStatus>, "SCADA.getDeviceStatus", "null",
         R"({"status":[{"DevType":"UPS","DevInfo":[{"DevStatus":3}]},{"DevType":"SolarPower"}]})"},
        {Try<CReqSCADAAlarmAttach>, "SCADA.alarmAttach", R"({"proc":0})"},
        {Try<CReqSCADAAlarmDetach>, "SCADA.alarmDetach", R"({"proc":0})"},
        {Try<CDetachSCADAData>, "SCADA.detachData", R"({"SID":3})"},
    });
    // A point list must be a list: a number in its place, or params that are null, makes Receive
    // return an error instead of an empty result.
    for (const char* params : {R"({"info":5})", "null"}) {
        CReqSCADAGetPointList points;
        EXPECT_NE(Receive(points, R"({"result":true,"params":)" + std::string(params) + "}"), 0);
    }
    // A page that says how many it found but brings no "info" is refused too.
    CReqDoFindSCADA find;
    EXPECT_NE(Receive(find, R"({"result":true,"params":{"found":3}})"), 0);
    CReqSCADAGetByID whole;  // a whole number is a value of telemetry too
    EXPECT_EQ(Receive(whole, R"({"result":true,"params":{"info":[{"Type":"YC","MeasuredVal":5}]}})"), 0);
    EXPECT_EQ(whole.out.points.at(0).fMeasuredVal, 5);
}

TEST(SCADA, FillsTheCallersAttributes)
{
    CReqSCADAGetAttributeInfo request;
    // One element more than the capacity of 2 set below, so that a write past the capacity shows
    // up in the third.
    const auto attributes = std::make_unique<SCADAAttributeInfo[]>(3);
    const std::string answer = R"({"result":true,"params":{"info":[{"Type":"YK","DisplayOptions":2},{"Status":7},
                                   {"Unit":"V"},{},{}]}})";
    request.out.pstuAttributes = attributes.get();
    // A negative capacity counts as none: the answer is still accepted, and the count returned is
    // 0, not -1.
    request.out.nMaxCount = -1;
    EXPECT_EQ(Receive(request, answer), 0);
    EXPECT_EQ(request.out.nRetCount, 0);
    request.out.nMaxCount = 2;
    EXPECT_EQ(Receive(request, answer), 0);
    EXPECT_EQ(request.out.nRetCount, 2);
    EXPECT_EQ(attributes[0].nType, kSCADATelecontrol);
    // DisplayOptions is read bit by bit: 2 is binary 10, so flag 0 is off and flag 1 is on.
    EXPECT_FALSE(attributes[0].bDisplayFlag0);
    EXPECT_TRUE(attributes[0].bDisplayFlag1);
    // The Status of 7 has no counterpart here and is stored as -1, unlike in a found point, which
    // keeps its 7.
    EXPECT_EQ(attributes[1].nStatus, -1);
    // The third entry of the answer has the unit "V"; an empty string shows that reading stopped
    // at the capacity.
    EXPECT_STREQ(attributes[2].szUnit, "");
    // Only the count is set, with no IDs behind it. The condition then goes out without an "ID"
    // member.
    request.in.nIDCount = 1;
    EXPECT_EQ(Sent(request), R"(SCADA.getAttribute { "condition" : { "DeviceId" : "" } })");
}

TEST(SCADA, ReportsPointsAlarmsAndData)
{
    CReqSCADAPointInfoAttach points;
    points.in.nType = kSCADATeleadjust;
    // The "proc" of 2 expected below is the second of these numbers. The text sent carries no
    // "object" member.
    points.SetRequestInfo({1, 2, 3});
    EXPECT_FALSE(Parse(TextOf(points)).isMember("object"));
    // A refusal with an error code gives QX_ERROR_ANSWER. The same request is used again
    // afterwards, so a refusal must not spoil it for sending or for later notices.
    EXPECT_EQ(Receive(points, R"({"result":false,"error":{"code":268894210}})"), QX_ERROR_ANSWER);
    // The type set above has no name of its own in this request and goes out as "UNKOWN". That
    // spelling is part of the message and must stay as it is.
    EXPECT_EQ(Sent(points), R"(SCADA.attach { "proc" : 2, "type" : "UNKOWN" })");
    // "value" and "Value" are two members that differ in case. The YC point has both and takes
    // 12.75 from "Value" into fValue; the YX point takes 1 from "value" into nValue.
    EXPECT_EQ(Receive(points, R"({"method":"client.notifyPointInfo","params":{"info":[
                      {"Type":"YC","value":1,"Value":12.75},{"Type":"YX","value":1}]}})"),
              0);
    EXPECT_EQ(points.out.stuPoints[0].fValue, 12.75f);
    EXPECT_EQ(points.out.stuPoints[1].nValue, 1);

    CReqSCADAAlarmNotify alarms;
    Value many;
    many["method"] = "client.notifyAlarmInfo";
    // Each alarm carries its own index as its value, so that the last one, 299, proves that all
    // 300 were kept in order.
    for (int i = 0; i < 300; ++i) many["params"]["info"][i]["EventValue"] = i;
    EXPECT_EQ(Receive(alarms, many.toCompactString()), 0);
    EXPECT_EQ(alarms.out.nCount, 300);
    EXPECT_EQ(alarms.out.stuAlarmExt.at(299).fEventValue, 299);
    EXPECT_NE(Receive(alarms, R"({"method":"client.notifyAlarmInfo","params":{"info":5}})"), 0);

    CAttachSCADAData data;
    EXPECT_EQ(Receive(data, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(data.GetSID(), 7u);
    // The list is called "Info" here, with a capital, and its Time counts seconds from 1970, so 0
    // falls in that year.
    EXPECT_EQ(Receive(data, R"({"method":"client.notifyData","params":{"SID":7,"Info":[{"Time":0,"Unit":"V"}]}})"), 0);
    EXPECT_EQ(data.out.stuItems[0].stuTime.nYear, 1970);
}

TEST(SCADA, AddsOnlyThePagesOfASearch)
{
    // Forty characters, to see that an ID keeps its full length both in the thresholds and in the
    // list of failures.
    const std::string id(40, 'f');
    const std::string answer = R"({"result":true,"params":{"found":1,"info":[{"ID":")" + id +
                               R"(","Status":3.0}],"state":{"Success":["a"],"Fail":[")" + id + R"("]}}})";
    CReqSCADAGetByID values;
    CReqSCADAGetThreshold thresholds;
    CReqSCADASetByID set;
    // One answer suits all three requests, as each picks out its own members. Receiving it twice
    // must replace the first result: one entry in each list makes 3, whereas appending would make
    // 6.
    for (IPDU* request : std::initializer_list<IPDU*>{&values, &thresholds, &set}) {
        EXPECT_EQ(Receive(*request, answer), 0);
        EXPECT_EQ(Receive(*request, answer), 0);
    }
    ASSERT_EQ(values.out.points.size() + thresholds.out.points.size() + set.out.succeeded.size(), 3u);
    // The answer says 3.0; a number with a fraction of zero is taken as a whole status.
    EXPECT_EQ(values.out.points[0].nStatus, 3);
    EXPECT_EQ(thresholds.out.points[0].szID, id);
    EXPECT_EQ(set.out.failed, std::vector{id});

    CReqDoFindSCADA find;
    // Begin number 0 starts the search anew, and a later one adds to the records. With one record
    // to a page the size goes 1, 1, 2. The request is packed before each answer, as it would be
    // when sent.
    for (const int begin : {0, 0, 1}) {
        find.in.nBeginNumber = begin;
        TextOf(find);
        EXPECT_EQ(Receive(find, answer), 0);
    }
    EXPECT_EQ(find.out.records.size(), 2u);

    CReqStartFindSCADA start;
    // The answer is refused, but its token is read all the same.
    EXPECT_NE(Receive(start, R"({"result":false,"params":{"token":4}})"), 0);
    EXPECT_EQ(start.out.nToken, 4);
    CReqStopFindSCADA stop;
    // A request without a token set sends -1.
    EXPECT_EQ(Sent(stop), R"(SCADA.stopFind { "token" : -1 })");
}

TEST(SCADA, CopiesItsRecords)
{
    ExpectCopies(CopySCADAPointListParam, CopySCADAPointPathInfo, CopySCADAPointListInfo, CopySCADAInfoParam,
                 CopySCADADeviceValuesInfo, CopySCADAInfoResult, CopySCADAGetByIdParam, CopySCADAPointValue,
                 CopySCADAFindParam, CopySCADAThresholdParam, CopySCADAThresholdInfo, CopySCADASetPointInfo,
                 CopySCADASetThresholdParam, CopySCADASetThresholdResult, CopySCADASetByIdParam, CopySCADASetByIdResult,
                 CopySCADAListOutput, CopySCADAFindPointValue, CopySCADAFindOutput, CopySCADADoFindParam,
                 CopySCADAStartFindResult, CopySCADACapsParam, CopySCADADeviceTypeCaps, CopySCADACapsInfo,
                 CopySCADAPointListPair, CopySCADAInfoPair, CopySCADACapsPair, CopyServiceAttachParam);

    // An older question is shorter, and its answer lies that much further in front.
    const auto from = MakeRecord<SCADACapsPair>(), older = MakeRecord<SCADACapsPair>(),
               to = MakeRecord<SCADACapsPair>();
    from->stuParam.nName = "All";
    from->stuResult.stuDevTypes[15].nDevNameCount = 3;
    // The question now claims 4 bytes, too few to hold a name. With 4 more bytes in front of it,
    // the answer has to begin at byte 8.
    older->stuParam.dwSize = 4;
    // The old and new places of the answer overlap, so memmove is needed rather than memcpy.
    std::memmove(reinterpret_cast<char*>(older.get()) + 8, &older->stuResult, sizeof older->stuResult);
    // The first copy writes into the shorter layout and the second reads from it. The name is lost
    // on the way, as the short question has no room for it, while the count in the last device
    // type arrives only if both copies find the answer at its moved place.
    CopySCADACapsPair(from.get(), older.get());
    CopySCADACapsPair(older.get(), to.get());
    EXPECT_EQ(to->stuParam.nName, 0);
    EXPECT_EQ(to->stuResult.stuDevTypes[15].nDevNameCount, 3);
}
