// What a device is told about a patrol.
#pragma once

#include "api/QorlixControl.h"
#include "ktprotocolstack/base/Request.h"

void Fields(Qorlix::Json::Io& io, QX_PatrolStatusParam& patrol);  // only written

namespace kt::settings {

inline bool PackPatrolStatusNotify(const QX_PatrolStatusParam* in, Value& params)
{
    return Write(params, *in), true;
}

}  // namespace kt::settings
