// What analyses of recordings find: the records of events, without a notification around them.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

// `code` is the event's number, changed to 337 for a crossed line with persons. Null: no such event, or no memory.
AnyRecord DecodeResult(int32_t& code, const Value& data, uint8_t action = 0);

}  // namespace kt::smartevents
