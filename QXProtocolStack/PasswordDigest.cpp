#include "QXProtocolStack/PasswordDigest.h"

#include "Utils/Digest.h"

namespace QX_QORLIX {

bool MakePasswordDigest(const char* userName, const char* password, const LoginChallenge& challenge, Value& digest)
{
    if (!userName || !password) return false;
    std::string text;
    const PasswordForm form = MakePasswordForm(challenge, userName, password, text);
    if (form == PasswordForm::Unknown) return false;
    digest = form == PasswordForm::Basic ? text : Md5HexUpper(text);
    return true;
}

}  // namespace QX_QORLIX
