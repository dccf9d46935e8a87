#include "ktprotocolstack/face/FaceFind.h"

#include <algorithm>

#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::face {
namespace {

// A type without a name leaves a gap, but none at the end.
template <class Count, class T, size_t N>
void TypeNames(Io& io, const char* key, Count& count, T (&types)[N])
{
    if (io.reads) return (void)io(key, List{count, types});
    for (uint32_t i = 0; i < std::min<uint32_t>(count, N); ++i) {
        if (types[i] != 0 && T::kTable.NameOf(types[i])) io.Out()[key][i] = types[i].Name();
    }
}

void PlaceAndPersons(Io& io, FaceFindCondition& condition)
{
    io.IfSet("MachineAddress", condition.szMachineAddress);
    io("GroupID", List{condition.nGroupNum, condition.szGroupIDs, NegativeIsNone});
    const DateTime* const range = condition.stuBirthdayRange;
    if (!io.reads && range[0] == DateTime{} && range[1] == DateTime{}) return;
    int32_t days = 2;
    io("BirthdayRange", Each(days, condition.stuBirthdayRange, [](Io& at, DateTime& day) {
           if (at.reads || day != DateTime{})
               Convert(at, TimeText{day, Date});
           else
               at.Out() = "";
       }));
}

void AgeAndEmotions(Io& io, FaceFindCondition& condition)
{
    if (io.reads || condition.byAge[0] || condition.byAge[1]) io("Age", condition.byAge);
    auto* const end = condition.emEmotions + std::min<uint32_t>(uint32_t(condition.nEmotionNum), 8);
    if (!io.reads && std::find(condition.emEmotions, end, 0) != end)
        io.Out()["Emotion"][0] = "*";
    else
        io("Emotion", List{condition.nEmotionNum, condition.emEmotions});
}

void ShortCondition(Io& io, FaceFindCondition& condition, const char* typeKey)
{
    int32_t rangeNum = int32_t(condition.nRangeNum);
    PlaceAndPersons(io, condition);
    io("Range", ListOf<Names, NegativeIsNone>(rangeNum, condition.byRanges, 0));
    io.IfSet("StartTime", condition.stuStartTime).IfSet("EndTime", condition.stuEndTime);
    io.IfSet(typeKey, Names{condition.emType, 0});
}

void Thresholds(Io& io, FaceFindOptions& options)
{
    io("Important", options.nImportant)("Accuracy", options.nAccuracy)("Similarity", options.nSimilarity);
    io("MaxCandidate", options.nMaxCandidate);
}

template <class T, class Copy>
bool CopyRecognition(const T* from, T* to, Copy copyCandidate)
{
    return from && to && WithinAllowance([&] {
               CopyMembers(from, to, &T::bIsGlobalScene, &T::stuImageInfo, &T::stuObject, &T::stuObjectImage,
                           &T::nCandidateNum, &T::stuCandidateImages, &T::stuStartTime, &T::szMachineAddress,
                           &T::nChannel, &T::byReserved);
               CopyCounted(from->nCandidateNum, from->stuCandidates, to->stuCandidates, copyCandidate);
           });
}

template <class T, class Copy>
void CopyRecognitions(const T* from, T* to, Copy copyRecord)
{
    if (Reaches(from, &T::nCount) && Reaches(to, &T::nMaxNum) && from->pstuRecords && to->pstuRecords) {
        // In a list that is itself a copy, nCount may exceed the records that it holds.
        const int32_t held = from->nMaxNum > 0 ? std::min(from->nCount, from->nMaxNum) : from->nCount;
        for (int i = 0; i < std::min(held, to->nMaxNum); ++i) copyRecord(&from->pstuRecords[i], &to->pstuRecords[i]);
    }
    CopyFields(from, to, &T::nCount);
}

// Both records write into one object.
template <class Param>
void Persons(Io& io, const char* key, Param& param, bool basic, bool extended)
{
    if (io.reads || basic) PersonToFind(io, key, param.stuPerson);
    if (io.reads || extended) PersonToFind(io, key, param.stuPersonEx);
}

void Page(Io& condition, int32_t& beginNumber, int32_t& count, int32_t& token, const int32_t needData)
{
    condition("beginNumber", beginNumber)("count", count)("token", token);
    if (!condition.reads) condition.Out()["NeedData"] = needData >= 1 && needData <= 3 ? needData : 0;
}

}  // namespace

