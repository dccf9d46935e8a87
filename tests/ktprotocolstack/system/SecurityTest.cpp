#include "ktprotocolstack/system/Security.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(Security, SendsAndReadsTables)
{
    Echo::ExpectAll<SecureNASConfig, SecurePPPoEConfig, SecureEmailConfig, SecureDDNSEntry, DevicePublicKeyInfo>();
    ExpectRequests({
        {Try<CConfigGetSecureReq<SecureNASConfig>>, "Security.getConfig", R"({"name":"NAS"})",
         R"({"table":[{"Protocol":"NFS","Port":21},{"Protocol":"ftp"}]})",
         R"({"table":[{"Protocol":"NFS","Port":21},{"Protocol":""}]})"},
        {Try<CConfigGetSecureReq<SecurePPPoEConfig>>, "Security.getConfig", R"({"name":"PPPoE"})",
         R"({"table":{"UserName":"u"}})", R"({"table":[{"UserName":"u"}]})"},
        {Try<CConfigGetSecureReq<SecureEmailConfig>>, "Security.getConfig", R"({"name":"Email"})",
         R"({"table":{"Receivers":["a","b"]}})", R"({"table":[{"Receivers":["a","b"]}]})"},
        {Try<CConfigGetSecureReq<SecureDDNSEntry>>, "Security.getConfig", R"({"name":"DDNS"})",
         R"({"table":[{"Protocol":"Kelto ddns","KeepAlive":100000000},{"KeepAlive":5,"Protocol":"x",)"
         R"("DefaultHostName":{"Enable":true,"HostName":"h"}}]})",
         R"({"table":[{"Protocol":"KTDDNS","KeepAlive":35791394,"DefaultHostName":{"Enable":false,"HostName":""}},)"
         R"({"KeepAlive":5,"Protocol":"x","DefaultHostName":{"Enable":true,"HostName":"h"}}]})"},
        {Try<CConfigSetSecureReq<SecurePPPoEConfig>>, "Security.setConfig",
         R"({"name":"PPPoE","table":[{"Enable":true,"Password":"p","UserName":"u"}]})"},
        {Try<CReqGetEncryptInfo>, "Security.getEncryptInfo", "null",
         R"({"asymmetric":"RSA","asymmetricEx":["RSA","SM"]})"},
    });
    CConfigGetSecureReq<SecureNASConfig> get;
    EXPECT_EQ(Receive(get, R"({"result":true})"), QX_ERROR_ANSWER);
    CConfigSetSecureReq<SecureNASConfig> nothing;
    EXPECT_EQ(TextOf(nothing), "");
    CConfigSetSecureReq<SecureDDNSEntry> none;
    EXPECT_EQ(Sent(none), R"(Security.setConfig { "name" : "DDNS", "table" : [  ] })");
    CReqGetEncryptInfo keys;
    const std::string key(2000, 'a');
    EXPECT_EQ(Receive(keys, R"({"result":true,"params":{"pubEx":{"SM":")" + key + "\"}}}"), 0);
    EXPECT_EQ(keys.out.szPubSM, key);
}
