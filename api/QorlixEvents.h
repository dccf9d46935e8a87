/* Subscribing to alarms and events, the record of each event, and the entries of the event log. */
#ifndef QORLIX_EVENTS_H
#define QORLIX_EVENTS_H

#include "QorlixAccess.h"
#include "QorlixAlarm.h"
#include "QorlixTypes.h"

#ifdef __cplusplus
extern "C" {
#endif

enum /* EventAction of the catalogue has other numbers */
{
    QX_EVENT_ACTION_UNKNOWN = -1,
    QX_EVENT_ACTION_STOP = 0,
    QX_EVENT_ACTION_START = 1,
    QX_EVENT_ACTION_PULSE = 2 /* happened; has no duration */
};

/* Valid only during the callback, with all it points to. */
typedef struct QX_EventStreamRecord
{
    uint32_t dwSize;
    int32_t nIndex;
    char szCode[32];  /* the event's name, for example "AlarmLocal" */
    int32_t emAction; /* QX_EVENT_ACTION_… */
    void* pData;      /* the record of that event, below; NULL when it has none */
    int32_t nDataSize;
} QX_EventStreamRecord;
QX_SIZE(QX_EventStreamRecord, 64);

/* Called for one event after the other, on a thread of the library. */
typedef void (*QX_EventCallback)(QX_HANDLE hSession, const char* szCode, const QX_EventStreamRecord* pEvent,
                                 uint64_t dwUser);

typedef struct QX_EventCodeFilter
{
    uint32_t dwSize;
    /* "All" alone, or event names as this header writes them, joined by "&&". Only the events of this header are
     * delivered, also with "All". Others, such as "SmokeDetection", "FireWarning", "SOSAlert", "SystemTamper" and
     * "CrossLineDetection", are left out, and logged once. */
    char szCodes[1024];
} QX_EventCodeFilter;
QX_SIZE(QX_EventCodeFilter, 1028);

typedef struct QX_SubscribeParam
{
    uint32_t dwSize;
    QX_EventCodeFilter stuFilter;
    QX_EventCallback cbEvent;
    uint64_t dwUser;
} QX_SubscribeParam;
QX_SIZE(QX_SubscribeParam, 1048);

/* QX_CONTROL_CONFIRM_EVENT */
typedef struct QX_ConfirmEventParam
{
    uint32_t dwSize;
    int32_t nIndex;
    const char* pszPassword; /* NULL: confirm without one */
    const char* pszCode;     /* the event's name */
} QX_ConfirmEventParam;
QX_SIZE(QX_ConfirmEventParam, 24);

/*
 * The events' records. Above each stand the names of the events that bring it; "HumanTumbleInside", "DisableLockIn"
 * and "DisableLockOut" bring a plain QX_TimeInfo, "VideoMotion", "VideoLoss", "VideoBlind" and "RecordFailure" none.
 *
 * nIndex is the index of the event: the alarm input, door or channel. stuUTC is the device's time of the event. If
 * bRealUTC is 1, use stuRealUTC instead: such a device may have its local time in stuUTC. Records without dwSize never
 * change their size.
 */

/* "AlarmExtended", "Emergency", "BatteryLowPower", "IPConflict", "MacConflict", "AlarmInputSourceSignal", "AlarmClear",
 * "BellStatus", "PSTNBreakLine", "OpenDoorGroup" */
typedef struct QX_EventTimeInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
} QX_EventTimeInfo;
QX_SIZE(QX_EventTimeInfo, 36);

/* "AlarmLocal" */
typedef struct QX_AlarmLocalInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    int32_t emSenseMethod; /* QX_SENSE_METHOD_… */
    uint32_t dwEventID;
} QX_AlarmLocalInfo;
QX_SIZE(QX_AlarmLocalInfo, 44);

/* "StorageLowSpace" */
typedef struct QX_StorageLowSpaceInfo
{
    uint32_t dwSize;
    char szGroup[64];
    char szDevice[64];
    uint64_t nTotal; /* bytes */
    uint64_t nFree;
    int32_t nPercent;
    QX_TimeInfo stuUTC;
} QX_StorageLowSpaceInfo;
QX_SIZE(QX_StorageLowSpaceInfo, 192);

/* "StorageNotExist" */
typedef struct QX_StorageNotExistInfo
{
    uint32_t dwSize;
    char szGroup[64];
    QX_TimeInfo stuUTC;
} QX_StorageNotExistInfo;
QX_SIZE(QX_StorageNotExistInfo, 100);

enum
{
    QX_STORAGE_ERROR_UNKNOWN = 0,
    QX_STORAGE_ERROR_PARTITION = 1,
    QX_STORAGE_ERROR_INITIALIZE_FS = 2,
    QX_STORAGE_ERROR_READ_DATA = 3,
    QX_STORAGE_ERROR_WRITE_DATA = 4,
    QX_STORAGE_ERROR_RAID_FAILED = 5,
    QX_STORAGE_ERROR_RAID_DEGRADED = 6
};

