#include "ktprotocolstack/files/EventFiles.h"

#include <algorithm>
#include <cstring>

#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "Utils/Text.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::files {
namespace {

// The value is kept as a text, whatever it is.
void ReadSummaries(const Value& summaries, MediaFileInfo& file)
{
    file.nSummaryNum = summaries.isArray() ? int(std::min<size_t>(summaries.size(), std::size(file.stuSummary))) : 0;
    for (int i = 0; i < file.nSummaryNum; ++i) {
        MediaFileSummary& summary = file.stuSummary[i];
        const std::string value = summaries[i]["Value"].toCompactString().substr(0, 511);
        Read(summaries[i]["Key"], summary.szKey);
        std::memcpy(summary.szValue, value.c_str(), value.size() + 1);
    }
}

template <class Condition>
void IvsCondition(Io& io, Condition& condition)
{
    ChannelAndTime(io, condition);
    MediaType(io, condition.nMediaType);
    Flags(io, condition.nFlagNum, condition.nFlags);
    io.IfSet("VideoStream", Names{condition.nVideoStream, 0, ElseNothing});
    io("Events", ListOf<AnyRule, NegativeIsNone>(condition.nEventNum, condition.nEventCodes));
}

template <class File>
void IvsFile(Io& io, File& file)
{
    ChannelAndTimeOf(io, file);
    io.IfPresent("Type", Names{file.nFileType, 0, NoCase}).IfPresent("Disk", file.nDisk);
    FileLength(io, file.nLength, file.nLength64, true);
    io.IfPresent("Cluster", file.nCluster).IfPresent("FilePath", file.szFilePath);
    io.IfPresent(io.reads && io.In()["Repeat"].isNull() ? "PicIndex" : "Repeat", file.nRepeat);
    io("VideoStream", file.nVideoStream);
    io("Events", ListOf<RuleType>(file.nEventNum, file.nEventCodes));
}

}  // namespace

void Fields(Io& io, PoliceFileCondition& condition)
{
    io.IfSet("StartTime", condition.stuStartTime).IfSet("EndTime", condition.stuEndTime);
    Io filter = io.At("DB").At("PoliceRecordFilter");
    filter.IfSet("PoliceManID", condition.szPoliceManID).IfSet("PoliceCarID", condition.szPoliceCarID);
    filter.IfSet("PoliceOfficeID", condition.szPoliceOfficeID);
}

void Fields(Io& io, MediaFileInfo& file)
{
    ChannelAndTimeOf(io, file);
    io.IfPresent("Type", Names{file.byFileType, 0, NoCase});
    FileLength(io, file.nLength, file.nLength64);
    io.IfPresent("Disk", file.nDisk).IfPresent("Cluster", file.nCluster).IfPresent("FilePath", file.szFilePath);
    if (io.reads) file.byDisk = uint8_t(file.nDisk);
    io("Thumbnail", file.szThumbnail)("VideoStream", file.byVideoStream);
    io.IfPresent("Partition", file.byPartition);
    io.IfArray("Flags", List{file.nFlagNum, file.nFlags});
    io.IfArray("Events", ListOf<RuleType>(file.nEventNum, file.nEventCodes));
    Io synopsis = io.At("Synopsis");
    synopsis("MaxTime", file.nMaxTime)("MinTime", file.nMinTime)("SnapPicPath", file.szSnapPicPath);
    io("TotalFrame", file.nTotalFrame)("FileState", file.emFileState)("WorkDir", file.szWorkDir);
    if (io.reads) ReadSummaries(io.In()["SummaryNew"], file);
}

bool ClipTimes(const FindClip& clip, QX_NetTime& start, QX_NetTime& end, bool isPicture)
{
    if (clip.stuEnd == QX_NetTime{}) return true;
    if (start < clip.stuStart) start = clip.stuStart;
    if (end > clip.stuEnd) end = clip.stuEnd;
    if (isPicture || start != end) return true;
    LOG_TRACE("Skip the 1 second record. time(%d-%d-%d %d:%d:%d)~(%d-%d-%d %d:%d:%d)", int(start.nYear),
              int(start.nMonth), int(start.nDay), int(start.nHour), int(start.nMinute), int(start.nSecond),
              int(end.nYear), int(end.nMonth), int(end.nDay), int(end.nHour), int(end.nMinute), int(end.nSecond));
    return false;
}

