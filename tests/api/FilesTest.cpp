#include <atomic>
#include <functional>
#include <thread>

#include "tests/api/LoggedIn.h"

using namespace std::chrono_literals;
using std::string;

namespace {

class Files : public LoggedInTest
{
protected:
    struct Seen
    {
        QX_HANDLE transfer = 0;
        string data;
        int dataCalls = 0;
        std::vector<int64_t> progress;  // both sizes of each call
        std::function<void()> onData;
    };
    static void OnData(QX_HANDLE transfer, const char* data, int32_t length, int32_t, uint64_t user)
    {
        Seen& seen = *reinterpret_cast<Seen*>(user);
        seen.transfer = transfer;
        ++seen.dataCalls;
        if (seen.onData) seen.onData();
        seen.data.append(data, size_t(length));
    }
    static void OnProgress(QX_HANDLE transfer, int64_t total, int64_t moved, int32_t, uint64_t user)
    {
        Seen& seen = *reinterpret_cast<Seen*>(user);
        seen.transfer = transfer;
        seen.progress.insert(seen.progress.end(), {total, moved});
    }

    QX_HANDLE Upload(const string& data, Seen* seen = nullptr, int waitTime = 0) const
    {
        QX_UploadFileParam file{sizeof(file), "up", int(data.size()), data.data()};
        if (seen) file.cbProgress = OnProgress;
        file.dwProgressUser = reinterpret_cast<uint64_t>(seen);
        return QX_StartUpLoadFile(session, &file, nullptr, waitTime);
    }
    QX_HANDLE Download(Seen* seen, int waitTime = 0) const
    {
        QX_DownloadFileParam file{sizeof(file), "down"};
        if (seen) file.cbProgress = OnProgress;
        if (seen) file.cbData = OnData;
        file.dwProgressUser = file.dwDataUser = reinterpret_cast<uint64_t>(seen);
        return QX_StartDownLoadFile(session, &file, nullptr, waitTime);
    }
    void Offer(const string& file, int told = -1)
    {
        DeviceReply reply;
        reply.params["fileLength"] = told < 0 ? int(file.size()) : told;
        reply.binary = file;
        device.Answer("FileManager.downloadFile", reply);
    }
    static string Contents(size_t size)
    {
        string data(size, 0);
        for (size_t i = 0; i < size; ++i) data[i] = char(i * 31 + i / 251);
        return data;
    }
};

const CallCase kCalls[] = {
    {"FileManager.uploadFile", "{}", "{ \"fileLength\" : 5, \"fileName\" : \"a-b\" }\n", QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) {
         const QX_UploadFileParam file{sizeof(file), "a-b", 5, good ? "12345" : nullptr};
         const QX_HANDLE transfer = QX_StartUpLoadFile(session, &file, nullptr, 0);
         return BOOL(transfer && QX_StopUpLoadFile(transfer, nullptr));
     }},
    {"FileManager.downloadFile", "{}", "{ \"fileName\" : \"a-b\" }\n", QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) {
         const QX_DownloadFileParam file{sizeof(file), "a-b"};
         const QX_HANDLE transfer = QX_StartDownLoadFile(session, good ? &file : nullptr, nullptr, 0);
         return BOOL(transfer && QX_StopDownLoadFile(transfer, nullptr));
     }},
    {"FileManager.getFileNames", R"({"fileInfo":[{"fileName":"x"},{"fileName":"y"}]})", "{ \"directory\" : \"mnt\" }\n",
     QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) {
         const QX_FileDirectoryParam in{sizeof(in), "mnt"};
         QX_FileNameInfo files[3]{{sizeof(*files)}, {sizeof(*files)}, {sizeof(*files)}};
         QX_FileNameList out{sizeof(out), files, good ? 3 : -1, 0};
         const BOOL result = QX_GetFileList(session, &in, &out, 0);
         EXPECT_EQ(out.nReturnedNum, result ? 2 : 0);
         EXPECT_STREQ(files[1].szFileName, result ? "y" : "");
         return result;
     }},
    {"FileManager.removeFiles", "{}", "{ \"fileName\" : [ \"x\", \"\" ] }\n", QX_ERROR_FAILED,
     [](QX_HANDLE session, bool good) {
         const char* const names[] = {"x", good ? "" : nullptr};
         const QX_RemoveFilesParam in{sizeof(in), names, 2};
         QX_SizeOnlyRecord out{sizeof(out)};
         return QX_RemoveRemoteFiles(session, &in, &out, 0);
     }},
};

}  // namespace

