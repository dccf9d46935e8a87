// The exported functions: each finds its session and module, and reports the outcome as the C interface does.
#include "api/Qorlix.h"

#include <pthread.h>

#include <utility>

#include "Utils/Guarded.h"
#include "frontend/AccessFunMdl.h"
#include "frontend/AlarmFunMdl.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/ControlFunMdl.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/FileManagerMdl.h"
#include "frontend/LastError.h"
#include "frontend/Manager.h"
#include "frontend/QueryLogFunMdl.h"
#include "frontend/RealPlayFunMdl.h"
#include "frontend/TalkFunMdl.h"
#include "frontend/UserMgrFunMdl.h"

using QX_QORLIX::CAccessFunMdl;
using QX_QORLIX::CAlarmFunMdl;
using QX_QORLIX::CConfigFunMdl;
using QX_QORLIX::CControlFunMdl;
using QX_QORLIX::CDevice;
using QX_QORLIX::CDeviceFunMdl;
using QX_QORLIX::CFileManagerMdl;
using QX_QORLIX::CLastError;
using QX_QORLIX::CManager;
using QX_QORLIX::CQueryLogFunMdl;
using QX_QORLIX::CRealPlayFunMdl;
using QX_QORLIX::CTalkFunMdl;
using QX_QORLIX::CUserMgrFunMdl;
using QX_QORLIX::SessionCall;

namespace {

template <class T>
T& Module()
{
    return *CManager::Instance().GetModule<T>();
}

BOOL Done(int status)
{
    if (status == QX_OK) return TRUE;
    CLastError::SetLastError(status);
    return FALSE;
}

// What `run` returns. Every exported function passes here: no exception leaves it, and a forked child keeps its hands
// off the parent's sessions. Then the result is `failed`, and the last error tells why. A thread that is cancelled ends
// only after the call.
template <class Result, class Run>
Result Exported(Result failed, Run&& run)
{
    int cancelState;
    pthread_setcancelstate(PTHREAD_CANCEL_DISABLE, &cancelState);
    Result result = failed;
    if (CManager::IsForked())
        CLastError::SetLastError(QX_ERROR_STARTUP);
    else if (!KTTools::Guarded("A call", [&] { result = run(); }))
        CLastError::SetLastError(QX_ERROR_MEMORY);
    pthread_setcancelstate(cancelState, nullptr);
    return result;
}

// For functions that tell success as TRUE, and the status of `run` as the last error.
template <class Run>
BOOL Succeeds(Run&& run)
{
    return Exported(FALSE, [&] { return Done(run()); });
}

// For functions that return the status itself.
template <class Run>
int32_t StatusOf(Run&& run)
{
    return Exported<int32_t>(CManager::IsForked() ? QX_ERROR_STARTUP : QX_ERROR_MEMORY, run);
}

// For functions without a result.
template <class Run>
void Perform(Run&& run)
{
    Exported(FALSE, [&] { return run(), TRUE; });
}

// What `run` returns for the session, or `unknown` when there is none. The session stays logged in meanwhile.
template <class Result, class Run>
Result WithSession(QX_HANDLE session, Result unknown, Run&& run)
{
    return Exported(unknown, [&]() -> Result {
        const SessionCall call = Module<CDeviceFunMdl>().CheckDevice(session);
        if (call) return run(call.Get());
        CLastError::SetLastError(QX_ERROR_HANDLE);
        return unknown;
    });
}

template <class T, class... Parameters, class... Arguments>
BOOL OnSession(QX_HANDLE session, int (T::*operation)(CDevice*, Parameters...), Arguments... arguments)
{
    return WithSession(session, FALSE,
                       [&](CDevice* device) { return Done((Module<T>().*operation)(device, arguments...)); });
}

template <class T, class... Parameters, class... Arguments>
QX_HANDLE HandleOnSession(QX_HANDLE session, QX_HANDLE (T::*operation)(CDevice*, Parameters...), Arguments... arguments)
{
    return WithSession(session, QX_HANDLE{0},
                       [&](CDevice* device) { return (Module<T>().*operation)(device, arguments...); });
}

template <class T, class Element>
int32_t CountOnSession(QX_HANDLE session, int (T::*operation)(CDevice*, int, Element*, int*, int), int32_t capacity,
                       Element* elements, int32_t waitTime)
{
    return WithSession(session, 0, [&](CDevice* device) {
        int count = 0;
        Done((Module<T>().*operation)(device, capacity, elements, &count, waitTime));
        return count;
    });
}

}  // namespace

