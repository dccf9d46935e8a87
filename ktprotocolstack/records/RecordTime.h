#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::records {

// Seconds since 1970, as record sets keep them: read as UTC, while applications fill in their own time. Who sends a
// record back that was read must turn its time into local time first.
struct RecordTime
{
    AnyTime time;
};
inline void Convert(Io& at, const RecordTime& record)
{
    if (at.reads)
        Convert(at, Utc{record.time});
    else
        Convert(at, LocalTime{record.time});
}

// One above the device's number; 0 when it sends none up to `most`, and then it gets none either.
inline void OneMore(Io& io, const char* key, int32_t& field, int32_t most)
{
    io.Optional(key, PlusOne{field});
    if (io.reads && (field < 1 || field > most)) field = 0;
}

struct YesNo  // 1 for the device's 1, 2 for its 0; 0: not told
{
    int32_t& field;
};
inline void Convert(Io& at, const YesNo& answer)
{
    if (at.Probing())
        answer.field = int32_t(at.Probing()->Number(&answer.field, sizeof answer.field, 1, 2));
    else if (at.reads)
        answer.field = !at.In().isInt() ? 0 : at.In().asInt() == 1 ? 1 : at.In().asInt() == 0 ? 2 : 0;
    else if (answer.field == 1 || answer.field == 2)
        at.Out() = int32_t(answer.field == 1);
}

}  // namespace kt::records
