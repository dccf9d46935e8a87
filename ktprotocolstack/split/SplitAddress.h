// The output of a decoder that a request is for.
//
//     using CReqSplitConfig = ForOutput<Request<"split.config", SplitConfigParam>>;
//
// Set `address`; if `in` has a channel or composite ID itself, set it there instead. A request to an instance sends
// neither: the instance is that of its output.
#pragma once

#include <string_view>

#include "Utils/TextFields.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::split {

struct SplitAddress
{
    int32_t nChannel;
    char szCompositeID[64];  // of an output that several screens make up; then the channel is ignored
};

struct SplitCompositeAddress  // beside a record that has the channel
{
    char szCompositeID[64];
};

void WriteAddress(Value& params, int32_t channel, std::string_view compositeID, bool isSigned);

constexpr bool kSignedChannel = true;  // some methods want -1, the others 4294967295

template <class Base, bool isSigned = false>
class ForOutput : public Base
{
    static constexpr bool kHasChannel = requires(Base& request) { request.in.nChannel; };
    static constexpr bool kHasBoth = requires(Base& request) { request.in.szCompositeID; };

public:
    std::conditional_t<kHasBoth, None, std::conditional_t<kHasChannel, SplitCompositeAddress, SplitAddress>> address{};

protected:
    bool PackParams(Value& root) override
    {
        if (!Base::PackParams(root)) return false;
        if (this->GetObject() != 0) return true;
        if constexpr (kHasBoth)
            WriteAddress(root["params"], this->in.nChannel, FieldText(this->in.szCompositeID), isSigned);
        else if constexpr (kHasChannel)
            WriteAddress(root["params"], this->in.nChannel, FieldText(address.szCompositeID), isSigned);
        else
            WriteAddress(root["params"], address.nChannel, FieldText(address.szCompositeID), isSigned);
        return true;
    }
};

// For requests that say no more than their output, or one window of it.
struct SplitOutputParam
{
    uint32_t dwSize = sizeof(SplitOutputParam);
    int32_t nChannel;
};
inline void Fields(Io&, SplitOutputParam&) {}
void CopySplitOutputParam(const SplitOutputParam* from, SplitOutputParam* to);

struct SplitWindowParam
{
    uint32_t dwSize = sizeof(SplitWindowParam);
    int32_t nChannel;
    int32_t nWindow;
};
void Fields(Io& io, SplitWindowParam& param);
void CopySplitWindowParam(const SplitWindowParam* from, SplitWindowParam* to);

}  // namespace kt::split
