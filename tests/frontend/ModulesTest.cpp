// Operations of the modules that no exported function reaches.
#include <gtest/gtest.h>
#include <unistd.h>

#include <fstream>
#include <optional>

#include "QXProtocolStack/FileManager.h"
#include "QXProtocolStack/Log.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/ControlFunMdl.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/FileManagerMdl.h"
#include "frontend/Manager.h"
#include "frontend/QueryLogFunMdl.h"
#include "tests/device/StandInDevice.h"

using namespace QX_QORLIX;

namespace {

class Modules : public testing::Test
{
protected:
    void SetUp() override
    {
        ASSERT_EQ(manager.Startup(2), QX_OK);
        const QX_NetworkParam times{sizeof(times), 60000, 60000, 1, 60000, 0};
        manager.GetDeviceFunMdl()->SetNetworkParam(&times);
        const QX_LoginParam in{sizeof(in), "127.0.0.1", device.Port(), "admin", "secret", TRUE};
        QX_LoginResult out{sizeof(out)};
        m_call.emplace(manager.GetDeviceFunMdl()->CheckDevice(manager.GetDeviceFunMdl()->Login(&in, &out)));
        session = m_call->Get();
        ASSERT_TRUE(session);
    }
    void TearDown() override
    {
        m_call.reset();
        EXPECT_EQ(manager.Cleanup(), QX_OK);
    }

    CManager& manager = CManager::Instance();
    StandInDevice device;
    CDevice* session = nullptr;

private:
    std::optional<SessionCall> m_call;
};

}  // namespace

TEST_F(Modules, ListAudioFormatsAndStorageDevices)
{
    CConfigFunMdl& config = *manager.GetConfigFunMdl();
    device.Answer("devAudioEncode.getFormatCaps", R"({"formats":[{"Frequency":8000}]})");
    std::vector<QX_AudioFormatInfo> formats(3);
    EXPECT_EQ(config.GetAudioEncodeFormats(session, 2, 1, formats, 0), QX_OK);
    EXPECT_EQ(device.LastCall("devAudioEncode.factory.instance").params,
              DeviceJson(R"({"channel":2,"stream":"Extra1"})"));
    EXPECT_EQ(formats.size(), 1u);

    device.Answer("devStorage.factory.getCollect", R"({"list":["/dev/sda"]})");
    std::vector<std::string> names{"old"};
    EXPECT_EQ(config.GetStorageDeviceNames(session, names, 0), QX_OK);
    EXPECT_EQ(names, std::vector<std::string>{"/dev/sda"});
}

TEST_F(Modules, CapabilitiesGoAsFarAsTheRecord)
{
    device.Answer("log.getCaps", R"({"caps":{"MaxSize":9,"SupportStartNo":true,"SupportTimeFilter":true}})");
    CQueryLogFunMdl& logs = *manager.GetModule<CQueryLogFunMdl>();
    LogCapsInfo log{16};
    EXPECT_EQ(logs.GetLogCaps(session, &log, 0), QX_OK);
    EXPECT_EQ(std::tuple(log.nMaxSize, log.bSupportStartNo, log.bSupportTimeFilter), std::tuple(9, 1, 0));
    log.dwSize = 0;
    EXPECT_EQ(logs.GetLogCaps(session, &log, 0), QX_ERROR_PARAMETER);

    device.Answer("FileManager.getCaps", R"({"caps":{"MaxUploadFileSize":7}})");
    for (const uint32_t size : {16, 12}) {
        FileManagerCapsInfo files{size};
        EXPECT_EQ(manager.GetModule<CFileManagerMdl>()->GetCaps(session, &files, 0), QX_OK);
        EXPECT_EQ(files.nMaxUploadFileSize, size == 16 ? 7 : 0);
    }
}

