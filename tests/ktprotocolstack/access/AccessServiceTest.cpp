#include "ktprotocolstack/access/AccessService.h"

#include "ktprotocolstack/access/AccessCard.h"
#include "ktprotocolstack/access/AccessFace.h"
#include "ktprotocolstack/access/AccessUser.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Edited.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::access;

namespace {

constexpr const char* kRefused = R"({"result":false,"ErrCode":-7,"error":{"code":285409281,"detail":)";

// What the record itself has of the user.
Value BackAndForth(const std::string& text)
{
    const auto user = std::make_unique<AccessUserInfo>();
    Read(Parse(text), *user);
    user->original = nullptr;
    Value sent;
    Write(sent, *user);
    return sent;
}

}  // namespace

TEST(AccessService, ComesBack)
{
    Echo::ExpectAll<AccessUserInfo, AccessUserInfoEx2, AccessUserCardInfo, AccessFingerprintInfo, AccessUserIDListParam,
                    AccessUserFindCondition, AccessUserCardFindCondition, AccessCardNoListParam, AccessFindRange,
                    AccessFindResult>();
    EXPECT_EQ(Echo::KeysOf<AccessUserInfo>(),
              "ActualResidentialAddr AllowCheckInTime AllowCheckOutTime AllowPermitFlag ApplicationAgencyCode "
              "AuthOverdueTime Authority Birthday CertificateVersionNumber CitizenAddress CitizenIDNo ClassInfo "
              "CountryOrAreaCode CountryOrAreaName CustomUserType CustomUserTypeValue DefaultFloor Doors "
              "EndTimeOfCertificateValidity Ethnicity FinancialUserType FirstEnterDoors Floors HealthStatus "
              "HolidayGroupIndex IsFirstEnter IssuingAuthority Password PhoneNumber RepeatEnterRouteTimeout RoomNo "
              "Section Sex SignNum SiteCode SpecialDaysSchedule StartTimeInPeriodOfValidity "
              "StartTimeOfCertificateValidity StudentNum TestItems TimeSections TypeOfCertificate UpdateTime "
              "UseTime UserID UserName UserStatus UserTimeSections UserType ValidFrom ValidFroms ValidTo ValidTos "
              "WorkClass");
}

TEST(AccessService, SendsAndReads)
{
    ExpectRequests({
        {Try<COperateAccessUserService_Remove>, "AccessUser.removeMulti", R"({"UserIDList":["5","a"]})"},
        {Try<COperateAccessUserService_Clear>, "AccessUser.removeAll"},
        {Try<CReqUserInfoServiceStartFind>, "AccessUser.startFind", R"({"Condition":{"UserID":"5"}})",
         R"({"Token":1,"Total":2,"Caps":3})"},
        {Try<CReqUserInfoServiceStartFind>, "AccessUser.startFind", R"({"Condition":null})"},
        {Try<CReqUserInfoServiceStopFind>, "AccessUser.stopFind", R"({"Token":1})"},
        {Try<CReqUserInfoServiceDoFind>, "AccessUser.doFind", R"({"Token":1,"Offset":-2,"Count":3})",
         R"({"Info":[{"UserID":"5"}]})"},
        {Try<COperateAccessCardService_Remove>, "AccessCard.removeMulti", R"({"CardNoList":["5"]})"},
        {Try<COperateAccessCardService_Clear>, "AccessCard.removeAll"},
        {Try<CReqCardInfoServiceStartFind>, "AccessCard.startFind", R"({"Condition":{"CardNo":"5"}})",
         R"({"Token":1,"Total":2,"Caps":3})"},
        {Try<CReqCardInfoServiceStopFind>, "AccessCard.stopFind", R"({"Token":1})"},
        {Try<CReqCardInfoServiceDoFind>, "AccessCard.doFind", R"({"Token":1,"Offset":2,"Count":3})",
         R"({"Info":[{"CardType":1}]})"},
    });
    COperateAccessUserService_Clear clear;
    EXPECT_EQ(TextOf(clear),
              "{ \"id\" : 0, \"method\" : \"AccessUser.removeAll\", \"params\" : null, \"service\" : \"ACS\", "
              "\"session\" : 0 }\n");
}

