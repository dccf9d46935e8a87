#include "QXProtocolStack/NetApp.h"

#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(NetApp, Interfaces)
{
    EXPECT_TRUE(Echo::Of<QX_NetInterfaceInfo>());
    const std::string good = R"({"result":true,"params":{"netInterface":[{"Valid":true,"Speed":-5,"DHCP":"Success",)"
                             R"("Name":"0123456789012345678901234567890123","ApSSID":"net"},null,{"DHCP":2}]}})";
    CReqNetAppGetNetInterfaces request;
    EXPECT_EQ(Sent(request), "netApp.getNetInterfaces");
    EXPECT_EQ(Receive(request, good), 0);
    const auto& interfaces = request.out.value;
    ASSERT_EQ(interfaces.size(), 3u);
    EXPECT_EQ(interfaces[0].bValid, 1);
    EXPECT_EQ(interfaces[0].nSpeed, -5);
    EXPECT_EQ(interfaces[0].emDHCP, QX_DHCP_SUCCESS);
    EXPECT_STREQ(interfaces[0].szName, "0123456789012345678901234567890");
    const QX_NetInterfaceInfo empty{516};
    EXPECT_EQ(memcmp(&interfaces[1], &empty, sizeof(empty)), 0);
    EXPECT_EQ(interfaces[2].emDHCP, QX_DHCP_DISABLE);
    ExpectSturdy<CReqNetAppGetNetInterfaces>(good);
}

TEST(NetApp, DialInfoGoesIntoTheCallersRecord)
{
    CReqNetAppGetDialInfo request;
    EXPECT_EQ(Sent(request), "");
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"Vendor":"V"}})"), 0);

    QX_NetInterfaceInfo eth0{516};
    strcpy(eth0.szName, "eth0");
    strcpy(eth0.szIPAddress, "old");
    strcpy(eth0.szDnsServers[1], "old");
    request.SetNetInterface(&eth0);
    EXPECT_EQ(Sent(request), "netApp.getDialInfo { \"Name\" : \"eth0\" }");
    EXPECT_EQ(Receive(request, R"({"result":true,"params":"none"})"), 0);
    EXPECT_STREQ(eth0.szIPAddress, "old");
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"SubnetMask":"M","DnsServers":["1.1.1.1"]}})"), 0);
    EXPECT_STREQ(eth0.szIPAddress, "");
    EXPECT_STREQ(eth0.szSubnetMask, "M");
    EXPECT_STREQ(eth0.szDnsServers[0], "1.1.1.1");
    EXPECT_STREQ(eth0.szDnsServers[1], "old");
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"DnsServers":["1","2","3"],"Vendor":"V"}})"), 0);
    EXPECT_STREQ(eth0.szDnsServers[1], "2");
    EXPECT_STREQ(eth0.szVendor, "V");
}

TEST(NetApp, RemoteDevices)
{
    EXPECT_TRUE(Echo::Of<QX_RemoteDevStatusInfo>());
    const std::string good = R"({"result":true,"params":{"status":[{"Online":true,"Device":"cam","Error":-5}]}})";
    CReqNetAppGetRemoteDevStatus request;
    EXPECT_EQ(Receive(request, good), 0);
    ASSERT_EQ(request.out.value.size(), 1u);
    const QX_RemoteDevStatusInfo expected{76, 1, "cam", 0};
    EXPECT_EQ(memcmp(&request.out.value[0], &expected, sizeof(expected)), 0);
    ExpectSturdy<CReqNetAppGetRemoteDevStatus>(good);
    QX_RemoteDevStatusInfo copy{76};
    CopyRemoteDevStatusInfo(&expected, &copy);
    EXPECT_STREQ(copy.szDevice, "cam");

    CReqNetAppInstance instance;
    CReqNetAppDestroy destroy;
    EXPECT_EQ(Sent(instance) + Sent(destroy), "netApp.factory.instancenetApp.destroy");
}

TEST(NetApp, CopiesOldRecords)
{
    QX_NetInterfaceInfo from{212, 1, 1, 100, 2, "eth0", "type", "mac", "ssid", "ip"}, to{516};
    CopyNetInterfaceInfo(&from, &to);
    EXPECT_STREQ(to.szPhysicalAddress, "mac");
    EXPECT_STREQ(to.szIPAddress, "");
    from.dwSize = 516;
    strcpy(from.szVendor, "vendor");
    CopyNetInterfaceInfo(&from, &to);
    EXPECT_EQ(memcmp(&from, &to, sizeof(to)), 0);
}
