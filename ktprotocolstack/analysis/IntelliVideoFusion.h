// Where a point of the infrared picture lies in the visible one, and the reverse.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::analysis {

struct FusionPoint
{
    uint32_t dwSize = sizeof(FusionPoint);
    int32_t nX, nY;
    Original original;
};
void Fields(Io& io, FusionPoint& point);

using CIntelliVideoFusionConvertPointIr2Vis =
    Request<"IntelliVideoFusion.convertPointIr2Vis", Member<"IrInPoint", FusionPoint>,
            Member<"VisOutPoint", FusionPoint>>;
using CIntelliVideoFusionConvertPointVis2Ir =
    Request<"IntelliVideoFusion.convertPointVis2Ir", Member<"VisInPoint", FusionPoint>,
            Member<"IrOutPoint", FusionPoint>>;

}  // namespace kt::analysis
