// The enumerations that several services of this folder share.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::split {

inline constexpr const char* kPushStreams[] = {"Auto", "HIKVISION", "PS", "TS", "SVAC"};
using PushStream = Named<kPushStreams>;

}  // namespace kt::split
