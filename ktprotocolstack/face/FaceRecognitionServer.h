// The face databases of a device: persons, the groups that they are in, their types and permissions. Searches are in
// FaceFind.h, faces in pictures in FaceDetect.h.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Versioned.h"
#include "ktprotocolstack/face/FaceDbPerson.h"

namespace kt::face {

template <class Base>
class WithPersons : public Base
{
public:
    int32_t nPersonTypeFlags = 0;  // for RenameThirdType

protected:
    bool PackParams(Value& root) override
    {
        if (!Base::PackParams(root)) return false;
        RenameThirdType(root["params"], nPersonTypeFlags);
        return true;
    }
};

// ---- persons ----

struct FaceDbPersonParam
{
    int32_t nUseExtended;  // 1: the extended person is sent
    PersonInfo stuPerson;
    PersonInfoEx stuPersonEx;
};
void Fields(Io& io, FaceDbPersonParam& param);

// For a person whom the device has already. No bytes follow for the pictures that it told of: they are not sent, or in
// a list that was changed without their places.
template <Literal method>
class KnownPersonRequest : public WithPersons<Request<method, FaceDbPersonParam, None, Answer::Result>>
{
protected:
    bool PackParams(Value& root) override
    {
        if (!WithPersons<Request<method, FaceDbPersonParam, None, Answer::Result>>::PackParams(root)) return false;
        LeaveOutOldPictures(root["params"]["person"], this->in);
        return true;
    }
};
void LeaveOutOldPictures(Value& person, const FaceDbPersonParam& param);

struct FaceDbOperateParam  // for callers that keep an operation with its person; no request reads it
{
    uint32_t dwSize = sizeof(FaceDbOperateParam);
    int32_t nOperateType;
    FaceDbPersonInfo stuPerson;
    int32_t nReserved;
    void* pReserved[2];
    int32_t nReserved2[2];
    FaceDbPersonInfoEx stuPersonEx;
    int32_t nReserved3;
    void* pReserved2;
};

struct FaceDbOperateResult
{
    uint32_t dwSize = sizeof(FaceDbOperateResult);
    char szUID[32];  // of a new person
    int32_t nErrorCodeNum;
    uint32_t nErrorCodes[512];  // the device's, one for each person
};
static_assert(sizeof(FaceDbOperateResult) == 2088);
void Fields(Io& io, FaceDbOperateResult& result);

struct FaceDbUUIDResult : FaceDbOperateResult  // codes from 0 to 2, others are -1
{
};
static_assert(sizeof(FaceDbUUIDResult) == 2088);
void Fields(Io& io, FaceDbUUIDResult& result);

inline constexpr const char* kBatchAppendStates[] = {"", "Start", "Run", "Stop", "Cancle"};
using BatchAppendState = Named<kBatchAppendStates>;

struct FaceDbBatchAppendParam
{
    uint32_t dwSize = sizeof(FaceDbBatchAppendParam);
    int32_t nPersonNum;
    PersonInfoEx* pstuPersons;  // allocated by the caller
    uint8_t byReserved[16];
    uint32_t nToken;  // from getAppendToken
    BatchAppendState emState;
    uint8_t byReserved2[248];
};
void Fields(Io& io, FaceDbBatchAppendParam& param);

struct FaceDbBatchAppendItem
{
    uint32_t nUID;
    int32_t nErrorCode;  // the library's
    char szUID2[64];
};

struct FaceDbBatchAppendResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(FaceDbBatchAppendResult);
    int32_t nCount;                    // the room in pstuItems; the answer makes it their number
    FaceDbBatchAppendItem* pstuItems;  // set before Serialize, which writes errors into it
    int32_t nUIDType;                  // 1: texts
};
static_assert(sizeof(FaceDbBatchAppendResult) == 24);
void Fields(Io& io, FaceDbBatchAppendResult& result);

