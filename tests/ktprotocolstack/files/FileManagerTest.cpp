/*
 * Checks the file manager requests: directory work, removal, listing, upload and download. Most
 * are matched against JSON text, while listing and downloading get tests of their own because
 * their results depend on limits and on the destination. A download answer is JSON followed by raw
 * bytes, which go either into a buffer owned by the caller or into a local file. Requests that
 * lack a required input must serialize to empty text.
 */
#include "ktprotocolstack/files/FileManager.h"

#include <sys/resource.h>

#include <fstream>
#include <iterator>

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::files;

namespace {

TEST(FileManager, Requests)
{
    Echo::ExpectAll<RemoveMediaFilesParam, RemoveMediaFilesResult, ExFileInfoResult, FileTransferState,
                    ListElementInfo>();
    // Listing a directory takes three requests linked by a token: startList returns 7, and doList
    // and stopList send it back.
    ExpectRequests({
        {Try<CReqFileManagerInstance>, "FileManager.factory.instance"},
        {Try<CReqFileManagerDestroy>, "FileManager.destroy"},
        {Try<CReqFileManagerCreate>, "FileManager.createDirectory", R"({"name":""})"},
        {Try<CReqFileManagerRename>, "FileManager.rename", R"({"newName":"b","oldName":"a"})"},
        {Try<CReqFileManagerSetAttribute>, "FileManager.setAttribute",
         R"({"file":{"Cluster":3,"Disk":1,"Partition":2},"property":{"Action":"Mark","Value":"x"}})"},
        {Try<CReqFileManagerRemove>, "FileManager.removeFiles", R"({"fileName":["a","b"]})"},
        {Try<CFileManagerMediaFileInfo>, "FileManager.getMediaFileInfo", R"({"filePath":"/a"})",
         R"({"fileInfo":{"Duration":60}})"},
        {Try<CRemoveMediaFilesInfo>, "FileManager.removeMediaFiles",
         R"({"endTime":"2023-06-02 00:00:00","fileInfo":[{"channels":[1,2],"fileName":"a","picId":5}],
             "startTime":"2023-06-01 00:00:00"})",
         R"({"beingStoredVideo":[{"videoFileName":"b"}]})"},
        {Try<CReqFileManagerDownloadPiece>, "FileManager.downloadPiece",
         R"({"fileName":"a","needLength":10,"offset":5})", R"({"fileLength":100,"packetLength":10})"},
        {Try<ReqFileManagerPreUpload>, "FileManager.preUploadFile", R"({"fileLength":100,"filePath":"a"})",
         R"({"Continue2Upload":true,"Details":{"Reason":5}})"},
        {Try<CGetExFileInfoByPath>, "FileManager.getExFileInfoByPath", R"({"path":"a"})",
         R"({"fileInfos":{"state":"Paused","startTime":"2023-06-01 12:30:00.5","progress":50,"fileLength":5}})"},
        {Try<CFileManagerStartList>, "FileManager.startList", R"({"path":"/"})", R"({"token":7})"},
        {Try<CFileManagerDoList>, "FileManager.doList", R"({"count":10,"token":7})",
         R"({"elementInfo":[{"type":"File","file":{"path":"/a","Size":5}}]})"},
        {Try<CFileManagerStopList>, "FileManager.stopList", R"({"token":7})"},
    });
    ExpectCopies(CopyCreateDirectoryParam, CopyRenameFileParam, CopyRemoveFilesParam, CopyFileAttributeParam,
                 CopyDownloadFileParam, CopyDownloadFileResult, CopyDownloadPieceParam, CopyDownloadPieceResult,
                 CopyUploadFileParam);
    // A failed transfer must carry its error code along when packed.
    const FileTransferState failed{.emState = "Failed", .nErrorCode = 3};
    Value state;
    EXPECT_TRUE(PackFileTransferState(&failed, state));
    EXPECT_EQ(state["errorCode"].asInt(), 3);
    // Renaming needs both names; with the new one missing nothing is sent.
    CReqFileManagerRename rename;
    rename.in.oldName = "a";
    EXPECT_EQ(TextOf(rename), "");
}

