#include "ktprotocolstack/face/FaceRecognitionServer.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::face;

namespace {

TEST(FaceRecognitionServer, Records)
{
    Echo::ExpectAll<DeletePersonCondition, PasserbyDbConfig, FaceGroupIdParam, FaceGroupChannelParam,
                    FaceGroupChannelInfo, GroupChannelList, GroupChannelNumbers, GroupReportList, GroupIdList,
                    PersonTypeList, PersonTypeParam, PersonTypeRenameParam, PersonTypeDeleteResult,
                    StartFindPermissionParam, FaceFindResult, FaceFindPage, PermissionCandidate,
                    PermissionGroupSetParam, PermissionGroupSetResult, PermissionPersonSetParam,
                    PermissionPersonSetResult, FaceQualitySetting, FaceRecognitionCaps, FaceDbOperateResult>();
}

TEST(FaceRecognitionServer, Requests)
{
    ExpectRequests({
        {Try<CReqDeleteByUIDFaceRecognitionDB>, "faceRecognitionServer.deleteByUID", R"({"UID":["7","8"]})",
         R"({"ErrCode":[0,268632085]})"},
        {Try<CDeleteByUUIDFaceRecognitionDB>, "faceRecognitionServer.deleteByUUID", R"({"UUID":["a"]})"},
        {Try<CReqGetFaceRecognitionAppendToken>, "faceRecognitionServer.getAppendToken", "null", R"({"Token":9})"},
        {Try<CReqDeletePersonByCondition>, "faceRecognitionServer.deleteByCondition",
         R"({"UID":["1"],"filterCondition":{"CertificateType":"IC","Country":"DE","FeatureState":1,"ID":"5",
             "Name":"A","Sex":"Unknown"},"groupID":"3"})"},
        {Try<CReqDeleteFaceRecognitionGroup>, "faceRecognitionServer.deleteGroup", R"({"groupID":"7"})"},
        {Try<CReqSetFaceRecognitionGroup>, "faceRecognitionServer.setGroup",
         R"({"channel":2,"groupID":["7","8"],"similary":[80,90]})"},
        {Try<CReqGetFaceRecognitionServerPersonType>, "faceRecognitionServer.getPersonTypes", "null",
         R"({"Types":["Guest"],"Default":["Thief","VIP"]})"},
        {Try<CReqAddFaceRecognitionServerPersonType>, "faceRecognitionServer.addPersonType", R"({"Type":"Guest"})"},
        {Try<CReqModifyFaceRecognitionServerPersonType>, "faceRecognitionServer.modifyPersonType",
         R"({"NewType":"Friend","Type":"Guest"})"},
        {Try<CReqDeleteFaceRecognitionServerPersonType>, "faceRecognitionServer.deletePersonType",
         R"({"Type":"Guest"})", R"({"FailedCode":"InUse"})"},
        {Try<CReqStartFindPermission>, "faceRecognitionServer.startFindPermission",
         R"({"condition":{"GroupID":[1],"UIDs":[2,3]}})", R"({"token":5,"totalCount":2})"},
        {Try<CStopFindPermission>, "faceRecognitionServer.stopFindPermission", R"({"token":5})"},
    });
}

