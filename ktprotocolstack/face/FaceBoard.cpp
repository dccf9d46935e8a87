#include "ktprotocolstack/face/FaceBoard.h"

#include "Utils/ParamConvert.h"

namespace kt::face {
namespace {

// An object's members are the names, in byte order.
template <class Record, class T>
void ReadNamed(const Value& values, std::vector<Record>& records, T Record::* value)
{
    if (values.type() != objectValue) return;
    for (const std::string& name : values.getMemberNames()) {
        Record& record = Append(records);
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

void Fields(Io& io, FanSpeedList& result)
{
    if (io.reads) ReadNamed(io.In()["speed"], result.fans, &FanSpeedInfo::nSpeed);
}

void Fields(Io& io, TemperatureList& result)
{
    if (io.reads) ReadNamed(io.In()["temperature"], result.temperatures, &TemperatureInfo::fTemperature);
}

void Fields(Io& io, PowerStateList& result)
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

bool PackBoardLocationBasicType(const BoardLocationParam* param, Value& params)
{
    return param && WithinAllowance([&] { params["type"] = BoardLocationBasic(param->emType.value).Name(); });
}

bool PackCpuType(const BoardLocationParam* param, Value& params)
{
    return param && WithinAllowance([&] { params["type"] = param->emType == 0 ? "CPU" : ""; });
}

void Fields(Io& io, LocationValueSeries& series)
{
    series.nEntryNum = 0;
    const Value& info = io.In()["info"];
    for (int32_t location = BoardLocation("Power"); location <= BoardLocation("CPU"); ++location) {
        const Value& values = info[kBoardLocations[location]];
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

void Fields(Io& io, InfoCommandList& list)
{
    io("Info", list.commands);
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
    Io info = io.At("info");
    info("CPU", lists.stuCPU)("Cabinet", lists.stuCabinet)("Mainboard", lists.stuMainboard)("Power", lists.stuPower);
}

void CopyFanSpeedInfo(const FanSpeedInfo* from, FanSpeedInfo* to)
{
    using T = FanSpeedInfo;
    CopyFields(from, to, &T::szName, &T::nSpeed);
}

void CopyPowerSupplyInfo(const PowerSupplyInfo* from, PowerSupplyInfo* to)
{
    using T = PowerSupplyInfo;
    CopyFields(from, to, &T::emSwitch, &T::emCurrentState, &T::emVoltageState);
}

void CopyBatteryInfo(const BatteryInfo* from, BatteryInfo* to)
{
    using T = BatteryInfo;
    CopyFields(from, to, &T::nPercent, &T::bCharging, &T::emBatExist, &T::emState, &T::fVoltage, &T::emTemperState);
}

void CopyTemperatureInfo(const TemperatureInfo* from, TemperatureInfo* to)
{
    using T = TemperatureInfo;
    CopyFields(from, to, &T::szName, &T::fTemperature);
}

void CopyFanSpeedResult(const FanSpeedResult* from, FanSpeedResult* to)
{
    using T = FanSpeedResult;
    CopyFields(from, to, &T::dwReserved, &T::nFanNum, Entries(&T::stuFans, CopyFanSpeedInfo));
}

void CopyPowerStateResult(const PowerStateResult* from, PowerStateResult* to)
{
    using T = PowerStateResult;
    CopyFields(from, to, &T::dwReserved, &T::nSupplyNum, Entries(&T::stuSupplies, CopyPowerSupplyInfo), &T::nBatteryNum,
               Entries(&T::stuBatteries, CopyBatteryInfo));
}

void CopyTemperatureResult(const TemperatureResult* from, TemperatureResult* to)
{
    using T = TemperatureResult;
    CopyFields(from, to, &T::dwReserved, &T::nTemperatureNum, Entries(&T::stuTemperatures, CopyTemperatureInfo));
}

}  // namespace kt::face
