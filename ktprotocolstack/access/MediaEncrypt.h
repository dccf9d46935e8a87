// The keys with which a device encrypts its streams.
#pragma once

#include "ktprotocolstack/settings/MediaEncrypt.h"

namespace kt::access {

// An answer that cannot be read whole leaves the keys of the last one.
class CReqGetCurrentVK : public Request<"MediaEncrypt.getCurrentVK", settings::MediaEncryptChannelParam>
{
public:
    settings::CurrentVkInfo out{sizeof(settings::CurrentVkInfo)};

protected:
    bool ParseResult(const Value& answer) override;
};

}  // namespace kt::access