/* "StorageFailure" */
typedef struct QX_StorageFailureInfo
{
    uint32_t dwSize;
    char szGroup[64];
    char szDevice[64];
    char szPath[260];
    int32_t emError; /* QX_STORAGE_ERROR_… */
    QX_TimeInfo stuUTC;
} QX_StorageFailureInfo;
QX_SIZE(QX_StorageFailureInfo, 428);

/* "TemperatureAlarm" */
typedef struct QX_TemperatureAlarmInfo
{
    uint32_t dwSize;
    char szName[64];
    float fCurrent;
    float fRangeLow;
    float fRangeHigh;
    QX_TimeInfo stuUTC;
} QX_TemperatureAlarmInfo;
QX_SIZE(QX_TemperatureAlarmInfo, 112);

/* "FanSpeedAlarm" */
typedef struct QX_FanSpeedAlarmInfo
{
    uint32_t dwSize;
    char szName[64];
    uint32_t nCurrent;
    uint32_t nRangeLow;
    uint32_t nRangeHigh;
    QX_TimeInfo stuUTC;
} QX_FanSpeedAlarmInfo;
QX_SIZE(QX_FanSpeedAlarmInfo, 112);

/* "NetAbort" */
typedef struct QX_NetAbortInfo
{
    uint32_t dwSize;
    int32_t nIndex;
    QX_TimeInfo stuUTC;
} QX_NetAbortInfo;
QX_SIZE(QX_NetAbortInfo, 40);

enum
{
    QX_POWER_TYPE_MAIN = 0,
    QX_POWER_TYPE_BACKUP = 1
};

enum
{
    QX_POWER_FAULT_LOST = 0
};

/* "PowerFault" */
typedef struct QX_PowerFaultInfo
{
    uint32_t dwSize;
    int32_t emPowerType; /* QX_POWER_TYPE_… */
    int32_t emFault;     /* QX_POWER_FAULT_… */
    QX_TimeInfo stuUTC;
} QX_PowerFaultInfo;
QX_SIZE(QX_PowerFaultInfo, 44);

/* "BatteryPower" */
typedef struct QX_BatteryPowerInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    int32_t nPercent;
    float fVoltage;
    BOOL bCharging;
} QX_BatteryPowerInfo;
QX_SIZE(QX_BatteryPowerInfo, 48);

/* "HumanInside" */
typedef struct QX_HumanInsideInfo
{
    int32_t nNumber; /* people in the cabin */
    QX_TimeInfo stuUTC;
} QX_HumanInsideInfo;
QX_SIZE(QX_HumanInsideInfo, 36);

/* "AutoInspection" */
typedef struct QX_AutoInspectionInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    QX_TimeInfo stuStartTime;
    BOOL bCheckResult; /* 1: passed */
} QX_AutoInspectionInfo;
QX_SIZE(QX_AutoInspectionInfo, 72);

/* "RadarHighSpeed" */
typedef struct QX_RadarHighSpeedInfo
{
    QX_DateTimeEx stuUTC;
    float fSpeed;
    char szPlate[16];
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[960];
} QX_RadarHighSpeedInfo;
QX_SIZE(QX_RadarHighSpeedInfo, 1056);

/* "PollingAlarm" */
typedef struct QX_PollingAlarmInfo
{
    QX_DateTimeEx stuUTC;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[976];
} QX_PollingAlarmInfo;
QX_SIZE(QX_PollingAlarmInfo, 1052);

enum
{
    QX_UPGRADE_EVENT_UNKNOWN = 0,
    QX_UPGRADE_EVENT_NONE = 1,
    QX_UPGRADE_EVENT_INVALID = 2,
    QX_UPGRADE_EVENT_NOT_ENOUGH_MEMORY = 3,
    QX_UPGRADE_EVENT_DOWNLOADING = 4,
    QX_UPGRADE_EVENT_DOWNLOAD_FAILED = 5,
    QX_UPGRADE_EVENT_DOWNLOAD_SUCCEEDED = 6,
    QX_UPGRADE_EVENT_PREPARING = 7,
    QX_UPGRADE_EVENT_UPGRADING = 8,
    QX_UPGRADE_EVENT_FAILED = 9,
    QX_UPGRADE_EVENT_SUCCEEDED = 10,
    QX_UPGRADE_EVENT_CANCELLED = 11,
    QX_UPGRADE_EVENT_FILE_MISMATCH = 12
};

/* "Upgrade" */
typedef struct QX_UpgradeStateInfo
{
    int32_t emState; /* QX_UPGRADE_EVENT_… */
    int32_t nProgress;
    char szFile[64];
    uint8_t byReserved[1024];
} QX_UpgradeStateInfo;
QX_SIZE(QX_UpgradeStateInfo, 1096);

enum
{
    QX_TRIGGER_MODE_UNKNOWN = 0,
    QX_TRIGGER_MODE_NET = 1,
    QX_TRIGGER_MODE_KEYBOARD = 2,
    QX_TRIGGER_MODE_REMOTE_CONTROL = 3
};

