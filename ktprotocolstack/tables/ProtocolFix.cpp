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

bool ReadBase(const ProtocolFixParam& param, Value& table)
{
    Value answer;
    if (!ReadDocument(param.szBaseAnswer, answer)) return false;
    table.swap(answer["params"]["table"]);
    return true;
}

// An object that the device did not tell, such as a point in time, is sent whole when anything in it has changed.
static void ForgetUntold(const Value& told, Value& before, const Value& now)
{
    for (const std::string& name : now.getMemberNames()) {
        if (now[name].type() != objectValue || now[name] == std::as_const(before)[name]) continue;
        if (told[name].isNull())
            before[name].clear();
        else
            ForgetUntold(told[name], before[name], now[name]);
    }
}

// Some devices have one entry where others have a list of one.
static Value LayOver(const Value& told, const Value& before, const Value& now)
{
    const auto changed = [](const Value& was, const Value& asRead, const Value& asIs) {
        return Changed({.told = &was, .before = &asRead}, asIs).value_or(was);
    };
    if (told.isNull()) return now;
    if (told.type() == objectValue && now.type() == arrayValue) {
        uint32_t size = now.size();
        while (size > 1 && now[size - 1] == before[size - 1]) --size;
        return size > 1 ? now : changed(told, before[0], now[0]);
    }
    if (told.type() != arrayValue || now.type() != objectValue) return changed(told, before, now);
    Value all = told;
    Value first = changed(told[0], before, now);
    all[0].swap(first);
    return all;
}

bool WriteChanges(Io& io, void* record, const ProtocolFixParam& param, TableRow::RecordList list, RecordMaker make)
{
    Value told, before, now;
    if (!ReadBase(param, told)) return false;
    ProtocolFixParam reading = param;
    reading.nOutputLength = param.nInputLength;
    const std::shared_ptr<void> asRead = make(record);
    Io in = Io::Reader(told);
    list(in, asRead.get(), reading);
    const auto write = [&](Value& table, void* any, Pass::Way way) {
        Pass pass{.way = way, .told = &told};
        Io out = Io::Writer(table, &pass);
        return list(out, any, param);
    };
    write(before, asRead.get(), Pass::Way::AsRead);
    const bool whole = write(now, record, Pass::Way::AsIs);
    if (now.type() == objectValue) ForgetUntold(told, before, now);
    Value table = LayOver(told, before, now);
    io.Out().swap(table);
    return whole;
}

// What a text does not get from the table must not pass for the device's.
static void ClearValues(Value& value)
{
    for (auto part = value.begin(); part != value.end(); ++part) {
        const bool isList = value.type() == arrayValue;
        if (isList || strcmp(part.memberName(), "DecProName") != 0) ClearValues(*part);  // the program's own names
    }
    if (value.isNumeric()) value = 0;
    if (value.isString()) value = "";
}

// A text without a member says nothing of it.
static void FillGaps(Value& now, const Value& before)
{
    if (now.isNull() && !before.isNull()) now = before;
    if (now.type() != objectValue || before.type() != objectValue) return;
    for (const std::string& name : now.getMemberNames()) FillGaps(now[name], before[name]);
}

// Tables list only what moves a camera.
static void DropUnlinked(Value& table)
{
    const Value& links = std::as_const(table)["EventHandler"]["PtzLink"];
    if (links.type() != arrayValue) return;
    Value linked(arrayValue);
    for (const Value& link : links) {
        if (!link.isNull() && !(link[0] == Value("None"))) linked.append(link);
    }
    table["EventHandler"]["PtzLink"].swap(linked);
}

static bool PackText(const TableRow& row, const ProtocolFixParam& param, const Value& legacy, Value& table)
{
    if (!param.szBaseAnswer) return row.packText(legacy, table, param);
    Value told, before, now, asRead = legacy;
    if (!ReadBase(param, told) || !row.packText(legacy, now, param)) return false;
    ClearValues(asRead);
    if (row.parseText(told, asRead, param)) row.packText(asRead, before, param);
    DropUnlinked(before);
    DropUnlinked(now);
    FillGaps(now, before);
    Value all = LayOver(told, before, now);
    table.swap(all);
    return true;
}

static bool Pack(const TableRow& row, const ProtocolFixParam& param, Value& table)
{
    if (param.nMode == 0 && row.record) {
        Io io = Io::Writer(table);
        return row.record(io, const_cast<void*>(param.pInput), param);  // a list that writes changes nothing
    }
    Value legacy;
    return param.nMode == 1 && row.packText && ReadDocument(static_cast<const char*>(param.pInput), legacy) &&
           PackText(row, param, legacy, table);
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
        const bool unread = m_unread && m_unread == m_stParam.pInput;
        root["result"] = row && !unread && Pack(*row, m_stParam, table);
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
    m_unread = m_stParam.pOutput;
    if (std::as_const(table)["params"].isMember("table")) return -1;
    const bool converted = Parse(*row, m_stParam, table);
    m_unread = nullptr;
    return converted ? 1 : -1;
}

}  // namespace kt::tables