BOOL QX_Startup(int32_t nThreadNum)
{
    return Succeeds([&] { return CManager::Instance().Startup(nThreadNum); });
}

int32_t QX_Cleanup(void)
{
    return StatusOf([&] { return CManager::Instance().Cleanup(); });
}

uint32_t QX_GetSDKVersion(void)
{
    return 0x03040000;
}

int32_t QX_GetLastError(void)
{
    return CLastError::GetLastError();
}

BOOL QX_LogOpen(const QX_LogSettings* pSettings)
{
    return Exported(FALSE, [&] { return CManager::Instance().LogOpen(pSettings) == QX_OK; });
}

BOOL QX_LogClose(void)
{
    return Exported(FALSE, [&] { return CManager::Instance().LogClose() == QX_OK; });
}

void QX_SetNetworkParam(const QX_NetworkParam* pParam)
{
    Perform([&] { Module<CDeviceFunMdl>().SetNetworkParam(pParam); });
}

BOOL QX_SetSecureTransmitKeyLength(const QX_SecureKeyLengthParam* pIn, QX_SizeOnlyRecord* pOut)
{
    return Succeeds([&] { return Module<CDeviceFunMdl>().SetSecureTransmitKeyLength(pIn, pOut); });
}

QX_HANDLE QX_Login(const QX_LoginParam* pIn, QX_LoginResult* pOut)
{
    return Exported(QX_HANDLE{0}, [&] { return Module<CDeviceFunMdl>().Login(pIn, pOut); });
}

void QX_Logout(QX_HANDLE hSession)
{
    Succeeds([&] { return Module<CDeviceFunMdl>().Logout(hSession); });
}

QX_HANDLE QX_StartLogin(const QX_StartLoginParam* pIn, QX_SizeOnlyRecord* pOut)
{
    return Exported(QX_HANDLE{0}, [&] { return Module<CDeviceFunMdl>().StartLogin(pIn, pOut); });
}

BOOL QX_StopLogin(QX_HANDLE hSession)
{
    return Exported(FALSE, [&] { return Module<CDeviceFunMdl>().StopLogin(hSession); });
}

BOOL QX_CancelLoginTask(int32_t nTaskID)
{
    return Exported(FALSE, [&] { return Module<CDeviceFunMdl>().CancelLoginTask(nTaskID); });
}

BOOL QX_TransmitInfo(QX_HANDLE hSession, const QX_TransmitInParam* pIn, QX_TransmitOutParam* pOut, int32_t nWaitTime)
{
    return OnSession(hSession, &CDeviceFunMdl::TransmitInfo, pIn, pOut, nWaitTime);
}

BOOL QX_GetDevSelfTest(QX_HANDLE hSession, const QX_DevSelfTestParam* pIn, QX_DevSelfTestResult* pOut,
                       int32_t nWaitTime)
{
    return OnSession(hSession, &CDeviceFunMdl::GetDevSelfTest, pIn, pOut, nWaitTime);
}

BOOL QX_QueryConfig(QX_HANDLE hSession, const QX_QueryConfigParam* pIn, QX_QueryConfigResult* pOut, int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::QueryConfig, pIn, pOut, nWaitTime);
}

BOOL QX_SetupConfig(QX_HANDLE hSession, const QX_SetupConfigParam* pIn, QX_SetupConfigResult* pOut, int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::SetupConfig, pIn, pOut, nWaitTime);
}

BOOL QX_QueryState(QX_HANDLE hSession, const QX_StateQueryParam* pIn, QX_StateQueryInfo* pOut, int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::QueryState, pIn, pOut, nWaitTime);
}

BOOL QX_QueryNewSystemInfo(QX_HANDLE hSession, QX_SystemInfoQuery* pQuery)
{
    return OnSession(hSession, &CConfigFunMdl::QueryNewSystemInfo, pQuery);
}

