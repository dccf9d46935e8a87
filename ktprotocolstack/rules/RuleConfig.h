// Writes what an analysis rule is set to: its record as the rule's "Config".
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::rules {

// `record` is the record named after the rule type: CrossLineDetectionRuleConfig for "CrossLineDetection". Without one,
// or for a type that has none, nothing is written.
void WriteRuleConfig(Value& config, uint32_t ruleType, const void* record);

}  // namespace kt::rules
