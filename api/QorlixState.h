/* The states of a device that QX_QueryState reads. */
#ifndef QORLIX_STATE_H
#define QORLIX_STATE_H

#include "QorlixTypes.h"

/* The comment of each type names what pBuffer holds. */
enum
{
    QX_STATE_DEVICE_IDENTITY = 0,         /* QX_DeviceIdentityInfo; what the device does not tell is empty */
    QX_STATE_AUDIO_FORMATS = 1,           /* QX_AudioFormatList */
    QX_STATE_API_VERSION = 2,             /* int32_t */
    QX_STATE_ATM_TRADE_TYPES = 3,         /* QX_ATMTradeTypeList */
    QX_STATE_CHANNEL_COUNT = 4,           /* QX_ChannelCountInfo */
    QX_STATE_REMOTE_DEVICES = 5,          /* array of QX_RemoteDevStatusInfo */
    QX_STATE_VIDEO_STANDARDS = 6,         /* int32_t, QX_VIDEO_STANDARD_… */
    QX_STATE_EXTRA_STREAM_NUM = 7,        /* int32_t */
    QX_STATE_NET_INTERFACES = 8,          /* array of QX_NetInterfaceInfo */
    QX_STATE_WORK_DIRECTORIES = 9,        /* QX_WorkDirectoryList */
    QX_STATE_POWER = 10,                  /* QX_PowerStateInfo */
    QX_STATE_SERVICES = 11,               /* QX_ServiceListInfo */
    QX_STATE_ALARM_CHANNELS = 12,         /* QX_ChannelsStateInfo */
    QX_STATE_EX_ALARM_CHANNELS = 13,      /* QX_ExAlarmChannelsInfo */
    QX_STATE_BYPASS_MODE = 14,            /* QX_BypassModeInfo */
    QX_STATE_ALARM_KEYBOARD_NUM = 15,     /* QX_DeviceCountInfo */
    QX_STATE_ACTIVATE_DEFENCE_AREAS = 16, /* QX_ActivateDefenceAreaInfo */
    QX_STATE_RECORD = 17,                 /* QX_RecordUpdaterParam, record types 1 to 4 */
    QX_STATE_DOOR_STATUS = 18,            /* QX_DoorStatusInfo */
    QX_STATE_CONNECTED = 19,              /* int32_t, 1 while the session is connected */
    QX_STATE_SUBSYSTEM_ACTIVE = 20,       /* QX_SubSystemActiveInfo */
    QX_STATE_SUBSYSTEMS = 21,             /* QX_SubSystemStateInfo */
    QX_STATE_FAULTS = 22,                 /* QX_FaultStateInfo; pInParam: QX_FaultStateParam */
    QX_STATE_DEFENCES = 23,               /* QX_DefenceStateInfo; pInParam: QX_DefenceStateParam */
    QX_STATE_WIRELESS_CODE_ID_NUM = 24,   /* QX_WirelessCodeIDNumInfo */
    QX_STATE_WIRELESS_CODE_IDS = 25,      /* QX_WirelessDeviceListParam of QX_WirelessDeviceInfo */
    QX_STATE_CARD_WITH_FINGERPRINT = 26,  /* QX_RecordUpdaterParam, record type 1 */
    QX_STATE_LOCK_VERSION = 27,           /* QX_LockVersionInfo; pInParam: QX_GetLockVersionParam */
    QX_STATE_DOOR_WORK_MODE = 28,         /* QX_DoorWorkModeInfo */
    QX_STATE_REDUNDANT_POWER = 29,        /* QX_RedundantPowerState */
    QX_STATE_WIRELESS_DEVICE_SIGNALS = 30 /* QX_WirelessDeviceListParam of QX_WirelessDeviceSignalInfo */
};

typedef struct QX_StateQueryParam
{
    uint32_t dwSize;
    int32_t emType;       /* QX_STATE_… */
    const void* pInParam; /* for the types that name one */
} QX_StateQueryParam;
QX_SIZE(QX_StateQueryParam, 16);

typedef struct QX_StateQueryInfo
{
    uint32_t dwSize;
    void* pBuffer;           /* the record or array of the type, dwSize set in each */
    int32_t nBufferSize;     /* bytes */
    int32_t nReturnedLength; /* bytes; if the array is full, there may be more records */
} QX_StateQueryInfo;
QX_SIZE(QX_StateQueryInfo, 24);

