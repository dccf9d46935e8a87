// The enumerations that several services of this folder share.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::events {

inline constexpr const char* kPlugActions[] = {"", "Add", "Remove"};
using PlugAction = Named<kPlugActions>;

}  // namespace kt::events
