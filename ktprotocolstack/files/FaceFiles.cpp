#include "ktprotocolstack/files/FaceFiles.h"

#include <algorithm>

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/files/EventFiles.h"

namespace kt::files {
namespace {

constexpr int32_t kGlasses[] = {0, 2, 1, 3, 4};
constexpr int32_t kFaceGlasses[] = {0, 2, 1};

template <class Trait, class Face>
void EyeToBeard(Io& io, Face& face)
{
    io.Optional("Eye", Trait{face.emEye}).Optional("Mouth", Trait{face.emMouth});
    io.Optional("Mask", Trait{face.emMask}).Optional("Beard", Trait{face.emBeard});
}

// What is not used leaves no gap.
void TraitColors(Io& io, const char* key, uint32_t& count, TraitColor (&colors)[4])
{
    if (io.reads) return (void)io(key, List{count, colors});
    for (uint32_t i = 0; i < std::min(count, 4u); ++i) {
        if (colors[i] != 0) io.Out()[key].append(colors[i].Name());
    }
}

void TraitTypes(Io& io, const char* key, uint32_t& count, int32_t (&types)[2], int32_t most)
{
    if (io.reads) return (void)io(key, List{count, types});
    for (uint32_t i = 0; i < std::min(count, 2u); ++i) {
        if (types[i] >= 0 && types[i] <= most) io.Out()[key][i] = types[i];
    }
}

// Of an answer's number only the lowest byte is used.
void TraitByte(Io& io, const char* key, int32_t& number, int32_t most)
{
    if (io.In()[key].isNull()) return (void)io(key, Range{number, 0, most, 0});
    const uint32_t byte = io.In()[key].asUInt() & 0xFF;
    number = int32_t(byte) <= most ? int32_t(byte) : 0;
}

void ZeroToTwo(Io& io, const char* key, int32_t& number)
{
    if (io.reads || (number >= 0 && number <= 2)) io(key, Default{number, -1});
}

Io FaceBody(Io& io, FaceBodyCondition& condition, const char* name)
{
    ChannelAndTime(io, condition);
    MediaType(io, condition.nMediaType);
    io.IfSet("VideoStream", condition.nVideoStream);
    FlagsAndCard(io, condition.nFlagNum, condition.nFlags, condition.stuCard);
    io.IfSet("Order", condition.emOrder);
    Io filter = io.At("DB").At(name);
    if (io.reads || condition.nAgeRange[0] || condition.nAgeRange[1]) filter("AgeRange", condition.nAgeRange);
    return filter;
}

void FaceFilter(Io& io, FaceFindAttributes& face)
{
    io.IfSet("Sex", face.emSex).IfSet("Age", Unsigned{face.nAge}).IfSet("Glass", face.nGlasses);
    io.Optional("Beard", PlusOne{face.nBeard}).Optional("Mask", PlusOne{face.nMask});
    io.Optional("Emotion", PlusOne{face.nEmotion}).IfSet("Liveness", face.nLiveness);
    io.IfSet("SnapTime", face.stuSnapTime);
}

void HumanFilter(Io& io, HumanFindAttributes& human)
{
    io.IfSet("Sex", human.emSex).IfSet("SnapTime", human.stuSnapTime);
    for (const auto& [key, number] : {std::pair{"AgeGroup", &human.nAgeGroup},
                                      {"CoatType", &human.nCoatType},
                                      {"TrousersType", &human.nTrousersType},
                                      {"Angle", &human.nAngle},
                                      {"UpperPattern", &human.nUpperPattern},
                                      {"Umbrella", &human.nUmbrella},
                                      {"Hold", &human.nHold},
                                      {"TrousersPattern", &human.nTrousersPattern},
                                      {"HatType", &human.nHatType},
                                      {"UpperType", &human.nUpperType},
                                      {"HairStyle", &human.nHairStyle},
                                      {"ShoesType", &human.nShoesType},
                                      {"Bag", &human.nBag},
                                      {"Mask", &human.nMask}}) {
        io.IfSet(key, *number);
    }
    for (const auto& [key, color] : {std::pair{"TrousersColor", &human.emTrousersColor},
                                     {"UmbrellaColor", &human.emUmbrellaColor},
                                     {"HatColor", &human.emHatColor},
                                     {"CoatColor", &human.emCoatColor},
                                     {"HairColor", &human.emHairColor},
                                     {"ShoesColor", &human.emShoesColor},
                                     {"BagColor", &human.emBagColor},
                                     {"MaskColor", &human.emMaskColor}}) {
        io.IfSet(key, Names{*color, kEventClothesColors});
    }
}

void RecognisedFace(Io& io, FaceRecognitionFileInfo& file)
{
    Fields(io, file.stuFace);
    io.At("Image")("Length", file.stuFace.nObjectImageLength)("Width", file.stuFace.nObjectImageWidth);
    if (!io.Has("Attractive")) file.stuFace.nAttractive = 0;
    Angles(io, file.nAngle, 999);
    io.IfPresent("FaceQuality", file.nFaceQuality)("MaxTemp", file.dbMaxTemp)("IsOverTemp", file.bIsOverTemp);
    io("IsUnderTemp", file.bIsUnderTemp)("TempUnit", Lenient{Range{file.emTempUnit, 0, 2, 0}});
    io.Also("Image", file.stuObjectImage);
}

}  // namespace

void Fields(Io& io, FaceObjectInfo& face)
{
    io.At("Image")("Height", face.nObjectImageHeight)("FilePath", face.szObjectImagePath);
    io("Sex", face.emSex)("Age", face.nAge)("Emotion", face.emEmotion);
    io("Glasses", Lenient{Numbers{face.emGlasses, kFaceGlasses}});
    EyeToBeard<UnsignedPlusOne>(io, face);
    io("Attractive", Default{face.nAttractive, -1});
}

void Fields(Io& io, FaceRecognitionCondition& condition)
{
    ChannelAndTime(io, condition);
    MediaType(io, condition.nFileType);
    Io filter = io.At("DB").At("FaceRecognitionRecordFilter");
    filter.IfSet("MachineAddress", condition.szMachineAddress);
    filter.IfSet("AlarmType", Names{condition.emAlarmType, 0, ElseNothing});
    if (!io.reads && condition.emTimeType == kLocalTime) TimeWindow(filter, condition);
    if (condition.bPersonEnable == 1) PersonToFind(filter, "Person", condition.stuPerson);
    if (condition.bPersonExEnable == 1) PersonToFind(filter, "Person", condition.stuPersonEx);
    filter("GroupID", List{condition.nGroupIdNum, condition.szGroupIds, NegativeIsNone});
    if (condition.bSimilaryRangeEnable == 1) filter("SimilaryRange", condition.nSimilaryRange);
}

void Fields(Io& io, FaceRecognitionFileInfo& file)
{
    io.IfPresent("StartTime", file.stuStartTime);  // also beside times in UTC
    TimeOf(io, file);
    if (!HasFirstSummary(io, "FaceRecognitionRecord")) return void(file.dwSize = 0);
    io.IfPresent("Channel", file.nChannel);
    io.IfPresent("FilePath", file.szFilePath).IfPresent("ObjectUrl", List{file.nObjectUrlNum, file.szObjectUrls});
    Io summaries = io.At("SummaryNew"), summary = summaries.Element(0), value = summary.At("Value");
    summary.IfPresent("RecNo", file.nRecNo);
    value.IfPresent("MachineAddress", file.szMachineAddress)("IsGlobalScene", file.bGlobalScene);
    value.IfPresent("ImageInfo", file.stuSceneImage).IfPresent("Center", Unchecked{file.nCenter});
    value.IfPresent("Object", As<&RecognisedFace>(file)).Also("Object", file.stuObject);
    value("Candidates", List{file.nCandidateNumEx, file.stuCandidatesEx});
    if (value.In()["Candidates"].size() == 0) return;
    for (int i = 0; i < file.nCandidateNumEx; ++i) file.stuCandidates[i].stuPerson.MakeRoom();
    value("Candidates", List{file.nCandidateNum, file.stuCandidates});
    for (int i = 0; i < file.nCandidateNum; ++i) {
        FindImageList& images = file.stuCandidateImages[i];
        Read(value.In()["Candidates"][i]["Person"]["Image"], List{images.nImageNum, images.stuImages});
    }
}

bool CReqFaceRecognitionFileSearch::PackParams(Value& root)
{
    if (!CReqSearch::PackParams(root)) return false;
    RenameThirdType(root["params"]["condition"]["DB"]["FaceRecognitionRecordFilter"], nPersonTypeFlags);
    return true;
}

void Fields(Io& io, FaceDetectionCondition& condition)
{
    if (condition.nChannelNum < 1)
        io("Channel", condition.nChannel);
    else
        io("Channels", List{condition.nChannelNum, condition.nChannels});
    TimeWindow(io, condition);
    Io filter = io.At("DB").At("FaceDetectionRecord Filter");
    filter.IfSet("ImageType", Names{condition.emImageType, 0, ElseNothing});
    filter.IfSet("Sex", condition.emSex);
    if (io.reads || condition.bIsStranger != UINT32_MAX) filter("IsStranger", condition.bIsStranger);
    filter.Optional("Mask", PlusOne{condition.emMask}).Optional("Beard", PlusOne{condition.emBeard});
    if (condition.bAgeEnable) filter("Age", condition.nAgeRange);
    filter("Emotion", Each(condition.nEmotionNum, condition.emEmotions, [](Io& at, PersonEmotion& emotion) {
               if (!at.reads && emotion == 0)
                   at.Out() = "*";
               else
                   Convert(at, emotion);
           }));
    if (io.reads) return (void)filter("Glasses", Lenient{Numbers{condition.emGlasses, kFaceGlasses}});
    Value &to = io.Out(), &db = filter.Out();
    to["Types"][0] = "jpg";
    to["Events"][0] = "FaceDetection";
    if (condition.emGlasses)
        db["Glasses"] = condition.emGlasses == 1 ? 2 : condition.emGlasses == 2 ? 1 : condition.emGlasses;
    if (!condition.bObjectEnable) return;
    db["ObjectID"] = condition.stuObject.nObjectID;
    db["Sequence"] = condition.stuObject.nSequence;
    db["TimeStamp"]["UTC"] = ConvertDateTimeToUtc(condition.stuObject.stuTimeStamp);
    db["TimeStamp"]["UTCMS"] = condition.stuObject.nUTCMS;
}

void Fields(Io& io, FaceDetectionFileInfo& file)
{
    if (!HasFirstSummary(io, "FaceDetectionRecord")) return;
    ChannelAndTimeOf(io, file);
    io.IfPresent("Type", Names{file.byFileType, 0, NoCase}).IfPresent("Repeat", Signed{file.byRepeat});
    io.IfPresent("FilePath", file.szFilePath).IfPresent("PictureType", Signed{file.byPictureType});
    if (!io.Has("PictureType")) Read(io.In()["Flags"][0], file.byPictureType);
    FileLength(io, file.nLength, file.nLength64, true);
    io.IfPresent("WorkDirSN", file.nWorkDirSN).IfPresent("Disk", file.byDisk).IfPresent("Cluster", file.nCluster);
    io.IfInt("PicIndex", file.nPicIndex).IfPresent("Center", Unchecked{file.nCenter});
    if (io.reads) Read(io.In()["ObjectUrl"][0], file.szObjectUrl);

    Io summaries = io.At("SummaryNew"), summary = summaries.Element(0), value = summary.At("Value");
    value("ImageType", file.emImageType).IfPresent("ObjectID", file.nObjectID);
    if (file.emImageType.Is("Small")) value.At("ImageInfo")("Length", file.nImageLength)("FilePath", file.szImagePath);
    value.IfArray("Sequence", List{file.nSequenceNum, file.nSequence});
    value("TimeStamp", Each(file.nTimeStampNum, file.stuTimeStamps,
                            [](Io& at, QX_DateTimeEx& time) { at("UTC", Utc{time})("UTCMS", time.nMillisecond); }));
    value("Sex", file.emSex)("Age", file.nAge)("Emotion", file.emEmotion);
    value("Glasses", Lenient{Numbers{file.emGlasses, kFaceGlasses}})("Beard", PlusOne{file.emBeard});
    value("Mask", PlusOne{file.emMask})("Eye", PlusOne{file.emEye})("Mouth", PlusOne{file.emMouth});
    value("Attractive", file.nAttractive)("IsStranger", file.bIsStranger).IfPresent("FaceQuality", file.nFaceQuality);
    Angles(value, file.nAngle, 999);
}

void Fields(Io& io, HumanTraitCondition& condition)
{
    ChannelAndTime(io, condition);
    if (!io.reads) {
        io.Out()["Types"][0] = "jpg";
        io.Out()["Events"][0] = "HumanTrait";
    }
    Io human = io.At("DB").At("HumanTraitRecordFilter").At("HumanAttributes");
    TraitColors(human, "CoatColor", condition.nCoatColorNum, condition.emCoatColors);
    TraitColors(human, "TrousersColor", condition.nTrousersColorNum, condition.emTrousersColors);
    TraitTypes(human, "CoatType", condition.nCoatTypeNum, condition.nCoatTypes, 2);
    TraitTypes(human, "TrousersType", condition.nTrousersTypeNum, condition.nTrousersTypes, 3);
    ZeroToTwo(human, "HasHat", condition.nHasHat);
    ZeroToTwo(human, "HasBag", condition.nHasBag);
    human.IfSet("Sex", condition.emSex);
    if (io.reads || condition.nAgeMin || condition.nAgeMax) {
        Io ages = human.At("Age"), least = ages.Element(0), most = ages.Element(1);
        Convert(least, condition.nAgeMin);
        Convert(most, condition.nAgeMax);
    }
    human.IfSet("HairStyle", condition.nHairStyle)("HasUmbrella", Default{condition.nHasUmbrella, -1});
}

void Fields(Io& io, HumanTraitAttributes& human)
{
    io("CoatColor", human.emCoatColor)("TrousersColor", human.emTrousersColor);
    TraitByte(io, "CoatType", human.nCoatType, 2);
    TraitByte(io, "TrousersType", human.nTrousersType, 3);
    TraitByte(io, "HasHat", human.nHasHat, 2);
    TraitByte(io, "HasBag", human.nHasBag, 2);
    io("Sex", human.emSex)("Age", human.nAge)("HairStyle", human.nHairStyle);
    io("HasUmbrella", human.nHasUmbrella)("Bag", human.nBag)("Cap", human.nCap);
}

void Fields(Io& io, HumanTraitFaceAttributes& face)
{
    io("Sex", face.emSex)("Age", face.nAge).Optional("Mask", UnsignedPlusOne{face.emMask});
    io.Optional("Beard", UnsignedPlusOne{face.emBeard})("Glass", face.emGlass);
    io("Emotion", face.emEmotion);
}

void Fields(Io& io, MEDIAFILE_HUMAN_TRAIT_INFO& file)
{
    ChannelAndTimeOf(io, file);
    io.IfPresent("FilePath", file.szFilePath).IfPresent("Length", file.nLength);
    WithSummary(io, "HumanTraitRecord", [&](Io& value) {
        value("HumanAttributes", file.stuHumanAttributes)("FaceAttributes", file.stuFaceAttributes);
        value("FacePath", file.szFacePath)("FaceScenePath", file.szFaceScenePath)("HumanPath", file.szHumanPath);
        value("HumanSceneImage", file.szHumanScenePath)("FaceImageLength", file.nFaceImageLength);
        value("FaceSceneImageLength", file.nFaceSceneImageLength)("HumanImageLength", file.nHumanImageLength);
        value("HumanSceneImageLength", file.nHumanSceneImageLength)("FaceCenter", Unchecked{file.nFaceCenter});
        value("HumanCenter", Unchecked{file.nHumanCenter});
    });
}

void PackFaceAttributeFilter(Value& filter, const FaceFindAttributes& face)
{
    Write(filter, As<&FaceFilter>(const_cast<FaceFindAttributes&>(face)));
}

void PackHumanAttributeFilter(Value& filter, const HumanFindAttributes& human)
{
    Write(filter, As<&HumanFilter>(const_cast<HumanFindAttributes&>(human)));
}

bool Fields(Io& io, FaceBodyDetectCondition& condition)
{
    if (condition.dwSize == 0) return false;
    Io filter = FaceBody(io, condition, "FaceBodyDetectRecordFilter");
    filter("FaceAttributes", As<&FaceFilter>(condition.stuFaceAttributes));
    filter("HumanAttributes", As<&HumanFilter>(condition.stuHumanAttributes));
    return true;
}

bool Fields(Io& io, FaceBodyAnalyseCondition& condition)
{
    if (condition.dwSize == 0) return false;
    Io filter = FaceBody(io, condition, "FaceBodyAnalyseRecordFilter");
    filter.IfSet("Sex", condition.emSex).IfSet("Country", condition.szCountry);
    filter.IfSet("Province", condition.szProvince).IfSet("City", condition.szCity).IfSet("ID", condition.szID);
    filter.IfSet("CertificateType", condition.emCertificateType);
    return true;
}

void Fields(Io& io, PictureInfo& picture)
{
    Fields(io, picture.stuImage);
}

void Fields(Io& io, MEDIAFILE_FACEBODY_DETECT_INFO& file)
{
    ChannelAndTimeOf(io, file);
    io.IfPresent("Type", Names{file.nFileType, 0, NoCase}).IfPresent("Length", file.nLength);
    io.IfPresent("Disk", file.nDisk).IfPresent("Cluster", file.nCluster).IfPresent("FilePath", file.szFilePath);
    io("VideoStream", file.nVideoStream).IfPresent("Partition", file.nPartition);
    io("Flags", List{file.nFlagNum, file.nFlags});
    Io value = io.At("SummaryNew").At("Value");
    if (!value.Has()) return;
    value("FaceAttributes", static_cast<FoundFaceAttributes&>(file.stuFaceAttributes));
    value("HumanAttributes", static_cast<HumanAttributes&>(file.stuHumanAttributes));
    value("BodyImage", file.stuBodyImage)("FaceImage", file.stuFaceImage)("SceneImage", file.stuSceneImageInfo);
}

bool ClipFile(const FindClip& clip, const Value& info, MEDIAFILE_FACEBODY_DETECT_INFO& file)
{
    if (!info["CutLength"].isNull()) file.nLength = info["CutLength"].asUInt();
    return ClipTimes(clip, file.stuStartTime, file.stuEndTime, file.nFileType.Is("jpg"));
}

void Fields(Io& io, MEDIAFILE_FACEBODY_ANALYSE_INFO& file)
{
    Fields(io, static_cast<MEDIAFILE_FACEBODY_DETECT_INFO&>(file));
    io.At("SummaryNew").At("Value")("Candidates", List{file.nCandidateNum, file.stuCandidates});
}

void Fields(Io& io, BodyTemperatureFilter& filter)
{
    io("TempType", Default{filter.emTempType, -1});
    io.IfSet("Temperature", filter.dbTemperature);
    Io person = io.At("Person");
    person.IfSet("Name", filter.szPersonName);
}

void Fields(Io& io, BodyTemperatureCondition& condition)
{
    ChannelAndTime(io, condition);
    if (!io.reads) io.Out()["Events"][0] = "AnatomyTempDetect";
    io.At("DB")("AnatomyTempDetectFilter", condition.stuFilter);
}

void Fields(Io& io, TemperatureFaceDetection& face)
{
    io("Sex", face.emSex)("Age", face.nAge)("Emotion", face.emEmotion);
    EyeToBeard<UnsignedPlusOne>(io, face);
    io("Attractive", face.nAttractive)("Glasses", Lenient{Numbers{face.emGlasses, kGlasses}});
}

void Fields(Io& io, TemperatureCandidate& candidate)
{
    io.IfPresent("Similarity", candidate.nSimilarity).IfPresent("Person", candidate.stuPerson);
}

void Fields(Io& io, TemperatureFaceRecognition& face)
{
    io("IsGlobalScene", Flag{face.bGlobalScene}).IfPresent("ImageInfo", face.stuSceneImage);
    io("Candidates", List{face.nCandidateNum, face.stuCandidates}).IfPresent("Object", face.stuObject);
}

void Fields(Io& io, BodyTemperatureFileInfo& file)
{
    ChannelAndTimeOf(io, file);
    FileLength(io, file.nLength64);
    io("EventTime", file.stuEventTime).IfPresent("FilePath", file.szFilePath);
    io("Type", Names{file.nFileType, 0, NoCase}).IfPresent("Disk", file.nDisk);
    io.IfPresent("Cluster", file.nCluster).IfPresent("PicIndex", file.nPicIndex);
    io.IfPresent("Partition", file.nPartition)("Events", ListOf<RuleType>(file.nEventNum, file.nEventCodes));
    io("ObjectUrl", List{file.nObjectUrlNum, file.szObjectUrls});
    if (io.reads) Read(io.In()["ObjectUrl"][1], file.szSecondObjectUrl);

    Io summaries = io.At("SummaryNew"), summary = summaries.Element(0), value = summary.At("Value");
    value("TempType", Lenient{Range{file.emTempType, 1, 3, 0}})("Temperature", file.dbTemperature);
    value("SubType", RuleType{file.nSubType});
    if (file.nSubType == GetRuleTypeByName("FaceDetection")) Fields(value, file.stuFaceDetection);
    if (file.nSubType == GetRuleTypeByName("FaceRecognition")) Fields(value, file.stuFaceRecognition);
}

void Fields(Io& io, ClassroomBehaviorCondition& condition)
{
    io.IfSet("StartTime", condition.stuStartTime).IfSet("EndTime", condition.stuEndTime);
    Io behavior = io.At("DB").At("ClassroomBehavior");
    behavior("Action", List{condition.nActionNum, condition.emActions});
}

void Fields(Io& io, ClassroomFaceAttributes& face)
{
    io("Sex", face.emSex)("Age", face.nAge);
    EyeToBeard<PlusOne>(io, face);
    io("Attractive", face.nAttractive)("Glasses", face.emGlasses)("Strabismus", face.emStrabismus);
    io("Emotion", face.emEmotion)("BoundingBox", face.stuBoundingBox);
    Angles(io, face.nAngle, 0);
    io("Center", Unchecked{face.nCenter});
}

void Fields(Io& io, NET_MEDIA_CLASSROOM_BEHAVIOR_INFO& file)
{
    io("Channel", file.nChannel).IfPresent("StartTime", file.stuStartTime).IfPresent("EndTime", file.stuEndTime);
    WithSummary(io, "ClassroomBehavior", [&](Io& value) {
        value("Action", file.emAction)("PresetID", file.nPresetID);
        value("IsStranger", file.nIsStranger).IfPresent("FaceAttributes", file.stuFaceAttributes);
        value("ObjectBoundingBox", file.stuObjectBoundingBox)("FacePath", file.szFacePath);
        value("ScenePath", file.szScenePath);
        Io candidate = value.At("Candidate");
        candidate("Similarity", file.nSimilarity)("FaceDB", file.szFaceDB);
        candidate("CandidatePath", file.szCandidatePath)("Name", file.szName);
    });
    if (io.reads && file.emAction.Is("*")) file.emAction = 0;
}

void CopyFaceRecognitionFileFindParam(const FaceRecognitionCondition* from, FaceRecognitionCondition* to)
{
    using T = FaceRecognitionCondition;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emTimeType, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::szMachineAddress, &T::emAlarmType, &T::bPersonEnable, &T::stuPerson,
               &T::nGroupIdNum, &T::szGroupIds, &T::bPersonExEnable, &T::stuPersonEx, &T::bSimilaryRangeEnable,
               &T::nSimilaryRange, &T::nFileType);
}