TEST(FaceRecognitionServer, SendsPersons)
{
    CReqAddFaceRecognitionDB add;
    add.in.stuPerson.byType = 3;
    EXPECT_EQ(SentParams(add)["person"]["Type"].asString(), "Thief");
    add.nPersonTypeFlags = 1;
    EXPECT_EQ(SentParams(add)["person"]["Type"].asString(), "ArgXT");
    Receive(add, R"({"result":true,"params":{"UID":"12"}})");
    EXPECT_STREQ(add.out.szUID, "12");
    const auto changes = [](auto&& request, const char* method) {
        request.in.nUseExtended = 1;
        request.in.stuPersonEx.szUID[0] = '7';
        EXPECT_STREQ(request.GetMethod(), method);
        EXPECT_EQ(SentParams(request)["person"]["UID"].asString(), "7");
        EXPECT_EQ(Receive(request, "{}"), QX_ERROR_ANSWER);
    };
    changes(CReqModifyFaceRecognitionDB(), "faceRecognitionServer.modify");
    changes(CReqDeleteFaceRecognitionDB(), "faceRecognitionServer.delete");
    CReqModifyFaceRecognitionGroup group;
    group.in.stuGroup.szGroupID[0] = '3';
    EXPECT_EQ(SentParams(group)["group"]["GroupID"].asString(), "3");

    PersonInfoEx persons[2]{};
    persons[1].byType = 3;
    FaceDbBatchAppendItem items[2]{};
    CReqBatchAppendFaceRecognition batch;
    batch.nPersonTypeFlags = 1;
    batch.in.nPersonNum = 2;
    EXPECT_FALSE(SentParams(batch).isMember("person"));
    batch.in.pstuPersons = persons;
    batch.in.emState = "Cancle";
    batch.out.pstuItems = items;
    batch.out.nCount = 2;
    const Value sent = SentParams(batch);
    for (const FaceDbBatchAppendItem& item : items) EXPECT_EQ(item.nErrorCode, QX_ERROR_ANSWER) << "no answer yet";
    EXPECT_EQ(sent["person"].size(), 2u);
    EXPECT_EQ(sent["person"][1]["Type"].asString(), "ArgXT");
    EXPECT_EQ(sent["Info"]["State"].asString(), "Cancle");
    const char* const answer =
        R"({"result":true,"params":{"UIDType":1,"UID":[1,2,3],"UID2":["a","b","c"],"ErrCode":[0,4000000000]}})";
    EXPECT_EQ(Receive(batch, answer), 0);
    EXPECT_EQ(batch.out.nCount, 2);
    EXPECT_STREQ(items[1].szUID2, "b");
    EXPECT_EQ(items[0].nErrorCode, 0);
    EXPECT_EQ(items[1].nErrorCode, QX_ERROR_ANSWER);
    batch.out.nCount = -1;
    EXPECT_EQ(Receive(batch, answer), 0);
    EXPECT_EQ(batch.out.nCount, 0);

    CDeleteByUUIDFaceRecognitionDB remove;
    EXPECT_EQ(Receive(remove, R"({"result":true,"params":{"ErrCode":[2,5,"x"]}})"), 0);
    for (const auto& [i, code] : {std::pair{0, 2}, {1, -1}, {2, -1}}) EXPECT_EQ(int(remove.out.nErrorCodes[i]), code);
    CReqDeleteByUIDFaceRecognitionDB none;
    EXPECT_EQ(TextOf(none), "");
    none.in.ids = {"7", std::string(33, '7')};
    EXPECT_EQ(TextOf(none), "");
}

TEST(FaceRecognitionServer, Groups)
{
    CReqAddFaceRecognitionGroup add;
    FaceRecognitionGroupInfo& group = add.in.stuGroup;
    Value sent = SentParams(add)["group"];
    for (const char* key : {"GroupType", "GroupAttribute", "OverWrite"}) EXPECT_FALSE(sent.isMember(key)) << key;
    group.emGroupType = 2;
    group.emGroupAttribute = 7;
    group.nOverWrite = 2;
    sent = SentParams(add)["group"];
    EXPECT_EQ(sent["GroupType"].asString(), "BlackListDB");
    EXPECT_EQ(sent["GroupAttribute"].asString(), "");
    EXPECT_EQ(sent["OverWrite"].asInt(), 1);
    EXPECT_EQ(sent["PasserbyDBConfig"]["DuplicateRemove"]["TimeSection"].size(), 8u);

    EXPECT_NE(Receive(add, R"({"result":false,"params":{"groupID":"4"}})"), 0);
    EXPECT_STREQ(add.out.szGroupID, "4");

    CReqFindFaceRecognitionGroup find;
    EXPECT_NE(Receive(find, R"({"result":false,"params":{"GroupList":[
        {"groupID":"1","groupType":"AlarmDB","groupSize":5,"channels":[1,2,-1,4],"FeatureState":[1,2,3]},
        {"groupName":"B","channels":[3],"similarity":[80],"FeatureState":[1,2,3,4],"GroupAttribute":"VIP"}]}})"),
              0);
    ASSERT_EQ(find.out.value.size(), 2u);
    const FaceRecognitionGroupInfo &first = find.out.value[0], &second = find.out.value[1];
    EXPECT_STREQ(first.szGroupID, "1");
    EXPECT_EQ(first.emGroupType, 4);
    EXPECT_EQ(first.nGroupSize, 5);
    EXPECT_EQ(first.nChannelNum, 0);
    EXPECT_EQ(first.nFeatureState[0], 0u);
    EXPECT_EQ(second.nChannelNum, 1);
    EXPECT_EQ(second.nSimilarities[0], 80);
    EXPECT_EQ(second.nFeatureState[3], 4u);
    EXPECT_EQ(second.emGroupAttribute, 4);
}

TEST(FaceRecognitionServer, DeletesOnlyWhomAConditionNames)
{
    CReqDeletePersonByCondition remove;
    EXPECT_EQ(TextOf(remove), "");
    remove.in.nUIDNum = 1;
    EXPECT_EQ(TextOf(remove), "");
    remove.in.szUIDs[0][0] = '7';
    EXPECT_EQ(SentParams(remove)["UID"][0], Value("7"));
    remove.in.szGroupID[0] = '3';
    remove.in.nUIDNum = 0;
    EXPECT_EQ(TextOf(remove), "");
    remove.in.bWholeGroup = 1;
    EXPECT_EQ(SentParams(remove)["groupID"], Value("3"));

    CReqDeleteFaceRecognitionGroup group;
    EXPECT_EQ(TextOf(group), "");
    CReqDeleteFaceRecognitionServerPersonType type;
    EXPECT_EQ(TextOf(type), "");
    CReqDeleteFaceRecognitionDB person;
    person.in.stuPerson.byType = 1;
    EXPECT_EQ(TextOf(person), "");
}

