#include "ktprotocolstack/tables/VideoTables.h"

#include "Utils/Text.h"
#include "ktprotocolstack/tables/TableRow.h"

namespace kt::tables {

static constexpr const char* kColorKeys[] = {"Brightness", "Contrast", "Saturation", "Hue"};

void Fields(Io& io, CFG_VIDEOCOLOR_LEGACY_SECTION& r)
{
    io.IfPresent("Brightness", Signed{r.byBrightness}).IfPresent("Contrast", Signed{r.byContrast});
    io.IfPresent("Saturation", Signed{r.bySaturation}).IfPresent("Hue", Signed{r.byHue});
    io("TimeSection", Remapped{r.stuTimeSection});
}

static void VideoColor(Io& io, CFG_VIDEOCOLOR_LEGACY& r)
{
    if (io.reads && io.In().isObject())
        Fields(io, r.stuSection[0]);
    else
        Convert(io, r.stuSection);
}

static void PackColorText(const Value& document, Value& table)
{
    Within(table, 0, [&](Value& color) {
        for (const char* key : kColorKeys) CopyPresent(document["Encode"]["VideoColor"], key, color, key);
    });
}

static void ParseColorText(const Value& table, Value& document)
{
    const Value& color = table.isObject() ? table : table[0];
    Within(document, "Encode", [&](Value& encode) {
        Within(encode, "VideoColor", [&](Value& legacy) {
            for (const char* key : kColorKeys) CopyPresent(color, key, legacy, key);
        });
    });
}

static void VideoStandard(Io& io, CFG_VIDEOSTANDARD_LEGACY& r)
{
    Convert(io, r.dwVideoStandard);
}

void Fields(Io& io, CFG_VIDEOINOPTIONS_LEGACY_NIGHT& r)
{
    io.IfPresent("SunriseHour", Signed{r.bySunriseHour}).IfPresent("SunriseMinute", Signed{r.bySunriseMinute});
    io.IfPresent("SunriseSecond", Signed{r.bySunriseSecond}).IfPresent("SunsetHour", Signed{r.bySunsetHour});
    io.IfPresent("SunsetMinute", Signed{r.bySunsetMinute}).IfPresent("SunsetSecond", Signed{r.bySunsetSecond});
    io.IfPresent("WhiteBalance", r.byWhiteBalance).IfPresent("GainRed", Signed{r.byGainRed});
    io.IfPresent("GainBlue", Signed{r.byGainBlue}).IfPresent("GainGreen", Signed{r.byGainGreen});
    io.IfPresent("Gain", Signed{r.byGain}).IfPresent("GainAuto", Signed{r.byGainAuto});
    io.IfPresent("BrightnessThreshold", Signed{r.byBrightnessThreshold})
        .IfPresent("ReferenceLevel", Signed{r.byReferenceLevel});
    io.IfPresent("ExposureSpeed", Signed{r.byExposureSpeed}).IfPresent("ExposureValue1", r.fExposureValue1);
    io.IfPresent("ExposureValue2", r.fExposureValue2).IfPresent("WideDynamicRange", Signed{r.byWideDynamicRange});
}

static void VideoInOptions(Io& io, CFG_VIDEOINOPTIONS_LEGACY& r)
{
    io.IfPresent("ExposureSpeed", Signed{r.byExposureSpeed}).IfPresent("Backlight", Signed{r.byBacklight});
    io.IfPresent("Mirror", Flag{r.bMirror}).IfPresent("IrisAuto", Flag{r.bIrisAuto});
    io.IfPresent("WhiteBalance", r.byWhiteBalance).IfPresent("SignalFormat", r.bySignalFormat);
    io.IfPresent("Rotate90", Signed{r.byRotate90}).IfPresent("ExposureValue1", r.fExposureValue1);
    io.IfPresent("ExposureValue2", r.fExposureValue2).IfPresent("NightOptions", r.stuNightOptions);
    io.IfPresent("GainRed", Signed{r.byGainRed}).IfPresent("GainBlue", Signed{r.byGainBlue});
    io.IfPresent("GainGreen", Signed{r.byGainGreen}).IfPresent("ExternalSync", Signed{r.wExternalSync});
    io.IfPresent("WideDynamicRange", Signed{r.byWideDynamicRange});
    if (io.reads)
        io.IfPresent("Flip", Flag{r.bFlip});
    else
        io("Flip", r.bFlip);  // as the number that it is
    if (!io.reads)
        io("ExternalSyncPhase", r.byExternalSyncPhase);
    else if (const Value& phase = io.In()["ExternalSyncPhase"]; !phase.isNull())
        r.byExternalSyncPhase = uint8_t(Value(double(phase.asFloat())).asInt());
    Io flash = io.At("FlashControl");
    flash.IfPresent("Mode", Signed{r.byFlashMode}).IfPresent("Value", Signed{r.byFlashValue});
    flash.IfPresent("Pole", Signed{r.byFlashPole}).IfPresent("PreValue", Signed{r.byFlashPreValue});
}

static void DvripTrans(Io& io, CFG_DVRIP_TRANS_LEGACY& r)
{
    if (!io.reads) {
        io.Out()["StreamPolicy"];  // null when it has no name
        io("StreamPolicy", r.dwStreamPolicy);
        if (r.bStreamPolicyEnable == 0) io.Out()["StreamPolicy"] = "None";
        return;
    }
    int32_t policy = -1;
    io("StreamPolicy", Names{policy, kStreamPolicies, -1, NoCase});
    r.bStreamPolicyEnable = policy >= 0;
    if (policy >= 0)
        r.dwStreamPolicy = uint32_t(policy);
    else if (CompareStringNoCase(io.In()["StreamPolicy"].asCString(), "None") != 0)
        r.dwStreamPolicy = 0;
}

static constexpr TableRow kRows[] = {
    {"VideoColor", Record<&VideoColor>, Text<&PackColorText>, Text<&ParseColorText>},
    {"VideoStandard", Record<&VideoStandard>},
    {"DVRIP_TRANS", Record<&DvripTrans>},
    {"VideoInOptions", Record<&VideoInOptions>},
};

std::span<const TableRow> VideoTables()
{
    return kRows;
}

}  // namespace kt::tables
