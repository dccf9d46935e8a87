// The request classes of the catalogue, as the files that list_classes.py writes offer them.
#pragma once

#include <initializer_list>
#include <type_traits>
#include <vector>

#include "ktprotocolstack/base/Request.h"

using Words = std::vector<const char*>;

// What a class may be waiting for: the texts and the operation codes of its file, and the texts of its domain.
struct Surroundings
{
    Words texts;
    std::vector<uint32_t> codes;
    const Words& domain;
};

using MakeRequest = kt::IPDU* (*)(int kind);
void AddClass(const char* name, MakeRequest make, std::initializer_list<const char*> texts, const Surroundings& file);

// For a class that is told at its making which of its kinds it is.
struct AnyKind
{
    template <class T, class = std::enable_if_t<std::is_enum_v<T> || std::is_same_v<T, int>>>
    operator T() const
    {
        return T(number);
    }
    int number;
};

template <class R>
kt::IPDU* Make([[maybe_unused]] int kind)
{
    if constexpr (std::is_constructible_v<R, AnyKind>)
        return new R(AnyKind{kind});
    else if constexpr (std::is_default_constructible_v<R>)
        return new R;
    else
        return new R("service.method");
}

template <class R>
void Offer(const char* name, std::initializer_list<const char*> texts, const Surroundings& file)
{
    // What cannot be made is the base of others.
    if constexpr (std::is_base_of_v<kt::IPDU, R>) {
        if constexpr (std::is_default_constructible_v<R> || std::is_constructible_v<R, AnyKind> ||
                      std::is_constructible_v<R, const char*>)
            AddClass(name, &Make<R>, texts, file);
    }
}
