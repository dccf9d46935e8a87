// Enumerations that the services of several folders share.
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
using StorageFailure = Named<kStorageFailures>;
inline constexpr const char* kRaidFailures[] = {"", "RaidFailed", "RaidDegraded"};
using RaidFailure = Named<kRaidFailures>;
inline constexpr const char* kDataTypes[] = {"", "RealTime", "History"};
using ReportDataType = Named<kDataTypes, 0, NoCase>;
inline constexpr const char* kObjectActions[] = {"",          "Appear", "Move",  "Stay",  "Remove",
                                                 "Disappear", "Split",  "Merge", "Rename"};
using ObjectAction = Named<kObjectActions>;
inline constexpr const char* kOpenStrobeStates[] = {"", "Close", "Auto", "Manual"};
using OpenStrobeState = Named<kOpenStrobeStates, 0, NoCase>;
inline constexpr const char* kSafeBeltStates[] = {"", "WithSafeBelt", "WithoutSafeBelt"};
using SafeBeltState = Named<kSafeBeltStates, 0, NoCase>;
inline constexpr const char* kYesNo[] = {"", "Yes", "No"};
using YesOrNo = Named<kYesNo, 0, NoCase>;
inline constexpr const char* kCallerRoles[] = {"", "Platform", "Leader", "Security"};
using CallerRole = Named<kCallerRoles>;
inline constexpr const char* kFaceDbTypes[] = {"", "HistoryDB", "BlackListDB", "WhiteListDB", "AlarmDB", "PasserbyDB"};
using FaceDbType = Named<kFaceDbTypes, 0, ElseNothing>;
inline constexpr const char* kDetectedObjects[] = {"Unknown",    "Human",     "Vehicle",   "Fire",   "Smoke",
                                                   "Plate",      "HumanFace", "Container", "Animal", "TrafficLight",
                                                   "PastePaper", "HumanHead", "Entity",    "Package"};
using DetectedObject = Named<kDetectedObjects>;
inline constexpr NamedNumber kHatColors[] = {
    {"Transparent", -1}, {"Unknown", 0}, {"White", 1}, {"Orange", 2}, {"Pink", 3},    {"Black", 4}, {"Red", 5},
    {"Yellow", 6},       {"Gray", 7},    {"Blue", 8},  {"Green", 9},  {"Purple", 10}, {"Brown", 11}};
using HatColor = Named<kHatColors>;
inline constexpr const char* kDefenceAreaTypes[] = {"",          "Intime",    "Delay",  "Fullday",      "Follow",
                                                    "Medical",   "Panic",     "Fire",   "FulldaySound", "FulldaySlient",
                                                    "Entrance1", "Entrance2", "Inside", "Outside",      "PeopleDetect",
                                                    "Robbery"};
using DefenceAreaType = Named<kDefenceAreaTypes>;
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
using SiteDevice = Named<kSiteDevices>;
inline constexpr const char* kPictureFaults[] = {
    "Loss",    "Cover",        "Frozen",         "Light",     "Dark",       "SceneChange", "Striation",
    "Noise",   "Unbalance",    "Blur",           "Contrast",  "Motion",     "Filckering",  "Color",
    "UnFocus", "OverExposure", "DramaticChange", "SnowNoise", "NoVideoData"};
using PictureFault = Named<kPictureFaults, 0, NoCase>;
inline constexpr const char* kWaterMeasures[] = {"",      "Quality", "PH",   "NTU",   "NH3-N", "TN",
                                                 "SD",    "COD",     "NN",   "DO",    "Chl-a", "TP",
                                                 "CODMn", "SS",      "BOD5", "NO3-N", "TSI",   "BlackSmellyLevel"};
using WaterMeasure = Named<kWaterMeasures>;
inline constexpr const char* kWaterSmells[] = {"", "Normal", "Light", "Heavy"};
using WaterSmell = Named<kWaterSmells>;
inline constexpr const char* kMobileModes[] = {"",         "CDMA1x",  "EVDO", "TD-SCDMA", "WCDMA",     "EDGE",
                                               "TDD-LTE",  "FDD-LTE", "GPRS", "NR",       "NOSERVICE", "AMPS",
                                               "CDMA2000", "GSM",     "LTE",  "TD-LTE",   "Auto"};
