// Why a device refused: its own error numbers, as the library's codes.
#pragma once

#include <cstdint>

#include "Json/Value.h"

namespace Qorlix::Utils {

// In lists with one code per record, device code 0 means success: `keepZero` leaves it 0.
bool LookupDeviceErrorCode(uint32_t deviceCode, int32_t* libraryCode, int keepZero);

// The code for a whole answer whose "result" is false.
int32_t TranslateAnswerError(const Json::Value& answer);
int32_t ParseAnswerError(const Json::Value& answer);  // the same, and the device's own code goes to the log

}  // namespace Qorlix::Utils
