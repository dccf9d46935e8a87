#include "ktprotocolstack/devices/PasswdFind.h"

namespace kt::devices {

void Fields(Io& io, ResetContactParam& r)
{
    io("mode", r.nMode)("contact", r.szContact);
}

void Fields(Io& io, PasswordResetEnable& r)
{
    io("Enable", r.bEnable);
}

}  // namespace kt::devices
