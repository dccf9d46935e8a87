// Face databases on a channel: their groups and persons, searches among these, and what a group is used for.
#pragma once

#include "ktprotocolstack/base/Person.h"

namespace kt::traffic {

struct RemoteFaceGroupIdParam
{
    uint32_t dwSize = sizeof(RemoteFaceGroupIdParam);
    uint32_t channel;
    char groupID[64];
};
static_assert(sizeof(RemoteFaceGroupIdParam) == 72);
void Fields(Io& io, RemoteFaceGroupIdParam& r);

struct RemoteFaceGroupDeleteParam : RemoteFaceGroupIdParam
{
};
bool Fields(Io& io, RemoteFaceGroupDeleteParam& r);  // false without an id

struct RemoteFaceChannelParam
{
    uint32_t dwSize = sizeof(RemoteFaceChannelParam);
    int32_t channel;
};
void Fields(Io& io, RemoteFaceChannelParam& r);

// ---- groups ----

inline constexpr const char* kRemoteFaceGroupTypes[] = {"", "HistoryDB", "BlackListDB", "AlarmDB"};
using RemoteFaceGroupType = Named<kRemoteFaceGroupTypes>;

struct RemoteFaceGroupCreateParam
{
    uint32_t dwSize = sizeof(RemoteFaceGroupCreateParam);
    uint32_t channel;
    char groupName[128];
    char groupDetail[256];
    RemoteFaceGroupType groupType;
    uint8_t byReserved[4];
};
static_assert(sizeof(RemoteFaceGroupCreateParam) == 400);
void Fields(Io& io, RemoteFaceGroupCreateParam& r);

struct RemoteFaceGroupCreateResult
{
    uint32_t dwSize = sizeof(RemoteFaceGroupCreateResult);
    uint32_t reserved;
    char groupID[64];
};
static_assert(sizeof(RemoteFaceGroupCreateResult) == 72);
void Fields(Io& io, RemoteFaceGroupCreateResult& r);

struct RemoteFaceGroupInfo
{
    RemoteFaceGroupType groupType;
    int32_t groupSize;
    char groupName[128];
    char groupDetail[256];
    char groupID[64];
    int32_t channelCount;
    int32_t similarityCount;
    int32_t channels[1024];
    uint32_t similarities[1024];
    QX_WeekSchedule timeSection;
    uint32_t featureStates[4];
    uint8_t byReserved[1020];
};
void Fields(Io& io, RemoteFaceGroupInfo& r);

struct RemoteFaceGroupListInfo
{
    uint32_t dwSize = sizeof(RemoteFaceGroupListInfo);
    int32_t count;
    std::vector<RemoteFaceGroupInfo> groups;
};
void Fields(Io& io, RemoteFaceGroupListInfo& r);

// The group keeps its type, its similarity and its schedule where there is only 0 for them here. For a group that is
// never to be used, send a schedule whose sections have times and are not enabled.
struct RemoteFaceGroupModifyParam
{
    uint32_t dwSize = sizeof(RemoteFaceGroupModifyParam);
    uint32_t channel;
    RemoteFaceGroupType groupType;
    uint32_t similarity;
    char groupName[128];
    char groupDetail[256];
    char groupID[64];
    uint8_t byReserved[64];
    QX_WeekSchedule timeSection;
    BOOL keepSimilarity;   // not sent, whatever `similarity` says
    BOOL keepTimeSection;  // the same for `timeSection`
};
static_assert(sizeof(RemoteFaceGroupModifyParam) == 1884);
void Fields(Io& io, RemoteFaceGroupModifyParam& r);

// All groups of the channel: without any it compares with none.
struct RemoteFaceGroupSimilarityParam
{
    uint32_t dwSize = sizeof(RemoteFaceGroupSimilarityParam);
    int32_t channel;
    uint32_t groupIdCount;
    uint32_t similarityCount;
    char groupIds[128][64];
    int8_t similarities[128];
};
static_assert(sizeof(RemoteFaceGroupSimilarityParam) == 8336);
void Fields(Io& io, RemoteFaceGroupSimilarityParam& r);

struct RemoteFaceGroupSimilarityInfo
{
    uint32_t dwSize = sizeof(RemoteFaceGroupSimilarityInfo);
    int32_t count;
    char groupIds[128][64];
    int32_t similarities[128];
};
static_assert(sizeof(RemoteFaceGroupSimilarityInfo) == 8712);
void Fields(Io& io, RemoteFaceGroupSimilarityInfo& r);

struct RemoteFaceDispositionIdParam
{
    uint32_t dwSize = sizeof(RemoteFaceDispositionIdParam);
    int32_t channel;
    char groupID[64];
};
bool Fields(Io& io, RemoteFaceDispositionIdParam& r);  // false without an id

struct RemoteFaceDispositionParam
{
    uint32_t dwSize = sizeof(RemoteFaceDispositionParam);
    int32_t channel;
    char groupID[64];
    int32_t similary;
};
static_assert(sizeof(RemoteFaceDispositionParam) == 76);
void Fields(Io& io, RemoteFaceDispositionParam& r);

using CReqRemoteFaceRecognitionCreateGroup = Request<"RemoteFaceRecognition.createGroup", RemoteFaceGroupCreateParam,
                                                     RemoteFaceGroupCreateResult, Answer::Params>;
using CReqRemoteFaceRecognitionFindGroup =
    Request<"RemoteFaceRecognition.findGroup", RemoteFaceGroupIdParam, RemoteFaceGroupListInfo, Answer::Params>;
using CReqRemoteFaceRecognitionModifyGroup =
    Request<"RemoteFaceRecognition.modifyGroup", RemoteFaceGroupModifyParam, None, Answer::Result>;
using CReqRemoteFaceRecognitionDeleteGroup =
    Request<"RemoteFaceRecognition.deleteGroup", RemoteFaceGroupDeleteParam, None, Answer::Result>;
using CReqRemoteFaceRecognitionSetGroup =
    Request<"RemoteFaceRecognition.setGroup", RemoteFaceGroupSimilarityParam, None, Answer::Result>;
using CReqRemoteFaceRecognitionGetGroup =
    Request<"RemoteFaceRecognition.getGroup", RemoteFaceChannelParam, RemoteFaceGroupSimilarityInfo>;
using CReqRemoteFaceRecognitionPutDisposition =
    Request<"RemoteFaceRecognition.putDisposition", RemoteFaceDispositionParam, None, Answer::Result>;
using CReqRemoteFaceRecognitionDelDisposition =
    Request<"RemoteFaceRecognition.deleteDisposition", RemoteFaceDispositionIdParam, None, Answer::Result>;

// ---- persons ----

struct RemoteFaceMultiAppendParam
{
    uint32_t dwSize = sizeof(RemoteFaceMultiAppendParam);
    int32_t personCount;
    PersonInfoEx* persons;  // allocated by the caller
    uint64_t qwReserved;
    int32_t personTypeFlags;  // for RenameThirdType
    uint32_t channel;
};
void Fields(Io& io, RemoteFaceMultiAppendParam& r);  // only written

struct RemoteFaceMultiAppendResult
{
    uint32_t dwSize = sizeof(RemoteFaceMultiAppendResult);
    int32_t tokenCount;
    std::vector<uint32_t> tokens;  // one for each person
};
void Fields(Io& io, RemoteFaceMultiAppendResult& r);

struct RemoteFaceModifyPersonParam
{
    uint32_t dwSize = sizeof(RemoteFaceModifyPersonParam);
    int32_t channel;
    PersonInfoEx person;
    int32_t personTypeFlags;  // for RenameThirdType
    uint8_t byReserved[12];
};
void Fields(Io& io, RemoteFaceModifyPersonParam& r);  // only written

struct RemoteFaceDeletePersonParam
{
    uint32_t dwSize = sizeof(RemoteFaceDeletePersonParam);
    int32_t channel;
    char uid[32];
    char groupID[64];
};
static_assert(sizeof(RemoteFaceDeletePersonParam) == 104);
bool Fields(Io& io, RemoteFaceDeletePersonParam& r);  // false without a uid

// How far the device is with the persons of MultiAppendAsync.
struct RemoteFaceAppendStateInfo
{
    int32_t tokenCount;
    int32_t reportCount;
    uint32_t tokens[1024];
    uint32_t reports[1024];
    char uids[1024][32];
    int32_t uidCount;
    int32_t uuidCount;
    char uuids[1024][64];
    uint32_t channels[1024];
    int32_t channelCount;
    uint8_t byReserved[508];
};
void Fields(Io& io, RemoteFaceAppendStateInfo& r);

using CReqRemoteFaceRecognitionMultiAppendAsync =
    Request<"RemoteFaceRecognition.multiAppendAsync", RemoteFaceMultiAppendParam, RemoteFaceMultiAppendResult,
            Answer::Params>;
using CReqRemoteFaceRecognitionModifyPerson =
    Request<"RemoteFaceRecognition.modifyPerson", RemoteFaceModifyPersonParam, None, Answer::Result>;
using CReqRemoteFaceRecognitionDeletePerson =
    Request<"RemoteFaceRecognition.deletePerson", RemoteFaceDeletePersonParam, None, Answer::Result>;
using CRemoteFaceRecognitionAppendStateAttach =
    Attach<"RemoteFaceRecognition.attachAppendState", "client.notifyRemoteFaceAppendState", RemoteFaceAppendStateInfo,
           None, From<"state">>;
using CRemoteFaceRecognitionAppendStateDetach =
    Request<"RemoteFaceRecognition.detachAppendState", Member<"proc", uint32_t>>;  // that of the subscription: its id

// ---- searches ----

inline constexpr const char* kRemoteFaceOrderTypes[] = {"", "AscByLastAppearTime", "AscByStorageTime"};
using RemoteFaceOrderType = Named<kRemoteFaceOrderTypes>;

using RemoteFaceSex = Sex;
using RemoteFaceCertificateType = IdentityDocument;

struct RemoteFaceRegFindCondition  // what is 0 or empty is not asked for
{
    uint32_t dwSize = sizeof(RemoteFaceRegFindCondition);
    int32_t channel;
    uint32_t rangeCount;
    uint32_t groupIdCount;
    RemoteFaceGroupType ranges[8];  // types of groups
    char groupIds[128][64];
    DateTime birthdayRange[2];
    DateTime startTime;
    DateTime endTime;
    uint32_t uidCount;
    uint32_t uuidCount;
    char uids[64][32];
    char uuids[64][64];
    RemoteFaceOrderType orderType;
    uint8_t byReserved1[512];
    RemoteFaceSex sex;
    RemoteFaceCertificateType certificateType;
    char name[64];
    char id[32];
    char province[64];
    char city[64];
    int32_t featureState;
    uint8_t byReserved2[508];
};
void Fields(Io& io, RemoteFaceRegFindCondition& r);

struct RemoteFaceFindInfo
{
    uint32_t token;
    int32_t totalCount;
};
void Fields(Io& io, RemoteFaceFindInfo& r);

struct RemoteFaceDoFindParam
{
    uint32_t dwSize = sizeof(RemoteFaceDoFindParam);
    int32_t channel;
    uint32_t token;
    uint32_t beginNumber;
    int32_t count;
    int32_t needData;
};
void Fields(Io& io, RemoteFaceDoFindParam& r);

struct RemoteFaceCandidate
{
    static constexpr auto Callers() { return std::tuple{&RemoteFaceCandidate::person}; }

