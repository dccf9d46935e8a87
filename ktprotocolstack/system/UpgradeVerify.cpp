#include "ktprotocolstack/system/UpgradeVerify.h"

namespace kt::system {

void Fields(Io& io, UpgradeVerifyCurrentData& r)
{
    io.At("VerifyInfo")("Data", r.szData)("PublicKeyVersion", r.szPublicKeyVersion);
}

}  // namespace kt::system
