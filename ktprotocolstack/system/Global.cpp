#include "ktprotocolstack/system/Global.h"

namespace kt::system {

void Convert(Io& at, EmptyText&)
{
    if (!at.reads) at.Out() = "";
}

bool Fields(Io& io, CurrentTime& r)
{
    if (!io.Has("time", stringValue) || io.In()["time"] == Value("")) return false;
    io("time", LooseTime{r.stuTime})("utc", Unsigned{r.stuTime.nUTC}).Also("utc", r.stuUtc.nUtc);
    return true;
}

bool Fields(Io& io, UtcCaps& r)
{
    if (!io.Has("caps")) return false;
    io.At("caps")("SupportUTC", r.bSupportUTC);
    return true;
}

void Fields(Io& io, UtcTimeInfo& r)
{
    io("utc", r.nUtc)("tolerance", r.nTolerance);
}

}  // namespace kt::system
