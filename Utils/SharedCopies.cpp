#include "Utils/SharedCopies.h"

#include "Utils/ParamConvert.h"

namespace Qorlix::Utils {

void CopyAlarmOutParam(const QX_AlarmOutParam* from, QX_AlarmOutParam* to)
{
    using T = QX_AlarmOutParam;
    CopyFields(from, to, &T::nChannel, &T::nAction);
}

void CopySetArmModeExParam(const QX_SetArmModeExParam* from, QX_SetArmModeExParam* to)
{
    using T = QX_SetArmModeExParam;
    CopyFields(from, to, &T::emMode, &T::pszPassword, &T::emProfile, &T::pszTarget);
}

void CopyArmModeDetailInfo(const QX_ArmModeDetailInfo* from, QX_ArmModeDetailInfo* to)
{
    using T = QX_ArmModeDetailInfo;
    CopyFields(from, to, &T::nAlarmSourceNum, &T::nAlarmSources, &T::nAlarmLinkNum, &T::nAlarmLinks);
}

void CopySetBypassModeParam(const QX_SetBypassModeParam* from, QX_SetBypassModeParam* to)
{
    using T = QX_SetBypassModeParam;
    CopyFields(from, to, &T::pszPassword, &T::emMode, &T::nLocalNum, &T::pLocalChannels, &T::nExtendedNum,
               &T::pExtendedChannels);
}

void CopyBypassModeInfo(const QX_BypassModeInfo* from, QX_BypassModeInfo* to)
{
    using T = QX_BypassModeInfo;
    CopyFields(from, to, &T::nLocalNum, &T::pLocalChannels, &T::nExtendedNum, &T::pExtendedChannels, &T::pLocalModes,
               &T::pExtendedModes);
}

void CopyChannelsStateInfo(const QX_ChannelsStateInfo* from, QX_ChannelsStateInfo* to)
{
    using T = QX_ChannelsStateInfo;
    CopyFields(from, to, &T::emType, &T::nInputCapacity, &T::nInputNum, &T::pInputStates, &T::nOutputCapacity,
               &T::nOutputNum, &T::pOutputStates, &T::nBellCapacity, &T::nBellNum, &T::pBellStates,
               &T::nExtendedInputCapacity, &T::nExtendedInputNum, &T::pExtendedInputStates, &T::pExtendedInputChannels,
               &T::nExtendedOutputCapacity, &T::nExtendedOutputNum, &T::pExtendedOutputStates,
               &T::pExtendedOutputChannels);
}

void CopyExAlarmChannelsInfo(const QX_ExAlarmChannelsInfo* from, QX_ExAlarmChannelsInfo* to)
{
    using T = QX_ExAlarmChannelsInfo;
    CopyFields(from, to, &T::nInputCapacity, &T::nInputNum, &T::pInputs, &T::nOutputCapacity, &T::nOutputNum,
               &T::pOutputs);
}

void CopyDoorStatusInfo(const QX_DoorStatusInfo* from, QX_DoorStatusInfo* to)
{
    using T = QX_DoorStatusInfo;
    CopyFields(from, to, &T::nChannel, &T::emState);
}

void CopyCloseDoorParam(const QX_CloseDoorParam* from, QX_CloseDoorParam* to)
{
    using T = QX_CloseDoorParam;
    CopyFields(from, to, &T::nChannel);
}

}  // namespace Qorlix::Utils
