// What goes out when an application has changed a record that it has read.
#pragma once

#include <gtest/gtest.h>

#include <memory>
#include <string>
#include <type_traits>

#include "Utils/Record.h"
#include "tests/Json/Parse.h"

template <class T>
void ExpectSent(const std::string& told, std::type_identity_t<void (*)(T& r)> change, const std::string& sent)
{
    const auto record = std::make_unique<T>();
    ASSERT_TRUE(Qorlix::Utils::ParseRecord(Parse(told), record.get()));
    change(*record);
    Qorlix::Json::Value text;
    ASSERT_TRUE(Qorlix::Utils::PackRecord(record.get(), text));
    EXPECT_EQ(text.toCompactString(), Parse(sent).toCompactString());
}
