// Whether those who inspect others are at their work.
#pragma once

#include "ktprotocolstack/traffic/SecurityGate.h"

namespace kt::traffic {

struct SecurityInspectorCheckResultInfo
{
    uint32_t dwSize = sizeof(SecurityInspectorCheckResultInfo);
    char user[128];
    int32_t state;  // 0 to 2, -1: another
    uint32_t utc;
    uint32_t checkID;
};
void Fields(Io& io, SecurityInspectorCheckResultInfo& r);

struct SecurityInspectorCheckOnJobResult
{
    uint32_t dwSize = sizeof(SecurityInspectorCheckOnJobResult);
    uint32_t checkID;
};
void Fields(Io& io, SecurityInspectorCheckOnJobResult& r);

using CSecurityInspectorCheckOnJob =
    Request<"SecurityInspectorManager.checkOnJob", None, SecurityInspectorCheckOnJobResult, Answer::Params>;
using CAttachSecurityInspectorCheckResultProc =
    SecurityGateAttach<"SecurityInspectorManager.attachCheckResult", "client.notifySecurityInspectorOnJobResult",
                       SecurityInspectorCheckResultInfo, "CheckResult">;
using CDetachSecurityInspectorCheckResult = Detach<"SecurityInspectorManager.detachCheckResult">;

}  // namespace kt::traffic
