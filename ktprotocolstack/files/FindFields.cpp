#include "ktprotocolstack/files/FindFields.h"

#include <algorithm>
#include <cstring>

namespace kt::files {

void Convert(Io& at, const AnyRule& rule)
{
    constexpr int32_t kEvery = 1;
    if (at.reads && !at.Probing() && at.In().asString() == "*")
        rule.type = kEvery;
    else if (!at.reads && rule.type == kEvery)
        at.Out() = "*";
    else
        Convert(at, RuleType{rule.type});
}

void MediaType(Io& io, int32_t& type, const NamedNumber (&names)[3])
{
    if (io.Probing()) return;
    if (io.reads)
        Read(io.In()["Types"][0], Names{type, names});
    else if (type == 1 || type == 2)
        Write(io.Out()["Types"][0], Names{type, names});
}

void Flags(Io& io, int32_t& count, int32_t (&flags)[128])
{
    if (!io.reads && count <= 0)
        io.Out()["Flags"][0] = "*";
    else
        io("Flags", ListOf<Names>(count, flags, kMediaFileFlags, 0, ElseFirst));
}

void FlagsAndCard(Io& io, int32_t& count, int32_t (&flags)[128], CardFilter& card)
{
    Flags(io, count, flags);
    int32_t* const end = flags + std::clamp(count, 0, 128);
    if (std::find(flags, end, kCardFlag) == end) return;
    Io at = io.At("Card");  // also when there is nothing to tell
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
    if (io.reads && !io.Probing()) condition.emTimeType = !io.In()["StartTimeRealUTC"].isNull();
    if (condition.emTimeType == 0) io("StartTime", condition.stuStartTime)("EndTime", condition.stuEndTime);
    if (condition.emTimeType == 1) {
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
    const Value& in = io.In();
    uint32_t high = uint32_t(length64 >> 32);
    io.IfPresent(preferCut && !in["CutLength"].isNull() ? "CutLength" : "Length", length);
    if (io.Probing()) return;
    io("HighLength", high);
    if (io.reads) length64 = uint64_t(high) << 32 | length;
}

bool HasSummary(Io& io, const char* name)
{
    if (!io.reads) io.Out()["SummaryNew"]["Key"] = name;
    return !io.reads || io.Probing() || io.In()["SummaryNew"]["Key"].asString() == name;
}

bool HasFirstSummary(Io& io, const char* name)
{
    const Value& summary = io.In()["SummaryNew"];
    if (!io.reads) io.Out()["SummaryNew"][0]["Key"] = name;
    return !io.reads || summary.isNull() || summary[0]["Key"].asString() == name;
}

void Angles(Io& io, int32_t (&angles)[3], int32_t missing)
{
    if (io.reads && !io.Probing()) std::fill_n(angles, 3, io.In()["Angle"].type() == arrayValue ? 0 : missing);
    io("Angle", angles);
}

void Fields(Io& io, SceneFileImage& image)
{
    io("Length", image.nLength)("FilePath", image.szFilePath);
}

void Fields(Io& io, FindImageInfo& image)
{
    io.IfPresent("Length", image.nLength).IfPresent("FilePath", image.szFilePath);
}

}  // namespace kt::files
