// Recorded scenes: parcels, doors, fire, clothes at work, water, buildings, boats, exams, and files that were
// collected.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/base/Pictures.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/files/FindFields.h"

namespace kt::files {

// ---- parcels under X-rays ----

enum XRayFilterKind : int32_t  // any other number asks for all
{
    kByGrade,
    kByInside,
};

struct XRayFileFindParam : Sized<XRayFileFindParam, FileCondition>
{
    XRayFilterKind emFilterKind;
    int32_t nGradeNum;
    int32_t nGrades[8];
    int32_t nInsideNum;
    XRayObjectKind emInsideTypes[32];
};
void Fields(Io& io, XRayFileFindParam& condition);

struct XRayFileInfo : Sized<XRayFileInfo, FoundFile>
{
    char szFilePath[260];
    char szOriginalPath[260];
    uint32_t nOriginalLength;
    int32_t nGrade;  // 0 to 2, -1: none
    XRayObjectKind emInsideTypes[32];
    int32_t nInsideNum;
};
void Fields(Io& io, XRayFileInfo& file);
using CReqXRayFileSearch = CReqSearch<0x5000B, XRayFileFindParam, XRayFileInfo, ResultInside>;

// ---- who was at the door ----

inline constexpr const char* kCollectedTypes[] = {"", "jpg", "kav", "log", "gps", "jpk", "mp4", "audio"};
using CollectedType = Named<kCollectedTypes>;

struct DoorControlCondition : Sized<DoorControlCondition, FileCondition>
{
    uint32_t nTypeNum;
    CollectedType emTypes[32];
    int32_t nMethod = -1;  // not sent
    int32_t nState = -1;   // the same
};
void Fields(Io& io, DoorControlCondition& condition);

struct DoorControlImage
{
    int32_t nLength;
    int32_t nWidth;
    int32_t nHeight;
    char szFilePath[260];
    uint8_t byReserved[512];
};
void Fields(Io& io, DoorControlImage& image);

struct DoorControlObject
{
    Rect stuBoundingBox;
    DoorControlImage stuImage;
    uint8_t byReserved[512];
};
void Fields(Io& io, DoorControlObject& object);

struct DoorControlPerson
{
    char szUID[32];
    char szGroupID[64];
    char szGroupName[128];
    GroupAttribute emGroupAttribute;
    FoundSex emSex;
    uint32_t nImageNum;
    FaceImageInfo stuImages[48];
    uint32_t dwReserved;
    char szName[64];
    QX_NetTime stuBirthday;
    char szCountry[3];
    char szProvince[64];
    char szCity[64];
    char szHomeAddress[128];
    IdentityDocument emCertificateType;
    char szID[32];
    uint32_t bImportant;
    char szComment[100];
    uint8_t byReserved[3072];
};
void Fields(Io& io, DoorControlPerson& person);

struct DoorControlCandidate
{
    int32_t nSimilarity;
    DoorControlPerson stuPerson;
};
void Fields(Io& io, DoorControlCandidate& candidate);

struct MEDIAFILE_DOORCONTROL_RECORD_INFO : Sized<MEDIAFILE_DOORCONTROL_RECORD_INFO, FoundFile>
{
    uint32_t nDisk;
    uint32_t nCluster;
    uint32_t nRepeat;
    char szFilePath[260];
    uint32_t nLength;
    int32_t nMethod;  // 0 or 1, -1: unknown
    int32_t nState;   // the same
    DoorControlImage stuImageInfo;
    QX_NetTime stuSnapTime;
    DoorControlObject stuObject;
    int32_t nCandidateNum;
    DoorControlCandidate stuCandidates[50];
};
void Fields(Io& io, MEDIAFILE_DOORCONTROL_RECORD_INFO& file);
using CReqDoorControlFileSearch = CReqSearch<0x5000E, DoorControlCondition, MEDIAFILE_DOORCONTROL_RECORD_INFO>;

// ---- pictures in which someone marked a place ----

struct SnapshotWithMarkCondition : Sized<SnapshotWithMarkCondition, FileCondition>
{
};
void Fields(Io& io, SnapshotWithMarkCondition& condition);

struct MEDIAFILE_SNAPSHORT_WITH_MARK_INFO : Sized<MEDIAFILE_SNAPSHORT_WITH_MARK_INFO, FoundFile>
{
    uint32_t nLength;
    char szFilePath[260];
    ShortPoint nPosition;
    uint8_t byReserved[1020];
};
void Fields(Io& io, MEDIAFILE_SNAPSHORT_WITH_MARK_INFO& file);
using CReqSnapshotWithMarkFileSearch =
    CReqSearch<0x50012, SnapshotWithMarkCondition, MEDIAFILE_SNAPSHORT_WITH_MARK_INFO, NoneIsLogged>;

// ---- smoke and fire, and clothes at work ----

struct SmokeFireCondition : Sized<SmokeFireCondition, FileCondition>
{
    FileType nMediaType;
    int32_t nEventCodes[256];
    int32_t nEventNum;
    char szRule[1088];
};
void Fields(Io& io, SmokeFireCondition& condition);
struct FireControlMonitorCondition : SmokeFireCondition
{
};
void Fields(Io& io, FireControlMonitorCondition& condition);

struct MEDIAFILE_SMOKE_FIRE_INFO : Sized<MEDIAFILE_SMOKE_FIRE_INFO, FoundFile>
{
    char szGlobalSceneFilePath[260];
    int32_t nGlobalScenePicLength;
    char szRule[64];
    Rect stuBoundingBox;
    SceneFileImage stuImageInfo;
    uint8_t byReserved[256];
    FileType nFileType;
};
void Fields(Io& io, MEDIAFILE_SMOKE_FIRE_INFO& file);
using MEDIAFILE_FIRE_CONTROL_MONITOR_INFO = MEDIAFILE_SMOKE_FIRE_INFO;
using CReqSmokeFireFileSearch = CReqSearch<0x50015, SmokeFireCondition, MEDIAFILE_SMOKE_FIRE_INFO, ShortAnswer>;
using CReqFireControlMonitorFileSearch =
    CReqSearch<0x50016, FireControlMonitorCondition, MEDIAFILE_FIRE_CONTROL_MONITOR_INFO, ShortAnswer>;

struct WorkWearFilter
{
    TraitColor emColors[16];
    int32_t nColorNum;
    int32_t nHasWear[8];
    int32_t nHasWearNum;
    uint8_t byReserved[512];
};

struct WorkClothesCondition : Sized<WorkClothesCondition, FileCondition>
{
    FileType nMediaType;
    int32_t nEventCodes[256];
    int32_t nEventNum;
    WorkWearFilter stuHelmet;
    WorkWearFilter stuClothes;
    uint8_t byReserved[1024];
};
void Fields(Io& io, WorkClothesCondition& condition);

struct WorkWearInfo
{
    TraitColor emColor;
    uint32_t nHasWear;
    uint8_t byReserved[512];
};

struct MEDIAFILE_WORK_CLOTHES_DETECTION_INFO : Sized<MEDIAFILE_WORK_CLOTHES_DETECTION_INFO, FoundFile>
{
    WorkWearInfo stuHelmet;
    WorkWearInfo stuClothes;
    char szHumanSceneImage[260];
    int32_t nHumanSceneImageLength;
    char szHumanPath[260];
    int32_t nHumanImageLength;
    Rect stuHumanBoundingBox;
    FileType nFileType;
    uint8_t byReserved[968];
};
static_assert(sizeof(MEDIAFILE_WORK_CLOTHES_DETECTION_INFO) == 2664);
void Fields(Io& io, MEDIAFILE_WORK_CLOTHES_DETECTION_INFO& file);
using CReqWorkClothesFileSearch =
    CReqSearch<0x50019, WorkClothesCondition, MEDIAFILE_WORK_CLOTHES_DETECTION_INFO, ShortAnswer>;

struct KitchenWearFilter
{
    int32_t bEnable;
    int32_t nHasWear[3];
    uint8_t byReserved[1024];
};

inline constexpr const char* kChefColors[] = {"", "Red", "Black", "White"};
using ChefColor = Named<kChefColors>;

struct ChefClothesFilter
{
    int32_t bEnable;
    int32_t nHasWear[3];
    ChefColor emColors[3];
    uint8_t byReserved[1024];
};

struct SmartKitchenCondition : Sized<SmartKitchenCondition, FileCondition>
{
    KitchenWearFilter stuChefMask;
    KitchenWearFilter stuChefHat;
    ChefClothesFilter stuChefClothes;
};
void Fields(Io& io, SmartKitchenCondition& condition);

struct MEDIAFILE_SMART_KITCHEN_CLOTHES_DETECTION_INFO : Sized<MEDIAFILE_SMART_KITCHEN_CLOTHES_DETECTION_INFO, FoundFile>
{
    int32_t nHasMask;  // 1 or 2, 0: unknown, as the next two
    int32_t nHasChefHat;
    int32_t nHasChefClothes;
    ChefColor emChefClothesColor;
    char szFaceImagePath[260];
    uint32_t nFaceImageLength;
    char szHumanImagePath[260];
    uint32_t nHumanImageLength;
    char szSceneImagePath[260];
    uint32_t nSceneImageLength;
};
static_assert(sizeof(MEDIAFILE_SMART_KITCHEN_CLOTHES_DETECTION_INFO) == 916);
void Fields(Io& io, MEDIAFILE_SMART_KITCHEN_CLOTHES_DETECTION_INFO& file);
using CReqSmartKitchenFileSearch =
    CReqSearch<0x5001D, SmartKitchenCondition, MEDIAFILE_SMART_KITCHEN_CLOTHES_DETECTION_INFO, ShortAnswer>;

// ---- people and vehicles that a camera distinguished, and files from mobile devices ----

struct SmdRecordCondition : Sized<SmdRecordCondition, FileCondition>
{
    SmdType emSmdTypes[8];
    int32_t nSmdTypeNum;
    StreamNameOrAny emVideoStream;
};
void Fields(Io& io, SmdRecordCondition& condition);

struct MEDIAFILE_SMD_RECORD_FILE_INFO : Sized<MEDIAFILE_SMD_RECORD_FILE_INFO, FoundFile>
{
    uint64_t nLength64;
    FileType nFileType;
    MediaFileStreamName emVideoStream;
    char szFilePath[260];
    int32_t nEventCodes[256];
    uint32_t nEventNum;
    uint32_t nPartition;
    uint32_t nDisk;
    uint32_t nCluster;
    SmdType emSmdType;
    uint8_t byReserved[2044];
};
static_assert(sizeof(MEDIAFILE_SMD_RECORD_FILE_INFO) == 3480);
void Fields(Io& io, MEDIAFILE_SMD_RECORD_FILE_INFO& file);
using CReqSmdRecordFileSearch = CReqSearch<0x5001B, SmdRecordCondition, MEDIAFILE_SMD_RECORD_FILE_INFO, ShortAnswer>;

struct MobileEnforceCondition : Sized<MobileEnforceCondition, FileCondition>
{
    int32_t nUploadFlag = -1;  // not sent
    int32_t nTypeNum;
    CollectedType emTypes[32];
    int32_t nSerialNoNum;
    char szSerialNos[256][128];
    int32_t nRegistIDNum;
    char szRegistIDs[256][128];
    QX_NetTime stuCollectStartTime;
    QX_NetTime stuCollectEndTime;
    int32_t bCollectTime;  // only 1 means yes
    QX_NetTime stuCollectStartTimeRealUTC;
    QX_NetTime stuCollectEndTimeRealUTC;
    TimeType emCollectTimeType;  // local unless it says UTC
};
void Fields(Io& io, MobileEnforceCondition& condition);

inline constexpr const char* kMediaFormats[] = {"", "kav", "mp4", "aac", "mp3", "jpg"};
using MediaFormat = Named<kMediaFormats>;

struct MEDIAFILE_MOBILE_ENFORCE_INFO : Sized<MEDIAFILE_MOBILE_ENFORCE_INFO, FoundFile>
{
    char szFilePath[260];
    uint32_t nLength;
    char szUniqueID[128];
    char szOriginalDeviceID[128];
    uint32_t nFormat;
    MediaFormat emFileType;
    char szFileName[256];
    char szExtraInfos[256];
    QX_NetTime stuCollectTime;
    char szIntegrityCheckID[128];
    QX_NetTime stuCollectTimeRealUTC;
};
static_assert(sizeof(MEDIAFILE_MOBILE_ENFORCE_INFO) == 1324);
void Fields(Io& io, MEDIAFILE_MOBILE_ENFORCE_INFO& file);
using CReqMobileEnforceFileSearch =
    CReqSearch<0x5001C, MobileEnforceCondition, MEDIAFILE_MOBILE_ENFORCE_INFO, ShortAnswer>;

// ---- water, buildings, boats, radar ----

inline constexpr const char* kWaterEvents[] = {"", "FloatingObjectDetection", "WaterLevelDetection", "SewageDetection",
                                               "WaterColorDetection"};
using WaterEvent = Named<kWaterEvents>;

inline constexpr const char* kWaterColors[] = {"", "Black", "Red", "Green", "Yellow", "*"};
using WaterColor = Named<kWaterColors>;

struct WaterConservancyCondition : Sized<WaterConservancyCondition, FileCondition>
{
    WaterEvent emEventType;
    WaterColor emWaterColor;
};
void Fields(Io& io, WaterConservancyCondition& condition);

using WaterStatus = int32_t;  // 0 to 3

struct MEDIAFILE_WATER_CONSERVANCY_SEARCH_INFO : Sized<MEDIAFILE_WATER_CONSERVANCY_SEARCH_INFO, FoundFile>
{
    WaterEvent emEventType;
    int32_t nCurrentRatio;
    WaterStatus emWaterStatus;
    float fWaterValue;
    FoundWaterColor emWaterColor;
    char szGlobalSceneFilePath[256];
    int32_t nGlobalScenePicLength;
    SceneFileImage stuImageInfo;
    uint8_t byReserved[892];
};
void Fields(Io& io, MEDIAFILE_WATER_CONSERVANCY_SEARCH_INFO& file);
using CReqWaterConservancyFileSearch =
    CReqSearch<0x5001E, WaterConservancyCondition, MEDIAFILE_WATER_CONSERVANCY_SEARCH_INFO, ShortAnswer>;

struct BreakRuleBuildingCondition : Sized<BreakRuleBuildingCondition, FileCondition>
{
};
void Fields(Io& io, BreakRuleBuildingCondition& condition);

struct MEDIAFILE_BREAK_RULE_BUILDING_SEARCH_INFO : Sized<MEDIAFILE_BREAK_RULE_BUILDING_SEARCH_INFO, FoundFile>
{
    char szGlobalSceneFilePath[256];
    int32_t nGlobalScenePicLength;
};
static_assert(sizeof(MEDIAFILE_BREAK_RULE_BUILDING_SEARCH_INFO) == 368);
void Fields(Io& io, MEDIAFILE_BREAK_RULE_BUILDING_SEARCH_INFO& file);
using CReqBreakRuleBuildingFileSearch =
    CReqSearch<0x5001F, BreakRuleBuildingCondition, MEDIAFILE_BREAK_RULE_BUILDING_SEARCH_INFO, ShortAnswer>;

inline constexpr const char* kBoatRules[] = {"", "CrossLineDetection", "CrossRegionDetection", "ParkingDetection",
                                             "FishingDetection"};
using BoatRule = Named<kBoatRules>;

inline constexpr const char* kBoatActions[] = {"", "Appear", "Disappear", "Inside", "Cross"};
using BoatAction = Named<kBoatActions>;

struct BoatSearchCondition : Sized<BoatSearchCondition, FileCondition>
{
    int32_t nRuleNum;
    BoatRule emRules[4];
    BoatAction emAction;
    SidewaysDirection emDirection;
};
void Fields(Io& io, BoatSearchCondition& condition);

inline constexpr const char* kFoundBoatActions[] = {"", "Appear", "Disappear", "inside",
                                                    "cross"};  // as devices spell them
using FoundBoatAction = Named<kFoundBoatActions>;

struct MEDIAFILE_BOAT_SEARCH_INFO : Sized<MEDIAFILE_BOAT_SEARCH_INFO, FoundFile>
{
    BoatRule emRule;
    FoundBoatAction emAction;
    SidewaysDirection emDirection;
    char szGlobalSceneFilePath[256];
    int32_t nGlobalScenePicLength;
};
static_assert(sizeof(MEDIAFILE_BOAT_SEARCH_INFO) == 380);
void Fields(Io& io, MEDIAFILE_BOAT_SEARCH_INFO& file);
using CReqBoatFileSearch = CReqSearch<0x50020, BoatSearchCondition, MEDIAFILE_BOAT_SEARCH_INFO, ShortAnswer>;

struct RadarRegionCondition
{
    uint32_t dwSize = sizeof(RadarRegionCondition);
    int32_t nChannel;
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
};
void Fields(Io& io, RadarRegionCondition& condition);

struct RadarSceneImage
{
    ImageInfoWithId stuImage;
    uint8_t byReserved[464];
};
void Fields(Io& io, RadarSceneImage& image);

struct MEDIAFILE_RADAR_REGION_DETECTION_INFO
{
    uint32_t dwSize = sizeof(MEDIAFILE_RADAR_REGION_DETECTION_INFO);
    int32_t nChannel;
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    RadarSceneImage stuSceneImageEx[10];
    int32_t nSceneImageExNum;
};
static_assert(sizeof(MEDIAFILE_RADAR_REGION_DETECTION_INFO) == 7940);
void Fields(Io& io, MEDIAFILE_RADAR_REGION_DETECTION_INFO& file);
using CReqRadarRegionFileSearch =
    CReqSearch<0x50021, RadarRegionCondition, MEDIAFILE_RADAR_REGION_DETECTION_INFO, ShortAnswer>;

// ---- exams ----

struct ExamInfo
{
    char szName[64];
    char szNumber[64];
    char szCameraIP[32];
};
void Fields(Io& io, ExamInfo& exam);

struct ExamInfoCondition
{
    uint32_t dwSize = sizeof(ExamInfoCondition);
    int32_t nChannel;
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    ExamInfo stuExamInfo;
};
void Fields(Io& io, ExamInfoCondition& condition);

struct NET_MEDIAFILE_EXAM_INFO
{
    uint32_t dwSize = sizeof(NET_MEDIAFILE_EXAM_INFO);
    int32_t nChannel;
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    ExamInfo stuExamInfo;
};
static_assert(sizeof(NET_MEDIAFILE_EXAM_INFO) == 216);
void Fields(Io& io, NET_MEDIAFILE_EXAM_INFO& file);
using CReqExamInfoFileSearch = CReqSearch<0x50022, ExamInfoCondition, NET_MEDIAFILE_EXAM_INFO, ShortAnswer>;

// ---- between versions of a record ----

void CopyXRayFileFindParam(const XRayFileFindParam* from, XRayFileFindParam* to);
void CopyXRayFileInfo(const XRayFileInfo* from, XRayFileInfo* to);

}  // namespace kt::files
