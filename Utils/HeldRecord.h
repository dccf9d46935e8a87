// The record of a request. There are some 2,000 request classes: what they share is compiled once, and each adds
// little more than the name of its record.
#pragma once

#include <type_traits>

#include "Json/Fields.h"
#include "Utils/Record.h"

namespace Qorlix::Utils {

struct RecordKind
{
    size_t size;
    bool callers;
    void* (*make)();
    void (*release)(void* record);
    RecordList convert = nullptr;                  // false: the record refuses; null for None
    void (*move)(void* from, void* to) = nullptr;  // null: by its bytes
};

template <class T>
constexpr RecordKind MakeRecordKind()
{
    RecordKind kind{sizeof(T), CallersRecord<T>,
                    []() -> void* {
                        T* const record = new T();
                        InitRecord(*record);
                        return record;
                    },
                    [](void* record) { delete static_cast<T*>(record); }};
    if constexpr (!std::is_same_v<T, None>)
        kind.convert = [](Json::Io& at, void* record) {
            BeginAnew(at, *static_cast<T*>(record));
            return Json::Converts(at, *static_cast<T*>(record));
        };
    if constexpr (!std::is_trivially_copyable_v<T>)
        kind.move = [](void* from, void* to) { *static_cast<T*>(to) = static_cast<T&&>(*static_cast<T*>(from)); };
    return kind;
}
template <class T>
inline constexpr RecordKind kRecordKind = MakeRecordKind<T>();

class HeldRecord
{
public:
    enum class Start
    {
        Fresh,
        AsItStands,  // a record that owns memory is read in place: its list must leave it unchanged when it refuses
    };

    explicit HeldRecord(const RecordKind& kind) : m_kind(kind), m_record(kind.make()) {}
    ~HeldRecord() { m_kind.release(m_record); }
    HeldRecord(const HeldRecord&) = delete;
    HeldRecord& operator=(const HeldRecord&) = delete;

    template <class T>
    T& As() const
    {
        return *static_cast<T*>(m_record);
    }
    bool HasMembers() const { return m_kind.convert != nullptr; }
    // "params", which is no member when the record writes nothing. False: the record's list refuses.
    bool Write(Json::Value& root) const { return !HasMembers() || Json::Io::Writer(root).Accepts("params", *this); }
    // All or nothing. False: no memory, or the list refuses; with `evenRefused` what that has read is kept anyway.
    bool Read(const Json::Value& source, Start start, bool evenRefused = false) const;
    void Clear() const;  // a caller's record is read from null instead, and so keeps its arrays

    friend bool Convert(Json::Io& at, const HeldRecord& held) { return held.m_kind.convert(at, held.m_record); }

private:
    void Take(const HeldRecord& other) const;

    const RecordKind& m_kind;
    void* const m_record;
};

}  // namespace Qorlix::Utils