/* "ArmModeChange" */
typedef struct QX_ArmModeChangeInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    int32_t emMode; /* QX_ARM_MODE_… */
    uint32_t nID;
    int32_t emTriggerMode; /* QX_TRIGGER_MODE_… */
    uint32_t nUserCode;
} QX_ArmModeChangeInfo;
QX_SIZE(QX_ArmModeChangeInfo, 52);

/* "BypassModeChange" */
typedef struct QX_BypassModeChangeInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    BOOL bExtended; /* 1: an extended channel */
    int32_t emMode; /* QX_BYPASS_MODE_… */
    uint32_t nID;
    int32_t emTriggerMode; /* QX_TRIGGER_MODE_… */
} QX_BypassModeChangeInfo;
QX_SIZE(QX_BypassModeChangeInfo, 52);

/* "DefenceStatusChange" */
typedef struct QX_DefenceStatusChangeInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    int32_t emStatus; /* QX_DEFENCE_STATE_… */
} QX_DefenceStatusChangeInfo;
QX_SIZE(QX_DefenceStatusChangeInfo, 40);

/* "CIDEvent" */
typedef struct QX_CIDEventInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    char szCID[32];
} QX_CIDEventInfo;
QX_SIZE(QX_CIDEventInfo, 68);

enum
{
    QX_EMERGENCY_UNKNOWN = 0,
    QX_EMERGENCY_FIRE = 1,
    QX_EMERGENCY_DURESS = 2,
    QX_EMERGENCY_ROBBER = 3,
    QX_EMERGENCY_MEDICAL = 4,
    QX_EMERGENCY_EMERGENCY = 5
};

enum
{
    QX_EMERGENCY_MODE_UNKNOWN = 0,
    QX_EMERGENCY_MODE_KEYBOARD = 1,
    QX_EMERGENCY_MODE_WIRELESS_CONTROL = 2
};

/* "RCEmergencyCall" */
typedef struct QX_RCEmergencyCallInfo
{
    uint32_t dwSize;
    int32_t emAlarmType; /* QX_EMERGENCY_… */
    QX_TimeInfo stuUTC;
    int32_t emMode; /* QX_EMERGENCY_MODE_… */
    uint32_t nID;
} QX_RCEmergencyCallInfo;
QX_SIZE(QX_RCEmergencyCallInfo, 48);

enum
{
    QX_ALARM_SOURCE_UNKNOWN = 0,
    QX_ALARM_SOURCE_DIGIT = 1,
    QX_ALARM_SOURCE_ANALOG = 2,
    QX_ALARM_SOURCE_SMART_LOCK = 3
};

enum
{
    QX_PROFILE_ALARM_UNKNOWN = 0,
    QX_PROFILE_ALARM_PREVENT_REMOVE = 1,
    QX_PROFILE_ALARM_LOWER_POWER = 2,
    QX_PROFILE_ALARM_KEY = 3,
    QX_PROFILE_ALARM_DURESS = 4
};

/* "ProfileAlarmTransmit" */
typedef struct QX_ProfileAlarmTransmitInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    int32_t emSenseMethod; /* QX_SENSE_METHOD_… */
    char szUserID[128];
    int32_t emDevSrcType; /* QX_ALARM_SOURCE_… */
    int32_t emAlarmType;  /* QX_PROFILE_ALARM_… */
    BOOL bRealUTC;
    QX_TimeInfo stuRealUTC;
} QX_ProfileAlarmTransmitInfo;
QX_SIZE(QX_ProfileAlarmTransmitInfo, 212);

enum
{
    QX_BUS_TYPE_UNKNOWN = 0,
    QX_BUS_TYPE_M_BUS = 1,
    QX_BUS_TYPE_RS_485 = 2,
    QX_BUS_TYPE_CAN = 3,
    QX_BUS_TYPE_NET = 4
};

/* "ModuleLost" */
typedef struct QX_ModuleLostInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    int32_t nIndex;
    int32_t emBusType; /* QX_BUS_TYPE_… */
    int32_t nAddressNum;
    int32_t nAddresses[256];
    char szDevType[64];
    BOOL bOnline;
    char szSN[32];
} QX_ModuleLostInfo;
QX_SIZE(QX_ModuleLostInfo, 1172);

enum
{
    QX_LOW_POWER_DEVICE_UNKNOWN = 0,
    QX_LOW_POWER_DEVICE_REMOTE_CONTROL = 1,
    QX_LOW_POWER_DEVICE_DEFENCE = 2,
    QX_LOW_POWER_DEVICE_KEYBOARD = 3,
    QX_LOW_POWER_DEVICE_MAGNETOMETER = 4,
    QX_LOW_POWER_DEVICE_ALARM_BELL = 5,
    QX_LOW_POWER_DEVICE_SMART_LOCK = 6
};

