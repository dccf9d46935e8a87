// For orders that may name nothing, which devices would take for everything.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

// One whose parameters share their record with other requests: it is refused when they have neither an id nor an
// element.
template <class Order>
class Targeted : public Order
{
protected:
    bool PackParams(Value& root) override
    {
        Value params;
        return Order::PackParams(root) && Io::Writer(params).Targets("params", root["params"]);
    }
};

// For orders to delete what meets a condition: true when `condition` sends the same text as `blank`, which names
// nothing.
template <class T>
bool IsBlank(T& condition, T& blank, void (*list)(Io& io, T& condition))
{
    Value said, nothing;
    Io saying = Io::Writer(said), blankly = Io::Writer(nothing);
    list(saying, condition);
    list(blankly, blank);
    return said == nothing;
}

}  // namespace kt
