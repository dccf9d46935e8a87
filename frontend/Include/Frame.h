// "KTAV", the devices' media format: a header, extension items that describe the payload, the payload, a tail.
#pragma once

#include <cstdint>
#include <ctime>
#include <utility>

#include "Utils/Time.h"

namespace QX_QORLIX {

// Wraps a payload in a frame:
//
//     builder.SetFrameType('I');  // first: the other values depend on it
//     …
//     const int size = builder.ComputeLengths(length, &offset);
//     … room for size bytes, the payload at offset …
//     builder.WriteHeader(frame);
class KTAVFrameBuilder
{
public:
    void Init() { *this = KTAVFrameBuilder(); }

    void SetFrameType(char type);  // 'A' audio, 'W' assist, and 'I', 'P', 'B', 'J'
    char GetFrameType() const;     // 0 for 'J' and unknown ones
    void SetSubType(uint8_t type) { m_header.subType = type; }
    uint8_t GetSubType() const { return m_header.subType; }
    void SetChannel(uint8_t channel) { m_header.channel = channel; }
    uint8_t GetChannel() const { return m_header.channel; }
    void SetSequence(uint32_t sequence) { m_header.sequence = sequence; }
    uint32_t GetSequence() const { return m_header.sequence; }
    void SetDateTime(time_t time);
    time_t GetDateTime() const;
    void SetMilliseconds(uint16_t milliseconds) { m_header.milliseconds = milliseconds; }
    uint16_t GetMilliseconds() const { return m_header.milliseconds; }

    void SetEncodeType(uint8_t type);  // of audio or video
    uint8_t GetEncodeType() const;
    void SetPictureByte(uint8_t value) { m_picture = value; }
    uint8_t GetPictureByte() const { return m_picture; }
    void SetResolution(uint16_t width, uint16_t height);
    std::pair<uint16_t, uint16_t> GetResolution() const { return {m_width, m_height}; }
    void SetRate(uint8_t framesPerSecond) { m_rate = framesPerSecond; }
    uint8_t GetRate() const { return m_rate; }
    void SetAudioInfo(uint8_t value, uint8_t rateCode);
    std::pair<uint8_t, uint8_t> GetAudioInfo() const { return {m_audio, m_audioRate}; }

    int ComputeLengths(int payloadLength, int* payloadOffset);  // the frame's length
    int WriteHeader(uint8_t* frame);                            // and the tail; returns the payload's offset
    // Of a frame with this header that has frameLength bytes; 0 when it has no payload.
    int GetPayloadOffset(int frameLength, int* payloadLength) const;

private:
    struct Header
    {
        char magic[4] = {'K', 'T', 'A', 'V'};
        uint8_t type = 0, subType = 0, channel = 0, reserved = 0;
        uint32_t sequence = 0;
        uint32_t frameLength = 0;
        Qorlix::Utils::PackedDateTime time = {};
        uint16_t milliseconds = 0;
        uint8_t extensionLength = 0;
        uint8_t checksum = 0;
    };
    static_assert(sizeof(Header) == 24);

    bool HasVideoItems() const;

    Header m_header;
    uint8_t m_picture = 0, m_videoEncode = 0, m_rate = 0;
    uint8_t m_audio = 0, m_audioEncode = 0, m_audioRate = 0;
    uint16_t m_width = 0, m_height = 0;
    int m_payloadLength = 0;
};

int parser_video_info(const uint8_t* frame, int length);  // the encode type of an audio frame, or -1

namespace KTAVFrame {
int GetAssistSubType(const uint8_t* frame);  // or -1; the frame has at least 6 bytes

// The format's checksums. A header has the sum of its bytes, a payload that of its words.
uint32_t Crc32(const uint8_t* data, int length);  // of IEEE 802.3
uint32_t SumBytes(const uint8_t* data, int length);
// Little-endian words; an incomplete one at the end is filled up with zeros.
uint32_t SumWords(const uint8_t* data, int length);
}  // namespace KTAVFrame

}  // namespace QX_QORLIX
