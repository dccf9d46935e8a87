// Access capsules: a lock between two doors, and who is inside. And the switch that arms the defence.
#pragma once

#include "api/QorlixAccess.h"
#include "ktprotocolstack/base/Request.h"

void Fields(Qorlix::Json::Io& io, QX_CapsuleChannelParam& param);
void Fields(Qorlix::Json::Io& io, QX_CapsuleLockState& state);
void Fields(Qorlix::Json::Io& io, QX_CapsuleHumanNum& people);

namespace kt::settings {

struct DefenceArmSwitch
{
    BOOL bEnable;
};
void Fields(Io& io, DefenceArmSwitch& defence);

inline bool PackCapsuleLockStatusParams(const QX_CapsuleChannelParam* in, Value& params)
{
    return Write(params, *in), true;
}
inline bool ParseCapsuleLockStatus(const Value& params, QX_CapsuleLockState* out)
{
    return Read(params, *out), true;
}
inline bool PackCapsuleHumanNumParams(const QX_CapsuleChannelParam* in, Value& params)
{
    return Write(params, *in), true;
}
inline bool ParseCapsuleHumanNum(const Value& params, QX_CapsuleHumanNum* out)
{
    return Read(params, *out), true;
}

}  // namespace kt::settings
