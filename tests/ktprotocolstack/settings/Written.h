// What a record becomes, to be compared with Json("...").
#pragma once

#include <string>

#include "Json/Fields.h"
#include "tests/Json/Parse.h"

inline std::string Json(const std::string& text)
{
    return Parse(text).toCompactString();
}

template <class Record>
std::string Written(const Record& record)
{
    Qorlix::Json::Value value;
    Qorlix::Json::Write(value, record);
    return value.toCompactString();
}

// Through a list of another name than Fields.
template <auto list, class Record>
std::string Written(Record& record)
{
    Qorlix::Json::Value value;
    Qorlix::Json::Io io = Qorlix::Json::Io::Writer(value);
    list(io, record);
    return value.toCompactString();
}
