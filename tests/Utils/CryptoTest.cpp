#include "Utils/Crypto.h"

#include <gtest/gtest.h>

#include <cstring>
#include <fstream>

#include "OpensslFixture.h"
#include "Utils/Attempt.h"
#include "Utils/KeyMaterial.h"
#include "Utils/Rsa.h"
#include "Utils/Text.h"
#include "tests/Utils/Hex.h"

using namespace Qorlix::Utils;

TEST(EncryptInfo, ReadsTheKeysOfDevices)
{
    const struct
    {
        const char *pub, *asymmetric, *ciphers[2];
        int result, type, flags;
        const char *n, *e;
    } cases[] = {
        {"N:A1B2,E:010001", "RSA", {"AES", "RPAC"}, 0, 0, 3, "A1B2", "010001"},
        {" N: A1B2 , E: 010001 ", "SM", {"sm4_ofb_nopadding", ""}, 0, 1, 2, "A1B2", "010001"},
        {"N:1,E:2", "RSA", {"AES", "AES"}, 0, 0, 2, "1", "2"},
        {"N:1,E:2", "rsa", {"AES", ""}, -1, -7, -7, "1", "2"},
        {"N:1", "RSA", {"AES", ""}, -1, -7, -7, "", ""},
        {"N:1,E:2,X:3", "RSA", {"AES", ""}, -1, -7, -7, "", ""},
        {"N:1:1,E:2", "RSA", {"AES", ""}, -1, -7, -7, "", ""},
        {"N:1,2", "RSA", {"AES", ""}, -1, -7, -7, "1", ""},
    };
    const auto info = std::make_unique<PublicKeyInfo>();
    for (const auto& c : cases) {
        *info = {};
        strcpy(info->szPub, c.pub);
        strcpy(info->szAsymmetric, c.asymmetric);
        for (int i = 0; i < 2; ++i) strcpy(info->szCipher[i], c.ciphers[i]);
        std::string n, e;
        int flags = -7, type = -7;
        EXPECT_EQ(c.result, CEncryptCaps::ParsePublicKeyInfo(*info, &n, &e, &flags, &type)) << c.pub;
        EXPECT_EQ(c.type, type) << c.pub;
        EXPECT_EQ(c.flags, flags) << c.pub;
        EXPECT_EQ(c.n, n) << c.pub;
        EXPECT_EQ(c.e, e) << c.pub;
    }

    // A further key, selected by its name
    strcpy(info->szPub, "N:1,E:2");
    strcpy(info->szSelectedName, "SM");
    strcpy(info->szKeyName[1], "SM");
    strcpy(info->szKey[1], "X:3,Y:4");
    strcpy(info->szPadding[0], "ZERO");
    strcpy(info->szPadding[3], "PKCS7");
    info->nKeyCount = 2;
    std::string n, e;
    int flags = 0, type = 0, padding = 0;
    EXPECT_EQ(0, CEncryptCaps::ParsePublicKeyAndPadding(*info, &n, &e, &flags, &padding, &type));
    EXPECT_EQ("3", n);
    EXPECT_EQ(1, type);
    EXPECT_EQ(3, padding);
    info->nKeyCount = 1;
    EXPECT_EQ(-1, CEncryptCaps::ParsePublicKeyInfo(*info, &n, &e, &flags, &type));
}

TEST(EncryptInfo, FlagsChooseModeAndPadding)
{
    const struct
    {
        int flags, mode, rsa, symmetric;
    } cases[] = {{0, 0, 0, 1}, {1, 0, 0, 1}, {2, 1, 0, 2}, {3, 1, 0, 2}, {4, 0, 1, 1}, {5, 0, 1, 1}, {6, 0, 1, 2}};
    for (const auto& c : cases) {
        EXPECT_EQ(c.mode, GetAesModeForFlags(c.flags)) << c.flags;
        EXPECT_EQ(c.rsa, GetRsaPaddingForFlags(c.flags)) << c.flags;
        int padding = 0;
        CEncryptCaps::GetPaddingForType(c.flags, &padding, 12);
        EXPECT_EQ(c.symmetric, padding) << c.flags;
        CEncryptCaps::GetPaddingForType(c.flags, &padding, 13);
        EXPECT_EQ(1, padding) << c.flags;
    }
}