TEST(FileManager, RemovesOnlyWhatIsNamed)
{
    CReqFileManagerRemove remove;
    // Empty criteria could be read as "everything", so neither removal is sent without them. An
    // end time alone is enough to send the second one, and the unset start time is then left out.
    EXPECT_EQ(TextOf(remove), "");
    CRemoveMediaFilesInfo media;
    EXPECT_EQ(TextOf(media), "");
    media.in.stuEndTime = {2023, 6, 2, 0, 0, 0};
    EXPECT_EQ(SentParams(media), Parse(R"({"endTime":"2023-06-02 00:00:00"})"));
}

TEST(FileManager, Lists)
{
    // One answer holds all three list shapes, so each kind of request has to pick out its own. The
    // name of 300 letters is longer than the path field, and the size exceeds 32 bits and has a
    // fraction.
    const std::string answer =
        R"({"params":{"fileList":["/voice","x","x"],"fileInfo":[{"fileName":")" + std::string(300, 'n') + R"("},{},{}],
        "elementInfo":[{"type":"File","file":{"path":"/a","Size":5000000000.5}},{"type":"Directory","directory":{"path":"/b"}},{}]}})";
    const auto list = [&](const tagKT_IN_LIST_REMOTE_FILE& in, const char* sent) {
        // The input decides which kind of request is created: a plain path, names only or a
        // condition.
        const auto request = CreateRemoteFileListRequest(in);
        request->in = in;
        EXPECT_EQ(Receive(*request, answer), 0);
        // Until a maximum is set the answer is accepted but no file is kept.
        EXPECT_TRUE(request->out.empty());
        request->SetMaxFileCount(2);
        // Setting 0 must not undo the limit of 2, so two of the three entries are kept below.
        request->SetMaxFileCount(0);
        EXPECT_EQ(Sent(*request), sent);
        EXPECT_EQ(Receive(*request, answer), 0);
        EXPECT_EQ(request->out.size(), 2u);
        return request->out;
    };
    const auto files = list({.pszPath = "a"}, R"(FileManager.list { "path" : "a" })");
    // The fraction of 5000000000.5 is dropped and the value is not cut to 32 bits.
    EXPECT_EQ(files.at(0).nFileSize, 5000000000);
    EXPECT_EQ(files.at(1).emType, kRemoteDirectory);
    EXPECT_STREQ(files.at(1).szPath, "/b");
    // Of the 300 letters 259 remain, which leaves room for the terminator in a field of 260.
    EXPECT_EQ(list({.pszPath = "a", .bNamesOnly = 1}, R"(FileManager.getFileNames { "directory" : "a" })").at(0).szPath,
              std::string(259, 'n'));
    EXPECT_STREQ(list({.emCondition = "Voice"}, R"(FileManager.listCondition { "condition" : "Voice" })").at(0).szPath,
                 "/voice");
    // An unsupported condition gives no request at all, so callers must test the pointer. An
    // entirely empty input does give a request, but one with empty text.
    EXPECT_EQ(CreateRemoteFileListRequest({.emCondition = 2}), nullptr);
    EXPECT_EQ(TextOf(*CreateRemoteFileListRequest({})), "");

    CFileManagerDoList page;
    // The count asks for one entry, yet three that arrive are all kept. An empty list is a valid
    // answer, whereas a missing one is an error.
    page.in.nCount = 1;
    EXPECT_EQ(Receive(page, R"({"result":true,"params":{"elementInfo":[{},{},{}]}})"), 0);
    EXPECT_EQ(page.out.value.size(), 3u);
    EXPECT_EQ(Receive(page, R"({"result":true,"params":{"elementInfo":[]}})"), 0);
    EXPECT_NE(Receive(page, R"({"result":true,"params":{}})"), 0);
}

TEST(FileManager, Uploads)
{
    CReqFileManagerUpload upload;
    EXPECT_EQ(TextOf(upload), "");
    upload.in.fileName = "a";
    // Status 4 has no name to send and is left out, while 2 becomes "Uploading". The file length
    // is sent even when it is 0.
    upload.in.emStatus = 4;
    EXPECT_EQ(Parse(TextOf(upload))["params"], Parse(R"({"fileLength":0,"fileName":"a"})"));
    upload.in.emStatus = 2;
    EXPECT_EQ(Parse(TextOf(upload))["params"]["Status"].asString(), "Uploading");
}