TEST(AccessService, TellsWhatFailed)
{
    constexpr struct
    {
        uint32_t error;
        int32_t failure;
    } codes[] = {{0, 0},           {0x8000046d, 2}, {0x8000047f, 20}, {0x80000406, 23}, {0x8000053c, 51},
                 {0x80000480, 27}, {5, 1}};
    for (const auto& row : codes) EXPECT_EQ(ConvertFailCode(int32_t(row.error)), row.failure) << row.error;

    const auto other = AccessFailCode(99);
    for (const int32_t room : {2, 5, -1}) {
        AccessFailCode failed[5] = {other, other, other, other, other};
        COperateAccessCardService_Update update;
        update.out.nMaxNum = room;
        update.out.pFailCodes = failed;
        EXPECT_EQ(Receive(update, R"({"result":true,"ErrCode":5})"), 0);
        EXPECT_EQ(update.nErrCode, 0);
        EXPECT_EQ(failed[0], other);
        EXPECT_EQ(Receive(update, std::string(kRefused) + R"({"FailCodes":[0,"text",1]}}})"), QX_ERROR_PARAMETER);
        const int filled = std::clamp(room, 0, 3);
        for (int i = 0; i < 5; ++i) EXPECT_EQ(failed[i], i >= filled ? other : i < 2 ? 0 : 1) << room << " " << i;
        EXPECT_EQ(update.nErrCode, -7);
    }
}

TEST(AccessService, HasACodeForEachRecordOfABatch)
{
    using Codes = std::vector<int>;
    const struct
    {
        std::string answer;
        Codes codes;
    } cases[] = {
        {std::string(kRefused) + "null}}", {1, 1, 1, 9}},
        {R"({"result":true})", {0, 0, 0, 9}},
        {std::string(kRefused) + R"({"Users":[{}],"FailCodes":[0]}}})", {0, 1, 1, 9}},
        {R"({"result":true})", {0, 0, 0, 9}},
    };
    std::vector<AccessUserInfo> users(4);
    AccessFailCode inserted[4], listed[4];
    std::fill_n(inserted, 4, AccessFailCode(9));
    std::fill_n(listed, 4, AccessFailCode(9));
    COperateAccessUserService_Insert insert;
    insert.in = {sizeof insert.in, 3, users.data(), 0};
    insert.out = {sizeof insert.out, 4, inserted};
    COperateAccessUserService_Get get;
    get.in.nUserNum = 3;
    get.out = {sizeof get.out, 4, users.data(), listed};
    EXPECT_NE(TextOf(insert) + TextOf(get), "");
    for (const auto& row : cases) {
        Receive(insert, row.answer);
        EXPECT_EQ(Codes(inserted, inserted + 4), row.codes) << row.answer;
        Receive(get, row.answer);
        EXPECT_EQ(Codes(listed, listed + 4), row.codes) << row.answer;
    }
}

TEST(AccessService, CountsNoRecordAsTakenBeforeTheAnswer)
{
    using Codes = std::vector<int>;
    std::vector<AccessUserInfo> users(3);
    std::vector<AccessFaceInfo> faces(1);
    AccessFailCode codes[4];
    const auto packed = [&codes](auto& request) {
        std::fill_n(codes, 4, kAccessSuccess);  // as after the batch before
        const bool sends = !TextOf(request).empty();
        return std::pair(sends, Codes(codes, codes + 4));
    };
    COperateAccessUserService_Insert insert;
    insert.in = {sizeof insert.in, 3, users.data(), 0};
    EXPECT_EQ(packed(insert), std::pair(true, Codes{0, 0, 0, 0})) << "without room for codes";
    insert.out = {sizeof insert.out, 2, codes};
    EXPECT_EQ(packed(insert), std::pair(true, Codes{1, 1, 0, 0}));
    insert.out.nMaxNum = 4;
    EXPECT_EQ(packed(insert), std::pair(true, Codes{1, 1, 1, 0}));
    EXPECT_EQ(Receive(insert, R"({"result":tr)"), QX_ERROR_ANSWER);
    EXPECT_EQ(Codes(codes, codes + 4), (Codes{1, 1, 1, 0}));
    insert.in.pUserInfo = nullptr;
    EXPECT_EQ(packed(insert), std::pair(false, Codes{1, 1, 1, 1})) << "a list that is refused";

    CReqFaceService_Get get;
    get.in.nUserNum = 1;
    get.out = {sizeof get.out, 1, faces.data(), codes};
    EXPECT_EQ(packed(get), std::pair(true, Codes{1, 0, 0, 0}));
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"FaceDataList":[{"PhotoData":["REVG"]}]}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(codes[0], kAccessOtherFailure) << "a photo for which there is no room";
}

