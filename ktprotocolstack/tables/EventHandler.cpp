#include "ktprotocolstack/tables/EventHandler.h"

#include <algorithm>
#include <cstring>

#include "ktprotocolstack/tables/TableRow.h"

namespace kt::tables {
namespace {

// A list of channel numbers.
struct Channels
{
    uint8_t (&linked)[32];
};

void Convert(Io& at, const Channels& channels)
{
    if (at.reads) std::memset(channels.linked, 0, sizeof channels.linked);
    for (uint32_t i = 0; at.reads && i < at.In().size(); ++i) {
        const int32_t channel = at.In()[i].asInt();
        if (channel >= 0 && channel < 32) channels.linked[channel] = 1;
    }
    if (at.reads) return;
    Value linked(arrayValue);
    for (int32_t channel = 0; channel < 32; ++channel) {
        if (channels.linked[channel] == 1) linked.append(channel);
    }
    at.Out().swap(linked);
}

// A number that a byte cannot hold: it is sent as it was read until somebody changes the byte.
struct Whole
{
    uint8_t& byte;
    int32_t& whole;
    int32_t unit = 1;
};

void Convert(Io& at, const Whole& number)
{
    if (!at.reads && uint8_t(number.whole / number.unit) != number.byte) {
        at.Out() = number.byte * number.unit;
        return;
    }
    Convert(at, number.whole);
    if (at.reads) number.byte = uint8_t(number.whole / number.unit);
}

// Calls `take(type, value, channel)` for each link; one that lacks something has it from the link before it.
template <class Take>
void ForEachLink(const Value& links, uint32_t shortest, Take take)
{
    std::string type;
    int32_t value = 0, channel = 0;
    for (uint32_t i = 0; i < links.size(); ++i) {
        const Value& link = links[i];
        if (shortest > 0 && (!link.isArray() || link.size() < shortest)) continue;
        if (link[0].isString()) type = link[0].asString();
        if (link[1].isInt()) value = link[1].asInt();
        if (link[4].isInt()) channel = link[4].asInt();
        take(type, value, channel);
    }
}

struct PtzLinks
{
    CFG_PTZ_LINK_LEGACY (&links)[32];
};

void Convert(Io& at, const PtzLinks& ptz)
{
    auto& links = ptz.links;
    if (at.reads) {
        std::fill_n(links, 32, CFG_PTZ_LINK_LEGACY{});
        return ForEachLink(at.In(), 0, [&](const std::string& type, int32_t value, int32_t channel) {
            if (channel < 0 || channel >= 32) return;
            links[channel] = {LegacyPtzLinkType::FromName(type), value};
        });
    }
    Value all(arrayValue);
    for (int32_t channel = 0; channel < 32; ++channel) {
        const CFG_PTZ_LINK_LEGACY& link = links[channel];
        if (link.nType < 1 || link.nType > 3) continue;
        Value entry;
        for (const Value& part : {Value(link.nType.Name()), Value(link.nValue), Value(0), Value(0), Value(channel)})
            entry.append(part);
        all.append(entry);
    }
    at.Out().swap(all);
}

template <class From, class To>
void CopyHandler(const From& from, To& to)
{
    const auto copy = [](const auto& a, auto& b) { std::memcpy(&b, &a, std::min(sizeof a, sizeof b)); };
    copy(from.dwReserved, to.dwReserved);
    copy(from.dwActionFlag, to.dwActionFlag);
    copy(from.abyAlarmOut, to.abyAlarmOut);
    copy(from.nAlarmOutLatch, to.nAlarmOutLatch);
    copy(from.abyRecord, to.abyRecord);
    copy(from.nRecordLatch, to.nRecordLatch);
    copy(from.abySnapshot, to.abySnapshot);
    copy(from.abyTour, to.abyTour);
    copy(from.nDejitter, to.nDejitter);
    copy(from.abyReserved1, to.abyReserved1);
    copy(from.bMessageEnable, to.bMessageEnable);
    copy(from.bMMSEnable, to.bMMSEnable);
    copy(from.byReserved2, to.byReserved2);
    copy(from.bMatrixEnable, to.bMatrixEnable);
    copy(from.dwReserved3, to.dwReserved3);
    copy(from.bLogEnable, to.bLogEnable);
    copy(from.bySnapshotPeriod, to.bySnapshotPeriod);
    copy(from.byMailAttachmentType, to.byMailAttachmentType);
    copy(from.byMailMaxSizeKB, to.byMailMaxSizeKB);
    copy(from.byMailMaxTimeLength, to.byMailMaxTimeLength);
    copy(from.stuWhole, to.stuWhole);
}

}  // namespace

static void HandlerFields(Io& io, CFG_EVENT_HANDLER_LEGACY& r, bool hasLinks)
{
    const auto action = [&](uint32_t bit) { return Bit{r.dwActionFlag, bit}; };
    io.IfBool("RecordEnable", action(0x2))("RecordChannels", Channels{r.abyRecord});
    io.IfPresent("RecordLatch", r.nRecordLatch).IfPresent("Dejitter", r.nDejitter);
    io.IfBool("AlarmOutEnable", action(0x40))("AlarmOutChannels", Channels{r.abyAlarmOut});
    io.IfPresent("AlarmOutLatch", r.nAlarmOutLatch);
    io.IfBool("PtzLinkEnable", action(0x4));
    if (hasLinks) io("PtzLink", PtzLinks{r.stuPtzLink});
    io.IfBool("SnapshotEnable", action(0x400))("SnapshotChannels", Channels{r.abySnapshot});
    io.IfPresent("SnapshotPeriod", Whole{r.bySnapshotPeriod, r.stuWhole.nSnapshotPeriod});
    io.IfBool("TipEnable", action(0x20)).IfBool("MailEnable", action(0x8));
    Io mail = io.At("MailDetail");
    mail.IfString("AttachmentType", r.byMailAttachmentType);
    mail.IfPresent("MaxSize", Whole{r.byMailMaxSizeKB, r.stuWhole.nMailMaxSize, 1024});
    mail.IfPresent("MaxTimeLength", Whole{r.byMailMaxTimeLength, r.stuWhole.nMailMaxTimeLength});
    io.IfBool("MessageEnable", FlagOne{r.bMessageEnable});
    io.IfBool("BeepEnable", action(0x100)).IfBool("VoiceEnable", action(0x200));
    io.IfBool("LogEnable", FlagOne{r.bLogEnable}).IfBool("MMSEnable", FlagOne{r.bMMSEnable});
    io.IfBool("MatrixEnable", FlagOne{r.bMatrixEnable});
    Io tours = io.At("MonitorTour");
    if (io.reads && !tours.In().isArray()) return;
    tours.Element(0).IfBool("Enable", action(0x10))("Channels", Channels{r.abyTour});
}

void Fields(Io& io, CFG_EVENT_HANDLER_LEGACY& r)
{
    HandlerFields(io, r, true);
}

void Convert(Io& at, const WithoutPtzLinks& all)
{
    HandlerFields(at, all.handler, false);
}

void ParseEventHandler(const Value& table, CFG_EVENT_HANDLER_LEGACY* handler)
{
    ParseRecord(table, handler);
}

void PackEventHandler(Value& table, const CFG_EVENT_HANDLER_LEGACY* handler)
{
    PackRecord(handler, table);
}

void EventHandlerToShort(const CFG_EVENT_HANDLER_LEGACY* from, CFG_EVENT_HANDLER_LEGACY_SHORT* to)
{
    if (from && to) CopyHandler(*from, *to);
}

void EventHandlerFromShort(const CFG_EVENT_HANDLER_LEGACY_SHORT* from, CFG_EVENT_HANDLER_LEGACY* to)
{
    if (from && to) CopyHandler(*from, *to);
}

// ---- the older text ----

static constexpr const char* kSwitches[][2] = {
    {"RecordEnable", "RecordEn"},
    {"AlarmOutEnable", "AlarmOutEn"},
    {"PtzLinkEnable", "PtzLinkEn"},
    {"SnapshotEnable", "SnapshotEn"},
    {"TipEnable", "TipEn"},
    {"MailEnable", "MailEn"},
    {"MessageEnable", "MessageToNetEn"},
    {"BeepEnable", "BeepEn"},
    {"VoiceEnable", "VoiceEn"},
    {"LogEnable", "LogEn"},
    {"MMSEnable", "MMSEn"},
    {"MatrixEnable", "MatrixEn"},
};
static constexpr const char* kSameInBoth[] = {"TimeSection", "RecordLatch", "AlarmOutLatch", "SnapshotPeriod",
                                              "SnapshotTimes"};

static void PackChannels(const Value& linked, Value& handler, const char* key)
{
    if (linked.size() > 0) handler[key] = Value(arrayValue);
    for (uint32_t channel = 0; channel < linked.size(); ++channel) {
        if (linked[channel]["En"].asInt() == 1) handler[key].append(int32_t(channel));
    }
}

static void ParseChannels(const Value& channels, Value& linked)
{
    const uint32_t size = linked.isArray() ? linked.size() : 0;
    for (uint32_t channel = 0; channel < size; ++channel) linked[channel]["En"] = 0;
    for (uint32_t i = 0; i < channels.size(); ++i) {
        const int32_t channel = channels[i].asInt();
        if (channel >= 0 && uint32_t(channel) < size) linked[channel]["En"] = 1;
    }
}

void PackEventHandlerText(Value& handler, const Value& legacy)
{
    for (const char* key : kSameInBoth) handler[key] = legacy[key];
    for (const auto& [key, old] : kSwitches) handler[key] = legacy[old].asInt() == 1;
    PackChannels(legacy["Record"], handler, "RecordChannels");
    PackChannels(legacy["AlarmOut"], handler, "AlarmOutChannels");
    PackChannels(legacy["Snapshot"], handler, "SnapshotChannels");
    const Value& links = legacy["PtzLink"];
    for (uint32_t channel = 0; channel < links.size(); ++channel) {
        const Value& type = links[channel]["Type"];
        if (!type.isString()) continue;
        Value& link = handler["PtzLink"][channel];
        link[0] = type;
        if (type.asString() == "None") {
            link[1] = 0;
            continue;
        }
        if (links[channel]["Value"].isInt()) link[1] = links[channel]["Value"];
        link[2] = 0;
        link[3] = 0;
        link[4] = int32_t(channel);
    }
    handler["Dejitter"] = legacy["EventLatch"].asInt();
    Value& tour = handler["MonitorTour"][0];
    tour["Enable"] = legacy["TourEn"].asInt() == 1;
    PackChannels(legacy["Tour"], tour, "Channels");
}

void ParseEventHandlerText(const Value& handler, Value& legacy)
{
    for (const char* key : kSameInBoth) legacy[key] = handler[key];
    for (const auto& [key, old] : kSwitches) legacy[old] = int32_t(handler[key].asBool());
    ParseChannels(handler["RecordChannels"], legacy["Record"]);
    ParseChannels(handler["AlarmOutChannels"], legacy["AlarmOut"]);
    ParseChannels(handler["SnapshotChannels"], legacy["Snapshot"]);
    Value& links = legacy["PtzLink"];
    const auto setLink = [&](const std::string& type, int32_t value, int32_t channel) {
        if (channel < 0 || !links.isArray() || uint32_t(channel) >= links.size()) return;
        links[channel]["Type"] = type;
        links[channel]["Value"] = value;
    };
    for (uint32_t channel = 0; links.isArray() && channel < links.size(); ++channel)
        setLink("None", 0, int32_t(channel));
    ForEachLink(handler["PtzLink"], 5, setLink);
    legacy["EventLatch"] = handler["Dejitter"].asInt();
    const Value& tours = handler["MonitorTour"];
    if (!tours.isArray()) return;
    legacy["TourEn"] = int32_t(tours[0]["Enable"].asBool());
    ParseChannels(tours[0]["Channels"], legacy["Tour"]);
}

}  // namespace kt::tables
