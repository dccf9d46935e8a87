// Recorded vehicles: by their plates and looks, by what they did wrong, where they stood or drove in.
#pragma once

#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/files/FindFields.h"
#include "ktprotocolstack/files/Names.h"

namespace kt::files {

// ---- cars ----

struct MediaFileFindExtraParam
{
    char szViolationCode[16];
    char szCountry[4];
    int32_t emTimeType;
    DateTime stuStartTimeRealUTC;
    DateTime stuEndTimeRealUTC;
    char szPlateCode[16];
};

struct MediaFileFindParam  // only written; empty texts, null pointers and negative numbers ask for nothing
{
    int32_t nChannel;
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    int32_t nFileType;  // 1: pictures, 2: videos
    int32_t nRuleType;
    char szPlateNumber[32];
    int32_t nSpeedEnd;
    int32_t nSpeedStart;
    int32_t bSpeed;         // only 1 counts
    int32_t nBreakingMask;  // what it did at a gate or a junction, as nRuleType says
    char szPlateType[32];
    char szPlateColor[16];
    char szVehicleColor[16];
    char szVehicleSize[16];
    int32_t nGroupID;
    int16_t nLane;
    uint8_t byFlagSelector;  // 0 to 5: one flag, 255: those of the mask
    uint8_t byRandomAccess;
    int32_t nFlagMask;  // -1: all
    int32_t nDirection;
    const char* pszDirs;  // separated by semicolons
    const int32_t* pnRuleTypes;
    int32_t nRuleTypeNum;
    const char* pszDeviceAddress;
    const char* pszMachineAddress;
    const char* pszVehicleSign;
    uint16_t wSubBrand;
    uint16_t wBrandYear;
    int32_t emSafeBelt;
    int32_t nCalling;
    int32_t emAttachment;
    int32_t emCategory;  // kRoadUserTypes of base/RoadUserTypes.h
    const MediaFileFindExtraParam* pstuExtra;
};
void Fields(Io& io, MediaFileFindParam& condition);

struct TrafficCarFileInfo
{
    int32_t nChannel;
    char szFilePath[128];
    uint32_t nLength;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nWorkDirSN;
    FileTypesZov::Byte byFileType;
    uint8_t byRepeat;
    uint8_t byDisk;
    uint8_t byReserved;
    uint32_t nCluster;
    PictureType::Byte byPictureType;
    MediaFileStreamName::Byte byVideoStream;
    uint8_t byPartition;
    uint8_t byReserved2;
    char szPlateNumber[32];
    char szPlateType[32];
    char szPlateColor[16];
    char szVehicleColor[16];
    int32_t nSpeed;
    int32_t nEventNum;
    int32_t nEvents[32];  // analysis rule types
    uint32_t nBreakingMask;
    char szVehicleSize[16];
    char szChannelName[32];
    char szMachineName[16];
    int32_t nUpperSpeedLimit;
    int32_t nLowerSpeedLimit;
    uint32_t nGroupID;
    uint8_t byCountInGroup;
    uint8_t byIndexInGroup;
    uint8_t byLane;
    uint8_t byReserved3[21];
    DateTime stuUTC;
    int32_t nDirection;  // 8: unknown
    char szMachineAddress[260];
    uint64_t nLength64;
};
static_assert(sizeof(TrafficCarFileInfo) == 832);
void Fields(Io& io, TrafficCarFileInfo& file);

inline constexpr const char* kVehicleAttachments[] = {"",          "Unknown", "Furniture", "Pendant",
                                                      "TissueBox", "Danger",  "PerfumeBox"};
using VehicleAttachment = Named<kVehicleAttachments>;

struct VehicleAttachmentInfo
{
    VehicleAttachment emType;
    uint8_t byReserved[128];
};
void Fields(Io& io, VehicleAttachmentInfo& attachment);

struct ClientUploadInfo
{
    char szClientID[20];
    int32_t nUploadFlag;
    DateTime stuUploadTime;
    uint8_t byReserved[64];
};

struct TrafficImageInfo
{
    char szFilePath[128];
    int32_t nLength;
    uint8_t byReserved[252];
};
void Fields(Io& io, TrafficImageInfo& image);

inline constexpr const char* kSafeBeltsFound[] = {"Unknow", "", "WithSafeBelt", "WithoutSafeBelt"};
using SafeBeltsFound = Named<kSafeBeltsFound>;

inline constexpr const char* kMediaFileTrafficSunShades[] = {"", "WithSunShade", "WithoutSunShade"};
using MediaFileTrafficSunShade = Named<kMediaFileTrafficSunShades>;

struct MediaFileTrafficInfo
{
    uint32_t dwSize = sizeof(MediaFileTrafficInfo);
    TrafficCarFileInfo stuFile;
    char szDeviceAddress[256];
    char szVehicleSign[32];
    char szCustomParkNo[64];
    uint16_t wSubBrand;
    uint16_t wBrandYear;
    DateTime stuEleTagInfoUTC;
    MediaFileFlag nFlags[128];
    int32_t nFlagNum;
    SafeBeltsFound emSafeBelt;
    int32_t nCalling;  // one above the device's number, 0: not given
    int32_t nAttachmentNum;
    VehicleAttachmentInfo stuAttachments[8];
    char szCountry[32];
    RoadUserType emCategory;
    MediaFileTrafficSunShade emSunShade;
    int32_t nSmoking;
    uint32_t nAnnualInspection;
    uint32_t dwReserved;
    uint32_t nPicIDHigh;
    uint32_t nPicIDLow;
    ClientUploadInfo stuUploads[2];
    char szExtraPlateNumbers[3][32];
    int32_t nExtraPlateNum;
    uint32_t nEntranceTime;
    uint32_t nOilTime;
    uint32_t nExitTime;
    int32_t bRealUTC;
    DateTime stuStartTimeRealUTC;
    DateTime stuEndTimeRealUTC;
    TrafficImageInfo stuPlateImage;
    TrafficImageInfo stuImage;
    char szPlateCode[16];
};
static_assert(sizeof(MediaFileTrafficInfo) == 4040);
void Fields(Io& io, MediaFileTrafficInfo& file);

using CReqTrafficCarFileSearch = CReqSearch<0x50001, MediaFileFindParam, TrafficCarFileInfo, FoundIsOptional>;
using CReqTrafficCarFileSearchEx = CReqSearch<0x50005, MediaFileFindParam, MediaFileTrafficInfo, FoundIsOptional>;

// ---- bicycles and motorcycles ----

inline constexpr const char* kNonMotorComparisons[] = {"", "equal", "less", "greater"};
using NonMotorComparison = Named<kNonMotorComparisons>;

inline constexpr const char* kNonMotorColors[] = {
    "",           "Other",       "White",       "Orange",    "Pink",        "Black",  "Red",        "Yellow",
    "Gray",       "Blue",        "Green",       "Purple",    "Brown",       "Silver", "Darkviolet", "Maroon",
    "Dimgray",    "Whitesmoke",  "Darkorange",  "Mistyrose", "Tomato",      "Olive",  "Gold",       "Darkolivegreen",
    "Chartreuse", "Greenyellow", "Forestgreen", "Seagreen",  "Deepskyblue", "Cyan"};
using NonMotorColor = Named<kNonMotorColors>;

inline constexpr const char* kNonMotorCategories[] = {"",
                                                      "Non-Motor",
                                                      "Bicycle",
                                                      "Tricycle",
                                                      "Motorcycle",
                                                      "DualTriWheelMotorcycle",
                                                      "LightMotorcycle",
                                                      "EmbassyMotorcycle",
                                                      "MarginalMotorcycle",
                                                      "AreaoutMotorcycle",
                                                      "ForeignMotorcycle",
                                                      "TrialMotorcycle",
                                                      "CoachMotorcycle",
                                                      "Passerby"};
using NonMotorCategory = Named<kNonMotorCategories>;

struct NonMotorCondition : FileCondition
{
    uint32_t dwReserved[2];
    NonMotorColor emColor;
    NonMotorCategory emCategory;
    int32_t nHelmet;
    uint32_t nNumOfCycling;
    NonMotorComparison emNumOfCyclingCmp;
};
void Fields(Io& io, NonMotorCondition& condition);

struct MEDIAFILE_NONMOTOR_INFO : FoundFile
{
    char szFilePath[260];
    uint32_t nLength;
    uint32_t nNumOfCycling;
    NonMotorColor emColor;
    NonMotorCategory emCategory;
    uint32_t nHelmet;
    UShortPoint stuFaceCenter;
};
void Fields(Io& io, MEDIAFILE_NONMOTOR_INFO& file);
using CReqNonMotorFileSearch = CReqSearch<0x5000D, NonMotorCondition, MEDIAFILE_NONMOTOR_INFO>;

// ---- illegal parking ----

struct TrafficTextFilter
{
    int32_t emMode;  // 1: the first value, 2: any of them, else: no matter
    char szValues[16][64];
    int32_t nValueNum;
    uint8_t byReserved[128];
};

struct TrafficNumberFilter
{
    int32_t emMode;
    int32_t nValues[16];
    int32_t nValueNum;
    uint8_t byReserved[128];
};

struct TrafficViolationCondition : FileCondition  // only written
{
    TrafficTextFilter stuPlateNumber;
    TrafficTextFilter stuPlateColor;
    TrafficNumberFilter stuEvent;  // 1: illegal parking, 2 to 5: of the classes A to D
    TrafficTextFilter stuVehicleColor;
    TrafficTextFilter stuVehicleType;
    TrafficTextFilter stuVehicleLogo;
    TrafficTextFilter stuVehicleSeries;
    TrafficTextFilter stuEventCode;
    TrafficTextFilter stuMd5;
    TrafficNumberFilter stuType;  // one above the device's numbers
    uint8_t byReserved[2048];
};
void Fields(Io& io, TrafficViolationCondition& condition);

struct TrafficViolationFileInfo : FoundFile
{
    char szFilePath[260];
    uint32_t dwReserved;
    uint64_t nLength64;
    int32_t nType;  // one above the device's number, 0: not given
    int32_t emEvent;
    char szEventCode[64];
    QX_NetTime stuEventDate;
    char szEventScene[128];
    int32_t nGroupID;
    int32_t nIndexInGroup;
    uint32_t nEventTime;
    uint32_t dwReserved2;
    char szVehicleColor[64];
    char szMachineName[64];
    char szMd5[64];
    char szPlateColor[64];
    char szPlateNumber[64];
    char szVehicleLogo[64];
    char szVehicleSeries[64];
    char szVehicleType[64];
};
void Fields(Io& io, TrafficViolationFileInfo& file);
using CReqTrafficViolationFileSearch =
    CReqSearch<0x50014, TrafficViolationCondition, TrafficViolationFileInfo, ResultInside>;

// ---- what stands in fire lanes, and what drives in where it must not ----

struct LaneObjectCondition : FileCondition
{
    int32_t nMediaType;
    int32_t nEventCodes[256];
    int32_t nEventNum;
    int32_t emObjectTypes[32];  // kLaneObjects or kEntryingObjects in TrafficFiles.cpp; 1: any
    int32_t nObjectTypeNum;
    uint8_t byReserved[1020];
};
struct FireLaneCondition : LaneObjectCondition
{
};
void Fields(Io& io, FireLaneCondition& condition);
struct NonMotorEntryingCondition : LaneObjectCondition
{
};
void Fields(Io& io, NonMotorEntryingCondition& condition);

struct MEDIAFILE_FIRE_LANE_DETECTION_INFO : FoundFile
{
    char szGlobalSceneFilePath[260];
    int32_t nGlobalScenePicLength;
    FileType nFileType;
    int32_t emObjectType;
    Rect stuBoundingBox;
    SceneFileImage stuImageInfo;
    uint8_t byReserved[256];
};
static_assert(sizeof(MEDIAFILE_FIRE_LANE_DETECTION_INFO) == 784);
void Fields(Io& io, MEDIAFILE_FIRE_LANE_DETECTION_INFO& file);
struct MEDIAFILE_NONMOTOR_ENTRYING_INFO : MEDIAFILE_FIRE_LANE_DETECTION_INFO
{
};
void Fields(Io& io, MEDIAFILE_NONMOTOR_ENTRYING_INFO& file);

using CReqFireLaneFileSearch = CReqSearch<0x50017, FireLaneCondition, MEDIAFILE_FIRE_LANE_DETECTION_INFO, ResultInside>;
using CReqNonMotorEntryingFileSearch =
    CReqSearch<0x50018, NonMotorEntryingCondition, MEDIAFILE_NONMOTOR_ENTRYING_INFO, ResultInside>;

// ---- order in the streets ----

struct EventMatchFilter
{
    int32_t emMatchMode;  // 1: the first value, 2: any of them, else: no matter
    int32_t nEventCodes[64];
    int32_t nEventNum;
};

struct PlateMatchFilter
{
    int32_t emMatchMode;
    char szPlateNumbers[16][32];
    int32_t nPlateNumberNum;
};

struct IntelliCityMgrCondition : FileCondition  // only written
{
    int32_t nMediaType;
    EventMatchFilter stuEvent;
    uint8_t byReserved[1024];
    PlateMatchFilter stuPlateNumber;
    uint8_t byReserved2[3072];
};
void Fields(Io& io, IntelliCityMgrCondition& condition);

struct CityPicInfo
{
    char szPicPath[260];
    uint32_t nPicLength;
    uint32_t nGroupID;
    uint32_t nCountInGroup;
    uint32_t nIndexInGroup;
    char szMd5[64];
    uint8_t byReserved[1020];
};

struct CityTrafficCarInfo
{
    char szPlateColor[32];
    char szPlateNumber[128];
    char szVehicleColor[32];
    char szVehicleLogo[32];
    char szVehicleSeries[32];
    char szVehicleType[32];
    uint32_t nParkingDuration;
    uint8_t byReserved[1020];
};
void Fields(Io& io, CityTrafficCarInfo& car);

struct MEDIAFILE_INTELLIGENT_CITY_MANAGER_INFO : FoundFile
{
    int32_t nEventCode;
    FileType nFileType;
    QX_NetTime stuEventDate;
    char szEventCode[128];
    char szEventAddress[256];
    char szSourceID[32];
    CityPicInfo stuMosaicPicInfo[16];
    uint32_t nMosaicPicInfoNum;
    CityPicInfo stuOriginalPicInfo[16];
    uint32_t nOriginalPicInfoNum;
    CityTrafficCarInfo stuTrafficCar;
    int32_t bTrafficCar;
    uint32_t nPresetID;
    char szShopAddress[256];
    char szPresetName[128];
    uint32_t nViolationDuration;
};
static_assert(sizeof(MEDIAFILE_INTELLIGENT_CITY_MANAGER_INFO) == 45792);
void Fields(Io& io, MEDIAFILE_INTELLIGENT_CITY_MANAGER_INFO& file);
using CReqIntelliCityMgrFileSearch =
    CReqSearch<0x5001A, IntelliCityMgrCondition, MEDIAFILE_INTELLIGENT_CITY_MANAGER_INFO, ResultInside>;

}  // namespace kt::files
