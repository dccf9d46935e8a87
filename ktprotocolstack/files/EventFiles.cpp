#include "ktprotocolstack/files/EventFiles.h"

#include <algorithm>
#include <cstring>

#include "Json/Reader.h"
#include "Utils/Log.h"
#include "Utils/Time.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::files {
namespace {

constexpr const char* kSynopses[] = {"VideoSummary", "SynopsisVideo"};
constexpr int kPageSize = 32, kBinaryPageSize = 16;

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
    io.IfSet("VideoStream", Names{condition.nVideoStream, kStreamNames, 0, ElseNothing});
    io("Events", ListOf<AnyRule, NegativeIsNone>(condition.nEventNum, condition.nEventCodes));
}

template <class File>
void IvsFile(Io& io, File& file)
{
    ChannelAndTimeOf(io, file);
    io.IfPresent("Type", Names{file.nFileType, kFileTypes, 0, NoCase}).IfPresent("Disk", file.nDisk);
    FileLength(io, file.nLength, file.nLength64, true);
    io.IfPresent("Cluster", file.nCluster).IfPresent("FilePath", file.szFilePath);
    io.IfPresent(io.reads && io.In()["Repeat"].isNull() ? "PicIndex" : "Repeat", file.nRepeat);
    io("VideoStream", Names{file.nVideoStream, kStreamNames, 0, NoCase});
    io("Events", ListOf<RuleType>(file.nEventNum, file.nEventCodes));
}

}  // namespace

void Fields(Io& io, PoliceFileCondition& condition)
{
    io("StartTime", condition.stuStartTime)("EndTime", condition.stuEndTime);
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
    Io io = Io::Reader(info);
    FileLength(io, file.nLength, file.nLength64, true);
    const bool isRealUTC = file.stuStartTimeRealUTC != file.stuEndTimeRealUTC;
    return ClipTimes(clip, file.stuStartTime, file.stuEndTime, file.byFileType == 1 || isRealUTC);
}

bool FindNextRequest::PackParams(Value& root)
{
    Value& params = root["params"];
    m_finder = GetObject();
    params["this"] = params["object"] = m_finder;
    params["count"] = kPageSize;
    return true;
}

bool FindNextRequest::ParseResult(const Value& answer)
{
    SetRequestInfo({GetSession(), GetId(), m_finder});  // a number as result is that of the files, not a new finder
    if (answer["result"].isBool() && !answer["result"].asBool()) return false;  // no page is not the last one
    CReqEventFileSearch search;
    search.clip = clip;
    const std::string text = answer.toCompactString();
    if (search.Deserialize(text.c_str(), int(text.size())) != 0) return false;
    for (int i = 0; i < search.out.nInfoCount; ++i) {
        RecordFileInfoEx record{};
        if (FillRecordFileInfo(search.out.pInfos[size_t(i)], record, clip.stuStart, clip.stuEnd, clip.bClip,
                               NET_RECORD_TYPE_ALL))
            files.push_back(record);
    }
    bDone = int(answer["params"]["infos"].size()) < kPageSize;  // clipping leaves some out
    return true;
}

void FindNextRequest::ParseBinaryRecordFiles(const void* data, int len, QX_NetTime* nextStart)
{
    const int count = std::clamp(len / int(sizeof(RecordFileInfo)), 0, kBinaryPageSize);
    bDone = count < kBinaryPageSize;
    for (int i = 0; i < count; ++i) {
        RecordFileInfoEx file{};
        std::memcpy(&file.stuInfo, static_cast<const char*>(data) + size_t(i) * sizeof(RecordFileInfo),
                    sizeof(RecordFileInfo));
        const QX_NetTime &start = file.stuInfo.startTime, &end = file.stuInfo.endTime;
        if (start > clip.stuEnd || end < clip.stuStart) continue;
        if (start > end) {
            LOG_ERROR("Record file start time(%d-%d-%d %d:%d:%d) is less than end time(%d-%d-%d %d:%d:%d)",
                      int(start.nYear), int(start.nMonth), int(start.nDay), int(start.nHour), int(start.nMinute),
                      int(start.nSecond), int(end.nYear), int(end.nMonth), int(end.nDay), int(end.nHour),
                      int(end.nMinute), int(end.nSecond));
            continue;
        }
        const uint8_t type = file.stuInfo.nRecordFileType;
        file.nEventCodes[0] = type == 1 ? 285 : type == 2 ? 284 : type == 19 ? 371 : 338;
        file.nEventNum = 1;
        files.push_back(file);
        *nextStart = Qorlix::Utils::AddSecondsToNetTime(end, 1);
    }
}

