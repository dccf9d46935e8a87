#include "ktprotocolstack/system/Global.h"

#include "ktprotocolstack/system/IntervideoManager.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(Global, TellsAndSetsTheTime)
{
    CReqGetCurrentTime request;
    EXPECT_EQ(Sent(request), "global.getCurrentTime \"\"");
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"time":"2023-05-06 07:08:09","utc":1683356889}})"), 0);
    EXPECT_EQ(request.out.stuTime.nYear, 2023);
    EXPECT_EQ(request.out.stuTime.nSecond, 9);
    EXPECT_EQ(request.out.stuTime.nUTC, 1683356889);
    QX_DateTimeEx time{};
    UtcTimeInfo utc{};
    const WordPair words{1, 2};
    WordPair copy{};
    CopyDateTimeEx(&request.out.stuTime, &time);
    CopyUtcTimeInfo(&request.out.stuUtc, &utc);
    CopyWordPair(&words, &copy);
    CopyWordPair(nullptr, &copy);
    EXPECT_TRUE(time.nSecond == 9 && utc.nUtc == 1683356889u && copy.nSecond == 2);
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"time":"2023-05-06 07:08:09"}})"), 0);
    EXPECT_TRUE(request.out.stuTime.nUTC == 0 && request.out.stuUtc.nUtc == 0);
    for (const char* bad : {R"({"result":true,"params":{"utc":1}})", R"({"result":true,"params":{"time":true}})",
                            R"({"result":true,"params":{"time":""}})", R"({"result":true})"})
        EXPECT_EQ(Receive(request, bad), QX_ERROR_ANSWER) << bad;
    CReqGetUtcCaps caps;
    EXPECT_EQ(Sent(caps), "global.getCaps \"\"");
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{"caps":{"SupportUTC":true}}})"), 0);
    EXPECT_TRUE(caps.out.bSupportUTC);
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{}})"), QX_ERROR_ANSWER);
    ExpectRequests({{Try<CReqSetCurrentUTC>, "global.setCurrentUTC", R"({"utc":0,"tolerance":0})"}});
}

TEST(IntervideoManager, SendsAndReads)
{
    Echo::ExpectAll<IntervideoProtocolSelect, IntervideoProtocolInfo>();
    ExpectPacks(PackIntervideoProtocolSelect, R"({"Name":"Gb28181"})");
    ExpectParses(ParseIntervideoProtocolInfo, R"({"info":{"Gb28181":"2016"}})");
    ExpectRequests(
        {{Try<CReqGetNewProtocolCaps>, "IntervideoManager.getNewProtocolCaps", "null", R"({"NewProtocolCaps":3})"}});
}
