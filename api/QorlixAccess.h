/* Doors, access capsules, and the record sets of access controllers and door stations. Doors have the
 * device's own numbers: whether the first is 0 or 1 depends on the device. */
#ifndef QORLIX_ACCESS_H
#define QORLIX_ACCESS_H

#include "QorlixTypes.h"

enum
{
    QX_DOOR_STATE_UNKNOWN = 0,
    QX_DOOR_STATE_OPEN = 1,
    QX_DOOR_STATE_CLOSE = 2,
    QX_DOOR_STATE_BREAK = 3,
    QX_DOOR_STATE_CLOSE_ALWAYS = 5,
    QX_DOOR_STATE_OPEN_ALWAYS = 6,
    QX_DOOR_STATE_NORMAL = 7
};

enum
{
    QX_DOOR_WORK_MODE_UNKNOWN = 0,
    QX_DOOR_WORK_MODE_NORMAL = 1,
    QX_DOOR_WORK_MODE_SHUT_LOCK = 2,
    QX_DOOR_WORK_MODE_UNUSED = 3,
    QX_DOOR_WORK_MODE_OPEN_DOOR_CONTINUE = 4
};

enum
{
    QX_LOCK_STATE_UNKNOWN = 0,
    QX_LOCK_STATE_OPEN = 1,
    QX_LOCK_STATE_CLOSE = 2,
    QX_LOCK_STATE_ABNORMAL = 3,
    QX_LOCK_STATE_FAKE_LOCKED = 4
};

enum
{
    QX_ACCESS_TYPE_UNKNOWN = 0,
    QX_ACCESS_TYPE_ENTRY = 1,
    QX_ACCESS_TYPE_EXIT = 2
};

/* QX_STATE_DOOR_STATUS */
typedef struct QX_DoorStatusInfo
{
    uint32_t dwSize;
    int32_t nChannel;
    int32_t emState; /* QX_DOOR_STATE_… */
} QX_DoorStatusInfo;
QX_SIZE(QX_DoorStatusInfo, 12);

/* QX_STATE_DOOR_WORK_MODE */
typedef struct QX_DoorWorkModeInfo
{
    uint32_t dwSize;
    int32_t nChannel;
    int32_t emWorkMode; /* QX_DOOR_WORK_MODE_… */
} QX_DoorWorkModeInfo;
QX_SIZE(QX_DoorWorkModeInfo, 12);

/* QX_CONTROL_SET_DOOR_WORK_MODE, for all doors */
typedef struct QX_DoorWorkModeParam
{
    uint32_t dwSize;
    int32_t emWorkMode; /* QX_DOOR_WORK_MODE_… */
} QX_DoorWorkModeParam;
QX_SIZE(QX_DoorWorkModeParam, 8);

enum
{
    QX_OPEN_DOOR_UNKNOWN = 0,
    QX_OPEN_DOOR_REMOTE = 1,
    QX_OPEN_DOOR_PASSWORD = 2,
    QX_OPEN_DOOR_CARD = 3,
    QX_OPEN_DOOR_BUTTON = 4
};

/* QX_CONTROL_OPEN_DOOR */
typedef struct QX_OpenDoorParam
{
    uint32_t dwSize;
    int32_t nChannel;      /* the door */
    const char* pszTarget; /* the device that the request is passed on to; NULL: none */
    char szUserID[32];
    int32_t emOpenType;       /* QX_OPEN_DOOR_…; always sent */
    int32_t nRemoteCheckCode; /* -1: none; 0 is sent */
} QX_OpenDoorParam;
QX_SIZE(QX_OpenDoorParam, 56);

/* QX_CONTROL_CLOSE_DOOR */
typedef struct QX_CloseDoorParam
{
    uint32_t dwSize;
    int32_t nChannel;
} QX_CloseDoorParam;
QX_SIZE(QX_CloseDoorParam, 8);

/* QX_CONTROL_CAPTURE_FINGERPRINT; the fingerprint comes as event "Fingerprint" */
typedef struct QX_CaptureFingerprintParam
{
    uint32_t dwSize;
    int32_t nChannel;
    char szReaderID[32];
} QX_CaptureFingerprintParam;
QX_SIZE(QX_CaptureFingerprintParam, 40);

