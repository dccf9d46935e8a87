// Named readers and writers, each with a text that it gives back or with another one for that:
//     ExpectPacks(PackDrawIdList, R"({"id":[4,5]})");
#pragma once

#include "tests/ktprotocolstack/Requests.h"

// The record is filled from the text, and must be written just so.
template <class T>
void ExpectPacks(bool (*pack)(const T*, Qorlix::Json::Value&), const std::string& text, const char* packed = nullptr)
{
    const auto record = Qorlix::Utils::MakeRecord<T>();
    ReadPlain(Parse(text), *record);
    Qorlix::Json::Value written;
    EXPECT_FALSE(pack(nullptr, written)) << text;
    EXPECT_TRUE(pack(record.get(), written)) << text;
    EXPECT_EQ(written.toCompactString(), Parse(packed ? packed : text).toCompactString());
}

// The same for a record of many members, of which the text names some.
template <class T>
void ExpectPacksAmongOthers(bool (*pack)(const T*, Qorlix::Json::Value&), const std::string& text)
{
    const auto record = Qorlix::Utils::MakeRecord<T>();
    ReadPlain(Parse(text), *record);
    Qorlix::Json::Value written;
    EXPECT_TRUE(pack(record.get(), written)) << text;
    EXPECT_TRUE(Holds(written, Parse(text))) << written.toCompactString();
}

// All of the text stands in the record, which keeps its dwSize.
template <class T>
void ExpectParses(bool (*parse)(const Qorlix::Json::Value&, T*), const std::string& text, const char* read = nullptr)
{
    const auto record = Qorlix::Utils::MakeRecord<T>();
    if constexpr (requires { record->dwSize; }) record->dwSize = 0;
    EXPECT_FALSE(parse(Parse(text), nullptr)) << text;
    EXPECT_TRUE(parse(Parse(text), record.get())) << text;
    if constexpr (requires { record->dwSize; }) {
        EXPECT_EQ(record->dwSize, 0u) << text;
    }
    Qorlix::Json::Value written;
    WritePlain(written, *record);
    EXPECT_TRUE(Holds(written, Parse(read ? read : text))) << written.toCompactString();
}

template <class T>
void ExpectCodecs(bool (*parse)(const Qorlix::Json::Value&, T*), bool (*pack)(const T*, Qorlix::Json::Value&),
                  const std::string& text)
{
    ExpectParses(parse, text);
    ExpectPacks(pack, text);
}
