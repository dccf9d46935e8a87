/* Start-up, login, and requests of the application's own. */
#ifndef QORLIX_SESSION_H
#define QORLIX_SESSION_H

#include "QorlixTypes.h"

#ifdef __cplusplus
extern "C" {
#endif

enum
{
    QX_LOG_TO_FILE = 0,
    QX_LOG_TO_SCREEN = 1
};

/* A setting is used if the flag before it is TRUE, else the default in its comment. */
typedef struct QX_LogSettings
{
    uint32_t dwSize;
    BOOL bFilePath;
    /* ./sdk_log/sdk_log.log; a relative path begins at the executable's folder. QX_LogOpen succeeds even if the file
     * cannot be written. */
    char szFilePath[260];
    BOOL bFileSize;
    uint32_t nFileSize; /* KB; 10240 */
    BOOL bFileNum;
    uint32_t nFileNum; /* 10 */
    BOOL bOutput;
    uint32_t emOutput; /* QX_LOG_TO_…; that to the file */
} QX_LogSettings;
QX_SIZE(QX_LogSettings, 292);

/* Times in milliseconds. 0 or less leaves a setting as it is. */
typedef struct QX_NetworkParam
{
    uint32_t dwSize;
    int32_t nWaitTime;         /* for an answer when a call names no time of its own; 5000 */
    int32_t nConnectTime;      /* for one attempt; 1500. In the background an attempt takes at least 3000. A session
                                * keeps the time that was set when it was logged in. */
    int32_t nConnectTryNum;    /* 1 */
    int32_t nLoginQueryTime;   /* for each question right after the login, but nWaitTime for those about alarm inputs
                                * and outputs; 1000 */
    int32_t nPacketBufferSize; /* bytes; 256000 */
} QX_NetworkParam;
QX_SIZE(QX_NetworkParam, 24);

/* bConnected is FALSE when the connection is lost, or the device has ended the session: at once when it closes the
 * connection, after a minute when it falls silent. It is TRUE when the session is logged in again and all its
 * subscriptions stand; the events from before the loss come first. If the device refuses a subscription, the log says
 * why, and it is asked again: every second at first, then less and less often, down to once a minute.
 * Another device may have the address by then: compare the serial number (QX_STATE_DEVICE_IDENTITY).
 *
 * One callback serves all sessions: each successful QX_Login and each QX_StartLogin replaces it, even with NULL. It and
 * its dwUser are used until QX_Cleanup, also when the session that they came with has ended. */
typedef void (*QX_DisconnectCallback)(QX_HANDLE hSession, BOOL bConnected, const char* pszAddress, int32_t nPort,
                                      uint64_t dwUser);

typedef struct QX_LoginParam
{
    uint32_t dwSize;
    const char* pszAddress;
    int32_t nPort;
    const char* pszUserName;
    const char* pszPassword;
    BOOL bAutoReconnect;
    QX_DisconnectCallback cbDisconnect; /* from now on for all sessions, also when it is NULL */
    uint64_t dwUser;                    /* likewise */
    BOOL bSkipRedirect;                 /* log in at nPort without asking the device for another port first */
} QX_LoginParam;
QX_SIZE(QX_LoginParam, 72);

/* Why a login failed. Other values are the device's own reasons. */
enum
{
    QX_LOGIN_UNKNOWN_REASON = -1,
    QX_LOGIN_OK = 0,
    QX_LOGIN_WRONG_PASSWORD = 1,
    QX_LOGIN_NO_ANSWER = 3,
    QX_LOGIN_NO_MEMORY = 7,
    QX_LOGIN_CONNECT_TIMEOUT = 9,
    QX_LOGIN_NOT_CONNECTED = 11,
    QX_LOGIN_BAD_ANSWER = 22,
    QX_LOGIN_NOT_REDIRECTED = 31
};

enum
{
    QX_DEVICE_CLASS_UNKNOWN = 0,
    QX_DEVICE_CLASS_DVR = 1,
    QX_DEVICE_CLASS_NVS = 2,
    QX_DEVICE_CLASS_IPC = 3,
    QX_DEVICE_CLASS_NVR = 4,
    QX_DEVICE_CLASS_SVR = 5,
    QX_DEVICE_CLASS_ITC = 6,
    QX_DEVICE_CLASS_ITS = 7,
    QX_DEVICE_CLASS_NVD = 8,
    QX_DEVICE_CLASS_ATM = 9,
    QX_DEVICE_CLASS_MATRIX = 10,
    QX_DEVICE_CLASS_IVS = 11,
    QX_DEVICE_CLASS_A = 12,
    QX_DEVICE_CLASS_ZRB = 13,
    QX_DEVICE_CLASS_ZRQ = 14,
    QX_DEVICE_CLASS_ZRKX = 15,
    QX_DEVICE_CLASS_ZRC = 16,
    QX_DEVICE_CLASS_ZRM = 17,
    QX_DEVICE_CLASS_ZRA = 18,
    QX_DEVICE_CLASS_ZRP = 19
};

typedef struct QX_LoginResult
{
    uint32_t dwSize;
    int32_t emReason;      /* QX_LOGIN_… */
    int32_t emDeviceClass; /* QX_DEVICE_CLASS_… */
    int32_t nClassWord;    /* 68 after QX_StartLogin, else 0 */
    char szDeviceType[64];
    BOOL bVideoInputNum; /* nVideoInputNum is filled */
    int32_t nVideoInputNum;
    int32_t nFurtherNums[3]; /* not filled */
    int32_t nAlarmInputNum;
    int32_t nAlarmOutputNum;
    char szLocalAddress[48];
} QX_LoginResult;
QX_SIZE(QX_LoginResult, 156);

/* hSession is usable from here on when bSuccess is TRUE, else it is gone when the callback returns. */
typedef void (*QX_LoginResultCallback)(QX_HANDLE hSession, const char* pszAddress, int32_t nPort, BOOL bSuccess,
                                       const QX_LoginResult* pResult, uint64_t dwUser);

typedef struct QX_StartLoginParam
{
    uint32_t dwSize;
    const char* pszAddress;
    int32_t nPort;
    const char* pszUserName;
    const char* pszPassword;
    BOOL bAutoReconnect;                /* not read: such a session always reconnects */
    QX_DisconnectCallback cbDisconnect; /* from now on for all sessions, also when it is NULL */
    uint64_t dwUser;                    /* likewise */
    QX_LoginResultCallback cbLoginResult;
    uint64_t dwLoginResultUser;
    int32_t nReserved;
    int32_t nTaskID; /* the application's choice, for QX_CancelLoginTask */
} QX_StartLoginParam;
QX_SIZE(QX_StartLoginParam, 88);

enum
{
    QX_SECURE_KEY_DEFAULT = 0, /* as 128 */
    QX_SECURE_KEY_128 = 1,
    QX_SECURE_KEY_192 = 2,
    QX_SECURE_KEY_256 = 3
};

typedef struct QX_SecureKeyLengthParam
{
    uint32_t dwSize;
    int32_t emKeyLength; /* QX_SECURE_KEY_…; a device that cannot use the longer keys gets 128 bits */
} QX_SecureKeyLengthParam;
QX_SIZE(QX_SecureKeyLengthParam, 8);

typedef struct QX_TransmitInParam
{
    uint32_t dwSize;
    const char* pInJsonBuffer; /* the whole request; the library sets its "session" and "id" */
    int32_t nInJsonBufferSize;
    const char* pInBinary; /* sent after the request; may be NULL */
    int32_t nInBinaryLength;
    /* TRUE: encrypts, if the device offers it, RecordFinder.startFind, doFind, stopFind; RecordUpdater.get, insert,
     * update, getEx, insertEx, updateEx, remove, clear; accessControlManager.setQRCodeDecodeInfo; SmartLock.updateUser.
     * Nothing else is encrypted. */
    BOOL bSecure;
} QX_TransmitInParam;
QX_SIZE(QX_TransmitInParam, 40);

/* When the device refuses, the call fails with QX_ERROR_ANSWER, and pOutBuffer has its answer with the error code. When
 * the answer does not fit, the error is the same, but nothing here is filled. */
typedef struct QX_TransmitOutParam
{
    uint32_t dwSize;
    char* pOutBuffer; /* receives the answer's JSON text, then its binary part */
    int32_t nOutBufferSize;
    int32_t nOutJsonLength;
    int32_t nOutBinaryLength;
} QX_TransmitOutParam;
QX_SIZE(QX_TransmitOutParam, 32);

typedef struct QX_DevSelfTestParam
{
    uint32_t dwSize;
    int32_t nSelfTestItem;
} QX_DevSelfTestParam;
QX_SIZE(QX_DevSelfTestParam, 8);

typedef struct QX_DevSelfTestResult
{
    uint32_t dwSize;
    uint32_t nSelfTestResult;
} QX_DevSelfTestResult;
QX_SIZE(QX_DevSelfTestResult, 8);

#ifdef __cplusplus
}
#endif

#endif