// Builds a download answer: JSON, a line feed, the content and one more zero byte. The note holds
// a brace and a quote inside a string, so the end of the JSON cannot be found by merely looking
// for those characters.
std::string Answer(int fileLength, const std::string& bytes)
{
    return R"({"result":true,"note":"}\"","params":{"fileLength":)" + std::to_string(fileLength) + "}}\n" + bytes +
           '\0';
}

TEST(FileManager, DownloadsIntoABuffer)
{
    char buffer[10]{};
    CReqFileManagerDownload download;
    EXPECT_EQ(TextOf(download), "");
    download.in.fileName = "a";
    // A file name alone is not enough; the request stays empty until there is a place for the
    // content.
    EXPECT_EQ(TextOf(download), "");
    download.out.pstFileBuf = buffer;
    download.out.nBufferSize = sizeof buffer;
    EXPECT_NE(TextOf(download), "");
    // The length is given explicitly because the content has a zero byte in the middle; copying it
    // as a C string would stop after "a".
    EXPECT_EQ(Receive(download, Answer(4, std::string("a\0bc", 4))), 0);
    EXPECT_EQ(std::string(buffer, 4), std::string("a\0bc", 4));
    // Eleven bytes do not fit into ten. The call fails, but the length is still reported, which
    // tells the caller how large the buffer must be.
    EXPECT_EQ(Receive(download, Answer(11, "12345678901")), QX_ERROR_PARAMETER);
    EXPECT_EQ(download.out.nFileLength, 11u);
    // A negative length is refused, and so is 7, since just 5 bytes follow the JSON: the four of
    // the content and the closing zero.
    for (int length : {-1, 7}) EXPECT_NE(Receive(download, Answer(length, "1234")), 0) << length;
    EXPECT_NE(Receive(download, R"({"result":false})"), 0);
    EXPECT_NE(download.Deserialize(nullptr, 0), 0);
}

TEST(FileManager, DownloadsIntoAFile)
{
    // The process id keeps test runs going on at the same time from writing to one file.
    const std::string path = testing::TempDir() + "download_" + std::to_string(getpid());
    const auto saved = [&] {
        std::ifstream file(path, std::ios::binary);
        return std::string(std::istreambuf_iterator<char>(file), {});
    };
    CReqFileManagerDownload download;
    download.in.fileName = "a";
    download.in.localPath = path;
    EXPECT_EQ(Receive(download, Answer(5, "12345")), 0);
    EXPECT_EQ(saved(), "12345");
    // Twenty bytes are promised but far fewer arrive. The file saved before must survive, so the
    // length has to be checked before the old content is replaced.
    EXPECT_EQ(Receive(download, Answer(20, "abcde")), QX_ERROR_ANSWER);
    EXPECT_EQ(saved(), "12345");
    // A length of 0 is a valid download and leaves an empty file in place of the old content.
    EXPECT_EQ(Receive(download, Answer(0, "")), 0);
    EXPECT_EQ(saved(), "");
    rlimit usual;
    getrlimit(RLIMIT_FSIZE, &usual);
    // Lowers the soft limit on file size to 3 bytes, so saving 5 must fail partway. The hard limit
    // is kept, which allows the process to raise the soft one again; until that is done, other
    // file output of the test is limited too.
    const rlimit small{3, usual.rlim_max};
    setrlimit(RLIMIT_FSIZE, &small);
    EXPECT_EQ(Receive(download, Answer(5, "12345")), kErrorLocalFile);
    setrlimit(RLIMIT_FSIZE, &usual);
    remove(path.c_str());
    // This device can be opened, but writes to it fail for lack of space. With buffered output the
    // error may not appear until the data is flushed, so that step has to be checked as well.
    download.in.localPath = "/dev/full";
    EXPECT_EQ(Receive(download, Answer(10, "1234567890")), kErrorLocalFile);
}

}  // namespace
