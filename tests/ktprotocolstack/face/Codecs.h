// Named readers and writers, each with a text that its record must hold.
#pragma once

#include "tests/ktprotocolstack/Requests.h"

template <class T>
void ExpectReads(bool (*parse)(const Qorlix::Json::Value&, T*), const char* text)
{
    const auto record = Qorlix::Utils::MakeRecord<T>();
    Qorlix::Json::Value found;
    EXPECT_TRUE(parse(Parse(text), record.get())) << text;
    Qorlix::Json::Write(found, *record);
    EXPECT_TRUE(Holds(found, Parse(text))) << text << " " << found.toCompactString();
}

template <class T>
void ExpectWrites(bool (*pack)(const T*, Qorlix::Json::Value&), const char* text)
{
    const auto record = Qorlix::Utils::MakeRecord<T>();
    Qorlix::Json::Value sent;
    Qorlix::Json::Read(Parse(text), *record);
    EXPECT_TRUE(pack(record.get(), sent)) << text;
    EXPECT_TRUE(Holds(sent, Parse(text))) << text << " " << sent.toCompactString();
}
