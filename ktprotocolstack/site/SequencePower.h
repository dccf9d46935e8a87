// Sequence power controllers, which switch their channels on and off one after another. The later requests go to the
// instance that the first one opens.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::site {

struct SequencePowerInstanceParam
{
    std::string deviceId;
};
bool Fields(Io& io, SequencePowerInstanceParam& r);  // false without a device

struct SequencePowerOpenParam
{
    uint32_t dwSize = sizeof(SequencePowerOpenParam);
    const char* deviceId;  // allocated by the caller
    int32_t channel;
};

struct SequencePowerCapsParam
{
    uint32_t dwSize = sizeof(SequencePowerCapsParam);
    const char* deviceId;  // allocated by the caller
};

struct SequencePowerCapsInfo
{
    uint32_t dwSize = sizeof(SequencePowerCapsInfo);
    int32_t channelNum;
};
static_assert(sizeof(SequencePowerCapsInfo) == 8);
void Fields(Io& io, SequencePowerCapsInfo& r);

using CReqSequencePowerInstance = Instance<"SequencePower.factory.instance", SequencePowerInstanceParam>;
using CReqSequencePowerDestroy = Request<"SequencePower.destroy">;
using CReqSequencePowerOpen = Request<"SequencePower.open", Member<"channel", int32_t>>;
using CReqSequencePowerClose = Request<"SequencePower.close", Member<"channel", int32_t>>;
using CReqSequencePowerOpenAll = Request<"SequencePower.openAll">;
using CReqSequencePowerCloseAll = Request<"SequencePower.closeAll">;

// out.dwSize is 0 until the device has sent its capabilities.
class CReqSequencePowerGetCaps : public Request<"SequencePower.getCaps", None, SequencePowerCapsInfo>
{
public:
    CReqSequencePowerGetCaps() { out.dwSize = 0; }
};

void CopySequencePowerOpenParam(const SequencePowerOpenParam* from, SequencePowerOpenParam* to);
void CopySequencePowerCapsParam(const SequencePowerCapsParam* from, SequencePowerCapsParam* to);
void CopySequencePowerCapsInfo(const SequencePowerCapsInfo* from, SequencePowerCapsInfo* to);

}  // namespace kt::site
