// The digests that answer a login challenge.
#pragma once

#include <string>

namespace kt::access {

struct CLoginDigest  // false: the user name or the data is empty; `out` is unchanged
{
    static std::string Md5HexUpperJoin3(const std::string& a, const std::string& b, const std::string& c);
    static std::string Md5HexLowerJoin3(const std::string& a, const std::string& b, const std::string& c);

    static bool MakeDigestLower(const std::string& user, const std::string& password, const std::string& realm,
                                const std::string& random, std::string* out);
    // The digest, followed by that of the password's older form.
    static bool MakeDigestPairUpper(const std::string& user, const std::string& password, const std::string& realm,
                                    const std::string& random, std::string* out);
    static bool DesEncryptText(const std::string& data, std::string* out, const std::string& key, bool firstBlockOnly);
};

}  // namespace kt::access
