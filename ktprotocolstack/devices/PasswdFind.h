// Where a forgotten password is reset from.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct ResetContactParam
{
    uint32_t dwSize = sizeof(ResetContactParam);
    int32_t nMode;
    char szContact[256];
};
void Fields(Io& io, ResetContactParam& r);

struct PasswordResetEnable
{
    BOOL bEnable;
    Original original;
};
void Fields(Io& io, PasswordResetEnable& r);

using CReqSetContactForResetPasswd = Request<"PasswdFind.setContact", ResetContactParam, None, Answer::Result>;

inline constexpr auto PackPasswordResetEnable = &PackRecord<PasswordResetEnable>;
inline constexpr auto ParsePasswordResetEnable = &ParseRecord<PasswordResetEnable>;

}  // namespace kt::devices