TEST(AccessService, InsertsTheCallersRecords)
{
    std::vector<AccessUserInfo> users(2);
    strcpy(users[1].szUserID, "short");
    strcpy(users[1].szUserIDEx, "long");
    strcpy(users[1].szEthnicity, "e");
    COperateAccessUserService_Insert insert;
    EXPECT_EQ(Parse(TextOf(insert))["params"], Value());
    insert.in.nUserNum = 2;
    EXPECT_EQ(TextOf(insert), "");
    insert.in.pUserInfo = users.data();
    insert.in.nPackOptions = kEthnicityIsMinzu;
    const Value list = Parse(TextOf(insert))["params"]["UserList"];
    ASSERT_EQ(list.size(), 2u);
    EXPECT_EQ(list[1]["UserID"].asString(), "short");
    EXPECT_EQ(list[1]["Minzu"].asString(), "e");
    EXPECT_FALSE(list[1].isMember("Ethnicity"));

    std::vector<AccessUserCardInfo> cards(1);
    COperateAccessCardService_Insert card;
    card.in.nCardNum = 1;
    EXPECT_EQ(TextOf(card), "");
    card.in.pCardInfo = cards.data();
    EXPECT_EQ(Parse(TextOf(card))["params"]["CardList"].size(), 1u);
    card.in.nCardNum = -1;
    EXPECT_EQ(Parse(TextOf(card))["params"], Value());
}

TEST(AccessService, ListsRecords)
{
    std::vector<AccessUserInfo> users(3);
    AccessFailCode codes[3] = {kAccessOtherFailure, kAccessOtherFailure, kAccessOtherFailure};
    COperateAccessUserService_Get get;
    get.in.nUserNum = 150;
    EXPECT_EQ(Parse(TextOf(get))["params"]["UserIDList"].size(), 100u);
    get.out = {sizeof get.out, 2, users.data(), codes};
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"Users":[{"UserID":"1"},{"UserID":"2"},{"UserID":"3"}]}})"), 0);
    EXPECT_STREQ(users[1].szUserID, "2");
    EXPECT_STREQ(users[2].szUserID, "");
    EXPECT_EQ(codes[0], kAccessSuccess);
    EXPECT_EQ(Receive(get, std::string(kRefused) + R"({"Users":[{"UserID":"4"},{}],"FailCodes":[0,0,0]}}})"),
              QX_ERROR_PARAMETER);
    EXPECT_STREQ(users[0].szUserID, "4");
    EXPECT_EQ(codes[1], kAccessSuccess);
    EXPECT_EQ(codes[2], kAccessOtherFailure);
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"Users":[{}],"FailCodes":[1]}})"), 0);
    EXPECT_EQ(codes[0], kAccessSuccess);
    codes[0] = kAccessOtherFailure;
    strcpy(users[1].szUserID, "old");
    EXPECT_NE(Receive(get, std::string(kRefused) + R"({"Users":[{}]}}})"), 0);
    EXPECT_STREQ(users[1].szUserID, "") << "who is not in the answer";
    EXPECT_EQ(codes[0], kAccessSuccess);

    std::vector<AccessUserCardInfo> cards(5);
    strcpy(cards[2].szCardNo, "old");
    COperateAccessCardService_Get card;
    card.out = {sizeof card.out, 5, cards.data(), codes};
    EXPECT_NE(Receive(card, std::string(kRefused) +
                                R"({"Cards":[{"CardNo":"1"},{"UpdateTime":86400}],"FailCodes":[1,1,1]}}})"),
              0);
    EXPECT_STREQ(cards[0].szCardNo, "1");
    EXPECT_EQ(cards[1].stuUpdateTime, (DateTime{1970, 1, 2}));
    EXPECT_STREQ(cards[2].szCardNo, "");
    EXPECT_EQ(Receive(card, R"({"result":true,"params":{"Cards":[{},{"CardNo":"2"}],"FailCodes":[]}})"), 0);
    EXPECT_STREQ(cards[1].szCardNo, "2");
}

// Devices take a list that is missing for all of their records.
TEST(AccessService, RemovesOnlyWhatIsNamed)
{
    COperateAccessUserService_Remove users;
    COperateAccessCardService_Remove cards;
    for (const int32_t count : {0, -1, 1}) {
        users.in.nUserNum = cards.in.nCardNum = count;
        EXPECT_EQ(TextOf(users) + TextOf(cards), "") << count;
    }
    strcpy(users.in.szUserIDs[0], "5");
    EXPECT_NE(TextOf(users), "");
}