typedef struct QX_GetLockVersionParam
{
    uint32_t dwSize;
    int32_t nChannel;
} QX_GetLockVersionParam;
QX_SIZE(QX_GetLockVersionParam, 8);

/* QX_STATE_LOCK_VERSION */
typedef struct QX_LockVersionInfo
{
    uint32_t dwSize;
    char szVersion[32];
    QX_TimeInfo stuBuildDate;
} QX_LockVersionInfo;
QX_SIZE(QX_LockVersionInfo, 68);

/* QX_CONTROL_SET_SAFE_LEVEL */
typedef struct QX_SafeLevelParam
{
    uint32_t dwSize;
    uint8_t byLevel;
} QX_SafeLevelParam;
QX_SIZE(QX_SafeLevelParam, 8);

enum
{
    QX_QR_CIPHER_UNKNOWN = 0,
    QX_QR_CIPHER_AES_256 = 1
};

/* How a controller decodes QR codes. */
typedef struct QX_QRCodeDecodeInfo
{
    uint32_t dwSize;
    int32_t emCipher; /* QX_QR_CIPHER_… */
    char szKey[36];
} QX_QRCodeDecodeInfo;
QX_SIZE(QX_QRCodeDecodeInfo, 44);

/* An access capsule: a lock between two doors. */

typedef struct QX_CapsuleChannelParam
{
    uint32_t dwSize;
    int32_t nChannel;
} QX_CapsuleChannelParam;
QX_SIZE(QX_CapsuleChannelParam, 8);

enum
{
    QX_LOCK_LINK_UNKNOWN = 0,
    QX_LOCK_LINK_ONLINE = 1,
    QX_LOCK_LINK_OFFLINE = 2
};

typedef struct QX_CapsuleLockState
{
    uint32_t dwSize;
    int32_t emLockState;   /* QX_LOCK_STATE_… */
    int32_t emOnlineState; /* QX_LOCK_LINK_… */
} QX_CapsuleLockState;
QX_SIZE(QX_CapsuleLockState, 12);

typedef struct QX_CapsuleHumanNum
{
    uint32_t dwSize;
    uint32_t nNumber; /* people inside */
} QX_CapsuleHumanNum;
QX_SIZE(QX_CapsuleHumanNum, 8);

/* Record sets. Set dwSize in every record, and in every time in it. */

/* The record sets, and the record of each. */
enum QX_RecordSetType
{
    QX_RECORD_SET_CARD = 1,         /* QX_AccessCardInfo */
    QX_RECORD_SET_PASSWORD = 2,     /* QX_AccessPasswordInfo */
    QX_RECORD_SET_ACCESS_EVENT = 3, /* QX_AccessRecordInfo */
    QX_RECORD_SET_HOLIDAY = 4,      /* QX_HolidayInfo */
    QX_RECORD_SET_TALK_CONTACT = 5, /* QX_TalkContactInfo */
    QX_RECORD_SET_TALK_LOG = 6,     /* QX_TalkLogInfo */
    QX_RECORD_SET_USER_STATE = 7,   /* QX_RegisterUserStateInfo */
    QX_RECORD_SET_ANNOUNCEMENT = 8, /* QX_AnnouncementInfo */
    QX_RECORD_SET_ALARM_RECORD = 9, /* QX_AlarmRecordInfo */
    QX_RECORD_SET_QR_CODE = 10      /* no record: only removing and clearing */
};

typedef struct QX_FingerprintPacketInfo
{
    uint32_t dwSize;
    int32_t nLength; /* bytes of one packet */
    int32_t nCount;
    uint8_t* pPacketData; /* nLength * nCount bytes, allocated by the caller */
} QX_FingerprintPacketInfo;
QX_SIZE(QX_FingerprintPacketInfo, 24);

