#include "QXProtocolStack/Security.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(PublicKey, ReadsKeyAndCiphers)
{
    const std::string good = R"({"params":{"asymmetric":"RSA","pub":"N:C0FFEE,E:010001","cipher":["AES","RPAC"]}})";
    CReqPublicKey request;
    EXPECT_EQ(Sent(request), "Security.getEncryptInfo null");
    EXPECT_EQ(Receive(request, good), 0);
    std::string modulus, exponent;
    int flags = -1, type = -1;
    request.GetKeyInfo(&modulus, &exponent, &flags, &type);
    EXPECT_EQ(modulus + "," + exponent, "C0FFEE,010001");
    EXPECT_EQ(flags, 3);
    EXPECT_EQ(type, 0);
    ExpectSturdy<CReqPublicKey>(good);

    const std::pair<const char*, int> cases[] = {
        {R"("asymmetric":"RSA","pub":"N:C0FFEE")", -1},
        {R"("asymmetric":"DSA","pub":"N:1,E:2")", -1},
        {R"("asymmetric":"RSA","pub":"N:1,E:2","cipher":["","","","","","","","","","","AES"])", 0}};
    for (const auto& [params, result] : cases) {
        CReqPublicKey other;
        EXPECT_EQ(Receive(other, "{\"params\":{" + std::string(params) + "}}"), result) << params;
        other.GetKeyInfo(&modulus, &exponent, &flags, &type);
        EXPECT_EQ(flags, 0);
    }
}