enum
{
    QX_POWER_LEVEL_NORMAL = 0,
    QX_POWER_LEVEL_LOW = 1,
    QX_POWER_LEVEL_UNKNOWN = 2
};

/* "WireLessDevLowPower" */
typedef struct QX_WirelessDevLowPowerInfo
{
    int32_t nLowPower; /* QX_POWER_LEVEL_… */
    QX_NetTime stuUTC;
    uint32_t nID;
    int32_t emDevType; /* QX_LOW_POWER_DEVICE_… */
    char szSN[32];
    float fPercent;
    uint8_t byReserved[2052];
} QX_WirelessDevLowPowerInfo;
QX_SIZE(QX_WirelessDevLowPowerInfo, 2124);

/* "DefenceArmModeChange" */
typedef struct QX_DefenceArmModeChangeInfo
{
    int32_t emMode; /* QX_DEFENCE_ARM_MODE_… */
    int32_t nIndex;
    QX_DateTimeEx stuUTC;
    uint8_t byReserved[512];
} QX_DefenceArmModeChangeInfo;
QX_SIZE(QX_DefenceArmModeChangeInfo, 556);

/* "AlarmSubSystemStatus" */
typedef struct QX_SubSystemStatusInfo
{
    int32_t emStatus; /* QX_SUBSYSTEM_STATE_… */
    QX_DateTimeEx stuUTC;
    char szName[64];
    int32_t nIndex;
    int32_t emTriggerMode; /* QX_TRIGGER_MODE_… */
    uint8_t byReserved[508];
} QX_SubSystemStatusInfo;
QX_SIZE(QX_SubSystemStatusInfo, 620);

enum
{
    QX_SENSOR_STATUS_UNKNOWN = 0,
    QX_SENSOR_STATUS_SHORT = 1,
    QX_SENSOR_STATUS_BREAK = 2,
    QX_SENSOR_STATUS_INTRUDED = 3,
    QX_SENSOR_STATUS_MASK = 4,
    QX_SENSOR_STATUS_NORMAL = 5,
    QX_SENSOR_STATUS_OFFLINE = 6,
    QX_SENSOR_STATUS_ALARM = 7,
    QX_SENSOR_STATUS_FAULT = 8
};

enum
{
    QX_SENSOR_CHANGE_BEGAN = 0,
    QX_SENSOR_CHANGE_ENDED = 1
};

/* "SensorAbnormal" */
typedef struct QX_SensorAbnormalInfo
{
    int32_t nState; /* QX_SENSOR_CHANGE_… */
    int32_t nIndex;
    QX_DateTimeEx stuUTC;
    int32_t emStatus;      /* QX_SENSOR_STATUS_… */
    int32_t emSenseMethod; /* QX_SENSE_METHOD_… */
    uint8_t byReserved[1188];
} QX_SensorAbnormalInfo;
QX_SIZE(QX_SensorAbnormalInfo, 1240);

enum
{
    QX_ALARM_ACTION_PULSE = 0,
    QX_ALARM_ACTION_START = 1,
    QX_ALARM_ACTION_STOP = 2
};

/* "AlarmCutLine" */
typedef struct QX_CutLineInfo
{
    int32_t nIndex;
    int32_t emAction; /* QX_ALARM_ACTION_… */
    QX_DateTimeEx stuUTC;
    uint8_t byReserved[1024];
} QX_CutLineInfo;
QX_SIZE(QX_CutLineInfo, 1068);

/* The device's own numbers. */
enum
{
    QX_WIRELESS_LOG_TYPE_UNKNOWN = 0,
    QX_WIRELESS_LOG_TYPE_FIRST = 1,
    QX_WIRELESS_LOG_TYPE_LAST = 2
};

enum
{
    QX_WIRELESS_LOG_ACTION_OTHER = -1,
    QX_WIRELESS_LOG_ACTION_PULSE = 0
};

/* "WirelessLogInfo" */
typedef struct QX_WirelessLogEventInfo
{
    int32_t nAction; /* QX_WIRELESS_LOG_ACTION_… */
    int32_t nIndex;
    QX_DateTimeEx stuUTC;
    int32_t nType; /* QX_WIRELESS_LOG_TYPE_… */
    char szBinaryData[1024];
    char szLogInfo[2048];
} QX_WirelessLogEventInfo;
QX_SIZE(QX_WirelessLogEventInfo, 3120);