void CopyImageFileGroupInfo(const FindImageList* from, FindImageList* to)
{
    using T = FindImageList;
    CopyFields(from, to, &T::nImageNum, Entries(&T::stuImages, CopyImageFileInfo));
}

void CopyFaceRecognitionFileInfo(const FaceRecognitionFileInfo* from, FaceRecognitionFileInfo* to)
{
    using T = FaceRecognitionFileInfo;
    CopyFields(from, to, &T::bGlobalScene, Nested(&T::stuSceneImage, CopyImageFileInfo), &T::stuObject,
               Nested(&T::stuObjectImage, CopyImageFileInfo), &T::nCandidateNum, &T::stuCandidates,
               Entries(&T::stuCandidateImages, CopyImageFileGroupInfo), &T::stuStartTime, &T::szMachineAddress,
               &T::nChannel, &T::dwReserved, &T::nCandidateNumEx, &T::stuCandidatesEx, &T::stuFace, &T::nAngle,
               &T::nFaceQuality, &T::dbMaxTemp, &T::bIsOverTemp, &T::bIsUnderTemp, &T::emTempUnit, &T::byReserved,
               &T::nCenter, &T::szFilePath, &T::nObjectUrlNum, &T::szObjectUrls, &T::byReserved2, &T::nRecNo,
               &T::bRealUTC, &T::stuStartTimeRealUTC, &T::stuEndTimeRealUTC);
}

