/*
 * Turns what a device says about its encoder into fixed-size structs, and packs the requests and
 * settings that go the other way. Capabilities pass from CReqEncodeGetCfgCaps::ParseResult, which
 * picks the channel, through ParseEncodeConfigCaps and ParseFormats to ParseEncodeFormatCaps,
 * which handles one format and has its resolution names turned into sizes. The plans and settings
 * further down are plain Fields overloads. The parsers of capabilities rely on the output having
 * been zeroed once at the top of that path, since they skip what a device leaves out.
 */
#include "ktprotocolstack/video/Encode.h"

#include <algorithm>

#include "Json/Reader.h"
#include "Utils/NameTables.h"
#include "Utils/ParamConvert.h"
#include "Utils/StrParse.h"
#include "Utils/Text.h"

namespace kt::video {

struct NamedSize
{
    const char* name;
    ResolutionSize size;
};
// The first size is for 625 lines, the second for 525; ParseResolutionSize picks one by comparing
// the standard with Lines525.
struct StandardSize
{
    const char* name;
    ResolutionSize sizes[2];
};

// The encoder knows only these.
constexpr NamedNumber kAudioCompressions[] = {{"PCM", 1},   {"ADPCM", 21}, {"G.711A", 2}, {"G.711Mu", 4},
                                              {"G.726", 5}, {"AMR", 3},    {"AAC", 8}};
// Several names may share a size, as "720P" and "720" do. Names are compared without regard to
// case, so two entries must not differ in case alone: the later one would win.
constexpr NamedSize kResolutions[] = {
    {"NHD", {640, 360}},         {"VGA", {640, 480}},         {"QVGA", {320, 240}},    {"SVCD", {480, 480}},
    {"QQVGA", {160, 128}},       {"SVGA", {800, 592}},        {"SVGA1", {800, 600}},   {"WVGA", {800, 480}},
    {"FWVGA", {854, 480}},       {"DVGA", {960, 640}},        {"XVGA", {1024, 768}},   {"WXGA", {1280, 800}},
    {"WXGA2", {1280, 768}},      {"WXGA3", {1280, 854}},      {"WXGA4", {1366, 768}},  {"SXGA", {1280, 1024}},
    {"SXGA+", {1400, 1050}},     {"WSXGA", {1600, 1024}},     {"UXGA", {1600, 1200}},  {"WUXGA", {1920, 1200}},
    {"ND1", {240, 192}},         {"720P", {1280, 720}},       {"1080P", {1920, 1080}}, {"QFHD", {3840, 2160}},
    {"1_3M", {1280, 960}},       {"1280x960", {1280, 960}},   {"2_5M", {1872, 1408}},  {"1872x1408", {1872, 1408}},
    {"5M", {3744, 1408}},        {"3744x1408", {3744, 1408}}, {"3M", {2048, 1536}},    {"2048x1536", {2048, 1536}},
    {"5_0M", {2432, 2048}},      {"2432x2048", {2432, 2048}}, {"1_2M", {1216, 1024}},  {"1216x1024", {1216, 1024}},
    {"1408x1024", {1408, 1024}}, {"3296x2472", {3296, 2472}}, {"5_1M", {2560, 1920}},  {"2560x1920", {2560, 1920}},
    {"DV720P", {960, 720}},      {"640x512", {640, 512}},     {"HVGAW", {640, 360}},   {"1080N", {960, 1080}},
    {"720", {1280, 720}},        {"1080", {1920, 1080}}};
// By standard: 625 lines, 525 lines.
constexpr StandardSize kStandardResolutions[] = {{"D1", {{704, 576}, {704, 480}}},   {"HD1", {{352, 576}, {352, 480}}},
                                                 {"BCIF", {{704, 288}, {704, 240}}}, {"2CIF", {{704, 288}, {704, 240}}},
                                                 {"CIF", {{352, 288}, {352, 240}}},  {"QCIF", {{176, 144}, {176, 120}}},
                                                 {"960H", {{960, 576}, {960, 480}}}};

void Fields(Io& io, EncodeConfigCapsParam& param)
{
    if (io.reads) return;
    io("channel", param.nChannel)("stream", param.emStream);
    Value config;
    // Channel and stream are already written here, so a text that is empty or no valid JSON only
    // leaves out "config"; the request is still sent.
    if (param.strConfig.empty() || !Reader().parse(param.strConfig.c_str(), config)) return;
    // The device gets a list in either case: an array goes out as it is, while a single object
    // such as {"a":1} becomes [{"a":1}]. A bare number or string is dropped.
    if (config.type() == arrayValue)
        io.Out()["config"] = config;
    else if (config.isObject())  // or null
        io.Out()["config"][0] = config;
}

// ---- what the encoder can do ----

static bool ParseResolutionSize(const Value& value, VideoStandard standard, ResolutionSize* out)
{
    *out = {};
    // The size was zeroed first, so a caller finds 0 by 0 after a failure and not an old value.
    if (!value.isString()) return false;
    const std::string text = value.asString();
    for (const NamedSize& row : kResolutions) {
        if (CompareStringNoCase(row.name, text.c_str()) == 0) *out = row.size;
    }
    for (const StandardSize& row : kStandardResolutions) {
        // The comparison serves as the index: "D1" gives 704 by 576, or 704 by 480 with Lines525.
        // Any other value of the standard falls to the first size.
        if (CompareStringNoCase(row.name, text.c_str()) == 0) *out = row.sizes[standard == Lines525];
    }
    CStrParse sides(text, "x");
    // Comes last and overrides the tables, so "1280x720" needs no entry in them. Text that does
    // not split into exactly two parts keeps what the tables gave.
    if (sides.Size() == 2) *out = {uint16_t(sides.GetInt(0)), uint16_t(sides.GetInt(1))};
    // A zero side marks both an unknown name and a text like "0x720" as no resolution.
    return out->wWidth != 0 && out->wHeight != 0;
}

// Leaves out what is no resolution.
static int32_t ParseResolutions(const Value& list, VideoStandard standard, ResolutionSize (&out)[64])
{
    int32_t count = 0;
    const uint32_t size = list.isArray() ? std::min(list.size(), 64u) : 0;
    // The result counts as 1 or 0, so a rejected entry leaves its slot to the next one: "D1", an
    // unknown name and "CIF" give a count of 2, with CIF in slot 1. Only the first 64 entries are
    // looked at, which keeps count inside the array.
    for (uint32_t i = 0; i < size; ++i) count += ParseResolutionSize(list[i], standard, &out[count]);
    return count;
}

// Expects a freshly zeroed struct: the mask below is built up with |=, and members missing from
// the format keep what they held.
static void ParseEncodeFormatCaps(const Value& format, VideoStandard standard, EncodeFormatCapsInfo* out)
{
    EncodeFormatCapsInfo& r = *out;
    Io io = Io::Reader(format);
    io.At("Audio")("CompressionTypes", ListOf<Names>(r.nAudioCompressionNum, r.emAudioCompressions, kAudioCompressions,
                                                     0, unsigned(NoCase)));
    const Value& video = format["Video"];
    if (video.isNull()) return;

    const Value& individual = video["IndividualResolution"];
    // The mere presence of this member switches to one list for each compression, and
    // "ResolutionTypes" is then ignored.
    r.bIndividualResolution = !individual.isNull();
    if (!r.bIndividualResolution)
        r.nResolutionNum = ParseResolutions(video["ResolutionTypes"], standard, r.stuResolutions);
    const Value& compressions = video["CompressionTypes"];
    for (uint32_t i = 0; compressions.isArray() && i < compressions.size(); ++i) {
        const std::string name = compressions[i].isString() ? compressions[i].asString() : "";
        // Compares the text exactly, case included, unlike the names of resolutions and audio.
        const auto row = std::find(std::begin(kVideoCompressions), std::end(kVideoCompressions), name);
        if (row == std::end(kVideoCompressions)) continue;
        // The place in kVideoCompressions is both the bit in the mask and the row of the
        // individual lists: place 2 sets the value 4 and fills row 2. That table must therefore
        // not grow beyond the 16 rows.
        const size_t bit = size_t(row - kVideoCompressions);
        r.dwVideoCompressionMask |= 1u << bit;
        if (!r.bIndividualResolution) continue;
        r.nResolutionNum = r.nIndividualResolutionNum[bit] =
            ParseResolutions(individual[name.c_str()], standard, r.stuIndividualResolutions[bit]);
    }

    Io options = io.At("Video");
    options("FPSMax", r.nFpsMax)("ResolutionFPSMax", r.nResolutionFpsMax);
    // Limits for each resolution replace the general one, so a device that sends "FPSMax" 25
    // together with them ends with nFpsMax 0. This has to follow the line that reads both.
    if (!video["ResolutionFPSMax"].isNull()) r.nFpsMax = 0;
    options("H264Profile", List{r.nH264ProfileNum, r.byH264Profiles});
    // Takes both numbers or neither: [32, 4096] sets 32 and 4096, a list with a single number
    // changes nothing, and numbers after the second are ignored.
    const auto pair = [&](const char* key, int32_t& first, int32_t& second) {
        const Value& numbers = video[key];
        if (!numbers.isArray() || numbers.size() < 2) return;
        first = numbers[0].asInt();
        second = numbers[1].asInt();
    };
    pair("BitRateOptions", r.nMinBitRate, r.nMaxBitRate);
    pair("CifPFrameSize", r.nMinCifPFrameSize, r.nMaxCifPFrameSize);
}

// N comes from the array passed in, 3 for main and extra formats and 2 for snapshots; further
// formats of the device are passed over.
template <size_t N>
static int32_t ParseFormats(const Value& formats, VideoStandard standard, EncodeFormatCapsInfo (&out)[N])
{
    const uint32_t count = formats.isArray() ? std::min(formats.size(), uint32_t(N)) : 0;
    for (uint32_t i = 0; i < count; ++i) ParseEncodeFormatCaps(formats[i], standard, &out[i]);
    return int32_t(count);
}

void ParseEncodeConfigCaps(const Value& caps, VideoStandard standard, EncodeConfigCapsInfo* out)
{
    // Builds a new object in the caller's memory, which zeroes all fields and sets dwSize again in
    // the struct and in every nested format. Nothing of an earlier parse survives, and out must
    // point to room for a whole struct.
    new (out) EncodeConfigCapsInfo();
    out->nMainFormatNum = ParseFormats(caps["MainFormat"], standard, out->stuMainFormats);
    out->nExtraFormatNum = ParseFormats(caps["ExtraFormat"], standard, out->stuExtraFormats);
    out->nSnapFormatNum = ParseFormats(caps["SnapFormat"], standard, out->stuSnapFormats);
}

bool CReqEncodeGetCfgCaps::ParseResult(const Value& answer)
{
    if (!Request::ParseResult(answer)) return false;
    const Value& all = answer["params"]["caps"];
    // Caps of any other type leave the earlier contents in place, and the request still succeeds.
    if (!all.isArray() && !all.isObject() && !all.isNull()) return true;
    // Some devices answer for all channels.
    const uint32_t channel = all.isArray() && all.size() > 1 ? uint32_t(in.nChannel) : 0;
    // With four entries and nChannel 2 the third is taken; a list of one entry serves whatever
    // channel was asked for. A channel past the end, or a negative one, which turns into a huge
    // unsigned number, gives null and thus empty capabilities.
    const Value& own = !all.isArray() ? all : channel < all.size() ? all[channel] : Value::null;
    ParseEncodeConfigCaps(own, emVideoStandard, caps.get());
    return true;
}

// ---- plans ----

struct Resolution
{
    int32_t& type;
};
static void Convert(Io& at, const Resolution& resolution)
{
    if (at.reads)
        resolution.type = GetResolutionType(at.In().isString() ? at.In().asString().c_str() : "");
    else
        at.Out() = GetResolutionName(resolution.type);
}

void Fields(Io& io, EncodePlanParam& param)
{
    io("Channel", param.dwChannel)("ExpectTime", param.dwExpectTime)("Capacity", param.dwCapacity);
}

void Fields(Io& io, EncodePlanResult& result)
{
    io.IfPresent("BitRate", result.dwBitRate).IfPresent("Resolution", Resolution{result.emResolution});
    // Without an array the count and the list stay as they were, instead of being emptied.
    if (io.Has("ResolutionTypes", arrayValue))
        io("ResolutionTypes", ListOf<Resolution>(result.nResolutionTypeNum, result.emResolutionTypes));
}

void Fields(Io& io, EncodePlanByResolutionParam& param)
{
    io("Channel", param.dwChannel)("Resolution", Resolution{param.emResolution})("BitRate", param.dwBitRate);
    io("Capacity", param.dwCapacity);
}

void Fields(Io& io, EncodePlanByResolutionResult& r)
{
    io.IfPresent("ExpectTime", r.dwExpectTime);
}

// ---- settings ----

void Fields(Io& io, EncodeSmoothPair& pair)
{
    io("IPSmooth", pair.nIPSmooth);
    // Reading keeps the number exactly as the device sent it; only writing reduces it to 1 or 0.
    if (io.reads)
        io("AdaptEnable", pair.nAdaptEnable);
    else
        io("AdaptEnable", OneOrZero{pair.nAdaptEnable});
}

void Fields(Io& io, EncodeSmoothInfo& info)
{
    io("ExtraFormat", info.stuExtra);
    // Unlike an IfPresent field, this one is always assigned: a missing member reads as null and
    // gives 0.
    if (io.reads)
        info.stuMain[0].nIPSmooth = io.In()["MainFormat"][0u]["IPSmooth"].asInt();
    else
        io.Out()["MainFormat"][0]["IPSmooth"] = info.stuMain[0].nIPSmooth;
}

void Fields(Io& io, EncodeStreamConfigItem& item)
{
    io("Compression", item.szCompression)("Policy", item.nPolicy)("Enable", item.bEnable);
    io("Width", item.nWidth)("Height", item.nHeight)("FPS", item.fFPS);
}

void Fields(Io& io, EncodeStreamConfigList& list)
{
    io("channel", list.nChannel)("config", List{list.nCount, list.stuItems, NegativeIsNone});
}

bool Fields(Io& io, EncodeCapsList& list)
{
    // The list is left untouched here, so false lets the caller tell a missing list from an empty
    // one.
    if (!io.Has("caps")) return false;
    io("caps", List{list.nCount, list.nCaps, NegativeIsNone});
    return true;
}

void Fields(Io& io, EncodeChannelList& list)
{
    io("Channels", List{list.dwCount, list.nChannels});
}

void Fields(Io& io, EncodeBitrateList& list)
{
    io("Bitrate", List{list.nCount, list.nBitRates});
}

// ---- copies ----

void CopyEncodeConfigCapsParam(const EncodeConfigCapsParam* from, EncodeConfigCapsParam* to)
{
    using T = EncodeConfigCapsParam;
    // Fields are named one by one, here and in the copies below, so a new field is not copied
    // until it is added to its list.
    CopyFields(from, to, &T::nChannel, &T::emStream, &T::strConfig);
}

void CopyEncodeFormatCapsInfo(const EncodeFormatCapsInfo* from, EncodeFormatCapsInfo* to)
{
    using T = EncodeFormatCapsInfo;
    CopyFields(from, to, &T::emAudioCompressions, &T::nAudioCompressionNum, &T::dwVideoCompressionMask,
               &T::stuResolutions, &T::nResolutionFpsMax, &T::nResolutionNum, &T::nMaxBitRate, &T::nMinBitRate,
               &T::byH264Profiles, &T::nH264ProfileNum, &T::nMaxCifPFrameSize, &T::nMinCifPFrameSize, &T::nFpsMax,
               &T::stuIndividualResolutions, &T::bIndividualResolution, &T::nIndividualResolutionNum);
}

void CopyEncodeConfigCapsInfo(const EncodeConfigCapsInfo* from, EncodeConfigCapsInfo* to)
{
    using T = EncodeConfigCapsInfo;
    // The nested formats go through their own copy function entry by entry, since each carries a
    // dwSize of its own.
    CopyFields(from, to, Entries(&T::stuMainFormats, CopyEncodeFormatCapsInfo),
               Entries(&T::stuExtraFormats, CopyEncodeFormatCapsInfo),
               Entries(&T::stuSnapFormats, CopyEncodeFormatCapsInfo), &T::nMainFormatNum, &T::nExtraFormatNum,
               &T::nSnapFormatNum);
}

}  // namespace kt::video
