// Fingerprints, faces and irises of the access service, and what it can do.
#include <algorithm>

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/access/AccessCaps.h"
#include "ktprotocolstack/access/AccessFace.h"
#include "ktprotocolstack/access/AccessFingerprint.h"
#include "ktprotocolstack/access/AccessIris.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::access;

TEST(AccessData, ComesBack)
{
    Echo::ExpectAll<AccessFingerprintGetParam, AccessFingerprintGetInfo, AccessFaceFindInfo, AccessServiceCapsInfo,
                    AccessIrisListParam, AccessIrisRemoveParam>();
}

TEST(AccessData, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqFingerPrintServiceInsert>, "AccessFingerprint.insertMulti", R"({"AccessFingerprints":null})"},
        {Try<CReqFingerPrintServiceGet>, "AccessFingerprint.get", R"({"UserID":"u"})",
         R"({"FingerprintPacket":{"Length":810,"Count":2,"DuressIndex":1,"UpdateTime":5}})"},
        {Try<CReqFingerPrintServiceRemove>, "AccessFingerprint.removeMulti", R"({"UserIDList":["u"]})"},
        {Try<CReqFingerPrintServiceClear>, "AccessFingerprint.removeAll"},
        {Try<CReqFaceService_Remove>, "AccessFace.removeMulti", R"({"UserIDList":["u"]})"},
        {Try<CReqFaceService_Clear>, "AccessFace.removeAll"},
        {Try<CReqFaceInfoServiceStartFind>, "AccessFace.startFind", R"({"Condition":{"UserID":"5"}})",
         R"({"Token":1,"Total":2,"Caps":3})"},
        {Try<CReqFaceInfoServiceStartFind>, "AccessFace.startFind"},
        {Try<CReqFaceInfoServiceDoFind>, "AccessFace.doFind", R"({"Token":1,"Offset":2,"Count":3})",
         R"({"Info":[{"UserID":"u","MD5":["a"]}]})"},
        {Try<CReqFaceInfoServiceStopFind>, "AccessFace.stopFind", R"({"Token":1})"},
        {Try<COperateAccessService_GetCaps>, "AC.getCaps", R"({"WantCaps":true,"WantMethods":true})",
         R"({"Caps":{"AC":{"OnlySingleDoorAuth":2,"HasCardAuth":2,"HasFingerprintAuth":3,"UnlockModes":[0,3]},)"
         R"("AccessFingerprint":{"MaxFingerprints":9},"InterLockCaps":{"Main":{"Within":{"MaxDoors":4}}}}})",
         R"({"Caps":{"AC":{"OnlySingleDoorAuth":false,"HasCardAuth":true,"HasFingerprintAuth":3,"UnlockModes":[0,3]},)"
         R"("AccessFingerPrint":{"MaxFingerprints":9},"InterLockCaps":{"Main":{"Within":{"MaxDoors":4}}}}})"},
        {Try<CReqMultiInsertAccessIris>, "AccessIris.insertMulti",
         R"({"IrisList":[{"UserID":"u"},{"UserID":"v","IrisData":[{"IrisInfo":[{"Type":1,"PhotoUrl":"p"}]}]}]})"},
        {Try<CReqMultiRemoveAccessIris>, "AccessIris.removeMulti", R"({"UserList":["u"]})"},
        {Try<CReqRemoveAllAccessIris>, "AccessIris.removeAll"},
    });
    CReqMultiUpdateAccessIris update;
    uint8_t photo[] = {1, 2, 3};
    auto& user = update.in.stuUsers[0];
    update.in.nUserNum = user.nIrisDataNum = user.stuIrisData[0].nIrisInfoNum = 1;
    user.stuIrisData[0].stuIrisInfo[0].pPhotoData = photo;
    for (const int length : {0, 3}) {
        user.stuIrisData[0].stuIrisInfo[0].nPhotoDataLen = length;
        const Value sent = Parse(TextOf(update));
        EXPECT_FALSE(sent.isMember("service"));
        EXPECT_EQ(sent["params"]["IrisList"][0]["IrisData"][0]["IrisInfo"][0],
                  Parse(length ? R"({"Type":0,"PhotoData":"AQID"})" : R"({"Type":0})"));
    }
    EXPECT_NE(Receive(update, R"({"result":false,"error":{"code":1}})"), 0);
    EXPECT_EQ(update.out.nFailCount, 1);
    EXPECT_EQ(int(update.out.nFailCodes[0]), kAccessOtherFailure);
}

