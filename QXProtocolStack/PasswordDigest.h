// Requests that need the user's alarm password send a digest of it, made as the session's login has agreed.
#pragma once

#include <string>

#include "QXProtocolStack/Login.h"
#include "Utils/TextFields.h"

namespace QX_QORLIX {

// False, and no digest: a text is missing, or the device announced a form that is unknown here.
bool MakePasswordDigest(const char* userName, const char* password, const LoginChallenge& challenge, Value& digest);

// The digest of the password in `in` is sent as "pwd".
template <Literal method, class In, class Out = None, int refusal = -1>
class PasswordRequest : public Request<method, In, Out, refusal>
{
public:
    // What the session has logged in with. The name must outlive the request's sending.
    void SetLogin(const char* userName, const LoginChallenge& challenge)
    {
        m_userName = userName;
        m_challenge = challenge;
    }

protected:
    bool PackParams(Value& root) override
    {
        Value& digest = root["params"]["pwd"];
        if constexpr (requires(In& record) { record.pszPassword; }) {
            if (!MakePasswordDigest(m_userName, this->in.pszPassword, m_challenge, digest)) return false;
        } else {
            const std::string password(FieldText(this->in.szPassword));
            if (!MakePasswordDigest(m_userName, password.c_str(), m_challenge, digest)) return false;
        }
        return Request<method, In, Out, refusal>::PackParams(root);
    }

private:
    const char* m_userName = nullptr;
    LoginChallenge m_challenge{};
};

}  // namespace QX_QORLIX
