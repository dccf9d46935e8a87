/*
 * Checks how the remote face, file transfer and recharge messages are turned into JSON and read
 * back. The tables pair a request type with its method name, the parameters it sends and, where
 * one is given, an answer and what remains of it. Single cases then cover what a table cannot
 * show: missing fields, full buffers, unknown codes and objects used for more than one message.
 * Much of this rests on reuse, because a second message must replace what the first left behind
 * while pointers lent by the caller stay in place.
 */
#include "ktprotocolstack/traffic/NetFileTransfer.h"
#include "ktprotocolstack/traffic/RechargeBusiness.h"
#include "ktprotocolstack/traffic/RemoteFaceRecognition.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::traffic;

TEST(RemoteFaces, ComeBack)
{
    Echo::ExpectAll<RemoteFaceGroupCreateParam, RemoteFaceGroupListInfo, RemoteFaceGroupModifyParam,
                    RemoteFaceGroupSimilarityParam, RemoteFaceGroupSimilarityInfo, RemoteFaceMultiAppendResult,
                    RemoteFaceAppendStateInfo, RemoteFaceRegFindCondition, RemoteFacePieceParam, RemoteFacePieceInfo,
                    RemoteFaceCapsInfo>();
}

TEST(RemoteFaces, SendAndRead)
{
    // A row holds the request, its method, the parameters and the answer. A further string is
    // given where the answer does not come back as sent: the group type "WhiteListDB" returns as
    // an empty text, and a FeatureState of two numbers returns as four, padded with zeros.
    // Channels and offsets of 3000000000 do not fit a signed 32-bit number, so a narrower field
    // would break these rows.
    ExpectRequests({
        {Try<CReqRemoteFaceRecognitionCreateGroup>, "RemoteFaceRecognition.createGroup",
         R"({"channel":1,"group":{"GroupType":"BlackListDB","GroupDetail":"d","GroupName":"n"}})",
         R"({"groupID":"g"})"},
        {Try<CReqRemoteFaceRecognitionFindGroup>, "RemoteFaceRecognition.findGroup",
         R"({"channel":3000000000,"groupID":"g"})",
         R"({"GroupList":[{"groupType":"WhiteListDB","groupSize":3,"channels":[1,2],"FeatureState":[4,5]}]})",
         R"({"GroupList":[{"groupType":"","groupSize":3,"channels":[1,2],"FeatureState":[4,5,0,0]}]})"},
        {Try<CReqRemoteFaceRecognitionDeleteGroup>, "RemoteFaceRecognition.deleteGroup",
         R"({"channel":1,"groupID":"g"})"},
        {Try<CReqRemoteFaceRecognitionSetGroup>, "RemoteFaceRecognition.setGroup",
         R"({"channel":1,"groupID":["a","b"],"similary":[-1]})"},
        {Try<CReqRemoteFaceRecognitionGetGroup>, "RemoteFaceRecognition.getGroup", R"({"channel":1})",
         R"({"groupID":["a","b"]})"},
        {Try<CReqRemoteFaceRecognitionPutDisposition>, "RemoteFaceRecognition.putDisposition",
         R"({"channel":1,"groupID":"g","similary":80})"},
        {Try<CReqRemoteFaceRecognitionDelDisposition>, "RemoteFaceRecognition.deleteDisposition",
         R"({"channel":-1,"groupID":"g"})"},
        {Try<CReqRemoteFaceRecognitionDeletePerson>, "RemoteFaceRecognition.deletePerson",
         R"({"channel":1,"person":{"UID":"u","GroupID":""}})"},
        {Try<CRemoteFaceRecognitionAppendStateDetach>, "RemoteFaceRecognition.detachAppendState", R"({"proc":9})"},
        {Try<CReqRemoteFaceRecognitionStartFindRegInfo>, "RemoteFaceRecognition.startFindRegInfo",
         R"({"channel":1,"condition":{"Range":["AlarmDB"],"GroupID":["g"],"UIDs":["u"],"OrderType":"AscByStorageTime",
             "BirthdayRange":["","2000-01-01 00:00:00"],"EndTime":"2023-01-02 03:04:05"},
             "person":{"CertificateType":"Passport","Name":"n","ID":"i",
             "Province":"p","City":"c","FeatureState":1}})",
         R"({"token":3,"totalCount":9})"},
        {Try<CReqRemoteFaceRecognitionDoFind>, "RemoteFaceRecognition.doFind",
         R"({"channel":1,"condition":{"token":3000000000,"beginNumber":0,"count":2,"NeedData":1}})",
         R"({"found":120,"candidates":[{}]})", R"({"found":120,"candidates":null})"},
        {Try<CReqRemoteFaceRecognitionStopFind>, "RemoteFaceRecognition.stopFind", R"({"channel":1,"token":3})"},
        {Try<CReqRemoteFaceRecognitionDownloadPiece>, "RemoteFaceRecognition.downloadPiece",
         R"({"channel":1,"fileName":"f","offset":3000000000,"needLength":4})", R"({"fileLength":5,"packetLength":4})"},
        {Try<CReqRemoteFaceRecognitionGetCaps>, "RemoteFaceRecognition.getCaps", R"({"channel":3000000000})",
         R"({"function":1,"reAbstract":2,"ModifyPersonByToken":2,"SearchObjectTypeMask":6,
             "FaceBoxColor":{"Support":true,"DefaultColor":[1,2,3,4]}})",
         R"({"function":1,"reAbstract":null,"ModifyPersonByToken":false,"SearchObjectTypeMask":6,
             "FaceBoxColor":{"Support":true,"DefaultColor":[1,2,3,4]}})"},
    });
    // A bare success is not enough for findGroup: without a GroupList the result has to be an
    // error.
    CReqRemoteFaceRecognitionFindGroup find;
    EXPECT_NE(Receive(find, R"({"result":true})"), 0);
    CReqRemoteFaceRecognitionModifyGroup modify;
    std::snprintf(modify.in.groupName, 8, "n");
    // A similarity of zero is left out of the group altogether, while the empty texts are still
    // written. Compare the check below, where a value of 8 makes the member appear.
    EXPECT_EQ(SentParams(modify)["group"], Parse(R"({"GroupID":"","GroupName":"n","GroupDetail":""})"));
    modify.in.similarity = modify.in.timeSection.stuSections[0][0].nEndHour = 8;
    // The flag wins over the data. Hour 8 was just stored in the time section, yet with
    // keepTimeSection set the section must be absent from what is sent.
    modify.in.keepTimeSection = 1;
    const Value group = SentParams(modify)["group"];
    EXPECT_TRUE(group.isMember("Similarity"));
    EXPECT_FALSE(group.isMember("TimeSection"));
    // With no groups the two lists are sent as empty arrays and not as null, so the device still
    // receives lists.
    CReqRemoteFaceRecognitionSetGroup set;
    EXPECT_EQ(SentParams(set), Parse(R"({"channel":0,"groupID":[],"similary":[]})"));
    // An empty search writes its condition as null and has no "person" member at all, unlike the
    // full search in the table.
    CReqRemoteFaceRecognitionStartFindRegInfo all;
    EXPECT_EQ(SentParams(all), Parse(R"({"channel":0,"condition":null})"));
    // These three requests delete by an identifier, and none is supplied here, so they are
    // expected to be refused.
    ExpectRefused<CReqRemoteFaceRecognitionDeleteGroup, CReqRemoteFaceRecognitionDelDisposition,
                  CReqRemoteFaceRecognitionDeletePerson>();
}

