#include "ktprotocolstack/servers/WorkSuitCompareServer.h"

namespace kt::servers {

void Fields(Io& io, WorkSuitCompareGroupInfo& r)
{
    io("GroupID", r.szGroupID)("GroupName", r.szGroupName)("GroupDetail", r.szGroupDetail);
    io("CutoutPolicy", Range{r.nCutoutPolicy, 0, 1, -1})("GroupType", r.emGroupType);
    io("GroupSize", r.nGroupSize);
    io("Channels",
       Each(r.nChannelNum, r.stuChannels, [](Io& at, WorkSuitChannel& channel) { Convert(at, channel.nChannel); }));
    int32_t thresholds = r.nChannelNum;
    io("Similarity",
       Each(thresholds, r.stuChannels, [](Io& at, WorkSuitChannel& channel) { Convert(at, channel.nSimilarity); }));
}

// What the application sets of a group.
static void Settings(Io& group, WorkSuitCompareGroupInfo& r)
{
    group("GroupName", r.szGroupName)("GroupDetail", r.szGroupDetail).IfSet("Similarity", r.nSimilarity);
    group.IfSet("GroupType", r.emGroupType);
}

void Fields(Io& io, CreateWorkSuitCompareGroupParam& r)
{
    Io group = io.At("Group");
    Settings(group, r.stuGroup);
    group("CutoutPolicy", Default{r.stuGroup.nCutoutPolicy, -1});
}

void Fields(Io& io, ModifyWorkSuitCompareGroupParam& r)
{
    Io group = io.At("Group");
    Settings(group, r.stuGroup);
    group("GroupID", r.stuGroup.szGroupID);
}

bool Fields(Io& io, FindWorkSuitCompareGroupResult& r)
{
    if (io.reads && !io.In()["GroupList"].isArray()) return false;
    io("GroupList", List{r.nRetGroups, r.pstuGroups, r.nMaxGroups, NegativeIsNone | CountsNull});
    return true;
}

void Fields(Io& io, WorkSuitGroupThreshold& r)
{
    io("GroupID", r.szGroupID).IfSet("Similary", r.nSimilarity);
}

void Fields(Io& io, SetWorkSuitCompareGroupToChannelParam& r)
{
    io("Channel", r.nChannel)("GroupList", List{r.nGroupNum, r.stuGroups, ArrayWhenEmpty});
}

void Fields(Io& io, WorkSuitItem& r)
{
    io("GroupID", r.szGroupID)("GroupName", r.szGroupName)("SourceFileName", r.szSourceFileName);
    io("SourceUID", r.szSourceUID)
        .At("Image")("FilePath", r.szFilePath)("Offset", r.nOffset)("Length", r.nLength)("Width", r.nWidth)("Height",
                                                                                                            r.nHeight);
}

void Fields(Io& io, MultiAppendWorkSuitParam& r)
{
    io("WorkSuit", r.stuItems).At("Info")("Token", r.nToken)("State", r.bState);
}

void Fields(Io& io, MultiAppendWorkSuitResult& r)
{
    if (io.Has("ErrCode", arrayValue)) io("ErrCode", ListOf<Range>(r.nErrCodeNum, r.nErrCodes, 0, 5, -1));
}

bool Fields(Io& io, DeleteWorkSuitBySourceUIDParam& r)
{
    return io("GroupID", r.szGroupID).Targets("SourceUID", List{r.nSourceUIDNum, r.szSourceUIDs});
}

void Fields(Io& io, DeleteWorkSuitBySourceUIDResult& r)
{
    if (io.Has("ErrCode", arrayValue)) io("ErrCode", ListOf<Range>(r.nErrCodeNum, r.nErrCodes, 0, 2, -1));
}

void Fields(Io& io, CreateWorkSuitCompareGroupResult& r)
{
    io("GroupID", r.szGroupID);
}

void Fields(Io& io, WorkSuitCompareGroupIdParam& r)
{
    io("GroupID", r.szGroupID);
}

bool Fields(Io& io, DeleteWorkSuitCompareGroupParam& r)
{
    return io.Targets("GroupID", r.szGroupID);
}

void Fields(Io& io, WorkSuitAppendTokenResult& r)
{
    io("Token", r.nToken);
}

}  // namespace kt::servers
