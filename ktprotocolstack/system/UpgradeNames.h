// What upgrades of a device and of those behind it have in common.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kUpgradeVendors[] = {"", "General", "KT", "OEM", "QW", "OBRA"};
using UpgradeVendor = Named<kUpgradeVendors>;
inline constexpr const char* kUpgradeStandards[] = {"", "P", "N", "PN", "NP", "S"};
using UpgradeStandard = Named<kUpgradeStandards>;
inline constexpr const char* kUpgradeChips[] = {"", "Main", "Sub", "Geography", "ExtendTank-N", "ExternDevice"};
using UpgradeChip = Named<kUpgradeChips>;

}  // namespace kt::system
