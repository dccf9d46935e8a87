#pragma once

#include <string>

#include "Utils/Text.h"

inline std::string Hex(const std::string& bytes)
{
    std::string text;
    Qorlix::Utils::BytesToHexString(reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size(), false, text);
    return text;
}
