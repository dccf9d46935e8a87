#include "ktprotocolstack/traffic/SecurityInspectorManager.h"

namespace kt::traffic {

void Fields(Io& io, SecurityInspectorCheckResultInfo& r)
{
    io("User", r.user)("State", Range{r.state, 0, 2, -1})("UTC", r.utc)("CheckID", r.checkID);
}

}  // namespace kt::traffic
