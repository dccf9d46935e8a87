/*
 * Qorlix: works with networked security devices. Begin with README.md.
 *
 * Failures: a function that returns BOOL or QX_HANDLE gives FALSE or 0, and QX_GetLastError on the same thread tells
 * the reason (QorlixErrors.h). A later success does not reset it.
 * Records: set dwSize in all of them (QorlixTypes.h).
 * nWaitTime: milliseconds to wait for an answer; 0 or less: the time set by QX_SetNetworkParam. A call may ask the
 * device several questions, the first one on a session up to five: each has this time, and an unanswered one ends it.
 * pReserved: not read, pass NULL.
 * Threads: every function works on any thread, also inside callbacks; only QX_Cleanup fails there.
 *
 * When a QX_Stop…, QX_Detach…, QX_Logout or QX_Cleanup returns, the callbacks that it ends have returned and are not
 * called again. So never call it while you hold a lock that such a callback takes, or on a thread that such a callback
 * waits for, such as a window's thread or the one of Node.js. Inside a callback it does not wait for that callback
 * itself, and when two callbacks stop each other, one does not wait for the other.
 *
 * An exception that leaves a callback is caught and logged.
 *
 * The library's threads, on which most callbacks run, block all signals but SIGPROF and those that a fault raises. The
 * application receives its signals on its own threads.
 *
 * A call that finds no memory or no thread fails, mostly with QX_ERROR_MEMORY; later calls work again. QX_Startup keeps
 * the library loaded: dlclose does not replace QX_Cleanup. In a child that was forked while the library ran, every call
 * fails with QX_ERROR_STARTUP and leaves the parent's sessions alone.
 *
 * Exit handlers may use sessions and call QX_Cleanup. Callbacks end before objects from before QX_Startup are destroyed
 * and exit handlers from before it run; a callback that is still running then gets two seconds to return.
 */
#ifndef QORLIX_H
#define QORLIX_H

#include "QorlixAccess.h"
#include "QorlixAlarm.h"
#include "QorlixConfig.h"
#include "QorlixControl.h"
#include "QorlixErrors.h"
#include "QorlixEvents.h"
#include "QorlixFiles.h"
#include "QorlixLive.h"
#include "QorlixLogs.h"
#include "QorlixSession.h"
#include "QorlixSmartLock.h"
#include "QorlixState.h"
#include "QorlixTalk.h"
#include "QorlixTypes.h"
#include "QorlixUpgrade.h"
#include "QorlixUsers.h"
#include "QorlixWireless.h"

#define QX_API __attribute__((visibility("default")))

