// Named writers and readers of records that travel within the parameters of other requests:
//     inline constexpr auto PackFeatureIdList = &PackRecord<FeatureIdList>;
//     inline constexpr auto ParseSceneCaps = &ParseRecord<SceneCapsResult>;
// False when the record's list refuses.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

template <class T>
bool ConvertRecord(Io io, T& record)
{
    if constexpr (std::is_void_v<decltype(Convert(io, record))>)
        return Convert(io, record), true;
    else
        return Convert(io, record);
}
template <class T>
bool PackRecord(const T& record, Value& value)
{
    return ConvertRecord(Io::Writer(value), const_cast<T&>(record));  // a list that writes changes nothing
}
template <class T>
bool ParseRecord(const Value& value, T& record)
{
    return ConvertRecord(Io::Reader(value), record);
}

}  // namespace kt
