// The users of smart locks, with their cards, passwords and fingerprints; and the locks that an upgrade is for.
#pragma once

#include "api/QorlixSmartLock.h"
#include "ktprotocolstack/base/Request.h"

void Fields(Qorlix::Json::Io& io, QX_SmartLockUserInfo& user);  // fingerprints are only written
void Fields(Qorlix::Json::Io& io, QX_SmartLockRemoveInfo& credential);
void Fields(Qorlix::Json::Io& io, QX_SelectLockParam& locks);

namespace kt::settings {

bool PackSmartLockUpdateUserParams(const QX_SmartLockUserInfo* in, Value& params);  // false: a fingerprint's length
inline bool PackSmartLockRemoveUserParams(const QX_SmartLockRemoveInfo* in, Value& params)
{
    return Write(params, *in), true;
}
inline bool PackSelectLockParams(const QX_SelectLockParam* in, Value& params)
{
    return Write(params, *in), true;
}

}  // namespace kt::settings
