/*
 * Checks requests for serial and CAN ports: attaching to data, sending, asking for external data
 * and counting devices. A shared template runs the same attach and notice sequence for CAN and
 * DevComm, which carry bytes as JSON number lists. After that come the points where the requests
 * differ, such as session numbers and the raw text answer.
 */
#include "ktprotocolstack/storage/CommPort.h"

#include "ktprotocolstack/storage/CAN.h"
#include "ktprotocolstack/storage/DevComm.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(CommPort, ComesBack)
{
    Echo::ExpectAll<CommPortInfo, DeviceTypeParam>();
}

// Runs the common sequence for an attach request R whose notices use the given method: attach
// answers first, then good, null and empty data, and last a foreign method.
template <class R>
void ExpectData(const char* method)
{
    R attach;
    const auto notify = [&](const char* data) {
        return std::string(R"({"method":")") + method + R"(","params":{"data":)" + data + "}}";
    };
    EXPECT_STREQ(R::GetNotifyMethodName(), method);
    EXPECT_TRUE(Parse(TextOf(attach)).isMember("object"));
    // A null buffer is refused with -1 before its stated length matters.
    EXPECT_EQ(attach.Deserialize(nullptr, 5), -1);
    EXPECT_EQ(Receive(attach, R"({"result":false,"error":{"code":285409281}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(attach, notify(R"({"content":[1,255,256,-1]})")), 0);
    // Numbers are reduced to their low 8 bits: 256 becomes 0 and -1 becomes 255.
    EXPECT_EQ(attach.out.content, (ByteList{1, 255, 0, 255}));
    // Null data is an error, but an empty object is valid and clears the content.
    EXPECT_EQ(Receive(attach, notify("null")), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(attach, notify("{}")), 0);
    EXPECT_TRUE(attach.out.content.empty());
    EXPECT_NE(Receive(attach, R"({"method":"client.notify","params":{"data":{}}})"), 0);
}

TEST(CommPort, PassesData)
{
    ExpectData<CReqCANAttach>("client.notifyCANData");
    ExpectData<CReqDevCommAttach>("client.notifyCommData");
    CReqDevCommAttach attach;
    EXPECT_STREQ(attach.GetNotifyMethod(), "client.notifyCommData");
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":-5}})"), 0);
    EXPECT_EQ(attach.GetSID(), -5);
    // The answer above set the session to -5, so a notice for session 9 is refused.
    EXPECT_NE(Receive(attach, R"({"method":"client.notifyCommData","params":{"SID":9,"data":{}}})"), 0);
    CReqGetDeviceCountInstance portInstance;
    EXPECT_EQ(Sent(portInstance), "commPort.factory.instance null");
    CReqGetDeviceCountDestroy portDestroy;
    EXPECT_EQ(Sent(portDestroy), "commPort.destroy null");
    CReqGetDeviceCount count;
    EXPECT_EQ(Sent(count), "commPort.getDeviceCount null");
    // With the type left at 0 no params are sent; 340 is sent by its name.
    count.in.nDeviceType = 340;
    EXPECT_EQ(Sent(count), R"(commPort.getDeviceCount { "type" : "AlarmKeyboard" })");
    EXPECT_EQ(Receive(count, R"({"result":true,"params":{"count":3}})"), 0);
    EXPECT_EQ(count.out.nCount, 3);

    CReqCANInstance instance;
    instance.in.value = 1;
    EXPECT_EQ(Sent(instance), R"(CAN.factory.instance { "channel" : 1 })");
    CReqCANDestroy destroy;
    EXPECT_EQ(Sent(destroy), "CAN.destroy null");
    CReqCANSendData send;
    send.in.nLength = 8;
    EXPECT_EQ(Sent(send), R"(CAN.sendData { "len" : 8 })");
    ExpectPlain<CReqCANDetach>("CAN.detach null", QX_ERROR_ANSWER);

    CReqDevCommGetCollect collect;
    // The channels member is required: a successful result without it still fails.
    EXPECT_EQ(Receive(collect, R"({"result":true,"params":{"channels":2}})"), 0);
    EXPECT_NE(Receive(collect, R"({"result":true,"params":{}})"), 0);
    CReqDevCommGetExternalData data;
    EXPECT_EQ(Parse(TextOf(data))["params"], Parse(R"({"info":{"timeout":0,"data":null,"length":0}})"));
    data.in = {.nTimeout = 5, .data = {1, 255}};
    // Two bytes are present, but the length stays 0 until the mode says that data is sent.
    EXPECT_EQ(SentParams(data)["info"]["length"].asInt(), 0);
    data.in.emMode = CommSendsData;
    EXPECT_EQ(Parse(TextOf(data))["params"], Parse(R"({"info":{"timeout":5,"data":[1,255],"length":2}})"));
    EXPECT_EQ(Receive(data, R"({"result":true,"params":{"data":{"content":[7]}}})"), 0);
    EXPECT_EQ(data.out.data.content, ByteList{7});
    EXPECT_NE(Receive(data, R"({"result":true,"params":{}})"), 0);
    CReqCommDevice raw;
    EXPECT_EQ(Sent(raw), "devComm.getExternalData null");
    CommExternalDataText text{};
    // The request writes into the caller's buffer, which must live until the answer is read.
    raw.pText = &text;
    const std::string answer = R"({"result":true,"params":{"data":")" + std::string(3000, 'd') + R"("}})";
    // Success is 1 for this request, not 0. The whole params object is stored as compact text, cut
    // to 2047 letters.
    EXPECT_EQ(Receive(raw, answer), 1);
    EXPECT_EQ(raw.GetResult(), 1);
    EXPECT_EQ(text.szText, Parse(answer)["params"].toCompactString().substr(0, 2047));
    // A null buffer gives 0 here, where the attach requests return -1.
    EXPECT_EQ(raw.Deserialize(nullptr, 0), 0);
    // With another request type the same answer is not taken as text, and the result is 0.
    raw.requestType = 1;
    EXPECT_EQ(Receive(raw, answer), 0);
    CReqDevCommDetach detach;
    detach.in.SID = 7;
    EXPECT_EQ(Sent(detach), R"(devComm.detach { "SID" : 7 })");
    EXPECT_EQ(Receive(detach, "{}"), QX_ERROR_ANSWER);

    ExpectParses(ParseCommPortInfo, R"({"info":[{"Type":"RS-485/422","Count":2}]})");
    ExpectPacks(PackCommPortDeviceType, R"({"type":"GPS"})");
    ExpectParses(ParseDeviceIndexList, R"({"count":9,"index":[1,2]})");
}

TEST(CommPort, CopiesBetweenVersions)
{
    ExpectCopies(CopyDeviceCount, CopyCanSendDataParam, CopyCommCollectInfo, CopyCommExternalDataParam);
}
