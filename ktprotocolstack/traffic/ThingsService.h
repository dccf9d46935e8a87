// What the devices behind a gateway do when asked: switch, measure, join and leave, and follow rules.
#pragma once

#include "ktprotocolstack/base/Versioned.h"
#include "ktprotocolstack/traffic/Things.h"

namespace kt::traffic {

struct ThingsServiceParam
{
    uint32_t dwSize = sizeof(ThingsServiceParam);
    char productID[64];
    char deviceID[128];
};
void Fields(Io& io, ThingsServiceParam& r);

struct ThingsServiceResult
{
    uint32_t dwSize = sizeof(ThingsServiceResult);
    int32_t errcode;
    char productID[64];
    char deviceID[128];
};
void Fields(Io& io, ThingsServiceResult& r);

struct ThingsValveControlResult;

// Parameters and results are in lists, each at its own index. After a refusal `out` has what the device says about it.
template <Literal service, class In = ThingsServiceParam, class Out = ThingsServiceResult>
class CReqService : public Request<"Things.service", In, Out, Answer::Details, ReadsBad>
{
protected:
    bool PackParams(Value& root) override
    {
        if (!RecordRequest::PackParams(root)) return false;
        root["params"]["ServiceID"] = service.text;
        Value& inputs = root["params"]["ParamIn"];
        if (inputs.isNull()) inputs = Value(arrayValue);
        return true;
    }

