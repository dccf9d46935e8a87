/*
 * Checks the messages that read, set and follow the properties of connected devices, call their
 * services and manage their rules. Properties arrive as JSON of differing types and are held as
 * typed records, so many cases test how a type is chosen and where a list or name is cut. The
 * services share one template, Serves, which writes the parameters again from the record and then
 * tries good, refused and malformed answers. The last two tests read, change one value and send
 * again, and demand that everything else stays the same, including what the records cannot
 * express.
 */
#include <cstring>

#include "ktprotocolstack/traffic/ThingsService.h"

#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::traffic;
using Type = ThingsValueType;

TEST(Things, TellTheirProperties)
{
    // The text serves both as the answer to Things.get and as the parameters of Things.set, so the
    // two must have the same shape. 4294967301 is 2^32 + 5 and would become 5 if it were cut to 32
    // bits.
    const char* const values =
        R"({"ProductID":"p","DeviceID":"d","Properties":[{"a":4294967301},{"b":true},{"c":"text"},{"d":[1,2,3]}]})";
    ExpectRequests({
        {Try<CReqThignsGetConfig>, "Things.get", R"({"ProductID":"p","DeviceID":"d","Properties":["a","b"]})", values},
        {Try<CReqThignsSetConfig>, "Things.set", values},
        {Try<CReqThignsGetDevCaps>, "Things.getDevCaps", R"({"DeviceID":"d"})", R"({"Caps":["a",true]})",
         R"({"Caps":["a",""]})"},
        {Try<CReqThignsGetDevList>, "Things.getDevlist", "null", R"({"Devlist":[{"DevID":"d","DevClass":"c"}]})"},
        {Try<CReqThignsGetNetState>, "Things.getNetState", "null", R"({"Info":{"ConnectState":2}})",
         R"({"Info":{"ConnectState":null}})"},
        {Try<CReqThignsDetach>, "Things.detach", R"({"SID":-5})"},
        {Try<CReqThingsHistoryDataStart>, "Things.startHistoryData", R"({"Topics":["a"]})", R"({"Token":3,"Count":4})"},
        {Try<CReqThingsHistoryDataDoFind>, "Things.doHistoryData", R"({"Token":3,"Offset":1,"Count":2})",
         R"({"Data":[{"EventID":"e","EventTime":"2024-05-07 08:09:10.5","Order":3,"Data":"{\"a\":1,\"b\":[2]}"}]})",
         R"({"Data":[{"EventID":"e","Order":3}]})"},
        {Try<CReqThingsHistoryDataStop>, "Things.stopHistoryData", R"({"Token":3})"},
    });

    CReqThignsGetConfig get;
    // One number and 199 more make 200, which is above both list limits tested here: 128 for a
    // property that is read directly and 64 for one in a history record.
    std::string many = "1";
    for (int i = 0; i < 199; ++i) many += ",1";
    // One answer with four limits: a fraction, a list that mixes whole and decimal numbers, a list
    // that is too long, and a name of 70 characters that is cut to 63.
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"Properties":[{"a":1.5},{"b":[1,2.5]},{"c":[)" + many +
                               R"(]},{")" + std::string(70, 'x') + R"(":1}]}})"),
              0);
    ASSERT_EQ(get.out.properties.size(), 4u);
    EXPECT_EQ(get.out.properties[0].type, Type::Decimal);
    EXPECT_STREQ(get.out.properties[0].value, "1.5");
    // A single decimal number makes the whole list decimal, so the leading 1 is stored as a
    // decimal as well.
    EXPECT_EQ(get.out.properties[1].type, Type::Decimals);
    EXPECT_EQ(get.out.properties[1].decimals[1], 2.5);
    EXPECT_EQ(get.out.properties[2].itemCount, 128);
    EXPECT_STREQ(get.out.properties[3].name, std::string(63, 'x').c_str());

    CReqThignsSetConfig set;
    set.in.properties.resize(1);
    set.in.properties[0].type = Type::Boolean;
    // "TRUE" in capitals is not accepted as a boolean. No request is produced at all, since
    // sending some other value could switch a device.
    std::snprintf(set.in.properties[0].value, 8, "TRUE");
    EXPECT_EQ(TextOf(set), "");
    set.in.properties[0].type = Type::Integers;
    // The count comes from the caller and is larger than the array. It has to be limited to 128
    // before the items are read.
    set.in.properties[0].itemCount = 1000;
    EXPECT_EQ(Parse(TextOf(set))["params"]["Properties"][0][""].size(), 128u);
    // A property of type Other that has no original JSON keeps its place as null, while the
    // default one at the end is not written. Three properties therefore give two entries.
    set.in.properties[0].type = Type::Other;
    set.in.properties.resize(3);
    set.in.properties[1] = {{"a", "5", Type::Integer, 0}, {}};
    EXPECT_EQ(Sent(set), R"(Things.set { "DeviceID" : "", "ProductID" : "", "Properties" : [ null, { "a" : 5 } ] })");

    CReqThingsHistoryDataDoFind history;
    // The second record has no "Data", which makes the answer an error. Both records can still be
    // read afterwards, so the caller does not lose what did arrive. A missing EventID alone is no
    // error, as the last history answer in this test shows.
    EXPECT_NE(Receive(history, R"({"result":true,"params":{"Data":[{"Data":"{\"a\":1}"},{"EventID":"x"}]}})"), 0);
    ASSERT_EQ(history.out.records.size(), 2u);
    EXPECT_STREQ(history.out.records[1].eventID, "x");
    EXPECT_STREQ(history.out.records[0].properties[0].value, "1");
    CReqThingsHistoryDataStart start;
    EXPECT_EQ(Sent(start), R"(Things.startHistoryData { "Topics" : [  ] })");
    // At most 64 topics are sent, however many are given.
    start.in.topics.resize(100);
    EXPECT_EQ(SentParams(start)["Topics"].size(), 64u);

    EXPECT_EQ(Receive(history, R"({"result":true,"params":{"Data":[{"Data":"{\"a\":[)" + many + R"(]}"}]}})"), 0);
    EXPECT_EQ(history.out.records.at(0).properties.at(0).itemCount, 64);
    CReqThignsGetDevCaps caps;
    CReqThignsGetDevList devices;
    // A text or an object in place of the expected list is an error and does not count as an empty
    // list.
    EXPECT_NE(Receive(caps, R"({"result":true,"params":{"Caps":"a"}})"), 0);
    EXPECT_NE(Receive(devices, R"({"result":true,"params":{"Devlist":{}}})"), 0);
}

