#include "ktprotocolstack/system/SecureSystem.h"

#include "Utils/OpensslLoader.h"
#include "Utils/Rsa.h"
#include "tests/Exchange.h"
#include "tests/Json/Parse.h"

using namespace kt;
using namespace kt::system;

namespace {

const std::string kKey = "0123456789abcdef";
using CReqPlain = Request<"a.b", None, Member<"n", int32_t>>;

// The device's side of an envelope.
class Device
{
public:
    Device() : m_rsa(1024, CRsaCipher::Pkcs1), m_cipher(CreateCryptoUtil(CipherTypeAes)) {}

    std::string N() const { return m_rsa.GetModulus(); }
    std::string E() const { return m_rsa.GetExponent(); }
    std::string Open(const Value& envelope)
    {
        const std::string key = m_rsa.Decrypt(envelope["params"]["salt"].asString());
        EXPECT_EQ(key.substr(0, kKey.size()), kKey);
        m_cipher->SetKey(kKey);
        std::string plain;
        EXPECT_TRUE(m_cipher->Decrypt(envelope["params"]["content"].asString(), &plain));
        return plain.c_str();
    }
    std::string Seal(const std::string& plain, const std::string& more = "")
    {
        EncryptResult sealed;
        EXPECT_TRUE(m_cipher->Encrypt(plain, N(), E(), &sealed));
        return R"({"result":true,"params":{"content":")" + sealed.strContent + "\"" + more + "}}";
    }

private:
    CRsaCipher m_rsa;
    std::unique_ptr<CCryptoUtil> m_cipher;
};

const std::string kAnswer = R"({"result":true,"params":{"n":7}})";

}  // namespace

TEST(SecureSystem, CarriesACall)
{
    Device device;
    for (const int type : {1, 2}) {
        CReqPlain inner;
        CMultiAndBinarySecREQ envelope;
        EXPECT_EQ(Receive(envelope, kAnswer), -1);
        envelope.SetSecureType(type);
        envelope.SetSecureInfo({5, 6, 7}, &inner, device.N(), device.E(), 0, CipherTypeAes, kKey, "");
        const Value sent = Parse(TextOf(envelope));
        EXPECT_EQ(sent["method"].asString(), type == 1 ? "system.multiSec" : "system.binarySec");
        EXPECT_EQ(sent["session"].asInt(), 5);
        EXPECT_TRUE(sent["object"].isNull());
        EXPECT_EQ(sent["params"]["binFlag"].isInt(), type == 2);
        const Value plain = Parse(device.Open(sent));
        EXPECT_EQ((type == 1 ? plain[0u] : plain)["method"].asString(), "a.b");
        EXPECT_EQ(envelope.GetSalt(), sent["params"]["salt"].asString());
        EXPECT_EQ(Parse(TextOf(envelope))["params"]["salt"].asString(), envelope.GetSalt());

        EXPECT_EQ(Receive(envelope, device.Seal(type == 1 ? "[" + kAnswer + R"(,{"result":false}])" : kAnswer)), 0);
        EXPECT_EQ(inner.out.value, 7);
        EXPECT_EQ(Receive(envelope, R"({"result":false,"error":{"code":1}})"),
                  Receive(inner, R"({"result":false,"error":{"code":1}})"));
        EXPECT_EQ(Receive(envelope, "{"), QX_ERROR_PARSE);
        EXPECT_EQ(Receive(envelope, R"({"result":1})"), QX_ERROR_PARSE);
        EXPECT_EQ(envelope.Deserialize(nullptr, 0), QX_ERROR_ANSWER);
    }
}

