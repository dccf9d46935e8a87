#include "ktprotocolstack/face/FaceBoard.h"

namespace kt::face {
namespace {

// An object's members are the names, in byte order.
template <class Record, class T>
void ReadNamed(const Value& values, std::vector<Record>& records, T Record::*value)
{
    records.clear();
    if (values.type() != objectValue) return;
    for (const std::string& name : values.getMemberNames()) {
        Record& record = records.emplace_back();
        record.dwSize = sizeof record;
        Read(Value(name), record.szName);
        Read(values[name], record.*value);
    }
}

}  // namespace

void Fields(Io& io, LedModeParam& param)
{
    io("LedType", param.emLedType);
    if (io.reads || param.nMode != -1) io("Mode", param.nMode);
}

void Fields(Io& io, InkScreenModeInfo& mode)
{
    io("name", mode.szName)("types", mode.nType);
}

void Fields(Io& io, InkScreenCaps& caps)
{
    io("Modes", List{caps.nModeNum, caps.stuModes});
}

void Fields(Io& io, InkScreenConfig& config)
{
    io("name", config.szName)("type", config.nType);
}

void Fields(Io& io, PowerSupplyInfo& power)
{
    io("Switch", power.emSwitch)("CurrentState", power.emCurrentState);
    io("VoltageState", power.emVoltageState);
}

void Fields(Io& io, BatteryInfo& battery)
{
    io("Percent", battery.nPercent)("Charging", battery.bCharging)("Voltage", battery.fVoltage);
    io("BatExist", battery.emBatExist)("State", battery.emState);
    io("TemperState", battery.emTemperState);
}

void Fields(Io& io, FanSpeedResult& result)
{
    if (io.reads) ReadNamed(io.In()["speed"], result.fans, &FanSpeedInfo::nSpeed);
}

void Fields(Io& io, TemperatureResult& result)
{
    if (io.reads) ReadNamed(io.In()["temperature"], result.temperatures, &TemperatureInfo::fTemperature);
}

void Fields(Io& io, PowerStateResult& result)
{
    io.At("state")("Power", result.supplies)("Battery", result.batteries);
}

void Fields(Io& io, FaceBoardCaps& caps)
{
    Io at = io.At("caps");
    at("HasBattery", caps.bHasBattery)("PowerVoltageDetect", caps.bPowerVoltageDetect);
    at.IfPresent("OSDTemperatureUnit", List{caps.nUnitNum, caps.emUnits});
    at("SupportDevStateLight", caps.bSupportDevStateLight);
    if (!io.reads) return;
    caps.bTemperatures = !at.In()["Temperatures"].isNull();
    caps.bOSDTemperatureUnit = !at.In()["OSDTemperatureUnit"].isNull();
}

void Fields(Io& io, BoardLocationParam& param)
{
    io("type", param.emType);
}

void Fields(Io& io, BoardLocationBasicParam& param)
{
    io("type", param.emType);
}

void Fields(Io& io, CpuLocationParam& param)
{
    io("type", param.emType);
}

void Fields(Io& io, LocationValueSeries& series)
{
    series.nEntryNum = 0;
    const Value& info = io.In()["info"];
    for (int32_t location = kPowerLocation; location <= kCpuLocation; ++location) {
        const Value& values = info[kFaceBoardLocations[location]];
        if (values.isNull()) continue;
        LocationValueEntry& entry = series.stuEntries[series.nEntryNum++];
        entry.emType = location;
        Read(values, List{entry.nValueNum, entry.afValue});
    }
}

void Convert(Io& at, InfoValueRow& row)
{
    Convert(at, List{row.nValueNum, row.adValue});
}

void Fields(Io& io, InfoValueTable& table)
{
    io.At("info")("Value", List{table.nRowNum, table.stuRows});
}

void Fields(Io& io, InfoCommand& command)
{
    io("TypeId", command.nTypeId)("Cmd", command.nCmd);
}

void Fields(Io& io, FaceBoardWeatherInfo& weather)
{
    Io info = io.At("info");
    info("WindSpeed", weather.fWindSpeed)("WindDirection", weather.fWindDirection)("Humidity", weather.fHumidity);
    info("Temperture", weather.fTemperature)("AirPressure", weather.fAirPressure)("SunBathe", weather.fSunBathe);
}

void Fields(Io& io, EncodeBlendConfig& config)
{
    if (io.reads)
        io("EncodeBlend", Flag{config.bEncodeBlend});
    else
        io("EncodeBlend", config.bEncodeBlend);
    io("Mask", config.nMask);
}

void Convert(Io& at, LocationIntList& list)
{
    Convert(at, ListOf<Default>(list.nValueNum, list.nValues, -1));
}

void Fields(Io& io, LocationIntLists& lists)
{
    io.At("info")("CPU", lists.stuCPU)("Cabinet", lists.stuCabinet)("Mainboard", lists.stuMainboard)("Power",
                                                                                                     lists.stuPower);
}

}  // namespace kt::face
