// Searches in the face databases of a device and in the history of what it recognised: start, any number of pages,
// stop; the progress and the results of a search may also be reported as they come.
#pragma once

#include <list>
#include <vector>

#include "ktprotocolstack/base/AddsRecords.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/face/FaceRecognitionServer.h"

namespace kt::face {

inline constexpr const char* kFaceResultTypes[] = {"", "All", "RecSuccess", "RecFail"};
using FaceResultType = Named<kFaceResultTypes, 0, ElseNothing>;

struct FaceFindCondition  // asks for nothing that is not set
{
    uint32_t dwSize = sizeof(FaceFindCondition);
    DateTime stuStartTime;
    DateTime stuEndTime;
    char szMachineAddress[260];
    uint32_t nRangeNum;
    FaceDbType::Byte byRanges[8];
    FaceResultType emType;
    int32_t nGroupNum;
    char szGroupIDs[128][64];
    DateTime stuBirthdayRange[2];
    uint8_t byAge[2];
    uint8_t byReserved[2];
    PersonEmotion emEmotions[8];
    int32_t nEmotionNum;
    int32_t nUIDNum;
    char szUIDs[64][32];
    int32_t nUUIDNum;
    char szUUIDs[64][32];
    int32_t bRealUTC;  // which times are sent
    DateTime stuStartTimeRealUTC;
    DateTime stuEndTimeRealUTC;
};
static_assert(sizeof(FaceFindCondition) == 12768);
void Fields(Io& io, FaceFindCondition& condition);

inline constexpr const char* kFaceFindModes[] = {"", "Normal", "Area", "Auto"};
using FaceFindMode = Named<kFaceFindModes, 0, ElseNothing>;

inline constexpr const char* kFaceAreas[] = {"", "Eyebrow", "Eye", "Nose", "Mouth", "Cheek"};
using FaceArea = Named<kFaceAreas>;

struct FaceFindOptions
{
    uint32_t dwSize = sizeof(FaceFindOptions);
    uint32_t nImportant;
    FaceFindMode emMode;
    uint32_t nAreaNum;
    FaceArea emAreas[8];
    int32_t nAccuracy;
    int32_t nSimilarity;
    int32_t nMaxCandidate;
    int32_t nQueryMode;  // one above the device's number, 0: not given
    int32_t nOrdered;
};
static_assert(sizeof(FaceFindOptions) == 68);
void Fields(Io& io, FaceFindOptions& options);

// Shorter forms of both, in which a number without a name travels as "". Conditions have local times, and no UIDs or
// UUIDs; options no query mode and no order.
bool PackMultiFindCondition(Value& value, const FaceFindCondition* condition);  // "type" in lower case
bool PackRecogFindCondition(Value& value, const FaceFindCondition* condition);  // without age and emotions
bool PackMultiFindOptions(Value& value, const FaceFindOptions* options);
inline constexpr auto PackRecogFindOptions = &PackMultiFindOptions;

bool ParseFindToken(const Value& params, FaceTokenParam* record);  // without a token it stays as it is

// The caller allocates lists behind a pointer. Object and process types of -1 are not sent.
struct StartFaceFindParam
{
    uint32_t dwSize = sizeof(StartFaceFindParam);
    int32_t bPerson;
    PersonInfo stuPerson;
    FaceFindOptions stuOptions;
    FaceFindCondition stuCondition;
    uint64_t dwReserved;
    uint32_t dwReserved2;
    int32_t nChannel;
    int32_t bPersonEx;
    PersonInfoEx stuPersonEx;
    int32_t nSmallIDNum;
    int32_t nSmallIDs[32];
    int32_t nObjectType;
    char szChannelString[32];
};
void Fields(Io& io, StartFaceFindParam& param);

struct StartMultiFaceFindParam
{
    uint32_t dwSize = sizeof(StartMultiFaceFindParam);
    int32_t* pnChannels;
    int32_t nChannelNum;
    int32_t bPerson;
    PersonInfo stuPerson;
    FaceFindOptions stuOptions;
    FaceFindCondition stuCondition;
    uint64_t dwReserved;
    uint32_t dwReserved2;
    int32_t bPersonEx;
    PersonInfoEx stuPersonEx;
    int32_t nObjectType;
    int32_t nChannelStringNum;
    char szChannelStrings[512][32];
    int32_t nProcessType;
};
void Fields(Io& io, StartMultiFaceFindParam& param);

struct StartMultiFaceFindExParam
{
    uint32_t dwSize = sizeof(StartMultiFaceFindExParam);
    int32_t* pnChannels;
    int32_t nChannelNum;
    int32_t nObjectType;
    FaceFindOptions stuOptions;
    FaceFindCondition stuCondition;
    uint8_t byReserved[1040];
    int32_t bPerson;
    PersonInfoWithCar stuPerson;
};
void Fields(Io& io, StartMultiFaceFindExParam& param);

struct PictureFindCount
{
    uint32_t nPictureID;
    uint32_t nCount;
    uint8_t byReserved[256];
};
void Fields(Io& io, PictureFindCount& count);

struct StartMultiFaceFindExResult
{
    uint32_t dwSize = sizeof(StartMultiFaceFindExResult);
    int32_t nTotalCount;
    uint8_t byReserved[8];
    uint32_t nToken;
    int32_t nCountDetailNum;
    PictureFindCount stuCountDetails[64];
};
static_assert(sizeof(StartMultiFaceFindExResult) == 16920);
void Fields(Io& io, StartMultiFaceFindExResult& result);

struct StartMultiPersonFindParam
{
    uint32_t dwSize = sizeof(StartMultiPersonFindParam);
    FaceFindCondition stuCondition;
    int32_t* pnChannels;
    int32_t nChannelNum;
    int32_t nTaskIDNum;
    int32_t* pnTaskIDs;
    PersonInfoEx stuReserved;
    FaceFindOptions stuOptions;
    int32_t nSmallIDNum;
    int32_t nSmallIDs[32];
    int32_t nObjectType;
    uint32_t dwReserved[2];
};
void Fields(Io& io, StartMultiPersonFindParam& param);

struct StartRecogFindParam
{
    uint32_t dwSize = sizeof(StartRecogFindParam);
    DateTime stuStartTime;
    DateTime stuEndTime;
    char szMachineAddress[260];
    FaceAlarmList emAlarmType;
    int32_t bPerson;  // only 1 means yes, also below
    PersonInfo stuPerson;
    int32_t* pnChannels;
    int32_t nChannelNum;
    int32_t nGroupNum;
    char szGroupIDs[128][64];
    int32_t bPersonEx;
    PersonInfoEx stuPersonEx;
};
void Fields(Io& io, StartRecogFindParam& param);

template <Literal method, class Param, class Result = FaceFindResult, Answer rule = Answer::Details>
using StartFaceFind = WithPersons<Request<method, Param, Result, rule>>;
using CReqStartFindFaceDB = StartFaceFind<"faceRecognitionServer.startFind", StartFaceFindParam>;
using CReqStartMultiFindFace = StartFaceFind<"faceRecognitionServer.startMultiFind", StartMultiFaceFindParam>;
using CReqStartMultiFindFaceEx = StartFaceFind<"faceRecognitionServer.startMultiFindEx", StartMultiFaceFindExParam,
                                               StartMultiFaceFindExResult, Answer::Result>;
using CReqStartMultiPersonFindFace = StartFaceFind<"faceRecognitionServer.startMultiPersonFind",
                                                   StartMultiPersonFindParam, FaceFindResult, Answer::Result>;
using CReqStartMultiFindFaceRecord = StartFaceFind<"faceRecognitionServer.startRecogFind", StartRecogFindParam>;
// All of these searches end in the same way.
using CReqStopFindFaceDB = Request<"faceRecognitionServer.stopFind", Member<"token", uint32_t>, None, Answer::Result>;
using CStopMultiFindFaceRecognitionRecordClose = CReqStopFindFaceDB;

// ---- pages ----

struct FaceDoFindParam
{
    FaceFindPage stuPage;
    int32_t nNeedData;  // 1 to 3
};
void Fields(Io& io, FaceDoFindParam& param);

// To change a visitor, use the pstuExtraInfo that the search has filled: another one empties what it does not hold.
struct FoundFace  // a found person in both records, with room of their own for texts and blocks
{
    FaceCandidate stuCandidate;
    FaceCandidateEx stuCandidateEx;
};

class CReqDoFindFaceDB : public Request<"faceRecognitionServer.doFind", FaceDoFindParam, None, Answer::Result>
{
public:
    int32_t nFound = 0;
    std::list<FoundFace> candidates;  // of all pages of the search

protected:
    bool ParseResult(const Value& answer) override;

private:
    PagesOfSearch m_search;
};

// For callers that gather a page themselves; no request reads these two.
struct FaceDbFindResult
{
    uint32_t dwSize = sizeof(FaceDbFindResult);
    int32_t nCandidateNum;
    FaceMatchCandidate stuCandidates[20];
    uint64_t nReserved64;
    uint32_t dwReserved;
    uint32_t dwReserved2;
    int32_t nCandidateExNum;
    FaceMatchCandidateEx stuCandidatesEx[20];
};

struct FaceDbDoFindOutput
{
    uint32_t dwSize = sizeof(FaceDbDoFindOutput);
    void* pReserved;
    uint32_t dwReserved;
    uint32_t dwReserved2;
    uint32_t dwReserved3;
};

struct FaceDbFind3Param
{
    uint32_t dwSize = sizeof(FaceDbFind3Param);
    void* pReserved;
    int32_t nBeginNumber;
    int32_t nCount;
    int32_t nNeedData;
    int32_t bPictureID;
    uint32_t nPictureID;
    int32_t nToken;
};
static_assert(sizeof(FaceDbFind3Param) == 40);
void Fields(Io& io, FaceDbFind3Param& param);

struct FaceDbFind3Result
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(FaceDbFind3Result);
    uint8_t byReserved[16];
    int32_t nRetNum;
    int32_t nMaxNum;
    int32_t nFound;
    FaceCandidateWithObjects* pstuCandidates;  // allocated by the caller
};
static_assert(sizeof(FaceDbFind3Result) == 40);
bool Fields(Io& io, FaceDbFind3Result& result);
using CReqDoFindFaceDBEx =
    AsksForItsRoom<Request<"faceRecognitionServer.doFind3", FaceDbFind3Param, FaceDbFind3Result>>;

