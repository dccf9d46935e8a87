// Stands in for the name server of a test program: it knows "localhost" and every name under ".test", all at this host.
// Those that begin with "two" have another address before, 127.0.0.2.
#pragma once

#include <atomic>

struct NameServer
{
    static inline std::atomic<int> asked{0};
    static inline std::atomic<bool> silent{false};  // gives no answer for names that begin with "slow"
};
