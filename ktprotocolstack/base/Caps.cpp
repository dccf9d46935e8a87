#include "ktprotocolstack/base/Caps.h"

#include <algorithm>
#include <iterator>

#include "Utils/Log.h"
#include "ktprotocolstack/base/Names.h"

namespace kt {
namespace {

constexpr int32_t kDataBits[] = {5, 6, 7, 8};
constexpr const char* kStopBits[] = {"1", "1.5", "2"};

constexpr const char* kAuthModes[] = {"", "No", "PAP", "CHAP"};
constexpr const char* kDayTactics[] = {"", "ByFlux", "ByTime"};
constexpr const char* kDayActions[] = {"", "Nothing", "3GNetDown"};

template <class T, size_t N, class Equal>
uint8_t PositionIn(const T (&table)[N], Equal equal)
{
    const T* found = std::find_if(table, table + N, equal);
    return found == table + N ? 0 : uint8_t(found - table);
}

// Unknown settings are left out, so that the device keeps its own.
void WriteSetting(Io& io, const char* key, const Names& setting, int unknown, const char* logged)
{
    if (io.reads || setting.field.Get() != unknown)
        io(key, setting);
    else
        LOG_WARN("%s is unknown!", logged);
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

void PackFloatRangeCapsAsInt(Value& value, const FloatRangeCaps& range)
{
    Write(value, range);
    for (Value& number : value) number = number.asInt();
}

void Fields(Io& io, IntRangeCaps& range)
{
    io("MaxN", range.nMaxN)("MaxP", range.nMaxP)("Min", range.nMin)("Step", range.nStep);
}

bool Convert(Io& at, SerialAttribute& serial)
{
    if (at.Probing()) {
        for (uint8_t* field : {&serial.byDataBits, &serial.byStopBits, &serial.byParity, &serial.byBaudRate})
            *field = uint8_t(at.Probing()->Number(field, 1, 0, 2));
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
    io("Enable", FlagOne{network.bEnable})("KeepAlive", network.nKeepAlive)("UserName", network.szUserName);
    io("Password", network.szPassword)("AutoDial", FlagOne{network.bAutoDial})("TimeSection", network.stuTimeSection);
    io("3GFluxUp", network.dw3GFluxUp)("3GFlux", network.dw3GFlux)("Day3GFluxUp", network.dwDay3GFluxUp);
    io("Day3GFluxUse", network.dwDay3GFluxUse)("DailNumber", network.szDailNumber);
    io("Activate", FlagOne{network.bActivate})("CardNum", network.szCardNum)("IMEI", network.szIMEI);
    io("PIN", network.szPIN)("ICCID", network.szICCID);
    WriteSetting(io, "AuthMode", Names{network.emAuthMode, kAuthModes}, 0, "emAuthMode");
    WriteSetting(io, "Day3GFluxTactic", Names{network.emDay3GFluxTactic, kDayTactics}, 0, "Day3GFluxTactic");
    WriteSetting(io, "Day3GFluxAction", Names{network.emDay3GFluxAction, kDayActions}, 0, "Day3GFluxAction");
    WriteSetting(io, "WorkMode", Names{network.emWorkMode, kMobileModes}, -1, "emWorkMode");
    if (io.reads) {
        io("Index", network.nIndex).IfPresent("APN", network.szAPN);
        io("APN", network.emAPN)("3GFluxTactic", Range{network.n3GFluxTactic, 0, 1, -1});
        if (io.Probing()) return;
        if (io.In()["APN"].isNull()) network.emAPN = -1;
        ++network.n3GFluxTactic;
        return;
    }
    if (network.emAPN == 0)
        io("APN", network.szAPN);
    else
        WriteSetting(io, "APN", Names{network.emAPN, kMobileNetworkAPNs}, -1, "APN");
    if (network.n3GFluxTactic != 0)
        io("3GFluxTactic", PlusOne{network.n3GFluxTactic});
    else
        LOG_WARN("3GFluxTactic is unknown!");
}

}  // namespace kt
