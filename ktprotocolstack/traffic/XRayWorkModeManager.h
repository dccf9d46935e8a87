// X-ray machines that examine themselves.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

struct XRayDiagnosisStateInfo
{
    int32_t state;  // -1: none, as below
    int32_t failReason;
    int32_t confirmResult;
    int32_t progress;
    uint32_t reportOffset;
    uint32_t reportLength;
    int32_t diagnosisResult;
};
void Fields(Io& io, XRayDiagnosisStateInfo& r);

struct XRayDiagnosisStateResult
{
    uint32_t dwSize = sizeof(XRayDiagnosisStateResult);
    XRayDiagnosisStateInfo stateInfo;
};
void Fields(Io& io, XRayDiagnosisStateResult& r);

using CReqGetDiagnosisState =
    Request<"XRayWorkModeManager.getDiagnosisState", None, XRayDiagnosisStateResult, Answer::Params>;
using CAttachDiagnosisState =
    Attach<"XRayWorkModeManager.attachDiagnosisState", "client.notifyXRayDiagnosisState", XRayDiagnosisStateInfo, None,
           Proc::None, From<"StateInfo">, SignedSid, TakesSid, NotifyFlag>;
using CDetachDiagnosisState = Detach<"XRayWorkModeManager.detachDiagnosisState", Answer::Default, SignedSid>;

}  // namespace kt::traffic
