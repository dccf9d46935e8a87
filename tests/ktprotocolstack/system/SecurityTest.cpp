#include "ktprotocolstack/system/Security.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Repeated.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

namespace {

int ReceiveTable(CConfigGetSecureReq& request, const std::string& table)
{
    return Receive(request, R"({"result":true,"params":{"table":)" + table + "}}");
}

}  // namespace

TEST(Security, ReadsTheTableOfItsType)
{
    Echo::ExpectAll<SecureNASConfig, SecurePPPoEConfig, SecureEmailConfig, SecureDDNSEntry, DevicePublicKeyInfo>();
    CConfigGetSecureReq get;
    EXPECT_EQ(Sent(get), R"(Security.getConfig { "name" : "NAS" })");
    EXPECT_EQ(ReceiveTable(get, R"([{"Protocol":"NFS","Port":21},{"Protocol":"ftp"}])"), 0);
    EXPECT_EQ(Receive(get, R"({"result":true})"), QX_ERROR_ANSWER);
    ASSERT_EQ(get.out.nas.size(), 2u);
    EXPECT_TRUE(get.out.nas[0].emProtocol.Is("NFS") && get.out.nas[0].nPort == 21 && get.out.nas[1].emProtocol == 0);
    for (const char* none : {"null", "5"}) {
        EXPECT_EQ(ReceiveTable(get, none), 0);
        EXPECT_TRUE(get.out.nas.empty());
    }

    get.SetTableType(SecureConfigPPPoE);
    EXPECT_EQ(Sent(get), R"(Security.getConfig { "name" : "PPPoE" })");
    EXPECT_EQ(ReceiveTable(get, R"({"UserName":"u"})"), 0);
    EXPECT_STREQ(get.out.pppoe.at(0).szUserName, "u");

    get.SetTableType(1704);
    EXPECT_EQ(Sent(get), R"(Security.getConfig { "name" : "" })");
    EXPECT_EQ(ReceiveTable(get, "[]"), QX_ERROR_ANSWER);
}

TEST(Security, SendsTheTableOfItsType)
{
    CConfigSetSecureReq set;
    set.in.pppoe = {{.bEnable = 1, .szUserName = "u", .szPassword = "p"}};
    EXPECT_EQ(TextOf(set), "");
    set.SetTableType(SecureConfigPPPoE);
    EXPECT_EQ(SentParams(set), Parse(R"({"name":"PPPoE","table":[{"Enable":true,"Password":"p","UserName":"u"}]})"));
    set.SetTableType(SecureConfigDDNS);
    set.in.stuDDNS.nCount = -1;
    EXPECT_EQ(Sent(set), R"(Security.setConfig { "name" : "DDNS", "table" : [  ] })");
    set.SetTableType(1699);
    EXPECT_EQ(TextOf(set), "");
}

TEST(Security, SendsTheReceiversOrTheOneThatIsSet)
{
    CConfigGetSecureReq get;
    get.SetTableType(SecureConfigEmail);
    EXPECT_EQ(ReceiveTable(get, R"({"Port":25,"Receivers":)" + Repeated(R"("a")", 130) + "}"), 0);
    EXPECT_EQ(get.out.email.at(0).nReceiverCount, 130);
    EXPECT_EQ(get.out.email.at(0).receivers, std::vector<std::string>(130, "a"));
    CConfigSetSecureReq set;
    set.in = get.out;
    EXPECT_EQ(SentParams(set)["table"][0u]["Port"].asInt(), 25);
    EXPECT_EQ(SentParams(set)["table"][0u]["Receivers"].size(), 130u);
    strcpy(set.in.email[0].szReceiver, "b");
    EXPECT_EQ(SentParams(set)["table"][0u]["Receivers"], Parse(R"(["b"])"));
    set.in = get.out;
    set.in.email[0].receivers.clear();
    EXPECT_EQ(SentParams(set)["table"][0u]["Receivers"], Value(arrayValue));
    set.in.email.clear();
    EXPECT_EQ(Sent(set), R"(Security.setConfig { "name" : "Email", "table" : [  ] })");
}

TEST(Security, KeepsAllDDNSEntries)
{
    CConfigGetSecureReq get;
    get.SetTableType(SecureConfigDDNS);
    const char* other = R"({"KeepAlive":5,"Protocol":"x","Password":"a password of more than 31 characters",
        "DefaultHostName":{"Enable":true,"HostName":"h"}})";
    EXPECT_EQ(ReceiveTable(get, Repeated(other, 12, R"({"Protocol":"Kelto ddns","KeepAlive":100000000})")), 0);
    EXPECT_EQ(get.out.stuDDNS.nCount, 12);
    EXPECT_EQ(get.out.stuDDNS.stuEntries[0].nKeepAlive, INT32_MAX);
    EXPECT_EQ(get.out.stuDDNS.stuEntries[9].nKeepAlive, 300);
    CConfigSetSecureReq set;
    set.in = get.out;
    const char* first = R"({"Protocol":"Kelto ddns","KeepAlive":100000000})";
    EXPECT_TRUE(Holds(SentParams(set)["table"], Parse(Repeated(other, 12, first))));
    set.in.stuDDNS.stuEntries[1].bDefaultHostNameEnable = 0;
    EXPECT_EQ(SentParams(set)["table"][1]["DefaultHostName"], Parse(R"({"Enable":false,"HostName":"h"})"));
    EXPECT_EQ(ReceiveTable(get, "null"), 0);
    EXPECT_EQ(get.out.stuDDNS.nCount, 0);
}

TEST(Security, ReadsPublicKeys)
{
    ExpectRequests({{Try<CReqGetEncryptInfo>, "Security.getEncryptInfo", "null",
                     R"({"asymmetric":"RSA","asymmetricEx":["RSA","SM"]})"}});
    CReqGetEncryptInfo keys;
    const std::string key(2000, 'a');
    EXPECT_EQ(Receive(keys, R"({"result":true,"params":{"pubEx":{"SM":")" + key + "\"}}}"), 0);
    EXPECT_EQ(keys.out.szPubSM, key);
}