/* Also takes the data that the device returns. */
typedef struct QX_FingerprintDataBlock
{
    int32_t nLength; /* bytes of one packet */
    int32_t nCount;
    uint8_t* pFingerprintData; /* allocated by the caller */
    int32_t nBufferLen;        /* bytes there is room for */
    int32_t nRealLen;          /* bytes of data: nLength * nCount */
    int32_t nDuressIndex;      /* the finger that raises a duress alarm */
    uint8_t byReserved[1020];
} QX_FingerprintDataBlock;
QX_SIZE(QX_FingerprintDataBlock, 1048);

/* The device's own numbers; a card that is read has 0, 1, 2 or 4. */
enum
{
    QX_CARD_STATUS_UNKNOWN = -1,
    QX_CARD_STATUS_FIRST = 0,
    QX_CARD_STATUS_LAST = 4
};

/* The device's own numbers, and 255. */
enum
{
    QX_CARD_TYPE_NONE = -1,
    QX_CARD_TYPE_FIRST = 0,
    QX_CARD_TYPE_LAST = 18
};

/* The device's own numbers. */
enum
{
    QX_TEST_ITEMS_NONE = -1,
    QX_TEST_ITEMS_FIRST = 0,
    QX_TEST_ITEMS_LAST = 4
};

/* QX_CONTROL_INSERT_RECORD encrypts a card, with its password, if the device offers that; QX_InsertAccessControlCards
 * sends it in clear. Fingerprints are always sent in clear.
 *
 * In this and the following records, stuCreateTime arrives in UTC but is sent as local time: convert it before you send
 * a record back.
 *
 * Read a record before you change it: a list with the count 0 takes all doors or floors away, and without doors also
 * all time sections. A change also takes away what these records have no room for: doors and time sections beyond the
 * 128th, a holiday's doors beyond the 32nd, and floors beyond the 64th. It may lose the fourth character of a card's
 * floor, its "UserType", "SpecialDaysSchedule" and "RepeatEnterRouteTimeout", and the "ValidCounts" of a password.
 * Where a device has these, send the records of ktprotocolstack/records/AccessRecords.h with QX_TransmitInfo. */
typedef struct QX_AccessCardInfo
{
    uint32_t dwSize;
    int32_t nRecNo;
    QX_TimeInfo stuCreateTime;
    char szCardNo[32];
    char szUserID[32];
    int32_t emCardStatus; /* QX_CARD_STATUS_… */
    int32_t emCardType;   /* QX_CARD_TYPE_… */
    char szPassword[64];
    int32_t nDoorNum;
    int32_t nDoors[32];
    int32_t nTimeSectionNum;
    int32_t nTimeSections[32];
    int32_t nUseTime; /* how often the card may be used */
    QX_TimeInfo stuValidDateStart;
    QX_TimeInfo stuValidDateEnd;
    BOOL bIsValid;
    QX_FingerprintPacketInfo stuFingerprint;
    BOOL bFirstEnter;
    char szCardName[64];
    char szZRQPosition[64];
    BOOL bHandicap;
    BOOL bFingerprintEx; /* 1: stuFingerprintEx is used, not stuFingerprint */
    QX_FingerprintDataBlock stuFingerprintEx;
    char szReserved[16];
    char szCitizenIDNo[32];
    int32_t nFloorNum;
    char szFloors[64][4];
    BOOL bDoorsEx; /* 1: the next four members are used, not the shorter lists */
    int32_t nDoorNumEx;
    int32_t nDoorsEx[128];
    int32_t nTimeSectionNumEx;
    int32_t nTimeSectionsEx[128];
    char szSection[64];
    char szWorkClass[256];
    QX_TimeInfo stuStartTimeInPeriodOfValidity;
    int32_t nTestItems; /* QX_TEST_ITEMS_… */
} QX_AccessCardInfo;
QX_SIZE(QX_AccessCardInfo, 3432);