void CopyFaceObjectStampParam(const FaceObjectStampParam* from, FaceObjectStampParam* to)
{
    using T = FaceObjectStampParam;
    CopyFields(from, to, &T::dwReserved, &T::nObjectID, &T::nSequence, &T::stuTimeStamp, &T::nUTCMS, &T::dwReserved2);
}

void CopyFaceDetectionFileFindParam(const FaceDetectionCondition* from, FaceDetectionCondition* to)
{
    using T = FaceDetectionCondition;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emTimeType, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::emImageType, &T::bObjectEnable,
               Nested(&T::stuObject, CopyFaceObjectStampParam), &T::emSex, &T::bAgeEnable, &T::nAgeRange,
               &T::nEmotionNum, &T::emEmotions, &T::emGlasses, &T::emMask, &T::emBeard, &T::bIsStranger, &T::nChannels,
               &T::nChannelNum);
}

void CopyFaceDetectionFileInfo(const FaceDetectionFileInfo* from, FaceDetectionFileInfo* to)
{
    using T = FaceDetectionFileInfo;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::bRealUTC, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::szFilePath, &T::nLength, &T::nWorkDirSN, &T::byFileType, &T::byRepeat,
               &T::byDisk, &T::byPictureType, &T::nCluster, &T::emImageType, &T::nObjectID, &T::nSequence,
               &T::nSequenceNum, &T::stuTimeStamps, &T::nTimeStampNum, &T::nPicIndex, &T::emSex, &T::nAge,
               &T::emEmotion, &T::emGlasses, &T::nLength64, &T::emMask, &T::emBeard, &T::emEye, &T::emMouth,
               &T::nAttractive, &T::bIsStranger, &T::szObjectUrl, &T::nAngle, &T::nFaceQuality, &T::nImageLength,
               &T::szImagePath, &T::byReserved, &T::nCenter);
}