TEST(AccessData, TellsWhatFailed)
{
    CReqFingerPrintServiceUpdate prints;
    AccessFailCode code = kAccessSuccess;
    prints.in.nNum = 1;
    EXPECT_EQ(TextOf(prints), "");
    const AccessFailCodeInfo mine{sizeof mine, 1, &code};
    EXPECT_TRUE(ParamConvert(&mine, &prints.out));
    EXPECT_NE(Receive(prints, R"({"result":false,"error":{"code":9,"detail":{"FailCodes":["x",5]}}})"), 0);
    EXPECT_EQ(prints.nErrCode, 9u);

    constexpr struct
    {
        uint32_t error;
        int32_t failure;
    } codes[] = {{0, 0}, {0x80000092, 52}, {0x8000048a, 53}, {0x800004bb, 56}, {0x80000473, 8}, {5, 1}};
    for (const auto& row : codes) EXPECT_EQ(ConvertIrisFailCode(int32_t(row.error)), row.failure) << row.error;
    CReqMultiInsertAccessIris irises;
    EXPECT_NE(Receive(irises, R"({"result":false,"error":{"code":9,"detail":{"FailCount":2,)"
                              R"("FailCodes":[0,1,1,1,1,1,1,1,1,1,1,1]}}})"),
              0);
    EXPECT_EQ(irises.out.nFailCount, 2);
    EXPECT_EQ(irises.out.nFailCodes[0], 0);
    EXPECT_EQ(irises.out.nFailCodes[9], 1);
    irises.in.nUserNum = 2;
    EXPECT_NE(TextOf(irises), "");  // the next batch, which no answer has confirmed
    EXPECT_EQ(irises.out.nFailCount, 2);
    EXPECT_EQ(std::vector<int>(irises.out.nFailCodes, irises.out.nFailCodes + 3), (std::vector<int>{1, 1, 0}));
}

TEST(AccessFace, TravelsWithItsPictures)
{
    std::vector<AccessFaceInfo> faces(2);
    std::vector<uint8_t> data(4096, 'A');
    AccessFaceInfo& face = faces[0];
    EXPECT_STREQ(CReqFaceService_Update::GetMethodName(), "AccessFace.updateMulti");
    CReqFaceService_Insert insert;
    insert.in.nNum = 1;
    EXPECT_EQ(TextOf(insert), "");
    insert.in.pstuFaces = faces.data();
    face.nFaceDataNum = -1;
    std::fill_n(face.nFaceDataLen, 20, 3);
    EXPECT_EQ(Parse(TextOf(insert))["params"]["FaceList"][0]["FaceData"].size(), 20u);
    face.nFaceDataLen[0] = 4000;
    EXPECT_EQ(TextOf(insert), "");
    face.bFaceDataExEnable = 1;
    EXPECT_EQ(TextOf(insert), "");
    face.nFaceDataNum = 1;
    face.pFaceDataEx[0] = data.data();
    face.nFaceDataExLen[0] = 3000;
    face.nPhotoDataNum = 1;
    EXPECT_EQ(TextOf(insert), "");
    face.pPhotoData[0] = data.data();
    face.nPhotoDataLen[0] = 3;
    const Value sent = Parse(TextOf(insert))["params"]["FaceList"][0];
    EXPECT_EQ(sent["PhotoData"], Parse(R"(["QUFB"])"));

    // The template is too long for the record: only the caller's buffer can take it.
    const std::string answer = R"({"result":true,"params":{"FaceDataList":[)" + sent.toCompactString() + "]}}";
    for (const int room : {4096, 2999}) {
        std::vector<uint8_t> buffer(size_t(room), 'B'), photo(3);
        faces[1] = {};
        faces[1].pFaceDataEx[0] = buffer.data();
        faces[1].nMaxFaceDataExLen[0] = room;
        faces[1].pPhotoData[0] = photo.data();
        faces[1].nMaxPhotoDataLen[0] = 3;
        CReqFaceService_Get get;
        get.out.nMaxNum = 1;
        get.out.pstuFaces = &faces[1];
        EXPECT_EQ(Receive(get, answer), room == 4096 ? 0 : QX_ERROR_ANSWER);
        EXPECT_EQ(faces[1].nFaceDataExLen[0], room == 4096 ? 3000 : 0);
        EXPECT_EQ(faces[1].nFaceDataLen[0], 0);
        EXPECT_EQ(faces[1].bFaceDataExEnable, room == 4096);
        EXPECT_EQ(photo[0], room == 4096 ? 'A' : 0);
    }

    AccessFailCode codes[2] = {kAccessOtherFailure, kAccessOtherFailure};
    CReqFaceService_Get get;
    get.out = {sizeof get.out, 2, faces.data(), codes};
    EXPECT_NE(Receive(get, R"({"result":false,"error":{"code":9,"detail":{"FaceDataList":[{"UserID":"u",)"
                           R"("FaceData":["QUFB","QUFB"]}],"FailCodes":[0]}}})"),
              0);
    EXPECT_EQ(codes[0], kAccessSuccess);
    EXPECT_EQ(codes[1], kAccessOtherFailure);
    EXPECT_STREQ(face.szUserIDEx, "u");
    EXPECT_EQ(face.nFaceDataLen[1], 3);
    EXPECT_EQ(Parse(TextOf(insert))["params"]["FaceList"][0]["FaceData"], Parse(R"(["QUFB","QUFB"])"));

    // The caller's buffers are filled before a template fails; a good answer has no codes.
    std::destroy_at(&face);
    std::construct_at(&face);
    face.pFaceDataEx[1] = data.data();
    face.nMaxFaceDataExLen[1] = 3;
    const std::string start = R"({"result":true,"params":{"FailCodes":[1],"FaceDataList":[{"FaceData":[)";
    EXPECT_EQ(Receive(get, start + R"(5,"QkJC"]}]}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(face.bFaceDataExEnable, 0);
    EXPECT_EQ(data[0], 'B');
    EXPECT_EQ(Receive(get, start + "]}]}}"), 0);
    EXPECT_EQ(codes[0], kAccessSuccess);
}