void Fields(Io& io, IvsEventCondition& condition)
{
    IvsCondition(io, condition);
    Io filter = io.At("DB").At("IVS");
    filter("Rule", AnyRule{condition.nRuleType}).IfSet("Action", condition.emAction);
    filter("ObjectType", List{condition.nObjectTypeNum, condition.emObjectTypes});
}

void Fields(Io& io, IvsEventFileInfo& file)
{
    IvsFile(io, file);
    Io summary = io.At("Summary").At("IVS");
    summary("Rule", RuleType{file.nRuleType})("Action", Names{file.emAction, 0, ElseSize});
    summary.IfPresent("ObjectType", file.emObjectType).IfPresent("Center", file.stuCenter);
    summary.At("ImageInfo")("Length", file.nImageLength)("FilePath", file.szImagePath);
}

bool Fields(Io& io, AnalyseObjectCondition& condition)
{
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
    MediaType(io, condition.nFileType, kFileTypesZov);
    io.IfSet("VideoStream", Names{condition.nVideoStream, 0, ElseNothing});
    Io filter = io.At("DB").At("Police");
    filter("Policeman", condition.szPoliceman)("SN", condition.szSN)("CrimeType", condition.nCrimeType);
    filter("CrimeTag", condition.nCrimeTag);
}

void Fields(Io& io, PoliceFileInfo& file)
{
    ChannelAndTimeOf(io, file);
    io.IfPresent("Type", file.nFileType).IfPresent("Partition", file.byPartition);
    io("VideoStream", file.nVideoStream).IfPresent("Disk", file.byDisk);
    io.IfPresent("FilePath", file.szFilePath).IfPresent("Cluster", file.nCluster);
    FileLength(io, file.nLength, file.nLength64);
    io.At("Summary").At("Police")("CrimeType", file.nCrimeType)("CrimeTag", file.nCrimeTag)("Comment", file.szComment);
}

void Fields(Io& io, VideoSynopsisTaskInfo& task)
{
    io.IfPresent("RecNo", task.nRecNo).IfPresent("CurrentState", task.szCurrentState);
    io.At("VideoSynopsisAnalyseRule")("OutputType", NameBits{task.nOutputType, kSynopses, NoCase});
}

void Fields(Io& io, SynopsisFileInfo& file)
{
    io.IfPresent("Channel", file.nChannel).IfPresent("FilePath", file.szFilePath);
    FileLength(io, file.nLength, file.nLength64);
    io("StartTime", file.stuStartTime)("EndTime", file.stuEndTime)("WorkDirSN", file.nWorkDirSN);
    io("Cluster", file.nCluster)("Repeat", file.byRepeat)("Disk", file.byDisk);
    io.At("Synopsis")("SnapPicPath", file.szSnapPicPath)("MaxTime", file.nMaxTime)("MinTime", file.nMinTime);
    if (!io.reads) return;
    const Value& summaries = io.In()["SummaryNew"];
    const int size = summaries.isArray() ? int(summaries.size()) : 0;
    for (int i = 0; i < size && file.nTaskNum < int(std::size(file.stuTasks)); ++i) {
        const std::string key = summaries[i]["Key"].asString();
        if (strcasecmp(key.c_str(), "VideoSynopsisTask") != 0 || summaries[i]["Value"].isNull()) continue;
        Read(summaries[i]["Value"], file.stuTasks[file.nTaskNum++]);
    }
}

void Fields(Io& io, DurationFileInfo& file)
{
    io.IfPresent("FilePath", file.szFilePath).IfPresent("Duration", file.nDuration);
    FileLength(io, file.nLength, file.nLength64);
}

}  // namespace kt::files
