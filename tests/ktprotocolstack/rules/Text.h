#pragma once

#include <string>

#include "Json/Value.h"

// Without spaces and line ends.
inline std::string Text(const Qorlix::Json::Value& value)
{
    std::string text = value.toCompactString();
    std::erase_if(text, [](char c) { return c == ' ' || c == '\n'; });
    return text;
}