struct FaceRecogImageInfo
{
    int32_t nLength;
    char szFilePath[260];
    uint8_t byReserved[256];
};
void Fields(Io& io, FaceRecogImageInfo& image);

struct FaceRecogCandidateImages
{
    int32_t nImageNum;
    FaceRecogImageInfo stuImages[48];
    uint8_t byReserved[256];
};

template <class Candidate, size_t reserved>
struct FaceRecogRecordOf
{
    BOOL bIsGlobalScene;
    FaceRecogImageInfo stuImageInfo;
    KT_MSG_OBJECT stuObject;
    FaceRecogImageInfo stuObjectImage;
    int32_t nCandidateNum;
    Candidate stuCandidates[50];
    FaceRecogCandidateImages stuCandidateImages[50];
    DateTime stuStartTime;
    char szMachineAddress[260];
    int32_t nChannel;
    uint8_t byReserved[reserved];
};
using FaceRecognitionRecordInfo = FaceRecogRecordOf<FaceCandidate, 256>;
using FaceRecogRecord = FaceRecogRecordOf<FaceCandidateEx, 1024>;
void Fields(Io& io, FaceRecogRecord& record);
// False: a record is null, or there was no memory.
bool CopyFaceRecognitionRecordInfo(const FaceRecognitionRecordInfo* from, FaceRecognitionRecordInfo* to);
bool CopyFaceRecognitionRecordInfoEx(const FaceRecogRecord* from, FaceRecogRecord* to);