template <Literal key>
struct PersonIds
{
    std::vector<std::string> ids;
};
// False: there are none, or one has more than 32 characters; cut short it might name another person.
bool PersonIdFields(Io& io, const char* key, std::vector<std::string>& ids);
template <Literal key>
bool Fields(Io& io, PersonIds<key>& persons)
{
    return PersonIdFields(io, key.text, persons.ids);
}

struct AppendTokenResult
{
    uint32_t dwSize = sizeof(AppendTokenResult);
    uint32_t nToken;
};
void Fields(Io& io, AppendTokenResult& result);

using CReqAddFaceRecognitionDB =
    WithPersons<Request<"faceRecognitionServer.append", FaceDbPersonParam, FaceDbOperateResult>>;
using CReqModifyFaceRecognitionDB = KnownPersonRequest<"faceRecognitionServer.modify">;
class CReqDeleteFaceRecognitionDB : public KnownPersonRequest<"faceRecognitionServer.delete">
{
protected:
    bool PackParams(Value& root) override;  // false: no id and no name
};
class CReqBatchAppendFaceRecognition
    : public WithPersons<Request<"faceRecognitionServer.multiAppend", FaceDbBatchAppendParam, FaceDbBatchAppendResult>>
{
protected:
    bool PackParams(Value& root) override;  // until the device answers, every person has an error code
};
using CReqDeleteByUIDFaceRecognitionDB =
    Request<"faceRecognitionServer.deleteByUID", PersonIds<"UID">, FaceDbOperateResult>;
using CDeleteByUUIDFaceRecognitionDB =
    Request<"faceRecognitionServer.deleteByUUID", PersonIds<"UUID">, FaceDbUUIDResult>;
using CReqGetFaceRecognitionAppendToken = Request<"faceRecognitionServer.getAppendToken", None, AppendTokenResult>;

struct DeletePersonCondition
{
    uint32_t dwSize = sizeof(DeletePersonCondition);
    RegisteredSex emSex;
    int32_t nFeatureState;
    char szName[64];
    char szCertificateType[64];
    char szID[64];
    char szCountry[8];
    uint8_t byReserved[1024];
    char szGroupID[64];
    char szUIDs[1024][32];
    int32_t nUIDNum;
    uint32_t dwReserved;
    int32_t bWholeGroup;  // 1: without any other condition everybody in the group is deleted
};
bool Fields(Io& io, DeletePersonCondition& condition);  // false: names nobody

using CReqDeletePersonByCondition =
    Request<"faceRecognitionServer.deleteByCondition", DeletePersonCondition, None, Answer::Result>;

// ---- groups ----

struct PasserbyDbConfig
{
    uint32_t nCapacity;
    int32_t nOverWrite;
    struct
    {
        int32_t bEnable;
        int32_t nType;
        QX_TimeSection stuTimeSections[8][6];
        uint32_t nInterval;
    } stuDuplicateRemove;
    uint8_t byReserved[260];
    uint32_t nFileHoldTime;
    uint8_t byReserved2[260];
};
void Fields(Io& io, PasserbyDbConfig& config);

struct FaceRecognitionGroupInfo
{
    uint32_t dwSize = sizeof(FaceRecognitionGroupInfo);
    FaceDbType emGroupType;
    char szGroupID[64];
    char szGroupName[128];
    char szGroupDetail[256];
    int32_t nGroupSize;  // this and all up to the attribute: only in answers
    int32_t nSimilarityNum;
    int32_t nSimilarities[1024];  // one for each channel
    int32_t nChannelNum;
    int32_t nChannels[1024];
    uint32_t nFeatureState[4];
    GroupAttribute emGroupAttribute;
    PasserbyDbConfig stuPasserbyDBConfig;
    uint32_t nSimilarity;
    uint32_t nMaskSimilarity;
    uint32_t nCapacity;
    int32_t nOverWrite;  // one above the device's number, 0: not given
    Original original;
};
void Fields(Io& io, FaceRecognitionGroupInfo& group);

struct FaceGroupParam
{
    uint32_t dwSize = sizeof(FaceGroupParam);
    FaceRecognitionGroupInfo stuGroup;
};
void Fields(Io& io, FaceGroupParam& param);

