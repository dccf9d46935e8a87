#pragma once

#include <cstddef>
#include <memory>

namespace Qorlix::Utils {

class CMd5
{
public:
    CMd5();
    ~CMd5();

    void init();
    void update(const void* data, size_t len);  // after final or hex: starts a new message
    void final(unsigned char* digest);          // 16 bytes
    void hex(char* hash);                       // 32 lower-case digits, no terminating 0

private:
    struct State;
    std::unique_ptr<State> m_state;
};

}  // namespace Qorlix::Utils
