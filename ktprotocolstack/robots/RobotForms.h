// What several services of robots do in their own way.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::robots {

// An array that is read over its full length: what the device leaves out is 0, also over an earlier packet.
template <class T, size_t N>
struct FullLength
{
    T (&numbers)[N];
};
template <class T, size_t N>
FullLength(T (&)[N]) -> FullLength<T, N>;
template <class T, size_t N>
void Convert(Io& at, const FullLength<T, N>& array)
{
    for (uint32_t i = 0; i < N; ++i) {
        Io element = at.Element(i);
        Convert(element, array.numbers[i]);
    }
}

// A query whose answer counts only when "result" is the boolean true; a number will not do.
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
