#include "ktprotocolstack/traffic/Things.h"

#include <cstdlib>
#include <cstring>

#include "ktprotocolstack/traffic/ThingsText.h"

namespace kt::traffic {

namespace {

enum PropertyType
{
    Other,
    Integer,
    Boolean,
    Text,
    Integers,
};

void SetText(char (&field)[64], const std::string& text)
{
    Read(Value(text), field);
}

void ReadProperty(const std::string& name, const Value& value, ThingsProperty& property)
{
    SetText(property.name, name);
    property.type = Other;
    if (value.isArray()) {
        property.type = Integers;
        Read(value, List{property.itemCount, property.items});
    } else {
        property.type = ReadTyped(value, property.value, sizeof(property.value));
    }
}

// An object whose members are the properties.
struct Members
{
    std::vector<ThingsProperty>& properties;
};
void Convert(Io& at, const Members& members)
{
    if (!at.reads) {
        for (ThingsProperty& property : members.properties) Convert(at, property);
        return;
    }
    members.properties.clear();
    for (const std::string& name : at.In().getMemberNames())
        ReadProperty(name, at.In()[name], members.properties.emplace_back());
}

struct OneTopic  // a list of one
{
    int32_t& topic;
};
void Convert(Io& at, const OneTopic& one)
{
    Io element = at.Element(0);
    Convert(element, Names{one.topic, kThingsTopics});
}

}  // namespace

int32_t ReadTyped(const Value& value, char* text, size_t size)
{
    std::string found;
    int32_t type = Other;
    if (value.isBool()) {
        type = Boolean;
        found = value.asBool() ? "true" : "false";
    } else if (value.isString()) {
        type = Text;
        found = value.asString();
    } else if (value.isInt()) {
        type = Integer;
        found = std::to_string(value.asInt64());
    } else {
        return Other;
    }
    std::memset(text, 0, size);
    std::memcpy(text, found.data(), std::min(found.size(), size - 1));
    return type;
}

bool WriteTyped(Io& at, int32_t type, const char* field, size_t size)
{
    const std::string text(field, strnlen(field, size));
    if (type == Integer) at.Out() = Value(Value::Int64(std::strtoll(text.c_str(), nullptr, 10)));
    if (type == Text) at.Out() = text;
    if (type != Boolean) return true;
    if (text != "true" && text != "false") return false;
    at.Out() = text == "true";
    return true;
}

void Convert(Io& at, ThingsProperty& property)
{
    if (at.reads) {
        for (const std::string& name : at.In().getMemberNames()) ReadProperty(name, at.In()[name], property);
        return;
    }
    if (property.type < Integer || property.type > Integers) return;
    const std::string name(property.name, strnlen(property.name, sizeof(property.name)));
    Io value = Io::Writer(at.Out()[name]);
    if (property.type == Integers)
        Convert(value, List{property.itemCount, property.items, ArrayWhenEmpty | NegativeIsNone});
    else
        WriteTyped(value, property.type, property.value, sizeof(property.value));
}

void Fields(Io& io, ThingsGetConfigParam& r)
{
    io("ProductID", r.productID)("DeviceID", r.deviceID)("Properties", r.names);
}

bool Fields(Io& io, ThingsProperties& r)
{
    if (io.reads && !io.In()["Properties"].isArray()) return false;
    for (const ThingsProperty& property : r.properties) {
        Value value;
        Io at = Io::Writer(value);
        if (!io.reads && !WriteTyped(at, property.type, property.value, sizeof(property.value))) return false;
    }
    io.IfPresent("ProductID", r.productID).IfPresent("DeviceID", r.deviceID)("Properties", r.properties);
    return true;
}

void Fields(Io& io, ThingsDevInfo& r)
{
    io("DevID", r.devID)("DevClass", r.devClass);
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
    if (!io.reads) io.Out()["Topics"] = Value(arrayValue);
    io("Topics", r.topics);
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

}  // namespace kt::traffic
