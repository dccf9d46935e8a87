// Texts that many services share, as tables for field lists:
//     io("Type", Names{r.emType, kStorageFailures})("Action", Names{r.emAction, kObjectActions, 0, NoCase})
#pragma once

#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt {

inline constexpr const char* kStorageFailures[] = {"",
                                                   "Partition",
                                                   "InitializeFS",
                                                   "ReadData",
                                                   "WriteData",
                                                   "RaidFailed",
                                                   "RaidDegraded",
                                                   "ISCSIFailed",
                                                   "StoragePoolFailed",
                                                   "DiskFailed",
                                                   "FSAbnormal",
                                                   "RecognitionFailed",
                                                   "CapacityFailed",
                                                   "PredictDiskFailed",
                                                   "IOError",
                                                   "IOHung",
                                                   "IOSlow",
                                                   "ControllerOrOtherError"};
inline constexpr const char* kRaidFailures[] = {"", "RaidFailed", "RaidDegraded"};
inline constexpr const char* kDataTypes[] = {"", "RealTime", "History"};  // in any letter case
inline constexpr const char* kObjectActions[] = {"",          "Appear", "Move",  "Stay",  "Remove",
                                                 "Disappear", "Split",  "Merge", "Rename"};  // in any letter case

inline constexpr const char* kOpenStrobeStates[] = {"", "Close", "Auto", "Manual"};        // in any letter case
inline constexpr const char* kSafeBeltStates[] = {"", "WithSafeBelt", "WithoutSafeBelt"};  // in any letter case
inline constexpr const char* kYesNo[] = {"", "Yes", "No"};                                 // in any letter case
inline constexpr const char* kCallerRoles[] = {"", "Platform", "Leader", "Security"};
inline constexpr const char* kFaceDbTypes[] = {"",        "HistoryDB", "BlackListDB", "WhiteListDB",
                                               "AlarmDB", "PasserbyDB"};  // in any letter case

inline constexpr const char* kDetectedObjects[] = {"Unknown",    "Human",     "Vehicle",   "Fire",   "Smoke",
                                                   "Plate",      "HumanFace", "Container", "Animal", "TrafficLight",
                                                   "PastePaper", "HumanHead", "Entity",    "Package"};
inline constexpr NamedNumber kHatColors[] = {
    {"Transparent", -1}, {"Unknown", 0}, {"White", 1}, {"Orange", 2}, {"Pink", 3},    {"Black", 4}, {"Red", 5},
    {"Yellow", 6},       {"Gray", 7},    {"Blue", 8},  {"Green", 9},  {"Purple", 10}, {"Brown", 11}};
inline constexpr const char* kDefenceAreaTypes[] = {"",          "Intime",    "Delay",  "Fullday",      "Follow",
                                                    "Medical",   "Panic",     "Fire",   "FulldaySound", "FulldaySlient",
                                                    "Entrance1", "Entrance2", "Inside", "Outside",      "PeopleDetect",
                                                    "Robbery"};
inline constexpr const char* kSiteDevices[] = {"",
                                               "Leakage",
                                               "THController",
                                               "UPS",
                                               "SwitchingPower",
                                               "ElectricMeter",
                                               "CommercialPower",
                                               "Battery",
                                               "Aircondition",
                                               "Access",
                                               "SmokingSensor",
                                               "Infrared",
                                               "Chemical",
                                               "Perimeter",
                                               "DoorMagnetism",
                                               "Distance",
                                               "WindSensor",
                                               "Location",
                                               "Atmosphere",
                                               "SolarPower"};
inline constexpr const char* kPictureFaults[] = {
    "Loss",    "Cover",        "Frozen",         "Light",     "Dark",       "SceneChange", "Striation",
    "Noise",   "Unbalance",    "Blur",           "Contrast",  "Motion",     "Filckering",  "Color",
    "UnFocus", "OverExposure", "DramaticChange", "SnowNoise", "NoVideoData"};
