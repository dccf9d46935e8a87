#include "ktprotocolstack/devices/PeripheralChip.h"

namespace kt::devices {

void Fields(Io& io, PeripheralChipCap& r)
{
    io("type", r.emType)("count", r.nCount)("model", r.emModel);
    io("chipType", r.szChipType);
}

void Fields(Io& io, PeripheralChipCaps& r)
{
    io("caps", List{r.nCount, r.stuCaps});
}

void Fields(Io& io, PeripheralChipUsage& r)
{
    io("chip", r.szChip)("functionalState", r.emFunctionalState);
    io.At("compressUsageInfo")("compressUsagePercent", r.nCompressUsagePercent);
    io.At("intelliUsageInfo")("videoChannel", List{r.nVideoChannelCount, r.nVideoChannels});
}

void Fields(Io& io, PeripheralChipUsageInfo& r)
{
    io("info", List{r.nCount, r.stuInfos});
}

void Fields(Io& io, PeripheralChipStateQuery& r)
{
    io("list", List{r.nCount, r.szChips});
}

void Fields(Io& io, PeripheralChipState& r)
{
    io("chip", r.szChip)("state", r.emState);
}

void Fields(Io& io, PeripheralChipStates& r)
{
    io("states", List{r.nCount, r.stuStates});
}

void Fields(Io& io, PeripheralChipUsageQuery& r)
{
    io("chip", r.szChip);
}

}  // namespace kt::devices