TEST(AccessService, FindsPageByPage)
{
    CReqUserInfoServiceDoFind find;
    const std::string page = R"({"result":true,"params":{"Info":[{"UserID":"1"},{"UserID":"2"}]}})";
    const struct
    {
        uint32_t token;
        int32_t offset;
        size_t found;
    } pages[] = {{7, 0, 2}, {7, 2, 4}, {7, 4, 6}, {8, 2, 2}, {8, 4, 4}, {8, 0, 2}};  // other tokens: other searches
    for (const auto& row : pages) {
        find.in = {.nOffset = row.offset, .nCount = 1, .nToken = row.token};
        EXPECT_EQ(Receive(find, page), 0);
        EXPECT_EQ(find.found.size(), row.found) << row.token << " " << row.offset;
    }
    find.in.nOffset = 2;
    EXPECT_EQ(Receive(find, R"({"result":true,"ErrCode":4,"params":{"Info":{}}})"), 0);
    EXPECT_EQ(find.found.size(), 2u);
    EXPECT_EQ(find.nErrCode, 4u);
    EXPECT_EQ(Receive(find, R"({"result":true,"params":{}})"), QX_ERROR_ANSWER);

    CReqUserInfoServiceStopFind stop;
    EXPECT_EQ(Receive(stop, R"({"result":true,"ErrCode":4,"ErrCodes":5})"), 0);
    EXPECT_EQ(stop.nErrCodes, 5u);
}

TEST(AccessUser, ComesBackAsItWas)
{
    const struct
    {
        const char *key, *value, *back;
    } cases[] = {
        {"Floors", R"(["1001"])", R"(["1001"])"},
        {"Floors", R"(["101","2"])", R"(["101","2"])"},
        {"Authority", "2", "2"},
        {"Authority", "1", "1"},
        {"Sex", R"("Female")", R"("Female")"},
        {"Sex", R"("female")", R"("")"},
        {"GreenCNHealthStatus", "0", "0"},
        {"GreenCNHealthStatus", "4", "null"},
        {"GreenCNHealthStatus", "-1", "null"},
        {"TypeOfCertificate", "10", "0"},
        {"TestItems", "5", "null"},
        {"FinancialUserType", "null", "null"},
        {"FinancialUserType", "0", "0"},
        {"UserType", "-1", "0"},
        {"AllowCheckInTime", R"("2024-06-01 07:08:09")", R"("2024-6-1 7:8:9")"},
        {"UserID", R"("1234567890123456789012345678901234567890")", R"("1234567890123456789012345678901234567890")"},
        {"Ethnicity", R"("e")", R"("e")"},
        {"Minzu", R"("e")", "null"},
    };
    for (const auto& row : cases) {
        const Value back = BackAndForth(std::string("{\"") + row.key + "\":" + row.value + "}");
        EXPECT_EQ(back[row.key], Parse(std::string("[") + row.back + "]")[0]) << row.key << " " << row.value;
    }
    EXPECT_EQ(BackAndForth(R"({"Minzu":"e"})")["Ethnicity"].asString(), "e");

    Value many;
    for (int i = 0; i < 40; ++i) many["Doors"][i] = i;
    for (int i = 0; i < 100; ++i) many["Floors"][i] = "Tower-" + std::to_string(i + 50);
    EXPECT_EQ(BackAndForth(many.toCompactString())["Doors"].size(), 32u);
    EXPECT_EQ(BackAndForth(many.toCompactString())["Floors"], many["Floors"]);

    const auto user = std::make_unique<AccessUserInfo>();
    user->nDoorNum = user->nUserTimeSectionNum = -1;
    Value sent;
    Write(sent, *user);
    EXPECT_FALSE(sent.isMember("Doors"));
    EXPECT_EQ(sent["UserTimeSections"].size(), 6u);
    EXPECT_FALSE(sent.isMember("UpdateTime"));
}

