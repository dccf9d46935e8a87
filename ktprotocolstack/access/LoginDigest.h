// What login challenges want in answer.
#pragma once

#include <string>

namespace kt::access {

struct CLoginDigest  // all false for an empty user name or no data; `out` stays as it was
{
    static std::string Md5HexUpperJoin3(const std::string& a, const std::string& b, const std::string& c);
    static std::string Md5HexLowerJoin3(const std::string& a, const std::string& b, const std::string& c);

    static bool MakeDigestLower(const std::string& user, const std::string& password, const std::string& realm,
                                const std::string& random, std::string* out);
    // The digest, and behind it that of the password's older form.
    static bool MakeDigestPairUpper(const std::string& user, const std::string& password, const std::string& realm,
                                    const std::string& random, std::string* out);
    static bool DesEncryptText(const std::string& data, std::string* out, const std::string& key, bool firstBlockOnly);
};

}  // namespace kt::access
