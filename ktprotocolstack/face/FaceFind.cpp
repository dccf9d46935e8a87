#include "ktprotocolstack/face/FaceFind.h"

#include <algorithm>

#include "Utils/Log.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::face {
namespace {

constexpr const char* kAreas[] = {"", "Eyebrow", "Eye", "Nose", "Mouth", "Cheek"};

void UnlessNone(Io& io, const char* key, int32_t& type)
{
    if (io.reads || type != -1) io(key, Default{type, -1});
}

// A type without a name leaves a gap, but none at the end.
template <class Count, class T, size_t N, size_t M>
void TypeNames(Io& io, const char* key, Count& count, T (&types)[N], const char* const (&names)[M])
{
    if (io.reads) return (void)io(key, ListOf<Names>(count, types, names));
    for (uint32_t i = 0; i < std::min<uint32_t>(count, N); ++i) {
        if (types[i] > 0 && types[i] < int32_t(M)) io.Out()[key][i] = names[types[i]];
    }
}

// Both records write into one object.
template <class Param>
void Persons(Io& io, const char* key, Param& param, bool basic, bool extended)
{
    if (io.reads || basic) io(key, param.stuPerson);
    if (io.reads || extended) io(key, param.stuPersonEx);
}

void Page(Io& condition, int32_t& beginNumber, int32_t& count, int32_t& token, const int32_t needData)
{
    condition("beginNumber", beginNumber)("count", count)("token", token);
    if (!condition.reads) condition.Out()["NeedData"] = needData >= 1 && needData <= 3 ? needData : 0;
}

}  // namespace

void Fields(Io& io, FaceFindCondition& condition)
{
    io("MachineAddress", condition.szMachineAddress);
    TypeNames(io, "Range", condition.nRangeNum, condition.byRanges, kFaceDbTypes);
    if (io.reads || !condition.bRealUTC) io("StartTime", condition.stuStartTime)("EndTime", condition.stuEndTime);
    if (io.reads || condition.bRealUTC) {
        io("StartTimeRealUTC", TimeText{condition.stuStartTimeRealUTC, Iso});
        io("EndTimeRealUTC", TimeText{condition.stuEndTimeRealUTC, Iso});
    }
    io.IfSet("Type", condition.emType);
    io("GroupID", List{condition.nGroupNum, condition.szGroupIDs, NegativeIsNone});
    int32_t days = 2;
    io("BirthdayRange", Each(days, condition.stuBirthdayRange, [](Io& at, DateTime& day) {
           if (at.reads || day != DateTime{})
               Convert(at, TimeText{day, Date});
           else
               at.Out() = "";
       }));
    io("Age", condition.byAge);
    auto* const end = condition.emEmotions + std::min<uint32_t>(uint32_t(condition.nEmotionNum), 8);
    if (!io.reads && std::find(condition.emEmotions, end, 0) != end)
        io.Out()["Emotion"][0] = "*";
    else
        io("Emotion", List{condition.nEmotionNum, condition.emEmotions});
    io("UIDs", List{condition.nUIDNum, condition.szUIDs})("UUIDs", List{condition.nUUIDNum, condition.szUUIDs});
}

void Fields(Io& io, FaceFindOptions& options)
{
    io("Important", options.nImportant)("Accuracy", options.nAccuracy)("Similarity", options.nSimilarity);
    io("MaxCandidate", options.nMaxCandidate).IfSet("Mode", options.emMode);
    TypeNames(io, "Areas", options.nAreaNum, options.emAreas, kAreas);
    if (io.reads || options.nQueryMode == 1 || options.nQueryMode == 2)
        io.IfPresent("QueryMode", PlusOne{options.nQueryMode});
    io("Ordered", options.nOrdered);
}

void Fields(Io& io, StartFaceFindParam& param)
{
    Persons(io, "person", param, param.bPerson, param.bPersonEx);
    io("condition", param.stuCondition)("options", param.stuOptions)("channel", param.nChannel);
    UnlessNone(io, "ObjectType", param.nObjectType);
    io("SmallID", List{param.nSmallIDNum, param.nSmallIDs, NegativeIsNone})("ChannelString", param.szChannelString);
}

void Fields(Io& io, StartMultiFaceFindParam& param)
{
    Persons(io, "person", param, param.bPerson, param.bPersonEx);
    io("condition", param.stuCondition)("options", param.stuOptions);
    io("channel", List{param.nChannelNum, param.pnChannels, param.nChannelNum, 0});
    UnlessNone(io, "ObjectType", param.nObjectType);
    io("ChannelString", List{param.nChannelStringNum, param.szChannelStrings});
    UnlessNone(io, "ProcessType", param.nProcessType);
}

