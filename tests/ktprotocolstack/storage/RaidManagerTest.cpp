#include "ktprotocolstack/storage/RaidManager.h"

#include <algorithm>

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(RaidManager, ComesBack)
{
    Echo::ExpectAll<RaidAddParam, RaidRemoveParam, RaidSmartItem, RaidAddAsynParam, Raid20Config, RaidAddStateInfo>();
    ExpectCopies(CopyRaidConfigItem, CopyRaidAddParam, CopyRaidModifyParam, CopyRaidRemoveParam,
                 CopyRaidOperateResultItem, CopyRaidRemoveResult, CopyRaidModifyResult, CopyRaidAddResultItem,
                 CopyRaidAddResult, CopyRaidSubDeviceParam, CopyRaidSubDeviceResult, CopyRaidSubSmartParam,
                 CopyRaidSmartItem, CopyRaidSubSmartResult);
}

TEST(RaidManager, ListsTheDisksOfEachAnswer)
{
    CReqRaidManagerGetSubDevcie disks;
    disks.in.pszRaidName = "md0";
    EXPECT_EQ(Sent(disks), R"(RaidManager.getSubDeviceInfos { "raid" : "md0" })");
    EXPECT_EQ(Receive(disks, R"({"result":true,"params":{"device":[{"Name":"sda"},null]}})"), 0);
    EXPECT_EQ(disks.out.nCount, 2u);

    const auto copy = MakeRecord<RaidSubDeviceResult>();
    disks.out.stuDevices[0].dwSize = copy->stuDevices[0].dwSize = 0x08000000;  // 32 of these wrap to 0
    CopyRaidSubDeviceResult(&disks.out, copy.get());
    EXPECT_STREQ(copy->stuDevices[0].szName, "");

    EXPECT_EQ(Receive(disks, R"({"result":true})"), 0);
    EXPECT_EQ(disks.out.nCount, 0u);
}

TEST(RaidManager, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqRaidManagerInstance>, "RaidManager.factory.instance"},
        {Try<CReqRaidManagerDestroy>, "RaidManager.destroy"},
        {Try<CReqRaidManagerAdd>, "RaidManager.add", R"({"list":[{"Name":"a","Level":"RAID5","Members":["x","y"]}]})"},
        {Try<CReqRaidManagerModify>, "RaidManager.modify", R"({"list":[{"Name":"a","Level":"","Members":null}]})"},
        {Try<CReqRaidManagerRemove>, "RaidManager.remove", R"({"names":["a","b"]})"},
        {Try<CReqRaidManagerGetSubDevcie>, "RaidManager.getSubDeviceInfos", R"({"raid":""})",
         R"({"device":[{"Name":"sda"},null,{"Name":"sdb"}]})", R"({"device":[{"Name":"sda"},{},{"Name":"sdb"}]})"},
        {Try<CReqRaidManagerGetSubSmart>, "RaidManager.getSubSmartInfos", R"({"sub":""})",
         R"({"values":[{"ID":194,"Name":"n","Current":30,"Worst":-1,"Threshold":0,"Predict":2,"Raw":"31"}]})"},
        {Try<CRaidManagerAddAsyn>, "RaidManager.addAsyn",
         R"({"members":["a"],"config":{"Level":"RAID5","Sync":-1,"Alias":"b"}})", R"({"id":7})"},
        {Try<CRaidManagerDetachRaidAdd>, "RaidManager.detachRaidAdd", R"({"proc":6})"},
    });
    CReqRaidManagerAdd add;
    EXPECT_EQ(TextOf(add), "");
    CReqRaidManagerRemove remove;
    remove.in.nCount = -1;
    EXPECT_EQ(TextOf(remove), "");
    CReqRaidManagerGetSubSmart smart;
    smart.in.pszSubName = "sda";
    EXPECT_EQ(Sent(smart), R"(RaidManager.getSubSmartInfos { "sub" : "sda" })");

    add.in.nCount = 17;
    std::fill_n(add.in.stuItems[0].szLevel, 16, 'L');
    add.in.stuItems[0].nMemberNum = 33;
    const Value list = Parse(TextOf(add))["params"]["list"];
    EXPECT_EQ(list.size(), 16u);
    EXPECT_EQ(list[0]["Level"], std::string(16, 'L'));
    EXPECT_EQ(list[0]["Members"].size(), 32u);
}