bool ClipFile(const FindClip& clip, const Value& info, MediaFileInfo& file)
{
    ReadMediaFileLength(info, &file.nLength, &file.nLength64, true);
    const bool isRealUTC = file.stuStartTimeRealUTC != file.stuEndTimeRealUTC;
    return ClipTimes(clip, file.stuStartTime, file.stuEndTime, file.byFileType.Is("jpg") || isRealUTC);
}

bool Fields(Io& io, IvsEventCondition& condition)
{
    if (condition.dwSize == 0) return LOG_FAIL(false, "dwSize = %d", int(condition.dwSize));
    IvsCondition(io, condition);
    Io filter = io.At("DB").At("IVS");
    filter("Rule", AnyRule{condition.nRuleType}).IfSet("Action", condition.emAction);
    filter("ObjectType", List{condition.nObjectTypeNum, condition.emObjectTypes});
    return true;
}

void Fields(Io& io, IvsEventFileInfo& file)
{
    IvsFile(io, file);
    Io summary = io.At("Summary").At("IVS");
    summary("Rule", RuleType{file.nRuleType})("Action", Names{file.emAction, 0, ElseSize});
    summary.IfPresent("ObjectType", file.emObjectType).IfPresent("Center", Unchecked{file.nCenter});
    summary.At("ImageInfo")("Length", file.nImageLength)("FilePath", file.szImagePath);
}

bool Fields(Io& io, AnalyseObjectCondition& condition)
{
    if (condition.dwSize == 0) return LOG_FAIL(false, "dwsize = %d", int(condition.dwSize));
    if (condition.nEventNum < 0) return LOG_FAIL(false, "nMaxEventNum = %d", condition.nEventNum);
    IvsCondition(io, condition);
    io.At("DB").At("AnalyseObject")("Type", condition.emObjectType);
    return true;
}

void Fields(Io& io, AnalyseObjectFileInfo& file)
{
    IvsFile(io, file);
    io.At("Summary").At("AnalyseObject")("Type", Names{file.emObjectType, 0, ElseSize});
}

void Fields(Io& io, PoliceFileFindParam& condition)
{
    ChannelAndTime(io, condition);
    MediaType(io, condition.nFileType);
    io.IfSet("VideoStream", Names{condition.nVideoStream, 0, ElseNothing});
    Io filter = io.At("DB").At("Police");
    filter.IfSet("Policeman", condition.szPoliceman).IfSet("SN", condition.szSN);
    filter("CrimeType", Default{condition.nCrimeType, -1})("CrimeTag", Default{condition.nCrimeTag, -1});
}

void Fields(Io& io, PoliceFileInfo& file)
{
    ChannelAndTimeOf(io, file);
    io.IfPresent("Type", file.nFileType).IfPresent("Partition", Signed{file.byPartition});
    io("VideoStream", file.nVideoStream).IfPresent("Disk", file.byDisk);
    io.IfPresent("FilePath", file.szFilePath).IfPresent("Cluster", file.nCluster);
    FileLength(io, file.nLength, file.nLength64);
    io.At("Summary").At("Police")("CrimeType", file.nCrimeType)("CrimeTag", file.nCrimeTag)("Comment", file.szComment);
}

void Fields(Io& io, VideoSynopsisTaskInfo& task)
{
    constexpr uint32_t kMostOutputs = 32;
    io.IfPresent("RecNo", task.nRecNo).IfPresent("CurrentState", task.szCurrentState);
    Io rule = io.At("VideoSynopsisAnalyseRule");
    if (!io.reads) rule("OutputType", NameBits{task.nOutputType, kSynopsisOutputs});
    const Value& outputs = rule.In()["OutputType"];
    for (uint32_t i = 0; outputs.isArray() && i < std::min(outputs.size(), kMostOutputs); ++i) {
        uint32_t bit = 0;
        if (outputs[i].isString()) Read(outputs[i], NameBits{bit, kSynopsisOutputs, NoCase});
        task.nOutputType |= bit;
    }
}

void ReadVideoSynopsisTasks(const Value& list, const char* key, VideoSynopsisTaskInfo* slots, int maxCount,
                            int32_t* count)
{
    *count = 0;
    if (!slots || !list.isArray() || CompareStringNoCase(key, "VideoSynopsisTask") != 0) return;
    for (uint32_t i = 0; i < list.size() && *count < maxCount; ++i) {
        if (CompareStringNoCase(list[i]["Key"].asString().c_str(), key) == 0 && !list[i]["Value"].isNull())
            Read(list[i]["Value"], slots[(*count)++]);
    }
}