struct FaceGroupIdParam
{
    uint32_t dwSize = sizeof(FaceGroupIdParam);
    char szGroupID[64];
};
static_assert(sizeof(FaceGroupIdParam) == 68);
void Fields(Io& io, FaceGroupIdParam& group);

struct DeleteFaceGroupParam : FaceGroupIdParam
{
};
bool Fields(Io& io, DeleteFaceGroupParam& group);  // false: no id

struct FaceGroupChannelParam
{
    uint32_t dwSize = sizeof(FaceGroupChannelParam);
    int32_t nChannel;
    int32_t nGroupIDNum;
    char szGroupIDs[128][64];
    int32_t nSimilaryNum;
    int32_t nSimilary[128];  // one for each group
};
static_assert(sizeof(FaceGroupChannelParam) == 8720);
void Fields(Io& io, FaceGroupChannelParam& param);

using CReqAddFaceRecognitionGroup =
    Request<"faceRecognitionServer.createGroup", FaceGroupParam, FaceGroupIdParam, Answer::Details>;
using CReqModifyFaceRecognitionGroup =
    Request<"faceRecognitionServer.modifyGroup", FaceGroupParam, None, Answer::Result>;
using CReqDeleteFaceRecognitionGroup =
    Request<"faceRecognitionServer.deleteGroup", DeleteFaceGroupParam, None, Answer::Result>;
using CReqFindFaceRecognitionGroup =  // without an id: all groups; also a refusal may list some
    Request<"faceRecognitionServer.findGroup", FaceGroupIdParam,
            Member<"GroupList", std::vector<FaceRecognitionGroupInfo>>, Answer::Details>;
using CReqSetFaceRecognitionGroup =
    Request<"faceRecognitionServer.setGroup", FaceGroupChannelParam, None, Answer::Result>;

struct FaceGroupChannelInfo  // the groups of a channel
{
    uint32_t dwSize = sizeof(FaceGroupChannelInfo);
    int32_t nGroupIDNum;
    char szGroupIDs[128][64];
    int32_t nSimilaryNum;
    int32_t nSimilary[128];
};
void Fields(Io& io, FaceGroupChannelInfo& info);

struct GroupChannelEntry
{
    int32_t nChannel;
    int32_t nSimilary;
    char szChannelCode[256];
};
void Fields(Io& io, GroupChannelEntry& entry);

struct GroupChannelList  // the channels of a group
{
    uint32_t dwSize = sizeof(GroupChannelList);
    char szGroupID[64];
    int32_t nEntryNum;
    GroupChannelEntry stuEntries[1024];
};
void Fields(Io& io, GroupChannelList& list);

struct GroupChannelNumbers
{
    uint32_t dwSize = sizeof(GroupChannelNumbers);
    char szGroupID[64];
    int32_t nChannelNum;
    int32_t nChannels[1024];
};
void Fields(Io& io, GroupChannelNumbers& numbers);

struct GroupReportList  // which of the channels took the change
{
    uint32_t dwSize = sizeof(GroupReportList);
    int32_t nReportNum;
    BOOL bReport[1024];
};
void Fields(Io& io, GroupReportList& reports);

struct GroupIdList
{
    uint32_t dwSize = sizeof(GroupIdList);
    int32_t nGroupIDNum;
    char szGroupIDs[128][64];
};
void Fields(Io& io, GroupIdList& list);

struct PersonUidList
{
    uint32_t dwSize = sizeof(PersonUidList);
    std::vector<Member<"UID", std::string>> persons;
};
void Fields(Io& io, PersonUidList& list);

struct FaceChannelParam
{
    uint32_t dwSize = sizeof(FaceChannelParam);
    int32_t nChannel;
};
void Fields(Io& io, FaceChannelParam& param);

struct FaceTokenParam
{
    uint32_t dwSize = sizeof(FaceTokenParam);
    uint32_t nToken;
};
void Fields(Io& io, FaceTokenParam& param);