TEST(RaidManager, TellsTheOutcomeOfEach)
{
    const auto answer = [](const char* info) {
        return std::string(R"({"result":false,"error":{"code":268632065},"params":{"info":)") + info + "}}";
    };
    CReqRaidManagerAdd add;
    EXPECT_NE(Receive(add, answer(R"({"success":[1,9],"names":["md1","x"],"fail":[0,2],"code":[268632065,5]})")), 0);
    ASSERT_EQ(add.out.nCount, 4u);
    const auto& items = add.out.stuItems;
    EXPECT_FALSE(items[0].bResult);
    EXPECT_EQ(uint32_t(items[0].nErrorCode), uint32_t(add.GetErrorCode()));
    EXPECT_TRUE(items[1].bResult);
    EXPECT_STREQ(items[1].szName, "md1");
    EXPECT_EQ(items[2].nErrorCode, -1);
    EXPECT_EQ(items[3].dwSize, 0u);
    RaidAddResult copy{};
    CopyRaidAddResult(&add.out, &copy);
    EXPECT_EQ(copy.nCount, 4u);
    EXPECT_STREQ(copy.stuItems[1].szName, "md1");
    EXPECT_EQ(copy.stuItems[2].nErrorCode, -1);

    EXPECT_NE(Receive(add, answer(R"({"success":[0,1],"names":["md1"]})")), 0);
    EXPECT_EQ(add.out.nCount, 0u);
    EXPECT_EQ(items[1].dwSize, 0u);

    CReqRaidManagerRemove remove;
    EXPECT_NE(Receive(remove, answer(R"({"success":[0],"fail":[1]})")), 0);
    ASSERT_EQ(remove.out.nCount, 2u);
    EXPECT_TRUE(remove.out.stuItems[0].bResult);
    EXPECT_EQ(remove.out.stuItems[1].dwSize, sizeof(RaidOperateResultItem));
    EXPECT_NE(Receive(remove, R"({"params":{}})"), 0);
    EXPECT_EQ(Receive(remove, R"({"result":1})"), 0);
}

TEST(RaidManager, CreatesInTheBackground)
{
    CRaidManagerAddAsyn add;
    add.in.bRaidJ = add.in.bRaid20 = add.in.bAliasEx = 1;
    add.in.stuRaidJ.nCheckDiskNum = 2;
    add.in.stuRaid20 = {1, 3, 1, 3, {}};
    std::fill_n(add.in.szAliasEx, 30, 'a');
    EXPECT_EQ(Parse(TextOf(add))["params"],
              Parse(R"({"config":{"Alias":")" + std::string(30, 'a') +
                    R"(","Level":"","Sync":0,"RaidJ":{"CheckDiskNum":2},)"
                    R"("Raid20":{"CheckDiskNum":1,"DataDiskNums":3,"HotSparePolicy":"High","Type":""}}})"));

    CRaidManagerAttachRaidAdd attach;
    attach.SetRequestInfo(RequestInfo{5, 3, 0});
    EXPECT_EQ(Sent(attach), R"(RaidManager.attachRaidAdd { "proc" : 6 })");
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyRaidAdd","params":{"id":4,"State":3,"Percent":40,)"
                              R"("Info":{"name":"md0","aliasName":"a"}}})"),
              0);
    EXPECT_EQ(attach.out.nState, 3);
    EXPECT_STREQ(attach.out.szAliasName, "a");
    EXPECT_NE(Receive(attach, R"({"method":"client.notifyOther","params":{"State":1}})"), 0);
    EXPECT_EQ(attach.out.nState, 3);
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyRaidAdd","params":{"State":"2"}})"), 0);
    EXPECT_EQ(attach.out.nState, 0);
}
