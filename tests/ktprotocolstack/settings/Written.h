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

// By a writer that has a name; "refused" when it does.
template <class Record>
std::string Written(bool (*pack)(const Record*, Qorlix::Json::Value&), const std::type_identity_t<Record>& record)
{
    Qorlix::Json::Value value;
    return pack(&record, value) ? value.toCompactString() : "refused";
}
