// Face information, exams, certificates, and the smaller services around doors.
#include <numeric>

#include "Utils/Des.h"
#include "Utils/Digest.h"
#include "ktprotocolstack/access/AccessPartner.h"
#include "ktprotocolstack/access/AutoRegister.h"
#include "ktprotocolstack/access/CommunityInfoManager.h"
#include "ktprotocolstack/access/DigitalCertificate.h"
#include "ktprotocolstack/access/DockUser.h"
#include "ktprotocolstack/access/ElevatorFloorCounter.h"
#include "ktprotocolstack/access/ExamPlanManager.h"
#include "ktprotocolstack/access/FaceInfoManager.h"
#include "ktprotocolstack/access/LoginDigest.h"
#include "ktprotocolstack/access/PersonInfoCollect.h"
#include "ktprotocolstack/access/RingSetting.h"
#include "ktprotocolstack/access/TextPacketBuilder.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::access;

namespace {

// What a writer makes of a record; "refused" when it does not.
template <class Record>
Value Packed(bool (*pack)(const Record*, Value&), const Record& record)
{
    Value params;
    return pack(&record, params) ? params : Value("refused");
}

}  // namespace

TEST(SmallServices, ComesBack)
{
    Echo::ExpectAll<FaceInfoUserParam, FaceInfoCapsInfo, FaceInfoFound, ExamPlanInfo, PersonInfoCollectNotifyInfo,
                    CertRequestParam, CertListInfo, CommunityInfo, OnvifUserInfo, OnvifUserModifyParam, RingSetting,
                    RingFileList, ElevatorWorkInfo>();
}

TEST(SmallServices, SendsAndReads)
{
    const std::string plan = R"("school":"s","examroomName":"r","startTime":"2024-01-02 03:04:05",)"
                             R"("endTime":"2024-01-02 04:04:05","course":"c","invigilator":["i"],"candidatesNum":3})";
    const std::string update = R"({"examplan":{"examPlanID":5,)" + plan + "}";
    ExpectRequests({
        {Try<CReqFaceInfoManagerStartFind>, "FaceInfoManager.startFind", R"({"condition":{"UserID":"u"}})",
         R"({"token":1,"total":2})"},
        {Try<CReqFaceInfoManagerStartFind>, "FaceInfoManager.startFind"},
        {Try<CReqFaceInfoManagerDoFind>, "FaceInfoManager.doFind", R"({"token":1,"offset":2,"count":3})",
         R"({"info":[]})"},
        {Try<CReqFaceInfoManagerStopFind>, "FaceInfoManager.stopFind", R"({"token":1})"},
        {Try<COperateExamPlanService_Update>, "ExamPlanManager.updateExamPlan", update.c_str()},
        {Try<COperateExamPlanService_Remove>, "ExamPlanManager.removeExamPlan",
         R"({"exmaPlanInfo":{"examPlanID":[1,2]}})"},
        {Try<CReqExamPlanStartFind>, "ExamPlanManager.startFind",
         R"({"condition":{"startTime":"2024-01-02 03:04:05","endTime":"2024-01-03 03:04:05","course":"c",)"
         R"("examroomName":"r"}})",
         R"({"token":1,"totalCount":2})"},
        {Try<CReqExamPlanStartFind>, "ExamPlanManager.startFind", R"({"condition":null})"},
        {Try<CReqExamPlanDoFind>, "ExamPlanManager.doFind", R"({"token":1,"beginNumber":2,"count":3})"},
        {Try<CReqExamPlanStopFind>, "ExamPlanManager.stopFind", R"({"token":1})"},
        {Try<CDetachPersonInfoCollect>, "PersonInfoCollect.detach", R"({"SID":7})"},
        {Try<ReqAccessOperateDel>, "AccessPartner.deleteUserPartner", R"({"UserIDList":["u"]})"},
        {Try<CReqControlRegOtherServerInfo>, "AutoRegister.registerTemp", R"({"info":{"Address":"a","Port":5}})"},
        {Try<CReqElevatorGetElevatorWorkInfo>, "ElevatorFloorCounter.getElevatorWorkInfo", R"({"Channel":1})",
         R"({"ElevatorFloor":"2","ElevatorWorkState":1,"ElevatorWorkSpeed":3,"IsCheckFloor":1})",
         R"({"ElevatorFloor":"2","ElevatorWorkState":1,"ElevatorWorkSpeed":3,"IsCheckFloor":false})"},
        {Try<CReqAddOnvifUser>, "DockUser.addUser", R"({"user":{"Name":"n","Password":"p","Group":"operator"}})"},
        {Try<CReqModifyOnvifUserPassword>, "DockUser.modifyPassword", R"({"name":"n","pwd":"p","pwdOld":"o"})"},
    });
    COperateExamPlanService_Remove remove;
    remove.in.nIDNum = -1;
    EXPECT_EQ(TextOf(remove), "");
    remove.in.nIDNum = 0;
    EXPECT_EQ(TextOf(remove), "") << "all exams would be removed";
    OnvifUserList users;
    EXPECT_TRUE(ParseOnvifUserList(Parse(R"({"users":[{"Group":"admin"},{"Group":"x"}]})"), &users));
    EXPECT_EQ(users.stuUser[0].nGroup * 10 + users.stuUser[1].nGroup, 10);
    EXPECT_FALSE(ParseOnvifUserList(Parse(R"({"users":{}})"), &users));
    RingFileList files;
    EXPECT_TRUE(ParseRingFileList(Parse(R"({"list":[]})"), &files));
    files.nRingFileNum = 3;
    EXPECT_FALSE(ParseRingFileList(Parse("{}"), &files));
    EXPECT_EQ(files.nRingFileNum, 0);
}

