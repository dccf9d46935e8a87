#include "ktprotocolstack/system/Andora360.h"

namespace kt::system {

void Fields(Io& io, Andora360MediaMode& r)
{
    io("mode", r.emMode);
}

}  // namespace kt::system
