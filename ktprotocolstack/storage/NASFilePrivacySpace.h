// The private area of a device's network storage, which has a password of its own. Devices expect it as plain text; it
// is erased from memory with its record.
#pragma once

#include <cstring>

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

struct PrivacySpaceAuthInfoParam
{
    uint32_t dwSize = sizeof(PrivacySpaceAuthInfoParam);
    char szPassword[128];
    char szPasswordHint[128];
    char szPhoneNo[32];
    char szEmail[128];

    ~PrivacySpaceAuthInfoParam() { explicit_bzero(szPassword, sizeof(szPassword)); }
};
void Fields(Io& io, PrivacySpaceAuthInfoParam& param);

struct PrivacySpaceModifyPasswordParam
{
    uint32_t dwSize = sizeof(PrivacySpaceModifyPasswordParam);
    char szOldPassword[128];
    char szNewPassword[128];
    char szPasswordHint[128];

    ~PrivacySpaceModifyPasswordParam()
    {
        explicit_bzero(szOldPassword, sizeof(szOldPassword));
        explicit_bzero(szNewPassword, sizeof(szNewPassword));
    }
};
void Fields(Io& io, PrivacySpaceModifyPasswordParam& param);

struct PrivacySpaceAuthenticateParam
{
    uint32_t dwSize = sizeof(PrivacySpaceAuthenticateParam);
    char szPassword[128];

    ~PrivacySpaceAuthenticateParam() { explicit_bzero(szPassword, sizeof(szPassword)); }
};
void Fields(Io& io, PrivacySpaceAuthenticateParam& param);

using CReqSetUserAuthInfo =
    Request<"NASFilePrivacySpace.setUserAuthInfo", PrivacySpaceAuthInfoParam, None, Answer::Result>;
using CReqModifyPassword =
    Request<"NASFilePrivacySpace.modifyPassword", PrivacySpaceModifyPasswordParam, None, Answer::Result>;
using CReqAuthenticate =
    Request<"NASFilePrivacySpace.authenticate", PrivacySpaceAuthenticateParam, None, Answer::Result>;

}  // namespace kt::storage