typedef struct QX_DeviceIdentityInfo
{
    uint32_t dwSize;
    char szSerialNo[64];
    char szDeviceType[64];
    char szAPIVersion[64];
    char szSoftwareVersion[64];
    char szHardwareVersion[64];
    char szWebVersion[64];
    QX_TimeInfo stuBuildDate; /* of the software; year, month and day */
} QX_DeviceIdentityInfo;
QX_SIZE(QX_DeviceIdentityInfo, 420);

typedef struct QX_AudioFormatInfo
{
    uint32_t dwSize;
    int32_t emCompression; /* QX_AUDIO_…; 0 also for a format that has no name there */
    int32_t nFrequency;    /* Hz */
    int32_t nDepth;        /* bits per sample */
    int32_t nPacketPeriod; /* milliseconds */
    int32_t nReserved[2];
} QX_AudioFormatInfo;
QX_SIZE(QX_AudioFormatInfo, 28);

typedef struct QX_AudioFormatList
{
    uint32_t dwSize;
    int32_t nFormatNum;
    QX_AudioFormatInfo stuFormats[64];
} QX_AudioFormatList;
QX_SIZE(QX_AudioFormatList, 1800);

typedef struct QX_ATMTradeTypeInfo
{
    uint32_t dwSize;
    char szName[64];
} QX_ATMTradeTypeInfo;
QX_SIZE(QX_ATMTradeTypeInfo, 68);

typedef struct QX_ATMTradeTypeList
{
    uint32_t dwSize;
    int32_t nTradeTypeNum;
    QX_ATMTradeTypeInfo stuTradeTypes[128];
} QX_ATMTradeTypeList;
QX_SIZE(QX_ATMTradeTypeList, 8712);

/* As of the login. */
typedef struct QX_ChannelCountInfo
{
    uint32_t dwSize;
    int32_t nVideoInputNum;
    int32_t nFurtherNums[2]; /* always 0 */
} QX_ChannelCountInfo;
QX_SIZE(QX_ChannelCountInfo, 16);

/* A device that this device is connected to. */
typedef struct QX_RemoteDevStatusInfo
{
    uint32_t dwSize;
    BOOL bOnline;
    char szDevice[64];
    uint32_t nError; /* the device's own code */
} QX_RemoteDevStatusInfo;
QX_SIZE(QX_RemoteDevStatusInfo, 76);

enum
{
    QX_VIDEO_STANDARD_PAL = 1,
    QX_VIDEO_STANDARD_NTSC = 2
};

enum
{
    QX_DHCP_DISABLE = 0,
    QX_DHCP_WORKING = 1,
    QX_DHCP_SUCCESS = 2
};

typedef struct QX_NetInterfaceInfo
{
    uint32_t dwSize;
    BOOL bValid;
    BOOL bVirtual;
    int32_t nSpeed;
    int32_t emDHCP; /* QX_DHCP_… */
    char szName[32];
    char szType[64];
    char szPhysicalAddress[32];
    char szApSSID[64];
    char szIPAddress[48];
    char szSubnetMask[48];
    char szDefaultGateway[48];
    char szDnsServers[2][48];
    char szVendor[64];
} QX_NetInterfaceInfo;
QX_SIZE(QX_NetInterfaceInfo, 516);

typedef struct QX_WorkDirectoryInfo
{
    uint32_t dwSize;
    char szPath[260];
    char szGroup[64];
    BOOL bCurrent;
    BOOL bError;
    uint64_t nFreeSpace;
    uint64_t nTotalSpace;
} QX_WorkDirectoryInfo;
QX_SIZE(QX_WorkDirectoryInfo, 352);

typedef struct QX_WorkDirectoryList
{
    uint32_t dwSize;
    int32_t nDirectoryNum;
    QX_WorkDirectoryInfo stuDirectories[32];
} QX_WorkDirectoryList;
QX_SIZE(QX_WorkDirectoryList, 11272);

typedef struct QX_ServiceInfo
{
    uint32_t dwSize;
    char szName[32];
} QX_ServiceInfo;
QX_SIZE(QX_ServiceInfo, 36);

typedef struct QX_ServiceListInfo
{
    uint32_t dwSize;
    int32_t nServiceNum;
    QX_ServiceInfo stuServices[128];
} QX_ServiceListInfo;
QX_SIZE(QX_ServiceListInfo, 4616);

typedef struct QX_DeviceCountInfo
{
    uint32_t dwSize;
    int32_t nDeviceNum;
} QX_DeviceCountInfo;
QX_SIZE(QX_DeviceCountInfo, 8);

#endif