template <class Record>
struct FaceRecogRecordList
{
    uint32_t dwSize = sizeof(FaceRecogRecordList);
    Record* pstuRecords;  // allocated by the record's creator
    int32_t nMaxNum;
    int32_t nCount;  // how many were found; may exceed the room
};
using FaceRecognitionRecordListInfo = FaceRecogRecordList<FaceRecognitionRecordInfo>;
using FaceRecognitionRecordListInfoEx = FaceRecogRecordList<FaceRecogRecord>;
// As many records as the target has room for.
void CopyFaceRecognitionRecordListInfo(const FaceRecognitionRecordListInfo* from, FaceRecognitionRecordListInfo* to);
void CopyFaceRecognitionRecordListInfoEx(const FaceRecognitionRecordListInfoEx* from,
                                         FaceRecognitionRecordListInfoEx* to);

struct FaceRecogFindResult
{
    uint32_t dwSize = sizeof(FaceRecogFindResult);
    Owned<FaceRecogRecord> stuResults;
    int32_t nFound;
    int32_t nCount;
};
static_assert(sizeof(FaceRecogFindResult) == 24);
bool Fields(Io& io, FaceRecogFindResult& result);
using CReqDoFindFaceRecognitionRecord = Request<"faceRecognitionServer.doRecogFind", FaceFindPage, FaceRecogFindResult>;

// ---- pictures to search by ----

struct SearchImageInfoParam
{
    uint32_t dwSize = sizeof(SearchImageInfoParam);
    int32_t nChannel;
    char szFilePath[256];
};
void Fields(Io& io, SearchImageInfoParam& param);
using CReqFaceRecognitionServerSetSearchImageInfo =
    Request<"faceRecognitionServer.setSearchImageInfo", SearchImageInfoParam, None, Answer::Result>;

