#include "ktprotocolstack/video/DialRecognition.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::video;

TEST(DialRecognition, ComesBack)
{
    Echo::ExpectAll<DialRecognitionInfo, ElectricFaultDetectInfo, QRCodeCheckInfo>();
}

TEST(DialRecognition, TellsWhatTasksFound)
{
    const auto notify = [](const char* params) {
        return std::string(R"({"method":"DialRecognition.notifyTaskState","params":)") + params + "}";
    };
    CReqTaskProc task;
    EXPECT_EQ(
        Receive(task,
                notify(R"({"TaskID":"t","StateInfo":{"State":"Succeeded","ErrorCode":"Normal"},)"
                       R"("Info":{"Type":"Meter","DialResult":"12","ImageInfo":[{"PicType":1},{"PicType":0.0}]}})")),
        0);
    EXPECT_EQ(task.out.emCode, 1);
    EXPECT_EQ(task.out.emState, 2);
    EXPECT_EQ(task.out.emErrorCode, 1);
    EXPECT_STREQ(task.out.stuDial.szDialResult, "12");
    EXPECT_EQ(task.out.stuDial.stuImages[0].nPicType, -1);
    EXPECT_EQ(task.out.stuDial.stuImages[1].nPicType, 0);
    EXPECT_EQ(task.out.stuDial.stuImages[2].nPicType, -1);
    EXPECT_EQ(task.out.stuDial.emType, 3);
    EXPECT_EQ(Receive(task, notify(R"({"Info":{}})")), 0);
    EXPECT_EQ(task.out.stuDial.emType, 0);
    EXPECT_EQ(Receive(task, notify(R"({"Code":"ElectricFaultDetect","Info":{"EnableRules":["DoorDetect"],)"
                                   R"("DoorDetect":[{"State":"Close","BoundingBox":[1,2,3,4]}]}})")),
              0);
    EXPECT_EQ(task.out.stuElectricFault.emEnableRules[0], 5);
    EXPECT_EQ(task.out.stuElectricFault.stuDoors[0].emState, 2);
    EXPECT_EQ(task.out.stuElectricFault.stuDoors[0].stuBoundingBox.nBottom, 4);
    EXPECT_EQ(Receive(task, notify(R"({"Code":"QRCodeCheck","Info":{"QRCode":"q"}})")), 0);
    EXPECT_STREQ(task.out.stuQRCode.szQRCode, "q");
    EXPECT_EQ(Receive(task, notify(R"({"Code":"Other"})")), 0);
    EXPECT_EQ(task.out.emCode, 0);
    EXPECT_STREQ(task.out.szTaskID, "");
    EXPECT_STREQ(task.out.stuQRCode.szQRCode, "");
    EXPECT_EQ(Receive(task, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(Receive(task, notify(R"({"SID":9})")), QX_ERROR_ANSWER);
    ExpectPacks(PackTaskProcSid, R"({"SID":4294967295})");
}

TEST(DialRecognition, AddsTasks)
{
    ExpectRequests({
        {Try<CReqDialRecognitionAddTask>, "DialRecognition.addTask", R"({"channel":1,"PresetID":2})",
         R"({"addResult":0,"TaskID":"t"})"},
        {Try<CReqDialRecognitionAddTaskEx>, "DialRecognition.addTaskEx",
         R"({"channel":1,"PresetID":2,"TaskInfo":{"Type":"QRCodeCheck"}})", R"({"addResult":2,"TaskID":"t"})"},
    });
    CReqDialRecognitionAddTask add;
    EXPECT_EQ(Receive(add, R"({"result":true,"params":{"addResult":0,"TaskID":"t"}})"), 0);
    EXPECT_EQ(Receive(add, R"({"result":true,"params":{"addResult":3,"TaskID":5}})"), 0);
    EXPECT_EQ(add.out.emAddResult, 0);
    EXPECT_STREQ(add.out.szTaskID, "");
}
