#include "ktprotocolstack/events/EventManager.h"

#include "ktprotocolstack/events/ArmingEvents.h"
#include "ktprotocolstack/events/SiteEvents.h"
#include "ktprotocolstack/events/TransitEvents.h"
#include "tests/Copies.h"
#include "tests/Exchange.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::events;

namespace {

template <class Record>
std::string Told(ToldEvent kind, const Record& record)
{
    CReqEventNotifyEvent notify;
    notify.in.emKind = kind;
    notify.in.pRecord = &record;
    return Sent(notify).substr(strlen("eventManager.notify "));
}

}  // namespace

TEST(EventManager, TellsDevicesOfEvents)
{
    const auto card = std::make_unique<CardRecordInfo>();
    card->bNotStarted = 1;
    card->nIndex = 2;
    card->nFieldNum = 0xFFFFFFFF;
    card->emSaveFlag = 1;
    strcpy(card->szField[1], "x");
    EXPECT_EQ(
        Told(ToldEvent::CardRecord, *card),
        R"({ "action" : "Stop", "code" : "CardRecord", "data" : { "Field" : [ "", "x", "", "", "", "", "", "", "", )"
        R"("", "", "", "", "", "", "" ], "SaveFlag" : "mark" }, "index" : 2 })");
    EXPECT_EQ(Told(ToldEvent::VideoMotion, IndexedEventInfo{12, 0, 3}),
              R"({ "action" : "Start", "code" : "VideoMotion", "data" : null, "index" : 3 })");
    EXPECT_EQ(Told(ToldEvent::WideViewRegion, WideViewRegionEventInfo{{}, {Start}}),
              R"({ "code" : "WideViewRegion", "index" : 0 })");
    EXPECT_EQ(
        Told(ToldEvent::ApkInstallRequest, ApkInstallRequestInfo{132, "a.apk"}),
        R"({ "action" : "Pulse", "code" : "NASApkInstallRequest", "data" : { "ApkPath" : "a.apk" }, "index" : 0 })");
    AlarmLocalEventInfo alarm{};
    alarm.nToldID = 4000000000;
    strcpy(alarm.szName, "door");
    EXPECT_EQ(Told(ToldEvent::AlarmLocal, alarm),
              R"({ "EventID" : 4000000000, "UTC" : 0, "action" : "Start", "code" : "AlarmLocal", )"
              R"("data" : { "Name" : "door" }, "index" : 0 })");
    DravoServiceAlarmEventInfo service{};
    service.nAction = Stop;
    EXPECT_EQ(Told(ToldEvent::DravoServiceAlarm, service),
              R"({ "code" : "DravoServiceAlarm", "data" : { "ServiceAlarm" : "" }, "index" : 0, "param" : null })");
    EXPECT_EQ(Told(ToldEvent(5), service), "null");
    CReqEventNotifyEvent empty;
    EXPECT_EQ(TextOf(empty), "");
    EXPECT_EQ(Receive(empty, R"({"result":true})"), 0);
    EXPECT_NE(Receive(empty, "{}"), 0);
}

TEST(EventManager, ConfirmsEvents)
{
    CReqEventConfirmEvent confirm;
    confirm.in.emCode = 6;
    EXPECT_EQ(Sent(confirm), R"(eventManager.confirmEvent { "index" : 0, "name" : null })");
    confirm.in.emCode = 5;
    confirm.in.pszPassword = "secret";
    const std::string hidden = Sent(confirm);
    EXPECT_EQ(hidden.find("eventManager.confirmEventByPassword { \"code\" : \"All\""), 0u) << hidden;
    EXPECT_EQ(hidden.find("secret"), hidden.npos);
    confirm.plainPassword = true;
    confirm.in.bUseAlarmCode = 1;
    EXPECT_EQ(
        Sent(confirm),
        R"(eventManager.confirmEventByPassword { "code" : "", "index" : 0, "name" : null, "password" : "secret" })");
    EXPECT_EQ(Receive(confirm, R"({"result":true})"), 0);
    EXPECT_NE(Receive(confirm, "{}"), 0);

    CReqEventManagerReceipt receipt;
    receipt.in.dwEventID = 4000000000;
    EXPECT_EQ(Sent(receipt), R"(eventManager.receipt { "eventID" : 4000000000 })");
    CReqEventReset reset;
    EXPECT_EQ(TextOf(reset), "");
    reset.in.strCode = "AlarmLocal";
    EXPECT_EQ(Sent(reset), R"(eventManager.reset { "code" : "AlarmLocal", "index" : 0 })");
}

