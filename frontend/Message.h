// Finds the packets in a stream of bytes, and puts the packets of a message together.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>

#include "QXProtocolStack/Packet.h"

namespace QX_QORLIX {

// The length of the packet that `data` begins with. 0: it has not arrived as a whole; -1: the stream is broken.
int CutPacket(const char* data, int length);

// Null for blocks of the old login handshake and foreign packets.
const KTIPHeader* HeaderOf(const char* packet, int length, KTIPHeader* header);

// What a message that the device sends by itself is meant for.
enum class RouteKind
{
    Sid,
    Callback
};
using RouteKey = std::pair<RouteKind, uint32_t>;

// None: the text is an answer, or too little of it is there. It takes no memory, however long the text is.
std::optional<RouteKey> FindRoute(std::string_view text);

class CMessage
{
public:
    static constexpr size_t kLargest = 0x7fffffff;

    // A message that announces more than `largest` bytes is refused at its first packet.
    explicit CMessage(size_t largest = kLargest) : m_largest(largest) {}

    // 1: the message is complete, 0: it goes on, or an error, after which it starts again with its first packet.
    int Add(const char* packet, int length);

    int GetJsonLength() const { return m_jsonLength; }
    int GetBinaryLength() const { return m_binaryLength; }
    std::string_view GetJson() const { return std::string_view(m_data).substr(0, m_jsonLength); }
    size_t GetSize() const { return m_data.size(); }
    std::string TakeData();  // the JSON text, then the binary part

private:
    size_t m_largest;
    std::string m_data;
    int64_t m_next = 0;  // the fragment that comes next
    int m_jsonLength = 0;
    int m_binaryLength = 0;
};

}  // namespace QX_QORLIX