TEST(SecureSystem, CarriesASubscription)
{
    Device device;
    CReqPlain inner;
    CAttachAndDetachSecureREQ envelope;
    envelope.SetSecureInfo({5, 6, 7}, &inner, device.N(), device.E(), 0, CipherTypeAes, kKey, "");
    const Value sent = Parse(TextOf(envelope));
    EXPECT_EQ(sent["method"].asString(), "system.attachSec");
    EXPECT_EQ(Parse(device.Open(sent))["method"].asString(), "a.b");
    EXPECT_EQ(Receive(envelope, device.Seal(kAnswer, R"(,"SID":9)")), 0);
    EXPECT_EQ(inner.out.value, 7);

    CAttachAndDetachSecureREQ copy(envelope);
    EXPECT_EQ(copy.GetSalt(), envelope.GetSalt());
    const std::string notice = device.Seal(R"({"method":"client.notify"})", R"(,"SID":9)");
    for (CAttachAndDetachSecureREQ* one : {&envelope, &copy}) {
        std::string plain;
        EXPECT_EQ(one->DecryptContent(notice.c_str(), int(notice.size()), &plain), 0);
        EXPECT_STREQ(plain.c_str(), R"({"method":"client.notify"})");
    }
    envelope.SetSecureType(4);
    EXPECT_EQ(Parse(TextOf(envelope))["method"].asString(), "system.detachSec");
    EXPECT_EQ(Parse(TextOf(envelope))["params"]["SID"].asInt(), 9);
}

TEST(SecureSystem, SendsNothingThatIsNotSealed)
{
    Device device;
    CReqPlain inner;
    const auto text = [&](IREQ* request, const std::string& n, const std::string& e, int type, const std::string& key) {
        CMultiAndBinarySecREQ envelope;
        envelope.SetSecureInfo({}, request, n, e, 0, type, key, "");
        return TextOf(envelope);
    };
    EXPECT_EQ(text(&inner, "", device.E(), 0, kKey), "");
    EXPECT_EQ(text(&inner, device.N(), "", 0, kKey), "");
    EXPECT_EQ(text(&inner, "zz", device.E(), 0, kKey), "");
    EXPECT_EQ(text(&inner, device.N(), device.E(), 1, ""), "");
    EXPECT_EQ(text(nullptr, device.N(), device.E(), 0, kKey), "");
    static_assert(!std::is_copy_constructible_v<CMultiAndBinarySecREQ>);
    static_assert(!std::is_copy_assignable_v<CAttachAndDetachSecureREQ>);
}

TEST(SecureSystem, HandsOnWhatLiesBehindTheText)
{
    struct Inner : IREQ
    {
        Inner() : IREQ("a.b") {}
        int OnPacket(const char* buf, int len) override { return packet.assign(buf, size_t(len)), 0; }
        std::string packet;
    } inner;
    Device device;
    CMultiAndBinarySecREQ envelope;
    envelope.SetSecureType(SecureEnvelope::BinarySec);
    envelope.SetSecureInfo({}, &inner, device.N(), device.E(), 0, CipherTypeAes, kKey, "");
    device.Open(Parse(TextOf(envelope)));
    const std::string packet = kAnswer + std::string("\0data\0", 6);
    EXPECT_EQ(Receive(envelope, device.Seal(packet)), 0);
    EXPECT_TRUE(inner.packet.starts_with(packet));
}

TEST(SecureSystem, CarriesACallUnderSm4)
{
    if (!OpensslMgr::Instance()->LoadSystemLibraries()) GTEST_SKIP() << "no OpenSSL";
    // The generator of the SM2 curve will do for a public key.
    const std::string x = "32C4AE2C1F1981195F9904466A39C9948FE30BBFF2660BE1715A4589334C74C7";
    const std::string y = "BC3736A2F4F6779C59BDCEE36B692153D0A9877CC62A474002DF32E52139F0A0";
    CReqPlain inner;
    CMultiAndBinarySecREQ envelope;
    envelope.SetSecureInfo({}, &inner, x, y, 0, CipherTypeSm, kKey, "");
    const Value sent = Parse(TextOf(envelope));
    EXPECT_EQ(sent["params"]["cipher"].asString(), "SM4_OFB_NOPADDING");

    const auto device = CreateCryptoUtil(CipherTypeSm);
    device->SetKey(kKey);
    std::string plain;
    ASSERT_TRUE(device->Decrypt(sent["params"]["content"].asString(), &plain));
    EXPECT_EQ(Parse(plain)[0u]["method"].asString(), "a.b");
    EncryptResult sealed;
    ASSERT_TRUE(device->Encrypt("[" + kAnswer + "]", x, y, &sealed));
    EXPECT_EQ(Receive(envelope, R"({"result":true,"params":{"content":")" + sealed.strContent + "\"}}"), 0);
    EXPECT_EQ(inner.out.value, 7);
}
