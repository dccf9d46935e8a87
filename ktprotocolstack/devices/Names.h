// The enumerations that several services of this folder share.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

inline constexpr const char* kMobileRssiInterfaces[] = {"", "3G", "3G1", "3G2", "3G3"};
using MobileRssiInterface = Named<kMobileRssiInterfaces>;

inline constexpr const char* kDuplexSettings[] = {"", "Auto", "HalfDuplex", "FullDuplex"};
using DuplexSetting = Named<kDuplexSettings>;

inline constexpr const char* kWorkingStates[] = {"", "Normal", "Abnormal"};
using WorkingState = Named<kWorkingStates>;

}  // namespace kt::devices
