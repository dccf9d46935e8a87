#include "ktprotocolstack/base/Caps.h"

#include <algorithm>
#include <iterator>

#include "Utils/Log.h"

namespace kt {
namespace {

template <class T, size_t N, class Equal>
uint8_t PositionIn(const T (&table)[N], Equal equal)
{
    const T* found = std::find_if(table, table + N, equal);
    return found == table + N ? 0 : uint8_t(found - table);
}

// Unknown settings are left out, so that the device keeps its own.
template <class Setting>
void SettingField(Io& io, const char* key, Setting& setting, int unknown, const char* logged)
{
    if (io.reads || setting != unknown)
        io(key, setting);
    else
        LOG_WARN("%s is unknown!", logged);
}

struct FluxTactic  // the device's 0 and 1 are 1 and 2
{
    int32_t& tactic;
};

void Convert(Io& at, const FluxTactic& flux)
{
    if (at.Sample(flux.tactic, 1, 2)) return;
    if (!at.reads) {
        at.Out() = std::max(flux.tactic, 1) - 1;
        return;
    }
    const int32_t sent = at.In().asInt();
    flux.tactic = sent == 0 || sent == 1 ? sent + 1 : 0;
}

}  // namespace

void Fields(Io& io, FloatRangeCaps& range)
{
    io("Max", range.fMax)("Min", range.fMin);
    if (io.reads) {
        range.bStep = !io.In()["Step"].isNull();
        range.bDefault = !io.In()["Default"].isNull();
    }
    if (io.reads || range.bStep) io("Step", range.fStep);
    if (io.reads || range.bDefault) io("Default", range.fDefault);
}

bool PackFloatRangeCapsAsInt(const FloatRangeCaps* range, Value& caps)
{
    Value reals;
    if (!PackFloatRangeCaps(range, reals)) return false;
    for (const std::string& key : reals.getMemberNames()) caps[key] = reals[key].asInt();
    return true;
}

void Fields(Io& io, IntRangeCaps& range)
{
    io("MaxN", range.nMaxN)("MaxP", range.nMaxP)("Min", range.nMin)("Step", range.nStep);
}

void GetJsonIndexUpTo3(const Value& value, int32_t* index)
{
    Read(value, Lenient{Range{*index, 0, 3, -1}});
}

void SetJsonIndexUpTo3(Value& value, const int32_t* index)
{
    if (*index >= 0 && *index <= 3) value = *index;
}

bool Convert(Io& at, SerialAttribute& serial)
{
    if (at.Sample(serial.byDataBits, 0, 2)) {
        for (const AnyInt field : {AnyInt(serial.byStopBits), AnyInt(serial.byParity), AnyInt(serial.byBaudRate)})
            at.Sample(field, 0, 2);
        return true;
    }
    if (!at.reads) {
        Value& out = at.Out();
        if (serial.byBaudRate < std::size(kBaudRates)) out[0] = kBaudRates[serial.byBaudRate];
        if (serial.byDataBits < std::size(kDataBits)) out[1] = kDataBits[serial.byDataBits];
        if (serial.byParity < std::size(kParities)) out[2] = kParities[serial.byParity];
        if (serial.byStopBits < std::size(kStopBits)) out[3] = kStopBits[serial.byStopBits];
        return true;
    }
    serial = {};
    const Value& in = at.In();
    if (!in.isArray() || in.size() < 4) return false;
    const auto isNumber = [&](int i) { return [number = in[i].asInt()](int32_t entry) { return entry == number; }; };
    const auto isText = [&](int i) { return [text = in[i].asString()](const char* entry) { return entry == text; }; };
    serial.byBaudRate = PositionIn(kBaudRates, isNumber(0));
    serial.byDataBits = PositionIn(kDataBits, isNumber(1));
    serial.byParity = PositionIn(kParities, isText(2));
    serial.byStopBits = PositionIn(kStopBits, isText(3));
    return true;
}

void Fields(Io& io, MobileNetworkInfo& network)
{
    if (!io.Has()) return;
    io("Enable", FlagOne{network.bEnable})("KeepAlive", network.nKeepAlive)("UserName", network.szUserName);
    io("Password", network.szPassword)("AutoDial", FlagOne{network.bAutoDial})("TimeSection", network.stuTimeSection);
    io("3GFluxUp", network.dw3GFluxUp)("3GFlux", network.dw3GFlux)("Day3GFluxUp", network.dwDay3GFluxUp);
    io("Day3GFluxUse", network.dwDay3GFluxUse)("DailNumber", network.szDailNumber);
    io("Activate", FlagOne{network.bActivate})("CardNum", network.szCardNum)("IMEI", network.szIMEI);
    io("PIN", network.szPIN)("ICCID", network.szICCID);
    SettingField(io, "AuthMode", network.emAuthMode, 0, "emAuthMode");
    SettingField(io, "Day3GFluxTactic", network.emDay3GFluxTactic, 0, "Day3GFluxTactic");
    SettingField(io, "Day3GFluxAction", network.emDay3GFluxAction, 0, "Day3GFluxAction");
    SettingField(io, "WorkMode", network.emWorkMode, -1, "emWorkMode");
    if (io.reads) {
        io("Index", network.nIndex).IfPresent("APN", network.szAPN);
        network.emAPN = -1;
        io.IfPresent("APN", network.emAPN);
    } else if (network.emAPN == 0) {
        io("APN", network.szAPN);
    } else {
        SettingField(io, "APN", network.emAPN, -1, "APN");
    }
    if (io.reads || network.n3GFluxTactic != 0)
        io("3GFluxTactic", FluxTactic{network.n3GFluxTactic});
    else
        LOG_WARN("3GFluxTactic is unknown!");
}

}  // namespace kt
