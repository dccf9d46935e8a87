/* The wireless accessories of a device: keypads, detectors, remote controls, smart locks. */
#ifndef QORLIX_WIRELESS_H
#define QORLIX_WIRELESS_H

#include "QorlixTypes.h"

#ifdef __cplusplus
extern "C" {
#endif

enum
{
    QX_WIRELESS_DEVICE_UNKNOWN = 0,
    QX_WIRELESS_DEVICE_KEYBOARD = 1,
    QX_WIRELESS_DEVICE_DEFENCE = 2,
    QX_WIRELESS_DEVICE_REMOTE_CONTROL = 3,
    QX_WIRELESS_DEVICE_MAGNETOMETER = 4,
    QX_WIRELESS_DEVICE_SMART_LOCK = 7
};

enum
{
    QX_WIRELESS_MODE_UNKNOWN = 0,
    QX_WIRELESS_MODE_NORMAL = 1,
    QX_WIRELESS_MODE_POLLING = 2
};

enum
{
    QX_WIRELESS_SENSE_UNKNOWN = 0,
    QX_WIRELESS_SENSE_DOOR_MAGNETISM = 1,
    QX_WIRELESS_SENSE_GAS_SENSOR = 2,
    QX_WIRELESS_SENSE_CURTAIN_SENSOR = 3,
    QX_WIRELESS_SENSE_MOBILE_SENSOR = 4
};

/* szUser has room for 7 characters: a change cuts a longer one. To keep that, send "LowRateWPAN.modify" as JSON of your
 * own with QX_TransmitInfo. */
typedef struct QX_WirelessDeviceInfo
{
    uint32_t dwSize;
    uint64_t nID;
    int32_t emType; /* QX_WIRELESS_DEVICE_… */
    char szUser[8];
    BOOL bEnable;
    char szName[64];
    int32_t nChannel;
    int32_t emMode;        /* QX_WIRELESS_MODE_… */
    int32_t emSenseMethod; /* QX_WIRELESS_SENSE_… */
    char szSN[32];
    uint32_t nTaskID;
    char szRoomNo[64];
    uint32_t nMaxFingerprints; /* of a smart lock, as the next three */
    uint32_t nMaxCards;
    uint32_t nMaxPasswords;
    char szRandSalt[128];
} QX_WirelessDeviceInfo;
QX_SIZE(QX_WirelessDeviceInfo, 352);

/* QX_CONTROL_ADD_WIRELESS_DEVICE, which adds no smart lock and does not send bEnable, emMode and szUser, and
 * QX_CONTROL_MODIFY_WIRELESS_DEVICE, which does not send nChannel. Both dwSize must be set. */
typedef struct QX_WirelessDeviceParam
{
    uint32_t dwSize;
    QX_WirelessDeviceInfo stuDevice;
} QX_WirelessDeviceParam;
QX_SIZE(QX_WirelessDeviceParam, 360);

/* QX_CONTROL_REMOVE_WIRELESS_DEVICE */
typedef struct QX_WirelessDeviceRemoveParam
{
    uint32_t dwSize;
    uint64_t nID;
    char szSN[32];
} QX_WirelessDeviceRemoveParam;
QX_SIZE(QX_WirelessDeviceRemoveParam, 48);

/* QX_STATE_WIRELESS_CODE_ID_NUM */
typedef struct QX_WirelessCodeIDNumInfo
{
    uint32_t dwSize;
    int32_t nTotalNum; /* accessories that the device knows */
} QX_WirelessCodeIDNumInfo;
QX_SIZE(QX_WirelessCodeIDNumInfo, 8);

typedef struct QX_WirelessDeviceSignalInfo
{
    uint32_t dwSize;
    char szSN[32];
    uint32_t nSignal;
} QX_WirelessDeviceSignalInfo;
QX_SIZE(QX_WirelessDeviceSignalInfo, 40);

/* QX_STATE_WIRELESS_CODE_IDS and QX_STATE_WIRELESS_DEVICE_SIGNALS: one page of the accessories. */
typedef struct QX_WirelessDeviceListParam
{
    uint32_t dwSize;
    int32_t nStartIndex;
    int32_t nWantedNum;   /* and room of the array */
    int32_t nReturnedNum; /* entries of the answer; no more than nWantedNum of them are filled in */
    void* pRecords;       /* array of QX_WirelessDeviceInfo or QX_WirelessDeviceSignalInfo, allocated by the caller */
} QX_WirelessDeviceListParam;
QX_SIZE(QX_WirelessDeviceListParam, 24);

/* Subscribing to what happens to the accessories. */

enum
{
    QX_WIRELESS_ERROR_NONE = 0,
    QX_WIRELESS_ERROR_ALREADY_EXIST = 1,
    QX_WIRELESS_ERROR_OTHER = 2
};

/* pInfo lives until the callback returns; a smart lock's emType is QX_WIRELESS_DEVICE_UNKNOWN here. emError:
 * QX_WIRELESS_ERROR_… */
typedef void (*QX_WpanNotifyCallback)(QX_HANDLE hSession, QX_HANDLE hAttach, const QX_WirelessDeviceInfo* pInfo,
                                      int32_t emError, uint64_t dwUser);

typedef struct QX_WpanAttachParam
{
    uint32_t dwSize;
    QX_WpanNotifyCallback cbNotify;
    uint64_t dwUser;
} QX_WpanAttachParam;
QX_SIZE(QX_WpanAttachParam, 24);

/* Settings of an accessory. */

/* What QX_QueryWPANConfig and QX_SetupWPANConfig read and write. */
enum
{
    QX_WPAN_CONFIG_ACCESS_WORK_MODE = 0 /* array of QX_AccessWorkModeConfig */
};

enum
{
    QX_ACCESS_WORK_MODE_UNKNOWN = 0,
    QX_ACCESS_WORK_MODE_NORMAL = 1,
    QX_ACCESS_WORK_MODE_CLEAN = 2,
    QX_ACCESS_WORK_MODE_DECORATION = 3,
    QX_ACCESS_WORK_MODE_UNUSED = 4,
    QX_ACCESS_WORK_MODE_OUTSTANDING = 5
};

typedef struct QX_AccessWorkModeConfig
{
    uint32_t dwSize;
    int32_t emMode; /* QX_ACCESS_WORK_MODE_… */
} QX_AccessWorkModeConfig;
QX_SIZE(QX_AccessWorkModeConfig, 8);

/* What smart locks can hold. */

/* What QX_GetDevCaps reads, and its two records. */
enum
{
    QX_DEV_CAPS_SMART_LOCK = 1 /* QX_WirelessCapsParam, QX_WirelessCapsInfo */
};

typedef struct QX_DevCapsParam
{
    uint32_t dwSize;
    int32_t emType; /* QX_DEV_CAPS_… */
    const void* pInParam;
    void* pOutParam;
    int32_t nWaitTime; /* milliseconds */
} QX_DevCapsParam;
QX_SIZE(QX_DevCapsParam, 32);

typedef struct QX_WirelessCapsParam
{
    uint32_t dwSize;
    int32_t nReserved;
    int32_t nModuleType; /* 0: smart locks; nothing is read for others */
    char szSNs[16][32];  /* empty ones are left out */
} QX_WirelessCapsParam;
QX_SIZE(QX_WirelessCapsParam, 524);

typedef struct QX_SmartLockerCaps
{
    uint32_t nMaxFingerprints;
    uint32_t nMaxPasswords;
    uint32_t nMaxCards;
    uint8_t byReserved[132];
} QX_SmartLockerCaps;
QX_SIZE(QX_SmartLockerCaps, 144);

typedef struct QX_WirelessCapsInfo
{
    uint32_t dwSize;
    QX_SmartLockerCaps stuSmartLockers[16];
    int32_t nSmartLockerNum;
} QX_WirelessCapsInfo;
QX_SIZE(QX_WirelessCapsInfo, 2312);

#ifdef __cplusplus
}
#endif

#endif
