// Configuration tables as arrays of a caller's records: for settings that have no field list. Those that have one use
// List{...}.
#pragma once

#include <map>
#include <string_view>

#include "ktprotocolstack/base/Request.h"

namespace kt {

using ParseTableElement = void (*)(const Value& element, void* record);
using PackTableElement = void (*)(const void* record, Value& element);

// Reads "table" of an answer. It is a list when `isArray` is set and it is nested one deeper than an element,
// `elementDepth`; else it is the one element. `writtenLength` grows by the bytes filled.
bool ParseParamsTable(const char* answer, void* records, int recordsLength, int32_t* writtenLength,
                      ParseTableElement parseElement, int elementSize, int elementDepth, bool isArray, bool clearFirst);

// Writes the records as a list when there are several, or `forceArray` is set. False: the text is too long.
bool PackParamsTable(const void* records, int recordsLength, char* text, int textLength, PackTableElement packElement,
                     int elementSize, int elementDepth, bool isArray, bool forceArray);

struct ConfigNameValues
{
    int32_t nFirst;
    int32_t nSecond;
};
bool BuildConfigNameMap(std::map<std::string_view, ConfigNameValues>* names);

}  // namespace kt
