/*
 * Checks the queries about collecting devices and their slots, and the subscription that reports
 * slot changes. Queries are tested as pairs of sent and read params; the subscription is tested by
 * sending a series of packets through one object and checking its session number and slot after
 * each.
 */
#include "ktprotocolstack/storage/CollectDeviceManager.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(CollectDeviceManager, ComesBack)
{
    Echo::ExpectAll<CollectBodyInfoParam, CollectBodyInfoResult, CollectDeviceInfoParam, CollectDeviceInfoResult>();
}

TEST(CollectDeviceManager, SendsAndReads)
{
    // Where a row has two texts for the answer, the second is what remains after decoding. Six
    // bodies are cut to four, and a PriorityCollectEnable of 5 comes back as true.
    ExpectRequests({
        {Try<CReqGetCollectDeviceManagerBodyInfo>, "CollectDeviceManager.getBodyInfo", R"({"SlotBodyIndex":[0,-1]})",
         R"({"BodyInfo":[{"Exist":true,"SlotNum":8},{},{},{"SlotNum":2},{},{}]})",
         R"({"BodyInfo":[{"Exist":true,"SlotNum":8},{},{},{"SlotNum":2}]})"},
        {Try<CReqGetCollectDeviceManagerInfo>, "CollectDeviceManager.getInfo",
         R"({"SlotID":[{"SlotBodyIndex":1,"SlotIndex":2}]})",
         R"({"SlotInfo":[{"SlotID":{"SlotBodyIndex":1,"SlotIndex":2},"State":3,"PriorityCollectEnable":5,)"
         R"("DeviceInfo":{"Serial":"s","Name":"n","Battery":-1},"UpgradeInfo":{"Process":6},)"
         R"("VideoFileInfo":{"FileTotal":7},"PicFileInfo":{"FileOkTotalLength":8}}]})",
         R"({"SlotInfo":[{"SlotID":{"SlotBodyIndex":1,"SlotIndex":2},"State":3,"PriorityCollectEnable":true,)"
         R"("DeviceInfo":{"Serial":"s","Name":"n","Battery":-1},"UpgradeInfo":{"Process":6},)"
         R"("VideoFileInfo":{"FileTotal":7},"PicFileInfo":{"FileOkTotalLength":8}}]})"},
        {Try<CDetachCollectDeviceManager>, "CollectDeviceManager.detach", R"({"SID":4})"},
    });
}

TEST(CollectDeviceManager, TellsChangesOfSlots)
{
    CAttachCollectDeviceManager attach;
    EXPECT_EQ(Sent(attach), "CollectDeviceManager.attach null");
    // The rows depend on their order because they share one object. A failed answer does not set
    // the SID. A notice without a SID keeps the 3 of the row before it, and a packet with a
    // foreign method, or with neither method nor result, is refused and leaves both values alone.
    const struct
    {
        const char* packet;
        bool good;
        uint32_t sid, lock;
    } cases[] = {
        {R"({"result":false,"params":{"SID":1}})", false, 0, 0},
        {R"({"result":true,"params":{"SID":2}})", true, 2, 0},
        {R"({"method":"client.notifyCollectDeviceManager","params":{"SID":3,"SlotInfo":{"Lock":1}}})", true, 3, 1},
        {R"({"method":"client.notifyCollectDeviceManager","params":{"SlotInfo":{"Lock":1}}})", true, 3, 1},
        {R"({"method":"client.notifyOther","params":{"SID":4,"SlotInfo":{"Lock":2}}})", false, 3, 1},
        {R"({"params":{"SID":5}})", false, 3, 1},
    };
    for (const auto& row : cases) {
        // Any return code other than 0 counts as refused. The packet is printed on failure because
        // the loop alone would not tell which row broke.
        EXPECT_EQ(Receive(attach, row.packet) == 0, row.good) << row.packet;
        EXPECT_EQ(attach.GetSID(), row.sid) << row.packet;
        EXPECT_EQ(attach.out.stuSlotInfo.nLock, row.lock) << row.packet;
    }
}
