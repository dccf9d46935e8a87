#include "ktprotocolstack/traffic/SecurityInspectorManager.h"

namespace kt::traffic {

void Fields(Io& io, SecurityInspectorCheckResultInfo& r)
{
    io("User", r.user)("State", Range{r.state, 0, 2, -1})("UTC", r.utc)("CheckID", r.checkID);
}

void Fields(Io& io, SecurityInspectorCheckOnJobResult& r)
{
    io.At("CheckInfo")("CheckID", r.checkID);
}

}  // namespace kt::traffic
