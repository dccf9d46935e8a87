// Recorded faces and people: as they were recognised, detected, analysed or measured.
#pragma once

#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/face/FaceRecognitionServer.h"
#include "ktprotocolstack/files/FindFields.h"
#include "ktprotocolstack/files/Names.h"

namespace kt::files {

using FaceTrait = int32_t;            // eye, mouth, mask or beard: one above the device's number, 0: not given
using GlassesState = int32_t;         // 2 and 1 for the device's 1 and 2
using DeviceTrait = int32_t;          // as the device numbers it
using FaceTemperatureUnit = int32_t;  // 0 to 2
using BodyTemperatureType = int32_t;  // 1 to 3

struct FaceObjectInfo
{
    int32_t nObjectImageLength;  // this and the next: not of a measured face
    int32_t nObjectImageWidth;
    int32_t nObjectImageHeight;
    char szObjectImagePath[260];
    uint8_t byReserved[512];
    FoundSex emSex;
    uint32_t nAge;
    GlassesState emGlasses;
    PersonEmotion emEmotion;
    uint32_t dwReserved;
    FaceTrait emEye;
    FaceTrait emMouth;
    FaceTrait emMask;
    FaceTrait emBeard;
    int32_t nAttractive;
};
void Fields(Io& io, FaceObjectInfo& face);

// ---- recognised faces ----

struct FaceRecognitionCondition : Sized<FaceRecognitionCondition, FileCondition>
{
    char szMachineAddress[260];
    FaceAlarmList emAlarmType;
    int32_t bPersonEnable;  // only 1 means yes, also below
    PersonInfo stuPerson;
    int32_t nGroupIdNum;
    char szGroupIds[128][64];
    int32_t bPersonExEnable;
    PersonInfoEx stuPersonEx;
    int32_t bSimilaryRangeEnable;
    int32_t nSimilaryRange[2];
    FileType nFileType;
};
void Fields(Io& io, FaceRecognitionCondition& condition);

struct FindImageList
{
    uint32_t dwSize = sizeof(FindImageList);
    int32_t nImageNum;
    FindImageInfo stuImages[48];
};
static_assert(sizeof(FindImageList) == 12872);

// With dwSize 0 the file is about something else, and has only its times.
struct FaceRecognitionFileInfo
{
    uint32_t dwSize = sizeof(FaceRecognitionFileInfo);
    BOOL bGlobalScene;
    FindImageInfo stuSceneImage;
    KT_MSG_OBJECT stuObject;
    FindImageInfo stuObjectImage;
    int32_t nCandidateNum;
    FaceCandidate stuCandidates[50];
    FindImageList stuCandidateImages[50];
    QX_NetTime stuStartTime;
    char szMachineAddress[260];
    int32_t nChannel;
    uint32_t dwReserved;
    int32_t nCandidateNumEx;
    FaceCandidateEx stuCandidatesEx[50];
    FaceObjectInfo stuFace;
    int32_t nAngle[3];  // 999: not given
    uint32_t nFaceQuality;
    double dbMaxTemp;
    uint32_t bIsOverTemp;
    uint32_t bIsUnderTemp;
    FaceTemperatureUnit emTempUnit;
    uint8_t byReserved[2012];
    UShortPoint nCenter;
    char szFilePath[260];
    int32_t nObjectUrlNum;
    char szObjectUrls[8][260];
    uint8_t byReserved2[4088];
    int32_t nRecNo;
    uint32_t bRealUTC;
    QX_NetTime stuStartTimeRealUTC;
    QX_NetTime stuEndTimeRealUTC;
};
void Fields(Io& io, FaceRecognitionFileInfo& file);

class CReqFaceRecognitionFileSearch
    : public CReqSearch<0x50006, FaceRecognitionCondition, FaceRecognitionFileInfo, ResultInside>
{
public:
    int32_t nPersonTypeFlags = 0;  // as in face::WithPersons

protected:
    bool PackParams(Value& root) override;
};

// ---- detected faces ----

struct FaceObjectStampParam  // one object that was followed
{
    uint32_t dwSize = sizeof(FaceObjectStampParam);
    uint32_t dwReserved;
    uint32_t nObjectID;
    uint32_t nSequence;
    QX_NetTime stuTimeStamp;
    uint32_t nUTCMS;
    uint32_t dwReserved2;
};

struct FaceDetectionCondition : Sized<FaceDetectionCondition, FileCondition>
{
    ImageType emImageType;
    int32_t bObjectEnable;
    FaceObjectStampParam stuObject;
    FoundSex emSex;
    int32_t bAgeEnable;
    int32_t nAgeRange[2];
    int32_t nEmotionNum;
    PersonEmotion emEmotions[32];  // 0: any
    GlassesState emGlasses;
    FaceTrait emMask;
    FaceTrait emBeard;
    uint32_t bIsStranger = UINT32_MAX;  // not asked for
    int32_t nChannels[256];             // in place of nChannel
    int32_t nChannelNum;
};
void Fields(Io& io, FaceDetectionCondition& condition);

struct FaceDetectionFileInfo : Sized<FaceDetectionFileInfo, FoundFile>
{
    char szFilePath[260];
    uint32_t nLength;
    uint32_t nWorkDirSN;
    FileType::Byte byFileType;
    uint8_t byRepeat;
    uint8_t byDisk;
    PictureType::Byte byPictureType;
    uint32_t nCluster;
    ImageType emImageType;
    uint32_t nObjectID;
    uint32_t nSequence[2];
    int32_t nSequenceNum;
    QX_DateTimeEx stuTimeStamps[2];
    int32_t nTimeStampNum;
    int32_t nPicIndex;
    FoundSex emSex;
    int32_t nAge;
    PersonEmotion emEmotion;
    GlassesState emGlasses;
    uint64_t nLength64;
    FaceTrait emMask;  // mask, beard, eye and mouth: one above the device's number; 1: not given, or 0
    FaceTrait emBeard;
    uint32_t dwReserved[3];
    FaceTrait emEye;
    FaceTrait emMouth;
    int32_t nAttractive;
    uint32_t bIsStranger;
    char szObjectUrl[260];
    int32_t nAngle[3];  // 999: not given
    uint32_t nFaceQuality;
    int32_t nImageLength;  // only of small pictures
    char szImagePath[260];
    uint8_t byReserved[128];
    UShortPoint nCenter;
};
void Fields(Io& io, FaceDetectionFileInfo& file);
using CReqFaceDetectionFileSearch = CReqSearch<0x50007, FaceDetectionCondition, FaceDetectionFileInfo, ResultInside>;

// ---- people by their looks ----

struct HumanTraitCondition : Sized<HumanTraitCondition, FileCondition>
{
    TraitColor emCoatColors[4];  // 0: not used
    TraitColor emTrousersColors[4];
    int32_t nCoatTypes[2];      // 0 to 2
    int32_t nTrousersTypes[2];  // 0 to 3
    uint32_t nCoatColorNum;
    uint32_t nTrousersColorNum;
    uint32_t nCoatTypeNum;
    uint32_t nTrousersTypeNum;
    int32_t nHasHat = -1;  // 0 to 2, others are not sent
    int32_t nHasBag = -1;  // the same
    Sex emSex;
    int32_t nHairStyle;
    uint32_t nAgeMin;  // with 0 for both, any age will do
    uint32_t nAgeMax;
    int32_t nHasUmbrella = -1;  // not asked for
};
void Fields(Io& io, HumanTraitCondition& condition);

inline constexpr NamedNumber kAnySexes[] = {{"", 0}, {"Male", 1}, {"Female", 2}, {"Man", 1}, {"Woman", 2}};
using AnySex = Named<kAnySexes>;

struct HumanTraitAttributes
{
    TraitColor emCoatColor;
    TraitColor emTrousersColor;
    int32_t nCoatType;
    int32_t nTrousersType;
    int32_t nHasHat;
    int32_t nHasBag;
    AnySex emSex;
    uint32_t nAge;
    uint32_t nHairStyle;
    uint32_t nHasUmbrella;
    uint32_t nBag;
    uint32_t nCap;
    uint8_t byReserved[1024];
};
static_assert(sizeof(HumanTraitAttributes) == 1072);
void Fields(Io& io, HumanTraitAttributes& human);

struct HumanTraitFaceAttributes
{
    FoundSex emSex;
    uint32_t nAge;
    FaceTrait emMask;
    FaceTrait emBeard;
    DeviceTrait emGlass;
    PersonEmotion emEmotion;
    uint8_t byReserved[1024];
};
static_assert(sizeof(HumanTraitFaceAttributes) == 1048);
void Fields(Io& io, HumanTraitFaceAttributes& face);

struct MEDIAFILE_HUMAN_TRAIT_INFO : Sized<MEDIAFILE_HUMAN_TRAIT_INFO, FoundFile>
{
    char szFilePath[260];
    uint32_t nLength;
    char szFacePath[260];
    char szFaceScenePath[260];
    char szHumanPath[260];
    char szHumanScenePath[260];
    uint32_t nFaceImageLength;
    uint32_t nFaceSceneImageLength;
    uint32_t nHumanImageLength;
    uint32_t nHumanSceneImageLength;
    HumanTraitAttributes stuHumanAttributes;
    HumanTraitFaceAttributes stuFaceAttributes;
    UShortPoint nFaceCenter;
    UShortPoint nHumanCenter;
};
void Fields(Io& io, MEDIAFILE_HUMAN_TRAIT_INFO& file);
using CReqHumanTraitFileSearch = CReqSearch<0x5000C, HumanTraitCondition, MEDIAFILE_HUMAN_TRAIT_INFO>;

// ---- faces with bodies: detected, and looked up in face databases ----

struct FaceBodyCondition : FileCondition
{
    FileType nMediaType;
    StreamNameOrAny nVideoStream;
    MediaFileFlag nFlags[128];
    int32_t nFlagNum;
    CardFilter stuCard;  // used if "Card" is among the flags
    SortOrder emOrder;
    uint32_t dwReserved;
    int32_t nAgeRange[2];  // with 0 for both, any age will do
};

struct FaceFindAttributes : FoundFaceAttributes
{
    uint8_t byReserved2[1020];
};
struct HumanFindAttributes : HumanAttributes
{
    uint8_t byReserved[1032];
};
static_assert(sizeof(FaceFindAttributes) == 1088 && sizeof(HumanFindAttributes) == 1152);
// What is searched for has other keys than what is found.
void PackFaceAttributeFilter(Value& filter, const FaceFindAttributes& face);
void PackHumanAttributeFilter(Value& filter, const HumanFindAttributes& human);

struct FaceBodyDetectCondition : Sized<FaceBodyDetectCondition, FaceBodyCondition>
{
    FaceFindAttributes stuFaceAttributes;
    HumanFindAttributes stuHumanAttributes;
    uint8_t byReserved[1024];
};
bool Fields(Io& io, FaceBodyDetectCondition& condition);  // false: no record

struct FaceBodyAnalyseCondition : Sized<FaceBodyAnalyseCondition, FaceBodyCondition>
{
    Sex emSex;
    char szCountry[4];
    char szProvince[64];
    char szCity[64];
    char szID[32];
    PersonCertificate emCertificateType;
    uint8_t byReserved[1028];
};
bool Fields(Io& io, FaceBodyAnalyseCondition& condition);  // false: no record

struct PictureInfo
{
    ImageInfo stuImage;
    uint8_t byReserved[248];
};
static_assert(sizeof(PictureInfo) == 528);
void Fields(Io& io, PictureInfo& picture);

struct MEDIAFILE_FACEBODY_DETECT_INFO : Sized<MEDIAFILE_FACEBODY_DETECT_INFO, FoundFile>
{
    FileType nFileType;
    uint32_t nLength;
    MediaFileStreamName nVideoStream;
    uint32_t nPartition;
    uint32_t nCluster;
    char szFilePath[260];
    MediaFileFlag nFlags[128];
    int32_t nFlagNum;
    uint32_t nDisk;
    FaceFindAttributes stuFaceAttributes;
    HumanFindAttributes stuHumanAttributes;
    PictureInfo stuFaceImage;
    PictureInfo stuBodyImage;
    PictureInfo stuSceneImageInfo;
};
void Fields(Io& io, MEDIAFILE_FACEBODY_DETECT_INFO& file);
bool ClipFile(const FindClip& clip, const Value& info, MEDIAFILE_FACEBODY_DETECT_INFO& file);

struct MEDIAFILE_FACEBODY_ANALYSE_INFO : Sized<MEDIAFILE_FACEBODY_ANALYSE_INFO, MEDIAFILE_FACEBODY_DETECT_INFO>
{
    FaceCandidateEx stuCandidates[50];
    int32_t nCandidateNum;
};
void Fields(Io& io, MEDIAFILE_FACEBODY_ANALYSE_INFO& file);

using CReqFaceBodyDetectFileSearch =
    CReqSearch<0x5000F, FaceBodyDetectCondition, MEDIAFILE_FACEBODY_DETECT_INFO, AllInfos>;
using CReqFaceBodyAnalyseFileSearch =
    CReqSearch<0x50010, FaceBodyAnalyseCondition, MEDIAFILE_FACEBODY_ANALYSE_INFO, AllInfos>;

// ---- body temperatures ----

struct BodyTemperatureFilter
{
    BodyTemperatureType emTempType = -1;  // not sent
    double dbTemperature;                 // 0: the same
    char szPersonName[64];
    uint8_t byReserved[2048];
};
static_assert(sizeof(BodyTemperatureFilter) == 2128);
void Fields(Io& io, BodyTemperatureFilter& filter);

struct BodyTemperatureCondition : Sized<BodyTemperatureCondition, FileCondition>
{
    BodyTemperatureFilter stuFilter;
};
void Fields(Io& io, BodyTemperatureCondition& condition);

struct TemperatureFaceDetection
{
    FoundSex emSex;
    uint32_t nAge;
    PersonEmotion emEmotion;
    uint32_t dwReserved;
    FaceTrait emEye;
    FaceTrait emMouth;
    FaceTrait emMask;
    FaceTrait emBeard;
    uint32_t nAttractive;
    uint32_t dwReserved2;
    GlassesState emGlasses;
    uint8_t byReserved[1020];
};
static_assert(sizeof(TemperatureFaceDetection) == 1064);
void Fields(Io& io, TemperatureFaceDetection& face);

struct TemperatureCandidate
{
    int32_t nSimilarity;
    PersonInfoEx stuPerson;
};
void Fields(Io& io, TemperatureCandidate& candidate);

struct TemperatureFaceRecognition
{
    uint8_t bGlobalScene;
    FindImageInfo stuSceneImage;
    int32_t nCandidateNum;
    TemperatureCandidate stuCandidates[50];
    FaceObjectInfo stuObject;
};
void Fields(Io& io, TemperatureFaceRecognition& face);

struct BodyTemperatureFileInfo : Sized<BodyTemperatureFileInfo, FoundFile>
{
    QX_NetTime stuEventTime;
    uint64_t nLength64;
    FileType nFileType;
    char szFilePath[260];
    int32_t nEventCodes[256];
    int32_t nEventNum;
    uint32_t nPartition;
    uint32_t nDisk;
    uint32_t nCluster;
    int32_t nPicIndex;
    BodyTemperatureType emTempType;
    double dbTemperature;
    uint32_t dwReserved;
    int32_t nSubType;  // the rule that measured: one of the next two tells more
    uint8_t byReserved[1024];
    TemperatureFaceDetection stuFaceDetection;
    TemperatureFaceRecognition stuFaceRecognition;
    char szObjectUrls[8][260];
    int32_t nObjectUrlNum;
    char szSecondObjectUrl[260];
};
void Fields(Io& io, BodyTemperatureFileInfo& file);
using CReqBodyTemperatureFileSearch =
    CReqSearch<0x50013, BodyTemperatureCondition, BodyTemperatureFileInfo, ResultInside>;

// ---- behaviour in classrooms ----

inline constexpr const char* kClassroomBehaviors[] = {"",          "PlayPhone", "HandsUp", "Listen",
                                                      "ReadWrite", "Table",     "Turn",    "*"};
using ClassroomBehavior = Named<kClassroomBehaviors>;

struct ClassroomBehaviorCondition
{
    uint32_t dwSize = sizeof(ClassroomBehaviorCondition);
    int32_t nReserved;
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    int32_t nActionNum;
    ClassroomBehavior emActions[8];
};
void Fields(Io& io, ClassroomBehaviorCondition& condition);

struct ClassroomFaceAttributes
{
    FoundSex emSex;
    int32_t nAge;
    uint32_t dwReserved;
    FaceTrait emEye;
    FaceTrait emMouth;
    FaceTrait emMask;
    FaceTrait emBeard;
    int32_t nAttractive;
    DeviceTrait emGlasses;
    Emotion emEmotion;
    LongRect stuBoundingBox;
    uint32_t dwReserved2;
    DeviceTrait emStrabismus;
    int32_t nAngle[3];
    UShortPoint nCenter;
    uint8_t byReserved[48];
};
void Fields(Io& io, ClassroomFaceAttributes& face);

struct NET_MEDIA_CLASSROOM_BEHAVIOR_INFO
{
    uint32_t dwSize = sizeof(NET_MEDIA_CLASSROOM_BEHAVIOR_INFO);
    int32_t nChannel;
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    ClassroomBehavior emAction;
    uint32_t nPresetID;
    uint32_t nIsStranger;
    int32_t nReserved;
    ClassroomFaceAttributes stuFaceAttributes;
    ShortRect stuObjectBoundingBox;
    char szFacePath[256];
    char szScenePath[256];
    uint32_t nSimilarity;
    char szFaceDB[128];
    char szCandidatePath[256];
    char szName[64];
    uint8_t byReserved[252];
};
static_assert(sizeof(NET_MEDIA_CLASSROOM_BEHAVIOR_INFO) == 1440);
void Fields(Io& io, NET_MEDIA_CLASSROOM_BEHAVIOR_INFO& file);
using CReqClassroomBehaviorFileSearch =
    CReqSearch<0x50024, ClassroomBehaviorCondition, NET_MEDIA_CLASSROOM_BEHAVIOR_INFO, ShortAnswer>;

// ---- between versions of a record ----

void CopyFaceRecognitionFileFindParam(const FaceRecognitionCondition* from, FaceRecognitionCondition* to);
void CopyImageFileGroupInfo(const FindImageList* from, FindImageList* to);
void CopyFaceRecognitionFileInfo(const FaceRecognitionFileInfo* from, FaceRecognitionFileInfo* to);
void CopyFaceObjectStampParam(const FaceObjectStampParam* from, FaceObjectStampParam* to);
void CopyFaceDetectionFileFindParam(const FaceDetectionCondition* from, FaceDetectionCondition* to);
void CopyFaceDetectionFileInfo(const FaceDetectionFileInfo* from, FaceDetectionFileInfo* to);
void CopyHumanTraitFileFindParam(const HumanTraitCondition* from, HumanTraitCondition* to);
void CopyHumanTraitFileInfo(const MEDIAFILE_HUMAN_TRAIT_INFO* from, MEDIAFILE_HUMAN_TRAIT_INFO* to);
void CopyFaceBodyDetectFileFindParam(const FaceBodyDetectCondition* from, FaceBodyDetectCondition* to);
void CopyFaceBodyDetectFileInfo(const MEDIAFILE_FACEBODY_DETECT_INFO* from, MEDIAFILE_FACEBODY_DETECT_INFO* to);
void CopyFaceBodyAnalyseFileFindParam(const FaceBodyAnalyseCondition* from, FaceBodyAnalyseCondition* to);
void CopyFaceBodyAnalyseFileInfo(const MEDIAFILE_FACEBODY_ANALYSE_INFO* from, MEDIAFILE_FACEBODY_ANALYSE_INFO* to);
void CopyAnatomyTempFileFindParam(const BodyTemperatureCondition* from, BodyTemperatureCondition* to);
void CopyAnatomyTempFileInfo(const BodyTemperatureFileInfo* from, BodyTemperatureFileInfo* to);

}  // namespace kt::files
