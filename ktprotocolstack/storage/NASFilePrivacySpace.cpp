#include "ktprotocolstack/storage/NASFilePrivacySpace.h"

namespace kt::storage {

void Fields(Io& io, PrivacySpaceAuthInfoParam& r)
{
    io("Password", r.szPassword)("PasswordHint", r.szPasswordHint)("PhoneNo", r.szPhoneNo)("Email", r.szEmail);
}

void Fields(Io& io, PrivacySpaceModifyPasswordParam& r)
{
    io("OldPassword", r.szOldPassword)("newPassword", r.szNewPassword)("PasswordHint", r.szPasswordHint);
}

void Fields(Io& io, PrivacySpaceAuthenticateParam& r)
{
    io("Password", r.szPassword);
}

}  // namespace kt::storage
