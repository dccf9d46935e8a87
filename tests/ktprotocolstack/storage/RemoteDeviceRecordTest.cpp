#include "ktprotocolstack/storage/RemoteDeviceRecord.h"

#include <gtest/gtest.h>

#include <cstring>

using namespace kt;
using namespace kt::storage;

TEST(RemoteDeviceRecord, GoesToTheApplicationAndBack)
{
    KTRemoteDevice device;
    strcpy(device.szAddress, "a.long.address.org");
    strcpy(device.szUserName, "0123456789");
    device.nHttpsPort = 443;
    device.stuVideoInputs.resize(5);
    device.stuVideoInputs[0].nServiceType = 1;
    strcpy(device.stuVideoInputs[1].szName, "gate");

    std::vector<RemoteDeviceVideoInputParam> inputs(2);
    for (auto& input : inputs) input.dwSize = sizeof input;
    RemoteDeviceExtension more{};
    RemoteDeviceParam param{};
    param.dwSize = sizeof param;
    ConvertRemoteDeviceToParam(&device, &param);
    EXPECT_EQ(param.nRetVideoInputs, 0);
    param.nMaxVideoInputs = 2;
    param.pstuVideoInputs = inputs.data();
    param.pstuExtension = &more;
    ConvertRemoteDeviceToParam(&device, &param);
    EXPECT_EQ(param.nRetVideoInputs, 2);
    EXPECT_EQ(inputs[0].emServiceType, 2);
    EXPECT_STREQ(inputs[1].szName, "gate");
    EXPECT_STREQ(param.szIP, "a.long.address.org");
    EXPECT_STREQ(param.szUserName, "0123456");
    EXPECT_STREQ(more.szAddress, "a.long.address.org");

    KTRemoteDevice back;
    param.nRetVideoInputs = 0;  // the room counts then
    ConvertParamToRemoteDevice(&param, &back);
    EXPECT_STREQ(back.szAddress, device.szAddress);
    EXPECT_STREQ(back.szUserName, device.szUserName);
    ASSERT_EQ(back.stuVideoInputs.size(), 2u);
    EXPECT_STREQ(back.stuVideoInputs[1].szName, "gate");
    EXPECT_EQ(back.stuVideoInputs[0].nServiceType, 1);
    EXPECT_EQ(back.nHttpsPort, 443);
}

TEST(RemoteDeviceRecord, CopiesVideoInputsBetweenVersions)
{
    RemoteDeviceVideoInputParam from{}, to{};
    from.dwSize = sizeof from;
    strcpy(from.szName, "gate");
    from.bEnable = 1;
    from.byReserved[1023] = 9;
    to.dwSize = 68;
    CopyRemoteDeviceVideoInputParam(&from, &to);
    EXPECT_STREQ(to.szName, "gate");
    EXPECT_EQ(to.bEnable, 0);
    to.dwSize = sizeof to;
    CopyRemoteDeviceVideoInputParam(&from, &to);
    EXPECT_EQ(to.bEnable, 1);
    EXPECT_EQ(to.byReserved[1023], 9);
}
