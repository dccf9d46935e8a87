#include "ktprotocolstack/site/FlowStat.h"

namespace kt::site {
namespace {

constexpr const char* kClasses[] = {"", "IntelliParking"};

}  // namespace

void Fields(Io& io, FlowStatCapsParam& r)
{
    io("channel", r.channel)("class", Names{r.flowClass, kClasses});
}

void Fields(Io& io, FlowStatClearOSDParam& r)
{
    io("Channel", r.channel)("class", Names{r.flowClass, kClasses});  // the capital is the device's
}

void Fields(Io& io, FlowStatCapsInfo& r)
{
    io.At("Caps")("Support", r.support);
}

}  // namespace kt::site
