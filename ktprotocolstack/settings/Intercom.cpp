#include "ktprotocolstack/settings/Intercom.h"

namespace kt::settings {

void Fields(Io& io, CallForwardInfo& forward)
{
    io("AlwaysForwardEnable", forward.AlwaysForwardEnable)("BusyForwardEnable", forward.BusyForwardEnable);
    io("NoAnswerForwardEnable", forward.NoAnswerForwardEnable)("AlwaysForwardNumber", forward.AlwaysForwardNumber);
    io("BusyForwardNumber", forward.BusyForwardNumber)("NoAnswerForwardNumber", forward.NoAnswerForwardNumber);
}

void Fields(Io& io, IntercomSettingInfo& station)
{
    io("MainZrqIP", station.MainZrqIP)("GroupCallEnable", station.GroupCallEnable);
    io("ManagerNumber", station.ManagerNumber)("UrgentNumber", station.UrgentNumber);
    io.At("CallZRMEnable")("TimeSection", station.CallZRMEnable);
    if (io.reads)
        io("MaxExtensionIndex", Signed{station.MaxExtensionIndex});
    else
        io("MaxExtensionIndex", station.MaxExtensionIndex);
    io("RoomRule", station.RoomRule)("MulticastEnable", station.MulticastEnable);
}

}  // namespace kt::settings
