// The enumerations that several services share, of this folder and of those that use it.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

inline constexpr const char* kTargetModes[] = {"Sync", "Turn", "Cycle"};
using TargetMode = Named<kTargetModes>;

inline constexpr const char* kRemoteDeviceHints[] = {"Normal", "Alarm"};
using RemoteDeviceHint = Named<kRemoteDeviceHints, 0, ElseFirst>;

inline constexpr const char* kVideoInputServiceTypes[] = {"", "TCP", "UDP", "MCAST", "AUTO"};
using VideoInputServiceType = Named<kVideoInputServiceTypes>;

inline constexpr const char* kMediaEncryptAlgorithms[] = {"", "AES256-OFB", "SM4-OFB"};
using MediaEncryptAlgorithm = Named<kMediaEncryptAlgorithms>;

}  // namespace kt::storage
