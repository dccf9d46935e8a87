#include "QXProtocolStack/PasswordDigest.h"

#include "Utils/Base64.h"
#include "Utils/Digest.h"

namespace QX_QORLIX {
namespace {

std::string Md5Text(const std::string& text)
{
    char digits[32];
    Md5HexUpper(text.data(), text.size(), digits);
    return {digits, sizeof(digits)};
}

}  // namespace

bool MakePasswordDigest(const char* userName, const char* password, const LoginChallenge& challenge, Value& digest)
{
    if (!userName || !password) return false;
    const std::string user = userName, type(FieldText(challenge.szEncryption));
    if (type.empty() || CompareStringNoCase(type.c_str(), "Default") == 0) {
        digest = Md5Text(Md5Text(user + ":" + std::string(FieldText(challenge.szRealm)) + ":" + password));
    } else if (CompareStringNoCase(type.c_str(), "OldDigest") == 0) {
        char code[9];
        MakeOldDigest(code, password);
        digest = Md5Text(code);
    } else if (CompareStringNoCase(type.c_str(), "Basic") == 0) {
        const std::string text = user + ":" + password;
        std::string encoded(size_t(Base64EncodedSize(int(text.size()))), 0);
        Base64Encode(encoded.data(), text.data(), int(text.size()));
        digest = encoded.c_str();
    } else {
        return false;
    }
    return true;
}

}  // namespace QX_QORLIX