inline constexpr const char* kWaterMeasures[] = {"",      "Quality", "PH",   "NTU",   "NH3-N", "TN",
                                                 "SD",    "COD",     "NN",   "DO",    "Chl-a", "TP",
                                                 "CODMn", "SS",      "BOD5", "NO3-N", "TSI",   "BlackSmellyLevel"};
inline constexpr const char* kWaterSmells[] = {"", "Normal", "Light", "Heavy"};
inline constexpr const char* kMobileModes[] = {"",         "CDMA1x",  "EVDO", "TD-SCDMA", "WCDMA",     "EDGE",
                                               "TDD-LTE",  "FDD-LTE", "GPRS", "NR",       "NOSERVICE", "AMPS",
                                               "CDMA2000", "GSM",     "LTE",  "TD-LTE",   "Auto"};
inline constexpr int32_t kBaudRates[] = {300, 600, 1200, 2400, 4800, 9600, 19200, 38400, 57600, 115200};
inline constexpr const char* kParities[] = {"None", "Odd", "Even", "Mark", "Space"};
inline constexpr const char* kVideoCompressions[] = {"MPEG4", "MS-MPEG4",  "MPEG2", "MPEG1", "H.263",
                                                     "MJPG",  "FCC-MPEG4", "H.264", "H.265", "SVAC"};
inline constexpr const char* kAnalogStates[] = {"normal", "invalid", "upper1", "upper2", "upper3",
                                                "upper4", "lower1",  "lower2", "lower3", "lower4"};
inline constexpr const char* kHeatResults[] = {"", "Value", "Max", "Min", "Aver", "Std", "Mid", "ISO", "Diff", "Slope"};
inline constexpr const char* kHeatConditions[] = {"", "Below", "Match", "Above"};
inline constexpr const char* kTemperatureScales[] = {"", "Centigrade", "Fahrenheit"};
inline constexpr const char* kNetworkTypes[] = {"",      "Normal", "Fiber",    "Wireless", "TD-SCDMA",
                                                "WCDMA", "CDMA1x", "CDMA2000", "GSM",      "GPRS",
                                                "EDGE",  "LTE",    "TD-LTE",   "FDD-LTE",  "EVDO"};
inline constexpr const char* kSounds[] = {
    "", "AudioCry", "AudioAlarm", "AudioGunshot", "AudioExplosion", "AudioScream", "AudioCrashingGlass"};
inline constexpr const char* kSensorFaults[] = {"",       "Short",   "Break", "Intruded", "Mask",
                                                "Normal", "Offline", "Alarm", "Fault"};
inline constexpr const char* kPanelDevices[] = {"",          "KeyBoard", "Defence",   "RemoteControl",   "Magnetomer",
                                                "AlarmBell", "Switcher", "SmartLock", "WirelessRepeater"};
inline constexpr const char* kPanelBuses[] = {"", "M-BUS", "RS-485", "CAN", "NET"};
inline constexpr const char* kWlanEncryptions[] = {
    "Off",           "On",      "WEP-OPEN",    "WEP-SHARED", "WPA-TKIP",     "WPA-PSK-TKIP", "WPA2-TKIP",
    "WPA2-PSK-TKIP", "WPA-AES", "WPA-PSK-AES", "WPA2-AES",   "WPA2-PSK-AES", "AUTO"};
inline constexpr const char* kWlanAuthentications[] = {"UnKnown",
                                                       "OPEN",
                                                       "SHARED",
                                                       "WPA",
                                                       "WPA-PSK",
                                                       "WPA2",
                                                       "WPA2-PSK",
                                                       "WPA-NONE",
                                                       "WPA-PSK/WPA2-PSK",
                                                       "WPA/WPA2",
                                                       "WPA/WPA-PSK",
                                                       "WPA2/WPA2-PSK",
                                                       "WPA/WPA-PSK/WPA2/WPA2-PSK"};
