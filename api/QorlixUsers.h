/* User accounts, groups and their rights.
 *
 * Passwords travel as a digest, which is enough to log in with, or merely Base64-encoded to a device that asks for
 * login type "Basic". */
#ifndef QORLIX_USERS_H
#define QORLIX_USERS_H

#include "QorlixTypes.h"

/* The channels that a right applies to. If the device names none, the count is 0, and the right may apply to all. */
typedef struct QX_AuthorityDetail
{
    uint32_t dwSize;
    int32_t nAccessControlNum;
    int32_t nAccessControl[256];
    int32_t nAlarmConfirmNum;
    int32_t nAlarmConfirm[256];
    int32_t nAlarmOutNum;
    int32_t nAlarmOut[256];
    int32_t nBypassNum;
    int32_t nBypass[256];
    int32_t nDefenceConfigNum;
    int32_t nDefenceConfig[256];
} QX_AuthorityDetail;
QX_SIZE(QX_AuthorityDetail, 5144);

typedef struct QX_UserInfo
{
    uint32_t dwSize;
    uint32_t nID;
    char szName[32];
    char szPassword[64]; /* sent with a new user, never returned */
    char szType[32];
    QX_TimeInfo stuModifiedTime;
    char szMemo[32];
    char szGroup[128];
    char szAuthorityList[1024][32];
    int32_t nAuthorityNum;
    BOOL bReserved;
    BOOL bSharable;
    int32_t nLevel;
    int32_t nMaxMonitorChannels;
    int32_t nAnonymous;
    char szPoliceID[32];
    char szPoliceName[32];
    QX_AuthorityDetail stuAuthorityDetail;
} QX_UserInfo;
QX_SIZE(QX_UserInfo, 38328);

typedef struct QX_UserGroupInfo
{
    uint32_t dwSize;
    uint32_t nID;
    char szName[128];
    char szMemo[32];
    char szAuthorityList[1024][32];
    int32_t nAuthorityNum;
    QX_AuthorityDetail stuAuthorityDetail;
} QX_UserGroupInfo;
QX_SIZE(QX_UserGroupInfo, 38084);

/* A right that the device knows. */
typedef struct QX_AuthorityInfo
{
    uint32_t dwSize;
    char szName[32];
    char szMemo[32];
} QX_AuthorityInfo;
QX_SIZE(QX_AuthorityInfo, 68);

/* A user who is logged in. */
typedef struct QX_ActiveUserInfo
{
    uint32_t dwSize;
    uint32_t nID; /* of the connection, for QX_USER_KICK_OUT */
    char szName[32];
    char szGroup[128];
    int32_t nGroupLevel;
    char szClientType[32];
    char szClientAddress[48];
    QX_TimeInfo stuLoginTime;
} QX_ActiveUserInfo;
QX_SIZE(QX_ActiveUserInfo, 284);

/* The comment of each type names what pData points to. Read a user or group before you modify it: a list whose count
 * is 0 now takes all rights, or all channels of a right, away, where the device has any. Such a change fails when the
 * device does not say what the user or group has. A change also takes away the rights beyond the 1024th, and the
 * channels of a right beyond the 256th. */
enum
{
    QX_USER_ADD_GROUP = 0,       /* QX_UserGroupInfo */
    QX_USER_DELETE_GROUP = 1,    /* the group's name */
    QX_USER_MODIFY_GROUP = 2,    /* QX_ModifyGroupParam */
    QX_USER_ADD = 3,             /* QX_UserInfo */
    QX_USER_DELETE = 4,          /* the user's name */
    QX_USER_MODIFY = 5,          /* QX_ModifyUserParam */
    QX_USER_MODIFY_PASSWORD = 6, /* QX_ModifyPasswordParam */
    QX_USER_KICK_OUT = 7,        /* int32_t, the connection's id */
    QX_USER_BLOCK_PEER = 8,      /* QX_BlockPeerParam */
    QX_USER_GET = 9              /* QX_UserInfo: szName says whose, the rest is filled */
};

typedef struct QX_OperateUserParam
{
    uint32_t dwSize;
    int32_t emType; /* QX_USER_… */
    void* pData;
    int32_t nWaitTime; /* milliseconds */
} QX_OperateUserParam;
QX_SIZE(QX_OperateUserParam, 24);

typedef struct QX_ModifyGroupParam
{
    uint32_t dwSize;
    const char* pszName; /* the present one */
    const QX_UserGroupInfo* pGroup;
} QX_ModifyGroupParam;
QX_SIZE(QX_ModifyGroupParam, 24);

typedef struct QX_ModifyUserParam
{
    uint32_t dwSize;
    const char* pszName; /* the present one */
    const QX_UserInfo* pUser;
} QX_ModifyUserParam;
QX_SIZE(QX_ModifyUserParam, 24);

/* Sessions and live views of this user go on with the new password. */
typedef struct QX_ModifyPasswordParam
{
    uint32_t dwSize;
    const char* pszName;
    const char* pszOldPassword;
    const char* pszNewPassword;
} QX_ModifyPasswordParam;
QX_SIZE(QX_ModifyPasswordParam, 32);

typedef struct QX_BlockPeerParam
{
    uint32_t dwSize;
    int32_t nID; /* of the connection */
    int32_t nSeconds;
} QX_BlockPeerParam;
QX_SIZE(QX_BlockPeerParam, 12);

#endif
