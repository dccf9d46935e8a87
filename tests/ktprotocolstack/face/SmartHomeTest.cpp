/*
 * Holds the smart home and smoke detector requests against their JSON, then looks closer at how
 * device lists and out-of-range values are treated. Requests are matched by method, params and
 * answer; the device list is fed in as text and read from the out fields. The remaining tests call
 * the record readers and writers directly, and the Pack and Parse pairs are held to the same text
 * in both directions.
 */
#include "ktprotocolstack/face/SmartHomeManager.h"
#include "ktprotocolstack/face/Smoke.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::face;

namespace {

TEST(SmartHome, Requests)
{
    Echo::ExpectAll<SmartHomeLightInfo, SmartHomeCurtainInfo, SmartHomeMotorDeviceInfo, SmartHomeSwitchRangeInfo,
                    SmartHomeSceneProfiles, SmokeDataInfo>();
    ExpectRequests({
        {Try<CReqSmartHomeInstance>, "SmartHomeManager.factory.instance"},
        {Try<CReqSmartHomeDestroy>, "SmartHomeManager.destroy"},
        {Try<CReqSmartHomeGetDeviceList>, "SmartHomeManager.getDeviceList", R"({"Type":"All"})"},
        {Try<CReqConfirmSceneChangeResult>, "SmartHomeManager.confirmSceneChangeResult",
         R"({"Result":1,"SceneID":"5"})"},
        {Try<CReqConfirmAuthorizedResult>, "SmartHomeManager.confirmAuthorizedResult",
         R"({"ExpiryTime":3,"IsTest":true,"QRCode":null,"Timeout":2,"TriggerResult":1})"},
        {Try<CSmokeRemoteReboot>, "Smoke.remoteReboot", R"({"channel":1})"},
        {Try<CSmokeRemoteErasure>, "Smoke.remoteErasure", R"({"channel":1,"erasureMode":0})"},
        {Try<CGetSmokeData>, "Smoke.getSmokeData", R"({"channel":1})",
         R"({"data":{"temperatureData":21.5,"temperatureUnit":"Fahrenheit","COData":3}})"},
    });
    CGetSmokeData data;
    // A positive result is not enough: without the data member there is no reading to hand out, so
    // the answer is refused.
    EXPECT_NE(Receive(data, R"({"result":true,"params":{}})"), 0);
}

TEST(SmartHome, Devices)
{
    CReqSmartHomeGetDeviceList list;
    // The null entry is skipped while the empty Light object still counts, giving one Light, one
    // Projector and two SequencePower devices, four in all. SequencePower stands first in the text
    // but its device "b" ends up last, so the order of the result is not that of the answer.
    EXPECT_EQ(Receive(list, R"({"result":true,"params":{"Devices":{
        "SequencePower":[{"DeviceID":"a"},null,{"DeviceID":"b"}],"Projector":[{"DeviceID":"c"}],"Light":[{}]}}})"),
              0);
    const auto& devices = list.out.devices;
    // Stops the test when the size is wrong, since index 3 is read below.
    ASSERT_EQ(devices.size(), 4u);
    EXPECT_EQ(devices[0].emDeviceClass, 0);
    EXPECT_EQ(devices[1].emDeviceClass, 1);
    EXPECT_STREQ(devices[3].szDeviceID, "b");
    EXPECT_EQ(devices[3].emDeviceClass, 2);
}

TEST(SmartHome, Values)
{
    SmartHomeSwitchRangeInfo device{};
    Read(Parse(R"({"State":"Half"})"), device);
    EXPECT_EQ(device.emState, 2);
    SmartHomeMotorDeviceInfo motor{};
    // In a plain field, -1 means the member is not sent. Inside an array the place has to be held,
    // or the second speed would move to the front, so -1 turns into null and the result is
    // [null,0].
    motor.nMode = motor.nMotorSpeed[0] = -1;
    Value sent;
    Write(sent, motor);
    EXPECT_FALSE(sent.isMember("Mode"));
    EXPECT_EQ(sent["MotorSpeed"].toCompactString(), Parse("[null,0]").toCompactString());
}

TEST(SmartHome, Codecs)
{
    ExpectPacksAmongOthers(PackSmartHomeLight, R"({"Type":"LevelLight","Point":[1,2]})");
    ExpectParses(ParseSmartHomeLight, R"({"Type":"LevelLight","Point":[1,2]})");
    ExpectPacksAmongOthers(PackSmartHomeCurtain, R"({"State":"Open","Type":"Curtain"})");
    ExpectParses(ParseSmartHomeCurtain, R"({"State":"Open","Type":"Curtain"})");
    ExpectPacksAmongOthers(PackSmartHomeMotorDevice, R"({"MotorSpeed":[1,2]})");
    ExpectParses(ParseSmartHomeMotorDevice, R"({"MotorSpeed":[1,2]})");
    ExpectPacksAmongOthers(PackSmartHomeSwitchRange, R"({"Range":5,"Comm":{"Address":[1]}})");
    ExpectParses(ParseSmartHomeSwitchRange, R"({"Range":5,"Comm":{"Address":[1]}})");
    ExpectPacksAmongOthers(PackSmartHomeSceneProfiles, R"({"Profiles":[{"Name":"AtHome"}]})");
    ExpectParses(ParseSmartHomeSceneProfiles, R"({"Profiles":[{"Name":"AtHome"}]})");
}

}  // namespace
