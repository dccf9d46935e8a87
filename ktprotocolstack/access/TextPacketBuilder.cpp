#include "ktprotocolstack/access/TextPacketBuilder.h"

#include <cstring>

namespace kt::access {

int CTextPacketBuilder::BuildTextPacket(uint8_t* buffer, int capacity, const char* text, int value)
{
    constexpr size_t kHeader = 32;
    if (!buffer || !text || capacity <= 0) return 0;
    const size_t length = strlen(text);
    if (size_t(capacity) < kHeader + length) return 0;
    const uint32_t words[] = {0x10bcc9bd, uint32_t(length), 0, 0};
    memcpy(buffer, words, sizeof words);
    buffer[16] = uint8_t(value);
    memset(buffer + 20, 0, 4);  // the other bytes stay as the caller has set them
    memcpy(buffer + kHeader, text, length);
    return int(kHeader + length);
}

}  // namespace kt::access
