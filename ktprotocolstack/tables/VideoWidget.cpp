#include "ktprotocolstack/tables/VideoWidget.h"

#include <algorithm>
#include <cstring>

#include "ktprotocolstack/tables/TableRow.h"

namespace kt::tables {

// Four numbers in a list; a shorter one is not read.
template <class T>
static void Four(Io& io, const char* key, T&& field)
{
    if (!io.reads || io.In()[key].size() >= 4) io(key, field);
}

struct PackedColor
{
    uint32_t& word;
    bool blueFirst = false;
};

static void Convert(Io& at, const PackedColor& color)
{
    const int red = color.blueFirst ? 16 : 0, blue = 16 - red;
    const int shifts[] = {red, 8, blue, 24};
    if (at.reads) color.word = 0;
    for (int i = 0; i < 4; ++i) {
        if (at.reads)
            color.word |= uint32_t(uint8_t(std::clamp(at.In()[i].asInt(), 0, 255))) << shifts[i];
        else
            at.Out()[i] = int32_t(color.word >> shifts[i] & 0xff);
    }
}

// Wide places for numbers of 32 bits.
template <class Number>
struct Sides
{
    int64_t (&rect)[4];
};

template <class Number>
void Convert(Io& at, const Sides<Number>& sides)
{
    for (int i = 0; i < 4; ++i) {
        if (!at.reads)
            at.Out()[i] = int32_t(sides.rect[i]);
        else if constexpr (std::is_signed_v<Number>)
            sides.rect[i] = at.In()[i].asInt();
        else
            sides.rect[i] = at.In()[i].asUInt();
    }
}

void Fields(Io& io, CFG_VIDEOWIDGET_OSD_LEGACY_TITLE& r)
{
    io.IfPresent("Text", r.szText);
    Four(io, "Rect", r.stuRect);
    Four(io, "BackColor", PackedColor{r.dwBackColor});
    Four(io, "FrontColor", PackedColor{r.dwFrontColor});
    io.IfPresent("PreviewBlend", FlagOne{r.bPreviewBlend}).IfPresent("EncodeBlend", FlagOne{r.bEncodeBlend});
}

static void Osd(Io& io, CFG_VIDEOWIDGET_OSD_LEGACY& r)
{
    io("CustomTitle", r.stuTitles);
}

void Fields(Io& io, CFG_VIDEOWIDGET_COVER_LEGACY_BLOCK& r)
{
    Four(io, "Rect", Sides<int32_t>{r.stuRect});
    io.IfPresent("PreviewBlend", FlagOne{r.bPreviewBlend}).IfPresent("EncodeBlend", FlagOne{r.bEncodeBlend});
    Four(io, "FrontColor", PackedColor{r.dwColor, true});
}

static void Cover(Io& io, CFG_VIDEOWIDGET_COVER_LEGACY& r)
{
    if (io.reads && io.In()["Covers"].isNull()) std::memset(r.stuCovers, 0, sizeof r.stuCovers);
    const size_t most = std::size(r.stuCovers);
    io("Covers", List{r.byCoverCount, &r.stuCovers[0], int64_t(io.reads ? std::min<size_t>(r.byCoverMax, most) : most),
                      ArrayWhenEmpty});
}

void Fields(Io& io, CFG_VIDEOWIDGET_CHANNEL_LEGACY_TITLE& r)
{
    Four(io, "BackColor", PackedColor{r.dwBackColor});
    Four(io, "FrontColor", PackedColor{r.dwFrontColor});
    Four(io, "Rect", Sides<uint32_t>{r.stuRect});
    io.IfPresent("EncodeBlend", FlagOne{r.bEncodeBlend});
}

static void Channel(Io& io, CFG_VIDEOWIDGET_CHANNEL_LEGACY& r)
{
    io("ChannelTitle", r.stuChannelTitle)("TimeTitle", r.stuTimeTitle);
    io.At("TimeTitle").IfPresent("ShowWeek", FlagOne{r.stuTimeTitle.bShowWeek});
}

static void WaterMark(Io& io, CFG_VIDEOWATERMARK_LEGACY& r)
{
    Io at = io.reads && io.In().isArray() ? io.Element(0) : io;
    at.IfPresent("Enable", FlagOne{r.nEnable}).IfPresent("String", r.szString);
    if (at.reads && !at.In()["String"].isNull()) r.bStringValid = 1;
}

// ---- the older texts ----

static constexpr const char* kColorParts[] = {"Red", "Green", "Blue", "Alpha"};
static constexpr const char* kSides[] = {"Left", "Top", "Right", "Bottom"};
static constexpr const char* kBlends[] = {"EncodeBlend", "PreviewBlend"};

enum class Overlay
{
    Title,
    Cover,  // has no colours
    CustomTitle,
};

// Calls `convert(key, names of the four parts)` for the colours and the rectangle.
template <class Take>
static void ForEachFour(Overlay kind, Take convert)
{
    if (kind != Overlay::Cover) {
        convert("FrontColor", kColorParts);
        convert("BackColor", kColorParts);
    }
    convert("Rect", kSides);
}

static void PackOverlay(Overlay kind, const Value& legacy, Value& overlay)
{
    ForEachFour(kind, [&](const char* key, const char* const(&names)[4]) {
        for (int i = 0; i < 4; ++i) {
            if (!legacy[key][names[i]].isNull()) overlay[key][i] = legacy[key][names[i]];
        }
    });
    if (kind == Overlay::Title) {
        if (!legacy["Show"].isNull()) overlay["EncodeBlend"] = legacy["Show"].asInt() == 1;
        return;
    }
    for (const char* key : kBlends) {
        if (!legacy[key].isNull()) overlay[key] = legacy[key].asInt() == 1;
    }
}

static void ParseOverlay(Overlay kind, const Value& overlay, Value& legacy)
{
    ForEachFour(kind, [&](const char* key, const char* const(&names)[4]) {
        if (overlay[key].size() < 4) return;
        for (int i = 0; i < 4; ++i) legacy[key][names[i]] = overlay[key][i];
    });
    if (kind == Overlay::Title) {
        if (!overlay["EncodeBlend"].isNull()) legacy["Show"] = int32_t(overlay["EncodeBlend"].asBool());
        return;
    }
    for (const char* key : kBlends) {
        if (!overlay[key].isNull()) legacy[key] = int32_t(overlay[key].asBool());
    }
}

static void PackWidgetText(const Value& document, Value& table)
{
    const Value& encode = document["Encode"];
    const auto list = [&](Overlay kind, const Value& legacy, const char* key) {
        Within(table, key, [&](Value& overlays) {
            for (int i = 0; i < int(legacy.size()); ++i)
                Within(overlays, i, [&](Value& overlay) { PackOverlay(kind, legacy[i], overlay); });
        });
    };
    Within(table, "ChannelTitle", [&](Value& title) { PackOverlay(Overlay::Title, encode["ChnTitle"], title); });
    Within(table, "TimeTitle", [&](Value& title) { PackOverlay(Overlay::Title, encode["TimeTitle"], title); });
    list(Overlay::Cover, encode["Covers"]["CoverBlock"], "Covers");
    list(Overlay::CustomTitle, encode["UserDefinedOSD"]["OSDs"], "CustomTitle");
}

static void ParseWidgetText(const Value& table, Value& document)
{
    const auto title = [&](const char* key, const char* old) {
        if (table[key].isNull()) return;
        Within(document, "Encode", [&](Value& encode) {
            Within(encode, old, [&](Value& legacy) { ParseOverlay(Overlay::Title, table[key], legacy); });
        });
    };
    const auto list = [&](Overlay kind, const char* key, const char* group, const char* old) {
        if (table[key].isNull()) return;  // those that are there stay
        Value legacy;
        for (int i = 0; i < int(table[key].size()); ++i) ParseOverlay(kind, table[key][i], legacy[i]);
        document["Encode"][group][old].swap(legacy);
    };
    title("ChannelTitle", "ChnTitle");
    title("TimeTitle", "TimeTitle");
    list(Overlay::Cover, "Covers", "Covers", "CoverBlock");
    list(Overlay::CustomTitle, "CustomTitle", "UserDefinedOSD", "OSDs");
}

static void PackWaterMarkText(const Value& document, Value& table)
{
    const Value& marks = document["WaterMark"];
    const Value& legacy = marks.isArray() ? marks[0] : marks;
    if (!legacy["En"].isNull()) table["Enable"] = legacy["En"].asInt() == 1;
    CopyPresent(legacy, "String", table, "String");
}

static void ParseWaterMarkText(const Value& table, Value& document)
{
    if (!table.isArray() && !table.isObject()) return;
    const auto mark = [](const Value& now, Value& legacy) {
        legacy["En"] = int32_t(now["Enable"].asBool());
        legacy["String"] = now["String"];
    };
    const bool several = std::as_const(document)["WaterMark"].isArray();
    if (!several) {
        mark(table.isArray() ? table[0] : table, document["WaterMark"]);
    } else if (!table.isArray()) {
        mark(table, document["WaterMark"][0]);
    } else {
        for (int i = 0; i < int(table.size()); ++i) mark(table[i], document["WaterMark"][i]);
    }
}

static constexpr TableRow kRows[] = {
    {"VideoWidget", nullptr, Text<&PackWidgetText>, Text<&ParseWidgetText>},
    {"VideoWidget_OSD", Record<&Osd>},
    {"VideoWidget_COVER", Record<&Cover>},
    {"VideoWidget_CHANNEL", Record<&Channel>},
    {"VideoWaterMark", Record<&WaterMark>, Text<&PackWaterMarkText>, Text<&ParseWaterMarkText>},
};

std::span<const TableRow> WidgetTables()
{
    return kRows;
}

}  // namespace kt::tables
