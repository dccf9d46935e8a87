#include "ktprotocolstack/traffic/RemoteFaceRecognition.h"

#include "ktprotocolstack/base/Counted.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::traffic {
namespace {

struct OptionalTime  // empty when not given
{
    DateTime& time;
};
void Convert(Io& at, const OptionalTime& optional)
{
    if (at.reads || optional.time != DateTime{})
        kt::Convert(at, optional.time);
    else
        at.Out() = "";
}

}  // namespace

void Fields(Io& io, RemoteFaceGroupIdParam& r)
{
    io("channel", r.channel)("groupID", r.groupID);
}

bool Fields(Io& io, RemoteFaceGroupDeleteParam& r)
{
    return io("channel", r.channel).Targets("groupID", r.groupID);
}

void Fields(Io& io, RemoteFaceGroupCreateParam& r)
{
    io("channel", r.channel);
    io.At("group")("GroupType", r.groupType)("GroupDetail", r.groupDetail)("GroupName", r.groupName);
}

void Fields(Io& io, RemoteFaceGroupCreateResult& r)
{
    io("groupID", r.groupID);
}

void Fields(Io& io, RemoteFaceGroupInfo& r)
{
    io("groupSize", r.groupSize)("groupID", r.groupID)("groupName", r.groupName)("groupDetail", r.groupDetail);
    io("groupType", r.groupType)("channels", List{r.channelCount, r.channels});
    io("similarity", List{r.similarityCount, r.similarities})("FeatureState", r.featureStates);
    io("TimeSection", r.timeSection);
}

void Fields(Io& io, RemoteFaceGroupListInfo& r)
{
    io("GroupList", Counted{r.count, r.groups});
}

void Fields(Io& io, RemoteFaceGroupModifyParam& r)
{
    Io group = io("channel", r.channel).At("group");
    group.IfSet("GroupType", r.groupType)("GroupID", r.groupID)("GroupName", r.groupName);
    group("GroupDetail", r.groupDetail);
    if (!r.keepSimilarity) group.IfSet("Similarity", r.similarity);
    if (!r.keepTimeSection) group.IfSet("TimeSection", r.timeSection);
}

void Fields(Io& io, RemoteFaceGroupSimilarityParam& r)
{
    io("channel", r.channel)("groupID", List{r.groupIdCount, r.groupIds, ArrayWhenEmpty});
    io("similary", List{r.similarityCount, r.similarities, ArrayWhenEmpty});  // the device spells it so
}

void Fields(Io& io, RemoteFaceGroupSimilarityInfo& r)
{
    io("groupID", List{r.count, r.groupIds})("similary", r.similarities);
}

bool Fields(Io& io, RemoteFaceDispositionIdParam& r)
{
    return io("channel", r.channel).Targets("groupID", r.groupID);
}

void Fields(Io& io, RemoteFaceDispositionParam& r)
{
    io("channel", r.channel)("groupID", r.groupID)("similary", r.similary);
}

// ---- persons ----

void Fields(Io& io, RemoteFaceMultiAppendParam& r)
{
    io("channel", r.channel);
    if (io.reads) return;
    io("person", Room{r.persons, r.personCount});
    RenameThirdType(io.Out(), r.personTypeFlags);
}

void Fields(Io& io, RemoteFaceMultiAppendResult& r)
{
    io("token", Counted{r.tokenCount, r.tokens});
}

void Fields(Io& io, RemoteFaceModifyPersonParam& r)
{
    io("channel", r.channel);
    if (io.reads) return;
    io("person", r.person);
    RenameThirdType(io.Out(), r.personTypeFlags);
}

bool Fields(Io& io, RemoteFaceDeletePersonParam& r)
{
    return io("channel", r.channel).At("person")("GroupID", r.groupID).Targets("UID", r.uid);
}

void Fields(Io& io, RemoteFaceAppendStateInfo& r)
{
    io("Token", List{r.tokenCount, r.tokens})("Report", List{r.reportCount, r.reports});
    io("UID", List{r.uidCount, r.uids})("UUID", List{r.uuidCount, r.uuids});
    io("channel", List{r.channelCount, r.channels});
}