/* "AccessControl" */
typedef struct QX_AccessControlInfo
{
    uint32_t dwSize;
    char szName[128]; /* the door's */
    QX_TimeInfo stuUTC;
    int32_t emOpenType;   /* QX_ACCESS_TYPE_… */
    BOOL bStatus;         /* 1: passed, 0: refused */
    int32_t emCardType;   /* QX_CARD_TYPE_… */
    int32_t emOpenMethod; /* QX_OPEN_METHOD_… */
    char szCardNo[32];
    char szPassword[64];
    char szReaderID[32];
    char szSnapURL[256];
    int32_t nErrorCode;
    int32_t nRecNo;
    int32_t nNumbers;     /* snapshots taken */
    int32_t emCardStatus; /* QX_CARD_STATUS_… */
    char szSN[32];
    char szUserID[64];
    char szQRCode[512];
    char szCallLiftFloor[16];
    char szCompanionCards[6][32];
    int32_t nCompanionCardNum;
    char szCitizenIDNo[20];
    char szCitizenName[256];
    BOOL bRealUTC;
    QX_TimeInfo stuRealUTC;
    int32_t nFaceCheck;
    char szSection[64];
    char szWorkClass[256];
    int32_t nTestItems; /* QX_TEST_ITEMS_… */
    uint32_t nHandValue;
    uint32_t nLeftFootValue;
    uint32_t nRightFootValue;
    int32_t nESDResult; /* QX_ESD_RESULT_… */
    uint8_t byReserved[128];
} QX_AccessControlInfo;
QX_SIZE(QX_AccessControlInfo, 2184);

enum
{
    QX_ACCESS_SNAP_UNKNOWN = 0,
    QX_ACCESS_SNAP_CARD = 1,
    QX_ACCESS_SNAP_PASSWORD = 2,
    QX_ACCESS_SNAP_REMOTE = 3,
    QX_ACCESS_SNAP_BUTTON = 4,
    QX_ACCESS_SNAP_FINGERPRINT = 5,
    QX_ACCESS_SNAP_QR_CODE = 6,
    QX_ACCESS_SNAP_BLUETOOTH = 7,
    QX_ACCESS_SNAP_FACE = 8
};

/* "AccessSnap" */
typedef struct QX_AccessSnapInfo
{
    uint32_t dwSize;
    int32_t emSnapType; /* QX_ACCESS_SNAP_… */
    char szCardNo[32];
    char szPassword[64];
    char szFtpURL[260];
    int32_t nNumbers;
    QX_TimeInfo stuUTC;
    uint8_t byReserved[36];
} QX_AccessSnapInfo;
QX_SIZE(QX_AccessSnapInfo, 436);

enum
{
    QX_CARD_ACTION_UNKNOWN = 0,
    QX_CARD_ACTION_INSERT = 1,
    QX_CARD_ACTION_UPDATE = 2,
    QX_CARD_ACTION_REMOVE = 3
};

enum
{
    QX_CARD_RESULT_FAILED = 0,
    QX_CARD_RESULT_DONE = 1,
    QX_CARD_RESULT_UNKNOWN = 2
};

/* "AccessControlCardOperate" */
typedef struct QX_CardOperateInfo
{
    uint32_t dwSize;
    int32_t emActionType; /* QX_CARD_ACTION_… */
    char szCardNo[32];
    int32_t nResult; /* QX_CARD_RESULT_… */
    char szCredentialHolder[16];
    int32_t nUserType;
    char szSN[32];
    int32_t nIndex; /* of the credential */
    int32_t nTaskID;
    int32_t nErrorCode; /* only with QX_CARD_RESULT_FAILED */
} QX_CardOperateInfo;
QX_SIZE(QX_CardOperateInfo, 108);

/* "Fingerprint" */
typedef struct QX_FingerprintInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    char szReaderID[32];
    int32_t nPacketLen; /* bytes of one packet */
    int32_t nPacketNum;
    uint8_t* pPacketData; /* all packets, one after the other; NULL without */
    BOOL bCollectResult;
    char szCardNo[32];
    char szUserID[32];
} QX_FingerprintInfo;
QX_SIZE(QX_FingerprintInfo, 160);

/* "IDCardInfoCheck" */
typedef struct QX_IDCardCheckInfo
{
    uint32_t dwSize;
    int32_t nReserved[2];
    QX_TimeInfo stuUTC;
    char szCitizenID[64];
    char szName[64];
    char szIssueAuthority[128];
    char szCitizenAddress[128];
    QX_TimeInfo stuBirthday; /* only year, month and day are set in these three */
    QX_TimeInfo stuValidFrom;
    QX_TimeInfo stuValidTo;
    char szLatestAddress[128];
    uint32_t nArgFS;
    uint32_t nSex;
    uint8_t byReserved[1020];
} QX_IDCardCheckInfo;
QX_SIZE(QX_IDCardCheckInfo, 1680);

/* "LiftControlRequest" */
typedef struct QX_LiftControlRequestInfo
{
    uint32_t dwSize;
    int32_t nReserved[2];
    QX_TimeInfo stuUTC;
    int32_t nMethod;
    char szUserID[32];
    char szSrcAddr[64];
} QX_LiftControlRequestInfo;
QX_SIZE(QX_LiftControlRequestInfo, 144);

/* "ChassisIntruded" */
typedef struct QX_ChassisIntrudedInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    char szReaderID[32];
    uint32_t dwEventID;
    char szSN[32];
    BOOL bRealUTC;
    QX_TimeInfo stuRealUTC;
} QX_ChassisIntrudedInfo;
QX_SIZE(QX_ChassisIntrudedInfo, 140);

