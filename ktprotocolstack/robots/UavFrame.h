// Requests, answers and notifications of drones have binary frames behind their text, whose "length" is the size of the
// frames in bytes.
#pragma once

#include <algorithm>
#include <cstring>
#include <string>
#include <string_view>
#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::robots {

inline constexpr int32_t UAV_MESSAGE_VERSION = 0xFE;  // a frame's first byte
inline constexpr int32_t kUavHeaderSize = 6, kUavLongestPayload = 255, kUavChecksumSize = 2;

// For each message id, a further byte that its checksum includes.
inline constexpr uint8_t UAV_CRC_EXTRA[256] = {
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

class CUAVCrc
{
public:
    void Accumulate(unsigned byte);
    void AccumulateExtra(int messageId) { Accumulate(UAV_CRC_EXTRA[uint8_t(messageId)]); }
    int32_t GetValue() const { return int32_t(m_value); }

private:
    uint32_t m_value = 0xFFFF;
};

// The payload of a frame; bytes that the drone did not send are 0. One function gives the offsets for both directions:
//     void Layout(UavPayload& at, NET_UAV_RALLY_POINT& r) { at(0, r.nLatitude)(4, r.nLongitude); }
class UavPayload
{
public:
    explicit UavPayload(bool reads) : reads(reads) {}
    const bool reads;
    bool refused = false;  // set by a record that cannot be sent, or cannot be read
    unsigned char bytes[kUavLongestPayload]{};

    template <class T>
    T Get(size_t offset) const
    {
        T value;
        std::memcpy(&value, bytes + offset, sizeof(T));
        return value;
    }
    template <class T>
    void Put(size_t offset, T value)
    {
        std::memcpy(bytes + offset, &value, sizeof(T));
    }
    // A field that travels as another type than it has in the record.
    template <class Wire, class T>
    UavPayload& As(size_t offset, T& field)
    {
        if (reads)
            field = T(Get<Wire>(offset));
        else
            Put(offset, Wire(field));
        return *this;
    }
    template <class T>
    UavPayload& operator()(size_t offset, T& field)
    {
        return As<T>(offset, field);
    }
    template <class T, size_t N>
    UavPayload& operator()(size_t offset, T (&fields)[N])
    {
        for (size_t i = 0; i < N; ++i) As<T>(offset + i * sizeof(T), fields[i]);
        return *this;
    }
};

struct UavMessage
{
    int id;
    int length;  // of the payload

    size_t FrameSize() const { return kUavHeaderSize + size_t(length) + kUavChecksumSize; }
};

// The header and the checksum of a frame.
struct UAV_PROTOCOL
{
    int32_t nVersion;
    int32_t nLength;  // of the payload
    int32_t nSequence;
    int32_t nSystemID;  // of the sender
    int32_t nComponentID;
    int32_t nMessageID;
    int32_t nCrc;
};

// One frame to send: fill the payload, then Pack.
class CUAVMessagePacker
{
public:
    CUAVMessagePacker(int messageId, int payloadLength);
    UavPayload& GetPayload() { return m_payload; }
    bool Pack();  // false: no frame has such a length, or the payload was refused
    std::string_view GetFrame() const { return {m_frame, m_frameSize}; }  // empty until packed
    const UAV_PROTOCOL& GetProtocol() const { return m_protocol; }

private:
    UAV_PROTOCOL m_protocol;
    UavPayload m_payload{false};
    char m_frame[kUavHeaderSize + kUavLongestPayload + kUavChecksumSize];
    size_t m_frameSize = 0;
};

// One received frame. Its header and payload are valid only after Parse has returned true.
class CUAVMessageParser
{
public:
    CUAVMessageParser(const char* message, int length) : m_message(message), m_length(length) {}
    bool Parse();
    static void Log(const char* text);
    UavPayload& GetPayload() { return m_payload; }
    const UAV_PROTOCOL& GetProtocol() const { return m_protocol; }

private:
    const char* const m_message;
    const int m_length;
    UAV_PROTOCOL m_protocol{};
    UavPayload m_payload{true};
};

template <class T>
std::string PackUavRecord(T record)  // empty: it cannot be sent
{
    CUAVMessagePacker packer(T::kMessage.id, T::kMessage.length);
    Layout(packer.GetPayload(), record);
    packer.Pack();
    return std::string(packer.GetFrame());
}

// A frame for each record. Each point also has the number of points; false when there are none.
template <class T>
bool PackUavFrames(const std::vector<T>& records, std::string* frames)
{
    constexpr bool counted = requires(T point) { point.nPointCount; };
    if ((counted && records.empty()) || records.size() > INT32_MAX / T::kMessage.FrameSize()) return false;
    for (T record : records) {
        if constexpr (counted) record.nPointCount = decltype(record.nPointCount)(records.size());
        const std::string frame = PackUavRecord(record);
        if (frame.empty()) return false;
        *frames += frame;
    }
    return true;
}

// The records of consecutive frames. Each has the index of its frame, also after frames that could not be read.
template <class T>
class UavRecords
{
public:
    std::vector<T> out;
    std::vector<size_t> lacking;  // the indexes in `out` that were not filled

protected:
    // False: a frame is damaged. Also without bytes or memory; nothing changes then.
    bool ParseFrames(const char* data, int length, size_t most = SIZE_MAX, bool endsAtDamage = false)
    {
        if (!data || length < 0) return false;
        const size_t size = T::kMessage.FrameSize(), count = std::min(size_t(length) / size, most);
        bool whole = true;
        const bool sufficed = WithinAllowance([&] {
            Allowance::Draw(count, sizeof(T));
            std::vector<T> records(count);
            std::vector<size_t> gaps;
            for (size_t i = 0; i < count; ++i) {
                const bool passedOver = endsAtDamage && !whole;
                if (passedOver || !ParseFrame(data + i * size, &records[i], &whole)) Append(gaps) = i;
            }
            out.swap(records);
            lacking.swap(gaps);
        });
        return sufficed && whole;
    }

private:
    static bool ParseFrame(const char* frame, T* record, bool* whole)
    {
        CUAVMessageParser parser(frame, int(T::kMessage.FrameSize()));
        if (!parser.Parse()) {
            if constexpr (requires { T::kDamagedText; }) CUAVMessageParser::Log(T::kDamagedText);
            return *whole = false;
        }
        Layout(parser.GetPayload(), *record);
        return !parser.GetPayload().refused;
    }
};

class UavFrameRequest : public IREQ
{
public:
    using IREQ::IREQ;
    const char* GetSendData() const { return m_frames.data(); }  // to be sent behind the text
    int GetSendDataLen() const { return int(m_frames.size()); }

protected:
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& answer) override;

    std::string m_frames;
};

