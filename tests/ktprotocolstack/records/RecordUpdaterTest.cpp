#include "ktprotocolstack/records/RecordUpdater.h"

#include "ktprotocolstack/records/AccessRecords.h"
#include "ktprotocolstack/records/CareRecords.h"
#include "ktprotocolstack/records/RecordFinder.h"
#include "ktprotocolstack/records/TalkRecords.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::records;

namespace {

template <class R, class T>
Value Params(int type, T* data, int length = 0)
{
    R request;
    const RecordUpdaterParam param{.emType = RecordSetType(type), .pBuf = data, .nBufLen = length};
    if constexpr (requires { request.in.stuIn; })
        request.in.stuIn = param;
    else
        CopyRecordUpdaterParam(&param, &request.in);
    const std::string text = TextOf(request);
    return text.empty() ? Value("refused") : Parse(text)["params"];
}

}  // namespace

TEST(RecordUpdater, Changes)
{
    Echo::ExpectAll<RecordChangeNotify>();
    ExpectRequests({{Try<CReqRecordUpdaterDestroy>, "RecordUpdater.destroy"},
                    {Try<CReqRecordUpdaterClear>, "RecordUpdater.clear"},
                    {Try<CReqRecordUpdaterDetach>, "RecordUpdater.detach", R"({"proc":5})"}});
    CReqRecordUpdaterInstance instance;
    instance.in.emType = RecordSetType(6);
    EXPECT_EQ(Sent(instance), R"(RecordUpdater.factory.instance { "name" : "" })");

    AccessHolidayRecord holiday{sizeof holiday, 7};
    strcpy(holiday.szName, "May");
    EXPECT_EQ(Params<CReqRcordUpdaterInsert>(7, &holiday)["record"]["Name"].asString(), "May");
    EXPECT_FALSE(Params<CReqRcordUpdaterInsert>(7, &holiday).isMember("recno"));
    EXPECT_EQ(Params<CReqRecordUpdaterUpdate>(7, &holiday)["recno"].asInt(), 7);
    ConsumptionRecord consumption{sizeof consumption, 3000000000};
    EXPECT_EQ(Params<CReqRecordUpdaterUpdate>(29, &consumption)["recno"].asInt64(), 3000000000);
    HospitalDeviceRecord device{sizeof device, UINT32_MAX};
    EXPECT_EQ(Params<CReqRecordUpdaterUpdate>(28, &device)["recno"].asInt64(), -1);
    EXPECT_EQ(Params<CReqRcordUpdaterInsert>(7, static_cast<void*>(nullptr)), Value("refused"));
    EXPECT_EQ(Params<CReqRcordUpdaterInsert>(19, &holiday), Value());
    CReqRcordUpdaterInsert insert;
    EXPECT_EQ(Receive(insert, R"({"result":true,"params":{"recno":31}})"), 0);
    EXPECT_EQ(insert.out.nRecNo, 31);
    EXPECT_EQ(insert.in.stuOut.nRecNo, 31);

    storage::BurnCaseInfo burn{};
    insert.in.stuIn = {.emType = RecordSetBurnInfoRecord, .pBuf = &burn};
    insert.nPackOptions = PackArgXYF;
    insert.SetMethod("Other.insert");
    const Value sent = Parse(TextOf(insert));
    EXPECT_EQ(sent["method"].asString(), "Other.insert");
    EXPECT_TRUE(sent["params"]["record"]["TitleInfo"].isMember("ArgXYF"));
}

TEST(RecordUpdater, RemovesOnlyWhatIsNamed)
{
    void* const none = nullptr;
    int32_t number = 15;
    EXPECT_EQ(Params<CReqRecordUpdaterRemove>(4, &number), Parse(R"({"recno":15})"));
    EXPECT_EQ(Params<CReqRecordUpdaterRemove>(4, none), Value("refused"));
    EXPECT_EQ(Params<CReqRecordUpdaterRemoveEx>(16, none), Value("refused"));
    RecordRemoveCondition events{sizeof events, RemoveByTime, {1970, 1, 1, 0, 0, 0}, {2024, 1, 1, 0, 0, 0}};
    EXPECT_EQ(Params<CReqRecordUpdaterRemoveEx>(16, &events)["condition"]["CreateTime"].size(), 2u);
    events.emCondition = RemoveAll;
    EXPECT_EQ(Params<CReqRecordUpdaterRemoveEx>(0, &events)["condition"]["CreateTime"].size(), 2u);
    events.stuEndTime = {};
    events.stuStartTime = {2024, 1, 1, 0, 0, 0};
    EXPECT_EQ(Params<CReqRecordUpdaterRemoveEx>(16, &events), Value("refused"));
    events = {.dwSize = 8, .emCondition = RemoveAll};
    EXPECT_EQ(Params<CReqRecordUpdaterRemoveEx>(16, &events), Value("refused"));
    events.dwSize = sizeof events;
    EXPECT_EQ(Params<CReqRecordUpdaterRemoveEx>(16, &events), Value());
    for (const RecordRemoval nothing : {RemoveByTime, RecordRemoveCondition().emCondition}) {
        events.emCondition = nothing;
        EXPECT_EQ(Params<CReqRecordUpdaterRemoveEx>(16, &events), Value("refused"));
    }
}

