// Texts of devices do not depend on the locale that the application has set.
#pragma once

#include <locale.h>

namespace Qorlix::Json {

inline locale_t PlainLocale()
{
    static const locale_t plain = newlocale(LC_ALL_MASK, "C", nullptr);
    return plain;
}

}  // namespace Qorlix::Json
