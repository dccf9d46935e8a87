// What a call does when the device stops answering.
#include <chrono>
#include <filesystem>
#include <fstream>
#include <functional>

#include "tests/api/LoggedIn.h"

using std::string;

namespace {

using Call = std::function<bool(QX_HANDLE session, int waitTime)>;

template <class Record>
Call Query(int type, const Record& record)
{
    return [=](QX_HANDLE session, int waitTime) {
        const auto buffer = std::make_unique<Record>(record);
        const QX_StateQueryParam in{sizeof(in), type};
        QX_StateQueryInfo out{sizeof(out), buffer.get(), sizeof(Record)};
        return QX_QueryState(session, &in, &out, waitTime) == TRUE;
    };
}

template <class Record>
Call Control(int type, const Record& record)
{
    return [=](QX_HANDLE session, int waitTime) {
        Record param = record;
        const QX_ControlDeviceParam in{sizeof(in), type, &param};
        QX_ControlDeviceResult out{sizeof(out)};
        return QX_ControlDevice(session, &in, &out, waitTime) == TRUE;
    };
}

struct WaitingCall
{
    const char* method;  // of the device, which the call comes to in the end
    const char* answer;
    Call run;
};

std::vector<WaitingCall> WaitingCalls()
{
    static QX_HolidayInfo holiday{sizeof(holiday)};
    static const string firmware = testing::TempDir() + "firmware_" + std::to_string(getpid());
    std::ofstream(firmware) << "firmware";
    const QX_SizeOnlyRecord none{sizeof(none)};
    return {
        {"magicBox.getHardwareVersion", "{}",
         Query(QX_STATE_DEVICE_IDENTITY, QX_DeviceIdentityInfo{sizeof(QX_DeviceIdentityInfo)})},
        {"devAudioEncode.getFormatCaps", "{}", Query(QX_STATE_AUDIO_FORMATS, QX_AudioFormatList{100})},
        {"netApp.getRemoteDeviceStatus", "{}", Query(QX_STATE_REMOTE_DEVICES, QX_RemoteDevStatusInfo{76})},
        {"netApp.getDialInfo", "{}", Query(QX_STATE_NET_INTERFACES, QX_NetInterfaceInfo{sizeof(QX_NetInterfaceInfo)})},
        {"workDirectory.getInfo", "{}", Query(QX_STATE_WORK_DIRECTORIES, QX_WorkDirectoryList{500})},
        {"faceBoard.getPowerState", "{}", Query(QX_STATE_POWER, QX_PowerStateInfo{100})},
        {"commPort.getDeviceCount", "{}", Query(QX_STATE_ALARM_KEYBOARD_NUM, QX_DeviceCountInfo{8})},
        {"accessControl.getDoorStatus", "{}", Query(QX_STATE_DOOR_STATUS, QX_DoorStatusInfo{12, 1})},
        {"RecordUpdater.get", "{}",
         Query(QX_STATE_RECORD, QX_RecordUpdaterParam{24, QX_RECORD_SET_HOLIDAY, &holiday, sizeof(holiday)})},
        {"magicBox.reboot", "{}", Control(QX_CONTROL_REBOOT, none)},
        {"configManager.restore", "{}", Control(QX_CONTROL_RESTORE_CONFIG, QX_RestoreConfigParam{16, "Network"})},
        {"alarm.startAlarmBell", "{}", Control(QX_CONTROL_START_ALARM_BELL, QX_AlarmBellParam{8, 2})},
        {"eventManager.confirmEvent", "{}",
         Control(QX_CONTROL_CONFIRM_EVENT, QX_ConfirmEventParam{24, 4, nullptr, "Invite"})},
        {"log.clear", "{}", Control(QX_CONTROL_CLEAR_LOG, none)},
        {"RecordUpdater.insert", "{}",
         Control(QX_CONTROL_INSERT_RECORD,
                 QX_RecordUpdaterParam{24, QX_RECORD_SET_HOLIDAY, &holiday, sizeof(holiday)})},
        {"accessControl.openDoor", "{}",
         Control(QX_CONTROL_OPEN_DOOR, QX_OpenDoorParam{56, 1, "gate", "U1", QX_OPEN_DOOR_REMOTE, -1})},
        {"accessControl.closeDoor", "{}", Control(QX_CONTROL_CLOSE_DOOR, QX_CloseDoorParam{8, 1})},
        {"speak.startPlay", "{}", Control(QX_CONTROL_START_PLAY_AUDIO, QX_PlayAudioParam{264, "a.wav"})},
        {"VideoTalkPeer.refuse", "{}", Control(QX_CONTROL_REFUSE_TALK, QX_TalkRefuseParam{8, 1})},
        {"LowRateWPAN.removeAll", "{}", Control(QX_CONTROL_REMOVE_ALL_WIRELESS_DEVICES, none)},
        {"configManager.getConfig", "{}",
         [](QX_HANDLE session, int waitTime) {
             char buffer[1000];
             const QX_QueryConfigParam in{sizeof(in), "General", -1};
             QX_QueryConfigResult out{sizeof(out), buffer, sizeof(buffer)};
             return QX_QueryConfig(session, &in, &out, waitTime) == TRUE;
         }},
        {"configManager.setConfig", "{}",
         [](QX_HANDLE session, int waitTime) {
             const QX_SetupConfigParam in{sizeof(in), "General", -1, "{}"};
             QX_SetupConfigResult out{sizeof(out)};
             return QX_SetupConfig(session, &in, &out, waitTime) == TRUE;
         }},
        {"devVideoInput.getCaps", "{}",
         [](QX_HANDLE session, int waitTime) {
             char buffer[1000];
             QX_SystemInfoQuery query{sizeof(query), "devVideoInput.getCaps", 0, buffer, sizeof(buffer)};
             query.nWaitTime = waitTime;
             return QX_QueryNewSystemInfo(session, &query) == TRUE;
         }},
        {"userManager.getUserInfoAll", R"({"users":[]})",
         [](QX_HANDLE session, int waitTime) {
             const auto user = std::make_unique<QX_UserInfo>();
             user->dwSize = sizeof(QX_UserInfo);
             return QX_GetUserList(session, 1, user.get(), waitTime) >= 0;
         }},
        {"eventManager.attach", R"({"SID":5})",
         [](QX_HANDLE session, int waitTime) {
             const QX_SubscribeParam in{sizeof(in), {sizeof(in.stuFilter), "All"}};
             return QX_Subscribe(session, &in, nullptr, waitTime) != 0;
         }},
        {"log.startFind", R"({"token":7})",
         [](QX_HANDLE session, int waitTime) {
             const QX_LogQueryCondition in{sizeof(in), {sizeof(QX_TimeInfo)}, {sizeof(QX_TimeInfo)}, "All"};
             return QX_QueryLog(session, &in, nullptr, waitTime) != 0;
         }},
        {"RecordFinder.startFind", "{}",
         [](QX_HANDLE session, int waitTime) {
             const QX_FindRecordParam in{sizeof(in), QX_RECORD_SET_HOLIDAY};
             QX_SizeOnlyRecord out{sizeof(out)};
             return QX_FindRecordSet(session, &in, &out, waitTime) != 0;
         }},
        {"FileManager.getFileNames", R"({"fileInfo":[]})",
         [](QX_HANDLE session, int waitTime) {
             const QX_FileDirectoryParam in{sizeof(in), "mnt"};
             QX_FileNameInfo file{sizeof(file)};
             QX_FileNameList out{sizeof(out), &file, 1};
             return QX_GetFileList(session, &in, &out, waitTime) == TRUE;
         }},
        {"FileManager.uploadFile", "{}",
         [](QX_HANDLE session, int waitTime) {
             const QX_UploadFileParam in{sizeof(in), "up", 5, "12345"};
             return QX_StartUpLoadFile(session, &in, nullptr, waitTime) != 0;
         }},
        {"FileManager.downloadFile", "{}",
         [](QX_HANDLE session, int waitTime) {
             const QX_DownloadFileParam in{sizeof(in), "down"};
             return QX_StartDownLoadFile(session, &in, nullptr, waitTime) != 0;
         }},
        {"upgrader.prepare", "{}",
         [](QX_HANDLE session, int waitTime) {
             const QX_StartUpgradeParam in{sizeof(in), firmware.c_str()};
             return QX_StartUpgrade(session, &in, nullptr, waitTime) != 0;
         }},
        {"VideoTalkPeer.invite", "{}",
         [](QX_HANDLE session, int waitTime) {
             const QX_TalkAudioFormat pcm{sizeof(pcm), QX_AUDIO_PCM, 8000, 16, 40};
             QX_SetDeviceMode(session, QX_DEVICE_MODE_TALK_AUDIO_FORMAT, &pcm);
             QX_SetDeviceMode(session, QX_DEVICE_MODE_TALK_DATA_ONLY, nullptr);
             QX_TalkStartParam in{sizeof(in), 3};
             in.nWaitTime = waitTime;
             return QX_StartTalk(session, &in, 1) != 0;
         }},
        {"LowRateWPAN.getCaps", "{}",
         [](QX_HANDLE session, int waitTime) {
             QX_WirelessCapsParam in{sizeof(in)};
             QX_WirelessCapsInfo out{sizeof(out)};
             QX_DevCapsParam caps{sizeof(caps), QX_DEV_CAPS_SMART_LOCK, &in, &out};
             caps.nWaitTime = waitTime;
             return QX_GetDevCaps(session, &caps) == TRUE;
         }},
    };
}

class Waiting : public LoggedInTest
{
protected:
    // What the device was asked, without what needs no answer.
    std::vector<string> Questions() const
    {
        std::vector<string> questions;
        for (const DeviceCall& call : device.Calls()) {
            const string name = call.method.substr(call.method.rfind('.') + 1);
            if (name != "destroy" && name != "detachState" && name != "hangup" && name != "keepAlive")
                questions.push_back(call.method);
        }
        return questions;
    }
    void LogInAgain()
    {
        SetTimes();
        QX_Logout(session);
        session = Login();
        device.ClearCalls();
    }
};

}  // namespace

