#include "Utils/Record.h"

#include <algorithm>
#include <climits>

#include "Utils/Log.h"

namespace Qorlix::Utils {

bool RunWithinAllowance(void (*work)(void*), void* context)
{
    const Json::Allowance allowance;
    if (!allowance.IsOutermost()) return work(context), true;
    size_t asked = 0;  // not known where the heap itself refuses
    try {
        return work(context), true;
    } catch (const Json::Allowance::UsedUp& end) {
        asked = end.asked;
    } catch (const std::bad_alloc&) {
    }
    return LOG_FAIL(false, "Failed to malloc memory, size:%d", int(std::min<size_t>(asked, INT_MAX)));
}

bool ParseByList(const Json::Value& value, void* record, RecordList list)
{
    Json::Io at = Json::Io::Reader(value);
    bool accepted = false;
    return record && WithinAllowance([&] { accepted = list(at, record); }) && accepted;
}

bool PackByList(const void* record, Json::Value& value, RecordList list)
{
    Json::Io at = Json::Io::Writer(value);
    bool accepted = false;  // a list that writes changes nothing
    return record && WithinAllowance([&] { accepted = list(at, const_cast<void*>(record)); }) && accepted;
}

}  // namespace Qorlix::Utils
