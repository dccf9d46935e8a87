// The enumerations that several services of this folder share.
#pragma once

#include <string>

#include "ktprotocolstack/base/Names.h"

namespace kt::split {

inline constexpr const char* kPushStreams[] = {"Auto", "HIKVISION", "PS", "TS", "SVAC"};
using PushStream = Named<kPushStreams>;

using SplitTourStatus = TourState;
inline int32_t ConvertStringToTourStatus(const std::string& text)  // 0: unknown
{
    return SplitTourStatus::FromName(text);
}

}  // namespace kt::split