// For every question of every call: nothing is asked after the one that the device leaves unanswered.
TEST_F(Waiting, EndsWithTheFirstUnansweredQuestion)
{
    const std::vector<WaitingCall> calls = WaitingCalls();
    device.SetEncryption({"AES"});
    device.Answer("RecordFinder.factory.create", DeviceReply::Result(12));
    device.Answer("VideoTalkPeer.attachState");
    device.Answer("configManager.getMemberNames", R"({"names":["General"]})");
    device.Answer("magicBox.getSerialNo", R"({"sn":"SN1"})");
    device.Answer("netApp.getNetInterfaces", R"({"netInterface":[{"Name":"eth0"}]})");
    device.Answer("workDirectory.factory.getCollect", R"({"list":["one"]})");
    for (const WaitingCall& call : calls) device.Answer(call.method, call.answer);
    for (const WaitingCall& call : calls) {
        LogInAgain();
        EXPECT_TRUE(call.run(session, 60000)) << call.method << " " << std::hex << QX_GetLastError();
        const std::vector<string> questions = Questions();
        EXPECT_TRUE(std::ranges::count(questions, call.method)) << call.method;
        for (const string& question : questions) {
            SCOPED_TRACE(string(call.method) + ", at " + question);
            // On a busy machine an earlier question may remain unanswered.
            for (int waitTime = 20, asked = 0; asked == 0; waitTime *= 2) {
                LogInAgain();
                device.AnswerOnce(question, DeviceReply::Nothing());
                const auto start = std::chrono::steady_clock::now();
                EXPECT_FALSE(call.run(session, waitTime));
                const bool encrypts = question == "system.listMethod" || question == "Security.getEncryptInfo";
                EXPECT_EQ(QX_GetLastError(), encrypts ? QX_ERROR_ENCRYPT : QX_ERROR_TIMEOUT);
                EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(30));
                asked = device.CallCount(question);
                EXPECT_TRUE(asked == 0 || Questions().back() == question) << Questions().back();
                // The silence is meant for this question, not for one of the next login.
                while (device.CallCount(question) == 0) Transmit(session, R"({"method":")" + question + "\"}", 50);
            }
        }
    }
}