TEST(Things, TellWhatChanges)
{
    CReqThignsAttach attach;
    // One topic is given as text and sent as a list with one entry. In the notification it comes
    // back as plain text and is stored as the number 2.
    attach.in.topic = "Events";
    EXPECT_EQ(Sent(attach), R"(Things.attach { "DeviceID" : "", "ProductID" : "", "Topics" : [ "Events" ] })");
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyThings","params":{"SID":5,"Topics":"Events","EventID":"e",
                                  "EventTime":"2024-05-07 08:09:10.5","Data":{"b":true,"a":21}}})"),
              0);
    EXPECT_EQ(attach.out.topic, 2);
    EXPECT_EQ(attach.out.eventTime.nYear, 2024);
    ASSERT_EQ(attach.out.properties.size(), 2u);
    // The properties are in the order of their names and not in that of the message: "a" comes
    // first although "b" was sent before it.
    EXPECT_STREQ(attach.out.properties[0].value, "21");
    EXPECT_EQ(attach.out.properties[1].type, Type::Boolean);
    // A notification with nothing but a session is valid and has to clear the properties and the
    // time of the one before.
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyThings","params":{"SID":5}})"), 0);
    EXPECT_TRUE(attach.out.properties.empty());
    EXPECT_EQ(attach.out.eventTime.nYear, 0);
    EXPECT_NE(Receive(attach, R"({"method":"client.notifyOther","params":{"SID":5}})"), 0);
}

// The service, its parameters and the results of an answer, written again from the record.
template <class R>
static void Serves(const char* service, const std::string& in, const std::string& out = "[]")
{
    const auto request = std::make_unique<R>();
    const Value params =
        Parse(R"({"DeviceID":"d","ProductID":"p","ServiceID":")" + std::string(service) + R"(","ParamIn":)" + in + "}");
    // The input is filled by reading the expected parameters, so the request must give back
    // exactly this text. A field that is lost in either direction shows up here.
    Read(params, request->in);
    EXPECT_EQ(Parse(TextOf(*request))["params"].toCompactString(), params.toCompactString());
    // The opening brace is missing on purpose: the lines below put it in front together with
    // "result", so the same body serves for success and refusal.
    const std::string answer = R"("params":{"Errcode":3,"DeviceID":"d","ParamOut":)" + out + "}}";
    EXPECT_EQ(Receive(*request, R"({"result":true,)" + answer), 0) << service;
    Value found;
    Write(found, request->out);
    EXPECT_TRUE(out == "[]" || Holds(found["ParamOut"], Parse(out))) << found.toCompactString();
    // A refusal is reported as an error, but its error code must still be read, because it tells
    // the caller the reason.
    EXPECT_NE(Receive(*request, R"({"result":false,)" + answer), 0) << service;
    EXPECT_EQ(request->out.errcode, 3);
    // An object in place of the result list is an error only for services that have results. Those
    // called with "[]" do not look at it and succeed.
    EXPECT_EQ(Receive(*request, R"({"result":true,"params":{"ParamOut":{"a":1}}})") == 0, out == "[]") << service;
}

