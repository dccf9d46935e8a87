#include "Utils/Digest.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <cstring>
#include <filesystem>
#include <fstream>

#include "Utils/Base64.h"
#include "Utils/Des.h"
#include "Utils/Md5.h"
#include "Utils/Text.h"

using namespace Qorlix::Utils;

namespace {

std::string Hex(CMd5& md5)
{
    char out[34] = "#################################";
    md5.hex(out);
    EXPECT_EQ(out[32], '#');
    return std::string(out, 32);
}

constexpr char kEmpty[] = "d41d8cd98f00b204e9800998ecf8427e";

}  // namespace

TEST(Md5, StartsAnewAfterADigest)
{
    CMd5 md5;
    md5.update(nullptr, 3);
    md5.update("abc", 0);
    EXPECT_EQ(Hex(md5), kEmpty);
    EXPECT_EQ(Hex(md5), kEmpty);
    md5.update("a", 1);
    md5.update("bc", 2);
    EXPECT_EQ(Hex(md5), "900150983cd24fb0d6963f7d28e17f72");
    md5.update("abc", 3);
    EXPECT_EQ(Hex(md5), "900150983cd24fb0d6963f7d28e17f72");
    md5.update("abc", 3);
    md5.init();
    EXPECT_EQ(Hex(md5), kEmpty);
}

TEST(Digest, WritesExactly32Digits)
{
    char out[34] = "#################################";
    Md5HexUpper("abc", 3, out);
    EXPECT_STREQ(out, "900150983CD24FB0D6963F7D28E17F72#");
    Md5HexLower(nullptr, 0, out);
    EXPECT_EQ(std::string(out), std::string(kEmpty) + "#");
}

TEST(Digest, OfAFile)
{
    const std::filesystem::path path = std::filesystem::temp_directory_path() / ("qorlix" + std::to_string(getpid()));
    std::ofstream(path, std::ios::binary) << std::string(5000, 'x');
    char ofFile[33]{}, ofText[33]{};
    EXPECT_EQ(Md5FileHexUpper(path.c_str(), ofFile), 1);
    Md5HexUpper(std::string(5000, 'x').data(), 5000, ofText);
    EXPECT_STREQ(ofFile, ofText);
    std::filesystem::remove(path);
    ofFile[0] = '#';
    EXPECT_EQ(Md5FileHexUpper(path.c_str(), ofFile), 0);
    EXPECT_EQ(Md5FileHexUpper("/", ofFile), 0);
    EXPECT_EQ(ofFile[0], '#');
}

TEST(Digest, OldForm)
{
    char out[10] = "#########";
    MakeOldDigest(out, "");
    EXPECT_STREQ(out, "tlJwpbo6");
    MakeOldDigest(out, nullptr);
    EXPECT_EQ(out[9], 0);
}

TEST(Base64, GoesThereAndBack)
{
    const struct
    {
        std::string bytes;
        const char* text;
    } cases[] = {{"", ""}, {"\xff", "/w=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {"foob\xfe", "Zm9vYv4="}};
    for (const auto& c : cases) {
        const int size = Base64EncodedSize(static_cast<int>(c.bytes.size()));
        std::string text(size, '#');
        EXPECT_EQ(Base64Encode(text.data(), c.bytes.data(), static_cast<int>(c.bytes.size())), size);
        EXPECT_STREQ(text.c_str(), c.text);
        std::string bytes(Base64DecodedSize(c.text), '#');
        EXPECT_EQ(Base64Decode(bytes.data(), c.text), static_cast<int>(c.bytes.size()));
        EXPECT_EQ(bytes.c_str(), c.bytes);
    }
}

TEST(Base64, EndsAtTheFirstForeignCharacter)
{
    const struct
    {
        const char* text;
        int size;
        const char* bytes;
    } cases[] = {{nullptr, 1, ""},    {"=", 1, ""},        {"Zm9v\nZm9v", 4, "foo"},
                 {"Zm9v-", 4, "foo"}, {"Zm9vZ", 7, "foo"}, {"Zm9vZ_", 7, "foo"}};
    for (const auto& c : cases) {
        ASSERT_EQ(Base64DecodedSize(c.text), c.size);
        std::string out(c.size, '#');
        EXPECT_EQ(Base64Decode(out.data(), c.text), static_cast<int>(strlen(c.bytes)));
        EXPECT_STREQ(out.c_str(), c.bytes);
    }
}

TEST(Des, GoesThereAndBack)
{
    const struct
    {
        std::string plain, key, hex;
    } cases[] = {
        {"12345678", "0123456789abcdef!", "60e213be2791265e"},
        {"Qorlix says hello", "secret", "fa7019615433b7c752fbe2182fa87434b52bce93bae588fc"},
    };
    for (const auto& c : cases) {
        char out[24], back[25]{};
        int len = 0;
        const int keyLen = static_cast<int>(c.key.size());
        ASSERT_EQ(DesEncrypt(out, c.plain.data(), static_cast<int>(c.plain.size()), c.key.data(), keyLen, &len), 1);
        std::string hex;
        AppendHexLower(out, len, hex);
        EXPECT_EQ(hex, c.hex);
        EXPECT_EQ(DesDecrypt(back, out, len, c.key.data(), keyLen), 1);
        EXPECT_STREQ(back, c.plain.c_str());
    }
    int len = 5;
    char out[8];
    EXPECT_EQ(DesEncrypt(out, "x", 1, "", 0, &len), 0);
    EXPECT_EQ(len, 5);
    EXPECT_EQ(DesDecrypt(out, nullptr, 8, "key", 3), 0);
}
