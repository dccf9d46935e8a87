// Found recordings, and the plans by which a device archives those of its channels. The catalogue has no requests for
// them: they are parameters and answers for those of an application.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::records {

struct ArchivePlan
{
    char szChannelID[64];
    char szChannelName[64];
    QX_TimeSection stuTimeSections[8][24];  // of the weekdays and of holidays
    int32_t emVideoStream;                  // 1 "Main", 2 "Extra1", 3 "Extra2"
};
void Fields(Io& io, ArchivePlan& plan);

struct ArchivePlanCaps
{
    uint32_t nMaxPlanNum;
    uint32_t nInUsePlanNum;
    uint32_t nRemovedPlanNum;
};
void Fields(Io& io, ArchivePlanCaps& caps);

struct ArchivePlanInfo
{
    ArchivePlan stuPlan;
    char szRealRtspURL[256];
    uint32_t nStatus;  // 0xFFFFFFFF: not told
    DateTime stuLastArchivedTime;
    DateTime stuLastModifiedTime;
};
void Fields(Io& io, ArchivePlanInfo& info);

using ArchiveChannelIdList = Member<"ChannelIDs", std::vector<std::string>>;
using ArchivePlanQuery = Member<"QueryType", uint32_t>;
using ArchivePlanInfoList = Member<"Infos", std::vector<ArchivePlanInfo>>;

struct RecordFileInfo  // a recording to be told from others
{
    int32_t nChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
    StreamKind emVideoStream;
    int32_t nFlagCount;
    MediaFileFlag emFlags[128];
    BOOL bPicture;
    char szRecordAlias[256];
};
void Fields(Io& io, RecordFileInfo& file);

struct RecordAliasParam
{
    char szRecordAlias[256];
    uint32_t nMaxCount;
};
void Fields(Io& io, RecordAliasParam& param);

inline constexpr const char* kFoundFileTypes[] = {"", "zov", "jpg"};
using FoundFileType = Named<kFoundFileTypes>;

struct RecordInfoItem
{
    int32_t nChannel;
    MediaFileStreamName emVideoStream;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nFlagCount;
    int32_t emFlags[128];  // -1: unknown
    uint32_t nDisk;
    uint32_t nCluster;
    FoundFileType emFileType;
    int32_t nPartition;
    uint32_t nLength;
    uint32_t nCutLength;
    char szFilePath[260];
};
void Fields(Io& io, RecordInfoItem& item);

struct RecordInfoList
{
    std::vector<RecordInfoItem> infos;
};
void Fields(Io& io, RecordInfoList& list);

}  // namespace kt::records