BOOL QX_GetDevCaps(QX_HANDLE hSession, QX_DevCapsParam* pParam)
{
    return OnSession(hSession, &CConfigFunMdl::GetDevCaps, pParam);
}

BOOL QX_GetDeviceTime(QX_HANDLE hSession, const QX_SizeOnlyRecord* pIn, QX_DeviceTimeParam* pOut, int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::GetDeviceTime, pIn, pOut, nWaitTime);
}

BOOL QX_SetDeviceTime(QX_HANDLE hSession, const QX_DeviceTimeParam* pIn, QX_SizeOnlyRecord* pOut, int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::SetDeviceTime, pIn, pOut, nWaitTime);
}

BOOL QX_ControlDevice(QX_HANDLE hSession, const QX_ControlDeviceParam* pIn, QX_ControlDeviceResult* pOut,
                      int32_t nWaitTime)
{
    return OnSession(hSession, &CControlFunMdl::ControlDevice, pIn, pOut, nWaitTime);
}

BOOL QX_ResetSystem(QX_HANDLE hSession, int32_t nWaitTime)
{
    return OnSession(hSession, &CControlFunMdl::ResetSystem, nWaitTime);
}

int32_t QX_GetUserList(QX_HANDLE hSession, int32_t nMaxNum, QX_UserInfo* pUsers, int32_t nWaitTime)
{
    return CountOnSession(hSession, &CUserMgrFunMdl::GetUserList, nMaxNum, pUsers, nWaitTime);
}

int32_t QX_GetUserAuthorityList(QX_HANDLE hSession, int32_t nMaxNum, QX_AuthorityInfo* pAuthorities, int32_t nWaitTime)
{
    return CountOnSession(hSession, &CUserMgrFunMdl::GetUserAuthorityList, nMaxNum, pAuthorities, nWaitTime);
}

int32_t QX_GetUserGroupList(QX_HANDLE hSession, int32_t nMaxNum, QX_UserGroupInfo* pGroups, int32_t nWaitTime)
{
    return CountOnSession(hSession, &CUserMgrFunMdl::GetUserGroupList, nMaxNum, pGroups, nWaitTime);
}

int32_t QX_GetActiveUserList(QX_HANDLE hSession, int32_t nMaxNum, QX_ActiveUserInfo* pUsers, int32_t nWaitTime)
{
    return CountOnSession(hSession, &CUserMgrFunMdl::GetActiveUserList, nMaxNum, pUsers, nWaitTime);
}

BOOL QX_OperateUser(QX_HANDLE hSession, const QX_OperateUserParam* pIn, void*)
{
    return OnSession(hSession, &CUserMgrFunMdl::OperateUser, pIn);
}

BOOL QX_GetAuthClassifyList(QX_HANDLE hSession, const void*, QX_AuthClassifyList* pOut, int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::GetAuthClassifyList, pOut, nWaitTime);
}

QX_HANDLE QX_Subscribe(QX_HANDLE hSession, const QX_SubscribeParam* pIn, void*, int32_t nWaitTime)
{
    return HandleOnSession(hSession, &CAlarmFunMdl::Subscribe, pIn, nWaitTime);
}

BOOL QX_StopSubscribe(QX_HANDLE hSubscription)
{
    return Exported(FALSE, [&] { return Module<CAlarmFunMdl>().StopSubscribe(hSubscription) >= 0; });
}

BOOL QX_GetEventLog(QX_HANDLE hSession, const QX_EventLogParam* pIn, QX_EventLogResult* pOut, int32_t nWaitTime)
{
    return OnSession(hSession, &CAlarmFunMdl::GetEventLog, pIn, pOut, nWaitTime);
}

BOOL QX_TriggerAutoInspection(QX_HANDLE hSession, const void*, void*, int32_t nWaitTime)
{
    return OnSession(hSession, &CAlarmFunMdl::TriggerAutoInspection, nWaitTime);
}

QX_HANDLE QX_QueryLog(QX_HANDLE hSession, const QX_LogQueryCondition* pIn, void*, int32_t nWaitTime)
{
    return HandleOnSession(hSession, &CQueryLogFunMdl::QueryLog, pIn, nWaitTime);
}

