#include "ktprotocolstack/system/Andora360.h"

namespace kt::system {

void Fields(Io& io, Andora360MediaMode& r)
{
    static constexpr const char* kModes[] = {"Snap", "Record", "Live"};
    io("mode", Names{r.emMode, kModes, 0, ElseNothing});
}

}  // namespace kt::system
