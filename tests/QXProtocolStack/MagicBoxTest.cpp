#include "QXProtocolStack/MagicBox.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(MagicBox, DeviceClass)
{
    const std::pair<const char*, int> cases[] = {{R"({"type":"nvr"})", QX_DEVICE_CLASS_NVR},
                                                 {R"({"type":"ARC"})", QX_DEVICE_CLASS_A},
                                                 {R"({"type":"toaster"})", 0},
                                                 {R"({"type":4})", 0},
                                                 {"null", 0}};
    for (const auto& [params, number] : cases) {
        CReqGetDeviceClass request;
        EXPECT_EQ(Receive(request, R"({"result":true,"params":)" + std::string(params) + "}"), 0);
        EXPECT_EQ(request.out.emDeviceClass, number) << params;
    }
    CReqGetDeviceClass refused;
    EXPECT_EQ(Receive(refused, R"({"result":false,"params":{"type":"NVR"}})"), -1);
    EXPECT_EQ(refused.out.emDeviceClass, 0);
}

TEST(MagicBox, Texts)
{
    const char* const good = R"({"result":true,"params":{"type":"T1","sn":"S1","version":"V1"}})";
    CReqGetDeviceType type;
    CReqGetDeviceSerial serial;
    CReqGetHardwareVersion version;
    EXPECT_EQ(Receive(type, good) + Receive(serial, good) + Receive(version, good), 0);
    EXPECT_EQ(type.out.value + serial.out.value + version.out.value, "T1S1V1");
    EXPECT_EQ(Sent(type) + Sent(serial) + Sent(version),
              "magicBox.getDeviceTypemagicBox.getSerialNomagicBox.getHardwareVersion");
    ExpectSturdy<CReqGetDeviceType>(good);
}

TEST(MagicBox, InstanceAndPower)
{
    CReqMagicBoxInstance instance;
    EXPECT_EQ(Sent(instance), "magicBox.factory.instance");
    CReqMagicBoxDestroy destroy;
    CReqControlReboot reboot;
    CReqControlShutdown shutdown;
    EXPECT_EQ(Sent(destroy) + Sent(reboot) + Sent(shutdown), "magicBox.destroymagicBox.rebootmagicBox.shutdown");
    EXPECT_EQ(Receive(reboot, R"({"result":false})"), -1);
}

TEST(MagicBox, SoftwareVersion)
{
    const std::string good =
        R"({"result":true,"params":{"version":{"Version":"2.1","BuildDate":"2019-12-31","WebVersion":"3.0"}}})";
    CReqMagicBoxGetSoftwareVersion request;
    EXPECT_EQ(Receive(request, good), 0);
    EXPECT_STREQ(request.out.szVersion, "2.1");
    EXPECT_STREQ(request.out.szWebVersion, "3.0");
    const QX_TimeInfo date{32, 2019, 12, 31, 0, 0, 0, 0};
    EXPECT_EQ(memcmp(&request.out.stuBuildDate, &date, sizeof(date)), 0);

    SoftwareVersionInfo copy{};
    copy.dwSize = sizeof(copy) - 1;
    copy.stuBuildDate.dwSize = 32;
    CopySoftwareVersionInfo(&request.out, &copy);
    EXPECT_EQ(copy.stuBuildDate.nDay, 31);
    EXPECT_STREQ(copy.szWebVersion, "");

    for (const char* params : {"{}", R"({"version":{"BuildDate":"today"}})"}) {
        CReqMagicBoxGetSoftwareVersion other;
        EXPECT_EQ(Receive(other, R"({"result":true,"params":)" + std::string(params) + "}"), 0);
        EXPECT_EQ(other.out.dwSize, 164u);
        EXPECT_EQ(other.out.stuBuildDate.dwSize, 32u);
        EXPECT_EQ(other.out.stuBuildDate.nYear, 0);
    }
    ExpectSturdy<CReqMagicBoxGetSoftwareVersion>(good);
}

TEST(MagicBox, SystemInfo)
{
    const std::string good = R"({"result":true,"params":{"appAutoStart":true,"processor":"P","serialNumber":"S",)"
                             R"("deviceType":"D","hardwareVersion":"H"}})";
    CReqSystemInfo request;
    EXPECT_EQ(Receive(request, good), 0);
    EXPECT_EQ(request.out.nAppAutoStart, 1);
    EXPECT_STREQ(request.out.szHardwareVersion, "H");
    ExpectSturdy<CReqSystemInfo>(good);
}

namespace {

template <class R>
std::string Definition(const char* value)
{
    R request;
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"definition":)" + std::string(value) + "}}"), 0);
    const auto& found = request.out.value;
    using T = std::remove_cvref_t<decltype(found)>;
    std::string text;
    if constexpr (std::is_same_v<T, VideoStandards>) {
        text = std::to_string(found.nMask);
    } else if constexpr (std::is_same_v<T, ExtraStreams>) {
        text = std::to_string(found.nNum);
    } else if constexpr (std::is_integral_v<T>) {
        text = std::to_string(found);
    } else {
        text = found;
    }
    return Sent(request).substr(sizeof("magicBox.getProductDefinition ") - 1) + " " + text;
}

}  // namespace

TEST(MagicBox, ProductDefinitions)
{
    const std::pair<std::string, const char*> cases[] = {
        {Definition<CReqGetSoftwareVersionOEMVendor>("\"x\""), "{ \"name\" : \"Vendor\" } x"},
        {Definition<CReqGetSoftwareVersionOEMVersion>("3"), "{ \"name\" : \"OEMVersion\" } 3"},
        {Definition<CReqGetSoftwareVersionMajorVersion>("-1"), "{ \"name\" : \"MajorVersion\" } 0"},
        {Definition<CReqGetSoftwareVersionMinorVersion>("4000000000"), "{ \"name\" : \"MinorVersion\" } 4000000000"},
        {Definition<CReqGetSoftwareVersionRevisionVersion>("null"), "{ \"name\" : \"Revision\" } 0"},
        {Definition<CReqGetWebVersion>("\"3.1\""), "{ \"name\" : \"WebVersion\" } 3.1"},
        {Definition<CReqGetVideoStandards>(R"(["NTSC","PAL","SECAM"])"), "{ \"name\" : \"VideoStandards\" } 3"},
        {Definition<CReqGetVideoStandards>("\"PAL\""), "{ \"name\" : \"VideoStandards\" } 0"},
        {Definition<CReqGetExtraStreamNum>("2"), "{ \"name\" : \"MaxExtraStream\" } 2"},
        {Definition<CReqGetExtraStreamNum>("true"), "{ \"name\" : \"MaxExtraStream\" } 1"},
        {Definition<CReqGetExtraStreamNum>("2.5"), "{ \"name\" : \"MaxExtraStream\" } 0"}};
    for (const auto& [found, expected] : cases) EXPECT_EQ(found, expected);
    CReqGetProductDefinition other(nullptr);
    EXPECT_EQ(Sent(other), "magicBox.getProductDefinition { \"name\" : \"\" }");
}
