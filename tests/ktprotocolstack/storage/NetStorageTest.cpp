#include "ktprotocolstack/storage/NetStorage.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(NetStorage, ComesBack)
{
    Echo::ExpectAll<NetStorageWriteInfoResult, NetStorageWriteStateInfo>();
    ExpectCopies(CopyNetStorageInstanceParam, CopyNetStorageWriteItem, CopyNetStorageWriteInfoResult,
                 CopyNetStorageWriteStateInfo);
    EXPECT_EQ(GetNetStorageWriteStatus("MountDiskError"), 6);
}

TEST(NetStorage, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqNetStorageDestroy>, "NetStorage.destroy"},
        {Try<CReqNetStorageGetWriteInfo>, "NetStorage.getWriteInfo", "null",
         R"({"info":[{"ID":1,"StreamID":2,"RecycleTimestamp":3,"BeginTimestamp":4,"EndTimestamp":5,)"
         R"("LockCount":6,"DiskUUID":"u"}]})"},
    });
    CReqNetStorageInstance instance;
    EXPECT_EQ(TextOf(instance), "");
    instance.in.pszName = "n";
    EXPECT_EQ(Sent(instance), R"(NetStorage.factory.instance { "name" : "n" })");
    CReqNetStorageAttachWriteInfo attach;
    attach.SetRequestInfo(RequestInfo{5, 3, 0});
    EXPECT_EQ(Sent(attach), R"(NetStorage.attachWriteInfo { "proc" : 5 })");
    CReqNetStorageDetachWriteInfo detach;
    detach.SetRequestInfo(RequestInfo{5, 4, 0});
    EXPECT_EQ(Sent(detach), R"(NetStorage.detachWriteInfo { "proc" : 5 })");
}

TEST(NetStorage, TellsHowWritingGoes)
{
    const struct
    {
        const char* params;
        bool good;
        int status, count;
    } cases[] = {
        {R"({"status":"StreamNotExsit","info":[{"ID":1},{"ID":2},null]})", true, 5, 3},
        {R"({"status":"diskfault"})", true, 0, 0},
        {R"({"status":"Success","info":{"ID":1}})", false, 1, 0},
    };
    CReqNetStorageNotifyWriteInfo notice;
    for (const auto& row : cases) {
        const std::string packet = std::string(R"({"method":"client.notifyWriteInfo","params":)") + row.params + "}";
        EXPECT_EQ(Receive(notice, packet) == 0, row.good) << packet;
        EXPECT_EQ(notice.out.emStatus, row.status) << packet;
        EXPECT_EQ(notice.out.nInfoNum, row.count) << packet;
        EXPECT_EQ(notice.out.stuInfos[row.count].dwSize, 0u) << packet;
    }
    EXPECT_NE(Receive(notice, R"({"method":"client.notifyOther","params":{"status":"DiskFault"}})"), 0);
    EXPECT_EQ(notice.out.emStatus, 1);
}
