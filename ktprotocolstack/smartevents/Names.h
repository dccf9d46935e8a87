// The enumerations that several services of this folder share.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::smartevents {

inline constexpr const char* kLineDirections[] = {"LeftToRight", "RightToLeft"};
using LineDirection = Named<kLineDirections, 0, NoCase>;

constexpr uint32_t kMostOnHeap = 4096;  // elements of a list that has no other limit

}  // namespace kt::smartevents
