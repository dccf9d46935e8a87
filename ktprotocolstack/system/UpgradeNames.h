// What upgrades of a device and of those behind it have in common.
#pragma once

namespace kt::system {

inline constexpr const char* kUpgradeVendors[] = {"", "General", "KT", "OEM", "QW", "OBRA"};
inline constexpr const char* kUpgradeStandards[] = {"", "P", "N", "PN", "NP", "S"};
inline constexpr const char* kUpgradeChips[] = {"", "Main", "Sub", "Geography", "ExtendTank-N", "ExternDevice"};

}  // namespace kt::system
