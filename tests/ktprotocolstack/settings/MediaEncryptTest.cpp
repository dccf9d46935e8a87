#include "ktprotocolstack/settings/MediaEncrypt.h"

#include <unistd.h>

#include <cstdio>
#include <cstring>
#include <numeric>

#include "ktprotocolstack/base/Request.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/settings/Written.h"

using namespace kt;
using namespace kt::settings;

namespace {

using Bytes = std::string;

Bytes Little(uint32_t number, size_t size)
{
    return Bytes(reinterpret_cast<const char*>(&number), size);
}

Bytes Frame(const Bytes& payload, char type = '\xF1', char subtype = '\x16')
{
    const Bytes extension = "ext";
    const Bytes length = Little(uint32_t(24 + extension.size() + payload.size() + 8), 4);
    Bytes header = Bytes("KTAV") + type + subtype + Bytes(6, 0) + length + Bytes(6, 0) + char(extension.size());
    header += char(std::accumulate(header.begin(), header.end(), 0));
    return header + extension + payload + "ktav" + length;
}

Bytes Item(char type, const Bytes& data)
{
    return type + Little(uint32_t(data.size()), 2) + data;
}

std::string KeyIn(const Bytes& file)
{
    char path[] = "/tmp/MediaFileKeyXXXXXX";
    const int fd = mkstemp(path);
    EXPECT_EQ(write(fd, file.data(), file.size()), ssize_t(file.size()));
    close(fd);
    std::vector<unsigned char> data;
    const bool found = ReadKeyInfoFromMediaFile(path, data);
    unlink(path);
    return found ? std::string(data.begin(), data.end()) : "none";
}

}  // namespace

TEST(MediaEncrypt, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<MediaEncryptChannelParam>());
    EXPECT_TRUE(Echo::Of<EncryptCapsRange>());
    EXPECT_TRUE(Echo::Of<PlainPasswordInfo>());
    EXPECT_EQ(Written(PackEncryptedPassword, "abc"), Json(R"({"encryptedPasswd":"abc"})"));
    CReqDetachVK detach;
    detach.in.proc = 5;
    int length;
    const std::unique_ptr<char[]> text(detach.Serialize(&length));
    EXPECT_EQ(Parse(text.get())["params"].toCompactString(), Json(R"({"proc":5})"));
}

TEST(MediaEncrypt, ReadsKeys)
{
    const auto keys = MakeRecord<CurrentVkInfo>();
    EXPECT_TRUE(ParseCurrentVkInfo(Parse(R"({"vkInfo":{"VKID":"YWJj","VK":"YWI=","MACKey":5,"Algorithm":"SM4-OFB"}})"),
                                   keys.get()));
    EXPECT_EQ(memcmp(keys->current.VKID, "abc", 4), 0);
    EXPECT_EQ(keys->current.VKIDLength, 3);
    EXPECT_EQ(keys->current.VKLength, 2);
    EXPECT_EQ(keys->current.MACKeyLength, 0);
    EXPECT_EQ(keys->current.Algorithm, 2);
    EXPECT_EQ(keys->hasPrevious, 0);

    const char* const both = R"({"vkInfo":{"VKID":"YWJj","VK":"YWI=","MACKey":"YQ=="},)"
                             R"("prevVkInfo":{"VKID":"YWJj","MACKey":"YWI=","Algorithm":"AES256-OFB"}})";
    EXPECT_TRUE(ParseCurrentVkInfo(Parse(both), keys.get()));
    EXPECT_EQ(keys->hasPrevious, 1);
    EXPECT_EQ(keys->current.MACKeyLength, 1);
    EXPECT_EQ(keys->previous.MACKeyLength, 2);
    EXPECT_EQ(keys->previous.Algorithm, 1);

    const std::string tooLong(200, 'A');  // 150 bytes
    EXPECT_FALSE(ParseCurrentVkInfo(Parse("{}"), keys.get()));
    EXPECT_FALSE(ParseVkInfo(Parse(R"({"vkInfo":{"VKID":"YWJj"}})"), &keys->current));
    EXPECT_FALSE(ParseVkInfo(Parse(R"({"vkInfo":{"VKID":"YWJj","VK":")" + tooLong + "\"}}"), &keys->current));

    VkIdInfo id{};
    EXPECT_TRUE(ParseVkId(Parse(R"({"VKID":"YWJj"})"), &id));
    EXPECT_STREQ(id.VKID, "abc");
    EXPECT_FALSE(ParseVkId(Parse("{\"VKID\":\"" + tooLong + "\"}"), &id));
    EXPECT_FALSE(ParseVkId(Parse(R"({"VKID":5})"), &id));
    EXPECT_STREQ(id.VKID, "abc");
}

TEST(MediaEncrypt, ReadsAbilitiesIntoTheCallersArray)
{
    const Value answer = Parse(R"({"caps":[{"support":1},{"support":2},{"support":true}]})");
    EncryptCapsEntry entries[2] = {{7, {}}, {7, {}}};
    EncryptCapsList list{0, entries, 2, 0};
    EXPECT_TRUE(ParseEncryptCaps(answer, &list));
    EXPECT_EQ(list.returned, 3);
    EXPECT_EQ(entries[0].supported, 1);
    EXPECT_EQ(entries[1].supported, 0);
    list.capacity = -1;
    EXPECT_TRUE(ParseEncryptCaps(answer, &list));
    list.caps = nullptr;
    EXPECT_FALSE(ParseEncryptCaps(answer, &list));
}

TEST(MediaFileKey, IsFoundAmongFrames)
{
    const Bytes key = Frame(Item(1, "id") + Item(2, "?keys"));
    const Bytes video = Frame(Bytes(100, 'v'), '\xFD', 0);
    Bytes damaged = video;
    damaged[damaged.size() - 1] ^= 1;
    Bytes noHeader = key;
    noHeader[23] ^= 1;
    Bytes huge = Bytes("KTAV") + Bytes(8, 0) + Little(0x1400000, 4) + Bytes(7, 0);
    huge += char(std::accumulate(huge.begin(), huge.end(), 0));
    const struct
    {
        const char* what;
        Bytes file;
        const char* key;
    } cases[] = {
        {"first frame", key, "keys"},
        {"behind garbage and other frames", "garbageKTAV" + video + damaged + huge + key, "keys"},
        {"across two pages", Frame(Bytes((2 << 20) - 60, 'v'), '\xFD', 0) + key, "keys"},
        {"longer than a page", Frame(Bytes(3 << 20, 'v'), '\xFD', 0) + key, "keys"},
        {"header with a wrong sum", noHeader, "none"},
        {"other subtype", Frame(Item(1, "id") + Item(2, "?keys"), '\xF1', 0), "none"},
        {"empty first item", Frame(Item(1, "") + Item(2, "?keys")), "none"},
        {"short second item", Frame(Item(1, "id") + Item(2, "?key")), "none"},
        {"second item beyond the frame", Frame(Item(1, "id") + "\2\xFF\xFF?keys"), "none"},
        {"first item beyond the frame", Frame("\1\xFF\xFF"), "none"},
        {"skipped, then found", Frame(Item(1, "id") + Item(2, "?key")) + key, "keys"},
        {"cut off", key.substr(0, key.size() - 1), "none"},
        {"empty", "", "none"},
    };
    for (const auto& row : cases) EXPECT_EQ(KeyIn(row.file), row.key) << row.what;
    std::vector<unsigned char> data;
    EXPECT_FALSE(ReadKeyInfoFromMediaFile("/tmp/no/such/file", data));
}
