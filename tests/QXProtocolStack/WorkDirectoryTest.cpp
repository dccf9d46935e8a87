#include "QXProtocolStack/WorkDirectory.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(WorkDirectory, InstanceNeedsAName)
{
    CReqWorkDirectoryInstance request;
    EXPECT_EQ(Sent(request), "");
    request.in.value = "sda1";
    EXPECT_EQ(Sent(request), "workDirectory.factory.instance { \"name\" : \"sda1\" }");
    CReqWorkDirectoryDestroy destroy;
    EXPECT_EQ(Sent(destroy), "workDirectory.destroy");
}

TEST(WorkDirectory, Names)
{
    const std::string good = R"({"result":true,"params":{"list":["/a",7]}})";
    CReqWorkDirectoryGetCollect request;
    const RequestInfo info{7, 8, 9};
    request.SetRequestInfo(&info);
    EXPECT_EQ(TextOf(request), "{ \"id\" : 8, \"method\" : \"workDirectory.factory.getCollect\", \"session\" : 7 }\n");
    EXPECT_EQ(Receive(request, good), 0);
    EXPECT_EQ(request.out.value, (TextList{"/a", ""}));
    CReqWorkDirectoryGetCollect refused;
    EXPECT_EQ(Receive(refused, R"({"params":{"list":["/a"]}})"), QX_ERROR_ANSWER);
    EXPECT_TRUE(refused.out.value.empty());
    ExpectSturdy<CReqWorkDirectoryGetCollect>(good);
}

TEST(WorkDirectory, Info)
{
    const std::string good = R"({"result":true,"params":{"info":{"Path":"/a","Group":"g","IsCurrent":1,"IsError":0.0,)"
                             R"("TotalSpace":5.0e12,"FreeSpace":-1}}})";
    CReqWorkDirectoryGetInfo request;
    EXPECT_EQ(Receive(request, good), 0);
    const QX_WorkDirectoryInfo& info = request.out.value;
    EXPECT_EQ(info.dwSize, sizeof(info));
    EXPECT_STREQ(info.szGroup, "g");
    EXPECT_EQ(info.bCurrent, 1);
    EXPECT_EQ(info.bError, 0);
    EXPECT_EQ(info.nTotalSpace, 5000000000000u);
    EXPECT_EQ(info.nFreeSpace, 0u);
    ExpectSturdy<CReqWorkDirectoryGetInfo>(good);

    const auto from = MakeRecord<QX_WorkDirectoryList>(), to = MakeRecord<QX_WorkDirectoryList>();
    from->nDirectoryNum = 1;
    from->stuDirectories[0] = info;
    for (auto& directory : to->stuDirectories) directory.dwSize = sizeof(directory);
    CopyWorkDirectoryList(from.get(), to.get());
    EXPECT_EQ(to->nDirectoryNum, 1);
    EXPECT_EQ(memcmp(&to->stuDirectories[0], &info, sizeof(info)), 0);

    CReqWorkDirectoryGetInfo empty;
    EXPECT_EQ(Receive(empty, R"({"result":true,"params":{}})"), 0);
    EXPECT_EQ(empty.out.value.dwSize, 0u);
}