void CopyHumanTraitFileFindParam(const HumanTraitCondition* from, HumanTraitCondition* to)
{
    using T = HumanTraitCondition;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emTimeType, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::emCoatColors, &T::emTrousersColors, &T::nCoatTypes, &T::nTrousersTypes,
               &T::nCoatColorNum, &T::nTrousersColorNum, &T::nCoatTypeNum, &T::nTrousersTypeNum, &T::nHasHat,
               &T::nHasBag, &T::emSex, &T::nHairStyle, &T::nAgeMin, &T::nAgeMax, &T::nHasUmbrella);
}

void CopyHumanTraitFileInfo(const MEDIAFILE_HUMAN_TRAIT_INFO* from, MEDIAFILE_HUMAN_TRAIT_INFO* to)
{
    using T = MEDIAFILE_HUMAN_TRAIT_INFO;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::bRealUTC, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::szFilePath, &T::nLength, &T::szFacePath, &T::szFaceScenePath, &T::szHumanPath,
               &T::szHumanScenePath, &T::nFaceImageLength, &T::nFaceSceneImageLength, &T::nHumanImageLength,
               &T::nHumanSceneImageLength, &T::stuHumanAttributes, &T::stuFaceAttributes, &T::nFaceCenter,
               &T::nHumanCenter);
}

