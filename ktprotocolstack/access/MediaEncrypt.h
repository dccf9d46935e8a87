// The keys with which a device encrypts its streams.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::access {

// The cipher of a key object: 0 unknown, 1 "AES256-OFB", 2 "SM4-OFB".
int32_t ParseMediaEncryptAlgorithm(const Value& keyInfo);

}  // namespace kt::access