TEST(Rsa, CutsTextsIntoBlocks)
{
    for (const int padding : {CRsaCipher::Pkcs1, CRsaCipher::Oaep}) {
        const CRsaCipher rsa(1024, padding);
        const size_t chunk = padding == CRsaCipher::Pkcs1 ? 117 : 86;
        for (const size_t size : {size_t(0), chunk, chunk + 1}) {
            const std::string plain(size, '\x81'), sealed = rsa.Encrypt(plain);
            EXPECT_EQ((size + chunk - 1) / chunk * 256, sealed.size());
            EXPECT_EQ(std::string::npos, sealed.find_first_not_of("0123456789ABCDEF"));
            EXPECT_EQ(plain, rsa.Decrypt(sealed));
            EXPECT_EQ(size == 0, sealed == rsa.Encrypt(plain));
        }
        EXPECT_THROW(rsa.Decrypt(std::string(256, '1')), std::exception);

        CRsaCipher tooShort(padding);
        tooShort.SetPublicKey("F123456789ABCDEF", "10001");
        EXPECT_EQ("", tooShort.Encrypt("x"));
    }
}

TEST(Rsa, WorksWithAGivenKey)
{
    const std::string n =
        "B1440D49F5A6BD0EA3890E0960F4D1885A1AEBF294913917B26B2B7AA04D034B"
        "3C78A5E566DBC0A23A38703655C6CFD85F0ACCDAC63BD34A4710D3D3B2B8DD07";
    const std::string d =
        "F2B2B97F0955C082CA645B537BEBB4F57A6861A33EC595E55BE25F2505546BAB"
        "CF49CBBE9BD764480D25CA4657F285B646164618EA7159E2FCBE92975CD3501";
    const CRsaCipher rsa(n, d, "10001", CRsaCipher::Pkcs1);
    EXPECT_EQ(n, rsa.GetModulus());
    EXPECT_EQ("10001", rsa.GetExponent());
    EXPECT_EQ("text", rsa.Decrypt(rsa.Encrypt("text")));
    EXPECT_THROW(CRsaCipher(n, "3", "10001", CRsaCipher::Pkcs1), std::exception);
}

// The device opens the session key with its private key, then the content, and answers with the same key.
TEST(CryptoUtil, DeviceOpensWhatAesSealed)
{
    const struct
    {
        int flags;
        size_t keySize;
        const char* name;
        int mode, rsaPadding;
    } cases[] = {
        {0, 16, "AES-128", 0, 0}, {1, 24, "AES-192", 0, 0}, {2, 32, "RPAC-256", 1, 0}, {6, 32, "ROAE-256", 0, 1}};
    for (const auto& c : cases) {
        const CRsaCipher device(1024, c.rsaPadding);
        const std::string key = MakeRandomBytes(c.keySize), plain = "[{\"method\":\"a\"}]?!";
        const auto cipher = CreateCryptoUtil(CipherTypeAes, c.flags);
        cipher->SetKey(key);
        EncryptResult result;
        ASSERT_TRUE(cipher->Encrypt(plain, device.GetModulus(), device.GetExponent(), &result));
        EXPECT_EQ(c.name, result.strCipher);
        EXPECT_EQ(key, device.Decrypt(result.strSalt));

        AesKeyParam param;
        param.strKey = key;
        param.nMode = c.mode;
        std::string sealed, opened;
        CCryptoCodec::DecodeBase64(result.strContent, &sealed);
        EXPECT_EQ(32u, sealed.size());
        ASSERT_TRUE(AesDecrypt(param, sealed, &opened));
        EXPECT_EQ(plain + std::string(32 - plain.size(), '\0'), opened);
        ASSERT_TRUE(cipher->Decrypt(result.strContent, &opened));
        EXPECT_EQ(plain, opened.c_str());
        ASSERT_TRUE(AesDecryptWithKey(result.strContent, &opened, key, c.flags));
        EXPECT_EQ(plain, opened.c_str());

        EncryptResult second;
        ASSERT_TRUE(cipher->Encrypt("", "1", "1", &second));  // the key is encrypted already
        EXPECT_EQ(result.strSalt, second.strSalt);
        EXPECT_EQ("", second.strContent);
        cipher->SetEncryptedKey("T");
        ASSERT_TRUE(cipher->Encrypt("x", "1", "1", &second));
        EXPECT_EQ("T", second.strSalt);
    }
    EXPECT_EQ(nullptr, CreateCryptoUtil(2));
    EXPECT_EQ(nullptr, CreateCryptoUtil(-1, 1));
}

