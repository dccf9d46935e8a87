/*
 * Checks the backup task requests from start and session creation to state notices and detach. The
 * state object first takes an attach answer, which gives it a session number, and then notices
 * that fill its list of states.
 */
#include "ktprotocolstack/storage/BackupTask.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(BackupTask, ComesBack)
{
    Echo::ExpectAll<BackupTaskStateList>();
}

TEST(BackupTask, SendsAndReads)
{
    ExpectRequests({{Try<CStartBackupTask>, "BackupTask.start",
                     R"({"info":{"SourceMode":"Combin","TargetMode":"Turn","Source":[{"Type":"Local","Path":"p",)"
                     R"("Rename":"r"}],"Target":[{"Type":"Network","Path":"q","Rename":""}],"Format":"kmf",)"
                     R"("TakePlayer":true}})"}});
    CStartBackupTaskSessionInstance instance;
    instance.in.value = 3;
    EXPECT_EQ(Sent(instance), R"(BackupTask.factory.create { "group" : 3 })");
    CStopBackupTaskSessionDestroy destroy;
    EXPECT_EQ(Sent(destroy), "BackupTask.destroy null");
    CAttachBackupTaskState state;
    EXPECT_EQ(Receive(state, R"({"result":true,"params":{"SID":12}})"), 0);
    EXPECT_EQ(state.GetSID(), 12u);
    // The empty second entry still counts, so dwCount is 2. "Pause" is stored as 7.
    EXPECT_EQ(Receive(state, R"({"method":"client.notifyBackupState","params":{"States":[{"State":"Pause"},{}]}})"), 0);
    EXPECT_EQ(state.out.dwCount, 2u);
    EXPECT_EQ(state.out.stuStates[0].emState, 7);
    // A notice that carries only a SID is refused: the session number alone is no state.
    EXPECT_NE(Receive(state, R"({"method":"client.notifyBackupState","params":{"SID":9}})"), 0);
    CDetachBackupTaskState detach;
    // Without a session number the packet still has its object member; once SID is 12, it goes out
    // in params.
    EXPECT_TRUE(Parse(TextOf(detach)).isMember("object"));
    detach.in.SID = 12;
    EXPECT_EQ(Sent(detach), R"(BackupTask.detachState { "SID" : 12 })");
}
