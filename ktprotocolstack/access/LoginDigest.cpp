#include "ktprotocolstack/access/LoginDigest.h"

#include "Utils/Des.h"
#include "Utils/Digest.h"

namespace kt::access {

using namespace Qorlix::Utils;

std::string CLoginDigest::Md5HexUpperJoin3(const std::string& a, const std::string& b, const std::string& c)
{
    return Md5HexUpper(a + ":" + b + ":" + c);
}

std::string CLoginDigest::Md5HexLowerJoin3(const std::string& a, const std::string& b, const std::string& c)
{
    const std::string text = a + ":" + b + ":" + c;
    std::string digest(32, 0);
    Md5HexLower(text.data(), text.size(), digest.data());
    return digest;
}

bool CLoginDigest::MakeDigestLower(const std::string& user, const std::string& password, const std::string& realm,
                                   const std::string& random, std::string* out)
{
    if (user.empty()) return false;
    *out = Md5HexLowerJoin3(user, random, Md5HexLowerJoin3(user, realm, password));
    return true;
}

bool CLoginDigest::MakeDigestPairUpper(const std::string& user, const std::string& password, const std::string& realm,
                                       const std::string& random, std::string* out)
{
    if (user.empty()) return false;
    char older[9]{};
    MakeOldDigest(older, password.c_str());
    *out =
        Md5HexUpperJoin3(user, random, Md5HexUpperJoin3(user, realm, password)) + Md5HexUpperJoin3(user, random, older);
    return true;
}

bool CLoginDigest::DesEncryptText(const std::string& data, std::string* out, const std::string& key,
                                  bool firstBlockOnly)
{
    if (data.empty()) return false;
    std::string cipher((data.size() + 7) / 8 * 8, 0);
    int length = 0;
    if (!DesEncrypt(cipher.data(), data.data(), int(data.size()), key.data(), int(key.size()), &length)) return false;
    cipher.resize(firstBlockOnly ? 8 : size_t(length));
    *out = cipher;
    return true;
}

}  // namespace kt::access
