// Events: one row has all that the library knows about one. Its decoding, its record's size and release and the test
// for a known event come from that row:
//   constexpr EventRow kRows[] = {
//       EventOf<DuressInfo>("Duress"),
//       Event<&ParseCutLineInfo>(0x320B),
//       Event<>("VideoLoss"),
//   };
// A list reads the event's "Data": the record's Fields, or void ParseCutLineInfo(Io& io, QX_CutLineInfo& record).
// Before that, the family's Item has filled the members that all events share.
//
// A family of events has a class Item, which holds the event being read, with the member `data` and
//   template <class Record> void Fill(Record& record) const;
// which fills the bases that a record derives from. With
//   static constexpr uint32_t NumberOf(const char* name);
// the family's events are found by number, and a row whose name has none does not compile. Records of the C interface
// have no bases: their Item also has
//   template <class Record> static constexpr unsigned SharedOf();
// and each row names those members, so that a misspelt one does not compile. The family calls EventRowOf<Item> its
// EventRow.
#pragma once

#include <algorithm>
#include <cstdint>
#include <cstring>
#include <initializer_list>
#include <memory>
#include <new>
#include <span>
#include <string_view>
#include <type_traits>
#include <unordered_map>

#include "Json/Fields.h"
#include "Utils/EventNames.h"
#include "Utils/NameTables.h"
#include "Utils/Record.h"
#include "Utils/Text.h"

namespace Qorlix::Utils {

// Deletes a record of any type, with all that it owns.
struct ReleaseRecord
{
    void operator()(void* record) const { release(record); }

    void (*release)(void* record) = nullptr;
    uint32_t nSize = 0;
};
using AnyRecord = std::unique_ptr<void, ReleaseRecord>;

template <class Record>
void DeleteRecord(void* record)
{
    delete static_cast<Record*>(record);
}
template <class Record>
AnyRecord MakeAnyRecord()  // its size is taken from the packet's allowance of memory
{
    Json::Allowance::Draw(1, sizeof(Record));
    return {MakeRecord<Record>().release(), {&DeleteRecord<Record>, sizeof(Record)}};
}

template <class Item>
struct EventRowOf
{
    const char* szName;    // null: known by its number
    uint32_t nNumber;      // 0: known by its name
    uint32_t nRecordSize;  // 0: the event has no record
    AnyRecord (*read)(const Item& item);

    // Null: the event is to be dropped, or there is no memory for it.
    AnyRecord Decode(const Item& item) const
    {
        AnyRecord record;
        WithinAllowance([&] { record = read(item); });
        return record;
    }
};

template <class Record>
Record RecordOfList(void (*list)(Json::Io&, Record&));

template <class Item, auto list, auto step>
AnyRecord DecodeEvent(const Item& item)
{
    using Record = decltype(RecordOfList(list));
    AnyRecord made = MakeAnyRecord<Record>();
    Record& record = *static_cast<Record*>(made.get());
    item.Fill(record);
    Json::Io io = Json::Io::Reader(item.data);
    list(io, record);
    if constexpr (step != nullptr) {
        if constexpr (std::is_void_v<decltype(step(item, record))>)
            step(item, record);
        else if (!step(item, record))
            made.reset();
    }
    return made;
}

// Never defined: an invalid row does not compile, and the compiler's message has one of these names.
void TheRecordHasOtherSharedMembers();
void TheNameIsMissingInEventNameTables();

// `step` reads what the list cannot see: void TakeState(const Item& item, Record& record). If it returns bool, false
// drops the event.
template <auto list = nullptr, auto step = nullptr>
struct Event
{
    constexpr Event() = default;  // for callers that know the row itself
    constexpr explicit Event(const char* name, unsigned shared = 0) : szName(name), nShared(shared) {}
    constexpr explicit Event(uint32_t number, unsigned shared = 0) : nNumber(number), nShared(shared) {}

