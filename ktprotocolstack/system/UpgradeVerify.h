// Data by which a device recognises a genuine upgrade.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct UpgradeVerifyCurrentData
{
    uint32_t dwSize = sizeof(UpgradeVerifyCurrentData);
    char szData[64];
    char szPublicKeyVersion[16];
};
void Fields(Io& io, UpgradeVerifyCurrentData& data);

struct UpgradeVerifyInput
{
    uint32_t dwSize = sizeof(UpgradeVerifyInput);
    char szData[256];
};
void Fields(Io& io, UpgradeVerifyInput& r);

using CReqVerifyUpgradeVerify = Request<"UpgradeVerify.verify", UpgradeVerifyInput, None, Answer::Result>;
using CReqGetUpgradeVerifyCurrentData =
    Request<"UpgradeVerify.getCurrentData", None, UpgradeVerifyCurrentData, Answer::Params>;

}  // namespace kt::system
