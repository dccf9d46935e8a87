// Checks that a record which is read and written back unchanged sends what the device had:
//     void GetAndSet(CReqGetUsers& get, CReqSetUsers& set, const FullAnswer& answer)
//     {
//         answer(get);
//         set.in = get.out;
//     }
//     ExpectKept({Kept<WallScene>(), KeptCopy<CopyWallScene, WallScene>(), KeptBy(&GetAndSet),
//                 Kept<DoorCard>({{"Count", "only the device counts"}})});
// Nothing lists what a device has. A record that is filled with samples shows what it writes, the linker shows which
// other members are looked up (--wrap), and a value that changes the record is one that it reads. Then each value is
// changed in turn: another flag or number, texts that are long and in no table, and what the device does not send.
#pragma once

#include <string>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "Utils/HeldRecord.h"
#include "ktprotocolstack/base/Request.h"
#include "tests/Exchange.h"
#include "tests/Json/Parse.h"

// The answer of a device that has these parameters.
class FullAnswer
{
public:
    explicit FullAnswer(const Qorlix::Json::Value& params) : m_params(params) {}
    void operator()(kt::IPDU& request) const;

private:
    const Qorlix::Json::Value& m_params;
};

struct KeptException
{
    const char* member;  // and all below it: "Users.Count", of every element of "Users"
    const char* reason;
};

// What was told is read, copied and written back.
struct GivenBack
{
    Qorlix::Json::Value written;
    std::string record;  // the bytes of what was read
};

struct KeptCase
{
    const char* name;
    const Qorlix::Utils::RecordKind* kind;  // that reads
    void* (*copy)(const void* record);      // null: there is none
    std::vector<KeptException> exceptions;
    const char* sample = nullptr;  // what a device tells, where samples are not enough
    GivenBack (*giveBack)(const KeptCase& row, const Qorlix::Json::Value& told) = nullptr;
    void (*way)() = nullptr;  // from one request to the other
};

void ExpectKept(const std::vector<KeptCase>& rows);

template <class T>
KeptCase Kept(std::vector<KeptException> exceptions = {}, const char* sample = nullptr)
{
    KeptCase row{typeid(T).name(), &Qorlix::Utils::kRecordKind<T>, nullptr, std::move(exceptions), sample};
    if constexpr (std::is_copy_constructible_v<T>)
        row.copy = [](const void* record) -> void* { return new T(*static_cast<const T*>(record)); };
    return row;
}

// Through a copy of the catalogue: KeptCopy<CopyMonitorWall, MonitorWall>().
template <auto copy, class T>
KeptCase KeptCopy(std::vector<KeptException> exceptions = {}, const char* sample = nullptr)
{
    KeptCase row = Kept<T>(std::move(exceptions), sample);
    row.copy = [](const void* record) -> void* {
        T* const fresh = Qorlix::Utils::MakeRecord<T>().release();
        copy(static_cast<const T*>(record), fresh);
        return fresh;
    };
    return row;
}

template <class Get, class Set>
KeptCase KeptBy(void (*way)(Get& get, Set& set, const FullAnswer& answer), std::vector<KeptException> exceptions = {},
                const char* sample = nullptr)
{
    using Out = std::remove_reference_t<decltype(std::declval<Get&>().out)>;
    const auto giveBack = [](const KeptCase& row, const Qorlix::Json::Value& told) {
        Get get;
        Set set;
        reinterpret_cast<void (*)(Get&, Set&, const FullAnswer&)>(row.way)(get, set, FullAnswer(told));
        return GivenBack{Parse(TextOf(set))["params"], {reinterpret_cast<const char*>(&get.out), sizeof(Out)}};
    };
    return {typeid(Set).name(), &Qorlix::Utils::kRecordKind<Out>, nullptr, std::move(exceptions), sample,
            giveBack,           reinterpret_cast<void (*)()>(way)};
}
