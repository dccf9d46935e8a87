// What a device's alarm services are asked: the state of a panel, arming and bypass, outputs and bells.
#include "QXProtocolStack/AccessControlManager.h"
#include "QXProtocolStack/AlarmSubSystem.h"
#include "QXProtocolStack/AnalogAlarm.h"
#include "QXProtocolStack/CommPort.h"
#include "QXProtocolStack/DevComm.h"
#include "QXProtocolStack/ExAlarm.h"
#include "Utils/ParamConvert.h"
#include "frontend/AlarmFunMdl.h"
#include "frontend/DeviceControl.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Manager.h"

namespace QX_QORLIX {
namespace {

template <class Record>
using Copy = void (*)(const std::type_identity_t<Record>* from, std::type_identity_t<Record>* to);

int RunOn(const RemoteInstance& instance, CDevice* device, IPDU& request, int waitTime)
{
    return instance ? RunRequest(device, request, waitTime, instance.Id()) : instance.Status();
}

int RunAlarm(CDevice* device, IPDU& request, int waitTime)
{
    return RunOn(RemoteInstance(device, "alarm", waitTime), device, request, waitTime);
}

int AskAlarm(CDevice* device, IPDU& request, int waitTime)
{
    if (const int status = CheckOffered(device, request, waitTime)) return status;
    return RunAlarm(device, request, waitTime);
}

int AskSubSystem(CDevice* device, IPDU& request, int subSystem, int waitTime)
{
    if (const int status = CheckOffered(device, request, waitTime)) return status;
    CReqAlarmSubSystemInstance open;
    open.in.value = subSystem;
    return RunOn(RemoteInstance(device, "alarmSubSystem", open, waitTime), device, request, waitTime);
}

// The caller's record goes out, and comes back with its arrays filled.
template <class Request, class Record>
int Fill(CDevice* device, Record* pInfo, Copy<Record> copy, int waitTime, bool (*hasRoom)(const Record&) = nullptr)
{
    if (!IsGiven(pInfo)) return QX_ERROR_PARAMETER;
    Request request;
    copy(pInfo, &request.in);
    if (hasRoom && !hasRoom(request.in)) return QX_ERROR_PARAMETER;
    const int status = AskAlarm(device, request, waitTime);
    if (status == QX_OK) copy(&request.in, pInfo);
    return status;
}

template <class Request, class Record>
int GiveBack(int status, const Request& request, Record* pOut, Copy<Record> copy)
{
    if (status == QX_OK) copy(&request.out, pOut);
    return status;
}

// The caller's arrays may be null only if their count is 0.
bool HasArrays(int count, std::initializer_list<const void*> arrays)
{
    return count <= 0 || std::find(arrays.begin(), arrays.end(), nullptr) == arrays.end();
}

// An older record that ends before the pointer is valid: it receives only the number of items.
template <class Record, class Item>
bool LacksArray(const Record* info, int32_t Record::* capacity, Item* Record::* array)
{
    return Holds(info, array) && !HasArrays(info->*capacity, {info->*array});
}

bool HasRoomForChannels(const QX_ChannelsStateInfo& info)
{
    const bool rooms[] = {
        info.nInputCapacity > 0 && info.pInputStates,
        info.nOutputCapacity > 0 && info.pOutputStates,
        info.nBellCapacity > 0 && info.pBellStates,
        info.nExtendedInputCapacity > 0 && info.pExtendedInputStates && info.pExtendedInputChannels,
        info.nExtendedOutputCapacity > 0 && info.pExtendedOutputStates && info.pExtendedOutputChannels,
    };
    static_assert(std::size(rooms) == QX_ALARM_CHANNELS_EX_ALARM_OUT);
    if (info.emType == QX_ALARM_CHANNELS_ALL) return std::find(rooms, std::end(rooms), false) == std::end(rooms);
    return info.emType > 0 && info.emType <= int(std::size(rooms)) && rooms[info.emType - 1];
}

template <class Request>
int RingBell(CDevice* device, const QX_AlarmBellParam* pIn, int waitTime)
{
    Request request;
    if (const int status = CheckOffered(device, request, waitTime)) return status;
    if (!Holds(pIn, &QX_AlarmBellParam::nChannel)) return QX_ERROR_PARAMETER;
    request.in.nChannel = pIn->nChannel;
    return RunAlarm(device, request, waitTime);
}

template <class Request, class Record>
int Arm(CDevice* device, Request& request, const Record* pIn, Copy<Record> copy, int waitTime)
{
    if (const int status = CheckOffered(device, request, waitTime)) return status;
    copy(pIn, &request.in);
    // Without a mode the panel would be disarmed.
    if (!request.in.pszPassword || !Holds(pIn, &Record::emMode)) return QX_ERROR_PARAMETER;
    request.SetLogin(device->GetUserName().c_str(), device->GetChallenge());
    return RunAlarm(device, request, waitTime);
}

}  // namespace

// ---- states ----

int CAlarmFunMdl::GetChannelsState(CDevice* device, QX_ChannelsStateInfo* pInfo, int nWaitTime)
{
    return Fill<CReqAlarmGetChannelsState>(device, pInfo, CopyChannelsStateInfo, nWaitTime, HasRoomForChannels);
}

int CAlarmFunMdl::GetExAlarmChannels(CDevice* device, QX_ExAlarmChannelsInfo* pInfo, int nWaitTime)
{
    using T = QX_ExAlarmChannelsInfo;
    if (LacksArray(pInfo, &T::nInputCapacity, &T::pInputs) || LacksArray(pInfo, &T::nOutputCapacity, &T::pOutputs))
        return QX_ERROR_PARAMETER;
    return Fill<CReqExAlarmChannels>(device, pInfo, CopyExAlarmChannelsInfo, nWaitTime);
}

int CAlarmFunMdl::GetBypassMode(CDevice* device, QX_BypassModeInfo* pInfo, int nWaitTime)
{
    const auto hasRoom = [](const QX_BypassModeInfo& info) {
        return HasArrays(info.nLocalNum, {info.pLocalChannels, info.pLocalModes}) &&
               HasArrays(info.nExtendedNum, {info.pExtendedChannels, info.pExtendedModes});
    };
    return Fill<CReqAlarmGetBypassMode, QX_BypassModeInfo>(device, pInfo, CopyBypassModeInfo, nWaitTime, hasRoom);
}

int CAlarmFunMdl::GetActivateDefenceArea(CDevice* device, QX_ActivateDefenceAreaInfo* pInfo, int nWaitTime)
{
    using T = QX_ActivateDefenceAreaInfo;
    if (LacksArray(pInfo, &T::nLocalCapacity, &T::pLocalAreas) ||
        LacksArray(pInfo, &T::nExtendedCapacity, &T::pExtendedAreas)) {
        return QX_ERROR_PARAMETER;
    }
    return Fill<CReqAlarmGetActivateDefenceArea>(device, pInfo, CopyActivateDefenceAreaInfo, nWaitTime);
}

int CAlarmFunMdl::GetDeviceCount(CDevice* device, QX_DeviceCountInfo* pInfo, int nDeviceType, int nWaitTime)
{
    if (!IsGiven(pInfo)) return QX_ERROR_PARAMETER;
    CReqGetDeviceCount request;
    request.in.nDeviceType = nDeviceType;
    if (const int status = CheckOffered(device, request, nWaitTime)) return status;
    const int status = RunOn(RemoteInstance(device, "commPort", nWaitTime), device, request, nWaitTime);
    return GiveBack(status, request, pInfo, CopyDeviceCountInfo);
}

int CAlarmFunMdl::GetSubSystemActiveStatus(CDevice* device, QX_SubSystemActiveInfo* pInfo, int nWaitTime)
{
    if (!IsGiven(pInfo)) return QX_ERROR_PARAMETER;
    QX_SubSystemActiveInfo info{sizeof(info)};
    CopySubSystemActiveInfo(pInfo, &info);
    CReqAlarmSubSystemGetActiveStatus request;
    const int status = AskSubSystem(device, request, info.nSubSystem, nWaitTime);
    if (status != QX_OK) return status;
    info.bActive = request.out.value;
    CopySubSystemActiveInfo(&info, pInfo);
    return QX_OK;
}

int CAlarmFunMdl::GetSubSystemState(CDevice* device, QX_SubSystemStateInfo* pInfo, int nWaitTime)
{
    if (!IsGiven(pInfo)) return QX_ERROR_HANDLE;
    CReqAlarmSubSystemState request;
    return GiveBack(AskAlarm(device, request, nWaitTime), request, pInfo, CopySubSystemStateInfo);
}

int CAlarmFunMdl::GetFaultState(CDevice* device, const QX_FaultStateParam* pIn, QX_FaultStateInfo* pOut, int nWaitTime)
{
    if (!IsGiven(pIn) || !IsGiven(pOut)) return QX_ERROR_HANDLE;
    CReqAlarmFaultState request;
    CopyFaultStateParam(pIn, &request.in);
    return GiveBack(AskAlarm(device, request, nWaitTime), request, pOut, CopyFaultStateInfo);
}

int CAlarmFunMdl::GetDefenceState(CDevice* device, const QX_DefenceStateParam* pIn, QX_DefenceStateInfo* pOut,
                                  int nWaitTime)
{
    if (!IsGiven(pIn) || !IsGiven(pOut)) return QX_ERROR_HANDLE;
    CReqAlarmDefenceStatus request;
    CopyDefenceStateParam(pIn, &request.in);
    return GiveBack(AskAlarm(device, request, nWaitTime), request, pOut, CopyDefenceStateInfo);
}

// ---- control ----

int CAlarmFunMdl::StartAlarmBell(CDevice* device, const QX_AlarmBellParam* pIn, int nWaitTime)
{
    return RingBell<CReqAlarmBellStart>(device, pIn, nWaitTime);
}

int CAlarmFunMdl::StopAlarmBell(CDevice* device, const QX_AlarmBellParam* pIn, int nWaitTime)
{
    return RingBell<CReqAlarmBellStop>(device, pIn, nWaitTime);
}

int CAlarmFunMdl::SetArmMode(CDevice* device, const QX_SetArmModeParam* pIn, int nWaitTime)
{
    if (!pIn) return QX_ERROR_HANDLE;
    CReqSetArmMode request;
    return Arm(device, request, pIn, CopySetArmModeParam, nWaitTime);
}

int CAlarmFunMdl::SetArmModeEx(CDevice* device, const QX_SetArmModeExParam* pIn, QX_ControlDeviceResult* pOut,
                               int nWaitTime)
{
    if (!pIn) return QX_ERROR_HANDLE;
    CReqSetArmModeEx request;
    const int status = Arm(device, request, pIn, CopySetArmModeExParam, nWaitTime);
    // Also after a failure: the details say what has kept the panel from arming.
    QX_ControlDeviceResult result{sizeof(result)};
    result.stuArmDetail = request.out;
    CopyControlDeviceResult(&result, pOut);
    return status;
}

int CAlarmFunMdl::SetBypassMode(CDevice* device, const QX_SetBypassModeParam* pIn, int nWaitTime)
{
    if (IsGiven(pIn) && !Holds(pIn, &QX_SetBypassModeParam::emMode)) return QX_ERROR_FAILED;
    CReqAlarmSetBypassMode request;
    CopySetBypassModeParam(pIn, &request.in);
    const QX_SetBypassModeParam& in = request.in;
    if (!in.pszPassword || in.emMode <= 0 || !HasArrays(in.nLocalNum, {in.pLocalChannels}) ||
        !HasArrays(in.nExtendedNum, {in.pExtendedChannels})) {
        return QX_ERROR_HANDLE;
    }
    if (in.nLocalNum <= 0 && in.nExtendedNum <= 0) return QX_ERROR_PARAMETER;
    return Arm(device, request, pIn, CopySetBypassModeParam, nWaitTime);
}

int CAlarmFunMdl::SetSubSystemActive(CDevice* device, const QX_SubSystemActiveParam* pIn, int nWaitTime)
{
    if (!Holds(pIn, &QX_SubSystemActiveParam::bActive)) return QX_ERROR_PARAMETER;
    CReqAlarmSubSystemSetActive request;
    request.in.value = pIn->bActive != 0;
    return AskSubSystem(device, request, pIn->nSubSystem, nWaitTime);
}

int CAlarmFunMdl::SetAlarmOut(CDevice* device, const QX_AlarmOutParam* pIn, int nWaitTime)
{
    if (!Holds(pIn, &QX_AlarmOutParam::nAction)) return QX_ERROR_PARAMETER;
    CReqSetAlarmOut request;
    CopyAlarmOutParam(pIn, &request.in);
    return AskAlarm(device, request, nWaitTime);
}

int CAlarmFunMdl::SetSilentAlarm(CDevice* device, int nWaitTime)
{
    CReqSilentAlarm request;
    return AskAlarm(device, request, nWaitTime);
}

// ---- capabilities ----

int CAlarmFunMdl::GetAlarmCaps(CDevice* device, AlarmCapsInfo* pCaps, int nWaitTime)
{
    if (!pCaps) return QX_ERROR_PARAMETER;
    CReqAlarmCaps request;
    return GiveBack(AskAlarm(device, request, nWaitTime), request, pCaps, CopyAlarmCapsInfo);
}

int CAlarmFunMdl::GetExAlarmBoxCaps(CDevice* device, int nAlarmBox, ExAlarmBoxCapsInfo* pCaps, int nWaitTime)
{
    CReqExAlarmBoxCaps request;
    request.in.nChannel = nAlarmBox;
    return GiveBack(AskAlarm(device, request, nWaitTime), request, pCaps, CopyExAlarmBoxCapsInfo);
}

int CAlarmFunMdl::GetExAlarmCaps(CDevice* device, ExAlarmCapsInfo* pCaps, int nWaitTime)
{
    CReqExAlarmCaps request;
    return GiveBack(AskAlarm(device, request, nWaitTime), request, pCaps, CopyExAlarmCapsInfo);
}

int CAlarmFunMdl::GetAnalogAlarmCaps(CDevice* device, AnalogAlarmCapsInfo* pCaps, int nWaitTime)
{
    CReqAnalogAlarmCaps request;
    const int status = RunOn(RemoteInstance(device, "AnalogAlarm", nWaitTime), device, request, nWaitTime);
    return GiveBack(status, request, pCaps, CopyAnalogAlarmCapsInfo);
}

int CAlarmFunMdl::GetCommPortCount(CDevice* device, int32_t* pPorts, int nWaitTime)
{
    if (!pPorts) return QX_ERROR_PARAMETER;
    CReqCommPortGetNumOfPorts request;
    const int status = RunOn(RemoteInstance(device, "commPort", nWaitTime), device, request, nWaitTime);
    if (status == QX_OK) *pPorts = request.out.value;
    return status;
}

int CAlarmFunMdl::GetAccessControlCaps(CDevice* device, AccessControlCapsInfo* pCaps, int nWaitTime)
{
    CReqAccessControlCaps request;
    if (const int status = CheckOffered(device, request, nWaitTime)) return status;
    const int status = RunOn(RemoteInstance(device, "accessControlManager", nWaitTime), device, request, nWaitTime);
    return GiveBack(status, request, pCaps, CopyAccessControlCapsInfo);
}

int CAlarmFunMdl::GetDevCommCaps(CDevice* device, int nChannel, DevCommCapsInfo* pCaps, int nWaitTime)
{
    if (!pCaps) return QX_ERROR_PARAMETER;
    CReqDevCommInstance open;
    open.in.nChannel = unsigned(nChannel);
    CReqDevCommCaps request;
    const int status = RunOn(RemoteInstance(device, "devComm", open, nWaitTime), device, request, nWaitTime);
    if (status == QX_OK) *pCaps = request.out.value;
    return status;
}

}  // namespace QX_QORLIX