using MobileMode = Named<kMobileModes>;
inline constexpr int32_t kBaudRates[] = {300, 600, 1200, 2400, 4800, 9600, 19200, 38400, 57600, 115200};
inline constexpr int32_t kDataBits[] = {5, 6, 7, 8};
inline constexpr const char* kStopBits[] = {"1", "1.5", "2"};
using StopBit = Named<kStopBits, 0, ElseKeep | ElseNothing>;
inline constexpr const char* kParities[] = {"None", "Odd", "Even", "Mark", "Space"};
using Parity = Named<kParities, 0, ElseKeep | ElseFirst>;
inline constexpr const char* kVideoCompressions[] = {"MPEG4", "MS-MPEG4",  "MPEG2", "MPEG1", "H.263",
                                                     "MJPG",  "FCC-MPEG4", "H.264", "H.265", "SVAC"};
using VideoCompression = Named<kVideoCompressions, -1>;
inline constexpr const char* kAnalogStates[] = {"normal", "invalid", "upper1", "upper2", "upper3",
                                                "upper4", "lower1",  "lower2", "lower3", "lower4"};
using AnalogState = Named<kAnalogStates, -1, NoCase>;
inline constexpr const char* kHeatResults[] = {"", "Value", "Max", "Min", "Aver", "Std", "Mid", "ISO", "Diff", "Slope"};
using HeatResult = Named<kHeatResults>;
inline constexpr const char* kHeatConditions[] = {"", "Below", "Match", "Above"};
using HeatCondition = Named<kHeatConditions>;
inline constexpr const char* kTemperatureScales[] = {"", "Centigrade", "Fahrenheit"};
using TemperatureScale = Named<kTemperatureScales>;
inline constexpr const char* kNetworkTypes[] = {"",      "Normal", "Fiber",    "Wireless", "TD-SCDMA",
                                                "WCDMA", "CDMA1x", "CDMA2000", "GSM",      "GPRS",
                                                "EDGE",  "LTE",    "TD-LTE",   "FDD-LTE",  "EVDO"};
using NetworkType = Named<kNetworkTypes>;
inline constexpr const char* kSounds[] = {
    "", "AudioCry", "AudioAlarm", "AudioGunshot", "AudioExplosion", "AudioScream", "AudioCrashingGlass"};
using Sound = Named<kSounds>;
inline constexpr const char* kSensorFaults[] = {"",       "Short",   "Break", "Intruded", "Mask",
                                                "Normal", "Offline", "Alarm", "Fault"};
using SensorFault = Named<kSensorFaults>;
inline constexpr const char* kPanelDevices[] = {"",          "KeyBoard", "Defence",   "RemoteControl",   "Magnetomer",
                                                "AlarmBell", "Switcher", "SmartLock", "WirelessRepeater"};
using PanelDevice = Named<kPanelDevices>;
inline constexpr const char* kPanelBuses[] = {"", "M-BUS", "RS-485", "CAN", "NET"};
using PanelBus = Named<kPanelBuses, 0, NoCase>;
inline constexpr const char* kWlanEncryptions[] = {
    "Off",           "On",      "WEP-OPEN",    "WEP-SHARED", "WPA-TKIP",     "WPA-PSK-TKIP", "WPA2-TKIP",
    "WPA2-PSK-TKIP", "WPA-AES", "WPA-PSK-AES", "WPA2-AES",   "WPA2-PSK-AES", "AUTO"};
using WlanEncryption = Named<kWlanEncryptions, 0, ElseSize>;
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
using WlanAuthentication = Named<kWlanAuthentications, 0, ZeroIsEmpty>;
inline constexpr const char* kWlanCiphers[] = {"UnKnown", "NONE", "WEP", "TKIP", "AES", "TKIP+AES"};
using WlanCipher = Named<kWlanCiphers>;
inline constexpr const char* kCameraProtocols[] = {"",        "Kelto2", "Kelto3",    "Onvif", "General",
                                                   "GB28181", "EHome",  "HIKVISION", "BSCP",  "Private",
                                                   "Rtsp",    "HBGK",   "LUAN"};
using CameraProtocol = Named<kCameraProtocols>;
inline constexpr const char* kDoorDirections[] = {"", "Entry", "Exit"};
using DoorDirection = Named<kDoorDirections>;
inline constexpr const char* kOpenDoorTriggers[] = {"",    "Keypad", "RemoteControl", "User",   "Local", "Timer",
                                                    "Key", "Remote", "ZEP",           "ZEPPRO", "QUIM"};
