#include "ktprotocolstack/devices/PeripheralChip.h"

namespace kt::devices {
namespace {

constexpr const char* kTypes[] = {"", "MOVIDIUS", "TX1", "AI1"};
constexpr const char* kModels[] = {"Unknown"};
constexpr const char* kFunctionalStates[] = {  // as devices spell them
    "", "Compress", "Intelli", "Combination", "SwitchToCompress", "SwitchToIntelli", "SwitchToCombina", "Error"};
constexpr const char* kStates[] = {"Unknown", "Normal", "Exception", "NotRunning"};

}  // namespace

void Fields(Io& io, PeripheralChipCap& r)
{
    io("type", Names{r.emType, kTypes})("count", r.nCount)("model", Names{r.emModel, kModels});
    io("chipType", r.szChipType);
}

void Fields(Io& io, PeripheralChipCaps& r)
{
    io("caps", List{r.nCount, r.stuCaps});
}

void Fields(Io& io, PeripheralChipUsage& r)
{
    io("chip", r.szChip)("functionalState", Names{r.emFunctionalState, kFunctionalStates});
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
    io("chip", r.szChip)("state", Names{r.emState, kStates});
}

void Fields(Io& io, PeripheralChipStates& r)
{
    io("states", List{r.nCount, r.stuStates});
}

}  // namespace kt::devices