TEST(FaceInfoManager, SendsFacesAndPhotos)
{
    uint8_t data[] = {65, 65, 65};
    const auto user = std::make_unique<FaceInfoParam>();
    FaceInfoDetail& r = user->stuInfo;
    r.nFaceDataNum = 2;
    strcpy(r.szFaceData[0], "text");
    strcpy(r.szFaceData[1], "AAA");
    r.nFaceDataLen[1] = 3;
    r.nPhotoDataNum = r.bValidCountsEnable = 3;
    r.pPhotoData[0] = r.pPhotoData[2] = data;
    r.nPhotoDataLen[0] = r.nPhotoDataLen[2] = 3;
    EXPECT_EQ(Packed(PackFaceInfoParam, *user).toCompactString(),
              Parse(R"({"UserID":"","info":{"UserName":"","FaceData":["text","QUFB"],)"
                    R"("PhotoData":["QUFB",null,"QUFB"]}})")
                  .toCompactString());
    r.bValidCountsEnable = r.bValidDateEnable = 1;
    r.stuValidDateStart = {2024, 1, 2, 3, 4, 5};
    const Value sent = Packed(PackFaceInfoParam, *user)["info"];
    EXPECT_EQ(sent["ValidCounts"].asInt(), 0);
    EXPECT_EQ(sent["ValidDateStart"].asString(), "20240102 030405");
    r.nPhotoDataLen[2] = 0;
    EXPECT_EQ(Packed(PackFaceInfoParam, *user)["info"]["PhotoData"].toCompactString(),
              Parse(R"(["QUFB",null,""])").toCompactString());
    r.nPhotoDataLen[2] = -1;
    EXPECT_EQ(Packed(PackFaceInfoParam, *user), Value("refused"));
    r.nPhotoDataLen[2] = 3;
    r.nFaceDataLen[1] = 4000;
    EXPECT_EQ(Packed(PackFaceInfoParam, *user), Value("refused"));
    r.bFaceDataExEnable = 1;
    EXPECT_EQ(Packed(PackFaceInfoParam, *user), Value("refused"));

    const auto found = std::make_unique<FaceDataInfo>();
    found->pPhotoData[0] = data;
    const char* const answer = R"({"info":{"FaceData":["a","b"],"PhotoData":["QkJC"]}})";
    EXPECT_FALSE(ParseFaceData(Parse(answer), found.get()));
    found->nPhotoBufLen[0] = 3;
    EXPECT_TRUE(ParseFaceData(Parse(answer), found.get()));
    EXPECT_EQ(found->nFaceDataNum, 2);
    EXPECT_EQ(data[2], 'B');
    FacePhotoParam photo{sizeof photo, 3, data};
    EXPECT_EQ(Packed(PackFacePhoto, photo), Parse(R"({"PhotoData":"QkJC"})"));
    FaceEigenInfo eigen{sizeof eigen, 2, 0, data};
    EXPECT_FALSE(ParseFaceEigen(Parse(R"({"FaceEigen":"QUFB"})"), &eigen));
    EXPECT_TRUE(ParseFaceEigen(Parse(R"({"FaceEigen":"QUE="})"), &eigen));
    EXPECT_EQ(eigen.nRetLen, 2);

    CReqFaceInfoManagerReturnUserPicture pictures;
    pictures.in.nPhotoNum = 2;
    pictures.in.stuPhoto[1] = {data, 1, {}};
    EXPECT_EQ(Parse(TextOf(pictures))["params"]["PhotoData"], Parse(R"([null,"QQ=="])"));
}