void Fields(Io& io, StartMultiFaceFindExParam& param)
{
    io("condition", param.stuCondition)("options", param.stuOptions);
    io("channel", List{param.nChannelNum, param.pnChannels, param.nChannelNum, 0});
    UnlessNone(io, "ObjectType", param.nObjectType);
    if (io.reads || param.bPerson) io("person", param.stuPerson);
}

void Fields(Io& io, PictureFindCount& count)
{
    io("PictureID", count.nPictureID)("count", count.nCount);
}

void Fields(Io& io, StartMultiFaceFindExResult& result)
{
    io.IfPresent("token", result.nToken).IfPresent("totalCount", result.nTotalCount);
    io("countDetail", List{result.nCountDetailNum, result.stuCountDetails});
}

void Fields(Io& io, StartMultiPersonFindParam& param)
{
    io("condition", param.stuCondition)("options", param.stuOptions);
    io("channel", List{param.nChannelNum, param.pnChannels, param.nChannelNum, 0});
    io("TaskID", List{param.nTaskIDNum, param.pnTaskIDs, param.nTaskIDNum, 0});
    io("smallID", List{param.nSmallIDNum, param.nSmallIDs});
    UnlessNone(io, "ObjectType", param.nObjectType);
}

void Fields(Io& io, StartRecogFindParam& param)
{
    io("channel", List{param.nChannelNum, param.pnChannels, param.nChannelNum, 0});
    io("MachineAddress", param.szMachineAddress)("AlarmType", param.emAlarmType);
    io("StartTime", param.stuStartTime)("EndTime", param.stuEndTime);
    Persons(io, "Person", param, param.bPerson == 1, param.bPersonEx == 1);
    io("GroupID", List{param.nGroupNum, param.szGroupIDs, NegativeIsNone});
}

void Fields(Io& io, FaceDoFindParam& param)
{
    Io condition = io.At("condition");
    Page(condition, param.stuPage.nBeginNumber, param.stuPage.nCount, param.stuPage.nToken, param.nNeedData);
}

FoundFace::FoundFace()
{
    m_texts.LendTo(stuCandidate.stuPerson);
    stuCandidateEx.stuPerson.pstuPasserbyInfo = &m_passerby;
    stuCandidateEx.stuPerson.pstuResidentsInfo = &m_residents;
}

bool CReqDoFindFaceDB::ParseResult(const Value& answer)
{
    const Value &results = answer["params"]["results"], &found = results["candidates"];
    if (!Request::ParseResult(answer) || results.isNull()) return false;
    if (!results["found"].isNull()) nFound = results["found"].asInt();
    const uint32_t count = found.isArray() ? std::min(found.size(), 20u) : 0;
    for (uint32_t i = 0; i < count; ++i) {
        if (found[i].isNull()) continue;
        FoundFace& face = candidates.emplace_back();
        Read(found[i], face.stuCandidate);
        Read(found[i], face.stuCandidateEx);
    }
    return true;
}

void Fields(Io& io, FaceDbFind3Param& param)
{
    Io condition = io.At("condition");
    Page(condition, param.nBeginNumber, param.nCount, param.nToken, param.nNeedData);
    if (io.reads || param.bPictureID) condition("PictureID", param.nPictureID);
}

bool Fields(Io& io, FaceDbFind3Result& result)
{
    if (io.reads && io.In()["results"].isNull()) return false;
    io.At("results")
        .IfPresent("found", result.nFound)
        .IfPresent("candidates", List{result.nRetNum, result.pstuCandidates, result.nMaxNum, 0});
    return true;
}

void Fields(Io& io, FaceRecogImageInfo& image)
{
    io.IfPresent("Length", image.nLength).IfPresent("FilePath", image.szFilePath);
}

void Fields(Io& io, FaceRecogRecord& record)
{
    io.IfPresent("Channel", record.nChannel).IfPresent("StartTime", record.stuStartTime);
    io("MachineAddress", record.szMachineAddress).IfPresent("IsGlobalScene", record.bIsGlobalScene);
    io.IfPresent("ImageInfo", record.stuImageInfo).IfPresent("Object", record.stuObject);
    io.IfPresent("Candidates", List{record.nCandidateNum, record.stuCandidates});
    if (!io.reads || io.Probing()) return;
    io.At("Object").IfPresent("Image", record.stuObjectImage);
    for (int i = 0; i < record.nCandidateNum; ++i) {
        FaceRecogCandidateImages& images = record.stuCandidateImages[i];
        Read(io.In()["Candidates"][i]["Person"]["Image"], List{images.nImageNum, images.stuImages});
    }
}

