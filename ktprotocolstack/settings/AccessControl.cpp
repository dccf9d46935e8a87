#include "ktprotocolstack/settings/AccessControl.h"

using Qorlix::Json::Io;
using Qorlix::Json::Names;

void Fields(Io& io, QX_CapsuleChannelParam& param)
{
    io("channel", param.nChannel);
}

void Fields(Io& io, QX_CapsuleLockState& state)
{
    static constexpr const char* kLockStates[] = {"Unknown", "Open", "Close", "Abnormal", "FakeLocked"};
    static constexpr const char* kOnlineStates[] = {"", "OnLine", "OffLine"};
    io("status", Names{state.emLockState, kLockStates})("onLineStatus", Names{state.emOnlineState, kOnlineStates});
}

void Fields(Io& io, QX_CapsuleHumanNum& people)
{
    io("number", people.nNumber);
}
