#include "ktprotocolstack/settings/MediaEncrypt.h"

#include <algorithm>
#include <iterator>

#include "Utils/JsonText.h"

namespace kt::settings {
namespace {

template <size_t N>
bool ReadBytes(const Value& text, uint8_t (&bytes)[N], int32_t& length)
{
    return GetJsonBase64Data(text, bytes, N, &length);
}

template <size_t N>
bool ReadBytesIfPresent(const Value& text, uint8_t (&bytes)[N], int32_t& length)
{
    return !text.isString() || ReadBytes(text, bytes, length);
}

}  // namespace

void Fields(Io& io, MediaEncryptChannelParam& param)
{
    io("channel", param.channel);
}

MediaEncryptAlgorithm ParseMediaEncryptAlgorithm(const Value& keyInfo)
{
    return MediaEncryptAlgorithm::FromName(keyInfo["Algorithm"].asCString());
}

bool ParseVkInfo(const Value& params, VkInfoBlock* key)
{
    const Value& info = params["vkInfo"];
    if (!ReadBytes(info["VKID"], key->VKID, key->VKIDLength) || !ReadBytes(info["VK"], key->VK, key->VKLength) ||
        !ReadBytesIfPresent(info["MACKey"], key->MACKey, key->MACKeyLength))
        return false;
    key->Algorithm = ParseMediaEncryptAlgorithm(info);
    return true;
}

bool ParseCurrentVkInfo(const Value& params, CurrentVkInfo* keys)
{
    if (!ParseVkInfo(params, &keys->current)) return false;
    const Value& info = params["prevVkInfo"];
    VkInfoBlock& key = keys->previous;
    if (!ReadBytesIfPresent(info["VKID"], key.VKID, key.VKIDLength)) return false;
    if (info["VKID"].isString()) keys->hasPrevious = 1;
    if (!ReadBytesIfPresent(info["VK"], key.VK, key.VKLength) ||
        !ReadBytesIfPresent(info["MACKey"], key.MACKey, key.MACKeyLength))
        return false;
    key.Algorithm = ParseMediaEncryptAlgorithm(info);
    return true;
}

bool ParseVkId(const Value& params, VkIdInfo* id)
{
    int length;
    if (!GetJsonBase64Data(params["VKID"], id->VKID, sizeof(id->VKID) - 1, &length)) return false;
    id->VKID[length] = 0;
    return true;
}

void Fields(Io& io, EncryptCapsRange& range)
{
    io("ChannelOffset", range.ChannelOffset)("Count", range.Count);
}

bool ParseEncryptCaps(const Value& params, EncryptCapsList* list)
{
    if (!list->caps) return false;
    const Value& caps = params["caps"];
    list->returned = int32_t(caps.size());
    for (int i = 0; i < std::min(list->returned, list->capacity); ++i)
        list->caps[i].supported = caps[i]["support"].asUInt() == 1;
    return true;
}

void Fields(Io& io, PlainPasswordInfo& password)
{
    io("plainPasswd", password.plainPasswd);
}

void Fields(Io& io, DetachVKParam& param)
{
    io("proc", param.proc);
}

}  // namespace kt::settings