inline constexpr auto PackChannelNumber = &PackRecord<FaceChannelParam>;
inline constexpr auto ParseChannelGroupList = &ParseRecord<FaceGroupChannelInfo>;
inline constexpr auto PackGroupChannelList = &PackRecord<GroupChannelList>;
inline constexpr auto PackGroupChannelNumbers = &PackRecord<GroupChannelNumbers>;
inline constexpr auto ParseReportList = &ParseRecord<GroupReportList>;
inline constexpr auto PackPersonUidList = &PackRecord<PersonUidList>;
inline constexpr auto PackGroupIdList = &PackRecord<GroupIdList>;
inline constexpr auto ParseTokenAnswer = &ParseRecord<FaceTokenParam>;
inline constexpr auto PackTokenParam = &PackRecord<FaceTokenParam>;

// For callers that gather found groups themselves; no request reads these two.
struct FindFaceGroupOutput
{
    uint32_t dwSize = sizeof(FindFaceGroupOutput);
    FaceRecognitionGroupInfo* pstuGroups;
    int32_t nMaxNum;
    int32_t nRetNum;
};

struct FaceGroupExtraRecord
{
    uint32_t dwSize = sizeof(FaceGroupExtraRecord);
    uint32_t dwReserved;
    uint64_t nReserved64;
};

// ---- types of persons beside the built-in ones ----

inline constexpr const char* kBuiltInPersonTypes[] = {"", "Normal", "Suspicion", "Thief", "VIP", "FateCheck", "Staff"};
using BuiltInPersonType = Named<kBuiltInPersonTypes>;

struct PersonTypeList
{
    uint32_t dwSize = sizeof(PersonTypeList);
    char szTypes[64][16];
    int32_t nTypeNum;
    BuiltInPersonType::Byte byDefaults[16];  // built-in types
    int32_t nDefaultNum;
};
static_assert(sizeof(PersonTypeList) == 1052);
void Fields(Io& io, PersonTypeList& list);

struct PersonTypeParam
{
    uint32_t dwSize = sizeof(PersonTypeParam);
    char szType[16];
};
static_assert(sizeof(PersonTypeParam) == 20);
void Fields(Io& io, PersonTypeParam& param);

struct DeletePersonTypeParam : PersonTypeParam
{
};
bool Fields(Io& io, DeletePersonTypeParam& param);  // false: no type

struct PersonTypeRenameParam
{
    uint32_t dwSize = sizeof(PersonTypeRenameParam);
    char szType[16];
    char szNewType[16];
};
static_assert(sizeof(PersonTypeRenameParam) == 36);
void Fields(Io& io, PersonTypeRenameParam& param);

struct PersonTypeDeleteResult
{
    uint32_t dwSize = sizeof(PersonTypeDeleteResult);
    char szFailedCode[16];
};
static_assert(sizeof(PersonTypeDeleteResult) == 20);
void Fields(Io& io, PersonTypeDeleteResult& result);

class CReqGetFaceRecognitionServerPersonType
    : public Request<"faceRecognitionServer.getPersonTypes", None, PersonTypeList, Answer::Details>
{
public:
    int32_t nPersonTypeFlags = 0;  // as in WithPersons

protected:
    bool ParseResult(const Value& answer) override;
};
using CReqAddFaceRecognitionServerPersonType =
    Request<"faceRecognitionServer.addPersonType", PersonTypeParam, None, Answer::Result>;
using CReqModifyFaceRecognitionServerPersonType =
    Request<"faceRecognitionServer.modifyPersonType", PersonTypeRenameParam, None, Answer::Result>;
using CReqDeleteFaceRecognitionServerPersonType =
    Request<"faceRecognitionServer.deletePersonType", DeletePersonTypeParam, PersonTypeDeleteResult, Answer::Details>;

// ---- permissions ----

struct StartFindPermissionParam
{
    uint32_t dwSize = sizeof(StartFindPermissionParam);
    uint32_t dwReserved;
    int32_t nUIDNum;
    uint32_t nUIDs[1024];
    int32_t nGroupNum;
    uint32_t nGroupIDs[128];
    uint8_t byReserved[2048];
};
static_assert(sizeof(StartFindPermissionParam) == 6672);
void Fields(Io& io, StartFindPermissionParam& param);