void CopyFaceBodyDetectFileFindParam(const FaceBodyDetectCondition* from, FaceBodyDetectCondition* to)
{
    using T = FaceBodyDetectCondition;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emTimeType, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::nMediaType, &T::nVideoStream, &T::nFlags, &T::nFlagNum,
               Nested(&T::stuCard, CopyTradeFilterParam), &T::emOrder, &T::dwReserved, &T::nAgeRange,
               &T::stuFaceAttributes, &T::stuHumanAttributes, &T::byReserved);
}

void CopyFaceBodyDetectFileInfo(const MEDIAFILE_FACEBODY_DETECT_INFO* from, MEDIAFILE_FACEBODY_DETECT_INFO* to)
{
    using T = MEDIAFILE_FACEBODY_DETECT_INFO;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::bRealUTC, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::nFileType, &T::nLength, &T::nVideoStream, &T::nPartition, &T::nCluster,
               &T::szFilePath, &T::nFlags, &T::nFlagNum, &T::nDisk, &T::stuFaceAttributes, &T::stuHumanAttributes,
               &T::stuFaceImage, &T::stuBodyImage, &T::stuSceneImageInfo);
}

void CopyFaceBodyAnalyseFileFindParam(const FaceBodyAnalyseCondition* from, FaceBodyAnalyseCondition* to)
{
    using T = FaceBodyAnalyseCondition;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emTimeType, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::nMediaType, &T::nVideoStream, &T::nFlags, &T::nFlagNum,
               Nested(&T::stuCard, CopyTradeFilterParam), &T::emOrder, &T::dwReserved, &T::nAgeRange, &T::emSex,
               &T::szCountry, &T::szProvince, &T::szCity, &T::szID, &T::emCertificateType, &T::byReserved);
}

