#pragma once

#include <gtest/gtest.h>

#include <ostream>
#include <string>

#include "Json/Reader.h"

namespace Qorlix::Json {

inline void PrintTo(const Value& value, std::ostream* out)
{
    *out << value.toCompactString();
}

}  // namespace Qorlix::Json

// The value of a text that must be valid.
inline Qorlix::Json::Value Parse(const std::string& text)
{
    Qorlix::Json::Value root;
    Qorlix::Json::Reader reader;
    EXPECT_TRUE(reader.parse(text, root)) << text << "\n" << reader.getFormatedErrorMessages();
    return root;
}
