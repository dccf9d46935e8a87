#include "ktprotocolstack/settings/UnboundUser.h"

#include "ktprotocolstack/base/PasswordAuth.h"

namespace kt::settings {

void Fields(Io& io, ResetWebPwdParam& param)
{
    if (!io.reads) io.Out()["belong"] = "SDK";
    io("authN", PasswordAuth{param.strPassword});
    io("user", param.stuInfo.szUserName)("pwd", param.stuInfo.szPassword);
}

}  // namespace kt::settings
