// Classrooms, security gates, and people who are alone.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

inline constexpr const char* kClassroomBehaviorActions[] = {"",          "PlayPhone", "HandsUp", "Listen",
                                                            "ReadWrite", "Table",     "Turn"};
using ClassroomBehaviorAction = Named<kClassroomBehaviorActions>;

struct DEV_EVENT_CLASSROOM_BEHAVIOR_INFO : SmartEvent, WithGroupUnread
{
    SceneClass emClass;
    uint32_t dwRuleID;
    uint32_t dwObjectID;
    uint32_t dwSequence;
    ClassroomBehaviorAction emBehavior;
    ShortPoint stuDetectRegion[20];
    int32_t nDetectRegionNum;
    uint32_t dwPresetID;
    char szPresetName[64];
    char szSerialUUID[22];
    LongRect stuBoundingBox;
    ImageBlock stuSceneImage;
    ImageBlock stuFaceImage;
    EventFaceAttributes stuFaceAttributes;
};
void Fields(Io& io, DEV_EVENT_CLASSROOM_BEHAVIOR_INFO& r);

inline constexpr const char* kCertificateTypes[] = {"Unknown", "IC",     "Passport", "Military",
                                                    "Student", "Police", "Lawyer"};
using CertificateType = Named<kCertificateTypes>;

struct GatePersonCandidate
{
    char szUID[32];
    char szGroupID[64];
    Sex emSex;
    char szName[64];
    DateTime stuBirthday;
    char szCountry[3];
    char szProvince[64];
    char szCity[64];
    char szHomeAddress[128];
    CertificateType emCertificateType;
    char szID[32];
    char szExamineeNumber[64];
    char szExamineeRoomNumber[64];
    char szExamineeSeatNumber[64];
    uint32_t dwSimilarity;
};
void Fields(Io& io, GatePersonCandidate& r);

inline constexpr const char* kFaceSexes[] = {"Man", "Woman", "Unknown"};
using FaceSex = Named<kFaceSexes>;

struct GateFace
{
    FaceSex emSex;
    uint32_t dwAge;
    int32_t nEmotion;
    int32_t nGlass;
    int32_t nMask;
    int32_t nBeard;
    uint32_t dwAttractive;
    int32_t nMouth;
    int32_t nEye;
    float fTemperature;
    int32_t nTempUnit;
    int32_t nTempType;
};
void Fields(Io& io, GateFace& r);

struct GateAlarm
{
    uint32_t dwPosition;
    uint32_t dwObjectType;
};
void Fields(Io& io, GateAlarm& r);

struct GateImage
{
    uint32_t dwOffset;
    uint32_t dwLength;
};
void Fields(Io& io, GateImage& r);

struct DEV_EVENT_SECURITY_GATE_PERSON_ALARM_INFO : SmartEvent
{
    int32_t nDirection;
    int32_t nLevel;
    int32_t nChannelIn;
    int32_t nChannelOut;
    GateImage stuSceneImage;
    GateImage stuFaceImage;
    GateFace stuFaceInfo;
    int32_t nCandidatesNum;
    GatePersonCandidate stuCandidates[50];
    uint32_t dwDoorRegion;
    int32_t nPositionNum;
    int32_t nPosition[128];
    int32_t nAlarmPositionNum;
    uint32_t dwAlarmPosition[128];
    int32_t nShortPositionNum;  // these four: the first 18 elements of those two lists
    int32_t nShortPosition[18];
    int32_t nShortAlarmPositionNum;
    uint32_t dwShortAlarmPosition[18];
    int32_t nAlarmInfoNum;
    GateAlarm stuAlarmInfo[32];
    uint32_t dwPartitionRow;
    uint32_t dwPartitionColumn;
    GateImage stuCandidateImages[16];
    int32_t nCandidateImagesNum;
};
void Fields(Io& io, DEV_EVENT_SECURITY_GATE_PERSON_ALARM_INFO& r);

struct DEV_EVENT_STAY_ALONE_DETECTION_INFO : SmartEvent
{
    SceneClass emClass;
    uint32_t dwUTCMS;
    Rect stuBoundingBox;
    uint32_t dwObjectID;
    char szSerialUUID[22];
    ImageInfo stuSceneImage;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
};
void Fields(Io& io, DEV_EVENT_STAY_ALONE_DETECTION_INFO& r);

struct FeatureVectorEntry
{
    char szFeatureVersion[32];
    int32_t nFeatureErrCode;
    uint32_t dwOffset;
    uint32_t dwLength;
    int32_t nAngle[3];  // 999: not given
    uint32_t dwFaceQuality;
    int32_t nFaceAlignScore;
};
void Fields(Io& io, FeatureVectorEntry& r);

struct DEV_EVENT_FEATURE_ABSTRACT_INFO : SmartEvent
{
    SceneClass emClass;
    int32_t nFeatureVectorListNum;
    FeatureVectorEntry stuFeatureVectorList[10];
};
void Fields(Io& io, DEV_EVENT_FEATURE_ABSTRACT_INFO& r);

}  // namespace kt::smartevents
