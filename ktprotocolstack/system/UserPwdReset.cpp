#include "ktprotocolstack/system/UserPwdReset.h"

namespace kt::system {

void Fields(Io& io, PwdResetNotify& r)
{
    io.At("PwdResetInfo")("VerifyCode", r.szVerifyCode);
}

void Fields(Io& io, PwdResetRequestIn& r)
{
    io.At("PwdResetInfo")("VerifyCode", r.szVerifyCode);
}

void Fields(Io& io, PwdResetCodeResultIn& r)
{
    io("PwdResetState", r.nPwdResetState);
    io.At("PwdResetInfo")("VerifyCode", r.szVerifyCode);
}

void Fields(Io& io, PwdResetCodeResultOut& r)
{
    io("PwdResetState", Range{r.nPwdResetState, 0, 3, -1});
}

}  // namespace kt::system
