#include "ktprotocolstack/analysis/IntelliVideoFusion.h"

namespace kt::analysis {

void Fields(Io& io, FusionPoint& point)
{
    Io x = io.Element(0), y = io.Element(1);
    Convert(x, Unsigned{point.nX});
    Convert(y, Unsigned{point.nY});
}

}  // namespace kt::analysis