TEST_F(Modules, AnEventAttachKeepsItsInstanceUnlessItFails)
{
    CControlFunMdl& control = *manager.GetModule<CControlFunMdl>();
    uint32_t sid = 0;
    device.Answer("eventManager.attach", R"({"SID":77})");
    EXPECT_EQ(control.EventAttach(session, {"Invite", std::string(2000, 'x')}, &sid, 5, 6, 0), QX_OK);
    EXPECT_EQ(sid, 77u);
    const DeviceCall attach = device.LastCall("eventManager.attach");
    EXPECT_EQ(attach.params["codes"][1].asString().size(), 1023 - strlen("Invite&&"));
    EXPECT_EQ(attach.params["proc"].asInt(), 5);

    device.Refuse("eventManager.attach");
    EXPECT_NE(control.EventAttach(session, {"All"}, &sid, 0, 0, 0), QX_OK);
    ASSERT_TRUE(device.WaitForCall("eventManager.destroy"));
    EXPECT_NE(device.Calls("eventManager.destroy")[0].object, attach.object);
}

TEST_F(Modules, SendAFirmwareAndAskItsState)
{
    CControlFunMdl& control = *manager.GetModule<CControlFunMdl>();
    const std::string path = testing::TempDir() + "firmware" + std::to_string(getpid());
    std::ofstream(path) << std::string(32768, 'a') << std::string(32768, 'b');
    using Reports = std::vector<std::pair<int, int>>;
    const auto send = [&](int expected) {
        Reports reports;
        const auto report = [](QX_HANDLE, const QX_UpgradeProgressInfo* progress, uint64_t user) {
            reinterpret_cast<Reports*>(user)->emplace_back(progress->emState, progress->nPercent);
        };
        EXPECT_EQ(control.SendUpgradeFile(session, path.c_str(), 0, report, uint64_t(&reports)), expected);
        return reports;
    };
    device.Answer("upgrader.appendData");
    EXPECT_EQ(send(QX_OK), (Reports{{QX_UPGRADE_DOWNLOADING, 50}, {QX_UPGRADE_DOWNLOADING, 100}}));
    EXPECT_EQ(device.LastCall("upgrader.appendData").binary, std::string(32768, 'b'));
    device.AnswerOnce("upgrader.appendData", DeviceReply::Error(1));
    EXPECT_EQ(send(QX_ERROR_FAILED), (Reports{{QX_UPGRADE_FAILED, 0}}));
    unlink(path.c_str());
    EXPECT_EQ(send(QX_ERROR_SEND), Reports{});
    EXPECT_TRUE(device.WaitForCall("upgrader.destroy", 2));
    EXPECT_EQ(device.CallCount("upgrader.execute"), 0);

    QX_UpgradeProgressInfo state;
    device.Answer("upgrader.getState", R"({"State":"Upgrading"})");
    EXPECT_EQ(control.GetUpgradeState(session, &state, 0), QX_OK);
    EXPECT_EQ(state.emState, QX_UPGRADE_UPGRADING);
    device.Answer("upgrader.getState");
    EXPECT_EQ(control.GetUpgradeState(session, &state, 0), QX_OK);
    EXPECT_EQ(state.dwSize, 0u);

    std::ofstream(path) << "a";
    session->GetGate().Close();  // as a log-out does
    EXPECT_EQ(send(QX_OK), Reports{});
    unlink(path.c_str());
}

TEST_F(Modules, FurtherDataReachesItsDownloadUntilTheStop)
{
    CFileManagerMdl& files = *manager.GetModule<CFileManagerMdl>();
    device.Answer("FileManager.downloadFile", {R"({"fileLength":2})", "ab"});
    std::string data;
    QX_DownloadFileParam in{sizeof(in), "file"};
    in.cbData = [](QX_HANDLE, const char* bytes, int32_t length, int32_t, uint64_t user) {
        reinterpret_cast<std::string*>(user)->append(bytes, size_t(length));
    };
    in.dwDataUser = uint64_t(&data);
    const QX_HANDLE download = files.StartDownLoadFile(session, &in, 0);
    const unsigned instance = device.LastCall("FileManager.downloadFile").object;
    files.RouteTransferData(session, instance)("{}cd", 2, 2);
    EXPECT_EQ(files.DeliverTransferData(session, instance + 1, "x", 1), QX_ERROR_FAILED);
    EXPECT_EQ(files.DeliverTransferData(nullptr, instance, "x", 1), QX_ERROR_FAILED);
    EXPECT_EQ(files.StopDownLoadFile(download), QX_OK);
    EXPECT_EQ(files.DeliverTransferData(session, instance, "x", 1), QX_ERROR_FAILED);
    EXPECT_EQ(data, "abcd");
}
