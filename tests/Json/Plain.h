// Reading and writing what a record holds by itself: with its original it would send what it was told, whatever its
// list says.
#pragma once

#include "Json/Fields.h"

template <class T>
void ReadPlain(const Qorlix::Json::Value& value, T&& record)
{
    Qorlix::Json::Pass forgets{.way = Qorlix::Json::Pass::Way::Forgets};
    Qorlix::Json::Io io = Qorlix::Json::Io::Reader(value, &forgets);
    Convert(io, record);
}

template <class T>
void WritePlain(Qorlix::Json::Value& value, const T& record)
{
    Qorlix::Json::Pass forgets{.way = Qorlix::Json::Pass::Way::Forgets};
    Qorlix::Json::Io io = Qorlix::Json::Io::Writer(value, &forgets);
    Convert(io, const_cast<T&>(record));
}