    PersonInfoEx person;
    RemoteFaceGroupType range;  // type of the group
    uint8_t byReserved[2044];
};
void Fields(Io& io, RemoteFaceCandidate& r);

struct RemoteFaceDoFindResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(RemoteFaceDoFindResult);
    int32_t found;   // all that match
    int32_t wanted;  // the request's count: no more are read
    int32_t candidateCount;
    // Allocated by the caller, with room for `wanted`. Buffers that the caller has put into their persons are filled
    // too. The array can be used again for the next page: it is reset, and the paths of its pictures are released.
    RemoteFaceCandidate* candidates;
};
static_assert(sizeof(RemoteFaceDoFindResult) == 24);
void Fields(Io& io, RemoteFaceDoFindResult& r);

struct RemoteFaceStopFindParam
{
    int32_t channel;
    uint32_t token;
};
void Fields(Io& io, RemoteFaceStopFindParam& r);

using CReqRemoteFaceRecognitionStartFindRegInfo =
    Request<"RemoteFaceRecognition.startFindRegInfo", RemoteFaceRegFindCondition, RemoteFaceFindInfo, Answer::Params>;
class CReqRemoteFaceRecognitionDoFind
    : public Request<"RemoteFaceRecognition.doFind", RemoteFaceDoFindParam, RemoteFaceDoFindResult, Answer::Params>
{
protected:
    bool ParseResult(const Value& answer) override
    {
        out.wanted = in.count;
        return Request::ParseResult(answer);
    }
};
using CReqRemoteFaceRecognitionStopFind =
    Request<"RemoteFaceRecognition.stopFind", RemoteFaceStopFindParam, None, Answer::Result>;