using OpenDoorTrigger = Named<kOpenDoorTriggers>;
inline constexpr int32_t kCardTypes[] = {0, 1, 2, 3, 4, 5, 6, 7, 8, 19, 255};
inline constexpr const char* kRealOrAlarm[] = {"", "Real", "Alarm"};
using RealOrAlarm = Named<kRealOrAlarm>;
inline constexpr const char* kStreamNames[] = {"", "Main", "Extra1", "Extra2", "Extra3"};
using MediaFileStreamName = Named<kStreamNames, 0, NoCase>;
inline constexpr const char* kStreamNamesOrAny[] = {"", "Main", "Extra1", "Extra2", "Extra3", "ExtraX"};
using StreamNameOrAny = Named<kStreamNamesOrAny, 0, ElseNothing>;
inline constexpr const char* kTravelColors[] = {"", "Red", "Green", "Yellow", "Orange"};
using TravelColor = Named<kTravelColors>;
inline constexpr const char* kAnimalScenes[] = {"", "AnimalScene", "BirdScene", "PigScene"};
using AnimalScene = Named<kAnimalScenes>;
inline constexpr const char* kDoorStates[] = {"", "Open", "Close", "CloseAlways", "OpenAlways"};
using AccessDoorState = Named<kDoorStates>;
inline constexpr const char* kEncryptLevels[] = {"", "None", "IFrame256", "IFrameWhole", "IAXFrame"};
using EncryptLevel = Named<kEncryptLevels>;
inline constexpr const char* kKeyExchanges[] = {"", "Mikey", "PSK", "PK", "DH"};
using KeyExchange = Named<kKeyExchanges>;
inline constexpr const char* kEncryptAlgorithms[] = {"", "AES", "DES", "3DES"};
using EncryptAlgorithm = Named<kEncryptAlgorithms>;
inline constexpr const char* kQRCodeStates[] = {"Unknown", "Cleared", "Not Cleared"};
using QRCodeState = Named<kQRCodeStates>;
inline constexpr const char* kProfileAlarms[] = {
    "", "PreventRemove", "LowerPower", "Key", "Duress", "BatteryLost", "PSTNBreakLine", "EmergencyHelp", "AlarmIn"};
using ProfileAlarm = Named<kProfileAlarms>;
inline constexpr const char* kInterfaceTypes[] = {"", "A", "B", "C"};
using InterfaceType = Named<kInterfaceTypes>;
inline constexpr const char* kAlarmSources[] = {"", "Digit", "Analog", "SmartLock"};
using AlarmSource = Named<kAlarmSources, 0, NoCase>;
inline constexpr const char* kSortOrders[] = {"", "Ascent", "Descent"};
using SortOrder = Named<kSortOrders>;
inline constexpr const char* kBreakings[] = {"RunRedLight", "WrongLane",   "Retrograde", "U-Trun",
                                             "TrafficJam",  "TrafficIdle", "Overline"};
inline constexpr const char* kISCSIStates[] = {
    "", "Connected", "Not Connected", "Connect Failed", "Authentication Failed", "Connect Timeout", "NotExist"};