// In a refused answer the valve service still takes its result, while the leak check leaves JCJG
// false although the device sent true. Sharing one reading path between them would break one of
// the two.
TEST(Things, OnlyValvesHaveResultsInARefusal)
{
    const char* const refusal = R"({"result":false,"params":{"ParamOut":[{"result":true,"JCJG":true}]}})";
    CReqServiceValveControl valve;
    EXPECT_NE(Receive(valve, refusal), 0);
    EXPECT_TRUE(valve.out.result);
    CReqServiceLeakCurtPost check;
    EXPECT_NE(Receive(check, refusal), 0);
    EXPECT_FALSE(check.out.JCJG);
}

TEST(Things, Serve)
{
    Serves<CReqServiceValveControl>("valveControl", R"([{"switch":true}])", R"([{"result":true}])");
    Serves<CReqServiceChargeClear>("chargeClear", "[]");
    Serves<CReqServiceLeakCurtPost>("leakCurtPost", "[]", R"([{"JCJG":true},{"SBYY":"why"}])");
    Serves<CReqServiceLeakCurtPostAsync>("leakCurtPostAsync", "[]", R"([{"JCJG":true},{"SBYY":""}])");
    Serves<CReqServiceAirSwithFind>("airswithFind", "[]");
    Serves<CReqServiceAirSwithReset>("airswithReset", "[]");
    // Parameters are a list of objects with one member each, in a fixed order. The category of
    // 4000000000 needs an unsigned 32-bit field.
    Serves<CReqServiceAddDevice>("addDevice",
                                 R"([{"devCata":4000000000},{"dev485Addr":2},{"devSn":"s"},{"devName":"n"}])");
    Serves<CReqServiceDelDevice>("delDevice", R"([{"delIdList":["a","b"]}])");
    ExpectRefused<CReqServiceDelDevice, CReqServiceDelRule>();
    Serves<CReqServiceDevReplace>("devReplace", R"([{"ReplacedDevID":"a"},{"NewDevID":"b"}])");
    Serves<CReqServiceOffLineLogClean>("offlinelogClean", "[]");
    Serves<CReqServiceCurrentStatusGet>("currentstatusGet", "[]", R"([{"status":[{"a":1},{"b":2}]}])");
    CReqServiceCurrentStatusGet status;
    // "status" has to be a list of objects; a single object with the same content is an error.
    EXPECT_NE(Receive(status, R"({"result":true,"params":{"ParamOut":[{"status":{"a":1}}]}})"), 0);
    Serves<CReqServiceDelRule>("delRule", R"([{"RuleID":"r"},{"ClassName":"c"}])");
    Serves<CReqServiceEnableRule>("enableRule", R"([{"RuleID":"r"},{"Enable":true}])");
}

TEST(Things, FollowRules)
{
    const Value rule = Parse(R"({"Type":"IFTTT",
        "Trigger":[{"Uri":"trigger/timer","Params":{"CronType":"quartz_cron","Cron":"0 1 2 3 4 5 6","TimezoneID":"z"}},
                   {"Uri":"trigger/device/property","Params":{"ProductId":"p","DeviceName":"d","PropertyName":"n",
                    "CompareType":">","CompareValue":4294967301}}],
        "Action":[{"Uri":"action/device/setProperty","Params":{"ProductId":"p","DeviceName":"d","PropertyName":"n",
                   "PropertyValue":true}}],
        "Condition":[{"Uri":"condition/timeRange","Params":{"CronType":"linux","Cron":"1 2 3 4 5","TimezoneID":""}}]})");
    // A rule travels as JSON inside a JSON text, so it is written twice: once as an object and
    // once as a string, which adds the quotes and escapes. A line break at the end is cut off, so
    // that the text can be pasted into the messages below.
    const std::string text = Value(rule.toCompactString()).toCompactString(),
                      content = R"({"RuleContent":)" + text.substr(0, text.find_last_not_of('\n') + 1) + "}";
    Serves<CReqServiceAddRule>("addRule", "[" + content + R"(,{"ClassName":"c"}])", R"([{"RuleID":"r"}])");
    // The content is the second entry here and the class name the fourth, with null between them.
    // Positions count, so the null must be written.
    Serves<CReqServiceModRule>("modRule", R"([{"RuleID":"r"},)" + content + R"(,null,{"ClassName":"c"}])");
    // Dropping the first character of content removes its opening brace, which puts "Enable" and
    // "RuleContent" into the same object.
    Serves<CReqServiceQueRule>("queRule", R"([{"PageSize":1},{"Page":2}])",
                               R"([{"PageCount":1},{"PageSize":2},{"Total":3},{"Page":4},{"Rules":[{"Enable":true,)" +
                                   content.substr(1) + "]}]");

    CReqServiceQueRule query;
    // The rules are read from the fifth entry, and the four zeros only fill the places before it.
    // A rule without content makes the answer an error, but of the three rules the first two are
    // kept, with the ID "x" still readable.
    EXPECT_NE(
        Receive(
            query,
            R"({"result":true,"params":{"ParamOut":[0,0,0,0,{"Rules":[{"RuleContent":"{}"},{"RuleID":"x"},{}]}]}})"),
        0);
    ASSERT_EQ(query.out.rules.size(), 2u);
    EXPECT_STREQ(query.out.rules[1].ruleID, "x");
    // Reading must leave the record's own size in place while the rest is replaced.
    EXPECT_EQ(query.out.dwSize, sizeof(query.out));

    ThingsCronTime time;
    // Fills the record with bytes that are not zero, so that a field which Read does not end or
    // empty is noticed.
    std::memset(&time, 0xFF, sizeof(time));
    // The linux form has five parts and starts at fields[1]; the seven parts of quartz_cron need
    // fields[0] as well. The text ends after two parts, so fields[3] has to be empty.
    Read(Parse(R"({"CronType":"linux","Cron":"1,2,3,4,5,6 2"})"), time);
    EXPECT_STREQ(time.fields[1], "1,2,3,4,5,6");
    EXPECT_STREQ(time.fields[2], "2");
    EXPECT_STREQ(time.fields[3], "");
}

