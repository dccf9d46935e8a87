#include "ktprotocolstack/tables/EncodeTable.h"

#include <algorithm>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/tables/TableRow.h"

namespace kt::tables {
namespace {

constexpr const char* kAudioTexts[][2] = {{"G711A", "G.711A"}, {"G711U", "G.711Mu"}};  // the others are the same
constexpr uint8_t kQualityPercents[] = {10, 30, 50, 60, 80, 100};                      // of the levels from 1 on
constexpr uint8_t kPercent = 0x80;  // a quality of 1 to 100 rather than 1 to 6
constexpr const char* kStreams[] = {"MainFormat", "ExtraFormat"};

void Resolution(Io& video, uint8_t& resolution, int32_t standard)
{
    if (!video.reads) {
        const LegacyFrameSize size =
            resolution < std::size(kLegacyFrameSizes) ? kLegacyFrameSizes[resolution] : LegacyFrameSize{};
        video.Out()["Width"] = size.width;
        video.Out()["Height"] = size.ntscHeight != 0 && standard != 0 ? size.ntscHeight : size.height;
        return;
    }
    const Value &width = video.In()["Width"], &height = video.In()["Height"];
    if (width.isNull() || height.isNull()) return;
    const auto found =
        std::find_if(std::begin(kLegacyFrameSizes), std::end(kLegacyFrameSizes), [&](const LegacyFrameSize& size) {
            const bool pal = size.ntscHeight == 0 || standard == 0;
            return size.width == width.asInt() && ((pal && size.height == height.asInt()) ||
                                                   (!pal && standard == 1 && size.ntscHeight == height.asInt()));
        });
    resolution = found == std::end(kLegacyFrameSizes) ? 0 : uint8_t(found - kLegacyFrameSizes);
}

// Snapshots may have less than one frame a second: -n is one in n seconds.
double RateFromLegacy(int32_t rate)
{
    return rate < 0 ? 1.0 / -double(rate) : rate;
}

int32_t RateToLegacy(double rate)
{
    return Value(rate > 0 && rate < 1 ? -(1 / rate + 0.5) : std::max(rate, 0.0)).asInt();
}

void QualityScale(Io& at, uint8_t quality)
{
    if (!at.reads) at.Out()["QualityRange"] = quality & kPercent ? 100 : 6;
}

void Stream(Io at, CFG_ENCODE_LEGACY_STREAM& r, int32_t standard)
{
    at.IfPresent("VideoEnable", FlagOne{r.bVideoEnable});
    QualityScale(at, r.byQuality);
    Io video = at.At("Video");
    video.IfPresent("Compression", r.byCompression);
    Resolution(video, r.byResolution, standard);
    video.IfPresent("BitRateControl", Names{r.byBitRateControl, -1});
    uint8_t quality = r.byQuality & ~kPercent;
    video.IfPresent("Quality", Signed{quality});
    if (at.reads) r.byQuality = uint8_t((r.byQuality & kPercent) | (quality & ~kPercent));
    video.IfPresent("BitRate", Signed{r.wBitRate}).IfPresent("FPS", Signed{r.byFrameRate});
    video.IfPresent("GOP", Signed{r.byGop});
    video.IfPresent("Profile", r.byH264Profile);
    at.IfPresent("AudioEnable", FlagOne{r.bAudioEnable});
    Io audio = at.At("Audio");
    audio.IfPresent("Compression", r.byAudioFormat);
    audio.IfPresent("Frequency", Signed{r.dwAudioFrequency}).IfPresent("Depth", Signed{r.wAudioDepth});
}

void Snapshot(Io video, CFG_ENCODE_LEGACY_STREAM& r, int32_t standard)
{
    video.IfPresent("Compression", r.byCompression);
    Resolution(video, r.byResolution, standard);
    QualityScale(video, r.byQuality);
    const uint8_t scale = r.byQuality & kPercent, quality = r.byQuality & ~kPercent;
    const bool level = scale != 0 || quality <= 9;  // else the record holds a percentage for one of six levels
    if (!video.reads) {
        const auto percent = std::find(std::begin(kQualityPercents), std::end(kQualityPercents), quality);
        const bool known = percent != std::end(kQualityPercents);
        video.Out()["Quality"] = level ? int32_t(quality) : known ? int32_t(percent - kQualityPercents) + 1 : 0;
        video.Out()["FPS"] = RateFromLegacy(int8_t(r.byFrameRate));
        return;
    }
    const Value &sent = video.In()["Quality"], &rate = video.In()["FPS"];
    const int32_t value = sent.asInt();
    if (!sent.isNull() && level)
        r.byQuality = uint8_t(scale | (value & ~kPercent));
    else if (!sent.isNull() && value >= 1 && value <= int32_t(std::size(kQualityPercents)))
        r.byQuality = kQualityPercents[value - 1];
    if (!rate.isNull()) r.byFrameRate = uint8_t(RateToLegacy(rate.asDouble()));
}

bool Encode(Io& io, CFG_ENCODE_LEGACY& r, const ProtocolFixParam& param)
{
    const uint32_t size = io.reads ? param.nOutputLength : param.nInputLength;
    if (size < 409) return false;  // the shortest record that programs ever had
    Io main = io.At("MainFormat"), extra = io.At("ExtraFormat");
    for (uint32_t i = 0; i < std::size(r.stuMainStream); ++i) {
        Stream(main.Element(i), r.stuMainStream[i], param.nVideoStandard);
        Stream(extra.Element(i), r.stuExtraStream[i], param.nVideoStandard);
    }
    if (size < sizeof r) return false;
    Io snapshots = io.At("SnapFormat");
    for (uint32_t i = 0; i < std::size(r.stuSnapStream); ++i) {
        Io snapshot = snapshots.Element(i);
        Snapshot(snapshot.At("Video"), r.stuSnapStream[i], param.nVideoStandard);
        if (i > 0) continue;
        if (io.reads)
            snapshot("SnapEnable", Signed{r.bSnapEnable});
        else
            snapshot("SnapEnable", Flag{r.bSnapEnable});
    }
    return true;
}

// ---- the older text ----

constexpr int kStreamCount = 3, kSnapshotCount = 2;

Value AudioFormat(const Value& format, int from)
{
    for (const auto& names : kAudioTexts) {
        if (format.isString() && format.asString() == names[from]) return names[1 - from];
    }
    return format;
}

void PackEncodeText(const Value& document, Value& table)
{
    const Value& encode = document["Encode"];
    for (const char* const format : kStreams) {
        for (int i = 0; i < kStreamCount; ++i) {
            const Value& legacy = encode[format][i];
            Value& stream = table[format][i];
            stream["VideoEnable"] = legacy["VideoEn"].asInt() == 1;
            for (const char* key :
                 {"Compression", "Width", "Height", "BitRateControl", "Quality", "FPS", "GOP", "BitRate"})
                stream["Video"][key] = legacy["Video"][key];
            stream["QualityRange"] = 6;
            stream["AudioEnable"] = legacy["AudioEn"].asInt() == 1;
            stream["Audio"]["Compression"] = AudioFormat(encode["Audio"]["Format"], 0);
        }
    }
    for (int i = 0; i < kSnapshotCount; ++i) {
        const Value& legacy = encode["SnapFormat"][i]["Video"];
        Value& video = table["SnapFormat"][i]["Video"];
        for (const char* key : {"Width", "Height", "Quality"}) video[key] = legacy[key].asInt();
        video["QualityRange"] = 6;
        video["FPS"] = RateFromLegacy(legacy["FPS"].asInt());
    }
}

void ParseStreamText(const Value& stream, Value& legacy)
{
    if (!stream["VideoEnable"].isNull()) legacy["VideoEn"] = int32_t(stream["VideoEnable"].asBool());
    if (!stream["AudioEnable"].isNull()) legacy["AudioEn"] = int32_t(stream["AudioEnable"].asBool());
    const Value& video = stream["Video"];
    Within(legacy, "Video", [&](Value& old) {
        for (const char* key : {"Compression", "Width", "Height", "BitRateControl", "Quality", "BitRate"})
            CopyPresent(video, key, old, key);
        for (const char* key : {"FPS", "GOP"}) {
            if (!video[key].isNull()) old[key] = video[key].asInt();
        }
    });
}

void ParseSnapshotText(const Value& video, Value& legacy)
{
    Within(legacy, "Video", [&](Value& old) {
        for (const char* key : {"Width", "Height", "Quality"}) {
            if (!video[key].isNull()) old[key] = video[key].asInt();
        }
        if (!video["FPS"].isNull()) old["FPS"] = RateToLegacy(video["FPS"].asDouble());
    });
}

void ParseEncodeText(const Value& table, Value& document)
{
    Within(document, "Encode", [&](Value& encode) {
        const Value& audio = table["MainFormat"][0]["Audio"]["Compression"];
        if (!audio.isNull()) encode["Audio"]["Format"] = AudioFormat(audio, 1);
        for (const char* const format : kStreams) {
            Within(encode, format, [&](Value& streams) {
                for (int i = 0; i < kStreamCount; ++i)
                    Within(streams, i, [&](Value& legacy) { ParseStreamText(table[format][i], legacy); });
            });
        }
        Within(encode, "SnapFormat", [&](Value& snapshots) {
            for (int i = 0; i < kSnapshotCount; ++i)
                Within(snapshots, i, [&](Value& old) { ParseSnapshotText(table["SnapFormat"][i]["Video"], old); });
        });
    });
}

constexpr TableRow kRows[] = {{"Encode", Record<&Encode>, Text<&PackEncodeText>, Text<&ParseEncodeText>}};

}  // namespace

void StartLike(const CFG_ENCODE_LEGACY& record, CFG_ENCODE_LEGACY& fresh)
{
    const auto copy = [](const auto& from, auto& to) {
        for (size_t i = 0; i < std::size(from); ++i) to[i].byQuality = from[i].byQuality & kPercent;
    };
    copy(record.stuMainStream, fresh.stuMainStream);
    copy(record.stuExtraStream, fresh.stuExtraStream);
}

std::span<const TableRow> EncodeTables()
{
    return kRows;
}

}  // namespace kt::tables
