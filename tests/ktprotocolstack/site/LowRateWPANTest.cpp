#include "ktprotocolstack/site/LowRateWPAN.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::site;

TEST(LowRateWPAN, ComesBack)
{
    Echo::ExpectAll<AccessoryDetailInfo, AccessoryPowerParam, AccessoryStatusParam, AccessoryStatusInfo,
                    AccessoryDetailQuery, AccessoryDetailListInfo, WirelessSignalListInfo>();
}

TEST(LowRateWPAN, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqLowRateWPANInstance>, "LowRateWPAN.factory.instance"},
        {Try<CReqLowRateWPANDestroy>, "LowRateWPAN.destroy"},
        {Try<CReqLowRateWPANCodeIDList>, "LowRateWPAN.getCodeIDList", R"({"startIndex":0,"num":1})",
         R"({"info":[{"ID":7,"IDH":5,"Type":"SmartLock","SenseMethod":"ThreeMethod","User":"1234567890"},{}]})",
         R"({"info":[{"ID":7,"IDH":5,"Type":"SmartLock","SenseMethod":"ThreeMethod","User":"1234567"}]})"},
        {Try<CReqLowRateWPANCodeIDNum>, "LowRateWPAN.getCodeIDNum", "null", R"({"totalNum":4})"},
        {Try<CReqLowRateWPANAdd>, "LowRateWPAN.add",
         R"({"info":{"ID":7,"IDH":5,"Name":"n","Channel":3,"SN":"s","Type":"","SenseMethod":"GasSensor","TaskID":2,
             "RoomNo":"r"}})"},
        {Try<CReqLowRateWPANModify>, "LowRateWPAN.modify",
         R"({"info":{"ID":7,"IDH":5,"Name":"n","User":"u","Enable":true,"SN":"s","Mode":"Polling","SenseMethod":"",
             "TaskID":2,"RoomNo":"r"}})"},
        {Try<CReqLowRateWPANRemove>, "LowRateWPAN.remove", R"({"ID":7,"IDH":5,"SN":"s"})"},
        {Try<CReqLowRateWPANRemoveAll>, "LowRateWPAN.removeAll"},
        {Try<CReqLowRateWPANAccessoryStatus>, "LowRateWPAN.getAccessoryStatus", R"({"SN":["a","b"]})",
         R"({"Status":[{"Tamper":"off","Online":5,"AlarmState":2}]})",
         R"({"Status":[{"Tamper":"off","Online":0,"AlarmState":-1}]})"},
        {Try<CReqLowRateWPANSetWorkMode>, "LowRateWPAN.setWorkMode", R"({"mode":2})"},
        {Try<CReqSetLowRateWPANPower>, "LowRateWPAN.setPower", R"({"power":2,"SN":"s"})"},
        {Try<CReqLowRateWPANGetAccessoryInfo>, "LowRateWPAN.getAccessoryInfo", R"({"Condition":{"SN":null}})",
         R"({"Info":[{"SN":"a","Type":"CasePreventRemove","AreaNumber":[1,2]},{"Tamper":"ON","State":5}]})",
         R"({"Info":[{"SN":"a","Type":"CasePreventRemove","AreaNumber":[1,2]},{"Tamper":"ON"}]})"},
        {Try<CReqLowRateWPANDetach>, "LowRateWPAN.detach", R"({"SID":12,"proc":0})"},
    });
    for (const char* answer :
         {R"({"result":true,"params":{}})", R"({"result":true,"params":{"Info":5,"Status":{}}})"}) {
        CReqLowRateWPANGetAccessoryInfo details;
        EXPECT_NE(Receive(details, answer), 0);
        CReqLowRateWPANAccessoryStatus status;
        EXPECT_NE(Receive(status, answer), 0);
    }
}

TEST(LowRateWPAN, ChangesOneAccessory)
{
    CReqLowRateWPANSetAccessoryParam request;
    EXPECT_EQ(TextOf(request), "");
    AccessoryDetailInfo& info = request.in.info;
    Read(Parse("{}"), info);
    for (const int32_t unknown :
         std::initializer_list<int32_t>{info.state, info.powerRegulation, info.alarmType, info.sensorType}) {
        EXPECT_EQ(unknown, -1);
    }
    EXPECT_EQ(info.externalPowerState, 2);
    EXPECT_EQ(info.relay.enableState, 0);
    std::memset(info.serialNumber, 'x', sizeof info.serialNumber);  // without a terminator
    info.sensorType = 0;
    info.buttonCount = 20;
    info.imageSettings.resolutionType = 255;
    const Value params = Parse(TextOf(request))["params"];
    EXPECT_EQ(params["Condition"]["SN"].asString(), std::string(32, 'x'));
    const Value& sent = params["Info"];
    EXPECT_EQ(sent["Type"].asString(), "DoorMagnetism");
    EXPECT_EQ(sent["Button"].size(), 16u);
    EXPECT_TRUE(sent["Button"][0].isMember("SirenLinkage"));
    EXPECT_EQ(sent["ImageInfo"]["ResolutionName"].asString(), "Original");
    for (const char* absent : {"State", "BeepVolume", "AreaNumber"}) EXPECT_FALSE(sent.isMember(absent)) << absent;
    EXPECT_TRUE(sent.isMember("Online"));
}

TEST(LowRateWPAN, ReportsAccessories)
{
    CReqLowRateWPANAttach attach;
    attach.SetRequestInfo({77, 2, 0});
    EXPECT_EQ(Sent(attach), R"(LowRateWPAN.attach { "proc" : 77 })");
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":12}})"), 0);
    EXPECT_EQ(attach.GetSID(), 12u);
    CReqLowRateWPANDetach detach;
    detach.SetRequestInfo({77, 3, 0});
    detach.in.SID = 12;
    EXPECT_EQ(Sent(detach), R"(LowRateWPAN.detach { "SID" : 12, "proc" : 77 })");
    const auto notify = [&](const std::string& params) {
        Receive(attach, R"({"method":"client.notifyLowRateWPAN","params":)" + params + "}");
        return attach.out.error;
    };
    EXPECT_EQ(notify(R"({"error":"Existed","info":[{"ID":1}]})"), kAccessoryExisted);
    EXPECT_EQ(notify(R"({"error":"Other"})"), kAccessoryOther);
    EXPECT_EQ(notify(R"({"info":{"ID":1}})"), kAccessoryOther);
    EXPECT_EQ(notify(R"({"error":"?","info":[{"ID":1,"Type":"AlarmBell"}]})"), kAccessoryRead);
    EXPECT_EQ(attach.out.accessory.emType, 5);

    WirelessSignalListInfo signals{};
    Read(Parse(R"({"info":{"SN":"s","Signal":4}})"), signals);
    EXPECT_EQ(signals.count, 1);
    EXPECT_EQ(signals.items[0].signal, 4u);
}
