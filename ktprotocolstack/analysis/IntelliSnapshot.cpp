#include "ktprotocolstack/analysis/IntelliSnapshot.h"

namespace kt::analysis {

void Fields(Io& io, ManualSnapInput& input)
{
    io("Channel", input.nChannel);
    Io info = io.At("Info");
    info("PresetID", input.nPresetID)("EventCode", input.emEventCode)("Times", input.nTimes);
}

}  // namespace kt::analysis