// ---- files and capabilities ----

struct RemoteFacePieceParam
{
    uint32_t dwSize = sizeof(RemoteFacePieceParam);
    int32_t channel;
    char fileName[260];
    uint32_t offset;
    uint32_t needLength;
    uint8_t byReserved[4];
};
static_assert(sizeof(RemoteFacePieceParam) == 280);
void Fields(Io& io, RemoteFacePieceParam& r);

struct RemoteFacePieceInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(RemoteFacePieceInfo);
    uint32_t fileLength;
    void* buffer;  // allocated by the caller; the request changes neither this nor bufferLength
    uint32_t bufferLength;
    uint32_t packetLength;
};
void Fields(Io& io, RemoteFacePieceInfo& r);

struct RemoteFaceCapsParam : RemoteFaceChannelParam  // travels unsigned
{
};
void Fields(Io& io, RemoteFaceCapsParam& r);

struct RemoteFaceCapsInfo
{
    uint32_t dwSize = sizeof(RemoteFaceCapsInfo);
    BOOL multiFind;
    uint32_t maxFaceType;
    int32_t function;    // 0 or 1, -1: another
    int32_t reAbstract;  // the same
    uint32_t detectMethod;
    BOOL faceBoxColorSupport;
    Color faceBoxDefaultColor;
    uint8_t byReserved[1024];
    BOOL asynPush;
    BOOL modifyPersonByToken;
    uint32_t maxGroupNum;
    uint32_t maxPersonNum;
    uint32_t multiAppendPicLength;
    int32_t searchObjectTypeMaskState;  // 0: not given, 1: no mask, 2: searchObjectTypeMask
    uint32_t searchObjectTypeMask;
    uint32_t singlePicMaxLength;
    BOOL personWithMultiFace;
};
static_assert(sizeof(RemoteFaceCapsInfo) == 1104);
void Fields(Io& io, RemoteFaceCapsInfo& r);

using CReqRemoteFaceRecognitionDownloadPiece =
    Request<"RemoteFaceRecognition.downloadPiece", RemoteFacePieceParam, RemoteFacePieceInfo, Answer::Params>;
using CReqRemoteFaceRecognitionGetCaps =
    Request<"RemoteFaceRecognition.getCaps", RemoteFaceCapsParam, RemoteFaceCapsInfo, Answer::Params>;

}  // namespace kt::traffic