TEST(EventManager, AsksForLinksAndIndexes)
{
    CReqEventManagerGetEventLink links;
    EXPECT_EQ(Sent(links), R"(eventManager.getEventLink { "code" : null })");
    links.in = {sizeof(links.in), 3, {11, 0, 40}};
    EXPECT_EQ(Sent(links), R"(eventManager.getEventLink { "code" : [ "TrafficJunction", "", "" ] })");
    EXPECT_EQ(Receive(links, R"({"result":true,"params":{"name":[["RecordEnable","?",null],[],0]}})"), 0);
    EXPECT_EQ(links.out.emLinks[0][0], 3);
    EXPECT_EQ(links.out.emLinks[0][1], 0);

    CReqRemoteEventManagerGetEventLink remote;
    remote.in = {sizeof(remote.in), 2, 12, {5}};
    EXPECT_EQ(
        Sent(remote),
        R"(RemoteEventManager.getEventLink { "Channel" : 2, "Code" : [ "ParkingDetection", "", "", "", "", "", "", "" ] })");
    EXPECT_EQ(Receive(remote, R"({"result":true,"params":{"Name":[["TipEnable"],["default","LogEnable"]]}})"), 0);
    EXPECT_EQ(remote.out.nItemNum, 2);
    EXPECT_EQ(remote.out.stuItems[1].nLinkNum, 2);
    EXPECT_EQ(remote.out.stuItems[1].emLinks[1], 27);

    CReqEventManagerGetEventIndexes indexes;
    EXPECT_EQ(TextOf(indexes), "");
    indexes.in.nCode = 0x2119;
    EXPECT_EQ(Sent(indexes), R"(eventManager.getEventIndexes { "code" : "CoilFault" })");
    EXPECT_EQ(Receive(indexes, R"({"result":true,"params":{"indexes":[4,5]}})"), 0);
    EXPECT_EQ(indexes.out.nIndexNum, 2);
    EXPECT_EQ(indexes.out.nIndexes[1], 5);
    EXPECT_NE(Receive(indexes, R"({"result":true,"params":{}})"), 0);

    EXPECT_STREQ(ConvertAlarmCodeToName(0x2110), "");
    EXPECT_STREQ(ConvertAlarmCodeToName(-1), "All");
}

TEST(EventManager, ReadsTheSourceOfAnAlarm)
{
    ExpectParses(ParseAlarmExInfo, R"({"RealUTC":5,"DevSrcType":"SmartLock","AlarmType":"Duress","SN":"s","AlarmInfo":
        {"LowerPower":{"Percent":9},"AlarmIn":{"Channel":2},"CloudInfo":{"VideoLinkChannel":3}}})");
}

TEST(EventManager, CopiesItsInputs)
{
    ExpectCopies(CopyEventReceiptInput, CopyNotifyEventParam, CopyCardRecordInfo, CopyIndexedEventInfo,
                 CopyWideViewRegionEventInfo, CopyApkInstallRequestInfo, CopyConfirmEventParam);
    CardRecordInfo card{.nIndex = 2, .nFieldNum = 1, .szField = {"a"}, .emSaveFlag = "save"}, older{};
    older.dwSize = offsetof(CardRecordInfo, emSaveFlag);
    CopyCardRecordInfo(&card, &older);
    EXPECT_STREQ(older.szField[0], "a");
    EXPECT_EQ(older.emSaveFlag, 0);
    DravoServiceAlarmEventInfo alarm{}, copy{};
    alarm.nIndex = 7;
    CopyDravoServiceAlarmEventInfo(&alarm, &copy);
    EXPECT_EQ(copy.nIndex, 7);
}
