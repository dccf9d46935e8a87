// Tells a list of items from a single item in tables that devices send in both forms.
#pragma once

#include "Json/Value.h"

namespace kt {

// How deeply arrays are nested: 0 for [] and for what is no array, 2 for [[1], [2]], -1 for null. Of long arrays only
// every (size >> shift) + 1st element is looked at.
class CJsonArrayDepth
{
public:
    explicit CJsonArrayDepth(int shift) : m_shift(shift) {}

    int Measure(const Qorlix::Json::Value& value) const;

private:
    int m_shift;
};

}  // namespace kt
