#include "ktprotocolstack/storage/CommPort.h"

#include "ktprotocolstack/storage/CAN.h"
#include "ktprotocolstack/storage/DevComm.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(CommPort, ComesBack)
{
    Echo::ExpectAll<CommPortInfo, DeviceTypeParam>();
}

template <class R>
void ExpectData(const char* method)
{
    R attach;
    const auto notify = [&](const char* data) {
        return std::string(R"({"method":")") + method + R"(","params":{"data":)" + data + "}}";
    };
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(attach, notify(R"({"content":[1,255,256,-1]})")), 0);
    EXPECT_EQ(attach.out.content, (ByteList{1, 255, 0, 255}));
    EXPECT_EQ(Receive(attach, notify("null")), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(attach, notify("{}")), 0);
    EXPECT_TRUE(attach.out.content.empty());
    EXPECT_NE(Receive(attach, R"({"method":"client.notify","params":{"data":{}}})"), 0);
}

TEST(CommPort, PassesData)
{
    ExpectData<CReqCANAttach>("client.notifyCANData");
    ExpectData<CReqDevCommAttach>("client.notifyCommData");
    CReqGetDeviceCountInstance portInstance;
    EXPECT_EQ(Sent(portInstance), "commPort.factory.instance null");
    CReqGetDeviceCountDestroy portDestroy;
    EXPECT_EQ(Sent(portDestroy), "commPort.destroy null");
    CReqGetDeviceCount count;
    EXPECT_EQ(Sent(count), "commPort.getDeviceCount null");
    count.in.nDeviceType = 340;
    EXPECT_EQ(Sent(count), R"(commPort.getDeviceCount { "type" : "AlarmKeyboard" })");
    EXPECT_EQ(Receive(count, R"({"result":true,"params":{"count":3}})"), 0);
    EXPECT_EQ(count.out.value, 3);

    CReqCANInstance instance;
    instance.in.value = 1;
    EXPECT_EQ(Sent(instance), R"(CAN.factory.instance { "channel" : 1 })");
    CReqCANDestroy destroy;
    EXPECT_EQ(Sent(destroy), "CAN.destroy null");
    CReqCANSendData send;
    send.in.value = 8;
    EXPECT_EQ(Sent(send), R"(CAN.sendData { "len" : 8 })");
    ExpectPlain<CReqCANDetach>("CAN.detach null", QX_ERROR_ANSWER);

    CReqDevCommGetCollect collect;
    EXPECT_EQ(Receive(collect, R"({"result":true,"params":{"channels":2}})"), 0);
    EXPECT_NE(Receive(collect, R"({"result":true,"params":{}})"), 0);
    CReqDevCommGetExternalData data;
    EXPECT_EQ(Parse(TextOf(data))["params"], Parse(R"({"info":{"timeout":0,"data":null,"length":0}})"));
    data.in = {5, {1, 255}};
    EXPECT_EQ(Parse(TextOf(data))["params"], Parse(R"({"info":{"timeout":5,"data":[1,255],"length":2}})"));
    EXPECT_EQ(Receive(data, R"({"result":true,"params":{"data":{"content":[7]}}})"), 0);
    EXPECT_EQ(data.out.data.content, ByteList{7});
    EXPECT_NE(Receive(data, R"({"result":true,"params":{}})"), 0);
    CReqCommDevice raw;
    EXPECT_EQ(Sent(raw), "devComm.getExternalData null");
    EXPECT_EQ(Receive(raw, R"({"result":true,"params":{"data":"d"}})"), 0);
    EXPECT_EQ(raw.out["data"].asString(), "d");
    CReqDevCommDetach detach;
    detach.in.SID = 7;
    EXPECT_EQ(Sent(detach), R"(devComm.detach { "SID" : 7 })");
    EXPECT_EQ(Receive(detach, "{}"), QX_ERROR_ANSWER);
}
