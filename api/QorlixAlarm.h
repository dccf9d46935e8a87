/* Alarm panels: arming, bypass, alarm inputs and outputs, sub-systems, defence areas and their states. */
#ifndef QORLIX_ALARM_H
#define QORLIX_ALARM_H

#include "QorlixTypes.h"

/* What detects an alarm. */
enum
{
    QX_SENSE_METHOD_UNKNOWN = -1,
    QX_SENSE_METHOD_DOOR_MAGNETISM = 0,
    QX_SENSE_METHOD_PASSIVE_INFRARED = 1,
    QX_SENSE_METHOD_GAS_SENSOR = 2,
    QX_SENSE_METHOD_SMOKING_SENSOR = 3,
    QX_SENSE_METHOD_WATER_SENSOR = 4,
    QX_SENSE_METHOD_ACTIVE_INFRARED = 5,
    QX_SENSE_METHOD_GLASS_SENSOR = 6,
    QX_SENSE_METHOD_EMERGENCY_SWITCH = 7,
    QX_SENSE_METHOD_SHOCK_SENSOR = 8,
    QX_SENSE_METHOD_DOUBLE_METHOD = 9,
    QX_SENSE_METHOD_THREE_METHOD = 10,
    QX_SENSE_METHOD_TEMP_SENSOR = 11,
    QX_SENSE_METHOD_HUMIDITY_SENSOR = 12,
    QX_SENSE_METHOD_WIND_SENSOR = 13,
    QX_SENSE_METHOD_CALL_BUTTON = 14,
    QX_SENSE_METHOD_GAS_PRESSURE = 15,
    QX_SENSE_METHOD_GAS_CONCENTRATION = 16,
    QX_SENSE_METHOD_GAS_FLOW = 17,
    QX_SENSE_METHOD_OTHER_SENSOR = 18,
    QX_SENSE_METHOD_OIL = 19,
    QX_SENSE_METHOD_MILEAGE_SENSOR = 20,
    QX_SENSE_METHOD_URGENCY_BUTTON = 21,
    QX_SENSE_METHOD_STEAL = 22,
    QX_SENSE_METHOD_PERIMETER = 23,
    QX_SENSE_METHOD_PREVENT_REMOVE = 24,
    QX_SENSE_METHOD_DOOR_BELL = 25,
    QX_SENSE_METHOD_ALTER_VOLT = 26,
    QX_SENSE_METHOD_DIRECT_VOLT = 27,
    QX_SENSE_METHOD_ALTER_CUR = 28,
    QX_SENSE_METHOD_DIRECT_CUR = 29,
    QX_SENSE_METHOD_RSU_GENERAL = 30,
    QX_SENSE_METHOD_RSU_DOOR = 31,
    QX_SENSE_METHOD_RSU_POWER_OFF = 32,
    QX_SENSE_METHOD_TEMP1500 = 33,
    QX_SENSE_METHOD_TEMP_DS18B20 = 34,
    QX_SENSE_METHOD_HUMIDITY1500 = 35,
    QX_SENSE_METHOD_INFRARED = 36,
    QX_SENSE_METHOD_FIRE_ALARM = 37,
    QX_SENSE_METHOD_CO2 = 38,
    QX_SENSE_METHOD_SOUND = 39,
    QX_SENSE_METHOD_PM25 = 40,
    QX_SENSE_METHOD_SF6 = 41,
    QX_SENSE_METHOD_O3 = 42,
    QX_SENSE_METHOD_AMBIENT_LIGHT = 43,
    QX_SENSE_METHOD_SIGN_IN_BUTTON = 44,
    QX_SENSE_METHOD_LIQUID_LEVEL = 45,
    QX_SENSE_METHOD_DISTANCE = 46,
    QX_SENSE_METHOD_WATER_FLOW = 47,
    QX_SENSE_METHOD_KEYPRESS_SENSOR = 48,
    QX_SENSE_METHOD_TEMP_AND_HUMIDITY_SM7820B = 49,
    QX_SENSE_METHOD_WATT_HOUR_DDSU666 = 50,
    QX_SENSE_METHOD_CURTAIN_SENSOR = 51,
    QX_SENSE_METHOD_CASE_PREVENT_REMOVE = 52
};

/* Of the whole panel. */
enum
{
    QX_ARM_MODE_UNKNOWN = -1, /* only reported */
    QX_ARM_MODE_DISARM = 0,
    QX_ARM_MODE_ARM = 1,
    QX_ARM_MODE_FORCE_ARM = 2, /* although channels are not ready; only set */
    QX_ARM_MODE_PART_ARM = 3   /* only reported */
};

