// Resets a password with a code that the device shows to those who are entitled to it.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct PwdResetNotify
{
    char szVerifyCode[256];
};
void Fields(Io& io, PwdResetNotify& notice);

struct PwdResetRequestIn
{
    uint32_t dwSize = sizeof(PwdResetRequestIn);
    char szVerifyCode[256];
};
void Fields(Io& io, PwdResetRequestIn& param);

struct PwdResetCodeResultIn
{
    uint32_t dwSize = sizeof(PwdResetCodeResultIn);
    int32_t nPwdResetState;
    char szVerifyCode[256];
};
void Fields(Io& io, PwdResetCodeResultIn& param);

struct PwdResetCodeResultOut
{
    uint32_t dwSize = sizeof(PwdResetCodeResultOut);
    int32_t nPwdResetState;  // 0 to 3, -1: not known
};
void Fields(Io& io, PwdResetCodeResultOut& result);

using CAttachPwdResetState = Attach<"userPwdReset.attachPwdResetState", "client.notifyPwdResetState", PwdResetNotify,
                                    None, Proc::None, TakesSid>;
using CDetachPwdResetState = Request<"userPwdReset.detachPwdResetState", Member<"SID", uint32_t>>;
using CSendPwdResetRequest = Request<"userPwdReset.sendPwdResetRequest", PwdResetRequestIn>;
using CSendCodeCheckResult = Request<"userPwdReset.sendCodeCheckResult", PwdResetCodeResultIn>;
using CGetCodeCheckResult = Request<"userPwdReset.getCodeCheckResult", None, PwdResetCodeResultOut>;

}  // namespace kt::system