/* "DoorNotClosed", "BreakIn" */
typedef struct QX_DoorNotClosedInfo
{
    uint32_t dwSize;
    char szName[128];
    QX_TimeInfo stuUTC;
    uint32_t dwEventID;
    BOOL bRealUTC;
    QX_TimeInfo stuRealUTC;
} QX_DoorNotClosedInfo;
QX_SIZE(QX_DoorNotClosedInfo, 204);

/* "RepeatEnter" */
typedef struct QX_RepeatEnterInfo
{
    uint32_t dwSize;
    char szName[128];
    QX_TimeInfo stuUTC;
    char szCardNo[32];
    uint32_t dwEventID;
} QX_RepeatEnterInfo;
QX_SIZE(QX_RepeatEnterInfo, 200);

/* "Duress" */
typedef struct QX_DuressInfo
{
    uint32_t dwSize;
    char szName[128];
    char szCardNo[32];
    QX_TimeInfo stuUTC;
    uint32_t dwEventID;
    char szSN[32];
    char szUserID[32];
    BOOL bRealUTC;
    QX_TimeInfo stuRealUTC;
} QX_DuressInfo;
QX_SIZE(QX_DuressInfo, 300);

/* "DoorStatus" */
typedef struct QX_DoorStatusEventInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    int32_t emStatus; /* QX_DOOR_STATE_… */
    char szSN[256];
    BOOL bRealUTC;
    QX_TimeInfo stuRealUTC;
} QX_DoorStatusEventInfo;
QX_SIZE(QX_DoorStatusEventInfo, 332);

/* "LockStatus" */
typedef struct QX_LockStatusInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    int32_t emStatus; /* QX_LOCK_STATE_… */
} QX_LockStatusInfo;
QX_SIZE(QX_LockStatusInfo, 40);

enum
{
    QX_MALICIOUS_METHOD_UNKNOWN = 0,
    QX_MALICIOUS_METHOD_CARD = 1,
    QX_MALICIOUS_METHOD_PASSWORD = 2,
    QX_MALICIOUS_METHOD_FINGERPRINT = 3
};

/* "MaliciousAccessControl" */
typedef struct QX_MaliciousAccessInfo
{
    int32_t emAction; /* QX_ALARM_ACTION_… */
    QX_DateTimeEx stuUTC;
    int32_t emMethod; /* QX_MALICIOUS_METHOD_… */
    char szSN[32];
    int32_t nIndex;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[972];
} QX_MaliciousAccessInfo;
QX_SIZE(QX_MaliciousAccessInfo, 1092);

/* "AccessControlBlacklist" */
typedef struct QX_BlocklistAccessInfo
{
    int32_t nIndex;
    char szName[64];
    char szUserID[32];
    char szCardNo[64];
    char szCitizenIDNo[20];
    QX_DateTimeEx stuUTC;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[416];
} QX_BlocklistAccessInfo;
QX_SIZE(QX_BlocklistAccessInfo, 676);

/* "UnAuthorizedMaliciousSwip" */
typedef struct QX_UnauthorizedSwipeInfo
{
    int32_t nIndex;
    char szName[128];
    char szUserID[16];
    char szCardNo[64];
    QX_DateTimeEx stuUTC;
    uint8_t byReserved[476];
} QX_UnauthorizedSwipeInfo;
QX_SIZE(QX_UnauthorizedSwipeInfo, 724);

/* "QRCodeCheck" */
typedef struct QX_QRCodeCheckInfo
{
    int32_t nEventID;
    QX_DateTimeEx stuUTC;
    double dbPTS;
    char szQRCode[256];
    uint8_t byReserved[1024];
} QX_QRCodeCheckInfo;
QX_SIZE(QX_QRCodeCheckInfo, 1328);

/* The lock's own numbers. */
enum
{
    QX_LOCK_MODE_FIRST = 0,
    QX_LOCK_MODE_LAST = 1,
    QX_LOCK_MODE_UNKNOWN = 2
};

/* "LockMode" */
typedef struct QX_LockModeInfo
{
    int32_t nEventID;
    QX_DateTimeEx stuUTC;
    double dbPTS;
    char szSN[32];
    int32_t nMode; /* QX_LOCK_MODE_… */
    uint8_t byReserved[1020];
} QX_LockModeInfo;
QX_SIZE(QX_LockModeInfo, 1104);

/* "LockRoomNumBind" */
typedef struct QX_LockRoomBindInfo
{
    int32_t nEventID;
    QX_DateTimeEx stuUTC;
    double dbPTS;
    char szSN[32];
    char szName[64];
    uint32_t nTaskID;
    char szRoomNo[64];
    uint8_t byReserved[956];
} QX_LockRoomBindInfo;
QX_SIZE(QX_LockRoomBindInfo, 1168);

/* "DoorClosedManually", "DoorNotClosedLongTime" */
typedef struct QX_DoorClosedInfo
{
    int32_t nReserved;
    uint32_t dwEventID;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    int32_t nReserved2;
    char szName[128];
    uint8_t byReserved[1024];
} QX_DoorClosedInfo;
QX_SIZE(QX_DoorClosedInfo, 1208);