struct FaceFindResult
{
    uint32_t nToken;  // for the pages and the stop
    int32_t nTotalCount;
};
void Fields(Io& io, FaceFindResult& result);

struct FaceFindPage
{
    int32_t nBeginNumber;
    int32_t nCount;
    int32_t nToken;
};
void Fields(Io& io, FaceFindPage& page);

struct DoFindPermissionParam
{
    uint32_t dwSize = sizeof(DoFindPermissionParam);
    uint32_t dwReserved;
    FaceFindPage stuPage;
};
void Fields(Io& io, DoFindPermissionParam& param);

struct PermissionCandidate
{
    uint32_t nUID;
    uint32_t nGroupNum;
    uint32_t nPerGroupID[100];
    uint8_t byReserved[1024];
};
void Fields(Io& io, PermissionCandidate& candidate);

struct DoFindPermissionResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(DoFindPermissionResult);
    int32_t nRetNum;
    PermissionCandidate* pstuCandidates;  // allocated by the caller
    int32_t nMaxNum;
    int32_t nFound;
};
static_assert(sizeof(DoFindPermissionResult) == 24);
bool Fields(Io& io, DoFindPermissionResult& result);

// The device goes on behind what it has sent, so no more is asked for than `out` has room for.
template <class Base>
class AsksForItsRoom : public Base
{
protected:
    bool PackParams(Value& root) override
    {
        if (!Base::PackParams(root)) return false;
        Value& count = root["params"]["condition"]["count"];
        if (this->out.pstuCandidates && count.asInt() > this->out.nMaxNum) count = this->out.nMaxNum;
        return true;
    }
};

using CReqStartFindPermission =
    Request<"faceRecognitionServer.startFindPermission", StartFindPermissionParam, FaceFindResult, Answer::Details>;
using CReqDoFindPermission =
    AsksForItsRoom<Request<"faceRecognitionServer.doFindPermission", DoFindPermissionParam, DoFindPermissionResult>>;
using CStopFindPermission =
    Request<"faceRecognitionServer.stopFindPermission", Member<"token", uint32_t>, None, Answer::Result>;

struct PermissionGroup
{
    uint32_t nPerGroupID;
    char szName[128];
    QX_TimeSection stuTimeSections[8][6];
    int32_t nChannelNum;
    uint32_t nPerChannel[600];
    char szComment[512];
};
void Fields(Io& io, PermissionGroup& group);

struct PermissionGroupSetParam
{
    uint32_t dwSize = sizeof(PermissionGroupSetParam);
    int32_t nGroupNum;
    PermissionGroup stuGroups[100];
    int32_t nOperate;
};
void Fields(Io& io, PermissionGroupSetParam& param);

struct PermissionGroupSetResult
{
    uint32_t dwSize = sizeof(PermissionGroupSetResult);
    int32_t nPerGroupIDNum;
    uint32_t nPerGroupID[100];
    int32_t nErrCodeNum;
    int32_t nErrCode[100];
};
void Fields(Io& io, PermissionGroupSetResult& result);

struct PermissionPerson
{
    uint32_t nUID;
    int32_t nGroupNum;
    int32_t nPerGroupID[100];
    uint8_t byReserved[1024];
};
void Fields(Io& io, PermissionPerson& person);

struct PermissionPersonSetParam
{
    uint32_t dwSize = sizeof(PermissionPersonSetParam);
    int32_t nPersonNum;
    PermissionPerson stuPersons[300];
};
void Fields(Io& io, PermissionPersonSetParam& param);

struct PermissionPersonSetResult
{
    uint32_t dwSize = sizeof(PermissionPersonSetResult);
    int32_t nUIDNum;
    uint32_t nUID[300];
    int32_t nErrCodeNum;
    int32_t nErrCode[300];
};
void Fields(Io& io, PermissionPersonSetResult& result);

