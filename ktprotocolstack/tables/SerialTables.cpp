#include <algorithm>
#include <cstring>

#include "Utils/Text.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/tables/GeneralTables.h"
#include "ktprotocolstack/tables/TableRow.h"

namespace kt::tables {

template <class T>
static void CopyProtocols(const T& record, T& fresh)
{
    fresh.nProtocolNum = record.nProtocolNum;
    std::memcpy(fresh.szProtocolName, record.szProtocolName, sizeof record.szProtocolName);
}

void StartLike(const CFG_PTZ_LEGACY& record, CFG_PTZ_LEGACY& fresh)
{
    CopyProtocols(record, fresh);
}

void StartLike(const CFG_COMM_LEGACY& record, CFG_COMM_LEGACY& fresh)
{
    CopyProtocols(record, fresh);
    fresh.nPortNum = record.nPortNum;
}

namespace {

constexpr int32_t kFastest = std::size(kBaudRates) - 1;

int32_t BaudRate(int32_t index)
{
    return kBaudRates[index >= 0 && index <= kFastest ? index : kFastest];
}

int32_t BaudIndex(int32_t rate)
{
    return int32_t(std::find(kBaudRates, kBaudRates + kFastest, rate) - kBaudRates);
}

template <size_t N>
int32_t Find(const char* const (&names)[N], const Value& name)
{
    const int32_t index = int32_t(std::find(names, names + N, name.asString()) - names);
    return index < int32_t(N) ? index : -1;
}

struct Line
{
    CFG_SERIAL_ATTRIBUTE_LEGACY& r;
};

void Convert(Io& at, const Line& line)
{
    CFG_SERIAL_ATTRIBUTE_LEGACY& r = line.r;
    if (at.reads) {
        r.byBaudRate = uint8_t(BaudIndex(at.In()[0].asInt()));
        r.byDataBits = uint8_t(at.In()[1].asInt() - 5ll);
    } else {
        at.Out()[0] = BaudRate(r.byBaudRate);
        at.Out()[1] = r.byDataBits + 5;
    }
    Io parity = at.Element(2), stop = at.Element(3);
    Convert(parity, r.byParity);
    Convert(stop, r.byStopBits);
}

template <size_t N>
struct Protocol
{
    uint8_t& index;
    char (&names)[N][16];
    uint32_t count;
};

template <size_t N>
void Convert(Io& at, const Protocol<N>& protocol)
{
    const auto name = [&](size_t i) { return std::string(protocol.names[i], strnlen(protocol.names[i], 16)); };
    if (!at.reads) {
        at.Out() = protocol.index < N ? name(protocol.index) : "";
        return;
    }
    const std::string text = at.In().asString();
    for (size_t i = 0; i < std::min<size_t>(protocol.count, N); ++i) {
        if (CompareStringNoCase(name(i).c_str(), text.c_str()) != 0) continue;
        protocol.index = uint8_t(i);
        break;
    }
}

bool Ptz(Io& io, CFG_PTZ_LEGACY& r, const ProtocolFixParam& param)
{
    if (io.reads && !io.In().isObject()) return true;
    if (param.nChannel < 0 || param.nChannel >= int32_t(std::size(r.stuChannel))) return false;
    CFG_SERIAL_ATTRIBUTE_LEGACY& line = r.stuChannel[param.nChannel];
    io.IfPresent("Address", Signed{line.byAddress}).IfPresent("NumberInMatrixs", Signed{line.byMatrixNumber});
    io.IfPresent("Attribute", Line{line});
    io.IfPresent("ProtocolName", Protocol<100>{line.byProtocol, r.szProtocolName, r.nProtocolNum});
    return true;
}

bool PackPtzText(const Value& document, Value& table, const ProtocolFixParam& param)
{
    if (param.nChannel == -1) return false;
    const Value &legacy = document["Ptz"], &protocols = legacy["DecProName"];
    if (protocols.isArray() && !legacy["ProName"].isNull())
        table["ProtocolName"] = protocols[legacy["ProName"].asInt()]["name"];
    CopyPresent(legacy, "Address", table, "Address");
    CopyPresent(legacy, "MartixID", table, "NumberInMatrixs");
    const Value &baud = legacy["BaudBase"], &bits = legacy["DataBits"];
    const Value &stop = legacy["StopBits"], &parity = legacy["Parity"];
    if (!baud.isNull()) table["Attribute"][0] = BaudRate(baud.asInt());
    if (!bits.isNull()) table["Attribute"][1] = int32_t(uint32_t(bits.asInt()) + 5);
    if (!stop.isNull() && stop.asInt() >= 0 && stop.asInt() < int32_t(std::size(kStopBits)))
        table["Attribute"][3] = kStopBits[stop.asInt()];
    if (!parity.isNull()) {
        const bool known = parity.asInt() >= 0 && parity.asInt() < int32_t(std::size(kParities));
        table["Attribute"][2] = kParities[known ? parity.asInt() : 0];
    }
    return true;
}

bool ParsePtzText(const Value& table, Value& document, const ProtocolFixParam& param)
{
    if (!table.isObject()) return true;
    if (param.nChannel == -1) return false;
    Within(document, "Ptz", [&](Value& legacy) {
        CopyPresent(table, "Address", legacy, "Address");
        CopyPresent(table, "NumberInMatrixs", legacy, "MartixID");
        if (const Value& line = table["Attribute"]; !line.isNull()) {
            legacy["BaudBase"] = BaudIndex(line[0].asInt());
            legacy["DataBits"] = int32_t(uint32_t(line[1].asInt()) - 5);
            if (Find(kParities, line[2]) >= 0) legacy["Parity"] = Find(kParities, line[2]);
            if (Find(kStopBits, line[3]) >= 0) legacy["StopBits"] = Find(kStopBits, line[3]);
        }
        const Value& protocols = std::as_const(legacy)["DecProName"];
        if (table["ProtocolName"].isNull() || !protocols.isArray()) return;
        const std::string protocol = table["ProtocolName"].asString();
        for (uint32_t i = 0; i < protocols.size(); ++i) {
            if (CompareStringNoCase(protocols[i]["name"].asString().c_str(), protocol.c_str()) != 0) continue;
            legacy["ProName"] = i;
            break;
        }
    });
    return true;
}

void Comm(Io& io, CFG_COMM_LEGACY& r)
{
    const uint32_t size = io.reads ? io.In().isArray() ? io.In().size() : 0 : r.nPortNum;
    for (uint32_t i = 0; i < std::min<uint32_t>(size, uint32_t(std::size(r.stuPort))); ++i) {
        Io port = io.Element(i);
        port.IfPresent("Attribute", Line{r.stuPort[i]});
        port.IfPresent("ProtocolName", Protocol<10>{r.stuPort[i].byProtocol, r.szProtocolName, r.nProtocolNum});
    }
}

constexpr TableRow kRows[] = {{"Ptz", Record<&Ptz>, &PackPtzText, &ParsePtzText}, {"Comm", Record<&Comm>}};

}  // namespace

std::span<const TableRow> SerialTables()
{
    return kRows;
}

}  // namespace kt::tables