/* "CallNoAnswered" */
typedef struct QX_CallNoAnsweredInfo
{
    QX_DateTimeEx stuUTC;
    char szCallID[64];
    int32_t emCallState; /* QX_ALARM_ACTION_… */
    int32_t nIndex;
    uint8_t byReserved[1016];
} QX_CallNoAnsweredInfo;
QX_SIZE(QX_CallNoAnsweredInfo, 1124);

enum
{
    QX_CALLER_UNKNOWN = 0,
    QX_CALLER_PLATFORM = 1,
    QX_CALLER_LEADER = 2,
    QX_CALLER_SECURITY = 3
};

/* "Invite" */
typedef struct QX_InviteInfo
{
    uint32_t dwSize;
    int32_t emCaller; /* QX_CALLER_… */
    QX_TimeInfo stuUTC;
    int32_t nLevel;
    char szRemoteAddress[128];
    int32_t nRemotePort;
    int32_t nRemoteProtocol;
    char szRemoteUserName[128];
    char szRemotePassword[128];
    uint8_t byReserved[1024];
    BOOL bRealUTC;
    QX_TimeInfo stuRealUTC;
} QX_InviteInfo;
QX_SIZE(QX_InviteInfo, 1496);

/* "IgnoreInvite" */
typedef struct QX_IgnoreInviteInfo
{
    uint32_t dwSize;
    uint8_t byReserved[68];
} QX_IgnoreInviteInfo;
QX_SIZE(QX_IgnoreInviteInfo, 72);

/* "Hangup" */
typedef struct QX_HangupInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    char szRoomNo[128];
    uint8_t byReserved[36];
} QX_HangupInfo;
QX_SIZE(QX_HangupInfo, 200);

enum
{
    QX_STATION_STATE_UNKNOWN = 0,
    QX_STATION_STATE_BUSY = 1,
    QX_STATION_STATE_IDLE = 2
};

/* "VTStateUpdate" */
typedef struct QX_StationStateInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuUTC;
    int32_t emState; /* QX_STATION_STATE_… */
    char szLongNumber[24];
} QX_StationStateInfo;
QX_SIZE(QX_StationStateInfo, 64);

/*
 * The device's event log. QX_GetEventLog puts the record of one entry into the caller's buffer. Only the events
 * below are supported; their records end this header.
 */

typedef struct QX_EventLogParam
{
    uint32_t dwSize;
    uint32_t dwEventID;
} QX_EventLogParam;
QX_SIZE(QX_EventLogParam, 8);

typedef struct QX_EventLogResult
{
    uint32_t dwSize;
    int32_t nEventType;      /* QX_EVENT_LOG_…: names the record in the buffer */
    void* pBuffer;           /* allocated by the caller */
    int32_t nBufferSize;     /* bytes */
    int32_t nReturnedLength; /* bytes written */
} QX_EventLogResult;
QX_SIZE(QX_EventLogResult, 24);

/* nEventType */
enum
{
    QX_EVENT_LOG_ALARM_LOCAL = 8565,
    QX_EVENT_LOG_CHASSIS_INTRUDED = 12659,
    QX_EVENT_LOG_DOOR_NOT_CLOSED = 12663,
    QX_EVENT_LOG_BREAK_IN = 12664,
    QX_EVENT_LOG_REPEAT_ENTER = 12665,
    QX_EVENT_LOG_DURESS = 12672
};

enum
{
    QX_EVENT_LOG_ACTION_START = 0,
    QX_EVENT_LOG_ACTION_OTHER = 1
};

enum
{
    QX_DEFENCE_AREA_UNKNOWN = 0,
    QX_DEFENCE_AREA_IN_TIME = 1,
    QX_DEFENCE_AREA_DELAY = 2,
    QX_DEFENCE_AREA_FULL_DAY = 3,
    QX_DEFENCE_AREA_FOLLOW = 4,
    QX_DEFENCE_AREA_MEDICAL = 5,
    QX_DEFENCE_AREA_PANIC = 6,
    QX_DEFENCE_AREA_FIRE = 7,
    QX_DEFENCE_AREA_FULL_DAY_SOUND = 8,
    QX_DEFENCE_AREA_FULL_DAY_SILENT = 9,
    QX_DEFENCE_AREA_ENTRANCE1 = 10,
    QX_DEFENCE_AREA_ENTRANCE2 = 11,
    QX_DEFENCE_AREA_INSIDE = 12,
    QX_DEFENCE_AREA_OUTSIDE = 13,
    QX_DEFENCE_AREA_PEOPLE_DETECT = 14,
    QX_DEFENCE_AREA_ROBBERY = 15
};

enum
{
    QX_PTZ_LINK_NONE = 0,
    QX_PTZ_LINK_PRESET = 1,
    QX_PTZ_LINK_TOUR = 2,
    QX_PTZ_LINK_PATTERN = 3
};

