#include "ktprotocolstack/storage/DoubleRecordTask.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(DoubleRecordTask, ComesBack)
{
    Echo::ExpectAll<DoubleRecordTaskParam, DoubleRecordLocalTaskParam, DoubleRecordTaskInfo, DoubleRecordTaskIdList,
                    DoubleRecordTaskItem, DoubleRecordTaskStateItem>();
}

TEST(DoubleRecordTask, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqAddDoubleRecordTask>, "DoubleRecordTask.add",
         R"({"task":{"taskName":"n","channels":[0,-1],"startTime":"2026-01-02 03:04:05",)"
         R"("endTime":"2026-01-02 04:04:05"}})",
         R"({"taskID":7})"},
        {Try<CReqAddDoubleRecordLocalTask>, "DoubleRecordTask.addLocalTask",
         R"({"task":{"taskName":"n","type":"backupDisk","path":["a","b"],"startTime":"2026-01-02 03:04:05",)"
         R"("endTime":"2026-01-02 04:04:05"}})",
         R"({"taskID":7})"},
        {Try<CReqGetDoubleRecordTaskInfo>, "DoubleRecordTask.getTaskInfo", R"({"taskID":7})",
         R"({"type":"sftp","taskID":7,"progress":50,"taskName":"n","progressStartTime":"2026-01-02 03:04:05",)"
         R"("progressFilenum":3,"fileSize":9})"},
        {Try<CReqStartDoubleRecordTask>, "DoubleRecordTask.start", R"({"taskID":[7,8]})"},
        {Try<CReqRemoveDoubleRecordTask>, "DoubleRecordTask.remove", R"({"taskID":[0]})"},
        {Try<CReqStartFindDoubleRecordTask>, "DoubleRecordTask.startFindTaskInfo", R"({"condition":{"name":"n"}})",
         R"({"token":3,"totalCount":20})"},
        {Try<CReqDoFindDoubleRecordTask>, "DoubleRecordTask.doFindTaskInfo",
         R"({"token":3,"beginNumber":10,"count":5})", R"({"found":20})"},
        {Try<CReqStopFindDoubleRecordTask>, "DoubleRecordTask.stopFindTaskInfo", R"({"token":3})"},
        {Try<CReqDetachDoubleRecordTaskState>, "DoubleRecordTask.detachTaskState", R"({"SID":3})"},
    });
    CReqRemoveDoubleRecordTask remove;
    EXPECT_EQ(TextOf(remove), "");
    remove.in.nTaskNum = -1;
    EXPECT_EQ(TextOf(remove), "");
}

TEST(DoubleRecordTask, TellsWhetherItWasAdded)
{
    const int results[][2] = {{0, 1}, {1, 0}, {2, 2}, {3, 3}, {0, 1}, {5, 0}, {-1, 0}};
    CReqAddDoubleRecordTask add;
    for (const auto& [code, result] : results) {
        EXPECT_EQ(Receive(add, R"({"result":true,"params":{"errorCode":)" + std::to_string(code) + "}}"), 0);
        EXPECT_EQ(add.out.emResult, result) << code;
    }
}

TEST(DoubleRecordTask, FillsTheCallersArray)
{
    DoubleRecordTaskItem tasks[2] = {};
    const struct
    {
        DoubleRecordTaskItem* array;
        int room, filled;
    } cases[] = {{tasks, 1, 1}, {tasks, 2, 2}, {nullptr, 5, 0}, {tasks, -1, 0}};
    for (const auto& row : cases) {
        CReqDoFindDoubleRecordTask find;
        find.out.pstuTasks = row.array;
        find.out.nMaxCount = row.room;
        EXPECT_EQ(Receive(find, R"({"result":true,"params":{"found":9,"list":[{"taskID":1},{"taskID":2},{}]}})"), 0);
        EXPECT_EQ(find.out.nRetCount, row.filled);
        EXPECT_EQ(find.out.nFound, row.array ? uint32_t(row.filled) : 9u);
        EXPECT_EQ(tasks[1].nTaskID, row.room == 1 ? 0u : 2u);
    }
}

TEST(DoubleRecordTask, TellsItsProgress)
{
    CReqAttachDoubleRecordTaskState attach;
    EXPECT_EQ(Sent(attach), "DoubleRecordTask.attachTaskState null");
    EXPECT_NE(Receive(attach, R"({"result":false,"params":{"SID":4}})"), 0);
    EXPECT_EQ(attach.GetSID(), 4u);
    const auto notify = [&](const char* list) {
        return Receive(
            attach, std::string(R"({"method":"client.notifyDoubleRecordTaskState","params":{"list":)") + list + "}}");
    };
    EXPECT_EQ(notify(R"([{"taskName":"a","progress":1},{"taskName":"b"}])"), 0);
    ASSERT_EQ(attach.out.stuTaskList.size(), 2u);
    EXPECT_EQ(notify(R"([{"taskName":"c","type":"usb"}])"), 0);
    ASSERT_EQ(attach.out.stuTaskList.size(), 1u);
    EXPECT_STREQ(attach.out.stuTaskList[0].szTaskName, "c");
    EXPECT_EQ(attach.out.stuTaskList[0].emType, 1);
    EXPECT_EQ(notify("[]"), 0);
    EXPECT_TRUE(attach.out.stuTaskList.empty());
}
