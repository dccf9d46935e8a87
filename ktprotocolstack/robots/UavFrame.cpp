#include "ktprotocolstack/robots/UavFrame.h"

#include <algorithm>

#include "Utils/Log.h"

namespace kt::robots {

// What the checksum of each message takes in besides its bytes.
static constexpr uint8_t kChecksumExtra[256] = {
    50,  124, 137, 25,  237, 217, 104, 119, 86,  241, 0,   89,  0,   0,   0,   0,   0,   51,  102, 39,  214, 159,
    220, 168, 24,  23,  170, 144, 67,  115, 39,  246, 185, 104, 237, 244, 222, 212, 9,   254, 230, 28,  28,  132,
    221, 232, 11,  153, 41,  39,  78,  238, 254, 0,   15,  3,   0,   0,   0,   0,   0,   153, 183, 51,  82,  118,
    148, 21,  0,   243, 140, 0,   0,   38,  20,  158, 152, 143, 0,   0,   0,   106, 49,  22,  143, 140, 5,   150,
    0,   231, 183, 63,  54,  0,   0,   0,   0,   84,  3,   47,  175, 102, 158, 208, 56,  93,  138, 108, 32,  185,
    84,  34,  0,   124, 237, 4,   76,  128, 56,  116, 134, 237, 203, 250, 87,  187, 220, 25,  226, 46,  29,  223,
    253, 6,   229, 203, 1,   195, 109, 168, 181, 103, 118, 0,   0,   0,   0,   31,  178, 255, 134, 219, 208, 188,
    84,  22,  19,  21,  157, 203, 180, 90,  205, 127, 154, 21,  21,  144, 1,   234, 73,  181, 22,  83,  183, 138,
    234, 240, 47,  189, 52,  32,  229, 85,  0,   0,   72,  0,   0,   0,   0,   92,  36,  71,  98,  0,   0,   0,
    0,   197, 134, 205, 94,  128, 54,  63,  112, 201, 221, 226, 238, 103, 235, 14,  0,   77,  50,  163, 115, 47,
    0,   0,   0,   0,   0,   0,   207, 71,  62,  1,   125, 247, 235, 0,   0,   0,   0,   0,   150, 0,   0,   90,
    104, 0,   0,   0,   0,   0,   8,   204, 49,  170, 44,  83,  46,  0,
};

static constexpr unsigned char kFrameStart = 0xFE;
static constexpr unsigned char kSystem = 255, kComponent = 3;  // this side

uint32_t GetUavChecksum(const unsigned char* bytes, size_t size, int extra)
{
    uint32_t sum = 0xFFFF;
    const auto add = [&sum](uint32_t byte) {
        uint32_t t = (byte ^ sum) & 0xFF;
        t ^= (t << 4) & 0xFF;
        sum = (sum >> 8) ^ (t << 8) ^ (t << 3) ^ (t >> 4);
    };
    std::for_each(bytes, bytes + size, add);
    if (extra >= 0) add(uint32_t(extra));
    return sum;
}

std::string PackUavFrame(const UavMessage& message, const UavPayload& payload)
{
    if (message.length < 0 || message.length > 255) return "";
    const unsigned char header[] = {kFrameStart, uint8_t(message.length), 0, kSystem, kComponent, uint8_t(message.id)};
    std::string frame(std::begin(header), std::end(header));
    frame.append(payload.bytes, payload.bytes + message.length);
    const uint32_t sum = GetUavChecksum(reinterpret_cast<const unsigned char*>(frame.data()) + 1, frame.size() - 1,
                                        kChecksumExtra[uint8_t(message.id)]);
    frame += char(sum & 0xFF);
    frame += char(sum >> 8);
    return frame;
}

bool ParseUavFrame(const char* frame, int64_t length, UavMessage* message, UavPayload* payload)
{
    const auto* bytes = reinterpret_cast<const unsigned char*>(frame);
    if (!frame || length < 6) {
        LOG_ERROR("m_pMessage is NULL or length < 6");
        return false;
    }
    *message = {bytes[5], bytes[1]};
    if (bytes[0] != kFrameStart) {
        LOG_ERROR("Error UAV Version. UAV_MESSAGE_VERSION != m_stProtocol.nVersion");
        return false;
    }
    if (int64_t(message->FrameSize()) != length) {
        LOG_ERROR("Error UAV Message Length. Payload/Received %d/%lld", message->length,
                  static_cast<long long>(length));
        return false;
    }
    const uint32_t sum = GetUavChecksum(bytes + 1, size_t(length) - 3, kChecksumExtra[message->id]);
    const uint32_t received = bytes[length - 2] | uint32_t(bytes[length - 1]) << 8;
    if (sum != received) {
        LOG_ERROR("Error UAV Message CRC. Gen/Get %d/%d", int(sum), int(received));
        return false;
    }
    std::copy_n(bytes + 6, message->length, payload->bytes);
    return true;
}

bool UavFrameRequest::PackParams(Value& root)
{
    root["params"]["length"] = GetSendDataLen();
    return true;
}

bool UavFrameRequest::ParseResult(const Value& answer)
{
    return answer["result"].asBool();
}

bool UavFrameNotification::ParseResult(const Value& packet)
{
    if (packet["method"].asString() != GetMethod()) return false;
    m_length = packet["params"]["length"].asInt();
    return true;
}

}  // namespace kt::robots