// Persons are read into one array after the other, corrected and sent back.
TEST(AccessUser, IsSentBackWithAllThatTheDeviceTold)
{
    const std::string longID(40, '7');
    Value told = Parse(R"({"UserName":"n","Minzu":"e","Unheard":1,"UpdateTime":86400})");
    told["UserID"] = longID;
    for (int i = 0; i < 40; ++i) told["Doors"][i] = i;
    Value answer = Parse(R"({"result":true})");
    std::vector<AccessUserInfo> users(1);
    COperateAccessUserService_Get get;
    get.out = {sizeof get.out, 1, users.data(), nullptr};
    for (const Value& person : {Parse(R"({"TestItems":3,"Ethnicity":"x","Password":"p"})"), told}) {
        answer["params"]["Users"][0] = person;
        EXPECT_EQ(Receive(get, answer.toCompactString()), 0);
    }
    EXPECT_STREQ(users[0].szPassword, "");
    EXPECT_STREQ(users[0].szEthnicity, "e");

    COperateAccessUserService_Insert insert;
    insert.in.nUserNum = 1;
    insert.in.pUserInfo = users.data();
    strcpy(users[0].szUserName, "short");  // of two members for one value the changed one is sent
    told["UserName"] = "short";
    EXPECT_EQ(Parse(TextOf(insert))["params"]["UserList"][0], told);
    users[0].nDoorNum = 0;
    EXPECT_EQ(Parse(TextOf(insert))["params"]["UserList"][0]["Doors"], Value(arrayValue));
}

TEST(AccessUser, FillsTheCallersBlocks)
{
    const auto user = std::make_unique<AccessUserInfo>();
    const auto floors = std::make_unique<AccessUserFloorsEx2>();
    const auto times = std::make_unique<AccessUserInfoEx>();
    const auto more = std::make_unique<AccessUserInfoEx2>();
    strcpy(times->szConsumptionTimeSections[7], "old");
    user->pstuFloorsEx2 = floors.get();
    user->pstuUserInfoEx = times.get();
    user->pstuUserInfoEx2 = more.get();
    EXPECT_TRUE(ParseAccessUserInfo(
        Parse(R"({"Floors":["Tower-100"],"ConsumptionTimeSections":["a"],"MultiTimeSections":[{"Door":3}]})"), *user));
    EXPECT_STREQ(floors->szFloors[0], "Tower-100");
    EXPECT_STREQ(times->szConsumptionTimeSections[7], "");
    Value sent;
    Write(sent, *user);
    EXPECT_EQ(sent["Floors"], Parse(R"(["Tower-100"])"));
    EXPECT_EQ(sent["ConsumptionTimeSections"], Parse(R"(["a"])"));
    EXPECT_EQ(sent["MultiTimeSections"][0]["Door"].asInt(), 3);
    EXPECT_FALSE(sent.isMember("SecretProjectInfo"));
}

TEST(AccessService, HasReadersAndWriters)
{
    const Value text = Parse(R"({"UserID":"u","FingerprintPacket":{"Length":1,"Count":2,"DuressIndex":3}})");
    AccessFingerprintInfo finger{};
    Value sent, params;
    EXPECT_TRUE(ParseAccessFingerprintInfo(Value(), finger) && ParseAccessFingerprintInfo(text, finger));
    EXPECT_TRUE(PackAccessFingerprintInfo(finger, sent));
    EXPECT_EQ(sent, text);
    EXPECT_TRUE(PackUserIDList({sizeof(AccessUserIDListParam), 1, {"short"}, {"long"}, 1}, params));
    EXPECT_EQ(params, Parse(R"({"UserIDList":["long"]})"));
}

TEST(AccessUser, TakesFloorsFromABlock)
{
    static AccessUserFloorsEx2 floors{};
    floors.nFloorNum = 1;
    strcpy(floors.szFloors[0], "5");
    ExpectSent<AccessUserInfo>(
        R"({"UserID":"1","Floors":["1","2"]})", [](AccessUserInfo& r) { r.bFloorsEx2 = 1, r.pstuFloorsEx2 = &floors; },
        R"({"UserID":"1","Floors":["5"]})");
}

TEST(AccessFace, SendsThePhotosThatAreLeft)
{
    uint8_t photos[2][10];
    const auto face = std::make_unique<AccessFaceInfo>();
    for (int i : {0, 1}) face->pPhotoData[i] = photos[i], face->nMaxPhotoDataLen[i] = 10;
    const Value told = Parse(R"({"UserID":"1","PhotoData":["REVG","R0hJ"],"New":1})");
    ASSERT_TRUE(ParseRecord(told, face.get()));
    for (const char* left : {R"(["REVG","R0hJ"])", R"(["REVG"])", "[]"}) {
        Value sent;
        EXPECT_TRUE(PackRecord(face.get(), sent));
        EXPECT_EQ(sent["PhotoData"], Parse(left));
        EXPECT_EQ(sent["New"], Value(1));
        --face->nPhotoDataNum;
    }
}

