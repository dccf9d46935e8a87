#include "ktprotocolstack/settings/EventManager.h"

using namespace Qorlix::Json;

void Fields(Io& io, QX_PatrolStatusParam& patrol)
{
    static constexpr const char* kStates[] = {"", "Start", "End", "Fail"};
    if (io.reads) return;
    Value& params = io.Out();
    params["code"] = "PatrolStatus";
    params["action"] = "Pulse";
    params["index"] = 0;
    params["param"] = Value();
    io.At("data")("Status", Names{patrol.emStatus, kStates});
}