using ISCSIState = Named<kISCSIStates, 0, NoCase>;
inline constexpr const char* kFogLevels[] = {"", "No", "Blue", "Yellow", "Orange", "Red"};
using FogLevel = Named<kFogLevels>;
inline constexpr const char* kSexes[] = {"", "Male", "Female"};
using Sex = Named<kSexes>;
inline constexpr const char* kPersonCertificates[] = {"", "IC", "Passport", "Military"};
using PersonCertificate = Named<kPersonCertificates>;
inline constexpr const char* kSidewaysDirections[] = {"", "LeftToRight", "RightToLeft"};
using SidewaysDirection = Named<kSidewaysDirections>;
inline constexpr const char* kVehicleSides[] = {"", "Head", "Tail", "VehBodySide"};
using VehicleSide = Named<kVehicleSides>;
inline constexpr const char* kVehicleTraits[] = {"", "Country", "Brand", "Type", "VehicleColor", "PlateColor"};
using VehicleTrait = Named<kVehicleTraits>;
inline constexpr const char* kUploadSteps[] = {"", "Begin", "Uploading", "End"};
using UploadStep = Named<kUploadSteps, 0, ElseNothing>;
inline constexpr const char* kJunctionDirections[] = {"", "Obverse", "Reverse"};
using JunctionDirection = Named<kJunctionDirections, 0, NoCase>;
inline constexpr const char* kTourStates[] = {"", "start", "stop"};
using TourState = Named<kTourStates>;
inline constexpr const char* kServerTypes[] = {"", "Apple", "Android", "KELTO_CLOUD"};
using ServerType = Named<kServerTypes>;
inline constexpr const char* kVehicleDirections[] = {"Unknow", "Head", "Tail"};
using VehicleDirection = Named<kVehicleDirections>;
inline constexpr const char* kImageTypes[] = {"", "GlobalSence", "Small"};
using ImageType = Named<kImageTypes>;
inline constexpr const char* kMeasuredScales[] = {"Centigrade", "Fahrenheit"};
using MeasuredScale = Named<kMeasuredScales, -1>;
inline constexpr const char* kWindowStates[] = {"", "Idle", "Play", "Monitor", "Tour"};
using WindowState = Named<kWindowStates>;
inline constexpr const char* kVideoStreams[] = {"", "Main", "Extra1", "Extra2", "Extra3", "Auto", "Preview", "None"};
using VideoStream = Named<kVideoStreams>;
inline constexpr const char* kRadarObjectTypes[] = {"", "Human", "Vehicle"};
using RadarObjectType = Named<kRadarObjectTypes>;
inline constexpr const char* kDriverSignings[] = {"", "Signin", "Signout"};
using DriverSigning = Named<kDriverSignings>;
inline constexpr const char* kLinkModes[] = {"Auto", "Ad-hoc", "Infrastructure"};
using LinkMode = Named<kLinkModes, 0, ElseSize>;
inline constexpr const char* kKeyTypes[] = {"Hex", "ASCII"};
using KeyType = Named<kKeyTypes, 0, ElseSize>;
inline constexpr const char* kAlarmSensorMediaTypes[] = {"", "Coaxial", "433"};
using AlarmSensorMediaType = Named<kAlarmSensorMediaTypes>;
inline constexpr const char* kSpaceOccupancies[] = {"", "Park", "NoPark"};
using SpaceOccupancy = Named<kSpaceOccupancies>;
inline constexpr const char* kStatisticsModes[] = {"", "AreaMode", "SpaceMode"};
using StatisticsMode = Named<kStatisticsModes>;
inline constexpr const char* kBitRateControls[] = {"CBR", "VBR"};
using BitRateControl = Named<kBitRateControls>;
inline constexpr const char* kDefenceModes[] = {"", "Arming", "Disarming"};
using DefenceMode = Named<kDefenceModes>;
inline constexpr const char* kRulerColors[] = {"Other", "Blue", "Red"};
using RulerColor = Named<kRulerColors>;
inline constexpr const char* kNumberStatTypes[] = {"", "EnterOver", "ExitOver", "InsideOver", "PassOver"};
using NumberStatType = Named<kNumberStatTypes>;
inline constexpr const char* kLineCrossings[] = {"", "LeftToRight", "RightToLeft", "Any"};
using LineCrossing = Named<kLineCrossings>;
inline constexpr const char* kRegionCrossings[] = {"", "Enter", "Leave", "Appear", "Disappear"};
using RegionCrossing = Named<kRegionCrossings>;
inline constexpr const char* kRegionActions[] = {"", "Inside", "Cross", "Appear", "Disappear"};
using RegionAction = Named<kRegionActions>;
inline constexpr const char* kSiteStates[] = {"", "Illegal", "Legal"};
using SiteState = Named<kSiteStates, 0, NoCase>;
inline constexpr const char* kOpenOrClose[] = {"", "Open", "Close"};
using OpenOrClose = Named<kOpenOrClose>;
inline constexpr const char* kVideoStaticModes[] = {"", "Indoor", "Outdoor"};
using VideoStaticMode = Named<kVideoStaticModes, 0, NoCase>;
inline constexpr const char* kAppCommands[] = {"", "UpgradeCustom"};
using AppCommand = Named<kAppCommands>;
inline constexpr const char* kLaneLockStates[] = {"", "LockRise", "LockDown", "LockError"};
using LaneLockState = Named<kLaneLockStates>;
inline constexpr const char* kConnectStates[] = {"", "Normal", "Exception"};
using ConnectState = Named<kConnectStates>;
inline constexpr const char* kBackupFileKinds[] = {"Common", "Alarm", "MotionDetect"};
using BackupFileKind = Named<kBackupFileKinds>;
inline constexpr const char* kTaskOutcomes[] = {"", "Failed", "Succeeded"};
using TaskOutcome = Named<kTaskOutcomes>;
inline constexpr const char* kMoveStates[] = {"", "Enter", "Leave"};
using MoveState = Named<kMoveStates>;
inline constexpr const char* kRadarAlarmTypes[] = {"", "Alarm", "Warning"};
using RadarAlarmType = Named<kRadarAlarmTypes>;
inline constexpr const char* kSwitchStates[] = {"Close", "Open"};
using SwitchState = Named<kSwitchStates, 0, ElseSize>;
inline constexpr const char* kVehicleBuses[] = {"", "CAN"};
using VehicleBus = Named<kVehicleBuses>;
inline constexpr const char* kFaceAlarmLists[] = {"", "All", "BlackList", "WhiteList"};
using FaceAlarmList = Named<kFaceAlarmLists>;
inline constexpr const char* kRegisteredSexes[] = {"Unknown", "Male", "Female"};
using RegisteredSex = Named<kRegisteredSexes, 0, ElseSize>;
inline constexpr const char* kNodeStates[] = {"", "Online", "Offline"};
using NodeState = Named<kNodeStates>;