// Sends the frames of `in`; `out` has the records of the answer once ParseAnswerData was given its frames.
template <Literal method, class In, class Out = None, Answer rule = Answer::Result>
class UavRequest : public UavFrameRequest, public UavRecords<Out>
{
public:
    UavRequest() : UavFrameRequest(method.text) {}
    bool ParseAnswerData(const char* data, int length) { return this->ParseFrames(data, length); }

    In in{};

protected:
    bool PackParams(Value& root) override
    {
        if constexpr (std::is_same_v<In, None>) {
            return true;
        } else {
            std::string frames;
            m_frames.clear();
            if (!PackUavFrames(in, &frames)) return false;
            m_frames.swap(frames);
            return UavFrameRequest::PackParams(root);
        }
    }
    bool ParseResult(const Value& answer) override
    {
        return rule == Answer::Any || UavFrameRequest::ParseResult(answer);
    }
};

class UavFrameNotification : public IREQ
{
public:
    using IREQ::IREQ;

protected:
    bool ParseResult(const Value& packet) override;

    int32_t m_length = 0;  // as the text gives it
};

// A strict one refuses bytes of another length than its text gives, and reads nothing behind a damaged frame.
template <Literal method, class Notice, bool strict = false>
class UavNotification : public UavFrameNotification, public UavRecords<Notice>
{
public:
    UavNotification() : UavFrameNotification(method.text) {}
    // The bytes behind the text that Deserialize was given.
    bool ParseNotifyData(const char* data, int length)
    {
        return (!strict || length == m_length) && this->ParseFrames(data, length, SIZE_MAX, strict);
    }
};

}  // namespace kt::robots
