// What a device is told about a patrol.
#pragma once

#include "api/QorlixControl.h"
#include "ktprotocolstack/base/Request.h"

void Fields(Qorlix::Json::Io& io, QX_PatrolStatusParam& patrol);  // only written

namespace kt::settings {

inline constexpr auto PackPatrolStatusNotify = &PackRecord<QX_PatrolStatusParam>;

}  // namespace kt::settings
