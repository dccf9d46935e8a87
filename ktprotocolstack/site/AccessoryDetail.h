// The settings and states of one wireless accessory, as LowRateWPAN.h reads and changes them.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::site {

struct AccessoryRelayInfo
{
    int32_t enableState;  // 0 to 2, -1: not known
    int32_t relayIndex;
    uint8_t byReserved[32];
};
void Fields(Io& io, AccessoryRelayInfo& r);

inline constexpr const char* kAccessoryArmingTypes[] = {"ArmingAtHome", "ArmedOut"};
using AccessoryArmingType = Named<kAccessoryArmingTypes, -1>;

struct AccessoryArmingInfo
{
    AccessoryArmingType armingType;
    BOOL enable;
    BOOL delayEnable;
    uint8_t byReserved[32];
    Original original;
};
void Fields(Io& io, AccessoryArmingInfo& r);

struct AccessoryHeartbeatInfo
{
    uint32_t interval;
    uint32_t offlineTimes;
    uint8_t byReserved[32];
};
void Fields(Io& io, AccessoryHeartbeatInfo& r);

struct AccessoryCapsInfo
{
    BOOL supportAlarmTone;
    BOOL supportCardReader;
    BOOL supportChime;
    BOOL supportOverTemperatureAlarm;
    BOOL supportExternalWifi;
    BOOL supportWifiInfo;
    uint8_t byReserved[32];
};
void Fields(Io& io, AccessoryCapsInfo& r);

struct AccessoryLockInfo
{
    BOOL lockLoginEnable;
    uint32_t loginFailLockTime;
    uint8_t lockLoginTimes;
    uint8_t byReserved[31];
};
void Fields(Io& io, AccessoryLockInfo& r);

struct AccessoryCardReaderInfo
{
    BOOL enable;
    uint8_t encryption;
    uint8_t byReserved[31];
};
void Fields(Io& io, AccessoryCardReaderInfo& r);

struct AccessoryImageInfo
{
    int32_t resolutionType;  // of GetResolutionType, 255: unknown
    int32_t snapshotNumber;
    int32_t snapshotTimes;
    uint8_t byReserved[32];
};
void Fields(Io& io, AccessoryImageInfo& r);

struct AccessoryExternalWifiInfo
{
    BOOL enable;
    int32_t priority;  // 1 to 3, 0: not known
    uint8_t byReserved[32];
};
void Fields(Io& io, AccessoryExternalWifiInfo& r);

struct AccessoryWifiInfo
{
    BOOL syncEnable;
    char ssid[128];
    char password[64];
    uint8_t byReserved[32];
};
void Fields(Io& io, AccessoryWifiInfo& r);

struct AccessoryOverTemperatureInfo
{
    BOOL enable;
    double lowerLimit;
    double upperLimit;
    uint8_t byReserved[32];
};
void Fields(Io& io, AccessoryOverTemperatureInfo& r);

inline constexpr const char* kAccessoryButtonTypes[] = {"Fire", "Emergency", "Medical"};
using AccessoryButtonType = Named<kAccessoryButtonTypes, -1>;

struct AccessoryButtonInfo
{
    BOOL enable;
    AccessoryButtonType buttonType;
    uint32_t sirenLinkageCount;
    int32_t sirenLinkages[64];
    uint8_t byReserved[32];
    Original original;
};
void Fields(Io& io, AccessoryButtonInfo& r);

inline constexpr const char* kAccessoryTamperSwitches[] = {"OFF", "ON"};
using AccessoryTamperSwitch = Named<kAccessoryTamperSwitches>;

using AccessoryContactType = RestingContact;

inline constexpr const char* kAccessoryAlarmTypes[] = {"Intrusion", "Fire", "Medical", "Panic", "Gas", "Hold-up"};
using AccessoryAlarmType = Named<kAccessoryAlarmTypes, -1>;

inline constexpr const char* kAccessoryInputTypes[] = {"Tamper", "Sensor"};
using AccessoryInputType = Named<kAccessoryInputTypes, -1>;

inline constexpr const char* kAccessoryOperationModes[] = {"Panic", "Control", "MuteFireAlarm"};
using AccessoryOperationMode = Named<kAccessoryOperationModes, -1>;

