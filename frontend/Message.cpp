#include "frontend/Message.h"

#include <algorithm>
#include <cstring>
#include <new>
#include <utility>

namespace QX_QORLIX {

static constexpr uint32_t kLargestBody = 51199 - sizeof(KTIPHeader);
static constexpr int kLegacyBlock = 32;
static constexpr size_t kReserve = 64 * 1024;
// Read into a document, a text takes up to thirty times its size.
static constexpr uint32_t kLongestText = 32 << 20;

const KTIPHeader* HeaderOf(const char* packet, int length, KTIPHeader* header)
{
    if (length < int(sizeof(*header))) return nullptr;
    std::memcpy(header, packet, sizeof(*header));
    const bool good = std::memcmp(header->szMagic, "KTIP", 4) == 0 && header->nHeaderLength >= sizeof(*header) &&
                      header->nHeaderLength <= uint32_t(length);
    return good ? header : nullptr;
}

int CutPacket(const char* data, int length)
{
    KTIPHeader header;
    if (length < int(sizeof(header))) return 0;
    std::memcpy(&header, data, sizeof(header));
    if (static_cast<unsigned char>(*data) == 0xB0 && std::memcmp(header.szMagic, "KTIP", 4) != 0) return kLegacyBlock;
    if (header.nBodyLength > kLargestBody) return -1;
    const int size = int(sizeof(header) + header.nBodyLength);
    return size <= length ? size : 0;
}

int CMessage::Add(const char* packet, int length)
{
    KTIPHeader header;
    if (!HeaderOf(packet, length, &header)) return QX_ERROR_ANSWER;
    const size_t body = size_t(length) - header.nHeaderLength;
    const uint64_t total = uint64_t(header.nJsonLength) + header.nBinaryLength;
    const int64_t expected = std::exchange(m_next, 0);
    if (total > 0x7fffffff || header.nJsonLength > kLongestText) return QX_ERROR_MEMORY;
    if (header.nFragment != 0 && expected == 0) return 0;  // the rest of a message whose beginning was not heard
    if (header.nFragment == 0) m_data.clear();
    if ((header.nFragment != 0 && header.nFragment != expected) || m_data.size() + body > total) return QX_ERROR_ANSWER;
    try {
        // What the header announces may never come.
        if (header.nFragment == 0) m_data.reserve(std::min(size_t(total), kReserve));
        m_data.append(packet + header.nHeaderLength, body);
    } catch (const std::bad_alloc&) {
        return QX_ERROR_MEMORY;
    }
    m_jsonLength = int(header.nJsonLength);
    m_binaryLength = int(header.nBinaryLength);
    if (m_data.size() == total) return 1;
    m_next = int64_t(header.nFragment) + 1;
    return 0;
}

std::string CMessage::TakeData()
{
    return std::exchange(m_data, {});
}

}  // namespace QX_QORLIX
