// Tokens for clients that a UUID names.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct MakeTokenInput
{
    uint32_t dwSize = sizeof(MakeTokenInput);
    char szUuid[128];
    int32_t nKeepLiveTime;
};
void Fields(Io& io, MakeTokenInput& input);

using MakeTokenOutput = Member<"token", int32_t>;

using CReqMakeToken = Request<"TokenManager.makeToken", MakeTokenInput, MakeTokenOutput, Answer::Always>;

}  // namespace kt::system
