#include "ktprotocolstack/devices/PasswdFind.h"

namespace kt::devices {

void Fields(Io& io, ResetContactParam& r)
{
    io("mode", r.nMode)("contact", r.szContact);
}

}  // namespace kt::devices
