#include "Utils/EventNames.h"

#include <cstdint>
#include <cstring>
#include <string_view>

#include "Utils/EventNameTables.h"
#include "Utils/Text.h"

namespace Qorlix::Utils {
namespace {

using namespace EventNameTables;

// clang-format off
constexpr NameRow kNewRuleNames[] = {
    {270, "TrafficYellowInRoute"},
    {556, "CrowdDistriMap"},
    {572, "NormalFightDetection"},
    {873, "ObjectPlacement"},
    {881, "IntelliDial"},
    {882, "DefectDetection"},
};
// clang-format on

// Open-addressing hash tables for both directions, a quarter full at most.
class NameIndex
{
public:
    template <size_t N>
    consteval explicit NameIndex(const NameRow (&rows)[N]) : m_rows(rows)
    {
        static_assert(N * 3 < kSlots);
        for (size_t i = 0; i < N; ++i) {
            if (rows[i].emUse != ToName) {
                size_t slot = Hash(rows[i].szName);
                for (; m_byName[slot]; slot = Next(slot)) {
                    if (std::string_view(rows[m_byName[slot] - 1].szName) == rows[i].szName) throw "a name twice";
                }
                m_byName[slot] = uint16_t(i + 1);
            }
            if (rows[i].emUse != ToNumber) {
                size_t slot = Hash(rows[i].nNumber);
                for (; m_byNumber[slot]; slot = Next(slot)) {
                    if (rows[m_byNumber[slot] - 1].nNumber == rows[i].nNumber) throw "a number twice";
                }
                m_byNumber[slot] = uint16_t(i + 1);
            }
        }
    }

    uint32_t Number(const char* name) const
    {
        if (!name) return 0;
        for (size_t slot = Hash(name); m_byName[slot]; slot = Next(slot)) {
            const NameRow& row = m_rows[m_byName[slot] - 1];
            if (strcmp(row.szName, name) == 0) return row.nNumber;
        }
        return 0;
    }

    const char* Name(uint32_t number) const
    {
        for (size_t slot = Hash(number); m_byNumber[slot]; slot = Next(slot)) {
            const NameRow& row = m_rows[m_byNumber[slot] - 1];
            if (row.nNumber == number) return row.szName;
        }
        return nullptr;
    }

private:
    static constexpr int kBits = 11;
    static constexpr size_t kSlots = size_t(1) << kBits;

    static constexpr size_t Next(size_t slot) { return (slot + 1) % kSlots; }
    static constexpr size_t Hash(uint32_t number) { return number * 0x9E3779B1u >> (32 - kBits); }
    static constexpr size_t Hash(const char* name)
    {
        uint32_t hash = 0;
        for (; *name; ++name) hash = hash * 31 + uint8_t(*name);
        return Hash(hash);
    }

    const NameRow* m_rows;
    uint16_t m_byName[kSlots]{};  // row + 1, 0: free
    uint16_t m_byNumber[kSlots]{};
};

constexpr NameIndex kAlarms(kAlarmRows);
constexpr NameIndex kRules(kRuleRows);

}  // namespace

const CEventNameRegistry* CEventNameRegistry::Instance()
{
    static constexpr CEventNameRegistry registry;
    return &registry;
}

int CEventNameRegistry::GetAlarmCode(const char* name) const
{
    return int(kAlarms.Number(name));
}

int CEventNameRegistry::GetRuleType(const char* name) const
{
    return int(kRules.Number(name));
}

const char* CEventNameRegistry::FindAlarmName(int code) const
{
    return kAlarms.Name(uint32_t(code));
}

const char* CEventNameRegistry::FindRuleName(unsigned int type) const
{
    return kRules.Name(type);
}

void CEventNameRegistry::GetAlarmName(int code, char* buf, int bufLen) const
{
    if (const char* name = FindAlarmName(code)) CopyTextBounded(name, bufLen, buf, bufLen);
}

void CEventNameRegistry::GetRuleName(unsigned int type, char* buf, int bufLen) const
{
    const char* name = FindRuleName(type);
    CopyTextBounded(name ? name : "All", bufLen, buf, bufLen);
    if (name && buf && bufLen > 0) buf[bufLen - 1] = 0;
}

void CEventNameRegistry::GetRuleNameEx(int type, char* buf, int bufLen, bool newNames) const
{
    if (newNames) {
        for (const NameRow& row : kNewRuleNames) {
            if (int(row.nNumber) != type) continue;
            CopyTextBounded(row.szName, bufLen, buf, bufLen);
            return;
        }
    }
    GetRuleName(unsigned(type), buf, bufLen);
}

int GetRuleTypeByName(const char* name)
{
    return CEventNameRegistry::Instance()->GetRuleType(name);
}

}  // namespace Qorlix::Utils
