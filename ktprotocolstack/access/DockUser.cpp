#include "ktprotocolstack/access/DockUser.h"

#include "ktprotocolstack/base/Counted.h"

namespace kt::access {
namespace {

template <class Record>
void User(Io& io, Record& r)
{
    io("Name", r.szName)("Password", r.szPassword)("PasswordModifiedTime", r.stuPasswordModifiedTime);
    io("Group", r.nGroup)("Reserved", r.bReserved);
}

}  // namespace

void Fields(Io& io, OnvifUserAddParam& r)
{
    io.At("user")("Name", r.szName)("Password", r.szPassword)("Group", r.nGroup);
}

void Fields(Io& io, OnvifPasswordModifyParam& r)
{
    io("name", r.szName)("pwd", r.szPwd)("pwdOld", r.szPwdOld);
}

void Fields(Io& io, OnvifUserInfo& r)
{
    User(io, r);
}

void Fields(Io& io, OnvifUserModifyParam& r)
{
    Io user = io("name", r.szUserName).At("user");
    User(user, r);
}

bool Fields(Io& io, OnvifUserList& r)
{
    io("users", Counted{r.nUserNum, r.stuUser});
    return !io.reads || io.In()["users"].isArray();  // none are an empty list
}

}  // namespace kt::access