TEST(CryptoUtil, AesRefusesWhatItCannotDo)
{
    CCryptoUtilAES cipher;
    EncryptResult result{"untouched", "", ""};
    std::string out;
    EXPECT_FALSE(cipher.Encrypt("x", "", "3", &result));
    EXPECT_FALSE(cipher.Encrypt("x", "A", "", &result));
    EXPECT_FALSE(cipher.Encrypt("x", "A", "3", &result));  // no key
    EXPECT_TRUE(cipher.Encrypt("", "A", "3", &result));    // no text and no key
    EXPECT_EQ("", result.strSalt);
    cipher.SetKey("ten bytes.");
    EXPECT_FALSE(cipher.EncryptBinary("x", &out));

    cipher.SetKey("0123456789abcdef");
    result.strSalt = "untouched";
    EXPECT_FALSE(cipher.Encrypt("x", "1", "3", &result));  // no RSA key
    EXPECT_EQ("untouched", result.strSalt);
    EXPECT_FALSE(cipher.Decrypt("AAAA", &out));  // no whole block
    EXPECT_FALSE(cipher.Decrypt("", &out));

    cipher.SetMode(AesKeyParam::Ofb);
    cipher.SetIV("abc");
    EXPECT_FALSE(cipher.DecryptBinary("x", &out));
    cipher.SetIV("0123456789abcdef");
    cipher.SetPadding(AesKeyParam::Pkcs7);
    EXPECT_FALSE(cipher.EncryptBinary("x", &out));
    cipher.SetPadding(AesKeyParam::Zeros);
    ASSERT_TRUE(cipher.EncryptBinary("picture", &out));
    EXPECT_EQ(7u, out.size());
    ASSERT_TRUE(cipher.DecryptBinary(out, &out));
    EXPECT_EQ("picture", out);
}

TEST(CryptoUtil, AesMatchesTheStandard)
{
    const char* const key128 = "2b7e151628aed2a6abf7158809cf4f3c";
    const struct
    {
        int mode;
        const char *key, *sealed;
    } cases[] = {
        {AesKeyParam::Ecb, key128, "3ad77bb40d7a3660a89ecaf32466ef97f5d3d58503b9699de785895a96fdbaaf"},
        {AesKeyParam::Cbc, key128, "127e8b7b8bfc5e0043f1193fb09ce3d203eee6407db628ffccb9e0509eeb4063"},  // the fixed IV
        {AesKeyParam::Ofb, key128, "3b3fd92eb72dad20333449f8e83cfb4a7789508d16918f03f53c52dac54ed825"},
        {AesKeyParam::Ecb, "603deb1015ca71be2b73aef0857d77811f352c073b6108d72d9810a30914dff4",
         "f3eed1bdb5d2a03c064b5a7e3db181f8591ccb10d410ed26dc5ba74a31362870"}};
    const std::string plain = baseStringDecode("6bc1bee22e409f96e93d7e117393172aae2d8a571e03ac9c9eb76fac45af8e51");
    for (const auto& c : cases) {
        AesKeyParam param;
        param.strKey = baseStringDecode(c.key);
        param.nMode = c.mode;
        param.strIV = baseStringDecode("000102030405060708090a0b0c0d0e0f");
        std::string sealed, opened;
        ASSERT_TRUE(AesEncrypt(param, plain, &sealed));
        EXPECT_EQ(c.sealed, Hex(sealed));
        ASSERT_TRUE(AesDecrypt(param, sealed, &opened));
        EXPECT_EQ(plain, opened);
    }
}