// The marks of recorded files.
inline constexpr const char* kMediaFileFlags[] = {"Timing",
                                                  "Manual",
                                                  "Marked",
                                                  "Event",
                                                  "Mosaic",
                                                  "Cutout",
                                                  "LeaveWord",
                                                  "TalkbackLocalSide",
                                                  "TalkbackRemoteSide",
                                                  "SynopsisVideo",
                                                  "OriginalVideo",
                                                  "PretreatmentedOriginalVideo",
                                                  "BlackPlate",
                                                  "OriginalPicture",
                                                  "Card"};
using MediaFileFlag = Named<kMediaFileFlags, 0, ElseFirst>;
inline constexpr const char* kStreamKinds[] = {"Main", "Extra1", "Extra2", "Extra3"};
using StreamKind = Named<kStreamKinds>;
inline constexpr const char* kIdentityDocuments[] = {"", "IC", "Passport"};
using IdentityDocument = Named<kIdentityDocuments>;
inline constexpr const char* kSmdTypes[] = {"", "smdTypeHuman", "smdTypeVehicle", "smdTypeHumanAndVehicle"};
using SmdType = Named<kSmdTypes>;
inline constexpr const char* kFoundWaterColors[] = {"", "Black", "Red", "Green", "Yellow"};
using FoundWaterColor = Named<kFoundWaterColors>;
inline constexpr const char* kRecordedStreams[] = {"", "Main", "Extra1", "Extra2"};
using RecordedStream = Named<kRecordedStreams>;
inline constexpr const char* kAutoOrManual[] = {"", "Auto", "Manual"};
using AutoOrManual = Named<kAutoOrManual>;
inline constexpr const char* kStayingObjects[] = {"", "HangingPackage"};
using StayingObject = Named<kStayingObjects>;
inline constexpr const char* kAttachmentTypes[] = {"picture", "video"};
using AttachmentType = Named<kAttachmentTypes, 0, NoCase | ElseKeep | ElseNothing>;
inline constexpr const char* kActionTypes[] = {"", "DrasticMotion", "SingleFight", "MultiFight"};
using ActionType = Named<kActionTypes>;
inline constexpr const char* kPersonOrAnimal[] = {"", "Person", "Animal"};
using PersonOrAnimal = Named<kPersonOrAnimal>;
inline constexpr const char* kNearObjectTypes[] = {"", "MovingForklift", "SiliconPackage", "MovingSiliconPackage",
                                                   "PouringSiliconPackage"};
