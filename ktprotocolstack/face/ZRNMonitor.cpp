#include "ktprotocolstack/face/ZRNMonitor.h"

namespace kt::face {

void Fields(Io& io, ZRNMonitorParam& param)
{
    io("index", param.nIndex)("type", param.nType);
}

}  // namespace kt::face
