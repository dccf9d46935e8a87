// What the conditions and the files of many kinds of search have in common.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/RuleType.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/files/EventFileCondition.h"
#include "ktprotocolstack/files/MediaFileFind.h"

namespace kt::files {

inline constexpr const char* kTraitColors[] = {"",     "White", "Orange", "Pink",   "Black", "Red",        "Yellow",
                                               "Gray", "Blue",  "Green",  "Purple", "Brown", "Darkorange", "Other"};
using TraitColor = Named<kTraitColors>;

// A flag that is not known is "Timing", and so is a text that is not.
std::string ConvertFileFlagToString(int flag);
int ConvertStringToFileFlag(const std::string& text);
inline constexpr auto GetRecordFlagText = &ConvertFileFlagToString;

// ---- conditions ----

struct AnyRule  // 1 travels as "*"
{
    int32_t& type;
};
void Convert(Io& at, const AnyRule& rule);
std::string RuleTypeToText(int type);  // the same

// "Types": pictures or videos; others are not asked for.
void MediaType(Io& io, FileType& type);
void MediaType(Io& io, EnforcementFileType& type);
void Flags(Io& io, int32_t& count, MediaFileFlag (&flags)[128]);  // "*": none
void FlagsAndCard(Io& io, int32_t& count, MediaFileFlag (&flags)[128], CardFilter& card);
void Events(Io& io, int32_t& count, int32_t (&codes)[256]);
void Directories(Io& io, const char* dirs);  // separated by semicolons; null: none. Only written.

void TimeWindow(Io& io, FileCondition& condition);  // as emTimeType says
void ChannelAndTime(Io& io, FileCondition& condition);

// ---- files ----

struct FoundFile
{
    uint32_t dwSize;
    int32_t nChannel;
    QX_NetTime stuStartTime;
    QX_NetTime stuEndTime;
    int32_t bRealUTC;  // the next two are used, not those above
    QX_NetTime stuStartTimeRealUTC;
    QX_NetTime stuEndTimeRealUTC;
};

template <class File>
void TimeOf(Io& io, File& file)
{
    if (io.reads) file.bRealUTC = !io.In()["StartTimeRealUTC"].isNull() && !io.In()["EndTimeRealUTC"].isNull();
    if (file.bRealUTC) {
        io("StartTimeRealUTC", TimeText{file.stuStartTimeRealUTC, Iso});
        io("EndTimeRealUTC", TimeText{file.stuEndTimeRealUTC, Iso});
        return;
    }
    if constexpr (requires { file.stuStartTime; }) io.IfPresent("StartTime", file.stuStartTime);
    if constexpr (requires { file.stuEndTime; }) io.IfPresent("EndTime", file.stuEndTime);
}

template <class File>
void ChannelAndTimeOf(Io& io, File& file)
{
    io.IfPresent("Channel", file.nChannel);
    TimeOf(io, file);
}

// "Length" has the lower half only. preferCut: of the part that lies within the time that was asked for.
void FileLength(Io& io, uint32_t& length, uint64_t& length64, bool preferCut = false);
void FileLength(Io& io, uint64_t& length64);  // prefers the cut one
void ReadMediaFileLength(const Value& info, uint32_t* length, uint64_t* length64, bool preferCut);

// "SummaryNew" holds the results of analysis, under a name. False: there is one, and it is about something else.
bool HasSummary(Io& io, const char* name);
bool HasFirstSummary(Io& io, const char* name);  // of a list
template <class Fill>
void WithSummary(Io& io, const char* name, Fill fill)
{
    if (!HasSummary(io, name)) return;
    Io summary = io.At("SummaryNew"), value = summary.At("Value");
    fill(value);
}

// [yaw, pitch, roll]; without them each is `missing`.
void Angles(Io& io, int32_t (&angles)[3], int32_t missing);

struct SceneFileImage
{
    int32_t nLength;
    char szFilePath[260];
};
void Fields(Io& io, SceneFileImage& image);

struct FindImageInfo
{
    uint32_t dwSize = sizeof(FindImageInfo);
    int32_t nLength;
    char szFilePath[260];
};
static_assert(sizeof(FindImageInfo) == 268);
void Fields(Io& io, FindImageInfo& image);
inline constexpr auto ReadFindImageInfo = &ParseRecord<FindImageInfo>;

// Between versions of a record.
void CopyImageFileInfo(const FindImageInfo* from, FindImageInfo* to);

}  // namespace kt::files