TEST(SmallServices, FindsPageByPage)
{
    CReqFaceInfoManagerDoFind faces;
    faces.in.nCount = 1;
    const char* const page =
        R"({"result":true,"params":{"info":[{"UserID":"u","MD5":["1","2","3","4","5","6"],"EigenMD5":["e"]},{}]}})";
    EXPECT_EQ(Receive(faces, page), 0);
    ASSERT_EQ(faces.found.size(), 2u);
    EXPECT_EQ(faces.found[0].nMD5Num, 5);
    EXPECT_STREQ(faces.found[0].szUserIDEx, "u");
    EXPECT_STREQ(faces.found[0].szEigenMD5[0], "e");
    EXPECT_EQ(Receive(faces, R"({"result":true,"params":{}})"), QX_ERROR_ANSWER);

    CReqExamPlanDoFind exams;
    exams.in.nCount = 2;
    EXPECT_EQ(Receive(exams, R"({"result":true,"params":{"found":40,"list":[{"examPlanID":5},null,{}]}})"), 0);
    EXPECT_EQ(exams.out.nFound, 40);
    ASSERT_EQ(exams.found.size(), 3u);
    EXPECT_EQ(exams.found[0].nExamPlanID, 5u);

    const auto plans = std::make_unique<ExamPlan[]>(2);
    COperateExamPlanService_Add add;
    add.in.nPlanNum = 2;
    EXPECT_EQ(TextOf(add), "");
    add.in.pstuPlan = plans.get();
    EXPECT_EQ(Parse(TextOf(add))["params"]["examplan"].size(), 2u);
    EXPECT_NE(Receive(add, R"({"result":false,"params":{"examPlanID":[3]}})"), 0);
    EXPECT_EQ(add.out.nExamPlanID[0], 3u);
}

TEST(PersonInfoCollect, TellsWhoWasCollected)
{
    CAttachPersonInfoCollect attach;
    EXPECT_EQ(Sent(attach), "PersonInfoCollect.attach null");
    EXPECT_TRUE(Parse(TextOf(attach)).isMember("object"));
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":5}})"), 0);
    const std::string start = R"({"method":"client.notifyPersonInfo","params":{"SID":)";
    EXPECT_EQ(Receive(attach, start + R"(6,"info":{"UserID":"other"}}})"), QX_ERROR_ANSWER);
    EXPECT_STREQ(attach.out.szUserID, "");
    EXPECT_FALSE(attach.IsNotified());
    EXPECT_EQ(Receive(attach, start + R"(5,"info":{"UserID":"u","FingerprintInfo":[{"Index":2}]}}})"), 0);
    EXPECT_TRUE(attach.IsNotified());
    EXPECT_EQ(attach.GetResultState(), 2);
    EXPECT_STREQ(attach.out.szUserID, "u");
    EXPECT_EQ(attach.out.stuFingerprint[0].nIndex, 2u);
    EXPECT_EQ(Receive(attach, start + "5}}"), 0);
    EXPECT_EQ(attach.out.stuFingerprint[0].nIndex, 0u);  // nothing of the last person

    const char* const refusal = R"({"result":0,"error":{"code":285409281}})";
    CDetachPersonInfoCollect detach;
    EXPECT_EQ(Receive(attach, refusal), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(detach, refusal), QX_ERROR_PARAMETER);
    EXPECT_EQ(Receive(detach, "{}"), QX_ERROR_ANSWER);
}