    // A refusal has no results, except that of a valve.
    bool ParseResult(const Value& answer) override
    {
        if (answer["result"].asBool() || std::is_same_v<Out, ThingsValveControlResult>)
            return RecordRequest::ParseResult(answer);
        ThingsServiceResult& shared = this->out;
        Read(answer["params"], shared);
        return false;
    }
};

struct ThingsValveControlParam : Sized<ThingsValveControlParam, ThingsServiceParam>
{
    int32_t on;  // 1: yes, anything else: no
};
void Fields(Io& io, ThingsValveControlParam& r);

struct ThingsValveControlResult : Sized<ThingsValveControlResult, ThingsServiceResult>
{
    BOOL result;
};
bool Fields(Io& io, ThingsValveControlResult& r);

struct ThingsLeakCurrentResult : Sized<ThingsLeakCurrentResult, ThingsServiceResult>
{
    BOOL JCJG;        // the result of the check
    char SBYY[1024];  // why it failed
};
bool Fields(Io& io, ThingsLeakCurrentResult& r);

struct ThingsAddDeviceParam : Sized<ThingsAddDeviceParam, ThingsServiceParam>
{
    uint32_t devCata;
    uint32_t dev485Addr;
    char devSn[128];
    char devName[128];
};
void Fields(Io& io, ThingsAddDeviceParam& r);

struct ThingsDelDeviceParam : Sized<ThingsDelDeviceParam, ThingsServiceParam>
{
    int32_t idCount;
    char ids[64][576];
};
bool Fields(Io& io, ThingsDelDeviceParam& r);  // false: none to remove

struct ThingsDevReplaceParam : Sized<ThingsDevReplaceParam, ThingsServiceParam>
{
    char replacedDevID[128];
    char newDevID[128];
};
void Fields(Io& io, ThingsDevReplaceParam& r);

struct ThingsStatusItem
{
    char name[64];
    int32_t value;  // 0 to 2, -1: another
};
void Convert(Io& at, ThingsStatusItem& item);  // {"name": value}

struct ThingsCurrentStatusResult : Sized<ThingsCurrentStatusResult, ThingsServiceResult>
{
    int32_t statusCount;
    ThingsStatusItem statuses[64];
};
bool Fields(Io& io, ThingsCurrentStatusResult& r);

using CReqServiceValveControl = CReqService<"valveControl", ThingsValveControlParam, ThingsValveControlResult>;
using CReqServiceChargeClear = CReqService<"chargeClear">;
using CReqServiceLeakCurtPost = CReqService<"leakCurtPost", ThingsServiceParam, ThingsLeakCurrentResult>;
using CReqServiceLeakCurtPostAsync = CReqService<"leakCurtPostAsync", ThingsServiceParam, ThingsLeakCurrentResult>;
using CReqServiceAirSwithFind = CReqService<"airswithFind">;
using CReqServiceAirSwithReset = CReqService<"airswithReset">;
using CReqServiceAddDevice = CReqService<"addDevice", ThingsAddDeviceParam>;
using CReqServiceDelDevice = CReqService<"delDevice", ThingsDelDeviceParam>;
using CReqServiceDevReplace = CReqService<"devReplace", ThingsDevReplaceParam>;
using CReqServiceOffLineLogClean = CReqService<"offlinelogClean">;
using CReqServiceCurrentStatusGet = CReqService<"currentstatusGet", ThingsServiceParam, ThingsCurrentStatusResult>;

// ---- rules: when this happens, and while that holds, do so ----

inline constexpr const char* kThingsCronTimeDialects[] = {"", "quartz_cron", "linux"};
using ThingsCronTimeDialect = Named<kThingsCronTimeDialects>;

struct ThingsCronTime
{
    char fields[7][192];  // second, minute, hour, day, month, day of the week, year
    ThingsCronTimeDialect dialect;
};
void Fields(Io& io, ThingsCronTime& r);

struct ThingsRuleValue
{
    char text[256];
    ThingsValueType type;  // no list
};
void Convert(Io& at, ThingsRuleValue& value);

// A time with its zone, or a property that is compared.
struct ThingsRuleClause
{
    ThingsCronTime schedule;
    char timezoneID[64];
    char productId[64];
    char deviceName[128];
    char propertyName[128];
    char compareType[32];
    ThingsRuleValue compareValue;
};

inline constexpr const char* kThingsTriggerKinds[] = {"", "trigger/timer", "trigger/device/property"};
using ThingsTriggerKind = Named<kThingsTriggerKinds>;

struct ThingsRuleTrigger : ThingsRuleClause
{
    ThingsTriggerKind kind;
    Original original;
};
void Fields(Io& io, ThingsRuleTrigger& r);

inline constexpr const char* kThingsConditionKinds[] = {"", "condition/timeRange", "condition/device/property"};
using ThingsConditionKind = Named<kThingsConditionKinds>;

struct ThingsRuleCondition : ThingsRuleClause
{
    ThingsConditionKind kind;
    Original original;
};
void Fields(Io& io, ThingsRuleCondition& r);

inline constexpr const char* kThingsActionKinds[] = {"", "action/device/setProperty"};
using ThingsActionKind = Named<kThingsActionKinds>;

struct ThingsRuleAction
{
    ThingsActionKind kind;
    char productId[64];
    char deviceName[128];
    char propertyName[128];
    ThingsRuleValue propertyValue;
    Original original;
};
void Fields(Io& io, ThingsRuleAction& r);

inline constexpr const char* kThingsRuleTypes[] = {"", "IFTTT"};
using ThingsRuleType = Named<kThingsRuleTypes>;

struct ThingsRuleContent
{
    ThingsRuleType type;  // without one no content is sent
    std::vector<ThingsRuleTrigger> triggers;
    std::vector<ThingsRuleAction> actions;
    std::vector<ThingsRuleCondition> conditions;
    Original original;
};
void Fields(Io& io, ThingsRuleContent& r);

struct ThingsAddRuleParam : Sized<ThingsAddRuleParam, ThingsServiceParam>
{
    char className[256];
    ThingsRuleContent content;
};
void Fields(Io& io, ThingsAddRuleParam& r);

struct ThingsAddRuleResult : Sized<ThingsAddRuleResult, ThingsServiceResult>
{
    char ruleID[256];
};
bool Fields(Io& io, ThingsAddRuleResult& r);

struct ThingsModRuleParam : Sized<ThingsModRuleParam, ThingsServiceParam>
{
    char ruleID[256];
    char className[256];
    char ruleContentType[256];
    ThingsRuleContent content;
};
void Fields(Io& io, ThingsModRuleParam& r);

struct ThingsDelRuleParam : Sized<ThingsDelRuleParam, ThingsServiceParam>
{
    char ruleID[256];
    char className[256];
};
bool Fields(Io& io, ThingsDelRuleParam& r);  // false without an id

struct ThingsEnableRuleParam : Sized<ThingsEnableRuleParam, ThingsServiceParam>
{
    int32_t enable;  // 1: yes, anything else: no
    char ruleID[256];
    char className[256];
};
void Fields(Io& io, ThingsEnableRuleParam& r);

struct ThingsQueRuleParam : Sized<ThingsQueRuleParam, ThingsServiceParam>
{
    int32_t pageSize;
    int32_t page;
    char className[256];
};
void Fields(Io& io, ThingsQueRuleParam& r);

struct ThingsRuleInfo
{
    BOOL enable;
    char ruleID[256];
    ThingsRuleContent content;
};
bool Fields(Io& io, ThingsRuleInfo& r);

struct ThingsQueRuleResult : Sized<ThingsQueRuleResult, ThingsServiceResult>
{
    int32_t pageCount;
    int32_t pageSize;
    int32_t total;
    int32_t page;
    std::vector<ThingsRuleInfo> rules;  // of a bad answer: up to the one whose content cannot be read
};
bool Fields(Io& io, ThingsQueRuleResult& r);

using CReqServiceAddRule = CReqService<"addRule", ThingsAddRuleParam, ThingsAddRuleResult>;
using CReqServiceModRule = CReqService<"modRule", ThingsModRuleParam>;
using CReqServiceDelRule = CReqService<"delRule", ThingsDelRuleParam>;
using CReqServiceEnableRule = CReqService<"enableRule", ThingsEnableRuleParam>;
using CReqServiceQueRule = CReqService<"queRule", ThingsQueRuleParam, ThingsQueRuleResult>;

}  // namespace kt::traffic
