// A received packet's text ends with the packet, or earlier at a zero byte. Without a length, only a zero byte ends it.
#pragma once

#include <cstring>

#include "Json/Reader.h"

namespace kt {

inline size_t TextSize(const char* packet, int length)
{
    return length > 0 ? strnlen(packet, size_t(length)) : strlen(packet);
}

// False: null, or no JSON.
inline bool ReadPacket(const char* packet, int length, Qorlix::Json::Value& document)
{
    return packet && Qorlix::Json::Reader().parse(packet, packet + TextSize(packet, length), document);
}

}  // namespace kt