struct MatchTwoFaceImage
{
    uint32_t nOffset;
    uint32_t nLength;
    uint32_t nWidth;
    uint32_t nHeight;
    uint8_t byReserved[128];
};
void Fields(Io& io, MatchTwoFaceImage& image);

struct MatchTwoFaceParam
{
    uint32_t dwSize = sizeof(MatchTwoFaceParam);
    MatchTwoFaceImage stuImages[2];
    void* pReserved;
    uint32_t dwReserved;
};
static_assert(sizeof(MatchTwoFaceParam) == 312);
void Fields(Io& io, MatchTwoFaceParam& param);

struct MatchTwoFaceResult
{
    uint32_t dwSize = sizeof(MatchTwoFaceResult);
    uint32_t nSimilarity;
};
void Fields(Io& io, MatchTwoFaceResult& result);
using CReqFaceRecognitionMatchTwoImage =
    Request<"faceRecognitionServer.matchTwoFace", MatchTwoFaceParam, MatchTwoFaceResult, Answer::Params>;

// ---- how far the searches are ----

struct FaceFindStateAttachParam
{
    uint32_t dwSize = sizeof(FaceFindStateAttachParam);
    std::vector<int32_t> tokens;
};
void Fields(Io& io, FaceFindStateAttachParam& param);

struct FaceFindStateItem
{
    uint32_t dwSize = sizeof(FaceFindStateItem);
    int32_t nToken;
    int32_t nProgress;
    int32_t nCurrentCount;
};
static_assert(sizeof(FaceFindStateItem) == 16);
void Fields(Io& io, FaceFindStateItem& state);
class CReqFaceFindState : public Attach<"faceRecognitionServer.attachFindState", "client.notifyFaceFindState",
                                        Member<"state", std::vector<FaceFindStateItem>>, FaceFindStateAttachParam,
                                        Proc::Session, ObjectAlways, PlainRefusal, MemoryError>
{
protected:
    int OnPacket(const char* buf, int len) override;  // a notification without states leaves GetResultState as it was
};

// ---- results of a search by pictures, as they come ----

struct HistoryFaceCandidate
{
    uint32_t nSimilarity;
    int32_t nChannel;
    struct
    {
        char szUID[32];
        Sex emSex;
        uint32_t nAge;
        PersonEmotion emEmotion;
        uint32_t nGlasses;
        GlassesType emGlassesType;
        uint32_t dwReserved;
        int32_t nEye;  // eye, mouth, mask and beard: one above the device's number, 0: not given
        int32_t nMouth;
        int32_t nMask;
        int32_t nBeard;
        int32_t nAttractive;  // -1: not given
        int32_t nImageNum;
        FaceImageInfo stuImages[48];
    } stuPerson;
    DateTime stuTime;
    FaceImageInfo stuSceneImage;
    char szChannelString[32];
    DateTime stuTimeRealUTC;
};
void Fields(Io& io, HistoryFaceCandidate& candidate);

struct HistoryHumanCandidate
{
    uint32_t nSimilarity;
    int32_t nChannel;
    HumanInfo stuHuman;
    DateTime stuTime;
    FaceImageInfo stuSceneImage;
    DateTime stuTimeRealUTC;
    int32_t bTimeRealUTC;
};
void Fields(Io& io, HistoryHumanCandidate& candidate);

struct HistoryVehicleCandidate
{
    uint32_t nSimilarity;
    int32_t nChannel;
    VehicleInfo stuVehicle;
    DateTime stuTime;
    FaceImageInfo stuSceneImage;
};
void Fields(Io& io, HistoryVehicleCandidate& candidate);

template <class Candidate>
struct HistoryDetail  // what was found for one picture
{
    uint32_t nSmallID;
    uint32_t nPictureID;
    int32_t nCandidateNum;
    Candidate stuCandidates[50];
};
template <class Candidate>
void Fields(Io& io, HistoryDetail<Candidate>& detail)
{
    io("SmallID", detail.nSmallID)("PictureID", detail.nPictureID);
    io("Candidates", List{detail.nCandidateNum, detail.stuCandidates});
}

template <class Candidate>
struct HistoryResult
{
    uint32_t nToken;
    uint32_t nProgress;
    uint32_t nCurrentCount;
    int32_t nDetailNum;
    HistoryDetail<Candidate> stuDetails[32];
};
template <class Candidate>
void Fields(Io& io, HistoryResult<Candidate>& result)
{
    io("Token", result.nToken)("Progress", result.nProgress)("CurrentCount", result.nCurrentCount);
    io("Detail", List{result.nDetailNum, result.stuDetails});
}
using FaceHistoryResult = HistoryResult<HistoryFaceCandidate>;
using HumanHistoryResult = HistoryResult<HistoryHumanCandidate>;
using VehicleHistoryResult = HistoryResult<HistoryVehicleCandidate>;

