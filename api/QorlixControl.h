/* What QX_ControlDevice can do, and lifts, cabin screens, file delivery and power supplies. */
#ifndef QORLIX_CONTROL_H
#define QORLIX_CONTROL_H

#include "QorlixAlarm.h"
#include "QorlixTypes.h"

/* The comment of each type names the record that it takes. Records can be inserted into QX_RECORD_SET_CARD, _PASSWORD,
 * _ACCESS_EVENT, _HOLIDAY and _ANNOUNCEMENT, and updated in the first four. */
enum
{
    QX_CONTROL_REBOOT = 0,                       /* no record */
    QX_CONTROL_SHUTDOWN = 1,                     /* no record */
    QX_CONTROL_RESTORE_CONFIG = 2,               /* QX_RestoreConfigParam, or none: delete the configuration file */
    QX_CONTROL_START_PLAY_AUDIO = 3,             /* QX_PlayAudioParam; result: szText when it fails */
    QX_CONTROL_STOP_PLAY_AUDIO = 4,              /* no record; a result record is required */
    QX_CONTROL_START_ALARM_BELL = 5,             /* QX_AlarmBellParam */
    QX_CONTROL_STOP_ALARM_BELL = 6,              /* QX_AlarmBellParam */
    QX_CONTROL_OPEN_DOOR = 7,                    /* QX_OpenDoorParam */
    QX_CONTROL_CONFIRM_EVENT = 8,                /* QX_ConfirmEventParam */
    QX_CONTROL_CLEAR_LOG = 9,                    /* no record */
    QX_CONTROL_SET_ARM_MODE = 10,                /* QX_SetArmModeParam */
    QX_CONTROL_SET_BYPASS_MODE = 11,             /* QX_SetBypassModeParam */
    QX_CONTROL_INSERT_RECORD = 12,               /* QX_RecordUpdaterParam; result (required): nRecNo */
    QX_CONTROL_UPDATE_RECORD = 13,               /* QX_RecordUpdaterParam */
    QX_CONTROL_REMOVE_RECORD = 14,               /* QX_RecordUpdaterParam */
    QX_CONTROL_CLEAR_RECORD_SET = 15,            /* QX_RecordUpdaterParam */
    QX_CONTROL_CLOSE_DOOR = 16,                  /* QX_CloseDoorParam */
    QX_CONTROL_SET_SUBSYSTEM_ACTIVE = 17,        /* QX_SubSystemActiveParam */
    QX_CONTROL_SET_ALARM_OUT = 18,               /* QX_AlarmOutParam */
    QX_CONTROL_REFUSE_TALK = 19,                 /* QX_TalkRefuseParam */
    QX_CONTROL_SILENT_ALARM = 20,                /* no record; raises an alarm without a bell */
    QX_CONTROL_INSERT_RECORD_EX = 21,            /* QX_RecordUpdaterParam; result: nRecNo; sends the fingerprints too */
    QX_CONTROL_UPDATE_RECORD_EX = 22,            /* QX_RecordUpdaterParam; sends the fingerprints too */
    QX_CONTROL_CAPTURE_FINGERPRINT = 23,         /* QX_CaptureFingerprintParam */
    QX_CONTROL_SET_ARM_MODE_EX = 24,             /* QX_SetArmModeExParam; result: stuArmDetail */
    QX_CONTROL_REMOVE_WIRELESS_DEVICE = 25,      /* QX_WirelessDeviceRemoveParam */
    QX_CONTROL_MODIFY_WIRELESS_DEVICE = 26,      /* QX_WirelessDeviceParam */
    QX_CONTROL_UPDATE_SPEAK_FILES = 27,          /* QX_SpeakFileList */
    QX_CONTROL_ADD_WIRELESS_DEVICE = 28,         /* QX_WirelessDeviceParam */
    QX_CONTROL_REMOVE_ALL_WIRELESS_DEVICES = 29, /* QX_SizeOnlyRecord */
    QX_CONTROL_SET_DOOR_WORK_MODE = 30,          /* QX_DoorWorkModeParam */
    QX_CONTROL_SYNC_CABIN_LED_TIME = 31,         /* QX_SizeOnlyRecord */
    QX_CONTROL_PLAY_CABIN_LED = 32,              /* QX_CabinLedPlayControlParam */
    QX_CONTROL_MODIFY_CABIN_LED_CONTENT = 33,    /* QX_CabinLedContentParam */
    QX_CONTROL_REMOTE_TALK = 34,                 /* QX_RemoteTalkControlParam */
    QX_CONTROL_DELIVER_FILES = 35,               /* QX_DeliveryFileParam */
    QX_CONTROL_SET_SAFE_LEVEL = 36               /* QX_SafeLevelParam */
};

typedef struct QX_ControlDeviceParam
{
    uint32_t dwSize;
    int32_t emType; /* QX_CONTROL_… */
    void* pParam;   /* the record of the type */
} QX_ControlDeviceParam;
QX_SIZE(QX_ControlDeviceParam, 16);

