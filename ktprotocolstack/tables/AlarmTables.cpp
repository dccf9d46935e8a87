#include "ktprotocolstack/tables/AlarmTables.h"

#include <algorithm>
#include <cstring>

#include "Utils/Literal.h"
#include "ktprotocolstack/tables/TableRow.h"

namespace kt::tables {
namespace {

template <class T>
void Handler(Io& io, T& r)
{
    if (io.reads && io.In()["EventHandler"].isNull()) return;
    Io at = io.At("EventHandler");
    if constexpr (requires { r.stuTimeSection; }) at("TimeSection", r.stuTimeSection);
    Fields(at, r.stuEventHandler);
}

template <class T>
void Switched(Io& io, T& r)
{
    io.IfPresent("Enable", FlagOne{r.bEnable});
    Handler(io, r);
}

void Alarm(Io& io, CFG_ALARM_LEGACY& r)
{
    io.IfPresent("SensorType", Names{r.bySensorType, 0, NoCase | ElseKeep | ElseNothing});
    Switched(io, r);
}

void NetAlarm(Io& io, CFG_NETALARM_LEGACY& r)
{
    Alarm(io, r);
    if (!io.reads) io("Enable", r.bEnable);  // as the number that it is
}

void BlindDetect(Io& io, CFG_BLINDDETECT_LEGACY& r)
{
    io.IfPresent("Level", Signed{r.byLevel});
    Switched(io, r);
}

template <auto item>
void Storage(Io& io, CFG_STORAGE_ALARM_LEGACY& r)
{
    Switched(io, r.*item);
}

void StorageLowSpace(Io& io, CFG_STORAGE_ALARM_LEGACY& r)
{
    io.IfPresent("LowerLimit", Signed{r.stuLowSpace.byLowerLimit});
    Switched(io, r.stuLowSpace);
}

void Conflict(Io& io, CFG_IPCONFLICT_LEGACY& r)
{
    io.IfPresent("Enable", FlagOne{r.bEnable});
    CFG_EVENT_HANDLER_LEGACY handler{};
    EventHandlerFromShort(&r.stuEventHandler, &handler);
    io.IfPresent("EventHandler", WithoutPtzLinks{handler});
    if (io.reads) EventHandlerToShort(&handler, &r.stuEventHandler);
}

void MotionDetect(Io& io, CFG_MOTIONDETECT_LEGACY& r)
{
    constexpr uint16_t kMost = 32;
    io.IfPresent("Level", Signed{r.wLevel}).IfPresent("Row", Signed{r.wRow}).IfPresent("Col", Signed{r.wCol});
    if (io.reads && !io.In()["Row"].isNull()) r.wRow = std::min(r.wRow, kMost);
    if (io.reads && !io.In()["Col"].isNull()) r.wCol = std::min(r.wCol, kMost);
    const uint16_t rows = std::min(r.wRow, kMost), columns = std::min(r.wCol, kMost);
    const Value& region = io.In()["Region"];
    for (uint16_t row = 0; row < rows; ++row) {
        uint32_t bits = uint32_t(region[row].asInt64());
        if (io.reads && !region.isNull() && region.isArray()) {
            for (uint16_t column = 0; column < columns; ++column) r.abyRegion[row][column] = bits >> column & 1;
        } else if (!io.reads) {
            for (uint16_t column = 0; column < columns; ++column) bits |= uint32_t(r.abyRegion[row][column]) << column;
            io.Out()["Region"][row] = int32_t(bits);
        }
    }
    Switched(io, r);
}

// ---- the older texts: an object of the table's name ----

template <Literal name, Literal... members>
void PackText(const Value& document, Value& table)
{
    const Value& legacy = document[name.text];
    if (!legacy["En"].isNull()) table["Enable"] = legacy["En"].asInt() == 1;
    (CopyPresent(legacy, members.text, table, members.text), ...);
    if (!legacy["EventHandler"].isNull()) PackEventHandlerText(table["EventHandler"], legacy["EventHandler"]);
}

template <Literal name>
void PackInputText(const Value& document, Value& table)
{
    PackText<name>(document, table);
    for (const char* key : {"Name", "SensorType"}) table[key] = document[name.text][key];  // null when it has none
}

template <Literal name, Literal... members>
void ParseText(const Value& table, Value& document)
{
    if (!table.isObject()) return;
    Within(document, name.text, [&](Value& legacy) {
        if (!table["Enable"].isNull()) legacy["En"] = int32_t(table["Enable"].asBool());
        (CopyPresent(table, members.text, legacy, members.text), ...);
        if (!table["EventHandler"].isNull()) ParseEventHandlerText(table["EventHandler"], legacy["EventHandler"]);
    });
}

constexpr size_t kLongestRow = 127;  // of the texts of '0' and '1' that hold the rows of a region

void PackMotionText(const Value& document, Value& table)
{
    PackText<"MotionDetect", "Level", "Col", "Row">(document, table);
    const Value& region = document["MotionDetect"]["Region"];
    for (uint32_t row = 0; region.isArray() && row < region.size(); ++row) {
        const char* const text = region[row]["En"].asCString();
        const size_t length = text ? strnlen(text, kLongestRow) : 0;
        uint32_t bits = 0;
        for (size_t i = 0; i < length; ++i) {
            if (text[length - 1 - i] == '1') bits |= 1u << i % 32;
        }
        table["Region"][row] = int32_t(bits);
    }
}

void ParseMotionText(const Value& table, Value& document)
{
    ParseText<"MotionDetect", "Level", "Col", "Row">(table, document);
    if (!table.isObject()) return;
    const Value& region = table["Region"];
    const int32_t columns = table["Col"].asInt();
    const size_t length = columns < 1 ? 32 : std::min<size_t>(size_t(columns), kLongestRow);
    for (uint32_t row = 0; region.isArray() && row < region.size(); ++row) {
        const uint32_t bits = uint32_t(region[row].asInt64());
        std::string text(length, '0');
        for (size_t i = 0; i < length; ++i) text[length - 1 - i] = char('0' + (bits >> i % 32 & 1));
        document["MotionDetect"]["Region"][row]["En"] = text;
    }
}

using Items = CFG_STORAGE_ALARM_LEGACY;

constexpr TableRow kRows[] = {
    {"Alarm", Record<&Alarm>, Text<&PackInputText<"Alarm">>, Text<&ParseText<"Alarm", "Name", "SensorType">>},
    {"NetAlarm", Record<&NetAlarm>, Text<&PackInputText<"NetAlarm">>,
     Text<&ParseText<"NetAlarm", "Name", "SensorType">>},
    {"StorageNotExist", Record<&Storage<&Items::stuNotExist>>, Text<&PackText<"StorageNotExist">>,
     Text<&ParseText<"StorageNotExist">>},
    {"StorageLowSpace", Record<&StorageLowSpace>, Text<&PackText<"StorageLowSpace", "LowerLimit">>,
     Text<&ParseText<"StorageLowSpace", "LowerLimit">>},
    {"StorageFailure", Record<&Storage<&Items::stuFailure>>, Text<&PackText<"StorageFailure">>,
     Text<&ParseText<"StorageFailure">>},
    {"NetAbort", Record<&Switched<CFG_NETABORT_LEGACY>>, Text<&PackText<"NetAbort">>, Text<&ParseText<"NetAbort">>},
    {"IPConflict", Record<&Conflict>, Text<&PackText<"IPConflict">>, Text<&ParseText<"IPConflict">>},
    {"MacConflict", Record<&Conflict>, Text<&PackText<"MacConflict">>, Text<&ParseText<"MacConflict">>},
    {"LossDetect", Record<&Switched<CFG_LOSSDETECT_LEGACY>>, Text<&PackText<"LossDetect">>,
     Text<&ParseText<"LossDetect">>},
    {"MotionDetect", Record<&MotionDetect>, Text<&PackMotionText>, Text<&ParseMotionText>},
    {"BlindDetect", Record<&BlindDetect>, Text<&PackText<"BlindDetect", "Level">>,
     Text<&ParseText<"BlindDetect", "Level">>},
};

}  // namespace

std::span<const TableRow> AlarmTables()
{
    return kRows;
}

}  // namespace kt::tables