typedef struct QX_AccessPasswordInfo
{
    uint32_t dwSize;
    int32_t nRecNo;
    QX_TimeInfo stuCreateTime;
    char szUserID[32];
    char szOpenDoorPassword[64];
    char szAlarmPassword[64];
    int32_t nDoorNum;
    int32_t nDoors[32];
    char szZRQPosition[64];
    int32_t nTimeSectionNum;
    int32_t nTimeSections[32];
    BOOL bDoorsEx; /* 1: the next four members are used, not the shorter lists */
    int32_t nDoorNumEx;
    int32_t nDoorsEx[128];
    int32_t nTimeSectionNumEx;
    int32_t nTimeSectionsEx[128];
    QX_TimeInfo stuValidDateStart;
    QX_TimeInfo stuValidDateEnd;
} QX_AccessPasswordInfo;
QX_SIZE(QX_AccessPasswordInfo, 1628);

/* The device's own numbers plus 1. An event may have higher ones, and has 10 and 11 for the device's 8 and 9. */
enum
{
    QX_OPEN_METHOD_UNKNOWN = 0,
    QX_OPEN_METHOD_FIRST = 1,
    QX_OPEN_METHOD_LAST = 12
};

/* The device's own numbers. */
enum
{
    QX_ESD_RESULT_NONE = -1,
    QX_ESD_RESULT_FIRST = 0,
    QX_ESD_RESULT_LAST = 6
};

typedef struct QX_AccessRecordInfo
{
    uint32_t dwSize;
    int32_t nRecNo;
    char szCardNo[32];
    char szPassword[64];
    QX_TimeInfo stuCreateTime;
    BOOL bStatus;
    int32_t emMethod; /* QX_OPEN_METHOD_… */
    int32_t nDoor;
    char szUserID[32];
    char szURL[260];
    char szReaderID[32];
    int32_t emCardType; /* QX_CARD_TYPE_… */
    int32_t nErrorCode;
    int32_t emType; /* QX_ACCESS_TYPE_… */
    char szClassNumber[32];
    char szPhoneNumber[16];
    char szCardName[64];
    char szSN[32];
    BOOL bCardNameEx; /* 1: szCardNameEx is sent; set by reading: then change szCardNameEx, or clear this */
    char szCardNameEx[128];
    char szSection[64];
    char szWorkClass[256];
    int32_t nTestItems; /* QX_TEST_ITEMS_… */
    uint32_t nHandValue;
    uint32_t nLeftFootValue;
    uint32_t nRightFootValue;
    int32_t nESDResult; /* QX_ESD_RESULT_… */
    uint8_t byReserved[128];
} QX_AccessRecordInfo;
QX_SIZE(QX_AccessRecordInfo, 1228);

typedef struct QX_HolidayInfo
{
    uint32_t dwSize;
    int32_t nRecNo;
    int32_t nDoorNum;
    int32_t nDoors[32];
    QX_TimeInfo stuDateStart;
    QX_TimeInfo stuDateEnd;
    BOOL bEnable;
    char szHolidayNo[32];
} QX_HolidayInfo;
QX_SIZE(QX_HolidayInfo, 240);

enum
{
    QX_CONTACT_TYPE_UNKNOWN = 0,
    QX_CONTACT_TYPE_ZRN = 1,
    QX_CONTACT_TYPE_ZRQ = 2
};

enum
{
    QX_CONTACT_REGISTER_UNKNOWN = 0,
    QX_CONTACT_REGISTER_PUBLIC = 1,
    QX_CONTACT_REGISTER_LOCAL = 2
};

/* The device's own numbers plus 1. */
enum
{
    QX_SLAVE_BIND_MODE_UNKNOWN = 0,
    QX_SLAVE_BIND_MODE_FIRST = 1,
    QX_SLAVE_BIND_MODE_LAST = 2
};

typedef struct QX_TalkContactInfo
{
    uint32_t dwSize;
    int32_t nRecNo;
    QX_TimeInfo stuCreateTime;
    char szFirstName[32];
    char szFamilyName[32];
    char szVTShortNumber[16];
    char szVTMiddleNumber[32];
    char szVTLongNumber[64];
    char szVTNetAddress[40];
    char szZRQPosition[64];
    int32_t emVTSlaveBindMode; /* QX_SLAVE_BIND_MODE_… */
    char szReserved1[32];
    char szReserved2[32];
    char szVTSlaveAddress[64];
    char szNickName[64];
    char szNotes[64];
    int32_t emType;         /* QX_CONTACT_TYPE_… */
    int32_t emRegisterType; /* QX_CONTACT_REGISTER_… */
    char szZRNPassword[64];
    char szZRQBuilding[64];
    char szZRQUnit[64];
    char szGroupNumber[64];
    int32_t nVTSlaveId;
    int32_t nVTSlavePort;
} QX_TalkContactInfo;
QX_SIZE(QX_TalkContactInfo, 852);

