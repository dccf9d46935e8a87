#include "QXProtocolStack/FaceBoard.h"

#include "Utils/ParamConvert.h"

using namespace Qorlix::Json;

void Fields(Io& io, QX_PowerInfo& power)
{
    static constexpr const char* kSwitches[] = {"Off", "On"};
    static constexpr const char* kStates[] = {"", "OverCurrent ", "Normal", "UnderCurrent"};  // with the device's blank
    io("Switch", Names{power.bSwitchOn, kSwitches});
    io("CurrentState", Names{power.emCurrentState, kStates, 0, NoCase});
}

void Fields(Io& io, QX_BatteryInfo& battery)
{
    static constexpr const char* kPresences[] = {"", "Exist", "Missing"};
    static constexpr const char* kStates[] = {"", "Normal", "Low"};
    io("Percent", battery.nPercent);
    io("Charging", Flag{battery.bCharging});
    io("BatExist", Names{battery.emPresence, kPresences, 0, NoCase});
    io("State", Names{battery.emChargeState, kStates, 0, NoCase});
}

namespace QX_QORLIX {

void Fields(Io& io, PowerState& power)
{
    Io state = io.At("state");
    state("Power", power.powers);
    state("Battery", power.batteries);
}

void CopyPowerInfo(const QX_PowerInfo* from, QX_PowerInfo* to)
{
    using T = QX_PowerInfo;
    CopyFields(from, to, &T::bSwitchOn, &T::emCurrentState);
}

void CopyBatteryInfo(const QX_BatteryInfo* from, QX_BatteryInfo* to)
{
    using T = QX_BatteryInfo;
    CopyFields(from, to, &T::nPercent, &T::bCharging, &T::emPresence, &T::emChargeState);
}

void CopyPowerStateInfo(const QX_PowerStateInfo* from, QX_PowerStateInfo* to)
{
    using T = QX_PowerStateInfo;
    CopyFields(from, to, &T::nPowerNum, Entries(&T::stuPowers, CopyPowerInfo), &T::nBatteryNum,
               Entries(&T::stuBatteries, CopyBatteryInfo));
}

}  // namespace QX_QORLIX
