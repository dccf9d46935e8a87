// A request for which any answer but a refusal will do, though only one that says yes is read.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

template <class Base>
class ReadsIfTrue : public Base
{
protected:
    bool ParseResult(const Value& answer) override { return !answer["result"].asBool() || Base::ParseResult(answer); }
};

}  // namespace kt