inline constexpr const char* kAccessorySensorTypes[] = {"DoorMagnetism",
                                                        "PassiveInfrared",
                                                        "GasSensor",
                                                        "SmokingSensor",
                                                        "WaterSensor",
                                                        "ActiveInfrared",
                                                        "GlassSensor",
                                                        "EmergencySwitch",
                                                        "ShockSensor",
                                                        "DoubleMethod",
                                                        "ThreeMethod",
                                                        "TempSensor",
                                                        "HumiditySensor",
                                                        "WindSensor",
                                                        "CallButton",
                                                        "GasPressure",
                                                        "GasConcentration",
                                                        "GasFlow",
                                                        "OtherSensor",
                                                        "Oil",
                                                        "MileageSensor",
                                                        "UrgencyButton",
                                                        "Steal",
                                                        "Perimeter",
                                                        "PreventRemove",
                                                        "DoorBell",
                                                        "AlterVolt",
                                                        "DirectVolt",
                                                        "AlterCur",
                                                        "DirectCur",
                                                        "RSUGeneral",
                                                        "RSUDoor",
                                                        "RSUPowerOff",
                                                        "Temp1500",
                                                        "TempDS18B20",
                                                        "Humidity1500",
                                                        "Infrared",
                                                        "FireAlarm",
                                                        "CO2",
                                                        "Sound",
                                                        "PM25",
                                                        "SF6",
                                                        "O3",
                                                        "AmbientLight",
                                                        "SignInButton",
                                                        "LiquidLevel",
                                                        "Distance",
                                                        "WaterFlow",
                                                        "KeypressSensor",
                                                        "TempAndHumiSM7820B",
                                                        "WattHurDDSU666",
                                                        "CurtainSensor",
                                                        "CasePreventRemove"};
using AccessorySensorType = Named<kAccessorySensorTypes, -1>;

struct AccessoryDetailInfo
{
    uint32_t dwSize = sizeof(AccessoryDetailInfo);
    BOOL recordEnable;
    BOOL externalAlarmEnable;
    BOOL armingWithoutPassword;
    uint8_t alarmLedIndication;
    uint8_t externalPowerCheck;
    AccessoryTamperSwitch::Byte tamperSwitch;
    uint8_t dayDefenceStatus;
    uint8_t alarmStatus;
    uint8_t externalAlarmStatus;
    uint8_t ledIndication;
    uint8_t beepIndication;
    uint8_t sosStatus;
    uint8_t viaTrace;
    AccessoryContactType::Byte contactType;
    uint8_t lockState;
    uint8_t sensorFailure;
    uint8_t signalStrengthTest;
    uint8_t sensitivityTest;
    uint8_t volumeTest;
    uint8_t snapshotTest;
    uint8_t wifiTest;
    uint8_t blockState;
    uint32_t shortAddress;
    uint32_t percent;
    uint32_t signalLevel;
    uint32_t entryDelay;
    uint32_t exitDelay;
    uint32_t alarmDuration;
    int32_t triggerAlarmInterval;
    int32_t state;            // 0 to 2, -1: not known
    int32_t beepVolume;       // 1 to 3, 0: not known
    int32_t sensitivity;      // 1 to 3, 0: not known
    int32_t powerRegulation;  // 0 to 3, -1: not known
    int32_t online;           // 1 or 2, 0: not known
    AccessoryAlarmType alarmType;
    AccessoryInputType inputType;
    int32_t ledBrightnessLevel;  // 0 to 3, -1: not known
    AccessoryOperationMode operationMode;
    int32_t antiMispress;        // 1 to 3, 0: not known
    int32_t externalPowerState;  // 0 or 1, 2: not known
    int32_t volume;              // 1 to 3, 0: not known
    float ambientTemperature;
    char serialNumber[32];
    char name[64];
    char version[64];
    char model[64];
    char alarmTone[128];
    AccessoryRelayInfo relay;
    AccessorySensorType sensorType;
    AccessoryHeartbeatInfo heartbeat;
    AccessoryCapsInfo capabilities;
    AccessoryLockInfo lockSettings;
    AccessoryCardReaderInfo cardReader;
    AccessoryImageInfo imageSettings;
    AccessoryExternalWifiInfo externalWifi;
    AccessoryWifiInfo wifiSettings;
    AccessoryOverTemperatureInfo overTemperatureAlarm;
    uint32_t areaNumberCount;
    int32_t areaNumbers[64];
    uint32_t controlAreaCount;
    int32_t controlAreaNumbers[64];
    uint32_t recordChannelCount;
    int32_t recordChannels[256];
    uint32_t sirenLinkageCount;
    int32_t sirenLinkages[256];
    uint32_t armingEntryCount;
    AccessoryArmingInfo armingEntries[4];
    uint32_t buttonCount;
    AccessoryButtonInfo buttons[16];
    Original original;
};
void Fields(Io& io, AccessoryDetailInfo& r);

inline constexpr auto ParseAccessoryDetail = &ParseRecord<AccessoryDetailInfo>;

void CopyAccessoryDetailInfo(const AccessoryDetailInfo* from, AccessoryDetailInfo* to);

}  // namespace kt::site
