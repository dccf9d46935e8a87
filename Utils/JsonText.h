// Texts and binary data between JSON members and the fixed fields of records:
//   GetJsonString(value["Name"], record.szName);
//   SetJsonString(value["Name"], record.szName);
#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <type_traits>

#include "Json/Value.h"

namespace Qorlix::Utils {

// Clears the whole field first. Only a JSON string is accepted: anything else, a missing member too, gives false.
bool GetJsonString(const Json::Value& value, char* buf, int bufLen);

// The field keeps its text when the member is missing or null.
void GetJsonStringIfPresent(const Json::Value& value, char* buf, int bufLen);

template <size_t N>
bool GetJsonString(const Json::Value& value, char (&field)[N])
{
    return GetJsonString(value, field, N);
}

template <size_t N>
void GetJsonStringIfPresent(const Json::Value& value, char (&field)[N])
{
    GetJsonStringIfPresent(value, field, N);
}

// Reads no further than bufLen. A null text gives false and leaves the value as it was.
bool SetJsonStringSized(Json::Value& value, const char* buf, size_t bufLen);

// A field is read no further than its size, a pointer up to its terminating 0.
template <class Text>
bool SetJsonString(Json::Value& value, const Text& text)
{
    if constexpr (std::is_array_v<Text>) {
        return SetJsonStringSized(value, text, std::extent_v<Text>);
    } else {
        return SetJsonStringSized(value, text, PTRDIFF_MAX);
    }
}

// Binary data is sent as Base64. If getting it fails, buf and *outLen are unchanged.
bool GetJsonBase64Data(const Json::Value& value, void* buf, int bufLen, int* outLen);
bool SetJsonBase64Data(Json::Value& value, const void* data, int len);

// The text on one line; of an array only its first element. Empty when it cannot be parsed.
std::string CompactJsonText(const std::string& text);

}  // namespace Qorlix::Utils
