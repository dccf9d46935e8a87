#include "ktprotocolstack/access/MediaEncrypt.h"

#include "ktprotocolstack/base/Bytes.h"

namespace kt::access {

namespace {

bool ReadKey(Io at, VideoKeyInfo& r, bool needed)
{
    const auto decode = [&at](const char* key, const Bytes& bytes, bool optional) {
        return (optional && !at.Has(key, stringValue)) || at.Accepts(key, bytes);
    };
    r.emAlgorithm = settings::ParseMediaEncryptAlgorithm(at.In());
    return decode("VKID", {r.byVKID, r.nVKIDLen, sizeof r.byVKID}, !needed) &&
           decode("VK", {r.byVK, r.nVKLen, sizeof r.byVK}, !needed) &&
           decode("MACKey", {r.byMACKey, r.nMACKeyLen, sizeof r.byMACKey}, true);
}

}  // namespace

void Fields(Io& io, GetCurrentVKParam& r)
{
    io("channel", r.nChannel);
}

bool Fields(Io& io, CurrentVKInfo& r)
{
    if (!io.reads) return false;
    r.bPrevValid = io.In()["prevVkInfo"]["VKID"].isString();
    return ReadKey(io.At("vkInfo"), r.stuCurrent, true) && ReadKey(io.At("prevVkInfo"), r.stuPrevious, false);
}

}  // namespace kt::access
