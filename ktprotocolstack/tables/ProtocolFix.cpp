#include "ktprotocolstack/tables/ProtocolFix.h"

#include <algorithm>
#include <cstring>

#include "Utils/Text.h"
#include "ktprotocolstack/base/Packet.h"
#include "ktprotocolstack/tables/TableRow.h"

namespace kt::tables {

static const TableRow* FindTable(const char* name)
{
    if (!name) return nullptr;
    for (const auto rows : {AlarmTables(), EncodeTables(), GeneralTables(), NetworkTables(), RecordTables(),
                            SerialTables(), ServerTables(), VideoTables(), WidgetTables()}) {
        for (const TableRow& row : rows) {
            if (CompareStringNoCase(row.name, name) == 0) return &row;
        }
    }
    return nullptr;
}

void Convert(Io& at, const Bit& flag)
{
    const int64_t others = flag.field.Get() & ~int64_t(flag.bit);
    if (at.reads)
        flag.field.Set(others | (at.In().asBool() ? flag.bit : 0));
    else
        at.Out() = flag.field.Get() != others;
}

bool ReadDocument(const char* text, Value& document)
{
    return ReadPacket(text, 0, document);
}

char* WriteDocument(const Value& document, int* outLength)
{
    const std::string text = document.toCompactString();
    char* const copy = new char[text.size() + 1];
    std::memcpy(copy, text.c_str(), text.size() + 1);
    *outLength = int(text.size());
    return copy;
}

static bool Pack(const TableRow& row, const ProtocolFixParam& param, Value& table)
{
    if (param.nMode == 0 && row.record) {
        Io io = Io::Writer(table);
        return row.record(io, const_cast<void*>(param.pInput), param);  // a list that writes changes nothing
    }
    Value legacy;
    return param.nMode == 1 && row.packText && ReadDocument(static_cast<const char*>(param.pInput), legacy) &&
           row.packText(legacy, table, param);
}

static bool Parse(const TableRow& row, const ProtocolFixParam& param, const Value& table)
{
    if (param.nMode == 0) {
        Io io = Io::Reader(table);
        return row.record && row.record(io, param.pOutput, param);
    }
    char* const out = static_cast<char*>(param.pOutput);
    Value legacy;
    if (!row.parseText || (param.nMode != 1 && !row.textInOtherModes) || !ReadDocument(out, legacy) ||
        !row.parseText(table, legacy, param))
        return false;
    const std::string text = legacy.toCompactString();
    if (text.size() > param.nOutputLength) return false;
    const size_t size = std::min<size_t>(text.size(), param.nOutputLength - 1);  // the line's end may stay out
    std::memcpy(out, text.data(), size);
    out[size] = 0;
    return true;
}

char* CReqConfigProtocolFix::Serialize(int* outLength)
{
    *outLength = 0;
    char* text = nullptr;
    WithinAllowance([&] {
        Value root;
        Value& table = root["params"]["table"];
        const TableRow* const row = FindTable(m_stParam.szTableName);
        root["result"] = row && Pack(*row, m_stParam, table);
        root["channel"] = m_stParam.nChannel;
        root["id"] = requestId;
        text = WriteDocument(root, outLength);
    });
    return text;
}

int CReqConfigProtocolFix::OnPacket(const char* text, int length)
{
    Value table;
    const TableRow* const row = FindTable(m_stParam.szTableName);
    if (!row || !ReadPacket(text, length, table)) return 0;
    return Parse(*row, m_stParam, table) ? 1 : -1;
}

}  // namespace kt::tables
