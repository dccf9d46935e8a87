#include "ktprotocolstack/storage/RemoteDevice.h"

#include "tests/Echo.h"
#include "tests/Json/Parse.h"

using namespace kt;
using namespace kt::storage;

TEST(RemoteDevice, ComesBack)
{
    Echo::ExpectAll<KTRemoteDevice, KTRemoteDeviceVideoInput>();
}

TEST(RemoteDevice, ReadsAndWritesEntries)
{
    Value urls;
    for (int i = 0; i < 12; ++i) urls[i] = "u" + std::to_string(i);
    Value entry = Parse(R"({"Enable":true,"Definition":"High","ProtocolType":"Onvif","Vendor":"Kelto","Hint":"Alarm",)"
                        R"("ActivationTime":"2024-02-03 04:05:06","Mac":"m","VideoInputs":[{"ServiceType":"tcp"},)"
                        R"({"Enable":true,"Name":"gate","ServiceType":"MCAST"}]})");
    entry["Address"] = std::string(70, 'a');
    entry["VideoInputs"][0]["OptionalMainUrls"] = urls;
    entry["VideoInputs"][0]["Enable"] = 5;
    entry["HttpPort"] = -1;
    KTRemoteDevice device;
    EXPECT_TRUE(ParseRemoteDevice(entry, &device));
    EXPECT_EQ(device.nProtocolType, 2);
    EXPECT_EQ(strlen(device.szAddress), 63u);
    EXPECT_EQ(device.stuActivationTime.nSecond, 6);
    ASSERT_EQ(device.stuVideoInputs.size(), 2u);
    EXPECT_EQ(device.stuVideoInputs[0].nServiceType, -1);
    EXPECT_EQ(device.stuVideoInputs[0].nOptionalMainUrlCount, 8u);

    EXPECT_EQ(device.stuVideoInputs[0].bEnable, 5);
    EXPECT_EQ(device.nHttpPort, 0u);

    KTRemoteDevice copy = device;
    EXPECT_TRUE(ParseRemoteDevice(Parse("{}"), &device));  // the former inputs are gone
    EXPECT_TRUE(device.stuVideoInputs.empty());
    Value same, written;
    PackRemoteDevice(same, &copy);
    EXPECT_EQ(same, entry);
    copy.original = device.original = nullptr;  // as an application makes them
    copy.emHint = 3;
    PackRemoteDevice(written, &copy);
    EXPECT_EQ(written["VideoInputs"][0]["OptionalMainUrls"][7].asString(), "u7");
    EXPECT_EQ(written["VideoInputs"][1]["ServiceType"].asString(), "MCAST");
    EXPECT_EQ(written["Hint"].asString(), "Normal");
    EXPECT_EQ(written["Vendor"].asString(), "Kelto");
    EXPECT_FALSE(written.isMember("Mac"));
    Value empty;
    PackRemoteDevice(empty, &device);
    EXPECT_TRUE(empty.isMember("VideoInputs") && empty["VideoInputs"].isNull());
}

TEST(RemoteDevice, NamesItsEnumerations)
{
    EXPECT_EQ(ConvertStringToRemoteServiceType("UDP"), 1);
    EXPECT_EQ(ConvertStringToRemoteServiceType("other"), -1);
    EXPECT_EQ(ConvertRemoteServiceTypeToString(9), "AUTO");
    EXPECT_EQ(ConvertStringToRemoteDeviceHint("Alarm"), 1);
    EXPECT_EQ(ConvertRemoteDeviceHintToString(9), "Normal");
    EXPECT_EQ(ConvertRemoteDeviceVendorToString(ConvertStringToRemoteDeviceVendor("Kelto")), "Kelto");
    EXPECT_EQ(ConvertRemoteDeviceVendorToString(-1), "");
}
