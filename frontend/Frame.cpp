#include "frontend/Include/Frame.h"

#include <cstring>

#include "Utils/Log.h"

namespace QX_QORLIX {

namespace {

constexpr int kHeaderSize = 24;
constexpr int kTailSize = 8;

enum FrameType : uint8_t
{
    FRAME_AUDIO = 0xF0,
    FRAME_ASSIST = 0xF1,
    FRAME_J = 0xFB,
    FRAME_P = 0xFC,
    FRAME_I = 0xFD,
    FRAME_B = 0xFE
};

constexpr struct
{
    char letter;
    FrameType type;
} kFrameTypes[] = {{'A', FRAME_AUDIO}, {'B', FRAME_B}, {'I', FRAME_I},
                   {'J', FRAME_J},     {'P', FRAME_P}, {'W', FRAME_ASSIST}};

enum Item : uint8_t
{
    ITEM_RESOLUTION = 0x80,
    ITEM_VIDEO = 0x81,
    ITEM_LARGE_RESOLUTION = 0x82,
    ITEM_AUDIO = 0x83,
    ITEM_VARIABLE = 0x84,
    ITEM_CHECK = 0x88
};

bool IsFrame(const uint8_t* frame)
{
    return memcmp(frame, "KTAV", 4) == 0;
}

// The resolution as two bytes, in units of 8.
bool IsSmall(uint16_t width, uint16_t height)
{
    return width < 2048 && height < 2048 && width % 8 == 0 && height % 8 == 0;
}

}  // namespace

uint32_t KTAVFrame::Crc32(const uint8_t* data, int length)
{
    uint32_t crc = 0xFFFFFFFF;
    for (int i = 0; i < length; ++i) {
        crc ^= data[i];
        for (int bit = 0; bit < 8; ++bit) crc = crc >> 1 ^ (crc & 1 ? 0xEDB88320 : 0);
    }
    return ~crc;
}

uint32_t KTAVFrame::SumBytes(const uint8_t* data, int length)
{
    uint32_t sum = 0;
    for (int i = 0; i < length; ++i) sum += data[i];
    return sum;
}

uint32_t KTAVFrame::SumWords(const uint8_t* data, int length)
{
    uint32_t sum = 0;
    for (int i = 0; i < length; i += 4) {
        uint32_t word = 0;
        memcpy(&word, data + i, length - i < 4 ? length - i : 4);
        sum += word;
    }
    return sum;
}

void KTAVFrameBuilder::SetFrameType(char letter)
{
    m_header.type = 0;
    for (const auto& entry : kFrameTypes) {
        if (entry.letter == letter) m_header.type = entry.type;
    }
}

char KTAVFrameBuilder::GetFrameType() const
{
    for (const auto& entry : kFrameTypes) {
        if (entry.type == m_header.type && entry.type != FRAME_J) return entry.letter;
    }
    return 0;
}

void KTAVFrameBuilder::SetDateTime(time_t time)
{
    tm local{};
    localtime_r(&time, &local);
    const QX_NetTime split{uint32_t(local.tm_year + 1900), uint32_t(local.tm_mon + 1), uint32_t(local.tm_mday),
                           uint32_t(local.tm_hour),        uint32_t(local.tm_min),     uint32_t(local.tm_sec)};
    Qorlix::Utils::PackNetTime(split, &m_header.time);
}

time_t KTAVFrameBuilder::GetDateTime() const
{
    const auto& time = m_header.time;
    return Qorlix::Utils::MakeLocalTimestamp(time.nYear + 2000, time.nMonth, time.nDay, time.nHour, time.nMinute,
                                             time.nSecond);
}

void KTAVFrameBuilder::SetEncodeType(uint8_t type)
{
    (m_header.type == FRAME_AUDIO ? m_audioEncode : m_videoEncode) = type;
}

uint8_t KTAVFrameBuilder::GetEncodeType() const
{
    return m_header.type == FRAME_AUDIO ? m_audioEncode : m_videoEncode;
}

void KTAVFrameBuilder::SetResolution(uint16_t width, uint16_t height)
{
    m_width = width;
    m_height = height;
}

void KTAVFrameBuilder::SetAudioInfo(uint8_t value, uint8_t rateCode)
{
    m_audio = value;
    m_audioRate = rateCode;
}

bool KTAVFrameBuilder::HasVideoItems() const
{
    return m_header.type == FRAME_I || m_header.type == FRAME_J;
}

int KTAVFrameBuilder::ComputeLengths(int payloadLength, int* payloadOffset)
{
    int extension = 8;
    if (HasVideoItems()) extension += 4 + (IsSmall(m_width, m_height) ? 4 : 8);
    if (m_header.type == FRAME_AUDIO) extension += 4;
    m_header.extensionLength = uint8_t(extension);
    m_payloadLength = payloadLength;
    *payloadOffset = kHeaderSize + extension;
    m_header.frameLength = uint32_t(*payloadOffset + payloadLength + kTailSize);
    return int(m_header.frameLength);
}

int KTAVFrameBuilder::WriteHeader(uint8_t* frame)
{
    uint8_t* to = frame;
    const auto put = [&to](const auto& bytes) {
        memcpy(to, &bytes, sizeof bytes);
        to += sizeof bytes;
    };

    m_header.checksum = uint8_t(KTAVFrame::SumBytes(reinterpret_cast<const uint8_t*>(&m_header), kHeaderSize - 1));
    put(m_header);

    if (HasVideoItems()) {
        put((uint8_t[]){ITEM_VIDEO, 0, m_videoEncode, m_rate});
        if (IsSmall(m_width, m_height)) {
            put((uint8_t[]){ITEM_RESOLUTION, m_picture, uint8_t(m_width / 8), uint8_t(m_height / 8)});
        } else {
            put((uint8_t[]){ITEM_LARGE_RESOLUTION, m_picture, 0, 0});
            put(m_width);
            put(m_height);
        }
    }
    if (m_header.type == FRAME_AUDIO) put((uint8_t[]){ITEM_AUDIO, m_audio, m_audioEncode, m_audioRate});

    const uint8_t* const payload = to + 8;
    put(uint8_t{ITEM_CHECK});
    put(KTAVFrame::SumWords(payload, m_payloadLength));
    put((uint8_t[]){0, 0, 0});

    to += m_payloadLength;
    put((char[]){'k', 't', 'a', 'v'});
    put(m_header.frameLength);
    return int(payload - frame);
}

int KTAVFrameBuilder::GetPayloadOffset(int frameLength, int* payloadLength) const
{
    *payloadLength = frameLength;
    if (!IsFrame(reinterpret_cast<const uint8_t*>(m_header.magic))) return 0;
    const int offset = kHeaderSize + m_header.extensionLength;
    *payloadLength -= offset + kTailSize;
    return *payloadLength < 0 ? 0 : offset;
}

int parser_video_info(const uint8_t* frame, int length)
{
    if (!frame || length < kHeaderSize || length < kHeaderSize + frame[22]) return -1;
    if (!IsFrame(frame)) return LOG_FAIL(-1, "parser_video_info not valid ktav tag \n");
    if (frame[4] != FRAME_AUDIO) return LOG_FAIL(-1, "parser_video_info not supported frame type:%d \n", frame[4]);

    const int end = kHeaderSize + frame[22];
    for (int at = kHeaderSize, size; at < end; at += size) {
        switch (frame[at]) {
            case ITEM_RESOLUTION:
            case ITEM_VIDEO:
                size = 4;
                break;
            case ITEM_LARGE_RESOLUTION:
            case ITEM_CHECK:
                size = 8;
                break;
            case ITEM_AUDIO:
                if (at + 4 > length) return LOG_FAIL(-1, "parser_video_info error len:%d\n", length);
                return frame[at + 2];
            case ITEM_VARIABLE:
                if (at + 4 > length) return LOG_FAIL(-1, "parser_video_info error len:%d\n", length);
                size = frame[at + 2] << 8 | frame[at + 3];
                if (size == 0) return -1;
                break;
            default:
                return LOG_FAIL(-1, "parser_video_info error ext_type:0x%x\n", frame[at]);
        }
    }
    return -1;
}

int KTAVFrame::GetAssistSubType(const uint8_t* frame)
{
    if (!frame) return LOG_FAIL(-1, "%s %d param is error!\n", __func__, __LINE__);
    if (!IsFrame(frame))
        return LOG_FAIL(-1, "this is not KTAV frame! hdr: %c, %c, %c, %c\n", frame[0], frame[1], frame[2], frame[3]);
    if (frame[4] != FRAME_ASSIST) return LOG_FAIL(-1, "this is not assist frame!\n");
    return frame[5];
}

}  // namespace QX_QORLIX
