// Doors, and what else QX_QueryState and QX_ControlDevice ask of access controllers.
#include "QXProtocolStack/CabinLed.h"
#include "QXProtocolStack/Door.h"
#include "QXProtocolStack/Speak.h"
#include "Utils/ParamConvert.h"
#include "frontend/AccessFunMdl.h"
#include "frontend/Include/Operation.h"

namespace QX_QORLIX {
namespace {

template <class Record>
using Copy = void (*)(const std::type_identity_t<Record>* from, std::type_identity_t<Record>* to);

int RunOnDoor(CDevice* device, int channel, IPDU& request, int waitTime)
{
    CReqAccessInstance open;
    open.in.value = channel;
    const RemoteInstance door(device, "accessControl", open, waitTime);
    return door ? RunRequest(device, request, waitTime, door.Id()) : door.Status();
}

// The caller's record names the door and takes the answer.
template <class Record, class Request>
int AskDoor(CDevice* device, Request& request, Record* pInfo, Copy<Record> copy, int32_t Record::* answer, int waitTime)
{
    Record info{sizeof(info)};
    copy(pInfo, &info);
    const int status = RunOnDoor(device, info.nChannel, request, waitTime);
    if (status != QX_OK) return status;
    info.*answer = request.out.*answer;
    copy(&info, pInfo);
    return QX_OK;
}

template <class Request, class Record>
int ControlCabinLed(CDevice* device, const Record* pIn, Copy<Record> copy, int waitTime)
{
    if (!CheckDwSize(pIn)) return QX_ERROR_PARAMETER;
    Request request;
    copy(pIn, &request.in);
    return RunRequest(device, request, waitTime);
}

}  // namespace

int CAccessFunMdl::GetDoorStatus(CDevice* device, QX_DoorStatusInfo* pInfo, int nWaitTime)
{
    if (!IsGiven(pInfo)) return QX_ERROR_PARAMETER;
    CReqAccessGetDoorStatus request;
    if (const int status = CheckOffered(device, request, nWaitTime)) return status;
    return AskDoor(device, request, pInfo, CopyDoorStatusInfo, &QX_DoorStatusInfo::emState, nWaitTime);
}

int CAccessFunMdl::GetDoorWorkMode(CDevice* device, QX_DoorWorkModeInfo* pInfo, int nWaitTime)
{
    if (!IsGiven(pInfo)) return QX_ERROR_PARAMETER;
    CReqAccessGetControlMode request;
    return AskDoor(device, request, pInfo, CopyDoorWorkModeInfo, &QX_DoorWorkModeInfo::emWorkMode, nWaitTime);
}

int CAccessFunMdl::GetLockVersion(CDevice* device, const QX_GetLockVersionParam* pIn, QX_LockVersionInfo* pOut,
                                  int nWaitTime)
{
    if (!CheckDwSize(pIn) || !CheckDwSize(pOut)) return QX_ERROR_PARAMETER;
    QX_GetLockVersionParam in{sizeof(in)};
    CopyRecord(pIn, &in);
    CReqControlGetLockVer request;
    const int status = RunOnDoor(device, in.nChannel, request, nWaitTime);
    if (status == QX_OK) CopyRecord(&request.out, pOut);
    return status;
}

int CAccessFunMdl::CloseDoor(CDevice* device, const QX_CloseDoorParam* pIn, int nWaitTime)
{
    if (!Holds(pIn, &QX_CloseDoorParam::nChannel)) return QX_ERROR_PARAMETER;
    CReqControlCloseDoor request;
    if (const int status = CheckOffered(device, request, nWaitTime)) return status;
    QX_CloseDoorParam in{sizeof(in)};
    CopyCloseDoorParam(pIn, &in);
    return RunOnDoor(device, in.nChannel, request, nWaitTime);
}

int CAccessFunMdl::CaptureFingerprint(CDevice* device, const QX_CaptureFingerprintParam* pIn, int nWaitTime)
{
    if (!IsGiven(pIn)) return QX_ERROR_PARAMETER;
    CReqCaptureFingerPrint request;
    if (const int status = CheckOffered(device, request, nWaitTime)) return status;
    CopyCaptureFingerprintParam(pIn, &request.in);
    return RunOnDoor(device, request.in.nChannel, request, nWaitTime);
}

int CAccessFunMdl::SetDoorWorkMode(CDevice* device, const QX_DoorWorkModeParam* pIn, int nWaitTime)
{
    if (!CheckDwSize(pIn)) return QX_ERROR_PARAMETER;
    CReqControlAccessSetDoorWorkMode request;
    CopyDoorWorkModeParam(pIn, &request.in);
    return RunOnDoor(device, kAllDoors, request, nWaitTime);
}

int CAccessFunMdl::SyncCabinLedTime(CDevice* device, const QX_SizeOnlyRecord* pIn, int nWaitTime)
{
    if (!CheckDwSize(pIn)) return QX_ERROR_PARAMETER;
    CReqControlAccessSyncCabinLedTime request;
    return RunRequest(device, request, nWaitTime);
}

int CAccessFunMdl::CabinLedPlayControl(CDevice* device, const QX_CabinLedPlayControlParam* pIn, int nWaitTime)
{
    return ControlCabinLed<CReqControlAccessCabinLedPlayControl>(device, pIn, CopyCabinLedPlayControlParam, nWaitTime);
}

int CAccessFunMdl::ModifyCabinLedContent(CDevice* device, const QX_CabinLedContentParam* pIn, int nWaitTime)
{
    return ControlCabinLed<CReqControlAccessCabinLedModifyContent>(device, pIn, CopyCabinLedContentParam, nWaitTime);
}

int CAccessFunMdl::GetSpeakCaps(CDevice* device, SpeakCapsInfo* pCaps, int nWaitTime)
{
    if (!IsGiven(pCaps)) return QX_ERROR_PARAMETER;
    CReqSpeakGetCaps request;
    if (const int status = CheckOffered(device, request, nWaitTime)) return status;
    CReqSpeakInstance open;
    const RemoteInstance speak(device, "speak", open, nWaitTime);
    if (!speak) return speak.Status();
    const int status = RunRequest(device, request, nWaitTime, speak.Id());
    if (status == QX_OK) CopySpeakCapsInfo(&request.out.value, pCaps);
    return status;
}

}  // namespace QX_QORLIX
