#include "ktprotocolstack/smartevents/ClassroomEvents.h"

namespace kt::smartevents {

void Fields(Io& io, DEV_EVENT_CLASSROOM_BEHAVIOR_INFO& r)
{
    io("Class", r.emClass)("RuleID", r.dwRuleID)("ObjectID", r.dwObjectID);
    io("Sequence", r.dwSequence)("Action", r.emBehavior);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("PresetID", r.dwPresetID);
    io("PresetName", r.szPresetName)("SerialUUID", r.szSerialUUID)("BoundingBox", r.stuBoundingBox);
    io("SceneImage", r.stuSceneImage)("FaceImage", r.stuFaceImage).IfPresent("FaceAttributes", r.stuFaceAttributes);
}

void Fields(Io& io, GatePersonCandidate& r)
{
    Io person = io.At("Person");
    person("UID", r.szUID)("GroupID", r.szGroupID)("Sex", r.emSex)("Name", r.szName);
    person("Birthday", TimeText{r.stuBirthday, Date})("Country", r.szCountry)("Province", r.szProvince);
    person("City", r.szCity)("HomeAddress", r.szHomeAddress);
    person("CertificateType", r.emCertificateType)("ID", r.szID);
    Io customExamineeInfo = io.At("Person").At("CustomExamineeInfo");
    customExamineeInfo("ExamineeNumber", r.szExamineeNumber)("ExamineeRoomNumber", r.szExamineeRoomNumber);
    customExamineeInfo("ExamineeSeatNumber", r.szExamineeSeatNumber);
    io("Similarity", r.dwSimilarity);
}

void Fields(Io& io, GateFace& r)
{
    io("Sex", r.emSex)("Age", r.dwAge)("Emotion", Range{r.nEmotion, 0, 11, -1});
    io("Glass", Range{r.nGlass, 0, 2, -1})("Mask", UnsignedPlusOne{r.nMask})("Beard", UnsignedPlusOne{r.nBeard});
    io("Attractive", r.dwAttractive)("Mouth", UnsignedPlusOne{r.nMouth})("Eye", UnsignedPlusOne{r.nEye});
    io("Temperature", r.fTemperature)("TempUnit", Range{r.nTempUnit, 0, 2, -1});
    io("TempType", Range{r.nTempType, 0, 3, -1});
}

void Fields(Io& io, GateAlarm& r)
{
    io("Position", r.dwPosition)("ObjectType", r.dwObjectType);
}

void Fields(Io& io, GateImage& r)
{
    io("Offset", r.dwOffset)("Length", r.dwLength);
}

void Fields(Io& io, DEV_EVENT_SECURITY_GATE_PERSON_ALARM_INFO& r)
{
    io.IfPresent("Direction", UnsignedPlusOne{r.nDirection}).IfPresent("Level", UnsignedPlusOne{r.nLevel});
    io("ChannelIn", r.nChannelIn)("ChannelOut", r.nChannelOut)("SceneImage", r.stuSceneImage);
    io("FaceImage", r.stuFaceImage).IfPresent("FaceInfo", r.stuFaceInfo);
    if (io.Has("FaceInfo"))  // they are candidates for the face
        io("Candidates", List{r.nCandidatesNum, r.stuCandidates});
    io("DoorRegion", r.dwDoorRegion);
    io("Position", ListOf<Range>(r.nPositionNum, r.nPosition, 0, 17, -1));
    io("AlarmPosition", List{r.nAlarmPositionNum, r.dwAlarmPosition});
    io.Also("Position", ListOf<Range>(r.nShortPositionNum, r.nShortPosition, 0, 17, -1));
    io.Also("AlarmPosition", List{r.nShortAlarmPositionNum, r.dwShortAlarmPosition});
    io("AlarmInfo", List{r.nAlarmInfoNum, r.stuAlarmInfo})("PartitionRow", r.dwPartitionRow);
    io("PartitionColumn", r.dwPartitionColumn)("CandidateImages", List{r.nCandidateImagesNum, r.stuCandidateImages});
}

void Fields(Io& io, DEV_EVENT_STAY_ALONE_DETECTION_INFO& r)
{
    io("Class", r.emClass)("UTCMS", r.dwUTCMS);
    io.At("Human")("BoundingBox", r.stuBoundingBox)("ObjectID", r.dwObjectID)("SerialUUID", r.szSerialUUID);
    io("SceneImage", r.stuSceneImage)("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
}

void Fields(Io& io, FeatureVectorEntry& r)
{
    io("FeatureVersion", r.szFeatureVersion)("FeatureErrCode", Range{r.nFeatureErrCode, 0, 25, 1});
    io.At("FeatureVector")("Offset", r.dwOffset)("Length", r.dwLength);
    if (io.reads && io.In()["FaceAttributes"]["Angle"].isNull()) std::ranges::fill(r.nAngle, 999);
    io.At("FaceAttributes").IfPresent("Angle", r.nAngle);
    io.At("FaceAttributes")("FaceQuality", r.dwFaceQuality)("FaceAlignScore", Default{r.nFaceAlignScore, -1});
}

void Fields(Io& io, DEV_EVENT_FEATURE_ABSTRACT_INFO& r)
{
    io("Class", r.emClass);
    io("FeatureVectorList", List{r.nFeatureVectorListNum, r.stuFeatureVectorList});
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_CLASSROOM_BEHAVIOR_INFO>("ClassroomBehavior"),
    EventOf<DEV_EVENT_SECURITY_GATE_PERSON_ALARM_INFO>("SecurityGatePersonAlarm"),
    EventOf<DEV_EVENT_STAY_ALONE_DETECTION_INFO>("StayAloneDetection"),
    EventOf<DEV_EVENT_FEATURE_ABSTRACT_INFO>("FeatureAbstract"),
};
const std::span<const EventRow> kClassroomEvents = kRows;

}  // namespace kt::smartevents
