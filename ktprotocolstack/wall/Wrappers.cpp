/*
 * Conversions for members whose JSON form differs from their C++ type; each looks at the direction
 * first and then converts or passes the value on.
 */
#include "ktprotocolstack/wall/Wrappers.h"

namespace kt::wall {

void Convert(Io& at, const FromOne& number)
{
    if (at.Sample(number.field, 1, number.highest + 1)) return;
    // With a highest of 3, the device's 3 is read as 4 and its 7 as 0; a field of 4 is written as
    // 3.
    const int64_t value = at.reads ? at.In().asInt() : number.field.Get() - 1;
    const bool known = value >= 0 && value <= number.highest;
    if (at.reads)
        number.field.Set(known ? value + 1 : 0);
    else if (known || (value != -1 && !number.checked))
        at.Out() = Value(Value::Int64(value));
}

void Convert(Io& at, const SentUnsigned& number)
{
    if (at.reads)
        Convert(at, number.field);
    else
        Convert(at, Unsigned{number.field});
}

void Convert(Io& at, const Schedule& schedule)
{
    auto& all = schedule.sections;
    // A null schedule takes the other branch, as does writing.
    if (at.reads && !at.In().isNull())
        GetJsonTimeSchedule(at.In(), reinterpret_cast<QX_TimeSection*>(&all), int(std::size(all)),
                            int(std::size(all[0])), nullptr);
    else
        Convert(at, all);
}

}  // namespace kt::wall
