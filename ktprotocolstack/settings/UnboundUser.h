// Users that belong to no account of the device.
#pragma once

#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

struct ResetPasswordInfo
{
    uint32_t dwReserved;
    char szUserName[128];
    char szPassword[128];  // the new one
};
static_assert(sizeof(ResetPasswordInfo) == 260);

struct ResetWebPwdParam
{
    ResetPasswordInfo stuInfo;
    std::string strPassword;  // that authorises the change
};
void Fields(Io& io, ResetWebPwdParam& param);

using CReqResetWebPwd = Request<"UnboundUser.resetPassword", ResetWebPwdParam, None, Answer::Result>;

}  // namespace kt::settings