inline constexpr auto PackPermissionGroups = &PackRecord<PermissionGroupSetParam>;
inline constexpr auto ParsePermissionGroupResult = &ParseRecord<PermissionGroupSetResult>;
inline constexpr auto PackPermissionPersons = &PackRecord<PermissionPersonSetParam>;
inline constexpr auto ParsePermissionPersonResult = &ParseRecord<PermissionPersonSetResult>;

// ---- what the server can do ----

struct FaceQualityQuery
{
    uint32_t dwSize = sizeof(FaceQualityQuery);
    int32_t nChannel;
};
void Fields(Io& io, FaceQualityQuery& query);

struct FaceQualityInfo
{
    uint32_t dwSize = sizeof(FaceQualityInfo);
    int32_t nRegMinQuality;
    uint32_t nMinFaceSize;
    uint16_t wConfidence;
    uint16_t wAlignScore;
    int16_t nRoll;
    int16_t nPitch;
    int16_t nYaw;
};
void Fields(Io& io, FaceQualityInfo& info);

struct FaceQualitySetting : Sized<FaceQualitySetting, FaceQualityInfo>
{
    int32_t nChannel;
};
void Fields(Io& io, FaceQualitySetting& setting);

enum ObjectTypeMaskState : int32_t
{
    kMaskNotGiven,
    kMaskEmpty,
    kMaskGiven,
};

struct FaceRecognitionCaps
{
    uint32_t dwSize = sizeof(FaceRecognitionCaps);
    BOOL bMultiFind;
    uint32_t nMaxFaceType;
    BOOL bFaceBoxColor;
    Color stuFaceBoxColor;
    uint8_t byReserved[512];
    BOOL bAsynPush;
    uint32_t nMaxGroupNum;
    uint32_t nMaxPersonNum;
    uint32_t nMultiAppendPicLength;
    ObjectTypeMaskState emSearchObjectTypeMask;
    uint32_t nSearchObjectTypeMask;
    uint32_t nSinglePicMaxLength;
    BOOL bPersonWithMultiFace;
    BOOL bSupportIDFromServer;
    uint32_t nSupportSMDPicSearchMask;
    uint32_t nSupportRealUTC;
};
void Fields(Io& io, FaceRecognitionCaps& caps);

inline constexpr auto PackFaceQualityQuery = &PackRecord<FaceQualityQuery>;
inline constexpr auto PackFaceQualitySetting = &PackRecord<FaceQualitySetting>;
inline constexpr auto ParseFaceQualityInfo = &ParseRecord<FaceQualityInfo>;
inline constexpr auto ParseFaceRecognitionCaps = &ParseRecord<FaceRecognitionCaps>;

// ---- between versions of a record ----

void CopyFaceDbOperateParam(const FaceDbOperateParam* from, FaceDbOperateParam* to);
void CopyFaceDbAppendResult(const FaceDbOperateResult* from, FaceDbOperateResult* to);  // the UID alone
void CopyFaceDbOperateResult(const FaceDbOperateResult* from, FaceDbOperateResult* to);
void CopyFaceRecognitionGroupInfo(const FaceRecognitionGroupInfo* from, FaceRecognitionGroupInfo* to);
inline constexpr auto CopyFoundFaceRecognitionGroup = &CopyFaceRecognitionGroupInfo;
void CopyFaceGroupParam(const FaceGroupParam* from, FaceGroupParam* to);
void CopyFaceGroupIdParam(const FaceGroupIdParam* from, FaceGroupIdParam* to);
inline constexpr auto CopyFindFaceGroupParam = &CopyFaceGroupIdParam;
void CopyFaceGroupChannelParam(const FaceGroupChannelParam* from, FaceGroupChannelParam* to);
void CopyFindFaceGroupOutput(const FindFaceGroupOutput* from, FindFaceGroupOutput* to);
void CopyFaceGroupExtraRecord(const FaceGroupExtraRecord* from, FaceGroupExtraRecord* to);

}  // namespace kt::face