TEST(RemoteFaces, AreAppendedAndFollowed)
{
    // make_unique value-initialises the array, so every field not set below starts from its
    // default and only the type of the first person differs.
    const auto persons = std::make_unique<PersonInfoEx[]>(2);
    persons[0].byType = 3;
    CReqRemoteFaceRecognitionMultiAppendAsync append;
    append.in.personCount = 2;
    // The count alone does not produce a list: with two persons announced but a null pointer,
    // "person" is left out and the pointer is not followed.
    EXPECT_FALSE(Parse(TextOf(append))["params"].isMember("person"));
    append.in.persons = persons.get();
    // The flag selects the table that byType is looked up in. The same value 3 is written as
    // "Thief" with flag 0 and as "ArgXT" with flag 1, so changing one table must not touch the
    // other.
    for (const int flags : {0, 1}) {
        append.in.personTypeFlags = flags;
        const Value sent = Parse(TextOf(append))["params"]["person"];
        EXPECT_EQ(sent.size(), 2u);
        EXPECT_NE(sent[0].toCompactString().find(flags ? "ArgXT" : "Thief"), std::string::npos);
    }
    // The answer has one token per person, in an array, and tokens[1] is the second of them.
    EXPECT_EQ(Receive(append, R"({"result":true,"params":{"token":[5,6]}})"), 0);
    EXPECT_EQ(append.out.tokens[1], 6u);
    // A modification carries one person as an object, whereas the append above carries an array.
    CReqRemoteFaceRecognitionModifyPerson modify;
    EXPECT_TRUE(Parse(TextOf(modify))["params"]["person"].isObject());

    CRemoteFaceRecognitionAppendStateAttach attach;
    // Of the three numbers only the 9 reaches the wire, as "proc".
    attach.SetRequestInfo({1, 9, 0});
    EXPECT_EQ(Sent(attach), R"(RemoteFaceRecognition.attachAppendState { "proc" : 9 })");
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    // The lists of a report are counted separately. One token gives a tokenCount of 1, but
    // "channel" does not count as a report, so reportCount stays 0.
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyRemoteFaceAppendState",
                                  "params":{"state":{"Token":[5],"UID":["u"],"channel":[3]}}})"),
              0);
    EXPECT_EQ(attach.out.tokenCount, 1);
    EXPECT_EQ(attach.out.reportCount, 0);
    EXPECT_STREQ(attach.out.uids[0], "u");

    char picture[8];
    CReqRemoteFaceRecognitionDownloadPiece piece;
    // The buffer belongs to the caller and is lent through the output record. Reading an answer
    // must keep both the pointer and its length, even when the answer brings no data, or the next
    // piece would have nowhere to go.
    piece.out.buffer = picture;
    piece.out.bufferLength = sizeof picture;
    EXPECT_EQ(Receive(piece, R"({"result":true,"params":{"fileLength":9}})"), 0);
    EXPECT_TRUE(piece.out.buffer == picture && piece.out.bufferLength == sizeof picture);

    CReqRemoteFaceRecognitionDoFind find;
    const std::string page = R"({"result":true,"params":{"found":9,"candidates":[{"Range":"AlarmDB","Person":{"UID":"u",
        "NameEX":"long","Image":[{"FilePath":"a/long/path/to/a/picture"}]}},{"Range":"AlarmDB"}]}})";
    // There are two slots although only one is asked for below, so the second one shows whether
    // reading goes past the requested count.
    const auto candidates = std::make_unique<RemoteFaceCandidate[]>(2);
    const auto extra = MakeRecord<PersonExtraInfo>();
    candidates[0].person.pstuExtraInfo = extra.get();
    find.out.candidates = candidates.get();
    // The count asked for also limits what is stored. The page holds two candidates, one is kept,
    // and the range of the second slot remains 0.
    find.in.count = 1;
    EXPECT_EQ(Receive(find, page), 0);
    EXPECT_EQ(Receive(find, page), 0);  // the paths of the page before do not leak
    EXPECT_EQ(find.out.candidateCount, 1);
    EXPECT_STREQ(candidates[0].person.szUID, "u");
    EXPECT_STREQ(extra->szNameEX, "long");
    EXPECT_TRUE(candidates[0].range.Is("AlarmDB"));
    EXPECT_EQ(candidates[1].range, 0);

    // The 3 is a leftover planted on purpose. The next page says nothing about houses, so reading
    // must set it to 0 while the pointer to this caller-owned record survives.
    ResidentsInfo houses{.nHouseNum = 3};
    candidates[0].person.pstuResidentsInfo = &houses;
    // The image here has no FilePath, so the path pointer must become null and not go on pointing
    // at the text of the page before.
    EXPECT_EQ(Receive(find, R"({"result":true,"params":{"candidates":[{"Person":{"UID":"v","Image":[{}]}}]}})"), 0);
    const PersonInfoEx& next = candidates[0].person;  // nothing stays of whom the page before had here
    EXPECT_STREQ(next.szUID, "v");
    EXPECT_FALSE(next.stuImages[0].szFilePath);
    EXPECT_TRUE(next.pstuExtraInfo == extra.get() && next.pstuResidentsInfo == &houses && houses.nHouseNum == 0);
}

