#include "ktprotocolstack/wall/MonitorWallCollection.h"

#include "tests/Copies.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::wall;

TEST(MonitorWallCollection, SendsAndReads)
{
    Echo::ExpectAll<MonitorWallTourStatusInfo, MonitorWallSaveCollectionExParam>();
    const char* name = R"({"channel":0,"name":"n"})";
    const char* both = R"({"channel":0,"controlID":"i","name":"n"})";
    ExpectRequests({
        {Try<CReqMonitorWallGetCollection>, "monitorWall.getCollection", name,
         R"({"collection":{"Type":"Additional","MonitorWall":{"Name":"w"},"Blocks":{"b":{"CompositeScene":{"Screen":4,)"
         R"("Mode":"Split4","Windows":[{"WindowID":2,"Source":{"VideoStream":"Extra1","DeviceInfo":{"Name":"d"}}}]},)"
         R"("DisplayTitle":[{"Content":"t","Type":"Icon"}],"ScreenBackground":{"Enable":true,"Name":"s"}}}}})"},
        {Try<CReqMonitorWallGetCollectionNames>, "monitorWall.getCollectionNames", R"({"channel":0})",
         R"({"names":["a","b"],"controlIDs":["1"]})", R"({"names":["a","b"],"controlIDs":["1",""]})"},
        {Try<CReqMonitorWallLoadCollection>, "monitorWall.loadCollection", name},
        {Try<CReqMonitorWallSaveCollection>, "monitorWall.saveCollection", name},
        {Try<CReqMonitorWallSaveCollectioneEx>, "monitorWall.saveCollectionEx",
         R"({"channel":0,"name":"n","type":"Video"})"},
        {Try<CReqMonitorWallSetCollectionName>, "monitorWall.setCollectionName",
         R"({"channel":0,"newName":"b","oldName":"a"})"},
        {Try<CReqWindowSetCollectionControlID>, "monitorWall.setCollectionControlID", both},
        {Try<CReqMonitorWallCtrlCollectionTour>, "monitorWall.controlCollectionTour",
         R"({"action":"start","channel":0})"},
        {Try<CReqMonitorWallCollectionGetSchedule>, "monitorWallCollection.getSchedule",
         R"({"channel":0,"name":["All"]})"},
    });
    CReqMonitorWallGetCollectionV1 raw;
    raw.in.name = "n";
    EXPECT_EQ(Sent(raw), R"(monitorWall.getCollection { "channel" : 0, "name" : "n" })");
    EXPECT_EQ(Receive(raw, R"({"result":false})"), 0);
    EXPECT_EQ(raw.answer, R"({"result":false})");
    EXPECT_NE(raw.Deserialize(nullptr, 0), 0);
}

TEST(MonitorWallCollection, FollowsTours)
{
    CReqMonitorWallAttachTour attach;
    attach.SetRequestInfo({0x10, 3, 5});
    EXPECT_EQ(Sent(attach), R"(monitorWall.attachTour { "proc" : 19 })");
    CReqMonitorWallDetachTour detach;
    detach.SetProc(attach.GetProc());
    EXPECT_EQ(Sent(detach), R"(monitorWall.detachTour { "channel" : 0, "proc" : 19 })");
    CReqMonitorWallNotifyTourStatus notify;
    EXPECT_EQ(Receive(notify, R"({"method":"client.notifyTourStatus","params":{"info":{"status":"START","name":"n",)"
                              R"("detail":{"Blocks":{"a":{}}}}}})"),
              0);
    EXPECT_EQ(notify.out.emStatus, 1);
    EXPECT_STREQ(notify.out.stuScene.szName, "n");
    EXPECT_EQ(notify.out.stuScene.screens.size(), 1u);
    EXPECT_NE(Receive(notify, R"({"method":"client.notifyTourStatus","params":{}})"), 0);
    EXPECT_STREQ(notify.out.stuScene.szName, "n");
    EXPECT_EQ(ConvertStringToTourStatus("STOP"), 2);
    EXPECT_EQ(ConvertTourActionToString(7), "");
}