BOOL QX_GetNextLog(QX_HANDLE hQuery, const QX_LogNextParam* pIn, QX_LogNextResult* pOut, int32_t nWaitTime)
{
    return Succeeds([&] { return Module<CQueryLogFunMdl>().GetNextLog(hQuery, pIn, pOut, nWaitTime); });
}

BOOL QX_QueryLogCount(QX_HANDLE hQuery, const void*, QX_LogCountInfo* pOut, int32_t nWaitTime)
{
    return Succeeds([&] { return Module<CQueryLogFunMdl>().QueryLogCount(hQuery, pOut, nWaitTime); });
}

BOOL QX_StopQueryLog(QX_HANDLE hQuery)
{
    return Succeeds([&] { return Module<CQueryLogFunMdl>().StopQueryLog(hQuery); });
}

QX_HANDLE QX_StartUpLoadFile(QX_HANDLE hSession, const QX_UploadFileParam* pIn, void*, int32_t nWaitTime)
{
    return HandleOnSession(hSession, &CFileManagerMdl::StartUpLoadFile, pIn, nWaitTime);
}

QX_HANDLE QX_StartDownLoadFile(QX_HANDLE hSession, const QX_DownloadFileParam* pIn, void*, int32_t nWaitTime)
{
    return HandleOnSession(hSession, &CFileManagerMdl::StartDownLoadFile, pIn, nWaitTime);
}

BOOL QX_StopUpLoadFile(QX_HANDLE hTransfer, void*)
{
    return Succeeds([&] { return Module<CFileManagerMdl>().StopUpLoadFile(hTransfer); });
}

BOOL QX_StopDownLoadFile(QX_HANDLE hTransfer, void*)
{
    return Succeeds([&] { return Module<CFileManagerMdl>().StopDownLoadFile(hTransfer); });
}

BOOL QX_GetFileList(QX_HANDLE hSession, const QX_FileDirectoryParam* pIn, QX_FileNameList* pOut, int32_t nWaitTime)
{
    return OnSession(hSession, &CFileManagerMdl::GetFileList, pIn, pOut, nWaitTime);
}

BOOL QX_RemoveRemoteFiles(QX_HANDLE hSession, const QX_RemoveFilesParam* pIn, QX_SizeOnlyRecord* pOut,
                          int32_t nWaitTime)
{
    return OnSession(hSession, &CFileManagerMdl::RemoveRemoteFiles, pIn, pOut, nWaitTime);
}

QX_HANDLE QX_StartUpgrade(QX_HANDLE hSession, const QX_StartUpgradeParam* pIn, void*, int32_t nWaitTime)
{
    return HandleOnSession(hSession, &CControlFunMdl::StartUpgrade, pIn, nWaitTime);
}

BOOL QX_ExecuteUpgrade(QX_HANDLE hUpgrade)
{
    return Succeeds([&] { return Module<CControlFunMdl>().ExecuteUpgrade(hUpgrade); });
}

BOOL QX_StopUpgrade(QX_HANDLE hUpgrade)
{
    return Succeeds([&] { return Module<CControlFunMdl>().StopUpgrade(hUpgrade); });
}

BOOL QX_QueryRealPlayURL(QX_HANDLE hSession, const QX_RealPlayUrlQuery* pIn, QX_RealPlayUrl* pOut)
{
    return OnSession(hSession, &CRealPlayFunMdl::QueryRealPlayURL, pIn, pOut);
}

QX_HANDLE QX_RealPlay(QX_HANDLE hSession, const QX_RealPlayParam* pIn, void*)
{
    return HandleOnSession(hSession, &CRealPlayFunMdl::RealPlay, pIn);
}

int32_t QX_StopRealPlay(QX_HANDLE hPlay)
{
    return StatusOf([&] { return Module<CRealPlayFunMdl>().StopRealPlay(hPlay); });
}

int32_t QX_StopAsynRealPlay(QX_HANDLE hTask)
{
    return StatusOf([&] { return Module<CRealPlayFunMdl>().StopAsynRealPlay(hTask); });
}

