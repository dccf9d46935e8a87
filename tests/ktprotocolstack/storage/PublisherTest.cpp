#include "ktprotocolstack/storage/Publisher.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(Publisher, ComesBack)
{
    Echo::ExpectAll<DevFormatStateInfo, DevOpStateInfo>();
}

TEST(Publisher, TellsHowFormattingGoes)
{
    CReqStorageDevFormat attach;
    attach.SetRequestInfo(RequestInfo{5, 3, 0});
    EXPECT_EQ(Sent(attach), R"(Publisher.attachDevFormat { "proc" : 3 })");
    const auto notify = [&](const char* params) {
        EXPECT_EQ(Receive(attach, std::string(R"({"method":"client.notifyDevFormat","params":)") + params + "}"), 0);
    };
    notify(R"({"State":2,"Info":{"name":"sda","aliasName":"a","physicNo":4}})");
    EXPECT_EQ(attach.out.nState, 2);
    EXPECT_STREQ(attach.out.szName, "sda");
    EXPECT_EQ(attach.out.nPhysicNo, 4u);
    notify(R"({"Percent":40,"Info":"sdb"})");
    EXPECT_EQ(attach.out.nPercent, 40);
    EXPECT_STREQ(attach.out.szName, "");
    EXPECT_NE(Receive(attach, R"({"method":"client.notifyOpState","params":{"State":1}})"), 0);

    ExpectRequests({{Try<CReqStorageDevFormatDetach>, "Publisher.detachDevFormat", R"({"proc":77})"}});
}

TEST(Publisher, TellsWhatIsDoneToADisk)
{
    CDevStorageAttachOpState attach;
    attach.SetRequestInfo(RequestInfo{5, 3, 0});
    EXPECT_EQ(Sent(attach), R"(Publisher.attachOpState { "proc" : 6 })");
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyOpState","params":{"state":4294967295,)"
                              R"("deviceOperateInfo":{"Name":"sda","AliasName":"a","PhysicNo":4}}})"),
              0);
    EXPECT_EQ(attach.out.nState, 4294967295u);
    EXPECT_STREQ(attach.out.szAliasName, "a");
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyOpState","params":{}})"), 0);
    EXPECT_STREQ(attach.out.szAliasName, "");

    ExpectRequests({{Try<CDevStorageDetachOpState>, "Publisher.detachOpState", R"({"proc":77})"}});
}
