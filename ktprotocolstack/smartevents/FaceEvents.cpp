#include "ktprotocolstack/smartevents/FaceEvents.h"

namespace kt::smartevents {
namespace {

constexpr int32_t kSeen[] = {INT32_MIN, 0, 1, 2};  // 0: not known, else one above the device's number
constexpr int32_t kGlasses[] = {0, 2, 1, 3, 4};

}  // namespace

void Fields(Io& io, FoundFace& r)
{
    io("ObjectID", r.nObjectID)("ObjectType", r.szObjectType)("nRelativeID", r.nRelativeID);
    io("BoundingBox", Leading{r.stuBoundingBox})("Center", Leading{r.stuCenter});
}

void Fields(Io& io, FaceDetectionEventInfo& r)
{
    io.IfPresent("Object", r.stuObject)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("Address", r.szAddress);
    if (io.reads) std::ranges::fill(r.stuFace.nAngle, 999);
    Fields(io, r.stuFace);
    io("Faces", List{r.nFacesNum, r.stuFaces})("Class", r.emClass)("PresetID", r.dwPresetID);
    io("UID", r.szUID)("FeatureVector", r.stuFeatureVector)("FeatureVersion", r.szFeatureVersion);
    io("DetectStatus", LenientUnsigned{Numbers{r.nDetectStatus, kSeen}});
    io.At("Object")("Speed", r.dbSpeed);
    io.At("Object").At("OriginalSize")("Width", r.dwOriginalWidth)("Height", r.dwOriginalHeight);
    io("Hat", Range{r.nHat, 1, 7, 0});
}

void Fields(Io& io, FaceRecognitionBase& r)
{
    io("IsGlobalScene", r.bIsGlobalScene)("ImageInfo", r.stuImageInfo)("Address", r.szAddress);
    io("Class", r.emClass).IfPresent("Face", r.stuFace)("UID", r.szUID);
    io("FeatureVector", r.stuFeatureVector)("FeatureVersion", r.szFeatureVersion);
    io("DetectStatus", LenientUnsigned{Numbers{r.nDetectStatus, kSeen}});
    io("SourceID", r.szSourceID);
    io.At("Passerby")("UID", r.szPasserbyUID)("GroupID", r.szGroupID)("GroupName", r.szGroupName);
    io("StayTime", r.dwStayTime)("PerFlag", Default{r.nPerFlag, -1});
    io.At("Object")("SerialUUID", r.szSerialUUID);
    io.At("Custom").At("PTZInfo")("PresetName", r.szPresetName)("PresetNumber", r.dwPresetNumber);
    io.At("Custom")("PlateNumber", r.szPlateNumber)("IsAlarm", r.bIsAlarm);
    io.IfPresent("StayEvent", UnsignedPlusOne{r.nStayEvent}).IfPresent("WanderEvent", UnsignedPlusOne{r.nWanderEvent});
    io("IsDuplicateRemove", r.bIsDuplicateRemove);
    io.At("Object").At("ObjectUUID")("uuid", r.szObjectUUID);
    io("Mode", r.dwMode)("ThumImage", r.stuThumImage)("HumanImage", r.stuHumanImage);
    io.IfPresent("Object", r.stuObject).At("Custom")("GPS", r.stuGPS);
}

void Fields(Io& io, TraitFace& r)
{
    io("Sex", r.emSex)("Age", Range{r.nAge, INT32_MIN, INT32_MAX, -1});
    io("Feature", List{r.nFeatureNum, r.emFeature})("Eye", Lenient{Numbers{r.nEye, kSeen}});
    io("Mouth", Lenient{Numbers{r.nMouth, kSeen}})("Mask", Lenient{Numbers{r.nMask, kSeen}});
    io("Beard", Lenient{Numbers{r.nBeard, kSeen}});
    io("Attractive", Lenient{Range{r.nAttractive, 0, 100, 0}})("BoundingBox", r.stuBoundingBox);
    io("Angle", r.nAngle);
    if (!io.In()["Angle"].isArray()) std::ranges::fill(r.nAngle, 999);
    io("FaceQuality", r.dwFaceQuality)("FaceAlignScore", Default{r.nFaceAlignScore, -1});
    io("FaceClarity", Default{r.nFaceClarity, -1})("Center", Unchecked{r.stuCenter});
    io("Glass", Lenient{Numbers{r.nGlass, kGlasses}});
    io("FaceDetectConf", r.nFaceDetectConf)("OriginalWidth", r.dwOriginalWidth);
    io("OriginalHeight", r.dwOriginalHeight);
    if (io.HasElements("AngleStatus", 3, 3)) io("AngleStatus", r.dwAngleStatus);
    io("IlluminationScore", r.dwIlluminationScore)("LeftEyeCoverConf", Signed{r.byLeftEyeCoverConf});
    io("LeftCheekCoverConf", Signed{r.byLeftCheekCoverConf})("MouthCoverConf", Signed{r.byMouthCoverConf});
    io("RightEyeCoverConf", Signed{r.byRightEyeCoverConf})("RightCheekCoverConf", Signed{r.byRightCheekCoverConf});
    io("ChinCoverConf", Signed{r.byChinCoverConf})("IsCompleteFace", Signed{r.byIsCompleteFace});
    io("SaturationScore", Signed{r.bySaturationScore})("BrowCoverConf", Signed{r.byBrowCoverConf});
    io("NoseCoverConf", Signed{r.byNoseCoverConf})("AgeSeg", Range{r.nAgeSeg, 2, 60, 0});
}

void Fields(Io& io, HumanTraitEventInfo& r)
{
    IntegerGroupFields(io, r);
    io("Class", r.emClass)("HumanImage", r.stuHumanImage)("FaceImage", r.stuFaceImage);
    io("DetectObject", Numbers{r.nDetectObject, kSeen}).IfPresent("HumanAttributes", r.stuHumanAttributes);
    io("SceneImage", r.stuSceneImage).IfPresent("FaceAttributes", r.stuFaceAttributes);
    io("FaceSceneImage", r.stuFaceSceneImage);
    io.At("Extension")("EventLongID", r.szEventLongID);
    io.At("HumanTraitExtension")("AdditionalCode", r.szAdditionalCode);
    io("FeatureVector", r.stuFeatureVector)("FeatureVersion", r.nFeatureVersionCode);
    io("FaceFeatureVector", r.stuFaceFeatureVector);
    io("FaceFeatureVersion", r.nFaceFeatureVersionCode)("CompliantMark", r.dwCompliantMark);
    io("CompliantDetails", List{r.nCompliantDetailsNum, r.emCompliantDetails});
    io("HumanPostureType", List{r.nHumanPostureTypeNum, r.emHumanPostureType});
    io("AlongWithFaceHumanImage", r.stuAlongWithFaceHumanImage);
    io("AlongWithFaceHumanSceneImage", r.stuAlongWithFaceHumanSceneImage);
    io.IfPresent("AlongWithFaceHumanAttributes", r.stuAlongWithFaceHumanAttributes);
    io("AlongWithFaceHumanFeatureVector", r.stuAlongWithFaceHumanFeatureVector);
    io("AlongWithFaceHumanFeatureVersion", r.nAlongWithFaceHumanFeatureVersionCode);
    io("CompliantMode", Flagged{r.bCompliantMode, r.dwCompliantMode});
    io("AlarmCompliance", r.dwAlarmCompliance)("StartSequence", r.dwStartSequence)("EndSequence", r.dwEndSequence);
    io("ImageLightType", Range{r.nImageLightType, 0, 1, 0});
    io.IfPresent("HumanAttributes", r.stuHumanAttributesExtra);
    io.IfPresent("AlongWithFaceHumanAttributes", r.stuAlongWithFaceHumanAttributesExtra);
    io.At("ObjectUUID")("uuid", r.szObjectUUID);
    io("FeatureVersion", r.szFeatureVersion)("FaceFeatureVersion", r.szFaceFeatureVersion);
    io("AlongWithFaceHumanFeatureVersion", r.szAlongWithFaceHumanFeatureVersion)("SerialUUID", r.szSerialUUID);
    io("DetectMode", r.dwDetectMode);
}

static void ReadCandidates(const Value& candidates, FaceRecognitionEventInfo& r)
{
    const uint32_t size = candidates.isArray() ? std::min<uint32_t>(candidates.size(), 50) : 0;
    r.nCandidateNum = 0;
    for (uint32_t i = 0; i < size; ++i) {
        if (candidates[i].isNull()) continue;
        FaceCandidate& candidate = r.stuCandidates[r.nCandidateNum];
        FaceCandidateEx& more = r.stuCandidatesEx[r.nCandidateNum++];
        candidate.stuPerson.MakeRoom();
        more.stuPerson.MakeRoom();
        Read(candidates[i], more);
        Read(candidates[i], candidate);
    }
}

void Fields(Io& io, FaceRecognitionEventInfo& r)
{
    Fields(io, static_cast<FaceRecognitionBase&>(r));
    if (!io.In()["Candidates"].isNull())
        ReadCandidates(io.In()["Candidates"], r);
    else
        io("Candidates", List{r.nCandidateNum, r.stuCandidates});
    io("AbTrainCondition", r.dwAbTrainCondition)("IsHighFrequencyAlarm", r.bIsHighFrequencyAlarm);
    if (r.bIsHighFrequencyAlarm) io("FrequencyAlarmName", r.szFrequencyAlarmName);
    io("SubCode", r.szSubCode)("RegionCode", r.nRegionCode);
}

void Fields(Io& io, FaceRecognitionEventInfoV1& r)
{
    Fields(io, static_cast<FaceRecognitionBase&>(r));
    io("Candidates", OwnedList<FaceCandidateEx>{r.nCandidateNum, r.pstuCandidates, kMostOnHeap});
}

const EventRow kCompactFaceRecognition = EventOf<FaceRecognitionEventInfoV1>("FaceRecognition");

static constexpr EventRow kRows[] = {
    EventOf<FaceDetectionEventInfo>("FaceDetection"),
    EventOf<FaceRecognitionEventInfo>("FaceRecognition"),
    EventOf<HumanTraitEventInfo>("HumanTrait"),
};
const std::span<const EventRow> kFaceEvents = kRows;

}  // namespace kt::smartevents
