/*
 * Converts the parameters and capabilities of sequence power requests between records and the
 * members of a message, and copies the caller's structs through CopyFields, which is given the
 * members to copy by name.
 */
#include "ktprotocolstack/site/SequencePower.h"

#include "Utils/ParamConvert.h"

namespace kt::site {

bool Fields(Io& io, SequencePowerInstanceParam& r)
{
    io("DeviceID", r.deviceId);
    return !r.deviceId.empty();
}

void Fields(Io& io, SequencePowerCapsInfo& r)
{
    // Without "caps" a dwSize of 0 tells the caller that no capabilities came, and channelNum then
    // means nothing.
    if (!io.Has("caps")) r.dwSize = 0;
    io.At("caps")("channelNum", r.channelNum);
}

void CopySequencePowerOpenParam(const SequencePowerOpenParam* from, SequencePowerOpenParam* to)
{
    using T = SequencePowerOpenParam;
    CopyFields(from, to, &T::deviceId, &T::channel);
}

void CopySequencePowerCapsParam(const SequencePowerCapsParam* from, SequencePowerCapsParam* to)
{
    using T = SequencePowerCapsParam;
    CopyFields(from, to, &T::deviceId);
}

void CopySequencePowerCapsInfo(const SequencePowerCapsInfo* from, SequencePowerCapsInfo* to)
{
    using T = SequencePowerCapsInfo;
    CopyFields(from, to, &T::channelNum);
}

}  // namespace kt::site