TEST(RecordUpdater, Imports)
{
    std::vector<VideoTalkContactRecord> contacts(3);
    const int size = sizeof contacts[0];
    EXPECT_EQ(Params<CReqRcordUpdaterImport>(11, contacts.data(), size * 5 / 2)["records"].size(), 2u);
    for (const int none : {size - 1, -1})
        EXPECT_EQ(Params<CReqRcordUpdaterImport>(11, contacts.data(), none), Value("refused"));
    std::vector<AccessPasswordRecord> passwords(2);
    strcpy(passwords[1].szUserID, "7");
    const int length = 2 * sizeof passwords[0];
    EXPECT_EQ(Params<CReqRcordUpdaterImport>(5, passwords.data(), length)["records"][1]["UserID"], Value("7"));
    EXPECT_EQ(Params<CReqRcordUpdaterImport>(19, passwords.data(), length), Value("refused"));

    std::vector<TrafficListRecord> vehicles(2);
    const int both = 2 * sizeof vehicles[0];
    vehicles[1].dwSize = 0;
    EXPECT_EQ(Params<CReqRcordUpdaterImport>(1, vehicles.data(), both), Value("refused"));
    vehicles[1].dwSize = sizeof vehicles[0];
    EXPECT_EQ(Params<CReqRcordUpdaterImport>(1, vehicles.data(), both)["records"].size(), 2u);
    strcpy(vehicles[0].szPlateNumber, "ABC123");
    vehicles[0].dwSize = offsetof(TrafficListRecord, szPlateNumber) + 3;  // half a plate is another one
    const Value cut = Params<CReqRcordUpdaterImport>(1, vehicles.data(), int(vehicles[0].dwSize));
    EXPECT_EQ(cut["records"][0u]["PlateNumber"].asString(), "");
}

TEST(RecordUpdater, Gets)
{
    AnnouncementRecord announcement{sizeof announcement, 5};
    CReqRcordUpdaterGet get;
    EXPECT_EQ(TextOf(get), "");
    get.in.emType = RecordSetAnnouncement;
    get.in.pBuf = &announcement;
    EXPECT_EQ(Sent(get), R"(RecordUpdater.get { "recno" : 5 })");
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"record":{"Title":"t"}}})"), 0);
    EXPECT_STREQ(announcement.szTitle, "t");
    EXPECT_EQ(announcement.nRecNo, 5);
    EXPECT_NE(Receive(get, R"({"result":true,"params":{}})"), 0);

    const std::unique_ptr<uint32_t[]> old(new uint32_t[250]());  // an older application's record
    old[0] = 1000;
    get.in.emType = RecordSetAccessControlCardRec;
    get.in.pBuf = old.get();
    EXPECT_EQ(Sent(get), R"(RecordUpdater.get { "recno" : 0 })");
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"record":{"RecNo":9,"CardNo":"c"}}})"), 0);
    EXPECT_EQ(old[1], 9u);
    EXPECT_EQ(old[0], 1000u);

    storage::BurnCaseInfo burn{};
    strcpy(burn.szPolice[1], "old");
    get.in.emType = RecordSetBurnInfoRecord;
    get.in.pBuf = &burn;
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"record":{"TitleInfo":{"police":["new"]}}}})"), 0);
    EXPECT_STREQ(burn.szPolice[0], "new");
    EXPECT_STREQ(burn.szPolice[1], "");

    const auto card = MakeRecord<AccessCardRecord>();
    card->nRecNo = 3;
    card->nDoorNum = card->bEnableFingerprint = 1;
    char prints[1];
    card->stuFingerprint.pPacketData = prints;
    get.in.emType = RecordSetAccessControlCard;
    get.in.pBuf = card.get();
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"record":{"CardNo":"c","FingerprintPacket":{"Count":2}}}})"), 0);
    EXPECT_EQ(card->nRecNo, 3);
    EXPECT_EQ(card->nDoorNum, 0) << "of the card before";
    EXPECT_EQ(card->stuFingerprint.nCount, 2);
    EXPECT_EQ(card->stuFingerprint.pPacketData, prints);
    get.SetCardFingerprintExtra(9);
    EXPECT_EQ(card->stuFingerprint.nExtra2, 9);
}

