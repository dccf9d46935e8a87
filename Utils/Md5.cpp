#include "Utils/Md5.h"

#define CRYPTOPP_ENABLE_NAMESPACE_WEAK 1
#include <cryptopp/md5.h>

#include <algorithm>
#include <cassert>

#include "Utils/Text.h"

namespace Qorlix::Utils {

struct CMd5::State
{
    CryptoPP::Weak::MD5 context;
    unsigned char digest[CryptoPP::Weak::MD5::DIGESTSIZE]{};
    bool finished = false;
};

CMd5::CMd5() : m_state(std::make_unique<State>()) {}
CMd5::~CMd5() = default;

void CMd5::init()
{
    *m_state = State{};
}

void CMd5::update(const void* data, size_t len)
{
    if (!data || !len) return;
    m_state->finished = false;
    m_state->context.Update(static_cast<const unsigned char*>(data), len);
}

void CMd5::final(unsigned char* digest)
{
    assert(digest);
    if (!m_state->finished) m_state->context.Final(m_state->digest);  // which also starts the next message
    m_state->finished = true;
    std::copy(std::begin(m_state->digest), std::end(m_state->digest), digest);
}

void CMd5::hex(char* hash)
{
    assert(hash);
    unsigned char digest[16];
    final(digest);
    for (const unsigned char byte : digest) {
        *hash++ = NibbleToHexChar(byte >> 4, false);
        *hash++ = NibbleToHexChar(byte & 15, false);
    }
}

}  // namespace Qorlix::Utils
