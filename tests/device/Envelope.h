// The device's end of the encrypted envelope: its key pair, and the session key that a client has sent.
#pragma once

#include <string>
#include <vector>

#include "Json/Value.h"

namespace StandIn {

// What the device says about its encryption; ciphers: "AES", "RPAC", "ROAE".
Qorlix::Json::Value DescribeEncryption(const std::vector<std::string>& ciphers);

class Envelope
{
public:
    // Of an envelope's parameters; false when they cannot be opened.
    bool Open(const Qorlix::Json::Value& params, std::string* plain);
    std::string Seal(const std::string& plain) const;

private:
    int Mode() const;

    std::string m_salt, m_cipher, m_key;
};

}  // namespace StandIn
