// The record of a request. There are some 2,000 request classes: what they share is compiled once, and each adds
// little more than the name of its record.
#pragma once

#include <type_traits>

#include "Json/Fields.h"
#include "Utils/Record.h"

namespace Qorlix::Utils {

struct RecordKind
{
    void* (*make)();
    void (*release)(void* record);
    bool (*convert)(Json::Io& at, void* record);  // false: the record refuses; null for None
};

template <class T>
constexpr RecordKind MakeRecordKind()
{
    RecordKind kind{[]() -> void* {
                        T* const record = new T();
                        InitRecord(*record);
                        return record;
                    },
                    [](void* record) { delete static_cast<T*>(record); }, nullptr};
    if constexpr (!std::is_same_v<T, None>) {
        kind.convert = [](Json::Io& at, void* record) {
            T& typed = *static_cast<T*>(record);
            if constexpr (std::is_void_v<decltype(Convert(at, typed))>)
                return Convert(at, typed), true;
            else
                return bool(Convert(at, typed));
        };
    }
    return kind;
}
template <class T>
inline constexpr RecordKind kRecordKind = MakeRecordKind<T>();

class HeldRecord
{
public:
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
    bool Read(const Json::Value& answer) const
    {
        return !HasMembers() || Json::Io::Reader(answer).Accepts("params", *this);
    }
    friend bool Convert(Json::Io& at, const HeldRecord& held) { return held.m_kind.convert(at, held.m_record); }

private:
    const RecordKind& m_kind;
    void* const m_record;
};

}  // namespace Qorlix::Utils
