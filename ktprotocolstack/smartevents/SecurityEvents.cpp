#include "ktprotocolstack/smartevents/SecurityEvents.h"

namespace kt::smartevents {

void Fields(Io& io, InspectorImage& r)
{
    io("Type", Range{r.nType, 0, 1, -1})("Offset", r.dwOffset)("Length", r.dwLength);
}

void Fields(Io& io, DEV_EVENT_SECURITY_INSPECTOR_LOOK_AROUND_INFO& r)
{
    io("UserName", r.szUserName)("ImageInfo", List{r.nImageInfoNum, r.stuImageInfo});
}

void Fields(Io& io, RelatedImage& r)
{
    io("ImageType", r.dwImageType)("Offset", r.dwOffset)("Length", r.dwLength);
}

void Fields(Io& io, UnpackingCheck& r)
{
    io("UTC", r.dwUTC)("UTCMS", r.dwUTCMS)("PackageTag", r.szPackageTag);
    io("RelatedImage", List{r.nRelatedImageNum, r.stuRelatedImage})("AlarmTime", r.dwAlarmTime);
    io.At("IdentityInfo")("CitizenName", r.szCitizenName)("Sex", r.emSex);
    io.At("IdentityInfo")("CitizenIDNo", r.szCitizenIDNo)("Age", r.dwAge);
    io("ProcessMode", Range{r.nProcessMode, 0, 5, -1})("Checker", r.szChecker)("AlarmLocation", r.szAlarmLocation);
    io("ContrabandClass", List{r.nContrabandClassNum, r.emContrabandClass});
    for (int32_t i = 0; io.reads && i < r.nContrabandClassNum; ++i)
        if (r.emContrabandClass[i] == 0) Read(io.In()["ContrabandClass"][uint32_t(i)], r.szContrabandName[i]);
}

void Fields(Io& io, DEV_EVENT_X_RAY_UNPACKING_CHECK_INFO& r)
{
    io("Class", r.szClass).IfPresent("CheckInfo", r.stuCheckInfo);
}

void Fields(Io& io, DEV_EVENT_PERSONNEL_COEXISTENCE_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", r.stuSceneImage)("RuleID", r.dwRuleID);
}

void Fields(Io& io, DEV_EVENT_GENEAL_ATTITUDE_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Objects", List{r.nObjectsNum, r.stuObjects})("SceneImage", r.stuSceneImage);
    io("AttitudeType", r.emAttitudeType)("RuleID", r.dwRuleID);
}

void Fields(Io& io, DEV_EVENT_GENERAL_ATTITUDE_DETECTION_INFO& r)
{
    io.At("Object")("ObjectID", r.nObjectID)("ObjectType", r.szObjectType)("AttitudeType", r.szAttitudeType);
    io.At("Object")("BoundingBox", Leading{r.stuBoundingBox});
    io.At("Object")("SerialUUID", r.szSerialUUID);
    io.At("SceneImage")("Offset", r.dwSceneImageOffset)("Length", r.dwSceneImageLength);
}

void Fields(Io& io, ManInRegion& r)
{
    io("BoundingBox", r.stuBoundingBox)("Stature", r.nStature);
}

void Fields(Io& io, DEV_EVENT_MAN_LEAVING_DETECTION_INFO& r)
{
    io("PresetID", r.dwPresetID)("Class", r.emClass)("AreaID", r.dwAreaID);
    io("DetectType", r.nDetectType)("PrevNumber", r.dwPrevNumber)("CurrentNumber", r.dwCurrentNumber);
    io("ManList", List{r.nManListNum, r.stuManList})("SourceID", r.szSourceID);
}

void Fields(Io& io, DEV_EVENT_SCALPER_ALARM_INFO& r)
{
    io("Sequence", r.dwSequence)("RuleID", r.dwRuleID);
    io.IfBool("IsGlobalScene", r.bIsGlobalScene);
    io("ImageInfo", r.stuImageInfo).IfPresent("Object", r.stuObject).IfPresent("Person", r.stuPerson);
    io("Similarity", r.dwSimilarity)("Class", r.emClass).IfPresent("Face", r.stuFace);
    io("AppearTimes", r.dwAppearTimes)("UID", r.szUID)("FeatureVersion", r.szFeatureVersion);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_SECURITY_INSPECTOR_LOOK_AROUND_INFO>("SecurityInspectorLookAround"),
    EventOf<DEV_EVENT_SECURITY_INSPECTOR_LOWER_HEAD_INFO>("SecurityInspectorLowerHead"),
    EventOf<DEV_EVENT_SECURITY_INSPECTOR_TIRED_INFO>("SecurityInspectorTired"),
    EventOf<DEV_EVENT_SECURITY_INSPECTOR_YAWN_INFO>("SecurityInspectorYawn"),
    EventOf<DEV_EVENT_X_RAY_UNPACKING_CHECK_INFO>("XRayUnpackingCheck"),
    EventOf<DEV_EVENT_PERSONNEL_COEXISTENCE_INFO>("PersonnelCoexistence"),
    EventOf<DEV_EVENT_GENEAL_ATTITUDE_INFO>("GenealAttitude"),
    EventOf<DEV_EVENT_GENERAL_ATTITUDE_DETECTION_INFO>("GeneralAttitudeDetection"),
    EventOf<DEV_EVENT_MAN_LEAVING_DETECTION_INFO>("ManLeavingDetection"),
    EventOf<DEV_EVENT_SCALPER_ALARM_INFO>("ScalperAlarm"),
};
const std::span<const EventRow> kSecurityEvents = kRows;

}  // namespace kt::smartevents