TEST(DigitalCertificate, ImportsWhatCanBeEncoded)
{
    uint8_t data[] = {65, 65, 65};
    CertImportParam import{};
    import.nType = 1;
    import.nDigitalCertificateType = 1;
    EXPECT_EQ(Packed(PackCertImportParam, import), Value("refused"));
    import.pCert = data;
    import.nCertLen = 3;
    EXPECT_EQ(Packed(PackCertImportParam, import),
              Parse(R"({"Type":"CACert","Cert":"QUFB","DigitalCertificateType":"GM"})"));
    import.nType = 2;
    import.nDigitalCertificateType = 2;
    import.nKeyPasswordLen = 65;
    EXPECT_EQ(Packed(PackCertImportParam, import), Value("refused"));
    import.nKeyPasswordLen = 1;
    const struct
    {
        std::vector<int32_t> servers;
        const char* sent;
    } cases[] = {
        {{1, 2}, R"(["802.1x","HTTPs"])"}, {{2, 0, 1}, R"(["General"])"}, {{1, 7, 2}, R"(["802.1x","HTTPs"])"}};
    for (const auto& row : cases) {
        import.nServerNameNum = int32_t(row.servers.size());
        std::copy(row.servers.begin(), row.servers.end(), import.nServerName);
        const Value sent = Packed(PackCertImportParam, import);
        EXPECT_EQ(sent["ServerName"], Parse(row.sent));
        EXPECT_TRUE(sent.isMember("UserName") && sent.isMember("ActiveCert") && !sent.isMember("Key"));
    }

    CertRequestParam request{};
    request.nPubKeyType = 3;
    request.nNetworkType = 2;
    const Value sent = Packed(PackCertRequestParam, request);
    EXPECT_EQ(sent["PubKeyType"].asInt(), 2);
    EXPECT_FALSE(sent.isMember("NetworkType") || sent.isMember("Type"));
    CertRequestResultInfo result{};
    EXPECT_FALSE(ParseCertRequestResult(Parse("{}"), &result));
    EXPECT_FALSE(ParseCertRequestResult(Parse(R"({"ReqInfo":")" + std::string(2800, 'A') + "\"}"), &result));
    EXPECT_TRUE(ParseCertRequestResult(Parse(R"({"ReqInfo":"QUFB","Issuer":"i"})"), &result));
    EXPECT_EQ(result.nReqInfoLen, 3);
    CertListInfo list{};
    EXPECT_TRUE(ParseCertList(Parse(R"({"List":[{"PubKeyType":0},{"Type":"x"}]})"), &list));
    EXPECT_EQ(list.stuCert[0].nPubKeyType * 10 + list.stuCert[1].nPubKeyType, 10);
    CrlImportParam crl{sizeof crl, 3, data, 2};
    EXPECT_EQ(Packed(PackCrlImportParam, crl), Parse(R"({"CRL":"QUFB","DigitalCertificateType":"General"})"));
}

TEST(LoginDigest, AnswersChallenges)
{
    std::string lower = "old", upper, cipher;
    EXPECT_FALSE(CLoginDigest::MakeDigestLower("", "p", "r", "x", &lower));
    EXPECT_EQ(lower, "old");
    EXPECT_EQ(CLoginDigest::Md5HexLowerJoin3("a", "b", "c"), "02cc8f08398a4f3113b554e8105ebe4c");
    EXPECT_TRUE(CLoginDigest::MakeDigestLower("u", "p", "r", "x", &lower));
    EXPECT_EQ(lower, CLoginDigest::Md5HexLowerJoin3("u", "x", CLoginDigest::Md5HexLowerJoin3("u", "r", "p")));
    EXPECT_TRUE(CLoginDigest::MakeDigestPairUpper("u", "p", "r", "x", &upper));
    char older[9]{};
    Qorlix::Utils::MakeOldDigest(older, "p");
    EXPECT_EQ(upper, Qorlix::Utils::Md5HexUpper("u:x:" + Qorlix::Utils::Md5HexUpper("u:r:p")) +
                         Qorlix::Utils::Md5HexUpper(std::string("u:x:") + older));

    EXPECT_FALSE(CLoginDigest::DesEncryptText("", &cipher, "key", false));
    EXPECT_FALSE(CLoginDigest::DesEncryptText("data", &cipher, "", false));
    std::string data(300, 0);
    std::iota(data.begin(), data.end(), 1);
    EXPECT_TRUE(CLoginDigest::DesEncryptText(data, &cipher, "key", false));
    ASSERT_EQ(cipher.size(), 304u);
    std::string plain(304, 0);
    Qorlix::Utils::DesDecrypt(plain.data(), cipher.data(), 304, "key", 3);
    EXPECT_EQ(plain.substr(0, 300), data);
    EXPECT_TRUE(CLoginDigest::DesEncryptText("123456789", &cipher, "key", true));
    EXPECT_EQ(cipher.size(), 8u);

    uint8_t packet[40];
    memset(packet, 9, sizeof packet);
    EXPECT_EQ(CTextPacketBuilder::BuildTextPacket(packet, 40, nullptr, 1), 0);
    EXPECT_EQ(CTextPacketBuilder::BuildTextPacket(packet, 34, "abc", 1), 0);
    EXPECT_EQ(packet[0], 9);
    EXPECT_EQ(CTextPacketBuilder::BuildTextPacket(packet, 40, "abc", 0x105), 35);
    const uint8_t expected[] = {0xbd, 0xc9, 0xbc, 0x10, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0,   0,   5,   9,
                                9,    9,    0,    0,    0, 0, 9, 9, 9, 9, 9, 9, 9, 9, 'a', 'b', 'c', 9};
    EXPECT_EQ(memcmp(packet, expected, sizeof expected), 0);
}