    template <class Item>
    constexpr operator EventRowOf<Item>() const
    {
        if constexpr (std::is_null_pointer_v<decltype(list)>) {
            return {szName, Number<Item>(), 0, nullptr};
        } else {
            using Record = decltype(RecordOfList(list));
            if constexpr (requires { Item::template SharedOf<Record>(); }) {
                if (Item::template SharedOf<Record>() != nShared) TheRecordHasOtherSharedMembers();
            }
            return {szName, Number<Item>(), sizeof(Record), &DecodeEvent<Item, list, step>};
        }
    }
    template <class Item>
    constexpr uint32_t Number() const
    {
        if constexpr (requires { Item::NumberOf(szName); }) {
            const uint32_t named = szName ? Item::NumberOf(szName) : nNumber;
            if (szName && !named) TheNameIsMissingInEventNameTables();
            return named;
        }
        return nNumber;
    }

    const char* szName = nullptr;
    uint32_t nNumber = 0;
    unsigned nShared = 0;
};

template <class Record>
struct Only  // converts to the record itself, and to none of its bases
{
    template <class T>
        requires std::is_same_v<T, Record>
    operator T&() const;
};
template <class Record>
void ReadFields(Json::Io& io, Record& record)
{
    static_assert(
        requires(const Only<Record>& only) { Fields(io, only); },
        "The record has no list of its own. If it needs none, its row is a PlainEventOf.");
    Fields(io, record);
}
template <class Record>
void ReadBases(Json::Io& io, Record& record)
{
    if constexpr (requires { Fields(io, record); }) Fields(io, record);
}

template <class Record, auto step = nullptr>
using EventOf = Event<&ReadFields<Record>, step>;
template <class Record, auto step = nullptr>
using PlainEventOf = Event<&ReadBases<Record>, step>;  // its record has nothing of its own to read

// The number of a detection method; -1: not known.
struct SenseMethod
{
    int32_t& emMethod;
};
inline void Convert(Json::Io& at, const SenseMethod& sense)
{
    if (at.reads) GetSensorTypeIndex(at.In().asCString(), &sense.emMethod);
}

// Finds rows. Made from those of each file, which must outlive it; of two rows for one event the first is used.
template <class Item>
class EventTable
{
public:
    using Row = EventRowOf<Item>;

    EventTable(std::initializer_list<std::span<const Row>> files)
    {
        for (const std::span<const Row> rows : files) {
            for (const Row& row : rows) {
                if (row.szName)
                    m_named.emplace(row.szName, &row);
                else
                    m_numbered.emplace(row.nNumber, &row);
            }
        }
        const CEventNameRegistry& names = *CEventNameRegistry::Instance();
        for (const auto& [number, row] : m_numbered) {
            const char* name = names.FindAlarmName(int(number));
            if (name && names.GetAlarmCode(name) == int(number)) m_named.emplace(name, row);
        }
    }

    const Row* Find(const char* name) const  // letter case matters only for rows with a number
    {
        if (!name) return nullptr;
        const auto found = m_named.find(name);
        if (found != m_named.end() && (found->second->szName || found->first == name)) return found->second;
        return Find(uint32_t(CEventNameRegistry::Instance()->GetAlarmCode(name)));  // some have two names
    }
    const Row* Find(uint32_t number) const
    {
        const auto found = m_numbered.find(number);
        return found == m_numbered.end() ? nullptr : found->second;
    }

private:
    struct Hash
    {
        size_t operator()(std::string_view name) const  // only of the first and last eight letters
        {
            constexpr uint64_t kSmall = 0x2020202020202020;
            uint64_t first = 0, last = 0;
            memcpy(&first, name.data(), std::min<size_t>(name.size(), 8));
            if (name.size() > 8) memcpy(&last, name.data() + name.size() - 8, 8);
            const uint64_t mixed = ((first | kSmall) * 31 + (last | kSmall)) * 0x9E3779B97F4A7C15;
            return mixed ^ mixed >> 32;
        }
    };
    struct Equal
    {
        bool operator()(std::string_view a, std::string_view b) const
        {
            return a.size() == b.size() && (a == b || CompareStringNoCaseN(a.data(), b.data(), int(a.size())) == 0);
        }
    };

    std::unordered_map<std::string_view, const Row*, Hash, Equal> m_named;
    std::unordered_map<uint32_t, const Row*> m_numbered;
};

}  // namespace Qorlix::Utils
