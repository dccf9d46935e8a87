#include "ktprotocolstack/devices/HumanInput.h"

namespace kt::devices {

void Fields(Io& io, HumanInputMessage& r)
{
    io("Type", r.nType)("Message", r.nMessage)("Param1", r.nParam1)("Param2", r.nParam2);
}

}  // namespace kt::devices