TEST(AccessPartner, SendsCompanionsAsThreeLists)
{
    std::vector<AccessPartnerUserInfo> users(3);
    ReqAccessOperateRefresh refresh;
    refresh.in.nUserNum = 2;
    EXPECT_EQ(TextOf(refresh), "");
    refresh.in.pstuUser = users.data();
    users[0].nCompanionNum = 8;
    const Value sent = Parse(TextOf(refresh));
    EXPECT_EQ(sent["service"].asString(), "ACS");
    EXPECT_EQ(sent["params"]["UserList"][0]["CompanionCard"].size(), 6u);
    EXPECT_EQ(sent["params"]["UserList"][1],
              Parse(R"({"UserID":"","CompanionName":[],"CompanionCompany":[],"CompanionCard":[]})"));

    ReqAccessOperateList list;
    list.in.nUserIDNum = 3;
    list.out = {sizeof list.out, 2, users.data(), 0};
    EXPECT_EQ(Receive(list, R"({"result":true,"params":{"Users":[{},{"UserID":"u","CompanionName":["a","b"],)"
                            R"("CompanionCompany":["c"]},{"UserID":"x"}]}})"),
              0);
    EXPECT_EQ(list.out.nRetUserNum, 2);
    EXPECT_EQ(users[1].nCompanionNum, 2);
    EXPECT_STREQ(users[1].stuCompanion[1].szCompanionName, "b");
    EXPECT_STREQ(users[1].stuCompanion[1].szCompanionCompany, "");
    EXPECT_STREQ(users[2].szUserID, "");
    list.in.nUserIDNum = 1;  // no more than were asked for
    EXPECT_EQ(Receive(list, R"({"result":true,"params":{"Users":[{"UserID":"a"},{"UserID":"b"}]}})"), 0);
    EXPECT_EQ(list.out.nRetUserNum, 1);
    EXPECT_STREQ(users[1].szUserID, "u");

    const auto communities = std::make_unique<CommunityInfo[]>(200);
    CSetCommunityInfo set;
    set.in.pstuCommunity = communities.get();
    set.in.nCommunityNum = 200;
    EXPECT_EQ(Parse(TextOf(set))["params"]["CommunityInfo"].size(), 128u);
    set.in.nCommunityNum = -1;
    EXPECT_EQ(Parse(TextOf(set))["params"], Parse(R"({"CommunityInfo":[]})"));
}

TEST(SmallServices, HaveReadersAndWriters)
{
    ExpectPacks(PackFaceInfoUserId, R"({"UserID":"u"})");
    ExpectParses(ParseFaceInfoCaps, R"({"caps":{"MaxFaces":5,"IsSupportMultiFace":true}})");
    ExpectPacks(PackOnvifUserModify, R"({"name":"o","user":{"Name":"n","Password":"p","Group":"user","Reserved":true,)"
                                     R"("PasswordModifiedTime":"2024-01-02 03:04:05"}})");
    ExpectCodecs(ParseRingSetting, PackRingSetting, R"({"SilenceEnable":true,"RingVolume":7,"RingFile":"f"})");
}
