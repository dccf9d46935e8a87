#include "ktprotocolstack/storage/CAN.h"

#include "Utils/ParamConvert.h"

namespace kt::storage {

void Fields(Io& io, CanSendDataParam& r)
{
    io("len", r.nLength);
}

void CopyCanSendDataParam(const CanSendDataParam* from, CanSendDataParam* to)
{
    using T = CanSendDataParam;
    CopyFields(from, to, &T::nChannel, &T::nLength, &T::pData);
}

}  // namespace kt::storage
