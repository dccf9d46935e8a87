#include "ktprotocolstack/system/UpgradeVerify.h"

namespace kt::system {

void Fields(Io& io, UpgradeVerifyCurrentData& r)
{
    io.At("VerifyInfo")("Data", r.szData)("PublicKeyVersion", r.szPublicKeyVersion);
}

void Fields(Io& io, UpgradeVerifyInput& r)
{
    io("Data", r.szData);
}

}  // namespace kt::system