void Fields(Io& io, SynopsisFileInfo& file)
{
    io.IfPresent("Channel", file.nChannel).IfPresent("FilePath", file.szFilePath);
    FileLength(io, file.nLength, file.nLength64);
    io("StartTime", file.stuStartTime)("EndTime", file.stuEndTime)("WorkDirSN", file.nWorkDirSN);
    io("Cluster", file.nCluster)("Repeat", file.byRepeat)("Disk", file.byDisk);
    io.At("Synopsis")("SnapPicPath", file.szSnapPicPath)("MaxTime", file.nMaxTime)("MinTime", file.nMinTime);
    if (!io.reads) return;
    ReadVideoSynopsisTasks(io.In()["SummaryNew"], "VideoSynopsisTask", file.stuSummary, int(std::size(file.stuSummary)),
                           &file.nSummaryNum);
}

void Fields(Io& io, DurationFileInfo& file)
{
    io.IfPresent("FilePath", file.szFilePath).IfPresent("Duration", file.nDuration);
    FileLength(io, file.nLength, file.nLength64);
}

void CopyEventFileInfo(const MediaFileInfo* from, MediaFileInfo* to)
{
    using T = MediaFileInfo;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::nLength, &T::byFileType, &T::byDisk,
               &T::byPartition, &T::byVideoStream, &T::nCluster, &T::szFilePath, &T::nEventCodes, &T::nEventNum,
               &T::nFlags, &T::nFlagNum, &T::nDisk, &T::szSnapPicPath, &T::nMaxTime, &T::nMinTime, &T::nSummaryNum,
               &T::stuSummary, &T::nLength64, &T::nTotalFrame, &T::emFileState, &T::szWorkDir, &T::szThumbnail,
               &T::bRealUTC, &T::stuStartTimeRealUTC, &T::stuEndTimeRealUTC);
}

void CopyIvsEventFileFindParam(const IvsEventCondition* from, IvsEventCondition* to)
{
    using T = IvsEventCondition;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emTimeType, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::nMediaType, &T::nVideoStream, &T::nEventCodes, &T::nEventNum, &T::nFlags,
               &T::nFlagNum, &T::nRuleType, &T::emAction, &T::nObjectTypeNum, &T::emObjectTypes);
}

void CopyIvsEventFileInfo(const IvsEventFileInfo* from, IvsEventFileInfo* to)
{
    using T = IvsEventFileInfo;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::bRealUTC, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::szFilePath, &T::nFileType, &T::nLength, &T::nCluster, &T::nRepeat, &T::nDisk,
               &T::nVideoStream, &T::nEventCodes, &T::nEventNum, &T::byReserved, &T::nRuleType, &T::emAction,
               &T::nLength64, &T::emObjectType, &T::nImageLength, &T::szImagePath, &T::byReserved2, &T::nCenter);
}

void CopyAnalyseObjectFileInfo(const AnalyseObjectFileInfo* from, AnalyseObjectFileInfo* to)
{
    using T = AnalyseObjectFileInfo;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::bRealUTC, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::szFilePath, &T::nFileType, &T::nLength, &T::nCluster, &T::nRepeat, &T::nDisk,
               &T::nVideoStream, &T::nEventCodes, &T::nEventNum, &T::byReserved, &T::emObjectType);
}

void CopyPoliceFileFindParam(const PoliceFileFindParam* from, PoliceFileFindParam* to)
{
    using T = PoliceFileFindParam;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emTimeType, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::nFileType, &T::nVideoStream, &T::szPoliceman, &T::nCrimeType, &T::nCrimeTag,
               &T::szSN);
}

void CopyPoliceFileInfo(const PoliceFileInfo* from, PoliceFileInfo* to)
{
    using T = PoliceFileInfo;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::bRealUTC, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::szFilePath, &T::nFileType, &T::nVideoStream, &T::nLength, &T::nCluster,
               &T::byPartition, &T::byReserved, &T::byDisk, &T::byReserved2, &T::nCrimeType, &T::nCrimeTag,
               &T::szComment);
}

}  // namespace kt::files
