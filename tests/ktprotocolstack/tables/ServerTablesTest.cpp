#include "ktprotocolstack/tables/ServerTables.h"

#include "tests/ktprotocolstack/tables/Tables.h"

namespace kt::tables {
namespace {

TEST(ServerTables, ConvertsDdns)
{
    const auto r = std::make_unique<CFG_DDNS_LEGACY>();
    r->stuServers[1].nPort = 5;
    ASSERT_EQ(ParseRecord("DDNS", R"([{"Enable":true,"Port":80,"Protocol":"Kelto DDNS","KeepAlive":2,
        "Password":"1234567890123456789012345678901234567890","DefaultHostName":{"Enable":true,"HostName":"h"}},null])",
                          *r),
              1);
    EXPECT_EQ(std::string(r->stuServers[0].szProtocol, 10), std::string("KTDDNS\0\0\0\0", 10));
    EXPECT_EQ(r->stuServers[1].nPort, 5);
    EXPECT_EQ(r->stuServers[0].dwKeepAliveSeconds, 120u);
    EXPECT_EQ(strlen(r->stuServers[0].szPassword), 40u);
    EXPECT_STREQ(r->stuServers[0].szProtocol, "KTDDNS");
    r->nServerCount = 1;
    r->stuServers[0].dwKeepAliveSeconds = 119;
    strcpy(r->stuServers[0].szPassword, "p");
    strcpy(r->stuServers[0].szProtocol, "KELTO DDNS");
    EXPECT_EQ(PackRecord("DDNS", *r),
              R"([{"Address":"","DefaultHostName":{"Enable":true,"HostName":"h"},"EmailAddress":"","Enable":true,)"
              R"("HostName":"","KeepAlive":1,"Password":"p","Port":80,"Protocol":"KTDDNS","UserName":""}])");
    ASSERT_EQ(ParseRecord("DDNS", "[{}]", *r), 1);
    EXPECT_EQ(r->stuServers[0].byDefaultHostNameEnable + r->stuServers[0].szDefaultHostName[0], 0);
    EXPECT_STREQ(r->stuServers[0].szProtocol, "KELTO DDNS");
    const char* const off = R"([{"DefaultHostName":{"Enable":false,"HostName":"h"}}])";
    ASSERT_EQ(ParseRecord("DDNS", off, *r), 1);
    EXPECT_EQ(Parse(PackRecord("DDNS", *r))[0]["DefaultHostName"], Parse(off)[0]["DefaultHostName"]);
}

TEST(ServerTables, ConvertsNtp)
{
    CFG_NTP_LEGACY r{};
    r.nPort = 123;
    ASSERT_EQ(ParseRecord("NTP", R"({"Enable":true,"Port":5.0,"TimeZone":true,"UpdatePeriod":7,"Address":"a"})", r), 1);
    EXPECT_EQ(PackRecord("NTP", r), R"({"Address":"a","Enable":true,"Port":123,"TimeZone":0,"UpdatePeriod":7})");
    r.nAddressType = 1;
    ASSERT_EQ(ParseRecord("NTP", R"({"Address":"b"})", r), 1);
    EXPECT_STREQ(r.szServerDomain, "b");
    r.nAddressType = 2;
    EXPECT_EQ(Parse(PackRecord("NTP", r))["Address"], Value(""));
}

TEST(ServerTables, ConvertsNetworkStorage)
{
    const auto r = std::make_unique<CFG_NAS_LEGACY>();
    ASSERT_EQ(ParseRecord("NAS", R"({"Enable":true,"Protocol":"NFS","FileLength":3})", *r), 1);
    ASSERT_EQ(ParseRecord("NAS", R"([{"Protocol":"nfs","FileLength":4,"Port":21}])", *r), 1);
    EXPECT_EQ(r->nFileLength, 3);
    EXPECT_EQ(r->byProtocol, 2);
    r->byProtocol = 9;
    EXPECT_EQ(PackRecord("NAS", *r), R"([{"Address":"","Directory":"","Enable":true,"Password":"","Port":21,)"
                                     R"("Protocol":"FTP","SubDirectory":"","UserName":""}])");
    ExpectTexts({
        {"NAS", R"({"Enable":true})", "{}", "[null]", R"({"NAS":{"En":true}})"},
        {"NAS", R"([{"Protocol":"SMB","FileLength":3}])", R"({"NAS":{"En":1,"Protocol":3,"Own":[]}})",
         R"([{"Enable":1,"Protocol":"ISCSI"}])", R"({"NAS":{"En":1,"Own":[],"Protocol":1}})"},
        {"NAS", R"({"Protocol":"smb","FileLength":3})", R"({"NAS":{"Protocol":9}})", "[null]",
         R"({"NAS":{"FileLen":3,"Protocol":9}})"},
    });
}