void CopyFaceBodyAnalyseFileInfo(const MEDIAFILE_FACEBODY_ANALYSE_INFO* from, MEDIAFILE_FACEBODY_ANALYSE_INFO* to)
{
    using T = MEDIAFILE_FACEBODY_ANALYSE_INFO;
    CopyFields(from, to, &T::nCandidateNum);
    CopyFaceBodyDetectFileInfo(from, to);
    CopyCounted(from, to, &T::nCandidateNum, &T::stuCandidates, face::CopyFaceMatchCandidateEx);
}

void CopyAnatomyTempFileFindParam(const BodyTemperatureCondition* from, BodyTemperatureCondition* to)
{
    using T = BodyTemperatureCondition;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emTimeType, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::stuFilter);
}

void CopyAnatomyTempFileInfo(const BodyTemperatureFileInfo* from, BodyTemperatureFileInfo* to)
{
    using T = BodyTemperatureFileInfo;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::bRealUTC, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::stuEventTime, &T::nLength64, &T::nFileType, &T::szFilePath, &T::nEventCodes,
               &T::nEventNum, &T::nPartition, &T::nDisk, &T::nCluster, &T::nPicIndex, &T::emTempType, &T::dbTemperature,
               &T::nSubType, &T::byReserved, &T::stuFaceDetection, &T::stuFaceRecognition, &T::szObjectUrls,
               &T::nObjectUrlNum, &T::szSecondObjectUrl);
}

}  // namespace kt::files
