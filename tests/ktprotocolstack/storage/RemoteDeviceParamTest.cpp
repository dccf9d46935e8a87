#include "ktprotocolstack/storage/RemoteDeviceParam.h"

#include <vector>

#include "ktprotocolstack/storage/RemoteDeviceRecord.h"

#include "tests/Echo.h"
#include "tests/Json/Parse.h"
#include "tests/ktprotocolstack/Edited.h"

using namespace kt;
using namespace kt::storage;

TEST(RemoteDeviceParam, ReadsAndWritesDeviceInfo)
{
    Echo::ExpectAll<VideoInputEncrypt>();
    const Value info = Parse(R"({"Enable":true,"UserName":"0123456789","Password":"secret","ProtocolType":"Onvif",)"
                             R"("VendorAbbr":"v","VideoInputs":[{"Name":"a","ServiceType":"UDP",)"
                             R"("Encrypt":{"level":"IFrame256"}},{"Name":"b"},{"Name":"c"}]})");
    std::vector<RemoteDeviceVideoInputParam> inputs(2);
    inputs[0].dwSize = 0;  // counts as the full size
    RemoteDeviceExtension more{};
    RemoteDeviceParam param{};
    param.dwSize = sizeof param;
    param.pstuVideoInputs = inputs.data();
    param.pstuExtension = &more;
    ParseDeviceInfo(info, param);  // no room
    EXPECT_EQ(param.nRetVideoInputs, 0);
    param.nMaxVideoInputs = 2;
    ParseDeviceInfo(info, param);
    EXPECT_STREQ(param.szUserName, "0123456");
    EXPECT_STREQ(param.szUserNameEx, "0123456789");
    EXPECT_STREQ(more.szPassword, "secret");
    EXPECT_EQ(param.nRetVideoInputs, 2);
    EXPECT_EQ(inputs[0].dwSize, 0u);
    EXPECT_EQ(inputs[0].emServiceType, 2);
    EXPECT_EQ(inputs[0].stuEncrypt.emLevel, 2);
    EXPECT_STREQ(inputs[1].szName, "b");

    Value same;
    PackDeviceInfo(same, param);
    EXPECT_EQ(same, info);

    strcpy(more.szPassword, "better");
    strcpy(more.szAddress, "camera-17.building-4.example.org");
    more.bUseAddress = 1;
    Value written;
    PackDeviceInfo(written, param);
    EXPECT_EQ(written["Address"].asString(), more.szAddress);
    EXPECT_EQ(written["UserName"].asString(), "0123456789");
    EXPECT_EQ(written["Password"].asString(), "better");
    EXPECT_EQ(written["VideoInputs"][1]["Name"].asString(), "b");
    EXPECT_FALSE(written.isMember("Port"));
    param.original = nullptr;
    Value whole;
    PackDeviceInfo(whole, param);
    EXPECT_FALSE(whole.isMember("VendorAbbr"));
    param.nRetVideoInputs = 0;
    param.szUserNameEx[0] = 0;
    param.pstuExtension = nullptr;
    Value another;
    PackDeviceInfoWithVendor(another, param);
    EXPECT_EQ(another["VendorAbbr"].asString(), "v");
    EXPECT_EQ(another["UserName"].asString(), "0123456");
    EXPECT_FALSE(another.isMember("VideoInputs"));
}

TEST(RemoteDeviceParam, SendsTheVideoInputsThatAreLeft)
{
    std::vector<RemoteDeviceVideoInputParam> inputs(8);
    RemoteDeviceParam param{};
    param.dwSize = sizeof param;
    param.pstuVideoInputs = inputs.data();
    param.nMaxVideoInputs = 8;
    ParseDeviceInfo(Parse(R"({"Port":80,"VideoInputs":[{"Name":"a","New":1},{"Name":"b"},{"Name":"c"}]})"), param);
    param.nRetVideoInputs = 2;
    Value written;
    PackDeviceInfo(written, param);
    EXPECT_EQ(written["VideoInputs"].size(), 2u);

    ParseDeviceInfo(Parse(R"({"Port":80})"), param);
    EXPECT_EQ(CountVideoInputs(param), 0);  // the device has none, whatever an earlier one had
    param.nRetVideoInputs = 1;
    EXPECT_EQ(CountVideoInputs(param), 1);
}

