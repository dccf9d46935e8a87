#include "QXProtocolStack/VideoIn.h"

#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(VideoIn, InstanceAndCount)
{
    CReqVideoInInstance instance;
    instance.in.value = -1;
    EXPECT_EQ(Sent(instance), "devVideoInput.factory.instance { \"channel\" : -1 }");
    CReqVideoInDestroy destroy;
    EXPECT_EQ(Sent(destroy), "devVideoInput.destroy");

    CReqVideoInCollect collect;
    EXPECT_EQ(Receive(collect, R"({"result":false,"params":{"channels":4}})"), -1);
    EXPECT_EQ(collect.out.value, 0);
    EXPECT_EQ(Receive(collect, R"({"result":true,"params":{"channels":4}})"), 0);
    EXPECT_EQ(collect.out.value, 4);

    const QX_ChannelCountInfo from{16, 4, {5, 6}};
    QX_ChannelCountInfo to{16, 0, {}};
    CopyChannelCountInfo(&from, &to);
    EXPECT_EQ(memcmp(&from, &to, sizeof(to)), 0);
}

TEST(VideoIn, Capabilities)
{
    EXPECT_TRUE(Echo::Of<VideoInCapsInfo>());
    const std::string good = R"({"result":true,"params":{"caps":{"MaxWidth":1920,"LadenBitrate":4000000000,)"
                             R"("FormatCount":5,"SignalFormats":["720p","1080p","1080P"],"Flip":true}}})";
    CReqVideoInCaps request;
    EXPECT_EQ(Receive(request, good), 0);
    EXPECT_EQ(request.out.value.dwSize, 200u);
    EXPECT_EQ(request.out.value.nMaxWidth, 1920);
    EXPECT_EQ(request.out.value.nLadenBitrate, 4000000000u);
    EXPECT_EQ(request.out.value.bFormatCount, 1);
    EXPECT_EQ(request.out.value.nSignalFormats, 12u);
    EXPECT_EQ(request.out.value.bFlip, 1);
    ExpectSturdy<CReqVideoInCaps>(good);

    const struct
    {
        const char* params;
        uint32_t size;
        int version;
    } cases[] = {
        {"{}", 0, 0}, {R"({"caps":"none"})", 0, 0}, {R"({"caps":{"SignalFormats":"720p","Version":3}})", 200, 3}};
    for (const auto& c : cases) {
        CReqVideoInCaps other;
        EXPECT_EQ(Receive(other, R"({"result":true,"params":)" + std::string(c.params) + "}"), 0);
        EXPECT_EQ(other.out.value.dwSize, c.size) << c.params;
        EXPECT_EQ(other.out.value.nVersion, c.version);
        EXPECT_EQ(other.out.value.nSignalFormats, 0u);
    }
}

TEST(VideoIn, CopiesEachCountOnItsOwn)
{
    const QX_ChannelCountInfo from{12, 1, {2, 3}};
    QX_ChannelCountInfo to{sizeof(to)};
    CopyChannelCountInfo(&from, &to);
    EXPECT_EQ(std::pair(to.nFurtherNums[0], to.nFurtherNums[1]), std::pair(2, 0));
}