TEST(FaceRecognitionServer, TakesAllGroupsFromAChannel)
{
    CReqSetFaceRecognitionGroup set;
    EXPECT_EQ(SentParams(set), Parse(R"({"channel":0,"groupID":[],"similary":[]})"));
}

TEST(FaceRecognitionServer, CorrectsAPersonWithoutSendingItsPicturesAgain)
{
    const std::string told = R"({"UID":"7","Name":"Ann","Important":1,"New":5,"Comment":"a guest",
        "Image":[{"Offset":0,"Length":10,"PictureID":"a"},{"Offset":10,"Length":5,"PictureID":"b"}]})";
    CReqModifyFaceRecognitionDB modify;
    modify.in.nUseExtended = 1;
    PersonInfoEx& person = modify.in.stuPersonEx;
    ASSERT_TRUE(ParsePersonInfoEx(Parse(told), &person));
    strcpy(person.szName, "Eve");
    person.byImportant = 0;
    EXPECT_EQ(SentParams(modify)["person"],
              Parse(R"({"UID":"7","Name":"Eve","Important":0,"New":5,"Comment":"a guest"})"));

    person.stuImagesEx[0] = person.stuImagesEx[1];
    person.stuImagesEx[1] = {.dwLength = 7777};
    const Value images = SentParams(modify)["person"]["Image"];
    EXPECT_EQ(images[0], Parse(R"({"PictureID":"b"})"));
    EXPECT_EQ(images[1]["Length"], Value(7777u));

    ASSERT_TRUE(ParsePersonInfoEx(Parse(told), &person));
    person.stuImages[0] = {.dwLength = 7777};
    person.wImageNum = 1;
    EXPECT_EQ(SentParams(modify)["person"]["Image"][0]["Length"], Value(7777u));
    person.wImageNum = 0;
    EXPECT_EQ(SentParams(modify)["person"]["Image"], Parse("[]"));

    PersonTexts texts{};
    PersonInfo& plain = modify.in.stuPerson;
    texts.LendTo(plain);
    plain.byCommentSize = 4;
    ASSERT_TRUE(ParsePersonInfo(Parse(told), &plain));
    modify.in.nUseExtended = 0;
    EXPECT_EQ(SentParams(modify)["person"]["Comment"].asString(), "a guest");
    strcpy(plain.szComment, "x");
    EXPECT_EQ(SentParams(modify)["person"]["Comment"].asString(), "x");
    ASSERT_TRUE(ParsePersonInfo(Parse(R"({"UID":"8"})"), &plain));
    EXPECT_EQ(SentParams(modify)["person"], Parse(R"({"UID":"8"})")) << "nothing of the person before";
}

TEST(FaceRecognitionServer, RenamesAGroupAndKeepsTheRest)
{
    const Value told = Parse(R"({"Similarity":80,"MaskSimilarity":70,"Capacity":5000,"OverWrite":1,"PasserbyDBConfig":{
        "Capacity":9,"OverWrite":1,"FileHoldTime":7,"DuplicateRemove":{"Enable":true,"Type":1,"Interval":60}}})");
    CReqFindFaceRecognitionGroup find;
    ASSERT_EQ(
        Receive(find, R"({"result":true,"params":{"GroupList":[{"groupID":"1","similarity":[80],"groupType":"New"},)" +
                          told.toCompactString() + "]}}"),
        0);
    CReqModifyFaceRecognitionGroup modify;
    const auto rename = [&](const FaceRecognitionGroupInfo& group) {
        CopyFoundFaceRecognitionGroup(&group, &modify.in.stuGroup);
        modify.in.stuGroup.szGroupName[0] = 'B';
        return SentParams(modify)["group"];
    };
    const Value sent = rename(find.out.value[1]);
    EXPECT_TRUE(Holds(sent, told)) << sent.toCompactString();
    EXPECT_EQ(sent["GroupName"].asString(), "B");
    find.out.value[1].nSimilarity = 0;
    EXPECT_EQ(rename(find.out.value[1])["Similarity"], Value(0u));

    EXPECT_EQ(rename(find.out.value[0]),
              Parse(R"({"GroupID":"1","GroupName":"B","similarity":[80],"groupType":"New"})"));
    find.out.value[0].nCapacity = 6;
    EXPECT_EQ(rename(find.out.value[0])["Capacity"], Value(6u));
}

