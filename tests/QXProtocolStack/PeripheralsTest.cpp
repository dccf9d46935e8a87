#include "QXProtocolStack/AudioEncode.h"
#include "QXProtocolStack/CommPort.h"
#include "QXProtocolStack/DevComm.h"
#include "QXProtocolStack/DevStorage.h"
#include "api/QorlixTalk.h"
#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(Peripherals, InstancesAndTheirParameters)
{
    CReqCommPortInstance port;
    CReqAudioEncDevInstance encoder;
    encoder.in = {3, -1};
    CReqDevCommInstance comm;
    CReqStorageDevInstance storage;
    storage.in.value = "disk";
    CReqCommPortDestroy noPort;
    CReqAudioEncDevDestroy noEncoder;
    CReqDevCommDestroy noComm;
    CReqStorageDevDestroy noStorage;
    const std::pair<IPDU&, const char*> cases[] = {
        {port, "commPort.factory.instance"},
        {encoder, "devAudioEncode.factory.instance { \"channel\" : 3, \"stream\" : \"Auto\" }"},
        {comm, "devComm.factory.instance { \"channel\" : 4294967295 }"},
        {storage, "devStorage.factory.instance { \"name\" : \"disk\" }"},
        {noPort, "commPort.destroy"},
        {noEncoder, "devAudioEncode.destroy"},
        {noComm, "devComm.destroy"},
        {noStorage, "devStorage.destroy"}};
    for (const auto& [request, text] : cases) EXPECT_EQ(Sent(request), text);

    EXPECT_EQ(Receive(storage, R"({"result":-2})"), 0);
    EXPECT_EQ(storage.GetObject(), 4294967294u);
    EXPECT_EQ(Receive(storage, R"({"result":0})"), -1);
    EXPECT_EQ(Receive(port, R"({"result":-2})"), -1);
}

TEST(Peripherals, Counts)
{
    CReqCommPortGetNumOfPorts ports;
    EXPECT_EQ(Sent(ports), "commPort.getNumberOfPorts");
    EXPECT_EQ(Receive(ports, R"({"result":true,"params":{}})"), -1);
    EXPECT_EQ(Receive(ports, R"({"result":false,"params":{"ports":2}})"), -1);
    EXPECT_EQ(Receive(ports, R"({"result":true,"params":{"ports":2}})"), 0);
    EXPECT_EQ(ports.out.value, 2);

    CReqGetDeviceCount devices;
    devices.in.nDeviceType = 3;
    EXPECT_EQ(Sent(devices), "commPort.getDeviceCount");
    devices.in.nDeviceType = 15;
    EXPECT_EQ(Sent(devices), "commPort.getDeviceCount { \"type\" : \"AlarmKeyboard\" }");
    EXPECT_EQ(Receive(devices, R"({"result":true})"), 0);
    EXPECT_EQ(devices.out.nDeviceNum, 0);
    EXPECT_EQ(Receive(devices, R"({"result":true,"params":{"count":4}})"), 0);
    QX_DeviceCountInfo copy{8, 0};
    CopyDeviceCountInfo(&devices.out, &copy);
    EXPECT_EQ(copy.nDeviceNum, 4);
}

TEST(Peripherals, AudioFormats)
{
    EXPECT_TRUE(Echo::Of<QX_AudioFormatInfo>());
    const std::string good = R"({"result":true,"params":{"formats":[{"Compression":"G.726","Frequency":8000,)"
                             R"("Depth":16,"PacketPeriod":20},{"Compression":"new"},null]}})";
    CReqAudioEncDevFormatCaps request;
    EXPECT_EQ(Receive(request, good), 0);
    ASSERT_EQ(request.out.value.size(), 3u);
    const QX_AudioFormatInfo expected[] = {{28, QX_AUDIO_G726, 8000, 16, 20, {}}, {28}, {28}};
    EXPECT_EQ(memcmp(request.out.value.data(), expected, sizeof(expected)), 0);
    ExpectSturdy<CReqAudioEncDevFormatCaps>(good);

    const auto from = MakeRecord<QX_AudioFormatList>();
    from->nFormatNum = 64;
    for (auto& format : from->stuFormats) format = {28, 1, 2, 3, 4, {5, 6}};
    std::vector<uint32_t> later(2056 / 4);  // its entries have 32 bytes
    for (const uint32_t size : {1000u, 2056u}) {
        later[0] = size;
        for (size_t i = 0; i < 64; ++i) later[2 + i * 8] = 32;
        CopyAudioFormatList(from.get(), reinterpret_cast<QX_AudioFormatList*>(later.data()));
        EXPECT_EQ(later[1], 64u);
        EXPECT_EQ(later[2 + 63 * 8 + 6], size == 2056 ? 6u : 0u);
        EXPECT_EQ(later[2 + 63 * 8 + 7], 0u);
    }
}

TEST(Peripherals, CommunicationModulesAndStorage)
{
    EXPECT_TRUE(Echo::Of<DevCommCapsInfo>());
    const std::string good =
        R"({"result":true,"params":{"caps":{"Mode":"0123456789012345678901234567890123456789","IsInternal":true}}})";
    CReqDevCommCaps caps;
    EXPECT_EQ(Receive(caps, good), 0);
    EXPECT_STREQ(caps.out.value.szMode, "0123456789012345678901234567890");
    EXPECT_EQ(caps.out.value.bInternal, 1);
    ExpectSturdy<CReqDevCommCaps>(good);

    CReqStorageDevCollect names;
    EXPECT_EQ(Receive(names, R"({"result":true,"params":{"list":["a",5,true]}})"), 0);
    EXPECT_EQ(names.out.value, (TextList{"a", "", "true"}));
    EXPECT_EQ(Receive(names, R"({"result":true,"params":{"list":"a"}})"), 0);
}
