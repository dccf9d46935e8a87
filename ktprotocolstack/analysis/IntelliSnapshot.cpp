#include "ktprotocolstack/analysis/IntelliSnapshot.h"

namespace kt::analysis {

constexpr const char* kEventCodes[] = {"ShopSignAbnormal", "ChangeDetection"};

void Fields(Io& io, ManualSnapInput& input)
{
    io("Channel", input.nChannel);
    Io info = io.At("Info");
    info("PresetID", input.nPresetID)("EventCode", Names{input.emEventCode, kEventCodes})("Times", input.nTimes);
}

}  // namespace kt::analysis
