#include "frontend/ControlFunMdl.h"

#include <algorithm>

#include "QXProtocolStack/Alarm.h"
#include "QXProtocolStack/EventManager.h"
#include "QXProtocolStack/MagicBox.h"
#include "Utils/ParamConvert.h"
#include "Utils/Text.h"
#include "frontend/AccessFunMdl.h"
#include "frontend/AlarmFunMdl.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/DeviceControl.h"
#include "frontend/Include/RecordExchange.h"
#include "frontend/Manager.h"
#include "frontend/QueryLogFunMdl.h"
#include "frontend/TalkFunMdl.h"
#include "ktprotocolstack/devices/VideoOutput.h"
#include "ktprotocolstack/settings/EventManager.h"

namespace QX_QORLIX {
namespace {

// ---- What other modules do ----

template <class Module>
int Run(int (Module::*operation)(CDevice*, int), const ControlCall& call)
{
    return (CManager::Instance().GetModule<Module>()->*operation)(call.device, call.nWaitTime);
}

template <class Module, class Record>
int Run(int (Module::*operation)(CDevice*, const Record*, int), const ControlCall& call)
{
    return (CManager::Instance().GetModule<Module>()->*operation)(call.device, call.Param<Record>(), call.nWaitTime);
}

template <class Module, class Record>
int Run(int (Module::*operation)(CDevice*, const Record*, QX_ControlDeviceResult*, int), const ControlCall& call)
{
    return (CManager::Instance().GetModule<Module>()->*operation)(call.device, call.Param<Record>(), call.pResult,
                                                                  call.nWaitTime);
}

template <auto operation>
int Do(const ControlCall& call)
{
    return Run(operation, call);
}

int RestoreConfig(const ControlCall& call)
{
    const auto* const pParam = call.Param<QX_RestoreConfigParam>();
    // A record that is too short for names must not be taken for one without: that deletes all configurations.
    const bool hasNames = pParam && (pParam->dwSize < sizeof(*pParam) || pParam->pszNames);
    return hasNames ? Do<&CConfigFunMdl::RestoreConfig>(call) : Do<&CConfigFunMdl::DeleteConfigFile>(call);
}

// ---- What needs no module ----

int RunOnMagicBox(CDevice* device, IPDU& request, int waitTime)
{
    const RemoteInstance magicBox(device, "magicBox", waitTime);
    return magicBox ? RunRequest(device, request, waitTime, magicBox.Id()) : magicBox.Failure();
}

template <class Request>
int ControlPower(const ControlCall& call)
{
    Request request;
    return RunOnMagicBox(call.device, request, call.nWaitTime);
}

int ConfirmEvent(const ControlCall& call)
{
    const auto* const pParam = call.Param<QX_ConfirmEventParam>();
    if (!IsGiven(pParam)) return QX_ERROR_PARAMETER;
    CReqEventConfirmEvent request;
    CopyConfirmEventParam(pParam, &request.in);
    if (request.HasPassword()) request.SetMethod(CReqEventConfirmEvent::GetPasswordMethodName());
    if (const int status = CheckOffered(call.device, request, call.nWaitTime)) return status;
    if (!request.in.pszCode) return QX_ERROR_PARAMETER;
    const RemoteInstance events(call.device, "eventManager", call.nWaitTime);
    if (!events) return events.Status();
    request.SetLogin(call.device->GetUserName().c_str(), call.device->GetChallenge());
    return RunRequest(call.device, request, call.nWaitTime, events.Id());
}

int DeliverFiles(const ControlCall& call)
{
    return Tell(call.device, "VideoOutput.deliveryFile", call.Param<QX_DeliveryFileParam>(),
                kt::devices::PackDeliveryFileParams, call.nWaitTime);
}

struct ControlRow
{
    int32_t emType;
    int (*run)(const ControlCall& call);
};

constexpr ControlRow kControls[] = {
    {QX_CONTROL_REBOOT, ControlPower<CReqControlReboot>},
    {QX_CONTROL_SHUTDOWN, ControlPower<CReqControlShutdown>},
    {QX_CONTROL_RESTORE_CONFIG, RestoreConfig},
    {QX_CONTROL_START_PLAY_AUDIO, PlayAudio},
    {QX_CONTROL_STOP_PLAY_AUDIO, StopAudio},
    {QX_CONTROL_START_ALARM_BELL, Do<&CAlarmFunMdl::StartAlarmBell>},
    {QX_CONTROL_STOP_ALARM_BELL, Do<&CAlarmFunMdl::StopAlarmBell>},
    {QX_CONTROL_OPEN_DOOR, OpenDoor},
    {QX_CONTROL_CONFIRM_EVENT, ConfirmEvent},
    {QX_CONTROL_CLEAR_LOG, Do<&CQueryLogFunMdl::ClearLog>},
    {QX_CONTROL_SET_ARM_MODE, Do<&CAlarmFunMdl::SetArmMode>},
    {QX_CONTROL_SET_BYPASS_MODE, Do<&CAlarmFunMdl::SetBypassMode>},
    {QX_CONTROL_INSERT_RECORD, OperateRecord},
    {QX_CONTROL_UPDATE_RECORD, OperateRecord},
    {QX_CONTROL_REMOVE_RECORD, OperateRecord},
    {QX_CONTROL_CLEAR_RECORD_SET, OperateRecord},
    {QX_CONTROL_CLOSE_DOOR, Do<&CAccessFunMdl::CloseDoor>},
    {QX_CONTROL_SET_SUBSYSTEM_ACTIVE, Do<&CAlarmFunMdl::SetSubSystemActive>},
    {QX_CONTROL_SET_ALARM_OUT, Do<&CAlarmFunMdl::SetAlarmOut>},
    {QX_CONTROL_REFUSE_TALK, Do<&CTalkFunMdl::RefuseTalk>},
    {QX_CONTROL_SILENT_ALARM, Do<&CAlarmFunMdl::SetSilentAlarm>},
    {QX_CONTROL_INSERT_RECORD_EX, OperateRecord},
    {QX_CONTROL_UPDATE_RECORD_EX, OperateRecord},
    {QX_CONTROL_CAPTURE_FINGERPRINT, Do<&CAccessFunMdl::CaptureFingerprint>},
    {QX_CONTROL_SET_ARM_MODE_EX, Do<&CAlarmFunMdl::SetArmModeEx>},
    {QX_CONTROL_REMOVE_WIRELESS_DEVICE, RemoveWirelessDevice},
    {QX_CONTROL_MODIFY_WIRELESS_DEVICE, ModifyWirelessDevice},
    {QX_CONTROL_UPDATE_SPEAK_FILES, UpdateSpeakFiles},
    {QX_CONTROL_ADD_WIRELESS_DEVICE, AddWirelessDevice},
    {QX_CONTROL_REMOVE_ALL_WIRELESS_DEVICES, RemoveAllWirelessDevices},
    {QX_CONTROL_SET_DOOR_WORK_MODE, Do<&CAccessFunMdl::SetDoorWorkMode>},
    {QX_CONTROL_SYNC_CABIN_LED_TIME, Do<&CAccessFunMdl::SyncCabinLedTime>},
    {QX_CONTROL_PLAY_CABIN_LED, Do<&CAccessFunMdl::CabinLedPlayControl>},
    {QX_CONTROL_MODIFY_CABIN_LED_CONTENT, Do<&CAccessFunMdl::ModifyCabinLedContent>},
    {QX_CONTROL_REMOTE_TALK, Do<&CTalkFunMdl::RemoteTalkControl>},
    {QX_CONTROL_DELIVER_FILES, DeliverFiles},
    {QX_CONTROL_SET_SAFE_LEVEL, Do<&CConfigFunMdl::SetSafeLevel>},
};

}  // namespace

void CopyControlDeviceParam(const QX_ControlDeviceParam* from, QX_ControlDeviceParam* to)
{
    using T = QX_ControlDeviceParam;
    CopyFields(from, to, &T::emType, &T::pParam);
}

void CopyControlDeviceResult(const QX_ControlDeviceResult* from, QX_ControlDeviceResult* to)
{
    using T = QX_ControlDeviceResult;
    CopyFields(from, to, &T::szText, &T::nRecNo, Nested(&T::stuArmDetail, CopyArmModeDetailInfo));
}

int CControlFunMdl::ControlDevice(CDevice* device, const QX_ControlDeviceParam* pIn, QX_ControlDeviceResult* pOut,
                                  int nWaitTime)
{
    // Without a type the device would be rebooted.
    if (!Holds(pIn, &QX_ControlDeviceParam::emType)) return QX_ERROR_PARAMETER;
    // Without names all configurations are deleted: a record that ends before them has not said so.
    if (pIn->emType == QX_CONTROL_RESTORE_CONFIG && !Holds(pIn, &QX_ControlDeviceParam::pParam))
        return QX_ERROR_PARAMETER;
    QX_ControlDeviceParam in{sizeof(in)};
    CopyControlDeviceParam(pIn, &in);
    const ControlRow* const row = std::find_if(std::begin(kControls), std::end(kControls),
                                               [&](const ControlRow& control) { return control.emType == in.emType; });
    if (row == std::end(kControls)) return QX_ERROR_TYPE;
    return row->run({device, in.emType, in.pParam, pOut, nWaitTime});
}

int CControlFunMdl::ResetSystem(CDevice* device, int nWaitTime)
{
    JsonReqRes request("magicBox.resetSystem");
    return RunOnMagicBox(device, request, nWaitTime);
}

int CControlFunMdl::SendNotifyToDev(CDevice* device, int emType, const QX_PatrolStatusParam* pIn,
                                    QX_SizeOnlyRecord* pOut, int nWaitTime)
{
    if (!pIn) return QX_ERROR_PARAMETER;
    if (emType != QX_NOTIFY_PATROL_STATUS) return QX_ERROR_TYPE;
    if (pIn->dwSize == 0 || !pOut || pOut->dwSize == 0) return QX_ERROR_PARAMETER;
    return Tell(device, "eventManager.notify", pIn, kt::settings::PackPatrolStatusNotify, nWaitTime);
}

int CControlFunMdl::EventAttach(CDevice* device, const std::vector<std::string>& codes, uint32_t* pSID, uint32_t nProc,
                                uint32_t nObject, int nWaitTime)
{
    if (!pSID) return QX_ERROR_PARAMETER;
    RemoteInstance events(device, "eventManager", nWaitTime);
    if (!events) return events.Status();
    std::string filter;
    for (const std::string& code : codes) filter += filter.empty() ? code : "&&" + code;
    CReqEventAttach request;
    request.in = {{sizeof(QX_EventCodeFilter)}, nProc, nObject};
    CopyStringToBuffer(filter, request.in.stuFilter.szCodes, sizeof(request.in.stuFilter.szCodes));
    const int status = RunRequest(device, request, nWaitTime, events.Id());
    if (status != QX_OK) return status;
    events.Keep();  // the subscription ends with it
    *pSID = request.GetSID();
    return QX_OK;
}

int CControlFunMdl::Cleanup()
{
    EndUpgrades(nullptr);
    return QX_OK;
}

int CControlFunMdl::ReleaseDevice(CDevice* device)
{
    EndUpgrades(device);
    return m_wireless.Release(device);
}

bool CControlFunMdl::RestoreDevice(CDevice* device)
{
    return m_wireless.Restore(device);
}

}  // namespace QX_QORLIX