typedef struct QX_EventPtzLink
{
    int32_t emType; /* QX_PTZ_LINK_… */
    int32_t nValue; /* number of the preset, tour or pattern */
} QX_EventPtzLink;
QX_SIZE(QX_EventPtzLink, 8);

enum
{
    QX_HANDLER_RECORD = 0x002,
    QX_HANDLER_PTZ_LINK = 0x004,
    QX_HANDLER_MAIL = 0x008,
    QX_HANDLER_MONITOR_TOUR = 0x010,
    QX_HANDLER_TIP = 0x020,
    QX_HANDLER_ALARM_OUT = 0x040,
    QX_HANDLER_BEEP = 0x100,
    QX_HANDLER_VOICE = 0x200,
    QX_HANDLER_SNAPSHOT = 0x400
};

enum
{
    QX_MAIL_ATTACHMENT_PICTURE = 0,
    QX_MAIL_ATTACHMENT_VIDEO = 1
};

/* What the device does when the event happens. A channel's byte is 1 when it takes part. */
typedef struct QX_EventHandlerInfo
{
    uint32_t dwActionMask;
    uint32_t dwActionFlags; /* QX_HANDLER_… */
    uint8_t byAlarmOutChannels[32];
    int32_t nAlarmOutLatch;
    uint8_t byRecordChannels[32];
    int32_t nRecordLatch;
    uint8_t bySnapshotChannels[16];
    uint8_t byReserved[16];
    uint8_t byTourChannels[32];
    QX_EventPtzLink stuPtzLinks[32]; /* one per channel */
    int32_t nDejitter;
    uint8_t byReserved2[32];
    uint8_t byMessageEnable;
    uint8_t byMMSEnable;
    uint8_t byReserved3[1];
    uint8_t byMatrixEnable;
    uint8_t byReserved4[4];
    uint8_t byLogEnable;
    uint8_t bySnapshotPeriod;
    uint8_t byReserved5[32];
    uint8_t byMailAttachmentType; /* QX_MAIL_ATTACHMENT_… */
    uint8_t byMailMaxSize;
    uint8_t byMailMaxTime;
    uint8_t byReserved6[475];
} QX_EventHandlerInfo;
QX_SIZE(QX_EventHandlerInfo, 956);

typedef struct QX_AlarmLocalLogInfo
{
    uint32_t dwSize;
    int32_t nChannel;
    int32_t emAction; /* QX_EVENT_LOG_ACTION_… */
    QX_NetTime stuUTC;
    int32_t emSenseMethod; /* QX_SENSE_METHOD_… */
    QX_EventHandlerInfo stuEventHandler;
    int32_t emDefenceAreaType; /* QX_DEFENCE_AREA_… */
    uint32_t dwEventID;
    char szName[32];
    uint8_t byReserved[2868];
} QX_AlarmLocalLogInfo;
QX_SIZE(QX_AlarmLocalLogInfo, 3904);

typedef struct QX_ChassisIntrudedLogInfo
{
    uint32_t dwSize;
    int32_t emAction; /* QX_EVENT_LOG_ACTION_… */
    QX_NetTime stuUTC;
    int32_t nChannel;
    char szReaderID[32];
    uint32_t dwEventID;
    char szSN[32];
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[4];
} QX_ChassisIntrudedLogInfo;
QX_SIZE(QX_ChassisIntrudedLogInfo, 148);

typedef struct QX_DoorNotClosedLogInfo
{
    uint32_t dwSize;
    int32_t nChannel;
    char szName[128];
    QX_NetTime stuUTC;
    int32_t emAction; /* QX_EVENT_LOG_ACTION_… */
    uint32_t dwEventID;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
} QX_DoorNotClosedLogInfo;
QX_SIZE(QX_DoorNotClosedLogInfo, 208);

typedef struct QX_BreakInLogInfo
{
    uint32_t dwSize;
    int32_t nChannel;
    char szName[128];
    QX_NetTime stuUTC;
    uint32_t dwEventID;
    uint8_t byReserved[4];
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved2[4];
} QX_BreakInLogInfo;
QX_SIZE(QX_BreakInLogInfo, 212);

typedef struct QX_RepeatEnterLogInfo
{
    uint32_t dwSize;
    int32_t nChannel;
    char szName[128];
    QX_NetTime stuUTC;
    char szCardNo[32];
    uint32_t dwEventID;
} QX_RepeatEnterLogInfo;
QX_SIZE(QX_RepeatEnterLogInfo, 196);

typedef struct QX_DuressLogInfo
{
    uint32_t dwSize;
    int32_t nChannel;
    char szName[128];
    char szCardNo[32];
    QX_NetTime stuUTC;
    uint32_t dwEventID;
    char szSN[32];
    char szUserID[12];
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved[32];
} QX_DuressLogInfo;
QX_SIZE(QX_DuressLogInfo, 312);

#ifdef __cplusplus
}
#endif

#endif
