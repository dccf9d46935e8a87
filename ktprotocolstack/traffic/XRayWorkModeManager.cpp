#include "ktprotocolstack/traffic/XRayWorkModeManager.h"

namespace kt::traffic {

void Fields(Io& io, XRayDiagnosisStateInfo& r)
{
    io("State", Default{r.state, -1})("FailReason", Default{r.failReason, -1});
    io("ConfirmResult", Default{r.confirmResult, -1})("DiagnosisResult", Default{r.diagnosisResult, -1});
    io.IfPresent("Progress", r.progress);
    io.At("Report").IfPresent("Offset", r.reportOffset).IfPresent("Length", r.reportLength);
}

void Fields(Io& io, XRayDiagnosisStateResult& r)
{
    io("StateInfo", r.stateInfo);
}

}  // namespace kt::traffic
