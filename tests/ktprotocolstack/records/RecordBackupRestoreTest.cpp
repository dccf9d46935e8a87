#include "ktprotocolstack/records/RecordBackupRestore.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::records;

TEST(RecordBackupRestore, SendsAndReads)
{
    Echo::ExpectAll<BackupTaskInfo, BackupTaskInfoOffline, BackupTaskIDInfo, BackupRemoteTask>();
    ExpectRequests({
        {Try<CReqRecBakRestoreDestroy>, "recordBackupRestore.destroy"},
        {Try<CReqRecBakRestoreStart>, "recordBackupRestore.start"},
        {Try<CReqRecBakRestoreStop>, "recordBackupRestore.stop"},
        {Try<CReqRecBakRestoreAddTask>, "recordBackupRestore.addTask",
         R"({"task":{"Device":"d","Channels":[1,2],"Url":"u","StartTime":"2024-01-02 03:04:05",)"
         R"("EndTime":"2024-01-03 03:04:05"}})"},
        {Try<CReqRecBakRestoreRemoveTask>, "recordBackupRestore.removeTask", R"({"tasks":[3000000000]})"},
    });
    CReqRecBakRestoreInstance instance;
    instance.SetRequestInfo({1, 2, 3});
    EXPECT_FALSE(Parse(TextOf(instance)).isMember("object"));
    CReqRecBakRestoreDestroy destroy;
    EXPECT_TRUE(Parse(TextOf(destroy)).isMember("object"));
    CReqRecBakRestoreAddTask task;
    task.in.stuTask.device = "d";
    EXPECT_EQ(TextOf(task), "");
    CReqRecBakRestoreRemoveTask remove;
    EXPECT_EQ(TextOf(remove), "");
}

TEST(RecordBackupRestore, FindsTasks)
{
    CReqRecBakRestoreFindTaskInfos find;
    find.SetRequestInfo({1, 2, 3});
    EXPECT_FALSE(Parse(TextOf(find)).isMember("params"));
    EXPECT_FALSE(Parse(TextOf(find)).isMember("object"));
    find.in.nTaskID = 7;
    EXPECT_EQ(TextOf(find), "");
    find.in.emConditionType = BackupFindByTask;
    EXPECT_EQ(Sent(find), R"(recordBackupRestore.findTaskInfos { "FindType" : 0, "TaskID" : 7 })");
    find.in.emConditionType = BackupFindByDevice;
    find.in.deviceID = "d";
    EXPECT_EQ(Sent(find), R"(recordBackupRestore.findTaskInfos { "DeviceID" : "d", "FindType" : 2 })");
    find.in.stuStartTime.nYear = 2023;
    const Value since = Parse(TextOf(find))["params"];
    EXPECT_TRUE(since.isMember("StartTime") && !since.isMember("EndTime"));

    const std::string tasks = R"({"result":true,"params":{"tasks":[{"State":"Pause","FailReason":"noFiles",)"
                              R"("Progress":{"Type":7}},{"State":"Unknown"}]}})";
    EXPECT_EQ(Receive(find, tasks), 0);
    ASSERT_EQ(find.out.value.size(), 2u);
    EXPECT_EQ(find.out.value[0].emState, 4);
    EXPECT_EQ(find.out.value[0].emFailReason, 2);
    EXPECT_EQ(find.out.value[0].stuProgress.emType, 0);
    EXPECT_EQ(find.out.value[1].emState, 5);
    CGetRecordBackupRestoreTaskInfoOffline offline;
    EXPECT_EQ(Receive(offline, tasks), 0);
    EXPECT_EQ(offline.out.tasks[0].emState, 5);
    EXPECT_EQ(offline.out.tasks[1].emState, 0);
    Value many = Parse(R"({"result":true})");
    many["params"]["tasks"][2999]["Id"] = 1;
    EXPECT_EQ(Receive(offline, many.toCompactString()), 0);
    EXPECT_EQ(offline.out.tasks.size(), 3000u);
    CReqRecBakRestoreGetTask all;
    EXPECT_EQ(Receive(all, tasks), 0);
    EXPECT_EQ(all.out.value.size(), 2u);
    EXPECT_NE(Receive(all, R"({"result":false})"), 0);
    EXPECT_TRUE(all.out.value.empty());

    BackupTaskInfo info{};
    EXPECT_TRUE(ParseBackupTaskInfo(Parse(R"({"Channel":4})"), &info));
    EXPECT_EQ(info.nChannel, 4);
    const BackupAccessPointParam point{sizeof point, "a", "m"};
    Value params;
    EXPECT_TRUE(PackBackupAccessPoint(&point, params));
    EXPECT_EQ(params, Parse(R"({"info":{"DeviceIP":"a","APMac":"m"}})"));
}

TEST(RecordBackupRestore, AddsRemoteTasks)
{
    CReqRecBakRestoreAdddRemoteTask add;
    add.in.value.resize(2);
    add.in.value[0].nChannelNum = 600;
    EXPECT_EQ(TextOf(add), "") << "all channels would be fetched";
    add.in.value[1].nChannelNum = 1;
    add.in.value[1].emStreamType = 5;
    add.in.value[1].emFileType = 3;
    const Value tasks = Parse(TextOf(add))["params"]["task"];
    EXPECT_EQ(tasks[0]["RemoteChannels"].size(), 512u);
    EXPECT_FALSE(tasks[0].isMember("StreamType"));
    EXPECT_EQ(tasks[1]["StreamType"], Value(""));
    EXPECT_EQ(tasks[1]["FileType"], Value(""));
    EXPECT_EQ(Receive(add, R"({"result":true,"params":{"TaskIDInfo":[{"TaskID":[4,5]}]}})"), 0);
    ASSERT_EQ(add.out.value.size(), 2u);
    EXPECT_EQ(add.out.value[0].nTaskIDs[1], 5u);
    EXPECT_EQ(add.out.value[1].nTaskIDNum, 0u);
}

TEST(RecordBackupRestore, CopiesBetweenVersions)
{
    ExpectCopies(CopyBackupTaskParam, CopyBackupTaskRemoveParam);
}
