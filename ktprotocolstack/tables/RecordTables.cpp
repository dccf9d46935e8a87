#include "ktprotocolstack/tables/RecordTables.h"

#include <algorithm>

#include "ktprotocolstack/tables/ServerTables.h"
#include "ktprotocolstack/tables/TableRow.h"

namespace kt::tables {
namespace {

constexpr int kDays = 7, kSections = 6, kSegments = 2;

void Schedule(Io& io, CFG_RECORD_LEGACY& r)
{
    io.IfPresent("PreRecord", Signed{r.byPreRecord});
    Io days = io.At("TimeSection");
    for (uint32_t day = 0; day < kDays; ++day) {
        Io sections = days.Element(day);
        for (uint32_t i = 0; i < kSections; ++i) {
            Io at = sections.Element(i);
            Convert(at, Remapped{r.stuTimeSection[day][i]});
        }
    }
}

// Each text of a week's sections, with its flags in the order of the other side.
template <bool toTable>
void RemapSections(const Value& from, Value& to)
{
    for (int day = 0; day < kDays; ++day) {
        for (int i = 0; i < kSections; ++i) {
            const Value& text = from["TimeSection"][day][i];
            if (!text.isString()) continue;
            CFG_TIME_SECTION_LEGACY section{};
            Value& out = to["TimeSection"][day][i];
            if constexpr (toTable) {
                Read(text, section);
                Write(out, Remapped{section});
            } else {
                Read(text, Remapped{section});
                Write(out, section);
            }
        }
    }
}

void PackRecordText(const Value& document, Value& table)
{
    const Value& legacy = document["Record"];
    if (!legacy["PreRec"].isNull()) table["PreRecord"] = legacy["PreRec"].asInt();
    RemapSections<true>(legacy, table);
}

void ParseRecordText(const Value& table, Value& document)
{
    Within(document, "Record", [&](Value& legacy) {
        if (!table["PreRecord"].isNull()) legacy["PreRec"] = table["PreRecord"].asInt();
        RemapSections<false>(table, legacy);
    });
}

void RecordSource(Io& io, CFG_RECORD_LEGACY& r)
{
    io.IfPresent("VideoStream", Names{r.byRecordStream, 0, NoCase | ElseKeep | ElseNothing});
}

void PackSourceText(const Value& document, Value& table)
{
    const Value& stream = document["Record"]["Stream"];
    if (!stream.isNull() && stream.asUInt() < std::size(kStreamKinds))
        table["VideoStream"] = kStreamKinds[stream.asUInt()];
}

void ParseSourceText(const Value& table, Value& document)
{
    int32_t stream = -1;
    Read(table["VideoStream"], Names{stream, kStreamKinds, -1, NoCase});
    if (stream >= 0) document["Record"]["Stream"] = stream;
}

// ---- storage in the network ----

void Segment(Io& at, CFG_NAS_LEGACY_SCHEDULE& segment)
{
    if (!at.reads) {
        CFG_TIME_SECTION_LEGACY section = segment.stuTimeSection;
        section.nFlags =
            (segment.nSwitch1 == 1 ? 1 : 0) | (segment.nSwitch2 == 1 ? 2 : 0) | (segment.nSwitch3 == 1 ? 4 : 0);
        Convert(at, Remapped{section});
    } else if (at.In().isString()) {
        Convert(at, Remapped{segment.stuTimeSection});
        const int32_t flags = segment.stuTimeSection.nFlags;
        segment.nSwitch1 = flags & 1;
        segment.nSwitch2 = flags >> 1 & 1;
        segment.nSwitch3 = flags >> 2 & 1;
    }
}

bool StorageLimit(Io& io, CFG_NAS_LEGACY& r)
{
    if (io.reads && !io.In().isArray()) return false;
    Io limit = io.Element(0);
    Io channels = limit.At("Channels");
    for (uint32_t channel = 0; channel < std::size(r.stuSchedule); ++channel) {
        Io at = channels.Element(channel);
        Io days = at.At("TimeSchedule");
        for (uint32_t day = 0; day < kDays; ++day) {
            Io segments = days.Element(day);
            for (uint32_t i = 0; i < kSegments; ++i) {
                Io segment = segments.Element(i);
                Segment(segment, r.stuSchedule[channel][day][i]);
            }
        }
    }
    limit.IfPresent("FileLength", r.nFileLength).IfPresent("Interval", r.nInterval);
    return true;
}

struct SegmentKeys
{
    std::string flags, times;

    explicit SegmentKeys(int segment) : flags("En" + std::to_string(segment)), times("Time" + std::to_string(segment))
    {
    }
};

void PackLimitText(const Value& document, Value& table)
{
    const Value& legacy = document["NAS"];
    Value& limit = table[0];
    CopyPresent(legacy, "FileLen", limit, "FileLength");
    CopyPresent(legacy, "Interval", limit, "Interval");
    const Value& channels = legacy["ChnTime"];
    for (int channel = 0; channels.isArray() && channel < int(channels.size()); ++channel) {
        if (channels[channel].isNull()) continue;
        for (int day = 0; day < kDays; ++day) {
            for (int i = 0; i < kSegments; ++i) {
                const SegmentKeys keys(i);
                const Value& segment = channels[channel][day];
                CFG_TIME_SECTION_LEGACY section{segment[keys.flags].asInt()};
                ParseTimeSectionTimes(&section, segment[keys.times].asCString());
                Write(limit["Channels"][channel]["TimeSchedule"][day][i], section);
            }
        }
    }
}

bool ParseLimitText(const Value& table, Value& document, const ProtocolFixParam&)
{
    const Value &limit = table[0], &channels = limit["Channels"];
    Value legacy = std::as_const(document)["NAS"];
    for (int channel = 0; channels.isArray() && channel < int(channels.size()); ++channel) {
        for (int day = 0; day < kDays; ++day) {
            for (int i = 0; i < kSegments; ++i) {
                const Value& text = channels[channel]["TimeSchedule"][day][i];
                if (!text.isString()) continue;
                CFG_TIME_SECTION_LEGACY section{};
                if (!ParseTimeSection(&section, text.asCString())) return false;
                const SegmentKeys keys(i);
                Value& segment = legacy["ChnTime"][channel][day];
                segment[keys.flags] = section.nFlags;
                if (!PackTimeSectionTimes(&section, segment[keys.times])) return false;
            }
        }
    }
    CopyPresent(limit, "FileLength", legacy, "FileLen");
    if (!limit["Interval"].isNull()) legacy["Interval"] = limit["Interval"].asInt();
    if (!legacy.isNull()) document["NAS"].swap(legacy);
    return true;
}

constexpr TableRow kRows[] = {
    {"Record", Record<&Schedule>, Text<&PackRecordText>, Text<&ParseRecordText>},
    {"RecordSource", Record<&RecordSource>, Text<&PackSourceText>, Text<&ParseSourceText>},
    {"RemoteStorageLimit", Record<&StorageLimit>, Text<&PackLimitText>, &ParseLimitText, true},
};

}  // namespace

std::span<const TableRow> RecordTables()
{
    return kRows;
}

}  // namespace kt::tables