TEST(ServerTables, ConvertsReports)
{
    CFG_EMAIL_LEGACY mail{};
    strcpy(mail.szReceivers[1], "b");
    EXPECT_EQ(Parse(PackRecord("Email", mail))["Receivers"], Parse(R"(["b"])"));
    ASSERT_EQ(ParseRecord("Email", R"({"SslEnable":true,"TlsEnable":true,"Receivers":"x","SendInterv":7})", mail), 1);
    EXPECT_EQ(mail.byEncryption, 1);
    EXPECT_STREQ(mail.szReceivers[1], "b");
    ASSERT_EQ(ParseRecord("Email", R"({"Receivers":["a"]})", mail), 1);
    EXPECT_EQ(PackRecord("Email", mail),
              R"({"Address":"","Anonymous":false,"AttachEnable":false,"Enable":false,"Password":"","Port":0,)"
              R"("Receivers":["a"],"SendAddress":"","SendInterv":7,"SslEnable":false,"Title":"","TlsEnable":false,)"
              R"("UserName":""})");

    CFG_ALARMSERVER_LEGACY server{};
    for (const auto& [day, code] : {std::pair(-1, 0), {7, 1}, {3, 5}}) {
        const std::string table = R"({"ReportWeekDay":)" + std::to_string(day) + R"(,"ReportTime":"23:30:00"})";
        ASSERT_EQ(ParseRecord("AlarmServer", table.c_str(), server), 1);
        EXPECT_EQ(server.nReportDay, code);
        EXPECT_EQ(Parse(PackRecord("AlarmServer", server))["ReportWeekDay"].asInt(), day);
    }
    ASSERT_EQ(ParseRecord("AlarmServer", R"({"ReportTime":"12:30"})", server), 1);
    server.nReportDay = 9;
    EXPECT_EQ(PackRecord("AlarmServer", server), R"({"Address":"","Enable":false,"Port":0,"ReportTime":"23:0:0"})");

    ExpectTexts({{"HealthMail", R"({"HealthReport":{"Enable":true,"Interval":-119}})",
                  R"({"HealthMail":{"En":1,"Interval":30}})", R"({"HealthReport":{"Enable":true,"Interval":1800}})",
                  R"({"HealthMail":{"En":1,"Interval":-1}})"}});
    EXPECT_EQ(PackRecord("HealthMail", server), "failed null");
}

TEST(ServerTables, KeepsTheOrderOfRemoteDevices)
{
    const auto r = std::make_unique<CFG_REMOTEDEVICE_LEGACY>();
    const std::string longName(300, 'x');
    ASSERT_EQ(ParseRecord("RemoteDevice",
                          (R"({"uuid:10":{"Port":10},"uuid:2":{"Port":2,"ProtocolType":"TS"},")" + longName +
                           R"(":{"Port":70000,"UserName":"12345678901234567890"}})")
                              .c_str(),
                          *r),
              1);
    EXPECT_EQ(r->nCount, 3);
    EXPECT_EQ(r->stuDevice[0].wPort, 2);
    EXPECT_EQ(r->stuDevice[1].wPort, 10);
    EXPECT_EQ(r->stuDevice[2].wPort, 4464);
    r->nCount = 1;
    r->stuDevice[0] = {};
    r->stuDevice[0].nProtocolType = 9;
    r->stuDevice[0].wPort = 2;
    EXPECT_EQ(PackRecord("RemoteDevice", *r),
              R"({"uuid:0":{"Address":"","DeviceClass":"IPC","Enable":false,"Name":"","Password":"","Port":2,)"
              R"("ProtocolType":"Kelto","UserName":""}})");
    r->nCount = 40;
    EXPECT_EQ(Parse(PackRecord("RemoteDevice", *r)).size(), 32u);
    r->nCount = -1;
    EXPECT_EQ(PackRecord("RemoteDevice", *r), "null");
}

TEST(ServerTables, KeepsRemoteDevicesAsTheyWere)
{
    Value table = Parse(R"({"cam":{"Address":"10.0.0.1","DeviceClass":"DVR","Enable":true,"Name":"n",
        "Password":"a password of 31 characters ...","Port":80,"ProtocolType":"Onvif","UserName":"somebody@example"},
        "uuid:1":{"Address":"","DeviceClass":"IPC","Enable":true,"Name":"","Password":"","Port":2,
        "ProtocolType":"ts","UserName":""}})");
    const auto r = std::make_unique<CFG_REMOTEDEVICE_LEGACY>();
    ASSERT_EQ(ParseRecord("RemoteDevice", table.toCompactString().c_str(), *r), 1);
    EXPECT_EQ(Parse(PackRecord("RemoteDevice", *r)), table);

    r->stuDevice[0].nProtocolType = "KeltoII";
    r->nCount = 3;
    const Value sent = Parse(PackRecord("RemoteDevice", *r));  // the third is new, and takes a name that is free
    EXPECT_EQ(sent["uuid:1"]["ProtocolType"], Value("KeltoII"));
    EXPECT_TRUE(sent.size() == 3 && sent.isMember("uuid:0"));
}

}  // namespace
}  // namespace kt::tables
