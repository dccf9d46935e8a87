#include "ktprotocolstack/traffic/Things.h"

#include <charconv>
#include <cstdlib>
#include <cstring>

#include "Utils/TextFields.h"
#include "ktprotocolstack/traffic/ThingsText.h"

namespace kt::traffic {

namespace {

using enum ThingsValueType;

template <class Property>
void ReadProperty(const std::string& name, const Value& value, Property& property)
{
    Read(Value(name), property.name);
    property.type = ReadTyped(value, property.value, sizeof(property.value));
    if (property.type == Integers) Read(value, List{property.itemCount, property.items});
    if (property.type == Decimals) Read(value, List{property.itemCount, property.decimals});
}

template <class Property>
void WriteProperty(Io& at, Property& property)
{
    if (property.type < Integer || property.type > Decimals) return;
    Io value = Io::Writer(at.Out()[std::string(FieldText(property.name))]);
    if (property.type == Integers)
        Convert(value, List{property.itemCount, property.items, ArrayWhenEmpty | NegativeIsNone});
    else if (property.type == Decimals)
        Convert(value, List{property.itemCount, property.decimals, ArrayWhenEmpty | NegativeIsNone});
    else
        WriteTyped(value, property.type, property.value, sizeof(property.value));
}

// An object whose members are the properties.
struct Members
{
    std::vector<ThingsNotifyProperty>& properties;
};
void Convert(Io& at, const Members& members)
{
    if (!at.reads) {
        for (ThingsNotifyProperty& property : members.properties) WriteProperty(at, property);
        return;
    }
    members.properties.clear();
    const auto names = at.In().getMemberNames();
    Allowance::Draw(names.size(), sizeof(ThingsNotifyProperty));
    members.properties.resize(names.size());
    for (size_t i = 0; i < names.size(); ++i) ReadProperty(names[i], at.In()[names[i]], members.properties[i]);
}

struct OneTopic  // a list of one
{
    ThingsTopic& topic;
};
void Convert(Io& at, const OneTopic& one)
{
    Io element = at.Element(0);
    Convert(element, one.topic);
}

}  // namespace

ThingsValueType ReadTyped(const Value& value, char* text, size_t size)
{
    std::string found;
    ThingsValueType type = Other;
    if (value.isBool()) {
        type = Boolean;
        found = value.asBool() ? "true" : "false";
    } else if (value.isString()) {
        type = Text;
        found = value.asString();
    } else if (value.isInt()) {
        type = Integer;
        found = std::to_string(value.asInt64());
    } else if (value.isDouble()) {
        type = Decimal;
        char digits[32];
        found.assign(digits, std::to_chars(digits, std::end(digits), value.asDouble()).ptr);
    } else if (value.isArray()) {
        return std::any_of(value.begin(), value.end(), [](const Value& item) { return item.isDouble(); }) ? Decimals
                                                                                                          : Integers;
    } else {
        return Other;
    }
    std::memset(text, 0, size);
    std::memcpy(text, found.data(), std::min(found.size(), size - 1));
    return type;
}

bool WriteTyped(Io& at, ThingsValueType type, const char* field, size_t size)
{
    const std::string text(field, strnlen(field, size));
    if (type == Integer) at.Out() = Value(Value::Int64(std::strtoll(text.c_str(), nullptr, 10)));
    if (type == Text) at.Out() = text;
    if (type == Decimal) {
        double number = 0;
        const bool isNumber = std::from_chars(text.data(), text.data() + text.size(), number).ec == std::errc();
        if (isNumber) at.Out() = number;
        return isNumber;
    }
    if (type != Boolean) return true;
    if (text != "true" && text != "false") return false;
    at.Out() = text == "true";
    return true;
}

void Fields(Io& io, ThingsProperty& property)
{
    if (!io.reads) return WriteProperty(io, property);
    for (const std::string& name : io.In().getMemberNames()) ReadProperty(name, io.In()[name], property);
}

void Convert(Io& at, ThingsName& name)
{
    Convert(at, name.name);
}

void Fields(Io& io, ThingsGetConfigParam& r)
{
    io("ProductID", r.productID)("DeviceID", r.deviceID)("Properties", r.names);
}

bool Fields(Io& io, ThingsGetConfigResult& r)
{
    if (!IsListOrNone(io, "Properties")) return false;
    for (const ThingsProperty& property : r.properties) {
        Value value;
        Io at = Io::Writer(value);
        if (!io.reads && !WriteTyped(at, property.type, property.value, sizeof(property.value))) return false;
    }
    io("ProductID", r.productID)("DeviceID", r.deviceID)("Properties", AtMost{r.properties, UINT32_MAX, OnlyWritten});
    return true;
}

void Fields(Io& io, ThingsDevInfo& r)
{
    io("DevID", r.devID)("DevClass", r.devClass);
}

bool Fields(Io& io, ThingsGetDevCapsResult& r)
{
    return IsListOrNone(io, "Caps") && io.Accepts("Caps", r.caps);
}

bool Fields(Io& io, ThingsGetDevListResult& r)
{
    return IsListOrNone(io, "Devlist") && io.Accepts("Devlist", r.devices);
}

void Fields(Io& io, ThingsGetNetStateResult& r)
{
    io.At("Info")("ConnectState", Range{r.connectState, 0, 1, -1});
}

void Fields(Io& io, ThingsAttachParam& r)
{
    io("ProductID", r.productID)("DeviceID", r.deviceID)("Topics", OneTopic{r.topic});
}

void Fields(Io& io, ThingsNotifyInfo& r)
{
    io("Topics", r.topic)("SID", r.SID)("ProductID", r.productID)("DeviceID", r.deviceID);
    io("EventID", r.eventID)("EventTime", r.eventTime)("Data", Members{r.properties});
}

// ---- history ----

void Fields(Io& io, ThingsHistoryStartParam& r)
{
    constexpr uint32_t kMostTopics = 64, kLongestTopic = 288;
    io("Topics", TextsAtMost{r.topics, kMostTopics, kLongestTopic, ArrayWhenEmpty});
}

void Fields(Io& io, ThingsHistoryStartResult& r)
{
    io("Token", r.token)("Count", r.count);
}

void Fields(Io& io, ThingsHistoryFindParam& r)
{
    io("Token", r.token)("Offset", r.offset)("Count", r.count);
}

bool Fields(Io& io, ThingsHistoryRecord& r)
{
    io("EventID", r.eventID)("DeviceID", r.deviceID)("DevSN", r.devSN)("EventTime", r.eventTime);
    io("ProductID", r.productID)("Order", r.order);
    const Members data{r.properties};
    return io.Accepts("Data", AsText(data));
}

bool Fields(Io& io, ThingsHistoryFindResult& r)
{
    return AllOf(io, "Data", r.records);
}

void Fields(Io& io, ThingsGetDevCapsParam& r)
{
    io("DeviceID", r.deviceID);
}

}  // namespace kt::traffic
