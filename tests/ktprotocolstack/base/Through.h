// A value read into a record and written again, on one line.
#pragma once

#include <memory>
#include <string>

#include "Json/Fields.h"
#include "tests/Json/Parse.h"

template <class Record>
std::string Through(const std::string& json, const Record& before = {})
{
    const auto record = std::make_unique<Record>(before);
    Qorlix::Json::Read(Parse(json), *record);
    Qorlix::Json::Value value;
    Qorlix::Json::Write(value, *record);
    std::string text = value.toCompactString();
    while (!text.empty() && text.back() == '\n') text.pop_back();
    return text;
}