TEST(FaceRecognitionServer, OtherNameForTheThirdType)
{
    CReqGetFaceRecognitionServerPersonType types;
    types.nPersonTypeFlags = 1;
    EXPECT_EQ(Receive(types, R"({"result":1,"params":{"Default":["Thief","ArgXYF","VIP"]}})"), 0);
    EXPECT_EQ(types.out.byDefaults[0], 0);
    EXPECT_EQ(types.out.byDefaults[1], 3);
    EXPECT_EQ(types.out.byDefaults[2], 4);
}

TEST(FaceRecognitionServer, PermissionPages)
{
    PermissionCandidate candidates[2]{};
    CReqDoFindPermission page;
    page.out.pstuCandidates = candidates;
    page.out.nMaxNum = 2;
    page.in.stuPage.nCount = 50;
    EXPECT_EQ(SentParams(page)["condition"]["count"].asInt(), 2);
    const auto found = [&](const char* number) {
        return Receive(page, std::string(R"({"result":true,"params":{"results":{"found":)") + number +
                                 R"(,"candidates":[{"UID":1},{"UID":2,"PerGroupID":[5]},{"UID":3}]}}})");
    };
    EXPECT_EQ(found("-1"), 0);
    EXPECT_EQ(page.out.nRetNum, 0);
    EXPECT_EQ(candidates[0].nUID, 0u);
    EXPECT_EQ(found("3"), 0);
    EXPECT_EQ(page.out.nFound, 3);
    EXPECT_EQ(page.out.nRetNum, 2);
    EXPECT_EQ(candidates[1].nPerGroupID[0], 5u);
    EXPECT_EQ(Receive(page, R"({"result":true,"params":{"results":{"found":2,"candidates":[{},{"UID":4}]}}})"), 0);
    EXPECT_TRUE(candidates[0].nUID == 0 && candidates[1].nUID == 4 && candidates[1].nGroupNum == 0);
    EXPECT_NE(Receive(page, R"({"result":true,"params":{}})"), 0);
}

TEST(FaceRecognitionServer, Codecs)
{
    ExpectPacksAmongOthers(PackChannelNumber, R"({"channel":2})");
    ExpectParses(ParseChannelGroupList, R"({"groupID":["1"],"similary":[80]})");
    ExpectPacksAmongOthers(PackGroupChannelList, R"({"groupID":"1","list":[{"channelCode":"a"}]})");
    ExpectPacksAmongOthers(PackGroupChannelNumbers, R"({"channel":[1,2]})");
    ExpectParses(ParseReportList, R"({"report":[true,false]})");
    ExpectPacksAmongOthers(PackPersonUidList, R"({"person":[{"UID":"5"}]})");
    ExpectPacksAmongOthers(PackGroupIdList, R"({"GroupID":["1"]})");
    ExpectParses(ParseTokenAnswer, R"({"token":5})");
    ExpectPacksAmongOthers(PackTokenParam, R"({"token":5})");
    ExpectPacksAmongOthers(PackFaceQualityQuery, R"({"Channel":2})");
    ExpectPacksAmongOthers(PackFaceQualitySetting, R"({"Channel":2,"Yaw":-30})");
    ExpectParses(ParseFaceQualityInfo, R"({"AlignScore":7})");
    ExpectParses(ParseFaceRecognitionCaps, R"({"FaceBoxColor":{"DefaultColor":[1,2,3,4]}})");
    ExpectPacksAmongOthers(PackPermissionGroups, R"({"PerGroupInfo":[{"Name":"a"}],"operate":1})");
    ExpectParses(ParsePermissionGroupResult, R"({"PerGroupID":[5],"ErrCode":[1]})");
    ExpectPacksAmongOthers(PackPermissionPersons, R"({"PermissionPerson":[{"PerGroupID":[5]}]})");
    ExpectParses(ParsePermissionPersonResult, R"({"UID":[5],"ErrCode":[2]})");
    EXPECT_EQ(FaceQualitySetting{}.dwSize, sizeof(FaceQualitySetting));
}

TEST(FaceRecognitionServer, Copies)
{
    ExpectCopies(CopyFaceDbOperateParam, CopyFaceDbOperateResult, CopyFaceRecognitionGroupInfo, CopyFaceGroupParam,
                 CopyFaceGroupIdParam, CopyFindFaceGroupParam, CopyFaceGroupChannelParam, CopyFindFaceGroupOutput,
                 CopyFaceGroupExtraRecord);
    FaceDbOperateResult result{.szUID = "5", .nErrorCodeNum = 1}, appended{};
    CopyFaceDbAppendResult(&result, &appended);
    EXPECT_STREQ(appended.szUID, "5");
    EXPECT_EQ(appended.nErrorCodeNum, 0);
}

}  // namespace