/* Of one defence area or sub-system. */
enum
{
    QX_DEFENCE_ARM_MODE_UNKNOWN = 0,
    QX_DEFENCE_ARM_MODE_ARM = 1,
    QX_DEFENCE_ARM_MODE_DISARM = 2
};

enum
{
    QX_BYPASS_MODE_UNKNOWN = 0,
    QX_BYPASS_MODE_BYPASS = 1,
    QX_BYPASS_MODE_NORMAL = 2,
    QX_BYPASS_MODE_ISOLATED = 3
};

enum
{
    QX_SUBSYSTEM_STATE_UNKNOWN = 0,
    QX_SUBSYSTEM_STATE_ACTIVE = 1,
    QX_SUBSYSTEM_STATE_INACTIVE = 2,
    QX_SUBSYSTEM_STATE_UNDISTRIBUTED = 3,
    QX_SUBSYSTEM_STATE_ALL_ARMING = 4,
    QX_SUBSYSTEM_STATE_ALL_DISARMING = 5,
    QX_SUBSYSTEM_STATE_PART_ARMING = 6
};

enum
{
    QX_DEFENCE_STATE_UNKNOWN = 0,
    QX_DEFENCE_STATE_BYPASS = 1,
    QX_DEFENCE_STATE_OPEN = 2,
    QX_DEFENCE_STATE_CLOSE = 3,
    QX_DEFENCE_STATE_ALARMING = 4
};

/* Arming. Give the panel's password as plain text. The library sends a digest of it, but only encodes it in Base64 for
 * a device that asks for login type "Basic". */

/* QX_CONTROL_SET_ARM_MODE */
typedef struct QX_SetArmModeParam
{
    uint32_t dwSize;
    const char* pszPassword;
    int32_t emMode; /* QX_ARM_MODE_… */
} QX_SetArmModeParam;
QX_SIZE(QX_SetArmModeParam, 24);

enum
{
    QX_ARM_PROFILE_OUTDOOR = 1,
    QX_ARM_PROFILE_AT_HOME = 2,
    QX_ARM_PROFILE_WHOLE = 3,
    QX_ARM_PROFILE_RIGHT_NOW = 4
};

/* QX_CONTROL_SET_ARM_MODE_EX; also after FALSE the panel may be armed */
typedef struct QX_SetArmModeExParam
{
    uint32_t dwSize;
    int32_t emMode; /* QX_ARM_MODE_… */
    const char* pszPassword;
    int32_t emProfile;     /* QX_ARM_PROFILE_… */
    const char* pszTarget; /* not used */
} QX_SetArmModeExParam;
QX_SIZE(QX_SetArmModeExParam, 32);

/* What has kept the panel from arming. */
typedef struct QX_ArmModeDetailInfo
{
    uint32_t dwSize;
    int32_t nAlarmSourceNum;
    int32_t nAlarmSources[256];
    int32_t nAlarmLinkNum;
    int32_t nAlarmLinks[256];
} QX_ArmModeDetailInfo;
QX_SIZE(QX_ArmModeDetailInfo, 2060);

typedef struct QX_SubsystemArmModeParam
{
    uint32_t dwSize;
    int32_t nSubSystem;
    char szPassword[64];
    int32_t emMode; /* QX_DEFENCE_ARM_MODE_… */
} QX_SubsystemArmModeParam;
QX_SIZE(QX_SubsystemArmModeParam, 76);

typedef struct QX_SubsystemArmState
{
    uint32_t dwSize;
    int32_t nSubSystemNum;
    int32_t emStates[128]; /* QX_SUBSYSTEM_STATE_… */
} QX_SubsystemArmState;
QX_SIZE(QX_SubsystemArmState, 520);

typedef struct QX_DefenceArmModeParam
{
    uint32_t dwSize;
    char szPassword[64];
    int32_t nChannel;
    int32_t emMode; /* QX_DEFENCE_ARM_MODE_… */
} QX_DefenceArmModeParam;
QX_SIZE(QX_DefenceArmModeParam, 76);

typedef struct QX_DefenceArmModeQuery
{
    uint32_t dwSize;
    int32_t nChannelNum;
    int32_t nChannels[128];
} QX_DefenceArmModeQuery;
QX_SIZE(QX_DefenceArmModeQuery, 520);

