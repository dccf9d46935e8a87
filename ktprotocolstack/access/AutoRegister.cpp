#include "ktprotocolstack/access/AutoRegister.h"

namespace kt::access {

void Fields(Io& io, RegOtherServerParam& r)
{
    io.At("info")("Address", r.szAddress)("Port", r.nPort);
}

}  // namespace kt::access
