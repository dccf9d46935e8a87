// Analysis rules travel by their names: io("RuleType", RuleType{r.emRuleType})
#pragma once

#include "Utils/EventNames.h"
#include "ktprotocolstack/base/Request.h"

namespace kt {

struct RuleType  // an unknown name reads as 0, an unknown type is written as "All"
{
    int32_t& type;
};
inline void Convert(Io& at, const RuleType& rule)
{
    constexpr int32_t kAll = 1;
    if (at.Sample(rule.type, kAll, kAll)) return;
    if (at.reads) {
        rule.type = GetRuleTypeByName(at.In().asCString());
    } else {
        const char* name = CEventNameRegistry::Instance()->FindRuleName(uint32_t(rule.type));
        at.Out() = name ? name : "All";
    }
}

struct NewRuleType  // written as newer devices call it
{
    int32_t& type;
};
inline void Convert(Io& at, const NewRuleType& rule)
{
    if (at.reads) return Convert(at, RuleType{rule.type});
    char name[128] = "";
    CEventNameRegistry::Instance()->GetRuleNameEx(rule.type, name, sizeof(name), true);
    at.Out() = name;
}

}  // namespace kt
