// What several services of robots do in their own way.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::robots {

// A query that succeeds only when "result" is the boolean true, not a number.
template <Literal method, class In, class Out>
class StrictQuery : public Request<method, In, Out, Answer::Boolean>
{
protected:
    bool ParseResult(const Value& answer) override
    {
        return answer["result"].asBool() && RecordRequest::ParseResult(answer);
    }
};

}  // namespace kt::robots
