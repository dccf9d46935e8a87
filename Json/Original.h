// The JSON from which a record was read. Writing the record sends it again, with all that the record has no room or no
// name for, and without what the device did not send; only what was changed since comes from the record:
//     struct Camera { ...; Original original; };
//     void Fields(Io& io, Camera& r) { KeepOriginal(io, r, ListCamera); }
// Copy such a record by assignment and clear it with `= {}`, never with memcpy or memset. What describes another thing
// begins with a new record, or it gets the unknown members of the old one.
#pragma once

#include <memory>

#include "Json/Fields.h"

namespace Qorlix::Json {

using Original = std::shared_ptr<const Value>;  // null for a record that was not read

Original OriginalOf(const Value& told);

// `now` is what the record writes, and `before` what it wrote when it had just been read from `original`.
Value WithChanges(const Value& original, const Value& before, const Value& now);
// The same into `out`, which keeps its other members.
void WriteChanges(Value& out, const Value& original, const Value& before, const Value& now);

template <class T>
void KeepOriginal(Io& io, T& record, void (*list)(Io&, T&))
{
    if (io.reads) {
        list(io, record);
        record.original = OriginalOf(io.In());
        return;
    }
    if (!record.original) return list(io, record);
    const auto read = std::make_unique<T>();
    Io in = Io::Reader(*record.original);
    list(in, *read);
    Value before, now;
    Io first = Io::Writer(before), second = Io::Writer(now);
    list(first, *read);
    list(second, record);
    WriteChanges(io.Out(), *record.original, before, now);
}

}  // namespace Qorlix::Json