enum
{
    QX_TALK_LOG_INCOMING = 1,
    QX_TALK_LOG_OUTGOING = 2,
    QX_TALK_LOG_MISSED = 1,
    QX_TALK_LOG_RECEIVED = 2
};

enum
{
    QX_TALK_PEER_UNKNOWN = 0,
    QX_TALK_PEER_ZRQ = 1,
    QX_TALK_PEER_ZRN = 2,
    QX_TALK_PEER_ZRM = 3
};

typedef struct QX_TalkLogInfo
{
    uint32_t dwSize;
    int32_t nRecNo;
    QX_TimeInfo stuCreateTime;
    int32_t emCallType; /* QX_TALK_LOG_INCOMING, …_OUTGOING */
    int32_t emEndState; /* QX_TALK_LOG_MISSED, …_RECEIVED */
    char szPeerNumber[64];
    int32_t emPeerType; /* QX_TALK_PEER_… */
    char szLocalNumber[64];
    int32_t nTalkTime;
    int32_t nMessageTime;
    char szPicturePath[128];
} QX_TalkLogInfo;
QX_SIZE(QX_TalkLogInfo, 316);

enum
{
    QX_STATION_TYPE_UNKNOWN = 0,
    QX_STATION_TYPE_DIGIT_ZRN = 1,
    QX_STATION_TYPE_ANALOG_ZRN = 2,
    QX_STATION_TYPE_DIGIT_ZRQ = 3,
    QX_STATION_TYPE_ANALOG_ZRQ = 4
};

enum
{
    QX_LOCK_SUPPORT_UNKNOWN = 0,
    QX_LOCK_SUPPORT_YES = 1,
    QX_LOCK_SUPPORT_NO = 2
};

/* The device's own numbers plus 1. */
enum
{
    QX_VIDEO_TALK_STATE_UNKNOWN = 0,
    QX_VIDEO_TALK_STATE_FIRST = 1,
    QX_VIDEO_TALK_STATE_LAST = 6
};

/* The device's own numbers. */
enum
{
    QX_MONITOR_STATE_FIRST = 0,
    QX_MONITOR_STATE_LAST = 2,
    QX_MONITOR_STATE_UNKNOWN = 3
};

typedef struct QX_RegisterUserStateInfo
{
    uint32_t dwSize;
    int32_t nRecNo;
    QX_TimeInfo stuCreateTime;
    char szUserID[32];
    int32_t nOnline;
    char szAddress[64];
    int32_t nPort;
    int32_t emVideoTalkState; /* QX_VIDEO_TALK_STATE_… */
    QX_TimeInfo stuOnlineTime;
    QX_TimeInfo stuOfflineTime;
    int32_t emDevType;      /* QX_STATION_TYPE_… */
    int32_t emSupportLock;  /* QX_LOCK_SUPPORT_… */
    int32_t emMonitorState; /* QX_MONITOR_STATE_… */
} QX_RegisterUserStateInfo;
QX_SIZE(QX_RegisterUserStateInfo, 224);

enum
{
    QX_READ_FLAG_UNREAD = 0,
    QX_READ_FLAG_READ = 1,
    QX_READ_FLAG_UNKNOWN = 2
};

/* The device's own numbers. */
enum
{
    QX_ANNOUNCEMENT_STATE_FIRST = 0,
    QX_ANNOUNCEMENT_STATE_LAST = 2,
    QX_ANNOUNCEMENT_STATE_UNKNOWN = 3
};

typedef struct QX_AnnouncementInfo
{
    uint32_t dwSize;
    int32_t nRecNo;
    QX_TimeInfo stuCreateTime;
    QX_TimeInfo stuIssueTime;
    char szTitle[64];
    char szContent[256];
    char szUser[16];
    QX_TimeInfo stuExpirTime;
    int32_t emState;    /* QX_ANNOUNCEMENT_STATE_… */
    int32_t emReadFlag; /* QX_READ_FLAG_… */
} QX_AnnouncementInfo;
QX_SIZE(QX_AnnouncementInfo, 448);

