#include "ktprotocolstack/face/FaceDetect.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::face;

namespace {

TEST(FaceDetect, OnePicture)
{
    Echo::ExpectAll<smartevents::FaceAttributes, MultiFaceDetectImageEx>();
    ExpectCopies(CopyFaceDetectParam, CopyFaceDetectResult);
    ExpectRequests({{Try<CReqDetectFace>, "faceRecognitionServer.detectFace",
                     R"({"imageinfo":{"Height":4,"Length":2,"Offset":1,"Width":3}})",
                     R"({"imageinfo":[{"Length":5},{"Offset":6}]})"}});
    CReqDetectFace detect;
    Receive(detect, R"({"result":true,"params":{"imageinfo":[{"Point":[7,8]}]}})");
    EXPECT_EQ(detect.out.value.at(0).stuPoint.nY, 8);
}

TEST(FaceDetect, Batches)
{
    CReqDetectMultiFace detect;
    detect.in.nImageNum = 60;
    detect.in.stuImages[0].nRegionNum = 25;
    detect.in.nDetectObjType = -1;
    detect.in.stuImagesEx[0].pszData = "x";
    detect.in.nImageExNum = 1;
    Value sent = Parse(TextOf(detect))["params"];
    EXPECT_EQ(sent["imageinfo"].size(), 50u);
    EXPECT_EQ(sent["imageinfo"][0]["Region"].size(), 20u);
    EXPECT_FALSE(sent.isMember("DetectObjType"));
    EXPECT_FALSE(sent["imageinfo"][0].isMember("Data"));
    detect.in.bImagesEx = 1;
    sent = Parse(TextOf(detect))["params"];
    EXPECT_EQ(sent["imageinfo"].size(), 50u);
    EXPECT_EQ(sent["imageinfo"][0]["Data"].asString(), "x");
    EXPECT_FALSE(sent["imageinfo"][0].isMember("ObjectType"));
}

TEST(FaceDetect, Notifications)
{
    CReqAttachDetectMultiFaceState attach;
    CDetachDetectMultiFaceState detach;
    detach.in.proc = attach.GetId();
    const std::string all = R"( { "proc" : 0, "tokens" : [ 0 ] })";
    EXPECT_EQ(Sent(attach), "faceRecognitionServer.attachDetectState" + all);
    EXPECT_EQ(Sent(detach), "faceRecognitionServer.detachDetectState" + all);
    attach.in.nTokenNum = 12;
    EXPECT_EQ(Parse(TextOf(attach))["params"]["tokens"].size(), 10u);

    const auto notify = [&](const char* current) {
        return Receive(attach, std::string(R"({"method":"client.notifyDetectFaceState","params":{"state":{
            "Progress":50,"token":6,"CurrentCount":)") +
                                   current + "}}}");
    };
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    for (int i = 0; i < 2; ++i) {  // a later text takes the place of the earlier one
        EXPECT_EQ(notify(R"({"BigPicID":3,"errCode":3,"SmallPicIDs":[8,9],"SmallPos":[{"rect":[1,2,3,4]}],
            "ObjectTypes":[5,1],"Feature":["abc"],"Face":[{"Age":30,"Eye":2,"Mask":3,"Feature":["Smile","?"]}],
            "TrafficCar":[{"PlateNumber":"AB"}],"ImageInfo":[{"Offset":1,"Length":2}]})"),
                  0);
    }
    const FaceDetectStateEx& state = attach.out.stuStateEx;
    EXPECT_EQ(state.nToken, 6);
    EXPECT_EQ(state.nErrCode, -1);
    ASSERT_EQ(state.nSmallPicNum, 2);
    EXPECT_EQ(state.stuSmallPics[0].stuRect.nBottom, 4);
    EXPECT_EQ(state.stuSmallPics[0].nObjectType, -1);
    EXPECT_EQ(state.stuSmallPics[1].nObjectType, 1);
    ASSERT_EQ(state.nFeatureNum, 1);
    const FaceDetectFeature& feature = state.stuFeatures[0];
    EXPECT_STREQ(feature.szFeature.get(), "abc");
    EXPECT_EQ(feature.nFeatureLength, 3);
    EXPECT_EQ(feature.stuSmallPos.nRight, 3);
    EXPECT_EQ(feature.stuFace.nAge, 30);
    EXPECT_EQ(feature.stuFace.nEye, 3);
    EXPECT_EQ(feature.stuFace.nMask, 0);
    EXPECT_EQ(feature.stuFace.nAttractive, -1);
    EXPECT_EQ(feature.stuFace.nFeatureNum, 2);
    EXPECT_EQ(feature.stuFace.emFeatures[0], 2);
    EXPECT_STREQ(feature.stuTrafficCar.szPlateNumber, "AB");
    EXPECT_EQ(state.stuImageInfos[0].nLength, 2);

    ExpectSturdy<CReqAttachDetectMultiFaceState>(R"({"method":"client.notifyDetectFaceState","params":{"state":{
        "CurrentCount":{"SmallPicIDs":[1],"SmallPos":[{"rect":[1,2,3,4]}],"Feature":["x"],"Face":[{"Feature":["x"]}],
        "NonMotor":[{}],"ImageInfo":[{}]}}}})");
    EXPECT_EQ(attach.out.stuState.stuSmallPics[1].nObjectType, 1);
    EXPECT_EQ(notify(R"({"SmallPicIDs":[8,9],"SmallPos":[{},{},{}]})"), 0);
    EXPECT_EQ(attach.out.stuState.stuSmallPics[1].nObjectType, 0);
    EXPECT_EQ(state.stuSmallPics[1].nObjectType, 0);
    EXPECT_EQ(state.nFeatureNum, 3);
    EXPECT_NE(Receive(attach, R"({"method":"client.notifyTalkState","params":{}})"), 0);
}

}  // namespace
