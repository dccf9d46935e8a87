/* The users of smart locks, the authorisation of users whom a lock does not know, and the upgrade of locks. */
#ifndef QORLIX_SMART_LOCK_H
#define QORLIX_SMART_LOCK_H

#include "QorlixTypes.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct QX_SmartLockCard
{
    int32_t nType;
    int32_t nIndex;
    char szCardNo[32];
    int32_t nCardType;
    uint8_t byReserved[512];
} QX_SmartLockCard;
QX_SIZE(QX_SmartLockCard, 556);

typedef struct QX_SmartLockPassword
{
    int32_t nType;
    int32_t nIndex;
    char szPassword[32];
    uint32_t nUseTime; /* how often it may be used */
    uint8_t byReserved[512];
} QX_SmartLockPassword;
QX_SIZE(QX_SmartLockPassword, 556);

typedef struct QX_SmartLockFingerprint
{
    int32_t nType;
    int32_t nIndex;
    int32_t nDataLen;     /* bytes */
    const uint8_t* pData; /* may be NULL */
    uint8_t byReserved[512];
} QX_SmartLockFingerprint;
QX_SIZE(QX_SmartLockFingerprint, 536);

/* At most 4 of each kind. */
typedef struct QX_SmartLockUserInfo
{
    uint32_t dwSize;
    char szSN[32]; /* the lock's */
    char szCredentialHolder[16];
    char szUserName[32];
    QX_NetTime stuValidDateStart;
    QX_NetTime stuValidDateEnd;
    uint8_t byReserved[512];
    int32_t nCardNum;
    QX_SmartLockCard stuCards[4];
    int32_t nPasswordNum;
    QX_SmartLockPassword stuPasswords[4];
    int32_t nFingerprintNum;
    QX_SmartLockFingerprint stuFingerprints[4];
    int32_t nTaskID;
} QX_SmartLockUserInfo;

/* One credential of a user. */
typedef struct QX_SmartLockRemoveInfo
{
    uint32_t dwSize;
    char szSN[32]; /* the lock's */
    char szCredentialHolder[16];
    int32_t nCredentialType;
    int32_t nIndex;
    int32_t nTaskID;
} QX_SmartLockRemoveInfo;
QX_SIZE(QX_SmartLockRemoveInfo, 64);

/* The lock's own numbers; any other reads as the first. */
enum
{
    QX_CREDENTIAL_TYPE_FIRST = 0,
    QX_CREDENTIAL_TYPE_LAST = 3
};

typedef struct QX_OfflineAuthCredentialInfo
{
    uint32_t dwSize;
    char szCredentialHolder[16];
    QX_TimeInfo stuValidDateStart;
    QX_TimeInfo stuValidDateEnd;
    int32_t emType; /* QX_CREDENTIAL_TYPE_… */
    uint32_t nIndex;
    char szCardNo[32];
    uint8_t byReserved[1024];
} QX_OfflineAuthCredentialInfo;
QX_SIZE(QX_OfflineAuthCredentialInfo, 1148);

/* A lock asks whether somebody may enter. */
typedef struct QX_OfflineAuthInfo
{
    uint32_t dwSize;
    char szSN[32]; /* to be given back in the answer */
    uint32_t nAck;
    QX_OfflineAuthCredentialInfo stuCredentialInfo;
    uint8_t byReserved[1024];
} QX_OfflineAuthInfo;
QX_SIZE(QX_OfflineAuthInfo, 2212);

/* pInfo lives until the callback returns. */
typedef void (*QX_OfflineAuthCallback)(QX_HANDLE hSession, QX_HANDLE hAttach, const QX_OfflineAuthInfo* pInfo,
                                       uint64_t dwUser);

typedef struct QX_SmartLockAttachParam
{
    uint32_t dwSize;
    char szUUID[36]; /* the lock's */
    QX_OfflineAuthCallback cbOfflineAuth;
    uint64_t dwUser;
} QX_SmartLockAttachParam;
QX_SIZE(QX_SmartLockAttachParam, 56);

typedef struct QX_AckOfflineAuthParam
{
    uint32_t dwSize;
    char szUUID[36]; /* the lock's */
    char szSN[32];   /* of the question */
    int32_t nAck;
} QX_AckOfflineAuthParam;
QX_SIZE(QX_AckOfflineAuthParam, 76);

/* The locks that the next upgrade is for. */
typedef struct QX_SelectLockParam
{
    uint32_t dwSize;
    int32_t nChannelNum;
    int32_t nChannels[32];
} QX_SelectLockParam;
QX_SIZE(QX_SelectLockParam, 136);

#ifdef __cplusplus
}
#endif

#endif