#ifdef __cplusplus
extern "C" {
#endif

/* ---- The library ---- */

/* nThreadNum: network threads; 0 or less: one per processor. Every QX_Startup needs its QX_Cleanup; the last one ends
 * the library. The process ignores SIGPIPE from here on. */
QX_API BOOL QX_Startup(int32_t nThreadNum);
/* Logs all sessions out and ends all handles. Returns QX_OK or an error; the last error is not set. */
QX_API int32_t QX_Cleanup(void);
QX_API uint32_t QX_GetSDKVersion(void); /* 0x03040000: 3.4 */
QX_API int32_t QX_GetLastError(void);
/* Give each process a file of its own: in a shared one, lines get lost. What is logged is written when the call
 * returns. Where the disk or the screen stands still, calls go on, and the log tells later how many lines it lacks.
 * Does not set the last error. */
QX_API BOOL QX_LogOpen(const QX_LogSettings* pSettings);
QX_API BOOL QX_LogClose(void);
QX_API void QX_SetNetworkParam(const QX_NetworkParam* pParam); /* for all later logins and requests */
QX_API BOOL QX_SetSecureTransmitKeyLength(const QX_SecureKeyLengthParam* pIn, QX_SizeOnlyRecord* pOut);

/* ---- Sessions ---- */

/* A positive last error is the device's reason to refuse the login, such as QX_LOGIN_WRONG_PASSWORD. */
QX_API QX_HANDLE QX_Login(const QX_LoginParam* pIn, QX_LoginResult* pOut);
/* Waits for other threads' calls on the session. Its live views, talks, subscriptions and transfers end with it. Ends a
 * login in progress as QX_StopLogin does. */
QX_API void QX_Logout(QX_HANDLE hSession);
/* Returns at once. The handle is usable when cbLoginResult has reported success. */
QX_API QX_HANDLE QX_StartLogin(const QX_StartLoginParam* pIn, QX_SizeOnlyRecord* pOut);
QX_API BOOL QX_StopLogin(QX_HANDLE hSession);    /* only while the login is in progress */
QX_API BOOL QX_CancelLoginTask(int32_t nTaskID); /* likewise, by nTaskID of QX_StartLoginParam */
/* Sends a JSON request of the application's own. */
QX_API BOOL QX_TransmitInfo(QX_HANDLE hSession, const QX_TransmitInParam* pIn, QX_TransmitOutParam* pOut,
                            int32_t nWaitTime);
QX_API BOOL QX_GetDevSelfTest(QX_HANDLE hSession, const QX_DevSelfTestParam* pIn, QX_DevSelfTestResult* pOut,
                              int32_t nWaitTime);

/* ---- Configuration, state and control ---- */

QX_API BOOL QX_QueryConfig(QX_HANDLE hSession, const QX_QueryConfigParam* pIn, QX_QueryConfigResult* pOut,
                           int32_t nWaitTime);
QX_API BOOL QX_SetupConfig(QX_HANDLE hSession, const QX_SetupConfigParam* pIn, QX_SetupConfigResult* pOut,
                           int32_t nWaitTime);
QX_API BOOL QX_QueryState(QX_HANDLE hSession, const QX_StateQueryParam* pIn, QX_StateQueryInfo* pOut,
                          int32_t nWaitTime);
QX_API BOOL QX_QueryNewSystemInfo(QX_HANDLE hSession, QX_SystemInfoQuery* pQuery);
QX_API BOOL QX_GetDevCaps(QX_HANDLE hSession, QX_DevCapsParam* pParam);
QX_API BOOL QX_GetDeviceTime(QX_HANDLE hSession, const QX_SizeOnlyRecord* pIn, QX_DeviceTimeParam* pOut,
                             int32_t nWaitTime);
QX_API BOOL QX_SetDeviceTime(QX_HANDLE hSession, const QX_DeviceTimeParam* pIn, QX_SizeOnlyRecord* pOut,
                             int32_t nWaitTime);
QX_API BOOL QX_ControlDevice(QX_HANDLE hSession, const QX_ControlDeviceParam* pIn, QX_ControlDeviceResult* pOut,
                             int32_t nWaitTime);
/* Not a restart (QX_CONTROL_REBOOT): the device may lose its settings and accounts. */
QX_API BOOL QX_ResetSystem(QX_HANDLE hSession, int32_t nWaitTime);

/* ---- Users ---- */

/* These four fill the array and return the number of elements filled; -1 after a failure, but 0 for an unknown session
 * (QX_ERROR_HANDLE). */
QX_API int32_t QX_GetUserList(QX_HANDLE hSession, int32_t nMaxNum, QX_UserInfo* pUsers, int32_t nWaitTime);
QX_API int32_t QX_GetUserAuthorityList(QX_HANDLE hSession, int32_t nMaxNum, QX_AuthorityInfo* pAuthorities,
                                       int32_t nWaitTime);
QX_API int32_t QX_GetUserGroupList(QX_HANDLE hSession, int32_t nMaxNum, QX_UserGroupInfo* pGroups, int32_t nWaitTime);
QX_API int32_t QX_GetActiveUserList(QX_HANDLE hSession, int32_t nMaxNum, QX_ActiveUserInfo* pUsers, int32_t nWaitTime);
QX_API BOOL QX_OperateUser(QX_HANDLE hSession, const QX_OperateUserParam* pIn, void* pReserved);
QX_API BOOL QX_GetAuthClassifyList(QX_HANDLE hSession, const void* pReserved, QX_AuthClassifyList* pOut,
                                   int32_t nWaitTime);

/* ---- Events and the event log ---- */

QX_API QX_HANDLE QX_Subscribe(QX_HANDLE hSession, const QX_SubscribeParam* pIn, void* pReserved, int32_t nWaitTime);
/* The callback is not called any more when this has returned. */
QX_API BOOL QX_StopSubscribe(QX_HANDLE hSubscription);
QX_API BOOL QX_GetEventLog(QX_HANDLE hSession, const QX_EventLogParam* pIn, QX_EventLogResult* pOut, int32_t nWaitTime);
QX_API BOOL QX_TriggerAutoInspection(QX_HANDLE hSession, const void* pReservedIn, void* pReservedOut,
                                     int32_t nWaitTime);

/* ---- The device's log ---- */

QX_API QX_HANDLE QX_QueryLog(QX_HANDLE hSession, const QX_LogQueryCondition* pIn, void* pReserved, int32_t nWaitTime);
/* After an unanswered call the search has ended: begin anew. */
QX_API BOOL QX_GetNextLog(QX_HANDLE hQuery, const QX_LogNextParam* pIn, QX_LogNextResult* pOut, int32_t nWaitTime);
QX_API BOOL QX_QueryLogCount(QX_HANDLE hQuery, const void* pReserved, QX_LogCountInfo* pOut, int32_t nWaitTime);
QX_API BOOL QX_StopQueryLog(QX_HANDLE hQuery);

/* ---- Files ---- */

/* These two return when the file is transferred; stop the handle afterwards. A long file may take more than nWaitTime
 * while data keeps moving and no QX_Logout or QX_Cleanup waits. */
QX_API QX_HANDLE QX_StartUpLoadFile(QX_HANDLE hSession, const QX_UploadFileParam* pIn, void* pReserved,
                                    int32_t nWaitTime);
QX_API QX_HANDLE QX_StartDownLoadFile(QX_HANDLE hSession, const QX_DownloadFileParam* pIn, void* pReserved,
                                      int32_t nWaitTime);
QX_API BOOL QX_StopUpLoadFile(QX_HANDLE hTransfer, void* pReserved);
QX_API BOOL QX_StopDownLoadFile(QX_HANDLE hTransfer, void* pReserved);
QX_API BOOL QX_GetFileList(QX_HANDLE hSession, const QX_FileDirectoryParam* pIn, QX_FileNameList* pOut,
                           int32_t nWaitTime);
QX_API BOOL QX_RemoveRemoteFiles(QX_HANDLE hSession, const QX_RemoveFilesParam* pIn, QX_SizeOnlyRecord* pOut,
                                 int32_t nWaitTime);

/* ---- Firmware ---- */

QX_API QX_HANDLE QX_StartUpgrade(QX_HANDLE hSession, const QX_StartUpgradeParam* pIn, void* pReserved,
                                 int32_t nWaitTime); /* prepares the device; nWaitTime also holds for the sending */
/* Sends the file in the background. QX_ERROR_HANDLE after a lost connection: QX_StartUpgrade must prepare it again. */
QX_API BOOL QX_ExecuteUpgrade(QX_HANDLE hUpgrade);
/* Call it after every upgrade: it closes the device's upgrader. FALSE after a success: nothing was left to cancel. */
QX_API BOOL QX_StopUpgrade(QX_HANDLE hUpgrade);

/* ---- Live video ---- */

QX_API BOOL QX_QueryRealPlayURL(QX_HANDLE hSession, const QX_RealPlayUrlQuery* pIn, QX_RealPlayUrl* pOut);
/* A handle means only that the connection is made (else: QX_ERROR_FAILED). If the device then refuses the stream, no
 * data comes and no error is reported, nor by QX_AsynRealPlay. */
QX_API QX_HANDLE QX_RealPlay(QX_HANDLE hSession, const QX_RealPlayParam* pIn, void* pReserved);
/* These two return QX_OK or an error; the last error is not set. QX_ERROR_FILE_WRITE: the view has ended, but its
 * recording is incomplete. QX_Cleanup returns QX_ERROR_CLEANUP for that, QX_Logout sets it as the last error.
 * QX_StopAsynRealPlay ends the view with its task; once QX_ASYN_PLAY_DONE is reported there is no task any more
 * (QX_ERROR_HANDLE), and QX_StopRealPlay ends the view. */
QX_API int32_t QX_StopRealPlay(QX_HANDLE hPlay);
QX_API int32_t QX_StopAsynRealPlay(QX_HANDLE hTask);
/* Returns a task at once, which starts the live view. */
QX_API QX_HANDLE QX_AsynRealPlay(QX_HANDLE hSession, const QX_AsynRealPlayParam* pIn, QX_SizeOnlyRecord* pOut,
                                 int32_t nReserved);
/* Bytes received since the last call, by a live view or, with hPlay 0, by the session without its live views;
 * 0xFFFFFFFF after a failure. The first call for each begins the count and gives 0. */
QX_API uint32_t QX_GetStatiscFlux(QX_HANDLE hSession, QX_HANDLE hPlay);
/* A recording goes on after a lost connection, with a gap. Whatever ends it waits for the disk. While the disk is 4 MB
 * behind, the view is not read: its callback gets nothing either. A named pipe is refused while nobody reads from it.
 *
 * To continue in another file, call QX_StopSaveRealData and QX_SaveRealData inside cbRealData when it gets a key frame:
 * the new file begins with that frame, so it can be shown from its start. Outside cbRealData, the frames between the
 * two calls are lost. */
QX_API BOOL QX_SaveRealData(QX_HANDLE hPlay, const QX_SaveRealDataParam* pIn);
/* QX_ERROR_FILE_WRITE: the recording is incomplete, for example because the disk is full. The log says so at once. */
QX_API BOOL QX_StopSaveRealData(QX_HANDLE hPlay);

/* No player yet: the functions up to QX_RigisterDrawFun have no effect, and fail with QX_ERROR_MEMORY for a view
 * without a window. */
/* Always fails, and writes no file: QX_ERROR_CAPTURE_PICTURE. */
QX_API BOOL QX_CapturePicture(QX_HANDLE hPlay, const QX_CapturePictureParam* pIn);
QX_API BOOL QX_AdjustFluency(QX_HANDLE hPlay, const QX_FluencyParam* pIn); /* always fails: QX_ERROR_FAILED */
/* The others return TRUE. QX_ClientGetVideoEffect leaves pOut as it is. */
QX_API BOOL QX_ClientSetVideoEffect(QX_HANDLE hPlay, const QX_VideoEffectParam* pIn);
QX_API BOOL QX_ClientGetVideoEffect(QX_HANDLE hPlay, QX_VideoEffectParam* pOut);
QX_API BOOL QX_OpenSound(QX_HANDLE hPlay);
QX_API BOOL QX_CloseSound(void); /* of the first view that has it open */
QX_API BOOL QX_SetVolume(QX_HANDLE hPlay, int32_t nVolume);
/* Neither callback is ever called. */
QX_API void QX_SetDecCallBack(QX_DecodeCallback cbDecode, uint64_t dwUser, uint64_t dwUser2);
QX_API void QX_RigisterDrawFun(QX_DrawCallback cbDraw, uint64_t dwUser);

/* ---- Talk and audio ---- */

/* pRecord: the record of the mode, see QX_DEVICE_MODE_…; NULL where it takes none. */
QX_API BOOL QX_SetDeviceMode(QX_HANDLE hSession, int32_t emMode, const void* pRecord);
QX_API QX_HANDLE QX_StartTalk(QX_HANDLE hSession, const QX_TalkStartParam* pIn, uint64_t dwFlag); /* dwFlag: not 0 */
/* QX_ERROR_NOT_ANSWERED: the device has not taken the call yet. QX_ERROR_HANDLE: the other side has refused the call or
 * hung up, or the connection to the device was lost. A block with nLength 0 only asks. QX_StopTalk ends each talk. */
QX_API BOOL QX_SendTalkData(QX_HANDLE hTalk, const QX_TalkDataParam* pIn);
QX_API int32_t QX_StopTalk(QX_HANDLE hTalk); /* QX_OK or an error; the last error is not set */
QX_API BOOL QX_StartRecord(void);            /* of this host's microphone: not yet, QX_ERROR_FAILED */
QX_API int32_t QX_StopRecord(void);          /* QX_OK or QX_ERROR_FAILED; the last error is not set */
/* For PCM to be played on this host: nothing is heard yet, the results are 1 and TRUE. 8-bit samples are changed in
 * place. */
QX_API int32_t QX_AudioDec(char* pData, uint32_t nLength);
QX_API BOOL QX_AudioDecEx(QX_HANDLE hTalk, char* pData, uint32_t nLength);
/* Only asks the device to listen at the address of QX_BroadcastAddressParam. Send the RTP packets yourself, and not
 * from nLocalPort, which the library uses. */
QX_API BOOL QX_AudioBroadcastAddDev(QX_HANDLE hSession);
QX_API BOOL QX_AudioBroadcastDelDev(QX_HANDLE hSession);

/* ---- Access control ---- */

QX_API QX_HANDLE QX_FindRecordSet(QX_HANDLE hSession, const QX_FindRecordParam* pIn, QX_SizeOnlyRecord* pOut,
                                  int32_t nWaitTime);
/* After an unanswered call the search has ended: begin anew. */
QX_API BOOL QX_FindNextRecordSet(QX_HANDLE hFind, const QX_FindNextRecordParam* pIn, QX_FindNextRecordResult* pOut,
                                 int32_t nWaitTime);
QX_API BOOL QX_QueryRecordSetSize(QX_HANDLE hFind, const void* pReserved, QX_RecordSetSizeInfo* pOut,
                                  int32_t nWaitTime);
QX_API BOOL QX_FindCloseRecordSet(QX_HANDLE hFind);
/* pRecNos receives the record number of each card. */
QX_API BOOL QX_InsertAccessControlCards(QX_HANDLE hSession, int32_t nCardNum, const QX_AccessCardInfo* pCards,
                                        int32_t* pRecNos, int32_t nWaitTime);
QX_API BOOL QX_ClearRepeatEnter(QX_HANDLE hSession, const char* pszCardNo, int32_t nWaitTime);
QX_API BOOL QX_SetQRCodeDecodeInfo(QX_HANDLE hSession, const QX_QRCodeDecodeInfo* pIn, void* pReserved,
                                   int32_t nWaitTime);

/* ---- Capsules and lifts ---- */

/* pIn and pOut: the records of emType, see QX_CABIN_LED_…. */
QX_API BOOL QX_ControlCabinLED(QX_HANDLE hSession, int32_t emType, const void* pIn, void* pOut, int32_t nWaitTime);
QX_API BOOL QX_SendNotifyToDev(QX_HANDLE hSession, int32_t emType, const QX_PatrolStatusParam* pIn,
                               QX_SizeOnlyRecord* pOut, int32_t nWaitTime); /* emType: QX_NOTIFY_… */
QX_API BOOL QX_GetCapsuleLockState(QX_HANDLE hSession, const QX_CapsuleChannelParam* pIn, QX_CapsuleLockState* pOut,
                                   int32_t nWaitTime);
QX_API BOOL QX_GetCapsuleHumanNum(QX_HANDLE hSession, const QX_CapsuleChannelParam* pIn, QX_CapsuleHumanNum* pOut,
                                  int32_t nWaitTime);
QX_API BOOL QX_CallLift(QX_HANDLE hSession, const QX_CallLiftParam* pIn, void* pReserved, int32_t nWaitTime);
QX_API BOOL QX_ControlLift(QX_HANDLE hSession, const QX_ControlLiftParam* pIn, void* pReserved, int32_t nWaitTime);

/* ---- Smart locks ---- */

QX_API BOOL QX_SelectLockToUpdate(QX_HANDLE hSession, const QX_SelectLockParam* pIn, void* pReserved,
                                  int32_t nWaitTime);
QX_API BOOL QX_UpdateSmartLockUser(QX_HANDLE hSession, const QX_SmartLockUserInfo* pIn, void* pReserved,
                                   int32_t nWaitTime);
QX_API BOOL QX_RemoveSmartLockUser(QX_HANDLE hSession, const QX_SmartLockRemoveInfo* pIn, void* pReserved,
                                   int32_t nWaitTime);
QX_API QX_HANDLE QX_AttachSmartLockOfflineAuth(QX_HANDLE hSession, const QX_SmartLockAttachParam* pIn,
                                               QX_SizeOnlyRecord* pOut, int32_t nWaitTime);
QX_API BOOL QX_DetachSmartLockOfflineAuth(QX_HANDLE hAttach);
/* Answers a request that the callback has reported. */
QX_API BOOL QX_AckSmartLockOfflineAuth(QX_HANDLE hSession, const QX_AckOfflineAuthParam* pIn, void* pReserved,
                                       int32_t nWaitTime);

/* ---- Arming ---- */

/* Look at pOut also after TRUE: what it names may have kept the sub-system from arming. */
QX_API BOOL QX_SetSubsystemArmMode(QX_HANDLE hSession, const QX_SubsystemArmModeParam* pIn, QX_ArmModeDetailInfo* pOut,
                                   int32_t nWaitTime);
QX_API BOOL QX_GetSubsystemArmMode(QX_HANDLE hSession, const void* pReserved, QX_SubsystemArmState* pOut,
                                   int32_t nWaitTime);
QX_API BOOL QX_SetDefenceArmMode(QX_HANDLE hSession, const QX_DefenceArmModeParam* pIn, QX_SizeOnlyRecord* pOut,
                                 int32_t nWaitTime);
QX_API BOOL QX_GetDefenceArmMode(QX_HANDLE hSession, const QX_DefenceArmModeQuery* pIn, QX_DefenceArmState* pOut,
                                 int32_t nWaitTime);

/* ---- Wireless accessories ---- */

QX_API QX_HANDLE QX_AttachLowRateWPAN(QX_HANDLE hSession, const QX_WpanAttachParam* pIn, QX_SizeOnlyRecord* pOut,
                                      int32_t nWaitTime);
QX_API BOOL QX_DetachLowRateWPAN(QX_HANDLE hAttach);
/* emType: QX_WPAN_CONFIG_…, here and below. pBuffer: array of the type's records; nBufferSize in bytes. */
QX_API BOOL QX_QueryWPANConfig(QX_HANDLE hSession, int32_t emType, const char* pszSerialNo, void* pBuffer,
                               int32_t nBufferSize, int32_t nWaitTime, void* pReserved);
/* pOptions receives QX_CONFIG_… flags; may be NULL. */
QX_API BOOL QX_SetupWPANConfig(QX_HANDLE hSession, int32_t emType, const char* pszSerialNo, const void* pBuffer,
                               int32_t nBufferSize, int32_t nWaitTime, int32_t* pOptions, void* pReserved);

#ifdef __cplusplus
}
#endif

#endif
