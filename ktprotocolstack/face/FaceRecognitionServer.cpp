#include "ktprotocolstack/face/FaceRecognitionServer.h"

#include <algorithm>

#include "Utils/AnswerError.h"
#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Blank.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Versioned.h"

namespace kt::face {
namespace {

constexpr char kThirdBuiltInType[] = "ArgXYF";  // what some devices call a "Thief" in their list of types

template <int32_t highest>
void ErrorCode(Io& at, int32_t& code)
{
    Convert(at, Lenient{Range{code, 0, highest, 0}});
}

}  // namespace

void Fields(Io& io, FaceDbPersonParam& param)
{
    if (param.nUseExtended == 1)
        io("person", param.stuPersonEx);
    else
        io("person", param.stuPerson);
}

void LeaveOutOldPictures(Value& person, const FaceDbPersonParam& param)
{
    const Original& told = param.nUseExtended == 1 ? param.stuPersonEx.original : param.stuPerson.original;
    const Value &images = std::as_const(person)["Image"], &old = told ? (*told)["Image"] : Value::null;
    if (images.size() == 0 || old.type() != arrayValue) return;
    const auto copyWithout = [](const Value& from, std::initializer_list<std::string_view> names) {
        Value all(objectValue);
        for (auto at = from.begin(); at != from.end(); ++at) {
            if (std::find(names.begin(), names.end(), at.memberName()) == names.end()) all[at.memberName()] = *at;
        }
        return all;
    };
    Value rest = copyWithout(person, {"Image"});
    for (uint32_t i = 0; !(images == old) && i < images.size(); ++i) {
        const bool isOld = std::find(old.begin(), old.end(), images[i]) != old.end();
        const bool isNamed = !images[i]["PictureID"].asString().empty() || !images[i]["FilePath"].asString().empty();
        rest["Image"][i] = isOld && isNamed ? copyWithout(images[i], {"Offset", "Length"}) : images[i];
    }
    person.swap(rest);
}

bool CReqDeleteFaceRecognitionDB::PackParams(Value& root)
{
    const auto isNamed = [](const auto& person) { return person.szUID[0] || person.szID[0] || person.szName[0]; };
    const bool named = in.nUseExtended == 1 ? isNamed(in.stuPersonEx) || in.stuPersonEx.szUUID[0]
                                            : isNamed(in.stuPerson) || in.stuPerson.szShortName[0];
    return named && KnownPersonRequest::PackParams(root);
}

void Fields(Io& io, FaceDbOperateResult& result)
{
    io("UID", result.szUID)("ErrCode", List{result.nErrorCodeNum, result.nErrorCodes});
}

void Fields(Io& io, FaceDbUUIDResult& result)
{
    io("ErrCode", ListOf<Range>(result.nErrorCodeNum, result.nErrorCodes, 0, 2, -1));
}

void Fields(Io& io, FaceDbBatchAppendParam& param)
{
    io("person", List{param.nPersonNum, param.pstuPersons, param.nPersonNum, 0});
    io.At("Info")("Token", param.nToken)("State", param.emState);
}

bool CReqBatchAppendFaceRecognition::PackParams(Value& root)
{
    const int32_t room = out.pstuItems ? std::min(out.nCount, in.nPersonNum) : 0;
    for (int32_t i = 0; i < room; ++i) out.pstuItems[i] = {.nErrorCode = QX_ERROR_ANSWER};
    return WithPersons::PackParams(root);
}

void Fields(Io& io, FaceDbBatchAppendResult& result)
{
    const Value& in = io.In();
    io("UIDType", Unsigned{result.nUIDType});
    // The list of numbers gives the count, even if the texts are used.
    const Value &numbers = in["UID"], &texts = in["UID2"], &codes = in["ErrCode"];
    const int64_t room = result.pstuItems ? std::max(result.nCount, 0) : 0;
    result.nCount = int32_t(std::min<int64_t>(room, numbers.isArray() ? numbers.size() : 0));
    for (int i = 0; i < result.nCount; ++i) {
        FaceDbBatchAppendItem& item = result.pstuItems[i] = {};
        if (result.nUIDType == 1)
            Read(texts[i], item.szUID2);
        else
            item.nUID = numbers[i].asUInt();
        const uint32_t code = codes[i].asUInt();
        if (code != 0 && !LookupDeviceErrorCode(code, &item.nErrorCode, 0)) item.nErrorCode = QX_ERROR_ANSWER;
    }
}

bool PersonIdFields(Io& io, const char* key, std::vector<std::string>& ids)
{
    io(key, ids);
    const auto fits = [](const std::string& id) { return id.size() <= sizeof PersonInfo::szUID; };
    return !ids.empty() && std::all_of(ids.begin(), ids.end(), fits);
}

void Fields(Io& io, AppendTokenResult& result)
{
    io("Token", result.nToken);
}

static void Criteria(Io& io, DeletePersonCondition& condition)
{
    io("groupID", condition.szGroupID)("UID", List{condition.nUIDNum, condition.szUIDs});
    Io filter = io.At("filterCondition");
    filter("Sex", Names{condition.emSex, 0})("Name", condition.szName);
    filter("CertificateType", condition.szCertificateType)("ID", condition.szID)("Country", condition.szCountry);
    filter("FeatureState", condition.nFeatureState);
}

bool Fields(Io& io, DeletePersonCondition& condition)
{
    Criteria(io, condition);
    if (io.reads) return true;
    const auto blank = MakeRecord<DeletePersonCondition>();
    blank->nUIDNum = condition.nUIDNum;
    if (condition.bWholeGroup != 1) CopyMember(condition.szGroupID, blank->szGroupID);
    return !IsBlank(condition, *blank, &Criteria);
}

void Fields(Io& io, PasserbyDbConfig& config)
{
    io("Capacity", config.nCapacity)("OverWrite", config.nOverWrite)("FileHoldTime", config.nFileHoldTime);
    auto& remove = config.stuDuplicateRemove;
    Io duplicateRemove = io.At("DuplicateRemove");
    duplicateRemove("Enable", Flag{remove.bEnable})("Type", remove.nType)("Interval", remove.nInterval);
    duplicateRemove("TimeSection", remove.stuTimeSections);
}

void Fields(Io& io, FaceRecognitionGroupInfo& group)
{
    io.Optional("GroupAttribute", group.emGroupAttribute).Optional("OverWrite", PlusOne{group.nOverWrite});
    io("PasserbyDBConfig", group.stuPasserbyDBConfig)("Similarity", group.nSimilarity);
    io("MaskSimilarity", group.nMaskSimilarity)("Capacity", group.nCapacity);
    if (!io.reads) {
        io("GroupID", group.szGroupID)("GroupName", group.szGroupName)("GroupDetail", group.szGroupDetail);
        io.IfSet("GroupType", group.emGroupType);
        io.Expects("GroupID", "groupID").Expects("GroupName", "groupName");
        io.Expects("GroupDetail", "groupDetail").Expects("GroupType", "groupType");
        return;
    }
    // Answers have other keys for these.
    io.IfString("groupID", group.szGroupID).IfString("groupName", group.szGroupName);
    io.IfString("groupDetail", group.szGroupDetail);
    io.IfString("groupType", Names{group.emGroupType, 0, NoCase}).IfIntegral("groupSize", group.nGroupSize);
    io.IfArray("similarity", List{group.nSimilarityNum, group.nSimilarities});
    io.IfArray("channels", List{group.nChannelNum, group.nChannels});
    int32_t* const end = group.nChannels + group.nChannelNum;
    if (std::find(group.nChannels, end, -1) != end) group.nChannelNum = 0;
    if (io.HasElements("FeatureState", 4, 4)) io("FeatureState", group.nFeatureState);
}

void Fields(Io& io, FaceGroupParam& param)
{
    io("group", param.stuGroup);
}

void Fields(Io& io, FaceGroupIdParam& group)
{
    io.IfString("groupID", group.szGroupID);
}

bool Fields(Io& io, DeleteFaceGroupParam& group)
{
    return io.Targets("groupID", group.szGroupID);
}

void Fields(Io& io, FaceGroupChannelParam& param)
{
    io("channel", param.nChannel)("groupID", List{param.nGroupIDNum, param.szGroupIDs, ArrayWhenEmpty});
    io("similary", List{param.nSimilaryNum, param.nSimilary, ArrayWhenEmpty});
}

void Fields(Io& io, FaceGroupChannelInfo& info)
{
    io("groupID", List{info.nGroupIDNum, info.szGroupIDs})("similary", List{info.nSimilaryNum, info.nSimilary});
}

void Fields(Io& io, GroupChannelEntry& entry)
{
    io("channel", entry.nChannel)("similary", entry.nSimilary)("channelCode", entry.szChannelCode);
}

void Fields(Io& io, GroupChannelList& list)
{
    io("groupID", list.szGroupID)("list", List{list.nEntryNum, list.stuEntries, ArrayWhenEmpty});
}

void Fields(Io& io, GroupChannelNumbers& numbers)
{
    io("groupID", numbers.szGroupID);
    io("channel", List{numbers.nChannelNum, numbers.nChannels, ArrayWhenEmpty});
}

void Fields(Io& io, GroupReportList& reports)
{
    io("report", List{reports.nReportNum, reports.bReport});
}

void Fields(Io& io, GroupIdList& list)
{
    io("GroupID", List{list.nGroupIDNum, list.szGroupIDs});
}

void Fields(Io& io, PersonUidList& list)
{
    io("person", list.persons);
}

void Fields(Io& io, FaceChannelParam& param)
{
    io("channel", param.nChannel);
}

void Fields(Io& io, FaceTokenParam& param)
{
    io("token", param.nToken);
}

void Fields(Io& io, PersonTypeList& list)
{
    io("Types", List{list.nTypeNum, list.szTypes});
    io("Default", List{list.nDefaultNum, list.byDefaults});
}

void Fields(Io& io, PersonTypeParam& param)
{
    io("Type", param.szType);
}

bool Fields(Io& io, DeletePersonTypeParam& param)
{
    return io.Targets("Type", param.szType);
}

void Fields(Io& io, PersonTypeRenameParam& param)
{
    io("Type", param.szType)("NewType", param.szNewType);
}

void Fields(Io& io, PersonTypeDeleteResult& result)
{
    io.IfString("FailedCode", result.szFailedCode);
}

bool CReqGetFaceRecognitionServerPersonType::ParseResult(const Value& answer)
{
    const bool read = Request::ParseResult(answer);
    const Value& defaults = answer["params"]["Default"];
    for (int i = 0; nPersonTypeFlags & 1 && i < out.nDefaultNum; ++i) {
        if (out.byDefaults[i] == 3) out.byDefaults[i] = 0;
        if (defaults[i].asString() == kThirdBuiltInType) out.byDefaults[i] = 3;
    }
    return read;
}

void Fields(Io& io, StartFindPermissionParam& param)
{
    Io condition = io.At("condition");
    condition("GroupID", List{param.nGroupNum, param.nGroupIDs})("UIDs", List{param.nUIDNum, param.nUIDs});
}

void Fields(Io& io, FaceFindResult& result)
{
    io.IfPresent("token", result.nToken).IfPresent("totalCount", result.nTotalCount);
}

void Fields(Io& io, FaceFindPage& page)
{
    io.At("condition")("beginNumber", page.nBeginNumber)("count", page.nCount)("token", page.nToken);
}

void Fields(Io& io, DoFindPermissionParam& param)
{
    Fields(io, param.stuPage);
}

void Fields(Io& io, PermissionCandidate& candidate)
{
    io("UID", candidate.nUID)("PerGroupID", List{candidate.nGroupNum, candidate.nPerGroupID});
}

bool Fields(Io& io, DoFindPermissionResult& result)
{
    if (!io.Has("results")) return false;
    Io results = io.At("results");
    results("found", result.nFound);
    const int32_t room = std::min(result.nMaxNum, result.nFound);
    results("candidates", List{result.nRetNum, result.pstuCandidates, room, 0});
    return true;
}

void Fields(Io& io, PermissionGroup& group)
{
    io("PerGroupID", group.nPerGroupID)("Name", group.szName)("TimeSection", group.stuTimeSections);
    io("PerChannel", List{group.nChannelNum, group.nPerChannel, ArrayWhenEmpty})("Comment", group.szComment);
}

void Fields(Io& io, PermissionGroupSetParam& param)
{
    io("PerGroupInfo", List{param.nGroupNum, param.stuGroups})("operate", param.nOperate);
}

void Fields(Io& io, PermissionGroupSetResult& result)
{
    io("PerGroupID", List{result.nPerGroupIDNum, result.nPerGroupID});
    io("ErrCode", Each(result.nErrCodeNum, result.nErrCode, &ErrorCode<1>));
}

void Fields(Io& io, PermissionPerson& person)
{
    io("UID", person.nUID)("PerGroupID", List{person.nGroupNum, person.nPerGroupID, ArrayWhenEmpty});
}

void Fields(Io& io, PermissionPersonSetParam& param)
{
    io("PermissionPerson", List{param.nPersonNum, param.stuPersons});
}

void Fields(Io& io, PermissionPersonSetResult& result)
{
    io("UID", List{result.nUIDNum, result.nUID});
    io("ErrCode", Each(result.nErrCodeNum, result.nErrCode, &ErrorCode<2>));
}

void Fields(Io& io, FaceQualityQuery& query)
{
    io("Channel", query.nChannel);
}

void Fields(Io& io, FaceQualityInfo& info)
{
    io("RegMinQuality", info.nRegMinQuality)("Confidence", info.wConfidence)("AlignScore", info.wAlignScore);
    io("Pitch", info.nPitch)("Yaw", info.nYaw)("MinFaceSize", info.nMinFaceSize)("Roll", info.nRoll);
}

void Fields(Io& io, FaceQualitySetting& setting)
{
    io("Channel", setting.nChannel);
    Fields(io, static_cast<FaceQualityInfo&>(setting));
}

void Fields(Io& io, FaceRecognitionCaps& caps)
{
    io("multiFind", caps.bMultiFind)("maxFaceType", caps.nMaxFaceType)("AsynPush", caps.bAsynPush);
    if (io.Has("FaceBoxColor"))
        io.At("FaceBoxColor")("Support", caps.bFaceBoxColor)("DefaultColor", caps.stuFaceBoxColor);
    io("MaxGroupNum", caps.nMaxGroupNum)("MaxPersonNum", caps.nMaxPersonNum);
    io("MultiAppendPicLength", caps.nMultiAppendPicLength)("SinglePicMaxLength", caps.nSinglePicMaxLength);
    io("SearchObjectTypeMask", caps.nSearchObjectTypeMask)("PersonWithMultiFace", caps.bPersonWithMultiFace);
    if (io.reads)
        caps.emSearchObjectTypeMask = !io.Has("SearchObjectTypeMask") ? kMaskNotGiven
                                      : caps.nSearchObjectTypeMask    ? kMaskGiven
                                                                      : kMaskEmpty;
    io("SupportIDFromServer", caps.bSupportIDFromServer);
    io("SupportSMDPicSearchMask", caps.nSupportSMDPicSearchMask)("SupportRealUTC", caps.nSupportRealUTC);
}

void CopyFaceDbOperateParam(const FaceDbOperateParam* from, FaceDbOperateParam* to)
{
    using T = FaceDbOperateParam;
    CopyFields(from, to, &T::nOperateType, &T::stuPerson, &T::nReserved, &T::pReserved, &T::nReserved2, &T::stuPersonEx,
               &T::nReserved3, &T::pReserved2);
}

void CopyFaceDbAppendResult(const FaceDbOperateResult* from, FaceDbOperateResult* to)
{
    CopyFields(from, to, &FaceDbOperateResult::szUID);
}

void CopyFaceDbOperateResult(const FaceDbOperateResult* from, FaceDbOperateResult* to)
{
    using T = FaceDbOperateResult;
    CopyFields(from, to, &T::szUID, &T::nErrorCodeNum, &T::nErrorCodes);
}

void CopyFaceRecognitionGroupInfo(const FaceRecognitionGroupInfo* from, FaceRecognitionGroupInfo* to)
{
    using T = FaceRecognitionGroupInfo;
    CopyFields(from, to, &T::emGroupType, &T::szGroupID, &T::szGroupName, &T::szGroupDetail, &T::nGroupSize,
               &T::nSimilarityNum, &T::nSimilarities, &T::nChannelNum, &T::nChannels, &T::nFeatureState,
               &T::emGroupAttribute, &T::stuPasserbyDBConfig, &T::nSimilarity, &T::nMaskSimilarity, &T::nCapacity,
               &T::nOverWrite);
}

void CopyFaceGroupParam(const FaceGroupParam* from, FaceGroupParam* to)
{
    CopyFields(from, to, Nested(&FaceGroupParam::stuGroup, CopyFaceRecognitionGroupInfo));
}

void CopyFaceGroupIdParam(const FaceGroupIdParam* from, FaceGroupIdParam* to)
{
    CopyFields(from, to, &FaceGroupIdParam::szGroupID);
}

void CopyFaceGroupChannelParam(const FaceGroupChannelParam* from, FaceGroupChannelParam* to)
{
    using T = FaceGroupChannelParam;
    CopyFields(from, to, &T::nChannel, &T::nGroupIDNum, &T::szGroupIDs, &T::nSimilaryNum, &T::nSimilary);
}

void CopyFindFaceGroupOutput(const FindFaceGroupOutput* from, FindFaceGroupOutput* to)
{
    using T = FindFaceGroupOutput;
    CopyFields(from, to, &T::pstuGroups, &T::nMaxNum, &T::nRetNum);
}

void CopyFaceGroupExtraRecord(const FaceGroupExtraRecord* from, FaceGroupExtraRecord* to)
{
    using T = FaceGroupExtraRecord;
    CopyFields(from, to, &T::dwReserved, &T::nReserved64);
}

}  // namespace kt::face