void Fields(Io& io, FaceFindCondition& condition)
{
    PlaceAndPersons(io, condition);
    AgeAndEmotions(io, condition);
    TypeNames(io, "Range", condition.nRangeNum, condition.byRanges);
    if (io.reads || !condition.bRealUTC)
        io.IfSet("StartTime", condition.stuStartTime).IfSet("EndTime", condition.stuEndTime);
    DateTime &start = condition.stuStartTimeRealUTC, &end = condition.stuEndTimeRealUTC;
    if (io.reads || (condition.bRealUTC && start != DateTime{})) io("StartTimeRealUTC", TimeText{start, Iso});
    if (io.reads || (condition.bRealUTC && end != DateTime{})) io("EndTimeRealUTC", TimeText{end, Iso});
    io.IfSet("Type", condition.emType);
    io("UIDs", List{condition.nUIDNum, condition.szUIDs})("UUIDs", List{condition.nUUIDNum, condition.szUUIDs});
}

void Fields(Io& io, FaceFindOptions& options)
{
    Thresholds(io, options);
    io.IfSet("Mode", options.emMode);
    TypeNames(io, "Areas", options.nAreaNum, options.emAreas);
    if (io.reads || options.nQueryMode == 1 || options.nQueryMode == 2)
        io.IfPresent("QueryMode", PlusOne{options.nQueryMode});
    io("Ordered", options.nOrdered);
}

bool PackMultiFindCondition(Value& value, const FaceFindCondition* condition)
{
    return PackByList(condition, value, [](Io& io, void* record) {
        ShortCondition(io, *static_cast<FaceFindCondition*>(record), "type");
        AgeAndEmotions(io, *static_cast<FaceFindCondition*>(record));
        return true;
    });
}

bool PackRecogFindCondition(Value& value, const FaceFindCondition* condition)
{
    return PackByList(condition, value, [](Io& io, void* record) {
        ShortCondition(io, *static_cast<FaceFindCondition*>(record), "Type");
        return true;
    });
}

bool PackMultiFindOptions(Value& value, const FaceFindOptions* options)
{
    return PackByList(options, value, [](Io& io, void* record) {
        FaceFindOptions& all = *static_cast<FaceFindOptions*>(record);
        int32_t areaNum = int32_t(all.nAreaNum);
        Thresholds(io, all);
        io("Mode", Names{all.emMode, 0})("Areas", List{areaNum, all.emAreas, NegativeIsNone});
        return true;
    });
}

bool ParseFindToken(const Value& params, FaceTokenParam* record)
{
    return record && (params["token"].isNull() || ParseRecord(params, record));
}

void Fields(Io& io, StartFaceFindParam& param)
{
    Persons(io, "person", param, param.bPerson, param.bPersonEx);
    io("condition", param.stuCondition)("options", param.stuOptions)("channel", param.nChannel);
    io("ObjectType", Default{param.nObjectType, -1});
    io("SmallID", List{param.nSmallIDNum, param.nSmallIDs, NegativeIsNone});
    io.IfSet("ChannelString", param.szChannelString);
}

void Fields(Io& io, StartMultiFaceFindParam& param)
{
    Persons(io, "person", param, param.bPerson, param.bPersonEx);
    io("condition", param.stuCondition)("options", param.stuOptions);
    io("channel", List{param.nChannelNum, param.pnChannels, param.nChannelNum, 0});
    io("ObjectType", Default{param.nObjectType, -1});
    io("ChannelString", List{param.nChannelStringNum, param.szChannelStrings});
    io("ProcessType", Default{param.nProcessType, -1});
}

void Fields(Io& io, StartMultiFaceFindExParam& param)
{
    io("condition", param.stuCondition)("options", param.stuOptions);
    io("channel", List{param.nChannelNum, param.pnChannels, param.nChannelNum, 0});
    io("ObjectType", Default{param.nObjectType, -1});
    if (io.reads || param.bPerson) PersonToFind(io, "person", param.stuPerson);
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
    io("ObjectType", Default{param.nObjectType, -1});
}

void Fields(Io& io, StartRecogFindParam& param)
{
    io("channel", List{param.nChannelNum, param.pnChannels, param.nChannelNum, 0});
    io.IfSet("MachineAddress", param.szMachineAddress).IfSet("AlarmType", param.emAlarmType);
    io.IfSet("StartTime", param.stuStartTime).IfSet("EndTime", param.stuEndTime);
    Persons(io, "Person", param, param.bPerson == 1, param.bPersonEx == 1);
    io("GroupID", List{param.nGroupNum, param.szGroupIDs, NegativeIsNone});
}

void Fields(Io& io, FaceDoFindParam& param)
{
    Io condition = io.At("condition");
    Page(condition, param.stuPage.nBeginNumber, param.stuPage.nCount, param.stuPage.nToken, param.nNeedData);
}

