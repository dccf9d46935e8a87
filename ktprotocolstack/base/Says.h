// A record that always says the same, such as what is asked for:
//     Request<"configManager.getConfig", Says<"name", "MonitorWall">, …>
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

template <Literal key, Literal text>
struct Says
{
};
template <Literal key, Literal text>
void Fields(Io& io, Says<key, text>&)
{
    if (!io.reads) io.Out()[key.text] = text.text;
}

}  // namespace kt