// Only the property that was changed differs, also beside one that the library cannot hold.
TEST(Things, KeepWhatWasNotChanged)
{
    // An object and a list of mixed types have no property type of their own. They have to travel
    // along unchanged from the answer to the next request.
    const std::string told = R"({"DeviceID":"d","Properties":[{"a":{"x":1}},{"b":21.5},{"c":[1,"2"]}]})";
    CReqThignsGetConfig get;
    ASSERT_EQ(Receive(get, R"({"result":true,"params":)" + told + "}"), 0);
    CReqThignsSetConfig set;
    set.in = get.out;
    EXPECT_EQ(SentParams(set).toCompactString(), Parse(told).toCompactString());
    // Only the text of the value is changed, from 21.5 to 22.25. The new value must win over the
    // one that was read, while the neighbours are sent as they came.
    std::snprintf(set.in.properties[1].value, 8, "22.25");
    EXPECT_EQ(SentParams(set)["Properties"].toCompactString(),
              Parse(R"([{"a":{"x":1}},{"b":22.25},{"c":[1,"2"]}])").toCompactString());
}

TEST(Things, KeepTheRestOfARule)
{
    // The rule contains an action and a condition of unknown kinds, and cron lists longer than a
    // single number. A program that changes one threshold must not delete these parts on the
    // device.
    Value rule = Parse(R"({"Type":"IFTTT","Action":[{"Uri":"action/notify","Params":{"To":"x"}}],
        "Trigger":[{"Uri":"trigger/device/property","Params":{"DeviceName":"d","CompareValue":18.5}}],
        "Condition":[{"Uri":"condition/weather"},{"Uri":"condition/timeRange","Params":{"CronType":"linux",
                      "Cron":"0,10,20,30,40,50 8 * * 1,2,3,4,5"}}]})");
    CReqServiceQueRule query;
    Value answer = Parse(R"({"result":true,"params":{"ParamOut":[0,0,0,0,{"Rules":[{}]}]}})");
    // Assigning the rule as a string leaves the escaping to the JSON library when the answer is
    // written.
    answer["params"]["ParamOut"][4]["Rules"][0]["RuleContent"] = rule.toCompactString();
    ASSERT_EQ(Receive(query, answer.toCompactString()), 0);
    CReqServiceModRule change;
    change.in.content = query.out.rules.at(0).content;
    std::snprintf(change.in.content.triggers.at(0).compareValue.text, 8, "19.5");
    // Index 2 is the second part of a linux schedule, because its parts start at 1. The "8"
    // becomes "9" and the long list in front stays.
    std::snprintf(change.in.content.conditions.at(1).schedule.fields[2], 8, "9");
    // The same two changes are made in the original tree, which is then the expected result. The
    // threshold has to be sent as the number 19.5, although it was set as text.
    rule["Trigger"][0]["Params"]["CompareValue"] = 19.5;
    rule["Condition"][1]["Params"]["Cron"] = "0,10,20,30,40,50 9 * * 1,2,3,4,5";
    // The content is the second parameter and a text, so it has to be parsed once more before the
    // rules can be compared.
    const Value sent = Parse(SentParams(change)["ParamIn"][1]["RuleContent"].asString());
    EXPECT_EQ(sent.toCompactString(), rule.toCompactString());
}
