#include "ktprotocolstack/site/FlowStat.h"

namespace kt::site {

void Fields(Io& io, FlowStatCapsParam& r)
{
    io("channel", r.channel)("class", r.flowClass);
}

void Fields(Io& io, FlowStatClearOSDParam& r)
{
    io("Channel", r.channel)("class", r.flowClass);  // the capital is the device's
}

void Fields(Io& io, FlowStatCapsInfo& r)
{
    io.At("Caps")("Support", r.support);
}

}  // namespace kt::site
