#include "ktprotocolstack/system/Thermography.h"

#include <climits>

namespace kt::system {

void Fields(Io& io, ThermoGainAutoSwitch& r)
{
    io("LowToHigh", r.nLowToHigh)("LHROI", r.nLHROI)("HighToLow", r.nHighToLow)("HLROI", r.nHLROI);
}

void Fields(Io& io, ThermoOptimizedRegion& r)
{
    if (!io.Has()) return;
    io("Enable", r.bEnable)("Type", r.emType)("Regions", ListOf<Unchecked<Rect>>(r.nRegionCount, r.stuRegions));
}

void Fields(Io& io, ThermoPicture& r)
{
    io("EZoom", r.nEZoom)("SmartOptimizer", r.nSmartOptimizer)("ThermographyGamma", r.nThermographyGamma);
    io("Agc", r.nAgc)("AgcMaxGain", r.nAgcMaxGain)("AgcPlateau", r.nAgcPlateau);
    io("Colorization", r.emColorization)("OptimizedRegion", r.stuOptimizedRegion);
}

void Fields(Io& io, ThermoPresetInfo& r)
{
    if (io.reads || r.nBrightness != INT_MIN) io("Brightness", r.nBrightness);
    if (io.reads || r.nSharpness != INT_MIN) io("Sharpness", r.nSharpness);
    Fields(io, r.stuPicture);
}

void Fields(Io& io, ThermoExPreset& r)
{
    if (io.reads) r.stuPicture = {};  // also its region, when the device gives none
    Fields(io, r.stuPicture);
    io("Mode", r.emMode)("Auto", r.stuAuto)("BaseBrightness", r.nBaseBrightness);
    io("StretchIntensity", r.nStretchIntensity);
    int32_t corners = int32_t(std::size(r.nContrastRect));
    if (io.reads)
        io("ContrastRect", r.nContrastRect);
    else
        io("ContrastRect", ListOf<Signed>(corners, r.nContrastRect));
    Io high = io.At("HighTempGainMode");
    high("Agc", r.nHighTempAgc)("AgcMaxGain", r.nHighTempAgcMaxGain)("AgcPlateau", r.nHighTempAgcPlateau);
}

bool Convert(Io& at, ThermoExPresetList& r)
{
    if (!at.In().isArray()) return false;
    Convert(at, List{r.nCount, r.stuPresets, ArrayWhenEmpty});
    return true;
}

void Fields(Io& io, ThermoCaps& r)
{
    Io caps = io.At("caps");
    caps("Brightness", r.stuBrightness)("Sharpness", r.stuSharpness)("SmartOptimizer", r.stuSmartOptimizer);
    caps("EZoom", r.stuEZoom)("ThermographyGamma", r.stuThermographyGamma)("FFCPeriod", r.stuFFCPeriod);
    caps.IfArray("PresetModes", NameBits{r.nPresetModes, kThermoSceneModes, UnknownIsFirst});
    caps.IfArray("PresetROIModes", NameBits{r.nPresetROIModes, kThermoRegionTypes, UnknownIsFirst});
    caps.IfArray("PresetColorization", NameBits{r.nPresetColorization, kThermoPalettes, UnknownIsFirst});
}

void Fields(Io& io, ThermoSystemInfo& r)
{
    Io info = io.At("sysInfo");
    info("SerialNumber", r.szSerialNumber)("SoftwareVersion", r.szSoftwareVersion);
    info("FirmwareVersion", r.szFirmwareVersion)("LibVersion", r.szLibVersion);
}

void Fields(Io& io, ThermoPresetInfoAnswer& r)
{
    io("presetInfo", r.stuPreset);
}

bool PackThermoSceneMode(const ThermoChannelValue* record, Value& params)
{
    return record && WithinAllowance([&] { params["mode"] = ThermoSceneMode(record->nValue).Name(); });
}

bool PackThermoEnable(const ThermoChannelValue* record, Value& params)
{
    return record && WithinAllowance([&] { params["enable"] = record->nValue != 0; });
}

bool PackThermoChannel(const ThermoChannelValue* record, Value& params)
{
    return record && WithinAllowance([&] { params["channel"] = record->nChannel; });
}

bool PackThermoNameAll(const void*, Value& params)
{
    return WithinAllowance([&] { params["name"] = "All"; });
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

void Fields(Io& io, ThermoOptimizedRegionAnswer& r)
{
    io("optimizedRegion", r.stuOptimizedRegion);
}

}  // namespace kt::system
