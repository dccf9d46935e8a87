// Faces found and recognised, and the people they belong to.
#pragma once

#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/smartevents/EventRows.h"
#include "ktprotocolstack/smartevents/FaceAttributes.h"

namespace kt::smartevents {

struct FoundFace
{
    int32_t nObjectID;
    char szObjectType[128];
    int32_t nRelativeID;
    LongRect stuBoundingBox;
    ShortPoint stuCenter;
};
void Fields(Io& io, FoundFace& r);

struct FaceDetectionEventInfo : SmartEvent, WithGroup, WithCameraID
{
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    char szAddress[260];
    FaceAttributes stuFace;
    int32_t nFacesNum;
    FoundFace stuFaces[10];
    SceneClass emClass;
    uint32_t dwPresetID;
    char szUID[32];
    FeatureVector stuFeatureVector;
    char szFeatureVersion[32];
    int32_t nDetectStatus;
    double dbSpeed;
    uint32_t dwOriginalWidth;
    uint32_t dwOriginalHeight;
    int32_t nHat;
};
void Fields(Io& io, FaceDetectionEventInfo& r);

struct FaceRecognitionBase : SmartEvent, WithVideoPath, WithCameraID
{
    KT_MSG_OBJECT stuObject;
    BOOL bIsGlobalScene;
    PersonImageInfo stuImageInfo;
    char szAddress[260];
    SceneClass emClass;
    FaceAttributes stuFace;
    char szUID[32];
    FeatureVector stuFeatureVector;
    char szFeatureVersion[32];
    int32_t nDetectStatus;
    char szSourceID[32];
    char szPasserbyUID[32];
    char szGroupID[64];
    char szGroupName[128];
    uint32_t dwStayTime;
    GpsPosition stuGPS;
    int32_t nPerFlag;
    char szSerialUUID[22];
    char szPresetName[64];
    uint32_t dwPresetNumber;
    char szPlateNumber[64];
    BOOL bIsAlarm;
    int32_t nStayEvent;
    int32_t nWanderEvent;
    BOOL bIsDuplicateRemove;
    char szObjectUUID[48];
    uint32_t dwMode;
    ImageBlock stuThumImage;
    ImageBlock stuHumanImage;
};
void Fields(Io& io, FaceRecognitionBase& r);

struct FaceRecognitionEventInfo : FaceRecognitionBase
{
    int32_t nCandidateNum;
    FaceCandidate stuCandidates[50];
    FaceCandidateEx stuCandidatesEx[50];  // the same in another form
    uint32_t dwAbTrainCondition;
    BOOL bIsHighFrequencyAlarm;
    char szFrequencyAlarmName[32];
    char szSubCode[32];
    int32_t nRegionCode;
};
void Fields(Io& io, FaceRecognitionEventInfo& r);

struct FaceRecognitionEventInfoV1 : FaceRecognitionBase
{
    int32_t nCandidateNum;
    Owned<FaceCandidateEx> pstuCandidates;
};
void Fields(Io& io, FaceRecognitionEventInfoV1& r);

extern const EventRow kCompactFaceRecognition;  // the row of the other record

struct TraitFace
{
    FoundSex emSex;
    int32_t nAge;  // -1: unknown
    int32_t nFeatureNum;
    PersonEmotion emFeature[32];
    int32_t nEye;  // this and the next three: one above the device's number, 0: unknown
    int32_t nMouth;
    int32_t nMask;
    int32_t nBeard;
    int32_t nAttractive;
    Rect stuBoundingBox;
    int32_t nAngle[3];
    uint32_t dwFaceQuality;
    int32_t nFaceAlignScore;
    int32_t nFaceClarity;
    UShortPoint stuCenter;
    int32_t nGlass;
    int32_t nFaceDetectConf;
    uint32_t dwOriginalWidth;
    uint32_t dwOriginalHeight;
    uint32_t dwAngleStatus[3];
    uint32_t dwIlluminationScore;
    uint8_t byLeftEyeCoverConf;
    uint8_t byLeftCheekCoverConf;
    uint8_t byMouthCoverConf;
    uint8_t byRightEyeCoverConf;
    uint8_t byRightCheekCoverConf;
    uint8_t byChinCoverConf;
    uint8_t byIsCompleteFace;
    uint8_t bySaturationScore;
    uint8_t byBrowCoverConf;
    uint8_t byNoseCoverConf;
    int32_t nAgeSeg;
};
void Fields(Io& io, TraitFace& r);

inline constexpr const char* kCompliantDetails[] = {"",        "Mask",      "Helmet",       "Vest",
                                                    "Glasses", "CoatColor", "TrousersColor"};
using CompliantDetail = Named<kCompliantDetails>;

inline constexpr const char* kHumanPostureTypes[] = {"", "postureAlongWithFace"};
using HumanPostureType = Named<kHumanPostureTypes>;

struct HumanTraitEventInfo : GroupedEvent
{
    SceneClass emClass;
    ImageBlock stuHumanImage;
    ImageBlock stuFaceImage;
    int32_t nDetectObject;
    HumanAttributesEx stuHumanAttributes;
    ImageBlock stuSceneImage;
    TraitFace stuFaceAttributes;
    ImageBlock stuFaceSceneImage;
    char szEventLongID[52];
    char szAdditionalCode[36];
    FeatureVector stuFeatureVector;
    CategoryCode nFeatureVersionCode;
    FeatureVector stuFaceFeatureVector;
    CategoryCode nFaceFeatureVersionCode;
    uint32_t dwCompliantMark;
    int32_t nCompliantDetailsNum;
    CompliantDetail emCompliantDetails[32];
    int32_t nHumanPostureTypeNum;
    HumanPostureType emHumanPostureType[32];
    ImageBlock stuAlongWithFaceHumanImage;
    ImageBlock stuAlongWithFaceHumanSceneImage;
    HumanAttributesEx stuAlongWithFaceHumanAttributes;
    BOOL bCompliantMode;
    FeatureVector stuAlongWithFaceHumanFeatureVector;
    CategoryCode nAlongWithFaceHumanFeatureVersionCode;
    uint32_t dwCompliantMode;
    uint32_t dwAlarmCompliance;
    uint32_t dwStartSequence;
    uint32_t dwEndSequence;
    int32_t nImageLightType;
    HumanAttributesExtra stuHumanAttributesExtra;
    HumanAttributesExtra stuAlongWithFaceHumanAttributesExtra;
    char szObjectUUID[48];
    char szFeatureVersion[32];
    char szFaceFeatureVersion[32];
    char szAlongWithFaceHumanFeatureVersion[32];
    char szSerialUUID[22];
    uint32_t dwDetectMode;
};
void Fields(Io& io, HumanTraitEventInfo& r);

}  // namespace kt::smartevents
