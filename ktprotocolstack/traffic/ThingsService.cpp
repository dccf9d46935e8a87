#include "ktprotocolstack/traffic/ThingsService.h"

#include <cstring>

#include "Utils/StrParse.h"
#include "ktprotocolstack/traffic/ThingsText.h"

namespace kt::traffic {

void Fields(Io& io, ThingsServiceParam& r)
{
    io("ProductID", r.productID)("DeviceID", r.deviceID);
}

void Fields(Io& io, ThingsServiceResult& r)
{
    io.IfPresent("Errcode", r.errcode).IfPresent("ProductID", r.productID).IfPresent("DeviceID", r.deviceID);
}

// Reads or writes what all services have, and gives the list of the other parameters.
static Io Inputs(Io& io, ThingsServiceParam& r)
{
    Fields(io, r);
    return io.At("ParamIn");
}

static Io Outputs(Io& io, ThingsServiceResult& r)
{
    Fields(io, r);
    return io.At("ParamOut");
}

void Fields(Io& io, ThingsValveControlParam& r)
{
    Inputs(io, r).Element(0)("switch", FlagOne{r.on});
}

bool Fields(Io& io, ThingsValveControlResult& r)
{
    Outputs(io, r).Element(0)("result", r.result);
    return IsListOrNone(io, "ParamOut");
}

bool Fields(Io& io, ThingsLeakCurrentResult& r)
{
    Io out = Outputs(io, r);
    out.Element(0)("JCJG", r.JCJG);
    out.Element(1)("SBYY", r.SBYY);
    return IsListOrNone(io, "ParamOut");
}

void Fields(Io& io, ThingsAddDeviceParam& r)
{
    Io in = Inputs(io, r);
    in.Element(0)("devCata", r.devCata);
    in.Element(1)("dev485Addr", r.dev485Addr);
    in.Element(2)("devSn", r.devSn);
    in.Element(3)("devName", r.devName);
}

bool Fields(Io& io, ThingsDelDeviceParam& r)
{
    return Inputs(io, r).Element(0).Targets("delIdList", List{r.idCount, r.ids});
}

void Fields(Io& io, ThingsDevReplaceParam& r)
{
    Io in = Inputs(io, r);
    in.Element(0)("ReplacedDevID", r.replacedDevID);
    in.Element(1)("NewDevID", r.newDevID);
}

void Convert(Io& at, ThingsStatusItem& item)
{
    if (!at.reads) {
        at.Out()[std::string(item.name, strnlen(item.name, sizeof(item.name)))] = item.value;
        return;
    }
    for (const std::string& name : at.In().getMemberNames()) {
        Read(Value(name), item.name);
        Read(at.In()[name], Range{item.value, 0, 2, -1});
    }
}

bool Fields(Io& io, ThingsCurrentStatusResult& r)
{
    Io outputs = Outputs(io, r), first = outputs.Element(0);
    first("status", List{r.statusCount, r.statuses});
    return IsListOrNone(io, "ParamOut") && IsListOrNone(first, "status");
}

// ---- rules ----

void Fields(Io& io, ThingsCronTime& r)
{
    if (io.reads) io("CronType", r.dialect);
    const bool brief = r.dialect.Is("linux");  // without second and year
    const size_t first = brief ? 1 : 0, end = brief ? 6 : r.dialect.Is("quartz_cron") ? 7 : 0;
    if (io.reads) {
        CStrParse words(io.In()["Cron"].asString(), " ");
        for (size_t i = first; i < end; ++i) Read(Value(words.GetWord(int(i - first))), r.fields[i]);
        return;
    }
    std::string text;
    for (size_t i = first; i < end; ++i)
        text += (i > first ? " " : "") + std::string(r.fields[i], strnlen(r.fields[i], sizeof(r.fields[i])));
    if (end) io("CronType", r.dialect);
    io("Cron", text);
}

void Convert(Io& at, ThingsRuleValue& value)
{
    if (!at.reads) {
        WriteTyped(at, value.type, value.text, sizeof(value.text));
        return;
    }
    value.type = ReadTyped(at.In(), value.text, sizeof(value.text));
}

template <class Clause>
static void ClauseFields(Io& io, Clause& r)
{
    constexpr int32_t kByTime = 1, kByProperty = 2;  // in the tables of both
    if (!io.reads && r.kind != kByTime && r.kind != kByProperty) return;
    io("Uri", r.kind);
    Io params = io.At("Params");
    if (r.kind == kByTime) {
        Fields(params, r.schedule);
        params("TimezoneID", r.timezoneID);
    } else if (r.kind == kByProperty) {
        params("ProductId", r.productId)("DeviceName", r.deviceName)("PropertyName", r.propertyName);
        params("CompareType", r.compareType)("CompareValue", r.compareValue);
    }
}

void Fields(Io& io, ThingsRuleTrigger& r)
{
    ClauseFields(io, r);
}

void Fields(Io& io, ThingsRuleCondition& r)
{
    ClauseFields(io, r);
}

void Fields(Io& io, ThingsRuleAction& r)
{
    if (!io.reads && !r.kind.Is("action/device/setProperty")) return;
    io("Uri", r.kind);
    if (!r.kind.Is("action/device/setProperty")) return;
    Io paramsAt = io.At("Params");
    paramsAt("ProductId", r.productId)("DeviceName", r.deviceName)("PropertyName", r.propertyName);
    paramsAt("PropertyValue", r.propertyValue);
}

void Fields(Io& io, ThingsRuleContent& r)
{
    if (!io.reads && !r.type.Is("IFTTT")) return;
    io("Type", r.type)("Trigger", r.triggers)("Action", r.actions)("Condition", r.conditions);
}

void Fields(Io& io, ThingsAddRuleParam& r)
{
    Io in = Inputs(io, r);
    in.Element(0)("RuleContent", AsText(r.content));
    in.Element(1).IfSet("ClassName", r.className);
}

bool Fields(Io& io, ThingsAddRuleResult& r)
{
    Outputs(io, r).Element(0)("RuleID", r.ruleID);
    return IsListOrNone(io, "ParamOut");
}

void Fields(Io& io, ThingsModRuleParam& r)
{
    Io in = Inputs(io, r);
    in.Element(0)("RuleID", r.ruleID);
    in.Element(1)("RuleContent", AsText(r.content));
    in.Element(2).IfSet("RuleContentType", r.ruleContentType);
    in.Element(3).IfSet("ClassName", r.className);
}

bool Fields(Io& io, ThingsDelRuleParam& r)
{
    Io in = Inputs(io, r);
    in.Element(1).IfSet("ClassName", r.className);
    return in.Element(0).Targets("RuleID", r.ruleID);
}

void Fields(Io& io, ThingsEnableRuleParam& r)
{
    Io in = Inputs(io, r);
    in.Element(0)("RuleID", r.ruleID);
    in.Element(1)("Enable", FlagOne{r.enable});
    in.Element(2).IfSet("ClassName", r.className);
}

void Fields(Io& io, ThingsQueRuleParam& r)
{
    Io in = Inputs(io, r);
    in.Element(0)("PageSize", r.pageSize);
    in.Element(1)("Page", r.page);
    in.Element(2).IfSet("ClassName", r.className);
}

bool Fields(Io& io, ThingsRuleInfo& r)
{
    io("Enable", r.enable)("RuleID", r.ruleID);
    return io.Accepts("RuleContent", AsText(r.content));
}

bool Fields(Io& io, ThingsQueRuleResult& r)
{
    Io out = Outputs(io, r);
    out.Element(0)("PageCount", r.pageCount);
    out.Element(1)("PageSize", r.pageSize);
    out.Element(2)("Total", r.total);
    out.Element(3)("Page", r.page);
    Io rules = out.Element(4);
    return IsListOrNone(io, "ParamOut") && IsListOrNone(rules, "Rules") && AllOf(rules, "Rules", r.rules);
}

}  // namespace kt::traffic
