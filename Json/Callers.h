// What a record has of the caller's, that is, of the application's: buffers, other records, and the room in them.
#pragma once

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <cstring>
#include <memory>
#include <span>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

namespace Qorlix::Json {

// A record that points to buffers or records of the caller's names these members, and those with their room:
//     static constexpr auto Callers() { return std::tuple{&Wall::pstuWindows, &Wall::nMaxWindows, &Wall::pszMemo}; }
// So does one that holds such a record.
template <class T>
concept NamesCallers = requires { T::Callers(); };

template <class T, class Do>
void ForEachCallers(Do work)
{
    std::apply([&](auto... members) { (work(members), ...); }, T::Callers());
}

// A copy of a member, if it can have one.
template <class T>
struct CopyOf
{
    explicit CopyOf(const T& member)
    {
        if constexpr (std::is_trivially_copyable_v<T>) std::memcpy(&value, &member, sizeof value);
    }
    std::conditional_t<std::is_trivially_copyable_v<T>, T, char> value{};
};

// What the application lends a record now: its blocks, and numbers such as their room.
template <class T>
auto LentTo(const T& record)
{
    return std::apply([&](auto... members) { return std::tuple(CopyOf(record.*members)...); }, T::Callers());
}

// Lends a record that is read again as much as was lent when it was read: blocks of its own, of the same size.
template <class T>
class Lender
{
public:
    using Lent = decltype(LentTo(std::declval<const T&>()));
    static constexpr size_t kMembers = std::tuple_size_v<Lent>;

    Lender(T& fresh, const Lent& then) : m_fresh(fresh), m_then(then) {}

    // But a block that the application has taken back since is null here too: that empties no list. Where there are
    // several, the record's list asks Io::IsTakenBack.
    void LendAsThen(const T& now)
    {
        ForEach([&]<size_t i>() { AsThen<i>(now.*Member<i>()); });
    }
    // Blocks that the application has lent since are blank, so that only what it has put there differs. Lists in such a
    // block were not read: they replace the others.
    void LendSince(const T& now)
    {
        ForEach([&]<size_t i>() { Since<i>(now.*Member<i>()); });
    }
    std::vector<std::shared_ptr<void>> blocks;

private:
    template <class Do>
    static void ForEach(Do work)
    {
        [&]<size_t... i>(std::index_sequence<i...>) {
            (work.template operator()<i>(), ...);
        }(std::make_index_sequence<kMembers>());
    }
    template <size_t i>
    static constexpr auto Member()
    {
        return std::get<i>(T::Callers());
    }
    template <size_t i>
    using TypeOf = std::remove_cvref_t<decltype(std::declval<T&>().*Member<i>())>;
    template <size_t i>
    using Element = std::remove_all_extents_t<TypeOf<i>>;
    template <size_t i>
    static constexpr bool IsRoom()  // of the blocks before it
    {
        if constexpr (i < kMembers)
            return std::is_integral_v<Element<i>>;
        else
            return false;
    }

    template <class M>
    static auto All(M& member)
    {
        if constexpr (std::is_array_v<M>)
            return std::span(member);
        else
            return std::span(&member, 1);
    }

    template <size_t i, class M>
    void AsThen(const M& now)
    {
        auto& then = std::get<i>(m_then).value;
        if constexpr (std::is_pointer_v<Element<i>>) {
            for (size_t k = 0; k < All(then).size(); ++k) {
                size_t size = 1;
                if constexpr (IsRoom<i + 1>())
                    size = size_t(std::max<int64_t>(All(std::get<i + 1>(m_then).value)[k], 1));
                if (All(then)[k] && (std::is_array_v<M> || All(now)[k])) Lend(All(m_fresh.*Member<i>())[k], size);
            }
        } else if constexpr (std::is_trivially_copyable_v<TypeOf<i>> && !NamesCallers<TypeOf<i>>) {
            std::memcpy(&(m_fresh.*Member<i>()), &then, sizeof then);
        }
    }
    template <size_t i, class M>
    void Since(const M& now)
    {
        if constexpr (std::is_pointer_v<M> && !(IsRoom<i + 1>() && std::is_class_v<std::remove_pointer_t<M>>))
            if (now && !std::get<i>(m_then).value) Lend(m_fresh.*Member<i>(), 1);
    }
    template <class Block>
    void Lend(Block*& pointer, size_t size)
    {
        if constexpr (!std::is_const_v<Block> && !std::is_void_v<Block>) {
            const std::shared_ptr<Block[]> block = std::make_shared<Block[]>(size);
            blocks.push_back(block);
            pointer = block.get();
        }
    }

    T& m_fresh;
    const Lent& m_then;
};

}  // namespace Qorlix::Json