typedef struct QX_AlarmRecordInfo
{
    uint32_t dwSize;
    int32_t nRecNo;
    QX_TimeInfo stuCreateTime;
    int32_t nChannel;
    int32_t emSenseMethod; /* QX_SENSE_METHOD_… */
    char szRoomNumber[32];
    int32_t emReadFlag; /* QX_READ_FLAG_… */
} QX_AlarmRecordInfo;
QX_SIZE(QX_AlarmRecordInfo, 84);

/* Reading and changing single records. */

/* QX_STATE_RECORD, QX_STATE_CARD_WITH_FINGERPRINT and the control types that change records. Only the second reads
 * fingerprints; the first tells their length and leaves the buffer as it is. */
typedef struct QX_RecordUpdaterParam
{
    uint32_t dwSize;
    int32_t emRecordSetType; /* QX_RECORD_SET_… */
    void* pRecord;           /* the record; to remove one, an int32_t with its number */
    int32_t nRecordLen;      /* bytes */
} QX_RecordUpdaterParam;
QX_SIZE(QX_RecordUpdaterParam, 24);

/* Searching a record set. The times of a search are the host's local time, but events and records have UTC: convert
 * them before you ask for all records since an event. */

typedef struct QX_FindRecordParam
{
    uint32_t dwSize;
    int32_t emRecordSetType; /* QX_RECORD_SET_…, up to QX_RECORD_SET_ALARM_RECORD */
    const void* pCondition;  /* that of the type, below; NULL: all records */
} QX_FindRecordParam;
QX_SIZE(QX_FindRecordParam, 16);

typedef struct QX_FindNextRecordParam
{
    uint32_t dwSize;
    int32_t nCount; /* records wanted */
} QX_FindNextRecordParam;
QX_SIZE(QX_FindNextRecordParam, 8);

typedef struct QX_FindNextRecordResult
{
    uint32_t dwSize;
    void* pRecords;         /* array of the type's records, allocated by the caller */
    int32_t nMaxCount;      /* records there is room for */
    int32_t nReturnedCount; /* 0: there are no more */
} QX_FindNextRecordResult;
QX_SIZE(QX_FindNextRecordResult, 24);

typedef struct QX_RecordSetSizeInfo
{
    uint32_t dwSize;
    int32_t nCount;
} QX_RecordSetSizeInfo;
QX_SIZE(QX_RecordSetSizeInfo, 8);

/* QX_RECORD_SET_CARD. All three members are always sent: szCardNo alone asks for an invalid card without
 * a user. */
typedef struct QX_FindCardCondition
{
    uint32_t dwSize;
    char szCardNo[32];
    char szUserID[32];
    BOOL bValid;
} QX_FindCardCondition;

/* QX_RECORD_SET_PASSWORD */
typedef struct QX_FindPasswordCondition
{
    uint32_t dwSize;
    char szUserID[32];
} QX_FindPasswordCondition;

/* QX_RECORD_SET_ACCESS_EVENT */
typedef struct QX_FindCardRecordCondition
{
    uint32_t dwSize;
    char szCardNo[32];
    QX_TimeInfo stuStartTime;
    QX_TimeInfo stuEndTime;
    BOOL bByCardNo; /* 1: szCardNo is used */
    BOOL bByTime;   /* 1: the times are used */
} QX_FindCardRecordCondition;

/* QX_RECORD_SET_TALK_CONTACT */
typedef struct QX_FindContactCondition
{
    uint32_t dwSize;
    int32_t nReserved;
    char szVTShortNumber[16];
} QX_FindContactCondition;

