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

bool CReqFlowStatGetCaps::ParseResult(const Value& answer)
{
    return in.flowClass.Is("IntelliParking") ? Request::ParseResult(answer) : answer["result"].asBool();
}

}  // namespace kt::site
