// A device keeps a list that it is not sent. So a change sends an emptied one as []; what is new leaves it out.
#pragma once

#include "Json/Value.h"

namespace QX_QORLIX {

// The count of a list of which a change sends nothing, such as one that the application's record is too short for.
inline constexpr int32_t kNotGiven = -1;

// Beside the record's own list of members, which writes only what is there.
inline void WriteEmptied(Qorlix::Json::Value& record, const char* key, int32_t count)
{
    if (count == 0) record[key] = Qorlix::Json::Value(Qorlix::Json::arrayValue);
}

}  // namespace QX_QORLIX
