// "KTAV", the devices' media format: a header, extension items that tell about the payload, the payload, a tail.
#pragma once

#include <cstdint>
#include <ctime>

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
    void SetChannel(uint8_t channel) { m_header.channel = channel; }
    void SetSequence(uint32_t sequence) { m_header.sequence = sequence; }
    void SetDateTime(time_t time);
    time_t GetDateTime() const;
    void SetMilliseconds(uint16_t milliseconds) { m_header.milliseconds = milliseconds; }

    void SetEncodeType(uint8_t type);  // of audio or video
    void SetPictureByte(uint8_t value) { m_picture = value; }
    void SetResolution(uint16_t width, uint16_t height);
    void SetRate(uint8_t framesPerSecond) { m_rate = framesPerSecond; }
    void SetAudioInfo(uint8_t value, uint8_t rateCode);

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
}

}  // namespace QX_QORLIX
