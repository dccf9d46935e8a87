// Where a point of the infrared picture lies in the visible one, and the reverse.
#pragma once

#include "ktprotocolstack/base/Geometry.h"

namespace kt::analysis {

using CIntelliVideoFusionConvertPointIr2Vis =
    Request<"IntelliVideoFusion.convertPointIr2Vis", Member<"IrInPoint", UIntPair>, Member<"VisOutPoint", UIntPair>>;
using CIntelliVideoFusionConvertPointVis2Ir =
    Request<"IntelliVideoFusion.convertPointVis2Ir", Member<"VisInPoint", UIntPair>, Member<"IrOutPoint", UIntPair>>;

}  // namespace kt::analysis
