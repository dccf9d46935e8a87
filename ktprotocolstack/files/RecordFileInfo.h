// Found media files as recordings: with a type of recording, and limited to the time that was asked for.
#pragma once

#include <cstddef>
#include <cstdint>
#include <list>

#include "api/QorlixTypes.h"
#include "ktprotocolstack/files/MediaFileInfo.h"

namespace kt::files {

// Some devices send pages of these records in this binary form.
struct RecordFileInfo
{
    uint32_t nChannel;
    char szFileName[124];
    uint32_t nFrameNum;
    int32_t nSize;  // KiB
    QX_NetTime startTime;
    QX_NetTime endTime;
    uint32_t nDriveNo;
    uint32_t nStartCluster;
    uint8_t nRecordFileType;  // see GetRecordFileType
    uint8_t byMarked;
    uint8_t byPartition;
    uint8_t byStream;  // 0: main, 1 to 3: extra streams, 255: unknown
};
static_assert(sizeof(RecordFileInfo) == 196 && offsetof(RecordFileInfo, startTime) == 136);
static_assert(offsetof(RecordFileInfo, endTime) == 160 && offsetof(RecordFileInfo, nRecordFileType) == 192);

struct RecordFileInfoEx
{
    RecordFileInfo stuInfo;  // has only the beginning of a long path
    char szFilePath[260];
    uint32_t nReserved;         // FillRecordFileInfo does not change it
    uint32_t nEventCodes[256];  // analysis rule types
    int nEventNum;
    uint32_t nFlags[128];
    int nFlagNum;
    uint32_t bRealUTC;  // which times are set: these, or startTime and endTime
    QX_NetTime stuStartTimeRealUTC;
    QX_NetTime stuEndTimeRealUTC;
};

constexpr int NET_RECORD_TYPE_ALL = 0;

// False: the file lies outside the time asked for, has no valid time, or is of another type than
// nDownLoadRecordType - 1. clip cuts its times to the time asked for.
bool FillRecordFileInfo(const MediaFileInfo& file, RecordFileInfoEx& out, const QX_NetTime& queryStart,
                        const QX_NetTime& queryEnd, bool clip, int nDownLoadRecordType);

// 0: no event, 1: external alarm, 2: motion, 3: card, 4: picture, 5: another event, 19: point of sale.
int GetRecordFileType(const MediaFileInfo& file);
bool IsMarkedRecordFile(const MediaFileInfo& file);

void SortRecordFilesByStartTime(std::list<RecordFileInfo*>& files);
void SortRecordFilesExByRealStartTime(std::list<RecordFileInfoEx*>& files);

}  // namespace kt::files
