#include "ktprotocolstack/system/Global.h"

namespace kt::system {

void Convert(Io& at, EmptyText&)
{
    if (!at.reads) at.Out() = "";
}

bool Fields(Io& io, CurrentTime& r)
{
    io("time", LooseTime{r.stuTime})("utc", r.stuTime.nUTC);
    return !io.reads || !io.In()["time"].asString().empty();
}

bool Fields(Io& io, UtcCaps& r)
{
    io.At("caps")("SupportUTC", r.bSupportUTC);
    return !io.reads || !io.In()["caps"].isNull();
}

void Fields(Io& io, UtcTimeInfo& r)
{
    io("utc", r.nUtc)("tolerance", r.nTolerance);
}

}  // namespace kt::system
