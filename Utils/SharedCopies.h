// Copies between the versions of those records of the C interface that the catalogue's requests carry too.
#pragma once

#include "api/QorlixAccess.h"
#include "api/QorlixAlarm.h"

namespace Qorlix::Utils {

void CopyAlarmOutParam(const QX_AlarmOutParam* from, QX_AlarmOutParam* to);
void CopySetArmModeExParam(const QX_SetArmModeExParam* from, QX_SetArmModeExParam* to);
void CopyArmModeDetailInfo(const QX_ArmModeDetailInfo* from, QX_ArmModeDetailInfo* to);
void CopySetBypassModeParam(const QX_SetBypassModeParam* from, QX_SetBypassModeParam* to);
void CopyBypassModeInfo(const QX_BypassModeInfo* from, QX_BypassModeInfo* to);
void CopyChannelsStateInfo(const QX_ChannelsStateInfo* from, QX_ChannelsStateInfo* to);
void CopyExAlarmChannelsInfo(const QX_ExAlarmChannelsInfo* from, QX_ExAlarmChannelsInfo* to);
void CopyDoorStatusInfo(const QX_DoorStatusInfo* from, QX_DoorStatusInfo* to);
void CopyCloseDoorParam(const QX_CloseDoorParam* from, QX_CloseDoorParam* to);

}  // namespace Qorlix::Utils
