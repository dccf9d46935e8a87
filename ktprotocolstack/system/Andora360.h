// Switches between pictures, recording and live video.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kAndora360Modes[] = {"Snap", "Record", "Live"};
using Andora360Mode = Named<kAndora360Modes, 0, ElseNothing>;

struct Andora360MediaMode
{
    Andora360Mode emMode;
};
void Fields(Io& io, Andora360MediaMode& mode);

using ReqSetAndora360MediaMode = Request<"Andora360.setMediaMode", Andora360MediaMode>;

}  // namespace kt::system
