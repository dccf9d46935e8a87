// A device keeps a list that it is not sent. So a change sends an emptied one as []; what is new leaves it out.
#pragma once

#include "Json/Value.h"

namespace QX_QORLIX {

// The count where the application's record ends before the list: then nothing is sent.
inline constexpr int32_t kNotGiven = -1;

// Beside the record's own list of members, which writes only what is there.
inline void WriteEmptied(Qorlix::Json::Value& record, const char* key, int32_t count)
{
    if (count == 0) record[key] = Qorlix::Json::Value(Qorlix::Json::arrayValue);
}

}  // namespace QX_QORLIX
