/* New firmware for a device. */
#ifndef QORLIX_UPGRADE_H
#define QORLIX_UPGRADE_H

#include "QorlixTypes.h"

#ifdef __cplusplus
extern "C" {
#endif

/* After QX_UPGRADE_UPGRADING and QX_UPGRADE_SUCCEEDED the event "Upgrade" reports how the installation ends. */
enum
{
    QX_UPGRADE_PREPARING = 0,
    QX_UPGRADE_DOWNLOADING = 1, /* the file is on its way to the device */
    QX_UPGRADE_UPGRADING = 2,   /* the device has the whole file and may be installing it: do not switch it off */
    QX_UPGRADE_INVALID = 3,     /* the device does not take the file */
    QX_UPGRADE_FAILED = 4,
    QX_UPGRADE_SUCCEEDED = 5, /* the device has the whole file and is installing it: do not switch it off */
    QX_UPGRADE_CANCELLED = 6,
    QX_UPGRADE_NOT_ENOUGH_MEMORY = 7
};

typedef struct QX_UpgradeProgressInfo
{
    uint32_t dwSize;
    int32_t emState; /* QX_UPGRADE_… */
    int32_t nPercent;
    char szFileName[260];
    uint32_t nTotalSize; /* bytes */
    uint32_t nSentSize;
    QX_HANDLE hUpgrade;
} QX_UpgradeProgressInfo;
QX_SIZE(QX_UpgradeProgressInfo, 288);

/* pProgress lives until the callback returns. */
typedef void (*QX_UpgradeProgressCallback)(QX_HANDLE hSession, const QX_UpgradeProgressInfo* pProgress,
                                           uint64_t dwUser);

typedef struct QX_StartUpgradeParam
{
    uint32_t dwSize;
    const char* pszFileName;
    QX_UpgradeProgressCallback cbProgress;
    uint64_t dwUser;
} QX_StartUpgradeParam;
QX_SIZE(QX_StartUpgradeParam, 32);

#ifdef __cplusplus
}
#endif

#endif
