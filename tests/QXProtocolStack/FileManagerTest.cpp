#include "QXProtocolStack/FileManager.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(FileManager, NamesWholeFiles)
{
    ExpectPlain<CReqFileManagerInstance>("FileManager.factory.instance");
    ExpectPlain<CReqFileManagerDestroy>("FileManager.destroy");

    const std::string name = std::string(200, 'a') + "b";  // must not meet another file in its first 127 characters
    CReqFileManagerUploadFile upload;
    name.copy(upload.in.szFileName, name.size());
    upload.in.nFileLength = 5;
    EXPECT_EQ(Sent(upload), R"(FileManager.uploadFile { "fileLength" : 5, "fileName" : ")" + name + R"(" })");
    EXPECT_EQ(Receive(upload, R"({"result":false})"), -1);

    CReqFileManagerDownloadFile download;
    name.copy(download.in.szFileName, name.size());
    EXPECT_EQ(Sent(download), R"(FileManager.downloadFile { "fileName" : ")" + name + R"(" })");
    EXPECT_EQ(Receive(download, R"({"result":true,"params":{"fileLength":7}})"), 0);
    EXPECT_EQ(download.out.value, 7);
    EXPECT_EQ(Receive(download, R"({"result":false,"params":{"fileLength":3000000000}})"), -1);
    EXPECT_EQ(download.out.value, 3000000000);

    const char* const names[] = {"a", nullptr, "c"};
    CReqFileManagerRemove remove;
    remove.in.ppszFileNames = names;
    remove.in.nFileNum = 3;
    EXPECT_EQ(Sent(remove), R"(FileManager.removeFiles { "fileName" : [ "a", "", "c" ] })");
    remove.in.nFileNum = 0;
    EXPECT_EQ(Sent(remove), R"(FileManager.removeFiles { "fileName" : null })");
}

TEST(FileManager, ListsFiles)
{
    CReqFileManagerFileNames list;
    strcpy(list.in.szDirectory, "mnt");
    EXPECT_EQ(Sent(list), R"(FileManager.getFileNames { "directory" : "mnt" })");
    const std::string good =
        R"({"result":true,"params":{"fileInfo":[null,{"fileName":")" + std::string(300, 'x') + R"("},{}]}})";
    ExpectSturdy<CReqFileManagerFileNames>(good);
    EXPECT_EQ(Receive(list, good), 0);
    ASSERT_EQ(list.out.files.size(), 2u);
    EXPECT_EQ(list.out.files[0].dwSize, sizeof(QX_FileNameInfo));
    EXPECT_EQ(list.out.files[0].szFileName, std::string(259, 'x'));
    EXPECT_STREQ(list.out.files[1].szFileName, "");

    CReqFileManagerCap caps;
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{"caps":{"MaxUploadFileSize":5000000000}}})"), 0);
    EXPECT_EQ(caps.out.nMaxUploadFileSize, 5000000000);
}

TEST(FileManager, CopiesWhatAnOlderCallerKnows)
{
    QX_UploadFileParam caller{268, "name", 7, "data", nullptr, 1, 2}, own{sizeof(own)};
    CopyUploadFileParam(&caller, &own);
    EXPECT_STREQ(own.szFileName, "name");
    EXPECT_EQ(own.nFileLength, 7);
    EXPECT_EQ(own.pFileData, nullptr);
    EXPECT_EQ(own.dwProgressUser, 0u);
}
