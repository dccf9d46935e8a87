#include "ktprotocolstack/access/MediaEncrypt.h"

namespace kt::access {

bool CReqGetCurrentVK::ParseResult(const Value& answer)
{
    settings::CurrentVkInfo keys{sizeof keys};
    if (!settings::ParseCurrentVkInfo(answer["params"], &keys)) return false;
    out = keys;
    return true;
}

}  // namespace kt::access
