// The output of a decoder that a request is for.
//
//     using CReqSplitConfig = ForOutput<Request<"split.config", SplitConfig>>;
//
// Set `address`. A request that goes to an instance, which stands for its output, says nothing of it.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::split {

struct SplitAddress
{
    int32_t nChannel;
    char szCompositeID[64];  // of an output that several screens make up; then the channel does not count
};
void WriteAddress(Value& params, const SplitAddress& address, bool isSigned);

constexpr bool kSignedChannel = true;  // some methods want -1, the others 4294967295

template <class Base, bool isSigned = false>
class ForOutput : public Base
{
public:
    SplitAddress address{};

protected:
    bool PackParams(Value& root) override
    {
        if (!Base::PackParams(root)) return false;
        if (this->GetObject() == 0) WriteAddress(root["params"], address, isSigned);
        return true;
    }
};

}  // namespace kt::split