/* QX_RECORD_SET_TALK_LOG */
typedef struct QX_FindTalkLogCondition
{
    uint32_t dwSize;
    BOOL bByCallType;
    int32_t nCallTypeNum;
    int32_t emCallTypes[16]; /* QX_TALK_LOG_INCOMING, …_OUTGOING */
    BOOL bByEndState;
    int32_t nEndStateNum;
    int32_t emEndStates[16]; /* QX_TALK_LOG_MISSED, …_RECEIVED */
    BOOL bByTime;
    QX_TimeInfo stuStartTime;
    QX_TimeInfo stuEndTime;
} QX_FindTalkLogCondition;

/* QX_RECORD_SET_USER_STATE */
typedef struct QX_FindUserStateCondition
{
    uint32_t dwSize;
    BOOL bByUserID;
    char szUserID[32];
    BOOL bByOnline;
    int32_t nOnline;
    BOOL bByTalkState;
    int32_t emTalkState; /* QX_VIDEO_TALK_STATE_… */
} QX_FindUserStateCondition;

/* QX_RECORD_SET_ANNOUNCEMENT, QX_RECORD_SET_ALARM_RECORD */
typedef struct QX_FindTimeCondition
{
    uint32_t dwSize;
    BOOL bByTime;
    QX_TimeInfo stuStartTime;
    QX_TimeInfo stuEndTime;
} QX_FindTimeCondition;

/* Which authorisation class each right of a device's users belongs to. */

enum
{
    QX_AUTH_CLASS_UNKNOWN = 0,
    QX_AUTH_CLASS_USER_MANAGEMENT = 1,
    QX_AUTH_CLASS_SYSTEM_CONFIG = 2,
    QX_AUTH_CLASS_OFFLINE_USER = 3,
    QX_AUTH_CLASS_DEFAULT_UPDATE = 4,
    QX_AUTH_CLASS_PTZ_CONTROL = 5,
    QX_AUTH_CLASS_SYSTEM_INFO = 6,
    QX_AUTH_CLASS_MANUAL_CONTROL = 7,
    QX_AUTH_CLASS_BACKUP = 8,
    QX_AUTH_CLASS_COLOR_SET = 9,
    QX_AUTH_CLASS_STORAGE_CONFIG = 10,
    QX_AUTH_CLASS_EVENT_CONFIG = 11,
    QX_AUTH_CLASS_NETWORK_CONFIG = 12,
    QX_AUTH_CLASS_REMOTE_DEVICE = 13,
    QX_AUTH_CLASS_DELETE_LOG = 14,
    QX_AUTH_CLASS_SHUTDOWN = 15
};

