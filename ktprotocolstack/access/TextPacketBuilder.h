// Texts behind a binary header.
#pragma once

#include <cstdint>

namespace kt::access {

struct CTextPacketBuilder
{
    // The packet's size; 0 when there is no text or no room for it.
    static int BuildTextPacket(uint8_t* buffer, int capacity, const char* text, int value);
};

}  // namespace kt::access
