#include "ktprotocolstack/files/RecordFileInfo.h"

#include <algorithm>
#include <iterator>

#include "Utils/Log.h"
#include "Utils/Text.h"
#include "Utils/Time.h"

namespace kt::files {
namespace {

using Qorlix::Utils::FormatNetTime;

constexpr int kPicture = 4;
constexpr int kFlagMarked = 2, kFlagCard = 14;

bool HasFlag(const MediaFileInfo& file, int flag)
{
    const auto* end = file.nFlags + std::max(file.nFlagNum, 0);
    return std::find(file.nFlags, end, flag) != end;
}

RecordFileInfo Describe(const MediaFileInfo& file)
{
    RecordFileInfo info{};
    info.nChannel = file.nChannel;
    Qorlix::Utils::CopyTextToBuffer(file.szFilePath, info.szFileName, sizeof info.szFileName);
    info.nFrameNum = file.nTotalFrame;
    info.nSize = static_cast<int32_t>((file.nLength64 ? file.nLength64 : file.nLength) / 1024);
    info.nDriveNo = file.nDisk;
    info.nStartCluster = file.nCluster;
    info.nRecordFileType = static_cast<uint8_t>(GetRecordFileType(file));
    info.byMarked = IsMarkedRecordFile(file);
    info.byPartition = file.byPartition;
    info.byStream = static_cast<uint8_t>(file.byVideoStream - 1);
    return info;
}

}  // namespace

int GetRecordFileType(const MediaFileInfo& file)
{
    if (file.byFileType == 1) return kPicture;
    if (file.nEventNum <= 0) return 0;
    if (HasFlag(file, kFlagCard)) return 3;
    for (int i = 0; i < file.nEventNum; ++i) {
        switch (file.nEventCodes[i]) {
            case 285:  // AlarmLocal
            case 370:  // AlarmIPC
                return 1;
            case 284:  // VideoMotion
                return 2;
            case 371:  // Pos
                return 19;
        }
    }
    return 5;
}

bool IsMarkedRecordFile(const MediaFileInfo& file)
{
    return HasFlag(file, kFlagMarked);
}

bool FillRecordFileInfo(const MediaFileInfo& file, RecordFileInfoEx& out, const QX_NetTime& queryStart,
                        const QX_NetTime& queryEnd, bool clip, int nDownLoadRecordType)
{
    if (file.bRealUTC > 1) return false;
    if (!file.bRealUTC) {
        if (file.stuStartTime > queryEnd || file.stuEndTime < queryStart) return false;
        if (file.stuStartTime > file.stuEndTime) {
            return LOG_FAIL(false, "Record file start time(%s) is less than end time(%s)",
                            FormatNetTime(file.stuStartTime).c_str(), FormatNetTime(file.stuEndTime).c_str());
        }
    }

    out.stuInfo = Describe(file);
    Qorlix::Utils::CopyTextToBuffer(file.szFilePath, out.szFilePath, sizeof out.szFilePath);
    const int type = out.stuInfo.nRecordFileType;
    if (nDownLoadRecordType != NET_RECORD_TYPE_ALL && type != nDownLoadRecordType - 1) {
        return LOG_FAIL(false,
                        "nDownLoadRecordType is not NET_RECORD_TYPE_ALL and pRecord->nRecordFileType != "
                        "nDownLoadRecordType-1");
    }
    std::copy(std::begin(file.nEventCodes), std::end(file.nEventCodes), out.nEventCodes);
    out.nEventNum = file.nEventNum;
    std::copy(std::begin(file.nFlags), std::end(file.nFlags), out.nFlags);
    out.nFlagNum = file.nFlagNum;
    out.bRealUTC = file.bRealUTC;

    QX_NetTime& start = file.bRealUTC ? out.stuStartTimeRealUTC : out.stuInfo.startTime;
    QX_NetTime& end = file.bRealUTC ? out.stuEndTimeRealUTC : out.stuInfo.endTime;
    start = file.bRealUTC ? file.stuStartTimeRealUTC : file.stuStartTime;
    end = file.bRealUTC ? file.stuEndTimeRealUTC : file.stuEndTime;
    if (!clip) return true;
    start = std::max(start, queryStart);
    end = std::min(end, queryEnd);
    if (type != kPicture && start == end) {
        return LOG_FAIL(
            false, "record file type is not 4 and %s",
            file.bRealUTC ? "stuStartTimeRealUTC equal to stuEndTimeRealUTC" : "startTime equal to endTime");
    }
    return true;
}

void SortRecordFilesByStartTime(std::list<RecordFileInfo*>& files)
{
    files.sort([](const RecordFileInfo* a, const RecordFileInfo* b) { return a->startTime < b->startTime; });
}

void SortRecordFilesExByRealStartTime(std::list<RecordFileInfoEx*>& files)
{
    files.sort([](const RecordFileInfoEx* a, const RecordFileInfoEx* b) {
        return a->stuStartTimeRealUTC < b->stuStartTimeRealUTC;
    });
}

}  // namespace kt::files