bool Fields(Io& io, FaceRecogFindResult& result)
{
    const Value &results = io.In()["results"], &records = results["recognition"];
    if (results.isNull()) return false;
    result.nFound = results["found"].asInt();
    const int64_t size = records.isArray() ? records.size() : 0, count = std::clamp<int64_t>(result.nFound, 0, size);
    result.nCount = 0;
    result.stuResults.Release();
    // A short answer can ask for gigabytes.
    if (count != 0 && (count * sizeof(FaceRecogRecord) > INT32_MAX || !result.stuResults.Make(size_t(count)))) {
        LOG_ERROR("NEW m_pFaceRecognition->stuResults failed");
        return false;
    }
    result.nCount = int32_t(count);
    for (int i = 0; i < result.nCount; ++i) Read(records[i], result.stuResults[size_t(i)]);
    return true;
}

void Fields(Io& io, SearchImageInfoParam& param)
{
    io("channel", param.nChannel)("filePath", param.szFilePath);
}

void Fields(Io& io, MatchTwoFaceImage& image)
{
    io("Offset", image.nOffset)("Length", image.nLength)("Width", image.nWidth)("Height", image.nHeight);
}

void Fields(Io& io, MatchTwoFaceParam& param)
{
    io("imageinfo", param.stuImages);
}

void Fields(Io& io, MatchTwoFaceResult& result)
{
    io("similarity", result.nSimilarity);
}

void Fields(Io& io, FaceFindStateAttachParam& param)
{
    io("tokens", List{param.nTokenNum, param.pnTokens, param.nTokenNum, NullWhenEmpty});
}

void Fields(Io& io, FaceFindStateItem& state)
{
    io("Token", state.nToken)("Progress", state.nProgress)("CurrentCount", state.nCurrentCount);
}

void Fields(Io& io, HistoryFaceCandidate& candidate)
{
    io("Similarity", candidate.nSimilarity).IfPresent("ChannelString", candidate.szChannelString);
    io("Channel", candidate.nChannel).IfPresent("Time", candidate.stuTime);
    io.IfPresent("TimeRealUTC", TimeText{candidate.stuTimeRealUTC, Iso});
    io.IfPresent("SceneImage", candidate.stuSceneImage);
    Io at = io.At("Person");
    auto& person = candidate.stuPerson;
    at.IfString("UID", person.szUID).IfPresent("Sex", Names{person.emSex, kSexes})("Age", person.nAge);
    at("Emotion", Names{person.emEmotion, kPersonEmotions})("Glasses", person.nGlasses);
    at.IfPresent("GlassesType", Names{person.emGlassesType, kGlassesTypes}).IfPresent("Eye", PlusOne{person.nEye});
    at.IfPresent("Mouth", PlusOne{person.nMouth}).IfPresent("Mask", PlusOne{person.nMask});
    at.IfPresent("Beard", PlusOne{person.nBeard})("Attractive", Default{person.nAttractive, -1});
    at.IfPresent("Image", List{person.nImageNum, person.stuImages});
}

void Fields(Io& io, HistoryHumanCandidate& candidate)
{
    io("Similarity", candidate.nSimilarity)("Channel", candidate.nChannel).IfPresent("Time", candidate.stuTime);
    io.IfPresent("TimeRealUTC", TimeText{candidate.stuTimeRealUTC, Iso});
    if (io.reads && !io.In()["TimeRealUTC"].isNull()) candidate.bTimeRealUTC = 1;
    io.IfPresent("SceneImage", candidate.stuSceneImage)("Human", candidate.stuHuman);
}

void Fields(Io& io, HistoryVehicleCandidate& candidate)
{
    io("Similarity", candidate.nSimilarity)("Channel", candidate.nChannel).IfPresent("Time", candidate.stuTime);
    io.IfPresent("SceneImage", candidate.stuSceneImage)("TrafficCar", candidate.stuVehicle);
}

void Fields(Io& io, FindResultHistoryParam& param)
{
    io("Token", param.nToken);
}

void Fields(Io& io, FindResultHistoryDetachParam& param)
{
    io("SID", param.nSID)("Token", param.nToken);
}

}  // namespace kt::face
