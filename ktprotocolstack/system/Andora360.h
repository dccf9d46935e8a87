// Switches between pictures, recording and live video.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct Andora360MediaMode
{
    int32_t emMode;  // 0 "Snap", 1 "Record", 2 "Live"
};
void Fields(Io& io, Andora360MediaMode& mode);

using ReqSetAndora360MediaMode = Request<"Andora360.setMediaMode", Andora360MediaMode>;

}  // namespace kt::system
