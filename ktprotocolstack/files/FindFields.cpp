#include "ktprotocolstack/files/FindFields.h"

#include <algorithm>
#include <cstring>

#include "Utils/ParamConvert.h"

namespace kt::files {

namespace {

constexpr int32_t kEveryRule = 1;

void FirstType(Io& io, const Names& type)
{
    if (io.reads)
        Read(io.In()["Types"][0], type);
    else if (const char* const name = type.table.NameOf(type.field.Get()))
        io.Out()["Types"][0] = name;
}

}  // namespace

std::string ConvertFileFlagToString(int flag)
{
    return MediaFileFlag(flag).Name();
}

int ConvertStringToFileFlag(const std::string& text)
{
    return MediaFileFlag::FromName(text);
}

void Convert(Io& at, const AnyRule& rule)
{
    if (at.In().asString() == "*")
        rule.type = kEveryRule;
    else if (!at.reads && rule.type == kEveryRule)
        at.Out() = "*";
    else
        Convert(at, RuleType{rule.type});
}

std::string RuleTypeToText(int type)
{
    Value text;
    Write(text, AnyRule{type});
    return text.asString();
}

void MediaType(Io& io, FileType& type)
{
    FirstType(io, Names{type, 0});
}

void MediaType(Io& io, EnforcementFileType& type)
{
    FirstType(io, Names{type, 0});
}

void Flags(Io& io, int32_t& count, MediaFileFlag (&flags)[128])
{
    if (!io.reads && count <= 0)
        io.Out()["Flags"][0] = "*";
    else
        io("Flags", List{count, flags});
}

void FlagsAndCard(Io& io, int32_t& count, MediaFileFlag (&flags)[128], CardFilter& card)
{
    Flags(io, count, flags);
    MediaFileFlag* const end = flags + std::clamp(count, 0, 128);
    if (std::find(flags, end, MediaFileFlag("Card").value) == end) return;
    Io at = io.At("Card");  // sent even if it is empty
    Fields(at, card);
}

void Directories(Io& io, const char* dirs)
{
    constexpr size_t kLongest = 259;
    while (!io.reads && dirs) {
        const char* const end = strchrnul(dirs, ';');
        io.Out()["Dirs"].append(std::string(dirs, std::min(size_t(end - dirs), kLongest)));
        dirs = *end ? end + 1 : nullptr;
    }
}

void Events(Io& io, int32_t& count, int32_t (&codes)[256])
{
    io("Events", ListOf<AnyRule>(count, codes));
}

void TimeWindow(Io& io, FileCondition& condition)
{
    if (io.reads) condition.emTimeType = io.In()["StartTimeRealUTC"].isNull() ? kLocalTime : kRealUtcTime;
    if (condition.emTimeType == kLocalTime)
        io.IfSet("StartTime", condition.stuStartTime).IfSet("EndTime", condition.stuEndTime);
    if (condition.emTimeType == kRealUtcTime) {
        io("StartTimeRealUTC", TimeText{condition.stuStartTimeRealUTC, Iso});
        io("EndTimeRealUTC", TimeText{condition.stuEndTimeRealUTC, Iso});
    }
}

void ChannelAndTime(Io& io, FileCondition& condition)
{
    io("Channel", condition.nChannel);
    TimeWindow(io, condition);
}

void FileLength(Io& io, uint32_t& length, uint64_t& length64, bool preferCut)
{
    io.IfPresent(preferCut && !io.In()["CutLength"].isNull() ? "CutLength" : "Length", length);
    if (io.reads)
        length64 = uint64_t(io.In()["HighLength"].asUInt()) << 32 | length;
    else
        io.Out()["HighLength"] = uint32_t(length64 >> 32);
}

void FileLength(Io& io, uint64_t& length64)
{
    uint32_t length = uint32_t(length64);
    if (io.reads)
        ReadMediaFileLength(io.In(), &length, &length64, true);
    else
        FileLength(io, length, length64);
}

void ReadMediaFileLength(const Value& info, uint32_t* length, uint64_t* length64, bool preferCut)
{
    Io io = Io::Reader(info);
    FileLength(io, *length, *length64, preferCut);
}

bool HasSummary(Io& io, const char* name)
{
    const Value& summary = io.In()["SummaryNew"];
    if (!io.reads) io.Out()["SummaryNew"]["Key"] = name;
    return summary.isNull() || summary["Key"].asString() == name;
}

bool HasFirstSummary(Io& io, const char* name)
{
    const Value& summary = io.In()["SummaryNew"];
    if (!io.reads) io.Out()["SummaryNew"][0]["Key"] = name;
    return summary.isNull() || summary[0]["Key"].asString() == name;
}

void Angles(Io& io, int32_t (&angles)[3], int32_t missing)
{
    if (io.Has("Angle", arrayValue))
        io("Angle", angles);
    else
        std::fill_n(angles, 3, missing);
}

void Fields(Io& io, SceneFileImage& image)
{
    io("Length", image.nLength)("FilePath", image.szFilePath);
}

void Fields(Io& io, FindImageInfo& image)
{
    io.IfPresent("Length", image.nLength).IfPresent("FilePath", image.szFilePath);
}

void CopyImageFileInfo(const FindImageInfo* from, FindImageInfo* to)
{
    using T = FindImageInfo;
    CopyFields(from, to, &T::nLength, &T::szFilePath);
}

}  // namespace kt::files