bool CReqDoFindFaceDB::ParseResult(const Value& answer)
{
    if (!m_search.GoesOn(in.stuPage)) {
        candidates.clear();
        nFound = 0;
    }
    const Value &results = answer["params"]["results"], &found = results["candidates"];
    if (!Request::ParseResult(answer) || results.isNull()) return false;
    const uint32_t count = ListSize<FoundFace>(found);
    std::list<FoundFace> page;
    for (uint32_t i = 0; i < count; ++i) {
        if (found[i].isNull()) continue;
        FoundFace& face = page.emplace_back();
        face.stuCandidate.stuPerson.MakeRoom();
        face.stuCandidateEx.stuPerson.MakeRoom();
        Read(found[i], face.stuCandidate);
        Read(found[i], face.stuCandidateEx);
    }
    candidates.splice(candidates.end(), page);
    if (!results["found"].isNull()) nFound = results["found"].asInt();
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
    const Value &results = io.In()["results"], &found = results["candidates"];
    if (results.isNull()) return false;
    result.nFound = results["found"].asInt();
    LOG_INFO("m_nFound = %d", result.nFound);
    const int64_t room = result.pstuCandidates ? std::max(result.nMaxNum, 0) : 0;
    result.nRetNum = int32_t(std::min<int64_t>(room, found.isArray() ? found.size() : 0));
    for (int i = 0; i < result.nRetNum; ++i) {
        Renew(result.pstuCandidates[i]);
        if (!found[i].isNull()) Read(found[i], result.pstuCandidates[i]);
    }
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
    if (!io.reads) return;
    io.At("Object").Also("Image", record.stuObjectImage);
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
    result.stuResults.Make(size_t(count));
    result.nCount = int32_t(count);
    for (int i = 0; i < result.nCount; ++i) Read(records[i], result.stuResults[size_t(i)]);
    return true;
}

bool CopyFaceRecognitionRecordInfo(const FaceRecognitionRecordInfo* from, FaceRecognitionRecordInfo* to)
{
    return CopyRecognition(from, to, CopyFaceCandidateInfo);
}

bool CopyFaceRecognitionRecordInfoEx(const FaceRecogRecord* from, FaceRecogRecord* to)
{
    return CopyRecognition(from, to, CopyFaceCandidateInfoExCore);
}

void CopyFaceRecognitionRecordListInfo(const FaceRecognitionRecordListInfo* from, FaceRecognitionRecordListInfo* to)
{
    CopyRecognitions(from, to, CopyFaceRecognitionRecordInfo);
}

void CopyFaceRecognitionRecordListInfoEx(const FaceRecognitionRecordListInfoEx* from,
                                         FaceRecognitionRecordListInfoEx* to)
{
    CopyRecognitions(from, to, CopyFaceRecognitionRecordInfoEx);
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
    io("tokens", AtMost{param.tokens, UINT32_MAX, NullWhenEmpty});
}

void Fields(Io& io, FaceFindStateItem& state)
{
    io("Token", state.nToken)("Progress", state.nProgress)("CurrentCount", state.nCurrentCount);
}

int CReqFaceFindState::OnPacket(const char* buf, int len)
{
    const int before = resultState;
    const int status = Attach::OnPacket(buf, len);
    if (IsNotified() && out.value.empty()) resultState = before;
    return status;
}