typedef struct QX_DefenceArmState
{
    uint32_t dwSize;
    int32_t nChannelNum;
    int32_t emModes[128]; /* QX_DEFENCE_ARM_MODE_…, in the order asked */
} QX_DefenceArmState;
QX_SIZE(QX_DefenceArmState, 520);

/* Bypass. The caller allocates the arrays. */

/* QX_CONTROL_SET_BYPASS_MODE */
typedef struct QX_SetBypassModeParam
{
    uint32_t dwSize;
    const char* pszPassword;
    int32_t emMode; /* QX_BYPASS_MODE_… */
    int32_t nLocalNum;
    const int32_t* pLocalChannels;
    int32_t nExtendedNum;
    const int32_t* pExtendedChannels;
} QX_SetBypassModeParam;
QX_SIZE(QX_SetBypassModeParam, 48);

/* QX_STATE_BYPASS_MODE */
typedef struct QX_BypassModeInfo
{
    uint32_t dwSize;
    int32_t nLocalNum;
    const int32_t* pLocalChannels;
    int32_t nExtendedNum;
    const int32_t* pExtendedChannels;
    int32_t* pLocalModes; /* QX_BYPASS_MODE_…, one per channel */
    int32_t* pExtendedModes;
} QX_BypassModeInfo;
QX_SIZE(QX_BypassModeInfo, 48);

/* Bells, outputs and channels. */

/* QX_CONTROL_START_ALARM_BELL, QX_CONTROL_STOP_ALARM_BELL */
typedef struct QX_AlarmBellParam
{
    uint32_t dwSize;
    int32_t nChannel;
} QX_AlarmBellParam;
QX_SIZE(QX_AlarmBellParam, 8);

enum
{
    QX_ALARM_OUT_OFF = 0,
    QX_ALARM_OUT_ON = 1
};

/* QX_CONTROL_SET_ALARM_OUT */
typedef struct QX_AlarmOutParam
{
    uint32_t dwSize;
    int32_t nChannel;
    int32_t nAction; /* QX_ALARM_OUT_…; anything else is off */
} QX_AlarmOutParam;
QX_SIZE(QX_AlarmOutParam, 12);

enum
{
    QX_ALARM_CHANNELS_ALL = 0,
    QX_ALARM_CHANNELS_ALARM_IN = 1,
    QX_ALARM_CHANNELS_ALARM_OUT = 2,
    QX_ALARM_CHANNELS_ALARM_BELL = 3,
    QX_ALARM_CHANNELS_EX_ALARM_IN = 4,
    QX_ALARM_CHANNELS_EX_ALARM_OUT = 5
};

/* QX_STATE_ALARM_CHANNELS */
typedef struct QX_ChannelsStateInfo
{
    uint32_t dwSize;
    int32_t emType;         /* QX_ALARM_CHANNELS_…: the kinds to read */
    int32_t nInputCapacity; /* entries that the array has room for */
    int32_t nInputNum;      /* channels of the device; may exceed the capacity */
    int32_t* pInputStates;  /* 1: on, 0: off */
    int32_t nOutputCapacity;
    int32_t nOutputNum;
    int32_t* pOutputStates;
    int32_t nBellCapacity;
    int32_t nBellNum;
    int32_t* pBellStates;
    int32_t nExtendedInputCapacity; /* entries of each of the two arrays */
    int32_t nExtendedInputNum;
    int32_t* pExtendedInputStates;
    int32_t* pExtendedInputChannels; /* the channel of each state */
    int32_t nExtendedOutputCapacity;
    int32_t nExtendedOutputNum;
    int32_t* pExtendedOutputStates;
    int32_t* pExtendedOutputChannels;
} QX_ChannelsStateInfo;
QX_SIZE(QX_ChannelsStateInfo, 104);

typedef struct QX_ExAlarmChannelItem
{
    uint32_t dwSize;
    int32_t nAlarmBox; /* -1: no such channel */
    int32_t nChannel;
    char szName[128];
} QX_ExAlarmChannelItem;
QX_SIZE(QX_ExAlarmChannelItem, 140);

/* QX_STATE_EX_ALARM_CHANNELS */
typedef struct QX_ExAlarmChannelsInfo
{
    uint32_t dwSize;
    int32_t nInputCapacity; /* entries that the array has room for */
    int32_t nInputNum;      /* channels of the device; may exceed the capacity */
    QX_ExAlarmChannelItem* pInputs;
    int32_t nOutputCapacity;
    int32_t nOutputNum;
    QX_ExAlarmChannelItem* pOutputs;
} QX_ExAlarmChannelsInfo;
QX_SIZE(QX_ExAlarmChannelsInfo, 40);

