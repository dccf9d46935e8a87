#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

// Names for devices that must hear one of them: a number outside the table is written as its first name.
struct NamesOrFirst : Names
{
    using Names::Names;
};
inline void Convert(Io& at, const NamesOrFirst& names)
{
    const int64_t value = names.field.Get();
    if (at.reads || (value >= 0 && value < int64_t(names.size)))
        Convert(at, static_cast<const Names&>(names));
    else
        at.Out() = names.names[0];
}

}  // namespace kt