TEST(NetFileTransfer, ComesBack)
{
    Echo::ExpectAll<FaceLibDownloadProgressInfo, FaceLibModelProgressInfo, PlateNumberLibDownloadProgressInfo,
                    FileUploadResultInfo, FtpPicDownloadStateInfo, FaceLibDownloadTask, PlateNumberLibDownloadTask,
                    PicFileDownloadTask, FtpServerListParam, FaceLibDownloadStateInfo, PlateNumberLibStateInfo,
                    NetFileTransferCapsInfo>();
}

TEST(NetFileTransfer, ReportsHowFarItIs)
{
    ExpectRequests({
        {Try<CDetachReqFaceDataBaseDownLoadResult>, "NetFileTransfer.detachFaceLibDownloadResult", R"({"SID":3})"},
        {Try<CDetachReqFaceDataBaseModelResult>, "NetFileTransfer.detachFaceLibModelResult", R"({"SID":3})"},
        {Try<CDetachReqPlateNumberDbDownloadResult>, "NetFileTransfer.detachPlateNumberLibDownloadResult",
         R"({"SID":3})"},
        {Try<CDetachReqFileUploadResult>, "NetFileTransfer.detachFileUploadResult", R"({"SID":3})"},
        {Try<CDetachReqPicFileDownloadResult>, "NetFileTransfer.detachPicFileDownloadResult", R"({"SID":3})"},
    });
    CReqAttachFaceDataBaseDownLoadResult faces;
    // The same object takes every notification, so a code that was not overwritten would show up
    // in the next check. params is pasted in as it is and has to be complete JSON.
    const auto errorOf = [&](const std::string& params) {
        EXPECT_EQ(Receive(faces, R"({"method":"client.notifyDownloadFaceLibProgress","params":)" + params + "}"), 0);
        return faces.out.errorCode;
    };
    // Only known codes pass. 3 is kept, while 1 and 9 become -1, as does a missing code. Being a
    // small number is therefore not enough to be accepted.
    EXPECT_EQ(errorOf(R"({"ErrorCode":1})"), -1);
    EXPECT_EQ(errorOf(R"({"ErrorCode":3})"), 3);
    EXPECT_EQ(errorOf(R"({"ErrorCode":9})"), -1);
    EXPECT_EQ(errorOf("{}"), -1);
    CReqAttachFaceDataBaseModelResult models;
    // The model progress hands its code through without such a filter: 42 stays 42.
    EXPECT_EQ(Receive(models, R"({"method":"client.notifyFaceLibModelProgress","params":{"ErrorCode":42}})"), 0);
    EXPECT_EQ(models.out.errorCode, 42);
    CReqAttachPlateNumberDbDownloadResult plates;
    EXPECT_EQ(Sent(plates), "NetFileTransfer.attachPlateNumberLibDownloadResult null");
    CReqAttachFileUploadResult uploads;
    EXPECT_EQ(Receive(uploads, R"({"method":"client.notifyFileUploadResult","params":{"UploadResult":[{"Code":8}]}})"),
              0);
    EXPECT_EQ(uploads.out.results[0].code, 8);
    CReqAttachPicFileDownloadResult pictures;
    // Two notifications go into one object. The second must land in items[0] again, giving task 1
    // and then task 2, and not be appended behind the first.
    for (int i = 1; i < 3; ++i) {
        EXPECT_EQ(Receive(pictures, R"({"method":"client.notifyFtpPicDownloadState","params":{"UrlList":[{"TaskId":)" +
                                        std::to_string(i) + "}]}}"),
                  0);
        EXPECT_EQ(pictures.out.items[0].taskId, uint32_t(i));
    }
    // An object where the list should be counts as an empty list. The notification is still
    // accepted, its SID is taken, and the item of the round before is gone.
    EXPECT_EQ(Receive(pictures, R"({"method":"client.notifyFtpPicDownloadState","params":{"SID":4,"UrlList":{}}})"), 0);
    EXPECT_EQ(pictures.out.count, 0);
    EXPECT_EQ(pictures.GetSID(), 4u);
}

