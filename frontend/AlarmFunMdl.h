// Event subscriptions and their delivery, the event log, and the alarm services of a device.
#pragma once

#include "api/Qorlix.h"
#include "frontend/FunMdl.h"
#include "frontend/Include/Subscription.h"

namespace QX_QORLIX {

struct AccessControlCapsInfo;
struct AlarmCapsInfo;
struct AnalogAlarmCapsInfo;
struct DevCommCapsInfo;
struct ExAlarmBoxCapsInfo;
struct ExAlarmCapsInfo;

class CAlarmFunMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;

    QX_HANDLE Subscribe(CDevice* device, const QX_SubscribeParam* pIn, int nWaitTime);
    int StopSubscribe(QX_HANDLE hSubscription);
    int GetEventLog(CDevice* device, const QX_EventLogParam* pIn, QX_EventLogResult* pOut, int nWaitTime);
    int TriggerAutoInspection(CDevice* device, int nWaitTime);

    // A number that the device does not report keeps its value. True: it has reported that of the outputs.
    bool GetAlarmSlotCounts(CDevice* device, int32_t* pInputs, int32_t* pOutputs);

    int ReleaseDevice(CDevice* device) override;
    bool RestoreDevice(CDevice* device) override;

    // For QX_QueryState
    int GetChannelsState(CDevice* device, QX_ChannelsStateInfo* pInfo, int nWaitTime);
    int GetExAlarmChannels(CDevice* device, QX_ExAlarmChannelsInfo* pInfo, int nWaitTime);
    int GetBypassMode(CDevice* device, QX_BypassModeInfo* pInfo, int nWaitTime);
    int GetActivateDefenceArea(CDevice* device, QX_ActivateDefenceAreaInfo* pInfo, int nWaitTime);
    int GetDeviceCount(CDevice* device, QX_DeviceCountInfo* pInfo, int nDeviceType, int nWaitTime);
    int GetSubSystemActiveStatus(CDevice* device, QX_SubSystemActiveInfo* pInfo, int nWaitTime);
    int GetSubSystemState(CDevice* device, QX_SubSystemStateInfo* pInfo, int nWaitTime);
    int GetFaultState(CDevice* device, const QX_FaultStateParam* pIn, QX_FaultStateInfo* pOut, int nWaitTime);
    int GetDefenceState(CDevice* device, const QX_DefenceStateParam* pIn, QX_DefenceStateInfo* pOut, int nWaitTime);

    // For QX_ControlDevice
    int StartAlarmBell(CDevice* device, const QX_AlarmBellParam* pIn, int nWaitTime);
    int StopAlarmBell(CDevice* device, const QX_AlarmBellParam* pIn, int nWaitTime);
    int SetArmMode(CDevice* device, const QX_SetArmModeParam* pIn, int nWaitTime);
    int SetArmModeEx(CDevice* device, const QX_SetArmModeExParam* pIn, QX_ControlDeviceResult* pOut, int nWaitTime);
    int SetBypassMode(CDevice* device, const QX_SetBypassModeParam* pIn, int nWaitTime);
    int SetSubSystemActive(CDevice* device, const QX_SubSystemActiveParam* pIn, int nWaitTime);
    int SetAlarmOut(CDevice* device, const QX_AlarmOutParam* pIn, int nWaitTime);
    int SetSilentAlarm(CDevice* device, int nWaitTime);

    // What the alarm services can do
    int GetAlarmCaps(CDevice* device, AlarmCapsInfo* pCaps, int nWaitTime);
    int GetExAlarmBoxCaps(CDevice* device, int nAlarmBox, ExAlarmBoxCapsInfo* pCaps, int nWaitTime);
    int GetExAlarmCaps(CDevice* device, ExAlarmCapsInfo* pCaps, int nWaitTime);
    int GetAnalogAlarmCaps(CDevice* device, AnalogAlarmCapsInfo* pCaps, int nWaitTime);
    int GetCommPortCount(CDevice* device, int32_t* pPorts, int nWaitTime);
    int GetAccessControlCaps(CDevice* device, AccessControlCapsInfo* pCaps, int nWaitTime);
    int GetDevCommCaps(CDevice* device, int nChannel, DevCommCapsInfo* pCaps, int nWaitTime);

private:
    SubscriptionList m_subscriptions;
};

}  // namespace QX_QORLIX
