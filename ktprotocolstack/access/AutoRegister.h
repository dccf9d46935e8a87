// Registering with another server for a while.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::access {

struct RegOtherServerParam
{
    uint32_t dwSize = sizeof(RegOtherServerParam);
    char szAddress[40];
    int32_t nPort;
};
void Fields(Io& io, RegOtherServerParam& r);

using CReqControlRegOtherServerInfo = Request<"AutoRegister.registerTemp", RegOtherServerParam, None, Answer::Result>;

}  // namespace kt::access
