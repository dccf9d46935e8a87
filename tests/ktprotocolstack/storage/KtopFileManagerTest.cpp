#include "ktprotocolstack/storage/KtopFileManager.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(KtopFileManager, ComesBack)
{
    Echo::ExpectAll<Upload2AppStartParam, Upload2AppDataParam, UploadStateResult>();
}

TEST(KtopFileManager, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqKtopFileManagerStartUpload2App>, "KtopFileManager.startUpload2App",
         R"({"AppName":"a","FileSize":5000000000,"Md5Sum":"m"})", R"({"token":"t"})"},
        {Try<CReqKtopFileManagerStopUpload2App>, "KtopFileManager.stopUpload2App", R"({"token":"t"})"},
        {Try<CReqKtopFileManagerDoUpload2App>, "KtopFileManager.doUpload2App",
         R"({"token":"t","dataDesc":{"Offset":5000000000,"Length":65536}})"},
        {Try<CReqKtopFileManagerGetUploadState>, "KtopFileManager.getUploadState", R"({"token":"t"})",
         R"({"state":{"Type":"a","Uuid":"u","State":"s","Progress":40}})"},
    });
    CReqKtopFileManagerStartUpload2App start;
    std::fill_n(start.in.szMd5Sum, 32, 'f');
    EXPECT_EQ(Parse(TextOf(start))["params"]["Md5Sum"], std::string(32, 'f'));
    EXPECT_EQ(Receive(start, R"({"result":true,"params":{"token":")" + std::string(100, 't') + R"("}})"), 0);
    EXPECT_EQ(start.out.szToken, std::string(63, 't'));
    EXPECT_EQ(Receive(start, R"({"result":true})"), 0);
    EXPECT_STREQ(start.out.szToken, "");
}
