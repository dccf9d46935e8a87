// Alarm users, identity cards, locks, fingerprints beside cards, and the keys of encrypted streams.
#include "ktprotocolstack/access/AccessCardManager.h"
#include "ktprotocolstack/access/AlarmUserManager.h"
#include "ktprotocolstack/access/CitizenIdentityManager.h"
#include "ktprotocolstack/access/DynamicPasswordLockManager.h"
#include "ktprotocolstack/access/FinancialCabinetManager.h"
#include "ktprotocolstack/access/FingerPrintManager.h"
#include "ktprotocolstack/access/MediaEncrypt.h"
#include "ktprotocolstack/access/SIA.h"
#include "ktprotocolstack/records/RecordSets.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::access;

TEST(Identity, ComesBack)
{
    Echo::ExpectAll<AlarmUserInfo, AlarmUserInfoEx, AlarmUserListInfo, AlarmUserRecordInfo, CitizenCollectInfo,
                    CitizenIdentityCapsInfo, CitizenRemoveParam, DynamicLockListInfo, DynamicLockStateInfo,
                    DynamicLockCommuKeyParam, DynamicLockOpenKeyParam, FinancialCabinInfo, FingerprintInsertParam,
                    FingerprintGetInfo, FingerprintGetByUserIDInfo, FingerprintInsertByUserIDInfo, UserStatusParam,
                    DealResultInfo, ClearResultInfo>();
}