QX_HANDLE QX_AsynRealPlay(QX_HANDLE hSession, const QX_AsynRealPlayParam* pIn, QX_SizeOnlyRecord* pOut, int32_t)
{
    return HandleOnSession(hSession, &CRealPlayFunMdl::AsynRealPlay, pIn, pOut);
}

uint32_t QX_GetStatiscFlux(QX_HANDLE hSession, QX_HANDLE hPlay)
{
    return Exported(0xFFFFFFFFu, [&] { return CManager::Instance().GetStatiscFlux(hSession, hPlay); });
}

BOOL QX_SaveRealData(QX_HANDLE hPlay, const QX_SaveRealDataParam* pIn)
{
    return Succeeds([&] { return Module<CRealPlayFunMdl>().SaveRealData(hPlay, pIn); });
}

BOOL QX_StopSaveRealData(QX_HANDLE hPlay)
{
    return Succeeds([&] { return Module<CRealPlayFunMdl>().StopSaveRealData(hPlay); });
}

BOOL QX_CapturePicture(QX_HANDLE hPlay, const QX_CapturePictureParam* pIn)
{
    return Succeeds([&] { return Module<CRealPlayFunMdl>().CapturePicture(hPlay, pIn); });
}

BOOL QX_AdjustFluency(QX_HANDLE hPlay, const QX_FluencyParam* pIn)
{
    return Succeeds([&] { return Module<CRealPlayFunMdl>().AdjustFluency(hPlay, pIn); });
}

BOOL QX_ClientSetVideoEffect(QX_HANDLE hPlay, const QX_VideoEffectParam* pIn)
{
    return Succeeds([&] { return Module<CRealPlayFunMdl>().ClientSetVideoEffect(hPlay, pIn); });
}

BOOL QX_ClientGetVideoEffect(QX_HANDLE hPlay, QX_VideoEffectParam* pOut)
{
    return Succeeds([&] { return Module<CRealPlayFunMdl>().ClientGetVideoEffect(hPlay, pOut); });
}

BOOL QX_OpenSound(QX_HANDLE hPlay)
{
    return Succeeds([&] { return Module<CRealPlayFunMdl>().OpenSound(hPlay); });
}

BOOL QX_CloseSound(void)
{
    return Succeeds([&] { return Module<CRealPlayFunMdl>().CloseSound(); });
}

BOOL QX_SetVolume(QX_HANDLE hPlay, int32_t nVolume)
{
    return Succeeds([&] { return Module<CRealPlayFunMdl>().SetVolume(hPlay, nVolume); });
}

void QX_SetDecCallBack(QX_DecodeCallback cbDecode, uint64_t dwUser, uint64_t dwUser2)
{
    Perform([&] { CManager::Instance().SetDecodeCallback(cbDecode, dwUser, dwUser2); });
}

void QX_RigisterDrawFun(QX_DrawCallback cbDraw, uint64_t dwUser)
{
    Perform([&] { CManager::Instance().SetDrawCallback(cbDraw, dwUser); });
}

BOOL QX_SetDeviceMode(QX_HANDLE hSession, int32_t emMode, const void* pRecord)
{
    return OnSession(hSession, &CTalkFunMdl::SetDeviceMode, emMode, pRecord);
}

QX_HANDLE QX_StartTalk(QX_HANDLE hSession, const QX_TalkStartParam* pIn, uint64_t dwFlag)
{
    return HandleOnSession(hSession, &CTalkFunMdl::StartTalk, pIn, dwFlag);
}

BOOL QX_SendTalkData(QX_HANDLE hTalk, const QX_TalkDataParam* pIn)
{
    return Succeeds([&] { return Module<CTalkFunMdl>().SendTalkData(hTalk, pIn); });
}

int32_t QX_StopTalk(QX_HANDLE hTalk)
{
    return StatusOf([&] { return Module<CTalkFunMdl>().StopTalk(hTalk); });
}

BOOL QX_StartRecord(void)
{
    return Succeeds([&] { return Module<CTalkFunMdl>().StartRecord(); });
}

int32_t QX_StopRecord(void)
{
    return StatusOf([&] { return Module<CTalkFunMdl>().StopRecord(); });
}

