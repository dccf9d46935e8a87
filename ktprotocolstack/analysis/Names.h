// The enumerations of several services of analysis.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/SceneNames.h"

namespace kt::analysis {

using AnalyseClassType = SceneClassEx;
using AnalyseRuleType = int32_t;  // GetRuleTypeByName of Utils/EventNames.h gives it; 0: unknown
using RepositoryType = int32_t;   // 0 to 3; another is read as -1

inline constexpr const char* kAnalyseSolutionTypes[] = {"",           "ODSolution",  "OCSolution", "OD_OC_Solution",
                                                        "BDSolution", "OCRSolution", "IRSolution"};
using AnalyseSolutionType = Named<kAnalyseSolutionTypes>;

}  // namespace kt::analysis