TEST_F(Files, WorkAndFail)
{
    WorkAndFail(kCalls);
    // Every instance is closed.
    EXPECT_TRUE(device.WaitForCall("FileManager.destroy", device.CallCount("FileManager.factory.instance")));
}

TEST_F(Files, OfAnyLengthPassWhole)
{
    device.Answer("FileManager.uploadFile");
    for (const size_t size : {0, 1, 32768, 3 << 20, (3 << 20) + 1}) {
        SCOPED_TRACE(size);
        const string file = Contents(size);
        Offer(file);
        Seen up, down;
        const QX_HANDLE upload = Upload(file, &up), download = Download(&down);
        ASSERT_NE(download, 0);
        EXPECT_TRUE(down.data == file);
        if (size == 0) {
            EXPECT_EQ(upload, 0);  // there is nothing to send
            continue;
        }
        ASSERT_NE(upload, 0);
        EXPECT_EQ(device.LastCall("FileManager.uploadFile").params["fileLength"].asInt(), int(size));
        EXPECT_TRUE(device.LastCall("FileManager.uploadFile").binary == file);
        EXPECT_EQ(down.dataCalls, 1);
        EXPECT_EQ(up.progress, (std::vector<int64_t>(2, size)));
        EXPECT_EQ(down.progress, up.progress);
        EXPECT_EQ(up.transfer, upload);
        EXPECT_EQ(down.transfer, download);
    }
}

TEST_F(Files, MayTakeLongerThanOnePacket)
{
    // Small, so that even a starved device has begun to send within the wait time.
    constexpr size_t kSize = 1 << 17;
    Offer(Contents(kSize));
    device.SetPacketSize(2000);
    device.Next(DeviceFault::Split(25), "FileManager.downloadFile");  // one piece each millisecond
    Seen seen;
    const auto start = std::chrono::steady_clock::now();
    EXPECT_NE(Download(&seen, 5000), 0);
    EXPECT_GT(std::chrono::steady_clock::now() - start, 5000ms);
    EXPECT_EQ(seen.data.size(), kSize);
}

TEST_F(Files, ThatCrawlEndWithALogoutOrCleanup)
{
    Offer(Contents(1 << 20));
    device.SetPacketSize(500);
    for (const bool cleanup : {false, true}) {
        device.ClearCalls();
        device.Next(DeviceFault::Split(100), "FileManager.downloadFile");  // for more than ten seconds
        std::thread downloader([&] { EXPECT_EQ(Download(nullptr, 1000), 0); });
        EXPECT_TRUE(device.WaitForCall("FileManager.downloadFile"));
        if (cleanup)
            QX_Cleanup();
        else
            QX_Logout(session);
        downloader.join();
        session = Login();
    }
}

TEST_F(Files, HaveWholeNames)
{
    device.Answer("FileManager.uploadFile");
    const string name(259, 'n');
    QX_UploadFileParam file{sizeof(file), "", 1, "x"};
    name.copy(file.szFileName, name.size());
    EXPECT_NE(QX_StartUpLoadFile(session, &file, nullptr, 0), 0);
    EXPECT_EQ(device.LastCall("FileManager.uploadFile").params["fileName"].asString(), name);
}

TEST_F(Files, ThatBreakOffAreReported)
{
    Seen seen;
    for (const string told : {"1001", "3000000000", "4294967396", "18446744073709551615", "1e30"}) {
        device.Answer("FileManager.downloadFile", {R"({"fileLength":)" + told + "}", Contents(1000)});
        EXPECT_EQ(Download(&seen), 0) << told;
        EXPECT_EQ(QX_GetLastError(), QX_ERROR_ANSWER);
    }
    Offer(Contents(1 << 20));
    device.Next(DeviceFault::Drop(), "FileManager.downloadFile");
    EXPECT_EQ(Download(&seen, 500), 0);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_TIMEOUT);
    EXPECT_TRUE(device.WaitForCall("FileManager.destroy", 6));
    device.Next(DeviceFault::Cut(1 << 19), "FileManager.downloadFile");
    EXPECT_EQ(Download(&seen), 0);
    EXPECT_EQ(QX_GetLastError(), QX_ERROR_TIMEOUT);
    EXPECT_EQ(Upload("x"), 0);
    EXPECT_EQ(seen.dataCalls, 0);
    EXPECT_TRUE(seen.progress.empty());
}

