#include "ktprotocolstack/settings/EventManager.h"

#include "ktprotocolstack/base/Names.h"

using namespace Qorlix::Json;

void Fields(Io& io, QX_PatrolStatusParam& patrol)
{
    if (io.reads) return;
    Value& params = io.Out();
    params["code"] = "PatrolStatus";
    params["action"] = "Pulse";
    params["index"] = 0;
    params["param"] = Value();
    io.At("data")("Status", Names{patrol.emStatus, kt::kPatrolStatuses});
}