class Sm : public OpensslProgram
{
};

TEST_F(Sm, DeviceOpensWhatWasSealed)
{
    Run("genpkey -algorithm SM2 -out key.pem");
    const std::string der = Run("pkey -in key.pem -pubout -outform DER");
    ASSERT_GT(der.size(), 64u);
    const std::string x = Hex(der.substr(der.size() - 64, 32)), y = Hex(der.substr(der.size() - 32));

    CCryptoUtilSM cipher;
    const std::string key = MakeRandomBytes(32);
    cipher.SetKey(key);
    EncryptResult result, second;
    ASSERT_TRUE(cipher.Encrypt("hello", x, y, &result));
    EXPECT_EQ("SM4_OFB_NOPADDING", result.strCipher);
    EXPECT_EQ(std::string::npos, result.strSalt.find_first_not_of("0123456789ABCDEF"));
    std::ofstream(PathOf("sealed"), std::ios::binary) << baseStringDecode(result.strSalt);
    EXPECT_EQ(Hex(key), Hex(Run("pkeyutl -decrypt -inkey key.pem -in sealed")));

    std::string opened;
    ASSERT_TRUE(cipher.Decrypt(result.strContent, &opened));
    EXPECT_EQ("hello", opened);
    ASSERT_TRUE(cipher.Encrypt("", x, y, &second));
    EXPECT_EQ(result.strSalt, second.strSalt);

    CCryptoUtilSM other;
    other.SetKey(key);
    EXPECT_FALSE(other.Encrypt("hello", "12", "34", &second));
    EXPECT_FALSE(other.Encrypt("hello", x, x, &second));  // not on the curve
}

TEST_F(Sm, Sm4MatchesTheStandard)
{
    SmKeyParam param;
    param.strKey = param.strIV = baseStringDecode("0123456789abcdeffedcba9876543210");
    std::string out;
    ASSERT_TRUE(sm4Encrypt(param, std::string(16, '\0'), out));
    EXPECT_EQ("681edf34d206965e86b3e94f536e4246", Hex(out));
    for (const size_t size : {1u, 15u, 17u, 100000u}) {
        const std::string plain(size, 'x');
        ASSERT_TRUE(sm4Encrypt(param, plain, out));
        EXPECT_EQ(size, out.size());
        ASSERT_TRUE(sm4Decrypt(param, out, out));
        EXPECT_TRUE(plain == out);
    }
    EXPECT_FALSE(sm4Encrypt(param, "", out));
    param.strIV = "abc";
    EXPECT_FALSE(sm4Decrypt(param, "x", out));
}

TEST(Sm2, DecodesPairsOfDigits)
{
    EXPECT_EQ("\x12\xaf", baseStringDecode("12aF3"));
    EXPECT_EQ(std::string("\x05\x00", 2), baseStringDecode("z5--"));
    EXPECT_EQ("", baseStringDecode("1"));
}

TEST(KeyMaterial, RandomBytes)
{
    EXPECT_EQ(32u, MakeRandomBytes(32).size());
    EXPECT_NE(MakeRandomBytes(32), MakeRandomBytes(32));
    char bytes[4];
    EXPECT_FALSE(CRandomSource().Read(bytes, 0));
    EXPECT_FALSE(CRandomSource("/dev/null").Read(bytes, 4));
    EXPECT_FALSE(CRandomSource("/no/such/device").Read(bytes, 4));
}