typedef struct QX_ControlDeviceResult
{
    uint32_t dwSize;
    char szText[64];                   /* the device's reason why audio does not play */
    int32_t nRecNo;                    /* the number of an inserted record */
    QX_ArmModeDetailInfo stuArmDetail; /* why arming has failed */
} QX_ControlDeviceResult;
QX_SIZE(QX_ControlDeviceResult, 2132);

/* QX_CONTROL_START_PLAY_AUDIO */
typedef struct QX_PlayAudioParam
{
    uint32_t dwSize;
    char szPath[260]; /* a file on the device */
} QX_PlayAudioParam;
QX_SIZE(QX_PlayAudioParam, 264);

/* QX_CONTROL_REFUSE_TALK */
typedef struct QX_TalkRefuseParam
{
    uint32_t dwSize;
    int32_t nChannel;
} QX_TalkRefuseParam;
QX_SIZE(QX_TalkRefuseParam, 8);

enum
{
    QX_REMOTE_TALK_UNKNOWN = 0,
    QX_REMOTE_TALK_INVITE = 1
};

/* QX_CONTROL_REMOTE_TALK */
typedef struct QX_RemoteTalkControlParam
{
    uint32_t dwSize;
    int32_t emAction; /* QX_REMOTE_TALK_… */
} QX_RemoteTalkControlParam;
QX_SIZE(QX_RemoteTalkControlParam, 8);

/* Files that a video output shows: QX_CONTROL_DELIVER_FILES. */

enum
{
    QX_DELIVERY_MODE_ONCE = 1,
    QX_DELIVERY_MODE_REPEAT = 2,
    QX_DELIVERY_MODE_ALONE = 3
};

enum
{
    QX_DELIVERY_FILE_VIDEO = 1,
    QX_DELIVERY_FILE_IMAGE = 2,
    QX_DELIVERY_FILE_AUDIO = 3,
    QX_DELIVERY_FILE_TEXT = 4
};

enum
{
    QX_DELIVERY_REPLACE = 1,
    QX_DELIVERY_ADD = 2,
    QX_DELIVERY_REMOVE = 3,
    QX_DELIVERY_CLEAR = 4
};

typedef struct QX_DeliveryFileItem
{
    int32_t emFileType; /* QX_DELIVERY_FILE_… */
    char szURL[128];
    int32_t nSustain; /* how long it is shown */
    int32_t nPlayWithMode;
    char szURLEx[512]; /* a further URL */
    uint8_t byReserved[508];
} QX_DeliveryFileItem;

typedef struct QX_DeliveryFileItemEx
{
    int32_t emFileType; /* QX_DELIVERY_FILE_… */
    char szURL[128];
    int32_t nSustain; /* how long it is shown */
    int32_t nPlayWithMode;
    char szURLEx[512]; /* a further URL */
    QX_WeekSchedule stuTimeSection;
    int32_t nSize;
    int32_t nID;
    char szTXTContents[1024]; /* what a text entry shows */
} QX_DeliveryFileItemEx;

/* Over half a megabyte: do not put it on the stack. */
typedef struct QX_DeliveryFileParam
{
    uint32_t dwSize;
    int32_t nPort;
    int32_t emMode; /* QX_DELIVERY_MODE_… */
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    int32_t nFileNum;
    QX_DeliveryFileItem stuFiles[128];
    int32_t emType;     /* QX_DELIVERY_… */
    int32_t nFileNumEx; /* not 0: stuFilesEx is used, not stuFiles */
    QX_DeliveryFileItemEx stuFilesEx[128];
    int32_t nNumber;
    QX_WeekSchedule stuTimeSection;
    BOOL bEnable;
    char szName[128];
} QX_DeliveryFileParam;

/* Lifts. */

typedef struct QX_CallLiftParam
{
    uint32_t dwSize;
    char szFloor[4];
    char szRoomNo[12];
    char szUserID[8];
    char szCardNo[32];
    int32_t nSource;
} QX_CallLiftParam;
QX_SIZE(QX_CallLiftParam, 64);

typedef struct QX_ControlLiftParam
{
    uint32_t dwSize;
    int32_t nFloorNum;
    char szFloors[32][4];
    char szRoomNo[12];
    char szUserID[8];
    char szCardNo[32];
    int32_t nSource;
} QX_ControlLiftParam;
QX_SIZE(QX_ControlLiftParam, 192);

/* The LED screen of a lift cabin. */

/* The screen's own numbers plus 1; the last one is its 255. With any other no action is sent. */
enum
{
    QX_LED_ACTION_FIRST = 1,
    QX_LED_ACTION_LAST = 9
};

/* QX_CONTROL_PLAY_CABIN_LED */
typedef struct QX_CabinLedPlayControlParam
{
    uint32_t dwSize;
    int32_t emAction; /* QX_LED_ACTION_… */
} QX_CabinLedPlayControlParam;
QX_SIZE(QX_CabinLedPlayControlParam, 8);

/* QX_CONTROL_MODIFY_CABIN_LED_CONTENT */
typedef struct QX_CabinLedContentParam
{
    uint32_t dwSize;
    int32_t nCmd;
    int32_t nMsgId;
    int32_t nEffect;
    int32_t nSpeed;
    int32_t nDuration;
    char szText[512];
} QX_CabinLedContentParam;
QX_SIZE(QX_CabinLedContentParam, 536);