TEST(NetFileTransfer, DescribesTasks)
{
    FaceLibDownloadTask tasks[2]{};
    // One more than the four addresses that are written. The count has to be cut before the loop
    // over the array, which gives the size of 4 below.
    tasks[0].urls.count = 5;
    FaceLibDownloadTaskParam faces{};
    Value sent;
    Write(sent, faces);
    // Without tasks the member is an empty array, not null and not absent.
    EXPECT_EQ(sent["TaskInfo"].type(), arrayValue);
    faces.tasks = tasks;
    faces.taskCount = 2;
    Write(sent, faces);
    EXPECT_EQ(sent["TaskInfo"][0]["URLList"].size(), 4u);
    FtpServerListParam servers{};
    // Six servers are announced and four are written. Protocol 0 becomes "ftps", and 1 becomes an
    // empty text. An empty directory is left out of its server.
    servers.serverCount = 6;
    servers.servers[1].protocol = 1;
    Value list;
    Write(list, servers);
    EXPECT_EQ(list["FTPServers"].size(), 4u);
    EXPECT_EQ(list["FTPServers"][0]["Protocol"].asString(), "ftps");
    EXPECT_EQ(list["FTPServers"][1]["Protocol"].asString(), "");
    EXPECT_FALSE(list["FTPServers"][0].isMember("Directory"));
    ExpectPacks(PackFaceLibDownloadTasks,
                R"({"FaceLibVersion":"v","PacketTotal":2,"PacketIndex":1,"TaskInfo":[],"GroupID":"g"})");
    ExpectPacks(PackPlateNumberLibDownloadTasks,
                R"({"PlateNumberLibVersion":"v","PacketTotal":2,"PacketIndex":1,"TaskInfo":[]})");
    ExpectPacks(PackPicFileDownloadTasks, R"({"PacketTotal":2,"PacketIndex":1,"DelayTime":3,"TaskInfo":[]})");
    ExpectPacksAmongOthers(PackFtpServerList, R"({"FTPServers":[{"IP":"i","Port":21,"Directory":"d"}]})");
    ExpectParses(ParseFaceLibDownloadState, R"({"Info":{"GroupID":"g","FaceLibInfoEx":[{"TotalDownloadCount":2}]}})");
    ExpectParses(ParsePlateNumberLibState, R"({"Info":{"PlateNumberLibVersion":"v"}})");
    ExpectParses(ParseNetFileTransferCaps, R"({"caps":{"SupportFaceLibDownload":true}})");
}

