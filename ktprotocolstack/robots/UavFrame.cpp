#include "ktprotocolstack/robots/UavFrame.h"

#include "Utils/Log.h"

namespace kt::robots {

static constexpr int32_t kSystem = 255, kComponent = 3;  // this side

void CUAVCrc::Accumulate(unsigned byte)
{
    uint32_t t = (byte ^ m_value) & 0xFF;
    t ^= (t << 4) & 0xFF;
    m_value = (m_value >> 8) ^ (t << 8) ^ (t << 3) ^ (t >> 4);
}

// Of all that lies between a frame's first byte and its checksum.
static int32_t ChecksumOf(const char* frame, const UAV_PROTOCOL& protocol)
{
    CUAVCrc crc;
    for (int i = 1; i < kUavHeaderSize + protocol.nLength; ++i) crc.Accumulate(uint8_t(frame[i]));
    crc.AccumulateExtra(protocol.nMessageID);
    return crc.GetValue();
}

CUAVMessagePacker::CUAVMessagePacker(int messageId, int payloadLength)
    : m_protocol{UAV_MESSAGE_VERSION, payloadLength, 0, kSystem, kComponent, messageId, 0}
{
}

bool CUAVMessagePacker::Pack()
{
    UAV_PROTOCOL& p = m_protocol;
    m_frameSize = 0;
    if (m_payload.refused || p.nLength < 0 || p.nLength > kUavLongestPayload) return false;
    char* next = m_frame;
    for (const int32_t byte : {p.nVersion, p.nLength, p.nSequence, p.nSystemID, p.nComponentID, p.nMessageID})
        *next++ = char(byte);
    next = std::copy_n(m_payload.bytes, p.nLength, next);
    p.nCrc = ChecksumOf(m_frame, p);
    *next++ = char(p.nCrc & 0xFF);
    *next++ = char(p.nCrc >> 8);
    m_frameSize = size_t(next - m_frame);
    return true;
}

bool CUAVMessageParser::Parse()
{
    if (!m_message || m_length < kUavHeaderSize) return LOG_FAIL(false, "m_pMessage is NULL or length < 6");
    const auto* const bytes = reinterpret_cast<const unsigned char*>(m_message);
    UAV_PROTOCOL& p = m_protocol;
    p = {bytes[0], bytes[1], bytes[2], bytes[3], bytes[4], bytes[5], 0};
    if (p.nVersion != UAV_MESSAGE_VERSION)
        return LOG_FAIL(false, "Error UAV Version. UAV_MESSAGE_VERSION != m_stProtocol.nVersion");
    if (kUavHeaderSize + p.nLength + kUavChecksumSize != m_length)
        return LOG_FAIL(false, "Error UAV Message Length. Payload/Received %d/%d", p.nLength, m_length);
    p.nCrc = bytes[m_length - 2] | bytes[m_length - 1] << 8;
    if (const int32_t sum = ChecksumOf(m_message, p); sum != p.nCrc)
        return LOG_FAIL(false, "Error UAV Message CRC. Gen/Get %d/%d", sum, p.nCrc);
    std::copy_n(bytes + kUavHeaderSize, p.nLength, m_payload.bytes);
    return true;
}

void CUAVMessageParser::Log(const char* text)
{
    LOG_ERROR("%s", text);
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
