// An event that an answer tells of by itself, without the notification that events usually come in.
#pragma once

#include "Utils/EventRow.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::servers {

AnyRecord DecodeSingleEvent(const Value& event);  // that of its "Code"; null: not known

}  // namespace kt::servers
