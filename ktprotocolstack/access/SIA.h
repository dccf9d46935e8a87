// Tests of alarm transmission that an operator starts.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::access {

struct ManualTestParam
{
    uint32_t dwSize = sizeof(ManualTestParam);
    uint32_t nTestID;
    uint32_t nChannel;
};
void Fields(Io& io, ManualTestParam& r);

struct ManualTestInfo
{
    uint32_t dwSize = sizeof(ManualTestInfo);
    int32_t nTestResult;
};
void Fields(Io& io, ManualTestInfo& r);

using CReqManualTest = Request<"SIA.manualTest", ManualTestParam, ManualTestInfo>;

}  // namespace kt::access
