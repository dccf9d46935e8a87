// A text as a template argument: Request<"magicBox.getDeviceClass">.
#pragma once

#include <algorithm>
#include <cstddef>

namespace Qorlix::Utils {

template <size_t N>
struct Literal
{
    char text[N];

    constexpr Literal(const char (&source)[N]) { std::copy_n(source, N, text); }
};

}  // namespace Qorlix::Utils
