// Redundant power supplies: which are on.
#pragma once

#include "api/QorlixControl.h"
#include "ktprotocolstack/base/Request.h"

bool Fields(Qorlix::Json::Io& io, QX_RedundantPowerState& power);  // false: the answer has no list of states

namespace kt::settings {

inline constexpr auto ParseRedundantPowerState = &ParseRecord<QX_RedundantPowerState>;

}  // namespace kt::settings
