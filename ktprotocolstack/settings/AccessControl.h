// Access capsules: a lock between two doors, and who is inside. And the switch that arms the defence.
#pragma once

#include "api/QorlixAccess.h"
#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/settings/Single.h"

void Fields(Qorlix::Json::Io& io, QX_CapsuleChannelParam& param);
void Fields(Qorlix::Json::Io& io, QX_CapsuleLockState& state);
void Fields(Qorlix::Json::Io& io, QX_CapsuleHumanNum& people);

namespace kt::settings {

inline constexpr auto PackEnableDefenceArm = &PackMember<"EnableDefenceArm", int32_t, BOOL>;
inline constexpr auto ParseEnableDefenceArm = &ParseMember<"EnableDefenceArm", int32_t, BOOL>;
inline constexpr auto PackCapsuleLockStatusParams = &PackRecord<QX_CapsuleChannelParam>;
inline constexpr auto ParseCapsuleLockStatus = &ParseRecord<QX_CapsuleLockState>;
inline constexpr auto PackCapsuleHumanNumParams = &PackRecord<QX_CapsuleChannelParam>;
inline constexpr auto ParseCapsuleHumanNum = &ParseRecord<QX_CapsuleHumanNum>;

}  // namespace kt::settings
