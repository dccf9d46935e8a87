// Inspectors, what they find in luggage, and people where nobody or somebody should be.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/smartevents/EventRows.h"
#include "ktprotocolstack/smartevents/FaceAttributes.h"

namespace kt::smartevents {

struct InspectorImage
{
    int32_t nType;
    uint32_t dwOffset;
    uint32_t dwLength;
};
void Fields(Io& io, InspectorImage& r);

struct DEV_EVENT_SECURITY_INSPECTOR_LOOK_AROUND_INFO : SmartEvent
{
    char szUserName[32];
    InspectorImage stuImageInfo[32];
    int32_t nImageInfoNum;
};
void Fields(Io& io, DEV_EVENT_SECURITY_INSPECTOR_LOOK_AROUND_INFO& r);
using DEV_EVENT_SECURITY_INSPECTOR_LOWER_HEAD_INFO = DEV_EVENT_SECURITY_INSPECTOR_LOOK_AROUND_INFO;
using DEV_EVENT_SECURITY_INSPECTOR_TIRED_INFO = DEV_EVENT_SECURITY_INSPECTOR_LOOK_AROUND_INFO;
using DEV_EVENT_SECURITY_INSPECTOR_YAWN_INFO = DEV_EVENT_SECURITY_INSPECTOR_LOOK_AROUND_INFO;

struct RelatedImage
{
    uint32_t dwImageType;
    uint32_t dwOffset;
    uint32_t dwLength;
};
void Fields(Io& io, RelatedImage& r);

struct UnpackingCheck
{
    uint32_t dwUTC;
    uint32_t dwUTCMS;
    char szPackageTag[32];
    RelatedImage stuRelatedImage[64];
    int32_t nRelatedImageNum;
    uint32_t dwAlarmTime;
    char szCitizenName[128];
    Sex emSex;
    char szCitizenIDNo[20];
    uint32_t dwAge;
    int32_t nContrabandClassNum;
    int32_t nProcessMode;
    char szChecker[128];
    char szAlarmLocation[256];
    XRayObjectKind emContrabandClass[64];
    char szContrabandName[64][32];  // of those that have no number
};
void Fields(Io& io, UnpackingCheck& r);

struct DEV_EVENT_X_RAY_UNPACKING_CHECK_INFO : SmartEvent
{
    char szClass[16];
    UnpackingCheck stuCheckInfo;
};
void Fields(Io& io, DEV_EVENT_X_RAY_UNPACKING_CHECK_INFO& r);

struct DEV_EVENT_PERSONNEL_COEXISTENCE_INFO : GroupedEvent
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[128];
    ImageBlock stuSceneImage;
    uint32_t dwRuleID;
};
void Fields(Io& io, DEV_EVENT_PERSONNEL_COEXISTENCE_INFO& r);

inline constexpr const char* kAttitudeTypes[] = {"",
                                                 "OneHand",
                                                 "Akimbo",
                                                 "HandSonHead",
                                                 "HandSonChest",
                                                 "HitWall",
                                                 "Bend",
                                                 "Sitting",
                                                 "Standing",
                                                 "SitDown",
                                                 "StandUp",
                                                 "OnTable",
                                                 "LookBack",
                                                 "Delivery",
                                                 "GazeAround",
                                                 "HandDownPeep",
                                                 "PickUp",
                                                 "HandUp",
                                                 "Write",
                                                 "WaveHand",
                                                 "HandPoseOk",
                                                 "Victory",
                                                 "Good",
                                                 "Help",
                                                 "TouchCulturalRelic"};
using AttitudeType = Named<kAttitudeTypes>;

struct DEV_EVENT_GENEAL_ATTITUDE_INFO : GroupedEvent
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[128];
    ImageBlock stuSceneImage;
    AttitudeType emAttitudeType;
    uint32_t dwRuleID;
};
void Fields(Io& io, DEV_EVENT_GENEAL_ATTITUDE_INFO& r);

struct DEV_EVENT_GENERAL_ATTITUDE_DETECTION_INFO : SmartEvent
{
    int32_t nObjectID;
    char szObjectType[16];
    char szAttitudeType[16];
    LongRect stuBoundingBox;
    char szSerialUUID[22];
    uint32_t dwSceneImageOffset;
    uint32_t dwSceneImageLength;
};
void Fields(Io& io, DEV_EVENT_GENERAL_ATTITUDE_DETECTION_INFO& r);

struct ManInRegion
{
    LongRect stuBoundingBox;
    int32_t nStature;
};
void Fields(Io& io, ManInRegion& r);

struct DEV_EVENT_MAN_LEAVING_DETECTION_INFO : SmartEvent
{
    uint32_t dwPresetID;
    SceneClass emClass;
    uint32_t dwAreaID;
    int32_t nDetectType;
    uint32_t dwPrevNumber;
    uint32_t dwCurrentNumber;
    int32_t nManListNum;
    ManInRegion stuManList[10];
    char szSourceID[32];
};
void Fields(Io& io, DEV_EVENT_MAN_LEAVING_DETECTION_INFO& r);

struct DEV_EVENT_SCALPER_ALARM_INFO : SmartEvent
{
    uint32_t dwSequence;
    uint32_t dwRuleID;
    BOOL bIsGlobalScene;
    FaceImageInfo stuImageInfo;
    KT_MSG_OBJECT stuObject;
    PersonInfoEx stuPerson;
    uint32_t dwSimilarity;
    SceneClass emClass;
    FaceAttributes stuFace;
    uint32_t dwAppearTimes;
    char szUID[32];
    char szFeatureVersion[32];
};
void Fields(Io& io, DEV_EVENT_SCALPER_ALARM_INFO& r);

}  // namespace kt::smartevents