TEST(MonitorWallCollection, HasTimePlans)
{
    CReqMonitorWallCollectionGetSchedule get;
    EXPECT_EQ(Sent(get), R"(monitorWallCollection.getSchedule { "channel" : 0, "name" : null })");
    ASSERT_EQ(Receive(get, R"({"result":true,"params":{"info":{"b":{"schedule":[["1 08:00:00-18:30:00"]]},"a":{}}}})"),
              0);
    ASSERT_EQ(get.out.items.size(), 2u);
    EXPECT_STREQ(get.out.items[1].szName, "b");
    CReqMonitorWallCollectionSetSchedule set;
    set.SetRequestInfo({1, 2, 9});
    EXPECT_FALSE(SentParams(set).isMember("info"));
    set.in.items = get.out.items;
    const Value sent = Parse(TextOf(set))["params"];
    EXPECT_EQ(sent["object"].asUInt(), 9u);
    EXPECT_FALSE(sent.isMember("channel"));
    EXPECT_EQ(sent["info"]["b"]["schedule"][0][0].asString(), "1 08:00:00-18:30:00");
    EXPECT_EQ(sent["info"]["a"], Value(objectValue));
    for (int i = 0; i < 70; ++i) {
        strcpy(set.in.items.emplace_back().szName, std::to_string(i).c_str());
        get.in.names.emplace_back(100, 'x');
    }
    EXPECT_EQ(SentParams(set)["info"].size(), 64u);
    EXPECT_EQ(SentParams(get)["name"].size(), 64u);
    EXPECT_EQ(SentParams(get)["name"][0].asString().size(), 63u);
    get.in.bAll = 1;
    EXPECT_EQ(SentParams(get)["name"], Parse(R"(["All"])"));
    CReqMonitorWallCollectionInstance open;
    EXPECT_EQ(Sent(open), R"(monitorWallCollection.factory.instance { "channel" : 0 })");
    CReqMonitorWallCollectionDestroy close;
    EXPECT_EQ(Sent(close), "monitorWallCollection.destroy null");
}

TEST(MonitorWallCollection, IsCopied)
{
    ExpectCopies(CopyMonitorWallLoadCollectionParam, CopyMonitorWallSaveCollectionParam,
                 CopyMonitorWallCollectionHandleParam, CopyMonitorWallCollectionNameTable,
                 CopyMonitorWallSetCollectionNameParam, CopyMonitorWallCtrlCollectionTourParam,
                 CopyMonitorWallAttachTourParam, CopyMonitorWallCollectionScheduleItem,
                 CopyMonitorWallCollectionSetScheduleParam, CopyMonitorWallCollectionGetScheduleParam,
                 CopyMonitorWallCollectionScheduleInfo);
    Value given = Parse(R"({"Type":"Video","MonitorWall":{"Name":"w"}})");
    for (int i = 10; i < 43; ++i) given["Blocks"][std::to_string(i)];
    MonitorWallCollectionInfo from{}, to{};
    Read(given, from);
    CopyMonitorWallCollection(&from, &to);
    ASSERT_EQ(to.blocks.size(), 33u);
    EXPECT_STREQ(to.blocks[31].szBlockID, "41");
    EXPECT_STREQ(to.stuWall.szName, "w");
    EXPECT_EQ(to.emType, 1);
}

TEST(MonitorWallCollection, HasNamesAndControlIds)
{
    CReqMonitorWallSaveCollection save;
    save.in.pszControlID = "";
    EXPECT_EQ(Sent(save), R"(monitorWall.saveCollection { "channel" : 0, "controlID" : "", "name" : "" })");
    CReqMonitorWallGetCollectionNames names;
    for (const char* empties : {R"({"result":false})", R"({"result":true,"params":{"names":["a"],"controlIDs":1}})"}) {
        Receive(names, R"({"result":true,"params":{"names":["a"]}})");
        EXPECT_EQ(names.out.items.size(), 1u);
        Receive(names, empties);
        EXPECT_TRUE(names.out.items.empty()) << empties;
    }
}
