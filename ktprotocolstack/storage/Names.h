// The enumerations that several services of this folder share.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

inline constexpr const char* kTargetModes[] = {"Sync", "Turn", "Cycle"};
using TargetMode = Named<kTargetModes>;

}  // namespace kt::storage
