// The keys of encrypted streams, asked from the device or found in a recorded file.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/settings/Single.h"
#include "ktprotocolstack/storage/Names.h"

namespace kt::settings {

struct MediaEncryptChannelParam
{
    uint32_t dwSize = sizeof(MediaEncryptChannelParam);
    int32_t channel;
};
void Fields(Io& io, MediaEncryptChannelParam& param);
inline constexpr auto PackMediaEncryptChannel = &PackRecord<MediaEncryptChannelParam>;
inline constexpr auto PackVkIdChannel = &PackRecord<MediaEncryptChannelParam>;

using storage::MediaEncryptAlgorithm;

struct VkInfoBlock
{
    uint8_t VKID[128];
    uint8_t VK[128];
    MediaEncryptAlgorithm Algorithm;
    int32_t VKIDLength;
    int32_t VKLength;
    uint8_t MACKey[48];
    int32_t MACKeyLength;
};

struct CurrentVkInfo
{
    uint32_t dwSize = sizeof(CurrentVkInfo);
    VkInfoBlock current;
    int32_t hasPrevious;
    VkInfoBlock previous;
};

struct VkIdInfo
{
    uint32_t dwSize = sizeof(VkIdInfo);
    char VKID[129];
};

MediaEncryptAlgorithm ParseMediaEncryptAlgorithm(const Value& keyInfo);  // of a key object

// False: a key is missing, or does not fit.
bool ParseVkInfo(const Value& params, VkInfoBlock* key);
bool ParseCurrentVkInfo(const Value& params, CurrentVkInfo* keys);
bool ParseVkId(const Value& params, VkIdInfo* id);

struct EncryptCapsRange
{
    uint32_t dwSize = sizeof(EncryptCapsRange);
    int32_t ChannelOffset;
    int32_t Count;
};
void Fields(Io& io, EncryptCapsRange& range);
inline constexpr auto PackEncryptCapsRange = &PackRecord<EncryptCapsRange>;

struct EncryptCapsEntry
{
    int32_t supported;
    uint8_t byReserved[256];
};

struct EncryptCapsList
{
    uint32_t dwSize = sizeof(EncryptCapsList);
    EncryptCapsEntry* caps;  // allocated by the caller
    int32_t capacity;
    int32_t returned;  // as many as the device has
};
bool ParseEncryptCaps(const Value& params, EncryptCapsList* list);  // false without an array

inline constexpr auto PackEncryptedPassword = &PackMember<"encryptedPasswd", std::string>;

struct PlainPasswordInfo
{
    uint32_t dwSize = sizeof(PlainPasswordInfo);
    char plainPasswd[129];
};
void Fields(Io& io, PlainPasswordInfo& password);
inline constexpr auto ParsePlainPassword = &ParseRecord<PlainPasswordInfo>;

struct DetachVKParam
{
    int32_t proc;
};
void Fields(Io& io, DetachVKParam& param);
using CReqDetachVK = Request<"MediaEncrypt.detach", DetachVKParam>;

// The key information in a recorded file's frames. False: there is none, or no such file.
bool ReadKeyInfoFromMediaFile(const std::string& path, std::vector<unsigned char>& data);

}  // namespace kt::settings