TEST(RemoteDeviceParam, SendsTheTextThatWasChanged)
{
    const auto sent = [](void (*change)(RemoteDeviceParam& param, RemoteDeviceExtension& more), bool extended) {
        RemoteDeviceExtension more{};
        RemoteDeviceParam param{};
        param.dwSize = sizeof param;
        if (extended) param.pstuExtension = &more;
        ParseDeviceInfo(Parse(R"({"Address":"a","UserName":"administrator","Password":"long password","New":1})"),
                        param);
        change(param, more);
        KTRemoteDevice device;
        ConvertParamToRemoteDevice(&param, &device);
        Value written, other;
        PackDeviceInfo(written, param);
        PackRemoteDevice(other, &device);
        EXPECT_EQ(written["New"].asInt(), 1);
        std::string all;
        for (const char* key : {"Address", "UserName", "Password"}) {
            EXPECT_EQ(written[key], other[key]);
            all += written[key].asString() + "|";
        }
        return all;
    };
    using Param = RemoteDeviceParam;
    using More = RemoteDeviceExtension;
    for (const bool extended : {false, true}) {
        EXPECT_EQ(sent([](Param&, More&) {}, extended), "a|administrator|long password|");
        EXPECT_EQ(sent([](Param& param, More&) { strcpy(param.szPassword, "new"); }, extended), "a|administrator|new|");
        EXPECT_EQ(sent([](Param& param, More&) { strcpy(param.szPasswordEx, "new"); }, extended),
                  "a|administrator|new|");
        EXPECT_EQ(sent([](Param& param, More&) { strcpy(param.szUserName, "u"); }, extended), "a|u|long password|");
        EXPECT_EQ(sent([](Param& param, More&) { strcpy(param.szIP, "b"); }, extended),
                  "b|administrator|long password|");
        EXPECT_EQ(sent([](Param& param, More&) { param.szPasswordEx[0] = 0; }, extended), "a|administrator||");
    }
    EXPECT_EQ(sent([](Param&, More& more) { strcpy(more.szPassword, "new"); }, true), "a|administrator|new|");
}

// An application built with a shorter record gives shorter entries.
TEST(RemoteDeviceParam, StepsByTheApplicationsSize)
{
    constexpr uint32_t kOld = 4888;
    std::vector<char> room(2 * kOld + 8, 0x55);
    RemoteDeviceParam param{};
    param.dwSize = sizeof param;
    param.nMaxVideoInputs = 2;
    param.pstuVideoInputs = reinterpret_cast<RemoteDeviceVideoInputParam*>(room.data());
    for (const size_t at : {size_t(0), size_t(kOld)}) std::memcpy(&room[at], &kOld, sizeof kOld);
    ParseDeviceInfo(Parse(R"({"VideoInputs":[{"Name":"a"},{"Name":"b"}]})"), param);
    EXPECT_STREQ(&room[4], "a");
    EXPECT_STREQ(&room[kOld + 4], "b");
    EXPECT_EQ(std::string(&room[2 * kOld], 8), std::string(8, 0x55));
    Value written;
    PackDeviceInfo(written, param);
    EXPECT_EQ(written["VideoInputs"][1]["Name"].asString(), "b");
}

TEST(RemoteDeviceParam, CopiesBetweenVersions)
{
    RemoteDeviceParam from{}, to{}, base{};
    from.dwSize = to.dwSize = base.dwSize = sizeof from;
    strcpy(from.szPasswordEx, "p");
    from.nHttpsPort = 7;
    CopyRemoteDeviceParamBase(&from, &base);
    EXPECT_STREQ(base.szPasswordEx, "p");
    EXPECT_EQ(base.nHttpsPort, 0);
    to.dwSize = 0;
    CopyRemoteDeviceParam(&from, &to);
    EXPECT_STREQ(to.szPasswordEx, "");
    to.dwSize = offsetof(RemoteDeviceParam, szVendorAbbr);
    CopyRemoteDeviceParam(&from, &to);
    EXPECT_STREQ(to.szPasswordEx, "p");
    EXPECT_EQ(to.nHttpsPort, 0);
}

TEST(RemoteDeviceParam, KeepsTheVideoInputsOfAnArrayThatIsGone)
{
    const Value told = Parse(R"({"Port":81,"VideoInputs":[{"Name":"a","New":1},{"Name":"b"}]})");
    RemoteDeviceParam param{};
    param.dwSize = sizeof param;
    {
        std::vector<RemoteDeviceVideoInputParam> inputs(2);
        param.pstuVideoInputs = inputs.data();
        param.nMaxVideoInputs = 2;
        ParseDeviceInfo(told, param);
    }
    param.pstuVideoInputs = nullptr;
    for (const int32_t count : {2, 0}) {
        param.nMaxVideoInputs = param.nRetVideoInputs = count;
        Value written;
        PackDeviceInfo(written, param);
        EXPECT_EQ(written, told);
    }
}

TEST(RemoteDeviceParam, SendsTheTextThatIsSet)
{
    ExpectSent<RemoteDeviceParam>(
        R"({"UserName":"admin","Password":"old"})",
        [](RemoteDeviceParam& r) {
            strcpy(r.szPassword, "new");
            r.szPasswordEx[0] = 0;
        },
        R"({"UserName":"admin","Password":"new"})");
}
