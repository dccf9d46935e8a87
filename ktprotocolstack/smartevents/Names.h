// The enumerations that several services of this folder share.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::smartevents {

inline constexpr const char* kLineDirections[] = {"LeftToRight", "RightToLeft"};
using LineDirection = Named<kLineDirections, 0, NoCase>;

}  // namespace kt::smartevents
