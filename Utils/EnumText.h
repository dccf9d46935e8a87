// Texts and numbers of a device as positions in a table, and back. Tables are constexpr arrays:
//   constexpr const char* kStates[] = {"", "on", "off"};
//   record.emState = ConvertStringToEnum(value["State"], kStates);
// Texts are compared exactly; the first equal entry is used.
#pragma once

#include <span>
#include <string>

#include "Json/Value.h"

namespace Qorlix::Utils {

// Not in the table: 0, or the size of the table. Numbers have no text.
int ConvertStringToEnum(const Json::Value& value, std::span<const char* const> names, bool notFoundAsZero = true);
int ConvertJsonToEnumOrDefault(const Json::Value& value, std::span<const char* const> names, int otherwise);
int ConvertNumberToEnum(const Json::Value& value, std::span<const int> numbers, bool notFoundAsZero = true);

// Empty outside the table, and for 0 when zeroAsEmpty is set.
std::string ConvertEnumToString(int position, std::span<const char* const> names, bool zeroAsEmpty = false);

// A list of texts as the bits of their positions. With allBits an unknown text gives a bit too: 0, or the size of the
// table. Without it, and with notFoundAsZero, the first text after the table's "" is bit 0.
int32_t GetJsonEnumMask(const Json::Value& list, std::span<const char* const> names, bool notFoundAsZero, bool allBits);

// Only a JSON integer is accepted, not a real, text or boolean.
int GetJsonIntInRange(const Json::Value& value, int minimum, int maximum, int otherwise);

}  // namespace Qorlix::Utils