int32_t QX_AudioDec(char* pData, uint32_t nLength)
{
    return StatusOf([&] { return Module<CTalkFunMdl>().AudioDec(pData, nLength); });
}

BOOL QX_AudioDecEx(QX_HANDLE hTalk, char* pData, uint32_t nLength)
{
    return Succeeds([&] { return Module<CTalkFunMdl>().AudioDecEx(hTalk, pData, nLength); });
}

BOOL QX_AudioBroadcastAddDev(QX_HANDLE hSession)
{
    return OnSession(hSession, &CTalkFunMdl::AudioBroadcastAddDev);
}

BOOL QX_AudioBroadcastDelDev(QX_HANDLE hSession)
{
    return OnSession(hSession, &CTalkFunMdl::AudioBroadcastDelDev);
}

QX_HANDLE QX_FindRecordSet(QX_HANDLE hSession, const QX_FindRecordParam* pIn, QX_SizeOnlyRecord* pOut,
                           int32_t nWaitTime)
{
    return HandleOnSession(hSession, &CAccessFunMdl::FindRecordSet, pIn, pOut, nWaitTime);
}

BOOL QX_FindNextRecordSet(QX_HANDLE hFind, const QX_FindNextRecordParam* pIn, QX_FindNextRecordResult* pOut,
                          int32_t nWaitTime)
{
    return Succeeds([&] { return Module<CAccessFunMdl>().FindNextRecordSet(hFind, pIn, pOut, nWaitTime); });
}

BOOL QX_QueryRecordSetSize(QX_HANDLE hFind, const void*, QX_RecordSetSizeInfo* pOut, int32_t nWaitTime)
{
    return Succeeds([&] { return Module<CAccessFunMdl>().QueryRecordSetSize(hFind, pOut, nWaitTime); });
}

BOOL QX_FindCloseRecordSet(QX_HANDLE hFind)
{
    return Succeeds([&] { return Module<CAccessFunMdl>().FindCloseRecordSet(hFind); });
}

BOOL QX_InsertAccessControlCards(QX_HANDLE hSession, int32_t nCardNum, const QX_AccessCardInfo* pCards,
                                 int32_t* pRecNos, int32_t nWaitTime)
{
    return OnSession(hSession, &CAccessFunMdl::InsertAccessControlCards, nCardNum, pCards, pRecNos, nWaitTime);
}

BOOL QX_ClearRepeatEnter(QX_HANDLE hSession, const char* pszCardNo, int32_t nWaitTime)
{
    return OnSession(hSession, &CAccessFunMdl::ClearRepeatEnter, pszCardNo, nWaitTime);
}

BOOL QX_SetQRCodeDecodeInfo(QX_HANDLE hSession, const QX_QRCodeDecodeInfo* pIn, void*, int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::SetQRCodeDecodeInfo, pIn, nWaitTime);
}

BOOL QX_ControlCabinLED(QX_HANDLE hSession, int32_t emType, const void* pIn, void* pOut, int32_t nWaitTime)
{
    return OnSession(hSession, &CControlFunMdl::ControlCabinLED, emType, pIn, pOut, nWaitTime);
}

BOOL QX_SendNotifyToDev(QX_HANDLE hSession, int32_t emType, const QX_PatrolStatusParam* pIn, QX_SizeOnlyRecord* pOut,
                        int32_t nWaitTime)
{
    return OnSession(hSession, &CControlFunMdl::SendNotifyToDev, emType, pIn, pOut, nWaitTime);
}

BOOL QX_GetCapsuleLockState(QX_HANDLE hSession, const QX_CapsuleChannelParam* pIn, QX_CapsuleLockState* pOut,
                            int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::GetCapsuleLockState, pIn, pOut, nWaitTime);
}

BOOL QX_GetCapsuleHumanNum(QX_HANDLE hSession, const QX_CapsuleChannelParam* pIn, QX_CapsuleHumanNum* pOut,
                           int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::GetCapsuleHumanNum, pIn, pOut, nWaitTime);
}

BOOL QX_CallLift(QX_HANDLE hSession, const QX_CallLiftParam* pIn, void*, int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::CallLift, pIn, nWaitTime);
}

BOOL QX_ControlLift(QX_HANDLE hSession, const QX_ControlLiftParam* pIn, void*, int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::ControlLift, pIn, nWaitTime);
}

