#pragma once

#include <gtest/gtest.h>

#include <string>

#include "Json/Reader.h"

// The value of a text that must be valid.
inline Qorlix::Json::Value Parse(const std::string& text)
{
    Qorlix::Json::Value root;
    Qorlix::Json::Reader reader;
    EXPECT_TRUE(reader.parse(text, root)) << text << "\n" << reader.getFormatedErrorMessages();
    return root;
}
