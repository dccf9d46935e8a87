// Drones are spoken to in binary frames of their own. They follow the text of a request, an answer or a notification,
// whose "length" tells how many bytes there are.
#pragma once

#include <cstring>
#include <string>
#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::robots {

// The payload of a frame; bytes that the drone did not send are 0. A record tells its places once, for both directions:
//     void Layout(UavPayload& at, NET_UAV_RALLY_POINT& r) { at(0, r.nLatitude)(4, r.nLongitude); }
class UavPayload
{
public:
    explicit UavPayload(bool reads) : reads(reads) {}
    const bool reads;
    bool refused = false;  // set by a record that cannot be sent, or makes nothing of what came
    unsigned char bytes[255]{};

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

    size_t FrameSize() const { return size_t(length) + 8; }
};

uint32_t GetUavChecksum(const unsigned char* bytes, size_t size, int extra = -1);
std::string PackUavFrame(const UavMessage& message, const UavPayload& payload);  // empty: the length is not possible
bool ParseUavFrame(const char* frame, int64_t length, UavMessage* message, UavPayload* payload);

template <class T>
std::string PackUavRecord(const T& record)
{
    UavPayload payload(false);
    Layout(payload, const_cast<T&>(record));
    return payload.refused ? "" : PackUavFrame(T::kMessage, payload);
}

// Leaves out what is damaged or tells nothing; false when there was such a frame.
template <class T>
bool ParseUavRecords(const char* data, int length, std::vector<T>* records)
{
    records->clear();
    if (!data || length < 0) return false;
    const size_t size = T::kMessage.FrameSize();
    bool good = true;
    for (size_t at = 0; at + size <= size_t(length); at += size) {
        UavMessage message;
        UavPayload payload(true);
        T record{};
        if (ParseUavFrame(data + at, int64_t(size), &message, &payload)) {
            Layout(payload, record);
            if (!payload.refused) {
                records->push_back(record);
                continue;
            }
        }
        good = false;
    }
    return good;
}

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

// Sends a frame for each record in `in`; `out` has those of the answer once ParseAnswerData was given its frames.
template <Literal method, class In, class Out = None, Answer rule = Answer::Result>
class UavRequest : public UavFrameRequest
{
public:
    UavRequest() : UavFrameRequest(method.text) {}
    bool ParseAnswerData(const char* data, int length) { return ParseUavRecords(data, length, &out); }

    std::vector<In> in;
    std::vector<Out> out;

protected:
    bool PackParams(Value& root) override
    {
        if constexpr (std::is_same_v<In, None>) {
            return true;
        } else {
            constexpr bool counted = requires(In item)
            {
                item.nPointCount;
            };
            if (counted && in.empty()) return false;
            if (in.size() > INT32_MAX / In::kMessage.FrameSize()) return false;
            m_frames.clear();
            for (In item : in) {
                if constexpr (counted) item.nPointCount = decltype(item.nPointCount)(in.size());
                const std::string frame = PackUavRecord(item);
                if (frame.empty()) return false;
                m_frames += frame;
            }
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

    int32_t m_length = 0;  // as the text announces it
};

template <Literal method, class Notice, bool exact = false>
class UavNotification : public UavFrameNotification
{
public:
    UavNotification() : UavFrameNotification(method.text) {}
    // The bytes behind the text that Deserialize was given; `exact`: as many as it announced.
    bool ParseNotifyData(const char* data, int length)
    {
        return (!exact || length == m_length) && ParseUavRecords(data, length, &out);
    }

    std::vector<Notice> out;
};

}  // namespace kt::robots
