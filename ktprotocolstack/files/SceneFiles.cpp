#include "ktprotocolstack/files/SceneFiles.h"

#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/base/SceneNames.h"

namespace kt::files {
namespace {

// Not all devices send the kind that was asked for.
bool HasNamedSummary(Io& io, const char* name)
{
    if (!io.Has("SummaryNew")) return false;
    return HasSummary(io, name) || LOG_FAIL(false, "Key is not %s", name);
}

// The filter is sent also when it asks for nothing.
Io Filter(Io& io, const char* name)
{
    return io.At("DB").At(name);
}

template <class File>
void GlobalScene(Io& value, File& file)
{
    value("GlobalSceneFilePath", file.szGlobalSceneFilePath)("GlobalScenePicLength", file.nGlobalScenePicLength);
}

void SmokeFire(Io& io, SmokeFireCondition& condition, const char* name)
{
    ChannelAndTime(io, condition);
    MediaType(io, condition.nMediaType);
    Events(io, condition.nEventNum, condition.nEventCodes);
    Filter(io, name).IfSet("Rule", condition.szRule);
}

void WorkWear(Io filter, WorkWearFilter& wear, const char* state, const char* color)
{
    filter(state, List{wear.nHasWearNum, wear.nHasWear});
    filter(color, List{wear.nColorNum, wear.emColors});
}

void WorkWear(Io value, WorkWearInfo& wear, const char* state, const char* color)
{
    value.IfPresent(color, wear.emColor)(state, wear.nHasWear);
}

template <class Wear>
void Kitchen(Io& filter, const char* key, Wear& wear, const char* state)
{
    if (filter.reads) wear.bEnable = filter.Has(key);
    if (!wear.bEnable) return;
    Io at = filter.At(key);
    at(state, wear.nHasWear);
    if constexpr (requires { wear.emColors; }) at("ChefClothesColor", wear.emColors);
}

void UnsignedOrNone(Io& io, const char* key, int32_t& number)  // -1: none
{
    if (io.reads)
        io(key, Default{number, -1});
    else if (number != -1)
        io(key, Unsigned{number});
}

}  // namespace

void Fields(Io& io, XRayFileFindParam& condition)
{
    ChannelAndTime(io, condition);
    Io filter = Filter(io, "XRayDetection");
    if (io.reads) condition.emFilterKind = filter.In()["Inside"].isNull() ? kByGrade : kByInside;
    if (condition.emFilterKind == kByGrade) filter("Grade", List{condition.nGradeNum, condition.nGrades});
    if (condition.emFilterKind == kByInside) filter("Inside", List{condition.nInsideNum, condition.emInsideTypes});
}

void Fields(Io& io, XRayFileInfo& file)
{
    ChannelAndTimeOf(io, file);
    io.IfPresent("FilePath", file.szFilePath);
    Io summary = io.At("Summary").At("XRayDetection");
    summary("OriginalPath", file.szOriginalPath)("OriginalLength", file.nOriginalLength);
    summary("Grade", Lenient{Range{file.nGrade, 0, 2, -1}});
    summary("Inside", List{file.nInsideNum, file.emInsideTypes});
}

void Fields(Io& io, DoorControlCondition& condition)
{
    ChannelAndTime(io, condition);
    io("Types", List{condition.nTypeNum, condition.emTypes});
    Io filter = Filter(io, "DoorControlRecordFilter");
    UnsignedOrNone(filter, "Method", condition.nMethod);
    UnsignedOrNone(filter, "State", condition.nState);
}

void Fields(Io& io, DoorControlImage& image)
{
    io("Length", image.nLength)("Width", image.nWidth)("Height", image.nHeight)("FilePath", image.szFilePath);
}

void Fields(Io& io, DoorControlObject& object)
{
    io("BoundingBox", object.stuBoundingBox)("Image", object.stuImage);
}

void Fields(Io& io, DoorControlPerson& person)
{
    io("UID", person.szUID)("GroupID", person.szGroupID)("GroupName", person.szGroupName);
    io("GroupAttribute", person.emGroupAttribute)("Sex", person.emSex);
    io("Image", List{person.nImageNum, person.stuImages})("Name", person.szName);
    io("Birthday", TimeText{person.stuBirthday, Date})("Country", person.szCountry)("Province", person.szProvince);
    io("City", person.szCity)("HomeAddress", person.szHomeAddress)("ID", person.szID)("Comment", person.szComment);
    io("CertificateType", person.emCertificateType)("Important", person.bImportant);
}

void Fields(Io& io, DoorControlCandidate& candidate)
{
    io("Similarity", candidate.nSimilarity)("Person", candidate.stuPerson);
}

void Fields(Io& io, MEDIAFILE_DOORCONTROL_RECORD_INFO& file)
{
    const Value& in = io.In();
    ChannelAndTimeOf(io, file);
    io("Disk", file.nDisk)("Cluster", file.nCluster)("FilePath", file.szFilePath)("Length", file.nLength);
    io(!io.reads || !in["Repeat"].isNull() ? "Repeat"
       : !in["PicIndex"].isNull()          ? "PicIndex"
                                           : "Partition",
       file.nRepeat);
    WithSummary(io, "DoorControlRecord", [&](Io& value) {
        value.IfPresent("Method", Range{file.nMethod, 0, 1, -1}).IfPresent("State", Range{file.nState, 0, 1, -1});
        value("ImageInfo", file.stuImageInfo)("SnapTime", file.stuSnapTime)("Object", file.stuObject);
        value("Candidates", List{file.nCandidateNum, file.stuCandidates});
    });
}

void Fields(Io& io, SnapshotWithMarkCondition& condition)
{
    TimeWindow(io, condition);
    if (!io.reads) io.Out()["DB"]["SnapshotWithMarkFilter"] = Value(objectValue);
}

void Fields(Io& io, MEDIAFILE_SNAPSHORT_WITH_MARK_INFO& file)
{
    ChannelAndTimeOf(io, file);
    io.IfPresent("FilePath", file.szFilePath).IfPresent("Length", file.nLength);
    WithSummary(io, "SnapshotWithMarkFilter", [&](Io& value) { value("Position", file.nPosition); });
}

void Fields(Io& io, SmokeFireCondition& condition)
{
    SmokeFire(io, condition, "SmokeFire");
}

void Fields(Io& io, FireControlMonitorCondition& condition)
{
    SmokeFire(io, condition, "FireControlMonitor");
}

void Fields(Io& io, MEDIAFILE_SMOKE_FIRE_INFO& file)
{
    ChannelAndTimeOf(io, file);
    io("Type", file.nFileType);
    Io value = io.At("SummaryNew").At("Value");
    GlobalScene(value, file);
    value("Rule", file.szRule)("BoundingBox", file.stuBoundingBox).IfPresent("ImageInfo", file.stuImageInfo);
}

void Fields(Io& io, WorkClothesCondition& condition)
{
    ChannelAndTime(io, condition);
    MediaType(io, condition.nMediaType);
    Events(io, condition.nEventNum, condition.nEventCodes);
    Io filter = Filter(io, "WorkClothesDetection");
    WorkWear(filter.At("Helmet"), condition.stuHelmet, "HasHelmet", "HelmetColor");
    WorkWear(filter.At("Clothes"), condition.stuClothes, "HasClothes", "ClothesColor");
}

void Fields(Io& io, MEDIAFILE_WORK_CLOTHES_DETECTION_INFO& file)
{
    ChannelAndTimeOf(io, file);
    io("Type", file.nFileType);
    Io value = io.At("SummaryNew").At("Value");
    WorkWear(value.At("Helmet"), file.stuHelmet, "HasHelmet", "HelmetColor");
    WorkWear(value.At("Clothes"), file.stuClothes, "HasClothes", "ClothesColor");
    value("HumanSceneImage", file.szHumanSceneImage)("HumanSceneImageLength", file.nHumanSceneImageLength);
    value("HumanPath", file.szHumanPath)("HumanImageLength", file.nHumanImageLength);
    value("HumanBoundingBox", file.stuHumanBoundingBox);
}

void Fields(Io& io, SmartKitchenCondition& condition)
{
    ChannelAndTime(io, condition);
    Io filter = Filter(io, "SmartKitchenClothesDetection");
    Kitchen(filter, "ChefMask", condition.stuChefMask, "HasMask");
    Kitchen(filter, "ChefHat", condition.stuChefHat, "HasChefHat");
    Kitchen(filter, "ChefClothes", condition.stuChefClothes, "HasChefClothes");
}

void Fields(Io& io, MEDIAFILE_SMART_KITCHEN_CLOTHES_DETECTION_INFO& file)
{
    ChannelAndTimeOf(io, file);
    if (!HasNamedSummary(io, "SmartKitchenClothesDetection")) return;
    Io value = io.At("SummaryNew").At("Value");
    value("HasMask", Range{file.nHasMask, 1, 2, 0})("HasChefHat", Range{file.nHasChefHat, 1, 2, 0});
    value("HasChefClothes", Range{file.nHasChefClothes, 1, 2, 0});
    value("ChefClothesColor", file.emChefClothesColor)("FaceImagePath", file.szFaceImagePath);
    value("FaceImageLength", file.nFaceImageLength)("HumanImagePath", file.szHumanImagePath);
    value("HumanImageLength", file.nHumanImageLength)("SceneImagePath", file.szSceneImagePath);
    value("SceneImageLength", file.nSceneImageLength);
}

void Fields(Io& io, SmdRecordCondition& condition)
{
    ChannelAndTime(io, condition);
    io.IfSet("VideoStream", Names{condition.emVideoStream, 0});
    if (io.reads || condition.nSmdTypeNum != 0)
        Filter(io, "SMDRecordFilter")("SmdType", List{condition.nSmdTypeNum, condition.emSmdTypes});
}

void Fields(Io& io, MEDIAFILE_SMD_RECORD_FILE_INFO& file)
{
    ChannelAndTimeOf(io, file);
    FileLength(io, file.nLength64);
    io("Disk", file.nDisk);
    if (io.reads) file.nDisk &= 0xFF;
    io("Type", file.nFileType);
    io("VideoStream", file.emVideoStream).IfPresent("FilePath", file.szFilePath);
    io("Events", ListOf<RuleType>(file.nEventNum, file.nEventCodes)).IfPresent("Partition", file.nPartition);
    io.IfPresent("Cluster", file.nCluster);
    io.At("Summary").At("SMDRecordFilter")("SmdType", file.emSmdType);
}

void Fields(Io& io, MobileEnforceCondition& condition)
{
    ChannelAndTime(io, condition);
    if (condition.bCollectTime == 1) {
        const bool isUtc = condition.emCollectTimeType == kRealUtcTime;
        io(isUtc ? "CollectStartTimeRealUTC" : "CollectStartTime",
           isUtc ? condition.stuCollectStartTimeRealUTC : condition.stuCollectStartTime);
        io(isUtc ? "CollectEndTimeRealUTC" : "CollectEndTime",
           isUtc ? condition.stuCollectEndTimeRealUTC : condition.stuCollectEndTime);
    }
    UnsignedOrNone(io, "uploadFlag", condition.nUploadFlag);
    io("Types", List{condition.nTypeNum, condition.emTypes});
    io("SerialNo", List{condition.nSerialNoNum, condition.szSerialNos});
    io("RegistID", List{condition.nRegistIDNum, condition.szRegistIDs});
}

void Fields(Io& io, MEDIAFILE_MOBILE_ENFORCE_INFO& file)
{
    ChannelAndTimeOf(io, file);
    io("CollectTimeRealUTC", TimeText{file.stuCollectTimeRealUTC, Iso})("CollectTime", file.stuCollectTime);
    io("FilePath", file.szFilePath)("Length", file.nLength)("UniqueID", file.szUniqueID);
    io("OriginalDeviceID", file.szOriginalDeviceID)("FileName", file.szFileName)("Format", file.nFormat);
    io("FileType", file.emFileType)("ExtraInfos", file.szExtraInfos);
    io("IntegrityCheckID", file.szIntegrityCheckID);
}

void Fields(Io& io, WaterConservancyCondition& condition)
{
    ChannelAndTime(io, condition);
    Io filter = Filter(io, "WaterConservancySearch");
    filter.IfSet("EventType", condition.emEventType);
    filter.IfSet("WaterColor", condition.emWaterColor);
}

void Fields(Io& io, MEDIAFILE_WATER_CONSERVANCY_SEARCH_INFO& file)
{
    ChannelAndTimeOf(io, file);
    if (!HasNamedSummary(io, "WaterConservancySearch")) return;
    Io value = io.At("SummaryNew").At("Value");
    value("EventType", file.emEventType)("CurrentRatio", file.nCurrentRatio);
    value("WaterStatus", Lenient{Range{file.emWaterStatus, 0, 3, 0}})("WaterValue", file.fWaterValue);
    value("WaterColor", file.emWaterColor)("ImageInfo", file.stuImageInfo);
    GlobalScene(value, file);
}

void Fields(Io& io, BreakRuleBuildingCondition& condition)
{
    ChannelAndTime(io, condition);
    Filter(io, "BreakRuleBuildingSearch");
}

void Fields(Io& io, MEDIAFILE_BREAK_RULE_BUILDING_SEARCH_INFO& file)
{
    ChannelAndTimeOf(io, file);
    if (!HasNamedSummary(io, "BreakRuleBuildingSearch")) return;
    Io value = io.At("SummaryNew").At("Value");
    GlobalScene(value, file);
}

void Fields(Io& io, BoatSearchCondition& condition)
{
    ChannelAndTime(io, condition);
    Io filter = Filter(io, "BoatSearch");
    filter("Rule", List{condition.nRuleNum, condition.emRules});
    filter.IfSet("Action", condition.emAction);
    filter.IfSet("Direction", condition.emDirection);
}

void Fields(Io& io, MEDIAFILE_BOAT_SEARCH_INFO& file)
{
    ChannelAndTimeOf(io, file);
    if (!HasNamedSummary(io, "BoatSearch")) return;
    Io value = io.At("SummaryNew").At("Value");
    value("Rule", file.emRule)("Action", file.emAction);
    value("Direction", file.emDirection);
    GlobalScene(value, file);
}

void Fields(Io& io, RadarRegionCondition& condition)
{
    io("Channel", condition.nChannel);
    io.IfSet("StartTime", condition.stuStartTime).IfSet("EndTime", condition.stuEndTime);
    Filter(io, "RadarRegionDetectionFilter");
}

void Fields(Io& io, RadarSceneImage& image)
{
    Fields(io, image.stuImage);
}

void Fields(Io& io, MEDIAFILE_RADAR_REGION_DETECTION_INFO& file)
{
    constexpr char kName[] = "RadarRegionDetectionFilter";
    io("Channel", file.nChannel)("StartTime", file.stuStartTime)("EndTime", file.stuEndTime);
    const Value& summaries = io.In()["SummaryNew"];
    for (uint32_t i = 0; i < summaries.size(); ++i) {
        if (summaries[i]["Key"].asString() != kName)
            LOG_ERROR("Key is not %s", kName);
        else if (!summaries[i]["Value"].isNull())
            Read(summaries[i]["Value"]["SceneImageEx"], List{file.nSceneImageExNum, file.stuSceneImageEx});
    }
}

void Fields(Io& io, ExamInfo& exam)
{
    io.Optional("Name", exam.szName).Optional("Number", exam.szNumber).Optional("CameraIP", exam.szCameraIP);
}

void Fields(Io& io, ExamInfoCondition& condition)
{
    io("Channel", condition.nChannel);
    io.IfSet("StartTime", condition.stuStartTime).IfSet("EndTime", condition.stuEndTime);
    io("ExamInfo", condition.stuExamInfo);
}

void Fields(Io& io, NET_MEDIAFILE_EXAM_INFO& file)
{
    io("Channel", file.nChannel)("StartTime", file.stuStartTime)("EndTime", file.stuEndTime);
    io("ExamInfo", file.stuExamInfo);
}

void CopyXRayFileFindParam(const XRayFileFindParam* from, XRayFileFindParam* to)
{
    using T = XRayFileFindParam;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emTimeType, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::emFilterKind, &T::nGradeNum, &T::nGrades, &T::nInsideNum, &T::emInsideTypes);
}

void CopyXRayFileInfo(const XRayFileInfo* from, XRayFileInfo* to)
{
    using T = XRayFileInfo;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::bRealUTC, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::szFilePath, &T::szOriginalPath, &T::nOriginalLength, &T::nGrade,
               &T::emInsideTypes, &T::nInsideNum);
}

}  // namespace kt::files
