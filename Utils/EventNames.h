// Alarm events and analysis rules: the names that devices use, and the library's numbers for them.
#pragma once

namespace Qorlix::Utils {

// The two vocabularies are independent: "CrossLineDetection" is alarm code 0x2188 and rule type 2. Letter case matters.
// The tables are built by the compiler, so every call is safe in any thread and at any time.
class CEventNameRegistry
{
public:
    static const CEventNameRegistry* Instance();  // never null

    int GetAlarmCode(const char* name) const;  // 0: unknown
    int GetRuleType(const char* name) const;   // 0: unknown

    const char* FindAlarmName(int code) const;          // null: none
    const char* FindRuleName(unsigned int type) const;  // null: none

    // These copy at most bufLen - 1 characters into a buffer that the caller has cleared. An alarm code without a name
    // leaves it as it was, a rule type without one gives "All", which is also the name of rule type 1.
    void GetAlarmName(int code, char* buf, int bufLen) const;
    void GetRuleName(unsigned int type, char* buf, int bufLen) const;
    void GetRuleNameEx(int type, char* buf, int bufLen, bool newNames) const;  // newNames: as newer devices call them
};

int GetRuleTypeByName(const char* name);  // 0: null or unknown

}  // namespace Qorlix::Utils
