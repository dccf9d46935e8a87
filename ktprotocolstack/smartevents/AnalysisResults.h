// What analyses find in recordings and pictures: the records of events, without a notification around them.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

constexpr uint32_t kCrossLineWithPersons = 2000;  // DEV_EVENT_CROSSLINE_EX_INFO

// The record is that of the event of the same name. `type` becomes the number that results have for it: its place in
// kResultTypes, or the one above; 0: unknown. Null: no record, or no memory.
AnyRecord DecodeResult(const Value& event, uint32_t& type, uint32_t binaryLength = 0);

}  // namespace kt::smartevents