TEST(Identity, SendsAndReads)
{
    const std::string user =
        R"({"Id":"1","Status":"Activated","Name":"n","Password":"p","AuthorityList":["Arming","Upgrade"],)"
        R"("Group":"Operator","Reserved":true,"UserType":"Key","Interval":5,)"
        R"("AccessAllowTime":["2024-01-02 03:04:05","2025-01-02 03:04:05"],"Memo":"m","SubSystems":[1],"Zones":[2,3],)"
        R"("OneClickArming":{"Enable":true,"Function":1,"TriggerOption":"Bistable","ArmProfile":"Sleeping",)"
        R"("ArmMode":"t"}})";
    const std::string add = R"({"UserInfo":)" + user + "}", modify = R"({"UserId":"1","UserInfo":)" + user + "}",
                      list = R"({"UserInfos":[)" + user + "]}";
    ExpectRequests({
        {Try<ReqGetAlarmUserInfoByCondition>, "AlarmUserManager.getUserInfoByCondition",
         R"({"Condition":{"UserType":"Key"}})", list.c_str()},
        {Try<CGetAlarmUserInfoAll>, "AlarmUserManager.getUserInfoAll", "null", list.c_str()},
        {Try<CGetAlarmUserInfo>, "AlarmUserManager.getUserInfo", R"({"UserId":"1"})", add.c_str()},
        {Try<CReqAddAlarmUser>, "AlarmUserManager.addUser", add.c_str()},
        {Try<CReqModifyAlarmUser>, "AlarmUserManager.modifyUser", modify.c_str()},
        {Try<CReqModifyAlarmUserPassword>, "AlarmUserManager.modifyPassword",
         R"({"UserId":"1","OldPassword":"o","NewPassword":"n"})"},
        {Try<CReqDeleteAlarmUser>, "AlarmUserManager.deleteUser", R"({"UserId":"1"})"},
        {Try<COperateCitizenIdentifyManager_GetCaps>, "CitizenIdentityManager.getCaps", "null",
         R"({"SupportVisitor":true,"MaxInsertNum":5})"},
        {Try<COperateCitizenIdentifyManager_Update>, "CitizenIdentityManager.updateMultiCollectInfo"},
        {Try<COperateCitizenIdentifyManager_Remove>, "CitizenIdentityManager.removeMultiCollectInfo",
         R"({"CitizenID":["1","2"]})"},
        {Try<COperateCitizenIdentifyManager_Clear>, "CitizenIdentityManager.removeAllCollectInfo"},
        {Try<CReqCollectInfoServiceStartFind>, "CitizenIdentityManager.startFindCollectInfo",
         R"({"Condition":{"CitizenID":"1","Time":5}})", R"({"Token":1,"Total":2,"MaxSupportPerFind":3})"},
        {Try<CReqCollectInfoServiceStartFind>, "CitizenIdentityManager.startFindCollectInfo", R"({"Condition":null})"},
        {Try<CReqCollectInfoServiceStartFind>, "CitizenIdentityManager.startFindCollectInfo",
         R"({"Condition":{"CitizenID":"1"}})"},
        {Try<CReqCollectInfoServiceStopFind>, "CitizenIdentityManager.stopFindCollectInfo", R"({"Token":1})"},
        {Try<CReqCitizenIdentifyGetCustomData>, "CitizenIdentityManager.getCustomData",
         R"({"requestInfo":{"CitizenID":"1","Type":2,"Name":"n","RandomNum":"r"}})",
         R"({"data":{"CitizenCheckData":"c"}})"},
        {Try<CReqGetDynamicPasswordLockList>, "DynamicPasswordLockManager.getList", "null",
         R"({"List":[{"ID":"a"}],"ErrorCode":7})", R"({"List":[{"ID":"a"}],"ErrorCode":null})"},
        {Try<CReqGetDynamicPasswordLockInfo>, "DynamicPasswordLockManager.getInfo", R"({"IDList":[{"ID":"a"}]})",
         R"({"Info":[{"ID":"a","InitState":true,"LockState":false,"OnlineState":true}],"ErrorCode":3})"},
        {Try<CReqGetDynamicLockRandomPublicKey>, "DynamicPasswordLockManager.getRandomPublicKey",
         R"({"ID":"a","CenterPublicKey":"k"})", R"({"RandomPublicKey":"r"})"},
        {Try<CReqSetDynamicLockCommunicationKey>, "DynamicPasswordLockManager.setCommuKey",
         R"({"ID":"a","CommuKey":"b","KeyVerify":"c","OldKeyVerify":"d","PrivateSigniture":"e"})"},
        {Try<CReqSetDynamicLockOpenKey>, "DynamicPasswordLockManager.setOpenKey",
         R"({"ID":"a","OpenKey":"b","KeyVerify":"c","KeyVersion":"d"})"},
        {Try<CReqSetDynamicLockTempUserID>, "DynamicPasswordLockManager.setTmpUserID", R"({"ID":"a","TmpUserID":"b"})"},
        {Try<CReqSetDynamicLockOpenCode>, "DynamicPasswordLockManager.setOpenCode", R"({"ID":"a","OpenCode":"b"})"},
        {Try<CReqGetFinancialCabinInfo>, "FinancialCabinetManager.getCabinInfo", R"({"Index":[4294967295]})",
         R"({"Info":[{"Amount":12.5,"RFIDNo":"a","BindRFIDNo":"b","Type":"t","DoorState":"d"}]})"},
        {Try<CReqManualTest>, "SIA.manualTest", R"({"Info":{"TestID":4294967295,"Channel":1}})",
         R"({"Info":{"TestResult":2}})"},
        {Try<CReqFingerPrintGetCaps>, "FingerPrintManager.getCaps", "null", R"({"caps":{"FingerPrintIsolate":true}})"},
        {Try<CReqFingerPrintRemoveByCardNo>, "FingerPrintManager.removeByCardNo", R"({"cardNo":"1"})"},
        {Try<CReqFingerPrintInsert>, "FingerPrintManager.insertMulti",
         R"({"info":{"FingerPrintName":"n","UserID":"u","CardNo":"1","FingerPrintPacket":{"Length":810,"Count":1}}})"},
        {Try<CReqFingerPrintRemoveByRecNo>, "FingerPrintManager.removeByCardRecno", R"({"recno":1})"},
        {Try<CReqFingerPrintClear>, "FingerPrintManager.clearCardAndFingerPrint"},
        {Try<CReqFingerPrintInsertByUserID>, "FingerPrintManager.insertByUserID",
         R"({"info":{"UserID":"u","FingerPrintPacket":{"Length":810,"Count":1}}})", R"({"FingerPrintID":[1,2]})"},
        {Try<CReqFingerPrintRemoveByUserID>, "FingerPrintManager.removeByUserID", R"({"UserID":"u"})"},
        {Try<CReqFingerPrintRemove>, "FingerPrintManager.remove", R"({"FingerPrintID":1})"},
        {Try<CReqFingerPrintGetEx>, "FingerPrintManager.get", R"({"FingerPrintID":1})",
         R"({"length":5,"info":{"UserID":"u","FingerPrintName":"n","FingerPrintID":1}})"},
        {Try<CReqFingerPrintGetByUserID>, "FingerPrintManager.getByUserID", R"({"UserID":"u"})",
         R"({"fingerPrintPacket":{"FingerPrintID":[1,2],"Length":512}})"},
    });
    CReqFingerPrintInsertByUserID insert;
    EXPECT_EQ(Receive(insert, R"({"result":true,"params":{"FingerPrintID":[1,2],"FailedCode":3}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(insert.out.nFingerPrintIDNum, 2);
    EXPECT_EQ(Receive(insert, R"({"result":1})"), 0);

    COperateCitizenIdentifyManager_GetCaps caps;
    caps.out.nMaxInsertNum = 5;
    EXPECT_EQ(Receive(caps, R"({"result":true})"), 0);
    EXPECT_EQ(caps.out.nMaxInsertNum, 0);

    ExpectParses(ParseClearResult, R"({"ClearResult":true})");
    ExpectParses(ParseDealResult, R"({"DealResult":1,"Status":-1})", R"({"DealResult":true,"Status":0})");
    ExpectPacks(PackUserStatusParam, R"({"Type":1,"UserID":"u","Status":2})");

    CReqFingerPrintGetByUserID prints;
    EXPECT_EQ(Receive(prints, R"({"result":true,"params":{"FingerPrintPacket":{"FingerPrintID":[1]}}})"),
              QX_ERROR_ANSWER);
}

TEST(Identity, GivesAlarmUsersWhatTheCallerAddsRoomFor)
{
    AlarmUserInfoEx more{};
    CReqAddAlarmUser add;
    add.in.stuUser.nZoneNum = -1;
    EXPECT_FALSE(Parse(TextOf(add))["params"]["UserInfo"].isMember("DuressPassword"));
    strcpy(more.szCards[0], "c");
    more.nCardNum = 1;
    add.in.stuUser.pstuEx = &more;
    const Value user = Parse(TextOf(add))["params"]["UserInfo"];
    EXPECT_EQ(user["Card"], Parse(R"(["c"])"));
    EXPECT_EQ(user["Zones"].size(), 256u);
    EXPECT_FALSE(user.isMember("SubSystems"));
}

TEST(CitizenIdentityManager, KeepsIdentityCards)
{
    std::vector<CitizenCollectInfo> cards(2);
    COperateCitizenIdentifyManager_Insert insert;
    insert.in.nCount = 1;
    EXPECT_EQ(TextOf(insert), "");
    insert.in.pstuInfos = cards.data();
    cards[0].nSex = 3;
    cards[0].nEthnicity = 7;
    strcpy(cards[0].szStudentNum, "s");
    for (const int option : {0, 1, 2}) {
        insert.in.nOption = option;
        const Value card = Parse(TextOf(insert))["params"]["UserInfo"][0];
        EXPECT_EQ(card["Sex"].asInt(), 9);
        EXPECT_EQ(card[option == 2 ? "Minzu" : "Ethnicity"].asInt(), 7);
        EXPECT_FALSE(card.isMember(option == 2 ? "Ethnicity" : "Minzu") || card.isMember("StudentNum"));
    }

    const char* const page =
        R"({"result":true,"params":{"UserInfo":[{"Sex":9,"Minzu":4},{"Ethnicity":5,"Minzu":6},{}]}})";
    CReqCollectInfoServiceDoFind find;
    find.in = {sizeof find.in, 2, 3, 1};
    EXPECT_EQ(Parse(TextOf(find))["params"], Parse(R"({"Token":1,"Offset":2,"Count":3})"));
    EXPECT_EQ(Receive(find, page), 0);
    EXPECT_EQ(find.out.nRetCount, 3);
    ASSERT_EQ(find.found.size(), 3u);
    EXPECT_EQ(find.found[0].nSex, 3);
    EXPECT_EQ(find.found[0].nEthnicity, 4);
    EXPECT_EQ(find.found[1].nEthnicity, 5);
    EXPECT_EQ(Receive(find, R"({"result":true,"params":{}})"), QX_ERROR_ANSWER);
}

TEST(AccessCardManager, SendsAndReadsCards)
{
    const auto cards = std::make_unique<records::AccessCardRecord[]>(1);
    records::AccessCardRecord& card = cards[0];
    int32_t numbers[3] = {9, 9, 9};
    CReqAccessCardManager insert;
    EXPECT_EQ(Parse(TextOf(insert))["params"], Parse(R"({"length":0})"));
    insert.in.nCardNum = 1;
    EXPECT_EQ(TextOf(insert), "");
    insert.in.pCards = cards.get();
    card.nDoorNum = 40;
    card.nDoorNumEx = 200;
    card.nTimeSectionNum = -1;
    for (const int extended : {0, 1}) {
        card.bUseExLists = card.bEnableFingerprint = extended;
        const Value sent = Parse(TextOf(insert))["params"]["record"][0];
        EXPECT_EQ(sent["Doors"].size(), extended ? 128u : 32u);
        EXPECT_FALSE(sent.isMember("TimeSections") || sent.isMember("FaceData"));
        EXPECT_EQ(sent["FingerprintPacket"].isMember("DuressIndex"), extended == 1);
        EXPECT_EQ(sent["CreateTime"].asInt(), 0);
    }
    insert.out = {3, numbers};
    EXPECT_EQ(Receive(insert, R"({"result":true,"params":{"recno":[7,8]}})"), 0);
    EXPECT_EQ(numbers[0] * 100 + numbers[1] * 10 + numbers[2], 780);

    CReqFingerPrintGet get;
    get.in.pRecord = &card;
    EXPECT_EQ(TextOf(get), "");
    get.in.emType = records::RecordSetAccessControlCard;
    card.nRecNo = 5;
    EXPECT_EQ(Sent(get), R"(FingerPrintManager.getCardAndFingerPrint { "recno" : 5 })");
    Value answer = Parse(R"({"result":true,"params":{"record":{"RecNo":6,"CreateTime":86400,"CardNo":"c",)"
                         R"("FingerprintPacket":{"Length":65536,"Count":65536,"DuressIndex":2}}}})");
    card.bUseExLists = 0;
    EXPECT_EQ(Receive(get, answer.toCompactString()), 0);
    EXPECT_EQ(card.nRecNo, 6);
    EXPECT_EQ(card.stuCreateTime, (DateTime{1970, 1, 2}));
    EXPECT_EQ(card.stuFingerprint.nExtra2, 0);
    EXPECT_EQ(card.stuFingerprint.nDuressIndex, 2);
    EXPECT_EQ(card.nDoorNum, 0) << "of the card before";
    for (int i = 0; i < 50; ++i) answer["params"]["record"]["Doors"][i] = i;
    answer["params"]["record"]["FingerprintPacket"]["Count"] = 2;
    EXPECT_EQ(Receive(get, answer.toCompactString()), 0);
    EXPECT_EQ(card.nDoorNum, 32);
    EXPECT_EQ(card.nDoorNumEx, 50);
    EXPECT_EQ(card.bUseExLists, 1);
    EXPECT_EQ(card.stuFingerprint.nExtra2, 131072);

    answer["params"]["record"]["Floors"][0] = "B1";
    answer["params"]["record"]["PhoneNumber"] = "5";
    EXPECT_EQ(Receive(get, answer.toCompactString()), 0);
    strcpy(card.szCardName, "Anna");
    answer["params"]["record"]["CardName"] = "Anna";
    Value sent;
    ASSERT_TRUE(PackRecord(&card, sent));
    EXPECT_EQ(sent, answer["params"]["record"]) << "a corrected name changes nothing else";
}

TEST(MediaEncrypt, AsksForTheKeysOfAChannel)
{
    CReqGetCurrentVK keys;
    keys.in.nChannel = 2;
    EXPECT_EQ(Sent(keys), R"(MediaEncrypt.getCurrentVK { "channel" : 2 })");
    EXPECT_EQ(Receive(keys, R"({"result":true,"params":{"vkInfo":{"VKID":"QUE=","VK":"QUFB","Algorithm":"SM4-OFB"}}})"),
              0);
    EXPECT_EQ(keys.out.stuCurrent.nVKLen, 3);
    EXPECT_EQ(keys.out.stuCurrent.emAlgorithm, VideoKeyAlgorithm("SM4-OFB"));
    EXPECT_EQ(Receive(keys, R"({"result":true,"params":{"vkInfo":{"VKID":"QQ=="}}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(keys.out.stuCurrent.nVKIDLen, 2);

    const std::string current = R"({"result":true,"params":{"vkInfo":{"VKID":"QQ==","VK":"QQ==","MACKey":5},)";
    EXPECT_EQ(Receive(keys, current + R"("prevVkInfo":{"MACKey":")" + std::string(68, 'A') + "\"}}}"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(keys, current + R"("prevVkInfo":{"VK":"QUE="}}})"), 0);
    EXPECT_EQ(keys.out.stuPrevious.nVKLen, 2);
    EXPECT_FALSE(keys.out.bPrevValid);
    EXPECT_EQ(Receive(keys, current + R"("prevVkInfo":{"VKID":"QUE="}}})"), 0);
    EXPECT_TRUE(keys.out.bPrevValid);

    CurrentVKInfo older{3};
    EXPECT_FALSE(keys.GetOutParam(&older));
    older.dwSize = offsetof(CurrentVKInfo, bPrevValid);
    EXPECT_TRUE(keys.GetOutParam(&older));
    EXPECT_EQ(older.stuCurrent.byVK[0], 'A');
    EXPECT_FALSE(older.bPrevValid);
}