BOOL QX_SelectLockToUpdate(QX_HANDLE hSession, const QX_SelectLockParam* pIn, void*, int32_t nWaitTime)
{
    return OnSession(hSession, &CControlFunMdl::SelectLockToUpdate, pIn, nWaitTime);
}

BOOL QX_UpdateSmartLockUser(QX_HANDLE hSession, const QX_SmartLockUserInfo* pIn, void*, int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::UpdateSmartLockUser, pIn, nWaitTime);
}

BOOL QX_RemoveSmartLockUser(QX_HANDLE hSession, const QX_SmartLockRemoveInfo* pIn, void*, int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::RemoveSmartLockUser, pIn, nWaitTime);
}

QX_HANDLE QX_AttachSmartLockOfflineAuth(QX_HANDLE hSession, const QX_SmartLockAttachParam* pIn, QX_SizeOnlyRecord* pOut,
                                        int32_t nWaitTime)
{
    return HandleOnSession(hSession, &CAccessFunMdl::AttachSmartLockOfflineAuth, pIn, pOut, nWaitTime);
}

BOOL QX_DetachSmartLockOfflineAuth(QX_HANDLE hAttach)
{
    return Exported(FALSE, [&] { return Module<CAccessFunMdl>().DetachSmartLockOfflineAuth(hAttach) >= 0; });
}

BOOL QX_AckSmartLockOfflineAuth(QX_HANDLE hSession, const QX_AckOfflineAuthParam* pIn, void*, int32_t nWaitTime)
{
    return OnSession(hSession, &CAccessFunMdl::AckSmartLockOfflineAuth, pIn, nWaitTime);
}

BOOL QX_SetSubsystemArmMode(QX_HANDLE hSession, const QX_SubsystemArmModeParam* pIn, QX_ArmModeDetailInfo* pOut,
                            int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::SetSubsystemArmMode, pIn, pOut, nWaitTime);
}

BOOL QX_GetSubsystemArmMode(QX_HANDLE hSession, const void*, QX_SubsystemArmState* pOut, int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::GetSubsystemArmMode, pOut, nWaitTime);
}

BOOL QX_SetDefenceArmMode(QX_HANDLE hSession, const QX_DefenceArmModeParam* pIn, QX_SizeOnlyRecord* pOut,
                          int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::SetDefenceArmMode, pIn, pOut, nWaitTime);
}

BOOL QX_GetDefenceArmMode(QX_HANDLE hSession, const QX_DefenceArmModeQuery* pIn, QX_DefenceArmState* pOut,
                          int32_t nWaitTime)
{
    return OnSession(hSession, &CConfigFunMdl::GetDefenceArmMode, pIn, pOut, nWaitTime);
}

QX_HANDLE QX_AttachLowRateWPAN(QX_HANDLE hSession, const QX_WpanAttachParam* pIn, QX_SizeOnlyRecord* pOut,
                               int32_t nWaitTime)
{
    return HandleOnSession(hSession, &CControlFunMdl::AttachLowRateWPAN, pIn, pOut, nWaitTime);
}

BOOL QX_DetachLowRateWPAN(QX_HANDLE hAttach)
{
    return Exported(FALSE, [&] { return Module<CControlFunMdl>().DetachLowRateWPAN(hAttach) >= 0; });
}

BOOL QX_QueryWPANConfig(QX_HANDLE hSession, int32_t emType, const char* pszSerialNo, void* pBuffer, int32_t nBufferSize,
                        int32_t nWaitTime, void*)
{
    return OnSession(hSession, &CConfigFunMdl::QueryWPANConfig, emType, pszSerialNo, pBuffer, nBufferSize, nWaitTime);
}

BOOL QX_SetupWPANConfig(QX_HANDLE hSession, int32_t emType, const char* pszSerialNo, const void* pBuffer,
                        int32_t nBufferSize, int32_t nWaitTime, int32_t* pOptions, void*)
{
    return OnSession(hSession, &CConfigFunMdl::SetupWPANConfig, emType, pszSerialNo, pBuffer, nBufferSize, nWaitTime,
                     pOptions);
}
