// Found recordings, and the plans by which a device archives those of its channels. The catalogue has no requests for
// them: they are parameters and answers for those of an application.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::records {

struct ArchivePlan
{
    uint32_t dwSize = sizeof(ArchivePlan);
    char szChannelID[64];
    char szChannelName[64];
    QX_TimeSection stuTimeSections[8][24];  // of the weekdays and of holidays
    RecordedStream emVideoStream;           // 0 is sent as "Main"
};
void Fields(Io& io, ArchivePlan& plan);
inline constexpr auto PackArchivePlan = &PackRecord<ArchivePlan>;

struct ArchivePlanCaps
{
    uint32_t dwSize = sizeof(ArchivePlanCaps);
    uint32_t nMaxPlanNum;
    uint32_t nInUsePlanNum;
    uint32_t nRemovedPlanNum;
};
void Fields(Io& io, ArchivePlanCaps& caps);
inline constexpr auto ParseArchivePlanCaps = &ParseRecord<ArchivePlanCaps>;

struct ArchivePlanInfo
{
    char szChannelID[64];
    char szChannelName[64];
    QX_TimeSection stuTimeSections[8][24];
    char szRealRtspURL[256];
    RecordedStream emVideoStream;
    uint32_t nStatus;  // 0xFFFFFFFF: not given
    DateTime stuLastArchivedTime;
    DateTime stuLastModifiedTime;
    uint8_t byReserved[1024];
};
void Fields(Io& io, ArchivePlanInfo& info);

struct ArchiveChannelIdList
{
    uint32_t dwSize = sizeof(ArchiveChannelIdList);
    int32_t nChannelCount;
    char szChannelIDs[64][1024];
};
void Fields(Io& io, ArchiveChannelIdList& record);
inline constexpr auto PackArchiveChannelIds = &PackRecord<ArchiveChannelIdList>;

struct ArchivePlanQuery
{
    uint32_t dwSize = sizeof(ArchivePlanQuery);
    uint32_t nQueryType;
};
void Fields(Io& io, ArchivePlanQuery& record);
inline constexpr auto PackArchiveQueryType = &PackRecord<ArchivePlanQuery>;

struct ArchivePlanInfoList
{
    uint32_t dwSize = sizeof(ArchivePlanInfoList);
    std::vector<ArchivePlanInfo> infos;
};
void Fields(Io& io, ArchivePlanInfoList& record);
inline constexpr auto ParseArchivePlanInfos = &ParseRecord<ArchivePlanInfoList>;

inline constexpr const char* kRecordFileTypes[] = {"zov", "jpg"};
using RecordFileType = Named<kRecordFileTypes, 0, ElseFirst>;

struct RecordFileInfo  // what identifies a recording
{
    uint32_t dwSize = sizeof(RecordFileInfo);
    int32_t nChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
    StreamKind emVideoStream;
    int32_t nFlagCount;
    MediaFileFlag emFlags[128];
    RecordFileType emFileType;
    char szRecordAlias[256];
};
void Fields(Io& io, RecordFileInfo& file);
inline constexpr auto PackRecordFileInfo = &PackRecord<RecordFileInfo>;

struct RecordAliasParam
{
    uint32_t dwSize = sizeof(RecordAliasParam);
    char szRecordAlias[256];
    uint32_t nMaxCount;
};
void Fields(Io& io, RecordAliasParam& param);
inline constexpr auto PackRecordAlias = &PackRecord<RecordAliasParam>;

inline constexpr const char* kFoundFileTypes[] = {"", "zov", "jpg"};
using FoundFileType = Named<kFoundFileTypes>;

using FoundFileFlag = Named<MediaFileFlag::kNames, -1>;

struct RecordInfoItem
{
    int32_t nChannel;
    MediaFileStreamName emVideoStream;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nFlagCount;
    FoundFileFlag emFlags[128];  // -1: unknown
    uint32_t nDisk;
    uint32_t nCluster;
    FoundFileType emFileType;
    int32_t nPartition;
    uint32_t nLength;
    uint32_t nCutLength;
    char szFilePath[260];
    uint8_t byReserved[1024];
};
void Fields(Io& io, RecordInfoItem& item);

struct RecordInfoList
{
    uint32_t dwSize = sizeof(RecordInfoList);
    std::vector<RecordInfoItem> infos;
};
void Fields(Io& io, RecordInfoList& list);
inline constexpr auto ParseRecordInfoList = &ParseRecord<RecordInfoList>;

}  // namespace kt::records
