// What alarm panels call the ways in which they are armed. "T" and "t" are two of them.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

inline constexpr const char* kArmModes[] = {"", "T", "p1", "p2", "P", "t", "D"};
using AlarmRegionArmMode = Named<kArmModes>;
inline constexpr const char* kArmProfiles[] = {"",     "Outdoor", "AtHome", "Whole",   "RightNow",
                                               "Auto", "Force",   "Custom", "Sleeping"};
using ArmProfile = Named<kArmProfiles>;

}  // namespace kt
