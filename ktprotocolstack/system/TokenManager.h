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

struct MakeTokenOutput
{
    uint32_t dwSize = sizeof(MakeTokenOutput);
    int32_t nToken;
};
void Fields(Io& io, MakeTokenOutput& r);

using CReqMakeToken = Request<"TokenManager.makeToken", MakeTokenInput, MakeTokenOutput, Answer::Always>;

}  // namespace kt::system