TEST(KeyMaterial, KeyLengths)
{
    const struct
    {
        unsigned flags;
        int choice, length;
    } cases[] = {{1, 2, 16}, {2, 2, 32}, {4, 1, 24}, {6, 0, 16}, {2, 3, 16}};
    for (const auto& c : cases) {
        EXPECT_EQ(c.length, GetCipherKeyLength(c.flags, c.choice));
        EXPECT_EQ(size_t(c.length), CutKeyToCipherLength(std::string(40, 'k'), c.flags, c.choice).size());
    }
    EXPECT_EQ("ten bytes.", CutKeyToCipherLength("ten bytes.", 4, 2));
}

TEST(KeyMaterial, DerivesKeysFromPasswords)
{
    PBKDF2Param param;
    param.strContent = "passwd";
    std::string key;
    EXPECT_EQ(-1, CPBKDF2Algorithm().DeriveKey(param, &key));
    param.strSalt = "salt";
    param.nIterations = 0;
    EXPECT_EQ(-1, CPBKDF2Algorithm().DeriveKey(param, &key));
    param.nIterations = 1;
    EXPECT_EQ(0, CPBKDF2Algorithm().DeriveKey(param, &key));
    EXPECT_EQ("55ac046e56e3089fec1691c22544b605f94185216dde0465e68b9d57c20dacbc", Hex(key));
}

TEST(KeyMaterial, RecoversStoredKeys)
{
    for (const std::string secret : {"secret one", "secret two"}) {
        SecretKeySettings settings{"password", "salt", "0123456789abcdef", ""};
        PBKDF2Param password;
        password.strContent = settings.strPassword + '\0';
        password.strSalt = settings.strSalt;
        AesKeyParam aes;
        aes.nMode = AesKeyParam::Ofb;
        aes.strIV = settings.strIV;
        CPBKDF2Algorithm().DeriveKey(password, &aes.strKey);
        std::string sealed;
        ASSERT_TRUE(AesEncrypt(aes, secret, &sealed));
        CCryptoCodec::EncodeBase64(sealed, &settings.strCipher);

        char buffer[16] = {};
        EXPECT_EQ(0, CSecretKeyDecrypter::Decrypt(buffer, sizeof buffer, settings));
        EXPECT_EQ(secret, buffer);
        memset(buffer, '#', sizeof buffer);
        EXPECT_EQ(0, CSecretKeyDecrypter::Decrypt(buffer, 4, settings));
        EXPECT_EQ("secr#", std::string(buffer, 5));
        EXPECT_EQ(-1, CSecretKeyDecrypter::Decrypt(buffer, 0, settings));
    }
    char buffer[16] = {};
    EXPECT_EQ(0, CSecretKeyDecrypter::Decrypt(buffer, sizeof buffer));
    EXPECT_STREQ("QorlixKey001", buffer);
    EXPECT_EQ(-1, CSecretKeyDecrypter::Decrypt(buffer, sizeof buffer, {"password", ""}));
}

TEST(RsaEncryptKey, SealsForTheOwnerOrLeavesTheTextAlone)
{
    const CRsaCipher owner(1024, CRsaCipher::Oaep);
    std::string sealed;
    ASSERT_TRUE(RsaEncryptKey({owner.GetModulus(), owner.GetExponent(), CRsaCipher::Oaep}, "key", &sealed));
    EXPECT_EQ(owner.Decrypt(sealed), "key");
    sealed = "as it was";
    EXPECT_FALSE(RsaEncryptKey({"0", "0"}, "key", &sealed));
    EXPECT_EQ(sealed, "as it was");
}

TEST(Attempt, LackOfMemoryIsAFailureOfTheOutermostWork)
{
    bool wentOn = false;
    EXPECT_FALSE(Attempt([&] {
        Attempt([]() -> bool { throw std::bad_alloc(); });
        return wentOn = true;
    }));
    EXPECT_FALSE(wentOn);
}