inline constexpr const char* kWlanCiphers[] = {"UnKnown", "NONE", "WEP", "TKIP", "AES", "TKIP+AES"};
inline constexpr const char* kCameraProtocols[] = {"",        "Kelto2", "Kelto3",    "Onvif", "General",
                                                   "GB28181", "EHome",  "HIKVISION", "BSCP",  "Private",
                                                   "Rtsp",    "HBGK",   "LUAN"};
inline constexpr const char* kDoorDirections[] = {"", "Entry", "Exit"};
inline constexpr const char* kOpenDoorTriggers[] = {"",    "Keypad", "RemoteControl", "User",   "Local", "Timer",
                                                    "Key", "Remote", "ZEP",           "ZEPPRO", "QUIM"};
inline constexpr int32_t kCardTypes[] = {0, 1, 2, 3, 4, 5, 6, 7, 8, 19, 255};
inline constexpr const char* kRealOrAlarm[] = {"", "Real", "Alarm"};
inline constexpr const char* kStreamNames[] = {"", "Main", "Extra1", "Extra2", "Extra3"};
inline constexpr const char* kStreamNamesOrAny[] = {"", "Main", "Extra1", "Extra2", "Extra3", "ExtraX"};
inline constexpr const char* kTravelColors[] = {"", "Red", "Green", "Yellow", "Orange"};
inline constexpr const char* kAnimalScenes[] = {"", "AnimalScene", "BirdScene", "PigScene"};
inline constexpr const char* kDoorStates[] = {"", "Open", "Close", "CloseAlways", "OpenAlways"};
inline constexpr const char* kEncryptLevels[] = {"", "None", "IFrame256", "IFrameWhole", "IAXFrame"};
inline constexpr const char* kKeyExchanges[] = {"", "Mikey", "PSK", "PK", "DH"};
inline constexpr const char* kEncryptAlgorithms[] = {"", "AES", "DES", "3DES"};
inline constexpr const char* kQRCodeStates[] = {"Unknown", "Cleared", "Not Cleared"};
inline constexpr const char* kProfileAlarms[] = {
    "", "PreventRemove", "LowerPower", "Key", "Duress", "BatteryLost", "PSTNBreakLine", "EmergencyHelp", "AlarmIn"};
inline constexpr const char* kInterfaceTypes[] = {"", "A", "B", "C"};
inline constexpr const char* kAlarmSources[] = {"", "Digit", "Analog", "SmartLock"};
inline constexpr const char* kOrders[] = {"", "Ascent", "Descent"};
inline constexpr const char* kBreakings[] = {"RunRedLight", "WrongLane",   "Retrograde", "U-Trun",
                                             "TrafficJam",  "TrafficIdle", "Overline"};
inline constexpr const char* kISCSIStates[] = {
    "", "Connected", "Not Connected", "Connect Failed", "Authentication Failed", "Connect Timeout", "NotExist"};
inline constexpr const char* kFogLevels[] = {"", "No", "Blue", "Yellow", "Orange", "Red"};
inline constexpr const char* kSexes[] = {"", "Male", "Female"};
inline constexpr const char* kVehicleSides[] = {"", "Head", "Tail", "VehBodySide"};
inline constexpr const char* kVehicleTraits[] = {"", "Country", "Brand", "Type", "VehicleColor", "PlateColor"};
inline constexpr const char* kUploadSteps[] = {"", "Begin", "Uploading", "End"};
inline constexpr const char* kJunctionDirections[] = {"", "Obverse", "Reverse"};

int GetStorageFailureType(const std::string& text);
int GetRaidFailureType(const std::string& text);
int GetSafeBeltState(const std::string& text);
int ConvertObjectAction(const char* text);

// What a monitor wall calls the size of a picture: 0 to 49, or more finely 0 to 61; 255: unknown.
int GetResolutionClass(const char* name);
int GetResolutionFormat(const char* name);

// Texts of a log query ("System Log") as up to `maxCount` codes, each once. `count` stays as it was for null.
void ParseCategoryKeywords(const Value& texts, int* codes, unsigned maxCount, int* count);

}  // namespace kt
