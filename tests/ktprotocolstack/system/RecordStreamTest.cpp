#include "ktprotocolstack/system/RecordStream.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(RecordStream, Plays)
{
    CReqRecordStreamPlay request;
    request.in.nStreamType = 1;
    request.in.nEventCount = 300;
    request.in.nEvents[0] = 1;
    Value sent = Parse(TextOf(request));
    EXPECT_EQ(sent["service"].asString(), "MSS");
    EXPECT_EQ(sent["params"]["TransportDesc"], Parse(R"({"Type":"tcp","Mode":"pasv"})"));
    const Value& record = sent["params"]["RecordDesc"];
    EXPECT_EQ(record["StreamType"].asInt(), 0);
    EXPECT_EQ(record["Flag"], Parse(R"(["*"])"));
    EXPECT_EQ(record["Event"].size(), 256u);
    EXPECT_EQ(record["Event"][0u].asString(), "*");
    request.in.nFlagCount = 3;
    request.in.nFlags[0] = 1;
    request.in.nFlags[1] = 14;
    request.in.nFlags[2] = 20;
    EXPECT_EQ(Parse(TextOf(request))["params"]["RecordDesc"]["Flag"], Parse(R"(["Manual","Card","Timing"])"));

    request.defaultServerIP = "10.0.0.1";
    request.nDefaultServerPort = 9100;
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"SSID":"s","RecordDesc":{"DataSize":5},
                                  "TransportDesc":{"ServerIP":"0.0.0.0","ServerPort":0,"Timeout":9}}})"),
              0);
    EXPECT_EQ(request.out.SSID, "s");
    EXPECT_EQ(request.out.nDataSize, 5u);
    EXPECT_EQ(request.out.serverIP, "10.0.0.1");
    EXPECT_EQ(request.out.nServerPort, 9100u);
}

TEST(RecordStream, Steers)
{
    ExpectRequests({
        {Try<CReqRecordStreamPause>, "RecordStream.pause", R"({"SSID":"s"})"},
        {Try<CReqRecordStreamResume>, "RecordStream.resume", R"({"SSID":"s"})"},
        {Try<CReqRecordStreamTearDown>, "RecordStream.teardown", R"({"SSID":"s"})"},
        {Try<CReqRecordStreamSeek>, "RecordStream.seek", R"({"SSID":"s","SeekTime":"t"})", R"({"DataSize":5})"},
        {Try<CReqRecordStreamSetSpeed>, "RecordStream.setSpeed", R"({"SSID":"s","Speed":4,"Mode":1,"Direction":2})"},
    });
}