// An application frees its buffers, and then corrects the person's id.
TEST(AccessFace, KeepsWhatWasReadIntoBuffersThatAreGone)
{
    const Value told = Parse(R"({"UserID":"1","FaceData":["REVG"],"PhotoData":["REVG"],"EigenData":["REVG","R0hJ"]})");
    const struct
    {
        const char* what;
        void (*change)(AccessFaceInfo& r);
        const char* differs;
    } cases[] = {
        {"the pointers are null", [](AccessFaceInfo&) {}, "{}"},
        {"the counts and rooms are cleared, too",
         [](AccessFaceInfo& r) {
             r.nFaceDataNum = r.nPhotoDataNum = r.nEigenDataNum = 0;
             r.nMaxFaceDataExLen[0] = r.nMaxPhotoDataLen[0] = r.nMaxEigenDataLen[0] = r.nMaxEigenDataLen[1] = 0;
         },
         "{}"},
        {"the record holds another template",
         [](AccessFaceInfo& r) {
             r.bFaceDataExEnable = 0, r.nFaceDataLen[0] = 3;
             std::memcpy(r.szFaceData[0], "GHI", 3);
         },
         R"({"FaceData":["R0hJ"]})"},
    };
    for (const auto& test : cases) {
        uint8_t buffers[4][8];
        const auto face = std::make_unique<AccessFaceInfo>();
        face->pFaceDataEx[0] = buffers[0], face->pPhotoData[0] = buffers[1];
        face->pEigenData[0] = buffers[2], face->pEigenData[1] = buffers[3];
        face->nMaxFaceDataExLen[0] = face->nMaxPhotoDataLen[0] = 8;
        face->nMaxEigenDataLen[0] = face->nMaxEigenDataLen[1] = 8;
        ASSERT_TRUE(ParseRecord(told, face.get()));
        face->pFaceDataEx[0] = face->pPhotoData[0] = face->pEigenData[0] = face->pEigenData[1] = nullptr;
        strcpy(face->szUserID, "2");
        test.change(*face);
        Value expected = told, sent;
        expected["UserID"] = "2";
        const Value differs = Parse(test.differs);
        for (const std::string& name : differs.getMemberNames()) expected[name] = differs[name];
        EXPECT_TRUE(PackRecord(face.get(), sent)) << test.what;
        EXPECT_EQ(sent, expected) << test.what;
    }
}

TEST(AccessFace, KeepsATemplateThatOnlyABufferCouldHold)
{
    Value told = Parse(R"({"UserID":"1","FaceData":["REVG"]})"), sent, refused;
    told["FaceData"][1] = std::string(4000, 'A');
    const auto face = std::make_unique<AccessFaceInfo>();
    {
        std::vector<uint8_t> buffers(2 * 4096);
        for (int i : {0, 1}) face->pFaceDataEx[i] = &buffers[i * 4096], face->nMaxFaceDataExLen[i] = 4096;
        ASSERT_TRUE(ParseRecord(told, face.get()));
    }
    face->pFaceDataEx[0] = face->pFaceDataEx[1] = nullptr;
    EXPECT_TRUE(PackRecord(face.get(), sent));
    EXPECT_EQ(sent, told);
    face->nFaceDataNum = 3;
    EXPECT_FALSE(PackRecord(face.get(), refused)) << "a new template without data";
}

TEST(AccessUser, KeepsWhatABlockWouldHaveHeld)
{
    static AccessUserInfoEx2 more{};
    more.nSecretProjectInfoNum = 1;
    strcpy(more.szSecretProjectInfo[0], "b");
    ExpectSent<AccessUserInfo>(
        R"({"UserID":"1","SecretProjectInfo":["a"],"MultiTimeSections":[{"Door":1,"TimeSections":[2]}]})",
        [](AccessUserInfo& r) { r.bUserInfoEx2 = 1, r.pstuUserInfoEx2 = &more; },
        R"({"UserID":"1","SecretProjectInfo":["b","a"],"MultiTimeSections":[{"Door":1,"TimeSections":[2]}]})");
}