/* What QX_ControlCabinLED does, and its input and output. */
enum
{
    QX_CABIN_LED_GET_CONTENT = 4,       /* QX_CabinLedQueryParam, QX_CabinLedContentInfo */
    QX_CABIN_LED_SET_TIME_SCHEDULE = 5, /* QX_CabinLedTimeScheduleParam, none */
    QX_CABIN_LED_GET_TIME_SCHEDULE = 6, /* QX_CabinLedQueryParam, QX_CabinLedTimeScheduleInfo */
    QX_CABIN_LED_GET_ENCODING = 7       /* none, QX_CabinLedEncodingInfo */
};

typedef struct QX_CabinLedQueryParam
{
    uint32_t dwSize;
    int32_t nNumber; /* the message (content) or the screen (schedule) */
} QX_CabinLedQueryParam;
QX_SIZE(QX_CabinLedQueryParam, 8);

typedef struct QX_CabinLedContentInfo
{
    uint32_t dwSize;
    int32_t nMsgId;
    int32_t nEffect;
    int32_t nSpeed;
    int32_t nDuration;
    char szText[512];
} QX_CabinLedContentInfo;
QX_SIZE(QX_CabinLedContentInfo, 532);

typedef struct QX_CabinLedTimeScheduleParam
{
    uint32_t dwSize;
    int32_t nIndex; /* the screen */
    QX_TimeSection stuSections[8];
} QX_CabinLedTimeScheduleParam;
QX_SIZE(QX_CabinLedTimeScheduleParam, 232);

typedef struct QX_CabinLedTimeScheduleInfo
{
    uint32_t dwSize;
    QX_TimeSection stuSections[8];
} QX_CabinLedTimeScheduleInfo;
QX_SIZE(QX_CabinLedTimeScheduleInfo, 228);

typedef struct QX_CabinLedEncodingInfo
{
    uint32_t dwSize;
    int32_t nEncoding;
} QX_CabinLedEncodingInfo;
QX_SIZE(QX_CabinLedEncodingInfo, 8);

/* Notifications to a device. */

/* What QX_SendNotifyToDev sends. */
enum
{
    QX_NOTIFY_PATROL_STATUS = 1 /* QX_PatrolStatusParam */
};

enum
{
    QX_PATROL_START = 1,
    QX_PATROL_END = 2,
    QX_PATROL_FAIL = 3
};

typedef struct QX_PatrolStatusParam
{
    uint32_t dwSize;
    int32_t emStatus; /* QX_PATROL_… */
} QX_PatrolStatusParam;
QX_SIZE(QX_PatrolStatusParam, 8);

/* Power supplies and batteries. */

enum
{
    QX_POWER_CURRENT_UNKNOWN = 0,
    QX_POWER_CURRENT_OVER_CURRENT = 1,
    QX_POWER_CURRENT_NORMAL = 2,
    QX_POWER_CURRENT_UNDER_CURRENT = 3
};

typedef struct QX_PowerInfo
{
    uint32_t dwSize;
    BOOL bSwitchOn;
    int32_t emCurrentState; /* QX_POWER_CURRENT_… */
} QX_PowerInfo;
QX_SIZE(QX_PowerInfo, 12);

enum
{
    QX_BATTERY_PRESENCE_UNKNOWN = 0,
    QX_BATTERY_PRESENCE_EXIST = 1,
    QX_BATTERY_PRESENCE_MISSING = 2
};

enum
{
    QX_BATTERY_CHARGE_UNKNOWN = 0,
    QX_BATTERY_CHARGE_NORMAL = 1,
    QX_BATTERY_CHARGE_LOW = 2
};

typedef struct QX_BatteryInfo
{
    uint32_t dwSize;
    int32_t nPercent;
    BOOL bCharging;
    int32_t emPresence;    /* QX_BATTERY_PRESENCE_… */
    int32_t emChargeState; /* QX_BATTERY_CHARGE_… */
} QX_BatteryInfo;
QX_SIZE(QX_BatteryInfo, 20);

/* QX_STATE_POWER */
typedef struct QX_PowerStateInfo
{
    uint32_t dwSize;
    int32_t nPowerNum;
    QX_PowerInfo stuPowers[16];
    int32_t nBatteryNum;
    QX_BatteryInfo stuBatteries[16];
} QX_PowerStateInfo;
QX_SIZE(QX_PowerStateInfo, 524);

enum
{
    QX_REDUNDANT_POWER_UNKNOWN = 0,
    QX_REDUNDANT_POWER_ON = 1,
    QX_REDUNDANT_POWER_OFF = 2,
    QX_REDUNDANT_POWER_ON_FAULT = 3
};

/* QX_STATE_REDUNDANT_POWER */
typedef struct QX_RedundantPowerState
{
    uint32_t dwSize;
    int32_t nPowerNum;
    int32_t emStates[16]; /* QX_REDUNDANT_POWER_… */
} QX_RedundantPowerState;
QX_SIZE(QX_RedundantPowerState, 72);

#endif