using NearObjectType = Named<kNearObjectTypes>;
inline constexpr const char* kBeltArticles[] = {"", "AnchorRod"};
using BeltArticle = Named<kBeltArticles>;
inline constexpr const char* kWearTypes[] = {"", "Normal", "MissMain", "MissBackup", "LowHanging"};
using WearType = Named<kWearTypes>;
inline constexpr const char* kPictureCiphers[] = {"", "AES256-OFB", "SM1-OFB", "SM4-OFB"};
using PictureCipher = Named<kPictureCiphers>;
inline constexpr const char* kTankStatuses[] = {"", "Discharging", "Charging", "Idle"};
using TankStatus = Named<kTankStatuses>;
inline constexpr const char* kRestingContacts[] = {"NC", "NO"};
using RestingContact = Named<kRestingContacts>;
inline constexpr const char* kManualOrAuto[] = {"", "Manual", "Auto"};
using ManualOrAuto = Named<kManualOrAuto>;
inline constexpr const char* kAddOilDataTypes[] = {"", "Realtime", "History"};
using AddOilDataType = Named<kAddOilDataTypes>;
inline constexpr const char* kSignalColors[] = {"", "Red", "Green", "Yellow"};
using SignalColor = Named<kSignalColors>;
inline constexpr const char* kDayNightTypes[] = {"", "Electron", "Mechanism"};
using DayNightType = Named<kDayNightTypes>;
inline constexpr const char* kDayNightModes[] = {"",     "Color",      "Brightness", "BlackWhite", "Photoresistor",
                                                 "Gain", "AlarmInput", "IO"};
using DayNightMode = Named<kDayNightModes>;
inline constexpr const char* kSiteTypes[] = {"", "Signin", "Signout", "Normal"};
using SiteType = Named<kSiteTypes>;
inline constexpr const char* kRegisteredCertificates[] = {"Unknown", "IC", "Passport", "Military"};
using RegisteredCertificate = Named<kRegisteredCertificates, 0, ElseSize>;
inline constexpr const char* kVehicleGroupKinds[] = {"", "BlackListDB", "WhiteListDB"};
using VehicleGroupKind = Named<kVehicleGroupKinds>;
inline constexpr const char* kStorageReadiness[] = {"", "Error", "Initializing", "Success"};
using StorageReadiness = Named<kStorageReadiness>;

// ---- single values ----

int GetStorageFailureType(const std::string& text);
int GetRaidFailureType(const std::string& text);
int GetSafeBeltState(const std::string& text);
int ConvertObjectAction(const char* text);

// What a monitor wall calls the size of a picture: 0 to 49, or more finely 0 to 61; 255: unknown.
int GetResolutionClass(const char* name);
int GetResolutionFormat(const char* name);

// Texts of a log query ("System Log") as up to `maxCount` codes, each once. `count` stays as it was for null.
void ParseCategoryKeywords(const Value& texts, int* codes, unsigned maxCount, int* count);

// These read a text in any letter case; another gives 0.
bool ParseOpenStrobeState(const Value& text, uint8_t* state);
bool ParseSafeBeltState(const Value& text, uint8_t* state);
bool ParseYesNo(const Value& text, int32_t* answer);       // false for another word
bool GetJsonFaceDbType(const Value& text, int32_t* kind);  // false for another word, which leaves `kind` as it was
bool SetJsonFaceDbType(Value& text, int kind);             // false for another kind, which writes nothing

// One member of an object each.
struct CallerRoleInfo
{
    uint32_t dwReserved;
    CallerRole emRole;
};
void ParseCallerRole(const Value& object, CallerRoleInfo* caller);
void ParseDataType(const Value& object, int* type);         // a ReportDataType
void ParseCategory(const Value& object, char (&text)[64]);  // stays as it was without one
bool ParseEventLongId(const Value& object, char (&text)[52]);
bool ParseAdditionalCode(const Value& object, char (&text)[36]);

void SetJsonStringFromBuffer(Value& text, const char* data, int len);  // up to the first 0 among `len` bytes

// Tables that several folders share, each for a type of its own.
inline constexpr const char* kBypassModeTypes[] = {"", "Bypass", "Normal", "Isolated"};
inline constexpr const char* kAlarmRegionZoneStatuses[] = {"", "Alarm", "Tamper", "Mask", "Short"};
inline constexpr const char* kMaskShapes[] = {"", "Rect", "Polygon"};
inline constexpr const char* kPlaybackPlanModes[] = {"", "Once", "Repeat", "Alone"};
inline constexpr const char* kPatrolStatuses[] = {"", "Start", "End", "Fail"};
inline constexpr const char* kWirelessDeviceModes[] = {"", "Normal", "Polling"};
inline constexpr const char* kCrossRegionActions[] = {"Appear", "Disappear", "Inside", "Cross"};
inline constexpr const char* kDayOrNight[] = {"", "Day", "Night"};
inline constexpr const char* kOffOrOn[] = {"Off", "On"};
inline constexpr const char* kStartOrStop[] = {"", "Start", "Stop"};

}  // namespace kt