TEST_F(Files, CallbacksMayCallEverything)
{
    Offer("contents");
    Seen stops;
    stops.onData = [&] { EXPECT_TRUE(QX_StopDownLoadFile(stops.transfer, nullptr)); };
    const QX_HANDLE transfer = Download(&stops);
    EXPECT_NE(transfer, 0);
    EXPECT_EQ(stops.data, "contents");
    EXPECT_TRUE(stops.progress.empty());  // it was stopped before
    EXPECT_EQ(ErrorOf(QX_StopDownLoadFile(transfer, nullptr)), QX_ERROR_HANDLE);

    Seen leaves;
    leaves.onData = [&] {
        EXPECT_NE(Download(nullptr), 0);
        QX_Logout(session);
        EXPECT_EQ(Download(nullptr), 0);
    };
    EXPECT_NE(Download(&leaves), 0);
    EXPECT_EQ(leaves.data, "contents");
    EXPECT_EQ(ErrorOf(QX_StopDownLoadFile(leaves.transfer, nullptr)), QX_ERROR_HANDLE);
    EXPECT_TRUE(device.WaitForConnections(0));
}

TEST_F(Files, EndWithTheirSession)
{
    Offer("contents");
    device.Answer("FileManager.uploadFile");
    const QX_HANDLE transfers[] = {Upload("1"), Upload("2"), Download(nullptr)};
    // Either function stops either kind.
    EXPECT_TRUE(QX_StopDownLoadFile(transfers[0], nullptr));
    const QX_HANDLE other = Login();
    QX_Logout(session);
    for (const QX_HANDLE transfer : transfers)
        EXPECT_EQ(ErrorOf(QX_StopUpLoadFile(transfer, nullptr)), QX_ERROR_HANDLE);
    EXPECT_EQ(device.CallCount("FileManager.destroy"), 3);
    session = other;
    EXPECT_NE(Upload("3"), 0);
}

TEST_F(Files, MoveWhileOthersLogOut)
{
    Offer(Contents(100000));
    device.Answer("FileManager.uploadFile");
    std::atomic<int> moved{0};
    for (int round = 0; round < 10; ++round) {
        std::vector<std::thread> threads;
        for (int t = 0; t < 4; ++t) {
            threads.emplace_back([&, t] {
                Seen seen;
                while (const QX_HANDLE transfer = t % 2 ? Download(&seen) : Upload("12345", &seen)) {
                    ++moved;
                    if (t < 2) QX_StopUpLoadFile(transfer, nullptr);
                }
                EXPECT_TRUE(QX_GetLastError() == QX_ERROR_HANDLE || QX_GetLastError() == QX_ERROR_SEND);
            });
        }
        for (const int before = moved; moved < before + 5;) std::this_thread::yield();
        QX_Logout(session);
        for (auto& thread : threads) thread.join();
        session = Login();
    }
}

TEST_F(Files, AreListedAsFarAsThereIsRoom)
{
    device.Answer("FileManager.getFileNames", R"({"fileInfo":[{"fileName":"one"},{"fileName":"two"}]})");
    const QX_FileDirectoryParam in{sizeof(in), "mnt"};
    QX_FileNameInfo files[2]{{sizeof(*files)}, {sizeof(*files)}};
    QX_FileNameList out{sizeof(out), files, 1, 0};
    EXPECT_EQ(ErrorOf(QX_GetFileList(session, &in, &out, 0)), QX_ERROR_BUFFER_TOO_SMALL);
    EXPECT_EQ(out.nReturnedNum, 2);
    EXPECT_STREQ(files[0].szFileName, "");
    out = {20, files, 2, 77};  // an older caller's, without the count
    EXPECT_TRUE(QX_GetFileList(session, &in, &out, 0));
    EXPECT_EQ(out.nReturnedNum, 77);
    EXPECT_STREQ(files[1].szFileName, "two");
}