TEST(RechargeBusiness, AnswersForTheTerminal)
{
    CReqRechargeBusinessAttach attach;
    EXPECT_EQ(Sent(attach), "RechargeBusiness.attach null");
    // The session number comes with the answer to the attach, and the detach below has to send the
    // same number back.
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":12}})"), 0);
    EXPECT_EQ(attach.GetSID(), 12u);
    CReqRechargeBusinessDetach detach;
    detach.in.SID = 12;
    EXPECT_EQ(Sent(detach), R"(RechargeBusiness.detach { "SID" : 12 })");

    RechargeNotifyInfo notice{};
    // type is pasted in without quotes, so a test can pass null or a number in different
    // spellings. The event always holds the fields of both kinds, which shows which of them get
    // read.
    const auto read = [&](const std::string& type) {
        return ParseRechargeNotify(&notice, R"({"params":{"businessType":)" + type +
                                                R"(,"businessID":"b","event":{"queryType":1,"amount":50,"cardNo":"c",
                                                   "localTime":"2023-01-02 03:04:05.6","photoData":"YWJjZGVm"}}})");
    };
    // The kind is the number on the wire plus one. Null counts as 0 and gives kind 1, a query:
    // queryType goes from 1 to 2 and the amount of 50 is ignored. 1.0 gives kind 2, a recharge,
    // where the amount is read.
    EXPECT_EQ(read("null"), 1);
    EXPECT_EQ(notice.kind, 1);
    EXPECT_EQ(notice.event->amount, 0u);
    EXPECT_EQ(notice.event->queryType, 2);
    EXPECT_EQ(read("1.0"), 1);
    EXPECT_EQ(notice.kind, 2);
    EXPECT_EQ(notice.event->amount, 50u);
    EXPECT_EQ(notice.event->localTime.nSecond, 5);
    // The photo arrives as Base64 and photoLength is that of the decoded bytes, 6 and not 8. This
    // has to stop the test when it fails, because the comparison below reads six bytes.
    ASSERT_EQ(notice.event->photoLength, 6);
    EXPECT_EQ(std::memcmp(notice.event->photo.get(), "abcdef", 6), 0);
    // Text that is not JSON returns 0 and leaves the record as it was, so the kind is still 2.
    EXPECT_EQ(ParseRechargeNotify(&notice, "?"), 0);
    EXPECT_EQ(notice.kind, 2);
    RechargeNotifyInfo copy{};
    // The copy must own its event and photo. The next read drops the event of the original, and
    // the copy still has to show the amount of 50 and the same six bytes.
    EXPECT_TRUE(CopyRechargeNotifyInfo(&notice, &copy));
    // Type 2 is a number without a kind. The message still counts as read, but the kind becomes 0
    // and no event is left from before.
    EXPECT_EQ(read("2"), 1);
    EXPECT_EQ(copy.event->amount, 50u);
    EXPECT_EQ(std::memcmp(copy.event->photo.get(), "abcdef", 6), 0);
    EXPECT_EQ(notice.kind, 0);
    EXPECT_FALSE(notice.event);

    CReqRechargeBusinessSetQueryResult query;
    CReqRechargeBusinessSetRechargeResult recharge;
    // "result" is not a field of the input but follows from the error code: 0 sends true and 5
    // sends false.
    query.in.balance = 7;
    recharge.in.errorCode = 5;
    EXPECT_EQ(Parse(TextOf(query))["params"]["queryResult"],
              Parse(R"({"result":true,"errorCode":0,"cardNo":"","userID":"","balance":7})"));
    EXPECT_EQ(Parse(TextOf(recharge))["params"]["rechargeResult"]["result"], Value(false));
}
