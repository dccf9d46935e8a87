/*
 * Checks the cloud upload requests for pictures and videos and the notices about their progress.
 * One state object takes picture and video notices in turn, and each check after the first also
 * shows that the previous notice left nothing behind.
 */
#include "ktprotocolstack/storage/CloudUpload.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(CloudUpload, ComesBack)
{
    Echo::ExpectAll<CloudUploadPictureParam, CloudUploadPictureResult, CloudUploadVideoParam, CloudUploadStateInfo,
                    CloudUploadCaps>();
}

TEST(CloudUpload, SendsAndReads)
{
    // The file length is the largest unsigned 32-bit value, so it must not pass through a signed
    // 32-bit number on its way out.
    ExpectRequests({
        {Try<CReqCloudUploadPicture>, "CloudUpload.UploadPicture",
         R"({"channel":1,"serverType":2,"type":3,"fileName":"f","accessKeyId":"i","accessKeySecret":"s",)"
         R"("bucketName":"b","fileKey":"k","endpoint":"e","fileLength":4294967295})",
         R"({"fileName":"f","url":"u"})"},
        {Try<CReqCloudUploadVideo>, "CloudUpload.UploadVideo",
         R"({"channel":1,"serverType":2,"action":3,"strategy":4,"accessKeyId":"i","accessKeySecret":"s",)"
         R"("bucketName":"b","fileKey":"k","endpoint":"e"})"},
    });
    const auto notify = [](const char* params) {
        return std::string(R"({"method":"client.notifyCloudUploadState","params":)") + params + "}";
    };
    CReqCloudUploadState state;
    state.SetRequestInfo(RequestInfo{5, 3, 0});
    // Here the proc is the second RequestInfo value, 3.
    EXPECT_EQ(Sent(state), R"(CloudUpload.attachState { "proc" : 3 })");
    EXPECT_EQ(Receive(state, notify(R"({"snapPicInfo":{"fileName":"f","state":true}})")), 0);
    EXPECT_STREQ(state.out.szPictureName, "f");
    EXPECT_EQ(Receive(state, notify(R"({"videoInfo":{"channel":3,"state":true,"startTime":5}})")), 0);
    // A video notice clears the picture part, so the name "f" must be gone.
    EXPECT_STREQ(state.out.szPictureName, "");
    EXPECT_EQ(state.out.dwVideoChannel, 3u);
    EXPECT_EQ(state.out.bVideoState, 1);
    EXPECT_EQ(Receive(state, notify(R"({"videoInfo":{"fileName":"v"}})")), 0);
    // The channel was 3 before; a notice that omits it resets it to 0.
    EXPECT_EQ(state.out.dwVideoChannel, 0u);

    CReqCloudUploadPicture picture;
    // The url is still read from a refused answer, so a filled url does not mean success.
    EXPECT_NE(Receive(picture, R"({"result":false,"params":{"url":"u"}})"), 0);
    EXPECT_STREQ(picture.out.szUrl, "u");
    ExpectParses(ReadCloudUploadCaps, R"({"caps":{"SupportAsyncUpload":true}})");
    ExpectPacks(PackCloudUploadProc, R"({"proc":-3})");
}
