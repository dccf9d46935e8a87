#include "ktprotocolstack/access/MediaEncrypt.h"

#include "Utils/EnumText.h"

namespace kt::access {

int32_t ParseMediaEncryptAlgorithm(const Value& keyInfo)
{
    static constexpr const char* kAlgorithms[] = {"", "AES256-OFB", "SM4-OFB"};
    return ConvertStringToEnum(keyInfo["Algorithm"], kAlgorithms);
}

bool CReqGetCurrentVK::ParseResult(const Value& answer)
{
    settings::CurrentVkInfo keys{sizeof keys};
    if (!settings::ParseCurrentVkInfo(answer["params"], &keys)) return false;
    out = keys;
    return true;
}

}  // namespace kt::access
