// What a device does when an event happens, as its events and settings describe it.
#pragma once

#include "Json/Value.h"
#include "api/QorlixEvents.h"

namespace Qorlix::Utils {

// Switches that the device leaves out keep their value.
void ParseEventHandler(const Json::Value& handler, QX_EventHandlerInfo* record);

}  // namespace Qorlix::Utils