/* …_CHANNEL: a right for a single channel. */
enum
{
    QX_RIGHT_UNKNOWN = 0,
    QX_RIGHT_SHUTDOWN = 1,
    QX_RIGHT_MONITOR = 2,
    QX_RIGHT_MONITOR_CHANNEL = 3,
    QX_RIGHT_REPLAY = 4,
    QX_RIGHT_REPLAY_CHANNEL = 5,
    QX_RIGHT_BACKUP = 6,
    QX_RIGHT_MANAGE_HARDDISK = 7,
    QX_RIGHT_MANAGE_PTZ = 8,
    QX_RIGHT_ACCOUNT = 9,
    QX_RIGHT_QUERY_LOG = 10,
    QX_RIGHT_DELETE_LOG = 11,
    QX_RIGHT_SYSTEM_UPDATE = 12,
    QX_RIGHT_AUTO_MAINTAIN = 13,
    QX_RIGHT_GENERAL_CONF = 14,
    QX_RIGHT_ENCODE_CONF = 15,
    QX_RIGHT_RECORD = 16,
    QX_RIGHT_RECORD_CONF = 17,
    QX_RIGHT_COM_CONF = 18,
    QX_RIGHT_NET_CONF = 19,
    QX_RIGHT_ALARM = 20,
    QX_RIGHT_ALARM_CONF = 21,
    QX_RIGHT_VIDEO_CONFIG = 22,
    QX_RIGHT_PTZ_CONFIG = 23,
    QX_RIGHT_OUTPUT_CONFIG = 24,
    QX_RIGHT_VIDEO_INPUT_CONFIG = 25,
    QX_RIGHT_DEFAULT_CONFIG = 26,
    QX_RIGHT_BACKUP_CONFIG = 27,
    QX_RIGHT_INTELLI_CONFIG = 28,
    QX_RIGHT_REMOTE_DEVICE = 29,
    QX_RIGHT_ATM_POS = 30,
    QX_RIGHT_OFFLINE_LOGINED_USER = 31,
    QX_RIGHT_AUDIO_AUTH = 32,
    QX_RIGHT_SPOT_SET = 33,
    QX_RIGHT_TV_SET = 34,
    QX_RIGHT_IPSAN = 35,
    QX_RIGHT_CONFIG = 36,
    QX_RIGHT_ARMING = 37,
    QX_RIGHT_DISARM = 38,
    QX_RIGHT_BYPASS = 39,
    QX_RIGHT_BYPASS_PARTIAL = 40,
    QX_RIGHT_ALARM_BELL = 41,
    QX_RIGHT_ALARM_CONFIRM_PARTIAL = 42,
    QX_RIGHT_DEFENCE_CONFIG_PARTIAL = 43,
    QX_RIGHT_ALARM_OUT_PARTIAL = 44,
    QX_RIGHT_TALK = 45,
    QX_RIGHT_WIRELESS_CONFIG = 46,
    QX_RIGHT_MOBILE_CONFIG = 47,
    QX_RIGHT_AUDIO_DETECT_CONFIG = 48,
    QX_RIGHT_NET_PREVIEW_CHANNEL = 49,
    QX_RIGHT_REBOOT = 50,
    QX_RIGHT_SYS_LENS = 51,
    QX_RIGHT_RAIN_BRUSH_CONFIG = 52,
    QX_RIGHT_LIGHTING_CONFIG = 53,
    QX_RIGHT_ACCESS_CONTROL = 54,
    QX_RIGHT_ACCESS_CONTROL_PARTIAL = 55,
    QX_RIGHT_DECODE_TOUR = 56,
    QX_RIGHT_VIDEO_OUT = 57,
    QX_RIGHT_PTZ_CHANNEL = 58,
    QX_RIGHT_MODIFY_LANGUAGE = 59,
    QX_RIGHT_MODIFY_VIDEO = 60,
    QX_RIGHT_COURSE_RECORD_CONTROL = 61,
    QX_RIGHT_COURSE_RECORD_SCHEDULE = 62,
    QX_RIGHT_COURSE_RECORD_MODIFY_SCHEDULE = 63,
    QX_RIGHT_COURSE_RECORD_INTELL_PARAM = 64,
    QX_RIGHT_CAMERA_PERIPHERAL = 65,
    QX_RIGHT_COURSE_RECORD_DOWNLOAD_MEDIA_FILE = 66,
    QX_RIGHT_COURSE_RECORD_MODIFY_MEDIA_FILE = 67,
    QX_RIGHT_COURSE_RECORD_DELETE_MEDIA_FILE = 68,
    QX_RIGHT_COURSE_RECORD_BACKUP_TO_USB = 69,
    QX_RIGHT_COURSE_RECORD_BACKUP_TO_FTP = 70,
    QX_RIGHT_COURSE_RECORD_EXPORT_ACCOUNT = 71,
    QX_RIGHT_COURSE_RECORD_QUERY_ACCOUNT = 72,
    QX_RIGHT_COURSE_RECORD_MODIFY_ACCOUNT = 73,
    QX_RIGHT_COURSE_RECORD_RESET_PASSWORD = 74,
    QX_RIGHT_COURSE_RECORD_AUTHORITY = 75
};

typedef struct QX_AuthClassifyInfo
{
    int32_t emClass;  /* QX_AUTH_CLASS_… */
    int32_t emRight;  /* QX_RIGHT_… */
    int32_t nChannel; /* -1: a right without channel */
    uint8_t byReserved[128];
} QX_AuthClassifyInfo;
QX_SIZE(QX_AuthClassifyInfo, 140);

typedef struct QX_AuthClassifyList
{
    uint32_t dwSize;
    int32_t nItemNum;
    QX_AuthClassifyInfo stuItems[256];
} QX_AuthClassifyList;
QX_SIZE(QX_AuthClassifyList, 35848);

#endif
