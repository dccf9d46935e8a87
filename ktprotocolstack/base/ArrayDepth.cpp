#include "ktprotocolstack/base/ArrayDepth.h"

#include <algorithm>

namespace kt {

int CJsonArrayDepth::Measure(const Qorlix::Json::Value& value) const
{
    if (m_shift < 0 || value.isNull()) return -1;
    if (!value.isArray()) return 0;
    const unsigned size = value.size(), step = (size >> std::min(m_shift, 31)) + 1;
    int least = Measure(value[0]);
    for (unsigned i = step; i < size; i += step) {
        const int depth = Measure(value[i]);
        if (depth == 0) return 1;
        least = std::min(least, depth);
    }
    return least + 1;
}

}  // namespace kt