struct FindResultHistoryParam
{
    uint32_t dwSize = sizeof(FindResultHistoryParam);
    uint32_t nToken;
    uint8_t byReserved[16];
};
static_assert(sizeof(FindResultHistoryParam) == 24);
void Fields(Io& io, FindResultHistoryParam& param);

struct FindResultHistoryDetachParam
{
    uint32_t nSID;
    uint32_t nToken;
};
void Fields(Io& io, FindResultHistoryDetachParam& param);

// The record has many megabytes, so it is made once, and begins anew with each notification.
template <class Result, class Base>
class WithHistory : public Base
{
public:
    WithHistory()
    {
        WithinAllowance([&] { m_result.Make(); });
    }
    const Result* GetResult() const { return m_result.get(); }  // null: there was no memory for it so far

protected:
    bool ReadNotice(const Value& params) override
    {
        return ParseRecord(params, m_result ? m_result.get() : m_result.Make());
    }

private:
    Owned<Result> m_result;
};

template <class Result>
class HistoryResultReader : public WithHistory<Result, Notification<"client.notifyFindHistoryResult", None>>
{
public:
    bool Parse(const std::string& text) { return this->Deserialize(text.c_str(), int(text.size())) == 0; }
};
using HumanHistoryResultReader = HistoryResultReader<HumanHistoryResult>;
using VehicleHistoryResultReader = HistoryResultReader<VehicleHistoryResult>;

using CReqResultOfHistoryByPicAttach =
    WithHistory<FaceHistoryResult,
                Attach<"faceRecognitionServer.attachFindResultHistory", "client.notifyFindHistoryResult", None,
                       FindResultHistoryParam, Proc::None, TakesSid>>;
// The notifications of these two go to the readers above.
using CReqResultOfHumanHistoryByPicAttach = Attach<"faceRecognitionServer.attachFindResultHistory", "", None,
                                                   FindResultHistoryParam, Proc::None, AnyAnswer, SidOfRefusal>;
using CReqResultOfVehicleHistoryByPicAttach = CReqResultOfHumanHistoryByPicAttach;
using CReqResultOfHistoryByPicDetach =
    Request<"faceRecognitionServer.detachFindResultHistory", FindResultHistoryDetachParam>;
using CReqResultOfHumanHistoryByPicDetach = CReqResultOfHistoryByPicDetach;
using CReqResultOfVehicleHistoryByPicDetach = CReqResultOfHistoryByPicDetach;

struct FaceFindExtraRecord  // for callers; no request reads it
{
    uint32_t dwSize = sizeof(FaceFindExtraRecord);
    uint32_t nValue;
    uint64_t nWideValue;
    uint32_t nLastValue;
};

// ---- between versions of a record ----

void CopyFaceFindCondition(const FaceFindCondition* from, FaceFindCondition* to);
void CopyFaceFindOptions(const FaceFindOptions* from, FaceFindOptions* to);
inline constexpr auto CopyFaceFindFilterParam = &CopyFaceFindCondition;
inline constexpr auto CopyFaceFindOptionParam = &CopyFaceFindOptions;
void CopyStartFaceFindParam(const StartFaceFindParam* from, StartFaceFindParam* to);
void CopyMultiFindFaceParam(const StartMultiFaceFindParam* from, StartMultiFaceFindParam* to);
void CopyStartMultiPersonFindParam(const StartMultiPersonFindParam* from, StartMultiPersonFindParam* to);
void CopyFaceDbFindResult(const FaceDbFindResult* from, FaceDbFindResult* to);
void CopyFaceDbDoFindOutput(const FaceDbDoFindOutput* from, FaceDbDoFindOutput* to);
void CopySearchImageInfoParam(const SearchImageInfoParam* from, SearchImageInfoParam* to);
void CopyMatchTwoFaceParam(const MatchTwoFaceParam* from, MatchTwoFaceParam* to);
void CopyMatchTwoFaceResult(const MatchTwoFaceResult* from, MatchTwoFaceResult* to);
void CopyFaceFindStateAttachParam(const FaceFindStateAttachParam* from, FaceFindStateAttachParam* to);
void CopyFaceFindExtraRecord(const FaceFindExtraRecord* from, FaceFindExtraRecord* to);

}  // namespace kt::face