// A card of more doors than the record has room for gets a new name. It may also be copied to another device.
TEST(RecordUpdater, SendsBackWhatWasRead)
{
    Value told = Parse(R"({"RecNo":3,"CardNo":"c","Unheard":1,"CreateTime":43200})");
    for (int i = 0; i < 200; ++i) told["Doors"][i] = i;
    CReqFindNextDBRecord next(RecordSetAccessControlCard);
    Value answer = Parse(R"({"result":true,"params":{"found":1}})");
    answer["params"]["records"][0] = told;
    EXPECT_EQ(Receive(next, answer.toCompactString()), 0);
    const auto card = MakeRecord<AccessCardRecord>();
    FoundRecordArray found{.pRecords = card.get(), .nMaxCount = 1};
    next.GetRecords(&found);
    strcpy(card->szCardName, "new");
    Value expected = Parse(R"({"CardNo":"c","Unheard":1,"CreateTime":43200,"CardName":"new"})");
    expected["Doors"] = told["Doors"];
    EXPECT_EQ(Params<CReqRecordUpdaterUpdate>(4, card.get())["record"], expected);

    card->nDoors[0] = 300;  // of the two lists the changed one is sent, with what it had no room for
    expected["Doors"][0] = 300;
    EXPECT_EQ(Params<CReqRcordUpdaterInsert>(4, card.get())["record"], expected);
}

TEST(RecordUpdater, TellsChanges)
{
    CReqRecordUpdaterAttach attach;
    attach.SetRequestInfo({7, 12, 0});
    EXPECT_TRUE(Parse(TextOf(attach)).isMember("object"));
    EXPECT_EQ(Receive(attach, R"({"result":false,"error":{"code":285409281}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Sent(attach), R"(RecordUpdater.attach { "proc" : 12 })");
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    Value change = Parse(R"({"method":"client.notifyRecordChange","params":{"changeRec":{"update":[9]}}})");
    for (int i = 0; i < 200; ++i) change["params"]["changeRec"]["insert"][i] = i;
    EXPECT_EQ(Receive(attach, change.toCompactString()), 0);
    EXPECT_EQ(attach.out.nInsertCount, 200);
    EXPECT_EQ(attach.out.nInsertRecNo[199], 199);
    EXPECT_EQ(attach.out.nUpdateCount, 1);
    EXPECT_EQ(attach.GetResultState(), 1);
    change["method"] = attach.GetNotifyMethod();
    change["params"] = Value(objectValue);
    EXPECT_EQ(Receive(attach, change.toCompactString()), QX_ERROR_ANSWER);
    EXPECT_NE(Receive(attach, R"({"method":"client.notifyRecordState","params":{}})"), 0);
}

TEST(RecordUpdater, ChangesTrafficLists)
{
    CReqIntelliOperateList list;
    EXPECT_EQ(TextOf(list), "");
    list.requestType = CReqIntelliOperateList::Remove;
    const RecordNumberParam number{.nRecNo = 42};
    TrafficListOperation operation{.emListType = RedList, .pInfo = &number};
    list.pstuOperation = &operation;
    EXPECT_EQ(Sent(list), R"(RecordUpdater.remove { "recno" : 42 })");
    RecordUpdaterParam param{};
    operation.pInfo = &param;
    list.requestType = CReqIntelliOperateList::Update;
    EXPECT_EQ(TextOf(list), "");
    list.requestType = CReqIntelliOperateList::Insert;
    EXPECT_EQ(Sent(list), R"(RecordUpdater.insert { "record" : null })");
    TrafficListRecord vehicle{};
    param.pBuf = &vehicle;
    vehicle.emPlateColor = 12;
    vehicle.nAuthorityListNum = 2;
    vehicle.stuAuthorityList[0].bAuthority = 1;
    vehicle.stuAuthorityList[1].emType = 5;
    const Value record = Parse(TextOf(list))["params"]["record"];
    EXPECT_EQ(record["AuthorityList"], Parse(R"({"Unknow":true})"));
    EXPECT_EQ(record["VehicleType"].asString(), "Unknown");
    EXPECT_EQ(record["PlateColor"].asString(), "");
    EXPECT_TRUE(record.isMember("ControlledRouteID"));
    EXPECT_EQ(Receive(list, R"({"result":true})"), 0);  // no place for the number
    RecordInsertResult inserted{};
    list.pstuInsertResult = &inserted;
    EXPECT_EQ(Receive(list, R"({"result":true,"params":{"recno":8}})"), 1);
    EXPECT_EQ(inserted.nRecNo, 8);
    EXPECT_EQ(Receive(list, R"({"result":false})"), 1);
    EXPECT_EQ(list.GetResult(), 0);
    EXPECT_EQ(Receive(list, "x"), 0);
}

TEST(RecordUpdater, CopiesBetweenVersions)
{
    ExpectCopies(CopyRecordUpdaterParam, CopyRecordInsertResult, CopyRecordInsertParam);
}
