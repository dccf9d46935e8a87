// Recorded vehicles: by their plates and looks, by what they did wrong, where they stood or drove in.
#pragma once

#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/files/FindFields.h"
#include "ktprotocolstack/files/Names.h"

namespace kt::files {

// ---- cars ----

inline constexpr const char* kVehicleAttachments[] = {"",          "Unknown", "Furniture", "Pendant",
                                                      "TissueBox", "Danger",  "PerfumeBox"};
using VehicleAttachment = Named<kVehicleAttachments>;
inline constexpr const char* kSafeBelts[] = {"", "Unknow", "WithSafeBelt", "WithoutSafeBelt"};
using SafeBelt = Named<kSafeBelts>;
inline constexpr const char* kSingleFlags[] = {"*", "Timing", "Manual", "Event", "Marked", "Mosaic"};

// The names of bits.
inline constexpr const char* kMaskFlags[] = {"Timing", "Manual", "Event", "Marked", "Mosaic", "BlackPlate"};
inline constexpr const char* kGateViolations[] = {"Retrograde", "Overline", "Overspeed", "Underpeed", "RunRedLight"};
inline constexpr const char* kJunctionViolations[] = {"RunRedLight", "WrongLane", "Retrograde", "U-Trun", "Overline"};
inline constexpr const char* kFoundViolations[] = {"Retrograde", "Overline", "Overspeed", "Underpeed"};

struct MediaFileFindExtraParam
{
    char szViolationCode[16];
    char szCountry[4];
    TimeType emTimeType;
    DateTime stuStartTimeRealUTC;
    DateTime stuEndTimeRealUTC;
    char szPlateCode[16];
};

struct MediaFileFindParam  // only written; empty texts, null pointers and negative numbers ask for nothing
{
    int32_t nChannel;
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    EnforcementFileType nFileType;
    int32_t nRuleType;
    char szPlateNumber[32];
    int32_t nSpeedEnd;
    int32_t nSpeedStart;
    int32_t bSpeed;         // only 1 means yes
    int32_t nBreakingMask;  // kGateViolations or kJunctionViolations, as nRuleType says
    char szPlateType[32];
    char szPlateColor[16];
    char szVehicleColor[16];
    char szVehicleSize[16];
    int32_t nGroupID = -1;
    int16_t nLane = -1;
    uint8_t byFlagSelector;  // one of kSingleFlags, or 255: those of the mask
    uint8_t byRandomAccess;
    int32_t nFlagMask;  // kMaskFlags; -1: all
    int32_t nDirection = -1;
    const char* pszDirs;  // separated by semicolons
    const int32_t* pnRuleTypes;
    int32_t nRuleTypeNum;
    const char* pszDeviceAddress;
    const char* pszMachineAddress;
    const char* pszVehicleSign;
    uint16_t wSubBrand;
    uint16_t wBrandYear;
    SafeBelt emSafeBelt;
    int32_t nCalling;
    VehicleAttachment emAttachment;
    RoadUserType emCategory;
    const MediaFileFindExtraParam* pstuExtra;
    uint8_t byReserved[16];
};
void Fields(Io& io, MediaFileFindParam& condition);
bool WriteMediaFileCondition(Value& root, const MediaFileFindParam* condition);  // as "params"."condition"; false: null

struct MediaFileFindExParam
{
    uint32_t dwSize = sizeof(MediaFileFindExParam);
    MediaFileFindParam stuCondition;
};
void Fields(Io& io, MediaFileFindExParam& condition);
using TrafficCarConditionEx = MediaFileFindExParam;

struct TrafficCarFileInfo
{
    int32_t nChannel;
    char szFilePath[260];
    uint32_t nLength;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nWorkDirSN;
    EnforcementFileType::Byte byFileType;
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
    int32_t nEvents[32];     // analysis rule types
    uint32_t nBreakingMask;  // kFoundViolations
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
void Fields(Io& io, TrafficCarFileInfo& file);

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
    char szFilePath[260];
    int32_t nLength;
    uint8_t byReserved[252];
};
void Fields(Io& io, TrafficImageInfo& image);

inline constexpr const char* kFoundSafeBelts[] = {"Unknow", "", "WithSafeBelt", "WithoutSafeBelt"};
using FoundSafeBelt = Named<kFoundSafeBelts>;

inline constexpr const char* kSunShadeStates[] = {"", "WithSunShade", "WithoutSunShade"};
using SunShadeState = Named<kSunShadeStates>;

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
    FoundSafeBelt emSafeBelt;
    int32_t nCalling;  // one above the device's number, 0: not given
    int32_t nAttachmentNum;
    VehicleAttachmentInfo stuAttachments[8];
    char szCountry[32];
    RoadUserType emCategory;
    SunShadeState emSunShade;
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
void Fields(Io& io, MediaFileTrafficInfo& file);

using CReqTrafficCarFileSearch = CReqSearch<0x50001, MediaFileFindParam, TrafficCarFileInfo, OnlyCars>;
using CReqTrafficCarFileSearchEx = CReqSearch<0x50005, MediaFileFindExParam, MediaFileTrafficInfo, OnlyCars>;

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

struct NonMotorCondition : Sized<NonMotorCondition, FileCondition>
{
    uint32_t nNumOfCyclingMin;  // this and the next are not sent
    uint32_t nNumOfCyclingMax;
    NonMotorColor emColor;
    NonMotorCategory emCategory;
    int32_t nHelmet;
    uint32_t nNumOfCycling;
    NonMotorComparison emNumOfCyclingCmp;  // without it, 0 asks for any number
};
void Fields(Io& io, NonMotorCondition& condition);

struct MEDIAFILE_NONMOTOR_INFO : Sized<MEDIAFILE_NONMOTOR_INFO, FoundFile>
{
    char szFilePath[260];
    uint32_t nLength;
    uint32_t nNumOfCycling;
    NonMotorColor emColor;
    NonMotorCategory emCategory;
    uint32_t nHelmet;
    UShortPoint nFaceCenter;
};
void Fields(Io& io, MEDIAFILE_NONMOTOR_INFO& file);
using CReqNonMotorFileSearch = CReqSearch<0x5000D, NonMotorCondition, MEDIAFILE_NONMOTOR_INFO>;

// ---- illegal parking ----

// Illegal parking, and that of the classes A to D, in the devices' code page (GBK).
inline constexpr const char* kTrafficViolationEvents[] = {"",
                                                          "\xCE\xA5\xB7\xA8\xCD\xA3\xB3\xB5",
                                                          "A\xC0\xE0\xCE\xA5\xB7\xA8\xCD\xA3\xB3\xB5",
                                                          "B\xC0\xE0\xCE\xA5\xB7\xA8\xCD\xA3\xB3\xB5",
                                                          "C\xC0\xE0\xCE\xA5\xB7\xA8\xCD\xA3\xB3\xB5",
                                                          "D\xC0\xE0\xCE\xA5\xB7\xA8\xCD\xA3\xB3\xB5"};
using TrafficViolationEvent = Named<kTrafficViolationEvents>;
int TrafficViolationEventFromText(const std::string& text);

enum MatchMode : int32_t
{
    kMatchNotSent,  // as any other number
    kMatchFirst,
    kMatchAny,
};

struct TrafficTextFilter
{
    MatchMode emMode;
    char szValues[16][64];
    int32_t nValueNum;
    uint8_t byReserved[128];
};

struct TrafficNumberFilter
{
    MatchMode emMode;
    int32_t nValues[16];
    int32_t nValueNum;
    uint8_t byReserved[128];
};

struct TrafficViolationCondition : Sized<TrafficViolationCondition, FileCondition>  // only written
{
    TrafficTextFilter stuPlateNumber;
    TrafficTextFilter stuPlateColor;
    TrafficNumberFilter stuEvent;  // values of TrafficViolationEvent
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

struct TrafficViolationFileInfo : Sized<TrafficViolationFileInfo, FoundFile>
{
    char szFilePath[260];
    uint32_t dwReserved;
    uint64_t nLength64;
    int32_t nType;  // one above the device's number, 0: not given
    TrafficViolationEvent emEvent;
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
    CReqSearch<0x50014, TrafficViolationCondition, TrafficViolationFileInfo, ShortAnswer>;

// ---- what stands in fire lanes, and what drives in where it must not ----

inline constexpr const char* kFireLaneObjects[] = {"Unknown", "*", "Carton", "Box", "NonMotor"};
using FireLaneObject = Named<kFireLaneObjects>;
inline constexpr const char* kEntryingObjects[] = {"Unknown", "*", "NonMotor"};
using EntryingObject = Named<kEntryingObjects>;

template <class Object>
struct LaneCondition : Sized<LaneCondition<Object>, FileCondition>
{
    FileType nMediaType;
    int32_t nEventCodes[256];
    int32_t nEventNum;
    Object emObjectTypes[32];
    int32_t nObjectTypeNum;
    uint8_t byReserved[1020];
};
using FireLaneCondition = LaneCondition<FireLaneObject>;
using NonMotorEntryingCondition = LaneCondition<EntryingObject>;
void Fields(Io& io, FireLaneCondition& condition);
void Fields(Io& io, NonMotorEntryingCondition& condition);

template <class Object>
struct LaneFileInfo : Sized<LaneFileInfo<Object>, FoundFile>
{
    char szGlobalSceneFilePath[260];
    int32_t nGlobalScenePicLength;
    FileType nFileType;
    Object emObjectType;
    Rect stuBoundingBox;
    SceneFileImage stuImageInfo;
    uint8_t byReserved[256];
};
using MEDIAFILE_FIRE_LANE_DETECTION_INFO = LaneFileInfo<FireLaneObject>;
using MEDIAFILE_NONMOTOR_ENTRYING_INFO = LaneFileInfo<EntryingObject>;
void Fields(Io& io, MEDIAFILE_FIRE_LANE_DETECTION_INFO& file);
void Fields(Io& io, MEDIAFILE_NONMOTOR_ENTRYING_INFO& file);

using CReqFireLaneFileSearch = CReqSearch<0x50017, FireLaneCondition, MEDIAFILE_FIRE_LANE_DETECTION_INFO, ShortAnswer>;
using CReqNonMotorEntryingFileSearch =
    CReqSearch<0x50018, NonMotorEntryingCondition, MEDIAFILE_NONMOTOR_ENTRYING_INFO, ShortAnswer>;

// ---- order in the streets ----

struct EventMatchFilter
{
    MatchMode emMatchMode;
    int32_t nEventCodes[64];
    int32_t nEventNum;
};

struct PlateMatchFilter
{
    MatchMode emMatchMode;
    char szPlateNumbers[16][32];
    int32_t nPlateNumberNum;
};

struct IntelliCityMgrFilter
{
    EventMatchFilter stuEvent;
    uint8_t byReserved[1024];
    PlateMatchFilter stuPlateNumber;
    uint8_t byReserved2[3072];
};

struct IntelliCityMgrCondition : Sized<IntelliCityMgrCondition, FileCondition>  // only written
{
    FileType nMediaType;
    IntelliCityMgrFilter stuFilter;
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

struct MEDIAFILE_INTELLIGENT_CITY_MANAGER_INFO : Sized<MEDIAFILE_INTELLIGENT_CITY_MANAGER_INFO, FoundFile>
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
    CReqSearch<0x5001A, IntelliCityMgrCondition, MEDIAFILE_INTELLIGENT_CITY_MANAGER_INFO, ShortAnswer>;

// ---- between versions of a record ----

void CopyMediaFileFindExParam(const MediaFileFindExParam* from, MediaFileFindExParam* to);
void CopyMediaFileTrafficInfo(const MediaFileTrafficInfo* from, MediaFileTrafficInfo* to);
void CopyNonMotorFileFindParam(const NonMotorCondition* from, NonMotorCondition* to);
void CopyNonMotorFileInfo(const MEDIAFILE_NONMOTOR_INFO* from, MEDIAFILE_NONMOTOR_INFO* to);
void CopyTrafficIllegalFileFindParam(const TrafficViolationCondition* from, TrafficViolationCondition* to);
void CopyTrafficIllegalFileInfo(const TrafficViolationFileInfo* from, TrafficViolationFileInfo* to);

}  // namespace kt::files