// ---- searches ----

static void PersonCondition(Io& person, RemoteFaceRegFindCondition& r)
{
    person.IfSet("Sex", r.sex).IfSet("CertificateType", r.certificateType).IfSet("Name", r.name).IfSet("ID", r.id);
    person.IfSet("Province", r.province).IfSet("City", r.city).IfSet("FeatureState", r.featureState);
}

static void Birthdays(Io& at, DateTime (&range)[2])
{
    Io first = at.Element(0), last = at.Element(1);
    Convert(first, OptionalTime{range[0]});
    Convert(last, OptionalTime{range[1]});
}

void Fields(Io& io, RemoteFaceRegFindCondition& r)
{
    io("channel", r.channel)("person", As<&PersonCondition>(r));
    Io condition = io.At("condition");
    condition("Range", List{r.rangeCount, r.ranges})("GroupID", List{r.groupIdCount, r.groupIds});
    condition.IfSet("StartTime", r.startTime).IfSet("EndTime", r.endTime);
    const bool born = r.birthdayRange[0] != DateTime{} || r.birthdayRange[1] != DateTime{};
    if (born || io.reads) condition("BirthdayRange", As<&Birthdays>(r.birthdayRange));
    condition("UIDs", List{r.uidCount, r.uids})("UUIDs", List{r.uuidCount, r.uuids});
    condition.IfSet("OrderType", r.orderType);
}

void Fields(Io& io, RemoteFaceFindInfo& r)
{
    io("token", r.token)("totalCount", r.totalCount);
}

void Fields(Io& io, RemoteFaceDoFindParam& r)
{
    Io condition = io("channel", r.channel).At("condition");
    condition("token", r.token)("beginNumber", r.beginNumber)("count", r.count)("NeedData", r.needData);
}

void Fields(Io& io, RemoteFaceCandidate& r)
{
    io("Range", r.range)("Person", r.person);
}

void Fields(Io& io, RemoteFaceDoFindResult& r)
{
    io("found", r.found)("candidates", List{r.candidateCount, r.candidates, r.wanted, 0});
}

void Fields(Io& io, RemoteFaceStopFindParam& r)
{
    io("channel", r.channel)("token", r.token);
}

// ---- files and capabilities ----

void Fields(Io& io, RemoteFacePieceParam& r)
{
    io("channel", r.channel)("fileName", r.fileName)("offset", r.offset)("needLength", r.needLength);
}

void Fields(Io& io, RemoteFacePieceInfo& r)
{
    io("fileLength", r.fileLength)("packetLength", r.packetLength);
}

void Fields(Io& io, RemoteFaceCapsParam& r)
{
    io("channel", Unsigned{r.channel});
}

void Fields(Io& io, RemoteFaceCapsInfo& r)
{
    io("multiFind", r.multiFind)("maxFaceType", r.maxFaceType)("function", Range{r.function, 0, 1, -1});
    io("reAbstract", Range{r.reAbstract, 0, 1, -1}).IfPresent("detectMethod", r.detectMethod);
    io.At("FaceBoxColor").IfPresent("Support", r.faceBoxColorSupport)("DefaultColor", r.faceBoxDefaultColor);
    io("AsynPush", r.asynPush)("ModifyPersonByToken", IsOne{r.modifyPersonByToken})("MaxGroupNum", r.maxGroupNum);
    io("MaxPersonNum", r.maxPersonNum)("MultiAppendPicLength", r.multiAppendPicLength);
    io("SinglePicMaxLength", r.singlePicMaxLength)("PersonWithMultiFace", r.personWithMultiFace);
    io.IfPresent("SearchObjectTypeMask", r.searchObjectTypeMask);
    if (io.reads) {
        const Value& mask = io.In()["SearchObjectTypeMask"];
        r.searchObjectTypeMaskState = mask.isNull() ? 0 : mask.asUInt() == 0 ? 1 : 2;
    }
}

void Fields(Io& io, RemoteFaceChannelParam& r)
{
    io("channel", r.channel);
}

}  // namespace kt::traffic
