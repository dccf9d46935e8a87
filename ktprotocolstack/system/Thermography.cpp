#include "ktprotocolstack/system/Thermography.h"

#include <climits>

#include "Utils/EnumText.h"

namespace kt::system {
namespace {

// Bit 0 stands for names that are not in the table.
template <size_t N>
void Offered(Io& io, const char* key, uint32_t& bits, const char* const (&table)[N])
{
    io(key, NameBits{bits, table});
    const Value& names = io.In()[key];
    for (uint32_t i = 0; io.reads && names.type() == arrayValue && i < names.size(); ++i) {
        if (ConvertStringToEnum(names[i], table) == 0) bits |= 1;
    }
}

}  // namespace

void Fields(Io& io, ThermoGainAutoSwitch& r)
{
    io("LowToHigh", r.nLowToHigh)("LHROI", r.nLHROI)("HighToLow", r.nHighToLow)("HLROI", r.nHLROI);
}

void Fields(Io& io, ThermoOptimizedRegion& r)
{
    io("Enable", r.bEnable)("Type", r.emType)("Regions", List{r.nRegionCount, r.stuRegions});
}

void Fields(Io& io, ThermoPicture& r)
{
    io("EZoom", r.nEZoom)("SmartOptimizer", r.nSmartOptimizer)("ThermographyGamma", r.nThermographyGamma);
    io("Agc", r.nAgc)("AgcMaxGain", r.nAgcMaxGain)("AgcPlateau", r.nAgcPlateau);
    io("Colorization", r.emColorization).IfPresent("OptimizedRegion", r.stuOptimizedRegion);
}

void Fields(Io& io, ThermoPresetInfo& r)
{
    if (io.reads || r.nBrightness != INT_MIN) io("Brightness", r.nBrightness);
    if (io.reads || r.nSharpness != INT_MIN) io("Sharpness", r.nSharpness);
    Fields(io, r.stuPicture);
}

void Fields(Io& io, ThermoExPreset& r)
{
    Fields(io, r.stuPicture);
    io("Mode", r.emMode)("Auto", r.stuAuto)("BaseBrightness", r.nBaseBrightness);
    io("StretchIntensity", r.nStretchIntensity)("ContrastRect", r.nContrastRect);
    Io high = io.At("HighTempGainMode");
    high("Agc", r.nHighTempAgc)("AgcMaxGain", r.nHighTempAgcMaxGain)("AgcPlateau", r.nHighTempAgcPlateau);
}

bool Convert(Io& at, ThermoExPresetList& r)
{
    Convert(at, List{r.nCount, r.stuPresets, ArrayWhenEmpty});
    return !at.reads || at.In().isArray();
}

void Fields(Io& io, ThermoCaps& r)
{
    Io caps = io.At("caps");
    caps("Brightness", r.stuBrightness)("Sharpness", r.stuSharpness)("SmartOptimizer", r.stuSmartOptimizer);
    caps("EZoom", r.stuEZoom)("ThermographyGamma", r.stuThermographyGamma)("FFCPeriod", r.stuFFCPeriod);
    Offered(caps, "PresetModes", r.nPresetModes, kSceneModes);
    Offered(caps, "PresetROIModes", r.nPresetROIModes, kRegionTypes);
    Offered(caps, "PresetColorization", r.nPresetColorization, kThermoPictureColorizations);
}

void Fields(Io& io, ThermoSystemInfo& r)
{
    Io info = io.At("sysInfo");
    info("SerialNumber", r.szSerialNumber)("SoftwareVersion", r.szSoftwareVersion);
    info("FirmwareVersion", r.szFirmwareVersion)("LibVersion", r.szLibVersion);
}

void Fields(Io& io, ThermoSceneMode& r)
{
    io("mode", r.emMode);
}

void Fields(Io& io, ThermoLinkVideo& r)
{
    io("linkVideoChannel", r.nChannels)("speed", r.dbSpeed);
}

void Fields(Io& io, ThermoFFCMode& r)
{
    io("Mode", r.emMode)("Period", r.nPeriod);
}

void Fields(Io& io, ThermoModeRate& r)
{
    io("Mode", r.nMode)("Rate", r.nRate);
}

void Fields(Io& io, ThermoLCEState& r)
{
    io("LCEValue", r.nLCEValue)("HistGramValue", r.nHistGramValue);
}

}  // namespace kt::system