void Fields(Io& io, HistoryFaceCandidate& candidate)
{
    io("Similarity", candidate.nSimilarity).IfPresent("ChannelString", candidate.szChannelString);
    io("Channel", candidate.nChannel).IfPresent("Time", candidate.stuTime);
    io.IfPresent("TimeRealUTC", TimeText{candidate.stuTimeRealUTC, Iso});
    io.IfPresent("SceneImage", candidate.stuSceneImage);
    Io at = io.At("Person");
    auto& person = candidate.stuPerson;
    at.IfString("UID", person.szUID).IfPresent("Sex", person.emSex)("Age", person.nAge);
    at("Emotion", person.emEmotion)("Glasses", person.nGlasses);
    at.IfPresent("GlassesType", person.emGlassesType).IfPresent("Eye", PlusOne{person.nEye});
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

void CopyFaceFindCondition(const FaceFindCondition* from, FaceFindCondition* to)
{
    using T = FaceFindCondition;
    CopyFields(from, to, &T::stuStartTime, &T::stuEndTime, &T::szMachineAddress, &T::nRangeNum, &T::byRanges,
               &T::emType, &T::nGroupNum, &T::szGroupIDs, &T::stuBirthdayRange, &T::byAge, &T::byReserved,
               &T::emEmotions, &T::nEmotionNum, &T::nUIDNum, &T::szUIDs, &T::nUUIDNum, &T::szUUIDs, &T::bRealUTC,
               &T::stuStartTimeRealUTC, &T::stuEndTimeRealUTC);
}

void CopyFaceFindOptions(const FaceFindOptions* from, FaceFindOptions* to)
{
    using T = FaceFindOptions;
    CopyFields(from, to, &T::nImportant, &T::emMode, &T::nAreaNum, &T::emAreas, &T::nAccuracy, &T::nSimilarity,
               &T::nMaxCandidate, &T::nQueryMode, &T::nOrdered);
}

void CopyStartFaceFindParam(const StartFaceFindParam* from, StartFaceFindParam* to)
{
    using T = StartFaceFindParam;
    CopyFields(from, to, &T::bPerson, &T::stuPerson, Nested(&T::stuOptions, CopyFaceFindOptions),
               Nested(&T::stuCondition, CopyFaceFindCondition), &T::dwReserved, &T::dwReserved2, &T::nChannel,
               &T::bPersonEx, &T::stuPersonEx, &T::nSmallIDNum, &T::nSmallIDs, &T::nObjectType, &T::szChannelString);
}

void CopyMultiFindFaceParam(const StartMultiFaceFindParam* from, StartMultiFaceFindParam* to)
{
    using T = StartMultiFaceFindParam;
    CopyFields(from, to, &T::pnChannels, &T::nChannelNum, &T::bPerson, &T::stuPerson,
               Nested(&T::stuOptions, CopyFaceFindOptions), Nested(&T::stuCondition, CopyFaceFindCondition),
               &T::dwReserved, &T::dwReserved2, &T::bPersonEx, &T::stuPersonEx, &T::nObjectType, &T::nChannelStringNum,
               &T::szChannelStrings, &T::nProcessType);
}

void CopyStartMultiPersonFindParam(const StartMultiPersonFindParam* from, StartMultiPersonFindParam* to)
{
    using T = StartMultiPersonFindParam;
    CopyFields(from, to, Nested(&T::stuCondition, CopyFaceFindCondition), &T::pnChannels, &T::nChannelNum,
               &T::nTaskIDNum, &T::pnTaskIDs, &T::stuReserved, Nested(&T::stuOptions, CopyFaceFindOptions),
               &T::nSmallIDNum, &T::nSmallIDs, &T::nObjectType, &T::dwReserved);
}

void CopyFaceDbFindResult(const FaceDbFindResult* from, FaceDbFindResult* to)
{
    using T = FaceDbFindResult;
    CopyFields(from, to, &T::nCandidateNum, &T::nReserved64, &T::dwReserved, &T::dwReserved2, &T::nCandidateExNum);
    CopyCounted(from, to, &T::nCandidateNum, &T::stuCandidates, CopyFaceMatchCandidate);
    CopyCounted(from, to, &T::nCandidateExNum, &T::stuCandidatesEx, CopyFaceMatchCandidateEx);
}

void CopyFaceDbDoFindOutput(const FaceDbDoFindOutput* from, FaceDbDoFindOutput* to)
{
    using T = FaceDbDoFindOutput;
    CopyFields(from, to, &T::pReserved, &T::dwReserved, &T::dwReserved2, &T::dwReserved3);
}

void CopySearchImageInfoParam(const SearchImageInfoParam* from, SearchImageInfoParam* to)
{
    using T = SearchImageInfoParam;
    CopyFields(from, to, &T::nChannel, &T::szFilePath);
}

void CopyMatchTwoFaceParam(const MatchTwoFaceParam* from, MatchTwoFaceParam* to)
{
    using T = MatchTwoFaceParam;
    CopyFields(from, to, &T::stuImages, &T::pReserved, &T::dwReserved);
}

void CopyMatchTwoFaceResult(const MatchTwoFaceResult* from, MatchTwoFaceResult* to)
{
    CopyFields(from, to, &MatchTwoFaceResult::nSimilarity);
}

void CopyFaceFindStateAttachParam(const FaceFindStateAttachParam* from, FaceFindStateAttachParam* to)
{
    CopyFields(from, to, &FaceFindStateAttachParam::tokens);
}

void CopyFaceFindExtraRecord(const FaceFindExtraRecord* from, FaceFindExtraRecord* to)
{
    using T = FaceFindExtraRecord;
    CopyFields(from, to, &T::nValue, &T::nWideValue, &T::nLastValue);
}

}  // namespace kt::face