/* Sub-systems, faults and defence areas. */

/* QX_CONTROL_SET_SUBSYSTEM_ACTIVE */
typedef struct QX_SubSystemActiveParam
{
    uint32_t dwSize;
    int32_t nSubSystem;
    BOOL bActive;
} QX_SubSystemActiveParam;
QX_SIZE(QX_SubSystemActiveParam, 12);

/* QX_STATE_SUBSYSTEM_ACTIVE: set the number of the sub-system before the call. */
typedef QX_SubSystemActiveParam QX_SubSystemActiveInfo;

/* QX_STATE_SUBSYSTEMS */
typedef struct QX_SubSystemStateInfo
{
    uint32_t dwSize;
    int32_t nSubSystemNum;
    int32_t emStates[8]; /* QX_SUBSYSTEM_STATE_… */
} QX_SubSystemStateInfo;
QX_SIZE(QX_SubSystemStateInfo, 40);

enum
{
    QX_FAULT_TYPE_ALL = 0,
    QX_FAULT_TYPE_CONNECT_FAULT = 1,
    QX_FAULT_TYPE_BELL_FAULT = 2,
    QX_FAULT_TYPE_KEYBOARD_FAULT = 3,
    QX_FAULT_TYPE_KEYBOARD_TAMPER = 4,
    QX_FAULT_TYPE_SENSOR_SHORT_OUT = 5,
    QX_FAULT_TYPE_SENSOR_TAMPER = 6
};

typedef struct QX_FaultStateParam
{
    uint32_t dwSize;
    int32_t emFaultType; /* QX_FAULT_TYPE_… */
} QX_FaultStateParam;
QX_SIZE(QX_FaultStateParam, 8);

enum
{
    QX_FAULT_UNKNOWN = 0, /* the device does not tell */
    QX_FAULT_PRESENT = 1,
    QX_FAULT_ABSENT = 2
};

/* QX_STATE_FAULTS */
typedef struct QX_FaultStateInfo
{
    uint32_t dwSize;
    int32_t emConnectFault; /* QX_FAULT_… */
    int32_t nBellNum;
    int32_t emBellFaults[4]; /* QX_FAULT_… */
    int32_t nKeyboardFaultNum;
    int32_t emKeyboardFaults[256]; /* QX_FAULT_… */
    int32_t nKeyboardTamperNum;
    int32_t emKeyboardTampers[256]; /* QX_FAULT_… */
    int32_t nSensorShortOutNum;
    int32_t emSensorShortOuts[256]; /* QX_FAULT_… */
    int32_t nSensorTamperNum;
    int32_t emSensorTampers[256]; /* QX_FAULT_… */
} QX_FaultStateInfo;
QX_SIZE(QX_FaultStateInfo, 4140);

typedef struct QX_DefenceStateParam
{
    uint32_t dwSize;
    int32_t nChannelNum; /* -1: all channels */
    int32_t nChannels[256];
} QX_DefenceStateParam;
QX_SIZE(QX_DefenceStateParam, 1032);

/* QX_STATE_DEFENCES */
typedef struct QX_DefenceStateInfo
{
    uint32_t dwSize;
    int32_t nChannelNum;
    int32_t emStates[256]; /* QX_DEFENCE_STATE_… */
} QX_DefenceStateInfo;
QX_SIZE(QX_DefenceStateInfo, 1032);

typedef struct QX_ActivatedDefenceArea
{
    uint32_t dwSize;
    int32_t nChannel;
    QX_TimeInfo stuActivationTime; /* UTC */
} QX_ActivatedDefenceArea;
QX_SIZE(QX_ActivatedDefenceArea, 40);

/* QX_STATE_ACTIVATE_DEFENCE_AREAS */
typedef struct QX_ActivateDefenceAreaInfo
{
    uint32_t dwSize;
    int32_t nLocalCapacity; /* entries that the array has room for */
    int32_t nLocalNum;      /* areas of the device; may exceed the capacity */
    QX_ActivatedDefenceArea* pLocalAreas;
    int32_t nExtendedCapacity;
    int32_t nExtendedNum;
    QX_ActivatedDefenceArea* pExtendedAreas;
} QX_ActivateDefenceAreaInfo;
QX_SIZE(QX_ActivateDefenceAreaInfo, 40);

#endif
