#include "ktprotocolstack/tables/GeneralTables.h"

#include "ktprotocolstack/tables/TableRow.h"

namespace kt::tables {

static constexpr const char* kDateFormats[] = {"yyyy-MM-dd", "MM-dd-yyyy", "dd-MM-yyyy"};

// Records that have only a part of the table must be laid over the device's own.
static bool HasBase(const Io& io, const ProtocolFixParam& param)
{
    return io.reads || param.szBaseAnswer;
}

static void Formats(Io& io, CFG_GENERAL_SETTINGS_LEGACY& r)
{
    io.IfPresent("DSTEnable", Flag{r.byDSTEnable});
    if (!io.reads) {
        const char* const date = kDateFormats[r.byDateFormat < 2 ? r.byDateFormat : 2];
        io.Out()["TimeFormat"] = std::string(date) + (r.byTimeFormat == 0 ? " HH:mm:ss" : " hh:mm:ss");
        return;
    }
    const std::string format = io.In()["TimeFormat"].asString();
    const auto has = [&](const char* part) { return format.find(part) != std::string::npos; };
    for (uint8_t i = 0; i < std::size(kDateFormats); ++i) {
        if (!has(kDateFormats[i])) continue;
        r.byDateFormat = i;
        break;
    }
    if (has("HH") || has("hh")) r.byTimeFormat = !has("HH");
}

void Fields(Io& io, CFG_LOCALES_DST_LEGACY_POINT& r)
{
    io.IfInt("Month", r.nMonth).IfInt("Day", r.nDay).IfInt("Hour", r.nHour).IfInt("Minute", r.nMinute);
}

static void DaylightSaving(Io& io, CFG_LOCALES_DST_LEGACY& r)
{
    Io start = io.At("DSTStart"), end = io.At("DSTEnd");
    const bool weekly = io.reads ? start.In()["Week"].asInt() != 0 || end.In()["Week"].asInt() != 0
                                 : r.stuDSTStart.nWeek != 0 || r.stuDSTEnd.nWeek != 0;
    const auto convert = [&](Io& at, CFG_LOCALES_DST_LEGACY_POINT& point) {
        at.IfInt(weekly ? "Week" : "Year", weekly ? point.nWeek : point.nYear);
        if (!io.reads)
            at.Out()[weekly ? "Year" : "Week"] = 0;
        else if (!weekly)
            point.nWeek = 0;
        Fields(at, point);
    };
    convert(start, r.stuDSTStart);
    convert(end, r.stuDSTEnd);
}

static bool Locales(Io& io, void* record, const ProtocolFixParam& param)
{
    if (param.nSubType == 0) return Record<&Formats>(io, record, param);
    return param.nSubType == 1 && HasBase(io, param) && Record<&DaylightSaving>(io, record, param);
}

static void Machine(Io& io, CFG_GENERAL_LEGACY& r)
{
    io.IfString("MachineName", r.szMachineName).IfString("MachineAddress", r.szMachineAddress);
}

static void LocalNumber(Io& io, CFG_GENERAL_SETTINGS_LEGACY& r)
{
    if (!io.reads || io.In()["LocalNo"].asInt() != 0) io("LocalNo", r.wLocalNo);
}

static bool General(Io& io, void* record, const ProtocolFixParam& param)
{
    if (param.nSubType == 0) return Record<&Machine>(io, record, param);
    return param.nSubType == 1 && HasBase(io, param) && Record<&LocalNumber>(io, record, param);
}

static void Language(Io& io, CFG_GENERAL_SETTINGS_LEGACY& r)
{
    Convert(io, r.byLanguage);
}

static void AutoMaintain(Io& io, CFG_GENERAL_SETTINGS_LEGACY& r)
{
    int32_t day = RebootDayFromLegacy(r.byAutoRebootDay);
    io.IfPresent("AutoRebootDay", day).IfPresent("AutoRebootHour", Signed{r.byAutoRebootHour});
    if (io.reads && io.Has("AutoRebootDay")) r.byAutoRebootDay = uint8_t(RebootDayToLegacy(day));
}

static bool ChannelTitle(Io& io, void* text, const ProtocolFixParam& param)
{
    if (!text) return false;
    if (io.reads) return io.IfPresent("Name", Buffer{static_cast<char*>(text), param.nOutputLength}), true;
    const std::string title = static_cast<const char*>(text);
    if (param.szBaseAnswer) {
        Value told;
        if (!ReadBase(param, told)) return false;
        std::string asRead(param.nInputLength, 0);
        Read(std::as_const(told)["Name"], Buffer{asRead.data(), param.nInputLength});
        io.Out().swap(told);
        if (title == asRead.c_str()) return true;
    }
    io.Out()["Name"] = title;
    return true;
}

static void StorageGlobal(Io& io, CFG_GENERAL_SETTINGS_LEGACY& r)
{
    io.IfPresent("FileHoldTime", Signed{r.byFileHoldTime});
}

static void MediaGlobal(Io& io, CFG_GENERAL_SETTINGS_LEGACY& r)
{
    io.IfInt("PacketLength", r.byPacketLength);
}

static void StorageGroup(Io& io, CFG_GENERAL_SETTINGS_LEGACY& r)
{
    Io at = io.reads && io.In().isObject() ? io : io.Element(0);
    if (!io.reads) at.Out()["Name"] = "ReadWrite";
    at.IfBool("OverWrite", FlagOne{r.byOverWrite});
}

static constexpr TableRow kRows[] = {
    {"Locales", &Locales},
    {"Language", Record<&Language>},
    {"AutoMaintain", Record<&AutoMaintain>},
    {"ChannelTitle", &ChannelTitle},
    {"StorageGlobal", Record<&StorageGlobal>},
    {"General", &General},
    {"MediaGlobal", Record<&MediaGlobal>},
    {"StorageGroup", Record<&StorageGroup>},
};

std::span<const TableRow> GeneralTables()
{
    return kRows;
}

}  // namespace kt::tables
