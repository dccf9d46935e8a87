// The users of smart locks, with their cards, passwords and fingerprints; and the locks that an upgrade is for.
#pragma once

#include "api/QorlixSmartLock.h"
#include "ktprotocolstack/base/Request.h"

void Fields(Qorlix::Json::Io& io, QX_SmartLockUserInfo& user);  // fingerprints are only written
void Fields(Qorlix::Json::Io& io, QX_SmartLockRemoveInfo& credential);
void Fields(Qorlix::Json::Io& io, QX_SelectLockParam& locks);

namespace kt::settings {

bool PackSmartLockUpdateUserParams(const QX_SmartLockUserInfo* in, Value& params);  // false: a fingerprint's length
inline constexpr auto PackSmartLockRemoveUserParams = &PackRecord<QX_SmartLockRemoveInfo>;
inline constexpr auto PackSelectLockParams = &PackRecord<QX_SelectLockParam>;

}  // namespace kt::settings
