/*
 * Writes which output a request is for, and packs and copies the two small records that name no
 * more than an output or a window.
 */
#include "ktprotocolstack/split/SplitAddress.h"

#include "Utils/ParamConvert.h"

namespace kt::split {

void WriteAddress(Value& params, int32_t channel, std::string_view compositeID, bool isSigned)
{
    // Only one of the two keys is written. For channel -1 the unsigned form is uint32_t(-1), which
    // is 4294967295.
    if (!compositeID.empty())
        params["compositeID"] = std::string(compositeID);
    else
        params["channel"] = isSigned ? Value(channel) : Value(uint32_t(channel));
}

void CopySplitOutputParam(const SplitOutputParam* from, SplitOutputParam* to)
{
    CopyFields(from, to, &SplitOutputParam::nChannel);
}

// Leaves out nChannel, which ForOutput writes through WriteAddress.
void Fields(Io& io, SplitWindowParam& r)
{
    io("window", r.nWindow);
}

void CopySplitWindowParam(const SplitWindowParam* from, SplitWindowParam* to)
{
    CopyFields(from, to, &SplitWindowParam::nChannel, &SplitWindowParam::nWindow);
}

}  // namespace kt::split
